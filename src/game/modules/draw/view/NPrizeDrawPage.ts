/*
 * Holds the three draws as tabs of one page. The opening numbers choose the first tab, and
 * whatever tab is selected sets everything around it: backdrop, ticket shown at the top, title,
 * help and the page in the stack. All of this hangs on the bar's selection handler, so a new tab
 * needs an entry in the tab table and a draw at the same index.
 */
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import type { Sprite } from '../../../../engine/components/Sprite';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { RedPointType as Dot } from '../../../../manager/redPoint/RedPointType';
import type { ViewParams } from '../../../../manager/views/View';
import { BaseView } from '../../../component/base/BaseView';
import type { NavBtnBar } from '../../../component/lists/navigation/NavBtnBar';
import type { NavBtnData } from '../../../component/lists/navigation/NavBtnData';
import type { ViewStack } from '../../../component/lists/ViewStack';
import { Bundles } from '../../../utils/Bundles';
import { type AssetComp, OWNED } from '../../commonComp/prices/AssetComp';
import { DRAWS } from '../model/drawKinds';

/**
 * Merged into the shared interface, so that opening this view by its id is checked against its own
 * data: a list of numbers, or nothing.
 */
declare module '../../../../config/ViewConst' {
  interface ViewData {
    /** The tab. */
    [ViewId.SKILL_DRAW]: readonly number[] | undefined;
  }
}

interface PageTab extends NavBtnData {
  readonly pageIndex: number;
  readonly help: Help;
  readonly back: string;
}
/**
 * Looked up by pageIndex, so the order has to match that of the tabs and of the pages in the
 * stack.
 */
const KINDS = [DRAWS.skill, DRAWS.weapon, DRAWS.collection];
const Bundle = 'ui/skill/skilldraw';
const TABS: readonly PageTab[] = [
  {
    navText: '技能领悟',
    pageIndex: 0,
    Bundle,
    img: 'tab_jncj_001',
    redType: Dot.SKILL_DRAW,
    help: Help.lottery_desc1,
    back: 'bg_cj_001',
  },
  {
    navText: '武器召唤',
    pageIndex: 1,
    Bundle,
    img: 'tab_jncj_002',
    redType: Dot.WEAPON_DRAW,
    help: Help.lottery_desc2,
    back: 'bg_cj_002',
    funId: FuncId.WeaponDraw,
  },
  {
    navText: '藏品祈愿',
    pageIndex: 2,
    Bundle,
    img: 'tab_jncj_003',
    redType: Dot.COLLECTION_DRAW,
    help: Help.lottery_desc3,
    back: 'bg_cj_003',
    funId: FuncId.CollectionPray,
  },
];

/** Where tickets become skills, weapons and collectibles. */
export class NPrizeDrawPage extends BaseView<readonly number[] | undefined> {
  money: AssetComp[] = [];
  navBar!: NavBtnBar<PageTab>;
  backdrop!: Sprite;
  pages!: ViewStack;

  override isShowCloseNode(): boolean {
    return true;
  }
  override getViewName(): string {
    // Reads the tab by its place in the table, which equals its pageIndex. No data means the first
    // tab; a number beyond the table gives an empty name.
    return TABS[this.viewData?.[0] ?? 0]?.navText ?? '';
  }
  override getViewParams(): ViewParams {
    return this.pages.currentIndex;
  }
  /**
   * The numbers of a link serve as view data unchanged: [2] opens the third tab.
   */
  override fromLink(numbers: readonly number[]): readonly number[] {
    return numbers;
  }

  override addUIBindEvents(): void {
    this.navBar.onSelectionChanged = ({ navText = '', pageIndex, help, back }) => {
      this.backdrop.picture = Bundles.BIG_BG + back;
      // Only the first price of a draw is shown. If the draw has none, the ticket is undefined.
      const [price] = KINDS[pageIndex]!.prices();
      const ticket = price && GlobalFunc.parseItem(price.id, price.type, price.count);
      this.money[0]!.initByVo(ticket, OWNED);
      this.updataTitleAndHelpId(navText, help);
      this.pages.showView(pageIndex, false);
    };
  }
  protected override start(): void {
    this.navBar.setData(TABS, this.viewData?.[0] ?? 0);
  }
}
