import { gameProto } from '#proto';
import { StdItemId } from '../../../../config/newCfg/items/StdItemId';
import { neighbours } from '../../../../neighbours';
import { Int64Utils } from '../../../utils/Int64Utils';
import type { EquipmentData } from '../../equipment/model/EquipmentData';
import { BagDepotStore } from './BagDepotStore';
import { BagEquipStore } from './BagEquipStore';
import { BagItemStore } from './BagItemStore';
import type { BagStoreBase } from './BagStoreBase';
import { BaoshiItemStore } from './BaoshiItemStore';
import { FilterType } from './FilterType';
import { newItems } from './newItems';
import type { VoItemData } from './VoItemData';

declare module '../../../../manager/Player' {
  interface PlayerBags extends BagInfo {}
}

type UserItem = gameProto.proto_common.UserItem;
type Series = gameProto.proto_common.Series;

const Bag = gameProto.enum_def.BagType;

const ELEMENT_BAGS = [
  Bag.enBag_PhysicalElementEquip,
  Bag.enBag_IceElementEquip,
  Bag.enBag_FireElementEquip,
  Bag.enBag_HolyElementEquip,
  Bag.enBag_DarkElementEquip,
];
const EQUIPMENT_BAGS = [Bag.enBag_Weapon, Bag.enBag_Defence, Bag.enBag_Relic, Bag.enBag_SoulCard, ...ELEMENT_BAGS];
/** All others stay in the order in which things came. */
const SORTED_BAGS = [...EQUIPMENT_BAGS, Bag.enBag_Diamond, Bag.enBag_ChessBoard, Bag.enBag_Other];

/** Which filter belongs to a bag, and what its two choices compare. A choice of 0 lets everything pass. */
type Choices = readonly [(item: EquipmentData) => number, (item: EquipmentData, choice: number) => boolean];
const FILTERS: Readonly<Record<number, readonly [FilterType, ...Choices]>> = {
  [Bag.enBag_Weapon]: [FilterType.Weapon, ({ attrType }) => attrType, ({ subType }, choice) => subType === choice],
  [Bag.enBag_Defence]: [FilterType.Defence, ({ itemType }) => itemType, ({ suitId }, choice) => suitId === choice],
  // 1: without a suit, 2: with one.
  [Bag.enBag_Relic]: [
    FilterType.Relic,
    ({ itemType }) => itemType,
    ({ suitId }, choice) => choice === (suitId > 0 ? 2 : 1),
  ],
  [Bag.enBag_SoulCard]: [FilterType.SoulCard, ({ subType }) => subType, ({ attrType }, choice) => attrType === choice],
};

/**
 * All that the player has, as the server tells it. Nothing else changes the bags, except that a piece leaves its bag as soon
 * as the player puts it on.
 */
export class BagInfo {
  private readonly weapons = new BagEquipStore();
  private readonly common = new BagItemStore();
  private readonly stores: ReadonlyMap<number, BagStoreBase> = new Map<number, BagStoreBase>([
    [Bag.enBag_Weapon, this.weapons],
    ...EQUIPMENT_BAGS.slice(1).map((bag): [number, BagStoreBase] => [bag, new BagEquipStore()]),
    [Bag.enBag_Other, this.common],
    [Bag.enBag_Depot, new BagDepotStore()],
    [Bag.enBag_Hangup, new BagDepotStore()],
    [Bag.enBag_Diamond, new BaoshiItemStore()],
    [Bag.enBag_ChessBoard, new BagItemStore()],
    [Bag.enBag_DiamondBoard, new BaoshiItemStore()],
  ]);
  /** Answers for everything that is no bag of the player. */
  private readonly none = new BagItemStore();

  static isEquipmentBag(bag: number): boolean {
    return EQUIPMENT_BAGS.includes(bag);
  }

  // From the server

  init(content: { readonly type: number; readonly list: readonly UserItem[] }): void {
    if (!this.hasStore(content.type)) return;
    this.getStore(content.type).init(content);
    this.sortAllThing();
  }

  addItem({ type, item }: { readonly type: number; readonly item: UserItem | null }): VoItemData | null {
    return item ? (this.stores.get(type)?.initItem(item, type) ?? null) : null;
  }

  deletItem(bag: number, series: Series | null): VoItemData | null {
    return this.getStore(bag).remove(Int64Utils.getInt64Struct(series));
  }

  updateThing(bag: number, key: string, count: number): void {
    if (this.hasStore(bag)) this.getStore(bag).update(key, count);
  }

  // One bag

  hasStore(bag: number): boolean {
    return this.stores.has(bag);
  }

