import { App } from '../../App';
import { GameEvent } from '../../config/GameEvent';
import { framework } from '../../framework/Framework';
import { Logger } from '../../framework/log/Logger';
import { neighbours } from '../../neighbours';
import { MapManager } from '../map/MapManager';
import { Pet } from './actor/pet/Pet';
import { OtherPlayer } from './actor/player/OtherPlayer';
import type { Unit } from './base/Unit';
import { VisibleMode } from './base/VisibleMode';
import { fight } from './fight/fight';

/** Milliseconds until what couldn't be shown is tried once more. */
const SECOND_TRY = 50;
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
  /** Units whose lights are shown at the end of the frame. */
  private readonly unlit = new Set<Unit>();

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
  onMapClear(): void {
    this.priorities.clear();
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
      this.draw(player, isFull ? VisibleMode.FULL : VisibleMode.PLACEHOLDER);
    });
    this.syncPlayerExtras();
    this.syncPets();
  }

  private draw(unit: Unit, mode: VisibleMode): void {
    if (!unit.isValidUnit()) return;
    if (mode !== VisibleMode.FULL || unit.getVisibleMode() !== mode) return unit.setVisibleMode(mode);
    // He may have just come, or the player wants to see the lights of others again.
    this.unlit.add(unit);
    framework.timer.callLater(this, this.lightUp);
  }
  /** Shows what states and buffs lay on units, as soon as they can carry it. */
  private lightUp(): void {
    const failed = this.light([...this.unlit]);
    this.unlit.clear();
    if (failed.length) framework.timer.once(SECOND_TRY, this, () => void this.light(failed), null, false);
  }
  private light(units: readonly Unit[]): Unit[] {
    const seen = units.filter((unit) => unit.isValidUnit() && unit.getVisibleMode() === VisibleMode.FULL);
    return seen.filter((unit) => !fight.effects.refreshVisibleEffects(unit));
  }

  /** Followers float only beside those who are seen. */
  private syncPlayerExtras(): void {
    for (const player of this.players)
      player.getInfoCom()?.setLodExtraVisible(player.getVisibleMode() === VisibleMode.FULL);
  }

  /** Less is more important. It's kept until all are judged anew. */
  private priorityOf(player: OtherPlayer): number {
    const { handler, acModel } = player.data;
    let priority = this.priorities.get(handler);
    if (priority === undefined) {
      const main = MapManager.curMap?.mainPlayer;
      const { x, y } = main?.position ?? { x: 0, y: 0 };
      const distance = Math.hypot(player.node.x - x, player.node.y - y);
      const { roleId, guildId } = acModel;
      // From the closest on
      const circles = [
        neighbours.TeamManager.isInMyTeam(roleId),
        guildId > 0 && guildId === App.acModel?.guildId,
        neighbours.FriendManager.isFriend(roleId),
        true,
      ];
      priority = circles.indexOf(true) + Math.min(distance / FAR, ALMOST_NEXT);
      this.priorities.set(handler, priority);
    }
    return priority;
  }

  /** Nobody who is seen has to make room for somebody who comes. */
  private onUnitAdded(unit: Unit): void {
    if (unit instanceof OtherPlayer) {
      this.priorityOf(unit);
      const hasRoom = this.budget <= 0 || this.full <= this.budget;
      this.draw(unit, hasRoom ? VisibleMode.FULL : VisibleMode.PLACEHOLDER);
      this.syncPets();
      this.syncPlayerExtras();
    } else if (unit instanceof Pet) this.syncPets();
  }
  private onUnitRemoved(unit: Unit): void {
    if (unit instanceof Pet) return this.syncPets();
    if (!(unit instanceof OtherPlayer)) return;
    this.priorities.delete(unit.data.handler);
    if (unit.getVisibleMode() !== VisibleMode.FULL) return;
    const waiting = this.players.filter((player) => player.getVisibleMode() !== VisibleMode.FULL);
    const [next] = waiting.sort((a, b) => this.priorityOf(a) - this.priorityOf(b));
    if (next) this.draw(next, VisibleMode.FULL);
    this.syncPets();
    this.syncPlayerExtras();
  }

  /** Pets of others are seen with their owners, as far as there's room. What skills call needs none. */
  private syncPets(): void {
    const map = MapManager.curMap;
    if (!map) return;
    const { unshowOtherPet, unshowOtherSkillEffect } = App.UserController.userInfo;
    let left = this.budget <= 0 ? Infinity : Math.max(0, this.budget - this.full);
    for (const pet of map.petList as Pet[]) {
      const owner = map.getEntityByHandle(pet.data.belongPlayerHandler);
      if (!pet.isMyPetOrSummon() && !owner) continue;
      const isOwnerFull = owner?.getVisibleMode() === VisibleMode.FULL;
      let isShown = pet.isMyPetOrSummon();
      if (!isShown && pet.data.isTemp) isShown = isOwnerFull && !unshowOtherSkillEffect;
      else if (!isShown) {
        isShown = isOwnerFull && !unshowOtherPet && left > 0;
        if (isShown) left--;
      }
      this.draw(pet, isShown ? VisibleMode.FULL : VisibleMode.HIDDEN);
    }
  }
}
