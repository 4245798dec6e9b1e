import type { CFG_SkillBullet_Int } from '../../../../config/autoCFG/ConfigInterface';
import type { CFG_SkillEffect } from '../../../../config/newCfg/skills/CFG_SkillEffect';
import type { Point } from '../../../../engine/node/space';
import { FightCfgUtils } from '../../../skill/FightCfgUtils';
import { FightUtils } from '../../../skill/FightUtils';
import { SkillSelectType } from '../../../skill/SkillEnums';
import type { Unit } from '../../../unit/base/Unit';
import { MathUtils } from '../../../utils/MathUtils';
import type { Aim } from '../report/ISkillReport';
import { getChargeScaleFactor } from '../search/effectScale';
import type { Skill } from '../skill/Skill';
import { BulletAttackShap, BulletDisappear } from './BulletType';
import { pointOf } from './motion';
import { NEVER } from './VoBullet';

const { DistanceHit, Distance, Time, TrackingStriking } = BulletDisappear;
const DEGREES = 180 / Math.PI;
/** How a fan may be turned: so much from the aim, or to a direction of its own, clockwise from the top. */
const TURNED = 1;
const FIXED = 2;

/** Where one bullet of a volley begins, and where it flies to. */
export interface Lane {
  readonly start: Point;
  readonly end: Point;
}

/** Who shoots at whom. */
export interface Shot {
  readonly effect: CFG_SkillEffect;
  readonly row: CFG_SkillBullet_Int;
  readonly caster: Unit;
  readonly target: Aim;
  readonly skill: Skill;
  /** Where a bullet goes on that another one has set off. */
  readonly targetPoint?: Point | null;
}

export const argsOf = (text: string): number[] => FightCfgUtils.getSplitArgs(text).map(Number);

/** How much farther a charged skill reaches. */
export function getChargeAtkRangeScale({ voSkill, chargeTime }: Skill): number {
  const { charge = '', chargeEffect = '' } = voSkill.cfgSkill ?? {};
  return getChargeScaleFactor(charge, chargeEffect, chargeTime)[0];
}

export const muzzleOf = (caster: Unit, skill: Skill): Point =>
  caster.getWorldFirePosition(undefined, 0, skill.voSkill.fromWeaponSlotIndex);
/** What follows a hit begins at whoever was hit. */
export const originOf = ({ effect, caster, target, skill }: Shot): Point =>
  effect.selectType === SkillSelectType.Self ? muzzleOf(caster, skill) : pointOf(target);
export const aimOf = ({ target, targetPoint }: Shot): Point => targetPoint ?? pointOf(target);

/** How far and how long a bullet flies that has `way` pixels before it. */
export function limitsOf({ vanishType }: CFG_SkillBullet_Int, parameter: number, charge: number, way: number) {
  if (vanishType === DistanceHit || vanishType === Distance) return { distance: parameter * charge, totalTime: NEVER };
  const isTimed = vanishType === Time || vanishType === TrackingStriking;
  return isTimed ? { distance: NEVER, totalTime: parameter } : { distance: way, totalTime: NEVER };
}

/** 0, 1 to the left, 1 to the right, 2 to the left and so on. */
const placeOf = (index: number): number => Math.ceil(index / 2) * (index % 2 ? 1 : -1);

/** Side by side, or as a fan. Nothing for any other shape. */
export function layOut(
  [, shape, count = 0, , spread = 0]: readonly number[],
  origin: Point,
  aim: Point,
  length: number,
  heading = MathUtils.getAngle(origin, aim),
): Lane[] {
  const along = MathUtils.angleToVector(MathUtils.getAngle(origin, aim) / DEGREES);
  return Array.from({ length: Math.max(0, count) }, (_, index): Lane | null => {
    const place = placeOf(index) * spread;
    if (shape === BulletAttackShap.Sector)
      return { start: origin, end: MathUtils.getPosInCircle(heading + place, length, origin) };
    if (shape !== BulletAttackShap.Rectangle) return null;
    const start = { x: origin.x - along.y * place, y: origin.y + along.x * place };
    return { start, end: { x: start.x + along.x * length, y: start.y + along.y * length } };
  }).filter((lane) => lane !== null);
}

/** The lanes of bullets that fly straight on: they, and the warning before them, take the same. */
export function straightLanes(shot: Shot): {
  readonly lanes: Lane[];
  readonly distance: number;
  readonly totalTime: number;
} {
  const { effect, row, caster, skill } = shot;
  const args = argsOf(effect.effect);
  const [origin, aim] = [originOf(shot), aimOf(shot)];
  const way = MathUtils.getDistance(origin, aim);
  const charge = getChargeAtkRangeScale(skill);
  const reach = FightUtils.getAttackRange(caster, row.parameter);
  const isChasing = row.vanishType === TrackingStriking;
  const limits = isChasing ? { distance: way, totalTime: NEVER } : limitsOf(row, reach, charge, way);
  const length = limits.distance > 0 ? limits.distance : way || reach * charge;
  const [mode, value = 0] = args.slice(7);
  const ahead = MathUtils.getAngle(origin, aim);
  const heading = mode === FIXED ? MathUtils.getAngleFromAngleCw(value) : mode === TURNED ? ahead + value : ahead;
  return { lanes: layOut(args, origin, aim, length, heading), ...limits };
}
