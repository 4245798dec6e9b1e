import { CFG_AbyssItemStyle, CFG_AbyssItems } from '../../autoCFG/ConfigInterface';
import { ConditionStd } from '../../struct/ConditionStd';
import type { GridShape, QualityAttr } from '../../struct/cells';
import { CFG_Item } from '../items/CFG_Item';
import { once } from '../once';

const WEAPON = 1;
const DOT: GridShape = [[1]];

/** What lies in the chests of abyss and realm. */
export class CFG_AbyssItemsEx extends CFG_AbyssItems {
  private static readonly weapons = once(() => {
    const kinds = new Map<number, CFG_AbyssItemsEx[]>();
    for (const row of CFG_AbyssItemsEx.getList()) {
      const kind = row.type === WEAPON ? CFG_Item.getOrNull(row.item_id ?? 0)?.sub_type : undefined;
      if (kind !== undefined) kinds.set(kind, [...(kinds.get(kind) ?? []), row]);
    }
    return kinds;
  });
  /** Weapons by their kinds. */
  static get weaponStore(): ReadonlyMap<number, readonly CFG_AbyssItemsEx[]> {
    return CFG_AbyssItemsEx.weapons();
  }

  /** How many of its award a thing of this quality brings. */
  static calVal(base: number, quality: number, step: number): number {
    return (quality - 1) * step + base;
  }

  getShape(): GridShape {
    return CFG_AbyssItemStyle.getOrNull(this.style)?.idx ?? DOT;
  }
  getAttrs(): readonly QualityAttr[] {
    return this.attrs ?? [];
  }
  /** Without one its effect always holds. */
  isEffective(): boolean {
    return !this.condition || ConditionStd.checkMet(this.condition);
  }
  /** The element of the weapons beside it that it strengthens: 0 for any, -1 for none. */
  getEffectWeaponType(): number {
    return this.effect_weapontype ?? -1;
  }
}
