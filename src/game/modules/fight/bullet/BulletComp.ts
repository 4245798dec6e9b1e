/*
 * Carries one bullet from its first step to its end. BulletFlights calls `begin` once, then `move`
 * in fixed steps and `draw` between them. A step first asks whether the flight is over, then moves
 * the bullet, then sweeps the way it has just flown against the boxes from `bodies`, which
 * therefore have to be placed before the step. Whatever ends a flight goes through `removeSelf` to
 * BulletManager, and `isValid` is asked afterwards to see whether a hit has already done so.
 */
import { AppConfig } from '../../../../AppConfig';
import { Graphics } from '../../../../engine/components/Graphics';
import { Component } from '../../../../engine/node/Component';
import { Node } from '../../../../engine/node/Node';
import type { Box, Point } from '../../../../engine/node/space';
import { EffectSingleCase } from '../../../../framework/animator-effect/EffectSingleCase';
import { UserController } from '../../../control/UserController';
import { MapManager } from '../../../map/MapManager';
import { isUnit } from '../../../unit/base/IUnit';
import type { Unit } from '../../../unit/base/Unit';
import { FightLogger } from '../../../unit/fight/FightLogger';
import { crosses } from '../search/DetectionSector';
import { isOnSide } from '../search/RoleCamp';
import { RoleSelector } from '../search/RoleSelector';
import type { Bullet } from './Bullet';
import { BulletManager } from './BulletManager';
import { BulletAttackType, BulletDisappear } from './BulletType';
import { bodiesIn, columnAt } from './bodies';
import { isLost, isThere, moveBullet, placeAhead, startArc } from './motion';

const { Parabola, HomingTarget, HomingTargetStrike, Orbiting, Boomerang } = BulletAttackType;
/** How near a bullet comes to a place at which it's aimed. */
const ARRIVAL = 5;
/** Of what is touched by a bolt in its natural size. */
const RADIUS = 16;

const AIM = 0xff0000;
const AIM_WIDTH = 5;

const NOBODY: readonly Unit[] = [];
const drawn: Point = { x: 0, y: 0 };
/**
 * Where the running step began. It's shared by all bullets, so it's read only before the first hit
 * of a step is reported.
 */
const from: Point = { x: 0, y: 0 };
const grown: Box = { x: 0, y: 0, width: 0, height: 0 };

/**
 * The flight of one bullet: where it goes, whom it touches, and when it ends. The physics isn't asked, since a storm of
 * bullets would keep it busy: it knows nothing of a body's height anyway.
 */
export class BulletComp extends Component {
  bullet!: Bullet;
  /**
   * In pixels of the map: a bolt at twice its size touches from 32 away.
   */
  private radius = RADIUS;
  private size = 1;
  /** Its heading as it was drawn last. */
  private drawnX = 0;
  private drawnY = 0;
  /** Who is touched already isn't hit again before it has let go of him. */
  private touched: readonly Unit[] = NOBODY;
  private aim: Node | null = null;

  begin(): void {
    const { bullet, node } = this;
    const { voBullet, casting } = bullet;
    // Read before `node.scale` is overwritten: a node at 0.5 from a caster at 2 gives a size of 1
    // and a radius of 16.
    this.size = node.scale * casting.caster.scale;
    this.radius = RADIUS * this.size;
    node.scale = this.size;
    // Only the picture is hidden: the bullet still flies and hits.
    if (!UserController.getInstance().userInfo.isShowOtherEffect(casting.caster)) node.opacity = 0;
    // An arc doesn't count down from `totalTime`. For the others NEVER starts the clock at -1,
    // which does no harm, since `isSpent` looks at it only if `totalTime` is above 0.
    if (bullet.bulletAttackType === Parabola) startArc(bullet);
    else bullet.time = voBullet.totalTime;
    FightLogger.log(() => [
      '子弹开始运动',
      casting.caster.data.playerName,
      bullet.start,
      bullet.end,
      voBullet.startSpeed,
    ]);
    if (AppConfig.isDebug) this.drawAim();
    this.draw(0);
  }
  /** For testers. */
  private drawAim(): void {
    const { start, target } = this.bullet;
    const layer = MapManager.curMap?.skillTopLayer;
    if (!layer || !target || isUnit(target)) return;
    this.aim = layer.addChild(new Node('aim'));
    this.aim.addComponent(Graphics).line([start, target], AIM_WIDTH, AIM);
  }

