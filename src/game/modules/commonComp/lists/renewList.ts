import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';

/** Shows how the same things fare now. Their cells stay, where a list shown anew would begin with none. */
export function renewList<Data>(list: VirtualViewList<Data>, records: readonly Data[]): void {
  if (records.length && list.GetTotalItemCount() === records.length) list.UpdateData(records);
  else list.ShowData(records);
}
