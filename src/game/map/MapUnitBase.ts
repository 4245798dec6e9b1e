/*
 * Carries a scene from its start to its end. initMap sets up path finding, events, heroes and
 * camera in an order in which later steps use what earlier ones have set, and onStop takes all
 * this down. The heroes may not be known at the start, so their spawn place and the tasks that
 * need them are held until an event brings them; the first hero added then completes the entry. In
 * between, this code handles rebirth, changed looks, and the NPCs, teleports and fog that open up
 * for the player.
 */
import { App } from '../../App';
import { AppConfig } from '../../AppConfig';
import { CFG_SceneFog_Int, CFG_SceneNpc_Int } from '../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../config/GameEvent';
import { MapEvent } from '../../config/MapEvent';
import { ConditionStd } from '../../config/struct/ConditionStd';
import { Graphics } from '../../engine/components/Graphics';
import { Node } from '../../engine/node/Node';
import type { Point } from '../../engine/node/space';
import { PhysicsOutlines } from '../../engine/physics/PhysicsOutlines';
import { listen, type Touch } from '../../engine/touch/listen';
import { framework } from '../../framework/Framework';
import { Logger } from '../../framework/log/Logger';
import { SoundId, SoundType } from '../../manager/sound/SoundId';
import { CameraController } from '../camera/CameraController';
import type { Unit } from '../unit/base/Unit';
import { fight } from '../unit/fight/fight';
import { NpcManager } from '../unit/npc/NpcManager';
import { Player_Init_data, QiPaoType } from '../unit/PlayerType';
import { FightContext } from '../unit/team/FightContext';
import { VoHero } from '../unit/VoHero';
import { createFogAreas } from './fogAreas';
import { FogNodePool, fogAreaName } from './hideMap/FogNodePool';
import { MapHelper } from './MapHelper';
import { MapManager } from './MapManager';
import { MapSteps } from './MapSteps';
import { MapUnitFactory } from './MapUnitFactory';
import { QuadtreeManager } from './quadtree/QuadtreeManager';
import { refreshUnit } from './refreshUnit';
import { ObstacleEdgeUtils } from './road/ObstacleEdgeUtils';
import { PathFindingAgent } from './road/PathFindingAgent';
import { navToFunc } from './teleport';

const REGION_CHECK = 1000;
/**
 * In milliseconds, as it's compared with the difference of two Date.now() values.
 */
const TAP_PAUSE = 100;
const SETTLE_TIME = 50;
const NAVIGATION_DELAY = 2000;

/** How a visit to a scene begins and ends, and what the player opens on it. */
export abstract class MapUnitBase extends MapSteps {
  /**
   * The factory reads this context from the map whenever it places a unit. onStop destroys both.
   */
  readonly context = new FightContext(this);
  readonly factory = new MapUnitFactory(this);
  protected readonly offsetHeight: number = 0;

  private lastTap = 0;

  /** Until the server has said who the player's heroes are. */
  private pendingSpawnPoint: Point | null = null;
  /**
   * They run in the order in which they came; onStop drops those that still wait.
   */
  private postHeroInfoTasks: (() => void)[] = [];

  // Beginning

  protected override initBGM(): void {
    App.SoundManager.playMusicByScene(this.sceneId);
  }

  protected override initMap(): void {
    super.initMap();
    this.clearMapData();
    this.initPathFinding();
    if (AppConfig.isDebug) this.skillTopLayer.addChild(new Node('physics')).addComponent(PhysicsOutlines);
    // The listener for MAP_ACTIVE is added only in the next step, so a map that is already marked
    // awake is woken here.
    if (this.isAwake) this.awake();
    this.addEvent();
    const place = this.bornPoint ?? this.getSpawnPoint();
    // A centre set earlier is kept. initCamera reads this field without a check, so it must be
    // filled before that call.
    this.guardCenterPos ??= place;
    this.prepareMainHero(place);
    this.initCamera();
    // When the heroes are still awaited, onHeroInfo loads them first and then runs this task, so
    // the conditions of the NPCs are judged with the heroes known.
    this.runAfterHeroInfo(() => this.requestNPCData());
    framework.timer.loop(REGION_CHECK, this, this.checkInRegion);
  }

