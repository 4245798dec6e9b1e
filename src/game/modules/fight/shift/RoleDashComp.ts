import { distance, type Point } from '../../../../engine/node/space';
import { RoleShiftComp } from './RoleShiftComp';

/** A frame, by which the next step is foreseen. */
const FRAME = 1 / 30;

/** A rush: it ends at its goal, whatever ends it. */
export class RoleDashComp extends RoleShiftComp {
  targetDistance = 0;
  targetPos: Point = { x: 0, y: 0 };
  protected from: Point = { x: 0, y: 0 };

  protected override start(): void {
    const { unit } = this;
    if (!this.isValid) return; // it had no time at all
    this.from = unit.position;
    unit.stopMove(true);
    if (this.isFree(this.after(FRAME))) this.tell(this.from);
  }

  protected override update(dt: number): void {
    const next = this.after(dt);
    if (!this.isFree(next) || this.isFar(next)) return this.onOver();
    this.go(next);
  }
  protected isFar(place: Point): boolean {
    return distance(this.from, place) >= this.targetDistance;
  }
  protected go(place: Point): void {
    this.unit.setPosition(place);
    this.tell(place);
  }
  private tell(place: Point): void {
    const next = this.after(FRAME, place);
    this.updateCallBack?.(place, this.isFar(next) ? this.targetPos : next);
  }

  override onOver(): void {
    this.unit.setPosition(this.targetPos);
    this.end(this.callback, this.targetPos);
  }
  override stop(): void {
    this.end(this.callback, this.targetPos);
  }
}
