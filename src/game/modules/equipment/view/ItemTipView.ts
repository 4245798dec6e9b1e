/*
 * Builds the tip of an item from the view data: button, head and sections of text or gift
 * contents, and only then its height and place. A press on the button closes the tip and hands the
 * item to useItem, which picks one way to go: a view of its own, the view named in the item's row,
 * or the dialog that asks for a number.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { StdItemId } from '../../../../config/newCfg/items/StdItemId';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { type DataOf, ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { ScrollView } from '../../../../engine/components/ScrollView';
import type { Node } from '../../../../engine/node/Node';
import type { Prefab } from '../../../../engine/prefab/prefab';
import { BaseTip } from '../../../component/base/BaseTip';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';
import { itemPicture } from '../../bag/model/itemPictures';
import type { VoItemData } from '../../bag/model/VoItemData';
import { showFrame, showHeadGrade } from '../../commonComp/cells/showItem';
import { settleTip } from '../../commonComp/notices/settleTip';
import { BaseTipItem } from './BaseTipItem';
import { BaseTipItemNode } from './BaseTipItemNode';
import { openUseDialog } from './openUseDialog';
import { addSection, commandFor, commandOnTap, showDamageType } from './tipParts';

/**
 * Ties the view id to its data, so that the compiler asks for an item wherever this view is
 * opened.
 */
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.RELIC_STRAIGHT_UP_VIEW]: { readonly data: VoItemData };
  }
}

/** The tip of a plain item: what it is, what is in it, and a way to use it. */
export class ItemTipView extends BaseView<DataOf<typeof ViewId.ITEM_TIPS_VIEW>> {
  itemnode!: Node;
  infoBox!: Node;
  sv!: ScrollView;
  contentNode!: Node;
  contentPrefab!: Prefab;
  textPrefab!: Prefab;
  iconImg!: ResSprite;
  frameImg!: ResSprite;
  qualityLab!: Label;
  qualityBg!: ResSprite;
  labCount!: Label;
  /** Damage type. */
  iconSpr!: ResSprite;
  /** A mark on the corner. */
  tagSpr!: ResSprite;
  btnsNode!: Node;
  useBtn!: UIButton;

  private get item(): VoItemData {
    return this.viewData.data;
  }

  protected override onLoad(): void {
    this.init();
  }

  /**
   * The contents come before settleTip because the callback copies the height of infoBox, which
   * depends on them, to itemnode. That in turn has to happen before initPosLR places the node.
   */
  init(): void {
    this.initBtns();
    this.initTopInfo();
    this.initContent();
    const { infoBox, itemnode } = this;
    const { margin, position } = this.viewData;
    settleTip(this, infoBox, () => {
      itemnode.height = infoBox.height;
      this.getComponent(BaseTip)?.initPosLR(itemnode, margin, position);
    });
  }

  private initBtns(): void {
    const { isInBag, canUse } = this.viewData;
    // Being usable is not enough: the same tip opened for an item outside the bag shows no button.
    this.btnsNode.active = isInBag && !!canUse;
    this.useBtn.setOnClick(this.onUseItem, this);
  }

  private initTopInfo(): void {
    const { item } = this;
    const quality = item.getQuality();
    this.qualityLab.string = item.getName();
    showHeadGrade(this.qualityBg, quality);
    showFrame(this.frameImg, quality);
    this.labCount.string = `拥有:${StringUtils.formatCurrencyKM(item.getOwnCount(), 2)}`;
    const picture = itemPicture(item);
    if (picture) this.iconImg.setSpriteFrame(picture);
    // An item without a row in the table counts as one without a tag, and the mark is hidden.
    const tag = CFG_Item.getOrNull(item.itemConfigId)?.itemTag;
    this.tagSpr.node.active = !!tag;
    if (tag) this.tagSpr.setSpriteFrame(Bundles.KIT, tag);
    showDamageType(this.iconSpr, item);
    commandOnTap(this.iconImg.node, commandFor(item));
  }

  private initContent(): void {
    const { item, contentNode } = this;
    // Clears the sections of an earlier call, so that init can run again without doubling them.
    contentNode.destroyChildren();
    const section = (): BaseTipItemNode => addSection(this, this.contentPrefab, BaseTipItemNode);
    // A gift shows its contents in place of the first description; the second description is added
    // below for either kind. An item with neither gets no section at all.
    if (StdItemType.isGiftItem(item.itemType)) section().initGift(item);
    else if (item.getDesc()) section().initDesc(item);
    if (item.getDesc1()) addSection(this, this.textPrefab, BaseTipItem).initDesc(item.getDesc1());
  }

  onUseItem(): void {
    // Read before the tip closes, so that useItem does not depend on the data of a closed view.
    const { item } = this;
    this.close();
    useItem(item);
  }
}

/** Leads to wherever an item is used. */
function useItem(item: VoItemData): void {
  // The order matters: the two special cases come first, so a way in their table row is not looked
  // at.
  const { itemType: kind, itemConfigId: id } = item;
  const { ViewManager } = App;
  if (kind === gameProto.enum_def.ItemType.itRelicBlessUp)
    return ViewManager.show(ViewId.RELIC_STRAIGHT_UP_VIEW, { data: item });
  if (id === StdItemId.changeNameCard) return ViewManager.show(ViewId.CHANGENAME_VIEW);
  const way = CFG_Item.getOrNull(id)?.getWay();
  // A gift goes to the dialog even if its row names a way, and so does an item without a way or
  // without a row. The view that is opened gets the item id as its only argument.
  if (way && !StdItemType.isGiftItem(kind)) CFGFunction.openView(way, [id]);
  else openUseDialog(item);
}
