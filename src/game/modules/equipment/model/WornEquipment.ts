import { gameProto, type PushesOf } from '#proto';
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_EquipStrongAttrCfg } from '../../../../config/newCfg/equipment/CFG_EquipStrongAttrCfg';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { ComAttr } from '../../../../config/struct/ComAttr';
import { ViewId } from '../../../../config/ViewConst';
import { type Markup, markup } from '../../../../engine/parts/markup';
import { Logger } from '../../../../framework/log/Logger';
import { Int64Utils } from '../../../utils/Int64Utils';
import type { BagInfo } from '../../bag/model/BagInfo';
import type { FilterType } from '../../bag/model/FilterType';
import { EquipmentData } from './EquipmentData';
import { StrengthEquipType } from './upgradeKinds';

type Stars = PushesOf<9>['s_weapon_star_up_ret_6'];
interface RisenStar {
  readonly star: number;
  /** The rolled attributes, before and after, pair by pair. */
  readonly curAttrs: readonly ComAttr[];
  readonly nextAttrs: readonly ComAttr[];
}
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.SOUL_CARD_STAR_UP_SUCCESS_VIEW]: RisenStar;
    [ViewId.WEAPON_STAR_SUCCESS_VIEW]: RisenStar & { readonly equipData: EquipmentData };
  }
}

/** A choice of a list's filter. 0 is all. */
export interface FilterChoice {
  readonly id: number;
  readonly sName: Markup;
}
type FilterChoices = readonly [first: FilterChoice, second: FilterChoice];

const Kind = gameProto.s_equip_attr_update_4.Type;
const { enBag_Relic, enBag_Weapon } = gameProto.enum_def.BagType;
const { isSoulCard, isWeapon } = StdItemType;
const ALL: FilterChoice = { id: 0, sName: markup`全部` };

const bags = (): BagInfo => App.UserController.bagInfo;

/**
 * What the player wears, as the server tells it, and how far each slot is strengthened: that belongs to the slot, not to the
 * piece in it. A slot has the number of the kind of item that it holds; those of soul cards are 16 to 21 for all cards.
 */
export class WornEquipment {
  readonly eqDataMap = new Map<string, EquipmentData>();
  private readonly eqGridStrongMap = new Map<number, number>();
  private readonly filters = new Map<FilterType, FilterChoices>();
  private lastOffSeries: string | null = null;
  private lastRelicPos = 0;
  /** The role whose equipment this is. */
  private roleId = 0;
  /** What the player has just taken off, until he has put something on. */
  takeOffEquip: EquipmentData | null = null;
  /** The same for relics, until it is back in his bag. */
  takeOffRelicEquip: EquipmentData | null = null;

  /** A role enters the game. What another one had must not be shown as his; after a lost connection all stays. */
  enter(roleId: number): void {
    if (roleId === this.roleId) return;
    this.roleId = roleId;
    for (const map of [this.eqDataMap, this.eqGridStrongMap, this.filters]) map.clear();
    this.lastOffSeries = this.takeOffEquip = this.takeOffRelicEquip = null;
    this.lastRelicPos = 0;
  }

  // What is worn

  init({ items }: PushesOf<9>['s_equip_list_1']): void {
    this.eqDataMap.clear();
    for (const item of items) {
      const row = CFG_Item.getOrNull(item.id);
      if (!row) {
        Logger.error(`身上的装备没有配置: ${item.id}`);
        continue;
      }
      const piece = new EquipmentData();
      piece.initData(item, StdItemType.getBagType(row.type));
      piece.wear = true;
      this.eqDataMap.set(piece.series, piece);
    }
  }

  /** The piece goes from its bag into the slot. Null if no bag has it. */
  wearEquip(key: string, slot: number): EquipmentData | null {
    const piece = bags().getThingItem(key);
    if (!(piece instanceof EquipmentData)) {
      Logger.error('出错，背包没有数据', key);
      return null;
    }
    if (this.getWearEqDataByType(slot)) this.offEquip(slot);
    bags().removeEquip(StdItemType.getBagType(piece.itemType), key);
    if (isSoulCard(piece.itemType)) piece.bulletCount = slot;
    this.eqDataMap.set(key, piece);
    return piece;
  }

  /** It comes back into its bag as a new item. */
  offEquip(slot: number): void {
    const piece = this.getWearEqDataByType(slot);
    if (!piece) return Logger.error('出错，身上没有这个装备', slot);
    this.setLastOffSeries(piece.series);
    this.eqDataMap.delete(piece.series);
    Logger.log('offEquip', piece);
  }

  getWearEqDataByType(slot: number): EquipmentData | null {
    for (const piece of this.eqDataMap.values()) {
      if ((isSoulCard(piece.itemType) ? piece.bulletCount : piece.itemType) === slot) return piece;
    }
    return null;
  }
  hasWearEquip(key: string): boolean {
    return this.eqDataMap.has(key);
  }
  /** The pieces in some slots, in the order of the slots. */
  wornIn(slots: readonly number[]): EquipmentData[] {
    return slots.flatMap((slot) => this.getWearEqDataByType(slot) ?? []);
  }
  getAllWearEquipDatas(): EquipmentData[] {
    return this.wornIn([...StdItemType.EQUIP_TYPES, ...StdItemType.GOD_BAG_TYPES]);
  }
  getRelicEqAllData(): EquipmentData[] {
    return bags().getAllEquips(enBag_Relic);
  }

