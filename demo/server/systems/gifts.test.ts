/*
 * Buys, earns and fetches gifts as a client would, and checks that nothing is paid twice or too
 * early. A request goes through ask, which returns the names of the replies; the tests look for
 * the message with the awards in them and then read the flags and purses of the actor. Purchases
 * are made by calling deliver directly. The opening day and the clock are shared by the tests, so
 * they are put back after each one.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { FIRST_CARD } from '../../tables/items/privilegeCards';
import { Accounts } from '../accounts/Accounts';
import { openOn } from '../accounts/opening';
import { survey } from '../door/surveys';
import { propertyOf } from '../hero/body';
import { deliver } from '../hero/orders';
import type { Player } from '../hero/Player';
import { isPrivilegeActive } from '../hero/privilege';
import { owns } from '../hero/wardrobe';
import { ask, testPlayer } from '../testPlayer';

const DAY = 86_400_000;
const [FIRST_GIFT, FIRST_WEEK, SAILING, MOUNT_PLAN] = [11, 23, 31, 61];
const SHOWN = 's_common_show_awards_7';

afterEach(() => {
  vi.useRealTimers();
  openOn(undefined);
});
const numbers = ({ actor }: Player, ...ids: Prop[]): number[] => ids.map((id) => propertyOf(actor, id));

test('a gift that was paid for is fetched once, and not before its day', () => {
  openOn(undefined, 2);
  const player = testPlayer();
  const first = (gift_idx: number, award_idx: number) =>
    ask(player, 'c_get_first_recharge_gift_6', { gift_idx, award_idx }).includes(SHOWN);
  const opening = (id: number) => ask(player, 'c_get_open_day_buy_gift_award_30', { id }).includes(SHOWN);
  expect([first(1, 1), opening(1)]).toEqual([false, false]);
  deliver(player.actor, FIRST_GIFT);
  deliver(player.actor, SAILING);
  // The calls run in this order, so the second one meets an award already fetched. Awards 1 and 2
  // are due, 3 is not yet, and the flag keeps one bit for each: 0b11.
  const asked = [first(1, 1), first(1, 1), first(1, 2), first(1, 3), first(1, 4), first(2, 1)];
  expect(asked).toEqual([true, false, true, false, false, false]);
  expect([opening(1), opening(1), opening(2), opening(-3)]).toEqual([true, false, false, false]);
  expect(numbers(player, Prop.FirstRechargeFlag1, Prop.OpenDayBuyGiftFlag)).toEqual([0b11, 1]);
});

test('a plan pays each share of the steps that are done, also those from before it was bought', () => {
  const player = testPlayer();
  // Sends the request twice and returns how much both purses grew in all, so a second tap that
  // paid again would show as a doubled sum.
  const fetch = (type = 1) => {
    const before = numbers(player, Prop.BindDomain, Prop.Doamin);
    ask(player, 'c_grow_up_award_35', { type }, 2);
    return numbers(player, Prop.BindDomain, Prop.Doamin).map((count, i) => count - before[i]!);
  };
  player.hero.change({ [Prop.growUpFundVal1]: 44 });
  expect([fetch(), fetch(), fetch(9)]).toEqual([
    [60, 0],
    [0, 0],
    [0, 0],
  ]);
  // Buying the plan brings the 250 of its own share for steps already done, but not the 60 fetched
  // before. The next step then pays both shares, 60 and 200.
  deliver(player.actor, MOUNT_PLAN);
  expect(fetch()).toEqual([0, 250]);
  player.hero.change({ [Prop.growUpFundVal1]: 45 });
  expect(fetch()).toEqual([60, 200]);
});

test('each day on which somebody comes counts once, and brings both rows when the lower one is his', () => {
  // Just Date is faked, so real timers go on running.
  vi.useFakeTimers({ now: new Date(2026, 4, 1, 22), toFake: ['Date'] });
  openOn(undefined, 1);
  const player = testPlayer();
  const come = (days: number) => {
    vi.setSystemTime(Date.now() + days * DAY);
    for (const moment of ['hour', 'enter'] as const) player.reach(moment);
  };
  const fetch = () => ask(player, 'c_get_seven_day_login_award_16').includes(SHOWN);
  const flags = () =>
    numbers(player, Prop.LoginDays, Prop.sevenDayLoginNum, Prop.sevenDayNomalAwardFlag, Prop.sevenDayExAwardFlag);
  expect([fetch(), fetch(), flags()]).toEqual([true, false, [1, 1, 0b1, 0]]);
  // Four days go by but he comes on two of them, which makes 3 with the first. Both moments of a
  // day count once, and one fetch then brings the second and third day together.
  come(3);
  come(1);
  expect([fetch(), flags()]).toEqual([true, [3, 3, 0b111, 0]]);
  deliver(player.actor, FIRST_WEEK);
  expect([fetch(), fetch(), flags()]).toEqual([true, false, [3, 3, 0b111, 0b111]]);
});

test('a card is used up once, and wakes what is written on it', () => {
  const player = testPlayer();
  const { actor } = player;
  const activate = (idx: number) => ask(player, 'c_sponsor_apply_22', { type: 0, idx }).includes(SHOWN);
  expect(activate(0)).toBe(false);
  player.gain([{ type: Prop.Item, id: FIRST_CARD, count: 2 }]);
  // The second try fails although another card is left: the flag is set already, and the card
  // isn't spent for nothing.
  expect([activate(0), activate(0), activate(1), activate(40)]).toEqual([true, false, false, false]);
  expect([...numbers(player, Prop.SponsorFlag, Prop.BindDomain), isPrivilegeActive(actor, 1), owns(actor, 41)]).toEqual(
    [1, 100, true, true],
  );
});

test('whoever answers a survey is thanked once, and the page is fooled by nobody', () => {
  const told: unknown[] = [];
  const player = testPlayer(undefined, (name, fields) => name === 's_survey_flag_24' && told.push(fields.flag));
  const { actor } = player;
  const open = (ext: unknown, more = '', id = 1) =>
    survey(actor.account.accounts, id, new URLSearchParams(`ext=${encodeURIComponent(`${ext}`)}${more}`)).html;
  const ext = JSON.stringify({ id: 1, srv: 1, aid: actor.id, x: '"><script>' });
  expect(open(ext, '&done=1')).toContain('<form>'); // he isn't asked yet
  player.hero.change({ [Prop.CREATURE_LEVEL]: 20 });
  expect(open(ext)).not.toContain('<script>');
  // The first answer is thanked, the same one again is not. Then null, which is valid JSON but no
  // object, and a broken text both have to end on the page for an unknown survey.
  expect(
    [open(ext, '&done=1'), open(ext, '&done=1'), open('null'), open('{')].map((html) => /<h1>(.*?)</.exec(html)![1]),
  ).toEqual([...['谢谢你！', '已经收到啦', '找不到这份问卷', '找不到这份问卷']]);
  expect([told, ...numbers(player, Prop.BindDomain)]).toEqual([[0, 1], 100]);
  expect(survey(actor.account.accounts, 1, new URLSearchParams({ ext }), '10.0.0.7').html).toContain('找不到');
  expect(survey(new Accounts(), 1, new URLSearchParams({ ext })).html).toContain('找不到');
});
