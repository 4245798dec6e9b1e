import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import { showButtonKind } from '../../../component/buttons/buttonKind';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CellRow } from '../../../component/lists/CellRow';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import type { VoItemData } from '../../bag/model/VoItemData';
import type { bagItem } from '../cells/bagItem';
import { paint } from '../cells/cellParts';
import { fillCells } from '../cells/fillCells';

export interface Gift {
  readonly name: string;
  /** Path of the picture that stands for the whole. */
  readonly picture: string;
  readonly items: readonly VoItemData[];
  /** On the button: "免费", "30元", or an amount of the currency whose picture is given. */
  readonly price: string;
  readonly currency?: string;
  readonly isFree?: boolean;
  /** What the same things cost one by one. */
  readonly oldPrice?: string;
  readonly discount?: string;
  readonly limit?: string;
  /** For whom it is: the card that he needs, and its picture. */
  readonly badge?: string;
  readonly badgeIcon?: string;
  readonly isSoldOut?: boolean;
}

/** Of the line through the full price, beyond it. */
const AROUND_PRICE = 40;
/** The label beside a currency. */
const SHIFT = 14;

/** A bundle of things with a picture, its price on the button. */
export class GiftCard extends BComponent {
  frame!: Sprite;
  picture!: ResSprite;
  nameLab!: Label;
  limitLab!: Label;
  items!: CellRow<bagItem>;
  discount!: Node;
  discountLab!: Label;
  badge!: Node;
  badgeLab!: Label;
  badgeIcon!: ResSprite;
  old!: Node;
  oldLab!: Label;
  oldCurrency!: ResSprite;
  stroke!: Node;
  btn!: UIButton;
  btnFace!: Sprite;
  btnLab!: Label;
  currency!: ResSprite;
  dot!: Node;
  soldOut!: Node;

  show(gift: Gift): void {
    const { isFree = false, isSoldOut = false, currency = '', discount = '', badge = '', oldPrice = '' } = gift;
    this.frame.picture = `${Bundles.KIT}/panel-card${isFree && !isSoldOut ? '-selected' : ''}`;
    this.picture.setSpriteFrame(gift.picture);
    this.nameLab.string = gift.name;
    this.limitLab.string = gift.limit ?? '';
    fillCells(this.items, gift.items);
    this.discount.active = !!discount;
    this.discountLab.string = discount;
    this.badge.active = !!badge;
    this.badgeLab.string = badge;
    paint(this.badgeIcon, gift.badgeIcon ?? '');
    this.old.active = !!oldPrice;
    this.oldLab.string = oldPrice;
    this.stroke.width = this.oldLab.node.width + AROUND_PRICE;
    paint(this.oldCurrency, currency);
    this.oldCurrency.node.x = 20 - this.oldLab.node.width / 2;
    this.btn.node.active = !isSoldOut;
    showButtonKind(this.btnFace, isFree ? 'gold' : 'plain');
    this.btnLab.string = gift.price;
    this.btnLab.node.x = currency ? SHIFT : 0;
    paint(this.currency, currency);
    this.currency.node.x = SHIFT - this.btnLab.node.width / 2 - 20;
    this.dot.active = isFree;
    this.soldOut.active = isSoldOut;
  }
}
