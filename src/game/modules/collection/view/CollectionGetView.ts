/*
 * Presents won collectibles one at a time. The position in the list is the only state: start shows
 * the first entry, each tap moves the position on by one and draws again, and the view closes
 * itself when the list is used up. All parts are overwritten for each entry, since the same nodes
 * serve the whole list.
 */
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_CollectionItemsEx } from '../../../../config/newCfg/growth/CFG_CollectionItemsEx';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import type { Label } from '../../../../engine/components/Label';
import { markup } from '../../../../engine/parts/markup';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { ColorUtils } from '../../../utils/ColorUtils';
import type { Flash } from '../../commonComp/lights/Flash';
import type { LoopingLight } from '../../commonComp/lights/LoopingLight';
import { type AssetComp, PLAIN } from '../../commonComp/prices/AssetComp';
import { nameOf, showPicture } from '../model/collectibles';

interface Won {
  readonly data: readonly { readonly id: number }[];
}
/**
 * Ties the view's id to its data, so that the compiler can check what is passed when it is opened.
 */
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.COLLECTION_GET_VIEW]: Won;
  }
}

/** The light of the simplest ones. */
const DULLEST = 4;

/** Collectibles that were won, one after the other: each tap shows the next. */
export class CollectionGetView extends BaseView<Won> {
  btn_closeBg!: UIButton;
  light!: LoopingLight;
  icon!: ResSprite;
  flash!: Flash;
  nameLab!: Label;
  attrTipsLab!: RichTextEx;
  asset!: AssetComp;
  lab!: RichTextEx;
  /**
   * Index in the list of what is shown now. It only grows.
   */
  private place = 0;

  override showMask = true;
  override maskOpacity = 217;

  protected override start(): void {
    this.btn_closeBg.setOnClick(() => {
      // The position has to move before drawing, or the tap would show the same one again.
      this.place++;
      this.showNext();
    }, this);
    this.showNext();
  }

  private showNext(): void {
    const won = this.viewData?.data[this.place];
    const row = won && CFG_CollectionItemsEx.getOrNull(won.id);
    // Past the end there is no entry and so no row, which ends the view. An empty list closes it
    // right at the start.
    if (!row) return this.close();
    const name = nameOf(row.id);
    // The item's colour counts only above the minimum: 6 stays 6, while 2 or a missing item row
    // gives 4.
    const color = ColorUtils.getColorByQuality(Math.max(DULLEST, CFG_Item.getOrNull(row.itemId)?.showColor ?? 0));
    this.light.show({ rays: color, glow: color });
    showPicture(this.icon, row.id);
    this.nameLab.string = name;
    this.attrTipsLab.string = row.desc;
    this.asset.initByVo(GlobalFunc.parseItem(0, Prop.AbyssMoney, row.price), PLAIN);
    this.lab.string = markup`*获得<color=#EED757>[${name}碎片x20]</color>，可直接激活、升星藏品获得海量属性!`;
    // Comes last, when the picture and both texts already belong to the new entry.
    this.flash.arrive(this.icon.node, this.nameLab.node, this.attrTipsLab.node);
  }
}
