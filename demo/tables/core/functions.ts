// biome-ignore-all format: one function a line

import { gameProto } from '#proto';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import type { ConditionList } from '../../../src/config/struct/cells';
import type { ViewId } from '../../../src/config/ViewConst';
import { table } from '../table';
import { LAST_DAYS } from '../town/rules';
import { untilDay } from '../words';
import { landName } from '../world/landNames';
import { openings, whenOpen } from './openings';

// What buttons, people and links open, and where the buttons stand.

type Row = RowOf<'CFG_Function'>;
/**
 * Each of these becomes a condition with a `type` and no value. row adds it to the conditions for
 * using a function but leaves it out of those for showing it.
 */
const { emAC_GuildExist, emAC_TeamExist, emAC_HasFriendChat } = gameProto.enum_def.ActorCondition;
/** These are seen by everybody who has come so far, but somebody must be there who listens. */
const LISTENERS: Readonly<Partial<Record<number, number>>> = {
  [FuncId.GuildChat]: emAC_GuildExist,
  [FuncId.TeamChat]: emAC_TeamExist,
  [FuncId.FriendChat]: emAC_HasFriendChat,
};
/** What can't be used yet isn't shown either. */
const row = (id: number, name: string, icon: string, func: string, red?: string): Row => {
  // The opening is looked up under the id of the whole window where PART_OF names one: PET_SHOP,
  // 55, takes the conditions of FuncId.Pet, while GOODS, 50, is looked up as itself. Without an
  // opening the list is empty and the function is there from the start. PART_OF is declared
  // further down, which works because row is first called when FUNCTIONS is built, and that
  // happens after PART_OF has its value.
  const conditions = whenOpen(PART_OF.get(id) ?? id);
  // Undefined for an id that isn't in LISTENERS, and then nothing is added. The test in the next
  // line is for a truthy number, so a condition numbered 0 would be left out as well.
  const type = LISTENERS[id];
  // For FuncId.TeamChat `conditons` holds the conditions of the opening and then emAC_TeamExist,
  // `showConditions` just the former, so the channel is seen without a team but can't be used.
  // Where an opening was found, `showConditions` is its own array, shared by the functions that
  // open with it, so nobody may change it in place; during builds a new array instead. Without
  // `red` the key `redPointType` is missing altogether. The spelling `conditons` belongs to the
  // row type and has to stay.
  return { id, name, icon: `icon_${icon}`, conditons: [...conditions, ...(type ? [{ type }] : [])], showConditions: conditions, func, ...(red && { redPointType: [red] }) };
};
/** Opens a window, which may get numbers: "BAG_VIEW,2". */
const opens = (id: number, name: string, icon: string, view: keyof typeof ViewId | `${keyof typeof ViewId},${string}`, red?: string): Row =>
  row(id, name, icon, `@@showWin,${view}`, red);
/** Seen for a time; links still lead there afterwards. */
const during = (time: ConditionList, one: Row): Row => ({ ...one, showConditions: [...(one.showConditions ?? []), ...time] });
/** Takes the hero somewhere. */
const travels = (id: number, name: string, teleport: number): Row => row(id, name, 'location', `@@tpFunc,${teleport},1`);

/** Functions that have no name in the code. */
export const ARENA = 41;
/**
 * The numbers from here on share one range with those of FuncId and must not meet any of them:
 * nameOf takes the first row with an id, and a second one would never be found. Openings name
 * their functions by bare number too, so a number changed here must be changed there, or whenOpen
 * finds nothing and the function is open from the start.
 */
export const RIFT = 42;
/**
 * In the grid of the menu it stands 14th among the small buttons, which gives its button the id 20
 * + 13 = 33 and the place 14 + 8 = 22.
 */
export const GOD_GEAR = 43;
export const RUINS_PORTAL = 44;
export const FERRY_PORTAL = 45;
export const HOME_PORTAL = 46;
/**
 * Opens the same page as PET_SHOP, `PET_VIEW,3`, but carries a red point and is looked up among
 * the openings as 47, not as a part of FuncId.Pet.
 */
