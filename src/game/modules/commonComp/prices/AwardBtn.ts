// The game doesn't use this: `ConsumeBtn` has its price on itself, and `GrowthAction` beside it.

import type { RewardEntry } from '../../../../config/struct/cells';
import { Component } from '../../../../engine/node/Component';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { AmountOptions, AssetComp } from './AssetComp';

/** A button and its price. */
export class AwardBtn extends Component {
  aw!: AssetComp;
  btn!: UIButton;

  setData(price: RewardEntry, onClick: () => void, target: unknown, options?: AmountOptions): void {
    this.btn.setOnClick(onClick, target);
    this.aw.setData(price, options);
  }
}
