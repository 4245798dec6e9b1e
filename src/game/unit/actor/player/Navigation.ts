import { App } from '../../../../App';
import { distance, type Point } from '../../../../engine/node/space';
import { framework } from '../../../../framework/Framework';
import { Logger } from '../../../../framework/log/Logger';
import { neighbours } from '../../../../neighbours';
import { MoveType } from '../../../camera/CameraController';
import { MapHelper } from '../../../map/MapHelper';
import { NavMove3 } from '../../../map/nav/NavMove3';
import { MapRoadUtils } from '../../../map/road/MapRoadUtils';
import type { RoadNode } from '../../../map/road/RoadNode';
import { FightEvent } from '../../fight/FightEvent';
import { fight, type Order } from '../../fight/fight';
import { SkillEvent } from '../../fight/SkillEvent';
import { unit as direct, HeroManager } from '../../team/HeroManager';
import type { OnArrival } from '../base/Actor';
import type { MyPlayer } from './MyPlayer';
import { WayAround } from './WayAround';

/** Why he goes: by an order of the player, or in a play that goes on by itself and of which the player knows nothing. */
export type Reason = Order | 'play';

export interface Journey {
  readonly place: Point;
  readonly onArrival: OnArrival | null;
  readonly reason: Reason | undefined;
  /** How long to look for a way. */
  readonly steps: number | undefined;
}

/** A second tap within this time is part of the first. What the automatic fight does is no tap. */
const PAUSE = 100;
/** Pixels between two points of the way. */
const APART = 100;
/** Pixels beside its middle. */
const OFF = 5;
/** So near he has touched a point, and not only come within a step of it. */
const TOUCHED = 2;
/** A rider goes around somebody with the steps of a walker. */
const STEP_ASIDE = 60;

const centre = ({ px, py }: RoadNode): Point => ({ x: px, y: py });

/** Leads the hero to a place: it holds the stick for the player, from point to point of the way. */
export class Navigation {
  /** What is left of it. */
  private path: Point[] = [];
  /** A way to somewhere else, which begins at the end of the present line. */
  private nextPath: Point[] = [];
  private onArrival: OnArrival | null = null;
  /** It begins once no skill is under way and none holds him. */
  private waiting: Journey | null = null;
  private lastStart = 0;
  private readonly seeker = new NavMove3();
  private readonly around = new WayAround();

  constructor(private readonly hero: MyPlayer) {}

  get isRunning(): boolean {
    return this.path.length > 0;
  }
  /** A player who holds the stick leads him himself. */
  get isLeading(): boolean {
    return this.isRunning && !HeroManager.instance.isTeamMove;
  }
  get isWaiting(): boolean {
    return !!this.waiting;
  }
  getNextWaypoint(): Point | null {
    return this.path[0] ?? null;
  }
  getNextNextWaypoint(): Point | null {
    return this.path[1] ?? null;
  }

  // Setting out

  /** After the skills under way. A later journey takes its place. */
  waitFor(journey: Journey): void {
    this.forgetWaiting();
    this.waiting = journey;
    App.EventManager.addEventListener(SkillEvent.SKILL_RELEASE_END, this.tryWaiting, this);
    framework.timer.loop(PAUSE, this, this.tryWaiting); // a blow may hold him longer than it lasts
  }
  private tryWaiting(): void {
    const { hero, waiting } = this;
    if (!waiting || hero.isCharging || hero.checkHasReleasingSkill() || !neighbours.SkillManager.canMove) return;
    this.forgetWaiting();
    this.start(waiting);
  }
  forgetWaiting(): void {
    framework.timer.clear(this, this.tryWaiting);
    App.EventManager.removeEventListener(SkillEvent.SKILL_RELEASE_END, this.tryWaiting, this);
    this.waiting = null;
  }

  start({ place, onArrival, reason, steps }: Journey): void {
    const now = Date.now();
    if (!this.hero.isValidUnit() || now - this.lastStart < PAUSE) return;
    if (reason !== 'play') this.lastStart = now;
    if (HeroManager.instance.isSteered) return this.turnTo(place, steps);
    this.onArrival = onArrival;
    const way = this.seek(place, steps);
    if (!way) {
      Logger.logBusiness('[MyPlayer] 寻路失败，找不到路径');
      return this.end(null);
    }
    this.path = way;
    this.around.reset();
    this.showGoal(place);
    if (!way.length) return this.end(this.hero.position);
    this.leaveReached();
    this.aim();
    HeroManager.instance.updateCameraPosition(MoveType.Immediately);
    App.EventManager.emitEvent(FightEvent.START_NAVIGATION);
  }

  /** On his way already, he takes another one; whoever sent him first is told of the arrival. A player at the stick goes on. */
  private turnTo(place: Point, steps?: number): void {
    if (!this.isRunning) return Logger.logBusiness('[MyPlayer] 摇杆正在使用，忽略寻路请求');
    const way = this.seek(place, steps);
    if (!way) return;
    if (!way.length) return this.stop();
    this.nextPath = way;
    this.showGoal(place);
    App.EventManager.emitEvent(FightEvent.START_NAVIGATION);
  }

  /** Without the points that he has already reached. A rider may need them around a corner. Nothing if there's no way. */
  private seek({ x, y }: Point, steps?: number): Point[] | null {
    const [corners, nodes] = this.seeker.navTo(this.hero, x, y, steps);
    if (!nodes.length) return null;
    Object.assign(this.hero, { roadNodeArr: nodes, optimizePath: corners });
    const way = nodes.map(centre);
    const left = way.filter((point) => !this.isReached(point));
    return this.isQuick && left.length ? way : left;
  }
  /** His steps may be longer than the way from point to point. */
  private get isQuick(): boolean {
    return this.hero.data.isRide || this.hero.movePixel > APART;
  }
  /** One step is close enough. */
  private isReached(point: Point): boolean {
    return distance(point, this.hero.position) <= this.hero.movePixel;
  }