export const PET_TRIP = 47;
/** Both lead to the two privileges of those who hunt for soul cards. */
export const SOUL_CLAIMS = 48;
/**
 * Its command is the same as that of SOUL_CLAIMS, without a number for the window, so the two rows
 * differ just in id, name and icon.
 */
export const SOUL_RETURNS = 49;
/** Pages of the shop. */
export const GOODS = 50;
/**
 * Passes 1 to SHOP_VIEW where GOODS passes 4. Neither page is in PART_OF, so closing FuncId.Shop
 * behind an opening doesn't close them: they need to be named in an opening themselves.
 */
export const MYSTERY_GOODS = 51;
/** Pages of the artifacts and of the pets. */
export const ARTIFACT_DRAWS = 52;
/**
 * Its entry in PART_OF ties it to FuncId.Pet. An opening that named 55 itself would have no
 * effect, since the lookup uses the id of the window instead.
 */
export const PET_SHOP = 55;
/** Of the launch event. */
export const LAUNCH_GIFTS = 60;

/** They open together with the whole window. */
const PART_OF = new Map([[ARTIFACT_DRAWS, FuncId.Artifact], [PET_SHOP, FuncId.Pet], [LAUNCH_GIFTS, FuncId.OpenServerCarnival]]);

/**
 * Must stand below PART_OF and above everything that searches it by id. Two runs count upwards
 * from one id, so FuncId has to number their members without gaps and in this order. In the chat
 * run i = 1 gives FuncId.SecretChat + 1, the icon chat_guild and `CHAT_VIEW,1`; in the gear run i
 * = 2 gives FuncId.ElementEquipType1 + 2, gear_3 and the red point ELEMENT_EQUIP_PAGE_TYPE3. The
 * two rows wrapped in during get the last day of the launch in `showConditions` alone; their
 * `conditons` stay as they were.
 */
