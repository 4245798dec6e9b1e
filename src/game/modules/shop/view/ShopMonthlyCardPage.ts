import { gameProto } from '#proto';
import { dynEvent, GameEvent } from '../../../../config/GameEvent';
import { BasePage } from '../../../component/base/BasePage';
import { MONTH_CARDS } from '../model/monthCards';
import type { ShopMonthlyCardItem } from './ShopMonthlyCardItem';

const { ADT_RmbBuyRecord } = gameProto.enum_def.ActorDataType;

/** The card for a month, and the one for ever. */
export class ShopMonthlyCardPage extends BasePage {
  cards: ShopMonthlyCardItem[] = [];

  protected override onLoad(): void {
    this.redrawOn(
      [dynEvent(GameEvent.ACTOR_DATA_CHANGE, ADT_RmbBuyRecord), GameEvent.MONTH_CARD_REWARD, GameEvent.CROSS_DAY],
      this.updateContent,
    );
  }

  override onPage(): void {
    this.trackPayEvent();
    this.updateContent();
  }

  private updateContent(): void {
    this.cards.forEach((card, i) => card.updateContent(MONTH_CARDS[i]!));
  }
}
