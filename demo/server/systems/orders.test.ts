/*
 * Tests what is sold to heroes and what it brings them: orders, month cards, daily offers, the
 * merchant's wares and privileges. An offer reaches a hero through payWithVouchers, grant or
 * deliver, and the tests then compare his purse with how often he has bought it. Where days
 * matter, the clock is faked and sleep leads the hero into a later one. What the clock and openOn
 * were set to would last into the next test, so afterEach puts both back.
 */
import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { THING } from '../../tables/items/things';
import { rowsOf } from '../../tables/table';
import { tables } from '../../tables/tables';
import { Accounts, type Actor } from '../accounts/Accounts';
import { openOn } from '../accounts/opening';
import { Store } from '../accounts/Store';
import { signSale, takeSale } from '../door/sales';
import { propertyOf } from '../hero/body';
import { boughtTimes, deliver, grant, hasOffer, payWithVouchers } from '../hero/orders';
import type { Player } from '../hero/Player';
import { hasPrivilege, privilegeValue } from '../hero/privilege';
import { ask, testPlayer } from '../testPlayer';

const DAY = 86_400_000;
const [PACK, FIRST_GIFT, MONTH_CARD, FIRST_DAILY, ALL_DAILY] = [1, 11, 21, 51, 57];
const { PT_OfflineAFKMaxTime, PT_FingerTeleport, PT_DayFreeAds } = gameProto.enum_def.PrivilegeType;

const numbers = (actor: Actor, ...ids: Prop[]): number[] => ids.map((id) => propertyOf(actor, id));
const purse = (actor: Actor): number[] => numbers(actor, Prop.Doamin, Prop.GoldMoney, Prop.AllRechargeCount);
afterEach(() => {
  vi.useRealTimers();
  openOn(undefined);
});

/** The machine's clock goes on, and the server learns of the new hour. */
function sleep(player: Player, days: number): void {
  // Time jumps in one go and the hour is announced once, however many days pass. What a new day
  // brings therefore has to follow from the clock and not from the number of calls.
  vi.setSystemTime(Date.now() + days * DAY);
  player.reach('hour');
}

test('whoever takes the money, an offer is delivered once for each payment', () => {
  const { actor } = testPlayer();
  expect(purse(actor)).toEqual([0, 30, 0]);
  // The pack costs 6 vouchers and brings 60, doubled this first time: 30 - 6 = 24 and 2 * 60 =
  // 120.
  payWithVouchers(actor, PACK);
  expect(purse(actor)).toEqual([120, 24, 6]); // the first pack comes twice
  grant(actor, PACK);
  // The grant and the first of these deliveries bring 60 each. The other two carry the same number
  // and do nothing. Neither way takes vouchers, so 24 remain.
  for (let i = 0; i < 3; i++) deliver(actor, PACK, 'channel-1');
  expect([...purse(actor), boughtTimes(actor, PACK)]).toEqual([240, 24, 18, 3]);

  // There is only one of it. Who has paid twice gets his money back.
  for (const number of ['channel-2', 'channel-3', 'channel-3']) deliver(actor, FIRST_GIFT, number);
  // The payment channel-2 brings the gift. The payment channel-3 comes too late and is returned as
  // 6 vouchers, 24 to 30, and its repetition returns nothing more.
  expect([...purse(actor), boughtTimes(actor, FIRST_GIFT)]).toEqual([300, 30, 24, 1]);
  // He has the gift already, so this takes nothing. All 30 vouchers go to offers 12 and 13, and
  // the two grants after them add nothing: 24 + 30 = 54.
  payWithVouchers(actor, FIRST_GIFT);
  payWithVouchers(actor, 12);
  payWithVouchers(actor, 13);
  grant(actor, 71);
  grant(actor, 99_999);
  expect(purse(actor)).toEqual([600, 0, 54]);
});

test('an order and its price are on the disk together, and a server that was killed knows its number', async () => {
  const folder = join(mkdtempSync(join(tmpdir(), 'orders-')), 'heroes');
  const look = { name: 'L', sex: 1, job: 1, icon: 1 };
  const first = await Store.open(folder);
  const accounts = new Accounts(first);
  const actor = accounts.createActor(accounts.login('ada')!, 1, look);
  actor.properties.set(Prop.GoldMoney, 6);
  payWithVouchers(actor, PACK);
  deliver(actor, PACK, 'channel-1');
  await first.close(); // nobody has saved the hero since

  const second = await Store.open(folder);
  const again = new Accounts(second).find('ada')!.actors[0]!;
  // The number was saved together with the goods, so its repetition after the restart leaves him
  // at 180 and two purchases.
  deliver(again, PACK, 'channel-1');
  expect([...purse(again), boughtTimes(again, PACK)]).toEqual([180, 0, 12, 2]);
  await second.close();
});

