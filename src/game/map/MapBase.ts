import { App } from '../../App';
import { CFG_Scene } from '../../config/autoCFG/ConfigInterface';
import { GameGroup } from '../../config/GameDefine';
import { MapEvent } from '../../config/MapEvent';
import { type MAIN_TYPE, SCENES, type SceneRules } from '../../config/SceneType';
import { ViewId } from '../../config/ViewConst';
import type { TiledMap } from '../../engine/assets/tileMap';
import { TileMap } from '../../engine/components/TileMap';
import { Node } from '../../engine/node/Node';
import type { Box, Point } from '../../engine/node/space';
import { windowSize } from '../../engine/node/windowSize';
import { BaseClass } from '../../framework/assets/BaseClass';
import { LoadUtils } from '../../framework/assets/LoadUtils';
import { BatchCommponent } from '../../framework/batching/BatchCommponent';
import { MyAtlasManager } from '../../framework/batching/MyAtlasManager';
import { framework } from '../../framework/Framework';
import { Logger } from '../../framework/log/Logger';
import { Misc15 } from '../net/protocol/Misc15';
import { fight } from '../unit/fight/fight';
import { NpcManager } from '../unit/npc/NpcManager';
import { Bundles } from '../utils/Bundles';
import { EntityManager } from './EntityManager';
import { coverWithClouds } from './hideMap/FogArea';
import { FogNodePool } from './hideMap/FogNodePool';
import { type MapConfig, TILE_HEIGHT, TILE_WIDTH } from './MapDefine';
import { MapManager } from './MapManager';
import { regTiledMapPolygon, regTiledMapRigidBody } from './pool/wallTemplates';
import { QuadtreeManager } from './quadtree/QuadtreeManager';
import { MapRoadUtils } from './road/MapRoadUtils';
import { fetchPeople } from './tiled/fetchPeople';
import { MapParser } from './tiled/MapParser';
import type { TileMapData } from './tiled/TileMapData';

/** Walls come when the ground has settled. */
const WALLS_AFTER = 200;
/** Frames that the map waits for the screen that covers it. */
const COVER_AT_MOST = 300;
/** Frames that the pictures of a map are kept after it was left: the next one is made of much the same. */
const PICTURES_KEPT = 180;
/** Of a kind that the client doesn't know: the server may know of bosses there. */
const UNKNOWN: Partial<SceneRules> = { hasBosses: true };
const wallAt = ([x, y]: readonly [number, number]): Box => ({
  ...MapRoadUtils.instance.getPixelByWorldPoint(x, y),
  width: TILE_WIDTH,
  height: TILE_HEIGHT,
});

/** One visit to a scene: its layers, its ground, and how it's loaded. A map that was left is never used again. */
export abstract class MapBase extends BaseClass {
  private readonly container = new Node('container');
  // From the ground up
  readonly mapLayer = this.addLayer('mapLayer');
  readonly roadLayer = this.addLayer('roadLayer');
  readonly effectLayer = this.addLayer('effectLayer');
  readonly skillBottomLayer = this.addLayer('skillBottomLayer');
  readonly dropImgLayer = this.addLayer('dropImgLayer');
  readonly dropLabLayer = this.addLayer('dropLabLayer');
  readonly entityLayer = this.addLayer('unitLayer', GameGroup.player);
  readonly buildLayer = this.addLayer('buildLayer', GameGroup.player);
  readonly skillTopLayer = this.addLayer('skillTopLayer');
  readonly fogLayer = this.addLayer('fogLayer');
  readonly infoImgLayer = this.addLayer('infoImgLayer');
  readonly infoLabLayer = this.addLayer('infoLabLayer');
  readonly infoFlyLabLayer = this.addLayer('infoFlyLabLayer');
  readonly topUILayer = this.addLayer('topUILayer');

  /** Where the server has put the player. */
  bornPoint: Point | null = null;
  /** The gate at which the player appears instead. */
  crossFlag = -1;
  zoneId = 1;
  data: TileMapData | null = null;
  /** Paths of what the map's own file tells, and of its tiles. */
  mapConfig = '';
  private tiles = '';

  protected readonly parser = new MapParser();
  protected isStopped = false;
  /** The map runs at once, and doesn't wait for the screen that covers it. */
  protected isAwake = false;
  protected config: CFG_Scene | null = null;
  private scene = 0;
  private dungeon = 0;
  private isRequested = false;
  private isCancelled = false;

