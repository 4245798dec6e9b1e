/*
 * Draws one of the day's gifts and turns a tap on its card into the step that fits its state: pay,
 * fetch, or a tip that it was fetched. The state comes from dailyGiftState both when drawing and
 * when tapped, so nothing about it is stored here. The card listens to no events; whoever owns it
 * has to call UpdateItem after a change. claimGift stands outside the class because the page
 * fetches its bonus with it too.
 */
import { App } from '../../../../App';
import { type CFG_SeckillGift, CFG_StoreBase, CFG_StoreRmbItem } from '../../../../config/autoCFG/ConfigInterface';
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CellRow } from '../../../component/lists/CellRow';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Store4 } from '../../../net/protocol/Store4';
import { Bundles } from '../../../utils/Bundles';
import { BagManager } from '../../bag/model/BagManager';
import type { bagItem } from '../../commonComp/cells/bagItem';
import { fillCells } from '../../commonComp/cells/fillCells';
import { itemsOf } from '../model/awards';
import { now } from '../model/buying';
import { dailyGiftState } from '../model/dailyOffers';
import { pay } from '../model/pay';

/**
 * Chosen by the place of the card, not by the gift, so there must be a picture for each place in
 * use.
 */
const PICTURES = ['gift_green', 'gift_blue', 'gift_bag', 'chest_wood', 'gift', 'chest_violet'];

/** Fetches what was paid for. */
export function claimGift({ awards, idx }: CFG_SeckillGift): void {
  // The request goes out only if the bag can take all of the awards; otherwise the gift stays
  // unfetched and can be tapped again.
  if (BagManager.instance.checkCanPutInBagList(itemsOf(awards))) now(() => Store4.sendAwardDailySeckill(idx));
}

/** One of today's gifts. The whole card buys it, then fetches it. */
export class DailyGiftItem extends ItemBase<CFG_SeckillGift> {
  btn!: UIButton;
  frame!: Sprite;
  picture!: ResSprite;
  titleLab!: Label;
  items!: CellRow<bagItem>;
  priceLab!: Label;
  maskNode!: Node;
  redpointNode!: Node;

  protected override onLoad(): void {
    this.btn.setOnClick(this.onBtnClick, this);
  }

  override UpdateItem(gift: CFG_SeckillGift, index = 0): void {
    // The base goes first: the price below is found through mIndex, which this class doesn't set
    // itself.
    super.UpdateItem(gift, index);
    const state = dailyGiftState(gift);
    this.frame.picture = `${Bundles.KIT}/panel-card${state === 'due' ? '-selected' : ''}`;
    this.picture.setSpriteFrame(`image/large/${PICTURES[index]}`);
    this.titleLab.string = gift.name;
    fillCells(this.items, itemsOf(gift.awards));
    const price = this.offer ? `${this.offer.rmb}元` : '';
    // The price is shown only while the gift is on sale, and stays empty if its place has no
    // offer.
    this.priceLab.string = { sale: price, due: '领取', taken: '已领取' }[state];
    this.maskNode.active = state === 'taken';
    this.redpointNode.active = state === 'due';
  }

  /** They are priced by their places. */
  private get offer(): CFG_StoreRmbItem | null {
    // A place beyond the price list falls back to id 0; callers have to cope with null.
    return CFG_StoreRmbItem.getOrNull(CFG_StoreBase.getConstants().seckill_rmb[this.mIndex] ?? 0);
  }

  private onBtnClick(): unknown {
    const { mData: gift, offer } = this;
    const state = gift && dailyGiftState(gift);
    if (state === 'taken') return App.showTip('已领取');
    if (state === 'due') return claimGift(gift!);
    // Without an offer the tap does nothing.
    return offer && pay(offer.type, offer.id);
  }
}
