/*
 * A hero on a chosen floor of the abyss lets time pass, and the tests check what he is owed for
 * it: by the lamp, by hosted play and by the fund. `wanderer` prepares him and freezes the date;
 * `later` moves it, and `count` asks the server to reckon before it reads the result. Properties
 * hold the running sums, so a test moves the clock, sends a message and then reads them.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { idle } from '../../tables/adventure/idle';
import { THING } from '../../tables/items/things';
import { rowsOf } from '../../tables/table';
import { item } from '../../tables/words';
import { bagOf, bagsOf, putInto } from '../hero/bags';
import { propertyOf } from '../hero/body';
import { owned, win } from '../hero/goods';
import { roomIn } from '../hero/piles';
import { setRow } from '../hero/records';
import { ask, testPlayer } from '../testPlayer';
import { jump } from './Task8';

const { ADT_AbyssRecord, ADT_RmbBuyRecord } = gameProto.enum_def.ActorDataType;
const { enBag_Hangup, enBag_Defence } = gameProto.enum_def.BagType;
/**
 * In seconds; `later` turns them into milliseconds.
 */
const HOUR = 3600;
const DAY = 24 * HOUR;
/**
 * Privilege n has bit n - 1 in the flag, so this is number 8.
 */
const MONTH_CARD = 2 ** 7;
const FIRST_FUND = 41;

afterEach(() => {
  vi.useRealTimers();
});

/**
 * The date is frozen before the player is made, so whatever he notes at the start has the same
 * time. The clock stays faked on return; `afterEach` gives the real one back.
 */
function wanderer(floor: number) {
  vi.useFakeTimers({ toFake: ['Date'] });
  const heard: [name: string, fields: Readonly<Record<string, unknown>>][] = [];
  const player = testPlayer(undefined, (name, fields) => heard.push([name, fields]));
  const { actor, hero } = player;
  jump(player, 30);
  hero.change({ [Prop.AbyssLevel]: floor });
  // The lamp is asked once here, so that its count begins at this moment.
  ask(player, 'c_get_hangup_data_18');
  const later = (seconds: number): void => void vi.setSystemTime(Date.now() + 1000 * seconds);
  // Gathering is reckoned when it is asked for, so the property would be out of date without this
  // message.
  const count = (): number => {
    ask(player, 'c_get_hangup_data_18');
    return propertyOf(actor, Prop.hangUpFinishCount);
  };
  return { player, actor, hero, heard, later, count };
}

test('the lamp gathers as long as it can, whatever clocks say, and is emptied once', () => {
  const { player, actor, hero, later, count } = wanderer(1);
  later(HOUR);
  expect(count()).toBe(HOUR);
  later(-2 * HOUR); // the server's clock was set back
  expect(count()).toBe(HOUR);
  later(3 * DAY);
  // Three days pass, but the lamp stops at 8 hours. With the card and floor 3 it goes on to 14.
  expect(count()).toBe(8 * HOUR);
  hero.change({ [Prop.AbyssLevel]: 3, [Prop.PrivilegeActiveFlag]: MONTH_CARD });
  later(3 * DAY);
  expect([count(), propertyOf(actor, Prop.hangUpTotalTime)]).toEqual([14 * HOUR, 14 * HOUR]);

  const owed = propertyOf(actor, Prop.hangUpCoin);
  const things = bagOf(actor, enBag_Hangup).reduce((sum, item) => sum + item.count, 0);
  const before = propertyOf(actor, Prop.Coin);
  expect([owed > 0, things > 0]).toEqual([true, true]);
  // Who has no room for it keeps it there.
  const room = roomIn(actor, enBag_Defence);
  // Each thing gets its own series number, so that they lie side by side and use up the bag.
  for (let i = 0; i < room; i++)
    putInto(actor, enBag_Defence, { series: { time: 0, series: 9000 + i, server: 1 }, id: 1232, count: 1 });
  ask(player, 'c_get_hangup_award_19');
  // Without room for the things the coins aren't paid either: the award comes as a whole or not at
  // all.
  expect(propertyOf(actor, Prop.Coin)).toBe(before);
  bagsOf(actor).bags.delete(enBag_Defence);
  // Three requests pay once, and the count starts again from 0.
  ask(player, 'c_get_hangup_award_19', {}, 3);
  expect(propertyOf(actor, Prop.Coin)).toBe(before + owed);
  expect([bagOf(actor, enBag_Hangup).length, count()]).toEqual([0, 0]);

  // Oil doubles it, and isn't wasted on a few minutes.
  player.gain([item(THING.doubleCard)]);
  // Each row gives the time to gather, the expected factor and the cards left. Half an hour leaves
  // the card alone, two hours use it and double the coins, and two more without a card pay
  // plainly.
  for (const [seconds, times, left] of [
    [HOUR / 2, 1, 1],
    [2 * HOUR, 2, 0],
    [2 * HOUR, 1, 0],
  ] as const) {
    later(seconds);
    count();
    const [coins, gathered] = [propertyOf(actor, Prop.Coin), propertyOf(actor, Prop.hangUpCoin)];
    ask(player, 'c_get_hangup_award_19');
    expect([propertyOf(actor, Prop.Coin), owned(actor, item(THING.doubleCard))]).toEqual([
      coins + times * gathered,
      left,
    ]);
  }
});

