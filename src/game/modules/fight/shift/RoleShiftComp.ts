import { Component } from '../../../../engine/node/Component';
import type { Point } from '../../../../engine/node/space';
import type { Collider } from '../../../../engine/physics/Collider';
import type { Contact, ContactListener } from '../../../../engine/physics/contact';
import { RigidBody } from '../../../../engine/physics/RigidBody';
import { framework } from '../../../../framework/Framework';
import { MapHelper } from '../../../map/MapHelper';
import { isUnit } from '../../../unit/base/IUnit';
import type { Unit } from '../../../unit/base/Unit';

/** Something carries a unit away: for so many milliseconds in a straight line, through others but not through walls. */
export abstract class RoleShiftComp extends Component implements ContactListener {
  time = 0;
  dir: Point = { x: 0, y: 0 };
  /** Pixels a second. */
  v = 0;
  /** Once, when it's over by itself. */
  callback: ((end?: Point) => void) | null = null;
  /** Hears of each step: where the unit is, and where it will be after the next. */
  updateCallBack: ((now: Point, next: Point) => void) | null = null;

  protected unit!: Unit;
  private body: RigidBody | null = null;
  private isOver = false;

  protected override onLoad(): void {
    this.unit = this.node.components.find(isUnit) as Unit;
    this.body = this.node.getComponent(RigidBody);
    if (this.body) this.body.blocked = true;
  }
  protected override start(): void {
    framework.timer.once(this.time, this, this.onOver);
  }
  protected override onDestroy(): void {
    framework.timer.clearAll(this);
  }

  onBeginContact(contact: Contact, _own: Collider, other: Collider): void {
    if (other.body?.type !== 'static') contact.disabled = true;
    else this.onWall();
  }
  protected onWall(): void {}

  /** Where the unit is after such a time. */
  protected after(seconds: number, from: Point = this.unit.position): Point {
    return { x: from.x + this.dir.x * this.v * seconds, y: from.y + this.dir.y * this.v * seconds };
  }
  protected isFree(next: Point): boolean {
    return MapHelper.isPassablePoint(this.unit.position, next, this.unit);
  }

  /** Its time is up, or something holds it. */
  onOver(): void {
    this.end(this.callback);
  }
  /** Whoever began it ends it. */
  stop(): void {
    this.end(null);
  }
  protected end(callback: this['callback'], place?: Point): void {
    if (this.isOver) return;
    this.isOver = true;
    framework.timer.clearAll(this);
    if (this.body?.isValid) this.body.blocked = false;
    callback?.(place);
    this.destroy();
  }
}
