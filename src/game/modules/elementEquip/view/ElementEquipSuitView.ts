/*
 * Shows one card per element and keeps the marked card in step with the suit in use; a tap moves
 * the mark here, while the request to use a suit is left to the card itself.
 */
import { App } from '../../../../App';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { PlainView } from '../../../component/base/BaseView';
import type { ElementSuitItem } from './ElementSuitItem';

/** The suits of the elements. Only the chosen one works. */
export class ElementEquipSuitView extends PlainView {
  cards: ElementSuitItem[] = [];

  override showMask = true;

  override addAllEventListener(): void {
    this.listenOwn([Prop.ElementEquipUseSuitId], this.updateview);
  }

  protected override start(): void {
    for (const card of this.cards) card.setOnSelectCallback((element) => this.select(element));
    this.updateview();
  }

  private updateview(): void {
    // setData takes the mark off a card, so the marking has to come after it. While no suit is in
    // use, no card is marked.
    this.cards.forEach((card, i) => card.setData(i + 1));
    const chosen = App.acModel?.elementEquipUseSuitId ?? 0;
    if (chosen) this.select(chosen);
  }

  /** Only marks the card. */
  private select(element: number): void {
    this.cards.forEach((card, i) => card.setSelected(i + 1 === element));
  }
}
