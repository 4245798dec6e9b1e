import { App } from '../../App';
import { MapEvent } from '../../config/MapEvent';
import { ViewId } from '../../config/ViewConst';
import type { Node } from '../../engine/node/Node';
import type { Point } from '../../engine/node/space';
import type { Touch } from '../../engine/touch/listen';
import { placeIn } from '../../engine/touch/Touches';
import { Logger } from '../../framework/log/Logger';
import { Store, StoreType } from '../../manager/Store';
import { StoreKeys } from '../../manager/StoreKeys';
import type { WorldMap } from './WorldMap';

/** A push that waits until the map is there. */
interface PendingEntity {
  readonly systemId: number;
  readonly subCmdId: number;
  readonly data: unknown;
}

/** The explored ground is kept in a grid of so many cells a side. */
const FOG_CELLS = 20;
const NOWHERE = -1;

/** Owns the one map that is shown, and changes it when the server puts the player into another scene. */
export class MapManager {
  /** Makes the maps. Whoever builds the game sets it: maps know units, and units know this class. */
  static createMap: () => WorldMap = () => {
    throw new Error('MapManager.createMap was not set.');
  };
  /** Hands a push to its receiver, as if it had just arrived. */
  static dispatch: (systemId: number, subCmdId: number, data: unknown) => void = () => {};

  /** The scene that the server speaks of: the last one asked for. */
  static mainMapId = 0;
  /** The player arrives by a teleport. */
  static isTransfer = false;
  /** A death that came before the main screen could tell of it. */
  static deathData: unknown = null;
  /** The loading screen of the login, while it's there. */
  static loadingNode: Node | null = null;

  private static current: WorldMap | null = null;
  private static loading = false;
  private static target = NOWHERE;
  private static pending: PendingEntity[] = [];

  private static made: MapManager | null = null;
  static get instance(): MapManager {
    if (!MapManager.made) {
      MapManager.made = new MapManager();
      App.EventManager.addEventListener(MapEvent.LOAD_MAP_COMPLETE, () => MapManager.onLoaded(), MapManager.made);
    }
    return MapManager.made;
  }

  /** Maps hang in here. */
  rootNode: Node | null = null;
  /** What the player has entered last. The same again only moves him. */
  oldSceneId = NOWHERE;
  oldFbId = NOWHERE;

  static get curMap(): WorldMap | null {
    return MapManager.current;
  }
  static get curMapId(): number {
    return MapManager.current?.sceneId ?? 0;
  }
  static isMapLoading(): boolean {
    return MapManager.loading;
  }
  static getTargetSceneId(): number {
    return MapManager.target;
  }

  // Changing the map

  /** `place` is where the server has put the player. A load that is under way for another scene is given up. */
  static enterMap(fbId: number, sceneId: number, place: Point): void {
    Logger.log(`[enterMap] 请求进入场景: fbId=${fbId}`, `sceneId=${sceneId}`, place);
    MapManager.mainMapId = sceneId;
    if (MapManager.loading && sceneId === MapManager.target && MapManager.current) {
      MapManager.current.bornPoint = place;
      return;
    }
    MapManager.loading = true;
    MapManager.target = sceneId;
    const before = MapManager.current;
    const map = MapManager.createMap();
    MapManager.current = map;
    before?.stop();
    map.enter(sceneId, fbId, place);
    MapManager.instance.rootNode?.addChild(map.getContainer());
    map.start();
  }

  private static onLoaded(): void {
    MapManager.loading = false;
    for (const { systemId, subCmdId, data } of MapManager.flushPendingEntities())
      MapManager.dispatch(systemId, subCmdId, data);
  }

  /** The map can't be had: the player may try again. */
  static onFailed(sceneId: number): void {
    const { bornPoint, fbId } = MapManager.current!;
    MapManager.closeCurrMap();
    MapManager.instance.clearOldMapInfo();
    App.ViewManager.closeByUri(ViewId.MAP_LOADING);
    App.ViewManager.show(ViewId.MsgBoxEx, {
      content: '地图加载失败，请检查网络后重试',
      fun: () => MapManager.enterMap(fbId, sceneId, bornPoint!),
    });
  }

  /** Also forgets what waited for it: it belonged to the old session. */
  static closeCurrMap(): void {
    const map = MapManager.current;
    MapManager.current = null;
    MapManager.loading = false;
    MapManager.target = NOWHERE;
    MapManager.pending = [];
    map?.stop();
  }

  clearOldMapInfo(): void {
    this.oldSceneId = this.oldFbId = NOWHERE;
  }

  static isShowMapNode(shown: boolean): void {
    const container = MapManager.current?.getContainer();
    if (container) container.opacity = shown ? 255 : 0;
  }

  // Pushes that come while it loads

  static addPendingEntity(systemId: number, subCmdId: number, data: unknown): void {
    MapManager.pending.push({ systemId, subCmdId, data });
  }
  static flushPendingEntities(): PendingEntity[] {
    return MapManager.pending.splice(0);
  }

  /** Sends the player where the map was tapped. */
  onTouchEndMap(touch: Touch): void {
    const map = MapManager.curMap;
    const player = map?.mainPlayer;
    if (!map || !player || player.isDie()) return;
    App.showGuide = false;
    const { x, y } = placeIn(map.getContainer(), touch);
    player.navTo({ x, y });
  }

  // Explored ground. Whoever has written it sends the settings.

  setFogItem(x: number, y: number, value: number): void {
    Store.setItemServer(StoreKeys.DENSE_FOG_MAP_START + x * FOG_CELLS + y, value, StoreType.int4, false);
  }
  getFogItem(x: number, y: number): number {
    return Store.getItemServer(StoreKeys.DENSE_FOG_MAP_START + x * FOG_CELLS + y, StoreType.int4);
  }
  clearFogItem(): void {
    for (let x = 0; x < FOG_CELLS; x++) for (let y = 0; y < FOG_CELLS; y++) this.setFogItem(x, y, 0);
  }
  getFogItemArray(): number[][] {
    return Array.from({ length: FOG_CELLS }, (_, x) =>
      Array.from({ length: FOG_CELLS }, (__, y) => this.getFogItem(x, y)),
    );
  }
}