  /** Of each weapon the copy with the most stars. */
  getCanUpStarEquipList(): EquipmentData[] {
    const best = new Map<number, EquipmentData>();
    for (const weapon of [...this.wornIn(StdItemType.WEAPON_BAG_TYPES), ...bags().getAllEquips(enBag_Weapon)]) {
      if (weapon.star > (best.get(weapon.itemConfigId)?.star ?? -1)) best.set(weapon.itemConfigId, weapon);
    }
    return [...best.values()].sort((a, b) => a.itemConfigId - b.itemConfigId);
  }

  // What changes about a piece

  /** The piece that is worn, then the one in a bag. */
  copiesOf(key: string): EquipmentData[] {
    const copies = [this.eqDataMap.get(key), bags().getThingItem(key)];
    return copies.filter((piece) => piece instanceof EquipmentData);
  }

  updateEquipAttr(key: string, type: gameProto.s_equip_attr_update_4.Type, value: number): void {
    let hasRefined = false;
    for (const piece of this.copiesOf(key)) {
      if (type === Kind.Bullets) piece.bulletCount = value;
      else if (type === Kind.WeaponStar) piece.star = value;
      else if (type === Kind.RefinedExp) piece.refinedExp = value;
      else {
        hasRefined = value > piece.refineLv;
        piece.refineLv = value;
      }
    }
    App.EventManager.emit(GameEvent.EQUIPMENT_UPDATE, hasRefined);
  }

  /** Another star, or only other rolled attributes. */
  updateEquipRandomAttr({ series, star, attr }: Stars): void {
    for (const piece of this.copiesOf(Int64Utils.getInt64Struct(series))) {
      if (star > piece.star) {
        const risen = { star, ...pairAttrs(piece.getRandomAttrs(), attr) };
        if (isSoulCard(piece.itemType)) App.ViewManager.show(ViewId.SOUL_CARD_STAR_UP_SUCCESS_VIEW, risen);
        else App.ViewManager.show(ViewId.WEAPON_STAR_SUCCESS_VIEW, { equipData: piece, ...risen });
      }
      piece.star = star;
      piece.updateRandomAttrs(attr);
    }
  }

  // Strengthening

  updateEquipGridStrongData(slots: PushesOf<9>['s_equip_grid_data_5']['grids']): void {
    for (const { pos, strong } of slots) this.eqGridStrongMap.set(pos, strong);
  }
  getEquipGridStrong(slot: number): number {
    return this.eqGridStrongMap.get(slot) ?? 0;
  }
  getEquipStrongAttrs(slot: number, level: number): ComAttr[] {
    return ComAttr.toComAttrArray(CFG_EquipStrongAttrCfg.getStrongAttrCfg(strengthKind(slot), level)?.attr);
  }

  // What the player chose last

  setFilterTypeList(list: FilterType, first: FilterChoice, second: FilterChoice): void {
    this.filters.set(list, [first, second]);
  }
  getFilterTypeList(list: FilterType): FilterChoices {
    return this.filters.get(list) ?? [ALL, ALL];
  }

  /** The relic that he looks at on the rune screen. Runes go into this one. */
  setLastRelicPos(relic: number): void {
    this.lastRelicPos = relic;
  }
  getLastRelicPos(): number {
    return this.lastRelicPos;
  }

  /** What he took off last. When it comes back into his bag it is nothing new. */
  setLastOffSeries(key: string): void {
    this.lastOffSeries = key;
  }
  getLastOffSeries(): string | null {
    return this.lastOffSeries;
  }
  clearLastOffSeries(): void {
    this.lastOffSeries = null;
  }
}

/** The key of a slot in the table of strengthening. */
export const strengthKind = (slot: number): StrengthEquipType =>
  isWeapon(slot) ? StrengthEquipType.WEAPON : StrengthEquipType.DEFEND;

/** Each new attribute beside the old one that it has grown from: 0 for one that is new, or has fallen. */
function pairAttrs(old: readonly ComAttr[], next: Stars['attr']): Pick<RisenStar, 'curAttrs' | 'nextAttrs'> {
  const left = [...old];
  const curAttrs = next.map(({ type, value }) => {
    const place = left.findIndex((attr) => attr.type === type);
    if (place >= 0 && left[place]!.value <= value) return left.splice(place, 1)[0]!;
    return Object.assign(new ComAttr(), { type });
  });
  return { curAttrs, nextAttrs: ComAttr.toComAttrArray(next.map(({ type, value }) => ({ type, value }))) };
}

/** What the player wears. `EquipmentManager.instance` is the same, with everything that the game asks about it. */
export const equipment = new WornEquipment();
