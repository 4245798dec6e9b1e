import { EntityManager } from '../../map/EntityManager';
import { MapManager } from '../../map/MapManager';
import { InterfaceNpcBase } from './InterfaceNpcBase';
import type { Npc } from './Npc';
import { NpcShell } from './NpcShell';

const KINDS = ['Home', 'Task', 'Fog', 'Dungeon', 'Teleport', 'CrossTeleport'] as const;
type Kind = (typeof KINDS)[number];
type ById<Answer> = (id: number) => Answer;

/** Each kind has them under its own name: `getTaskNpc`, `addFogNpc`, `isActiveDungeonNpc`. */
type Operations = Record<`get${Kind}Npc`, ById<Npc | undefined>> &
  Record<`has${Kind}Npc`, ById<boolean>> &
  Record<`add${Kind}Npc`, (id: number, npc: Npc) => void> &
  Record<`active${Kind}Npc`, ById<void>> &
  Record<`isActive${Kind}Npc`, ById<boolean>>;

export interface NpcManager extends Readonly<Operations> {}

/** Who stands where on the present map, and what the player may use. */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the constructor makes all operations
export class NpcManager {
  private static _instance: NpcManager | null = null;
  static get instance(): NpcManager {
    NpcManager._instance ??= new NpcManager();
    return NpcManager._instance;
  }

  /** The buildings of the present map, as its file lists them. */
  npcShellLists: NpcShell[] = [];
  TownPortalHome: Npc | null = null;
  TownPortalOutside: Npc | null = null;
  private kinds = makeKinds();

  constructor() {
    const operations: Partial<Record<keyof Operations, unknown>> = {};
    for (const kind of KINDS) {
      operations[`get${kind}Npc`] = (id: number) => this.kinds[kind].get(id);
      operations[`has${kind}Npc`] = (id: number) => !!this.kinds[kind].get(id);
      operations[`add${kind}Npc`] = (id: number, npc: Npc) => this.kinds[kind].add(id, npc);
      operations[`active${kind}Npc`] = (id: number) => this.kinds[kind].active(id);
      operations[`isActive${kind}Npc`] = (id: number) => this.kinds[kind].isActive(id);
    }
    Object.assign(this, operations);
  }

  getAllTaskNpc(): readonly Npc[] {
    return this.kinds.Task.getAll();
  }
  notActiveTaskNpc(id: number): void {
    this.kinds.Task.notActive(id);
  }
  checkTaskNpcStatus(): void {
    this.kinds.Task.checkStatus();
  }
  removeHomeNpc(npc: Npc): void {
    this.kinds.Home.remove(npc);
  }
  /** Homes are buildings of the map. */
  checkHomeNpcStatus(): void {
    for (const shell of this.npcShellLists) shell.refreshState();
  }

  /** They are shown as soon as the map takes them up. */
  createNpcList(sceneId: number): void {
    this.npcShellLists = (MapManager.curMap?.data?.listOf('building') ?? []).map((place) => new NpcShell(place));
    for (const shell of this.npcShellLists) EntityManager.instance.add(shell, sceneId);
  }

  /** Another map begins: everybody goes. */
  clear(): void {
    for (const kind of KINDS) this.kinds[kind].clear();
    this.clearTownPortal();
  }
  clearTownPortal(): void {
    this.TownPortalHome?.removeSelf();
    this.TownPortalOutside?.removeSelf();
    this.TownPortalHome = this.TownPortalOutside = null;
  }

  /** Another player logs in: nothing is open any more. */
  clearData(): void {
    this.npcShellLists = [];
    this.kinds = makeKinds();
  }
}

const makeKinds = (): Record<Kind, InterfaceNpcBase> => ({
  Home: new InterfaceNpcBase(),
  Task: new InterfaceNpcBase(),
  Fog: new InterfaceNpcBase(),
  Dungeon: new InterfaceNpcBase(),
  Teleport: new InterfaceNpcBase(),
  CrossTeleport: new InterfaceNpcBase(),
});
