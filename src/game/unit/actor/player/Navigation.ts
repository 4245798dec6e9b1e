import { App } from '../../../../App';
import { distance, type Point } from '../../../../engine/node/space';
import { framework } from '../../../../framework/Framework';
import { Logger } from '../../../../framework/log/Logger';
import { neighbours } from '../../../../neighbours';
import { MoveType } from '../../../camera/CameraController';
import { MapHelper } from '../../../map/MapHelper';
import { NavMove3 } from '../../../map/nav/NavMove3';
import { FightEvent } from '../../fight/FightEvent';
import { fight, type Order } from '../../fight/fight';
import { SkillEvent } from '../../fight/SkillEvent';
import { unit as direct, HeroManager } from '../../team/HeroManager';
import type { OnArrival } from '../base/Actor';
import { centre, FAR, findDetour, NEAR } from './findDetour';
import type { MyPlayer } from './MyPlayer';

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
/** So near he has touched a point, and not only come within a step of it. */
const TOUCHED = 2;
/** After every eighth line that hasn't brought him nearer he looks far around, and at last he gives up. */
const IMPATIENT = 8;
const PATIENCE = 80;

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
  /** Pixels that were left of the way when he was nearest to its end, and the lines since then. */
  private nearest = Infinity;
  private linesInVain = 0;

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
    this.take(way);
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

  /** Nothing if there's no way, no points if he is there. */
  private seek({ x, y }: Point, steps?: number): Point[] | null {
    const [corners, nodes] = this.seeker.navTo(this.hero, x, y, steps);
    if (!nodes.length) return null;
    Object.assign(this.hero, { roadNodeArr: nodes, optimizePath: corners });
    const way = nodes.map(centre);
    return way.every((point) => this.isReached(point)) ? [] : way;
  }
  /** One step is close enough. */
  private isReached(point: Point): boolean {
    return distance(point, this.hero.position) <= this.hero.movePixel;
  }
  private take(way: Point[]): void {
    this.path = way;
    this.nearest = Infinity;
  }

  private showGoal(place: Point): void {
    const { arrowNode } = this.hero;
    if (fight.auto.isLeading) arrowNode?.clearPoint();
    else arrowNode?.activePoint(place);
  }

  // Under way

  private aim(): void {
    const [next, here] = [this.path[0]!, this.hero.position];
    HeroManager.instance.joyMoveDir = direct({ x: next.x - here.x, y: next.y - here.y });
  }

  /** False once he has arrived, or can't get any further. A stick that the player holds is turned only at the points. */
  atEndOfLine(): boolean {
    if (!this.isRunning) return true;
    HeroManager.instance.updateCameraPosition(MoveType.Immediately);
    const [next] = this.path;
    if (this.nextPath.length) this.take(this.nextPath.splice(0));
    else if (this.isDone()) this.path.shift();
    this.leaveReached();
    const isHopeless = this.isLeading && this.isHopeless();
    if (this.isLeading && this.path[0] && !this.sees(this.path[0])) this.goAround();
    if (!this.path.length || isHopeless) {
      this.arrive();
      return false;
    }
    if (this.isLeading || this.path[0] !== next) this.aim();
    return true;
  }
  /** There may be several within a step. The end of the way gets a line of its own. */
  private leaveReached(): void {
    while (this.path.length > 1 && this.isDone()) this.path.shift();
  }
  /** He has to see the point after it, so that he touches no wall. Where he is by now, it may also lie behind him. */
  private isDone(): boolean {
    const [next, second] = this.path as [Point, Point?];
    const here = this.hero.position;
    const left = distance(next, here);
    if (!second) return this.isReached(next) || (left <= APART && !MapHelper.isPassablePoint(next, next, this.hero));
    const isBehind = distance(here, second) < distance(next, second);
    return left <= TOUCHED || ((this.isReached(next) || isBehind) && this.sees(second));
  }
  private sees(point: Point): boolean {
    return MapHelper.isPassablePoint(this.hero.position, point, this.hero);
  }
  /** No long step leads past the next point. */
  lengthOfLine(step: number): number {
    return this.isLeading ? Math.min(step, distance(this.path[0]!, this.hero.position)) : step;
  }
  private isHopeless(): boolean {
    let from = this.hero.position;
    const left = this.path.reduce((sum, point) => sum + distance(from, (from = point)), 0);
    if (left < this.nearest) {
      this.nearest = left;
      this.linesInVain = 0;
    }
    return ++this.linesInVain > PATIENCE;
  }
  /** Others stand in the way. Where there is no room he goes to and fro, until somebody leaves or another way is found. */
  private goAround(): void {
    if (this.path.length === 1 && this.isDone()) return void this.path.pop(); // they stand at its end
    const look = this.linesInVain % IMPATIENT ? NEAR : FAR;
    const way = findDetour(this.hero, this.path, look);
    if (!way) return;
    this.path = way;
    if (look === FAR) this.nearest = Infinity;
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
