/*
 * Tries out what a hero owns and what happens to him: paying, gaining, coming back to life,
 * leaving and returning. Most tests take a `testPlayer`, act on it directly and read the result
 * from the actor's properties, bags and rows. The last one starts a real server and lets a bot
 * play on it, to show that a system put into the list gets requests and moments without further
 * wiring.
 */
import { expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import type { CostList } from '../../../src/config/struct/cells';
import { Bot } from '../../Bot';
import { collectibles } from '../../tables/growth/collectibles';
import { THING } from '../../tables/items/things';
import { weaponId } from '../../tables/items/weapons';
import { rowsOf } from '../../tables/table';
import { boundDiamonds, coins, diamonds, item, some } from '../../tables/words';
import { keep } from '../accounts/Accounts';
import { startServer } from '../startServer';
import { systems } from '../systems';
import { ALWAYS, type GameSystem, isAlive, system } from '../systems/system';
import { ask, testPlayer } from '../testPlayer';
import { bagOf } from './bags';
import { propertyOf } from './body';
import { gain, pay } from './goods';
import { rowsOfKind, setRow } from './records';

const { BagType } = gameProto.enum_def;
const POTION = item(THING.redPotion);

// The last column is what is left of coins, diamonds, bound diamonds and potions, out of 100, 5, 4
// and 30. A refused payment must leave all four untouched, even if part of the price could be met.
// For 7 bound diamonds he gives his 4 and then 3 others, which leaves 2 and 0.
test.each<[string, CostList, number, boolean, readonly number[]]>([
  ['coins', [coins(10)], 10, true, [0, 5, 4, 30]],
  ['too many coins', [coins(10)], 11, false, [100, 5, 4, 30]],
  ['less than none', [coins(10)], -1, false, [100, 5, 4, 30]],
  ['two prices that only one of them would meet', [coins(60), coins(60)], 1, false, [100, 5, 4, 30]],
  ['things and money', [item(THING.redPotion, 30), coins(1)], 1, true, [99, 5, 4, 0]],
  ['things, but not the money', [POTION, coins(101)], 1, false, [100, 5, 4, 30]],
  ['bound diamonds, and others for the rest', [boundDiamonds(7)], 1, true, [100, 2, 0, 30]],
  ['more diamonds than there are after that', [diamonds(4), boundDiamonds(6)], 1, false, [100, 5, 4, 30]],
])('he pays %s', (_, price, times, isPaid, left) => {
  const player = testPlayer();
  const { actor } = player;
  player.gain([coins(100), diamonds(5), boundDiamonds(4), POTION]);
  player.gain([POTION], 29);
  expect(player.pay(price, times)).toBe(isPaid);
  const money = [Prop.Coin, Prop.Doamin, Prop.BindDomain].map((kind) => propertyOf(actor, kind));
  expect([...money, bagOf(player.actor, BagType.enBag_Other).reduce((sum, { count }) => sum + count, 0)]).toEqual(left);
});

test('rewards lie where their kind belongs, on piles as high as they may be', () => {
  const player = testPlayer();
  // Twice 90 potions are 180: one full pile of 99 and another of 81. Weapons don't pile up, so two
  // of them take two places.
  player.gain([item(weaponId(1, 2)), item(THING.redPotion, 90)], 2);
  const piles = [BagType.enBag_Weapon, BagType.enBag_Other].map((bag) =>
    bagOf(player.actor, bag).map(({ count }) => count),
  );
  expect(piles).toEqual([
    [1, 1],
    [99, 81],
  ]);
  expect(() => player.gain([{ type: Prop.DropLib, id: 1, count: 1 }])).toThrow('1001');
});

test('a hero whom nobody plays gains and pays as one who plays', () => {
  const { ADT_HeroList, ADT_CollectionData } = gameProto.enum_def.ActorDataType;
  const collectible = { type: Prop.Collection, id: rowsOf(collectibles, 'CFG_CollectionItems')[0]!.id, count: 2 };
  const rewards = [some(Prop.AwardExp, 1e6), coins(100), POTION, item(weaponId(1, 2)), collectible];
  const NUMBERS = [
    Prop.CREATURE_LEVEL,
    Prop.ACTOR_Exp,
    Prop.Coin,
    Prop.CREATURE_HP,
    Prop.CREATURE_ATTACK,
    Prop.CurBattle,
  ];
  // Both heroes go through the same steps, and all that differs is whether the account has a
  // client.
  const heroes = [true, false].map((isThere) => {
    const { actor } = testPlayer();
    if (!isThere) actor.account.client = null;
    gain(actor, rewards, 3);
    const isPaid = pay(actor, [coins(50), POTION], 2);
    setRow(actor, ADT_HeroList, 2, 0, { lv: 1 });
    const numbers = NUMBERS.map((number) => propertyOf(actor, number));
    const piles = [BagType.enBag_Weapon, BagType.enBag_Other].flatMap((bag) => bagOf(actor, bag));
    const rows = [ADT_HeroList, ADT_CollectionData].flatMap((kind) => rowsOfKind(actor, kind));
    return {
      isPaid,
      numbers,
      things: piles.map(({ id, count }) => [id, count]),
      rows,
      deeds: actor.memory.get('deeds'),
    };
  });
  // Three times the rewards, less twice the price: three weapons stay, and 3 − 2 = 1 potion.
  expect(heroes[0]).toMatchObject({
    isPaid: true,
    things: [...Array(3).fill([weaponId(1, 2), 1]), [THING.redPotion, 1]],
  });
  // Makes sure that the experience has really raised the level, or two heroes who gained nothing
  // would also be equal.
  expect(heroes[0]!.numbers[0]).toBeGreaterThan(10);
  expect(heroes[1]).toEqual(heroes[0]);
});

test('he comes back on the spot for nothing a few times, then for more and more', () => {
  const player = testPlayer();
  const { actor, hero } = player;
  player.gain([boundDiamonds(30)]);
  const revive = () => {
    hero.hurt(1e6, '', 0);
    ask(player, 'c_apply_relive_1', { type: 2 });
    return hero.isDead ? 'dead' : propertyOf(actor, Prop.BindDomain);
  };
  // Three times for nothing, then for 10 and for 20, which uses up the 30. The sixth time he can't
  // pay and stays dead.
  expect([1, 2, 3, 4, 5, 6].map(revive)).toEqual([30, 30, 30, 20, 0, 'dead']);
});

test('who comes back on the same day has been here, and on the next one he begins anew', () => {
  // Only the date is faked, so timers run on as usual. It begins at noon, for the last absence has
  // to cross midnight.
  vi.useFakeTimers({ now: new Date(2026, 5, 1, 12), toFake: ['Date'] });
  const player = testPlayer();
  // He plays for a minute, stays away for so many hours and enters again; the result is what
  // counts as played on that day.
  const comeBack = (hours: number): number => {
    vi.setSystemTime(Date.now() + 60_000);
    player.reach('leave');
    vi.setSystemTime(Date.now() + hours * 3_600_000);
    player.reach('enter');
    player.server.world.stop();
    return propertyOf(player.actor, Prop.ToDayOnlineSecond);
  };
  // Hours away don't count: after two visits it's 2 × 60 = 120 seconds. The third absence lasts
  // from 14:03 to 02:03, so the new day begins at 0.
  expect([propertyOf(player.actor, Prop.ToDayOnlineSecond), comeBack(1), comeBack(1), comeBack(12)]).toEqual([
    0, 60, 120, 0,
  ]);
  vi.useRealTimers();
});

test('a new part of the game needs a line in the list', async () => {
  const heard: unknown[] = [];
  const shelfOf = keep('shelf', () => ({ bought: 0, colour: 'red' }));
  const shop = system(
    4,
    ALWAYS,
    { c_use_godmoney_buy_item_6: ({ actor }, { rmb_id }) => void heard.push((shelfOf(actor).bought += rmb_id)) },
    {
      check: isAlive,
      // A copy, because buying changes the same object later: the first entry would otherwise show
      // 5 instead of 3.
      enter: ({ actor }) => heard.push({ ...shelfOf(actor) }),
      arrive: ({ hero }) => heard.push(`scene ${hero.scene!.id}`),
      leave: () => heard.push('gone'),
    },
  );
  (systems as GameSystem[]).unshift(shop); // before the part that really answers it
  const { apiUrl, accounts, stop } = await startServer();
  (await Bot.enter(apiUrl, 'ada')).leave();
  // The first visit must be over before the memory is replaced below. It leaves three entries in
  // `heard`, which `slice(3)` skips at the end.
  await expect.poll(() => heard).toContain('gone');
  const { actors } = accounts.find('ada')!;
  // `colour` is missing here, and has to come back from the defaults given to `keep`.
  actors[0]!.memory.set('shelf', { bought: 3 }); // as an older version saved it
  const bot = await Bot.enter(apiUrl, 'ada');
  const buy = () => bot.say(gameProto.c_use_godmoney_buy_item_6, { rmb_id: 2 });
  // The answer to a heartbeat shows that what the bot sent before has arrived, so it serves as a
  // point to wait for.
  const beat = () => bot.answer(gameProto.s_heartbeat_10, () => bot.say(gameProto.c_heartbeat_2));
  const { hero } = accounts.find('ada')!.client!.player!;
  buy();
  hero.change({ [Prop.QuestId]: 59 }); // every gate is open to her
  bot.say(gameProto.c_teleport_4, { tpid: 3 });
  // Without this wait she might be dead before her first purchase and the teleport are dealt with.
  await beat();
  hero.hurt(1e6, '', 0);
  // `isAlive` stops this one: the first purchase made 3 + 2 = 5, and a 7 must not appear.
  buy();
  await beat();
  expect(heard.slice(3)).toEqual([{ bought: 3, colour: 'red' }, 'scene 1', 5, 'scene 3']);
  await stop();
});