const FUNCTIONS: readonly Row[] = [
  opens(FuncId.Hero, '英雄', 'hero', 'HEROMANAGE_VIEW', 'HERO_PAGE'),
  opens(FuncId.Bag, '背包', 'bag', 'BAG_VIEW', 'BAG_ITEM'),
  travels(FuncId.NewbiePortal1, `前往${landName('forest')}`, 2),
  travels(FuncId.NewbiePortal2, `前往${landName('desert')}`, 3),
  opens(FuncId.Skill, '技能', 'skill', 'SKILL_PAGE', 'SKILL'),
  opens(FuncId.TestActivity, '试玩活动', 'trial', 'FACE_VIEW'),
  opens(FuncId.Shop, '商城', 'shop', 'SHOP_VIEW', 'SHOP_MAIN'),
  opens(GOODS, '道具商城', 'shop', 'SHOP_VIEW,4'),
  opens(MYSTERY_GOODS, '神秘商城', 'shop', 'SHOP_VIEW,1'),
  opens(FuncId.Auction, '拍卖行', 'auction', 'AUCTION_VIEW', 'AUCTION_SYSTEM'),
  opens(FuncId.MonthlyCard, '月卡', 'month_card', 'GROWTH_FUND_VIEW,0', 'SHOP_MONTH_MAIN'),
  opens(FuncId.FirstRecharge, '首充', 'recharge', 'FIRST_RECHARGE_VIEW', 'FIRST_RECHARGE'),
  opens(FuncId.CycleAct, '限时盛典', 'prayer', 'CYCLE_ACT_VIEW', 'LOOP_ACT_SYSTEM'),
  opens(FuncId.TeleportPanel1, '传送', 'location', 'TRANSFER_VIEW'),
  opens(FuncId.Settings, '设置', 'settings', 'SETTING_VIEW'),
  opens(FuncId.SkillComprehend, '技能领悟', 'comprehend', 'SKILL_DRAW', 'DRAW_ACTIVITY'),
  travels(FuncId.NewbiePortal3, `前往${landName('snow')}`, 4),
  travels(FuncId.NewbiePortal4, `前往${landName('cave')}`, 5),
  travels(RUINS_PORTAL, `前往${landName('ruins')}`, 6),
  travels(FERRY_PORTAL, '前往星河渡口', 7),
  travels(HOME_PORTAL, '返回本服', 8),
  opens(FuncId.Mail, '邮件', 'mail', 'MAIL_VIEW', 'EMAIL'),
  opens(FuncId.Abyss, '深渊', 'abyss', 'BOX_BAG_VIEW', 'ABYSS_SYSTEM'),
  opens(FuncId.Workshop, '工坊', 'forge', 'EQUIPMENT_STRENGTH_MAIN,0,0', 'EQUIP_UPGRADE'),
  opens(FuncId.Talent, '天赋', 'talent', 'TALENT_VIEW', 'TALENT_VIEW'),
  opens(FuncId.Mount, '坐骑', 'mount', 'MOUNT_VIEW', 'MOUNT_PAGE'),
  opens(FuncId.Pet, '宠物', 'pet', 'PET_VIEW', 'PET_PAGE'),
  opens(PET_TRIP, '宠物探险', 'pet_trip', 'PET_VIEW,3', 'PET_ADVENTURE'),
  opens(PET_SHOP, '宠物商店', 'pet_trip', 'PET_VIEW,3'),
  opens(FuncId.Trade, '交易', 'trade', 'AUCTION_VIEW'),
  opens(FuncId.Guild, '公会', 'guild', 'GUILD_APPLY_MAIN_VIEW', 'GUILD_ENTRANCE'),
  opens(FuncId.DressUp, '装扮', 'dress', 'DRESSUP_PAGE', 'DRESS_UP_SYSTEM'),
  opens(FuncId.SoulCard, '魂卡', 'soul_card', 'SOUL_CARD_MAIN_VIEW', 'SOUL_CARD_ENTRANCE'),
  opens(FuncId.Rune, '符文', 'rune', 'FUWEN_MAIN_VIEW', 'FUWEN_MAIN'),
  opens(FuncId.Artifact, '神器', 'artifact', 'ARTIFACT_PAGE', 'ARTIFACT_MAIN'),
  opens(ARTIFACT_DRAWS, '神器寻访', 'artifact', 'ARTIFACT_PAGE,3'),
  opens(FuncId.Notice, '公告', 'notice', 'GONG_GAO'),
  opens(FuncId.Boss, '首领', 'boss', 'BOSS_SYS_VIEW'),
  opens(SOUL_CLAIMS, '归属特权', 'soul_claim', 'BOSS_SYS_PRIVILEGE_VIEW'),
  opens(SOUL_RETURNS, '回复特权', 'soul_return', 'BOSS_SYS_PRIVILEGE_VIEW'),
  travels(FuncId.GoldenCoastPortal, '返回晨光镇', 33),
  travels(FuncId.DesertPortal, `前往${landName('desert')}`, 3),
  opens(FuncId.Emblem, '纹章', 'emblem', 'EMBLEM_VIEW', 'EMBLEM_SYSTEM'),
  opens(FuncId.CollectionPray, '藏品祈愿', 'wish', 'SKILL_DRAW,2', 'COLLECTION_DRAW'),
  opens(FuncId.AbyssNew, '秘境', 'secret_realm', 'SECRET_REALM_VIEW', 'SECRET_REALM_SYSTEM'),
  opens(FuncId.AbyssHangupReward, '挂机奖励', 'offline', 'IDLE_VIEW', 'ABYSS_IDLE'),
  opens(FuncId.Spark, '星火远征', 'expedition', 'CAMPAIGN_VIEW', 'CAMPAIGN_MAIN'),
  opens(FuncId.DailySeckillGift, '每日礼包', 'flash_sale', 'SHOP_VIEW,3', 'SHOP_DAILY_SECKILL_GIFT'),
  opens(ARENA, '竞技场', 'arena', 'ARENA_VIEW', 'ARENA_MAIN'),
  opens(RIFT, '时空裂缝', 'rift', 'SPACETIME_RIFT_VIEW', 'SPACETIME_RIFT_RED'),
  opens(GOD_GEAR, '灵魂神装', 'god_gear', 'GOD_GEAR_VIEW', 'GOD_GEAR_RED'),
  opens(FuncId.CollectionPage, '藏品', 'collection', 'TALENT_VIEW,1', 'COLLECTION_PAGE'),
  opens(FuncId.BagRecycle, '回收', 'recycle', 'BAG_RECYLE'),
  opens(FuncId.SkillBooksPage, '技能图鉴', 'skill_codex', 'SKILL_PAGE,1', 'SKILL_BOOK'),
  opens(FuncId.DefenceStrength, '装备强化', 'strengthen', 'EQUIPMENT_STRENGTH_MAIN,0,0', 'DEFEND_UPGRADE_PAGE'),
  opens(FuncId.BagRelic, '遗物背包', 'relic_bag', 'BAG_VIEW,2'),
  opens(FuncId.CollectionUpgrade, '藏品升级', 'collection_up', 'TALENT_VIEW,1'),
  opens(FuncId.SevenDayLogin, '七日登录', 'seven_days', 'SEVENDAYLOGIN_VIEW', 'SEVENDAYLOGIN_RED'),
  opens(FuncId.WeaponRefine, '武器精炼', 'refine', 'EQUIPMENT_STRENGTH_MAIN,0,1', 'WEAPON_UPGRADE_PAGE'),
  opens(FuncId.WeaponDraw, '武器召唤', 'weapon_draw', 'SKILL_DRAW,1', 'WEAPON_DRAW'),
  opens(FuncId.BagArmor, '防具背包', 'armour_bag', 'BAG_VIEW,1'),
  opens(FuncId.AbyssFund, '深渊基金', 'abyss_fund', 'GROWTH_FUND_VIEW,1', 'ABYSS_FUND'),
  opens(FuncId.WeaponStar, '武器升星', 'weapon_star', 'EQUIPMENT_STRENGTH_MAIN,0,2'),
  opens(FuncId.RelicBless, '遗物祝福', 'blessing', 'EQUIPMENT_STRENGTH_MAIN,2,0', 'RILIC_UPGRADE_PAGE'),
  opens(FuncId.RelicExchange, '祝福交换', 'bless_swap', 'EQUIPMENT_STRENGTH_MAIN,2,1'),
  opens(FuncId.DailyTotalRecharge, '每日累充', 'daily_recharge', 'SHOP_VIEW,2', 'SHOP_DAILY_RECHARGE'),
  opens(FuncId.PrivilegePlan, '特权卡', 'privileges', 'SPONSOR_VIEW', 'SPONSOR_MAIN'),
  opens(FuncId.GrowthRoad, '成长之路', 'task', 'BOSS_SYS_ACTIVITY_VIEW'),
  opens(FuncId.Combine, '合成', 'refresh', 'EQUIPMENT_STRENGTH_MAIN,3', 'COMBINE_TAB_RED'),
  opens(FuncId.BossKillRecharge, '累充福利', 'bounty', 'BOSS_SYS_ACTIVITY_VIEW,2', 'BOSS_KILL_RECHARGE_TAB'),
  opens(FuncId.SoulCardBoss, '魂卡首领', 'soul_boss', 'BOSS_SYS_VIEW,1'),
  opens(FuncId.OpenDayBuyGift, '奢华豪礼', 'launch_sale', 'OPEN_DAY_ACTIVITY_VIEW', 'OPEN_DAY_ACTIVITY'),
  opens(FuncId.RelicStraightUp, '祝福直升', 'relic_up', 'RELIC_STRAIGHT_UP_VIEW'),
  opens(FuncId.Questionnaire, '问卷', 'survey', 'QUESTIONNAIRE_VIEW', 'QUESTIONNAIRE_RED'),
  opens(FuncId.Baoshi, '宝石', 'gem', 'BAOSHI_VIEW', 'GEM_SYSTEM'),
  opens(FuncId.Team, '组队', 'team', 'TEAM_JOIN_VIEW'),
  opens(FuncId.Friend, '好友', 'friend', 'FRIEND_MAIN_VIEW', 'FRIEND_MAIN_RED'),
  ...([
    ['聊天', 'private'], ['公会频道', 'guild'], ['队伍频道', 'team'], ['系统频道', 'system'], ['世界频道', 'world'], ['好友频道', 'friend'], ['跨服频道', 'cross'],
  ] as const).map(([name, icon], i) => opens(FuncId.SecretChat + i, name, `chat_${icon}`, `CHAT_VIEW,${i}`)),
  opens(FuncId.AbyssFuben, '奇遇副本', 'side_dungeon', 'ADYSS_FUBEN_ADS_VIEW'),
  opens(FuncId.GrowthFund, '成长基金', 'rebate', 'GROWTH_FUND_VIEW', 'GROW_UP_FUND_SYSTEM'),
  opens(FuncId.BrilliantActivity, '精彩活动', 'carnival', 'BRILLIANT_ACT_TIPS', 'BRILLIANT_ACTIVITY'),
  opens(FuncId.FirstKillBoss, '首领首杀', 'first_kill', 'BOSS_SYS_ACTIVITY_VIEW,1', 'BOSS_ACTIVITY_MAIN'),
  opens(FuncId.BrilliantSevenDayLogin, '七日登录', 'seven_days', 'SEVENDAYLOGIN_VIEW', 'SEVENDAYLOGIN_RED'),
  during(untilDay(LAST_DAYS.launch), opens(FuncId.OpenServerCarnival, '开服狂欢', 'dice', 'OPEN_SERVER_LAUNCH_VIEW', 'OPEN_SERVER_RED')),
  during(untilDay(LAST_DAYS.launch), opens(LAUNCH_GIFTS, '钻石好礼', 'launch_sale', 'OPEN_SERVER_LAUNCH_VIEW,2,1')),
  opens(FuncId.AbyssFubenAds, '神奇魔药', 'ad', 'ADYSS_FUBEN_ADS_VIEW', 'ABYSS_FUBEN_ADS'),
  // With 1 as its second number it would sell the goods of the launch event.
  opens(FuncId.PhysicsActivity, '物理狂欢', 'physics', 'PHYSIC_GAME_VIEW,0,2', 'PHYSICS_CARNIVAL_MAIN'),
  opens(FuncId.ElementEquip, '元素装备', 'element', 'ELEMENT_EQUIP_MAIN_VIEW', 'ELEMENT_EQUIP_ENTRANCE'),
  ...(['物理', '冰霜', '火焰', '神圣', '黑暗'] as const).map((name, i) =>
    opens(FuncId.ElementEquipType1 + i, `${name}装备`, `gear_${i + 1}`, 'ELEMENT_EQUIP_MAIN_VIEW', `ELEMENT_EQUIP_PAGE_TYPE${i + 1}`),
  ),
  opens(FuncId.SoulActivity, '灵魂庆典', 'soul_feast', 'SOUL_CELEBRATION_MAIN_VIEW', 'SOUL_CELEBRATION_ENTRANCE_RED'),
  opens(FuncId.OpenServerBoss, '福星国宝', 'launch_boss', 'OPEN_SERVER_BOSS_VIEW'),
  opens(FuncId.OpenServerBoss2, '福星国宝', 'launch_boss', 'OPEN_SERVER_BOSS_VIEW'),
  opens(FuncId.ElementalBossPreview, '元素入侵预告', 'invasion_preview', 'ELEMENTAL_PREVIEW_VIEW'),
  opens(FuncId.ElementalBoss, '元素入侵', 'invasion', 'ELEMENTAL_DETAILS_VIEW'),
];

