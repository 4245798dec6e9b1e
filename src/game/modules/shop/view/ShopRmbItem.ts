/*
 * Draws one offer for money and starts its payment. The first award is the main one and has its
 * own place; the rest share a row with the rebate, as long as the player is still entitled to
 * that. leftOfOffer decides both the sold-out mark and whether a tap does anything, so the two
 * agree.
 */
import type { CFG_StoreRmbItem } from '../../../../config/autoCFG/ConfigInterface';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CellRow } from '../../../component/lists/CellRow';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { StringUtils } from '../../../utils/StringUtils';
import { type AssetComp, PLAIN } from '../../commonComp/prices/AssetComp';
import { itemsOf } from '../model/awards';
import { getRmbRebateCount, leftOfOffer, OfferKind } from '../model/offers';
import { pay } from '../model/pay';
import type { ShopPrivilegeItem } from './ShopPrivilegeItem';

const PICTURES = 'ui/shop/shop';
/** Of the celebration of souls: its offers have the same pictures as the others. */
const FIRST_SOUL = 240;
/**
 * The usual look of an amount, but it doesn't take clicks.
 */
const AWARD = { ...PLAIN, canClick: false } as const;
const BESIDE = 22;

/** A pack that is priced in money: what it brings, and what comes with the first purchase. */
export class ShopRmbItem extends ItemBase<CFG_StoreRmbItem> {
  btn!: UIButton;
  icon!: ResSprite;
  nameLab!: Label;
  extraAward!: AssetComp;
  priceLab!: Label;
  items!: CellRow<ShopPrivilegeItem>;
  /** After the small things. */
  gift!: Node;
  soldOut!: Node;

  protected override onLoad(): void {
    this.btn.setOnClick(this.onClick, this);
  }

  override UpdateItem(offer: CFG_StoreRmbItem, index = 0): void {
    super.UpdateItem(offer, index);
    const { id, subType, rmb, name, rebate, rebate_times, award } = offer;
    const [main, ...others] = award;
    this.extraAward.setData(main, AWARD);
    this.priceLab.string = `￥${rmb}`;
    this.nameLab.string = `￥${name}`;
    // Offer 241 of the celebration becomes 1 and so gets the picture of ordinary offer 1.
    const number = subType === OfferKind.SoulCelebration ? id - FIRST_SOUL : id;
    this.icon.setSpriteFrame(PICTURES, `icon_sc_${StringUtils.getIdStr(number)}`);
    // With rebate_times at 1, the rebate is shown while the count is 0 and is gone once it is 1.
    const presents = getRmbRebateCount(id) < rebate_times ? rebate : [];
    this.items.fill(itemsOf([...presents, ...others]), (cell, item) => cell.initData(item));
    const { node, content } = this.items;
    // Must follow the filling, as it uses the width of the content. A content of 200 in a row of
    // 300 puts the gift at 122; a content of 500 is cut to the row and gives 172, so the gift
    // doesn't run off with a long row.
    this.gift.x = Math.min(node.width, content.width) / 2 + BESIDE;
    this.soldOut.active = !leftOfOffer(offer);
  }

  private onClick(): unknown {
    return this.mData && leftOfOffer(this.mData) && pay(this.mData.type, this.mData.id);
  }
}
