/*
 * Shows an offer with its full price and buys it outright. The price on display and the price
 * checked on the tap are both the final_price of the offer handed to the window. Sending and
 * closing wait until the cost check lets them through.
 */
import { afford, TIPS_TYPE } from '../../../../manager/global/costs';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import { Store4 } from '../../../net/protocol/Store4';
import type { bagItem } from '../../commonComp/cells/bagItem';
import type { AssetComp } from '../../commonComp/prices/AssetComp';
import type { VoAuctionItem } from '../model/VoAuctionItem';
import { showName, showSum } from './showOffer';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.AUCTION_BUY_VIEW]: { readonly data: VoAuctionItem };
  }
}

/** The player takes it at once, for its full price. */
export class AuctionBuyView extends BaseView<{ readonly data: VoAuctionItem }> {
  item!: bagItem;
  nameLab!: QualityLabel;
  priceCell!: AssetComp;
  cancelBtn!: UIButton;
  buyBtn!: UIButton;

  override showMask = true;
  override canClickBgClose = true;

  protected override start(): void {
    const { itemData, itemBase } = this.viewData.data;
    this.item.initForShow(itemData, true);
    showName(this.nameLab, itemData);
    showSum(this.priceCell, itemBase.money_type, itemBase.final_price);
    this.cancelBtn.setOnClick(this.close, this);
    this.buyBtn.setOnClick(this.buy, this);
  }

  private buy(): void {
    const { series, itemBase } = this.viewData.data;
    // The id is 0 because the price is in a property, which its type alone names.
    const price = { type: itemBase.money_type, id: 0, count: itemBase.final_price };
    afford(price, TIPS_TYPE.default, () => {
      // Unlike a bid, this message carries no sum. Since it stands in the callback, the window
      // stays open as long as the check has not called it.
      Store4.sendParticipateAuction(series);
      this.close();
    });
  }
}
