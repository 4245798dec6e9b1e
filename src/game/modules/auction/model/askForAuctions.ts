import { gameProto } from '#proto';
import { neighbours } from '../../../../neighbours';

/** What the player follows in the auction house. */
export function askForAuctions(isFirstEnter: boolean): void {
  neighbours.AuctionMgr.initAuctionMyConcernData();
  neighbours.AuctionMgr.initDefaultSetting();
  if (isFirstEnter) noticeAuctions();
}

/** Of what is on offer, the first thing that may interest the player is announced. What was sold meanwhile isn't. */
function noticeAuctions(): void {
  const { AuctionMgr, AuctionPopupCom } = neighbours;
  const waiting = AuctionPopupCom?.classifiedItems;
  if (!waiting) return;
  const items = AuctionMgr.getAllAuctionItems();
  const isHeld = ({ itemBase }: (typeof items)[number]): boolean =>
    itemBase.status === gameProto.AuctionState.Acution_Holding;
  for (const item of items) if (!isHeld(item)) waiting.delete(item.series);
  const [notice] = items.length ? AuctionMgr.classifyAuctionItems(items.filter(isHeld)) : [];
  if (notice) waiting.set(notice.item.series, notice);
}
