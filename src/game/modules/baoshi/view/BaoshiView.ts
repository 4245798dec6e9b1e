/*
 * Shows the gem module as two pages behind a tab bar. The chosen tab's index drives the stack's
 * page, the background and an event that tells other code of the change. The opening page comes
 * from the view's data or, when that is null, from the first tab on which something waits. The
 * same index is handed out as the view's parameters, which BaoshiItemCell compares with 0 before a
 * gem may be put down.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { RedPointType as Dot } from '../../../../manager/redPoint/RedPointType';
import type { ViewParams } from '../../../../manager/views/View';
import { BaseView } from '../../../component/base/BaseView';
import { isWaiting } from '../../../component/lists/navigation/isWaiting';
import type { NavBtnBar } from '../../../component/lists/navigation/NavBtnBar';
import type { NavBtnData } from '../../../component/lists/navigation/NavBtnData';
import type { ViewStack } from '../../../component/lists/ViewStack';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { type AssetComp, OWNED } from '../../commonComp/prices/AssetComp';
import { GEM_TICKETS } from '../model/BaoshiMgr';

/** The page. Null, as links without a number have it: the first one where something waits. */
type Opening = readonly number[] | null | undefined;
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.BAOSHI_VIEW]: Opening;
  }
}

const TABS: readonly NavBtnData[] = [
  {
    navText: '宝石',
    redType: Dot.GEM_PAGE,
    Bundle: Bundles.KIT,
    img: 'tap_common_ionc2_020',
    img1: 'tap_common_ionc2_021',
  },
  {
    navText: '采集',
    redType: Dot.GEM_DRAW,
    Bundle: Bundles.KIT,
    img: 'tap_common_ionc2_023',
    img1: 'tap_common_ionc2_022',
  },
];
/**
 * By page, in the order of TABS.
 */
const BACKGROUNDS = ['bg_bs_big_001', 'bg_bs_bj_001'];

/** Gems: the board on which they are worn, and the mine from which they come. */
export class BaoshiView extends BaseView<Opening> {
  viewStack!: ViewStack;
  bar!: NavBtnBar;
  bgSpr!: ResSprite;
  /** From the right end. */
  money: AssetComp[] = [];
  private pageIndex = 0;

  override isShowCloseNode(): boolean {
    return true;
  }
  override getViewName(): string {
    return '宝石';
  }
  override getHelpBtn(): number {
    return Help.baoshi_desc;
  }
  override getViewParams(): ViewParams {
    return this.pageIndex;
  }
  /** An item that leads here gives its id, which is no page. */
  override fromLink([page = -1]: readonly number[]): Opening {
    // An index that TABS has is kept, so 1 gives [1]. Any other number, or the -1 that stands in
    // for an empty link, gives null and leaves the choice to start().
    return TABS[page] ? [page] : null;
  }

  protected override start(): void {
    // Reversed because money counts from the right: money[0] gets the last ticket. It needs at
    // least as many entries as there are tickets.
    GEM_TICKETS.toReversed().forEach((ticket, i) => {
      this.money[i]!.initByVo(GlobalFunc.parseItem(ticket, Prop.Item, 0), OWNED);
    });
    this.bar.onSelectionChanged = (_, page) => this.openPage(page);
    // When nothing waits findIndex gives -1, which Math.max below turns into page 0. Undefined
    // data opens page 0 without looking.
    const waiting = this.viewData === null ? TABS.findIndex(isWaiting) : 0;
    this.bar.setData(TABS, this.viewData?.[0] ?? Math.max(0, waiting));
  }

  private openPage(page: number): void {
    // Set before the event goes out, so a listener that asks for the view's parameters gets the
    // new page.
    this.pageIndex = page;
    this.viewStack.showView(page, false);
    this.bgSpr.setSpriteFrame(Bundles.BIG_BG + BACKGROUNDS[page]);
    App.EventManager.emit(GameEvent.BAOSHI_VIEW_PAGE_CHANGE, page);
  }
}
