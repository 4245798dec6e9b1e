import type { CellRow } from '../../../component/lists/CellRow';
import type { VoItemData } from '../../bag/model/VoItemData';
import type { bagItem, ShowOptions } from './bagItem';

/** Shows things side by side, a cell for each. */
export function fillCells(
  row: CellRow<bagItem>,
  items: readonly VoItemData[],
  isTaken = false,
  options?: ShowOptions,
): void {
  row.fill(items, (cell, item) => {
    cell.initForShow(item, true, options);
    cell.setSelectMask(isTaken);
  });
}
