/*
 * Shows the celebration as a window with two tabs. A choice on the bar runs through one callback,
 * which swaps the backdrop, the page and the plates of assets together, so the three don't drift
 * apart. What joins them is the tab's index in the table of tabs: the same number picks the page
 * and decides whether the keys are shown. The number with which the window is opened is such an
 * index too.
 */
import { CFG_SoulCelebrationBase } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { RedPointType as Dot } from '../../../../manager/redPoint/RedPointType';
import { BaseView } from '../../../component/base/BaseView';
import type { NavBtnBar } from '../../../component/lists/navigation/NavBtnBar';
import type { NavBtnData } from '../../../component/lists/navigation/NavBtnData';
import type { ViewStack } from '../../../component/lists/ViewStack';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { type AssetComp, OWNED } from '../../commonComp/prices/AssetComp';

/** The tab. */
type Opening = readonly number[] | undefined;
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.SOUL_CELEBRATION_MAIN_VIEW]: Opening;
  }
}

interface Tab extends NavBtnData {
  /** Behind the page. */
  readonly back: string;
}
/**
 * The order counts: the index here is the number given to showView, so a moved row has to move
 * together with its page in the stack.
 */
const TABS: readonly Tab[] = [
  {
    navText: '寻灵宝库',
    img: 'tap_common_ionc_025',
    Bundle: Bundles.KIT,
    back: 'bg_lhqd_bj_001',
    redType: Dot.SOUL_CARNIVAL_PAGE1,
  },
  { navText: '庆典豪礼', img: 'tap_common_ionc_026', Bundle: Bundles.KIT, back: 'bg_lhqd_bj_002' },
];
/**
 * Index of the first tab, which is also the one chosen when the window is opened without a number.
 */
const DRAW = 0;

/** The celebration of souls: a treasury behind keys, and gifts. */
export class SoulCelebrationMainView extends BaseView<Opening> {
  /** From the right. */
  money: AssetComp[] = [];
  back!: ResSprite;
  navBar!: NavBtnBar<Tab>;
  pages!: ViewStack;

  override isShowCloseNode(): boolean {
    return true;
  }
  override getViewName(): string {
    return '灵魂庆典';
  }
  override getHelpBtn(): number {
    return Help.soulcelebration_desc;
  }
  override getBackSpriteImg(): string {
    return 'box_lhqd_003';
  }
  override getHelpBtnImg(): string {
    return 'btn_lhqd_002';
  }
  /**
   * The numbers of a link pass unchanged. Just the first one is read, as the index of a tab.
   */
  override fromLink(numbers: readonly number[]): Opening {
    return numbers;
  }

  protected override start(): void {
    // Set before setData, so that a choice made while the bar takes its data is heard too.
    this.navBar.onSelectionChanged = (tab) => {
      const page = TABS.indexOf(tab);
      this.back.setSpriteFrame(Bundles.BIG_BG + tab.back);
      this.pages.showView(page);
      this.initAssets(page);
    };
    // Opened with [1] the bar starts at the gifts; with undefined or an empty list it starts at 0.
    this.navBar.setData(TABS, this.viewData?.[0] ?? DRAW);
  }

  /**
   * Fills the plates by index. On tab 0 the first gets Doamin and the second the key; on tab 1, or
   * without a configured key, the purse has one entry and the second plate gets null, which
   * replaces the key shown before.
   */
  private initAssets(page: number): void {
    const key = CFG_SoulCelebrationBase.getOrign()?.consume;
    const purse = [{ type: Prop.Doamin, id: 0, count: 0 }, ...(page === DRAW && key ? [{ ...key, count: 0 }] : [])];
    this.money.forEach((plate, i) => {
      const one = purse[i];
      plate.initByVo(one ? GlobalFunc.parseItem(one.id, one.type, 0) : null, OWNED);
    });
  }
}
