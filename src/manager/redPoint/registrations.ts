/*
 * Builds the flat list of records that describes the tree of red dots: groups, and dots with a
 * check, its events and optional parameters. The small helpers shape the records, while the checks
 * hand the real question to feature managers and tables. Tables are read when
 * redPointRegistrations is called, so their rows must be loaded by then, and each call builds new
 * records. The checks look up neighbours only when they run. Parents are named by id and may stand
 * after their children, as GROW_UP_FUND_SYSTEM does after GROW_UP_FUND, so links can't be resolved
 * in a single pass that expects parents first.
 */
import { gameProto } from '#proto';
import {
  CFG_AbyssLevel,
  CFG_EmblemGroup,
  CFG_FirstPayGift,
  CFG_GrowUpFund,
  CFG_HorseConfig,
  CFG_RideBless,
  CFG_SevenDayLogin,
  CFG_SkillGrid,
  CFG_SoulGodEquipItems,
  CFG_Teamdungeon,
  CFG_WonderlandLevel,
} from '../../config/autoCFG/ConfigInterface';
import { dynEvent, GameEvent } from '../../config/GameEvent';
import { CFG_PropId_Const } from '../../config/newCfg/core/CFG_PropId_Const';
import { CFG_ArtifactItemsEx } from '../../config/newCfg/growth/CFG_ArtifactItemsEx';
import { CFG_CollectionStarEx } from '../../config/newCfg/growth/CFG_CollectionStarEx';
import { CFG_DressUpStarEx } from '../../config/newCfg/growth/CFG_DressUpStarEx';
import { CFG_TalentLevelEx } from '../../config/newCfg/growth/CFG_TalentLevelEx';
import { CFG_MaterialMergeCfg } from '../../config/newCfg/items/CFG_MaterialMergeCfg';
import { CFG_MaterialMergeRedTypeCfg } from '../../config/newCfg/items/CFG_MaterialMergeRedTypeCfg';
import { StdItemType } from '../../config/newCfg/items/StdItemType';
import { CFG_Hero } from '../../config/newCfg/units/CFG_Hero';
import { neighbours } from '../../neighbours';
import { checkEmailRedPoint, checkQuestionnaireRedPoint, getTriggerFubenAdsRed, hasIdleGains } from './ownChecks';
import type { RedPointConfig, RedPointEvent } from './RedPointConfig';
import type { RedPointId } from './RedPointType';

/**
 * Read once, when the module loads, so StdItemType must be ready before it. The dots carry a
 * position in these arrays, not an item type: for DEFEND_UPGRADE_ITEM, parameter 2 asks about
 * DEFEND_BAG_TYPES[2]. Reordering an array therefore moves the dots to other items. GOD_BAG_TYPES
 * also serves the runes, where relics 1 to 6 read entries 0 to 5, so it needs at least six
 * entries; the `!` there would let undefined through to the check. Of SOUL_CARD_BAG_TYPES only the
 * length counts, since those checks get the slot itself.
 */
const { DEFEND_BAG_TYPES, GOD_BAG_TYPES, SOUL_CARD_BAG_TYPES } = StdItemType;
/**
 * These kinds go through data(), which turns each into its own ACTOR_DATA_CHANGE event, so a dot
 * hears of the one list it depends on and not of the others. Several dots may share a kind: a
 * change of ADT_AbyssRecord concerns both ABYSS_PAGE and SECRET_REALM_PAGE, and ADT_StoreBuyRecord
 * concerns the pet store as well as both diamond gift pages. A dot whose check starts to read
 * another list needs that kind among its events too, or it keeps its old answer after a change.
 */
const { ADT_AbyssRecord, ADT_RmbBuyRecord, ADT_SoulGodEquip, ADT_StoreBuyRecord } = gameProto.enum_def.ActorDataType;

/** Kinds of blessings. */
enum Bless {
  /**
   * The members have no explicit values, so TypeScript numbers them by position, and this one is
   * 0. That number is what checkRedPointByTypeAndId receives as its kind, so the order here is
   * part of the agreement with that check: a member inserted above would shift those below it and
   * make their dots ask about the wrong blessing. BLESS_HERO uses it for places 0 to 3, under
   * BLESS_HERO_ALL and HERO_PAGE.
   */
  Hero,
  /**
   * Becomes 1. Its dots hang two groups below the pet page: BLESS_PET, then BLESS_PET_ALL, then
   * Pet_NORMAL_RED, which it shares with PET_UPDATA. A waiting pet blessing thus also lights
   * Pet_NORMAL_RED, while PET_BATTLE and PET_SUMMON sit beside that group and leave it dark.
   */
  Pet,
  /**
   * Becomes 2. The dot ids say BAOSHI while the properties that trigger them say GemBlessLevel;
   * both belong to this kind. The group BLESS_BAOSHI_ALL is a child of GEM_PAGE, so these dots
   * light the page as well as GEM_SYSTEM, unlike GEM_DRAW, which reaches only GEM_SYSTEM.
   */
  Gem,
  /**
   * Becomes 3, the highest kind, so a further one can follow it without renumbering the rest. Only
   * the blessing dots of artifacts take this route through neighbours; the other artifact dots ask
   * the imported CFG_ArtifactItemsEx directly. Mounts have no member, because MOUNT_BLESS asks
   * CFG_RideBlessEx with the id of a row instead of a kind and a place.
   */
  Artifact,
}
/**
 * The store number that SHOP_PET_TAB_RED hands to getItemShopRedPoint. It is fixed inside the
 * check and not listed as a parameter, so screens bind this dot by its id alone. The dot sits
 * under PET_SHOP_ENTRANCE in the pet branch, not under SHOP_MAIN, and so lights the way through
 * the pet page.
 */
