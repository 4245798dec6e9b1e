import { App } from '../../App';
import { AppConfig } from '../../AppConfig';
import { CFG_SceneArea, CFG_SceneNpc_Int } from '../../config/autoCFG/ConfigInterface';
import { UnitType } from '../../config/GameDefine';
import { GameEvent } from '../../config/GameEvent';
import { MapEvent } from '../../config/MapEvent';
import { CFG_PropId_Const as Prop } from '../../config/newCfg/core/CFG_PropId_Const';
import { ConditionStd } from '../../config/struct/ConditionStd';
import { Graphics } from '../../engine/components/Graphics';
import { Node } from '../../engine/node/Node';
import type { Point } from '../../engine/node/space';
import { windowSize } from '../../engine/node/windowSize';
import { listen } from '../../engine/touch/listen';
import { framework } from '../../framework/Framework';
import { CameraController } from '../camera/CameraController';
import type { MyPlayer } from '../unit/actor/player/MyPlayer';
import type { Unit } from '../unit/base/Unit';
import { fight } from '../unit/fight/fight';
import { NpcManager } from '../unit/npc/NpcManager';
import { QiPaoType } from '../unit/PlayerType';
import { FightContext } from '../unit/team/FightContext';
import { HeroManager } from '../unit/team/HeroManager';
import { VoDropItem } from '../unit/VoDropItem';
import { VoHero } from '../unit/VoHero';
import { VoMonster } from '../unit/VoMonster';
import { type Drop, DropPicker } from './DropPicker';
import { EntityManager } from './EntityManager';
import { MapAreaType } from './MapDefine';
import { MapEntities } from './MapEntities';
import { MapHelper } from './MapHelper';
import { MapManager } from './MapManager';
import { MapUnitFactory } from './MapUnitFactory';
import { QuadtreeManager } from './quadtree/QuadtreeManager';
import { MapRoadUtils } from './road/MapRoadUtils';
import { ObstacleEdgeUtils } from './road/ObstacleEdgeUtils';
import { PathFindingAgent } from './road/PathFindingAgent';
import { navToFunc } from './teleport';

const REGION_CHECK = 1000;
const TAP_PAUSE = 100;
const SETTLE_TIME = 50;
const NAVIGATION_DELAY = 2000;
/** How much more than the window is kept ready around it. */
const VIEW_MARGIN = 1.5;

/** What a unit does when one of its properties has changed. */
const REFRESH: Partial<Record<number, (unit: Unit) => void>> = {
  [Prop.CREATURE_LEVEL]: (unit) => unit.updateLv(),
  [Prop.CREATURE_HP]: (unit) => unit.refreshHp(),
  [Prop.CREATURE_MAXHP]: (unit) => unit.refreshHp(),
  [Prop.CREATURE_MP]: (unit) => unit.refreshMana(),
  [Prop.CREATURE_WeaponId]: (unit) => unit.updateWeapon(),
  [Prop.DressUpWeapon]: (unit) => unit.updateWeapon(),
  [Prop.CREATURE_STATE]: (unit) => fight.effects.showRoleStateEffect(unit),
  [Prop.TitleId]: (unit) => unit.updateTitle(),
  [Prop.DressUpHead]: (unit) => unit.updateHangings(),
  [Prop.ACTOR_ShieldVal]: (unit) => unit.refreshShield(),
  [Prop.EmblemLevel]: (unit) => unit.updateEmblem(),
};
const NEW_BODY: readonly number[] = [Prop.HeroId, Prop.DressUpHero, Prop.changeModel];
const CARD_REWARDS: readonly number[] = [Prop.LastGetMonthCardRewardTime, Prop.LastForeverCardRewardTime];

/** Everybody on the map, and what the player's steps set off. */
export abstract class MapUnitBase extends MapEntities {
  readonly heroMgr = HeroManager.instance;
  readonly context = new FightContext(this);
  readonly factory = new MapUnitFactory(this);

  readonly monsterList: Unit[] = [];
  readonly bossList: Unit[] = [];
  readonly otherPlayerList: Unit[] = [];
  readonly petList: Unit[] = [];
  readonly fireWallList: Unit[] = [];
  readonly groundAuraList: Unit[] = [];
  private readonly lists: Partial<Record<UnitType, Unit[]>> = {
    [UnitType.Monster]: this.monsterList,
    [UnitType.Hero]: this.otherPlayerList,
    [UnitType.Pet]: this.petList,
    [UnitType.FireWall]: this.fireWallList,
    [UnitType.GroundAura]: this.groundAuraList,
  };
  readonly drops = new DropPicker();

