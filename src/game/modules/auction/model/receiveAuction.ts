/*
 * Takes what the server sends about auctions, turns it into view objects and hands these to the
 * shared auctionMgr. Offers also feed the popup's waiting notices, which are keyed by series. A
 * change to the offers ends in one event, on which the pages redraw; trade records are stored
 * without it.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { neighbours } from '../../../../neighbours';
import type { Receivers } from '../../../net/protocol/BaseProtocol';
import { Int64Utils } from '../../../utils/Int64Utils';
import { AuctionMgr, auctionMgr } from './AuctionMgr';
import { VoAuctionItem, VoAuctionRecordItem } from './VoAuctionItem';

const changed = (): void => void App.EventManager.emitEvent(GameEvent.AUCTION_ITEM_DATA_CHANGE);

/** What is offered again is told before what is new. */
function announce(items: readonly VoAuctionItem[]): void {
  const waiting = neighbours.AuctionPopupCom?.classifiedItems;
  if (!waiting) return;
  // This reads the state the manager held before the batch, so announce has to run ahead of
  // setAuctionItems.
  const wasUnsold = ({ series }: VoAuctionItem): boolean =>
    auctionMgr.getAuctionItem(series)?.itemBase.status === gameProto.AuctionState.Acution_Fail;
  const held = items.filter(({ isHeld }) => isHeld);
  for (const { series, isHeld } of items) if (!isHeld) waiting.delete(series);
  for (const group of [held.filter(wasUnsold), held.filter((item) => !wasUnsold(item))])
    for (const notice of auctionMgr.classifyAuctionItems(group)) waiting.set(notice.item.series, notice);
}

/**
 * Cancelling and deleting both end here. The series becomes the key under which the manager and
 * the popup hold the offer, and both have to drop it.
 */
function forget({ series }: { readonly series: Parameters<typeof Int64Utils.getInt64Struct>[0] }): void {
  const key = Int64Utils.getInt64Struct(series);
  auctionMgr.removeAuctionItem(key);
  neighbours.AuctionPopupCom?.classifiedItems.delete(key);
  changed();
}

export const receiveAuction = (): Receivers<4> => ({
  s_send_auction_item_20({ items }) {
    const offers = items.map((item) => new VoAuctionItem(item));
    // The first batch is stored without notices; later ones are announced first.
    if (AuctionMgr.firstBool) AuctionMgr.firstBool = false;
    else announce(offers);
    auctionMgr.setAuctionItems(offers);
    changed();
  },
  s_send_auction_cancel_21: forget,
  s_send_auction_record_22({ records }) {
    for (const record of records) auctionMgr.setTradeRecordItem(new VoAuctionRecordItem(record));
  },
  s_send_auction_delete_23: forget,
});
