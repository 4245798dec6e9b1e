import { type Fields, gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_Bag } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_Client_Const } from '../../../../config/newCfg/core/CFG_Client_Const';
import { CFG_ClientEx } from '../../../../config/newCfg/core/CFG_ClientEx';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { ownNumber } from '../../../../manager/ownNumber';
import { Store } from '../../../../manager/settings/Store';
import { neighbours } from '../../../../neighbours';
import { PrivilegeMgr } from '../../../data/PrivilegeMgr';
import { Bag10 } from '../../../net/protocol/Bag10';
import type { EquipmentData } from '../../equipment/model/EquipmentData';
import { newItems, readMarks } from './newItems';
import { canRecycle, isCheap, isCheapElement, isCheapInBag, SELF_RECYCLING } from './recycleRules';
import type { VoItemData } from './VoItemData';

const { BagType: Bag, PrivilegeType } = gameProto.enum_def;

/** Items whose red dot the player has seen. One list for the device. */
const SEEN_ITEMS = 'needShowRedItems';
/** In these bags, nothing is marked as new. */
const UNMARKED_BAGS: readonly number[] = [Bag.enBag_Depot, Bag.enBag_Hangup, Bag.enBag_SoulCard];
const MAIN_BAGS: readonly number[] = [Bag.enBag_Weapon, Bag.enBag_Defence, Bag.enBag_Relic, Bag.enBag_Other];

/** On which side of the depot something is selected. */
export enum DepotSide {
  None = -1,
  Bag = 0,
  Depot = 1,
}

/** The rules of the bags: how much fits, what is selected, what recycles by itself, and what is new. */
export class BagManager {
  static readonly instance = new BagManager();
  /** Milliseconds after the last item until the whole batch is recycled. */
  static readonly AUTO_REC_DELAY = 2000;

  depotType = DepotSide.None;
  private readonly bagSelection = new Map<string, boolean>();
  private readonly depotSelection = new Map<string, boolean>();
  private readonly recycling = new Set<string>();
  private fetching = 0;
  private recycleTimer: ReturnType<typeof setTimeout> | undefined;
  private canPopEquip = true;

  private get bags() {
    return App.UserController.bagInfo;
  }

  // Room

  /** Slots, with those that the player has bought. */
  getMaxNum(bag: number): number {
    const row = CFG_Bag.getOrNull(bag + 1);
    return row ? row.default + ownNumber(row.cnt_prop) : Infinity;
  }

  isFull(bag: number): boolean {
    return this.bags.getBagCount(bag) >= this.getMaxNum(bag);
  }

  private fits(bag: number, slots: number): boolean {
    return this.bags.getBagCount(bag) + slots <= this.getMaxNum(bag);
  }

  checkCanPutInBag(reward: VoItemData | null): boolean {
    if (!reward) return false;
    if (!needsRoom(reward)) return true;
    return reward.itemConfigId > 0 && this.fits(StdItemType.getBagType(reward.itemType), reward.getNeedGridCount());
  }

  checkCanPutInBagList(rewards: readonly (VoItemData | null)[], showTip = true): boolean {
    const needed = sumByBag(rewards.filter((reward) => reward !== null).filter(needsRoom), (reward) =>
      reward.getNeedGridCount(),
    );
    const fits = needed.every(([bag, slots]) => this.fits(bag, slots));
    if (!fits && showTip) App.showTip('背包空间不足');
    return fits;
  }

  /** Whether these items, a slot each, would be too many for their bags. */
  checkBagIsFull(items: readonly VoItemData[]): boolean {
    const known = items.filter(({ itemConfigId }) => CFG_Item.getOrNull(itemConfigId));
    return sumByBag(known, () => 1).some(([bag, slots]) => !this.fits(bag, slots));
  }

  // What is selected, by key

  clearSelect(): void {
    this.bagSelection.clear();
    this.depotSelection.clear();
  }

  setBagSelect(key: string, selected: boolean): void {
    this.bagSelection.set(key, selected);
  }
  getBagSelect(key: string): boolean {
    return this.bagSelection.get(key) ?? false;
  }
  getBagSelectList(): string[] {
    return keysOf(this.bagSelection);
  }

  setDepotSelect(key: string, selected: boolean): void {
    this.depotSelection.set(key, selected);
  }
  getDepotSelect(key: string): boolean {
    return this.depotSelection.get(key) ?? false;
  }
  getDepotSelectList(): string[] {
    return keysOf(this.depotSelection);
  }

  // Recycling

  /** What the selected items would give, whole stacks of them. */
  getRecycleRewards(): VoItemData[] {
    const rewards = this.getBagSelectList().flatMap((key) => {
      const item = this.bags.getThingItem(key);
      const each = item?.getRecycleRewards() ?? [];
      for (const reward of each) reward.count *= item!.count;
      return each;
    });
    return GlobalFunc.mergeSameItem(rewards).sort(
      (a, b) => b.getQuality() - a.getQuality() || a.itemConfigId - b.itemConfigId,
    );
  }

  /** Selects everything up to this quality. */
  chooseRecByQuality(bag: number, quality: number): void {
    if (!MAIN_BAGS.includes(bag)) return;
    for (const item of this.bags.getItems(bag, false))
      if (canRecycle(item)) this.setBagSelect(item.series, item.getQuality() <= quality);
  }

  /** Selects what the player's settings let go. */
  autoChooseRecycleList(bag: number): void {
    if (bag !== Bag.enBag_Defence && bag !== Bag.enBag_Relic) return;
    for (const item of this.bags.getItems(bag, false)) this.setBagSelect(item.series, isCheap(item));
  }
  autoChooseRecycleElementList(items: readonly EquipmentData[]): void {
    for (const item of items) this.setBagSelect(item.series, isCheapElement(item));
  }