  /** So many seconds on. */
  move(step: number): void {
    const { bullet } = this;
    // Asked before moving, so whoever lies on the last stretch of the range is still touched in
    // the step that uses it up.
    if (this.checkEnd()) return this.removeSelf();
    bullet.time -= 1000 * step;
    // Kept before `moveBullet` overwrites the place: `touch` sweeps from here to the new one, so a
    // fast bullet can't leap over anybody.
    from.x = bullet.x;
    from.y = bullet.y;
    if (!moveBullet(bullet, step)) this.land();
    else if (bullet.bulletAttackType !== Parabola) this.touch();
  }

  /** As a share of the next step. */
  draw(share: number): void {
    const { bullet, node } = this;
    placeAhead(bullet, AppConfig.frameTime, share, drawn);
    node.x = drawn.x;
    node.y = drawn.y;
    const { x, y } = bullet.heading;
    // The angle is set again only when the heading has changed since it was last drawn.
    if (bullet.keepDirection || (x === this.drawnX && y === this.drawnY)) return;
    this.drawnX = x;
    this.drawnY = y;
    node.angle = bullet.moveAngle;
    // A picture that is turned to the left stands on its head, and a negative `scaleY` sets it
    // upright again.
    if (bullet.voBullet.isSkew) node.scaleY = x < 0 ? -this.size : this.size;
  }

  // Its end

  private checkEnd(): boolean {
    const { voBullet, casting, bulletAttackType: type } = this.bullet;
    // On its way out a boomerang isn't ended by range or time, only by the loss of its caster.
    if (type === Boomerang && !voBullet.boomerangReturning) return !isThere(casting.caster);
    return type !== Parabola && (this.isSpent || this.hasNoAim);
  }
  /** It has flown so far, or for so long, as it can. */
  private get isSpent(): boolean {
    const { voBullet, bulletAttackType, speed, totalDis, time } = this.bullet;
    // A range goes before a time: the clock counts only for bullets without a range. With neither,
    // a bullet is never spent.
    if (!(voBullet.distance > 0)) return voBullet.totalTime > 0 && time <= 0;
    // Without speed and acceleration it would never use up its range. One that brakes to 0 has an
    // acceleration, and lives on to fly back.
    const stands = bulletAttackType !== Orbiting && !speed && !voBullet.acceleration;
    // A negative acceleration may bring the sum below 0: at a range of 250, -250 ends the flight
    // just as 250 does.
    return stands || Math.abs(totalDis) >= voBullet.distance;
  }
  /** Whom it follows is gone, or it has reached its place. */
  private get hasNoAim(): boolean {
    const { voBullet, target, x, y } = this.bullet;
    if (voBullet.vanishType === BulletDisappear.TrackingStriking) return !isUnit(target) || isLost(target);
    if (voBullet.vanishType !== BulletDisappear.HomingTarget) return false;
    if (!target || isUnit(target)) return isLost(target);
    // A place 3 to the right and 4 above is 5 away, and so is reached.
    return Math.hypot(target.x - x, target.y - y) <= ARRIVAL;
  }

  /** What was thrown in an arc hits only where it comes down. */
  private land(): void {
    const { bulletAttackType, voBullet, target } = this.bullet;
    // The target is hit without a look at his box or his side. With another `vanishType`, or aimed
    // at a place, the bullet just ends.
    const hits = bulletAttackType === Parabola && voBullet.vanishType === BulletDisappear.Target;
    if (hits && isUnit(target)) this.onHit(target, true);
    else this.removeSelf();
  }

  removeSelf(): void {
    // A hit may have ended the bullet already when `onHit` asks for its end.
    if (this.isValid) BulletManager.instance.removeBullet(this.bullet);
  }
  /** The bullet has ended. */
  end(): void {
    // The line hangs in another layer than the bullet's node, so it has to be removed by itself.
    this.aim?.destroy();
    EffectSingleCase.instance.put(this.node);
  }

  // Whom it touches

