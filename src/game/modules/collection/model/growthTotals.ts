/*
 * Adds up the attributes that the hero gets from each way of growing. growthTotals picks a
 * function from SYSTEMS by its position, and that function collects raw entries from the player's
 * data and the config tables, with repeats. mergeAttributes then makes one sorted entry of each
 * attribute. Nothing is cached, so each call reads the current state. Because the position is the
 * number that callers pass, the order of SYSTEMS must not change.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_FuWenCfg } from '../../../../config/newCfg/equipment/CFG_FuWenCfg';
import { CFG_SoulCardGridLevelCfg } from '../../../../config/newCfg/equipment/CFG_SoulCardGridLevelCfg';
import { CFG_CollectionItemsEx } from '../../../../config/newCfg/growth/CFG_CollectionItemsEx';
import { CFG_CollectionLvLibEx } from '../../../../config/newCfg/growth/CFG_CollectionLvLibEx';
import { CFG_DressUpStarEx } from '../../../../config/newCfg/growth/CFG_DressUpStarEx';
import { CFG_ChessBoardAttrsEx, CFG_DiamondAttrsEx, CFG_DiamondStyleEx } from '../../../../config/newCfg/growth/gems';
import { CFG_HorseConfigEx, CFG_RideBlessEx } from '../../../../config/newCfg/growth/mounts';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import type { AttrEntry, AttrList } from '../../../../config/struct/cells';
import { ownNumber } from '../../../../manager/ownNumber';
import type { PlayerRow } from '../../../../neighbours';
import { ActorDataStrategyFactory } from '../../../data/ActorDataStrategyFactory';
import { NumberUtils } from '../../../utils/NumberUtils';
import type { VoItemData } from '../../bag/model/VoItemData';
import { EquipmentManager } from '../../equipment/model/EquipmentManager';
import { GodGearMgr } from '../../godGear/model/GodGearMgr';
import { attrsAtLevel } from '../../mount/model/mounts';
import { petDataManager } from '../../pet/model/PetDataManager';
import { starRow } from './collectibles';

// What each way of growing gives the hero, put together from all that he owns of it.

const { ADT_CollectionData, ADT_DressUpData, ADT_FuWenInlayData, ADT_RideData } = gameProto.enum_def.ActorDataType;
const { enBag_DiamondBoard } = gameProto.enum_def.BagType;

/**
 * A kind without data counts as an empty list, and a row for which attrsOf finds nothing adds
 * nothing, so the callers may return null freely.
 */
const each = (kind: number, attrsOf: (row: PlayerRow) => AttrList | null | undefined): AttrList =>
  (ActorDataStrategyFactory.getDataList(kind) ?? []).flatMap((row) => attrsOf(row) ?? []);

const collectibles = (): AttrList =>
  each(ADT_CollectionData, ({ id, lv, val }) => {
    const curve = CFG_CollectionLvLibEx.getOrNull(CFG_CollectionItemsEx.getOrNull(id)?.lv_lib ?? 0);
    // Two sources: the curve at the current level, and the row of the current star. As val counts
    // from zero, val 1 reads the row of star 2. A missing curve doesn't take away the star's part.
    return [...(curve?.getAttrTransformByLevel(lv) ?? []), ...(starRow(id, val + 1)?.attr ?? [])];
  });

const dresses = (): AttrList => each(ADT_DressUpData, ({ id, lv }) => CFG_DressUpStarEx.getCfgByLv(id, lv)?.attr);

