/*
 * Tells the player where to find each material he may lack. Small helpers turn names, ids and
 * properties into the type and id pairs by which the tables know a thing, and the places are
 * tuples of picture, text and function. SOURCES joins materials with places, and the export at the
 * end turns each entry into one row. The tests in sources.test.ts compare many of these texts with
 * what the tables really give.
 */
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { StdItemId } from '../../../src/config/newCfg/items/StdItemId';
import {
  ARENA,
  ARTIFACT_DRAWS,
  GOODS,
  LAUNCH_GIFTS,
  MYSTERY_GOODS,
  PET_SHOP,
  RIFT,
  RUINS_PORTAL,
} from '../core/functions';
import { list } from '../table';
import { Prop } from '../words';
import { ELEMENT_GEAR, GEAR_ELEMENTS, gearId, soulCardsOf } from './armour';
import { artifactPieces, collectionPieces, skillPieces } from './pieces';
import { BOSS_CARDS, SPONSOR_CARDS } from './privilegeCards';
import { RUNE_IDS } from './relics';
import { THING, type ThingName } from './things';

// Where the player reads that he gets what he lacks.

type Row = RowOf<'CFG_MaterialItem'>;
/**
 * Taken from the row type itself, so that a change in the table's columns shows up here as a type
 * error.
 */
type Material = Row['struct'][number];
/** Picture, text and function. The first place of a list is the best one. */
type Place = readonly [icon: string, says: string, funcId: number];

/**
 * It may use items before that line because it is called only further down, when both constants
 * are set.
 */
const things = (...names: readonly ThingName[]): Material[] => items(names.map((name) => THING[name]));
/**
 * Items all share one property type and differ by id. Money is the reverse: the type tells it
 * apart and the id stays 0.
 */
const items = (ids: readonly number[]): Material[] => ids.map((id) => ({ id, type: Prop.Item }));
/** Money, and fragments, which are counted like money. */
const money = (...properties: readonly Prop[]): Material[] => properties.map((type) => ({ id: 0, type }));
/**
 * Takes the property of a piece, not its item number, because fragments are counted on the player.
 * A hint for the item would not match a price that asks for the property.
 */
const fragments = (pieces: readonly { readonly property: number }[]): Material[] =>
  money(...pieces.map(({ property }) => property));

/** The gear of all elements. */
const ELEMENT_PIECES = GEAR_ELEMENTS.flatMap((_, element) => ELEMENT_GEAR.map((_, kind) => gearId(element, kind)));

/**
 * The text is also a key in PLACES of the test. Reworded only here, the place would silently drop
 * out of the check.
 */
const SHOP: Place = ['icon_shop', '商城购买', GOODS];
const MYSTERY_SHOP: Place = ['icon_shop', '神秘商城', MYSTERY_GOODS];
const GUILD_SHOP: Place = ['icon_guild', '公会商店', FuncId.Guild];
/**
 * The test accepts a thing here if it stands in the levels of the abyss or in its item table.
 */
const ABYSS: Place = ['icon_abyss', '深渊掉落', FuncId.Abyss];
/**
 * Fits what some floor of the realm awards. For things that begin at a certain floor, realmFrom
 * names that floor, and the test then looks into the awards of exactly that one.
 */
const REALM: Place = ['icon_secret_realm', '秘境掉落', FuncId.AbyssNew];
/** What only its farther floors bring. */
const realmFrom = (floor: number): Place => ['icon_secret_realm', `秘境第${floor}层起`, FuncId.AbyssNew];
const FIRST_CLEAR: Place = ['icon_secret_realm', '秘境首通', FuncId.AbyssNew];
/**
 * Covers the awards of all bosses together. The soul card bosses have a text of their own, which
 * the test compares with boss row 2 alone.
 */
const BOSSES: Place = ['icon_boss', '首领掉落', FuncId.Boss];
/** Side dungeons open by chance after a won run, or at once by a potion, which takes an advertisement. */
const SIDE_RUNS: readonly Place[] = [
  ['icon_secret_realm', '通关秘境后奇遇', FuncId.AbyssNew],
  ['icon_abyss', '神奇魔药', FuncId.AbyssFubenAds],
];
const EMBLEMS: Place = ['icon_task', '纹章奖励', FuncId.Emblem];
const EVENTS: Place = ['icon_gift', '活动奖励', FuncId.BrilliantActivity];
/**
 * Stands for the arena's shop as well as its own rewards; the test searches both.
 */
const DUELS: Place = ['icon_arena', '竞技场', ARENA];
const PET_TRIPS: Place = ['icon_pet_trip', '宠物探险', PET_SHOP];
const CARNIVAL: Place = ['icon_physics', '物理狂欢', FuncId.PhysicsActivity];
/**
 * Holds for whatever a recipe in CFG_MaterialMerge awards, such as fine stones and the star irons
 * from the second on.
 */
const COMBINING: Place = ['icon_refresh', '材料合成', FuncId.Combine];
const IDLE: Place = ['icon_offline', '挂机奖励', FuncId.AbyssHangupReward];
const RIFTS: Place = ['icon_rift', '时空裂缝', RIFT];
const SOUL_FEAST: Place = ['icon_soul_feast', '灵魂庆典', FuncId.SoulActivity];

/**
 * Materials in one entry share all its places, so a thing with one source more needs its own
 * entry, as the first rune has. The order of entries sets the row ids: pet food stands tenth and
 * gets id 10, and an entry put in before it would move it to 11.
 */
