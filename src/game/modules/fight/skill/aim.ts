/*
 * Decides from an effect's selectType where it goes: aimOf gives the unit or point it is aimed at,
 * and originOf the point its warning starts from. A null from aimOf means there is nothing to aim
 * at, so it has to be handled before originOf, which takes a plain point. Neither keeps any state.
 */
import type { CFG_SkillEffect } from '../../../../config/newCfg/skills/CFG_SkillEffect';
import type { Point } from '../../../../engine/node/space';
import { HitPosType, SkillDamageType, SkillSelectType, SkillTargetType } from '../../../skill/SkillEnums';
import { isUnit } from '../../../unit/base/IUnit';
import type { Unit } from '../../../unit/base/Unit';
import type { Aim } from '../report/ISkillReport';

const { Friend, FriendExcuteSelf, Self } = SkillTargetType;
/** How far a warning is lifted: to the middle of the body, or to where shots leave it. */
const WAIST = HitPosType.Waist;
const MUZZLE = 3;

/** At whom or what an effect is aimed, of a cast that is aimed at `target`. */
export function aimOf(effect: CFG_SkillEffect | null, caster: Unit, target: Aim | null): Aim | null {
  // This comes before the switch, so an invalid target also rules out effects that would go to the
  // caster himself.
  if (!target || (isUnit(target) && !target.isValidUnit())) return null;
  const { selectType, targetType, selectTypeHigh, dmgType } = effect ?? {};
  switch (selectType) {
    case SkillSelectType.Target:
      return isUnit(target) ? lifted(target, selectTypeHigh) : target;
    case SkillSelectType.HitTarget:
    case SkillSelectType.Death:
    case SkillSelectType.InheritParentEffectPos:
      return target;
    case SkillSelectType.Self:
    case SkillSelectType.SelfCastPos:
      return targetType === Self || targetType === Friend ? caster : target;
    case SkillSelectType.Low_HP:
    case SkillSelectType.Low_HP1:
      return targetType === Friend || targetType === FriendExcuteSelf ? target : null;
    case SkillSelectType.Nearest:
      // Here the aim becomes a point, so later isUnit checks no longer see a unit.
      return dmgType === SkillDamageType.RectMultistageInjury && isUnit(target) ? target.position : target;
    default:
      return null;
  }
}

/** 0 is no seat here. */
function lifted(unit: Unit, seat = 0): Point {
  const { x, y } = unit.position;
  return { x, y: seat && seat !== HitPosType.Foot ? y + unit.getBodyHeight() / 2 : y };
}

/** From where a warning reaches out. */
export function originOf(
  { selectType }: CFG_SkillEffect,
  caster: Unit,
  target: Point,
  castPoint: Point,
  lift = 0,
): Point {
  const isCaster = selectType === SkillSelectType.Self;
  if (!isCaster && selectType !== SkillSelectType.SelfCastPos) return target;
  const { x, y } = isCaster ? caster.position : castPoint;
  if (lift === WAIST) return { x, y: y + (caster.body?.height ?? 0) / 2 };
  if (lift !== MUZZLE) return { x, y };
  const muzzle = caster.getWorldFirePosition();
  // Only the muzzle's offset from the caster's node is added. With the node at (100, 50), the
  // muzzle at (130, 90) and a cast point of (80, 50), the result is (110, 90).
  return { x: x + muzzle.x - caster.node.x, y: y + muzzle.y - caster.node.y };
}