  protected initPathFinding(): void {
    const data = this.data!;
    const { width, height, mapWidth, mapHeight, tileWidth, tileHeight } = data;
    // The names shift here: the data's width and height go in as the size of the map, its mapWidth
    // and mapHeight as columns and rows.
    PathFindingAgent.instance.init(
      { mapWidth: width, mapHeight: height, tileWidth, tileHeight, columns: mapWidth, rows: mapHeight },
      data.blockedCells,
      () => {
        if (AppConfig.isDebug) this.showEdges();
        createFogAreas(this.fogLayer, data);
      },
    );
    // The two lists go in as they are, not copied, so whoever asks sees who is in them at that
    // moment.
    MapHelper.ground = {
      isPassableByWorldPoint: (x, y) => data.isPassableByWorldPoint(x, y),
      mapWidth,
      mapHeight,
      others: this.otherPlayerList,
      monsters: this.monsterList,
    };
    QuadtreeManager.instance.froceUpdate();
  }
  /** For testers: where the ground ends. */
  private showEdges(): void {
    // unlockFog sets up path finding again, so the earlier drawing has to go or two would lie on
    // top of each other.
    this.roadLayer.getChildByName('edges')?.destroy();
    ObstacleEdgeUtils.showObstacleEdge(this.roadLayer.addChild(new Node('edges')).addComponent(Graphics));
  }

  getSpawnPoint(): Point {
    return this.data!.spawnPoint;
  }
  getRebornPoint(): Point {
    return this.data!.rebornPoint;
  }

  protected addEvent(): void {
    const { EventManager } = App;
    EventManager.addEventListener(GameEvent.UNIT_DIE, this.onUnitDie, this);
    EventManager.addEventListener(GameEvent.HERO_REBORN_SITU, this.onHeroRebornSitu, this);
    EventManager.addEventListener(GameEvent.HERO_REBORN_SAFE, this.onHeroRebornSafe, this);
    EventManager.addEventListener(MapEvent.MAP_ACTIVE, this.awake, this);
    EventManager.addEventListener(GameEvent.OPEN_GAME_END_CREATROLE, this.showUnits, this);
    EventManager.addEventListener(GameEvent.APP_RESUME, this.catchUp, this);
    listen(this.mapLayer.getChildByName('TiledMap')!, 'end', this.onTouchMap, { target: this });
  }
  protected removeEvent(): void {
    // Works by target, so a listener for CREATE_ROLE_SUCCESS that is still waiting for heroes goes
    // as well.
    App.EventManager.targetOff(this);
  }

  /** Nobody is seen while the opening of the game plays. */
  private showUnits(shown: boolean): void {
    this.entityLayer.active = shown;
  }
  /** Nobody has moved while the game lay in the background: each is where the server has sent him last. */
  private catchUp(): void {
    for (const unit of this.units) {
      if (!unit.isServerMoving()) continue;
      // Stopped before he is put down, or the walk in progress could carry him off that place
      // again.
      unit.stopServerMovement();
      unit.setPosition({ x: unit.data.rebornPosX, y: unit.data.rebornPosY });
    }
  }
  private onTouchMap(touch: Touch): void {
    const now = Date.now();
    // A dropped tap doesn't move lastTap. Of taps at 1000, 1060 and 1120 the second is dropped,
    // and the third passes because it's 120 after the first.
    if (now - this.lastTap < TAP_PAUSE) return;
    this.lastTap = now;
    MapManager.instance.onTouchEndMap(touch);
  }

  protected initCamera(): void {
    const { x, y } = this.guardCenterPos!;
    // The sight range counts from the centre to each side, hence twice. It's set before the camera
    // is looked for, so it holds without a camera too.
    this.teamViewPort.width = this.teamViewPort.height = 2 * Player_Init_data.TeamSightRange;
    const camera = CameraController.instance;
    if (!camera) return;
    camera.mapSize = this.data;
    camera.watch(this.getContainer());
    camera.init(this.offsetHeight);
    // Comes last, when the camera already has the size of the map and the container to watch.
    camera.setViewToPoint(x, y);
  }

