/*
 * Plays eight rounds of trading against the residents and checks the prices as percentages of what
 * worthOf gives. In each round a player offers three relics, 25 hours pass on a faked clock, and
 * the results are collected and cleared. The limits on sales and prices are checked after the last
 * round.
 */
import { expect, test, vi } from 'vitest';
import { Bot } from '../../Bot';
import { isResident, rule } from '../../residents/cast';
import { relicId } from '../../tables/items/armour';
import { bring, closeDue, listingsOf, offer, offersIn, takeBack, tradesOf, worthOf } from '../hero/market';
import { startServer } from '../startServer';
import type { Town } from './Town';

const DAYS = 8;
const MINUTES = 60;
const RELIC = { count: 1, quality: 5, attr: [], refined_exp: 0 };

test('residents fill the market, buy some of what a player offers, and sell dearer than they buy', async () => {
  const { apiUrl, town, home, accounts, stop } = await startServer({ residents: true });
  const { heard } = await Bot.enter(apiUrl, 'ada');
  // What they bring for him isn't news.
  expect(heard.filter((name) => name === 's_send_auction_item_20')).toHaveLength(1);
  const { actor } = [...home.clients][0]!.player!;
  vi.useFakeTimers({ toFake: ['Date'] });
  const wares = () => offersIn(accounts).filter(({ seller }) => isResident(seller));
  const shares: number[] = [];
  const paid: number[] = [];
  for (let day = 0; day < DAYS; day++) {
    for (let n = 0; n < 3; n++) {
      // Kinds run from 10 to 15 and strong from 11 to 17: on day 4 the third offer has kind 10 and
      // strong 17.
      const key = bring(actor, { ...RELIC, id: relicId(10 + ((n + day) % 6), 0), strong: 11 + ((day + n) % 7) });
      const usual = worthOf({ ...RELIC, id: relicId(10, 0), strong: 11, series: key })[n === 2 ? 1 : 0]!;
      expect(offer(actor, key, { currency: n === 2 ? 1 : 0, start: usual, final: 3 * usual })).toBe('');
    }
    // 1500 minutes in steps of 60 make 25 ticks of an hour, so each round reaches a new day.
    for (let minute = 0; minute < 25 * 60; minute += MINUTES) {
      vi.setSystemTime(Date.now() + MINUTES * 60_000);
      await (town as Town).tick(Date.now());
      await closeDue(accounts);
    }
    for (const { item } of listingsOf(actor)) takeBack(actor, item.series);
    for (const { listing } of wares())
      shares.push((100 * listing.price) / worthOf(listing.item)[listing.money === 2007 ? 1 : 0]!);
    for (const { about, price, money } of tradesOf(actor).list) {
      const item = { ...RELIC, ...about, series: { time: 0, series: 0, server: 0 } };
      paid.push((100 * price) / worthOf(item)[money === 2007 ? 1 : 0]!);
    }
    // Emptied so that the next round doesn't count these sales again.
    tradesOf(actor).list = [];
    expect(wares().length).toBe(rule('market')[0]);
  }
  vi.useRealTimers();
  await stop();
  expect(paid.length / DAYS).toBeGreaterThanOrEqual(1);
  expect(paid.length / DAYS).toBeLessThanOrEqual(3);
  // Both are percentages of worth. If they overlapped, a player could buy from residents and sell
  // to them at a profit.
  expect(Math.max(...paid)).toBeLessThan(Math.min(...shares));
  expect(Math.min(...shares)).toBeGreaterThanOrEqual(rule('market')[1]);
}, 30_000);
