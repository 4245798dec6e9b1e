/*
 * Lets the player choose a raise on top of the current price and sends the resulting sum as a bid.
 * The stepper holds the raise alone; the getter adds the current price, and both the label and the
 * message use that total. The window closes once the bid has been sent.
 */
import { raiseStep } from '../../../../config/newCfg/equipment/auctionPrice';
import { afford, TIPS_TYPE } from '../../../../manager/global/costs';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { StepCom } from '../../../component/numbers/StepCom';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import { Store4 } from '../../../net/protocol/Store4';
import type { bagItem } from '../../commonComp/cells/bagItem';
import type { AssetComp } from '../../commonComp/prices/AssetComp';
import type { VoAuctionItem } from '../model/VoAuctionItem';
import { showName, showPrice, showSum } from './showOffer';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.AUCTION_BID_VIEW]: { readonly data: VoAuctionItem };
  }
}

/** How much the player bids. */
export class AuctionBidView extends BaseView<{ readonly data: VoAuctionItem }> {
  item!: bagItem;
  nameLab!: QualityLabel;
  priceCell!: AssetComp;
  raise!: StepCom;
  sumCell!: AssetComp;
  cancelBtn!: UIButton;
  bidBtn!: UIButton;

  override showMask = true;
  override canClickBgClose = true;

  protected override start(): void {
    const { itemData, itemBase, has_any_bid } = this.viewData.data;
    const { money_type, cur_price, final_price } = itemBase;
    this.item.initForAuctionShow(itemData, true);
    showName(this.nameLab, itemData);
    showPrice(this.priceCell, money_type, cur_price, { allDigits: true });
    this.cancelBtn.setOnClick(this.close, this);
    this.bidBtn.setOnClick(this.bid, this);

    const step = raiseStep(final_price);
    // The first bid may equal the current price; a later one has to exceed it by a step. With a
    // current price of 100 and a step of 30, the least sum is 100 without bids and 130 with one.
    const least = has_any_bid ? step : 0;
    this.raise.isAuction = true;
    // The upper limit is the distance to the full price: from 100 to 300 it is 200, so the sum
    // ends at 300.
    this.raise.init(least, final_price - cur_price, step);
    this.raise.setValue(least, true, step);
    this.raise.setValueChangedCallback(() => this.refresh());
    // The callback was set after the first value, so the sum is drawn once by hand.
    this.refresh();
  }

  private get sum(): number {
    return this.viewData.data.itemBase.cur_price + this.raise.currentValue;
  }
  private refresh(): void {
    showSum(this.sumCell, this.viewData.data.itemBase.money_type, this.sum);
  }

  private bid(): void {
    const { series, itemBase } = this.viewData.data;
    // Taken once, so that the sum checked against the player's money is also the one sent.
    const { sum } = this;
    afford({ type: itemBase.money_type, id: 0, count: sum }, TIPS_TYPE.default, () => {
      Store4.sendParticipateAuction(series, sum);
      this.close();
    });
  }
}
