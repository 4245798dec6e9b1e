import type { VoItemData } from '../bag/model/VoItemData';
import type { bagItem } from './bagItem';

/** Shows as many things as there are cells, and hides the cells that are left. */
export function fillCells(cells: readonly bagItem[], items: readonly VoItemData[], isTaken = false): void {
  cells.forEach((cell, i) => {
    const item = items[i];
    cell.node.active = !!item;
    if (!item) return;
    cell.initForShow(item, true);
    cell.setSelectMask(isTaken);
  });
}
