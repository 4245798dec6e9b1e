import {
  CFG_ElementEquip,
  CFG_ElementEquipStrong,
  CFG_SoulCardStarAttrLib,
} from '../../../../config/autoCFG/ConfigInterface';
import { CFG_BuffType_Const as Attr } from '../../../../config/newCfg/core/CFG_BuffType_Const';
import { CFG_EquipRandomAttrCfg } from '../../../../config/newCfg/equipment/CFG_EquipRandomAttrCfg';
import { CFG_EquipRelicBlessCfg } from '../../../../config/newCfg/equipment/CFG_EquipRelicBlessCfg';
import { CFG_EquipWeaponRefinedCfg } from '../../../../config/newCfg/equipment/CFG_EquipWeaponRefinedCfg';
import { CFG_EquipWeaponStarAttrCfg } from '../../../../config/newCfg/equipment/CFG_EquipWeaponStarAttrCfg';
import { CFG_EquipWeaponStarRandomCfg } from '../../../../config/newCfg/equipment/CFG_EquipWeaponStarRandomCfg';
import { isPower } from '../../../../config/newCfg/equipment/elementGear';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { ComAttr } from '../../../../config/struct/ComAttr';
import { ColorUtils } from '../../../utils/ColorUtils';
import type { VoItemData } from '../../bag/model/VoItemData';
import { EquipmentManager } from './EquipmentManager';

/** How a value stands against that of another piece. */
export enum Compared {
  Same = 0,
  Better = 1,
  Worse = 2,
}

/** Life, attack and defence, in the order of `getBaseAttrs`. */
const BASE: readonly number[] = [Attr.aMaxHpAdd, Attr.aAttackAdd, Attr.aDefenceAdd];
const { isDefend, isElementEquip, isGod, isSoulCard, isWeapon } = StdItemType;

const isBase = ({ type }: Pick<ComAttr, 'type'>): boolean => BASE.includes(type);

const stageAttrs = ({ itemConfigId, stageLv }: VoItemData): ComAttr[] =>
  ComAttr.toComAttrArray(CFG_ElementEquip.getByKeys(itemConfigId, stageLv)?.attr);

/** The power of its element that a piece of element equipment gives. */
export const elementPower = (piece: VoItemData): ComAttr | null => stageAttrs(piece).findLast(isPower) ?? null;

/** What a piece gives by itself. */
export function ownAttrs(piece: VoItemData): ComAttr[] {
  if (isElementEquip(piece.itemType)) return stageAttrs(piece).filter((attr) => !isPower(attr));
  return ComAttr.toComAttrArray(piece.getBaseAttrs().map((value, i) => ({ type: BASE[i]!, value })));
}

interface Bonus {
  readonly source: '强化' | '星级' | '精炼' | '祝福';
  readonly attrs: readonly Pick<ComAttr, 'type' | 'value'>[];
}

/** `isInBag`: its tip is opened from the bag, where what is worn is seen, too. */
export const isShownWorn = ({ series }: VoItemData, isInBag: boolean, isPreview = false): boolean =>
  !isPreview && (!isInBag || EquipmentManager.instance.hasWearEquip(series));

/** What was done to a piece, and what that adds. Strengthening belongs to the slot: it counts only for what is worn. */
export function bonusesOf(piece: VoItemData, isWorn: boolean): Bonus[] {
  const { itemType: kind } = piece;
  const strong = isWorn ? EquipmentManager.instance.getEquipGridStrong(kind) : 0;
  const [star, refined, blessed] = [piece.getStarLv(), piece.getRefineLv(), piece.getBlessLv()];
  const bonuses: Bonus[] = [];
  if (strong > 0) bonuses.push({ source: '强化', attrs: strongAttrs(kind, strong) });
  if (star > 0) {
    const damage = CFG_Item.getOrNull(piece.itemConfigId)?.attsType;
    const attrs =
      damage === undefined ? [] : CFG_EquipWeaponStarAttrCfg.getStarBaseAttr(damage, star, piece.getQuality());
    bonuses.push({ source: '星级', attrs });
  }
  if (refined > 0) bonuses.push({ source: '精炼', attrs: CFG_EquipWeaponRefinedCfg.getRefineCfg(refined)?.attr ?? [] });
  if (blessed > 0)
    bonuses.push({ source: '祝福', attrs: CFG_EquipRelicBlessCfg.getBlessEquipLvCfg(blessed)?.attr ?? [] });
  return bonuses;
}

function strongAttrs(kind: number, level: number): Bonus['attrs'] {
  const element = StdItemType.getElementEquipType(kind);
  const own = element ? CFG_ElementEquipStrong.getByKeys(element, level)?.attr : null;
  return own ?? EquipmentManager.instance.getEquipStrongAttrs(kind, level);
}

export const bonusOn = (type: number, bonuses: readonly Bonus[]): number =>
  bonuses.flatMap(({ attrs }) => attrs).reduce((sum, attr) => (attr.type === type ? sum + attr.value : sum), 0);

/** Against the first attribute of the same type with another value. `missing`: what it means if there is no such type. */
export function compare({ type, value }: ComAttr, others: readonly ComAttr[], missing = Compared.Same): Compared {
  const same = others.filter((other) => other.type === type);
  if (!same.length) return missing;
  const other = same.find((one) => one.value !== value);
  if (!other) return Compared.Same;
  return other.value < value ? Compared.Better : Compared.Worse;
}

/** The colour of a rolled attribute: the nearer to the best possible roll, the higher. */
export function rollColor(piece: VoItemData, { show_type, type, value }: ComAttr): string {
  const range = rangeOf(piece, show_type, type);
  if (!range) return ColorUtils.getColorByRange(0);
  const { min, max } = range;
  const share = max > min ? (value - min) / (max - min) : value >= max ? 1 : 0;
  return ColorUtils.getColorByRange(10_000 * share);
}

function rangeOf(piece: VoItemData, showType: number, type: number): { min: number; max: number } | null {
  const { itemType: kind, itemQuality, star } = piece;
  if (isDefend(kind) || isGod(kind)) return CFG_EquipRandomAttrCfg.getRandomAttrCfg(showType, itemQuality, type);
  if (isWeapon(kind)) return CFG_EquipWeaponStarRandomCfg.getStarRandomAttrCfg(star, type);
  return isSoulCard(kind) ? CFG_SoulCardStarAttrLib.getByKeys(star, type) : null;
}

/** What the stars give besides life, attack and defence. */
export function starAttrs(piece: VoItemData): ComAttr[] {
  const row = CFG_Item.getOrNull(piece.itemConfigId);
  return row
    ? special(CFG_EquipWeaponStarAttrCfg.getStarAttrs(row.attsType, piece.getStarLv(), piece.getQuality()))
    : [];
}

/** The same of blessings. */
export const blessAttrs = (piece: VoItemData): ComAttr[] =>
  special(CFG_EquipRelicBlessCfg.getBlessEquipLvCfg(piece.getBlessLv())?.attr ?? []);

const special = (attrs: readonly Pick<ComAttr, 'type' | 'value'>[]): ComAttr[] =>
  ComAttr.toComAttrArray(attrs.filter((attr) => attr.value > 0 && !isBase(attr)));
