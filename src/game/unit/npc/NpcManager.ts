import { EntityManager } from '../../map/EntityManager';
import { MapManager } from '../../map/MapManager';
import { InterfaceNpcBase } from './InterfaceNpcBase';
import type { Npc } from './Npc';
import { NpcShell } from './NpcShell';

/** Who stands where on the present map, and who may be called upon. */
export class NpcManager {
  private static made: NpcManager | null = null;
  static get instance(): NpcManager {
    NpcManager.made ??= new NpcManager();
    return NpcManager.made;
  }

  npcShellLists: NpcShell[] = [];
  private home = new InterfaceNpcBase();
  private task = new InterfaceNpcBase();
  private fog = new InterfaceNpcBase();
  private dungeon = new InterfaceNpcBase();
  private teleport = new InterfaceNpcBase();
  private crossTeleport = new InterfaceNpcBase();

  // Townspeople

  getTaskNpc(id: number): Npc | undefined {
    return this.task.get(id);
  }
  getAllTaskNpc(): Npc[] {
    return this.task.getAll();
  }
  addTaskNpc(id: number, npc: Npc): void {
    this.task.add(id, npc);
  }
  hasTaskNpc(id: number): boolean {
    return !!this.task.get(id);
  }
  checkTaskNpcStatus(): void {
    this.task.checkStatus();
  }
  activeTaskNpc(id: number): void {
    this.task.active(id);
  }
  notActiveTaskNpc(id: number): void {
    this.task.notActive(id);
  }
  isActiveTaskNpc(id: number): boolean {
    return this.task.isActive(id);
  }

  // Places that the player has opened

  activeHomeNpc(id: number): void {
    this.home.active(id);
  }
  isActiveHomeNpc(id: number): boolean {
    return this.home.isActive(id);
  }
  removeHomeNpc(npc: Npc): void {
    this.home.remove(npc);
  }
  activeFogNpc(id: number): void {
    this.fog.active(id);
  }
  isActiveFogNpc(id: number): boolean {
    return this.fog.isActive(id);
  }
  activeDungeonNpc(id: number): void {
    this.dungeon.active(id);
  }
  isActiveDungeonNpc(id: number): boolean {
    return this.dungeon.isActive(id);
  }
  activeTeleportNpc(id: number): void {
    this.teleport.active(id);
  }
  isActiveTeleportNpc(id: number): boolean {
    return this.teleport.isActive(id);
  }
  activeCrossTeleportNpc(id: number): void {
    this.crossTeleport.active(id);
  }
  isActiveCrossTeleportNpc(id: number): boolean {
    return this.crossTeleport.isActive(id);
  }

  // Buildings

  /** The buildings of the map that begins. They are shown as soon as the map takes them up. */
  createNpcList(sceneId: number): void {
    this.npcShellLists = (MapManager.curMap?.mapData?.listOf('building') ?? []).map((place) => new NpcShell(place));
    for (const shell of this.npcShellLists) EntityManager.instance.add(shell, sceneId);
  }
  checkHomeNpcStatus(): void {
    for (const shell of this.npcShellLists) shell.refreshState();
  }

  /** Another map begins: everybody goes. */
  clear(): void {
    for (const kind of [this.dungeon, this.fog, this.home, this.task, this.teleport, this.crossTeleport]) kind.clear();
  }

  /** Another player logs in: nothing is open any more. */
  clearData(): void {
    this.npcShellLists = [];
    this.home = new InterfaceNpcBase();
    this.task = new InterfaceNpcBase();
    this.fog = new InterfaceNpcBase();
    this.dungeon = new InterfaceNpcBase();
    this.teleport = new InterfaceNpcBase();
    this.crossTeleport = new InterfaceNpcBase();
  }
}
