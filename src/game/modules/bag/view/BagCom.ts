/*
 * Shows one bag at a time as a grid of slots, with tabs, counts, red dots and a filter. Tab taps,
 * filter changes and item events end in initList, which notes the request in pending; build
 * carries it out in a later frame. Item events pass through updateLater and onBagUpdate first and
 * ask to keep the scroll position. The surrounding screen calls setSelectIndex and then setMode,
 * which chooses the first bag. What is selected lives in the shared BagManager, so it is cleared
 * when this component is destroyed.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import type { Prefab } from '../../../../engine/prefab/prefab';
import { framework } from '../../../../framework/Framework';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import { BagItemType } from '../../commonComp/cells/bagItem';
import { keptCells, SlotGrid, slotsOf } from '../../commonComp/cells/SlotGrid';
import type { FilterCom } from '../../commonComp/lists/FilterCom';
import { BagManager } from '../model/BagManager';
import type { FilterType } from '../model/FilterType';
import { clearFilters, filterText } from '../model/filterOptions';
import { newItems } from '../model/newItems';
import { canRecycle } from '../model/recycleRules';
import type { VoItemData } from '../model/VoItemData';

const { enBag_Weapon, enBag_Defence, enBag_Relic, enBag_Other } = gameProto.enum_def.BagType;
const manager = BagManager.instance;

/** What the tabs open, from left to right, and the function that each needs. */
const TABS = [
  { bag: enBag_Weapon, funId: FuncId.Bag },
  { bag: enBag_Defence, funId: FuncId.BagArmor },
  { bag: enBag_Relic, funId: FuncId.BagRelic },
  { bag: enBag_Other, funId: 0 },
] as const;
/** Recycling begins with what there is most of. */
const RECYCLED = [enBag_Defence, enBag_Relic, enBag_Other];
/** Places that the player buys. */
const BOUGHT = [Prop.Bag1Add, Prop.Bag2Add, Prop.Bag3Add, Prop.Bag4Add] as const;

/** The player's bags, a tab each: to look at, to recycle from, and beside the depot. */
export class BagCom extends BComponent {
  backpackList!: VirtualViewList;
  bagItemPrefab!: Prefab;
  bagLockPrefab!: Prefab;
  nullIcon!: Prefab;
  /** By bag type. */
  tabs: UIButton[] = [];
  /** Something new lies in the bag. */
  newRed: Node[] = [];
  fullRed: Node[] = [];
  nowNum!: Label;
  maxNum!: Label;
  btnFilter: UIButton | null = null;
  filterName: Label | null = null;
  /** Of the screen around it. */
  filterCom: FilterCom | null = null;
  /** Whoever looks at a tab here has seen what is new in it. */
  needShowRed = false;

  private mode = BagItemType.normal;
  /**
   * A position in the list of the mode, not a bag type: 0 means enBag_Defence when recycling and
   * enBag_Weapon otherwise.
   */
  private firstTab = 0;
  private bagType: number = enBag_Weapon;
  private grid!: SlotGrid;
  /** What the next frame shows. */
  private pending: { readonly bag: number; readonly stays: boolean } | null = null;

  protected override onLoad(): void {
    const cells = keptCells({ item: this.bagItemPrefab, locked: this.bagLockPrefab, free: this.nullIcon });
    // The mode and needShowRed are read when a cell is filled, so values set after onLoad still
    // count.
    this.grid = new SlotGrid(this.backpackList, cells, (cell, item) =>
      cell.initForBag(item, true, this.mode, this.needShowRed),
    );
    // The tabs are found by bag type, and one that the screen doesn't have is passed over.
    TABS.forEach(({ bag, funId }) => this.tabs[bag]?.setOnClick(() => this.openTab(bag), this, funId));
    this.btnFilter?.setOnClick(this.toggleFilter, this);
    this.listen(GameEvent.ITEM_CHANGE, this.updateLater);
    // What goes into an empty slot brings nothing back.
    this.listen(GameEvent.EQUIPMENT_WEAR, this.updateLater);
    this.listen(GameEvent.BAG_RECYLE_UPDATE, this.updateLater);
    this.listen(GameEvent.EQUIPMENT_RELIC_BLESS_EXCHANGE_UPDATE, this.updateLater);
    this.listenOwn(BOUGHT, this.updateLater);
    this.listen(GameEvent.BAG_EQUIP_FILTER_CHANGE, this.onFilter);
    this.listen(GameEvent.BAG_ITEM_SELECT, this.onSelect);
    this.listen(GameEvent.CLICK_BAG_ITEM, this.showDots);
  }

  protected override onDestroy(): void {
    manager.clearSelect();
    framework.timer.clear(this, this.build);
  }

  // What the screen around it does

  /** Before the mode is set. */
  setSelectIndex(index: number): void {
    this.firstTab = index;
  }

  setMode(mode: BagItemType): void {
    this.mode = mode;
    const bags = mode === BagItemType.recyle ? RECYCLED : TABS.map(({ bag }) => bag);
    // An index past the end falls back to the weapon bag, such as 3 when recycling, where the list
    // has only three bags.
    const bag = bags[this.firstTab] ?? enBag_Weapon;
    this.bagType = bag;
    const tab = this.tabs[bag];
    if (tab) tab.checked = true;
    this.see(bag);
    this.resetFilter();
    App.UserController.bagInfo.sortAllThing();
    this.initList(bag);
  }

