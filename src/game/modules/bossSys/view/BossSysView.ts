/*
 * Hosts the boss pages behind a bar of tabs that comes from the configuration. Selecting a tab
 * sets the title and the help text from PAGES and shows the page at the same position in the
 * stack. The opening numbers go through unchanged: this view uses the first for its tab, and the
 * pages read the rest.
 */
import { CFG_BossGroup } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { BaseView } from '../../../component/base/BaseView';
import type { NavBtnBar } from '../../../component/lists/navigation/NavBtnBar';
import type { ViewStack } from '../../../component/lists/ViewStack';
import { Bundles } from '../../../utils/Bundles';

/** Positions of tab, place and boss. */
export type HallOpening = readonly number[] | undefined;
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.BOSS_SYS_VIEW]: HallOpening;
  }
}

/**
 * Matched to the tabs by position, so its order has to follow that of the CFG_BossGroup table.
 */
const PAGES = [
  { title: '首领', help: Help.boss_desc1 },
  { title: '魂卡首领', help: Help.soulboss_desc },
] as const;

/** The hall of bosses: who lives where, what he leaves behind, whether he is awake, and the way there. */
export class BossSysView extends BaseView<HallOpening> {
  tabs!: NavBtnBar;
  pages!: ViewStack;

  override isShowCloseNode(): boolean {
    return true;
  }
  override getViewName(): string {
    return PAGES[0].title;
  }
  override getHelpBtn(): number {
    return PAGES[0].help;
  }
  override fromLink(numbers: readonly number[]): HallOpening {
    return numbers;
  }

  protected override start(): void {
    this.tabs.onSelectionChanged = (_, tab) => {
      const page = PAGES[tab];
      // A tab beyond PAGES keeps the previous title and help.
      if (page) this.updataTitleAndHelpId(page.title, page.help);
      this.pages.showView(tab);
    };
    const tabs = CFG_BossGroup.getList().map(({ name, conds, img_normal, img_select }) => ({
      navText: name,
      clickConds: conds,
      Bundle: `${Bundles.BOSS_SYS}bossSys`,
      img: img_normal,
      img1: img_select,
    }));
    this.tabs.setData(tabs, this.viewData?.[0] ?? 0);
  }
}
