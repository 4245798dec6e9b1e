import { distance, type Point } from '../../../../engine/node/space';
import { MapHelper } from '../../../map/MapHelper';
import { RoleAttribute } from '../../../skill/RoleAttribute';
import { unit as direct, HeroManager } from '../../team/HeroManager';
import type { MyPlayer } from './MyPlayer';

export enum MovementState {
  IDLE,
  /** The stick was pressed: the first line is drawn in the next frame. */
  LOCKED,
  MOVING,
  COMPLETED,
}

/** A line counts as walked this close to its end. */
const ARRIVED = 2;
/** After letting go, the last line is walked to its end, but not for longer than this. */
const LAST_LINE_SECONDS = 0.3;
/** Held back so close to the end for so long, he gives the rest of the line up. */
const NEAR_END = 5;
const STUCK_SECONDS = 0.1;

const round = ({ x, y }: Point): Point => ({ x: Math.round(x), y: Math.round(y) });

/**
 * Walks the player's hero in straight lines of one step each. A line begins where the last one ended, follows the stick,
 * and is told to the server before it's walked; so a turn of the stick waits for the end of the line.
 */
export class MovementController {
  state = MovementState.IDLE;
  /** End of the present line. Dashes and pushes put theirs here as well, and move the hero themselves. */
  nextTarget: Point | null = null;
  /** Where the hero looks: along the stick, also on a way around something. */
  facing: Point | null = null;

  private isStopping = false;
  /** The present line leads around something. */
  private isDetour = false;
  private sinceRelease = 0;
  private stuckAt: Point | null = null;
  private stuckSeconds = 0;

  constructor(private readonly hero: MyPlayer) {}

  get isMoving(): boolean {
    return this.state === MovementState.LOCKED || this.state === MovementState.MOVING;
  }

  /** He walks the present line to its end. */
  requestStop(): void {
    this.isStopping = true;
  }
  /** The line is walked, or given up. */
  completeMovement(): void {
    const { isStopping } = this;
    this.resetToIdle();
    if (isStopping) this.hero.comeToRest();
    else this.state = MovementState.COMPLETED;
  }
  resetToIdle(): void {
    this.state = MovementState.IDLE;
    this.nextTarget = this.stuckAt = null;
    this.isStopping = this.isDetour = false;
    this.sinceRelease = 0;
  }

  update(dt: number): void {
    const { isSteered } = HeroManager.instance;
    this.checkRelease(isSteered, dt);
    this.checkStuck(dt);
    switch (this.state) {
      case MovementState.IDLE:
        if (isSteered) this.state = MovementState.LOCKED;
        break;
      case MovementState.LOCKED:
        if (this.isStopping) this.hero.comeToRest();
        else if (this.hero.canWalk) this.begin();
        break;
      case MovementState.MOVING:
        if (this.hero.canWalk) this.walk(isSteered, dt);
        break;
      case MovementState.COMPLETED:
        if (this.isStopping) this.hero.comeToRest();
        else this.resetToIdle();
    }
  }

  private checkRelease(isSteered: boolean, dt: number): void {
    if (isSteered) {
      this.isStopping = false;
      this.sinceRelease = 0;
      return;
    }
    if (this.state === MovementState.IDLE) return;
    this.isStopping = true;
    if (this.state !== MovementState.MOVING) return;
    this.sinceRelease += dt;
    if (this.sinceRelease > LAST_LINE_SECONDS) this.completeMovement();
  }

  private checkStuck(dt: number): void {
    const { nextTarget, stuckAt } = this;
    if (this.state !== MovementState.MOVING || !nextTarget) return;
    const { position } = this.hero;
    if (distance(position, nextTarget) >= NEAR_END) {
      this.stuckAt = null;
      return;
    }
    if (!stuckAt) {
      this.stuckAt = position;
      this.stuckSeconds = 0;
      return;
    }
    this.stuckSeconds += dt;
    if (this.stuckSeconds > STUCK_SECONDS && distance(position, stuckAt) < ARRIVED) this.completeMovement();
  }

  /** A dash, a blow or the server may have carried him off his way. */
  private begin(): void {
    if (!HeroManager.instance.isTeamMove && !this.hero.navigation.atEndOfLine()) return;
    this.state = MovementState.MOVING;
    this.drawLine(this.hero.position);
  }

  private walk(isSteered: boolean, dt: number): void {
    const { hero, nextTarget } = this;
    if (nextTarget && distance(hero.position, nextTarget) <= ARRIVED) {
      if (!isSteered) return this.completeMovement();
      if (this.isDetour) return this.endDetour();
      if (!hero.navigation.atEndOfLine()) return;
      this.drawLine(nextTarget);
    }
    if (this.nextTarget) hero.moveTo(this.nextTarget, dt);
  }

  /** On his way somewhere he aims anew. Otherwise he stands until the stick says something new. */
  private endDetour(): void {
    this.isDetour = false;
    if (!this.hero.isNavMove()) HeroManager.instance.joyMoveDir = { x: 0, y: 0 };
  }

  private drawLine(start: Point): void {
    const direction = direct(HeroManager.instance.joyMoveDir);
    this.facing = direction;
    this.isDetour = false;
    this.nextTarget = this.endOfLine(direction);
    this.hero.sendMovementSync(start);
  }

  /** One step along the stick, or around what is in the way. Where there's no way, he stays. */
  private endOfLine(direction: Point): Point {
    const { hero } = this;
    const from = hero.position;
    const step = (RoleAttribute.getMoveSpeed(hero, direction) * RoleAttribute.stepTime) / 1000;
    const length = hero.navigation.lengthOfLine(step);
    const straight = round({ x: from.x + direction.x * length, y: from.y + direction.y * length });
    if (!MapHelper.ground || MapHelper.isPassablePoint(from, straight, hero)) return straight;
    if (!MapHelper.isPassablePoint(from, from, hero)) {
      // Somebody stands where he stands. He may leave.
      const out = round(MapHelper.getFarthestPassablePointOnLine(from, straight, hero));
      if (distance(out, from) > ARRIVED) return out;
    }
    const detour = MapHelper.findSmartMoveDirection(from, direction, hero);
    if (!detour) return from;
    this.isDetour = true;
    this.facing = detour.direction;
    return detour.point;
  }
}
