import { dot, group } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';
import { AuctionMgr, auctionMgr } from './model/AuctionMgr';
import { askForAuctions } from './model/askForAuctions';
import { receiveAuction } from './model/receiveAuction';
import type { VoAuctionItem } from './model/VoAuctionItem';

declare module '../../../neighbours' {
  interface Neighbours {
    AuctionMgr: {
      /** It is what the player has said he looks for. */
      isMyConcernItem(item: Pick<VoAuctionItem, 'itemData'>): boolean;
    };
  }
}

/** What players sell each other. */
export const auction = {
  managers: { AuctionMgr: () => auctionMgr },
  receives: { Store4: receiveAuction },
  dots: () => [
    group('AUCTION_SYSTEM', 'NAV'),
    dot('AUCTION_UPLOAD_PAGE', 'AUCTION_SYSTEM', () => auctionMgr.checkRedPoint(1), ['AUCTION_ITEM_DATA_CHANGE']),
    dot('AUCTION_RECORD_PAGE', 'AUCTION_SYSTEM', () => auctionMgr.checkRedPoint(2), ['AUCTION_RECORD_DATA_CHANGE']),
  ],
  asks: askForAuctions,
  hears: {
    // The next login tells of all that is on sale. What was sold meanwhile isn't named, and what is there is no news.
    RECONNECT_START: () => {
      AuctionMgr.firstBool = true;
      auctionMgr.clearOffers();
    },
  },
  forgets: {
    'AuctionMgr.firstBool': () => {
      AuctionMgr.firstBool = true;
    },
    'AuctionMgr.clearAuctionItems': () => auctionMgr.clearAuctionItems(),
  },
} satisfies Feature;