  constructor() {
    super();
    for (const layer of this.crowds) layer.addComponent(BatchCommponent);
    // The ground then stays as it is when figures come and go, and they do when something is dropped or flies by.
    for (const layer of [this.mapLayer, this.entityLayer, this.skillTopLayer, this.infoFlyLabLayer])
      layer.view.isRenderGroup = true;
    this.fit();
    windowSize.on('resize', this.fit, this);
  }
  private addLayer(name: string, group = 'default'): Node {
    const layer = this.container.addChild(new Node(name));
    layer.group = group;
    return layer;
  }

  /** World positions are map pixels: the map's corner lies in that of the window. */
  private fit(): void {
    this.container.setPosition(-Math.floor(windowSize.width / 2), -Math.floor(windowSize.height / 2));
  }

  getContainer(): Node {
    return this.container;
  }

  /** Layers of many figures. */
  private get crowds(): readonly Node[] {
    return [this.entityLayer, this.buildLayer];
  }

  // Which scene it is

  get sceneId(): number {
    return this.scene;
  }
  set sceneId(id: number) {
    this.scene = id;
    this.reloadConfig();
    if (this.rules.hasBosses) Misc15.sendMinimap(id);
  }
  get fbId(): number {
    return this.dungeon;
  }
  set fbId(id: number) {
    this.dungeon = id;
    fight.auto.followMap(id);
  }

  /** -1 for a scene that the tables don't know. */
  get sceneType(): MAIN_TYPE | -1 {
    if (!this.config) Logger.error(`没有找到场景ID ${this.scene} 对应的配置`);
    return this.config?.type ?? -1;
  }

  /** What is special about its kind. */
  get rules(): Partial<SceneRules> {
    return SCENES[this.sceneType as MAIN_TYPE] ?? UNKNOWN;
  }

  /** A resource "tmx_7" holds the file "7". Of several, the first one is shown. */
  reloadConfig(): void {
    this.config = CFG_Scene.getOrNull(this.scene);
    this.zoneId = this.config?.area_id || 1;
    const [resource = ''] = this.config?.mapResource.split('#') ?? [];
    const [, file = ''] = resource.split('_');
    this.mapConfig = `${Bundles.MAP}${file}`;
    this.tiles = `${Bundles.MAP}${resource}/${file}`;
  }

  // Loading

  /** A screen covers the change of maps, and says when to begin. */
  loadMap(): void {
    App.EventManager.addEventListener(MapEvent.START_MAP_LOAD, this._loadMap, this);
    framework.timer.frameOnce(COVER_AT_MOST, this, this.loadUncovered);
    const { cover: viewId } = this.rules;
    if (viewId) App.ViewManager.show(ViewId.ARENA_FIGHT_READY_VIEW, { viewId });
    else App.ViewManager.show(ViewId.MAP_LOADING, undefined, { layer: App.LayerManager.getNetLayer() });
  }

  private loadUncovered(): void {
    this.isAwake = true;
    this._loadMap();
  }

  protected _loadMap(): void {
    Logger.tm_log('map begins', this.scene, Date.now());
    App.EventManager.removeEventListener(MapEvent.START_MAP_LOAD, this._loadMap, this);
    framework.timer.clear(this, this.loadUncovered);
    this.clearTiledMap();
    const config = App.ResManager.readConfigFile(this.mapConfig) as MapConfig | null;
    if (!config) return this.onFailed(this.mapConfig);
    regTiledMapPolygon(config.polygon_tile);
    regTiledMapRigidBody();
    this.loadMapBundle(config);
  }

  private loadMapBundle(config: MapConfig): void {
    this.isRequested = true;
    const take = (tiles: TiledMap | null): void => {
      this.isRequested = !!tiles;
      if (this.isLoadCancelled()) return Logger.log(`地图资源加载被取消: ${this.tiles}`);
      if (tiles) this._loadComplete(tiles, config);
      else this.onFailed(this.tiles);
    };
    LoadUtils.load(this.tiles, 'map', take, (share) => {
      if (!this.isLoadCancelled()) App.EventManager.emitEvent(MapEvent.LOAD_MAP_PROGRESS, share);
    });
    if (this.bornPoint) void fetchPeople(this, this.tiles, this.bornPoint);
  }

