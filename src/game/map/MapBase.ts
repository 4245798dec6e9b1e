import { App } from '../../App';
import { CFG_Scene } from '../../config/autoCFG/ConfigInterface';
import { GameGroup } from '../../config/GameDefine';
import { MapEvent } from '../../config/MapEvent';
import { MAIN_TYPE } from '../../config/SceneType';
import { ViewId } from '../../config/ViewConst';
import { TileMap } from '../../engine/components/TileMap';
import { Node } from '../../engine/node/Node';
import type { Point } from '../../engine/node/space';
import { windowSize } from '../../engine/node/windowSize';
import { BaseClass } from '../../framework/assets/BaseClass';
import { Logger } from '../../framework/log/Logger';
import { Misc15 } from '../net/protocol/Misc15';
import { NpcManager } from '../unit/npc/NpcManager';
import { Bundles } from '../utils/Bundles';
import type { MapConfig } from './MapDefine';
import { MapManager } from './MapManager';
import { MapParser } from './tiled/MapParser';
import type { TileMapData } from './tiled/TileMapData';

/** From the ground up. */
const LAYERS = [
  'mapLayer',
  'roadLayer',
  'effectLayer',
  'skillBottomLayer',
  'dropImgLayer',
  'dropLabLayer',
  'entityLayer',
  'buildLayer',
  'skillTopLayer',
  'fogLayer',
  'infoImgLayer',
  'infoLabLayer',
  'infoFlyLabLayer',
  'topUILayer',
] as const;
export type LayerName = (typeof LAYERS)[number];

/** The server knows of no bosses there that the small map could show. */
const WITHOUT_BOSSES: readonly MAIN_TYPE[] = [
  MAIN_TYPE.secretRealm,
  MAIN_TYPE.arena,
  MAIN_TYPE.pet,
  MAIN_TYPE.campaignDragon,
  MAIN_TYPE.campaignBoss,
  MAIN_TYPE.campaignPVP,
  MAIN_TYPE.abyssBossFuben,
  MAIN_TYPE.abyssTreasureFuben,
  MAIN_TYPE.abyssMaterialFuben,
  MAIN_TYPE.spaceTimeRift,
];

export interface MapBase extends Readonly<Record<LayerName, Node>> {}

/** One visit to a scene: its layers, its ground, and how it's loaded. A map that was left is never used again. */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the constructor makes all layers
export abstract class MapBase extends BaseClass {
  sceneId = 0;
  fbId = 0;
  /** Where the server has put the player. */
  bornPoint: Point | null = null;
  mapData: TileMapData | null = null;

  protected parser = new MapParser();
  protected isStopped = false;
  private readonly container = new Node('container');
  private readonly startLoading = (): void => {
    this.load().catch((error: unknown) => this.onFailed(error));
  };

  constructor(private readonly isCovered: boolean) {
    super();
    this.fit();
    windowSize.on('resize', this.fit, this);
    for (const name of LAYERS) {
      const layer = this.container.addChild(new Node(name));
      if (name === 'entityLayer' || name === 'buildLayer') layer.group = GameGroup.player;
      Object.defineProperty(this, name, { value: layer });
    }
  }

  /** World positions are map pixels: the map's corner lies in that of the window. */
  private fit(): void {
    this.container.setPosition(-Math.floor(windowSize.width / 2), -Math.floor(windowSize.height / 2));
  }

  getContainer(): Node {
    return this.container;
  }

  enter(sceneId: number, fbId: number, place: Point): void {
    this.sceneId = sceneId;
    this.fbId = fbId;
    this.bornPoint = place;
    if (!WITHOUT_BOSSES.includes(this.sceneType as MAIN_TYPE)) Misc15.sendMinimap(sceneId);
  }

  protected get config(): CFG_Scene | null {
    return CFG_Scene.getOrNull(this.sceneId);
  }
  /** -1 for a scene that the tables don't know. */
  get sceneType(): MAIN_TYPE | -1 {
    return this.config?.type ?? -1;
  }
  get zoneId(): number {
    return this.config?.area_id || 1;
  }

  // Loading

  /** A screen covers the change of maps, and says when to begin. The very first map loads behind the login's. */
  start(): void {
    if (this.isCovered) return this.startLoading();
    App.EventManager.addEventListener(MapEvent.START_MAP_LOAD, this.startLoading, this);
    const isDuel = this.sceneType === MAIN_TYPE.arena || this.sceneType === MAIN_TYPE.campaignPVP;
    const viewId = this.sceneType === MAIN_TYPE.arena ? 'ArenaFightReady' : 'CampaignFightReady';
    if (isDuel) App.ViewManager.show(ViewId.ARENA_FIGHT_READY_VIEW, { viewId });
    else App.ViewManager.show(ViewId.MAP_LOADING, {}, false, App.LayerManager.getNetLayer());
  }

  private async load(): Promise<void> {
    App.EventManager.removeEventListener(MapEvent.START_MAP_LOAD, this.startLoading, this);
    const resource = this.config?.mapResource.split('#')[0];
    const name = resource?.split('_')[1];
    const config = name && App.ResManager.readConfigFile(`${Bundles.MAP}${name}`);
    const path = `${Bundles.MAP}${resource}/${name}`;
    const tiles = config ? await this.getAsset(path, 'map').catch(() => null) : null;
    if (this.isStopped) return;
    if (!tiles) throw `${Bundles.MAP}${resource}`;
    App.EventManager.emitEvent(MapEvent.LOAD_MAP_PROGRESS, 1);
    const ground = new Node('TiledMap').addComponent(TileMap);
    ground.data = tiles;
    this.mapLayer.addChild(ground.node);
    this.mapData = this.parser.parse(ground, config as MapConfig);
    // Fog that the player has lifted stays away.
    for (const id of this.mapData.fogAreas.keys())
      this.mapData.setFogAreaActive(id, NpcManager.instance.isActiveFogNpc(id));
    this.mapData.buildStatus();
    this.onReady();
    App.isLoadMapFinish = true;
    App.EventManager.emitEvent(MapEvent.LOAD_MAP_COMPLETE, this.fbId);
    App.EventManager.emitEvent(MapEvent.Map_INIT_COMPLETE);
  }

  private onFailed(error: unknown): void {
    if (this.isStopped) return;
    Logger.error('MapBase的mapResource报错', `_fbId=${this.fbId}`, `_sceneId=${this.sceneId}`, error);
    MapManager.onFailed(this);
  }

  /** The ground is there. */
  protected abstract onReady(): void;

  /** A second call does nothing: what it would clear belongs to the next map by then. */
  stop(): void {
    if (this.isStopped) return;
    this.isStopped = true;
    windowSize.offTarget(this);
    App.EventManager.removeEventListener(MapEvent.START_MAP_LOAD, this.startLoading, this);
    this.onStop();
    this.parser.destroy();
    this.mapData = null;
    this.container.destroy();
    this.destroy();
  }
  protected abstract onStop(): void;
}
