/*
 * Holds the shop's pages behind a bar of tabs. start drops the tabs whose function isn't open yet,
 * picks the one to begin with and hands them to the bar; from then on each selection changes the
 * background and the page together. A tab's place in the bar may differ from its pageIndex once
 * some are dropped, so pages are shown by pageIndex and tabs are selected by place.
 */
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { RedPointType as Dot } from '../../../../manager/redPoint/RedPointType';
import { BaseView } from '../../../component/base/BaseView';
import type { NavBtnBar } from '../../../component/lists/navigation/NavBtnBar';
import type { NavBtnData } from '../../../component/lists/navigation/NavBtnData';
import type { ViewStack } from '../../../component/lists/ViewStack';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import type { AssetComp } from '../../commonComp/prices/AssetComp';
import { showMoney } from '../../commonComp/prices/money';

/** The page. */
type Opening = readonly [page?: number] | undefined;
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.SHOP_VIEW]: Opening;
  }
}

interface Tab extends NavBtnData {
  readonly pageIndex: number;
  /** Behind the page. */
  readonly back: string;
}
/**
 * The extras are spread last, so they add a red point or a function and could also replace a
 * default such as the bundle.
 */
const tab = (pageIndex: number, navText: string, img: string, back: string, more: Partial<Tab> = {}): Tab => ({
  pageIndex,
  navText,
  img,
  back,
  Bundle: Bundles.KIT,
  ...more,
});
/**
 * Keep these in rising pageIndex: start looks for the first tab at or after the wanted page. A tab
 * without funId is shown to everyone.
 */
const TABS: readonly Tab[] = [
  tab(0, '充值', 'tap_common_ionc_001', 'bg_sc_020'),
  tab(1, '神秘商城', 'tap_common_ionc_002', 'bg_sc_020', { redType: Dot.SHOP_MYSTERY_TAB_RED }),
  tab(2, '每日累充', 'tap_common_ionc_006', 'bg_mrlc_001', {
    redType: Dot.SHOP_DAILY_RECHARGE,
    funId: FuncId.DailyTotalRecharge,
  }),
  tab(3, '每日礼包', 'tap_common_ionc_016', 'bg_mrms_big_001', {
    redType: Dot.SHOP_DAILY_SECKILL_GIFT,
    funId: FuncId.DailySeckillGift,
  }),
  tab(4, '道具商城', 'func-bag', 'bg_sc_020'),
];
const PURSE = [Prop.AbyssMoney, Prop.Coin, Prop.StarCoin, Prop.Doamin];

/** Everything that can be bought, for what the game gives and for money. */
export class ShopView extends BaseView<Opening> {
  money: AssetComp[] = [];
  back!: ResSprite;
  navBar!: NavBtnBar<Tab>;
  pages!: ViewStack;

  override isShowCloseNode(): boolean {
    return true;
  }
  override getViewName(): string {
    return '商城';
  }
  override getHelpBtn(): number {
    return Help.shop_desc1;
  }
  /**
   * The numbers of a link are used as they come, and the first of them is the page.
   */
  override fromLink(numbers: readonly number[]): Opening {
    return numbers as Opening;
  }

  protected override start(): void {
    showMoney(this.money, PURSE);
    const tabs = TABS.filter(({ funId }) => !funId || CFGFunction.canOpen(funId, false));
    const page = this.viewData?.[0] ?? 0;
    // If page 2 is asked for but closed, the next open one is taken, 3 or else 4. With both 2 and
    // 3 closed, page 4 stands at place 2. A page beyond the last gives -1, which becomes the first
    // tab below.
    const wanted = tabs.findIndex(({ pageIndex }) => pageIndex >= page);
    // Set before setData, so that a selection made there already brings up a page and its
    // background.
    this.navBar.onSelectionChanged = ({ pageIndex, back }) => {
      this.back.setSpriteFrame(Bundles.BIG_BG + back);
      this.pages.showView(pageIndex);
    };
    this.navBar.setData(tabs, Math.max(0, wanted));
  }
}
