/*
 * Lists the normal offers for money, and fills the list again on each onPage and whenever one of
 * two records changes. The offers are read anew by updateContent each time.
 */
import { gameProto } from '#proto';
import type { CFG_StoreRmbItem } from '../../../../config/autoCFG/ConfigInterface';
import { dynEvent, GameEvent } from '../../../../config/GameEvent';
import { FADE_IN } from '../../../../framework/game/VirtualList/VirtualListTypes';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BasePage } from '../../../component/base/BasePage';
import { OfferKind, offersOn } from '../model/offers';

const { ADT_RmbBuyRecord, ADT_RmbRebateRecord } = gameProto.enum_def.ActorDataType;

/** Diamonds for money. */
export class ShopRmbPage extends BasePage {
  list!: VirtualViewList<CFG_StoreRmbItem>;

  protected override onLoad(): void {
    this.list.SetItemAppearAnimation(FADE_IN);
    // Purchases and rebates are kept in separate records, so each needs its own event. Without the
    // second, a card could go on showing a rebate that has been used up.
    this.redrawOn(
      [ADT_RmbBuyRecord, ADT_RmbRebateRecord].map((kind) => dynEvent(GameEvent.ACTOR_DATA_CHANGE, kind)),
      this.updateContent,
    );
  }

  override onPage(): void {
    this.trackPayEvent();
    this.updateContent();
  }

  private updateContent(): void {
    this.list.UpdateData(offersOn(OfferKind.Normal));
  }
}
