import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import type { ConditionList, CostEntry } from '../../../src/config/struct/cells';
import { things as items, THING, type ThingName } from '../items/things';
import { gradeAt, withIron } from '../items/weapons';
import { readJourney } from '../journey';
import { settings, table } from '../table';
import { afterTask, belowLevel, boundDiamonds, fromLevel, untilDay } from '../words';
import { idsOf, offers, tenths, yuanOf } from './offers';
import { privileges } from './privileges';
import { readTown, things } from './read';
import { LAST_DAYS } from './rules';

// What is sold over counters, for money that is earned in the game. What is paid in yuan stands in offers.ts.

/** Shops by their words. The last four belong to the carnivals of the first week. */
export const SHOPS = {
  general: 1,
  guild: 1000,
  arena: 1001,
  pets: 1002,
  launch: 1003,
  launchGifts: 1004,
  physics: 1005,
  physicsGifts: 1006,
} as const;
/** Nobody sells dice when the ring has gone. */
const ENDS: Readonly<Partial<Record<keyof typeof SHOPS, ConditionList>>> = {
  launchGifts: untilDay(LAST_DAYS.launch),
  physicsGifts: untilDay(LAST_DAYS.physics),
};
/** How limits are counted, by their days. */
const PERIODS: Readonly<Record<number, number>> = { 0: 0, 1: 1, 7: 2, 30: 3, 9999: 4 };

interface Ware {
  readonly name: string;
  readonly gives: readonly CostEntry[];
  readonly price: readonly CostEntry[];
  /** What the same costs one by one; 0 if this is no special offer. */
  readonly full: number;
  readonly limit: number;
  readonly days: number;
  readonly conditions: ConditionList;
  /** From this level on another kind of it is of use. */
  readonly until?: number;
}

/** Iron comes in five kinds, one for two grades of weapons each. */
const IRON_LEVELS = [1, 10, 30, 50, 70];
/** Each kind is sold from the level on at which it is of use. */
const inAllKinds = (ware: Ware): readonly Ware[] =>
  ware.gives[0]!.id !== THING.starIron1
    ? [ware]
    : IRON_LEVELS.map((level, i) => {
        const gives = withIron(ware.gives, gradeAt(level));
        const conditions = [...ware.conditions, ...fromLevel(level)];
        return { ...ware, gives, name: nameOf(gives[0]!.id), conditions, until: IRON_LEVELS[i + 1] };
      });
const nameOf = (id: number): string => items.find((thing) => thing.id === id)?.name ?? '';

const wareOf = (line: ReturnType<typeof readTown>[number], text: string): Ware => {
  const gives = things(text);
  return {
    // Money is called like the thing that pictures it.
    name: line.name || nameOf(gives[0]!.id || THING[text.split(':')[0] as ThingName]),
    gives,
    price: things(line.price!),
    full: Number(line.full ?? 0),
    limit: Number(line.limit),
    days: Number(line.days),
    conditions: line.after ? afterTask(Number(line.after)) : [],
  };
};
const GOODS = readTown('goods');
const PRICES = readJourney('prices');
const waresOf = (store: string): readonly Ware[] =>
  [
    ...PRICES.filter((line) => line.shop === store).map((line) => wareOf(line, `${line.thing}:${line.count}`)),
    ...GOODS.filter((line) => line.store === store).map((line) => wareOf(line, line.gives!)),
  ].flatMap(inAllKinds);

const shelf = (store: keyof typeof SHOPS): RowOf<'CFG_StoreItem'>[] =>
  waresOf(store).map(({ name, gives, price, full, limit, days, conditions }, i) => ({
    id: SHOPS[store],
    idx: i + 1,
    name,
    item: gives,
    price,
    show_price: full || '',
    discount: full ? tenths(price[0]!.count, full) : '',
    tag: i ? 0 : 1,
    buy_condition: [],
    show_condition: [...conditions, ...(ENDS[store] ?? [])],
    limit_type: PERIODS[days]!,
    limit_cnt: days && limit,
    ad_id: 0,
    // What is free comes first.
    sort: price[0]!.count ? i + 1 : 0,
  }));

const MYSTERIES = waresOf('mystery');
/** Who may be offered which of them, by their places from 1: the server draws among those. */
export function mysteryConditions(place: number): ConditionList {
  const { conditions, until } = MYSTERIES[place - 1]!;
  return until ? [...conditions, ...belowLevel(until)] : conditions;
}

/** Six gifts, and all of them together. */
const DAILY = idsOf('daily');

export const shops = [
  table('CFG_StoreItem', (Object.keys(SHOPS) as (keyof typeof SHOPS)[]).flatMap(shelf), 'id', 'idx'),
  table(
    'CFG_MysticShop',
    MYSTERIES.map(({ name, gives, price, limit }, i) => ({
      id: 1,
      idx: i + 1,
      name,
      awards: gives,
      consumes: price,
      limit,
    })),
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
    seckill_rmb: DAILY.slice(0, -1),
    seckill_once: DAILY.at(-1)!,
    seckill_orign: DAILY.slice(0, -1).reduce((sum, id) => sum + yuanOf(id), 0),
  }),
  ...offers,
  ...privileges,
];