test('a channel is believed by its signature, and hears when the goods are safe', async () => {
  const { actor } = testPlayer();
  const { accounts } = actor.account;
  const tell = (goods: number, yuan: number, key = 'key') => {
    const sale = new URLSearchParams({ order: 'A1', role: `${actor.id}`, goods: `${goods}`, yuan: `${yuan}` });
    // The signature is made from the fields that are there at this moment, so it has to be added
    // last.
    sale.set('sign', signSale(sale, key));
    return takeSale(accounts, sale);
  };
  // Without a key in the environment even a sale with a matching signature is refused.
  expect(await tell(PACK, 6)).toBe('refused');
  vi.stubEnv('CHANNEL_KEY', 'key');
  // All four run at once under the same order number. The refused ones don't use the number up,
  // and both copies of the good sale hear ok although the goods come once, so a channel that
  // missed the first answer may simply ask again.
  const answers = [tell(PACK, 6, 'other'), tell(6, 6), tell(PACK, 6), tell(PACK, 6)];
  expect(await Promise.all(answers)).toEqual(['refused', 'refused', 'ok', 'ok']);
  expect(boughtTimes(actor, PACK)).toBe(1);
  vi.unstubAllEnvs();
});

test('a month card brings something every day until it ends', () => {
  vi.useFakeTimers({ now: new Date(2026, 4, 1, 12), toFake: ['Date'] });
  const player = testPlayer();
  const { actor } = player;
  const fetch = () => ask(player, 'c_get_month_card_reward_17', { id: 1 }).length > 0;
  const had = () => numbers(actor, Prop.Doamin, Prop.BindDomain);
  expect([fetch(), privilegeValue(actor, PT_OfflineAFKMaxTime)]).toEqual([false, 0]);
  grant(actor, MONTH_CARD);
  // The second card neither counts nor doubles the privilege. The card brings 300 once, and each
  // day's visit brings 100 of the bound kind.
  grant(actor, MONTH_CARD);
  expect([boughtTimes(actor, MONTH_CARD), privilegeValue(actor, PT_OfflineAFKMaxTime)]).toEqual([1, 14_400]);
  expect([fetch(), fetch(), had()]).toEqual([true, false, [300, 100]]);
  sleep(player, 1);
  expect([fetch(), had()]).toEqual([true, [300, 200]]);
  sleep(player, 29);
  expect([hasOffer(actor, MONTH_CARD), fetch(), privilegeValue(actor, PT_OfflineAFKMaxTime)]).toEqual([
    false,
    false,
    0,
  ]);
  grant(actor, MONTH_CARD);
  // The second card makes 300 into 600, but of all the days he missed only one reward arrives by
  // itself, 200 to 300.
  sleep(player, 30); // he never came for it
  expect([hasOffer(actor, MONTH_CARD), had()]).toEqual([false, [600, 300]]);
});

test('what was paid for before midnight comes by itself, and the new day begins at nothing', () => {
  vi.useFakeTimers({ now: new Date(2026, 4, 1, 23, 30), toFake: ['Date'] });
  openOn(undefined, 1);
  const player = testPlayer();
  const { actor } = player;
  const stones = () => tablesCount(player, THING.strengthenStone);
  const claim = (idx: number) => ask(player, 'c_get_seckill_gift_5', { idx }).length > 0;
  expect(claim(1)).toBe(false);
  grant(actor, FIRST_DAILY);
  grant(actor, ALL_DAILY); // for those who have none yet
  expect([boughtTimes(actor, ALL_DAILY), claim(1), claim(1), claim(7)]).toEqual([0, true, false, false]);
  const before = stones();
  grant(actor, FIRST_DAILY + 1);
  // Counted after the purchase, so the 80 below are what came overnight without a claim.
  const food = tablesCount(player, THING.petFood);
  sleep(player, 1);
  expect([tablesCount(player, THING.petFood) - food, stones() - before]).toEqual([80, 30]); // and what 12 yuan bring
  expect([boughtTimes(actor, FIRST_DAILY), ...numbers(actor, Prop.DailyTotalRecharge, Prop.SeckillGiftFlag)]).toEqual([
    0, 0, 0,
  ]);
  // Quicker than the stroke of midnight
  grant(actor, FIRST_DAILY);
  expect(claim(1)).toBe(true);
  // The date changes before the hour is announced, so the purchase itself has to begin the new
  // day, and the hour after it must not clear it again: the day's total is 6, neither 12 nor 0.
  vi.setSystemTime(Date.now() + DAY);
  grant(actor, FIRST_DAILY);
  player.reach('hour');
  expect([claim(1), propertyOf(actor, Prop.DailyTotalRecharge)]).toEqual([true, 6]);
  sleep(player, 1);

  // Nothing else was bought on this day, so the offer for all is allowed now. It opens the gifts 1
  // to 7, each of them once.
  grant(actor, ALL_DAILY);
  expect([1, 2, 3, 4, 5, 6, 7, 7].map(claim)).toEqual([...Array(7).fill(true), false]);
  const recharge = [1, 2, 3, 3, 4].map((id) => ask(player, 'c_daily_total_recharge_23', { id }).length > 0);
  expect(recharge).toEqual([true, true, true, false, false]);
});

