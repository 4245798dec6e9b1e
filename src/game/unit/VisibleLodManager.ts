import { App } from '../../App';
import { GameEvent } from '../../config/GameEvent';
import { Logger } from '../../framework/log/Logger';
import { MapManager } from '../map/MapManager';
import { Pet } from './actor/pet/Pet';
import { OtherPlayer } from './actor/player/OtherPlayer';
import type { Unit } from './base/Unit';
import { VisibleMode } from './base/VisibleMode';
import { surroundings } from './surroundings';

/** Further away, all are equally far. */
const FAR = 100_000;
const ALMOST_NEXT = 0.99;

/**
 * Draws only so many other players in full, the closest to the player's heart first: his team, his guild, his friends,
 * then those who stand near. The rest are simple figures.
 */
export class VisibleLodManager {
  private static made: VisibleLodManager | null = null;
  static get instance(): VisibleLodManager {
    VisibleLodManager.made ??= new VisibleLodManager();
    return VisibleLodManager.made;
  }

  /** 0 for no limit. */
  private budget = 0;
  private readonly priorities = new Map<string, number>();

  private constructor() {
    const { EventManager } = App;
    for (const event of [
      GameEvent.TEAM_INFO_UPDATE,
      GameEvent.FRIEND_LIST_UPDATE,
      GameEvent.GUILD_MEMBER_LIST_CHANGE,
    ] as const)
      EventManager.addEventListener(event, () => this.rebuildAll(), this);
    EventManager.addEventListener(GameEvent.ADD_UNIT, (unit) => this.onUnitAdded(unit), this);
    EventManager.addEventListener(GameEvent.REMOVE_UNIT, (unit) => this.onUnitRemoved(unit), this);
  }

  getBudget(): number {
    return this.budget;
  }
  setBudget(count: number): void {
    if (count === this.budget) return;
    this.budget = count;
    Logger.logBusiness(`[VisibleLodManager] 预算变更: ${count}`);
    this.rebuildAll();
  }
  refreshImmediately(): void {
    this.rebuildAll();
  }

  private get players(): OtherPlayer[] {
    return (MapManager.curMap?.otherPlayerList ?? []) as OtherPlayer[];
  }
  private get full(): number {
    return this.players.filter((player) => player.getVisibleMode() === VisibleMode.FULL).length;
  }

  private rebuildAll(): void {
    this.priorities.clear();
    const sorted = [...this.players].sort((a, b) => this.priorityOf(a) - this.priorityOf(b));
    sorted.forEach((player, index) => {
      const isFull = this.budget <= 0 || index < this.budget;
      player.setVisibleMode(isFull ? VisibleMode.FULL : VisibleMode.PLACEHOLDER);
    });
    this.syncPets();
  }

  /** Less is more important. It's kept until all are judged anew. */
  private priorityOf(player: OtherPlayer): number {
    const { handler, acModel } = player.data;
    let priority = this.priorities.get(handler);
    if (priority === undefined) {
      const main = MapManager.curMap?.mainPlayer;
      const { x, y } = main?.position ?? { x: 0, y: 0 };
      const distance = Math.hypot(player.node.x - x, player.node.y - y);
      const ownGuild = App.acModel?.guildId ?? 0;
      const isGuild = acModel.guildId > 0 && acModel.guildId === ownGuild;
      const tier = surroundings.isInMyTeam(acModel.roleId)
        ? 0
        : isGuild
          ? 1
          : surroundings.isFriend(acModel.roleId)
            ? 2
            : 3;
      priority = tier + Math.min(distance / FAR, ALMOST_NEXT);
      this.priorities.set(handler, priority);
    }
    return priority;
  }

  /** Nobody who is seen has to make room for somebody who comes. */
  private onUnitAdded(unit: Unit): void {
    if (unit instanceof OtherPlayer) {
      this.priorityOf(unit);
      const hasRoom = this.budget <= 0 || this.full <= this.budget;
      unit.setVisibleMode(hasRoom ? VisibleMode.FULL : VisibleMode.PLACEHOLDER);
      this.syncPets();
    } else if (unit instanceof Pet) this.syncPets();
  }
  private onUnitRemoved(unit: Unit): void {
    if (unit instanceof Pet) return this.syncPets();
    if (!(unit instanceof OtherPlayer)) return;
    this.priorities.delete(unit.data.handler);
    if (unit.getVisibleMode() !== VisibleMode.FULL) return;
    const waiting = this.players.filter((player) => player.getVisibleMode() !== VisibleMode.FULL);
    const [next] = waiting.sort((a, b) => this.priorityOf(a) - this.priorityOf(b));
    next?.setVisibleMode(VisibleMode.FULL);
    this.syncPets();
  }

  /** Pets of others are seen with their owners, as far as there's room. What skills call needs none. */
  private syncPets(): void {
    const map = MapManager.curMap;
    if (!map) return;
    const { unshowOtherPet, unshowOtherSkillEffect } = App.UserController.userInfo;
    let left = this.budget <= 0 ? Infinity : Math.max(0, this.budget - this.full);
    for (const pet of map.petList as Pet[]) {
      const owner = map.getEntityByHandle(pet.data.belongPlayerHandler);
      if (!pet.isMine && !owner) continue;
      const isOwnerFull = owner?.getVisibleMode() === VisibleMode.FULL;
      let isShown = pet.isMine;
      if (!isShown && pet.data.isTemp) isShown = isOwnerFull && !unshowOtherSkillEffect;
      else if (!isShown) {
        isShown = isOwnerFull && !unshowOtherPet && left > 0;
        if (isShown) left--;
      }
      pet.setVisibleMode(isShown ? VisibleMode.FULL : VisibleMode.HIDDEN);
    }
  }
}
