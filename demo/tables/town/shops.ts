import { gameProto } from '#proto';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import type { CostEntry, RewardEntry } from '../../../src/config/struct/cells';
import { THING, type ThingName, things } from '../items/things';
import { weaponId } from '../items/weapons';
import { list, settings, table, upTo } from '../table';
import { boundDiamonds, coins, diamonds, fromLevel, item, Prop, reached, some } from '../words';

const { ActorCondition } = gameProto.enum_def;

// What money buys: the shops, and the offers that are paid in yuan. Nobody pays in the demo.

const GENERAL = 1;
const GUILD = 1000;
const ARENA = 1001;
const PETS = 1002;
const EXCHANGE = [1003, 1005];
const DIAMOND_GIFTS = [1004, 1006];
const DAILY = 1;
const WEEKLY = 2;

type Ware = readonly [thing: ThingName, count: number, price: CostEntry, limit: number];
const nameOf = (id: number): string => things.find((thing) => thing.id === id)?.name ?? '';
const shelf = (id: number, limit_type: number, wares: readonly Ware[]): RowOf<'CFG_StoreItem'>[] =>
  wares.map(([thing, count, price, limit_cnt], i) => ({
    id,
    idx: i + 1,
    name: nameOf(THING[thing]),
    item: [item(THING[thing], count)],
    price: [price],
    show_price: '',
    discount: '',
    tag: i ? 0 : 1,
    buy_condition: [],
    show_condition: [],
    limit_type,
    limit_cnt,
    ad_id: 0,
    sort: i + 1,
  }));
const guildMoney = (count: number) => some(Prop.GuildMoney, count);
const arenaPoints = (count: number) => some(Prop.ArenaPoints, count);
const adventureCoins = (count: number) => some(Prop.AdventureCoin, count);

/** Kinds of paid offers. */
const PACK = 0;
const MONTH_CARD = 1;
const FIRST_CHARGE = 2;
const SEVEN_DAYS = 3;
const ABYSS_FUND = 4;
const OPEN_DAY = 7;
const PLAN = 8;
const offer = (
  id: number,
  type: number,
  rmb: number,
  name: string,
  award: readonly CostEntry[],
  more?: Partial<RowOf<'CFG_StoreRmbItem'>>,
): RowOf<'CFG_StoreRmbItem'> => ({
  id,
  type,
  subType: 0,
  rmb,
  name,
  award,
  rebate: [],
  rebate_times: 0,
  limit: 1,
  show_limit: [],
  productId: `lamplight_${id}`,
  ...more,
});
const packs = [6, 30, 68, 128, 328, 648];

const badge = (entry: CostEntry, desc: string): RewardEntry & { desc: string; img: number } => ({
  ...entry,
  desc,
  img: 1,
});
const FUNDS = [
  { func: FuncId.Mount, text: '坐骑总等级{0}' },
  { func: FuncId.Pet, text: '宠物总等级{0}' },
  { func: FuncId.Spark, text: '远征{0}次' },
  { func: FuncId.Baoshi, text: '镶嵌宝石{0}颗' },
  { func: FuncId.Artifact, text: '神器总等级{0}' },
  { func: FuncId.Phenomenon, text: '异象{0}级' },
] as const;
const FUND_FLAGS = [
  Prop.growUpFundFlag1,
  Prop.growUpFundFlag2,
  Prop.growUpFundFlag3,
  Prop.growUpFundFlag4,
  Prop.growUpFundFlag5,
  Prop.growUpFundFlag6,
];
const PAID_FLAGS = [
  Prop.growUpFundExFlag1,
  Prop.growUpFundExFlag2,
  Prop.growUpFundExFlag3,
  Prop.growUpFundExFlag4,
  Prop.growUpFundExFlag5,
  Prop.growUpFundExFlag6,
];
const FUND_VALUES = [
  Prop.growUpFundVal1,
  Prop.growUpFundVal2,
  Prop.growUpFundVal3,
  Prop.growUpFundVal4,
  Prop.growUpFundVal5,
  Prop.growUpFundVal6,
];
const MILESTONES = [10, 30, 60, 100, 150];

/** Privileges by kind: 4 and 7 free ads, 6 seconds in the abyss, 9 automatic looting, 12 travelling by map, 16 a portrait. */
const PRIVILEGES = [
  [4, 1, '每日免费跳过1次广告'],
  [6, 1800, '每日深渊时间+30分钟'],
  [9, 0, '自动拾取掉落物'],
  [12, 0, '可从地图直接传送'],
  [7, 0, '永久免广告'],
  [5, 10, '挂机收益+10%'],
  [14, 1, '每日多一次竞技'],
  [16, 1, '专属头像'],
] as const;

