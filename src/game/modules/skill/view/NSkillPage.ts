/*
 * Puts two tabs over a stack of pages and shows the one that the opening data asks for. Tabs,
 * gates, red dots and pages belong together by their place in their lists, so they must keep the
 * same order.
 */
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import type { ViewData, ViewId } from '../../../../config/ViewConst';
import { RedPointType as Dot } from '../../../../manager/redPoint/RedPointType';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ViewStack } from '../../../component/lists/ViewStack';
import type { AssetComp } from '../../commonComp/prices/AssetComp';
import { showMoney } from '../../commonComp/prices/money';

type Opening = ViewData[typeof ViewId.SKILL_PAGE];
const GATES = [0, FuncId.SkillBooksPage];
const DOTS = [Dot.SKILL_ASSEMBLE_ALL, Dot.SKILL_BOOK_ALL];

/** What the hero fights with, and everything that he has learnt. */
export class NSkillPage extends BaseView<Opening> {
  money: AssetComp[] = [];
  tabs: UIButton[] = [];
  pages!: ViewStack;

  override isShowCloseNode(): boolean {
    return true;
  }
  override getViewName(): string {
    return '技能';
  }
  override getHelpBtn(): number {
    return Help.skill_desc1;
  }
  /**
   * Numbers that the link leaves out become 0: [1] opens page 1 at index 0.
   */
  override fromLink([page = 0, index = 0]: readonly number[]): Opening {
    return { page, index };
  }

  override addUIBindEvents(): void {
    showMoney(this.money);
    this.tabs.forEach((tab, i) => {
      tab.setOnClick(() => this.pages.showView(i, false), this, GATES[i]);
      this.bindRedPoint(DOTS[i]!, tab.node);
    });
  }
  protected override start(): void {
    // Whatever isn't 0 leads to the second tab; without opening data it's the first. The tab is
    // checked by hand, as showView is called directly and not through a click.
    const page = this.viewData?.page ? 1 : 0;
    this.tabs[page]!.checked = true;
    this.pages.showView(page);
  }
}
