import type { Point } from '../../../../engine/node/space';
import { isUnit } from '../../../unit/base/IUnit';
import type { Unit } from '../../../unit/base/Unit';
import type { Aim } from '../report/ISkillReport';
import type { Bullet } from './Bullet';
import { BulletAttackType, BulletDisappear } from './BulletType';
import { NEVER } from './VoBullet';

const RADIANS = Math.PI / 180;
/** A boomerang is caught within half of the caster's breadth, but not from farther away than he can reach. */
const LEAST_CATCH = 30;

/** How bullets fly, in steps of `step` seconds. False: it ends here. */
type Motion = (bullet: Bullet, step: number) => boolean;

export const isThere = (unit: Unit | null | undefined): unit is Unit => !!unit?.isValidUnit() && !unit.isDie();
/** A place is always there. */
export const isLost = (aim: Aim | null): boolean => !aim || (isUnit(aim) && !isThere(aim));

/** Bullets are shot at the middle of a body. */
export const pointOf = (aim: Aim): Point => (isUnit(aim) ? aim.getWorldAimingPoint() : { x: aim.x, y: aim.y });

/** How far it is to a place. The bullet turns there. */
export function turnTo(bullet: Bullet, { x, y }: Point): number {
  const [dx, dy] = [x - bullet.x, y - bullet.y];
  const distance = Math.sqrt(dx * dx + dy * dy);
  if (distance) {
    bullet.heading.x = dx / distance;
    bullet.heading.y = dy / distance;
  }
  return distance;
}

function advance(bullet: Bullet, way: number, step: number): void {
  bullet.x += bullet.heading.x * way;
  bullet.y += bullet.heading.y * way;
  bullet.totalDis += Math.abs(way);
  bullet.speed += bullet.voBullet.acceleration * step;
}

function moveLine(bullet: Bullet, step: number): boolean {
  if (bullet.voBullet.vanishType === BulletDisappear.TrackingStriking) {
    const { target } = bullet;
    if (!isUnit(target) || !isThere(target)) return false;
    turnTo(bullet, target.position);
    bullet.totalDis = 0; // it begins anew at each turn
  }
  // How far it is from its start: one that brakes comes back.
  const distance = bullet.totalDis + bullet.speed;
  advance(bullet, bullet.speed, step);
  bullet.totalDis = distance;
  return true;
}

function moveHoming(bullet: Bullet, step: number): boolean {
  const { target, heading, voBullet } = bullet;
  if (!target || isLost(target)) return false;
  if (bullet.homingKeepAngleRemain > 0) bullet.homingKeepAngleRemain -= step;
  else {
    const goal = isUnit(target) ? target.position : target;
    const [dx, dy] = [goal.x - bullet.x, goal.y - bullet.y];
    const missing = Math.atan2(heading.x * dy - heading.y * dx, heading.x * dx + heading.y * dy);
    const most = voBullet.homingTurnSpeed * RADIANS * step;
    const turn = Math.min(most, Math.max(-most, missing));
    const [cos, sin] = [Math.cos(turn), Math.sin(turn)];
    const { x, y } = heading;
    heading.x = x * cos - y * sin;
    heading.y = x * sin + y * cos;
  }
  advance(bullet, bullet.speed, step);
  return true;
}

/** Clockwise around the middle of the caster's body. */
function moveOrbiting(bullet: Bullet, step: number): boolean {
  const { voBullet } = bullet;
  if (!isThere(voBullet.orbitCaster)) return false;
  voBullet.orbitAngle -= bullet.speed * step;
  bullet.speed += voBullet.acceleration * step;
  placeOnOrbit(bullet, voBullet.orbitAngle, bullet);
  bullet.heading.x = Math.sin(voBullet.orbitAngle * RADIANS);
  bullet.heading.y = -Math.cos(voBullet.orbitAngle * RADIANS);
  return true;
}
export function placeOnOrbit({ voBullet }: Bullet, degrees: number, out: Point): void {
  const { orbitCaster: caster, orbitRadius: radius } = voBullet;
  out.x = caster!.node.x + radius * Math.cos(degrees * RADIANS);
  out.y = caster!.node.y + caster!.getBodyHeight() / 2 + radius * Math.sin(degrees * RADIANS);
}

