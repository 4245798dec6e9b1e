/*
 * Lists the player's auction records of one kind and lets him fetch everything with one button.
 * Choosing an entry in the expandable list sets kind, and the records getter then reads that kind
 * afresh from auctionMgr and sorts it. A change of the record data runs refresh, which redraws the
 * list and the button. The callbacks are set in onLoad, before start fills the expandable list and
 * opens its first group.
 */
import { App } from '../../../../App';
import { CFG_AuctionBase } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import type { Label } from '../../../../engine/components/Label';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ExpandableList } from '../../../component/lists/ExpandableList/ExpandableList';
import { request } from '../../../net/protocol/request';
import { Store4 } from '../../../net/protocol/Store4';
import { BagManager } from '../../bag/model/BagManager';
import { auctionMgr } from '../model/AuctionMgr';
import { KINDS } from '../model/kinds';
import type { VoAuctionRecordItem } from '../model/VoAuctionItem';

/**
 * Goes where AuctionRecordCell sends a single record_id.
 */
const ALL = -1;

/** What waits first, the latest at the top. */
const inOrder = (a: VoAuctionRecordItem, b: VoAuctionRecordItem): number =>
  Number(a.received) - Number(b.received) || b.happen_time - a.happen_time;

/** What came of the player's offers and bids, and what he has to fetch. */
export class AuctionRecord extends BComponent {
  expandableList!: ExpandableList;
  list!: VirtualViewList<VoAuctionRecordItem>;
  txt!: Label;
  Btn!: UIButton;
  private kind = 0;

  protected override onLoad(): void {
    this.txt.string = CFG_AuctionBase.getConstants().record_msg;
    this.Btn.setOnClick(this.fetchAll, this);
    this.bindRedPoint('AUCTION_RECORD_PAGE', this.Btn.node);
    this.expandableList.onExpandStateChanged = (_group, _index, _state, _place, child) => {
      // With no child chosen the kind falls back to 0.
      this.kind = child?.id ?? 0;
      this.list.ShowData(this.records);
    };
    this.redrawOn([GameEvent.AUCTION_RECORD_DATA_CHANGE], this.refresh);
  }
  protected override start(): void {
    this.expandableList.setData(KINDS);
    this.expandableList.expandGroup(0, 0);
    this.refresh();
  }

  private get records(): VoAuctionRecordItem[] {
    // In inOrder false counts as 0 and true as 1, so received records sink to the end whatever
    // their time. One unreceived from time 100 stands above one received at 900; among equals the
    // later time wins.
    return auctionMgr.getTradeRecordItemsByType(this.kind).sort(inOrder);
  }
  private refresh(): void {
    this.list.UpdateData(this.records);
    // fetchAll asks the same check again, so a tap with nothing to fetch gets a tip and sends no
    // request.
    this.Btn.setGrayEffect(!auctionMgr.checkRedPoint(2));
  }

  private fetchAll(): Promise<unknown> | void {
    if (!auctionMgr.checkRedPoint(2)) return App.showTip('没有物品可领取!');
    const things = this.records.filter(({ received, bringsItem }) => !received && bringsItem);
    if (!BagManager.instance.checkCanPutInBagList(things.map(({ item }) => item))) return undefined;
    const answer = request(() => Store4.sendReceiveAuctionRecord(ALL), 's_send_auction_record_22');
    return BagManager.instance.keepArrivals(answer);
  }
}
