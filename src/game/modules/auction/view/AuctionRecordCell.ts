/*
 * Draws one finished offer or bid and fetches what it brings. UpdateItem fills the whole cell from
 * the record: the traded item, price, time, outcome and the gain in item2. fetch reads the record
 * from mData at the moment of the tap, checks the bag if an item is coming, and sends the request
 * through keepArrivals.
 */
import { App } from '../../../../App';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import { BEAT, blow, crouch } from '../../../component/pictures/blow';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import { request } from '../../../net/protocol/request';
import { Store4 } from '../../../net/protocol/Store4';
import { BagManager } from '../../bag/model/BagManager';
import type { bagItem } from '../../commonComp/cells/bagItem';
import type { AssetComp } from '../../commonComp/prices/AssetComp';
import type { VoAuctionRecordItem } from '../model/VoAuctionItem';
import { showName, showPrice } from './showOffer';

const [BAD, GOOD] = [0xcd2525, 0x008649];
/** By the kind of the record: lost bid, sold, bought, returned. */
const STATES = [
  ['出价被超越', BAD],
  ['成功出售', GOOD],
  ['竞价成功', GOOD],
  ['物品归还', GOOD],
] as const;
/**
 * Row of STATES used for a record_type that has no row of its own.
 */
const SOLD = 1;
const FAINT = 150;

/** One offer or bid that has ended, and what it brings. */
export class AuctionRecordCell extends ItemBase<VoAuctionRecordItem> {
  item1!: bagItem;
  Namelab!: QualityLabel;
  stateLab!: Label;
  currencyCell!: AssetComp;
  timeLab!: Label;
  /** What he gets. */
  item2!: bagItem;
  receiveBtn!: UIButton;
  receivedLab!: Node;

  protected override onLoad(): void {
    this.receiveBtn.setOnClick(this.fetch, this);
  }

  override UpdateItem(record: VoAuctionRecordItem, index = 0): void {
    super.UpdateItem(record, index);
    const { record_type, money_type, price, happen_time, received, is_buyout, item } = record;
    this.node.opacity = received ? FAINT : 255;
    // The gain and its button give way to receivedLab as soon as the record is received, so it
    // cannot be fetched from here a second time.
    this.item2.node.active = this.receiveBtn.node.active = !received;
    this.receivedLab.active = received;
    if (item) {
      this.item1.initForAuctionShow(item, true, { isPreview: true });
      showName(this.Namelab, item);
    }
    showPrice(this.currencyCell, money_type, price, { isAmount: true });
    this.timeLab.string = App.TimeManager.formatTime(happen_time);
    // A record_type of 3 gives '物品归还' in the good colour; 7 finds nothing and falls back to row 1,
    // '成功出售'.
    const [text, color] = STATES[record_type] ?? STATES[SOLD];
    // A buy-out replaces only the words. The colour still follows record_type.
    this.stateLab.string = is_buyout ? '一口价成交' : text;
    this.stateLab.node.color = color;
    // Where no item comes, the gain is money: the price is made into an item so that item2 can
    // show both cases alike.
    const gain = record.bringsItem ? item : GlobalFunc.parseItem(0, money_type, price);
    if (gain) this.item2.initForAuctionShow(gain, true, { isPreview: true });
  }

  private async fetch(): Promise<void> {
    const { record_id, bringsItem, item } = this.mData!;
    // Money needs no room in the bag, so this check is for items only. If it fails, nothing is
    // sent.
    if (bringsItem && !BagManager.instance.checkCanPutInBagList([item])) return;
    crouch(this.item2.node);
    const answer = await BagManager.instance.keepArrivals(
      request(() => Store4.sendReceiveAuctionRecord(record_id), 's_send_auction_record_22'),
    );
    // The cell may have been destroyed during the wait, so its nodes are touched only while it is
    // valid.
    if (answer && this.isValid) blow(this.item1.node, BEAT);
  }
}
