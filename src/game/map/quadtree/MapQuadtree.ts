import type { Box } from '../../../engine/node/space';
import { RectangleIndex } from './RectangleIndex';

type Handler<Thing> = (things: readonly Thing[]) => void;

/** Things of which only those in view are shown. It tells what has come into view and what has left it. */
export class MapQuadtree<Thing extends Box> {
  private readonly tree = new RectangleIndex<Thing>();
  private shown = new Set<Thing>();

  insert(thing: Thing): void {
    this.tree.add(thing);
  }

  retrieve(view: Box, onShow: Handler<Thing>, onHide: Handler<Thing>): void {
    const before = this.shown;
    this.shown = this.tree.query(view);
    onHide([...before].filter((thing) => !this.shown.has(thing)));
    onShow([...this.shown].filter((thing) => !before.has(thing)));
  }

  clear(): void {
    this.tree.clear();
    this.shown.clear();
  }
}