  isInSafeArea = false;
  private lastCell: { readonly x: number; readonly y: number } | null = null;
  private lastStatus = -1;
  private region = 0;
  private heroesAdded = 0;
  private lastTap = 0;
  private readonly onRole = (): void => this.bringHeroes();

  get mainPlayer(): MyPlayer | null {
    return this.heroMgr.mainPlayer;
  }
  get allPlayers(): readonly MyPlayer[] {
    return this.heroMgr.allPlayers;
  }
  get dropItemList(): readonly Drop[] {
    return this.drops.list;
  }

  // Beginning

  /** For testers: where the ground ends. */
  private showEdges(): void {
    const drawing = new Node('edges');
    this.roadLayer.addChild(drawing);
    ObstacleEdgeUtils.showObstacleEdge(drawing.addComponent(Graphics));
  }

  protected onReady(): void {
    const data = this.mapData!;
    EntityManager.instance.init(this);
    App.SoundManager.playMusicByScene(this.sceneId);
    const { width, height, mapWidth, mapHeight, tileWidth, tileHeight } = data;
    PathFindingAgent.instance.init(
      { mapWidth: width, mapHeight: height, tileWidth, tileHeight, columns: mapWidth, rows: mapHeight },
      data.blockedCells,
      AppConfig.isDebug ? () => this.showEdges() : null,
    );
    MapHelper.ground = {
      isPassableByWorldPoint: (x, y) => data.isPassableByWorldPoint(x, y),
      mapWidth,
      mapHeight,
      others: this.otherPlayerList,
      monsters: this.monsterList,
    };
    const { EventManager } = App;
    EventManager.addEventListener(GameEvent.UNIT_DIE, this.onUnitDie, this);
    EventManager.addEventListener(GameEvent.HERO_REBORN_SITU, this.onHeroReborn, this);
    EventManager.addEventListener(GameEvent.CREATE_ROLE_SUCCESS, this.onRole, this);
    EventManager.addEventListener(MapEvent.MAP_ACTIVE, this.awake, this);
    EventManager.addEventListener(GameEvent.OPEN_GAME_END_CREATROLE, this.showUnits, this);
    listen(this.mapLayer.getChildByName('TiledMap')!, 'end', (touch) => {
      const now = Date.now();
      if (now - this.lastTap < TAP_PAUSE) return;
      this.lastTap = now;
      MapManager.instance.onTouchEndMap(touch);
    });
    const place = this.bornPoint ?? this.getSpawnPoint();
    this.heroMgr.guardCenterPos = place;
    this.placeCamera(place);
    this.bringHeroes();
    framework.timer.loop(REGION_CHECK, this, this.checkInRegion);
  }

  getSpawnPoint(): Point {
    return this.mapData!.spawnPoint;
  }
  /** Nobody is seen while the opening of the game plays. */
  private showUnits(shown: boolean): void {
    this.entityLayer.active = shown;
  }

  private placeCamera({ x, y }: Point): void {
    const camera = CameraController.instance;
    if (!camera) return;
    camera.mapSize = this.mapData;
    camera.watch(this.getContainer());
    camera.init(0);
    camera.setZoomValue(this.visionAt({ x, y }));
    camera.setViewToPoint(x, y);
  }

  /** As soon as the server has said who they are. */
  private bringHeroes(): void {
    const { voList } = App.UserController.heroInfo;
    if (!voList.length || !this.mapData) return;
    App.EventManager.removeEventListener(GameEvent.CREATE_ROLE_SUCCESS, this.onRole, this);
    this.reloadMainHero(this.bornPoint ?? this.getSpawnPoint());
    this.onHeroInfo();
  }
  reloadMainHero(place: Point = this.getSpawnPoint()): void {
    this.heroMgr.reloadMainHero(App.UserController.heroInfo.voList, place);
  }

  /** The heroes are known: conditions can be judged. */
  protected onHeroInfo(): void {
    for (const { id } of this.mapData!.listOf('task')) {
      const row = CFG_SceneNpc_Int.getOrNull(id);
      if (row && ConditionStd.checkAllMet(row.condition)) NpcManager.instance.activeTaskNpc(id);
    }
    App.EventManager.emitEvent(GameEvent.NPC_STATE_CHECK);
  }

