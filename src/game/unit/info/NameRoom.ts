import type { Node } from '../../../engine/node/Node';
import type { Unit } from '../base/Unit';
import { NpcManager } from '../npc/NpcManager';

/** Updates between two looks. */
const LOOK = 10;
/** How much of a change is seen with each look. */
const PACE = 0.7;
const HALF_LINE = 12;
/** Half the width of a body. */
const BODY = 36;
const CLEAR = 255;
/** Not seen any more, and nothing to draw. At 0 it would leave the batch, and a crowd would have that built anew all the time. */
export const HIDDEN = 1;
/** Closer to its aim, a change is over. */
const ALMOST = 40;

/** They are sorted from left to right: in a crowd, each name only asks those around it. */
interface Body {
  readonly owner: Unit;
  readonly x: number;
  readonly y: number;
  readonly height: number;
}

/** Names make room, and with them titles, guilds and emblems. A crowd would wear them across its faces. */
export class NameRoom {
  private updates = 0;

  update(units: ReadonlyMap<string, Unit>): void {
    if (++this.updates % LOOK) return;
    const bodies: Body[] = [];
    for (const owner of units.values()) {
      const { x, y } = owner.node;
      if (owner.infoCom) bodies.push({ owner, x, y, height: owner.getBodyHeight() });
    }
    bodies.sort((a, b) => a.x - b.x);
    for (const { owner } of bodies) {
      const info = owner.infoCom!;
      const { node, nameLab, imgNode } = info;
      if (!node.active || !nameLab.node.active) continue;
      info.wornOpacity = fade(info.wornOpacity, hasRoom(nameLab.node, imgNode, bodies, owner));
    }
    // Townspeople stand where they stand: only whoever walks by needs room.
    for (const { nameLabel } of NpcManager.instance.getAllTaskNpc())
      if (nameLabel) nameLabel.node.opacity = fade(nameLabel.node.opacity, hasRoom(nameLabel.node, null, bodies));
  }
}

function fade(opacity: number, isSeen: boolean): number {
  const aim = isSeen ? CLEAR : HIDDEN;
  const rest = aim - opacity;
  return Math.abs(rest) < ALMOST ? aim : Math.round(opacity + rest * PACE);
}

function hasRoom(name: Node, holder: Node | null, bodies: readonly Body[], owner?: Unit): boolean {
  const [x, y] = [name.x + (holder?.x ?? 0), name.y + (holder?.y ?? 0)];
  const reach = name.width / 2 + BODY;
  for (let i = firstFrom(bodies, x - reach); i < bodies.length && bodies[i]!.x <= x + reach; i++) {
    const body = bodies[i]!;
    const above = y - body.y;
    if (body.owner !== owner && above > -HALF_LINE && above < body.height + HALF_LINE) return false;
  }
  return true;
}

function firstFrom(bodies: readonly Body[], x: number): number {
  let [low, high] = [0, bodies.length];
  while (low < high) {
    const middle = (low + high) >> 1;
    if (bodies[middle]!.x < x) low = middle + 1;
    else high = middle;
  }
  return low;
}
