/*
 * Holds the four pet pages behind a navigation bar and keeps backdrop, purse, title and page in
 * step with the chosen tab. Taps and the opening tab both arrive at PetView.choose, which shows
 * the page and then has it refreshed. The position of a tab in TABS is the number used throughout:
 * for the page, for the backdrop and for the expeditions' special treatment.
 */
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_PetGlobalEx, CFG_PetQualityEx } from '../../../../config/newCfg/growth/pets';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { RedPointType as Dot } from '../../../../manager/redPoint/RedPointType';
import { BaseView } from '../../../component/base/BaseView';
import type { NavBtnBar } from '../../../component/lists/navigation/NavBtnBar';
import type { NavBtnData } from '../../../component/lists/navigation/NavBtnData';
import type { ViewStack } from '../../../component/lists/ViewStack';
import { PetAdventrue103 } from '../../../net/protocol/PetAdventrue103';
import { Bundles } from '../../../utils/Bundles';
import { type AssetComp, OWNED } from '../../commonComp/prices/AssetComp';
import { showMoney } from '../../commonComp/prices/money';
import { PetExploreView } from './PetExploreView';
import { PetFightView } from './PetFightView';
import { PetInfoPage } from './PetInfoPage';
import { PetSummonPage } from './PetSummonPage';
import { PET } from './petLooks';

/** The tab to begin with. */
type Opening = readonly number[] | undefined;
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.PET_VIEW]: Opening;
  }
}

const tab = (navText: string, pageIndex: number, redType: string, img: string, img1: string): NavBtnData => ({
  navText,
  pageIndex,
  redType,
  img,
  img1,
  Bundle: PET,
});
/**
 * The order must agree with pageIndex, with the pages of the view stack and with EXPEDITIONS,
 * since all of them are addressed by the same number.
 */
const TABS = [
  tab('宠物', 0, Dot.Pet_NORMAL_RED, 'icon_cw_006', 'icon_cw_007'),
  tab('上阵', 1, Dot.PET_BATTLE, 'icon_cw_008', 'icon_cw_009'),
  tab('召唤', 2, Dot.PET_SUMMON, 'icon_cw_010', 'icon_cw_011'),
  tab('探险', 3, Dot.PET_ADVENTURE, 'icon_cw_012', 'icon_cw_013'),
];
const EXPEDITIONS = 3;
/**
 * Shown in the purse on the expedition tab in place of coin, diamonds and food.
 */
const MAPS = [Prop.AdvancedTreaMap, Prop.IntermeTreaMap, Prop.PrimaryTreaMap];
const DIAMONDS = { type: Prop.Doamin, id: 0 };

/** Everything about pets: their growth, their places in the fight, where new ones come from, and where they go alone. */
export class PetView extends BaseView<Opening> {
  money: AssetComp[] = [];
  navBar!: NavBtnBar;
  backdrop!: Sprite;
  pages!: ViewStack;
  /**
   * The tab on display, or -1 while there is none; choose ignores a repeat of it.
   */
  private shown = -1;

  override isShowCloseNode(): boolean {
    return true;
  }
  override getViewName(): string {
    return '宠物';
  }
  override getHelpBtn(): number {
    return Help.pet_desc1;
  }
  override fromLink(numbers: readonly number[]): Opening {
    // The first number is the tab: [2] opens the summoning page. Without numbers the bar decides
    // by its red points.
    return numbers.length ? numbers : undefined;
  }

  protected override start(): void {
    this.navBar.onSelectionChanged = (_, index) => this.choose(index);
    const wanted = this.viewData?.[0];
    // The bar knows what waits on its tabs only once it has them.
    this.shown = wanted ?? 0;
    // While the bar is being filled, shown already holds the starting index, so a selection
    // reported at this point is ignored by choose.
    this.navBar.setData(TABS, this.shown);
    // Back to -1, or the selection on the next line would be taken for a repeat when it names the
    // same tab, and no page would appear.
    this.shown = -1;
    this.navBar.setSelectedIndex(wanted ?? this.navBar.goRedNavIndex());
  }

  private choose(index: number): void {
    if (index === this.shown) return;
    this.shown = index;
    // Pictures count from 1, tabs from 0: tab 0 uses bg_cw_001. The pattern works for up to nine
    // tabs.
    this.backdrop.picture = `${Bundles.BIG_BG}bg_cw_00${index + 1}`;
    this.showPurse(index);
    this.updataTitleAndHelpId(TABS[index]!.navText!, Help.pet_desc1);
    // Refreshing waits for the callback, because the page node is handed over there.
    this.pages.showView(index, false, (_, page) => this.refresh(index, page));
  }

  private refresh(index: number, page: Node): void {
    // The page is recognised by the component it carries; the calls for the other kinds do
    // nothing.
    page.getComponent(PetInfoPage)?.clickBarUp();
    page.getComponent(PetFightView)?.updateList();
    page.getComponent(PetSummonPage)?.initView();
    if (index !== EXPEDITIONS) return;
    // Expedition data is requested anew on each visit, and the list is drawn straight away without
    // waiting for an answer.
    PetAdventrue103.sendPetAdventrueUpdate(0);
    PetAdventrue103.sendPetAdvenOpenPage();
    page.getComponent(PetExploreView)?.refreshList();
  }

  /** What new pets cost, and food; or maps. */
  private showPurse(index: number): void {
    if (index === EXPEDITIONS) return showMoney(this.money, MAPS);
    const [coin] = CFG_PetGlobalEx.getOrign()?.cost_item2 ?? [];
    // Food is read from the first quality row, whatever pets the player has.
    const [food] = CFG_PetQualityEx.getList()[0]?.lv_consume ?? [];
    [coin, DIAMONDS, food].forEach((one, i) => {
      // The place in the array picks the purse slot, so an entry that isn't configured leaves its
      // own slot unchanged and doesn't shift the others.
      if (one) this.money[i]!.initByVo(GlobalFunc.parseItem(one.id, one.type, 0), OWNED);
    });
  }
}
