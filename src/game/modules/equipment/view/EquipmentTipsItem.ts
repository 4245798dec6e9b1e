/*
 * Fills one panel with a piece of equipment: name, grade and score in the head, then the sections,
 * and on request a ribbon that tells which side it stands for. `initData` has to run before
 * `initContent`, because it stores the piece and the flags from which the sections are built. When
 * the layout has settled, the parent takes over the panel's height and `initCallBack` tells the
 * owner that it can be measured.
 */
import { App } from '../../../../App';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import type { Label } from '../../../../engine/components/Label';
import type { ScrollView } from '../../../../engine/components/ScrollView';
import type { Node } from '../../../../engine/node/Node';
import type { Prefab } from '../../../../engine/prefab/prefab';
import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';
import { frameQuality } from '../../bag/model/itemPictures';
import { settleTip } from '../../commonComp/notices/settleTip';
import type { EquipmentData } from '../model/EquipmentData';
import { EquipmentManager } from '../model/EquipmentManager';
import { Compared, isShownWorn } from '../model/pieceAttrs';
import { MARKS } from './BaseTipItem';
import type { EquipmentItem } from './EquipmentItem';
import { EquipmentTipViewType } from './EquipmentTipViewType';
import { addPieceSections } from './pieceSections';
import { showHead, showPiece } from './tipParts';

/** The ribbon of each side: its picture and the outline of its text. */
const RIBBONS = {
  [EquipmentTipViewType.LEFT]: ['icon_tips_024', 0x3c742d],
  [EquipmentTipViewType.RIGHT]: ['icon_tips_023', 0x976c29],
} as const;
const { isElementEquip, isSoulCard, isWeapon } = StdItemType;

/** All about one piece of equipment: a head that names and grades it, and a column of sections. */
export class EquipmentTipsItem extends BComponent {
  item!: EquipmentItem;
  sv!: ScrollView;

  // Templates of the sections
  contentPrefab!: Prefab;
  weaponSuitPrefab!: Prefab;
  weaponSkillPrefab!: Prefab;
  weaponSkillAwakePrefab!: Prefab;
  elementSuitPrefab!: Prefab;
  contentNode!: Node;

  // The head
  qualityLab!: Label;
  labLevel!: Label;
  labQuality!: QualityLabel;
  labWeaponType!: Label;
  scoreNode!: Node;
  labScore!: Label;
  scoreArrow!: ResSprite;
  /** From which level a soul card can be worn. */
  useTxt!: Label;
  iconSpr!: ResSprite;
  qualityBg!: ResSprite;
  statusBg!: ResSprite;
  statusLab!: Label;

  /** The panel has its size. */
  initCallBack: (() => void) | null = null;

  private _data: EquipmentData | null = null;
  private worn: EquipmentData | null = null;
  private isInBag = false;
  private isPreview = false;

  get data(): EquipmentData | null {
    return this._data;
  }
  get mgr(): typeof EquipmentManager.instance {
    return EquipmentManager.instance;
  }

  protected override start(): void {
    // A panel that `initData` filled before `start` ran keeps its content.
    if (!this._data) this.setEmpty();
  }

  /** `worn`: what the player wears in its place, to compare with. */
  initData(piece: EquipmentData, worn: EquipmentData | null = null, isInBag = false, isPreview = false): void {
    const { itemType: kind } = piece;
    const isCard = isSoulCard(kind);
    // A soul card drops `worn`, so neither its score nor its sections are compared. The names must
    // match the private fields: `Object.assign` would quietly create a new property for a name
    // that differs.
    Object.assign(this, { _data: piece, worn: isCard ? null : worn, isInBag, isPreview });

    const strong = this.mgr.getEquipGridStrong(kind);
    // The level belongs to the place, so it is added to the name just for a piece that counts as
    // worn. Weapons and soul cards go without it.
    const showsStrong = strong > 0 && isShownWorn(piece, isInBag, isPreview) && !isWeapon(kind) && !isCard;
    const stage = isElementEquip(kind) ? `${piece.stageLv}阶•` : '';
    // An element piece at stage 3 in a place strengthened to 5 reads "3阶•", its name, then " +5".
    showHead(this, piece, `${stage}${piece.getName()}${showsStrong ? ` +${strong}` : ''}`, frameQuality(piece));
    this.labLevel.string = `${strong}`;
    showPiece(this.item, piece);

    this.scoreNode.active = !isCard;
    // Read from the first condition of the item's row. If the row or the condition is missing, the
    // label stays without a number.
    const level = CFG_Item.getOrNull(piece.itemConfigId)?.conds?.[0]?.value;
    this.useTxt.string = isCard ? `可镶嵌等级：${level === undefined ? '' : `${level}级`}` : '';
    const score = scoreOf(piece);
    this.labScore.string = `评分：${StringUtils.formatCurrencyKM(score, 2)}`;
    // A score of 1200 against a worn 1000 gives 200 and the mark for better. With nothing to
    // compare, or with equal scores, it is 0 and the arrow is hidden.
    const gain = this.worn ? score - scoreOf(this.worn) : 0;
    this.scoreArrow.node.active = gain !== 0;
    if (gain) this.scoreArrow.setSpriteFrame(Bundles.KIT, MARKS[gain > 0 ? Compared.Better : Compared.Worse]);
  }

  initContent(side = EquipmentTipViewType.LEFT, showsStatus = false): void {
    const { _data: piece, contentNode, isInBag, isPreview, worn } = this;
    // Without a piece nothing is built and `initCallBack` isn't called.
    if (!piece) return;
    contentNode.destroyChildren();
    this.showStatus(side, showsStatus && !isSoulCard(piece.itemType));
    addPieceSections(this, piece, { isInBag, isPreview, worn, side });
    // The parent gets its height before the callback, so an owner that measures it there reads the
    // new value.
    settleTip(this, this.node, () => {
      this.node.parent!.height = this.node.height;
      this.initCallBack?.();
    });
  }

  private showStatus(side: EquipmentTipViewType, isShown: boolean): void {
    this.statusBg.node.active = isShown;
    if (!isShown) return;
    const [frame, outline] = RIBBONS[side];
    this.statusBg.setSpriteFrame(Bundles.KIT, frame);
    // The value of the side is part of the text key: `LEFT` reads `equip_tips_type_1`, `RIGHT`
    // reads `equip_tips_type_2`. Renumbering the enum would break the lookup.
    this.statusLab.string = App.getLanCustom(`equip_tips_type_${side}`);
    // Copies the present style, so that just the outline changes.
    this.statusLab.style = { ...this.statusLab.style, outline: [1.5, outline] };
  }

  setEmpty(): void {
    for (const label of [this.qualityLab, this.labLevel, this.labScore, this.useTxt]) label.string = '';
    this.labQuality.setName('');
    this.contentNode.destroyChildren();
  }
}

/**
 * Element equipment has a score method of its own. Both sides of a comparison go through here, so
 * they are graded by the same rule. Standing below the class is fine, as it is first called after
 * the module has loaded.
 */
const scoreOf = (piece: EquipmentData): number =>
  isElementEquip(piece.itemType) ? piece.getElementScore() : piece.getScore();
