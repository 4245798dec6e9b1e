import type { Node } from '../../../engine/node/Node';
import { bagItem } from './bagItem';

/** For lists of what the player will get: their cells have the records already. */
export function showReward(cell: Node): void {
  const shown = cell.getComponent(bagItem)!;
  shown.initForShow(shown.mData!, true);
}
