/*
 * Hosts three pages behind a row of tabs, some of which may be hidden. A selected tab sets the
 * title and the help text and tells the stack which page to show. Opening numbers choose the first
 * tab by its position among the visible ones, whereas the pages are found by pageIndex, which does
 * not shift when a tab is hidden.
 */
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import type { Node } from '../../../../engine/node/Node';
import { RedPointType as Dot } from '../../../../manager/redPoint/RedPointType';
import type { ViewParams } from '../../../../manager/views/View';
import { BaseView } from '../../../component/base/BaseView';
import type { NavBtnBarVir } from '../../../component/lists/navigation/NavBtnBarVir';
import type { NavBtnData } from '../../../component/lists/navigation/NavBtnData';
import type { ViewStack } from '../../../component/lists/ViewStack';
import { Bundles } from '../../../utils/Bundles';
import type { AssetComp } from '../../commonComp/prices/AssetComp';
import { showMoney } from '../../commonComp/prices/money';

/** Positions of the tab among those that are shown, of the kind of bosses, and of the boss. */
export type RoadOpening = readonly number[] | undefined;
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.BOSS_SYS_ACTIVITY_VIEW]: RoadOpening;
  }
}

interface Tab extends NavBtnData {
  readonly navText: string;
  /**
   * Place of the page in the stack, independent of how many tabs are visible.
   */
  readonly pageIndex: number;
  readonly help: Help;
}
/**
 * Fills in what the tabs have in common. The two picture numbers become full names, so '032' turns
 * into tap_common_ionc2_032 for the plain state.
 */
const tab = (
  pageIndex: number,
  navText: string,
  [plain, chosen]: readonly [plain: string, chosen: string],
  redType: string,
  funId: FuncId,
  help: Help,
): Tab => ({
  pageIndex,
  navText,
  redType,
  funId,
  help,
  useHide: true,
  Bundle: Bundles.KIT,
  img: `tap_common_ionc2_${plain}`,
  img1: `tap_common_ionc2_${chosen}`,
});
/**
 * The page indices must match the order of the children in the stack.
 */
const TABS = [
  tab(0, '纹章', ['032', '033'], Dot.EMBLEM_SYSTEM, FuncId.Emblem, Help.emblem_desc1),
  tab(1, '首领首杀', ['017', '018'], Dot.FIRST_BOSS_KILL_TAB, FuncId.FirstKillBoss, Help.firstkill_desc),
  tab(2, '累充福利', ['015', '016'], Dot.BOSS_KILL_RECHARGE_TAB, FuncId.BossKillRecharge, Help.fakerecharge_desc),
];

/** The road of growth: emblems, first victories over bosses, and gifts for all that was ever paid. */
export class BossSysActivityView extends BaseView<RoadOpening> {
  money: AssetComp[] = [];
  tabs!: NavBtnBarVir<Tab>;
  /** Between one tab and the next. */
  lines: Node[] = [];
  pages!: ViewStack;

  override isShowCloseNode(): boolean {
    return true;
  }
  override getViewName(): string {
    return '成长之路';
  }
  /**
   * Title and help given here hold until a tab is selected; then updataTitleAndHelpId replaces
   * both.
   */
  override getHelpBtn(): number {
    return Help.emblem_desc1;
  }
  override fromLink(numbers: readonly number[]): RoadOpening {
    return numbers;
  }
  override getViewParams(): ViewParams {
    return this.tabs.getSelectedData()?.pageIndex ?? null;
  }

  protected override start(): void {
    showMoney(this.money);
    // Set before setData, so that a selection made while the data goes in already finds its
    // handler.
    this.tabs.onSelectionChanged = ({ navText, help, pageIndex }) => {
      this.updataTitleAndHelpId(navText, help);
      this.pages.showView(pageIndex);
    };
    this.tabs.setData(TABS, this.viewData?.[0] ?? 0);
    const shown = this.tabs.getFilteredDataLength();
    this.lines.forEach((line, i) => {
      line.active = i < shown - 1;
    });
    // Fewer may be shown than whoever opened it thought.
    if (!this.tabs.getSelectedData()) this.tabs.setSelectedIndex(shown - 1);
  }
}
