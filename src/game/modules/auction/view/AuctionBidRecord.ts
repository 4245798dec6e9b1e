/*
 * Keeps a sorted list in step with auctionMgr. A new order from the headings and a change of the
 * auction data lead to the same refresh, which fetches and sorts the bids anew.
 */
import { GameEvent } from '../../../../config/GameEvent';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BComponent } from '../../../component/base/BComponent';
import { auctionMgr } from '../model/AuctionMgr';
import type { VoAuctionItem } from '../model/VoAuctionItem';
import type { AuctionSort } from './AuctionSort';

/** Everything for which the player has bid. */
export class AuctionBidRecord extends BComponent {
  headings!: AuctionSort;
  list!: VirtualViewList<VoAuctionItem>;

  protected override onLoad(): void {
    this.headings.onSort = () => this.refreshList();
    this.redrawOn([GameEvent.AUCTION_ITEM_DATA_CHANGE], this.refreshList);
  }
  protected override start(): void {
    this.list.ShowData(this.bids);
  }

  /**
   * Nothing is kept between calls, so the list shows the manager's present data in the present
   * order.
   */
  private get bids(): VoAuctionItem[] {
    return this.headings.sortData(auctionMgr.getMyBidRecordItems());
  }
  private refreshList(): void {
    this.list.UpdateData(this.bids);
  }
}
