// The game doesn't use this: `QuadtreeManager` shows and hides all at once.

import type { Box } from '../../../engine/node/space';
import { MapQuadtree } from './MapQuadtree';

/** Most things that are shown and hidden at once. */
const RETRIEVE_NUM = 2;
const DISCARD_NUM = 2;

/** Shows and hides what comes into view a few at a time: for things that are costly to make. */
export abstract class QuadtreeRetriever<Thing extends Box> extends MapQuadtree<Thing> {
  private readonly retrieveList = new Set<Thing>();
  private readonly discardList = new Set<Thing>();

  protected abstract onRetrieve(thing: Thing): void;
  protected abstract onDiscard(thing: Thing): void;

  look(view: Box): void {
    this.retrieve(
      view,
      (shown) => move(shown, this.discardList, this.retrieveList),
      (hidden) => move(hidden, this.retrieveList, this.discardList),
    );
  }

  /** Once a frame. */
  update(): void {
    for (const thing of first(this.discardList, DISCARD_NUM)) this.onDiscard(thing);
    for (const thing of first(this.retrieveList, RETRIEVE_NUM)) this.onRetrieve(thing);
  }

  override clear(): void {
    super.clear();
    this.retrieveList.clear();
    this.discardList.clear();
  }
}

function move<Thing>(things: readonly Thing[], from: Set<Thing>, to: Set<Thing>): void {
  for (const thing of things) {
    from.delete(thing);
    to.add(thing);
  }
}

function first<Thing>(things: Set<Thing>, count: number): Thing[] {
  const taken = [...things].slice(0, count);
  for (const thing of taken) things.delete(thing);
  return taken;
}
