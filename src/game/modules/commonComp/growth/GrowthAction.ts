import { App } from '../../../../App';
import type { RewardEntry } from '../../../../config/struct/cells';
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import type { Markup } from '../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { SoundId, SoundType } from '../../../../manager/sound/SoundId';
import { BComponent } from '../../../component/base/BComponent';
import { showButtonKind } from '../../../component/buttons/buttonKind';
import type { UIButton } from '../../../component/buttons/UIButton';
import { BEAT, blow, crouch, GREAT, land, MIDDLE, SMALL } from '../../../component/pictures/blow';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { type GrowingAttr, sweepRows } from '../attributes/AttrHaveNextCell';
import { type AmountOptions, PRICE_ALONE } from '../prices/AssetComp';
import type { PriceCell } from '../prices/PriceCell';
import type { LevelView } from './LevelView';

const [HOLD_SECONDS, REPEAT_SECONDS] = [0.3, 0.2];
/** Steps that follow one another as fast are one run: its light grows, and its tone climbs up to the last of these. */
const RUN_MS = 400;
const RATES = [1, 1.12, 1.26, 1.5, 1.68] as const;
const ROUND = 10;
/** Milliseconds. On most screens a second tap within this time is part of the first. */
export const TAP_MS = 200;

/**
 * The next step of growth: what it costs, and the button that takes it. The button is gold while the player can pay. Else it is
 * plain but still works: screens say what is missing. With a part of the price on it, it stays gold, and only the number tells.
 */
export class GrowthAction extends BComponent {
  prices: PriceCell[] = [];
  /** The part after those, on the button itself. */
  ownPrice: PriceCell | null = null;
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
  /** What grows: it is struck with each step, and crouches as soon as the button is pressed. */
  thing: Node | null = null;
  private isReady = true;
  private canPay = false;
  private run = 0;
  private risenAt = 0;

  protected override onLoad(): void {
    for (const price of this.allPrices) price.changed = () => this.showButton();
  }

  private get allPrices(): readonly PriceCell[] {
    return this.ownPrice ? [...this.prices, this.ownPrice] : this.prices;
  }

  /** One step a tap, for what is celebrated step by step. A tap within `pause` milliseconds of the last one doesn't count. */
  setOnTap(step: () => unknown, target: unknown, pause = 0): void {
    let tapped = 0;
    this.btn.setOnLongPressRepeat(null);
    this.btn.setOnClick(() => {
      const now = Date.now();
      if (now - tapped < pause) return undefined;
      tapped = now;
      this.crouch();
      return step.call(target);
    });
  }
  /** Held down, the button takes a step every so often. */
  setOnStep(step: () => void, target: unknown, holdSeconds = HOLD_SECONDS): void {
    const press = (): void => {
      if (Date.now() - this.risenAt > RUN_MS) this.crouch();
      step.call(target);
    };
    this.btn.setOnClick(null);
    this.btn.setOnLongPressRepeat(press, this, holdSeconds, REPEAT_SECONDS);
  }
  private crouch(): void {
    if (this.thing && this.canPay && this.offer.active) crouch(this.thing);
  }

  /** The server has taken the step, and the screen shows it: the thing is struck, level and attributes land. */
  rise(level: LevelView | null = null, attrs: VirtualViewList<GrowingAttr> | null = null): void {
    const now = Date.now();
    this.run = now - this.risenAt < RUN_MS ? this.run + 1 : 0;
    this.risenAt = now;
    const isLast = !!this.done?.active;
    const isRound = !!level && level.level % ROUND === 0;
    const run = Math.min(this.run, RATES.length - 1);
    const step = run ? { ...BEAT, glow: BEAT.glow + run * 0.3, glowSeconds: 0.4 } : SMALL;
    if (this.thing) blow(this.thing, isLast ? GREAT : isRound ? MIDDLE : step);
    if (isLast || isRound) {
      this.run = 0;
      App.SoundManager.playEffect(SoundId.JZBUILD, SoundType.COMMON);
    } else App.SoundManager.playEffect(SoundId.DIANLIANG, SoundType.COMMON, false, null, RATES[run]);
    if (isLast && this.doneLab) land(this.doneLab.node);
    level?.rise();
    if (attrs) sweepRows(attrs);
  }

  setCosts(costs: readonly RewardEntry[], options?: AmountOptions): void {
    this.show(this.offer);
    this.prices.forEach((price, i) => price.setData(costs[i], options));
    this.ownPrice?.setData(costs[this.prices.length], PRICE_ALONE);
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
    const canPay = this.isReady && this.allPrices.every((price) => !price.voItem || price.isEnouth());
    this.canPay = canPay;
    showButtonKind(this.btnFace, canPay || this.ownPrice ? 'gold' : 'plain');
  }
}
