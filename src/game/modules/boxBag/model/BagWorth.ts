/*
 * Works out what the contents of the bags amount to. For the fight, weapons are counted into
 * bonds, and the attributes of the bonds reached are added to those of the things themselves. For
 * the way home, a thing's row and grade give a reward, rewards of one kind are summed, and the
 * money among them is raised by the hero's rate. Nothing is kept here: results are computed on
 * each call from the bags, the hero's properties and the config tables, so a result is out of date
 * once a bag changes.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_BuffType } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_AbyssBondsEx } from '../../../../config/newCfg/abyss/CFG_AbyssBondsEx';
import { CFG_AbyssItemsEx } from '../../../../config/newCfg/abyss/CFG_AbyssItemsEx';
import { CFG_BuffType_Const as Attr } from '../../../../config/newCfg/core/CFG_BuffType_Const';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { playerRow } from '../../../../config/newCfg/growth/playerRow';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { ComAttr } from '../../../../config/struct/ComAttr';
import type { AttrEntry, QualityAttr, RewardEntry, RewardList } from '../../../../config/struct/cells';
import { type Markup, markup } from '../../../../engine/parts/markup';
import { ownNumber } from '../../../../manager/ownNumber';
import type { BoxBagItemVo } from './BoxBagItemVo';
import { BoxBags } from './BoxBags';
import { BagType } from './grid';
import { AbyssItemType, isBeside, isWeapon, strengthens, valueAt, withRate } from './loot';

const { ADT_CollectionData } = gameProto.enum_def.ActorDataType;
const { FIGHT, SAFE } = BagType;
/**
 * The showType of attributes whose value is written as a percentage.
 */
const PERCENT = 1;

/**
 * The numbers also serve as the last tie-break in bonds: element before weapon.
 */
export enum BondKind {
  Element = 1,
  Weapon,
}
const BONDS = [BondKind.Element, BondKind.Weapon] as const;
/** Whose bond a weapon is part of. */
export const bondKey = (kind: BondKind, { attsType, sub_type }: CFG_Item): number =>
  kind === BondKind.Element ? attsType : sub_type;

/**
 * type is an attsType or a sub_type, depending on kind, so the same number under two kinds means
 * two different bonds.
 */
export interface Bond {
  readonly kind: BondKind;
  readonly type: number;
  readonly count: number;
}
/** What a thing adds to the money of a run, in ten-thousandths. */
export interface AbyssCalItemVo {
  readonly item: BoxBagItemVo;
  readonly val: number;
}

/** What the things in the bags are worth: in the fight, and at home. */
export abstract class BagWorth extends BoxBags {
  // Bonds

  /** The hero's own weapon counts, too. */
  private bondWeapons(): CFG_Item[] {
    // Without a hero or a row for his weapon, the list holds just the weapons of the fight bag.
    const own = CFG_Item.getOrNull(App.acModel?.getWeaponId() ?? 0);
    return [...(own ? [own] : []), ...this.bagItems[FIGHT].flatMap(({ weapon }) => weapon ?? [])];
  }
  /**
   * Weapons with the keys 2, 5 and 2 give type 2 with count 2 and type 5 with count 1, sorted by
   * type. A type without weapons has no entry.
   */
  getBondsDataByTypeArr(kind: BondKind): Bond[] {
    const counts = new Map<number, number>();
    for (const weapon of this.bondWeapons()) {
      const key = bondKey(kind, weapon);
      counts.set(key, (counts.get(key) ?? 0) + 1);
    }
    return [...counts].map(([type, count]) => ({ kind, type, count })).sort((a, b) => a.type - b.type);
  }
  /** Those with most weapons first. */
  get bonds(): readonly Bond[] {
    return BONDS.flatMap((kind) => this.getBondsDataByTypeArr(kind)).sort(
      (a, b) => b.count - a.count || a.type - b.type || a.kind - b.kind,
    );
  }
  /** Of the steps that are reached, the last one counts alone. */
  getAllBondsAttrs(): ReadonlyMap<number, number> {
    // A reached step replaces an earlier one for the same attribute. With steps at 2 and 4 weapons
    // worth 100 and 300, four weapons give 300, not 400. This relies on getBonds listing the steps
    // from few weapons to many.
    const attributes = new Map<number, number>();
    for (const kind of BONDS)
      for (const { type, count } of this.getBondsDataByTypeArr(kind))
        for (const { count: needed, attr } of CFG_AbyssBondsEx.getBonds(kind, type))
          if (count >= needed && attr[0]) attributes.set(attr[0].type, attr[0].value);
    return attributes;
  }

  // What helps in the fight

