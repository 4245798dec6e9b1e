/*
 * Keeps a sorting state for each of three headings and orders offers by the score they make
 * together. A tap moves one heading to its next state, repaints it and then calls onSort, whose
 * owner is expected to call sortData again.
 */
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import { ColorUtils } from '../../../utils/ColorUtils';
import { sortArrow } from '../../commonComp/lists/sortArrow';
import type { VoAuctionItem } from '../model/VoAuctionItem';

/** Off, larger ones first, smaller ones first. */
const STATES = 3;
const WEIGHTS = [10_000, 100, 1] as const;
const PLAIN = 0xd3d8de;

/** Headings of a list: time left, current price, buy-out price. A tap sorts by it, and together they make one score. */
export class AuctionSort extends BComponent {
  buttons: UIButton[] = [];
  texts: Node[] = [];
  ups: Sprite[] = [];
  downs: Sprite[] = [];
  onSort: (() => void) | null = null;
  /**
   * One state for each heading, in the order of WEIGHTS: 0 off, 1 larger first, 2 smaller first.
   */
  private readonly states = [0, 0, 0];

  protected override onLoad(): void {
    this.buttons.forEach((button, i) => {
      button.setOnClick(() => this.turn(i), this);
      this.show(i);
    });
  }

  private turn(place: number): void {
    // Goes round 0, 1, 2 and back to 0.
    this.states[place] = (this.states[place]! + 1) % STATES;
    this.show(place);
    this.onSort?.();
  }
  private show(place: number): void {
    const state = this.states[place];
    this.texts[place]!.color = state ? ColorUtils.GREEN : PLAIN;
    this.downs[place]!.picture = sortArrow(state === 1);
    this.ups[place]!.picture = sortArrow(state === 2);
  }

  sortData(items: readonly VoAuctionItem[]): VoAuctionItem[] {
    const scoreOf = ({ itemBase: { limit_time, cur_price, final_price } }: VoAuctionItem): number =>
      [limit_time, cur_price, final_price].reduce(
        (sum, value, i) => sum + WEIGHTS[i]! * [0, value, -value][this.states[i]!]!,
        0,
      );
    // Current prices 5 and 3 score 500 and 300 in state 1, so 5 leads; in state 2 they score -500
    // and -300, so 3 leads. With all headings off each score is 0, and the stable sort keeps the
    // given order. The result is a new array.
    return items.toSorted((a, b) => scoreOf(b) - scoreOf(a));
  }
}
