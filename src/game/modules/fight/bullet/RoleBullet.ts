/*
 * Turns the text of a skill effect and a row of the bullet table into bullets under way. The ways
 * in differ in where their lanes run and what limits the flight, but all end in `launch`, which
 * fills a bullet from its row and registers it with BulletManager. Volleys go through `load` first
 * and through `volley` for one bullet a lane, and hand back records that hold only the bullets'
 * ids. A flight is limited by a distance or a time, and NEVER switches the other off.
 */
import { CFG_SkillBullet_Int } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_SkillEffect } from '../../../../config/newCfg/skills/CFG_SkillEffect';
import type { Point } from '../../../../engine/node/space';
import { Logger } from '../../../../framework/log/Logger';
import { MapHelper } from '../../../map/MapHelper';
import type { SearchParam } from '../../../skill/SearchParam';
import { isUnit } from '../../../unit/base/IUnit';
import type { Unit } from '../../../unit/base/Unit';
import { MathUtils } from '../../../utils/MathUtils';
import { type Aim, EffectBullet } from '../report/ISkillReport';
import type { Skill } from '../skill/Skill';
import { Bullet } from './Bullet';
import { BulletManager } from './BulletManager';
import { BulletAttackType, BulletDisappear } from './BulletType';
import { isLost, placeOnOrbit, pointOf, turnTo } from './motion';
import { spawnBullet } from './spawnBullet';
import { NEVER, type VoBullet } from './VoBullet';
import {
  aimOf,
  argsOf,
  getChargeAtkRangeScale,
  type Lane,
  layOut,
  limitsOf,
  muzzleOf,
  originOf,
  type Shot,
  straightLanes,
} from './volley';

const { Line, Parabola, HomingTarget, HomingTargetStrike, Orbiting, Boomerang } = BulletAttackType;
/** Degrees a second, and milliseconds before it turns. */
const USUAL_TURN = 90;
/**
 * Two full turns a second, eight times the usual.
 */
const ELASTIC_TURN = 720;
const USUAL_PATIENCE = 100;

/**
 * It's null when nothing could be shot: a row or its model is lacking, the target isn't valid, or
 * the map is being cleared.
 */
type Shots = EffectBullet[] | null;
/**
 * What a kind of bullet sets by itself. `launch` lays it over what the row says.
 */
type Flight = Partial<VoBullet>;

/** Makes the bullets of an effect. They fly when its pictures show them. */
export class RoleBullet {
  /** The volley that the effect's text describes. */
  static bullet(effectId: number, caster: Unit, target: Aim, skill: Skill, targetPoint?: Point | null): Shots {
    const shot = load({ effectId, caster, target, skill, targetPoint });
    if (!shot) return null;
    // The fourth number of the text tells how it moves: '3#1#1#3#0#0' gives 3, a `HomingTarget`.
    // Orbiting and HomingTargetStrike aren't made here but have ways in of their own, so they end
    // in the error below.
    const type = argsOf(shot.effect.effect)[3] as BulletAttackType;
    if (type === Line) return createLineBullet(shot);
    if (type === Parabola) return createParabola(shot);
    if (type === HomingTarget) return createHomingTargetBullet(shot);
    if (type === Boomerang) return createBoomerangBullet(shot);
    Logger.error('>>>子弹生成方式不对', skill.voSkill.skillId);
    return null;
  }

  /** One that jumps from unit to unit, whom `search` finds. */
  static catapultBullet(effectId: number, caster: Unit, target: Aim, skill: Skill, search: SearchParam): Shots {
    const shot = load({ effectId, caster, target, skill });
    if (!shot) return null;
    const [origin, aim] = [originOf(shot), aimOf(shot)];
    const charge = getChargeAtkRangeScale(skill);
    const searchParam = search.clone();
    searchParam.limitNum++; // whoever was just hit is found as well
    // The number of jumps after the first hit: '5#1' allows one, so two units can be hit.
    // `curSegments` starts at 1 for the flight to the first.
    const [, sumSegments = 0] = argsOf(shot.effect.effect);
    return volley(shot, Line, [{ start: origin, end: aim }], {
      ...limitsOf(shot.row, shot.row.parameter, charge, MathUtils.getDistance(origin, aim)),
      searchParam,
      sumSegments,
      curSegments: 1,
    });
  }