  private _loadComplete(tiles: TiledMap, config: MapConfig): void {
    Logger.tm_log('map arrived', this.scene, Date.now());
    const ground = new Node('TiledMap').addComponent(TileMap);
    this.build([
      () => {
        ground.data = tiles;
        this.mapLayer.addChild(ground.node);
      },
      () => {
        this.data = this.parser.parse(ground, config);
        this.fogLayer.setPosition(this.data.width / 2, this.data.height / 2);
      },
      () => this.onDecodeComplete(),
      () => {
        App.isLoadMapFinish = true;
        App.EventManager.emitEvent(MapEvent.Map_INIT_COMPLETE);
        MyAtlasManager.enabled = true;
        Logger.tm_log('map ready', this.scene, Date.now());
      },
    ]);
  }
  /** A step a frame: all at once would be felt. */
  private build([step, ...later]: readonly (() => void)[]): void {
    if (!step || this.isLoadCancelled()) return;
    try {
      step();
    } catch (error) {
      return this.onFailed(error);
    }
    framework.timer.frameOnce(1, this, () => this.build(later), null, false);
  }

  markLoadCancelled(): void {
    this.isCancelled = true;
  }
  isLoadCancelled(): boolean {
    return this.isCancelled || this.isStopped;
  }

  private clearTiledMap(): void {
    if (!this.isRequested) return;
    this.isRequested = false;
    LoadUtils.releaseAsset(this.tiles);
    Logger.log('release:', this.tiles, ' 成功');
  }

  private onFailed(error: unknown): void {
    if (this.isLoadCancelled()) return;
    Logger.error('MapBase的mapResource报错', `_fbId=${this.fbId}`, `_sceneId=${this.sceneId}`, error);
    MapManager.onFailed(this);
  }

  /** The ground is there. */
  protected onDecodeComplete(): void {
    this.calcMapAreaStatus();
    this.initBGM();
    this.initMap();
    framework.timer.once(WALLS_AFTER, this, this.addWalls);
    App.EventManager.emitEvent(MapEvent.LOAD_MAP_COMPLETE, this.fbId);
  }
  /** Fog that the player has lifted stays away. */
  protected calcMapAreaStatus(): void {
    const { data } = this;
    if (!data) return;
    for (const id of data.fogAreas.keys()) data.setFogAreaActive(id, NpcManager.instance.isActiveFogNpc(id));
    data.buildStatus();
  }

  private addWalls(): void {
    this.parseRigidBodyEdgeFog();
    this.parseRigidBodyEdgeImpassable();
  }
  private parseRigidBodyEdgeImpassable(): void {
    QuadtreeManager.instance.clearEdgeRigidBodyTree();
    for (const cell of this.data?.config.edge_impassable_area ?? [])
      QuadtreeManager.instance.addEdgeRigidBodyTree(wallAt(cell));
  }
  /** Of fogs that are still there. */
  protected parseRigidBodyEdgeFog(): void {
    QuadtreeManager.instance.clearEdgeFogTree();
    for (const [id, cells] of Object.entries(this.data?.config.edge_fog_area ?? {}))
      if (id && !NpcManager.instance.isActiveFogNpc(Number(id)))
        for (const cell of cells) QuadtreeManager.instance.addEdgeFogTree(wallAt(cell));
  }

  protected initBGM(): void {}
  protected initMap(): void {}
  /** A fog that the player hasn't lifted comes into view. */
  createFogArea(fogId: number): void {
    coverWithClouds(this.fogLayer, this.data, fogId);
  }

  // Leaving

  /** A second call does nothing: what it would clear belongs to the next map by then. */
  stop(): void {
    if (this.isStopped) return;
    this.isStopped = true;
    windowSize.offTarget(this);
    App.EventManager.removeEventListener(MapEvent.START_MAP_LOAD, this._loadMap, this);
    framework.timer.clearAll(this);
    this.onStop();
    // What is still on its way is called off.
    if (this.data) framework.timer.frameOnce(PICTURES_KEPT, this, this.clearTiledMap);
    else this.clearTiledMap();
    this.parser.destroy();
    this.data = null;
    for (const layer of this.crowds) layer.getComponent(BatchCommponent)?.cleanup();
    this.container.destroy();
    this.destroy();
  }
  protected onStop(): void {
    NpcManager.instance.clear();
    EntityManager.instance.clear(this.sceneId);
    App.ViewManager.closeAll();
    FogNodePool.instance.clear();
    MapRoadUtils.instance.dispose();
  }
}