  // The player's heroes

  private get hasHeroInfo(): boolean {
    return !!App.UserController.heroInfo.voList.length;
  }

  prepareMainHero(place: Point = this.getSpawnPoint()): void {
    this.reloadMainHero(place);
  }
  /** Others take their places. */
  reloadMainHero(place: Point = this.getSpawnPoint()): void {
    if (this.hasHeroInfo) return this.heroMgr.reloadMainHero(App.UserController.heroInfo.voList, place);
    // Only the latest place is kept: a second call before the heroes are known replaces the first.
    this.pendingSpawnPoint = place;
    this.awaitHeroInfo();
  }

  /** Conditions can be judged only when the heroes are known. */
  runAfterHeroInfo(task: () => void): void {
    // With the heroes known the task runs within this call, and an error in it reaches the caller.
    // Tasks that had to wait are caught in onHeroInfo instead.
    if (this.hasHeroInfo) return task();
    this.postHeroInfoTasks.push(task);
    this.awaitHeroInfo();
  }
  private awaitHeroInfo(): void {
    App.EventManager.addEventListener(GameEvent.CREATE_ROLE_SUCCESS, this.onHeroInfo, this);
  }
  private onHeroInfo(): void {
    // The event may come while the list is still empty. The listener then stays for the next one.
    if (!this.hasHeroInfo) return;
    App.EventManager.removeEventListener(GameEvent.CREATE_ROLE_SUCCESS, this.onHeroInfo, this);
    // If only tasks were waiting, no place was stored and the map's own spawn point is taken.
    this.reloadMainHero(this.pendingSpawnPoint ?? this.getSpawnPoint());
    this.pendingSpawnPoint = null;
    // splice(0) empties the list before the first task starts, so none can run twice. One that
    // throws is logged and the rest still run.
    for (const task of this.postHeroInfoTasks.splice(0)) {
      try {
        task();
      } catch (error) {
        Logger.error('[MapUnitBase] runAfterHeroInfo task error:', error);
      }
    }
  }

  protected override onHeroAdded(): void {
    this.addedHeroCount++;
    this.heroMgr.updateCameraPosition();
    // What belongs to the entry as a whole hangs on the first hero counted: the surface, the
    // locks, the camera and the quadtree. Heroes who follow skip it.
    if (this.addedHeroCount === 1) {
      App.EventManager.emitEvent(MapEvent.ENTER_WORLD_SUCCESS);
      this.parser.parseSurface(this);
      fight.lock.clearStrongLockTarget();
      fight.lock.clearWeakLockTarget();
      this.adjustCameraToMainPlayer();
      QuadtreeManager.instance.froceUpdate();
      this.lookAround();
    }
    // navToCfg is read when the time is up, not now, so a goal set or withdrawn in the meantime
    // counts.
    framework.timer.once(NAVIGATION_DELAY, this, () => App.navToCfg && navToFunc(App.navToCfg), null, false);
    if (this.addedHeroCount === this.heroMgr.battleHeroNum) this.heroMgr.showQiPao(QiPaoType.ChangeScene);
  }

  /** Behind its cover the map sleeps. Still, what stands around the hero is there when the cover goes. */
  private readonly lookAround = (): void => {
    if (!this.isAsleep) return;
    this.aimViewPort();
    QuadtreeManager.instance.update(this.cameraViewPort);
    // Books itself again for the next frame and ends of its own accord once isAsleep is false.
    framework.timer.frameOnce(1, this, this.lookAround, null, false);
  };

  adjustCameraToMainPlayer(): void {
    framework.timer.once(SETTLE_TIME, this, () => {
      // Read after the wait and not before, as the player may have been replaced or have died by
      // then.
      const player = this.mainPlayer;
      if (!player || player.isDie()) return;
      this.guardCenterPos = player.position;
      CameraController.instance?.setViewToPoint(player.node.x, player.node.y);
    });
  }

