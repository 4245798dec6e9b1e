/*
 * Fills the card components with the kinds of month card, matched by their place in the two lists.
 * Payments, claimed rewards and the change of day all end in the same updateContent, because each
 * can change a card's button or its remaining days.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_MonthCard } from '../../../../config/autoCFG/ConfigInterface';
import { dynEvent, GameEvent } from '../../../../config/GameEvent';
import { markup } from '../../../../engine/parts/markup';
import { BasePage } from '../../../component/base/BasePage';
import { MONTH_CARDS } from '../model/monthCards';
import type { ShopMonthlyCardItem } from './ShopMonthlyCardItem';

const { ADT_RmbBuyRecord } = gameProto.enum_def.ActorDataType;

/** The card for a month, and the one for ever. */
export class ShopMonthlyCardPage extends BasePage {
  /**
   * The order must follow MONTH_CARDS: the component at place 0 gets the first kind.
   */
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
    MONTH_CARDS.forEach((kind, i) => {
      const card = this.cards[i];
      const isKnown = !!CFG_MonthCard.getOrNull(kind);
      // A missing row is reported before a missing component, so one tip at most is shown for a
      // kind.
      if (!isKnown) App.showTip(markup`没有找到月卡配置，id=${kind}`);
      else if (!card) App.showTip(markup`没有找到月卡预制体，index=${i}`);
      if (!card) return;
      // Without a row the component is hidden; updateContent then returns early on its own.
      card.node.active = isKnown;
      card.updateContent(kind);
    });
  }
}
