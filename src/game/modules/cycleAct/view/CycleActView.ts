/*
 * Frames the feast: one tab for each resource row, with that row's backdrop, words and page. One
 * index runs through it all, as tabs, resource rows, entries of ROOM and pages in the stack must
 * stand in the same order. start builds the tabs, the bar reports a selection, and updateContent
 * redraws the frame and switches the page. The countdown starts again with each redraw and closes
 * the view when it completes.
 */
import { App } from '../../../../App';
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import { RedPointType } from '../../../../manager/redPoint/RedPointType';
import type { ViewParams } from '../../../../manager/views/View';
import { BaseView } from '../../../component/base/BaseView';
import type { NavBtnBar } from '../../../component/lists/navigation/NavBtnBar';
import type { NavBtnData } from '../../../component/lists/navigation/NavBtnData';
import type { ViewStack } from '../../../component/lists/ViewStack';
import type { CustomTimeLab } from '../../../component/numbers/CustomTimeLab';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Bundles } from '../../../utils/Bundles';
import type { AssetComp } from '../../commonComp/prices/AssetComp';
import { showMoney } from '../../commonComp/prices/money';
import { CycleActMgr } from '../model/CycleActMgr';

/** The tab. */
type Opening = readonly number[] | undefined;
/**
 * Adds this view to the shared table of view parameters, so that opening it is checked against
 * Opening.
 */
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.CYCLE_ACT_VIEW]: Opening;
  }
}

/** Where a page leaves room for the time that is left, and for a few words, whose line may be so long. */
const ROOM = [
  { time: [-233, 184], desc: [-233, -163, 480] },
  { time: [-366, 268], desc: [500, -312, 280] },
  { time: [-366, 242], desc: [490, 242, 300] },
  { time: [-366, 266], desc: [-337, 142, 300] },
  { time: [-366, 266], desc: [-337, 142, 300] },
] as const;

const feast = CycleActMgr.instance;

/** The feast of the week. Its theme changes figure, backdrop and words. */
export class CycleActView extends BaseView<Opening> {
  money: AssetComp[] = [];
  back!: ResSprite;
  navBar!: NavBtnBar<NavBtnData>;
  pages!: ViewStack;
  descLab!: RichTextEx;
  /** The plate behind the time that is left. */
  timePlate!: Node;
  countdownLab!: CustomTimeLab;
  private page = 0;

  override isShowCloseNode(): boolean {
    return true;
  }
  override getViewName(): string {
    return feast.getActBaseCfg()?.act_name ?? '循环活动';
  }
  /**
   * The help entry is found by a name built from the feast's number: 3 would look for cchd_3_desc.
   * A feast without such an entry gives 0.
   */
  override getHelpBtn(): number {
    return Help[`cchd_${feast.actId}_desc` as keyof typeof Help] ?? 0;
  }
  override getBackSpriteImg(): string {
    return feast.getActBaseCfg()?.act_title_bg ?? 'box_cchd_001';
  }
  override getViewParams(): ViewParams {
    return this.page;
  }
  /**
   * Numbers from a link are passed on as they are; start reads the first as the tab to open.
   */
  override fromLink(numbers: readonly number[]): Opening {
    return numbers;
  }

  /**
   * $time$ is the place in the text that the countdown fills.
   */
  protected override onLoad(): void {
    this.countdownLab.setText(markup`活动剩余时间:<color=#30e57c>$time$</color>`);
    this.countdownLab.node.on('complete', this.close, this);
    showMoney(this.money);
  }

  /**
   * A red dot type is added only if its name exists in RedPointType, so other values leave the tab
   * without one. With no rows the plate is hidden and the bar is never set up.
   */
  protected override start(): void {
    const tabs = feast.getActResCfgList().map(({ text, icon, red }) => ({
      navText: text,
      img: icon,
      Bundle: Bundles.KIT,
      ...(red in RedPointType ? { redType: red as keyof typeof RedPointType } : {}),
    }));
    this.timePlate.active = tabs.length > 0;
    if (!tabs.length) return;
    // The first page, too, is drawn only through this handler, so it is set before setData.
    // indexOf compares by identity: the bar must give back the very objects it was handed, as a
    // copy would give -1 and draw nothing.
    this.navBar.onSelectionChanged = (tab) => {
      this.page = tabs.indexOf(tab as (typeof tabs)[number]);
      this.updateContent();
    };
    this.navBar.setData(tabs, this.viewData?.[0] ?? 0);
  }

  /**
   * Does nothing unless both a resource row and an entry of ROOM exist, so a sixth tab would need
   * a sixth entry. The width is set before the words that have to fit into it.
   */
  private updateContent(): void {
    const row = feast.getActResCfgList()[this.page];
    const room = ROOM[this.page];
    if (!row || !room) return;
    this.back.setSpriteFrame(Bundles.CYCLE_ACT_BG + row.bg);
    this.descLab.maxWidth = room.desc[2];
    this.descLab.string = row.desc;
    this.descLab.node.setPosition(room.desc[0], room.desc[1]);
    this.timePlate.setPosition(room.time[0], room.time[1]);
    const { TimeManager: time } = App;
    // What is left is counted from the server's present time, not the device's: one hour before
    // the end gives 3,600,000.
    this.countdownLab.startMs(time.tomorrowZeroSecondMS - time.getCurServerMS());
    this.pages.showView(this.page);
  }
}
