import { App } from '../../App';
import { CFG_Scene } from '../../config/autoCFG/ConfigInterface';
import { MapEvent } from '../../config/MapEvent';
import { MAIN_TYPE } from '../../config/SceneType';
import { ViewId } from '../../config/ViewConst';
import type { Node } from '../../engine/node/Node';
import type { Point } from '../../engine/node/space';
import { markup } from '../../engine/parts/markup';
import type { Touch } from '../../engine/touch/listen';
import { placeIn } from '../../engine/touch/Touches';
import { framework } from '../../framework/Framework';
import { Logger } from '../../framework/log/Logger';
import { Store, StoreType } from '../../manager/settings/Store';
import { StoreKeys } from '../../manager/settings/StoreKeys';
import { neighbours } from '../../neighbours';
import type { VoUnit } from '../unit/VoUnit';
import { EntityManager } from './EntityManager';
import { MapEnumType } from './MapDefine';
import type { WorldMap } from './WorldMap';

/** A push that waits until the map is there. */
interface PendingEntity {
  readonly systemId: number;
  readonly subCmdId: number;
  readonly data: unknown;
  /** To which of the player's visits to scenes it belongs. */
  readonly visit: number;
}

/** The explored ground is kept in a grid of so many cells a side. */
const FOG_CELLS = 20;
const NOWHERE = -1;
const RETRY_MS = 3000;
const { DUNGEON1, DUNGEON3, DUNGEON4, DUNGEON5 } = MapEnumType;
const CHALLENGES: readonly number[] = [DUNGEON1, DUNGEON3, DUNGEON4, DUNGEON5];

/** Owns the one map that is shown, and changes it when the server puts the player into another scene. */
export class MapManager {
  /** The scene that the server speaks of: the last one asked for. */
  static mainMapId = 0;
  /** The player arrives by a teleport. */
  static isTransfer = false;
  /** A death that came before the main screen could tell of it. */
  static deathData: unknown = null;

  /** Scenes to enter one after the other, each when the one before is there. */
  static readonly enterMapQueue: Parameters<typeof MapManager.enterMap>[] = [];

