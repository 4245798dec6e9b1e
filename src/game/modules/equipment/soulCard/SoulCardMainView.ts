/*
 * Frames the soul card pages: it shows the money, binds the tabs and their red points, and
 * switches the page stack. On opening, the tab comes from the view data or, failing that, from
 * where a red point is lit. Every switch goes through choose, which remembers the current tab.
 */
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { RedPointType } from '../../../../manager/redPoint/RedPointType';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ViewStack } from '../../../component/lists/ViewStack';
import type { AssetComp } from '../../commonComp/prices/AssetComp';
import { showMoney } from '../../commonComp/prices/money';
import { EquipmentManager } from '../model/EquipmentManager';

type Opening = readonly [tab?: number] | undefined;
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.SOUL_CARD_MAIN_VIEW]: Opening;
  }
}

const PLACES = [0, 1, 2, 3, 4, 5];
/**
 * These are indexes into tabs, and showView gets the same numbers, so buttons and pages must be in
 * this order.
 */
const [BAG, LEVELS] = [0, 1];
const manager = EquipmentManager.instance;

/** Soul cards: the places where they are worn, the levels of the places, and the stars of the cards. */
export class SoulCardMainView extends BaseView<Opening> {
  money: AssetComp[] = [];
  tabs: UIButton[] = [];
  pages!: ViewStack;
  /**
   * No tab has this index, so the first call of choose gets past its check.
   */
  private tab = -1;

  override isShowCloseNode(): boolean {
    return true;
  }
  override getViewName(): string {
    return '魂卡';
  }
  override getHelpBtn(): number {
    return Help.soulcard_desc;
  }
  override fromLink([tab = 0]: readonly number[]): Opening {
    // A number without a tab button falls back to 0, so a link cannot lead start to a missing
    // button.
    return [this.tabs[tab] ? tab : 0];
  }

  override addUIBindEvents(): void {
    showMoney(this.money, [Prop.StarCoin, Prop.SoulCarditem1]);
    this.tabs.forEach((button, tab) => button.setOnClick(() => this.choose(tab), this));
    this.bindRedPoint(RedPointType.SOUL_CARD_BAG_TAB, this.tabs[BAG]!.node);
    this.bindRedPoint(RedPointType.SOUL_CARD_UPGRADE_TAB, this.tabs[LEVELS]!.node);
  }

  protected override start(): void {
    // 0 counts like no tab at all, so the red points decide then too. With [1] the levels open
    // whatever the red points say.
    const tab = this.viewData?.[0] || this.getRedIndex();
    // choose switches the page but not the button, so the first button is checked by hand.
    this.tabs[tab]!.checked = true;
    this.choose(tab);
  }

  private getRedIndex(): number {
    // A place that calls for attention wins over a level to raise. Without either, the bag opens.
    if (PLACES.some((place) => manager.getSoulCardHoleRed(place))) return BAG;
    return PLACES.some((place) => manager.getSoulCardUpgradeRed(place)) ? LEVELS : BAG;
  }

  private choose(tab: number): void {
    // Tapping the tab that is already open changes nothing.
    if (tab === this.tab) return;
    this.tab = tab;
    this.pages.showView(tab);
  }
}
