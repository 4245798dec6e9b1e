/*
 * Draws one gift of the opening days and keeps its marks in step with the player's progress.
 * UpdateItem sets what depends on the config alone, the name and the icon, and leaves the rest to
 * refresh, which the listeners set up in onLoad run again later without a new UpdateItem.
 */
import type { CFG_OpenDayBuyGift } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { ItemBase } from '../../../component/base/ItemBase';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { hasDirectPurchaseAwardNewSmallRedDot, openDayState } from '../model/openDayGifts';

/** A gift of the opening days among the others of its tab. */
export class ActivityGiftItem extends ItemBase<CFG_OpenDayBuyGift> {
  nameLab!: Label;
  icon!: ResSprite;
  /** It waits for the player; he hasn't looked at it; he has fetched it. */
  dot!: Node;
  newTag!: Node;
  tick!: Node;

  protected override onLoad(): void {
    this.listenOwn([Prop.OpenDayBuyGiftFlag], this.refresh);
    this.redrawOn([GameEvent.OPEN_DAY_BUY_GIFT_RED_POINT_REFRESH, GameEvent.GIFTBAG_DATA_CHANGE], this.refresh);
  }

  override UpdateItem(gift: CFG_OpenDayBuyGift, index = 0): void {
    super.UpdateItem(gift, index);
    this.nameLab.string = gift.name;
    this.icon.setSpriteFrame(Bundles.ITEM + gift.icon);
    this.refresh();
  }

  private refresh(): void {
    // A listener can come here before the cell has been given a gift.
    if (!this.mData) return;
    const state = openDayState(this.mData);
    this.dot.active = state === 'due';
    this.tick.active = state === 'taken';
    // A fetched gift is dimmed to about half, 130 of 255. Both values are set, so a cell given
    // another gift gets its full strength back.
    this.icon.node.opacity = state === 'taken' ? 130 : 255;
    this.newTag.active = hasDirectPurchaseAwardNewSmallRedDot(this.mData);
  }
}