  private static current: WorldMap | null = null;
  private static loading = false;
  private static target = NOWHERE;
  private static pending: PendingEntity[] = [];
  private static visit = 0;
  /** That a map couldn't be had. */
  private static notice: object | null = null;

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
      Logger.log(`[enterMap] 同场景更新位置: sceneId=${sceneId}`);
      MapManager.current.bornPoint = place;
      if (fbId === MapManager.current.fbId) return;
      MapManager.current.fbId = fbId;
      MapManager.visit++; // others are on the same ground there
      return;
    }
    if (MapManager.loading) Logger.log(`[enterMap] 场景切换: 从 ${MapManager.target} 取消，加载目标 ${sceneId}`);
    MapManager.visit++;
    MapManager.loading = true;
    MapManager.target = sceneId;
    const map = new neighbours.WorldMap();
    map.sceneId = sceneId;
    map.fbId = fbId;
    map.bornPoint = place;
    MapManager.showMap(map);
  }

  /** The map before it goes, whether or not it was ready. */
  static showMap(map: WorldMap): void {
    const before = MapManager.current;
    if (map === before) return Logger.log('[showMap] 新旧地图相同，跳过');
    MapManager.current = map;
    const question = App.ViewManager.hasView(ViewId.MsgBoxEx);
    if (question && question.viewData === MapManager.notice) question.close();
    if (before) {
      Logger.log(`[showMap] 旧地图: ${before.sceneId}, 新地图: ${map.sceneId}`);
      before.markLoadCancelled();
      before.stop();
      Logger.log('[showMap] 旧地图已销毁');
    }
    MapManager.instance.rootNode?.addChild(map.getContainer());
    map.loadMap();
    Logger.log('[showMap] 新地图已添加到场景');
  }

  private static onLoaded(): void {
    Logger.log(`[_onMapLoadComplete] 地图加载完成: ${MapManager.curMapId}`);
    MapManager.loading = false;
    MapManager.replay();
    const next = MapManager.enterMapQueue.shift();
    if (!next) return;
    App.UserController.mapInfo.isWorldMapActive = true; // no screen covers it
    MapManager.enterMap(...next);
  }

  /** Tells the receivers what has waited, in the order in which it came. */
  private static replay(): void {
    const pending = MapManager.flushPendingEntities();
    if (!pending.length) return;
    Logger.log(`[_processPendingEntities] 处理 ${pending.length} 个暂存的实体消息`);
    const { mainMapId, visit } = MapManager;
    for (const push of pending) {
      // Whoever was met on a map that the player has left since isn't here. What it says of the player still counts.
      MapManager.mainMapId = push.visit === visit ? mainMapId : NOWHERE;
      App.Socket.dispatchDecodedMessage(push.systemId, push.subCmdId, push.data as object);
    }
    MapManager.mainMapId = mainMapId;
    EntityManager.instance.forget(NOWHERE);
  }

  /**
   * The map can't be had. The player is told, and tries again when the network is back. What the server has said of the
   * scene is kept for then.
   */
  static onFailed({ sceneId, fbId, bornPoint }: Pick<WorldMap, 'sceneId' | 'fbId' | 'bornPoint'>): void {
    MapManager.leave();
    MapManager.replay();
    const { visit, instance } = MapManager;
    // The server may also send him there again: that is no mere jump.
    instance.oldSceneId = instance.oldFbId = NOWHERE;
    const retry = (): void => {
      if (visit !== MapManager.visit) return; // he has been put elsewhere meanwhile
      instance.oldSceneId = sceneId;
      instance.oldFbId = fbId;
      MapManager.enterMap(fbId, sceneId, bornPoint!);
    };
    const notice = (MapManager.notice = {
      content: markup`地图加载失败，请检查网络后重试`,
      fun: retry,
      mustAnswer: true,
    });
    const onFailed = (): void => void framework.timer.once(RETRY_MS, instance, retry); // not even the notice can be had
    App.ViewManager.show(ViewId.MsgBoxEx, notice, { onFailed });
  }

  /** Also forgets what waited for it: it belonged to the old session. */
  static closeCurrMap(): void {
    MapManager.pending = [];
    MapManager.visit++;
    MapManager.leave();
  }
  private static leave(): void {
    const map = MapManager.current;
    MapManager.current = null;
    MapManager.loading = false;
    MapManager.target = NOWHERE;
    map?.stop();
  }

  /** The connection was lost: the server will tell anew where the player is, and who is near him. */
  clearOldMapInfo(): void {
    this.oldSceneId = this.oldFbId = NOWHERE;
    MapManager.visit++;
  }

  /** A monster or pet has died and faded: it leaves the map for good. */
  static bury(unit: VoUnit): void {
    MapManager.curMap?.deleteForever(unit);
  }

  /** In the abyss, the guide arrow of the player turns to this unit. */
  static pointAt(handler: string): void {
    const map = MapManager.curMap;
    if (map?.sceneType === MAIN_TYPE.abyssFuben) map.mainPlayer?.activeArrow(handler);
  }

  static isShowMapNode(shown: boolean): void {
    const container = MapManager.current?.getContainer();
    if (container) container.opacity = shown ? 255 : 0;
  }

  /** Whether a dungeon is entered for its challenge alone. */
  static isChallengeDup(dungeon: number): boolean {
    return CHALLENGES.includes(dungeon);
  }

  // Pushes that come while it loads

  /** True if the push has to wait. */
  static holdBack(systemId: number, subCmdId: number, data: unknown): boolean {
    if (MapManager.loading) MapManager.addPendingEntity(systemId, subCmdId, data);
    return MapManager.loading;
  }
  static addPendingEntity(systemId: number, subCmdId: number, data: unknown): void {
    MapManager.pending.push({ systemId, subCmdId, data, visit: MapManager.visit });
  }
  static flushPendingEntities(): PendingEntity[] {
    return MapManager.pending.splice(0);
  }

  /** Sends the player where the map was tapped. */
  onTouchEndMap(touch: Touch): void {
    const map = MapManager.curMap;
    const player = map?.mainPlayer;
    if (!map || !player || player.isDie() || neighbours.SecretRealmAutoExecuteController.isRunning) return;
    App.showGuide = false;
    player.navTo(placeIn(map.getContainer(), touch));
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
  /** The ways of a run are new each time. If they hold nothing to explore, what was explored elsewhere stays. */
  clearFogOf(kind: MAIN_TYPE): void {
    if (CFG_Scene.getList().some(({ type, need_fog }) => type === kind && need_fog === 1)) this.clearFogItem();
  }
  getFogItemArray(): number[][] {
    return Array.from({ length: FOG_CELLS }, (_, x) =>
      Array.from({ length: FOG_CELLS }, (__, y) => this.getFogItem(x, y)),
    );
  }
}