  private showGoal(place: Point): void {
    const { arrowNode } = this.hero;
    if (fight.auto.isLeading) arrowNode?.clearPoint();
    else arrowNode?.activePoint(place);
  }

  // Under way

  private aim(from = this.hero.position): void {
    const next = this.path[0]!;
    HeroManager.instance.joyMoveDir = direct({ x: next.x - from.x, y: next.y - from.y });
  }

  /**
   * False once he has arrived, or can't get any further. Between two points the stick isn't touched, unless he rides, or
   * has left the straight way.
   */
  atEndOfLine(isAside = false): boolean {
    if (!this.isRunning) return true;
    HeroManager.instance.updateCameraPosition(MoveType.Immediately);
    const { length } = this.path;
    const isAround = isAside && (!this.isQuick || this.around.isOn);
    if (this.isDone() || (isAround && this.isPassed(this.path[0]!))) this.path.shift();
    this.leaveReached();
    const isReached = this.path.length < length;
    if (isReached || this.nextPath.length) this.around.reset();
    if (this.nextPath.length) this.takeNextPath();
    else if (!this.path.length || this.isHopeless()) {
      this.arrive();
      return false;
    } else if (isReached || isAside || (this.isQuick && this.isLeading)) this.aim();
    return true;
  }
  /** There may be several within a step. The end of the way gets a line of its own. */
  private leaveReached(): void {
    while (this.path.length > 1 && this.isDone()) this.path.shift();
  }
  /** A rider also has to see the point after it, from here and from the end of his line: he touches no wall. */
  private isDone(): boolean {
    const [next, second] = this.path as [Point, Point?];
    if (!this.isReached(next)) return false;
    const here = this.hero.position;
    if (!second || !this.isQuick || distance(next, here) <= TOUCHED) return true;
    const share = Math.min(1, this.hero.movePixel / distance(here, second));
    const end = {
      x: Math.round(here.x + (second.x - here.x) * share),
      y: Math.round(here.y + (second.y - here.y) * share),
    };
    return MapHelper.isPassablePoint(here, end, this.hero) && MapHelper.isPassablePoint(end, second, this.hero);
  }
  /** No long step leads past the next point. */
  lengthOfLine(step: number): number {
    if (!this.isLeading || !this.isQuick) return step;
    return Math.min(step, distance(this.path[0]!, this.hero.position));
  }
  private isHopeless(): boolean {
    return this.isLeading && this.around.isHopeless(distance(this.path[0]!, this.hero.position));
  }
  mayGoStraightTo(end: Point): boolean {
    return !this.isLeading || this.around.isPast(distance(this.path[0]!, end));
  }
  /** Past somebody who stands in his way: one step at a time, to and fro, would never bring him there. */
  findDetour(direction: Point, step: number): { readonly point: Point; readonly direction: Point } | null {
    const length = this.isQuick ? Math.min(step, STEP_ASIDE) : step;
    const point = this.isLeading ? (this.backToWay() ?? this.around.findStep(this.hero, direction, length)) : null;
    if (!point) return null;
    const { x, y } = this.hero.position;
    return { point, direction: Math.abs(point.x - x) > 1 ? { x: point.x - x, y: point.y - y } : direction };
  }
  /** Whoever has cut a corner may touch a wall. From the middle of each cell the way is free. */
  private backToWay(): Point | null {
    const here = this.hero.position;
    const middle = centre(MapRoadUtils.instance.getNodeByPixel(here.x, here.y));
    const isOff = distance(middle, here) > OFF;
    return isOff && MapHelper.isPassablePoint(middle, this.path[0]!, this.hero) ? middle : null;
  }
  /** On the way around somebody he needn't come closer; nor at the end of it, if somebody stands there. */
  private isPassed(point: Point): boolean {
    if (distance(point, this.hero.position) > APART) return false;
    return this.path.length > 1 || !MapHelper.isPassablePoint(point, point, this.hero);
  }
  private takeNextPath(): void {
    const [first, second] = this.nextPath;
    const here = this.hero.position;
    this.path = this.nextPath;
    this.nextPath = [];
    // Where he is by now, the first point may lie behind him.
    if (this.isQuick) this.leaveReached();
    else if (second && distance(first!, here) < distance(second, here)) this.path.shift();
    this.aim(this.hero.movementController.nextTarget ?? here);
  }

  // The end

  private arrive(): void {
    this.hero.movementController.completeMovement();
    this.end(this.hero.position);
  }
  /** Whoever sent him is told where he is. */
  stop(): void {
    if (!this.isRunning) return;
    this.hero.movementController.resetToIdle();
    this.lastStart = 0; // what follows is an order of its own
    const { position } = this.hero;
    Logger.logBusiness(`[MyPlayer] 停止寻路导航 ${position.x}, ${position.y}`);
    this.end(position);
  }
  private end(place: Point | null): void {
    const tell = this.onArrival;
    this.path = [];
    this.nextPath = [];
    Object.assign(this.hero, { roadNodeArr: [], optimizePath: [] });
    this.onArrival = null;
    HeroManager.instance.joyMoveDir = { x: 0, y: 0 };
    tell?.(place);
    App.EventManager.emitEvent(FightEvent.STOP_NAVI_WALK);
  }
}
