import { CFG_Client_Const } from '../../config/newCfg/core/CFG_Client_Const';
import { CFG_ClientEx } from '../../config/newCfg/core/CFG_ClientEx';
import { CFG_PropId_Const as Prop } from '../../config/newCfg/core/CFG_PropId_Const';
import { CFG_Item } from '../../config/newCfg/items/CFG_Item';
import type { Point } from '../../engine/node/space';
import type { Unit } from '../unit/base/Unit';
import type { AbyssWeapon } from '../unit/VoHero';
import type { RangeWay } from './SearchParam';
import { SkillRangeWay } from './SkillEnums';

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

/** Which measure of a shape is its reach, if not the first. */
const REACHES: { readonly [Kind in SkillRangeWay]?: number } = {
  [SkillRangeWay.Rect]: 1,
  [SkillRangeWay.CenterPosRect]: 1,
  [SkillRangeWay.FanShaped]: 1,
  [SkillRangeWay.MultiRect]: 3,
};
const isRectangle = (kind: SkillRangeWay): boolean =>
  kind === SkillRangeWay.Rect || kind === SkillRangeWay.CenterPosRect;

interface Indicator {
  readonly type: SkillRangeWay;
  readonly val1?: number;
  readonly val2?: number;
}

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

  /** The shape of an effect as far as this unit reaches. Rectangles grow as a whole, fans keep their angle. */
  static getRangeWayBySkillEffect(unit: Unit, effect: { getRangeWay(): readonly (number | undefined)[] }): RangeWay {
    const [kind = SkillRangeWay.None, ...configured] = effect.getRangeWay();
    const measures = Array.from({ length: 5 }, (_, i) => configured[i] ?? 0);
    const place = REACHES[kind as SkillRangeWay] ?? 0;
    const before = measures[place]!;
    measures[place] = FightUtils.getAttackRange(unit, before);
    if (isRectangle(kind) && before) measures[0]! *= measures[place]! / before;
    return [kind, ...measures];
  }

  /** The same for what a player sees while he aims. */
  static getAttackRangeByParams(unit: Unit, { type, val1 = 0, val2 = 0 }: Indicator): Required<Indicator> {
    const reach = (range: number): number => FightUtils.getAttackRange(unit, range);
    if (type === SkillRangeWay.Circle) return { type, val1: reach(val1), val2: reach(val2) };
    if (type === SkillRangeWay.FanShaped) return { type, val1, val2: reach(val2) };
    if (!isRectangle(type)) return { type, val1: reach(val1), val2 };
    return { type, val1: val2 ? (val1 * reach(val2)) / val2 : val1, val2: reach(val2) };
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
