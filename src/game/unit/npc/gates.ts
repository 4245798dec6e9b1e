// The game doesn't use this: on its maps stand a `TaskNpc` and a `BuildingNpc`.

import { App } from '../../../App';
import { GameEvent, type Opening } from '../../../config/GameEvent';
import { ViewId } from '../../../config/ViewConst';
import { MapManager } from '../../map/MapManager';
import { Npc } from './Npc';
import { NpcType } from './NpcDefine';
import { NpcManager } from './NpcManager';
import { show } from './NpcParts';

/** A place from which the player travels. It can be opened from the start, or is open. */
abstract class Gate extends Npc {
  protected abstract readonly isUnlocked: boolean;

  protected override onLoad(): void {
    this.setBuildingName(this.buildingName);
  }
  override setParams(id: number): void {
    super.setParams(id);
    this.checkState();
  }
  override checkState(): void {
    const { controller } = this;
    if (!controller) return;
    show(this.nodeHomeDisabled, false);
    if (this.isUnlocked) controller.changeToActive();
    else controller.changeToReady();
  }
  override active(): void {}
}

/** Leads to the lands that the player has opened. */
export class WildTelePortNpc extends Gate {
  override buildingName = '传送门';
  override buildingType = NpcType.Teleport;

  protected override onLoad(): void {
    this.listen(GameEvent.NPC_TELEPROT_ACTIVE_PAYMENT, this.onNpcTeleActivePayment);
  }
  protected get isUnlocked(): boolean {
    return NpcManager.instance.isActiveTeleportNpc(this.params);
  }
  override active(): void {
    App.ViewManager.show(ViewId.TRANSFER_VIEW, { id: this.params });
  }
  onNpcTeleActivePayment(gate: { readonly unlockTeleport: number; readonly openingTeleport: Opening | null }): void {
    const { unlockTeleport, openingTeleport } = gate;
    if (!this.controller || (unlockTeleport !== this.params && openingTeleport?.id !== this.params)) return;
    if (!unlockTeleport) return this.refreshFlag(openingTeleport?.pay);
    MapManager.curMap?.unlockTelePort(unlockTeleport);
    this.controller.changeToActive();
  }
}

/** Leads to another map, as soon as that is open. */
export class CrossTelePortNpc extends Gate {
  override buildingName = '跨地图传送门';
  override buildingType = NpcType.CrossTeleport;

  protected override onLoad(): void {
    this.listen(GameEvent.OPEN_CROSS_MAP_MESSAGE, this.onNpcTeleActive);
  }
  protected get isUnlocked(): boolean {
    return NpcManager.instance.isActiveCrossTeleportNpc(this.params);
  }
  onNpcTeleActive({
    currSceneId,
    currOpenNext,
  }: {
    readonly currSceneId: number;
    readonly currOpenNext: boolean;
  }): void {
    if (!this.controller || currSceneId === this.params || !currOpenNext) return;
    MapManager.curMap?.unlockCrossTelePort(this.params);
    this.controller.changeToActive();
  }
}

/** Leads back to town, always. */
export class TownPortalNpc extends Gate {
  override buildingName = '回城';
  override buildingType = NpcType.TownPortal;
  protected readonly isUnlocked = true;
}

/** The mouth of a dungeon. */
export class DungeonNpc extends Npc {}