/**
 * Lets the menu and the bars repeat the name of a function without writing it twice. An id without
 * a row gives an empty name and no error, so a button for a forgotten function goes unnoticed
 * here, whereas news fails on it while the module loads. The inner `row` hides the builder of that
 * name.
 */
const nameOf = (id: number): string => FUNCTIONS.find((row) => row.id === id)?.name ?? '';

// The main menu.

const GRID = 1;
/**
 * menu makes the sub type from the place: 2 + 1 = 3 for the bottom and 3 + 1 = 4 for the left.
 * That leaves 1 and 2 to the grid, where they tell small buttons from those with a live panel.
 */
const BOTTOM = 2;
/**
 * Its buttons are numbered from 40, so the small buttons of the grid, which start at 20, may grow
 * to twenty before the ids meet. There are fifteen now, up to 34.
 */
const LEFT = 3;
/** `panel` is the number of the live panel that a large button carries. */
const menu = (id: number, funcId: number, type: number, sort: number, panel = 0): RowOf<'CFG_MainFunc'> =>
  ({ id, funcId, name: nameOf(funcId), type, subType: type === GRID ? (panel ? 2 : 1) : type + 1, sort, funType: panel, bg: panel ? `plate_00${panel}` : '' });
/**
 * Numbers a run of buttons without panels: ids go up from `first`, places from 1. With LEFT and
 * 40, FuncId.Settings gets id 40 and place 1, FuncId.Mail id 41 and place 2. A function put in the
 * middle therefore moves the ids of all that follow it.
 */
