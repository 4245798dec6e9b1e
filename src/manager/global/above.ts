import type { Component } from '../../engine/node/Component';
import type { Point } from '../../engine/node/space';
import type { Markup } from '../../engine/parts/markup';
import type { ItemAmount, ItemRecord } from './ItemRecord';

/** A question to the player. Callbacks run only together with their target. */
export interface MsgBoxModel {
  /** Under which the player's "not again today" is kept; empty if the box doesn't offer it. */
  readonly recordKey: string;
  callOkCallback(): void;
  showCost(thingType: number, thingId: number, num: number, front: Markup, back: string): void;
  setOKCallBack(callback: () => void, target: unknown): void;
  setTodayShowCallBack(callback: () => void, target: unknown, recordKey: string): void;
}

/** Icons that fly to where the items have gone. */
interface FlyItems extends Component {
  playItemsFlyAnimation(
    items: readonly ItemAmount[],
    from: Point,
    to: Point,
    radius: number,
    duration: number,
    onDone: () => void,
  ): void;
}

type MakeItem = (id: number, type: number, count: number, quality: number, strong: number) => ItemRecord;

/** What the shared functions need of the game above them. */
export interface Above {
  readonly item: MakeItem;
  /** Equipment, relics and soul cards. */
  readonly equipment: MakeItem;
  /** How many of an item the player has in the common bag. */
  readonly ownedCount: (itemId: number) => number;
  readonly msgBox: () => MsgBoxModel;
  readonly flyItems: () => FlyItems;
}

let known: Partial<Above> = {};

/** The models of the game put here what they know. */
export function register(more: Partial<Above>): void {
  known = { ...known, ...more };
}

export function above<Name extends keyof Above>(name: Name): Above[Name] {
  const there = known[name];
  if (!there) throw new Error(`Nobody registered this for GlobalFunc: ${name}.`);
  return there;
}
