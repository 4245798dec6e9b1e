import { gameProto } from '#proto';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import type { CostEntry, RewardEntry } from '../../../src/config/struct/cells';
import { FIRST_CARD } from '../items/privilegeCards';
import { THING, things } from '../items/things';
import { gradeAt, ironOf, weaponId } from '../items/weapons';
import { readJourney, spoils, thing } from '../journey';
import { list, settings, table, upTo } from '../table';
import { boundDiamonds, diamonds, fromLevel, item, Prop, reached, some } from '../words';

const { ActorCondition } = gameProto.enum_def;

// What money buys: the shops, and the offers that are paid in yuan. Nobody pays in the demo.

const GENERAL = 1;
const GUILD = 1000;
const ARENA = 1001;
const PETS = 1002;
const EXCHANGE = [1003, 1005];
const DIAMOND_GIFTS = [1004, 1006];
/** How limits are counted, by their days. */
const PERIODS: Readonly<Record<number, number>> = { 0: 0, 1: 1, 7: 2, 30: 3 };

interface Ware {
  readonly ware: CostEntry;
  readonly price: CostEntry;
  readonly limit: number;
  readonly days: number;
  /** From which level on it is of use. */
  readonly level?: number;
}
const nameOf = (id: number): string => things.find((thing) => thing.id === id)?.name ?? '';
const shelf = (id: number, wares: readonly Ware[]): RowOf<'CFG_StoreItem'>[] =>
  wares.map(({ ware, price, limit, days, level }, i) => ({
    id,
    idx: i + 1,
    name: nameOf(ware.id),
    item: [ware],
    price: [price],
    show_price: '',
    discount: '',
    tag: i ? 0 : 1,
    buy_condition: [],
    show_condition: level ? fromLevel(level) : [],
    limit_type: PERIODS[days]!,
    limit_cnt: days && limit,
    ad_id: 0,
    sort: i + 1,
  }));
const WARES = readJourney('prices').map((line) => {
  const [money = '', count] = line.price!.split(':');
  return {
    shop: line.shop,
    ware: thing(line.thing!, Number(line.count)),
    price: thing(money, Number(count)),
    limit: Number(line.limit),
    days: Number(line.days),
  };
});
/** Iron comes in five kinds, one for two grades of weapons each. */
const IRON_LEVELS = [1, 10, 30, 50, 70];
const waresOf = (shop: string): Ware[] =>
  WARES.filter((line) => line.shop === shop).flatMap((line) =>
    line.ware.id === THING.starIron1
      ? IRON_LEVELS.map((level) => ({ ...line, level, ware: { ...line.ware, id: ironOf(gradeAt(level)) } }))
      : [line],
  );
const weekly = (ware: CostEntry, price: CostEntry, limit: number): Ware => ({ ware, price, limit, days: 7 });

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

/** A weapon of the grade that falls in the land where most pay for the first time. */
const firstWeapon = (offer: number): number => weaponId([3, 4, 2][offer - 1]!, 2 + offer);
const badge = (entry: CostEntry, desc: string): RewardEntry & { desc: string; img: number } => ({
  ...entry,
  desc,
  img: 1,
});
const FUNDS = [
  { func: FuncId.Mount, text: '坐骑总等级{0}' },
  { func: FuncId.Pet, text: '宠物总等级{0}' },
  { func: FuncId.Spark, text: '远征{0}次' },
  { func: FuncId.Baoshi, text: '宝石总品质{0}' },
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
  ...upTo(6).map((hero) => [16, hero, '专属头像'] as const),
] as const;

export const shops = [
  table(
    'CFG_StoreItem',
    [
      ...shelf(GENERAL, waresOf('general')),
      ...shelf(GUILD, waresOf('guild')),
      ...shelf(ARENA, waresOf('arena')),
      ...shelf(PETS, waresOf('pets')),
      ...EXCHANGE.flatMap((id) =>
        shelf(id, [
          weekly(item(THING.goldDice), some(Prop.PhysicCoin, 50), 5),
          weekly(item(THING.luckyBag), some(Prop.PhysicCoin, 100), 3),
        ]),
      ),
      ...DIAMOND_GIFTS.flatMap((id) =>
        shelf(id, [
          weekly(item(THING.dice, 5), diamonds(60), 5),
          weekly(item(THING.throwingKnife, 5), diamonds(60), 5),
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
    waresOf('mystery').map(({ ware, price, limit }, i) => ({
      id: 1,
      idx: i + 1,
      name: nameOf(ware.id),
      awards: [ware],
      consumes: [price],
      limit,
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
        // The first row is everybody's. A skill page lies there every second day.
        reward: yuan
          ? [boundDiamonds(20 + 3 * yuan), item(THING.strengthenStone, 5 * (i + 1))]
          : spoils('gift', 1).filter(({ id }) => id !== THING.skillPage || day % 2),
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
      weapon_id: firstWeapon(id),
      open_cond: [],
      icon_name: `${[6, 30, 98][id - 1]}元领取`,
      award: [item(firstWeapon(id)), item(THING.heroBadge, 20 * id)],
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
          idx === 1 ? badge(item(firstWeapon(id)), '稀有') : item(THING.heroBadge, 10 * id),
          item(THING.strengthenStone, 10 * id),
          boundDiamonds(20 * id),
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
      desc: '每日领取绑定钻石#挂机时间+4小时#背包+10格',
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
      item(THING.skillPage, 2),
      item(THING.strengthenStone, 20),
      item(weaponId(1, 3)),
      item(THING.weaponTicket, 2),
      item(THING.heroBadge, 20),
      item(THING.collectionTicket, 5),
      item(weaponId(12, 4)),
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
        exAwards: [diamonds(60 * (n + 1))],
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
      consume: [item(FIRST_CARD + id - 1)],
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