const PET_STORE = 1002;
/** The reward of a rift's first pass waits. */
const CAN_GET = 1;

/** Shows while something below it does. */
const group = (id: RedPointId, parentId?: RedPointId): RedPointConfig => ({ id, parentId });

/**
 * Only builds the record; nothing is subscribed or checked here. The parent has no default, so a
 * dot without one must say null, as QUESTIONNAIRE_RED and FRIEND_CHAT_RED do, and null becomes
 * undefined to fit the record. Param is inferred from paramList, which is why `(place) => ...`
 * needs no type beside places(...). The check may return anything, since the features may answer
 * undefined as well as a boolean. An empty event list is allowed: CAMPAIGN_STRENGTH_RED has one,
 * so no event renews its answer.
 */
const dot = <Param>(
  id: RedPointId,
  parentId: RedPointId | null,
  checkFunc: (param: Param) => unknown,
  updateEvents: readonly RedPointEvent[],
  paramList?: readonly Param[],
): RedPointConfig => ({ id, parentId: parentId ?? undefined, checkFunc, updateEvents, paramList });

/** Changes of the hero's properties. */
const props = (...names: (keyof typeof CFG_PropId_Const)[]): RedPointEvent[] =>
  names.map((name) => dynEvent(GameEvent.ACMODEL_PROP, CFG_PropId_Const[name]));
/** Changes of the lists that the server keeps for the player. */
const data = (kind: number): RedPointEvent => dynEvent(GameEvent.ACTOR_DATA_CHANGE, kind);

/**
 * Gives the whole numbers from 0 up to, but without, the length: count(3) is [0, 1, 2], and
 * count(0) is an empty list, so an empty table yields a dot with no parameters at all rather than
 * one without a paramList. Since the numbers start at 0, checks that count from 1 must add it
 * themselves: count(5) for the rune holes reaches getFuwenHoleAndItemRed as 1 to 5, and the growth
 * fund passes place + 1 for the same reason.
 */
const count = (length: number): number[] => Array.from({ length }, (_, i) => i);
/**
 * The least that the helpers below need from a table, matched by shape, so that both the generated
 * tables and extended ones such as CFG_Hero can be passed without a common base. Both the list and
 * the ids are readonly, which keeps the helpers from changing rows that other code shares. The
 * order of the list matters as much as its content, because a place is simply an index into it:
 * sorting or filtering a table differently gives the same parameter another row.
 */
interface Table {
  getList(): readonly { readonly id: number }[];
}
/** One dot for each row, by its place in the table. */
const places = (table: Table): number[] => count(table.getList().length);
/**
 * Turns a place back into the id that a check wants, for heroes and mounts. The parameter of such
 * a dot stays the place, so screens bind with the place and not with the id. With rows whose ids
 * are 11 and 12, place 1 gives 12. The place must come from places() of the same table: the `!`
 * only quiets the compiler, and a place beyond the end throws when id is read. The table is read
 * again at each check, so its rows must keep their order after the list is built.
 */
const idAt = (table: Table, place: number): number => table.getList()[place]!.id;
/**
 * For dots whose parameter is the id itself, namely SPACETIME_FIRST_REW_RED and GOD_GEAR_ITEM_RED.
 * With rows whose ids are 5 and 9 this gives [5, 9], where places() would give [0, 1]. The two
 * must not be mixed up: both are plain numbers, so the compiler won't notice a screen that binds
 * one of these dots by place. An id that stood in two rows would appear twice, as nothing is
 * filtered out.
 */
const ids = (table: Table): number[] => table.getList().map(({ id }) => id);

/**
 * Makes a check in two steps: the kind is fixed while the list is built, and the place arrives
 * later as the dot's parameter. So bless(Bless.Gem) is a function, and calling it with 3 asks
 * checkRedPointByTypeAndId(2, 3). Because neighbours is read in the inner function, the table
 * behind it need not be there when the list is built. The dots that use it take count(4), places 0
 * to 3, while the properties in their events are numbered 1 to 4.
 */
const bless = (kind: Bless) => (place: number) => neighbours.CFG_ElixirEx.checkRedPointByTypeAndId(kind, place);
/** All are asked, also after one has said yes. */
const any = (...answers: unknown[]): boolean => answers.some(Boolean);

/**
 * All red dots of the game, in the order in which they are registered: id, parent, whether it shows, after which events
 * that is asked again, and the parameters, if there is a dot for each.
 */
