import { expect, onTestFinished, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { accountOf, CAST } from '../../residents/cast';
import { relicId } from '../../tables/items/armour';
import { Accounts, type Actor } from '../accounts/Accounts';
import type { Store } from '../accounts/Store';
import { serverSeconds } from '../clock';
import { bagOf, type Item, type Series } from '../hero/bags';
import {
  BUY_OUT,
  bid,
  bring,
  closeDue,
  fetchTrades,
  findOffer,
  type Listing,
  listingsOf,
  offer,
  offerAgain,
  offersIn,
  takeBack,
  tradesOf,
  worthOf,
} from '../hero/market';
import type { Player } from '../hero/Player';
import { ask, testPlayer } from '../testPlayer';

const { enBag_Relic } = gameProto.enum_def.BagType;
const { itRelic1 } = gameProto.enum_def.ItemType;
const RICH = 50_000;
const RELIC = { id: relicId(itRelic1, 0), count: 1, quality: 5, strong: 11, attr: [], refined_exp: 2 };
const LOOK = { name: 'L', sex: 1, job: 1, icon: 1 };

/** Remembers what was written as a disk does: later changes don't count. */
function memory(): Store {
  const disk = new Map<unknown, unknown>();
  return {
    read: () => structuredClone([...disk.values()]),
    save: (id: unknown, record: unknown) => disk.set(id, structuredClone(record)),
  } as unknown as Store;
}

test('whatever people do at once, and whenever the server falls, nothing is lost and nothing comes of nothing', () => {
  const store = memory();
  let accounts = new Accounts(store);
  const names = ['ada', 'bob', accountOf(CAST.find(({ temper }) => temper === 'joker')!)];
  const treasurer = accountOf(CAST.find(({ temper }) => temper === 'trader')!);
  for (const name of [...names, treasurer]) {
    const hero = accounts.createActor(accounts.login(name)!, 1, LOOK);
    for (const money of [Prop.StarCoin, Prop.Doamin]) hero.properties.set(money, RICH);
    for (let n = 0; n < 6; n++) bring(hero, RELIC);
    accounts.save(hero.account);
  }
  /** Coins, diamonds and things, wherever they lie. */
  const wealth = (): readonly number[] => {
    const trades = accounts.actors.flatMap((actor) => tradesOf(actor).list.filter(({ isFetched }) => !isFetched));
    const bids = offersIn(accounts).filter(({ listing }) => listing.leader);
    const money = [Prop.StarCoin, Prop.Doamin].map((kind) =>
      [
        ...accounts.actors.map(({ properties }) => properties.get(kind) ?? 0),
        ...bids.map(({ listing }) => (listing.money === kind ? listing.price : 0)),
        ...trades.map((trade) => (trade.money === kind && !trade.item ? trade.price : 0)),
      ].reduce((sum, one) => sum + one, 0),
    );
    const things = accounts.actors.flatMap((actor) => bagOf(actor, enBag_Relic)).length;
    return [...money, things + offersIn(accounts).length + trades.filter(({ item }) => item).length];
  };

  const pick = <One>(list: readonly One[]): One | undefined => list[Math.floor(Math.random() * list.length)];
  const spot = (from: readonly Item[]): Series | null => pick(from)?.series ?? null;
  const terms = () => {
    const currency = Math.floor(2 * Math.random());
    const usual = worthOf({ ...RELIC, series: { time: 0, series: 0, server: 0 } })[currency]!;
    const start = Math.floor(usual * (0.2 + 2 * Math.random()));
    return { currency, start, final: Math.floor(Math.max(start, usual) * (0.9 + Math.random())) };
  };
  const deeds = {
    offer: (who: Actor) => offer(who, spot(bagOf(who, enBag_Relic)), terms()),
    again: (who: Actor) => offerAgain(who, spot(listingsOf(who).map(({ item }) => item)), terms()),
    back: (who: Actor) => takeBack(who, spot(listingsOf(who).map(({ item }) => item))),
    fetch: (who: Actor) => fetchTrades(who, Math.random() < 0.3 ? -1 : (pick(tradesOf(who).list)?.id ?? 0)),
    bid(who: Actor) {
      const found = pick(offersIn(accounts));
      const price = found && Math.floor(found.listing.price + Math.random() * found.listing.final * 0.3);
      return found ? bid(who, found, price!) : 'nothing there';
    },
    buy(who: Actor) {
      const found = pick(offersIn(accounts));
      return found ? bid(who, found, BUY_OUT) : 'nothing there';
    },
  };
  const done = new Set<string>();
  /** Only the tenth that a seller pays may go. */
  function act(run: () => unknown, priceOf: (listing: Listing) => number): void {
    const before = wealth();
    const offers = offersIn(accounts).map(({ listing }) => ({ ...listing }));
    run();
    const sold = offers.filter(({ item }) => !findOffer(accounts, item.series));
    const taxIn = (kind: Prop): number =>
      sold.reduce((sum, one) => sum + (one.money === kind ? Math.floor(priceOf(one) / 10) : 0), 0);
    const [coins, diamonds, things] = before;
    expect(wealth()).toEqual([coins! - taxIn(Prop.StarCoin), diamonds! - taxIn(Prop.Doamin), things]);
  }

  vi.useFakeTimers({ now: Date.now() });
  for (let n = 0; n < 10_000; n++) {
    const who = accounts.find(pick(names)!)!.actors[0]!;
    // His connection comes and goes.
    const change = (values: object): void => {
      for (const [kind, value] of Object.entries(values)) who.properties.set(Number(kind), value);
    };
    const player = { actor: who, send() {}, hero: { change } };
    who.account.client = (Math.random() < 0.5 ? { player } : null) as never;
    const kind = pick(Object.keys(deeds) as (keyof typeof deeds)[])!;
    const isSale = kind === 'bid' || kind === 'buy';
    act(
      () => deeds[kind](who) || done.add(kind),
      ({ final }) => (isSale ? final : 0),
    );
    if (n % 20 === 0) {
      vi.setSystemTime(Date.now() + 25 * 3_600_000);
      act(
        () => closeDue(accounts),
        ({ leader, price }) => (leader ? price : 0),
      );
    }
    if (n % 100) continue;
    const before = wealth();
    accounts = new Accounts(store);
    expect(wealth()).toEqual(before);
  }
  vi.useRealTimers();
  expect([...done].sort()).toEqual(Object.keys(deeds).sort());
}, 30_000);

test('what has ended while nobody was there is over soon after somebody comes, whatever is offered first', async () => {
  vi.useFakeTimers();
  const player = testPlayer();
  const { actor, client } = player;
  onTestFinished(() => {
    client.player = null;
    vi.useRealTimers();
  });
  const put = (since?: number): string => {
    const series = bring(actor, RELIC);
    const usual = worthOf({ ...RELIC, series })[0]!;
    return offer(actor, series, { currency: 0, start: usual, final: usual }, since);
  };
  client.player = null;
  put(serverSeconds() - 2 * 86_400);
  client.player = player;
  put();
  await vi.advanceTimersByTimeAsync(4000);
  expect(listingsOf(actor).map(({ isOver }) => isOver)).toEqual([true, false]);
});

test('a price that can not be has a clear word', () => {
  const words: unknown[] = [];
  const hear = (name: string, fields: Readonly<Record<string, unknown>>): void => {
    if (name === 's_tipmsg_with_str_2') words.push(fields.str);
  };
  const [seller, buyer] = [testPlayer(undefined, hear), testPlayer(undefined, hear)] as [Player, Player];
  const says = (act: () => unknown): unknown => {
    words.length = 0;
    act();
    return words.at(-1);
  };
  const series = bring(seller.actor, RELIC);
  const usual = worthOf({ ...RELIC, series })[0]!;
  const put = (initial_price: number, final_price: number) => () =>
    ask(seller, 'c_add_auction_22', { series, initial_price, final_price });
  const HIGHEST = 2 ** 31 - 1;
  expect([put(0, usual), put(usual, HIGHEST), put(-5, -1), put(2 * usual, usual)].map(says)).toEqual([
    `起拍价应在${Math.floor(usual * 0.3)}到${3 * usual}之间`,
    `一口价应在${usual}到${3 * usual}之间`,
    `起拍价应在${Math.floor(usual * 0.3)}到${3 * usual}之间`,
    '起拍价不能高于一口价',
  ]);
  expect(says(put(usual, 2 * usual))).toBeUndefined();

  const { item } = listingsOf(seller.actor)[0]!;
  const offerPrice = (price: number, who = buyer) =>
    says(() => ask(who, 'c_on_auction_21', { series: item.series, price }));
  expect(offerPrice(usual)).toBe('星币不足');
  buyer.actor.properties.set(Prop.StarCoin, RICH);
  expect([0, usual - 1, HIGHEST, -2].map((price) => offerPrice(price))).toEqual([
    `出价不得低于${usual}`,
    `出价不得低于${usual}`,
    '出价金额不得大于一口价',
    `出价不得低于${usual}`,
  ]);
  expect([usual, usual + 1].map((price) => offerPrice(price))).toEqual(['出价成功', '您的出价最高']);
  expect(offerPrice(BUY_OUT, seller)).toBe('不能竞拍自己的物品');
  const third = testPlayer(undefined, hear);
  third.actor.properties.set(Prop.StarCoin, RICH);
  const next = usual + Math.floor(0.2 * usual);
  expect([next - 1, next].map((price) => offerPrice(price, third))).toEqual([`出价不得低于${next}`, '出价成功']);
  expect(says(() => ask(seller, 'c_cancel_auction_23', { series: item.series }))).toBe('竞拍中物品无法下架');
  expect(offerPrice(BUY_OUT)).toBe('购买成功，请到“交易记录”领取');
  expect(offerPrice(BUY_OUT, third)).toBe('这件物品已经被买走或下架');
});
