import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_ElementEquip } from '../../../../config/autoCFG/ConfigInterface';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { showBeside } from '../../../../manager/global/showBeside';
import type { RedPointParams } from '../../../../manager/redPoint/RedPointNodeManager';
import { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { CommonUtils } from '../../../utils/CommonUtils';
import { StringUtils } from '../../../utils/StringUtils';
import { CELLS, itemPicture, largePicture } from '../../bag/model/itemPictures';
import type { VoItemData } from '../../bag/model/VoItemData';
import { badge, paint, show, write } from '../../commonComp/cells/cellParts';
import { MarkedCell } from '../../commonComp/cells/MarkedCell';
import { EquipmentManager } from '../model/EquipmentManager';

/** In which style the frame of a cell is drawn. The third stands on a ground of its own. */
const FRAMES = ['box_wpg_', 'box_wpglx_', 'box_lbxglx_'] as const;
const GROUNDED = 2;
const ELEMENT_FRAMES = `${Bundles.ELEMENT_EQUIP}elementEquip`;
/** Weapons are shown larger. */
const WEAPON_MARGIN = 144;

const { enBag_Weapon } = gameProto.enum_def.BagType;
const { isElementEquip, isWeapon } = StdItemType;
const manager = EquipmentManager.instance;

/** The cell of a piece of equipment, or of the slot that waits for one. */
export class EquipmentItem extends MarkedCell<VoItemData | null> {
  icon: ResSprite | null = null;
  sprFrame: ResSprite | null = null;
  iconBg: Node | null = null;
  /** What belongs into an empty slot. */
  shadowType: ResSprite | null = null;
  /** How far the slot is strengthened. */
  labStrong: Label | null = null;
  labStar: Label | null = null;
  /** How far it is refined. */
  labLevel: Label | null = null;
  stageLv: Label | null = null;
  /** Darkens the cell. Its child "gou" is a tick. */
  selectMaskNode: Node | null = null;
  equipedNode: Node | null = null;
  redPoint: Node | null = null;
  /** Style of the frame, 0 to 2. */
  showType = 0;
  /** It is so large that it needs the picture for a stage. */
  isLarge = false;

  private isInBag = false;
  private canTap = true;
  private selectCallBack: ((cell: EquipmentItem) => void) | null = null;

  protected override onLoad(): void {
    this.btn ??= this.node.getComponent(UIButton);
    this.btn?.setOnClick(this.onBtn, this);
  }

  setData(piece: VoItemData | null, canTap = true): void {
    this.canTap = canTap;
    this.UpdateItem(piece);
  }

  override UpdateItem(piece: VoItemData | null, index = 0): void {
    super.UpdateItem(piece, index);
    this.setEmpty();
    paint(this.icon, piece ? (this.isLarge ? largePicture : itemPicture)(piece) : '');
    if (piece) this.fill(piece);
  }

  private fill(piece: VoItemData): void {
    const { itemType: kind, itemConfigId, stageLv } = piece;
    const strong = manager.getEquipGridStrong(kind);
    this.needMarks(true);
    write(this.labStrong, strong > 0 ? `+${strong}` : '');
    this.markPiece(piece);
    badge(this.starNode, this.labStar, piece.star);
    badge(this.refineNode, this.labLevel, piece.refineLv);
    badge(this.stageNode, this.stageLv, stageLv, '阶');
    show(this.shadowType?.node, false);
    if (isElementEquip(kind)) {
      const color = CFG_ElementEquip.getByKeys(itemConfigId, stageLv)?.color ?? 1;
      paint(this.sprFrame, ELEMENT_FRAMES, `box_yszl_pinzhikuang_${StringUtils.getIdStr(color)}`);
    } else this.showFrame(piece.getQuality());
    show(this.iconBg, this.showType === GROUNDED);
  }

  private showFrame(quality: number): void {
    paint(this.sprFrame, CELLS, FRAMES[this.showType]! + StringUtils.getIdStr(quality));
  }

  /** A slot without a piece. */
  setEmpty(): void {
    for (const label of [this.labStrong, this.labLevel]) write(label, '');
    const marks = [this.refineNode, this.starNode, this.blessNode, this.stageNode, this.needLvNode, this.iconBg];
    const pictures = [this.blessType, this.iconSuit, this.typeSpr].map((sprite) => sprite?.node);
    for (const node of [...marks, ...pictures, this.selectMaskNode, this.select, this.redPoint, this.equipedNode])
      show(node, false);
    this.showFrame(0);
    show(this.shadowType?.node, true);
  }

  setShadowType(slot: number, visible: boolean): void {
    paint(this.shadowType, visible ? Bundles.KIT : '', `icon_bb_${StringUtils.getIdStr(slot)}`);
  }

  /** Where the pieces that are worn stand together, their levels aren't shown. */
  updateStrongLv(_slot: number): void {
    this.hideStrongLv();
  }
  hideStrongLv(): void {
    write(this.labStrong, '');
  }

  /** Greys a weapon that the player doesn't have. */
  isGray(): void {
    const id = this.mData?.itemConfigId ?? 0;
    const isOwned =
      manager.getWearEqDataByType(0)?.itemConfigId === id ||
      App.UserController.bagInfo.getThingNumByItemId(enBag_Weapon, id) > 0;
    CommonUtils.setNodeSpriteGray(this.node, !isOwned);
  }

  // Marks that the owner sets

  setSelectMask(visible: boolean): void {
    this.needMarks(visible);
    show(this.selectMaskNode, visible);
    show(this.selectMaskNode?.getChildByName('gou'), visible);
  }
  /** It can't be chosen. */
  onlyShowMask(visible: boolean): void {
    this.needMarks(visible);
    show(this.selectMaskNode, visible);
    show(this.selectMaskNode?.getChildByName('gou'), false);
  }
  setShowLevelMask(visible: boolean): void {
    this.needMarks(visible);
    show(this.refineNode, visible);
  }
  setSelect(visible: boolean): void {
    this.needMarks(visible);
    show(this.select, visible);
  }
  setEquiped(visible: boolean): void {
    this.needMarks(visible);
    show(this.equipedNode, visible);
  }
  showRedPoint(visible: boolean): void {
    this.needMarks(visible);
    show(this.redPoint, visible);
  }
  setRedPointType(redPointId: string, params?: RedPointParams): void {
    this.changeRedPoint(redPointId, params);
  }

  // The tap

  setIsInBag(inBag: boolean): void {
    this.isInBag = inBag;
  }
  /** A tap calls this instead of telling about the piece. */
  setSelectCallBack(callback: ((cell: EquipmentItem) => void) | null, target?: unknown): void {
    this.selectCallBack = callback?.bind(target) ?? null;
  }

  private onBtn(): void {
    const { mData: data, isInBag } = this;
    if (!this.canTap) return;
    if (this.selectCallBack) return this.selectCallBack(this);
    if (!data) return;
    const margin = isWeapon(data.itemType) ? WEAPON_MARGIN : undefined;
    showBeside(this.node, ViewId.EQUIPMENT_TIP_VIEW, { data, isInBag }, margin);
  }
}