  // Everybody in his list

  protected override addUnitAfter(unit: Unit): void {
    const { data } = unit;
    const isOwn = data instanceof VoHero && data.isMainPlayer;
    if (isOwn) {
      this.heroMgr.add(unit as MyPlayer);
      App.EventManager.emitEvent(GameEvent.RIDE_STATE_CHANGE);
    } else if (data instanceof VoDropItem) this.drops.add(unit as Unit as Drop);
    else this.lists[unit.unitType]?.push(unit);
    if (data instanceof VoMonster && data.isBoss) this.bossList.push(unit);
    if (data instanceof VoHero && unit.getHp() <= 0) unit.onDead();
    unit.setOpacity();
    if (isOwn) App.EventManager.emitEvent(GameEvent.ACTOR_BUFF_CHANGE, data.handler);
    App.EventManager.emitEvent(GameEvent.ADD_UNIT, unit);
    if (isOwn) this.onHeroAdded();
  }

  protected override removeUnitAfter(unit: Unit): void {
    this.heroMgr.remove(unit);
    this.drops.remove(unit as Unit as Drop);
    for (const list of [...Object.values(this.lists), this.bossList]) {
      const index = list.indexOf(unit);
      if (index >= 0) list.splice(index, 1);
    }
  }

  private onHeroAdded(): void {
    this.heroesAdded++;
    this.heroMgr.updateCameraPosition();
    if (this.heroesAdded === 1) {
      App.EventManager.emitEvent(MapEvent.ENTER_WORLD_SUCCESS);
      this.parser.parseSurface(this);
      framework.timer.once(SETTLE_TIME, this, () => this.lookAtPlayer(), null, false);
      QuadtreeManager.instance.froceUpdate();
    }
    framework.timer.once(NAVIGATION_DELAY, this, () => this.resumeNavigation(), null, false);
    if (this.heroesAdded === this.heroMgr.battleHeroNum) this.heroMgr.showQiPao(QiPaoType.ChangeScene);
  }
  private lookAtPlayer(): void {
    const player = this.mainPlayer;
    if (!player || player.isDie()) return;
    this.heroMgr.guardCenterPos = player.position;
    CameraController.instance?.setViewToPoint(player.node.x, player.node.y);
  }
  private resumeNavigation(): void {
    if (App.navToCfg) navToFunc(App.navToCfg);
  }

  // Death and return

  private onUnitDie(unit: Unit): void {
    const { data } = unit;
    if (!this.heroMgr.allPlayers.includes(unit as MyPlayer)) {
      data.rebornTime = -1;
      this.removeUnitAfter(unit);
    }
    unit.deleteShadow();
    unit.deleteSelected();
    unit.destroyLockTargetComp();
  }

  rebornUnit(unit: Unit): void {
    const { data } = unit;
    if (this.isStopped || !unit.isValidUnit()) return;
    data.rebornTime = 0;
    const list = this.lists[unit.unitType];
    if (!this.heroMgr.allPlayers.includes(unit as MyPlayer) && list && !list.includes(unit)) list.push(unit);
    if (data instanceof VoMonster && data.isBoss && !this.bossList.includes(unit)) this.bossList.push(unit);
    data.reborn();
    unit.reborn();
  }
  private onHeroReborn(): void {
    for (const player of this.allPlayers) this.rebornUnit(player);
  }

  // Changes of properties

  updateProperty(unit: Unit, changes: ReadonlyMap<number, unknown>): void {
    for (const id of changes.keys()) {
      REFRESH[id]?.(unit);
      if (NEW_BODY.includes(id)) this.updateHero(unit);
      if (CARD_REWARDS.includes(id)) App.EventManager.emitEvent(GameEvent.MONTH_CARD_REWARD);
      if (!unit.isMainPlayer()) continue;
      if (id === Prop.WearRideID) App.EventManager.emitEvent(GameEvent.RIDE_STATE_CHANGE);
      if (id === Prop.PrivilegeActiveFlag) unit.skillLearned.initSkillGroup();
    }
  }

