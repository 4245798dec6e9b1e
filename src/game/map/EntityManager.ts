import { UnitType } from '../../config/GameDefine';
import { framework } from '../../framework/Framework';
import type { GameObject } from '../unit/GameObject';
import { VoEntity } from '../unit/VoEntity';
import { Bound } from './Bound';

/** The map that shows the records of its scene. It gets all of them again and again, and takes up what it lacks. */
export interface EntityReceiver {
  readonly sceneId: number;
  onEntityUpdate(removed: readonly GameObject[], records: readonly GameObject[]): void;
}

/** What the server has placed in a scene. */
interface Scene {
  /** In the order in which it came. */
  readonly list: GameObject[];
  readonly byHandle: Map<string, GameObject>;
}

const FRAMES = 3;
const HERO_DELAY = 100;
const NOTHING: readonly GameObject[] = [];

/** Everything that the server has placed, by scene and handle, whether or not it's drawn. */
export class EntityManager {
  private static made: EntityManager | null = null;
  static get instance(): EntityManager {
    EntityManager.made ??= new EntityManager();
    return EntityManager.made;
  }

  /** What the camera sees, and the player's heroes: the map tells in each frame. */
  readonly cameraBound = new Bound();
  readonly teamBound = new Bound();

  private readonly scenes = new Map<number, Scene>();
  private callback: EntityReceiver | null = null;
  private running = false;

  init(_range: unknown, receiver: EntityReceiver): void {
    this.callback = receiver;
  }
  initSize(_width: number, _height: number, receiver: EntityReceiver): void {
    this.callback = receiver;
  }

  /** The first record of a handle stays. */
  add(record: GameObject, sceneId: number): void {
    let scene = this.scenes.get(sceneId);
    if (!scene) this.scenes.set(sceneId, (scene = { list: [], byHandle: new Map() }));
    if (!scene.byHandle.has(record.handler)) {
      scene.list.push(record);
      scene.byHandle.set(record.handler, record);
    }
    // Heroes don't wait for their turn.
    if (record instanceof VoEntity && record.unitType === UnitType.Hero)
      framework.timer.once(HERO_DELAY, this, () => this.onUpdate(), null, false);
    if (this.running) return;
    this.running = true;
    framework.timer.frameLoop(FRAMES, this, this.onUpdate);
  }

  /** A record that isn't there leaves the one that has its handle. */
  remove(record: GameObject, sceneId: number): void {
    const scene = this.scenes.get(sceneId);
    if (!scene) return;
    if (scene.byHandle.get(record.handler) === record) {
      scene.byHandle.delete(record.handler);
      scene.list.splice(scene.list.indexOf(record), 1);
    }
    if (!scene.list.length) this.rest();
  }

  /** One scene, or all. */
  clear(sceneId?: number): void {
    if (sceneId === undefined) this.scenes.clear();
    else {
      const scene = this.scenes.get(sceneId);
      scene?.list.splice(0);
      scene?.byHandle.clear();
    }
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
    return this.scenes.get(sceneId)?.byHandle.get(handler) ?? null;
  }
  /** It goes on changing. Nothing for a scene that never had anybody. */
  getEntityList(sceneId: number): readonly GameObject[] | undefined {
    return this.scenes.get(sceneId)?.list;
  }
  getEntityListByType(kind: UnitType, sceneId: number): VoEntity[] {
    return (this.getEntityList(sceneId) ?? NOTHING).filter(
      (record): record is VoEntity => record instanceof VoEntity && record.unitType === kind,
    );
  }

  onUpdate(): void {
    this.callback?.onEntityUpdate(NOTHING, this.getEntityList(this.callback.sceneId) ?? NOTHING);
  }

  setCameraBound(bound: Bound): void {
    this.cameraBound.copy(bound);
  }
  setTeamBound(bound: Bound): void {
    this.teamBound.copy(bound);
  }
  equipBound(inner: Bound, outer: Bound): boolean {
    return outer.contains(inner);
  }

  /** Another player logs in: the next use makes a new one. */
  destroy(): void {
    this.clear();
    framework.timer.clearAll(this);
    this.callback = null;
    if (EntityManager.made === this) EntityManager.made = null;
  }
}
