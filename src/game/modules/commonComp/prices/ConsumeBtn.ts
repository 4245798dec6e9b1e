/*
 * Writes a cost on a button, either of an item or currency through `initByVo`, or of a paid offer
 * through `initByRmb`. Both clear the former cost first, so the latest call decides. An item's
 * price also follows the player's stock: the watch calls `refresh` at each change, until `clear`
 * or the end of the component stops it.
 */
import { CFG_StoreRmbItem } from '../../../../config/autoCFG/ConfigInterface';
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { ColorUtils } from '../../../utils/ColorUtils';
import { StringUtils } from '../../../utils/StringUtils';
import type { VoItemData } from '../../bag/model/VoItemData';
import { showPicture } from '../cells/showItem';
import { type AmountOptions, PRICE_ALONE, PRICE_TIMES } from './AssetComp';
import { AmountWatch, ownedAmount } from './ownedAmount';

interface ButtonPrice extends Pick<AmountOptions, 'format' | 'isColor' | 'allDigits'> {
  readonly show?: boolean;
}

/** A button that says what pressing it costs: items, a currency, or money. */
export class ConsumeBtn extends UIButton {
  ground: Sprite | null = null;
  icon: ResSprite | null = null;
  labNum: Label | null = null;
  labTxt: Label | null = null;
  labTxtString = '领悟1次';
  voItem: VoItemData | null = null;
  /** The paid offer behind the button. */
  rmbId = 0;
  isColor = true;
  show = true;
  private readonly watch = new AmountWatch(() => this.refresh());

  protected override ended(): void {
    this.watch.stop();
  }

  /** Without an item, only the empty node is left. The number stands after "×", unless it is `PRICE_ALONE` or `PLAIN`. */
  initByVo(
    item: VoItemData | null,
    { format = PRICE_TIMES.format, isColor = true, allDigits = false, show = true }: ButtonPrice = {},
  ): void {
    // Has to come before the assignment, because it resets `voItem` and `show`.
    this.clear();
    Object.assign(this, { voItem: item, isColor, show });
    if (this.ground) this.ground.enabled = !!item;
    for (const part of [this.icon, this.labNum, this.labTxt]) if (part) part.node.active = !!item;
    if (!item) return;
    // `allDigits` writes the count in full; otherwise it goes through the short currency format.
    const amount = allDigits ? `${item.count}` : StringUtils.formatCurrencyKM(item.count, 2);
    if (this.labNum) this.labNum.string = format === PRICE_ALONE.format ? amount : `×${amount}`;
    if (this.labTxt) this.labTxt.string = this.labTxtString;
    this.watch.start(item);
    this.refresh();
  }

  private refresh(): void {
    const item = this.voItem;
    if (!item) return;
    // With `show` false the whole button is hidden, and each later refresh keeps it so.
    this.node.active = this.show;
    showPicture(this.icon, item);
    const have = ownedAmount(item);
    // A currency has no amount before there is a hero, so the number keeps its colour until a
    // later refresh.
    if (have === null) return;
    // Owning exactly the cost is enough: 5 of 5 is green, 4 of 5 red. The bound twin of a currency
    // isn't counted here.
    const isEnough = have >= item.count;
    if (this.isColor && this.labNum) this.labNum.node.color = isEnough ? ColorUtils.GREEN : ColorUtils.RED;
  }

  initByRmb(rmbId: number, color: number = ColorUtils.WHITE): void {
    this.clear();
    this.rmbId = rmbId;
    // An unknown offer leaves the labels as they were, although `rmbId` already holds its id.
    const offer = CFG_StoreRmbItem.getOrNull(rmbId);
    if (!offer) return;
    if (this.labTxt) this.labTxt.string = '';
    if (this.icon) this.icon.node.active = false;
    if (!this.labNum) return;
    // An earlier `initByVo` with null may have switched the label off.
    this.labNum.node.active = true;
    this.labNum.string = `${offer.rmb}元`;
    this.labNum.node.color = color;
  }

  clear(): void {
    // Otherwise a change of the former item could still call `refresh` after the button has turned
    // to another price.
    this.watch.stop();
    this.voItem = null;
    this.rmbId = 0;
    this.show = true;
  }
}
