// The game doesn't use this: on its maps stand a `TaskNpc` and a `BuildingNpc`.

import { App } from '../../../App';
import { CFG_SceneFog_Int } from '../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../config/GameEvent';
import { Npc } from './Npc';
import { NpcType } from './NpcDefine';
import { NpcManager } from './NpcManager';
import { HIGHEST } from './NpcParts';

/** Stands at the edge of a fog. Who is strong enough can clear it there. */
export class FogNpc extends Npc {
  override buildingName = '净化法阵';
  override buildingType = NpcType.Fog;

  protected override onLoad(): void {
    this.setBuildingName(this.buildingName);
    this.listen(GameEvent.NPC_FOG_ACTIVE_PAYMENT, this.onNpcFogActivePayment);
  }
  private get row(): CFG_SceneFog_Int | null {
    return CFG_SceneFog_Int.getOrNull(this.params);
  }

  override setParams(id: number): void {
    super.setParams(id);
    this.checkState();
  }
  override checkState(): void {
    const { controller } = this;
    if (NpcManager.instance.isActiveFogNpc(this.params)) controller?.changeToDisabled();
    else controller?.changeToReady();
    this.updateLayerIdx();
  }

  /** Its price stays hidden as long as another fog lies before this one. */
  updateLayerIdx(): void {
    const { nodeFlag } = this;
    if (!nodeFlag) return;
    const before = this.row?.unlockArea ?? 0;
    const isNext = !before || NpcManager.instance.isActiveFogNpc(before);
    nodeFlag.opacity = isNext ? 255 : 0;
    nodeFlag.zIndex = isNext ? HIGHEST : -HIGHEST;
  }

  override unlock(): void {
    const level = this.row?.openLevel ?? 0;
    if (level > App.UserController.userInfo.level) App.showTip(App.getLanCustom('fog_unlocked_level', [level]));
    else super.unlock();
  }
}
