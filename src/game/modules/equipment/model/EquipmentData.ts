import type { gameProto } from '#proto';
import { CFG_ElementEquip } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_BuffType_Const as Attr } from '../../../../config/newCfg/core/CFG_BuffType_Const';
import { CFG_EquipQualityAttrCfg } from '../../../../config/newCfg/equipment/CFG_EquipQualityAttrCfg';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { ComAttr } from '../../../../config/struct/ComAttr';
import { StringUtils } from '../../../utils/StringUtils';
import { VoItemData } from '../../bag/model/VoItemData';

/** A weapon, a piece of armour or jewellery, a relic, a soul card or a piece of an element's set. */
export class EquipmentData extends VoItemData {
  /** The player wears it. It then lies in no bag. */
  wear = false;
  /** Undefined until somebody asks for it. */
  private grade: CFG_EquipQualityAttrCfg | null | undefined = null;

  /** What its quality grade means. */
  get cfg(): CFG_EquipQualityAttrCfg | null {
    if (this.grade === undefined) this.grade = CFG_EquipQualityAttrCfg.getAttrCfg(this.itemQuality);
    return this.grade;
  }

  override initAward(award: gameProto.proto_common.AwardInfo): void {
    super.initAward(award);
    if (this.row) this.complete(this.bulletMaxCount);
  }

  protected override complete(bullets: number): void {
    if (!StdItemType.isSoulCard(this.itemType)) this.bulletCount = bullets && this.bulletMaxCount > 0 ? bullets : 0;
    this.grade = undefined;
  }

  static override parse(id: number, type: number, count: number, quality = 0, strong = 0): EquipmentData {
    CFG_Item.getOrThrow(id);
    const piece = new EquipmentData();
    piece.updateData(id, type, count, quality, strong);
    piece.grade = undefined;
    return piece;
  }

  /** Weapons and soul cards have the colour of their item, all others that of their grade. */
  override getQuality(): number {
    const { row, itemType: kind } = this;
    const isFixed = StdItemType.isWeapon(kind) || StdItemType.isSoulCard(kind);
    return (isFixed ? null : this.cfg?.color) ?? row?.showColor ?? 0;
  }

  override getNeedGridCount(): number {
    return 1;
  }

  getSubType(): number {
    return this.row?.sub_type ?? 0;
  }

  getEquipClass(): number {
    return this.cfg?.class ?? 0;
  }
  getEquipClassStr(): string {
    const level = this.getEquipClass();
    return level > 0 ? `${StringUtils.tranceChinies(level)}阶` : '';
  }

  /** The score by which pieces of an element's set are compared: that of their stage. */
  getElementScore(): number {
    const attrs = CFG_ElementEquip.getByKeys(this.itemConfigId, this.stageLv)?.attr;
    return Math.ceil(ComAttr.toComAttrArray(attrs).reduce((sum, attr) => sum + attr.getScore(), 0));
  }

  /** 0 if the weapon needs no reloading. */
  get bulletMaxCount(): number {
    return this.amountOf(Attr.aReloadNums);
  }
  /** Milliseconds. */
  get changeBulletCD(): number {
    return this.amountOf(Attr.aReloadTimeAdd);
  }
}
