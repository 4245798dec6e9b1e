import { gameProto } from '#proto';
import { THING } from '../items/things';
import { gradeAt, withIron } from '../items/weapons';
import { spoils } from '../journey';
import { list, table, upTo } from '../table';
import { boundDiamonds, diamonds, fromLevel, Prop, reached, untilDay } from '../words';
import { ladder } from './ladders';
import { readTown, things } from './read';
import { LAST_DAYS } from './rules';

// What is paid in yuan, and what comes with it or by the day. Nobody pays in the demo.

const { ActorCondition } = gameProto.enum_def;

/** How an offer is paid, and the page that lists it: 0 the common one, 10 to 12 those of the carnivals. */
const LISTS: Readonly<Record<string, readonly [type: number, page: number]>> = {
  pack: [0, 0],
  monthCard: [1, 1],
  firstCharge: [2, 2],
  sevenDays: [3, 3],
  abyssFund: [4, 4],
  openDay: [7, 7],
  plan: [8, 8],
  launch: [10, 10],
  physics: [11, 11],
  soul: [12, 12],
  daily: [0, 13],
  feast: [0, 14],
};
/** What these bring is fetched where they are sold. */
const FETCHED = ['monthCard', 'feast'];

const OFFERS = readTown('offers');
export const offersOf = (name: string) => OFFERS.filter((offer) => offer.list === name);
export const idsOf = (name: string): number[] => offersOf(name).map(({ id }) => Number(id));
export const yuanOf = (id: number): number => Number(OFFERS.find((offer) => offer.id === String(id))!.yuan);
/** A discount as it is written on the card: tenths of what the same costs one by one. */
export const tenths = (price: number, full: number): number => Math.round((100 * price) / full) / 10;

/** Iron for the weapons that most people have when they meet these offers. */
const gifts = (text: string) => withIron(things(text), gradeAt(40));

const DAYS = readTown('days');
const daysOf = (what: string) => DAYS.filter((line) => line.what === what);

// The first recharge.

const WELCOMES = offersOf('firstCharge').map(({ id, yuan }, i) => {
  const days = daysOf(`charge${i + 1}`).map(({ gives, badge }) =>
    things(gives!).map((entry) => (badge ? { ...entry, desc: badge, img: i + 1 } : entry)),
  );
  return { id: i + 1, offer: Number(id), yuan, days, weapon: days[0]![0]! };
});

// Plans.

