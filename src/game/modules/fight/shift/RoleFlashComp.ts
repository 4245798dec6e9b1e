import { RoleShiftComp } from './RoleShiftComp';

/** The server moves the unit in a flash. A wall ends it; where somebody stands in the way, it waits. */
export class RoleFlashComp extends RoleShiftComp {
  protected override update(dt: number): void {
    if (this.v <= 0) return;
    const { position } = this.unit;
    const next = this.after(dt);
    if (!this.isFree(next)) return;
    this.unit.setPosition(next);
    this.updateCallBack?.(position, next);
  }
  protected override onWall(): void {
    this.onOver();
  }
}

/** A blow throws the unit back. */
export class RolePushBackComp extends RoleFlashComp {}