  getAllAttrs(bag: BagType): ComAttr[] {
    // Attributes of one type are summed over all things and bonds. The bonds come from the hero's
    // weapon and the fight bag, whichever bag is named.
    const sums = new Map<number, number>();
    const add = ({ type, value }: AttrEntry): unknown => sums.set(type, value + (sums.get(type) ?? 0));
    for (const { row, grade } of this.bagItems[bag])
      if (row?.attr_type === 1) for (const one of row.getAttrs()) add({ type: one.type, value: valueAt(one, grade) });
    for (const [type, value] of this.getAllBondsAttrs()) add({ type, value });
    return ComAttr.toComAttrArray([...sums].map(([type, value]) => ({ type, value }))).sort((a, b) => a.type - b.type);
  }
  /** What lies beside a weapon and strengthens it. */
  getFightBagWeaponAddItems(weapon: BoxBagItemVo): BoxBagItemVo[] {
    const board = this.getBoard(FIGHT);
    // The test for an effect also drops things without a row, which the line after it relies on.
    return this.bagItems[FIGHT].filter(
      (item) =>
        item !== weapon &&
        !!item.row?.isEffective() &&
        strengthens(item.row.getEffectWeaponType(), weapon.weapon) &&
        isBeside(item, weapon, board),
    );
  }
  getFightBagWeaponCnt(): number {
    // The hero's own weapon isn't counted here, unlike in the bonds.
    return this.bagItems[FIGHT].filter(isWeapon).length;
  }
  isFightBagWeaponOnlyThisType(range: number): boolean {
    // Things that aren't weapons don't matter, so a bag without weapons passes for any range.
    return this.bagItems[FIGHT].every(({ weapon }) => !weapon || weapon.range_type === range);
  }

  // What it brings

  /** What the server adds to the money of a run, in ten-thousandths. */
  calItemsRate(): number {
    // A negative property counts as 0, and a fraction is rounded up: 4600.2 becomes 4601.
    return Math.max(0, Math.ceil(ownNumber(Prop.ACTOR_ShowAttr19)));
  }
  /**
   * One entry for each matching attribute, so a thing may appear twice or not at all. calItemsRate
   * doesn't sum these: it reads the hero's property.
   */
  getRateItems(bag: BagType): AbyssCalItemVo[] {
    return this.bagItems[bag].flatMap((item) =>
      (item.row?.getAttrs() ?? [])
        .filter(({ type }) => type === Attr.aAbyssAwardAdd)
        .map((one) => ({ item, val: valueAt(one, item.grade) })),
    );
  }

  /** Of a collectible, by the star that the player has of it. */
  getCollectionStar({ type, awards, collection }: CFG_AbyssItemsEx): RewardList {
    const own = type === AbyssItemType.Collection ? playerRow(ADT_CollectionData, collection) : null;
    // The first step above the player's value plus one: with val 1 and steps 1, 2 and 3, that is
    // step 3. If he has no row, or no step is that high, the first award is taken.
    const next = own && awards.find(({ vvv }) => vvv > own.val + 1);
    return (next ?? awards[0])?.award ?? [];
  }
  /** What a thing brings home. Null for nothing. */
  rewardOf(row: CFG_AbyssItemsEx | null, quality: number): RewardEntry | null {
    // Only the first reward of the list counts, its count adjusted to the quality.
    const [first] = row ? this.getCollectionStar(row) : [];
    return first ? { ...first, count: CFG_AbyssItemsEx.calVal(first.count, quality, row!.quality_add_award) } : null;
  }
  calBaseRewardsByType(bag: BagType): RewardEntry[] {
    return this.bagItems[bag].flatMap(({ row, grade }) => this.rewardOf(row, grade) ?? []);
  }
  /** What both bags would bring now, an entry a kind. */
  calRewards(): readonly RewardEntry[] {
    // A Map keeps the order in which kinds first appear, so those from the fight bag lead.
    const sums = new Map<string, RewardEntry>();
    for (const reward of [FIGHT, SAFE].flatMap((bag) => this.calBaseRewardsByType(bag))) {
      // The space keeps type 1 with id 23 apart from type 12 with id 3.
      const key = `${reward.type} ${reward.id}`;
      sums.set(key, { ...reward, count: reward.count + (sums.get(key)?.count ?? 0) });
    }
    // The rate is applied to the summed money, once, and not to the single things.
    return [...sums.values()].map((reward) =>
      reward.type === Prop.AbyssMoney ? { ...reward, count: withRate(reward.count, this.calItemsRate()) } : reward,
    );
  }

  /** A number of a thing's description. */
  calDescVal({ type, v0, v1 }: QualityAttr, quality: number): Markup {
    const value = valueAt({ v0, v1 }, quality);
    // An attribute without a row is written as a plain number. For a percentage, 1250 becomes 12.5
    // and is rounded to 13%.
    const isPercent = CFG_BuffType.getOrNull(type)?.showType === PERCENT;
    return isPercent ? markup`${Math.round(value / 100)}%` : markup`${Math.round(value)}`;
  }
}