  getStore(bag: number): BagStoreBase {
    return this.stores.get(bag) ?? this.none;
  }

  /** Slots in use. */
  getBagCount(bag: number): number {
    return this.getStore(bag).getItemsNum();
  }

  /** In the order of the slots. */
  getItems(bag: number, sortFirst = true): VoItemData[] {
    if (sortFirst) this.sortThing(bag);
    return this.getStore(bag).getAll();
  }
  getAllEquips(bag: number): EquipmentData[] {
    return EQUIPMENT_BAGS.includes(bag) ? (this.getStore(bag) as BagEquipStore).getAll() : [];
  }
  getAllItem(): VoItemData[] {
    return this.common.getAll();
  }
  getAllDepot(): VoItemData[] {
    return this.getStore(Bag.enBag_Depot).getAll();
  }
  getAllIdle(): VoItemData[] {
    return this.getStore(Bag.enBag_Hangup).getAll();
  }

  sortThing(bag: number): void {
    this.getStore(bag).sort();
  }

  removeThing(bag: number, key: string): VoItemData | null {
    return this.getStore(bag).remove(key);
  }
  /** For a piece that the player puts on. */
  removeEquip(bag: number, key: string): VoItemData | null {
    newItems.unmark(key, bag);
    return this.removeThing(bag, key);
  }

  // One item

  getThing(bag: number, key: string): VoItemData | null {
    return this.getStore(bag).get(key);
  }
  getEquip(bag: number, key: string): EquipmentData | null {
    return EQUIPMENT_BAGS.includes(bag) ? (this.getStore(bag) as BagEquipStore).get(key) : null;
  }
  getItem(key: string): VoItemData | null {
    return this.common.get(key);
  }

  /** From whichever bag of equipment, or from the common one. */
  getThingItem(key: string): VoItemData | null {
    for (const bag of [...EQUIPMENT_BAGS, Bag.enBag_Other]) {
      const item = this.getThing(bag, key);
      if (item) return item;
    }
    return null;
  }

  // How many

  getThingNum(bag: number, key: string): number {
    return this.getThing(bag, key)?.count ?? 0;
  }
  getItemNum(key: string): number {
    return this.getThingNum(Bag.enBag_Other, key);
  }
  /** Over all stacks. Gems aren't counted by their id alone. */
  getThingNumByItemId(bag: number, itemId: number): number {
    return this.getStore(bag).getTotal(itemId);
  }
  getItemNumById(itemId: number): number {
    return this.common.getTotal(itemId);
  }

  // Choices of items for the screens

  getAllBagEquips(): EquipmentData[] {
    return EQUIPMENT_BAGS.flatMap((bag) => this.getAllEquips(bag));
  }
  getAllItemById(itemId: number): VoItemData[] {
    return this.common.getAllListById(itemId);
  }

  /** Weapons that can be used up to raise others. */
  getAllEquipsExceptStar(): EquipmentData[] {
    return this.weapons.getAllListExceptStar();
  }
  getAllEquipByIdExceptStar(itemId: number): EquipmentData[] {
    return this.weapons.getAllListById(itemId);
  }
  getAllNoneStarEquipExceptSelected(key: string): EquipmentData[] {
    return this.weapons.getAllNoneStarExceptSelected(key);
  }

  /** 1 physical, 2 ice, 3 fire, 4 holy, 5 dark. */
  getElementEquipBagType(element: number): number {
    return ELEMENT_BAGS[element - 1] ?? Bag.enBag_PhysicalElementEquip;
  }
  getSortedElementEquips(bag: number): EquipmentData[] {
    return this.getAllEquips(bag).sort((a, b) => b.stageLv - a.stageLv || a.itemConfigId - b.itemConfigId);
  }

  /** What the player's filter lets through. `list` tells apart the lists that show the same bag. */
  getFilterEquips(bag: number, list?: FilterType): EquipmentData[] {
    const all = this.getAllEquips(bag);
    const filter = FILTERS[bag];
    if (!filter) return all;
    const [own, first, second] = filter;
    const isCards = bag === Bag.enBag_SoulCard;
    const choices = neighbours.EquipmentManager.getFilterTypeList(
      isCards && list === FilterType.SoulCardRecycle ? list : own,
    );
    const [one = 0, two = 0] = choices.map(({ id }) => id);
    return all.filter(
      (item) =>
        (!one || first(item) === one) &&
        (!two || second(item, two)) &&
        !(isCards && item.itemConfigId === StdItemId.soulCardAny),
    );
  }

  sortAllThing(): void {
    for (const bag of SORTED_BAGS) this.sortThing(bag);
  }

  destroy(): void {
    for (const store of this.stores.values()) store.destroy();
  }
}
