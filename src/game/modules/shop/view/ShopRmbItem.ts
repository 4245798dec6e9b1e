import type { CFG_StoreRmbItem } from '../../../../config/autoCFG/ConfigInterface';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { StringUtils } from '../../../utils/StringUtils';
import { itemPicture } from '../../bag/model/itemPictures';
import type { bagItem } from '../../commonComp/bagItem';
import { getRmbRebateCount, leftOfOffer, OfferKind } from '../model/offers';
import { pay } from '../model/pay';

const PICTURES = 'ui/shop/shop';

/** A pack that is priced in money: what it brings, and what comes with the first purchase. */
export class ShopRmbItem extends ItemBase<CFG_StoreRmbItem> {
  btn!: UIButton;
  icon!: ResSprite;
  nameLab!: Label;
  priceLab!: Label;
  items: bagItem[] = [];
  /** Says that the things before it are a present. */
  gift!: Node;
  soldOut!: Node;

  protected override onLoad(): void {
    this.btn.setOnClick(this.onClick, this);
    for (const { btn } of this.items) if (btn) btn.stopPropagation = true; // who asks what it is doesn't buy it
  }

  override UpdateItem(offer: CFG_StoreRmbItem, index = 0): void {
    super.UpdateItem(offer, index);
    const { id, subType, rmb, rebate, rebate_times, award } = offer;
    const [main, ...others] = award.map((one) => GlobalFunc.parseItem(one.id, one.type, one.count));
    this.nameLab.string = main ? `${StringUtils.formatNumberWithCommas(main.count)} ${main.getName()}` : offer.name;
    this.priceLab.string = `￥ ${rmb}`;
    // The feast sells keys.
    const thing = subType === OfferKind.SoulCelebration && main ? itemPicture(main) : null;
    if (thing) this.icon.setSpriteFrame(thing.replace('/item/', '/large/'));
    else this.icon.setSpriteFrame(PICTURES, `icon_sc_${String(id).padStart(3, '0')}`);
    const presents = getRmbRebateCount(id) < rebate_times ? rebate : [];
    const things = [...presents.map((one) => GlobalFunc.parseItem(one.id, one.type, one.count)), ...others];
    this.items.forEach((cell, i) => {
      const thing = things[i];
      cell.node.active = !!thing;
      if (thing) cell.initForShow(thing, true);
    });
    this.gift.active = presents.length > 0;
    this.soldOut.active = !leftOfOffer(offer);
  }

  private onClick(): void {
    if (this.mData && leftOfOffer(this.mData)) pay(this.mData.type, this.mData.id);
  }
}
