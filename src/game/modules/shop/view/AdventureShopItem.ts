import { App } from '../../../../App';
import { leftOf } from '../model/wares';
import { ShopItemItem } from './ShopItemItem';

/** Something for the coins of a carnival. */
export class AdventureShopItem extends ShopItemItem {
  protected override limitWord(): string {
    return '限购：';
  }

  protected override onClick(): void {
    if (this.mData && leftOf(this.mData) <= 0) return App.showTip('已售罄');
    super.onClick();
  }
}
