/*
 * Shows one of the player's own offers and the actions its state allows. While it is held without
 * a bid it can be removed; with a bid, only a label stands there; once it has failed, it can be
 * taken back or offered again. Removing and taking back share one request that waits for the
 * matching answer, while offering again opens the launch window.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { ViewId } from '../../../../config/ViewConst';
import type { Node } from '../../../../engine/node/Node';
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CustomTimeLab } from '../../../component/numbers/CustomTimeLab';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import { request } from '../../../net/protocol/request';
import { Store4 } from '../../../net/protocol/Store4';
import { Int64Utils } from '../../../utils/Int64Utils';
import { BagManager } from '../../bag/model/BagManager';
import type { bagItem } from '../../commonComp/cells/bagItem';
import type { AssetComp } from '../../commonComp/prices/AssetComp';
import type { VoAuctionItem } from '../model/VoAuctionItem';
import { showName, showPrice, showTimeLeft } from './showOffer';

type Series = gameProto.proto_common.Series;

/** Something that the player sells. */
export class AuctionMyLaunchCell extends ItemBase<VoAuctionItem> {
  bagItem!: bagItem;
  Namelab!: QualityLabel;
  biddingCell!: AssetComp;
  buyCell!: AssetComp;
  timeLab!: CustomTimeLab;
  stateLab!: Node;
  /** It has ended unsold, and waits for him. */
  over!: Node;
  removeBtn!: UIButton;
  takeBackBtn!: UIButton;
  relaunchBtn!: UIButton;

  protected override onLoad(): void {
    // Builds the tap handler for both ways of getting the item back. They differ only in the
    // message sent, as both are answered by the same cancel message.
    const back = (send: (key: string) => void) => () => {
      // Read at the tap, not when the handler is built, so it is the key of the offer the cell
      // shows at that moment.
      const { series: own } = this.mData!;
      // The same message may answer for another offer, so its series is turned into a key and
      // compared. An answer without a series doesn't match.
      const isOwn = ({ series }: { readonly series: Series | null }): boolean =>
        !!series && Int64Utils.getInt64Struct(series) === own;
      const answer = request(() => send(own), 's_send_auction_cancel_21', isOwn);
      // The bag manager gets the pending answer, and the button gets what it returns.
      return BagManager.instance.keepArrivals(answer);
    };
    this.removeBtn.setOnClick(back(Store4.sendCancelAuction), this);
    this.takeBackBtn.setOnClick(back(Store4.sendRetrieveAuctionItem), this);
    this.relaunchBtn.setOnClick(this.relaunch, this);
    // When the countdown completes, the cell itself reports it, as the offer's data has not
    // changed by then.
    this.timeLab.node.on('complete', this.end, this);
  }

  private relaunch(): void {
    App.ViewManager.show(ViewId.AUCTION_LAUNCH_TIP_VIEW, { data: this.mData!, isRelaunchAgain: true });
  }
  private end(): void {
    this.timeLab.node.active = false;
    // Makes the launch page count its running offers anew, since this one has no time left.
    App.EventManager.emitEvent(GameEvent.AUCTION_ITEM_DATA_CHANGE);
  }

  /**
   * Sets each state node on every call, so nothing remains of the offer shown before.
   */
  override UpdateItem(offer: VoAuctionItem, index = 0): void {
    super.UpdateItem(offer, index);
    const { itemData, itemBase, isHeld, has_any_bid } = offer;
    this.bagItem.initForAuctionShow(itemData, true, { isPreview: true });
    showName(this.Namelab, itemData);
    showPrice(this.biddingCell, itemBase.money_type, itemBase.cur_price);
    showPrice(this.buyCell, itemBase.money_type, itemBase.final_price);
    showTimeLeft(this.timeLab, itemBase.limit_time);
    const isOver = itemBase.status === gameProto.AuctionState.Acution_Fail;
    // The states exclude each other: held without a bid shows the button, held with a bid the
    // label, and failed the three nodes below. Any other status shows none of them.
    this.removeBtn.node.active = isHeld && !has_any_bid;
    this.stateLab.active = isHeld && has_any_bid;
    for (const node of [this.over, this.takeBackBtn.node, this.relaunchBtn.node]) node.active = isOver;
  }
}
