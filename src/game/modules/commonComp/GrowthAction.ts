import type { RewardEntry } from '../../../config/struct/cells';
import type { Label } from '../../../engine/components/Label';
import type { Sprite } from '../../../engine/components/Sprite';
import type { Node } from '../../../engine/node/Node';
import type { Markup } from '../../../engine/parts/markup';
import { BComponent } from '../../component/base/BComponent';
import type { UIButton } from '../../component/buttons/UIButton';
import type { RichTextEx } from '../../component/texts/RichTextEx';
import { Bundles } from '../../utils/Bundles';
import type { PriceCell } from './PriceCell';

const GOLD = 0x6b2c0b;
const PLAIN = 0x1b253b;
const [HOLD_SECONDS, REPEAT_SECONDS] = [0.3, 0.2];

/**
 * The next step of growth: what it costs, and the button that takes it. The button is gold while the player can pay. Else it is
 * plain but still works: screens lead from there to where the missing thing comes from.
 */
export class GrowthAction extends BComponent {
  prices: PriceCell[] = [];
  btn!: UIButton;
  btnFace!: Sprite;
  btnLabel!: Label;
  /** Price and button. */
  offer!: Node;
  /** On the corner of the button. */
  dot: Node | null = null;
  /** Why it can't be done yet. */
  condition: Node | null = null;
  conditionLab: RichTextEx | null = null;
  /** Nothing is left to grow. */
  done: Node | null = null;
  doneLab: Label | null = null;
  private isReady = true;

  protected override onLoad(): void {
    for (const price of this.prices) price.changed = () => this.showButton();
  }

  /** One step a tap, for what is celebrated step by step. */
  setOnTap(step: () => unknown, target: unknown): void {
    this.btn.setOnLongPressRepeat(null);
    this.btn.setOnClick(step, target);
  }
  /** Held down, the button takes a step every so often. */
  setOnStep(step: () => void, target: unknown): void {
    this.btn.setOnClick(null);
    this.btn.setOnLongPressRepeat(step, target, HOLD_SECONDS, REPEAT_SECONDS);
  }

  setCosts(costs: readonly RewardEntry[]): void {
    this.show(this.offer);
    this.prices.forEach((price, i) => price.setData(costs[i]));
    this.showButton();
  }
  setCondition(text: Markup): void {
    this.show(this.condition);
    if (this.conditionLab) this.conditionLab.string = text;
  }
  setDone(text = '已满级'): void {
    this.show(this.done);
    if (this.doneLab) this.doneLab.string = text;
  }

  /** Whether something waits for the player here. */
  setRed(isRed: boolean): void {
    if (this.dot) this.dot.active = isRed;
  }

  private show(state: Node | null): void {
    for (const node of [this.offer, this.condition, this.done]) if (node) node.active = node === state;
  }

  /** What the price can't tell: whether materials are chosen. */
  setReady(isReady: boolean): void {
    this.isReady = isReady;
    this.showButton();
  }

  private showButton(): void {
    const canPay = this.isReady && this.prices.every((price) => !price.voItem || price.isEnouth());
    this.btnFace.picture = `${Bundles.KIT}/button-${canPay ? 'gold' : 'plain'}`;
    this.btnLabel.style = { ...this.btnLabel.style, outline: [4, canPay ? GOLD : PLAIN] };
  }
}