  setCurType(bag: number): void {
    this.bagType = bag;
  }
  getCurType(): number {
    return this.bagType;
  }

  sortList(): void {
    App.UserController.bagInfo.sortAllThing();
    this.initList(this.bagType);
    this.backpackList.ScrollToTop();
  }

  onBagUpdate(): void {
    this.see(this.bagType);
    this.initList(this.bagType, true);
  }

  /** In the next frame, once for all who asked. The last one counts. `stays`: the grid isn't scrolled back. */
  initList(bag: number, stays = false): void {
    // A wish to go back to the top survives later requests in the same wait: false followed by
    // true stays false. The bag is simply that of the last request.
    this.pending = { bag, stays: stays && (this.pending?.stays ?? true) };
    framework.timer.frameOnce(1, this, this.build);
  }

  // What the player does

  private openTab(bag: number): void {
    // This has to change before resetFilter runs, because the filter is derived from bagType.
    this.bagType = bag;
    this.see(bag);
    this.resetFilter();
    this.initList(bag);
    this.backpackList.ScrollToTop(0);
    App.EventManager.emit(GameEvent.BAG_TYPE_SELECT, bag);
  }

  private see(bag: number): void {
    // enBag_Other is left out here; showDots also asks for its mark by a method of its own.
    if (this.needShowRed && bag !== enBag_Other) newItems.setTabSeen(bag);
  }

  /** A tap in the depot has taken the marks from what was selected here. */
  private onSelect(_item: VoItemData, _selected: boolean, inBag: boolean, cleared: boolean): void {
    if (this.mode !== BagItemType.normal && !inBag && cleared) this.updateLater();
  }

  private updateLater(): void {
    framework.timer.callLater(this, this.onBagUpdate);
  }

  // The filter

  private get filter(): FilterType | null {
    // A filter type is the bag type plus 1, so bag type 2 uses filter 3. Even bag type 0 would
    // give 1, which still passes the truth tests on this value.
    return this.filterCom && this.bagType !== enBag_Other ? this.bagType + 1 : null;
  }

  /** Each tab opens with everything that it has. */
  private resetFilter(): void {
    if (!this.filterCom) return;
    const { filter } = this;
    if (filter) {
      clearFilters(filter);
      if (this.filterCom.node.active) this.filterCom.updateView(filter);
    } else this.filterCom.setOpen(false);
    if (this.btnFilter) this.btnFilter.node.active = !!filter;
    this.showFilterName();
  }

  private toggleFilter(): void {
    const { filter, filterCom } = this;
    if (!filter || !filterCom) return;
    // The list of options is refreshed only on opening, since nobody sees it while it is closed.
    filterCom.setOpen(!filterCom.node.active);
    if (filterCom.node.active) filterCom.updateView(filter);
  }

  private onFilter(): void {
    this.showFilterName();
    this.initList(this.bagType);
    this.backpackList.ScrollToTop(0);
  }

  private showFilterName(): void {
    if (this.filterName) this.filterName.string = this.filter ? filterText(this.filter) : '';
  }

  // What is shown

  private build(): void {
    const { pending } = this;
    // Without a request there is nothing to draw, and a request can outlive the nodes it was meant
    // for.
    if (!pending || !this.isValid) return;
    // Emptied before the drawing starts, so a request made meanwhile is kept and not wiped out at
    // the end.
    this.pending = null;
    const { bag, stays } = pending;
    const all = this.itemsOf(bag);
    // With 30 pieces of which 12 can be recycled, the count shows 12, while slotsOf is given both
    // the 12 and the total of 30.
    const items = this.mode === BagItemType.recyle ? all.filter(canRecycle) : all;
    // The request decides which bag is current; a setCurType call made while it was waiting is
    // overwritten here.
    this.bagType = bag;
    this.nowNum.string = `${items.length}`;
    this.maxNum.string = `/${manager.getMaxNum(bag)}`;
    this.grid.setSlots(bag, slotsOf(bag, items, all.length), stays);
    this.showDots();
  }

  private itemsOf(bag: number): readonly VoItemData[] {
    const { bagInfo } = App.UserController;
    if (bag === enBag_Other) return bagInfo.getAllItem();
    // Recycling takes the list from getAllEquips, and build then narrows it with canRecycle.
    return this.mode === BagItemType.recyle ? bagInfo.getAllEquips(bag) : bagInfo.getFilterEquips(bag);
  }

  private showDots(): void {
    // The dots of all tabs are worked out again, not just that of the open one, since a change can
    // concern a bag that isn't shown.
    for (const { bag } of TABS) {
      const isFull = manager.getTabTypeBagFullRed(bag);
      const isNew = bag === enBag_Other ? manager.checkAllItemBagRed() : manager.getTabTypeBagRed(bag);
      show(this.fullRed[bag], isFull);
      // A full bag hides the mark for new things, so a tab doesn't show both dots at once.
      show(this.newRed[bag], isNew && !isFull);
    }
  }
}

function show(node: Node | undefined, visible: boolean): void {
  if (node) node.active = visible;
}
