/*
 * Keeps one registry per kind of NPC for the present map, the shells of its buildings and the two
 * town portals. Nearly all members pass their id straight on to the registry of their kind.
 * createNpcList turns the building places of the map into shells and hands them to EntityManager,
 * and checkHomeNpcStatus later asks those shells to look at their state again. clear empties the
 * registries in place, while clearData puts new ones in their stead.
 */
import { EntityManager } from '../../map/EntityManager';
import { MapManager } from '../../map/MapManager';
import { InterfaceNpcBase } from './InterfaceNpcBase';
import type { Npc } from './Npc';
import { NpcShell } from './NpcShell';

/** Who stands where on the present map, and what the player may use. */
export class NpcManager {
  /**
   * Made on first use and not while the module loads, because the field initialiser of kinds calls
   * makeKinds, a const that is defined below the class.
   */
  private static _instance: NpcManager | null = null;
  static get instance(): NpcManager {
    NpcManager._instance ??= new NpcManager();
    return NpcManager._instance;
  }

  /** The buildings of the present map, as its file lists them. */
  npcShellLists: NpcShell[] = [];
  /**
   * Either portal may be null. clearTownPortal takes both off and resets them together.
   */
  TownPortalHome: Npc | null = null;
  TownPortalOutside: Npc | null = null;
  /**
   * Replaced as a whole by clearData. The members below read this field at each call, so even a
   * stored reference to one of them reaches the new registries.
   */
  private kinds = makeKinds();

  // By kind

  readonly getHomeNpc = (id: number): Npc | undefined => this.kinds.Home.get(id);
  /**
   * Looks among the Home kind only; the other kinds have a check of their own.
   */
  readonly hasNpc = (id: number): boolean => !!this.kinds.Home.get(id);
  readonly addHomeNpc = (id: number, npc: Npc): void => this.kinds.Home.add(id, npc);
  readonly activeHomeNpc = (id: number): void => this.kinds.Home.active(id);
  readonly isActiveHomeNpc = (id: number): boolean => this.kinds.Home.isActive(id);

  readonly getTaskNpc = (id: number): Npc | undefined => this.kinds.Task.get(id);
  readonly hasTaskNpc = (id: number): boolean => !!this.kinds.Task.get(id);
  readonly addTaskNpc = (id: number, npc: Npc): void => this.kinds.Task.add(id, npc);
  readonly activeTaskNpc = (id: number): void => this.kinds.Task.active(id);
  readonly isActiveTaskNpc = (id: number): boolean => this.kinds.Task.isActive(id);

  readonly getFogNpc = (id: number): Npc | undefined => this.kinds.Fog.get(id);
  readonly hasFogNpc = (id: number): boolean => !!this.kinds.Fog.get(id);
  readonly addFogNpc = (id: number, npc: Npc): void => this.kinds.Fog.add(id, npc);
  readonly activeFogNpc = (id: number): void => this.kinds.Fog.active(id);
  readonly isActiveFogNpc = (id: number): boolean => this.kinds.Fog.isActive(id);

  readonly getDungeonNpc = (id: number): Npc | undefined => this.kinds.Dungeon.get(id);
  readonly hasDungeonNpc = (id: number): boolean => !!this.kinds.Dungeon.get(id);
  readonly addDungeonNpc = (id: number, npc: Npc): void => this.kinds.Dungeon.add(id, npc);
  readonly activeDungeonNpc = (id: number): void => this.kinds.Dungeon.active(id);
  readonly isActiveDungeonNpc = (id: number): boolean => this.kinds.Dungeon.isActive(id);

  readonly getTeleportNpc = (id: number): Npc | undefined => this.kinds.Teleport.get(id);
  readonly hasTeleportNpc = (id: number): boolean => !!this.kinds.Teleport.get(id);
  readonly addTeleportNpc = (id: number, npc: Npc): void => this.kinds.Teleport.add(id, npc);
  readonly activeTeleportNpc = (id: number): void => this.kinds.Teleport.active(id);
  readonly isActiveTeleportNpc = (id: number): boolean => this.kinds.Teleport.isActive(id);

  readonly getCrossTeleportNpc = (id: number): Npc | undefined => this.kinds.CrossTeleport.get(id);
  readonly hasCrossTeleportNpc = (id: number): boolean => !!this.kinds.CrossTeleport.get(id);
  readonly addCrossTeleportNpc = (id: number, npc: Npc): void => this.kinds.CrossTeleport.add(id, npc);
  readonly activeCrossTeleportNpc = (id: number): void => this.kinds.CrossTeleport.active(id);
  readonly isActiveCrossTeleportNpc = (id: number): boolean => this.kinds.CrossTeleport.isActive(id);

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
    // A shell without a skin passes over this. It does its own check one second after the skin has
    // come.
    for (const shell of this.npcShellLists) shell.refreshState();
  }

  /** They are shown as soon as the map takes them up. */
  createNpcList(sceneId: number): void {
    // The former list is replaced. Without a current map or its data the list is empty, and
    // nothing is added.
    this.npcShellLists = (MapManager.curMap?.data?.listOf('building') ?? []).map((place) => new NpcShell(place));
    for (const shell of this.npcShellLists) EntityManager.instance.add(shell, sceneId);
  }

  /** Another map begins: everybody goes. */
  clear(): void {
    // npcShellLists isn't touched here: createNpcList replaces it and clearData empties it.
    for (const kind of Object.values(this.kinds)) kind.clear();
    this.clearTownPortal();
  }
  clearTownPortal(): void {
    this.TownPortalHome?.removeSelf();
    this.TownPortalOutside?.removeSelf();
    // Both are set to null after their removal, so a second call finds nothing to remove.
    this.TownPortalHome = this.TownPortalOutside = null;
  }

  /** Another player logs in: nothing is open any more. */
  clearData(): void {
    // Only lets go of references: unlike clear, it calls neither removeSelf on the portals nor
    // clear on the kinds.
    this.npcShellLists = [];
    this.kinds = makeKinds();
  }
}

/**
 * A function, so that each call gives six new registries and nothing carries over from the former
 * ones.
 */
const makeKinds = () => ({
  Home: new InterfaceNpcBase(),
  Task: new InterfaceNpcBase(),
  Fog: new InterfaceNpcBase(),
  Dungeon: new InterfaceNpcBase(),
  Teleport: new InterfaceNpcBase(),
  CrossTeleport: new InterfaceNpcBase(),
});
