import { CFG_Scene, CFG_Teleport } from '../../../../config/autoCFG/ConfigInterface';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import { BaseView } from '../../../component/base/BaseView';
import { MapManager } from '../../../map/MapManager';
import { arrivalIn } from '../model/transfer';
import type { TransferBtn } from './TransferBtn';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.TRANSFER_VIEW]: Teleports;
  }
}
/** Rows of the teleport table, first the one where the hero is. A gate that knows only itself gives that alone. */
type Teleports = readonly number[] | { readonly id: number };

const sceneOf = (teleport: number): number => CFG_Teleport.getOrNull(teleport)?.scene_id ?? 0;

/** The lands of the world. Those that the hero may enter can be reached from here. */
export class TransferView extends BaseView<Teleports> {
  override showMask = true;

  lands!: TransferBtn[];

  override fromLink(): Teleports {
    return this.findReachable();
  }

  protected override start(): void {
    const { viewData } = this;
    const teleports = 'id' in viewData ? [viewData.id] : viewData;
    for (const land of this.lands) {
      const teleport = teleports.find((id) => sceneOf(id) === land.scene) ?? 0;
      land.init(teleport, !!teleport && teleport === teleports[0]);
    }
  }

  /** A second line of a land counts as that land. */
  private findReachable(): number[] {
    const here = CFG_Scene.getOrNull(MapManager.curMapId)?.area_id ?? 0;
    const isOpen = (row: CFG_Teleport): boolean => row.scene_id !== here && ConditionStd.checkAllMet(row.condition);
    const others = this.lands.flatMap(({ scene }) => arrivalIn(scene) ?? []).filter(isOpen);
    return [arrivalIn(here)?.id ?? 0, ...others.map(({ id }) => id)];
  }
}
