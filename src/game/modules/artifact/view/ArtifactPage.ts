/*
 * Frames the four artifact tabs with title, background, money and help. addUIBindEvents installs
 * the selection handler, and start then gives the tabs to the bar along with the first one to
 * select. A selection changes the frame and shows the page of the same index, whose list is
 * refreshed if it has one of the three known views. The opening data tells a given tab from null,
 * which asks for a search.
 */
import { gameProto } from '#proto';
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
import { DRAWS } from '../../draw/model/drawKinds';
import { ArtifactFightView } from './ArtifactFightView';
import { ArtifactListView } from './ArtifactListView';
import { ArtifactSuitView } from './ArtifactSuitView';

/** The tab. Null, as links open it: the first one where something waits. */
type Opening = readonly [tab?: number] | null | undefined;
/**
 * Adds the type of this view's opening data to the shared map.
 */
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.ARTIFACT_PAGE]: Opening;
  }
}

interface Tab extends NavBtnData {
  readonly navText: string;
  /** Behind the page. */
  readonly back: string;
  /** Shown beside the tickets. */
  readonly money: Prop;
}
const { emAC_Level } = gameProto.enum_def.ActorCondition;
/**
 * Icons come in pairs of neighbouring numbers: 24 gives tap_common_ionc2_024 for img and
 * tap_common_ionc2_025 for img1. Without a redType, the spread adds no such key.
 */
const tab = (navText: string, icon: number, redType = '', back = 'bg_sq_bj_001', money = Prop.Coin): Tab => ({
  navText,
  back,
  money,
  Bundle: Bundles.KIT,
  img: `tap_common_ionc2_0${icon}`,
  img1: `tap_common_ionc2_0${icon + 1}`,
  showConds: [{ type: emAC_Level, value: 1 }],
  ...(redType && { redType }),
});
/**
 * The order is binding: the index also picks the page in the ViewStack and is the tab number that
 * links pass.
 */
const TABS: readonly Tab[] = [
  tab('神器', 24, Dot.ARTIFACT_PAGE1),
  tab('套装', 26),
  tab('出战', 28, Dot.ARTIFACT_PAGE3),
  tab('寻访', 30, Dot.ARTIFACT_PAGE4, 'bg_sq_bj_004', Prop.Doamin),
];

/** Everything about artifacts: the collection, suits, battle, and where new ones come from. */
export class ArtifactPage extends BaseView<Opening> {
  /** Tickets for draws, then the money of the tab. */
  money: AssetComp[] = [];
  back!: ResSprite;
  navBar!: NavBtnBar<Tab>;
  pages!: ViewStack;
  /**
   * -1 matches no tab, so the first selection gets past the check for repeats.
   */
  private lastSelectedIndex = -1;

  override isShowCloseNode(): boolean {
    return true;
  }
  override getViewName(): string {
    return TABS[0]!.navText;
  }
  override getHelpBtn(): number {
    return Help.artifact_desc;
  }
  override getViewParams(): ViewParams {
    return this.pages.currentIndex;
  }
  /** An item that leads here gives its id, which is no tab. */
  override fromLink([tab = -1]: readonly number[]): Opening {
    // A link with 2 opens tab 2. A number outside TABS, or none at all, gives null, and start then
    // looks for a waiting tab.
    return TABS[tab] ? [tab] : null;
  }

  override addUIBindEvents(): void {
    const [ticket] = DRAWS.artifact.prices();
    this.money[0]!.initByVo(ticket && GlobalFunc.parseItem(ticket.id, ticket.type, 1), OWNED);
    this.navBar.onSelectionChanged = ({ navText, back, money }, index) => {
      // Selecting the current tab again neither reloads the background nor refreshes its page.
      if (index === this.lastSelectedIndex) return;
      this.lastSelectedIndex = index;
      this.updataTitleAndHelpId(navText, Help.artifact_desc);
      this.back.setSpriteFrame(Bundles.BIG_BG + back);
      this.money[1]!.initByVo(GlobalFunc.parseItem(0, money, 1), OWNED);
      // The refresh sits in the callback because it needs the page node. A page carries one of
      // these components or none, and the optional calls skip the rest.
      this.pages.showView(index, false, (_, page) => {
        page.getComponent(ArtifactListView)?.refreshList();
        page.getComponent(ArtifactSuitView)?.refreshList();
        page.getComponent(ArtifactFightView)?.updateList();
      });
    };
  }

  protected override start(): void {
    const { viewData } = this;
    // Null searches for a waiting tab, and findIndex's -1 for none becomes 0. Undefined or an
    // empty tuple opens tab 0, and [2] opens tab 2.
    const first = viewData === null ? Math.max(0, TABS.findIndex(isWaiting)) : (viewData?.[0] ?? 0);
    this.navBar.setData(TABS, first);
  }
}
