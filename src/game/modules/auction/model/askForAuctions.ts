import { neighbours } from '../../../../neighbours';
import { auctionMgr } from './AuctionMgr';

/** What the player follows in the auction house. */
export function askForAuctions(isFirstEnter: boolean): void {
  auctionMgr.initAuctionMyConcernData();
  auctionMgr.initDefaultSetting();
  if (isFirstEnter) noticeAuctions();
}

/** Of what is on offer, the first thing that may interest the player is announced. What was sold meanwhile isn't. */
function noticeAuctions(): void {
  const waiting = neighbours.AuctionPopupCom?.classifiedItems;
  if (!waiting) return;
  const items = auctionMgr.getAllAuctionItems();
  for (const { series, isHeld } of items) if (!isHeld) waiting.delete(series);
  const [notice] = auctionMgr.classifyAuctionItems(items.filter(({ isHeld }) => isHeld));
  if (notice) waiting.set(notice.item.series, notice);
}