function moveBoomerang(bullet: Bullet, step: number): boolean {
  const { voBullet, casting } = bullet;
  const { caster } = casting;
  if (!isThere(caster)) return false;
  if (!voBullet.boomerangReturning) {
    advance(bullet, bullet.speed, step);
    if (bullet.totalDis < voBullet.distance) return true;
    voBullet.boomerangReturning = true;
    voBullet.distance = NEVER;
    bullet.speed = voBullet.startSpeed;
    return true;
  }
  const hand = caster.getWorldAimingPoint();
  const left = turnTo(bullet, hand);
  if (left <= Math.max(caster.getBodyWidth() / 2, LEAST_CATCH)) return false;
  advance(bullet, Math.min(bullet.speed, left), step);
  return true;
}

/** How high an arc pulls its bullet, for each part of the way. The first pull comes after a third of it. */
const PULLS = [300, 200] as const;
const PART = 250;

/** Long shots fly higher, and no slower. */
export function startArc(bullet: Bullet): void {
  const { start, end, voBullet } = bullet;
  const distance = Math.hypot(end.x - start.x, end.y - start.y);
  const parts = 1 + Math.floor(distance / PART);
  voBullet.totalTime = bullet.time = voBullet.startSpeed > 0 ? (1000 * distance) / voBullet.startSpeed / parts : 0;
}
function moveParabola(bullet: Bullet): boolean {
  const [x, y] = [bullet.x, bullet.y];
  placeOnArc(bullet, bullet.time, bullet);
  const length = Math.hypot(bullet.x - x, bullet.y - y);
  if (length) {
    bullet.heading.x = (bullet.x - x) / length;
    bullet.heading.y = (bullet.y - y) / length;
  }
  return bullet.time > 0;
}
/** With so many milliseconds left. */
function placeOnArc({ start, end, voBullet }: Bullet, left: number, out: Point): void {
  const rest = left > 0 ? left / voBullet.totalTime : 0;
  const share = 1 - rest;
  const parts = 1 + Math.floor(Math.hypot(end.x - start.x, end.y - start.y) / PART);
  const [early, late] = [3 * rest * rest * share, 3 * rest * share * share];
  out.x = start.x + (end.x - start.x) * share;
  out.y = start.y + (end.y - start.y) * share ** 3 + parts * (PULLS[0] * early + PULLS[1] * late);
}

const MOTIONS: Readonly<Record<BulletAttackType, Motion>> = {
  [BulletAttackType.Line]: moveLine,
  [BulletAttackType.Parabola]: moveParabola,
  [BulletAttackType.HomingTarget]: moveHoming,
  [BulletAttackType.HomingTargetStrike]: moveHoming,
  [BulletAttackType.Orbiting]: moveOrbiting,
  [BulletAttackType.Boomerang]: moveBoomerang,
};
export const moveBullet: Motion = (bullet, step) => MOTIONS[bullet.bulletAttackType](bullet, step);

/** Where it's drawn between two steps, as a share of the next one. */
export function placeAhead(bullet: Bullet, step: number, share: number, out: Point): void {
  const { bulletAttackType: type, voBullet, speed, heading } = bullet;
  if (type === BulletAttackType.Parabola) return placeOnArc(bullet, bullet.time - 1000 * step * share, out);
  if (type === BulletAttackType.Orbiting && isThere(voBullet.orbitCaster))
    return placeOnOrbit(bullet, voBullet.orbitAngle - speed * step * share, out);
  const isGoing = type === BulletAttackType.Boomerang && !voBullet.boomerangReturning;
  const way = isGoing ? Math.min(speed * share, voBullet.distance - bullet.totalDis) : speed * share;
  out.x = bullet.x + heading.x * way;
  out.y = bullet.y + heading.y * way;
}
