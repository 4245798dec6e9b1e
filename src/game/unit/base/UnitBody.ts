import { UnitType } from '../../../config/GameDefine';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_ModelHeight } from '../../../config/newCfg/units/CFG_ModelHeight';
import type { Node } from '../../../engine/node/Node';
import { type Box, fromWorld, type Point, seenPlace } from '../../../engine/node/space';
import { BoxCollider } from '../../../engine/physics/BoxCollider';
import { PathFindingAgent } from '../../map/road/PathFindingAgent';
import type { RoadNode } from '../../map/road/RoadNode';
import { VoHero } from '../VoHero';
import { VoMonster } from '../VoMonster';
import { VoPet } from '../VoPet';
import type { VoUnit } from '../VoUnit';
import { Entity } from './Entity';
import { type Figure, findFigure } from './Figure';
import { isUnit } from './IUnit';
import type { Unit } from './Unit';
import { UnitState } from './UnitState';

const USUAL_SIZE = 50;
const DEGREES = 180 / Math.PI;

export const angleOf = ({ x, y }: Point): number => Math.atan2(y, x) * DEGREES;
const looksLeft = (degrees: number): boolean => Math.abs(degrees) > 90;

/** Something that holds a unit, for a time. */
export interface UnitStatus {
  readonly canAction: boolean;
  canReach(status: UnitStatus): boolean;
}

/** The layers of the map on which things lie that belong to a unit but not into its node. */
export interface MapLayers {
  readonly SkillBottomLayer: Node | null;
  /** Whether the player is where nobody may fight. */
  readonly isInSafeArea: boolean;
}

/** A unit's state, how it stands and how much room it takes. Places are those of the map. */
export abstract class UnitBody<Data extends VoUnit = VoUnit> extends Entity<Data> implements Figure {
  readonly discriminator = 'Unit';
  unitType = UnitType.None;
  context: MapLayers | null = null;

  body: Node | null = null;
  skin: Node | null = null;
  ske: Figure['ske'] = null;
  ske_foot: Figure['ske_foot'] = null;
  ske_weapon_node: Node | null = null;
  handNode: Node | null = null;
  horseBodyNode: Node | null = null;
  horseHeadNode: Node | null = null;
  anim: Figure['anim'] = null;
  anim_back: Figure['anim_back'] = null;
  anim_front: Figure['anim_front'] = null;
  paramNode: Node | null = null;

  /** Pixels per second when the server moves it. */
  moveSpeed = 200;
  /** The player is on his way to another place: no second journey begins. */
  isTransfering = false;

  protected _state = UnitState.none;
  protected _footState = UnitState.none;
  protected _direction = 0;
  protected _scale = 1;
  private _bodyRadius = 0;
  readonly unitStatus: UnitStatus[] = [];

  /** Takes the parts of the model that the node was made from. */
  takeFigure(): void {
    Object.assign(this, findFigure(this.node));
  }

  // State

  get state(): UnitState {
    return this._state;
  }
  /** Setting the state that it has changes nothing, so no clip begins anew. */
  set state(state: UnitState) {
    if (state !== this._state) this.set_state(state);
  }
  protected set_state(state: UnitState): void {
    this._state = state;
    if (state === UnitState.walk || state === UnitState.idle) this.footState = state;
  }
  get footState(): UnitState {
    return this._footState;
  }
  set footState(state: UnitState) {
    this._footState = state;
  }
  isDie(): boolean {
    return this._state === UnitState.dead;
  }
  isMoving(): boolean {
    return false;
  }
  isNavMove(): boolean {
    return false;
  }

  /** It can't do anything. */
  isImprisoned(): boolean {
    return this.unitStatus.some(({ canAction }) => !canAction);
  }
  canChangeStatusTo(status: UnitStatus): boolean {
    return this.unitStatus.every((held) => held.canReach(status));
  }
  changeStatusTo(status: UnitStatus): void {
    this.unitStatus.push(status);
  }
  removeStatus(status: UnitStatus): void {
    const index = this.unitStatus.indexOf(status);
    if (index >= 0) this.unitStatus.splice(index, 1);
  }

  // Facing