// biome-ignore format: a table
export const redPointRegistrations = (): readonly RedPointConfig[] => [
  group('NAV'),

  group('BAG', 'NAV'),
  dot('BAG_ITEM_TAB', 'BAG', () => neighbours.BagManager.checkAllItemBagRed(),
    ['ITEM_CHANGE', 'CREATE_ROLE_SUCCESS', 'CLICK_BAG_ITEM']),
  dot('BAG_ARRANGE_RED', 'BAG', () => neighbours.BagManager.checkBagArrangeRed(),
    ['ITEM_CHANGE', 'CREATE_ROLE_SUCCESS', 'CLICK_BAG_ITEM']),

  group('FIRST_RECHARGE'),
  dot('FIRST_RECHARGE_PAGE', 'FIRST_RECHARGE', (place) => neighbours.ShopMgr.firstChargeRedPoint(place),
    ['CREATE_ROLE_SUCCESS', 'GIFTBAG_DATA_CHANGE', 'CROSS_DAY',
      ...props('FirstRechargeFlag1', 'FirstRechargeFlag2', 'FirstRechargeFlag3')], places(CFG_FirstPayGift)),

  dot('EMAIL', 'NAV', checkEmailRedPoint, ['UPDATE_MAIL_LIST', 'UPDATE_MAIL_RED_RED', 'UPDATE_MAIL_REWARD']),
  dot('QUESTIONNAIRE_RED', null, checkQuestionnaireRedPoint, ['QUESTIONNAIRE_CHANGE', 'SYNC_SERVER_TIME']),

  group('DRAW_ACTIVITY'),
  dot('SKILL_DRAW', 'DRAW_ACTIVITY', () => neighbours.SkillInfoManager.checkDrawRedPoint(), ['ITEM_CHANGE']),
  dot('WEAPON_DRAW', 'DRAW_ACTIVITY', () => neighbours.SkillInfoManager.checkWeaponDrawRedPoint(), ['ITEM_CHANGE']),
  dot('COLLECTION_DRAW', 'DRAW_ACTIVITY', () => neighbours.SkillInfoManager.checkCollectionDrawRedPoint(),
    ['ITEM_CHANGE']),

  // Talents and collections
  group('TALENT_VIEW', 'NAV'),
  dot('TALENT_PAGE', 'TALENT_VIEW', () => CFG_TalentLevelEx.checkRedPoint(),
    [...props('AbyssLevel', 'AbyssMoney'), 'ITEM_CHANGE', ...props('TalentLv'), 'CREATE_ROLE_SUCCESS']),
  group('COLLECTION_PAGE', 'TALENT_VIEW'),
  dot('COLLECTION_INDEX', 'COLLECTION_PAGE', (type) => CFG_CollectionStarEx.checkRedPoint(type),
    ['ITEM_CHANGE', 'COLLECTION_FRAGMENT_CHANGE', 'COLLECTION_LIST_CHANGE', 'CREATE_ROLE_SUCCESS',
      ...props('AbyssMoney')], count(5)),

  // Artifacts
  group('ARTIFACT_MAIN', 'NAV'),
  group('ARTIFACT_PAGE1', 'ARTIFACT_MAIN'),
  dot('ARTIFACT_UPGRADE', 'ARTIFACT_PAGE1', (way) => CFG_ArtifactItemsEx.checkRedPoint(way),
    ['ITEM_CHANGE', 'ARTIFACT_FRAGMENT_CHANGE', 'ARTIFACT_LIST_CHANGE'], count(3)),
  group('ARTIFACT_BLESS_ALL', 'ARTIFACT_PAGE1'),
  dot('ARTIFACT_BLESS', 'ARTIFACT_BLESS_ALL', bless(Bless.Artifact),
    ['ITEM_CHANGE', ...props('ArtifactBlessLevel1', 'ArtifactBlessLevel2', 'ArtifactBlessLevel3',
      'ArtifactBlessLevel4')], count(4)),
  dot('ARTIFACT_PAGE3', 'ARTIFACT_MAIN', () => CFG_ArtifactItemsEx.checkFightTotalRedPoint(),
    ['ARTIFACT_LIST_CHANGE', 'CREATE_ROLE_SUCCESS', ...props('ArtifactGrid3', 'ArtifactGrid2', 'ArtifactGrid1')]),
  dot('ARTIFACT_PAGE4', 'ARTIFACT_MAIN', () => CFG_ArtifactItemsEx.checkArtifactDrawRedPoint(),
    ['ITEM_CHANGE', 'AD_DATA_CHANGE']),

  // Skills
  group('SKILL', 'NAV'),
  group('SKILL_ASSEMBLE_ALL', 'SKILL'),
  dot('SKILL_ASSEMBLE', 'SKILL_ASSEMBLE_ALL', (place) => neighbours.SkillInfoManager.checkzpAllRedPoint(place),
    ['CREATE_ROLE_SUCCESS', 'SKILLFRAGMENT_CHANGE', 'SKILLDATA_CHANGE', 'SKILLSTARDATA_CHANGE',
      ...props('CREATURE_LEVEL')], places(CFG_SkillGrid)),
  group('SKILL_BOOK_ALL', 'SKILL'),
  dot('SKILL_BOOK', 'SKILL_BOOK_ALL', (place) => neighbours.SkillInfoManager.checkSkillBookAllRedPoint(place),
    ['CREATE_ROLE_SUCCESS', 'ITEM_CHANGE', 'SKILLDATA_CHANGE', 'SKILLQUALITYDATA_CHANGE', 'SKILLSTARDATA_CHANGE',
      ...props('EmblemLevel')], places(CFG_SkillGrid)),

  // Abyss and secret realm
  group('ABYSS_SYSTEM'),
  dot('ABYSS_PAGE', 'ABYSS_SYSTEM', (place) => neighbours.BoxBagMgr.checkRedPoint(place),
    [data(ADT_AbyssRecord)], places(CFG_AbyssLevel)),
  group('SECRET_REALM_SYSTEM', 'NAV'),
  dot('SECRET_REALM_PAGE', 'SECRET_REALM_SYSTEM', (place) => neighbours.BoxBagMgr.checkRedPointSecretRealm(place),
    [data(ADT_AbyssRecord)], places(CFG_WonderlandLevel)),
  dot('ABYSS_IDLE', 'SECRET_REALM_SYSTEM', hasIdleGains, ['CREATE_ROLE_SUCCESS', ...props('hangUpFinishCount')]),
  dot('ABYSS_FUBEN_ADS', 'SECRET_REALM_SYSTEM', getTriggerFubenAdsRed,
    ['CREATE_ROLE_SUCCESS', 'ABYSS_FUBEN_ADS_CLICK', ...props('EmblemLevel'), 'AD_DATA_CHANGE']),

  // Heroes
  group('HERO_PAGE', 'NAV'),
  dot('HERO_PAGE_ITEM', 'HERO_PAGE', (place) => CFG_Hero.checkRedPoint(idAt(CFG_Hero, place)),
    ['CREATE_ROLE_SUCCESS', 'ITEM_CHANGE', 'HERO_LIST_CHANGE'], places(CFG_Hero)),
  group('BLESS_HERO_ALL', 'HERO_PAGE'),
  dot('BLESS_HERO', 'BLESS_HERO_ALL', bless(Bless.Hero),
    ['ITEM_CHANGE', ...props('HeroBlessLevel1', 'HeroBlessLevel2', 'HeroBlessLevel3', 'HeroBlessLevel4')], count(4)),

  // Emblems
  group('EMBLEM_SYSTEM', 'BOSS_ACTIVITY_MAIN'),
  dot('EMBLEM_PAGE', 'EMBLEM_SYSTEM', (place) => neighbours.EmblemMgr.checkRedPoint(place),
    ['ACHIEVE_UPDATE', ...props('EmblemLevel', 'BitFlag0')], places(CFG_EmblemGroup)),

  // Auction
  group('AUCTION_SYSTEM', 'NAV'),
  dot('AUCTION_UPLOAD_PAGE', 'AUCTION_SYSTEM', () => neighbours.AuctionMgr.checkRedPoint(1),
    ['AUCTION_ITEM_DATA_CHANGE']),
  dot('AUCTION_RECORD_PAGE', 'AUCTION_SYSTEM', () => neighbours.AuctionMgr.checkRedPoint(2),
    ['AUCTION_RECORD_DATA_CHANGE']),

  // Equipment upgrades
  group('EQUIP_UPGRADE', 'NAV'),
  group('WEAPON_UPGRADE_TAB', 'EQUIP_UPGRADE'),
  dot('WEAPON_UPGRADE_PAGE', 'WEAPON_UPGRADE_TAB', (tab) => neighbours.EquipmentManager.getWeaponTabRed(tab),
    ['EQUIPMENT_GRID_STRONG_UPDATE', 'ITEM_CHANGE', ...props('Coin')], count(3)),
  group('DEFEND_UPGRADE_TAB', 'EQUIP_UPGRADE'),
  group('DEFEND_UPGRADE_PAGE', 'DEFEND_UPGRADE_TAB'),
  dot('DEFEND_UPGRADE_ITEM', 'DEFEND_UPGRADE_PAGE',
    (slot) => neighbours.EquipmentManager.getEquipStrongRed(DEFEND_BAG_TYPES[slot]!),
    ['EQUIPMENT_GRID_STRONG_UPDATE', 'ITEM_CHANGE', ...props('Coin')], count(DEFEND_BAG_TYPES.length)),
  group('RILIC_UPGRADE_TAB', 'EQUIP_UPGRADE'),
  group('RILIC_UPGRADE_PAGE', 'RILIC_UPGRADE_TAB'),
  dot('RILIC_UPGRADE_ITEM', 'RILIC_UPGRADE_PAGE',
    (slot) => neighbours.EquipmentManager.getRelicBlessRed(GOD_BAG_TYPES[slot]!),
    ['EQUIPMENT_RELIC_BLESS_UPDATE', 'ITEM_CHANGE', ...props('Coin', 'BindStarCoin', 'StarCoin')],
    count(GOD_BAG_TYPES.length)),

  // Dress-up
  group('DRESS_UP_SYSTEM', 'NAV'),
  dot('DRESS_UP_HERO', 'DRESS_UP_SYSTEM', () => CFG_DressUpStarEx.checkRedPointByType(1),
    ['ITEM_CHANGE', 'DRESSUP_DATA_CHANGE', ...props('BindDomain')]),
  dot('DRESS_UP_WEAPON', 'DRESS_UP_SYSTEM', () => CFG_DressUpStarEx.checkRedPointByType(2),
    ['ITEM_CHANGE', 'DRESSUP_DATA_CHANGE', ...props('BindDomain')]),
  dot('DRESS_UP_HANGINGS', 'DRESS_UP_SYSTEM', () => CFG_DressUpStarEx.checkRedPointByType(3),
    ['ITEM_CHANGE', 'DRESSUP_DATA_CHANGE', ...props('BindDomain')]),
  dot('DRESS_UP_TITLE', 'DRESS_UP_SYSTEM', () => CFG_DressUpStarEx.checkRedPointByType(4),
    ['ITEM_CHANGE', 'DRESSUP_DATA_CHANGE', ...props('BindDomain')]),

  // Seven days of login
  group('BRILLIANT_ACTIVITY'),
  group('SEVENDAYLOGIN_RED', 'BRILLIANT_ACTIVITY'),
  dot('SEVENDAYLOGIN_PAGE', 'SEVENDAYLOGIN_RED', (place) => neighbours.ShopMgr.sevenDayLoginRedPoint(place),
    ['CREATE_ROLE_SUCCESS', ...props('EmblemLevel', 'sevenDayLoginNum', 'sevenDayNomalAwardFlag',
      'sevenDayExAwardFlag', 'sevenDayChargeFlag')], places(CFG_SevenDayLogin)),

  // Mounts
  group('MOUNT_PAGE', 'NAV'),
  group('MOUNT_BLESS_ALL', 'MOUNT_PAGE'),
  dot('MOUNT_BLESS', 'MOUNT_BLESS_ALL',
    (place) => neighbours.CFG_RideBlessEx.checkRedPoint(idAt(CFG_RideBless, place)),
    ['ITEM_CHANGE', ...props('RideBlessLevel1', 'RideBlessLevel2', 'RideBlessLevel3', 'RideBlessLevel4')],
    places(CFG_RideBless)),
  group('MOUNT_UPGRADE', 'MOUNT_PAGE'),
  dot('MOUNT_UPGRADE1', 'MOUNT_UPGRADE',
    (place) => neighbours.CFG_HorseConfigEx.checkRedPoint1(idAt(CFG_HorseConfig, place)),
    ['ITEM_CHANGE', 'MOUNT_DATA_CHANGE'], places(CFG_HorseConfig)),
  dot('MOUNT_UPGRADE2', 'MOUNT_UPGRADE',
    (place) => neighbours.CFG_HorseConfigEx.checkRedPoint2(idAt(CFG_HorseConfig, place)),
    ['ITEM_CHANGE', 'MOUNT_DATA_CHANGE'], places(CFG_HorseConfig)),

  // Growth fund
  group('GROW_UP_FUND', 'GROW_UP_FUND_SYSTEM'),
  group('GROW_UP_FUND_PAGE', 'GROW_UP_FUND'),
  dot('GROW_UP_FUND_ITEM', 'GROW_UP_FUND_PAGE', (place) => neighbours.ShopMgr.canGetInvestAward(place + 1),
    ['CREATE_ROLE_SUCCESS', 'GIFTBAG_DATA_CHANGE', 'GROW_UP_FUND_CHANGE'], places(CFG_GrowUpFund)),

  // Pets
  group('PET_PAGE', 'NAV'),
  group('PET_ADVENTURE', 'PET_PAGE'),
  group('PET_SHOP_ENTRANCE', 'PET_ADVENTURE'),
  dot('SHOP_PET_TAB_RED', 'PET_SHOP_ENTRANCE', () => neighbours.ShopMgr.getItemShopRedPoint(PET_STORE),
    ['CROSS_DAY', ...props('CREATURE_LEVEL'), data(ADT_StoreBuyRecord)]),
  dot('PET_ADVENTURE_1', 'PET_ADVENTURE', (grid) => neighbours.PetAdventrueDataManager.getAdventrueRedPoint(grid),
    [...props('IntermeTreaMap', 'AdvancedTreaMap', 'PrimaryTreaMap'), 'PET_ADVENTURE_RED_POINT_REFRESH',
      'CREATE_ROLE_SUCCESS', 'PET_RELEASE', 'PET_PAGERED_UPDATE'], count(6)),
  dot('PET_ADVENTURE_2', 'PET_ADVENTURE', () => neighbours.PetAdventrueDataManager.getRobRedPoint(),
    ['PET_ADVENTURE_RED_POINT_REFRESH', 'CREATE_ROLE_SUCCESS']),
  group('Pet_NORMAL_RED', 'PET_PAGE'),
  dot('PET_UPDATA', 'Pet_NORMAL_RED', () => neighbours.PetDataManager.canAllPetUpgrade(),
    ['PET_PAGERED_UPDATE', 'PET_RELEASE', 'ITEM_CHANGE',
      ...props('MainBattlePet', 'AuxiliaryBattlePet_1', 'AuxiliaryBattlePet_2')]),
  group('BLESS_PET_ALL', 'Pet_NORMAL_RED'),
  dot('BLESS_PET', 'BLESS_PET_ALL', bless(Bless.Pet),
    ['ITEM_CHANGE', ...props('PetBlessLevel1', 'PetBlessLevel2', 'PetBlessLevel3', 'PetBlessLevel4')], count(4)),
  dot('PET_BATTLE', 'PET_PAGE', () => neighbours.PetDataManager.getBattleRedPointAll(),
    ['PET_RELEASE', 'PET_PAGERED_UPDATE', 'CREATE_ROLE_SUCCESS',
      ...props('MainBattlePet', 'AuxiliaryBattlePet_1', 'AuxiliaryBattlePet_2')]),
  dot('PET_SUMMON', 'PET_PAGE', () => neighbours.PetDataManager.getSummonRedPoint(),
    ['CREATE_ROLE_SUCCESS', ...props('WishPetID')]),

  // Shop and offers
  group('OPEN_DAY_ACTIVITY'),
  dot('OPEN_DAY_ACTIVITY_1', 'OPEN_DAY_ACTIVITY', () => neighbours.ShopMgr.hasDirectPurchaseAwardRedDot(1),
    [data(ADT_RmbBuyRecord), 'CREATE_ROLE_SUCCESS', 'OPEN_DAY_BUY_GIFT_RED_POINT_REFRESH', 'CROSS_DAY',
      ...props('OpenDayBuyGiftFlag')]),
  group('SHOP_MAIN'),
  group('GROW_UP_FUND_SYSTEM'),
  group('SHOP_MONTH_MAIN', 'GROW_UP_FUND_SYSTEM'),
  dot('SHOP_MONTH_CARD', 'SHOP_MONTH_MAIN', () => neighbours.ShopMgr.updateMonthCardData(),
    ['CROSS_DAY', 'MONTH_CARD_REWARD', data(ADT_RmbBuyRecord)]),
  group('SHOP_MYSTERY_TAB_RED', 'SHOP_MAIN'),
  dot('SHOP_MYSTERY_ADBTN_RED', 'SHOP_MYSTERY_TAB_RED', () => neighbours.ShopMgr.getMysticFreeRedPoint(),
    ['CROSS_DAY', 'AD_DATA_CHANGE', ...props('EmblemLevel')]),
  dot('SHOP_DAILY_RECHARGE', 'SHOP_MAIN', () => neighbours.ShopMgr.updateDailyRechargeRed(),
    ['INIT_SERVER_TIME', ...props('EmblemLevel'), 'CROSS_DAY', 'CREATE_ROLE_SUCCESS',
      ...props('DailyTotalRecharge', 'DailyTotalRechargeStatus')]),
  dot('SHOP_DAILY_SECKILL_GIFT', 'SHOP_MAIN', () => neighbours.ShopMgr.hasDailySeckillGiftRedPoint(),
    [...props('SeckillGiftFlag'), data(ADT_RmbBuyRecord)]),
  dot('ABYSS_FUND', 'GROW_UP_FUND_SYSTEM', () => neighbours.ShopMgr.hasAbyssFundRedDot(),
    [...props('AbyssLevel', 'EmblemLevel', 'AbyssFund_1'), 'CROSS_DAY', 'CREATE_ROLE_SUCCESS',
      ...props('AbyssFund_2', 'AbyssFund_3')]),

  // The carnival, and the events of a new server
  group('PHYSICS_CARNIVAL_MAIN'),
  dot('PHYSICS_CARNIVAL_PAGE1', 'PHYSICS_CARNIVAL_MAIN', () => neighbours.PhysicsActivityMgr.hasPhysicsRedPoint(),
    ['PHYSICS_TASK_CHANGE', 'PHYSICS_SCORE_CHANGE', 'PHYSICS_CHANGE']),
  dot('PHYSICS_CARNIVAL_PAGE3', 'PHYSICS_CARNIVAL_MAIN', () => neighbours.ShopMgr.hasDiamondGiftRedPoint(2),
    [data(ADT_StoreBuyRecord), 'CREATE_ROLE_SUCCESS']),
  dot('PHYSICS_CARNIVAL_PAGE4', 'PHYSICS_CARNIVAL_MAIN', () => neighbours.ShopMgr.hasDirectBuyRedPoint(2),
    [data(ADT_RmbBuyRecord), 'CREATE_ROLE_SUCCESS']),
  group('OPEN_SERVER_RED'),
  dot('OPEN_SERVER_PAGE1', 'OPEN_SERVER_RED', () => neighbours.OpenServerLaunchMgr.hasDiceRedPoint(),
    ['ITEM_CHANGE', 'OPEN_SERVER_INFO_UPDATE']),
  dot('OPEN_SERVER_PAGE3', 'OPEN_SERVER_RED', () => neighbours.ShopMgr.hasDiamondGiftRedPoint(1),
    [data(ADT_StoreBuyRecord), 'CREATE_ROLE_SUCCESS']),
  dot('OPEN_SERVER_PAGE4', 'OPEN_SERVER_RED', () => neighbours.ShopMgr.hasDirectBuyRedPoint(1),
    [data(ADT_RmbBuyRecord), 'CREATE_ROLE_SUCCESS']),

  // Guild
  group('GUILD_ENTRANCE', 'NAV'),
  group('GUILD_HALL', 'GUILD_ENTRANCE'),
  group('GUILD_INFO_PAGE', 'GUILD_HALL'),
  dot('GUILD_APPLY', 'GUILD_INFO_PAGE', () => neighbours.GuildManager.getMemberApplyRed(),
    ['GUILD_MEMBER_APPLY_LIST_CHANGE', 'GUILD_BASIC_INFO_CHANGE']),
  dot('GUILD_DONATE', 'GUILD_ENTRANCE', () => neighbours.GuildManager.getAllDonateRed(),
    [...props('guildDonateFlag', 'GuildId'), 'GUILD_BASIC_INFO_CHANGE']),
  dot('GUILD_BARGAIN', 'GUILD_ENTRANCE', () => neighbours.GuildManager.getGuildBargainRed(),
    [...props('GuildId', 'guildBargainBuy', 'guildBargainDo'), 'GUILD_BASIC_INFO_CHANGE',
      'GUILD_GIFT_BARGAIN_CHANGE']),
  dot('GUILD_BOSS', 'GUILD_ENTRANCE', () => neighbours.GuildManager.getGuildBossAllRed(),
    ['GUILD_BOSS_INFO_CHANGE', 'GUILD_BASIC_INFO_CHANGE', 'GUILD_BOSS_TOTAL_DAMAGE_CHANGE', ...props('GuildId')]),
  group('GUILD_TECH', 'GUILD_ENTRANCE'),
  ...([1, 2, 3, 4, 5] as const).map((type) =>
    dot(`GUILD_TECH_PAGE${type}`, 'GUILD_TECH', () => neighbours.GuildManager.getTechTypeRedPoint(type),
      ['GUILD_BASIC_INFO_CHANGE', ...props('GuildId'), 'GUILD_TECH_INFO_CHANGE', ...props('GuildPoints')])),

  group('SPONSOR_MAIN', 'BRILLIANT_ACTIVITY'),
  dot('SPONSOR_PAGE', 'SPONSOR_MAIN', () => neighbours.SponsorMgr.checkRedPoint(),
    [...props('SponsorFlag'), 'ITEM_CHANGE']),

  group('ARENA_MAIN', 'NAV'),
  dot('ARENA_PAGE', 'ARENA_MAIN', () => neighbours.ArenaMgr.checkArenaRed(),
    props('arenaCount', 'arenaBoxAward', 'arenaWeekCount')),

  // Runes: five holes in each of the six relics
  group('FUWEN_MAIN', 'NAV'),
  dot('FUWEN_COMBINE', 'FUWEN_MAIN', () => neighbours.EquipmentManager.getFuwenCombineRed(),
    ['CREATE_ROLE_SUCCESS', 'EQUIPMENT_FUWEN_LIST_UPDATE', 'EQUIPMENT_FUWEN_INLAY_UPDATE']),
  ...([1, 2, 3, 4, 5, 6] as const).flatMap((relic) => [
    group(`FUWEN_RELIC${relic}_RED`, 'FUWEN_MAIN'),
    dot(`FUWEN_RELIC${relic}_HOLE_RED`, `FUWEN_RELIC${relic}_RED`,
      (hole) => neighbours.EquipmentManager.getFuwenHoleAndItemRed(GOD_BAG_TYPES[relic - 1]!, hole + 1),
      [...props('CREATURE_LEVEL'), 'EQUIPMENT_FUWEN_LIST_UPDATE', 'EQUIPMENT_FUWEN_INLAY_UPDATE',
        'CREATE_ROLE_SUCCESS', ...props('RelicFuWenUnlockPos', 'BindStarCoin')], count(5)),
  ]),

  // Cyclic activity
  group('LOOP_ACT_SYSTEM'),
  dot('LOOP_ACT_RANK_PAGE', 'LOOP_ACT_SYSTEM', () => neighbours.CycleActMgr.checkRankRedPoint(),
    ['LOOP_ACT_ID_CHANGE', 'LOOP_ACT_RANK_CHANGE', 'LOOP_ACT_RANK_REACH']),
  dot('LOOP_ACT_PRAY_PAGE', 'LOOP_ACT_SYSTEM', () => neighbours.CycleActMgr.checkPrayRedPoint(),
    ['LOOP_ACT_ID_CHANGE', 'LOOP_ACT_PRAY_CHANGE', 'LOOP_ACT_RANK_REACH']),
  dot('LOOP_ACT_CONSUME_PAGE', 'LOOP_ACT_SYSTEM', () => neighbours.CycleActMgr.checkConsumeRedPoint(),
    ['LOOP_ACT_ID_CHANGE', 'LOOP_ACT_CONSUME_CHANGE']),
  dot('LOOP_ACT_REBATE_PAGE', 'LOOP_ACT_SYSTEM', () => neighbours.CycleActMgr.checkRechargeRedPoint(),
    ['LOOP_ACT_ID_CHANGE', 'LOOP_ACT_RECHARGE_CHANGE']),

  // Soul cards
  group('SOUL_CARD_ENTRANCE', 'NAV'),
  group('SOUL_CARD_BAG_TAB', 'SOUL_CARD_ENTRANCE'),
  dot('SOUL_CARD_HOLE_ITEM', 'SOUL_CARD_BAG_TAB', (slot) => neighbours.EquipmentManager.getSoulCardHoleRed(slot),
    [...props('SoulCardUnlockFlag'), 'EQUIPMENT_UPDATE', 'ITEM_CHANGE', ...props('SoulCarditem1')],
    count(SOUL_CARD_BAG_TYPES.length)),
  group('SOUL_CARD_UPGRADE_TAB', 'SOUL_CARD_ENTRANCE'),
  dot('SOUL_CARD_GRID_UPGRADE_ITEM', 'SOUL_CARD_UPGRADE_TAB',
    (slot) => neighbours.EquipmentManager.getSoulCardUpgradeRed(slot),
    [...props('SoulCardUnlockFlag'), 'EQUIPMENT_GRID_STRONG_UPDATE', 'ITEM_CHANGE', ...props('SoulCarditem2')],
    count(SOUL_CARD_BAG_TYPES.length)),

  // Bosses
  group('BOSS_ACTIVITY_MAIN'),
  dot('BOSS_KILL_RECHARGE_TAB', 'BOSS_ACTIVITY_MAIN', () => neighbours.BossSysMgr.updateFakeRechargeRed(),
    ['INIT_SERVER_TIME', ...props('EmblemLevel'), 'CROSS_DAY', 'CREATE_ROLE_SUCCESS',
      ...props('AllRechargeCount', 'FakeRechargeFlag')]),
  dot('FIRST_BOSS_KILL_TAB', 'BOSS_ACTIVITY_MAIN', () => neighbours.BossSysMgr.getAllFirstBossKillRed(),
    ['INIT_SERVER_TIME', ...props('EmblemLevel'), 'CROSS_DAY', 'CREATE_ROLE_SUCCESS', 'BOSS_KILL_ADT_DATA_CHANGE',
      'FIRST_BOSS_KILL_Data_CHANGE']),

  // Merging materials: the table names a dot for each group of recipes
  group('COMBINE_TAB_RED', 'EQUIP_UPGRADE'),
  ...CFG_MaterialMergeRedTypeCfg.getList().flatMap(({ id, redType }): RedPointConfig[] => [
    { id: redType, parentId: 'COMBINE_TAB_RED' },
    {
      id: `${redType}_${id}`,
      parentId: redType,
      // The group id is captured from the row that flatMap is at, and only the recipe comes in as
      // the parameter. That recipe is the idx of an entry of getSubGroupList, not its position, so
      // screens must bind with the idx. For a row with id 3 and redType T, the records are a group
      // T below COMBINE_TAB_RED and a dot T_3 below T, and recipe 7 asks
      // getCombineRedByGroupIdAndSubId(3, 7). The id in the dot's name keeps rows apart that share
      // a redType.
      checkFunc: (recipe: number) => neighbours.EquipmentManager.getCombineRedByGroupIdAndSubId(id, recipe),
      updateEvents: [...props('EmblemLevel'), 'EQUIPMENT_GRID_STRONG_UPDATE', 'ITEM_CHANGE', 'CREATE_ROLE_SUCCESS',
        ...props('BindStarCoin')],
      paramList: CFG_MaterialMergeCfg.getSubGroupList(id).map(({ idx }) => idx),
    },
  ]),

  // Campaign
  group('CAMPAIGN_MAIN', 'NAV'),
  dot('CAMPAIGN_LOG_RED', 'CAMPAIGN_MAIN', () => neighbours.CampaignMgr.checkDailySettlementRed(),
    ['CAMPAIGN_SETTLEMENT_CHANGE']),
  dot('CAMPAIGN_TASK_RED', 'CAMPAIGN_MAIN', () => neighbours.CampaignMgr.checkTaskRed(), ['CAMPAIGN_TASK_CHANGE']),
  dot('CAMPAIGN_BOX_RED', 'CAMPAIGN_MAIN', () => neighbours.CampaignMgr.checkBoxRed(),
    props('TreaMap_1', 'TreaMap_2', 'TreaMap_3', 'TreaMap_4', 'TreaMap_5', 'TreaMapScore', 'treasureBoxAwardIdx')),
  // Its screen asks for it
  dot('CAMPAIGN_STRENGTH_RED', 'CAMPAIGN_MAIN', () => neighbours.CampaignMgr.checkStrengthRed(), []),

  group('TEAM_ENTER'),
  dot('TEAM_APPLY_RED', 'TEAM_ENTER', () => neighbours.TeamManager.checkApplyRedPoint(),
    [...props('EmblemLevel', 'TeamId'), 'TEAM_INFO_UPDATE', 'TEAM_APPLY_LIST_UPDATE']),

  // Gems
  group('GEM_SYSTEM', 'NAV'),
  group('GEM_PAGE', 'GEM_SYSTEM'),
  dot('GEM_NORMAL_RED', 'GEM_PAGE', () => neighbours.BaoshiMgr.checkBaoshiRedPoint(), ['ITEM_CHANGE']),
  dot('GEM_DRAW', 'GEM_SYSTEM', () => neighbours.BaoshiMgr.checkDrawRedPoint(), ['ITEM_CHANGE']),
  group('BLESS_BAOSHI_ALL', 'GEM_PAGE'),
  dot('BLESS_BAOSHI', 'BLESS_BAOSHI_ALL', bless(Bless.Gem),
    ['ITEM_CHANGE', ...props('GemBlessLevel1', 'GemBlessLevel2', 'GemBlessLevel3', 'GemBlessLevel4')], count(4)),

  // Friends
  group('FRIEND_MAIN_RED'),
  dot('FRIEND_APPLY_PAGE_RED', 'FRIEND_MAIN_RED', () => neighbours.FriendManager.checkApplyRedPoint(),
    [...props('EmblemLevel', 'CREATURE_LEVEL'), 'FRIEND_LIST_UPDATE']),
  dot('FRIEND_CHAT_RED', null, () => neighbours.ChatManager.hasAnyFriendUnread(),
    [...props('CREATURE_LEVEL'), 'FRIEND_CHAT_UNREAD_CHANGE']),

  // Spacetime rift
  group('SPACETIME_RIFT_RED'),
  dot('SPACETIME_FIRST_REW_RED', 'SPACETIME_RIFT_RED',
    (level) => neighbours.SpacetimeRiftMgr.getFirstState(level) === CAN_GET,
    ['SPACETIME_FIRST_REW', ...props('TeamDungeonLevel'), 'MainUI_Update'], ids(CFG_Teamdungeon)),
  dot('SPACETIME_REW_COUNT_RED', 'SPACETIME_RIFT_RED',
    () => (neighbours.SpacetimeRiftMgr.getRewRemainCount()) > 0, [...props('TeamDungeonCount'), 'MainUI_Update']),

  // Element equipment
  group('ELEMENT_EQUIP_ENTRANCE', 'NAV'),
  ...([1, 2, 3, 4, 5] as const).map((element) =>
    dot(`ELEMENT_EQUIP_PAGE_TYPE${element}`, 'ELEMENT_EQUIP_ENTRANCE',
      () => any(
        neighbours.EquipmentManager.checkElementEquipStrongRed(element),
        neighbours.EquipmentManager.checkElementPutonRedPoint(element),
        neighbours.EquipmentManager.checkElementCombineRed(element),
      ),
      ['ITEM_CHANGE', 'EQUIPMENT_GRID_STRONG_UPDATE', 'EQUIPMENT_UPDATE', ...props('CREATURE_LEVEL', 'EmblemLevel')])),
  group('ELEMENT_EQUIP_REFINE_RED', 'ELEMENT_EQUIP_ENTRANCE'),
  ...([1, 2, 3, 4, 5, 6] as const).map((element) =>
    dot(`ELEMENT_EQUIP_REFINE_TYPE${element}`, 'ELEMENT_EQUIP_REFINE_RED',
      () => neighbours.EquipmentManager.checkElementEquipRefineRed(element),
      ['ITEM_CHANGE', ...props('EmblemLevel', 'ElementTemperLv1', 'ElementTemperLv2', 'ElementTemperLv3',
        'ElementTemperLv4', 'ElementTemperLv5', 'ElementTemperLv6')])),
  dot('ELEMENT_EQUIP_SUIT_RED', 'ELEMENT_EQUIP_ENTRANCE', () => neighbours.EquipmentManager.checkElementAllSuitRed(),
    [...props('ElementEquipUseSuitId'), 'EQUIPMENT_UPDATE', ...props('EmblemLevel')]),

  // Soul celebration
  group('SOUL_CELEBRATION_ENTRANCE_RED'),
  dot('SOUL_CARNIVAL_PAGE1', 'SOUL_CELEBRATION_ENTRANCE_RED',
    () => any(
      neighbours.SoulCelebrationMgr.hasSoulCelebrationTaskRedPoint(),
      neighbours.SoulCelebrationMgr.hasSoulCelebrationDrawRed(1),
      neighbours.SoulCelebrationMgr.hasSoulCelebrationDrawRed(10),
    ),
    ['SOUL_CELEBRATION_TASK_CHANGE', 'ITEM_CHANGE']),

  group('GOD_GEAR_RED'),
  dot('GOD_GEAR_ITEM_RED', 'GOD_GEAR_RED', (id) => neighbours.GodGearMgr.isCanActiveOrUpStar(id),
    [data(ADT_SoulGodEquip), 'ITEM_CHANGE'], ids(CFG_SoulGodEquipItems)),
];