const of = (type: number, first: number, functions: readonly number[]) => functions.map((funcId, i) => menu(first + i, funcId, type, i + 1));

// The bars over the map.

/** There is room for four letters. */
const SHORT: Readonly<Record<number, string>> = { [FuncId.ElementalBossPreview]: '元素预告' };
/**
 * The short name wins over the one from FUNCTIONS, so FuncId.ElementalBossPreview has four letters
 * on the bar and keeps its six in the function table. Without `show_fb_id` the key is left out of
 * the row, while an empty list would be kept.
 */
const bar = (id: number, funcId: number, type: number, sort: number, show_fb_id?: readonly number[]): RowOf<'CFG_ActivityFunc'> =>
  ({ id, name: SHORT[funcId] ?? nameOf(funcId), funcId, type, subType: 1, sort, ...(show_fb_id && { show_fb_id }) });
/** Beside the bar of a boss there is room for six in a row. Of what opens by days, never more are there at a time. */
const FIRST_ROW = [FuncId.FirstRecharge, FuncId.BrilliantActivity, FuncId.SevenDayLogin, FuncId.Shop, FuncId.OpenServerCarnival, FuncId.CycleAct, FuncId.AbyssNew];
/**
 * Its ids start at 11, so the first row may hold ten functions at most before they collide; this
 * row runs from 11 to 17 and has room up to 21, as the third starts at 22. Standing in one of the
 * first two rows also makes wayTo return 1, so moving a function out of them changes where its
 * notice flies.
 */
