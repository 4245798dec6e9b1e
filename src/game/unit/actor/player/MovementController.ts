import type { Point } from '../../../../engine/node/space';
import { MapHelper } from '../../../map/MapHelper';
import { RoleAttribute } from '../../../skill/RoleAttribute';
import { unit as direct, HeroManager } from '../../team/HeroManager';
import type { MyPlayer } from './MyPlayer';

/** A line counts as walked this close to its end. */
const ARRIVED = 2;
/** After letting go, the last line is walked to its end, but not for longer than this. */
const LAST_LINE_TIME = 300;
/** Held back so close to the end for so long, he gives the rest of the line up. */
const NEAR_END = 5;
const STUCK_SECONDS = 0.1;

/** A stick that points almost straight at a wall doesn't slide along it. */
const LEAST_LEAN = 0.25;

const distance = (a: Point, b: Point): number => Math.hypot(a.x - b.x, a.y - b.y);
const round = ({ x, y }: Point): Point => ({ x: Math.round(x), y: Math.round(y) });

/**
 * Walks the player's hero in straight lines of one step each. A line begins where the last one ended, follows the stick,
 * and is told to the server before it's walked; so a turn of the stick waits for the end of the line.
 */
export class MovementController {
  /** End of the present line. Dashes and pushes set it too. */
  nextTarget: Point | null = null;
  /** Where the hero looks: along the stick, also on a way around something. */
  private facing: Point = { x: 1, y: 0 };
  private releasedAt = 0;
  private stuck = 0;

  constructor(private readonly hero: MyPlayer) {}

  get isMoving(): boolean {
    return !!this.nextTarget;
  }
  resetToIdle(): void {
    this.nextTarget = null;
    this.releasedAt = this.stuck = 0;
  }
  completeMovement(): void {
    this.resetToIdle();
  }

  update(dt: number): void {
    const { hero } = this;
    const { isSteered } = HeroManager.instance;
    if (isSteered) this.releasedAt = 0;
    else if (this.nextTarget) this.releasedAt ||= Date.now();
    const target = this.nextTarget;
    if (!target) {
      if (isSteered && hero.canWalk) this.begin(hero.position);
      else hero.rest();
      return;
    }
    if ((this.releasedAt && Date.now() - this.releasedAt > LAST_LINE_TIME) || this.isStuck(target, dt)) {
      this.resetToIdle();
      return;
    }
    if (!hero.canWalk) return;
    if (distance(hero.position, target) > ARRIVED) return this.walk(target, dt);
    if (!isSteered) return this.resetToIdle();
    if (!hero.navigation.atEndOfLine()) return;
    this.begin(target);
    if (this.nextTarget) this.walk(this.nextTarget, dt);
  }

  /** The next line. Without a way there's none, and nothing to tell the server. */
  private begin(start: Point): void {
    const { hero } = this;
    const direction = direct(HeroManager.instance.joyMoveDir);
    this.facing = direction;
    const length = (RoleAttribute.getMoveSpeed(hero, direction) * RoleAttribute.stepTime) / 1000;
    const from = hero.position;
    const straight = round({ x: from.x + direction.x * length, y: from.y + direction.y * length });
    const target = MapHelper.isPassablePoint(from, straight, hero) ? straight : this.around(from, direction, length);
    if (!target || distance(target, from) < ARRIVED) {
      this.nextTarget = null;
      hero.onBlocked(direction);
      return;
    }
    this.nextTarget = round(target);
    hero.sendMovementToServer(round(start), this.nextTarget);
  }
  /** Blocked straight ahead: along the wall, as far as the stick leans that way. On his way to a place he may also go around. */
  private around(from: Point, direction: Point, length: number): Point | null {
    const { hero } = this;
    const axes = [
      { x: direction.x, y: 0 },
      { x: 0, y: direction.y },
    ].sort((a, b) => Math.hypot(b.x, b.y) - Math.hypot(a.x, a.y));
    for (const { x, y } of axes) {
      const point = round({ x: from.x + x * length, y: from.y + y * length });
      if (Math.hypot(x, y) > LEAST_LEAN && MapHelper.isPassablePoint(from, point, hero)) return point;
    }
    return hero.navigation.isRunning ? (MapHelper.findSmartMoveDirection(from, direction, hero)?.point ?? null) : null;
  }

  private walk(target: Point, dt: number): void {
    const { hero } = this;
    const { x, y } = hero.node;
    const left = distance(hero.position, target);
    const towards = direct({ x: target.x - x, y: target.y - y });
    const step = Math.min(left, RoleAttribute.getMoveSpeed(hero, towards) * dt);
    hero.showWalk(this.facing);
    hero.setPosition({ x: x + towards.x * step, y: y + towards.y * step });
  }

  private isStuck(target: Point, dt: number): boolean {
    const { position } = this.hero;
    const left = distance(position, target);
    if (left > NEAR_END || left <= ARRIVED) this.stuck = 0;
    else this.stuck += dt;
    return this.stuck > STUCK_SECONDS;
  }
}
