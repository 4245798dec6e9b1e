import { CFG_NpcBuilding_Int } from '../../../config/autoCFG/ConfigInterface';
import { framework } from '../../../framework/Framework';
import { Logger } from '../../../framework/log/Logger';
import { MapManager } from '../../map/MapManager';
import { QuadtreeManager } from '../../map/quadtree/QuadtreeManager';
import type { PlacedThing } from '../../map/tiled/TileMapData';
import { Bundles } from '../../utils/Bundles';
import { GameObject } from '../GameObject';
import { BuildingNpc } from './BuildingNpc';
import { NpcType } from './NpcDefine';

const SETTLING_TIME = 1000;

/** A building of the map file. The map makes its picture when it takes it up. */
export class NpcShell extends GameObject {
  private skin: BuildingNpc | null = null;
  private isShowing = false;

  constructor(readonly npcData: PlacedThing) {
    super();
    const { id, cfgId, x, y, width, height } = npcData;
    this.handler = `npc_${NpcType.Building}_${id}_${cfgId}`;
    this.model = this.id = cfgId;
    Object.assign(this, { x, y, width, height });
  }

  protected override onEnable(): void {
    void this.showSkin();
  }
  protected override onDisable(): void {
    this.hideSkin();
  }

  private async showSkin(): Promise<void> {
    const map = MapManager.curMap;
    if (this.isShowing || !map) return;
    this.isShowing = true;
    const row = CFG_NpcBuilding_Int.getOrNull(this.id);
    if (!row) {
      Logger.trace(`建筑NPC配置不存在: ${this.id}`);
      return;
    }
    const path = `${Bundles.NPC_MODEL}${row.prefabPath}/${row.prefabPath}`;
    const skin = await map.factory.createNpc(map.buildLayer, path, BuildingNpc, this.npcData);
    if (!skin) return;
    if (!this.isShowing) {
      skin.removeSelf();
      return;
    }
    this.skin = skin;
    skin.setParams(this.id);
    QuadtreeManager.instance.addNpc(this, skin.node, skin, () => true);
    framework.timer.once(SETTLING_TIME, this, this.refreshState);
  }

  refreshState(): void {
    this.skin?.checkState();
  }
  getSkin(): BuildingNpc | null {
    return this.skin;
  }

  private hideSkin(): void {
    framework.timer.clear(this, this.refreshState);
    this.skin?.removeSelf();
    this.skin = null;
    this.isShowing = false;
  }
}