const SECOND_ROW = [FuncId.GrowthFund, FuncId.OpenDayBuyGift, FuncId.SoulActivity, FuncId.PhysicsActivity, FuncId.ElementalBossPreview, FuncId.OpenServerBoss2, FuncId.ElementalBoss];
/** Beside the menu. */
const THIRD_ROW = [FuncId.Pet, FuncId.Bag];
/**
 * The order counts twice. FuncId.PrivilegePlan, the second, gets the bar entry 32 and the hall tab
 * 2, whose `activityId` is again 32. Both add 31 to the same index, so that number has to change
 * in both places at once. wayTo doesn't look here, so notices of these functions fly to the menu.
 */
const HALL = [FuncId.BrilliantSevenDayLogin, FuncId.PrivilegePlan, FuncId.AbyssFund, FuncId.FirstKillBoss, FuncId.Questionnaire];

/** Where the notice flies: to the function's button on a bar, or to the menu. */
const wayTo = (funcId: number): number => ([...FIRST_ROW, ...SECOND_ROW].includes(funcId) ? 1 : 2);
/** What opens is told once, whatever else opens with it. */
const news = openings.filter(({ isAnnounced }) => isAnnounced).map(({ name, moment, functions: [funcId = 0] }): RowOf<'CFG_PopupFunc'> =>
  ({ id: funcId, funcId, name, msg: moment, icon: FUNCTIONS.find(({ id }) => id === funcId)!.icon, way: wayTo(funcId) }));

