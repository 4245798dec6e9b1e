import { CFG_Suit } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { instantiateIn, type Prefab } from '../../../../engine/prefab/prefab';
import { ImgPathMgr } from '../../../../manager/res/ImgPathMgr';
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';
import type { VoItemData } from '../../bag/model/VoItemData';
import { badge, paint, show, write } from './cellParts';

const { isBaoshi, isChessboard, isDefend, isGod } = StdItemType;

/** A cell whose corners tell of a piece. Its parts are optional: a prefab leaves out what it doesn't need. */
export abstract class MarkedCell<Data> extends ItemBase<Data> {
  btn: UIButton | null = null;
  /** The marks that few cells need, and where they lie. They are made with the first of them. */
  marks: Prefab | null = null;
  content: Node | null = null;
  /** Damage type. */
  typeSpr: ResSprite | null = null;
  iconSuit: ResSprite | null = null;
  /** Kind of relic. */
  blessType: ResSprite | null = null;
  blessNode: Node | null = null;
  blessLv: Label | null = null;
  refineNode: Node | null = null;
  stageNode: Node | null = null;
  starNode: Node | null = null;
  /** From which level it can be worn. */
  needLvNode: Node | null = null;
  needLv: Label | null = null;
  /** A frame around the cell. */
  select: Node | null = null;

  protected needMarks(isNeeded: boolean): void {
    const { marks, content } = this;
    if (!isNeeded || !marks || !content) return;
    this.marks = null;
    instantiateIn(content, marks);
  }

  /** What it is, and how far it has been improved. */
  protected markPiece(item: VoItemData): void {
    const { itemType: kind, suitId } = item;
    const row = CFG_Item.getOrNull(item.itemConfigId);
    badge(this.blessNode, this.blessLv, item.blessLv);
    show(this.needLvNode, isDefend(kind) || isGod(kind));
    write(this.needLv, `${rowLevel(item)}`);
    const suit = isDefend(kind) && suitId > 0 ? CFG_Suit.getByKeys(suitId, 1, 1) : null;
    paint(this.iconSuit, Bundles.KIT, suit?.suit_icon ?? '');
    paint(this.blessType, Bundles.KIT, isGod(kind) ? `icon_bb_yw_${StringUtils.getIdStr(kind)}` : '');
    const hasType = row && row.attsType > 0 && !isBaoshi(kind) && !isChessboard(kind);
    paint(this.typeSpr, Bundles.KIT, hasType ? ImgPathMgr.getAttrsTypePng(row.attsType) : '');
  }
}

/** From which level on a player can use it. */
export const rowLevel = ({ itemConfigId }: VoItemData): number =>
  CFG_Item.getOrNull(itemConfigId)?.conds?.[0]?.value ?? 0;
