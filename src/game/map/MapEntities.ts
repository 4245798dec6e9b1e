import { App } from '../../App';
import { UnitType } from '../../config/GameDefine';
import { GameEvent } from '../../config/GameEvent';
import { Component } from '../../engine/node/Component';
import { Logger } from '../../framework/log/Logger';
import type { Unit } from '../unit/base/Unit';
import type { GameObject } from '../unit/GameObject';
import { VoEntity } from '../unit/VoEntity';
import { VoUnit } from '../unit/VoUnit';
import { EntityManager, type EntityReceiver } from './EntityManager';
import { MapBase } from './MapBase';
import type { MapUnitFactory } from './MapUnitFactory';

/** Units that may be made in one frame, and drops that may be taken down: a crowd doesn't stall the game. */
const MADE_PER_FRAME = 6;
const DROPPED_PER_FRAME = 4;
const SORT_SECONDS = 0.5;
const DEEPEST = 32767;

/** Who comes first of those who wait. Heroes never wait. */
const PRIORITY: Partial<Record<UnitType, number>> = { [UnitType.Monster]: 0, [UnitType.Pet]: 0, [UnitType.Tree]: 1 };
const LAST = 2;

/** Calls the map in each frame. */
class Clock extends Component {
  tick: (dt: number) => void = () => {};
  protected override update(dt: number): void {
    this.tick(dt);
  }
}

/** Turns the records of its scene into units, and back. */
export abstract class MapEntities extends MapBase implements EntityReceiver {
  /** By handle. */
  readonly entityMap = new Map<string, Unit>();
  protected abstract readonly factory: MapUnitFactory;

  /** Records that are shown, or will be, by handle. */
  private readonly shown = new Map<string, VoEntity>();
  private readonly waiting: VoEntity[][] = [[], [], []];
  private readonly leaving: Unit[] = [];
  private sinceSort = 0;
  private clock: Clock | null = null;
  private paused = false;

  get units(): Unit[] {
    return [...this.entityMap.values()];
  }
  getEntityByHandle(handler: string): Unit | null {
    return this.entityMap.get(handler) ?? null;
  }
  getEntityList(): GameObject[] {
    return EntityManager.instance.getEntityList(this.sceneId);
  }
  addEntity(record: GameObject): void {
    EntityManager.instance.add(record, this.sceneId);
  }
  removeEntity(record: GameObject): void {
    EntityManager.instance.remove(record, this.sceneId);
  }

  // In

  onEntityUpdate(records: readonly GameObject[]): void {
    for (const record of records) {
      if (!(record instanceof VoEntity)) record.active = true;
      else if (!this.shown.has(record.handler) && isAlive(record)) this.take(record);
    }
  }

  private take(record: VoEntity): void {
    this.shown.set(record.handler, record);
    if (record.unitType === UnitType.Hero) void this.addUnit(record);
    else this.waiting[PRIORITY[record.unitType] ?? LAST]!.push(record);
  }

  private makeWaiting(): void {
    let left = MADE_PER_FRAME;
    for (const queue of this.waiting) {
      while (left && queue.length) {
        const record = queue.shift()!;
        if (!this.isShown(record) || this.entityMap.has(record.handler) || !isAlive(record)) continue;
        void this.addUnit(record);
        left--;
      }
    }
  }

  private async addUnit(record: VoEntity): Promise<void> {
    const unit = await this.factory.create(record as VoUnit);
    if (this.isStopped) return unit?.removeSelf();
    if (!unit) return Logger.error('addUnits 未找到Entity显示对象', record.unitId);
    if (!this.isShown(record)) {
      this.factory.recycle(unit);
      return unit.removeSelf();
    }
    this.entityMap.set(record.handler, unit);
    this.addUnitAfter(unit);
  }
  /** It may have left while its picture was on the way, and even come back as another record. */
  private isShown(record: VoEntity): boolean {
    return this.shown.get(record.handler) === record;
  }

  // Out

  /** The record stays: the unit can come back. */
  removeUnit(record: VoEntity): void {
    if (this.isShown(record)) this.shown.delete(record.handler);
    const unit = this.entityMap.get(record.handler);
    if (!unit || unit.data !== record) return;
    this.entityMap.delete(record.handler);
    this.removeUnitAfter(unit);
    if (record.unitType === UnitType.DropItem) this.leaving.push(unit);
    else this.takeDown(unit);
  }
  private takeDown(unit: Unit): void {
    if (!unit.isValidUnit()) return;
    this.factory.recycle(unit);
    unit.removeSelf();
    App.EventManager.emitEvent(GameEvent.REMOVE_UNIT, unit);
  }

  deleteForever(record: VoEntity): void {
    this.removeEntity(record);
    this.removeUnit(record);
  }
  deleteForeverByHandle(handler: string): void {
    const record = this.shown.get(handler) ?? EntityManager.instance.getEntityById(handler, this.sceneId);
    if (record instanceof VoEntity) this.deleteForever(record);
  }

  protected addUnitAfter(_unit: Unit): void {}
  protected removeUnitAfter(_unit: Unit): void {}

  // Time

  awake(): void {
    if (this.clock || this.isStopped) return;
    this.clock = this.getContainer().addComponent(Clock);
    this.clock.tick = (dt) => {
      if (!this.paused) this.update(dt);
    };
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

  protected update(dt: number): void {
    this.makeWaiting();
    for (const unit of this.leaving.splice(0, DROPPED_PER_FRAME)) this.takeDown(unit);
    this.sinceSort += dt;
    if (this.sinceSort < SORT_SECONDS) return;
    this.sinceSort = 0;
    this.sortByDepth();
  }

  /** Who stands lower on the screen is in front. */
  private sortByDepth(): void {
    for (const node of this.entityLayer.children)
      if (node.active && node.name !== 'map_object')
        node.zIndex = Math.max(-DEEPEST, Math.min(DEEPEST, -Math.round(node.y)));
  }

  protected forgetEntities(): void {
    this.shown.clear();
    this.entityMap.clear();
    for (const queue of this.waiting) queue.length = 0;
    EntityManager.instance.clear(this.sceneId);
  }
}

const isAlive = (record: VoEntity): boolean =>
  !(record instanceof VoUnit) || (record.rebornTime >= 0 && record.rebornTime <= App.TimeManager.serverTimeMs);
