import { CFG_BuffType_Const as Attr } from '../../../../config/newCfg/core/CFG_BuffType_Const';
import { CFG_EquipWeaponStarAttrCfg } from '../../../../config/newCfg/equipment/CFG_EquipWeaponStarAttrCfg';
import { CFG_EquipWeaponStarCfg } from '../../../../config/newCfg/equipment/CFG_EquipWeaponStarCfg';
import { CFG_EquipWeaponStarRandomCfg } from '../../../../config/newCfg/equipment/CFG_EquipWeaponStarRandomCfg';
import { CFG_SoulCardStarAttrLibCfg } from '../../../../config/newCfg/equipment/CFG_SoulCardStarAttrLibCfg';
import { CFG_SoulCardStarCfg } from '../../../../config/newCfg/equipment/CFG_SoulCardStarCfg';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { ComAttr } from '../../../../config/struct/ComAttr';
import type { AttrEntry } from '../../../../config/struct/cells';
import { ColorUtils } from '../../../utils/ColorUtils';
import type { VoItemData } from '../../bag/model/VoItemData';

const BASE: readonly number[] = [Attr.aMaxHpAdd, Attr.aAttackAdd, Attr.aDefenceAdd];

/** A line of what stars give. */
export type StarRow =
  | { readonly heading: string }
  /** It comes with this star. */
  | { readonly opensAt: number }
  | {
      readonly attr: AttrEntry;
      /** After the next star. */
      readonly next?: number | undefined;
      /** Nobody knows what luck adds: only between which values it lies. */
      readonly range?: string;
      readonly color?: number;
      readonly isNew?: boolean;
    };

/** How random attributes come with stars. */
interface Luck {
  readonly topStar: number;
  readonly slots: number;
  opensAt(slot: number): number;
  rangeOf(star: number, type: number): { readonly min: number; readonly max: number } | null;
}
export const weaponLuck = (): Luck => ({
  topStar: CFG_EquipWeaponStarCfg.getMaxStar(),
  slots: CFG_EquipWeaponStarCfg.getMaxRandomAttrNum(),
  opensAt: (slot) => CFG_EquipWeaponStarCfg.getUnlockRandomAttrStar(slot),
  rangeOf: (star, type) => CFG_EquipWeaponStarRandomCfg.getStarRandomAttrCfg(star, type),
});
export const cardLuck = (quality: number): Luck => ({
  topStar: CFG_SoulCardStarCfg.getMaxStar(quality),
  slots: CFG_SoulCardStarCfg.getMaxRandomAttrNum(quality),
  opensAt: (slot) => CFG_SoulCardStarCfg.getUnlockRandomAttrStar(slot, quality),
  rangeOf: (star, type) => CFG_SoulCardStarAttrLibCfg.getStarRandomAttrCfg(star, type),
});

/** What a weapon has of its stars. Without one it has nothing of what the first gives. */
function starAttrs(weapon: VoItemData, star: number, isBase: boolean): AttrEntry[] {
  const kind = CFG_Item.getOrNull(weapon.itemConfigId)?.attsType ?? 0;
  const attrs = CFG_EquipWeaponStarAttrCfg.getWeaponStarAttr(kind, Math.max(1, star))?.attr ?? [];
  return attrs
    .filter(({ type }) => BASE.includes(type) === isBase)
    .map(({ type, v0, v1 }) => ({ type, value: star > 0 ? v0 + v1 * (weapon.getQuality() - 1) : 0 }));
}

/** Life, attack and defence from one star to the next. */
export function baseRows(weapon: VoItemData, star: number): StarRow[] {
  const next = star < CFG_EquipWeaponStarCfg.getMaxStar() ? starAttrs(weapon, star + 1, true) : [];
  return starAttrs(weapon, star, true).map((attr, i) => ({ attr, next: next[i]?.value }));
}

/** Everything else that the weapon has by now, and the next that will come. `before`: an earlier star, for what is new. */
export function specialRows(weapon: VoItemData, star: number, before = star): StarRow[] {
  const kind = CFG_Item.getOrNull(weapon.itemConfigId)?.attsType ?? 0;
  const top = CFG_EquipWeaponStarCfg.getMaxStar();
  const now = starAttrs(weapon, star, false);
  const next = star < top ? starAttrs(weapon, star + 1, false) : [];
  const old = starAttrs(weapon, before, false);
  const opensAt = ({ type }: AttrEntry): number => CFG_EquipWeaponStarAttrCfg.getAttrUnlockStar(kind, type) ?? top;
  const count = now.filter(({ value }) => value > 0).length;
  const hasMore = now.some((attr) => attr.value <= 0 && opensAt(attr) <= top);
  return now.slice(0, count + (hasMore ? 1 : 0)).map((attr, i) => {
    if (attr.value <= 0) return { opensAt: opensAt(attr) };
    const later = next[i]?.value ?? 0;
    return { attr, next: later > attr.value ? later : undefined, isNew: !old[i]?.value };
  });
}

/** What luck has given, and the star that brings the next. */
export function luckyRows(
  attrs: readonly ComAttr[],
  star: number,
  { topStar, slots, opensAt, rangeOf }: Luck,
  isNew: (place: number) => boolean = () => false,
): StarRow[] {
  const count = Math.min(slots, attrs.length + 1);
  return Array.from({ length: count }, (_, i) => {
    const attr = attrs[i];
    if (!attr) return { opensAt: opensAt(i) };
    const range = rangeOf(star, attr.type);
    const next = star < topStar ? rangeOf(star + 1, attr.type) : null;
    const text = (value: number): string => ComAttr.formatValue(attr.type, value);
    return {
      attr,
      isNew: isNew(i),
      ...(range && { color: colorOf((attr.value - range.min) / (range.max - range.min || 1)) }),
      ...(next && { range: `+(${text(next.min)}~${text(next.max)})` }),
    };
  });
}

/** The better the luck, the rarer the colour. */
const colorOf = (share: number): number => Number.parseInt(ColorUtils.getColorByRange(10_000 * share).slice(1), 16);

/** As lists show them. The server has an order of its own. */
export const inOrder = (attrs: readonly ComAttr[]): ComAttr[] =>
  attrs.toSorted((a, b) => a.show_type - b.show_type || a.type - b.type);
