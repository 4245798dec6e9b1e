import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import { CommonUtils } from '../../../utils/CommonUtils';
import { isRateOpen, offerRate, RATES, type Rate } from './rates';

/** Speeds side by side. One with a lock opens what unlocks it. */
export class RateChoice extends BComponent {
  buttons: UIButton[] = [];
  locks: Node[] = [];
  /** Hears of each choice of the player, also when it falls back. */
  picked: ((rate: Rate) => void) | null = null;
  private chosen: Rate = 1;

  get rate(): Rate {
    return this.chosen;
  }

  protected override onLoad(): void {
    for (const [i, rate] of RATES.entries()) this.buttons[i]!.setOnClick(() => this.choose(rate), this);
    this.showLocks();
  }

  /** Falls back to the usual speed if this one is still locked, and says what opens it. */
  choose(rate: Rate): void {
    if (rate !== 1 && !isRateOpen(rate)) {
      offerRate(rate);
      rate = 1;
    }
    this.show(rate);
    this.picked?.(rate);
  }
  /** As it was left, locked or not. */
  show(rate: Rate): void {
    this.chosen = rate;
    this.buttons[RATES.indexOf(rate)]!.checked = true;
  }

  showLocks(): void {
    for (const [i, rate] of RATES.entries()) {
      const isOpen = isRateOpen(rate);
      this.locks[i]!.active = !isOpen;
      CommonUtils.setNodeSpriteGray(this.buttons[i]!.node, !isOpen, { includeInactive: true });
    }
  }
}