test.each(rowsOf(idle, 'CFG_HangUp'))('on floor $id the lamp gathers what its window says', ({ id, expAward }) => {
  const { actor, later, count } = wanderer(id);
  // The table gives experience per minute. After 3 hours, for example, 180 times that value must
  // be there, with nothing lost by asking every hour. Eight hours is as long as the lamp gathers
  // without the card.
  const hourly = 60 * expAward;
  for (let hours = 1; hours <= 8; hours++) {
    later(HOUR);
    count();
    expect(propertyOf(actor, Prop.hangUpExp)).toBe(hours * hourly);
  }
});

test('hosted play is for those who may, and tells what it has brought when it ends', () => {
  const { player, actor, hero, heard, later } = wanderer(1);
  const start = () => ask(player, 'c_abyss_start_hang_11', { level: 1, rate: 3 });
  setRow(actor, ADT_AbyssRecord, 1, 2, { val: 100 });
  expect(start()).toEqual([]);
  hero.change({ [Prop.PrivilegeActiveFlag]: 2 ** 6 + 2 ** 8 }); // by himself, and twice as fast
  start();
  expect(propertyOf(actor, Prop.abyssHangSettleRate)).toBe(1);
  // Winnings are added up, 5 + 15 = 20, while the 7 that come by `gain` stay out of the report.
  win(actor, [{ type: Prop.Coin, id: 0, count: 5 }]);
  win(actor, [{ type: Prop.Coin, id: 0, count: 15 }]);
  player.gain([{ type: Prop.Coin, id: 0, count: 7 }]); // from a letter
  later(90);
  // His page is gone, and comes back after a night.
  player.reach('leave');
  // The nine hours away don't count. The report has the 90 seconds before he left, comes once on
  // his return, and leaves nothing to stop.
  later(9 * HOUR);
  player.reach('enter');
  const told = heard.filter(([name]) => name === 's_abyss_hang_data_9').map(([, fields]) => fields);
  expect(told).toEqual([{ items: [{ type: Prop.Coin, id: 0, count: 20 }], time: 90 }]);
  expect(ask(player, 'c_abyss_stop_hang_12')).toEqual([]);
});

test('the fund gives each step of a lane once, as soon as its floor is cleared and the lane is his', () => {
  const { player, actor } = wanderer(2);
  const counters = () => [Prop.AbyssFund_1, Prop.AbyssFund_2, Prop.AbyssFund_3].map((one) => propertyOf(actor, one));
  const take = () => ask(player, 'c_get_abyss_fund_award_20').includes('s_common_show_awards_7');
  // Floor 2 is cleared, so one request gives both steps of the first lane. The other lanes aren't
  // his yet and stay at 0.
  expect([take(), take(), counters()]).toEqual([true, false, [2, 0, 0]]);
  // With the second lane bought, its two steps are paid at once, though the floors were cleared
  // earlier. The 80 are for this lane alone, as the first has nothing left to give.
  setRow(actor, ADT_RmbBuyRecord, FIRST_FUND, 0, { val: 1 });
  const before = propertyOf(actor, Prop.BindDomain);
  expect([take(), take(), counters()]).toEqual([true, false, [2, 2, 0]]);
  expect(propertyOf(actor, Prop.BindDomain)).toBe(before + 80);
});