  checkIsCanAutoRecycle(item: VoItemData): boolean {
    return isCheap(item);
  }
  checkIsCanAutoRecycleElement(item: EquipmentData): boolean {
    return isCheapElement(item);
  }
  checkCanAutoRec(item: VoItemData): boolean {
    return isCheapInBag(item);
  }

  /** The player fetches something that he had already: what comes until then stays. */
  async keepArrivals<Answer>(request: Promise<Answer>): Promise<Answer> {
    this.fetching++;
    const answer = await request;
    this.fetching--;
    return answer;
  }
  /** A new item: if it may go by itself, it goes together with all that come within the next moments. */
  checkAutoRec(item: VoItemData | null): void {
    if (!item || !SELF_RECYCLING.includes(item.bagType) || this.fetching) return;
    if (!App.UserController.userInfo.bagRecyAutoRecycle || !isCheapInBag(item)) return;
    if (!PrivilegeMgr.instance.getPrivilegeParamsByType(PrivilegeType.PT_AutoRecycle)) return;
    if (!CFGFunction.canOpen(FuncId.BagRecycle, false)) return;
    this.recycling.add(item.series);
    clearTimeout(this.recycleTimer);
    this.recycleTimer = setTimeout(() => this.recycleBatch(), BagManager.AUTO_REC_DELAY);
  }

  /** The player may have changed his settings meanwhile, or used the item. */
  private recycleBatch(): void {
    const items = [...this.recycling].flatMap((key): Fields<gameProto.c_rec_bag_item_3.single>[] => {
      const item = this.bags.getThingItem(key);
      return item && isCheapInBag(item) ? [{ bag_type: item.bagType, series: item.getSeriesStruct() }] : [];
    });
    this.recycling.clear();
    if (items.length) Bag10.sendRecBagItem(items, true);
  }

  // New items

  updateNewRedPoint(item: VoItemData | null, bag: number): void {
    if (!item || UNMARKED_BAGS.includes(bag) || StdItemType.isElementEquip(item.itemType)) return;
    if (this.recycling.has(item.series) || item.series === neighbours.EquipmentManager.getLastOffSeries()) return;
    newItems.mark(item.series, bag);
  }

  deleteEquipNewRedPoint(key: string, bag: number): void {
    newItems.unmark(key, bag);
  }

  /** Something came since the player last looked at the tab. */
  getTabTypeBagRed(bag: number): boolean {
    return isBagOpen() && newItems.hasAny(bag) && !newItems.isTabSeen(bag);
  }
  getTabTypeBagFullRed(bag: number): boolean {
    return isBagOpen() && this.isFull(bag);
  }
  getBagAllFullRed(): boolean {
    return MAIN_BAGS.some((bag) => this.getTabTypeBagFullRed(bag));
  }
  getBagAllNewRedPoint(): boolean {
    return MAIN_BAGS.some((bag) => bag !== Bag.enBag_Other && newItems.hasAny(bag));
  }

  // Items that want to be opened

  checkItemHasRedPoint({ itemConfigId }: VoItemData): boolean {
    return !!CFG_Item.getOrNull(itemConfigId)?.isRedBag;
  }

  getBagItemRed(item: VoItemData): boolean {
    return this.checkItemHasRedPoint(item) && !readMarks(SEEN_ITEMS)?.[item.itemConfigId];
  }

  setBagItemSeen({ itemConfigId }: VoItemData): void {
    Store.setItem(SEEN_ITEMS, { ...readMarks(SEEN_ITEMS), [itemConfigId]: 1 });
  }

  checkAllItemBagRed(): boolean {
    return this.bags.getAllItem().some((item) => this.getBagItemRed(item));
  }
  checkBagArrangeRed(): boolean {
    const isOffered = ({ itemConfigId }: VoItemData): boolean => !!CFG_Item.getOrNull(itemConfigId)?.sortUse;
    return this.bags.getAllItem().some((item) => isOffered(item) && this.getBagItemRed(item));
  }

  /** At each login the dots come back. Beginners are also told about recycling again. */
  clearBagItemRedRecord(): void {
    Store.setItem(SEEN_ITEMS, {});
    const hero = App.acModel;
    const limit = CFG_ClientEx.getValue(CFG_Client_Const.recycleTipsLv) ?? 0;
    if (hero && hero.lv < limit) Store.setItem(`recycleTips_${hero.roleId}`, 0);
  }

  // The window that offers to put on new equipment

  /** The item that the player used last isn't offered. */
  setLastUseSeries(key: string): void {
    Bag10.lastUseSeries = key;
  }
  getLastUseSeries(): string {
    return Bag10.lastUseSeries;
  }
  clearLastUseSeries(): void {
    Bag10.lastUseSeries = '';
  }

  /** Off while a draw plays. */
  setEquipPop(allowed: boolean): void {
    this.canPopEquip = allowed;
  }
  getEquipPop(): boolean {
    return this.canPopEquip;
  }
}

const isBagOpen = (): boolean => CFGFunction.canOpen(FuncId.Bag, false);

/** Currencies, skills and collectibles lie in no bag. */
const needsRoom = ({ type }: VoItemData): boolean => !type || type === Prop.Item || type === Prop.ShowItem;

/** How many slots they need in each bag. */
function sumByBag(
  items: readonly VoItemData[],
  slots: (item: VoItemData) => number,
): (readonly [bag: number, slots: number])[] {
  const sums = new Map<number, number>();
  for (const item of items) {
    const bag = StdItemType.getBagType(item.itemType);
    sums.set(bag, (sums.get(bag) ?? 0) + slots(item));
  }
  return [...sums];
}

const keysOf = (selection: ReadonlyMap<string, boolean>): string[] =>
  [...selection].flatMap(([key, selected]) => (selected ? [key] : []));
