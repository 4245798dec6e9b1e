import { guard } from '../guard';
import type { Node } from '../node/Node';
import { contains, fromParent, ownBox, type Point } from '../node/space';
import { shows } from '../parts/MaskShape';
import type { Listeners, Touch, TouchKind } from './listen';

interface Held {
  /** Mostly one; more if a listener lets the touch through. */
  takers: Node[];
  readonly start: Point;
  last: Point;
}

/**
 * Finds out who is touched, by the nodes' own fields: a node that was moved in this frame is hit where it is now.
 * The node that took the start gets everything to the last, also when it was moved to another parent.
 */
export class Touches {
  private readonly held = new Map<number, Held>();

  constructor(private readonly root: Node) {}

  send(kind: TouchKind, id: number, x: number, y: number): void {
    const place = { x, y };
    if (kind === 'start') return this.start(id, place);
    const held = this.held.get(id);
    if (!held) return;
    if (kind !== 'move') this.held.delete(id);
    for (const taker of held.takers) {
      if (!taker.isValid || !held.takers.includes(taker)) continue; // ended, or taken over, by a listener just now
      const missed = kind === 'end' && !isOver(taker, place);
      this.dispatch(missed ? 'cancel' : kind, id, held, place, taker, kind === 'end');
    }
    held.last = place;
  }

  /** Hands a running touch to another node, such as a list that begins to scroll. The buttons in it are released. */
  take(id: number, node: Node): void {
    const held = this.held.get(id);
    if (!held) return;
    const before = held.takers;
    held.takers = [node];
    for (const taker of before)
      if (taker !== node && taker.isValid) this.dispatch('cancel', id, held, held.last, taker);
  }

  private start(id: number, place: Point): void {
    const found: Node[] = [];
    search(this.root, place, found);
    const held: Held = { takers: [], start: place, last: place };
    this.held.set(id, held);
    for (const node of found) {
      if (held.takers.some((taker) => isWithin(taker, node))) continue; // it has seen the touch on its way up
      held.takers.push(node);
      if (!this.dispatch('start', id, held, place, node).through) return;
    }
  }

  private dispatch(
    kind: TouchKind,
    id: number,
    { start, last }: Held,
    { x, y }: Point,
    target: Node,
    lifted = false,
  ): Touch {
    const places = { x, y, startX: start.x, startY: start.y, previousX: last.x, previousY: last.y };
    const touch: Touch = { kind, id, ...places, lifted, touches: this, target, stopped: false, through: false };
    dispatch(touch, target);
    return touch;
  }
}

/** Sends a touch past a node: from the root down to it, then up again. A copy may be sent to any other node. */
export function dispatch(touch: Touch, target: Node): void {
  const way: Node[] = [];
  for (let node: Node | null = target; node; node = node.parent) way.push(node);
  for (const node of way.toReversed()) call(touch, node, 'down');
  for (const node of way) call(touch, node, 'up');
}

function call(touch: Touch, node: Node, phase: keyof Listeners): void {
  if (touch.stopped) return;
  const entries = node.touch?.[phase][touch.kind];
  if (!entries?.length) return;
  for (const { listener, target } of [...entries]) {
    try {
      listener.call(target, touch);
    } catch (error) {
      guard.report(error, `touch ${touch.kind} on ${node.name}`);
    }
  }
}

/** All listening nodes at a place, the topmost first. */
function search(node: Node, outside: Point, found: Node[]): void {
  if (!node.touchable) return;
  const place = { ...outside };
  if (!enter(node, place)) return;
  for (const child of node.drawOrder.toReversed()) search(child, place, found);
  if (node.touch && isHeard(node.touch) && contains(ownBox(node), place)) found.push(node);
}

/** A node whose listeners have all left takes no touches any more. */
function isHeard({ down, up }: Listeners): boolean {
  for (const kind in down) if (down[kind as TouchKind]?.length) return true;
  for (const kind in up) if (up[kind as TouchKind]?.length) return true;
  return false;
}

/** Carries a place from the parent's space into the node's. False if nothing can be touched there. */
function enter(node: Node, place: Point): boolean {
  node.lens?.undo(place);
  fromParent(node, place);
  return node.activeInHierarchy && (!node.mask || shows(node.mask, place));
}

function isOver(node: Node, place: Point): boolean {
  const inside = { ...place };
  return isReached(node, inside) && contains(ownBox(node), inside);
}

const isReached = (node: Node, place: Point): boolean =>
  (!node.parent || isReached(node.parent, place)) && enter(node, place);

function isWithin(node: Node, ancestor: Node): boolean {
  for (let up: Node | null = node; up; up = up.parent) if (up === ancestor) return true;
  return false;
}

/** A place of the window in a node's own space. On the map it goes through the world camera. */
export function placeIn(node: Node, window: Point): Point {
  const place = node.parent ? placeIn(node.parent, window) : { x: window.x, y: window.y };
  node.lens?.undo(place);
  fromParent(node, place);
  return place;
}
