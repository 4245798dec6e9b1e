import { Npc } from './Npc';
import { NpcStatus, NpcType } from './NpcDefine';

/** A house. It only stands there. */
export class BuildingNpc extends Npc {
  readonly buildingType = NpcType.Building;

  checkState(): void {
    this.changeTo(NpcStatus.Active);
  }
  protected onPlayerNear(): void {}
  protected onPlayerAway(): void {}
}