const PLANS = readTown('funds').map((line, i) => ({
  id: i + 1,
  func: Number(line.function),
  text: line.text!,
  steps: line.at!.split(' ').map(Number),
}));
const FREE_FLAGS = [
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
const VALUES = [
  Prop.growUpFundVal1,
  Prop.growUpFundVal2,
  Prop.growUpFundVal3,
  Prop.growUpFundVal4,
  Prop.growUpFundVal5,
  Prop.growUpFundVal6,
];

/** What the free row of a day, and each price, bring of what the day is about. */
const RECHARGES = [
  [0, 0],
  [6, 1],
  [30, 4],
  [98, 12],
] as const;
const times = (text: string, factor: number): string =>
  text.replace(/:(\d+)/g, (_, count) => `:${Number(count) * factor}`);

/** Pictures of the gifts of the opening days, and who carries them. */
const CARRIERS = [
  { icon: 'pack_1', heroes: [1] },
  { icon: 'pack_2', heroes: [1, 2] },
  { icon: 'pack_3', heroes: [3] },
  { icon: 'pack_4', heroes: [4] },
];
const standing = (hero: number) => [1, hero, 1, 1, 0, 0] as const;

export const offers = [
  table(
    'CFG_StoreRmbItem',
    OFFERS.map((line) => {
      const [type, subType] = LISTS[line.list!]!;
      return {
        id: Number(line.id),
        type,
        subType,
        rmb: Number(line.yuan),
        name: line.name!,
        award: FETCHED.includes(line.list!) ? [] : gifts(line.gives!),
        rebate: things(line.first!),
        rebate_times: line.first ? 1 : 0,
        limit: Number(line.times),
        show_limit: line.list! in LAST_DAYS ? untilDay(LAST_DAYS[line.list as keyof typeof LAST_DAYS]) : [],
        productId: `lamplight_${line.id}`,
      };
    }),
  ),
  table(
    'CFG_SeckillGift',
    readTown('daily-gifts').map(({ set, id, name, gives }) => {
      const singles = idsOf('daily').slice(0, -1);
      const own = singles[Number(id) - 1];
      return {
        id: Number(set),
        idx: Number(id),
        name: name!,
        // The last one is for whoever has all the others. Who buys them together has bought each.
        condition: (own ? [own] : singles).map((value) => ({ type: ActorCondition.emAC_RmbLimitIsBuy, value })),
        awards: gifts(gives!),
      };
    }),
    'id',
    'idx',
  ),
  table(
    'CFG_DailyTotalRecharge',
    daysOf('recharge').flatMap(({ day, gives }) =>
      RECHARGES.map(([yuan, factor], i) => ({
        id: 10 * Number(day) + i + 1,
        index: i + 1,
        type: yuan ? 2 : 1,
        total_rmb: yuan,
        ads_id: yuan ? 0 : 12,
        // The first row is everybody's. A skill page lies there every second day.
        reward: yuan
          ? gifts(times(gives!, factor))
          : spoils('gift', 1).filter(({ id }) => id !== THING.skillPage || Number(day) % 2),
      })),
    ),
    ({ id }) => Math.floor(id / 10),
    'index',
  ),
  table(
    'CFG_FakeRecharge',
    ladder('bossYuan').map(({ step, at, gives }) => ({
      id: step,
      condition: reached(Prop.AllRechargeCount, at),
      awards: things(gives),
    })),
  ),
  table(
    'CFG_FirstPayGift',
    WELCOMES.map(({ id, offer, yuan, days, weapon }) => ({
      id,
      rmb: offer,
      gift_flag: Prop.FirstRechargeFlag1 + id - 1,
      hero_id: id + 1,
      weapon_id: weapon.id,
      // The others stay because the one before was bought.
      open_cond: id === 1 ? [{ type: ActorCondition.emAC_Open, value: 1 }] : [],
      icon_name: `${yuan}元领取`,
      award: days.map(([first]) => first!),
    })),
  ),
  list(
    'CFG_FirstPayGiftAwards',
    WELCOMES.flatMap(({ id, days }) =>
      days.map((awards, i) => ({
        id,
        idx: i + 1,
        condition: [{ type: ActorCondition.emAC_Open, value: i + 1 }],
        awards,
      })),
    ),
  ),
  table(
    'CFG_MonthCard',
    offersOf('monthCard').map(({ id, gives }, i) => ({
      id: i + 1,
      type: i + 1,
      days: [30, 0][i]!,
      recharge_id: Number(id),
      desc: ['每日领取绑定钻石#挂机时间+4小时#速通过的秘境可托管', '永久每日领取绑定钻石#挂机收益+10%'][i]!,
      once_reward: things(gives!),
      daily_reward: [boundDiamonds([100, 60][i]!)],
    })),
  ),
  table(
    'CFG_SevenDayLogin',
    daysOf('login').map(({ day, gives, paid }) => ({
      id: Number(day),
      day: Number(day),
      awards: things(gives!),
      exAwards: things(paid!),
    })),
  ),
  table('CFG_LAD_OpenDayRes', [
    { id: 1, text: '今日特惠', icon: 'tap_common_ionc_001', red: 'OPEN_DAY_ACTIVITY_1', bg: 'bg_open_day_1' },
    { id: 2, text: '超值礼包', icon: 'tap_common_ionc_002', red: '', bg: 'bg_open_day_1' },
  ]),
  table(
    'CFG_OpenDayBuyGift',
    offersOf('openDay').map(({ id, name }, i) => ({
      id: i + 1,
      type: i < 2 ? 1 : 2,
      rmb: Number(id),
      condition: [{ type: ActorCondition.emAC_Open, value: i + 1 }],
      awards: things(daysOf('openDay')[i]!.gives!),
      name: name!,
      icon: CARRIERS[i]!.icon,
      titleBg: `txt_title_${Math.min(i + 1, 3)}`,
      model: CARRIERS[i]!.heroes.map(standing),
    })),
  ),
  table(
    'CFG_GrowUpFund',
    PLANS.map(({ id, steps, text, func }, i) => ({
      id,
      rmb: idsOf('plan')[i]!,
      func_id: func,
      gift_flag: FREE_FLAGS[i]!,
      ex_gift_flag: PAID_FLAGS[i]!,
      val_flag: VALUES[i]!,
      val_arr: steps,
      level_text: text,
    })),
  ),
  list(
    'CFG_GrowUpFundAwards',
    PLANS.flatMap(({ id, steps }, i) =>
      steps.map((requirement, n) => ({
        id,
        idx: n + 1,
        cond: reached(VALUES[i]!, requirement),
        requirement,
        awards: [boundDiamonds(20 * (n + 1))],
        exAwards: [diamonds(100 + 50 * n)],
      })),
    ),
  ),
  table(
    'CFG_Survey',
    // The game hears only of these two that they were answered.
    upTo(2).map((id) => ({
      id,
      show_condition: fromLevel(20 * id),
      awards: [boundDiamonds(100)],
      des: '告诉我们你的旅途感受，领取一份小礼物。',
    })),
  ),
];
