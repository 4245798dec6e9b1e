import { UnitType } from '../../config/GameDefine';
import { framework } from '../../framework/Framework';
import type { GameObject } from '../unit/GameObject';
import { VoEntity } from '../unit/VoEntity';

/** The map that shows the records of its scene. It gets all of them again and again, and takes up what it lacks. */
export interface EntityReceiver {
  readonly sceneId: number;
  onEntityUpdate(records: readonly GameObject[]): void;
}

const FRAMES = 3;
const HERO_DELAY = 100;

/** Everything that the server has placed, by scene and handle, whether or not it's drawn. */
export class EntityManager {
  private static made: EntityManager | null = null;
  static get instance(): EntityManager {
    EntityManager.made ??= new EntityManager();
    return EntityManager.made;
  }

  private readonly scenes = new Map<number, Map<string, GameObject>>();
  private receiver: EntityReceiver | null = null;
  private running = false;

  init(receiver: EntityReceiver): void {
    this.receiver = receiver;
  }

  /** The first record of a handle stays. */
  add(record: GameObject, sceneId: number): void {
    let records = this.scenes.get(sceneId);
    if (!records) this.scenes.set(sceneId, (records = new Map()));
    if (!records.has(record.handler)) records.set(record.handler, record);
    // Heroes don't wait for their turn.
    if (record instanceof VoEntity && record.unitType === UnitType.Hero)
      framework.timer.once(HERO_DELAY, this, () => this.onUpdate(), null, false);
    if (this.running) return;
    this.running = true;
    framework.timer.frameLoop(FRAMES, this, this.onUpdate);
  }

  remove(record: GameObject, sceneId: number): void {
    const records = this.scenes.get(sceneId);
    if (records?.get(record.handler) === record) records.delete(record.handler);
    if (records && !records.size) this.rest();
  }

  /** One scene, or all. */
  clear(sceneId?: number): void {
    if (sceneId === undefined) this.scenes.clear();
    else this.scenes.get(sceneId)?.clear();
    this.rest();
  }

  /** A scene that nobody will enter. */
  forget(sceneId: number): void {
    this.scenes.delete(sceneId);
  }

  private rest(): void {
    this.running = false;
    framework.timer.clear(this, this.onUpdate);
  }

  getEntityById(handler: string, sceneId: number): GameObject | null {
    return this.scenes.get(sceneId)?.get(handler) ?? null;
  }
  getEntityList(sceneId: number): GameObject[] {
    return [...(this.scenes.get(sceneId)?.values() ?? [])];
  }
  getEntityListByType(kind: UnitType, sceneId: number): VoEntity[] {
    return this.getEntityList(sceneId).filter(
      (record): record is VoEntity => record instanceof VoEntity && record.unitType === kind,
    );
  }

  private onUpdate(): void {
    if (this.receiver) this.receiver.onEntityUpdate(this.getEntityList(this.receiver.sceneId));
  }

  /** Another player logs in. */
  destroy(): void {
    this.clear();
    framework.timer.clearAll(this);
    this.receiver = null;
  }
}