  /** From the target back to the caster. */
  static retreatBullet(effectId: number, caster: Unit, target: Aim, skill: Skill): Shots {
    const shot = load({ effectId, caster, target, skill });
    if (!shot) return null;
    // The heading is in degrees: '7#180#0' leaves to the left, at no added height.
    const [, heading = 0, height = 0] = argsOf(shot.effect.effect);
    const start = pointOf(target);
    start.y += height;
    const end = muzzleOf(caster, skill);
    const charge = getChargeAtkRangeScale(skill);
    const limits = limitsOf(shot.row, shot.row.parameter, charge, MathUtils.getDistance(start, end));
    // With the caster as its target, `homing` takes his id, and the bullet ends at him.
    const home = { ...shot, target: caster };
    // `launch` has turned the bullet towards its end, so its own heading is set afterwards.
    // Without the wait it starts to turn home at once.
    return volley(home, HomingTargetStrike, [{ start, end }], { ...limits, ...homing(home, USUAL_TURN) }, (bullet) => {
      Object.assign(bullet.heading, MathUtils.angleToVector((heading * Math.PI) / 180));
      bullet.homingKeepAngleRemain = 0;
    });
  }

  /** A ring around the caster. */
  static createOrbitingBullet(effectId: number, caster: Unit, skill: Skill, count: number): Shots {
    const shot = load({ effectId, caster, target: caster, skill });
    if (!shot) return null;
    const { row, effect } = shot;
    const [, orbitRadius = 0] = argsOf(effect.effect);
    // The third number is a speed for orbits, and if it's 0 or lacking the first one counts:
    // '360#0' makes one round a second.
    const [first = 0, , own = 0] = argsOf(row.bulletExpression);
    const flies = row.vanishType === BulletDisappear.Distance || row.vanishType === BulletDisappear.DistanceHit;
    // The row's parameter is a range or a time, depending on how the bullet ends. A charge
    // stretches only the range.
    const limits = flies
      ? { distance: row.parameter * getChargeAtkRangeScale(skill), totalTime: NEVER }
      : { distance: NEVER, totalTime: row.parameter };
    const orbit = { ...limits, orbitRadius, orbitCount: count, orbitCaster: caster, startSpeed: own || first };
    // These lanes only give the number of bullets: their places are set below.
    const places = Array.from({ length: Math.max(0, count) }, () => ({ start: caster.position, end: caster.position }));
    return volley(shot, Orbiting, places, orbit, (bullet, orbitIndex) => {
      // Spread evenly over the ring: three bullets start at 0, 120 and 240 degrees.
      const orbitAngle = (orbitIndex * 360) / count;
      Object.assign(bullet.voBullet, { orbitIndex, orbitAngle });
      placeOnOrbit(bullet, orbitAngle, bullet);
      // Taken after `placeOnOrbit` has moved the bullet, or it would still be the caster's place.
      bullet.start = { x: bullet.x, y: bullet.y };
      bullet.end = bullet.start;
    });
  }

  /** One from a place to somebody, which flies at once. */
  static createElasticSegmentBullet(
    row: CFG_SkillBullet_Int,
    effect: CFG_SkillEffect,
    skill: Skill,
    caster: Unit,
    start: Point,
    target: Aim | null,
  ): Bullet | null {
    // The rows are handed in, so `load` isn't used, and its conditions are checked here.
    if (!target || isLost(target) || !row.bulletModel || BulletManager.instance.isClearing) return null;
    const shot = { effect, row, caster, target, skill };
    const flight = { distance: NEVER, totalTime: row.parameter, ...homing(shot, ELASTIC_TURN) };
    const lane = { start: { x: start.x, y: start.y }, end: pointOf(target) };
    // The `vanishType` stands after the row's own and replaces it, so the bullet ends when its
    // target is reached or gone.
    const bullet = launch(shot, HomingTarget, lane, { ...flight, vanishType: BulletDisappear.HomingTarget });
    bullet.fly();
    // The picture isn't waited for: the bullet is under way already when it's returned.
    void spawnBullet(recordOf(bullet));
    return bullet;
  }

  /** Where somebody comes to who rushes so far towards a place: he stops at what is in his way. */
  static calEndPoint(unit: Unit, toward: Point, distance: number): Point {
    // Only the direction of `toward` counts, not how far it is: from 0/0 towards 10/0 a distance
    // of 300 aims at 300/0. If both places are the same, the angle is 0 and he goes to the right.
    const { x, y } = unit.position;
    const along = MathUtils.angleToVector(Math.atan2(toward.y - y, toward.x - x));
    const end = { x: x + along.x * distance, y: y + along.y * distance };
    return MapHelper.getFarthestPassablePointOnLine({ x, y }, end, unit);
  }
}

function load({ effectId, ...shot }: Omit<Shot, 'effect' | 'row'> & { readonly effectId: number }): Shot | null {
  const effect = CFG_SkillEffect.getOrNull(effectId);
  // The first number of the text is the id of the bullet's row.
  const row = effect && CFG_SkillBullet_Int.getOrNull(argsOf(effect.effect)[0] ?? 0);
  return effect && row?.bulletModel && !BulletManager.instance.isClearing ? { effect, row, ...shot } : null;
}

