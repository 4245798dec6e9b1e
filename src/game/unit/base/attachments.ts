import type { Node } from '../../../engine/node/Node';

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