  /** In degrees from the right, counter-clockwise. */
  get direction(): number {
    return this._direction;
  }
  set direction(degrees: number) {
    if (degrees !== this._direction) this.set_direction(degrees);
  }
  protected set_direction(degrees: number): void {
    this._direction = degrees;
    this.changeDirection();
  }
  protected changeDirection(): void {
    if (this.body) this.body.scaleX = looksLeft(this._direction) ? -this._scale : this._scale;
  }
  /** As the body is drawn. Skills and weapons go by this. */
  get isFaceLeft(): boolean {
    return !!this.body && this.body.scaleX < 0;
  }
  getFacingDirection2D(): Point {
    return { x: looksLeft(this._direction) ? -1 : 1, y: 0 };
  }
  lookAtTarget(target: Node | Unit | Point | null | undefined): void {
    if (!target) return;
    const { x, y } = isUnit(target) ? target.node : target;
    this.direction = angleOf({ x: x - this.node.x, y: y - this.node.y });
  }

  get scale(): number {
    return this._scale;
  }
  set scale(scale: number) {
    if (scale === this._scale) return;
    this._scale = scale;
    this.changeDirection();
    if (this.body) this.body.scaleY = scale;
  }

  // Place and size

  isValidUnit(): boolean {
    return !!this.node?.isValid;
  }
  get position(): Point {
    return this.isValidUnit() ? { x: this.node.x, y: this.node.y } : { x: 0, y: 0 };
  }
  getPosition(out: Point = { x: 0, y: 0 }): Point {
    if (this.isValidUnit()) {
      out.x = this.node.x;
      out.y = this.node.y;
    }
    return out;
  }
  getPosition2D(): Point {
    return this.position;
  }
  setPosition(point: Point | null | undefined): void {
    if (point && this.isValidUnit()) this.node.setPosition(point.x, point.y);
  }
  getDistance(unit: UnitBody): number {
    return Math.hypot(unit.node.x - this.node.x, unit.node.y - this.node.y);
  }

  /** The room that its body takes. Without a body it's the place where it stands. */
  getCollisionBox(out: Box = { x: 0, y: 0, width: 0, height: 0 }): Box {
    const { skin } = this;
    const { x, y } = this.node;
    const box = this.node.getComponent(BoxCollider);
    out.width = box?.width ?? skin?.width ?? 0;
    out.height = box?.height ?? skin?.height ?? 0;
    out.x = x + (box?.offsetX ?? 0) - out.width / 2;
    out.y = box ? y + box.offsetY - out.height / 2 : y;
    return out;
  }
  getBodyHeight(): number {
    if (!this.node) return 0;
    const box = this.node.getComponent(BoxCollider);
    return box ? box.height : this.skin ? this.skin.height * this.skin.scaleY : USUAL_SIZE;
  }
  getBodyWidth(): number {
    return this.node ? (this.node.getComponent(BoxCollider)?.width ?? USUAL_SIZE) : 0;
  }
  /** What it needs of a passage. */
  getNavBodySize(): { width: number; height: number } | null {
    const box = this.node.getChildByName('playerWall')?.getComponent(BoxCollider);
    return box ? { width: box.width, height: box.height } : null;
  }
  /** Added to the reach of whoever aims at it. */
  get bodyRadius(): number {
    this._bodyRadius ||= CFG_ModelHeight.getOrNull(this.data.model)?.bodyRadius ?? 0;
    return this._bodyRadius;
  }

  get roadNode(): RoadNode | null {
    const { x, y } = this.position;
    return PathFindingAgent.instance.getRoadNodeByPixel(x, y);
  }
  getRoundRoadNodes(): (RoadNode | null)[] {
    return PathFindingAgent.instance.getRoundRoadNodes(this.roadNode);
  }

  /** Where it stands on the screen, as a place in a node of the interface. */
  getMainUIPosition(target: Node | null | undefined): Point {
    if (!target) return { x: 0, y: 0 };
    return fromWorld(target, seenPlace(this.node, { x: 0, y: 0 }));
  }

  // Properties

  getBaseAttr(id: number, otherwise = 0): number {
    return this.data?.getAttr(id, otherwise) ?? otherwise;
  }
  getAttr(id: number): number {
    return this.getBaseAttr(id);
  }
  setBaseAttr(id: number, value: number): void {
    this.data.setAttr(id, value);
  }
  getHp(): number {
    return this.data.getHp();
  }
  getHpMax(): number {
    return this.getAttr(Prop.CREATURE_MAXHP);
  }
  getMana(): number {
    return this.data.getMana();
  }
  getManaMax(): number {
    return this.getAttr(Prop.CREATURE_MAXMP);
  }

  isMainPlayer(): boolean {
    return this.data instanceof VoHero && this.data.isMainPlayer;
  }
  isHero(): boolean {
    return this.data instanceof VoHero;
  }
  isMonster(): boolean {
    return this.data instanceof VoMonster;
  }
  isPet(): boolean {
    return this.data instanceof VoPet;
  }
}