test('the merchant sells each thing once, and nothing that he has just packed away', () => {
  vi.useFakeTimers({ now: new Date(2026, 4, 1, 12), toFake: ['Date'] });
  let list: readonly { readonly idx: number; readonly is_buy: boolean }[] = [];
  const player = testPlayer(undefined, (name, fields) => {
    if (name === 's_send_mystic_shop_1') list = fields.list as typeof list;
  });
  const { actor } = player;
  expect(list).toEqual([]);
  player.hero.change({ [Prop.QuestId]: 59, [Prop.BindStarCoin]: 1000, [Prop.BindDomain]: 25 });
  sleep(player, 1);
  expect(new Set(list.map(({ idx }) => idx)).size).toBe(9);
  // This idx is the position in the list, while the idx inside an entry is that of its row in
  // CFG_MysticShop, by which the price is found below.
  const buy = () => ask(player, 'c_buy_mystic_item_2', { idx: 0 });
  // Right after the wares have changed a purchase is refused and the list is sent again, so nobody
  // pays for something other than what he saw. Three seconds later it goes through.
  expect([buy(), propertyOf(actor, Prop.BindStarCoin)]).toEqual([
    ['s_tipmsg_with_str_2', 's_send_mystic_shop_1'],
    1000,
  ]);
  vi.setSystemTime(Date.now() + 3000);
  const { consumes } = rowsOf(tables, 'CFG_MysticShop').find(({ idx }) => idx === list[0]!.idx)!;
  buy();
  buy();
  expect([propertyOf(actor, Prop.BindStarCoin), list[0]!.is_buy]).toEqual([1000 - consumes[0]!.count, true]);
  const refresh = (is_ad: boolean) => ask(player, 'c_refresh_mystic_stop_3', { is_ad });
  // The refresh for an advertisement costs nothing. Of the two after it only one is paid, 25 to
  // 15.
  refresh(true);
  vi.setSystemTime(Date.now() + 1000);
  refresh(false);
  refresh(false); // a double tap
  expect([propertyOf(actor, Prop.BindDomain), list.some(({ is_buy }) => is_buy)]).toEqual([15, false]);
});

test('a privilege wakes with its card, and spares the first advertisement of a day', () => {
  const player = testPlayer();
  const { actor } = player;
  player.hero.change({ [Prop.SponsorFlag]: 0b1001, [Prop.QuestId]: 59 });
  player.reach('hour');
  expect([hasPrivilege(actor, PT_FingerTeleport), privilegeValue(actor, PT_DayFreeAds)]).toEqual([true, 1]);
  ask(player, 'c_refresh_mystic_stop_3', { is_ad: true });
  expect(propertyOf(actor, Prop.DayPrivilegeADSTimes)).toBe(1);
  player.hero.change({ [Prop.SponsorFlag]: 0 });
  player.reach('hour');
  expect(hasPrivilege(actor, PT_FingerTeleport)).toBe(false);
});

/**
 * Adds up all stacks of one thing over all bags, and gives 0 if there are none.
 */
function tablesCount({ actor }: Player, id: number): number {
  const { bags } = actor.memory.get('bags') as { bags: Map<number, { id: number; count: number }[]> };
  return [...bags.values()].flat().reduce((sum, one) => sum + (one.id === id ? one.count : 0), 0);
}
