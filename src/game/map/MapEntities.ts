import { App } from '../../App';
import { UnitType } from '../../config/GameDefine';
import { GameEvent } from '../../config/GameEvent';
import { Component } from '../../engine/node/Component';
import type { Node } from '../../engine/node/Node';
import type { Point } from '../../engine/node/space';
import { windowSize } from '../../engine/node/windowSize';
import { framework } from '../../framework/Framework';
import { Logger } from '../../framework/log/Logger';
import { CameraController } from '../camera/CameraController';
import type { Unit } from '../unit/base/Unit';
import type { GameObject } from '../unit/GameObject';
import { HeroManager } from '../unit/team/HeroManager';
import { VoEntity } from '../unit/VoEntity';
import { VoHero } from '../unit/VoHero';
import { VoUnit } from '../unit/VoUnit';
import { Bound } from './Bound';
import { EntityManager, type EntityReceiver } from './EntityManager';
import { MapBase } from './MapBase';
import { MapManager } from './MapManager';
import type { MapUnitFactory } from './MapUnitFactory';

/** Units that may be made in one frame, and drops that may be taken down: a crowd doesn't stall the game. */
const MAX_CREATE_UNITS_PER_FRAME = 6;
const DESTROY_PER_FRAME = 4;
const SORT_SECONDS = 0.5;
const DEEPEST = 32767;
/** How much more than the window is kept ready around it, and at least how many pixels on each side of what it shows. */
const VIEW_MARGIN = 1.5;
const LEAST_MARGIN = 100;

/** Who comes first of those who wait. Heroes never wait. */
const PRIORITY: Partial<Record<UnitType, number>> = { [UnitType.Monster]: 0, [UnitType.Pet]: 0, [UnitType.Tree]: 1 };
const LAST = 2;
/** Frames until the player's own hero is asked for again. Without him the game can't go on. */
const HERO_RETRY = 120;
const RETRY = 180;

/** Calls the map in each frame. */
class Clock extends Component {
  tick: (dt: number) => void = () => {};
  protected override update(dt: number): void {
    this.tick(dt);
  }
}

/** Turns the records of its scene into units, and back. */
export abstract class MapEntities extends MapBase implements EntityReceiver {
  readonly heroMgr = HeroManager.instance;
  /** By handle. */
  readonly entityMap = new Map<string, Unit>();
  /** What is kept ready around the window, and around the player's heroes. */
  readonly cameraViewPort = new Bound();
  readonly teamViewPort = new Bound();
  abstract readonly factory: MapUnitFactory;

  /** Records that are shown, or will be, by handle. */
  private readonly shown = new Map<string, VoEntity>();
  private readonly waiting: VoEntity[][] = [[], [], []];
  private readonly leaving: Unit[] = [];
  private readonly team: Point = { x: 0, y: 0 };
  private sinceSort = 0;
  private clock: Clock | null = null;
  private paused = false;

  get units(): Unit[] {
    return [...this.entityMap.values()];
  }
  getEntityByHandle(handler: string): Unit | null {
    return this.entityMap.get(handler) ?? null;
  }
  getEntityList(): readonly GameObject[] {
    return EntityManager.instance.getEntityList(this.sceneId) ?? [];
  }
  getEntityListByType(kind: UnitType): VoEntity[] {
    return EntityManager.instance.getEntityListByType(kind, this.sceneId);
  }
  addEntity(record: GameObject): void {
    EntityManager.instance.add(record, this.sceneId);
  }
  removeEntity(record: GameObject): void {
    EntityManager.instance.remove(record, this.sceneId);
  }
  /** Somebody has gone on before he was drawn: he appears where he went. The player's own heroes aren't led. */
  moveRecord(handler: string, { x, y }: Point): void {
    const record = EntityManager.instance.getEntityById(handler, this.sceneId);
    if (!(record instanceof VoUnit) || (record instanceof VoHero && record.isMainPlayer)) return;
    record.rebornPosX = x;
    record.rebornPosY = y;
  }

  // In

  protected override initMap(): void {
    const { width, height } = this.data!;
    EntityManager.instance.initSize(width, height, this);
  }

  onEntityUpdate(removed: readonly GameObject[], records: readonly GameObject[]): void {
    for (const record of removed) {
      if (!(record instanceof VoEntity)) record.active = false;
      else if (record.unitType !== UnitType.Hero) this.removeUnit(record);
    }
    for (const record of records) {
      if (!(record instanceof VoEntity)) record.active = true;
      else this.scheduleAddUnit(record);
    }
  }

  /** The dead wait for their time. */
  checkAlive(record: VoEntity): boolean {
    if (!(record instanceof VoUnit)) return true;
    return record.rebornTime >= 0 && record.rebornTime <= App.TimeManager.serverTimeMs;
  }

  scheduleAddUnit(record: VoEntity): void {
    if (this.shown.has(record.handler) || !this.checkAlive(record)) return;
    this.shown.set(record.handler, record);
    if (record.unitType === UnitType.Hero) void this.addUnit(record);
    else this.waiting[PRIORITY[record.unitType] ?? LAST]!.push(record);
  }

  private _flushPendingCreateUnits(): void {
    let left = MAX_CREATE_UNITS_PER_FRAME;
    for (const queue of this.waiting) {
      while (left && queue.length) {
        const record = queue.shift()!;
        if (!this.isShown(record) || this.entityMap.has(record.handler) || !this.checkAlive(record)) continue;
        void this.addUnit(record);
        left--;
      }
    }
  }

