import type { Point } from '../../../../engine/node/space';
import type { Unit } from '../../../unit/base/Unit';
import type { Aim } from '../report/ISkillReport';
import { BulletAnimator } from './BulletAnimator';
import { BulletCasting } from './BulletCasting';
import type { BulletComp } from './BulletComp';
import { BulletAttackType } from './BulletType';
import { bulletPoolSize, idleBullets } from './idleBullets';
import { VoBullet } from './VoBullet';

/** Hears whom the bullet has hit, or where it has ended. */
type BulletListener = (hit: Aim) => void;

let lastId = 0;

/** One flying bullet, from its muzzle to its end. Ended ones are used again. */
export class Bullet {
  /** Another one in each of its lives. */
  uId = 0;
  readonly voBullet = new VoBullet();
  readonly casting = new BulletCasting(this);
  readonly animator = new BulletAnimator();
  bulletComp: BulletComp | null = null;

  /** Name of its picture. */
  model = '';
  /** The picture doesn't turn. */
  keepDirection = false;
  bulletAttackType = BulletAttackType.Line;
  start: Point = { x: 0, y: 0 };
  end: Point = { x: 0, y: 0 };

  // Its flight. Speeds are pixels a step, or degrees a second on an orbit.
  x = 0;
  y = 0;
  /** One long. */
  readonly heading: Point = { x: 1, y: 0 };
  speed = 0;
  /** Pixels that lie behind it. On a straight line, those that it flies back count against them. */
  totalDis = 0;
  /** Milliseconds that are left. */
  time = 0;
  /** Seconds before it begins to turn to its target. */
  homingKeepAngleRemain = 0;

  /** It never touches this one. */
  ignoreTarget: Unit | null = null;
  /** How often each unit was hit, by handle: one count for the whole volley. */
  private hurtLimitMap: Map<string, number> | null = null;
  private hurtLimitTimes = 0;

  private listener: BulletListener | null = null;
  private isOnce = true;
  private isFlying = false;

  static create(): Bullet {
    const bullet = idleBullets.pop() ?? new Bullet();
    bullet.uId = ++lastId;
    bullet.isFlying = true;
    return bullet;
  }

  get target(): Aim | null {
    return this.casting.target;
  }
  /** In degrees from the right, counter-clockwise. */
  get moveAngle(): number {
    return (Math.atan2(this.heading.y, this.heading.x) * 180) / Math.PI;
  }

  fly(isHeard = true): void {
    const { animator, casting, voBullet } = this;
    animator.start(voBullet, isHeard && !casting.skill.voSkill.fromWeaponSlotIndex, casting.caster);
  }

  onCasting(unit: Unit): void {
    const { casting, animator } = this;
    casting.onCasting(unit);
    for (const report of casting.srs.splice(0)) animator.onCasting(report);
    this.tell(unit);
  }

  /** At its first hit, or at its end if it hits nobody. Else at every hit, and at its end. */
  setOnCastingCallback(listener: BulletListener, isOnce = true): void {
    this.listener = listener;
    this.isOnce = isOnce;
  }
  private tell(hit: Aim): void {
    const { listener } = this;
    if (this.isOnce) this.listener = null;
    listener?.(hit);
  }

  setHurtLimitContext(counts: Map<string, number>, times: number): void {
    this.hurtLimitMap = counts;
    this.hurtLimitTimes = times;
  }
  /** Counts a hit, unless the unit has had enough of this volley. */
  checkHurtLimitExceeded(handler: string): boolean {
    const { hurtLimitMap: counts, hurtLimitTimes: limit } = this;
    if (!counts || limit <= 0) return false;
    const count = counts.get(handler) ?? 0;
    if (count >= limit) return true;
    counts.set(handler, count + 1);
    return false;
  }

  /** Once in each life. */
  destroy(): void {
    if (!this.isFlying) return;
    this.isFlying = false;
    this.bulletComp?.end();
    this.tell(this.end);
    this.reset();
    if (idleBullets.length < bulletPoolSize) idleBullets.push(this);
  }

  private reset(): void {
    this.casting.reset();
    this.voBullet.reset();
    this.bulletComp = this.ignoreTarget = this.listener = this.hurtLimitMap = null;
    this.isOnce = true;
    this.hurtLimitTimes = this.speed = this.totalDis = this.time = this.homingKeepAngleRemain = 0;
  }
}
