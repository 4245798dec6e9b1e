/**
 * An item or a currency, as screens show it. The item model of the game adds its class by declaration merging, so that
 * screens get the whole of it from `GlobalFunc`.
 */
export interface ItemRecord {
  /** 0 for a currency. */
  id: number;
  /** The property that it is paid in: 1002 for items. */
  type: number;
  count: number;
  /** Kind of item. */
  itemType: number;
}

export type ItemAmount = Pick<ItemRecord, 'id' | 'type' | 'count'>;
