/*
 * Sells gifts that are grouped in tabs and lets the player fetch what was bought. Start builds the
 * tabs from the config rows that may be shown; selecting one calls showTab, which fills the list
 * of gifts and chooses the first. Choosing a gift, there or by a tap in the list, draws its look
 * and ends in showState. That method sets the awards and buttons, and it also runs on its own when
 * the gift data or the player's flag changes.
 */
import { App } from '../../../../App';
import {
  CFG_LAD_OpenDayRes,
  type CFG_OpenDayBuyGift,
  CFG_StoreRmbItem,
} from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { CustomEventTimingType } from '../../../../sdk/CustomEventTimingType';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CellRow } from '../../../component/lists/CellRow';
import type { NavBtnBar } from '../../../component/lists/navigation/NavBtnBar';
import type { NavBtnData } from '../../../component/lists/navigation/NavBtnData';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Misc15 } from '../../../net/protocol/Misc15';
import { Bundles } from '../../../utils/Bundles';
import { BagManager } from '../../bag/model/BagManager';
import type { bagItem } from '../../commonComp/cells/bagItem';
import { fillCells } from '../../commonComp/cells/fillCells';
import type { NormalModelCom } from '../../commonComp/heroes/NormalModelCom';
import type { AssetComp } from '../../commonComp/prices/AssetComp';
import { showMoney } from '../../commonComp/prices/money';
import { itemsOf, sumOf } from '../model/awards';
import { now } from '../model/buying';
import { OfferKind } from '../model/offers';
import { isDirectPurchaseAwardTabShow, markOpenDayGiftSeen, openDayGiftsOf, openDayState } from '../model/openDayGifts';
import { pay } from '../model/pay';

/** Gifts that are sold in the first days of a server: a tab for each kind, and in it one gift beside the other. */
export class OpenDayActivityView extends PlainView {
  money: AssetComp[] = [];
  back!: ResSprite;
  navBar!: NavBtnBar;
  /** All that shows a gift. There may be none left. */
  page!: Node;
  gifts!: VirtualViewList<CFG_OpenDayBuyGift>;
  titleImg!: ResSprite;
  /** One who carries the gift, or two. */
  models: NormalModelCom[] = [];
  nameLab!: Label;
  picture!: ResSprite;
  awards!: CellRow<bagItem>;
  buyBtn!: UIButton;
  getBtn!: UIButton;
  doneNode!: Node;
  /**
   * The gift on display, which both buttons act on; null until one is chosen.
   */
  private gift: CFG_OpenDayBuyGift | null = null;

  override isShowCloseNode(): boolean {
    return true;
  }
  override getViewName(): string {
    return '奢华豪礼';
  }
  override getHelpBtn(): number {
    return Help.czzg_desc;
  }
  override getBackSpriteImg(): string {
    return 'box_cchd_001';
  }

  protected override start(): void {
    showMoney(this.money);
    this.gifts.itemClickEvents = [(_cell, _index, _isSelected, gift) => gift && this.choose(gift)];
    this.buyBtn.setOnClick(() => this.gift && pay(OfferKind.OpenDayBuyGift, this.gift.rmb), this);
    this.getBtn.setOnClick(this.fetch, this);
    this.listenOwn([Prop.OpenDayBuyGiftFlag], this.showState);
    this.redrawOn([GameEvent.GIFTBAG_DATA_CHANGE], this.showState);
    const tabs = CFG_LAD_OpenDayRes.getList().filter(({ id }) => isDirectPurchaseAwardTabShow(id));
    // With no tab left the whole page is hidden, since no gift would be chosen to fill it.
    this.page.active = tabs.length > 0;
    // Must be in place before setData brings the tabs in. The index is there because each tab
    // below gets its config id as pageIndex, so showTab receives an id and not a place in the bar.
    this.navBar.onSelectionChanged = ({ pageIndex }) => this.showTab(pageIndex!);
    this.navBar.setData(
      tabs.map(
        ({ id, text, icon, red }): NavBtnData => ({
          navText: text,
          pageIndex: id,
          redType: red,
          Bundle: Bundles.KIT,
          img: icon,
        }),
      ),
    );
  }

  private showTab(tab: number): void {
    // Reports the visit under the window's url with the tab's id appended, so that tabs are
    // counted apart.
    App.SdkManger.trackCustomEvent(
      CustomEventTimingType.CUSTOM_EVENT_RECHARGE_VIEW,
      JSON.stringify({ ui_id: `${this.url}${tab}` }),
    );
    const { bg } = CFG_LAD_OpenDayRes.getOrNull(tab)!;
    this.back.setSpriteFrame(Bundles.BIG_BG + bg);
    const gifts = openDayGiftsOf(tab);
    this.gifts.ShowData(gifts);
    this.gifts.SetItemSelected(0, true);
    // Chosen directly and not left to the click handler. Should the selection above also trigger
    // that handler, the second call ends at once because the gift is the same.
    if (gifts[0]) this.choose(gifts[0]);
  }

  private choose(gift: CFG_OpenDayBuyGift): void {
    // A repeated tap has nothing to redraw here; changes in the gift's state reach the window
    // through showState.
    if (gift === this.gift) return;
    this.gift = gift;
    // Being shown is enough to count as seen. The first gift of a tab is marked as soon as the tab
    // opens, the others when they are tapped.
    markOpenDayGiftSeen(gift);
    // One model [a] becomes [a, undefined, undefined] and stands in the middle. Two models [a, b]
    // become [null, a, b] and stand at the sides, with the middle hidden.
    const [left, right] = gift.model;
    // The middle one, or those at its sides.
    [right ? null : left, right && left, right].forEach((model, i) => {
      this.models[i]!.node.active = !!model;
      this.models[i]!.setData(model);
    });
    this.titleImg.setSpriteFrame(`${Bundles.OPEN_DAY_BUY_GIFT}directPurchase`, gift.titleBg);
    this.nameLab.string = gift.name;
    this.picture.setSpriteFrame(Bundles.LARGE + gift.icon);
    this.buyBtn.setButtonTitle(`${CFG_StoreRmbItem.getOrNull(gift.rmb)?.rmb ?? ''}元`);
    // Needed here because the buttons still show the state of the gift before.
    this.showState();
  }

  private showState(): void {
    const { gift } = this;
    if (!gift) return;
    // The three nodes below each wait for a different state, so at most one of them is visible.
    const state = openDayState(gift);
    fillCells(this.awards, itemsOf(gift.awards));
    this.buyBtn.node.active = state === 'sale';
    this.getBtn.node.active = state === 'due';
    this.doneNode.active = state === 'taken';
  }

  private fetch(): void {
    const { gift } = this;
    // The bag is checked against the summed awards before the request is sent; without enough room
    // nothing goes out.
    if (gift && BagManager.instance.checkCanPutInBagList(sumOf(gift.awards)))
      now(() => Misc15.sendGetDirectPurchaseAward(gift.id));
  }
}