  private onHeroRebornSitu(): void {
    for (const player of this.allPlayers) this.rebornUnit(player);
  }
  /** They come back where it's safe, around their leader. */
  private onHeroRebornSafe(): void {
    const player = this.mainPlayer;
    if (!player) return;
    const place = this.getRebornPoint();
    this.guardCenterPos = place;
    // One place for each player. Should the list be shorter, the rest stand on the centre itself.
    const places = MapHelper.getHeroPositionList(place, this.allPlayers.length);
    this.allPlayers.forEach((hero, i) => {
      hero.setPosition(places[i] ?? place);
      this.rebornUnit(hero);
    });
    player.stopMove(true);
    // checkZone speaks up only when the kind of area changes, so it would stay silent if the last
    // change had already led into a safe area.
    App.EventManager.emitEvent(GameEvent.ENTER_AREA_SAFE);
    CameraController.instance?.setTarget(player.node);
    CameraController.instance?.setViewToPoint(place.x, place.y);
  }

  // Changes of properties

  updateProperty(unit: Unit, changes: ReadonlyMap<number, unknown>): void {
    refreshUnit(unit, changes, (changed) => this.updateHero(changed));
  }

  /** He looks different now: he's made anew where he stands. */
  updateHero(unit: Unit): void {
    const { data, position } = unit;
    if (data instanceof VoHero) data.updateHero(data.acModel.getHeroId());
    if (unit.isMainPlayer()) return this.reloadMainHero(position);
    // The factory puts a new figure at the reborn place of its record. So that place is set to
    // where he stands before the record is taken off the map and added again.
    data.rebornPosX = position.x;
    data.rebornPosY = position.y;
    data.rebornTime = 0; // who lies dead lies there again
    this.deleteForever(data);
    this.addEntity(data);
  }

  // What the player has opened

  requestNPCData(): void {
    for (const { id } of this.data?.listOf('task') ?? []) {
      const row = CFG_SceneNpc_Int.getOrNull(id);
      // An id without a row is passed over, and one whose condition isn't met stays inactive.
      if (row && ConditionStd.checkAllMet(row.condition)) NpcManager.instance.activeTaskNpc(id);
    }
    App.EventManager.emitEvent(GameEvent.NPC_STATE_CHECK);
  }
  createTaskNpc(): Promise<void> {
    return this.factory.createTaskNpc();
  }
  unlockTelePort(id: number): void {
    // An id that this map doesn't have is ignored, here as in the two methods that follow.
    if (this.data?.find('teleport', id)) NpcManager.instance.activeTeleportNpc(id);
  }
  unlockCrossTelePort(id: number): void {
    if (this.data?.find('crossTeleport', id)) NpcManager.instance.activeCrossTeleportNpc(id);
  }

  /** The ground under the fog can be walked on from now on. */
  unlockFog(fogId: number): void {
    if (!this.data?.fogAreas.has(fogId)) return;
    App.SoundManager.playEffect(SoundId.MIWU, SoundType.COMMON);
    FogNodePool.instance.clearFogLayer(fogId);
    const cover = this.fogLayer.getChildByName(fogAreaName(fogId));
    if (cover) cover.active = false;
    NpcManager.instance.activeFogNpc(fogId);
    this.calcMapAreaStatus();
    // The path finder was given the blocked cells when the map began, so they have to be handed
    // over again. The same call also renews MapHelper.ground and the fog areas.
    this.initPathFinding();
    this.parseRigidBodyEdgeFog();
    this.cameraViewPortUpdateFlag = true;
    // Goes through the rows of all fogs, not just the one that was opened, and passes over those
    // that have no NPC.
    for (const row of CFG_SceneFog_Int.getList()) NpcManager.instance.getFogNpc(row.fogId)?.checkState();
  }

  // End

  protected override onStop(): void {
    this.sleep();
    this.removeEvent();
    // With the listeners gone and both fields emptied, heroes who become known later set nothing
    // off on a stopped map.
    this.postHeroInfoTasks = [];
    this.pendingSpawnPoint = null;
    this.clearMapData();
    PathFindingAgent.instance.clear();
    QuadtreeManager.instance.removeAllData();
    this.context.destroy();
    this.factory.destroy();
    super.onStop();
    MapHelper.ground = null;
    if (CameraController.instance) CameraController.instance.mapSize = null;
  }
}
