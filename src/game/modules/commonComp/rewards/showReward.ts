import type { Node } from '../../../../engine/node/Node';
import { bagItem, type ShowOptions } from '../cells/bagItem';

/** For lists of what the player will get: their cells have the records already. */
export function showReward(cell: Node): void {
  show(cell);
}
/** The same for what he may get: its tip leaves out how strong his own pieces have grown. */
export function showPreview(cell: Node): void {
  show(cell, { isPreview: true });
}

function show(cell: Node, options?: ShowOptions): void {
  const shown = cell.getComponent(bagItem)!;
  shown.initForShow(shown.mData!, true, options);
}
