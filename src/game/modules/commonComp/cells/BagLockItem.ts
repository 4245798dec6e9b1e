/*
 * Sells locked bag places. The owner sets the bag type and the index; a tap then works out the
 * price, asks the player, and sends the request through afford, which gets the price and the step
 * to take.
 */
import { CFG_Bag } from '../../../../config/autoCFG/ConfigInterface';
import { markup } from '../../../../engine/parts/markup';
import { TIPS_TYPE } from '../../../../manager/GlobalFunc';
import { afford } from '../../../../manager/global/costs';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Bag10 } from '../../../net/protocol/Bag10';
import { requestChange } from '../../../net/protocol/request';
import { ask } from '../../msgBox/model/ask';

/** A place in a bag that isn't bought yet. A tap buys it with all before it. */
export class BagLockItem extends BComponent {
  btn!: UIButton;
  private bagType = -1;
  /** Among the locked places of the bag. */
  private index = -1;

  protected override onLoad(): void {
    this.btn.setOnClick(this.buy, this);
  }

  setBagType(bagType: number): void {
    this.bagType = bagType;
  }
  setIndex(index: number): void {
    this.index = index;
  }

  private async buy(): Promise<unknown> {
    const { bagType } = this;
    // Row ids are one above the bag types: type 0 reads row 1.
    const row = CFG_Bag.getOrNull(bagType + 1);
    const [one] = row?.consume ?? [];
    // The index counts from 0, so a tap on index 2 buys 3 places, and a price of 10 becomes 30. An
    // index still at -1 gives 0, and the tap ends below.
    const slots = this.index + 1;
    if (!slots || !row || !one) return;
    const price = { ...one, count: one.count * slots };
    if (!(await ask({ price, before: markup`是否花费`, after: `解锁${slots}个格子?` }))) return;
    const send = (): void => Bag10.sendEnlargeUserBag(bagType, slots);
    return afford(price, TIPS_TYPE.default, () => requestChange(send, row.cnt_prop));
  }
}