export const shops = [
  table(
    'CFG_StoreItem',
    [
      ...shelf(GENERAL, DAILY, [
        ['bread', 10, coins(100), 0],
        ['redPotion', 5, coins(200), 0],
        ['bluePotion', 5, coins(200), 0],
        ['strengthenStone', 10, boundDiamonds(20), 5],
        ['skillPage', 1, boundDiamonds(50), 5],
        ['weaponTicket', 1, boundDiamonds(80), 5],
        ['refineStone', 5, boundDiamonds(30), 5],
        ['renameCard', 1, diamonds(100), 1],
      ]),
      ...shelf(GUILD, WEEKLY, [
        ['starIron2', 1, guildMoney(100), 10],
        ['soulThread', 1, guildMoney(150), 10],
        ['blessing', 1, guildMoney(80), 10],
        ['protectCharm', 1, guildMoney(200), 3],
      ]),
      ...shelf(ARENA, WEEKLY, [
        ['heroBadge', 5, arenaPoints(200), 10],
        ['starIron3', 1, arenaPoints(300), 5],
        ['artifactTicket', 1, arenaPoints(250), 5],
      ]),
      ...shelf(PETS, WEEKLY, [
        ['petFood', 50, adventureCoins(50), 10],
        ['petBook', 1, adventureCoins(80), 10],
        ['petLock', 1, adventureCoins(120), 5],
      ]),
      ...EXCHANGE.flatMap((id) =>
        shelf(id, WEEKLY, [
          ['goldDice', 1, some(Prop.PhysicCoin, 50), 5],
          ['luckyBag', 1, some(Prop.PhysicCoin, 100), 3],
        ]),
      ),
      ...DIAMOND_GIFTS.flatMap((id) =>
        shelf(id, WEEKLY, [
          ['dice', 5, diamonds(60), 5],
          ['throwingKnife', 5, diamonds(60), 5],
        ]),
      ),
    ],
    'id',
    'idx',
  ),
  settings('CFG_StoreBase', {
    mystic_ad_id: 10,
    mystic_consume: [
      { ...boundDiamonds(10), vvv: 3 },
      { ...boundDiamonds(20), vvv: 10 },
      { ...boundDiamonds(50), vvv: 999 },
    ],
    seckill_openserver: [1, 2],
    seckill_rmb: [51, 52, 53, 54, 55, 56],
    seckill_once: 57,
    seckill_orign: 60,
  }),
  table(
    'CFG_MysticShop',
    (['strengthenStone', 'starIron1', 'refineStone', 'carrot', 'petFood', 'wishPaper'] as const).map((thing, i) => ({
      id: 1,
      idx: i + 1,
      name: nameOf(THING[thing]),
      awards: [item(THING[thing], 10)],
      consumes: [some(Prop.BindStarCoin, 50 * (i + 1))],
      limit: 1,
    })),
    'id',
    'idx',
  ),
  table(
    'CFG_SeckillGift',
    [1, 2].flatMap((id) =>
      upTo(7).map((idx) => ({
        id,
        idx,
        name: idx === 7 ? '全部带走' : `秒杀礼包${idx}`,
        condition: [{ type: ActorCondition.emAC_RmbLimitIsBuy, value: 50 + idx }],
        awards: [item(THING.strengthenStone, 10 * idx), boundDiamonds(10 * idx)],
      })),
    ),
    'id',
    'idx',
  ),

  table('CFG_StoreRmbItem', [
    ...packs.map((rmb, i) =>
      offer(i + 1, PACK, rmb, String(rmb), [diamonds(rmb * 10)], {
        rebate: [diamonds(rmb * 10)],
        rebate_times: 1,
        limit: 9999,
      }),
    ),
    ...[6, 30, 98].map((rmb, i) => offer(11 + i, FIRST_CHARGE, rmb, `首充${rmb}元`, [diamonds(rmb * 10)])),
    offer(21, MONTH_CARD, 30, '月卡', [diamonds(300)], { limit: 9999 }),
    offer(22, MONTH_CARD, 98, '永久卡', [diamonds(980)]),
    offer(23, SEVEN_DAYS, 12, '七日进阶', [diamonds(120)]),
    ...[1, 6, 12].map((rmb, i) => offer(31 + i, OPEN_DAY, rmb, `开服特惠${i + 1}`, [diamonds(rmb * 10)])),
    ...[30, 68].map((rmb, i) => offer(41 + i, ABYSS_FUND, rmb, `深渊基金${i + 1}`, [diamonds(rmb * 10)])),
    ...upTo(7).map((n) =>
      offer(50 + n, PACK, n === 7 ? 30 : 6, n === 7 ? '全部带走' : `秒杀礼包${n}`, [diamonds(60)], { subType: 1 }),
    ),
    ...FUNDS.map((_, i) => offer(61 + i, PLAN, 68, `成长基金${i + 1}`, [diamonds(680)])),
    ...[10, 11, 12].map((type, i) =>
      offer(71 + i, type, 30, ['开服狂欢礼包', '嘉年华礼包', '灵魂庆典礼包'][i]!, [diamonds(300)], {
        subType: type,
        limit: 3,
      }),
    ),
  ]),
  table(
    'CFG_DailyTotalRecharge',
    upTo(7).flatMap((day) =>
      [0, 6, 30, 98].map((yuan, i) => ({
        id: day * 10 + i + 1,
        index: i + 1,
        type: yuan ? 2 : 1,
        total_rmb: yuan,
        ads_id: yuan ? 0 : 12,
        reward: [boundDiamonds(20 + 3 * yuan), item(THING.strengthenStone, 5 * (i + 1))],
      })),
    ),
    ({ id }) => Math.floor(id / 10),
    'index',
  ),
  table(
    'CFG_FirstPayGift',
    upTo(3).map((id) => ({
      id,
      rmb: 10 + id,
      gift_flag: Prop.FirstRechargeFlag1 + id - 1,
      hero_id: id + 1,
      weapon_id: weaponId([3, 4, 2][id - 1]!, 5),
      open_cond: [],
      icon_name: `${[6, 30, 98][id - 1]}元领取`,
      award: [item(weaponId([3, 4, 2][id - 1]!, 5)), boundDiamonds(100 * id), item(THING.heroBadge, 20 * id)],
    })),
  ),
  list(
    'CFG_FirstPayGiftAwards',
    upTo(3).flatMap((id) =>
      upTo(3).map((idx) => ({
        id,
        idx,
        condition: reached(Prop.RechargeDays, idx),
        awards: [
          badge(item(weaponId([3, 4, 2][id - 1]!, 3 + idx)), '稀有'),
          boundDiamonds(50 * id),
          item(THING.starIron1 + idx, 3),
        ],
      })),
    ),
  ),
  table('CFG_MonthCard', [
    {
      id: 1,
      type: 1,
      days: 30,
      recharge_id: 21,
      desc: '每日领取绑定钻石#挂机时间+2小时#背包+10格',
      once_reward: [diamonds(300)],
      daily_reward: [boundDiamonds(100)],
    },
    {
      id: 2,
      type: 2,
      days: 0,
      recharge_id: 22,
      desc: '永久每日领取绑定钻石#挂机收益+10%',
      once_reward: [diamonds(980)],
      daily_reward: [boundDiamonds(60)],
    },
  ]),
  table(
    'CFG_SevenDayLogin',
    [
      item(weaponId(1, 3)),
      item(THING.skillPage, 5),
      item(THING.whistle, 5),
      item(THING.weaponTicket, 5),
      item(THING.heroBadge, 30),
      item(THING.starIron3, 5),
      item(weaponId(12, 6)),
    ].map((award, i) => ({ id: i + 1, day: i + 1, awards: [award], exAwards: [boundDiamonds(50 * (i + 1))] })),
  ),
  table('CFG_LAD_OpenDayRes', [
    { id: 1, text: '今日特惠', icon: 'tap_common_ionc_001', red: 'OPEN_DAY_ACTIVITY_1', bg: 'bg_open_day_1' },
    { id: 2, text: '超值礼包', icon: 'tap_common_ionc_002', red: 'OPEN_DAY_ACTIVITY_2', bg: 'bg_open_day_1' },
  ]),
  table(
    'CFG_OpenDayBuyGift',
    upTo(3).map((id) => ({
      id,
      type: id > 2 ? 2 : 1,
      rmb: 30 + id,
      condition: [{ type: ActorCondition.emAC_Open, value: id }],
      awards: [item(THING.weaponTicket, 5 * id), boundDiamonds(60 * id)],
      name: ['启程', '同行', '远征'][id - 1]!,
      icon: 'gift_blue',
      titleBg: `txt_title_${id}`,
      model: [[1, id, 1, 1, 0, 0] as const],
    })),
  ),
  table(
    'CFG_GrowUpFund',
    FUNDS.map(({ func, text }, i) => ({
      id: i + 1,
      rmb: 61 + i,
      func_id: func,
      gift_flag: FUND_FLAGS[i]!,
      ex_gift_flag: PAID_FLAGS[i]!,
      val_flag: FUND_VALUES[i]!,
      val_arr: MILESTONES,
      level_text: text,
    })),
  ),
  list(
    'CFG_GrowUpFundAwards',
    FUNDS.flatMap((_, i) =>
      MILESTONES.map((requirement, n) => ({
        id: i + 1,
        idx: n + 1,
        cond: reached(FUND_VALUES[i]!, requirement),
        requirement,
        awards: [boundDiamonds(20 * (n + 1))],
        exAwards: [boundDiamonds(60 * (n + 1)), item(THING.starIron2, n + 1)],
      })),
    ),
  ),
  table(
    'CFG_Survey',
    upTo(3).map((id) => ({
      id,
      show_condition: fromLevel(20 * id),
      awards: [boundDiamonds(100)],
      des: '告诉我们你的旅途感受，领取一份小礼物。',
    })),
  ),
  table(
    'CFG_Sponsor',
    upTo(8).map((id) => ({
      id,
      conds: [],
      consume: [item(685 + id)],
      award: [boundDiamonds(100 * id)],
      desc: PRIVILEGES[id - 1]![2],
      dressId: 40 + id,
      desc2: PRIVILEGES[id - 1]![2],
      offset2: [0, 0, 1],
    })),
  ),
  table(
    'CFG_PrivilegeConfig',
    PRIVILEGES.map(([type, params, desc2], i) => ({ id: i + 1, type, ...(params && { params }), desc2 })),
  ),
];
