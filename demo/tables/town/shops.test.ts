/*
 * Holds the finished tables against each other, to find what no single table shows: an offer sold
 * nowhere or twice, a gift without its discount, a price that its chest can't cover. Where a test
 * compares a filtered list with an empty one, a failure prints the very rows that broke the rule.
 */
import { execFileSync } from 'node:child_process';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { THING } from '../items/things';
import { rowsOf, rulesIn } from '../table';
import { tables } from '../tables';

const OFFERS = rowsOf(tables, 'CFG_StoreRmbItem');
/** Pages that list offers by themselves. */
const PAGES = [0, 10, 11, 12];
const SEVEN_DAYS = 3;

test('each paid offer is sold in one place, by the kind that its window pays for', () => {
  const daily = rulesIn(tables, 'CFG_StoreBase');
  const stalls = rowsOf(tables, 'CFG_LAD_PetGift').map(({ rmb }) => rmb);
  // Pairs of offer and expected type. An offer sold twice stands here twice and fails the
  // comparison.
  const sold = [
    ...rowsOf(tables, 'CFG_MonthCard').map(({ recharge_id }) => [recharge_id, 1]),
    ...rowsOf(tables, 'CFG_FirstPayGift').map(({ rmb }) => [rmb, 2]),
    ...rowsOf(tables, 'CFG_AbyssFund').map(({ rmb }) => [rmb, 4]),
    ...rowsOf(tables, 'CFG_OpenDayBuyGift').map(({ rmb }) => [rmb, 7]),
    ...rowsOf(tables, 'CFG_GrowUpFund').map(({ rmb }) => [rmb, 8]),
    ...[...daily.seckill_rmb, daily.seckill_once, ...stalls].map((id) => [id, 0]),
  ].filter(([id]) => id);
  // The daily and feast offers have type 0 too, but their pages 13 and 14 aren't in PAGES, so they
  // must be sold somewhere above.
  const unlisted = OFFERS.filter(({ type, subType }) => type !== SEVEN_DAYS && !PAGES.includes(subType));
  // Only `sold` is sorted here, so the offers themselves must come by rising id.
  expect(sold.sort(([a], [b]) => a! - b!)).toEqual(unlisted.map(({ id, type }) => [id, type]));
});

test('whatever is for sale has a name, and of gifts for diamonds only the free ones have no discount', () => {
  const wares = [
    ...rowsOf(tables, 'CFG_StoreItem'),
    ...rowsOf(tables, 'CFG_MysticShop').map((row) => ({ ...row, price: row.consumes, discount: '' })),
  ];
  // The two gift shops of the carnivals, launchGifts and physicsGifts in SHOPS.
  const gifts = wares.filter(({ id }) => id === 1004 || id === 1006);
  expect(wares.filter(({ name }) => !name)).toEqual([]);
  // Keeps rows where just one of the two is empty: a price of 50 without a discount, or a free
  // gift with one.
  expect(gifts.filter(({ price, discount }) => !price[0]!.count !== !discount)).toEqual([]);
});

test('a first recharge brings the hero who is shown with it', () => {
  const awards = rowsOf(tables, 'CFG_FirstPayGiftAwards');
  for (const { id, hero_id } of rowsOf(tables, 'CFG_FirstPayGift')) {
    const [price] = rowsOf(tables, 'CFG_HeroBaseConfig').find((hero) => hero.id === hero_id)!.consumes;
    // Any of the days may bring it, but type, id and count must all match the price.
    expect(awards.filter((row) => row.id === id).flatMap((row) => row.awards)).toContainEqual(price);
  }
});

test('one chest of soul steel wakes any soul gear', () => {
  const steel = rowsOf(tables, 'CFG_Item_Gift').find(({ id }) => id === THING.soulChest)!.reward;
  for (const { level_consumes } of rowsOf(tables, 'CFG_SoulGodEquipItems')) {
    expect(level_consumes[0]).toMatchObject({ type: steel.type, id: steel.id });
    // Only the first level is compared, as that is the one that wakes the gear.
    expect(level_consumes[0]!.count).toBeLessThanOrEqual(steel.count);
  }
});

test('a month of evenings in town finds no fault in its numbers', { timeout: 30_000 }, () => {
  const check = join(import.meta.dirname, '../../town/check.mjs');
  // The line break keeps "10 faults" from passing. A script that exits with an error throws before
  // this.
  expect(execFileSync(process.execPath, [check], { encoding: 'utf8' })).toMatch(/\n0 faults/);
});

test.each(['Ride', 'Pet', 'Treasure', 'Rune', 'Diamond', 'Artifact'] as const)(
  'in the feast %s only the lucky bag brings what it is known by',
  (theme) => {
    const { pray_awards, show_items } = rulesIn(tables, `CFG_LAD_${theme}Base`);
    const steps = rowsOf(tables, `CFG_LAD_${theme}PrayReach`).flatMap(({ awards }) => awards);
    const [sign] = pray_awards;
    // Counts don't matter here: the same thing in any number is a failure.
    expect([...show_items, ...steps].filter(({ type, id }) => type === sign!.type && id === sign!.id)).toEqual([]);
  },
);
