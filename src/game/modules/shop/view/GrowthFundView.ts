/*
 * Shows a row of tabs over a stack of pages, where each tab stands for one page. On start the view
 * drops the tabs the player can't use yet and the fund whose rewards are all taken, then hands the
 * rest to the navigation bar. A selection in the bar sets the help text and switches the stack to
 * that tab's page. The opening data is a list of numbers, and the first one names the page to
 * begin on.
 */
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { RedPointType as Dot } from '../../../../manager/redPoint/RedPointType';
import { BaseView } from '../../../component/base/BaseView';
import type { NavBtnBar } from '../../../component/lists/navigation/NavBtnBar';
import type { NavBtnData } from '../../../component/lists/navigation/NavBtnData';
import type { ViewStack } from '../../../component/lists/ViewStack';
import { Bundles } from '../../../utils/Bundles';
import type { AssetComp } from '../../commonComp/prices/AssetComp';
import { showMoney } from '../../commonComp/prices/money';
import { isAbyssFundAllGet } from '../model/funds';

/** The page, and what that page begins with. */
type Opening = readonly number[] | undefined;
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.GROWTH_FUND_VIEW]: Opening;
  }
}

interface Tab extends NavBtnData {
  /**
   * Names the page in the stack, not the tab's place in the bar. With the fund dropped, the tab
   * for page 2 stands at place 1.
   */
  readonly pageIndex: number;
  readonly help: Help;
}
/** In the order of the pages in the prefab. */
// biome-ignore format: a table
const TABS: readonly Tab[] = [
  { navText: '月卡', pageIndex: 0, redType: Dot.SHOP_MONTH_CARD,
    Bundle: Bundles.KIT, img: 'tap_common_ionc_004', help: Help.monthly_card_desc1 },
  { navText: '深渊基金', pageIndex: 1, redType: Dot.ABYSS_FUND, funId: FuncId.AbyssFund,
    Bundle: Bundles.KIT, img: 'tap_common_ionc_005', help: Help.abyss_fund_desc1 },
  { navText: '投资计划', pageIndex: 2, redType: Dot.GROW_UP_FUND_PAGE, funId: FuncId.Mount,
    Bundle: Bundles.KIT, img: 'tap_common_ionc_016', help: Help.invest_plan_desc1 },
];

/** It goes with its last reward. */
const ABYSS = 1;

/** Offers that pay back over many days. */
export class GrowthFundView extends BaseView<Opening> {
  money: AssetComp[] = [];
  navBar!: NavBtnBar<Tab>;
  pages!: ViewStack;

  override isShowCloseNode(): boolean {
    return true;
  }
  override getViewName(): string {
    return '成长基金';
  }
  override getHelpBtn(): number {
    return Help.monthly_card_desc1;
  }
  override getBackSpriteImg(): string {
    return 'box_cchd_005';
  }
  override fromLink(numbers: readonly number[]): Opening {
    return numbers;
  }

  protected override start(): void {
    showMoney(this.money);
    const tabs = TABS.filter(
      ({ funId, pageIndex }) =>
        (!funId || CFGFunction.canOpen(funId, false)) && (pageIndex !== ABYSS || !isAbyssFundAllGet()),
    );
    // A place among the tabs that are left. An opening of [2] finds place 1 if page 1 was dropped;
    // no opening data, or a page that was filtered out, gives -1, which becomes 0 below.
    const wanted = tabs.findIndex(({ pageIndex }) => pageIndex === this.viewData?.[0]);
    // Set before setData, so that a selection made while the tabs go in already finds its handler.
    this.navBar.onSelectionChanged = ({ pageIndex, help }) => {
      this.updataTitleAndHelpId(this.getViewName(), help);
      this.pages.showView(pageIndex);
    };
    this.navBar.setData(tabs, Math.max(0, wanted));
  }
}