  /** He looks different now: he's made anew where he stands. */
  private updateHero(unit: Unit): void {
    const { data } = unit;
    if (data instanceof VoHero) data.updateHero(data.acModel.getHeroId());
    if (unit.isMainPlayer()) return this.reloadMainHero(unit.position);
    data.rebornPosX = unit.position.x;
    data.rebornPosY = unit.position.y;
    data.rebornTime = 0; // who lies dead lies there again
    this.deleteForever(data);
    this.addEntity(data);
  }

  // Each frame

  override update(dt: number): void {
    super.update(dt);
    this.checkZone();
    const camera = CameraController.instance;
    if (camera) {
      const { x, y } = camera.getCenterPosition();
      const [width, height] = [windowSize.width * VIEW_MARGIN, windowSize.height * VIEW_MARGIN];
      QuadtreeManager.instance.update({ x: x - width / 2, y: y - height / 2, width, height });
    }
    this.followHost();
    this.drops.update(this.mainPlayer);
  }

  /** Who dwells in another goes where that one goes. */
  private followHost(): void {
    const player = this.mainPlayer;
    const host = player?.data.isAttachment && this.getEntityByHandle(player.data.attachmentData.handler ?? '');
    if (host && !host.isDie()) player.setPosition(host.position);
  }

  private checkZone(): void {
    const player = this.mainPlayer;
    if (!player?.isValidUnit() || !this.mapData) return;
    const cell = MapRoadUtils.instance.getWorldPointByPixel(player.node.x, player.node.y);
    if (this.lastCell?.x === cell.x && this.lastCell.y === cell.y) return;
    this.lastCell = cell;
    const status = this.mapData.getMapAreaStatusByWorldPoint(cell.x, cell.y);
    if (status === this.lastStatus) return;
    const before = this.lastStatus;
    this.lastStatus = status;
    this.changeZoneStatus(status, before);
  }

  protected changeZoneStatus(status: MapAreaType | -1, _before: MapAreaType | -1): void {
    if (status === MapAreaType.SAFE_AREA) App.EventManager.emitEvent(GameEvent.ENTER_AREA_SAFE);
    else if (status === MapAreaType.OUTSIDE_AREA) App.EventManager.emitEvent(GameEvent.ENTER_AREA_OUTSIDE);
    this.isInSafeArea = status === MapAreaType.SAFE_AREA;
  }

  getEntityIsInSafeArea(unit: Unit): boolean {
    const { x, y } = MapRoadUtils.instance.getWorldPointByPixel(unit.node.x, unit.node.y);
    return this.mapData?.getMapAreaStatusByWorldPoint(x, y) === MapAreaType.SAFE_AREA;
  }

  /** Each region says how near the camera is. */
  private visionAt({ x, y }: Point): number {
    this.region = this.mapData!.getBossGridListByWorldPoint(x, y);
    return CFG_SceneArea.getByKeys(this.config?.area_id ?? 0, this.region)?.vision ?? 1;
  }
  private checkInRegion(): void {
    const player = this.mainPlayer;
    if (!player?.isValidUnit() || !this.mapData) return;
    const before = this.region;
    const vision = this.visionAt(player.node);
    if (this.region !== before) CameraController.instance?.setZoomToValue(vision);
  }

  // Questions

  getOtherPlayerList(): readonly Unit[] {
    return this.otherPlayerList;
  }
  getMonsterByRace(race: number): Unit[] {
    return this.monsterList.filter(({ data }) => data instanceof VoMonster && data.cfgMonster?.race === race);
  }
  getNearest(units: readonly Unit[]): Unit | null {
    const player = this.mainPlayer;
    if (!player) return null;
    let nearest: Unit | null = null;
    for (const unit of units) if (!nearest || unit.getDistance(player) < nearest.getDistance(player)) nearest = unit;
    return nearest;
  }

  // End

  protected onStop(): void {
    framework.timer.clearAll(this);
    App.EventManager.targetOff(this);
    this.heroMgr.clearPlayer();
    fight.letPlayerMove();
    for (const unit of this.units) unit.removeSelf();
    this.forgetEntities();
    NpcManager.instance.clear();
    PathFindingAgent.instance.clear();
    MapRoadUtils.instance.dispose();
    QuadtreeManager.instance.removeAllData();
    MapHelper.ground = null;
    if (CameraController.instance) CameraController.instance.mapSize = null;
    this.context.destroy();
    this.factory.destroy();
    App.ViewManager.closeAll();
  }
}
