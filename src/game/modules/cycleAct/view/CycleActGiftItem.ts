/*
 * Shows one gift of the feast on a shared card and handles its purchase. Drawing turns the table
 * row and the number bought so far into texts and pictures. A click runs through the checks in
 * order: sold out, conditions, then payment with things or with money. The bought count isn't
 * changed here; it comes back from the server through the manager.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_StoreRmbItem } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { StdItemId } from '../../../../config/newCfg/items/StdItemId';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import { ViewId } from '../../../../config/ViewConst';
import { type Markup, markup } from '../../../../engine/parts/markup';
import { Throttle } from '../../../../framework/utils/Decorators';
import { GlobalFunc, TIPS_TYPE } from '../../../../manager/GlobalFunc';
import { afford } from '../../../../manager/global/costs';
import { ItemBase } from '../../../component/base/ItemBase';
import { Activity102 } from '../../../net/protocol/Activity102';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';
import { itemPicture } from '../../bag/model/itemPictures';
import type { GiftCard } from '../../commonComp/prices/GiftCard';
import { ask } from '../../msgBox/model/ask';
import { now } from '../../shop/model/buying';
import { pay } from '../../shop/model/pay';
import { CycleActMgr } from '../model/CycleActMgr';
import type { Row } from '../model/themes';

const { emAC_AponsorAct } = gameProto.enum_def.ActorCondition;
const feast = CycleActMgr.instance;

/** The card of privilege that a gift is for. */
function cardFor({ cond: [first] }: Row<'gift'>): CFG_Item | null {
  // Only the first condition is looked at. Its value is added to the base id, so a value of 2
  // means the item two after privilegeCard.
  return first?.type === emAC_AponsorAct ? CFG_Item.getOrNull(StdItemId.privilegeCard + (first.value ?? 0)) : null;
}
/** Without the word "card". */
const nameOf = ({ name }: CFG_Item): Markup => App.getLan(name).replace('卡', '') as Markup;

/** A bundle of the feast, for money or for things. */
export class CycleActGiftItem extends ItemBase<Row<'gift'>> {
  card!: GiftCard;

  protected override onLoad(): void {
    // Set once for the life of the card; buy reads the gift at the click, so a card reused for
    // another row needs no new handler.
    this.card.btn.setOnClick(this.buy, this);
  }

  override UpdateItem(gift: Row<'gift'>, index = 0): void {
    super.UpdateItem(gift, index);
    const { id, title, bg, rmb, consume, old_price, discount, awards, count } = gift;
    // The card shows a single cost, though buying hands over the whole list.
    const [cost] = consume;
    // Money goes first: with rmb set there is no item price, and both the price and the old price
    // are written in yuan.
    const price = !rmb && cost ? GlobalFunc.parseItem(cost.id, cost.type, cost.count) : null;
    const amount = (value: number): string => StringUtils.formatCurrencyKM(value, 2);
    const card = cardFor(gift);
    // Currency and badge are left out altogether when they don't apply. A gift that the server
    // hasn't listed shows 0 bought.
    this.card.show({
      name: title,
      picture: Bundles.CYCLE_ACT_BG + bg,
      items: awards.flatMap((one) => GlobalFunc.parseItem(one.id, one.type, one.count) ?? []),
      price: price ? amount(price.count) : `${CFG_StoreRmbItem.getOrNull(rmb)?.rmb ?? 0}元`,
      oldPrice: price ? amount(old_price) : `${old_price}元`,
      discount: `${discount}折`,
      limit: `限购(${feast.getGiftVo(id)?.buyCount ?? 0}/${count})`,
      isSoldOut: feast.isSoldOut(gift),
      ...(price ? { currency: itemPicture(price) ?? '' } : {}),
      ...(card ? { badge: `${nameOf(card)}专属`, badgeIcon: Bundles.ITEM + card.icon } : {}),
    });
  }

  @Throttle()
  private buy(): void {
    const gift = this.mData;
    // Checked again at the click, from the counts that the manager has by then.
    if (!gift || feast.isSoldOut(gift)) return;
    const { id, rmb, consume, cond } = gift;
    // Conditions come before any payment. If the unmet one isn't about a card, cardFor gives null
    // and the click ends without a question.
    if (!ConditionStd.checkAllMet(cond, false)) return void this.askForCard(cardFor(gift));
    // The request is sent from the inner callback, so it waits for both afford and now to go
    // ahead.
    if (!rmb) return void afford(consume, TIPS_TYPE.default, () => now(() => Activity102.requestActGiftBuy(id)));
    // For money, rmb is the id of a store entry, whose type and id start the payment; without such
    // an entry nothing happens.
    const offer = CFG_StoreRmbItem.getOrNull(rmb);
    if (offer) pay(offer.type, offer.id);
  }

  private async askForCard(card: CFG_Item | null): Promise<void> {
    if (!card) return;
    const text = markup`激活<color=#eed757>【${nameOf(card)}】</color>即可购买，是否前往激活？`;
    // Declining leaves the player in the feast; agreeing opens the sponsor window and closes this
    // one.
    if (!(await ask({ text }))) return;
    App.ViewManager.showByLink(ViewId.SPONSOR_VIEW, []);
    App.ViewManager.closeByUri(ViewId.CYCLE_ACT_VIEW);
  }
}
