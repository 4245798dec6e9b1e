/*
 * Stands for a building of the map while its picture comes and goes. When enabled it has the map's
 * factory load a BuildingNpc, then enters that skin in the quadtree and checks its state a second
 * later; when disabled it removes the skin. Loading takes time, so showSkin and hideSkin share a
 * counter that tells whether a finished skin is still wanted.
 */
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

/** A building of the map file. The map makes its picture, its skin, when it takes it up. */
export class NpcShell extends GameObject {
  private _skin: BuildingNpc | null = null;
  private _isShowing = false;
  /** Counts the skins asked for: one that comes after it was hidden is dropped. */
  private request = 0;

  constructor(readonly npcData: PlacedThing) {
    super();
    const { id, cfgId, x, y, width, height } = npcData;
    // A place with id 3 and cfgId 200 becomes npc_7_3_200. The place's id tells apart two
    // buildings of the same row, since this.id is the row.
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

  async showSkin(): Promise<void> {
    const map = MapManager.curMap;
    if (this._isShowing || !map) return;
    // Set before the wait, so a second call during loading doesn't ask for another skin.
    this._isShowing = true;
    const request = ++this.request;
    const row = CFG_NpcBuilding_Int.getOrNull(this.id);
    if (!row) return Logger.error('建筑NPC配置不存在: ', this.id);
    const path = `${Bundles.NPC_MODEL}${row.prefabPath}/${row.prefabPath}`;
    const skin = await map.factory.createNpc(map.buildLayer, path, BuildingNpc, this.npcData);
    if (!skin) return;
    // Shown, hidden and shown again, the counter goes 1, 2, 3; the first skin arrives with 1,
    // which isn't 3, and is removed.
    if (request !== this.request) return skin.removeSelf();
    skin.setParams(this.id);
    this._skin = skin;
    QuadtreeManager.instance.addNpc(this, skin.node, skin, () => true);
    framework.timer.once(SETTLING_TIME, this, this.refreshState);
  }

  refreshState(): void {
    this._skin?.checkState();
  }
  getSkin(): BuildingNpc | null {
    return this._skin;
  }

  hideSkin(): void {
    // Disowns a skin that is still loading.
    this.request++;
    framework.timer.clear(this, this.refreshState);
    this._skin?.removeSelf();
    this._skin = null;
    this._isShowing = false;
  }
}
