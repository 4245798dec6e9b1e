import { GameEvent } from '../../../../config/GameEvent';
import { afford, TIPS_TYPE } from '../../../../manager/global/costs';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import { Store4 } from '../../../net/protocol/Store4';
import type { AssetComp } from '../../commonComp/AssetComp';
import type { bagItem } from '../../commonComp/bagItem';
import { auctionMgr } from '../model/AuctionMgr';
import type { VoAuctionItem } from '../model/VoAuctionItem';
import { showName, showSum } from './showOffer';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.AUCTION_BUY_VIEW]: { readonly data: VoAuctionItem };
  }
}

/** The player takes it at once, for its full price. What he has bid already counts. */
export class AuctionBuyView extends BaseView<{ readonly data: VoAuctionItem }> {
  item!: bagItem;
  nameLab!: QualityLabel;
  priceCell!: AssetComp;
  cancelBtn!: UIButton;
  buyBtn!: UIButton;

  override showMask = true;
  override canClickBgClose = true;

  protected override start(): void {
    const { itemData } = this.offer;
    this.item.initForShow(itemData, true);
    showName(this.nameLab, itemData);
    this.showPrice();
    // Somebody may overtake him meanwhile, or take it away.
    this.listen(GameEvent.AUCTION_ITEM_DATA_CHANGE, this.showPrice);
    this.cancelBtn.setOnClick(this.close, this);
    this.buyBtn.setOnClick(this.buy, this);
  }

  private get offer(): VoAuctionItem {
    const { data } = this.viewData;
    return auctionMgr.getAuctionItem(data.series) ?? data;
  }
  private showPrice(): void {
    showSum(this.priceCell, this.offer.itemBase.money_type, this.due);
  }
  private get due(): number {
    const { is_highest_bidder, itemBase } = this.offer;
    return itemBase.final_price - (is_highest_bidder ? itemBase.cur_price : 0);
  }

  private buy(): void {
    const { series, itemBase } = this.offer;
    const price = { type: itemBase.money_type, id: 0, count: this.due };
    afford(price, TIPS_TYPE.default, () => {
      Store4.sendParticipateAuction(series);
      this.close();
    });
  }
}
