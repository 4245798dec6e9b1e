/*
 * Draws one offer with its state for the player and opens the dialogs for bidding and buying.
 * UpdateItem fills the cell and greys the buttons the player may not use; bid and buy ask the same
 * conditions again on a tap and answer with a tip instead of a dialog. Both read mData at that
 * moment, so the dialog gets the offer the cell shows now. When the countdown ends, the cell
 * reports a data change, and AuctionWorld filters its list again.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { isClosed } from '../../../../config/newCfg/equipment/auctionPrice';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CustomTimeLab } from '../../../component/numbers/CustomTimeLab';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import type { bagItem } from '../../commonComp/cells/bagItem';
import type { AssetComp } from '../../commonComp/prices/AssetComp';
import { auctionMgr } from '../model/AuctionMgr';
import type { VoAuctionItem } from '../model/VoAuctionItem';
import { showName, showPrice, showTimeLeft } from './showOffer';

const [OWN, FIRST, OPEN] = [
  ['我的上架', 0xeed757],
  ['您的出价最高', 0x30e57c],
  ['竞拍中', 0x65b4ff],
] as const;

function stateOf({ is_owner, is_highest_bidder, has_any_bid }: VoAuctionItem) {
  // The order matters: the player's own offer is marked as his whether or not there are bids. OPEN
  // needs only a bid by somebody, not one by the player.
  if (is_owner) return OWN;
  if (!has_any_bid) return null;
  return is_highest_bidder ? FIRST : OPEN;
}

/** Something on sale, and how it is with the player. */
export class AuctionWorldCell extends ItemBase<VoAuctionItem> {
  bagItem!: bagItem;
  nameLab!: QualityLabel;
  stateLab!: Label;
  /** Somebody has bid more than the player. */
  overtaken!: Node;
  timeLab!: CustomTimeLab;
  /** Light and ribbon of what the player is looking for. */
  watched: Node[] = [];
  bidding!: Node;
  closed!: Node;
  priceCell!: AssetComp;
  bidBtn!: UIButton;
  finalCell!: AssetComp;
  buyBtn!: UIButton;

  protected override onLoad(): void {
    this.bidBtn.setOnClick(this.bid, this);
    this.buyBtn.setOnClick(this.buy, this);
    this.timeLab.node.on('complete', this.end, this);
  }

  private end(): void {
    this.timeLab.node.active = false;
    // AuctionWorld listens for this and drops offers with no time left.
    App.EventManager.emitEvent(GameEvent.AUCTION_ITEM_DATA_CHANGE);
  }

  override UpdateItem(item: VoAuctionItem, index = 0): void {
    // Must come before the buttons are set, since isBidBlocked reads mData.
    super.UpdateItem(item, index);
    const { itemData, itemBase, is_owner, has_bid, is_highest_bidder } = item;
    const { money_type, cur_price, final_price, limit_time } = itemBase;
    this.bagItem.initForAuctionShow(itemData, true, { isPreview: true });
    showName(this.nameLab, itemData);
    showTimeLeft(this.timeLab, limit_time);
    const isWatched = auctionMgr.isMyConcernItem(item);
    for (const node of this.watched) node.active = isWatched;

    // Without a state the text is cleared too, so that nothing stays from the offer shown before.
    const [text, color] = stateOf(item) ?? ['', 0xffffff];
    this.stateLab.string = text;
    this.stateLab.node.color = color;
    this.overtaken.active = has_bid && !is_owner && !is_highest_bidder;
    // The name moves up to make room for the state, and back to 0 when there is none.
    this.nameLab.node.y = text ? 15 : 0;
    const isOver = isClosed(cur_price, final_price);
    // Exactly one of the two nodes is seen.
    this.closed.active = isOver;
    this.bidding.active = !isOver;
    this.bidBtn.setGrayEffect(this.isBidBlocked);
    // Only the owner is kept from buying out. The highest bidder may still do so, though he cannot
    // bid again.
    this.buyBtn.setGrayEffect(is_owner);
    showPrice(this.priceCell, money_type, cur_price, { isColor: true });
    showPrice(this.finalCell, money_type, final_price, { isColor: true });
  }

  private get isBidBlocked(): boolean {
    return !!this.mData && (this.mData.is_owner || this.mData.is_highest_bidder);
  }
  private bid(): void {
    if (this.isBidBlocked) App.showTip('无法竞价!');
    else App.ViewManager.show(ViewId.AUCTION_BID_VIEW, { data: this.mData! });
  }
  private buy(): void {
    if (this.mData!.is_owner) App.showTip('无法一口价购买!');
    else App.ViewManager.show(ViewId.AUCTION_BUY_VIEW, { data: this.mData! });
  }
}
