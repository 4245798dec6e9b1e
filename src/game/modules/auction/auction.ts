import { dot, group } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';
import { AuctionMgr, type AuctionNotice, auctionMgr } from './model/AuctionMgr';
import { askForAuctions } from './model/askForAuctions';
import { receiveAuction } from './model/receiveAuction';
import { AuctionPopupCom } from './view/AuctionPopupCom';

declare module '../../../neighbours' {
  interface Neighbours {
    /** Its notices wait here, by the item's key. There is one as long as there is a main screen. */
    AuctionPopupCom: {
      hideAuctionNode(): void;
      readonly classifiedItems: Map<string, AuctionNotice>;
      /** Lost bids, watched things, better pieces: of these the player wants to hear no more. */
      readonly type1_bool: boolean;
      readonly type2_bool: boolean;
      readonly type3_bool: boolean;
    } | null;
  }
}

/** What players sell each other. */
export const auction = {
  managers: { AuctionPopupCom: () => AuctionPopupCom.instance },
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
