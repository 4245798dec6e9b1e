import { gameProto } from '#proto';
import type { ExpandableGroup } from '../../../component/lists/ExpandableList/ExpandableListTypes';

const { itRelic1 } = gameProto.enum_def.ItemType;

/** Pages of the window, in this order. */
export enum AuctionTab {
  WORLD_AUCTION,
  MY_BID,
  MY_LIST,
  TRANSACTION_RECORD,
  MY_CONCERN,
}

/** Kinds of things, by their numbers; 0 stands for all. */
export const KINDS: readonly ExpandableGroup[] = [
  { text: '全部', children: [{ text: '全部', id: 0 }] },
  {
    text: '遗物',
    children: ['坚韧', '智慧', '仁爱', '英勇', '迅捷', '洞察'].map((text, i) => ({ text, id: itRelic1 + i })),
  },
];
