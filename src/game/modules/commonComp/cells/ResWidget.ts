// The game doesn't use this: it has `AssetComp`.

import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { Label } from '../../../../engine/components/Label';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { BComponent } from '../../../component/base/BComponent';
import { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { AmountWatch, ownedAmount } from '../prices/ownedAmount';

/** The picture of an item, and how many the player has. */
export class ResWidget extends BComponent {
  icon: ResSprite | null = null;
  labNum: Label | null = null;
  /** Id of the item. */
  resType = 0;
  /**
   * Writes the number anew when the watched amount changes.
   */
  private readonly watch = new AmountWatch(() => this.setNum());

  protected override start(): void {
    // Parts already set are kept; otherwise a child of that name is looked for, and it may be
    // missing.
    this.icon ??= this.node.getChildByName('icon')?.getComponent(ResSprite) ?? null;
    this.labNum ??= this.node.getChildByName('labNum')?.getComponent(Label) ?? null;
    this.setNum();
    // `resType` has to be set before start: the picture and the watch are set up here once and
    // don't follow a later change.
    this.icon?.setSpriteFrame(Bundles.ITEM + this.resType);
    const item = this.item;
    if (item) this.watch.start(item);
  }

  protected override onDestroy(): void {
    // Ends the watch with the widget, so that it no longer writes to the label.
    this.watch.stop();
  }

  private get item() {
    return GlobalFunc.parseItem(this.resType, Prop.Item, 0);
  }

  setNum(): void {
    const { item } = this;
    // Shows 0 if the id gives no item or there is no amount for it.
    if (this.labNum) this.labNum.string = `${(item && ownedAmount(item)) ?? 0}`;
  }
}