/**
 * The eight large grid buttons take the places 1 to 8, each with the panel of the same number.
 * `of` counts from 1 again, hence the 8 added to its places: FuncId.SkillComprehend comes 9th and
 * FuncId.TeleportPanel1 23rd. The third bar starts at place 2, so FuncId.Pet has 2 and FuncId.Bag
 * 3. The news were already built above: an announced opening must name a function first that has a
 * row in FUNCTIONS, or the missing icon stops the module from loading.
 */
export const functions = [
  table('CFG_Function', FUNCTIONS),
  table('CFG_MainFunc', [
    menu(1, FuncId.Hero, BOTTOM, 1), menu(2, FuncId.Bag, BOTTOM, 2), menu(3, FuncId.Skill, BOTTOM, 3), menu(4, FuncId.Workshop, BOTTOM, 4),
    menu(11, FuncId.Abyss, GRID, 1, 1), menu(12, FuncId.Boss, GRID, 2, 2), menu(13, FuncId.AbyssNew, GRID, 3, 3), menu(14, ARENA, GRID, 4, 4),
    menu(15, FuncId.Spark, GRID, 5, 5), menu(16, RIFT, GRID, 6, 6), menu(17, FuncId.OpenServerBoss, GRID, 7, 7), menu(18, FuncId.ElementalBoss, GRID, 8, 8),
    ...of(GRID, 20, [
      FuncId.SkillComprehend, FuncId.Talent, FuncId.Pet, FuncId.Mount, FuncId.DressUp, FuncId.Emblem, FuncId.Guild,
      FuncId.Auction, FuncId.Rune, FuncId.SoulCard, FuncId.Artifact, FuncId.Baoshi, FuncId.ElementEquip, GOD_GEAR, FuncId.TeleportPanel1,
    ]).map((row) => ({ ...row, sort: row.sort + 8 })),
    ...of(LEFT, 40, [FuncId.Settings, FuncId.Mail, FuncId.Friend, FuncId.Team, FuncId.Notice]),
  ]),
  table('CFG_ActivityFunc', [
    ...FIRST_ROW.map((funcId, i) => bar(i + 1, funcId, 1, i + 1)),
    ...SECOND_ROW.map((funcId, i) => bar(i + 11, funcId, 2, i + 1)),
    ...THIRD_ROW.map((funcId, i) => bar(i + 22, funcId, 3, i + 2)),
    // Not on a bar: the tabs of the activity hall copy them.
    ...HALL.map((funcId, i) => bar(i + 31, funcId, 1, -1)),
  ]),
  table('CFG_BrilliantActFunc', HALL.map((funcId, i) => ({ id: i + 1, funcId, activityId: i + 31, sort: i + 1 }))),
  table('CFG_DeadViewFunc', ([
    [FuncId.DefenceStrength, '强化装备'], [FuncId.Skill, '升级技能'],
  ] as const).map(([funcId, name], i) => ({ id: i + 1, sort: i + 1, funcId, name }))),
  table('CFG_PopupFunc', news),
];
