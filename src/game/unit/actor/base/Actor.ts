import { UnitAnim } from '../../../../config/GameDefine';
import type { Node } from '../../../../engine/node/Node';
import type { Point } from '../../../../engine/node/space';
import { RigidBody } from '../../../../engine/physics/RigidBody';
import type { RoadNode } from '../../../map/road/RoadNode';
import { Bundles } from '../../../utils/Bundles';
import { Unit } from '../../base/Unit';
import { UnitState } from '../../base/UnitState';
import { FightLogger } from '../../fight/FightLogger';
import { InfoCom } from '../../info/InfoCom';
import { Shadow } from '../../shadow/Shadow';
import type { VoCharacter } from '../../VoCharacter';
import { ServerWalk } from './ServerWalk';

const SHADOW = `${Bundles.COMMON}prefab/shadow`;
const HEAD_BARS = `${Bundles.COMMON}hpBar/`;
const UNDER_ALL = -10;
/** Pixels per second. */
const STANDS = 0.01;
/** Until the bones of a figure are looked for again. */
const BONES_SECONDS = 0.1;

/** Hears where a way has ended: at its goal or before it. Nothing if there was no way. */
export type OnArrival = (place: Point | null) => void;

/** A unit that walks. */
export abstract class Actor<Data extends VoCharacter = VoCharacter> extends Unit<Data> {
  /** The way that it's on, with a point for each cell, and only its corners. */
  roadNodeArr: readonly RoadNode[] = [];
  optimizePath: readonly RoadNode[] = [];
  navCallBack: OnArrival | null = null;
  /** It neither moves nor acts. */
  sleep = false;
  /** Where the server leads it. Only the player's own hero finds his way himself. */
  protected readonly walk: ServerWalk | null = new ServerWalk(this);

  protected override set_state(state: UnitState): void {
    super.set_state(state);
    FightLogger.log(() => `${this.data.playerName} set_state ${UnitState[state]}`);
    if (state === UnitState.idle) {
      this.clearAniState();
      this.playAnim(UnitAnim.idle, true);
    } else if (state === UnitState.walk) {
      if (this.currentClipName !== UnitAnim.walk && !this.attackIng) this.playAnim(UnitAnim.walk, true);
    } else if (state === UnitState.dead) {
      this.clearAniState();
      this.playAnim(UnitAnim.dead);
      this.playWeaponAnimation(UnitAnim.dead);
      return;
    }
    // Who strikes while he walks goes on walking.
    if (this.footState === UnitState.walk) this.playFootAnimation(UnitAnim.walk);
    else if (this.footState === UnitState.idle) this.playFootAnimation(UnitAnim.idle);
  }

  protected override createShadowNode(): void {
    void this.makeShadow();
  }
  private async makeShadow(): Promise<void> {
    const node = await this.getPrefabNode(SHADOW).catch(() => null);
    const layer = this.context?.SkillBottomLayer;
    if (!node) return;
    if (!this.isValidUnit() || this.isDie() || !layer || this.shadowNode) {
      node.destroy();
      return;
    }
    this.shadowNode = layer.addChild(node);
    node.zIndex = UNDER_ALL;
    node.setPosition(this.node.x, this.node.y);
    node.getComponent(Shadow)?.init(this.data);
    this.setShowdowVisible();
  }

  /** What flies is higher than it is tall. That is known when its bones are there. */
  private raise(info: Node): void {
    if (!this.ske || !this.isValidUnit() || !info.isValid) return;
    if (!this.ske.data) return this.scheduleOnce(() => this.raise(info), BONES_SECONDS);
    const flight = this.ske.findBone('fly')?.pose.y ?? 0;
    info.y = Math.max(info.y, flight + info.y / 2);
  }

  /** Name and bars from a prefab, over the head. */
  protected async makeInfo(prefab: string, height: number, fill: (info: InfoCom) => void): Promise<void> {
    const node = await this.getPrefabNode(`${HEAD_BARS}${prefab}`).catch(() => null);
    const info = node?.getComponent(InfoCom);
    if (!node || !info) return;
    if (!this.isValidUnit() || this.isDie() || this.infoCom) {
      node.destroy();
      return;
    }
    this.node.addChild(node).setPosition(0, height);
    this.raise(node);
    this.infoCom = info;
    info.unit = this as Unit;
    info.initNodes();
    fill(info);
    this.refreshHp(true);
    this.refreshMana();
    this.refreshShield(true);
    info.setOpacity(this.node.opacity);
  }

  // Ways

  override getNextPosition(): Point | null {
    return this.walk?.target ?? null;
  }
  override isMoving(): boolean {
    const body = this.node.getComponent(RigidBody);
    return this.isServerMoving() || (!!body && Math.hypot(body.velocityX, body.velocityY) > STANDS);
  }
  /** In pixels a second. */
  setLinearVelocity({ x, y }: Point): void {
    const body = this.node.getComponent(RigidBody);
    if (body) Object.assign(body, { velocityX: x, velocityY: y });
  }
  override isServerMoving(): boolean {
    return !!this.walk?.isMoving;
  }
  override setServerMoveTarget(target: Point, speed: number, arrivalTime: number): void {
    super.setServerMoveTarget(target, speed, arrivalTime);
    this.walk?.go(target, speed, arrivalTime);
  }
  override stopServerMovement(): void {
    this.walk?.stop();
  }

  getMovementQueueStatus(): string {
    return this.walk?.queue.getStatus() ?? '';
  }
  printMovementQueue(): void {
    this.walk?.queue.printAllMovementItems();
  }

  navTo(_place: Point, _onArrival?: OnArrival | null): boolean | undefined {
    return false;
  }
  getOptimizePath(): readonly RoadNode[] {
    return this.optimizePath;
  }
  getAllPath(): readonly RoadNode[] {
    return this.roadNodeArr;
  }
  stopNavMove(): void {
    this.navCallBack = null;
  }

  // What a mover of the map tells

  onStartNavMove(): void {
    if (!this.attackIng) this.state = UnitState.walk;
    this.footState = UnitState.walk;
    this.playFootAnimation(UnitAnim.walk);
  }
  onStopNavMove(): void {
    if (this.isDie()) return;
    if (!this.attackIng) this.state = UnitState.idle;
    this.footState = UnitState.idle;
    this.setLinearVelocity({ x: 0, y: 0 });
  }
  onNavMoveDirection(degrees: number): void {
    this.direction = degrees;
  }
  onNavMoveSuccess(place: Point | null): void {
    this.navCallBack?.(place);
  }
}