  private async addUnit(record: VoEntity): Promise<void> {
    const unit = await this.factory.createAsync(record as VoUnit);
    if (this.isStopped) return unit?.removeSelf();
    if (!unit) {
      Logger.error('addUnits 未找到Entity显示对象', record.unitId);
      // Unseen, an enemy would still strike.
      const isOwn = record instanceof VoHero && record.isMainPlayer;
      framework.timer.frameOnce(isOwn ? HERO_RETRY : RETRY, this, () => void this.unlist(record), null, false);
      return;
    }
    if (this.isShown(record)) {
      this.keep(unit);
      return this.addUnitAfter(unit, record);
    }
    unit.removeSelf();
    this.removeUnitAfter(unit, record);
    Logger.log('加载完时，已经被删除了', record.unitId);
  }
  /** Its record has this unit from now on. */
  protected keep(unit: Unit): void {
    this.shown.set(unit.data.handler, unit.data);
    this.entityMap.set(unit.data.handler, unit);
  }
  /** It may have left while its picture was on the way, and even come back as another record. */
  private isShown(record: VoEntity): boolean {
    return this.shown.get(record.handler) === record;
  }
  /** The registry's next list may bring it back. */
  private unlist(record: VoEntity): boolean {
    return this.isShown(record) && this.shown.delete(record.handler);
  }

  // Out

  /** The record stays: the unit can come back. */
  removeUnit(record: VoEntity): void {
    const wasShown = this.unlist(record);
    const unit = this.entityMap.get(record.handler);
    if (unit?.data !== record) {
      if (!wasShown) Logger.log('removeUnits 未找到Entity显示对象', record.unitId);
      return;
    }
    this.entityMap.delete(record.handler);
    this.removeUnitAfter(unit, record);
    if (record.unitType === UnitType.DropItem) this.leaving.push(unit);
    else this.takeDown(unit);
  }
  private processPendingDestroy(): void {
    if (this.leaving.length) for (const unit of this.leaving.splice(0, DESTROY_PER_FRAME)) this.takeDown(unit);
  }
  private takeDown(unit: Unit): void {
    if (!unit.isValidUnit()) return;
    unit.removeSelf();
    App.EventManager.emitEvent(GameEvent.REMOVE_UNIT, unit);
  }

  deleteForever(record: VoEntity): void {
    this.removeEntity(record);
    this.removeUnit(record);
  }
  /** Also somebody whom nobody has seen yet, or who was filed for the scene that the player is on his way to. */
  deleteForeverByHandle(handler: string): void {
    const filed = (sceneId: number): GameObject | null => EntityManager.instance.getEntityById(handler, sceneId);
    const record = this.shown.get(handler) ?? filed(this.sceneId) ?? filed(MapManager.mainMapId);
    if (record instanceof VoEntity) this.deleteForever(record);
  }

  protected abstract addUnitAfter(unit: Unit, record: VoEntity): void;
  protected abstract removeUnitAfter(unit: Unit, record: VoEntity): void;

  // Time

  protected get isAsleep(): boolean {
    return !this.clock;
  }
  awake(): void {
    if (this.clock || this.isStopped) return;
    this.clock = this.getContainer().addComponent(Clock);
    this.clock.tick = (dt) => {
      if (!this.paused) this.update(dt);
    };
  }
  sleep(): void {
    this.clock?.destroy();
    this.clock = null;
  }
  pause(): void {
    this.paused = true;
  }
  resume(): void {
    this.paused = false;
  }
  /** Units hold still as well. */
  isPause(): boolean {
    return this.paused;
  }

  update(dt: number): void {
    this._flushPendingCreateUnits();
    this.processPendingDestroy();
    this.moveViewPorts();
    this.sinceSort += dt;
    if (this.sinceSort < SORT_SECONDS) return;
    this.sinceSort = 0;
    this.sortByDepth();
  }

  private moveViewPorts(): void {
    const { instance } = EntityManager;
    this.heroMgr.getTeamCenterPoint(this.team);
    this.teamViewPort.centre(this.team.x, this.team.y);
    instance.setTeamBound(this.teamViewPort);
    this.aimViewPort();
    instance.setCameraBound(this.cameraViewPort);
  }
  /** At what the camera sees, and a little more. */
  protected aimViewPort(): void {
    const view = CameraController.instance?.view;
    if (!view) return;
    this.cameraViewPort.width = Math.max(windowSize.width * VIEW_MARGIN, view.width + 2 * LEAST_MARGIN);
    this.cameraViewPort.height = Math.max(windowSize.height * VIEW_MARGIN, view.height + 2 * LEAST_MARGIN);
    this.cameraViewPort.centre(view.x + view.width / 2, view.y + view.height / 2);
  }

  /** Who stands lower on the screen is in front. */
  private sortByDepth(): void {
    for (const node of this.entityLayer.children)
      if (node.active && node.name !== 'map_object')
        node.zIndex = Math.max(-DEEPEST, Math.min(DEEPEST, -Math.round(node.y)));
  }
  /** From the back to the front. */
  sortAllEntitys(nodes: Node[]): Node[] {
    return nodes.sort((a, b) => b.y - a.y);
  }

  /** Everybody who was there, or on his way. */
  protected forgetEntities(): void {
    this.shown.clear();
    this.entityMap.clear();
    for (const queue of this.waiting) queue.length = 0;
    for (const unit of this.leaving.splice(0)) unit.removeSelf();
  }
}
