/*
 * Draws one ware as a card that is a single button. `showOffer` first derives the grade, whether
 * it is free and whether it can be bought, then sets picture, texts, price and marks from these.
 * It can be called again for another offer, as marks left out are switched off. Taps go to
 * `onClick`, which does nothing until a subclass overrides it.
 */
import type { RewardEntry } from '../../../../config/struct/cells';
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import type { Markup } from '../../../../engine/parts/markup';
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { ColorUtils } from '../../../utils/ColorUtils';
import { frameQuality, wareGround } from '../../bag/model/itemPictures';
import type { VoItemData } from '../../bag/model/VoItemData';
import { show } from '../cells/cellParts';
import { showPicture } from '../cells/showItem';
import { type AssetComp, PLAIN } from './AssetComp';

export interface Offer {
  readonly name: string;
  readonly item: VoItemData | null;
  /** Nothing, or 0 of something, is free. */
  readonly price: RewardEntry | undefined;
  /** It is free for an advertisement. */
  readonly isAd?: boolean;
  readonly oldPrice?: string;
  readonly discount?: string;
  readonly isHot?: boolean;
  readonly limit?: string;
  /** What is missing before it can be bought. */
  readonly lock?: Markup | undefined;
  readonly isSoldOut?: boolean;
}

/**
 * The price takes no clicks of its own, since the whole card is the button.
 */
const PRICE = { ...PLAIN, canClick: false } as const;
const AROUND_PRICE = 10;

/** Something that is sold. The whole card is the button. */
export class OfferCard<Data = unknown> extends ItemBase<Data> {
  btn!: UIButton;
  frame!: Sprite;
  light!: Node;
  icon!: ResSprite;
  nameLab!: Label;
  limitLab!: Label;
  oldLab!: Label;
  /** Through the old price. */
  stroke!: Node;
  discount!: Node;
  discountLab!: Label;
  hot!: Node;
  price!: AssetComp;
  free!: Node;
  ad!: Node;
  /** Darkens what can't be bought. */
  shade!: Node;
  soldOut!: Node;
  lock!: Node;
  lockLab!: RichTextEx;
  dot!: Node;

  protected override onLoad(): void {
    this.btn.setOnClick(this.onClick, this);
  }

  /** What a tap does. */
  protected onClick(): unknown {
    return undefined;
  }

  showOffer({ name, item, price, isAd = false, limit = '', lock, isSoldOut = false, ...marks }: Offer): void {
    // Without an item, ground and light are those of quality 0.
    const grade = item ? frameQuality(item) : 0;
    // A missing price and a count of 0 both end here as free.
    const isFree = !price?.count;
    const canBuy = !isSoldOut && !lock;
    this.frame.picture = wareGround(grade);
    this.light.color = ColorUtils.getColorByQuality(grade);
    this.nameLab.string = name;
    // Without an item the icon isn't touched, so a reused card keeps the picture it had.
    if (item) showPicture(this.icon, item);
    this.limitLab.string = limit;
    this.showOld(marks.oldPrice ?? '');
    this.discount.active = !!marks.discount;
    this.discountLab.string = marks.discount ?? '';
    this.hot.active = !!marks.isHot;
    // A free offer clears the price, and the `free` node stands in for it.
    this.price.setData(isFree ? null : price, PRICE);
    this.free.active = isFree;
    this.ad.active = isAd;
    this.shade.active = !canBuy;
    this.soldOut.active = isSoldOut;
    // Sold out goes before locked: such a card is shaded like a locked one, but shows only the
    // sold-out sign.
    this.lock.active = !!lock && !isSoldOut;
    if (lock) this.lockLab.string = lock;
    // The dot calls for a tap that costs nothing: a free offer with a limit text, neither locked
    // nor sold out, and without an advertisement. A free one without a limit gets none.
    show(this.dot, isFree && !isAd && canBuy && !!limit);
  }

  private showOld(price: string): void {
    this.oldLab.string = price;
    this.stroke.active = !!price;
    // Measured after the text is set, so the line fits the new price: a label 60 wide gets a
    // stroke of 70.
    this.stroke.width = this.oldLab.node.width + AROUND_PRICE;
  }
}