const mounts = (): AttrList => [
  ...each(ADT_RideData, ({ id, lv: star, val }) => {
    // In these rows lv holds the star, while val packs stage and level together. A mount that the
    // table doesn't know gives null, which each drops.
    const mount = CFG_HorseConfigEx.getOrNull(id);
    const [stage, level] = NumberUtils.parseClassAndLevel(val);
    return mount && [...mount.getAttrTransformByLevel(star), ...attrsAtLevel(mount, stage, level)];
  }),
  ...CFG_RideBlessEx.getList().flatMap((training) => training.getAttrTransformByLevel(ownNumber(training.var_id))),
  // The first training also teaches by chance.
  ...[0, 1, 2, 3, 4].flatMap((place) => {
    // The five levels lie under consecutive property ids, and the place also tells the table which
    // attribute is meant. Level 0 is skipped.
    const level = ownNumber(Prop.RideBlessRandProp1 + place);
    return level > 0 ? (CFG_RideBlessEx.getOrNull(1)?.getRandAttrTransformByLevel(level, place) ?? []) : [];
  }),
];

/**
 * Each of the three properties holds what stands in that battle place.
 */
const pets = (): AttrList =>
  [Prop.MainBattlePet, Prop.AuxiliaryBattlePet_1, Prop.AuxiliaryBattlePet_2].flatMap(
    (place) => petDataManager.getPetAttrAndTalents(ownNumber(place)) ?? [],
  );

const runes = (): AttrList =>
  each(ADT_FuWenInlayData, ({ lv: rune, val: quality }) =>
    rune ? CFG_FuWenCfg.getFuWenCfg(rune)?.getAttrTransformByQaulity(quality) : [],
  );

const soulCards = (): AttrList =>
  StdItemType.SOUL_CARD_BAG_TYPES.flatMap((slot, i) => {
    const card = EquipmentManager.instance.getWearEqDataByType(slot);
    const level = EquipmentManager.instance.getEquipGridStrong(slot);
    // The table counts slots from 1, so the first type asks for slot 1. A strengthened slot gives
    // its attributes even when no card is worn in it.
    const ofSlot = level > 0 ? CFG_SoulCardGridLevelCfg.getSoulCardGridLevelCfg(i + 1, level)?.attr : null;
    return [...(card?.staticAttr ?? []), ...(card?.attr ?? []), ...(ofSlot ?? [])];
  });

function gemAttrs({ itemConfigId, baoshiData, itemQuality }: VoItemData): AttrList {
  const row = CFG_Item.getOrNull(itemConfigId);
  if (!row) return [];
  // A chessboard gives its attributes once and must leave before the multiplication below.
  if (StdItemType.isChessboard(row.type)) return CFG_ChessBoardAttrsEx.getData(row.attsType, itemQuality)?.attr ?? [];
  // A gem counts once for each cell that its shape covers: a value of 20 on 3 cells gives 60.
  // Without shape data there are 0 cells, and its zeros are dropped in the merge.
  const cells = baoshiData ? (CFG_DiamondStyleEx.getData(itemQuality, baoshiData.styleId)?.gridCount ?? 0) : 0;
  const attrs = CFG_DiamondAttrsEx.getData(row.attsType, itemQuality)?.attr ?? [];
  return attrs.map(({ type, value }) => ({ type, value: value * cells }));
}
const gems = (): AttrList => App.UserController.bagInfo.getItems(enBag_DiamondBoard).flatMap(gemAttrs);

/** By the numbers with which the screens ask. */
const SYSTEMS: readonly (() => AttrList)[] = [
  collectibles,
  dresses,
  mounts,
  pets,
  runes,
  soulCards,
  gems,
  () => GodGearMgr.instance.getAllAttri(),
];

/** One entry for each attribute. What adds up to nothing is left out. */
export function mergeAttributes(list: AttrList): AttrEntry[] {
  const sums = new Map<number, number>();
  // Entries with type 0 or value 0 are skipped. Negative values do count, so 5 and -5 cancel each
  // other, and the filter below drops sums of zero or less.
  for (const { type, value } of list) if (type && value) sums.set(type, (sums.get(type) ?? 0) + value);
  return [...sums]
    .filter(([, value]) => value > 0)
    .sort(([a], [b]) => a - b)
    .map(([type, value]) => ({ type, value }));
}

/**
 * A number without a system gives an empty list.
 */
export const growthTotals = (system: number): AttrEntry[] => mergeAttributes(SYSTEMS[system]?.() ?? []);