const SOURCES: readonly (readonly [materials: readonly Material[], ...places: readonly Place[]])[] = [
  [things('strengthenStone'), SHOP, ABYSS],
  [things('fineStone'), COMBINING],
  [things('skillPage'), SHOP, EMBLEMS],
  [things('weaponTicket'), SHOP, EVENTS],
  [things('collectionTicket'), MYSTERY_SHOP],
  [things('artifactTicket'), DUELS, MYSTERY_SHOP],
  [things('starIron1'), GUILD_SHOP, DUELS],
  [things('starIron2', 'starIron3', 'starIron4'), COMBINING, BOSSES],
  [things('starIron5'), COMBINING, GUILD_SHOP],
  [things('petFood'), IDLE, PET_TRIPS],
  [things('petBook', 'petLock', 'hourglass'), ['icon_pet_trip', '宠物商店', PET_SHOP]],
  [things('carrot'), IDLE, ...SIDE_RUNS],
  [things('whistle'), BOSSES, SHOP],
  [things('saddle', 'horseshoe'), ...SIDE_RUNS, MYSTERY_SHOP],
  [items(RUNE_IDS.slice(0, 1)), ...SIDE_RUNS, MYSTERY_SHOP],
  [items(RUNE_IDS.slice(1)), ...SIDE_RUNS],
  [things('blessing'), REALM, GUILD_SHOP],
  [things('protectCharm'), GUILD_SHOP, MYSTERY_SHOP],
  [things('blessingCard'), MYSTERY_SHOP],
  [things('relicDust'), REALM],
  [things('gemTicket1'), realmFrom(7), MYSTERY_SHOP],
  [things('gemTicket2'), realmFrom(8)],
  [things('gemTicket3'), realmFrom(10)],
  [things('heroBadge'), EMBLEMS, DUELS],
  [things('stageTicket'), ['icon_dice', '开服狂欢兑换', FuncId.OpenServerCarnival]],
  [things('genesisTicket'), ['icon_physics', '物理狂欢兑换', FuncId.PhysicsActivity]],
  [
    things('dice', 'goldDice'),
    ['icon_launch_sale', '钻石好礼', LAUNCH_GIFTS],
    ['icon_dice', '骰途任务', FuncId.OpenServerCarnival],
  ],
  [things('throwingKnife'), CARNIVAL],
  [things('soulKey'), SOUL_FEAST],
  [things('wishPaper'), ['icon_prayer', '限时盛典', FuncId.CycleAct]],
  [things('soulEssence'), RIFTS, SOUL_FEAST],
  [things('elixir'), ['icon_refresh', '采药合成', FuncId.Combine]],
  [things('bellflower', 'mushroom'), ['icon_location', '翠语森林', FuncId.NewbiePortal1]],
  [things('lampfern'), ['icon_location', '水晶矿洞', FuncId.NewbiePortal4]],
  [things('lotus'), ['icon_location', '云顶神殿', RUINS_PORTAL]],
  [items(SPONSOR_CARDS), FIRST_CLEAR],
  [items(BOSS_CARDS), SHOP],
  [money(Prop.SoulCarditem1), ['icon_boss', '魂卡首领', FuncId.SoulCardBoss], GUILD_SHOP],
  [money(Prop.SoulCarditem2), BOSSES, realmFrom(4)],
  [items([StdItemId.soulCardAny, ...soulCardsOf()]), ['icon_boss', '魂卡首领', FuncId.SoulCardBoss]],
  [
    things('elementPhysical', 'elementIce', 'elementFire', 'elementHoly', 'elementDark'),
    ['icon_element', '分解元素装备', FuncId.ElementEquip],
  ],
  [items(ELEMENT_PIECES), ['icon_task', '遗迹怪物掉落', RUINS_PORTAL], ['icon_boss', '元素入侵', FuncId.ElementalBoss]],
  [money(Prop.Coin), IDLE, ['icon_recycle', '回收装备', FuncId.BagRecycle]],
  [money(Prop.Doamin), ['icon_shop', '商城充值', FuncId.Shop]],
  [money(Prop.BindDomain), EMBLEMS, DUELS],
  [money(Prop.BindStarCoin), EMBLEMS, BOSSES],
  [money(Prop.AbyssMoney), REALM, ABYSS],
  [money(Prop.GuildMoney, Prop.GuildPoints), ['icon_guild', '公会许愿', FuncId.Guild]],
  [money(Prop.ArenaPoints), DUELS],
  [money(Prop.PrimaryTreaMap, Prop.IntermeTreaMap, Prop.AdvancedTreaMap), BOSSES],
  [money(Prop.AdventureCoin), PET_TRIPS],
  [money(Prop.PhysicCoin), CARNIVAL],
  [fragments(skillPieces), ['icon_comprehend', '技能领悟', FuncId.SkillComprehend]],
  [fragments(collectionPieces), ['icon_wish', '藏品祈愿', FuncId.CollectionPray], ABYSS],
  [fragments(artifactPieces), ['icon_artifact', '神器寻访', ARTIFACT_DRAWS]],
];

/**
 * Only the first place of an entry is marked hot. For pet food that is the idle reward with 1,
 * while the pet trips get 0. An entry without places would pass the types and give a row with an
 * empty source list.
 */
export const sources = [
  list(
    'CFG_MaterialItem',
    SOURCES.map(
      ([struct, ...places], i): Row => ({
        id: i + 1,
        struct,
        source: places.map(([icon, desc, showWin], place) => ({ icon, desc, hot: place ? 0 : 1, showWin })),
      }),
    ),
  ),
];