function createLineBullet(shot: Shot): Shots {
  const { lanes, distance, totalTime } = straightLanes(shot);
  return volley(shot, Line, lanes, { distance, totalTime });
}

/** All on the same way. */
function createParabola(shot: Shot): Shots {
  const lane = { start: originOf(shot), end: aimOf(shot) };
  const [, , count = 0] = argsOf(shot.effect.effect);
  // `new Array` throws on a negative length, hence the floor of 0. All bullets share the one lane
  // object, so it mustn't be changed for one of them.
  return volley(shot, Parabola, new Array<Lane>(Math.max(0, count)).fill(lane), { distance: NEVER, totalTime: NEVER });
}

/** The lanes are only where they fly to at first. */
function createHomingTargetBullet(shot: Shot): Shots {
  // Somebody who is no longer valid isn't shot at, but a place is, and then no unit is the only
  // one to be hit.
  if (isUnit(shot.target) && !shot.target.isValidUnit()) return null;
  const flight = { distance: NEVER, totalTime: shot.row.parameter, ...homing(shot, USUAL_TURN) };
  return volley(shot, HomingTarget, lanesOrOne(shot, originOf(shot)), flight);
}

function createBoomerangBullet(shot: Shot): Shots {
  const { target, row, caster, skill } = shot;
  const distance = row.parameter * getChargeAtkRangeScale(skill);
  // The point that was aimed at is dropped, so that the target alone sets the direction.
  const lanes = lanesOrOne({ ...shot, targetPoint: null, target }, muzzleOf(caster, skill));
  return volley(shot, Boomerang, lanes, { distance, totalTime: NEVER });
}

/**
 * If the text yields no lanes, one straight to the aim remains, so at least one bullet flies.
 */
function lanesOrOne(shot: Shot, start: Point): Lane[] {
  const end = aimOf(shot);
  const lanes = layOut(argsOf(shot.effect.effect), start, end, MathUtils.getDistance(start, end));
  return lanes.length ? lanes : [{ start, end }];
}

function homing({ target, row }: Shot, usualTurn: number): Flight {
  // The defaults stand in only for numbers that are lacking: '20#0#720#0' turns by 720 degrees a
  // second and at once, while '20#0' takes the usual turn and waits 100 milliseconds. A place has
  // no id, and 0 binds the bullet to nobody.
  const [, , homingTurnSpeed = usualTurn, homingKeepAngleTime = USUAL_PATIENCE] = argsOf(row.bulletExpression);
  return { homingTurnSpeed, homingKeepAngleTime, homingTargetUid: isUnit(target) ? target.data.unitId : 0 };
}

/** One bullet a lane. Only the first is heard. */
function volley(
  shot: Shot,
  type: BulletAttackType,
  lanes: readonly Lane[],
  flight: Flight,
  prepare?: (bullet: Bullet, index: number) => void,
): EffectBullet[] {
  return lanes.map((lane, index) => {
    const bullet = launch(shot, type, lane, flight);
    // Between `launch` and `fly`, so it can still change what `launch` has set before the bullet
    // starts.
    prepare?.(bullet, index);
    bullet.fly(index === 0);
    return recordOf(bullet);
  });
}

function launch(
  { effect, row, caster, target, skill }: Shot,
  type: BulletAttackType,
  lane: Lane,
  flight: Flight,
): Bullet {
  const bullet = Bullet.create();
  const [startSpeed = 0, acceleration = 0] = argsOf(row.bulletExpression);
  const { vanishType, skew, keepDir, bulletModel } = row;
  Object.assign(bullet.voBullet, { startSpeed, acceleration, vanishType, bulletCfg: row, isSkew: skew === 1 });
  // `flight` comes last and wins over the row, as with the `startSpeed` of an orbit.
  Object.assign(bullet.voBullet, { targetType: effect.targetType, casterUid: caster.data.unitId, ...flight });
  Object.assign(bullet.casting, { effectId: effect.id, skill, caster, target });
  // The speed is read back from `voBullet`, since `flight` may have replaced the one from the
  // table.
  Object.assign(bullet, { ...lane, x: lane.start.x, y: lane.start.y, speed: bullet.voBullet.startSpeed });
  bullet.bulletAttackType = type;
  bullet.model = bulletModel;
  bullet.keepDirection = keepDir === 1;
  // From milliseconds to seconds: 100 become 0.1.
  bullet.homingKeepAngleRemain = bullet.voBullet.homingKeepAngleTime / 1000;
  // Needs the place that was set above, since the heading leads from there to the end.
  turnTo(bullet, bullet.end);
  BulletManager.instance.addBullet(bullet);
  return bullet;
}

function recordOf({ uId }: Bullet): EffectBullet {
  const record = new EffectBullet();
  record.bullet = uId;
  return record;
}
