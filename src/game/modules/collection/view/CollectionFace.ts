/*
 * Shows a single collectible with its picture, kind, light, name, stars, level, description and
 * price. The caller works out the state and passes it to show, which sets every part anew and
 * keeps nothing, so the same face can be used for one item after another.
 */
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { CFG_CollectionItemsEx } from '../../../../config/newCfg/growth/CFG_CollectionItemsEx';
import type { Label } from '../../../../engine/components/Label';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { ALONE, type CollectionStarCell, starTier } from '../../commonComp/growth/CollectionStarCell';
import { collectibleLights } from '../../commonComp/lights/collectibleLights';
import { type LoopingLight, READY_LIGHT } from '../../commonComp/lights/LoopingLight';
import type { NamePlate } from '../../commonComp/notices/NamePlate';
import { type AssetComp, PLAIN } from '../../commonComp/prices/AssetComp';
import { nameOf, showKind, showPicture } from '../model/collectibles';

/**
 * Only stars, level and price are required; show fills in the rest.
 */
interface State {
  readonly stars: number;
  /** Between them. */
  readonly starGap?: number;
  readonly level: number;
  /** What merchants of the abyss pay for it. */
  readonly price: number;
  /** The price isn't shortened to thousands and millions. */
  readonly allDigits?: boolean;
  readonly canActivate?: boolean;
}

/** A collectible in the light, with what is known about it. */
export class CollectionFace extends BComponent {
  imag!: ResSprite;
  icontype!: ResSprite;
  light!: LoopingLight;
  nameLab!: NamePlate;
  stars!: CollectionStarCell;
  lvLab!: Label;
  attrTipsLab!: RichTextEx;
  price!: AssetComp;

  show(item: CFG_CollectionItemsEx, state: State): void {
    const { stars, starGap = ALONE, level, price, allDigits = false, canActivate = false } = state;
    showPicture(this.imag, item.id);
    showKind(this.icontype, item.type);
    // Any star gives the collectible's own lights. Without stars the ready light shows if it can
    // be activated, and otherwise an empty setting is passed, so that the light of the item before
    // doesn't stay. canActivate has no effect once there are stars.
    this.light.show(stars ? collectibleLights(item) : canActivate ? READY_LIGHT : {});
    this.nameLab.show(nameOf(item.id), starTier(stars));
    this.stars.node.active = stars > 0;
    this.stars.UpdateStar(stars, starGap);
    this.lvLab.string = `LV.${level}`;
    this.attrTipsLab.string = item.desc;
    // The price is wrapped as an amount of AbyssMoney. PLAIN is shared, so it is spread into a new
    // object and only the digits setting is replaced.
    this.price.initByVo(GlobalFunc.parseItem(0, Prop.AbyssMoney, price), { ...PLAIN, allDigits });
  }
}
