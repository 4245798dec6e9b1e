/*
 * Sets up a house from its table row and switches its model together with the rest of the NPC.
 * `setParams` finds the model node that hiding and showing work on, so before that call they have
 * no model to switch.
 */
import { CFG_NpcBuilding_Int } from '../../../config/autoCFG/ConfigInterface';
import { Skeleton } from '../../../engine/components/Skeleton';
import type { Node } from '../../../engine/node/Node';
import { Npc } from './Npc';
import { NpcType } from './NpcDefine';
import { show } from './NpcParts';

/** A house. It only stands there. */
export class BuildingNpc extends Npc {
  override buildingType = NpcType.Building;
  override buildingName = '普通建筑物';
  private _heroModel: Node | null = null;

  protected override onLoad(): void {
    this.setBuildingName(this.buildingName);
  }

  override setParams(id: number): void {
    this.params = id;
    const row = CFG_NpcBuilding_Int.getOrNull(id);
    // Looked up before the row is checked: a house without a row can still be hidden and shown,
    // but keeps its scale and `buildingId` and starts no animation.
    this._heroModel = this.node.getChildByPath('Body/Skin/ske');
    if (!row || !this._heroModel) return;
    this.buildingId = row.id;
    this._heroModel.scale = row.scaleModel;
    this._heroModel.getComponent(Skeleton)?.play('animation', true);
  }

  /**
   * Both are overridden with nothing, so a call that checks or activates NPCs leaves a house as it
   * is.
   */
  override checkState(): void {}
  override active(): void {}

  override hideSelfNode(): void {
    super.hideSelfNode();
    show(this._heroModel, false);
  }
  override showSelfNode(): void {
    super.showSelfNode();
    show(this._heroModel);
  }
}
