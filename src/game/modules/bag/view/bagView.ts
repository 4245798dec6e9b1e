/*
 * Runs the bag screen: the hero, his money, three of his attributes, the item list and the buttons
 * to related screens. The list itself belongs to bagCom, which gets its filter, tab and mode from
 * here. A press on the sort button either sorts at once or first opens a view with the items that
 * can be used, and the sort then waits for BAG_ARRANGE_USE. Each sort covers the button until the
 * countdown reports that it is complete.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { ViewId } from '../../../../config/ViewConst';
import type { Node } from '../../../../engine/node/Node';
import { framework } from '../../../../framework/Framework';
import { RedPointType } from '../../../../manager/redPoint/RedPointType';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { type CustomTimeLab, TimeFormat } from '../../../component/numbers/CustomTimeLab';
import { HtmlUtils } from '../../../utils/HtmlUtils';
import type { AttrComp } from '../../commonComp/attributes/AttrComp';
import { BagItemType } from '../../commonComp/cells/bagItem';
import type { HeroCom } from '../../commonComp/heroes/HeroCom';
import type { FilterCom } from '../../commonComp/lists/FilterCom';
import type { AssetComp } from '../../commonComp/prices/AssetComp';
import { showMoney } from '../../commonComp/prices/money';
import { FilterType } from '../model/FilterType';
import { clearFilters } from '../model/filterOptions';
import type { VoItemData } from '../model/VoItemData';
import type { BagCom } from './BagCom';

/**
 * Merges the data of two views into the shared ViewData interface, so the type checker knows what
 * each of them is opened with.
 */
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.BAG_VIEW]: readonly [tab?: number];
    [ViewId.BAG_ARRANGE_USE_VIEW]: { readonly dataList: readonly VoItemData[] };
  }
}

/** Milliseconds that the player waits before he sorts again. */
const SORT_PAUSE = 5000;
/**
 * The order counts: start gives each entry to the component at the same position, so the view
 * needs at least three of them in attributes.
 */
const ATTRIBUTES = [Prop.CREATURE_ATTACK, Prop.CREATURE_DEFENCE, Prop.CREATURE_MAXHP] as const;

/** The bag: the hero with what he wears, and all that he carries. */
export class bagView extends BaseView<readonly [tab?: number]> {
  bagCom!: BagCom;
  filterCom!: FilterCom;
  heroCom!: HeroCom;
  money: AssetComp[] = [];
  attributes: AttrComp[] = [];
  btnStore!: UIButton;
  btnRecyle!: UIButton;
  btnRecyleSet!: UIButton;
  btnPro!: UIButton;
  btnSort!: UIButton;
  /** Lies over the button until the player may sort again. */
  sortCountNode!: Node;
  countdownLab!: CustomTimeLab;

  override isShowCloseNode(): boolean {
    return true;
  }
  override getViewName(): string {
    return '背包';
  }
  /**
   * Only the first number of a link is used: [2, 7] opens tab 2, and an empty link opens tab 0.
   */
  override fromLink([tab = 0]: readonly number[]): readonly [tab: number] {
    return [tab];
  }

  override addUIBindEvents(): void {
    const { ViewManager } = App;
    // The filter is a part of this view but serves the list in bagCom, so the reference is handed
    // over here.
    this.bagCom.filterCom = this.filterCom;
    this.btnStore.setOnClick(() => ViewManager.show(ViewId.BAG_DEPOT));
    this.btnRecyle.setOnClick(() => ViewManager.show(ViewId.BAG_RECYLE, []), null, FuncId.BagRecycle);
    this.btnRecyleSet.setOnClick(() => ViewManager.show(ViewId.BAG_AUTO_REC));
    this.btnPro.setOnClick(() => ViewManager.show(ViewId.PROPERTY_VIEW));
    this.btnSort.setOnClick(this.arrange, this);
    this.btnSort.bindRedType(RedPointType.BAG_ARRANGE_RED);
    // No countdown runs yet, so the button starts uncovered.
    this.sortCountNode.active = false;
    this.countdownLab.timeFormat = TimeFormat.Seconds;
    this.countdownLab.setText(HtmlUtils.makeSampleHtml('$1$', '#838790', 30, false, HtmlUtils.NORMAL, 2));
    // Nothing else in this class uncovers the button after a sort. Whoever turns the cover on must
    // therefore start the countdown too, or the button stays blocked.
    this.countdownLab.node.on('complete', () => (this.sortCountNode.active = false), this);
  }

  override addAllEventListener(): void {
    // Things often come and go in crowds.
    this.listen(GameEvent.ITEM_CHANGE, () => framework.timer.callLater(this, this.showHero));
    // The other half of arrange, which opens a view instead of sorting when there are items to
    // use.
    this.listen(GameEvent.BAG_ARRANGE_USE, this.sort);
  }

  protected override start(): void {
    showMoney(this.money);
    ATTRIBUTES.forEach((id, i) => this.attributes[i]!.initAttrPropId(id));
    // Missing view data and an empty tuple both lead to tab 0.
    const [tab = 0] = this.viewData ?? [];
    this.bagCom.needShowRed = true;
    this.bagCom.setSelectIndex(tab);
    this.bagCom.setMode(BagItemType.normal);
    this.showHero();
  }

  protected override onDestroy(): void {
    // The filters are kept outside this view, so without this they would still narrow the lists
    // when the bag is opened again.
    clearFilters(FilterType.Weapon, FilterType.Defence, FilterType.Relic);
  }

  private showHero(): void {
    // ITEM_CHANGE brings this call with a delay, so the view may be closed by then, and the hero's
    // model may not exist.
    if (this.isValid && App.acModel) this.heroCom.loadHeroActrualy(App.acModel);
  }

  // Sorting

  /** Gifts and potions can be used on the way. */
  private arrange(): void {
    // The item's own row decides through sortUse. An item without a row gives undefined and is
    // left out.
    const dataList = App.UserController.bagInfo
      .getAllItem()
      .filter(({ itemConfigId }) => CFG_Item.getOrNull(itemConfigId)?.sortUse);
    // With items to use, nothing is sorted yet and the button stays free. The pause begins only
    // with the sort itself.
    if (dataList.length) App.ViewManager.show(ViewId.BAG_ARRANGE_USE_VIEW, { dataList });
    else this.sort();
  }

  private sort(): void {
    this.bagCom.sortList();
    App.showTip('整理成功');
    // The cover and the countdown go together. With SORT_PAUSE at 5000 the button is free again
    // after five seconds.
    this.sortCountNode.active = true;
    this.countdownLab.startMs(SORT_PAUSE);
  }
}
