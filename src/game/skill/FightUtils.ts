import { CFG_Client_Const } from '../../config/newCfg/core/CFG_Client_Const';
import { CFG_ClientEx } from '../../config/newCfg/core/CFG_ClientEx';
import { CFG_PropId_Const as Prop } from '../../config/newCfg/core/CFG_PropId_Const';
import { CFG_Item } from '../../config/newCfg/items/CFG_Item';
import type { Point } from '../../engine/node/space';
import type { AbyssWeapon } from '../../neighbours';
import type { Unit } from '../unit/base/Unit';

const {
  multi_weapon_1: ONE,
  multi_weapon_2: TWO,
  multi_weapon_3: THREE,
  multi_weapon_4: FOUR,
  multi_weapon_5: FIVE,
  multi_weapon_6: SIX,
} = CFG_Client_Const;
const PLACES = [ONE, TWO, THREE, FOUR, FIVE, SIX] as const;
const ORIGIN: Point = { x: 0, y: 0 };
/** Of the shift that an item has in its bag. */
const SHIFT_SCALE = 0.45;

/** How far blows reach, and where the extra weapons float around a hero. */
export class FightUtils {
  static readonly multiWeaponNum = 6;

  /** What a unit makes of a distance of the tables. */
  static getAttackRange({ data }: Unit, range: number): number {
    const share = 1 + data.getAttr(Prop.CREATURE_AtkDisAddRate) / 10_000;
    return (range + data.getAttr(Prop.CREATURE_AddAtkDis)) * share;
  }
  static getAttackRangeByCfg(unit: Unit, { atkRange }: { readonly atkRange: number }): number {
    return FightUtils.getAttackRange(unit, atkRange);
  }

  /** What an extra weapon looks like, and whose skills it has. */
  static getMultiWeaponItem(weapon: AbyssWeapon | null | undefined): CFG_Item | null {
    return CFG_Item.getOrNull(weapon?.getItemCfg()?.item_id ?? 0);
  }
  /** A place for each slot, by how many weapons there are. */
  static getMultiWeaponPos(count: number = FightUtils.multiWeaponNum): Point[] {
    const places = CFG_ClientEx.getValue(PLACES[count - 1] ?? SIX) ?? [];
    return Array.from({ length: FightUtils.multiWeaponNum }, (_, index) => places[index] ?? ORIGIN);
  }
  static getMultiWeaponPosOffset(itemId: number, factor = SHIFT_SCALE): Point {
    const { fbWeaponPoin: shift, fbWeaponScale = 1 } = CFG_Item.getOrNull(itemId) ?? {};
    const share = fbWeaponScale * factor;
    return { x: (shift?.offsetX ?? 0) * share, y: (shift?.offsetY ?? 0) * share };
  }
}
