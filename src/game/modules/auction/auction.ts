import type { gameProto } from '#proto';
import { dot, group } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';
import type { VoItemData } from '../bag/model/VoItemData';
import { askForAuctions } from './model/askForAuctions';

declare module '../../../neighbours' {
  interface Neighbours {
    AuctionMgr: {
      initAuctionMyConcernData(): void;
      initDefaultSetting(): void;
      getAllAuctionItems(): readonly AuctionItem[];
      classifyAuctionItems(items: readonly AuctionItem[]): readonly AuctionNotice[];
      /** It is what the player has said he looks for. */
      isMyConcernItem(item: AuctionItem): boolean;
    };
  }
}

/** An item that is offered to all players. `series` is its key. */
export interface AuctionItem {
  readonly series: string;
  readonly itemBase: { readonly status: gameProto.AuctionState };
  readonly itemData: VoItemData;
}
/** Why the player hears of it. */
export interface AuctionNotice {
  readonly type: number;
  readonly item: AuctionItem;
}

const newcomer = {
  initAuctionMyConcernData: () => {},
  initDefaultSetting: () => {},
  getAllAuctionItems: () => [],
  classifyAuctionItems: () => [],
  isMyConcernItem: () => false,
};

/** What players sell each other. */
export const auction = {
  isPlot: true,
  managers: { AuctionMgr: () => newcomer },
  dots: () => [
    group('AUCTION_SYSTEM', 'NAV'),
    dot('AUCTION_UPLOAD_PAGE', 'AUCTION_SYSTEM', () => false, ['AUCTION_ITEM_DATA_CHANGE']),
    dot('AUCTION_RECORD_PAGE', 'AUCTION_SYSTEM', () => false, ['AUCTION_RECORD_DATA_CHANGE']),
  ],
  asks: askForAuctions,
} satisfies Feature;
