/*
 * Sells locked places of a bag. The owner gives the cell its bag type and its index among the
 * locked places; a tap works out the cost for all places up to this one and asks for confirmation.
 * Only after the OK does the check of the player's means run, with the request to enlarge the bag
 * as its callback.
 */
import { App } from '../../../App';
import { CFG_Bag } from '../../../config/autoCFG/ConfigInterface';
import { markup } from '../../../engine/parts/markup';
import { GlobalFunc, TIPS_TYPE } from '../../../manager/GlobalFunc';

import { BComponent } from '../../component/base/BComponent';
import type { UIButton } from '../../component/buttons/UIButton';
import { Bag10 } from '../../net/protocol/Bag10';
import { MsgBox } from '../msgBox/model/MsgBox';

/** A place in a bag that isn't bought yet. A tap buys it with all before it. */
export class BagLockItem extends BComponent {
  btn!: UIButton;
  /**
   * Stands for not set, as does the -1 of index.
   */
  private bagType = -1;
  /** Among the locked places of the bag. */
  private index = -1;

  protected override onLoad(): void {
    this.btn.setOnClick(this.ask, this);
  }

  setBagType(bagType: number): void {
    this.bagType = bagType;
  }
  setIndex(index: number): void {
    this.index = index;
  }

  private ask(): void {
    // Rows of the table are numbered one above the bag type, so type 0 reads row 1. Only the first
    // entry of consume is used as the price.
    const [price] = CFG_Bag.getOrNull(this.bagType + 1)?.consume ?? [];
    // Without an index or a price the tap does nothing.
    if (this.index < 0 || !price) return;
    // Copied, together with slots, so that the request matches the question even if the cell is
    // given another place while the box is open.
    const { bagType } = this;
    const slots = this.index + 1;
    // A new object, so the shared config row keeps its price for one place. With index 4 and a
    // count of 10, slots is 5 and the cost 50.
    const cost = { ...price, count: price.count * slots };
    const box = new MsgBox();
    box.showCost(cost.type, cost.id, cost.count, markup`是否花费`, `解锁${slots}个格子?`);
    const buy = (): void => Bag10.sendEnlargeUserBag(bagType, slots);
    box.setOKCallBack(() => GlobalFunc.isEnough(cost, TIPS_TYPE.default, buy, App), App);
    GlobalFunc.showMsgBox(box);
  }
}