  private touch(): void {
    const { bullet, radius, touched } = this;
    // The room around the whole step. From 100 to 120 with a radius of 16 it spans 84 to 136, and
    // so columns 0 and 1.
    const left = Math.min(from.x, bullet.x) - radius;
    const right = Math.max(from.x, bullet.x) + radius;
    const low = Math.min(from.y, bullet.y) - radius;
    const high = Math.max(from.y, bullet.y) + radius;
    let met: Unit[] | null = null;
    for (let column = columnAt(left), last = columnAt(right); column <= last; column++) {
      for (const { unit, box } of bodiesIn(column)) {
        if (box.x > right || box.x + box.width < left || box.y > high || box.y + box.height < low) continue;
        // A body that reaches into several columns turns up in each of them, but is met once.
        if (!met?.includes(unit) && this.crosses(box)) (met ??= []).push(unit);
      }
    }
    // Whoever isn't met in this step drops out, and can be hit again when the bullet comes back.
    // Those of the step before are still in the local `touched`.
    this.touched = met ?? NOBODY;
    if (!met) return;
    // The nearest to the start of the step comes first, since the first hit may be the only one.
    if (met.length > 1) met.sort((a, b) => distanceTo(a) - distanceTo(b));
    for (const unit of met) {
      if (touched.includes(unit)) continue;
      this.onBeginContact(unit);
      if (!this.isValid) return;
    }
  }
  /**
   * Growing the box instead of the bullet leaves a mere line to test: a body of 40 by 60 becomes
   * 72 by 92 at a radius of 16.
   */
  private crosses({ x, y, width, height }: Box): boolean {
    const { radius, bullet } = this;
    grown.x = x - radius;
    grown.y = y - radius;
    grown.width = width + 2 * radius;
    grown.height = height + 2 * radius;
    return crosses(grown, from, bullet.x - from.x, bullet.y - from.y);
  }

  onBeginContact(unit: Unit): void {
    const { bullet } = this;
    const { voBullet, casting, bulletAttackType: type } = bullet;
    const { caster } = casting;
    if (unit === bullet.ignoreTarget || unit.isDie()) return;
    const isHome = unit.data.unitId === voBullet.homingTargetUid;
    // It flies through everybody else. Without such a unit, at 0, the common rules below hold.
    if (type === HomingTarget && voBullet.homingTargetUid) {
      if (isHome) this.onHit(unit, true);
      return;
    }
    // Both ways home are settled before sides are compared, since the one who is reached may be
    // the caster himself.
    if (type === HomingTargetStrike && isHome) return this.onHit(unit, true);
    if (type === Boomerang && unit === caster && voBullet.boomerangReturning) return this.onHit(unit, true);
    if (caster.isValidUnit() && !isOnSide(caster, unit, voBullet.targetType)) return;
    // `jump` changes the target, so it comes last and runs only for bullets that track.
    const fliesOn =
      type === Orbiting ||
      type === Boomerang ||
      voBullet.vanishType === BulletDisappear.Distance ||
      (voBullet.vanishType === BulletDisappear.TrackingStriking && this.jump(unit));
    this.onHit(unit, !fliesOn);
  }

  /** On to the next one, if there is any. */
  private jump(unit: Unit): boolean {
    const { bullet } = this;
    const { voBullet } = bullet;
    const { searchParam } = voBullet;
    // The first flight counts as 1: with a sum of 1 there is one jump, which makes 2, and then no
    // more.
    if (!searchParam || voBullet.curSegments > voBullet.sumSegments) return false;
    searchParam.origin = searchParam.selfPosition = { x: bullet.x, y: bullet.y };
    const next = RoleSelector.search(searchParam)?.find((one) => one !== unit);
    if (!next) return false;
    bullet.casting.target = next;
    voBullet.curSegments++;
    bullet.speed = voBullet.startSpeed;
    return true;
  }

  private onHit(unit: Unit, ends: boolean): void {
    if (!this.bullet.checkHurtLimitExceeded(unit.data.handler) && unit.getHp() > 0) {
      FightLogger.log(() => [
        '子弹击中',
        this.bullet.casting.caster.data.playerName,
        unit.data.playerName,
        unit.position,
      ]);
      this.bullet.onCasting(unit);
    }
    // The bullet ends even if the unit could not be hurt any more.
    if (ends) this.removeSelf();
  }
}

const distanceTo = ({ node }: Unit): number => Math.hypot(node.x - from.x, node.y - from.y);
