import type { Node } from '../../../engine/node/Node';
import type { Buff } from '../Buff';

/** Name, bars and marks over a unit's head. */
export interface InfoCom {
  readonly node: Node;
  getHp(): number;
  getHpMax(): number;
  getShield(): number;
  setHp(hp: number, max: number, animated?: boolean): void;
  setShield(shield: number, max: number): void;
  setMp(mana: number, max: number): void;
  setLv(level: number): void;
  setName(name: string): void;
  setNameColor(color: number): void;
  updateGuildInfo(name?: string): void;
  updateTeamName(name?: string): void;
  updateBuffIconList(buffs: readonly Buff[]): void;
  setOpacity(opacity: number): void;
  destruct(): void;
}

/** A bar over the player that fills while he does something. */
export interface HeroProBar {
  readonly node: Node;
  setData(milliseconds: number, onDone: (() => void) | null, onStopped: (() => void) | null): void;
  begin(): void;
  interrupt(): void;
  getIsRunning(): boolean;
}

/** Points from the player to where he wants to go. */
export interface HeroArrowCom {
  activeHandler(handler: string): void;
  activeNpc(npcId: number): void;
  activePoint(point: { readonly x: number; readonly y: number }): void;
  clearPoint(): void;
  clear(): void;
}
