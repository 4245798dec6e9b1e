/*
 * Plays whole runs of the abyss and its realm through the page's requests, and a duel broken off
 * by a lost connection. A traveller is a player in a world of his own whose clock moves only when
 * a test waits; he keeps the latest status and all tips that he hears. The tests fight waves, open
 * chests, sort the bags, and leave in different ways. They then check what he brings home, what it
 * pays and how much of his daily time it took.
 */
import { expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { BagType } from '../../../src/game/modules/boxBag/model/grid';
import { weaponId } from '../../tables/items/weapons';
import { propertyOf } from '../hero/body';
import { type Found, foundIn } from '../hero/boxThings';
import { arm } from '../hero/bullets';
import { isFinished } from '../hero/deeds';
import { rowOf } from '../hero/records';
import { ask, reload, testPlayer } from '../testPlayer';
import { Chest } from '../world/Chest';
import { Duel } from '../world/Duel';
import { journeyOf } from '../world/journeys';
import { Monster } from '../world/Monster';
import { World } from '../world/World';
import { emptyBags, fillChest } from './boxBags';
import { runOf } from './runs';
import { jump } from './Task8';

const { ADT_AbyssRecord } = gameProto.enum_def.ActorDataType;
const { FIGHT, SAFE, TEMP } = BagType;

function traveller(level = 30) {
  let now = 1000;
  const world = new World(() => now);
  let status: Readonly<Record<string, unknown>> = {};
  const tips: unknown[] = [];
  // The status is replaced whole by each message, so a new object means that a new message came.
  const player = testPlayer(world, (name, fields) => {
    if (name === 's_abyss_fuben_status_7') status = fields;
    if (name === 's_tipmsg_with_str_2' && fields.type) tips.push(fields.str);
  });
  const { hero, actor } = player;
  jump(player, 22);
  hero.change({ [Prop.CREATURE_LEVEL]: level });
  const wait = (seconds: number): void => {
    // Ten ticks of 100 ms make a second, so whatever is due on the way happens in its turn.
    for (let i = 0; i < seconds * 10; i++) {
      now += 100;
      world.tick();
    }
  };
  const all = <Kind>(kind: new (...values: never[]) => Kind): Kind[] =>
    [...hero.scene!.bodies.values()].filter((body): body is never => body instanceof kind);
  // Status and money are handed out as functions, since a test that takes them apart at its start
  // would otherwise keep the first value.
  return {
    ...{ player, actor, hero, world, wait, all, tips },
    status: () => status,
    money: () => propertyOf(actor, Prop.AbyssMoney),
    slay: () => all(Monster).forEach((one) => one.health && hero.scene!.hurt(one, 1e9, hero)),
    goTo: (chest: Chest) => hero.put(chest.line.to),
    enter: (type: number, floor = 1) => ask(player, 'c_abyss_enter_1', { type, level: floor, rate: 1 }),
  };
}
type Traveller = ReturnType<typeof traveller>;

/** All monsters of a wave, and its chest. */
function clearWave({ slay, wait, all, goTo, player, status }: Traveller): void {
  // One round may not be enough, as further monsters can appear; the bound keeps a wave that never
  // ends from hanging the test.
  for (let i = 0; i < 20 && !status().can_get_award; i++) {
    slay();
    wait(1);
  }
  goTo(all(Chest)[0]!);
  ask(player, 'c_abyss_get_level_award_6');
}

/** More than his bags hold. */
const CROWNS = Array(60).fill({ id: 2108, quality: 1 });
const CROWN = 6;

test('the abyss comes wave by wave, lays its loot into his bags, and pays it once when he is out, also what found no room', () => {
  const one = traveller();
  const { player, actor, hero, wait, status, tips, enter, money } = one;
  const home = hero.scene;
  // Pins the luck for the first wave only, because the count of four things below depends on it.
  const luck = vi.spyOn(Math, 'random').mockReturnValue(0.5); // all that he finds at first fits
  enter(1);
  wait(4);
  expect(status()).toMatchObject({ cur_index: 1, is_over: false });
  clearWave(one);
  luck.mockRestore();
  const found = [FIGHT, SAFE].flatMap((bag) => foundIn(actor, bag));
  expect([found.length, foundIn(actor, TEMP)]).toEqual([4, []]);
  // The things in the bags that have a slot are the ones he carries as weapons, in the same order.
  expect([...hero.slots.values()].map(({ id }) => id)).toEqual(found.filter(({ slot }) => slot).map(({ id }) => id));
  ask(player, 'c_abyss_item_move_4', { items: [{ to_bag: TEMP, series: { series: found[0]!.series }, bag_idx: 1 }] });
  expect(foundIn(actor, TEMP)).toEqual([]); // nobody moves anything here
  ask(player, 'c_abyss_next_2');
  ask(player, 'c_abyss_next_2');
  // The first request leads to wave 2; the second comes before that wave is beaten and earns only
  // the tip.
  expect([status().cur_index, tips]).toEqual([2, ['这一波还没打完']]);
  clearWave(one);
  ask(player, 'c_abyss_next_2');
  clearWave(one);
  expect(status()).toMatchObject({ cur_index: 3, is_over: true, is_win: true, is_settled: false });
  // What he found himself goes away first, so that the sum below comes from the crowns alone: 60
  // times 6 is 360.
  emptyBags(actor);
  fillChest(actor, 3, CROWNS);
  ask(player, 'c_abyss_settled_7', { id: 3 }, 2); // whatever his page thinks
  expect(money()).toBe(CROWNS.length * CROWN);
  ask(player, 'c_abyss_leave_3');
  // Still the same sum after leaving: being settled has paid him, and the way out must not do it
  // again.
  expect([money(), hero.scene, hero.slots.size, isFinished(actor, 1122)]).toEqual([
    CROWNS.length * CROWN,
    home,
    0,
    true,
  ]);
  expect(rowOf(actor, ADT_AbyssRecord, 1, 1)!.val).toBeGreaterThan(0);
  // What the clear itself gives is there once.
  const take = () => ask(player, 'c_abyss_get_pass_award_8', { type: 0, level: 1, fb_type: 1 });
  // The first claim shows an award, the second gets no answer at all.
  expect([take().includes('s_common_show_awards_7'), take()]).toEqual([true, []]);
});

test('the realm is over when its bar is full; its chests are opened from near by, once', () => {
  const { player, actor, hero, world, wait, slay, all, goTo, status, enter } = traveller();
  enter(2);
  const [near, far] = all(Chest);
  goTo(near!);
  ask(player, 'c_abyss_save_box_open_9', { idx: near!.index }, 2);
  ask(player, 'c_abyss_save_box_open_9', { idx: far!.index });
  // All five things come from the near chest: asking for the far one from here, and for the near
  // one again, adds nothing.
  expect(foundIn(actor, TEMP).map(({ box }) => box)).toEqual(Array(5).fill(near!.index));
  expect(hero.canBeHurt(world.clock())).toBe(false); // while he sorts
  for (let i = 0; i < 10 && !status().is_over; i++) {
    slay();
    wait(7);
  }
  // The power binds first, so a chest with index 2 gives 4 + 1 = 5.
  expect(status()).toMatchObject({ is_win: true, box_flag: 2 ** near!.index + 1 });
  // At a closed chest he hears of his victory once more, and the way out keeps away from it.
  const told = [near!, far!, far!].map((chest) => {
    const before = status();
    goTo(chest);
    wait(2);
    return status() !== before;
  });
  expect(told).toEqual([false, true, false]);
  // Watched from here on, so that only what the settlement changes is seen.
  const change = vi.spyOn(hero, 'change');
  ask(player, 'c_abyss_settled_7');
  // With the cells that an advertisement opens, his page measures the bags, which the floor has widened.
  const room = { [Prop.AbyssFightGridAdd]: 0, [Prop.AbyssSafeGridAdd]: 0 };
  expect(change).toHaveBeenCalledWith({ [Prop.AbyssLevel]: 1, ...room });
  // What he has left in an open chest comes along, as far as it fits.
  expect([SAFE, FIGHT].flatMap((bag) => foundIn(actor, bag))).toHaveLength(5);
});

/** The plainest gun of the abyss, and its shot. */
const [GUN, SHOT] = [209, 141];
const [SWING, FIERY, FROSTY] = [101, 3, 5];
test('whoever sorts his bags is spared, and so are the others by the weapons that float beside him', () => {
  const one = traveller();
  const { player, actor, hero, world, wait, all, enter } = one;
  enter(2);
  wait(4);
  carry(one);
  const foe = all(Monster)[0]!;
  // Keeps the monster from acting, so that nothing but the strikes and the sorting decides the
  // result.
  foe.think = () => {};
  /** Whether it hurts; `grid` is 0 for the weapon in his hand. */
  const strikes = (grid: number): boolean => {
    // Filled up before each strike, so that any loss is due to this one and the monster lives on
    // for the next.
    foe.health = 1e6;
    if (grid) ask(player, 'c_use_mj_skill_6', { grid, skill_id: SHOT });
    else ask(player, 'c_start_use_skill_2', { skill_id: SWING });
    const skill_id = grid ? SHOT : SWING;
    ask(player, 'c_damage_entity_3', { handle: foe.handle, skill_id, range_idx: 10 * skill_id + 1, grid });
    return foe.health < 1e6;
  };
  const isSpared = (): boolean => !hero.canBeHurt(world.clock());
  /** A crown, to and fro. */
  const isSparedWhenSorting = (): boolean => {
    // The crown lies at 0 or 1, and 1 - x is the other place. The new place is checked too, since
    // being spared says nothing if the move was refused.
    const [{ series, x }] = foundIn(actor, SAFE) as [Found];
    ask(player, 'c_abyss_item_move_4', { items: [{ to_bag: SAFE, series: { series }, x: 1 - x, y: 0 }] });
    expect(foundIn(actor, SAFE)[0]!.x).toBe(1 - x);
    return isSpared();
  };
  hero.put(foe.place(world.clock()));
  arm(player, 3, { id: GUN, series: { time: 1, series: 1, server: 1 } });
  // The order within the list is the course of events: the floating gun hurts, he sorts and is
  // spared, and while that lasts the gun does nothing.
  expect([strikes(3), isSparedWhenSorting(), strikes(3)]).toEqual([true, true, false]);
  // A strike by hand ends the truce. Sorting right after it doesn't spare him, and so the floating
  // gun hurts again.
  expect([strikes(0), isSparedWhenSorting(), strikes(3)]).toEqual([true, false, true]);
  wait(11);
  hero.change({ [Prop.CREATURE_HP]: 1e6 });
  // A request that moves nothing brings no protection; only the real move after it does.
  ask(player, 'c_abyss_item_move_4');
  expect([isSpared(), isSparedWhenSorting()]).toEqual([false, true]);

  // Between two steps nobody sorts.
  const { x, y } = hero.lastEnd;
  // A step just taken counts as walking for a while: 1.5 seconds later sorting still doesn't spare
  // him, after another second it does.
  hero.step({ x, y }, { x: x + 20, y }, world.clock());
  wait(1.5);
  expect(isSparedWhenSorting()).toBe(false);
  wait(1);
  expect(isSparedWhenSorting()).toBe(true);
});

test.each([
  ['abyss', 1, FIERY],
  ['realm', 2, FROSTY],
])('a weapon of the element that the monsters of the %s fear strikes them harder', (_, kind, grade) => {
  const { player, hero, wait, all, enter, world } = traveller();
  enter(kind);
  wait(4);
  const [foe] = all(Monster);
  // With the same luck for both strikes, the weapon is all that differs between them.
  const luck = vi.spyOn(Math, 'random').mockReturnValue(0.5);
  const strikeWith = (weapon: number): number => {
    // Starts from the same health each time, so that the difference is the harm of one strike.
    foe!.health = 1e6;
    hero.put(foe!.place(world.clock()));
    hero.change({ [Prop.CREATURE_WeaponId]: weaponId(1, weapon) });
    ask(player, 'c_start_use_skill_2', { skill_id: SWING });
    ask(player, 'c_damage_entity_3', { handle: foe!.handle, skill_id: SWING, range_idx: 10 * SWING + 1 });
    return 1e6 - foe!.health;
  };
  const share = strikeWith(grade) / strikeWith(1);
  luck.mockRestore();
  // One digit of precision lets the share lie within 0.05 of 1.2, which leaves room for rounding
  // of the harm.
  expect(share).toBeCloseTo(1.2, 1);
});

/** One valuable thing in each bag. */
function carry({ player, actor }: Traveller): void {
  fillChest(actor, 1, [
    { id: 2107, quality: 1 },
    { id: 2108, quality: 1 },
  ]);
  // Relies on the things lying there in the order in which the chest was filled: the mask first,
  // then the crown.
  const [mask, crown] = foundIn(actor, TEMP);
  ask(player, 'c_abyss_item_move_4', {
    items: [
      { to_bag: FIGHT, series: { series: mask!.series }, x: 0, y: 0 },
      { to_bag: SAFE, series: { series: crown!.series }, x: 0, y: 0 },
    ],
  });
}

test.each<[end: string, act: (one: Traveller) => void]>([
  ['he gives up', ({ player }) => ask(player, 'c_abyss_leave_3')],
  [
    'he falls',
    ({ player, actor, hero, world }) => {
      hero.hurt(1e9, '', world.clock());
      // The mask still lies in the bag after his fall, so the move is refused for coming too late
      // and not for want of a thing.
      const series = foundIn(actor, FIGHT)[0]!.series;
      ask(player, 'c_abyss_item_move_4', { items: [{ to_bag: SAFE, series: { series }, x: 1, y: 0 }] }); // too late
      ask(player, 'c_apply_relive_1', { type: 3 });
      ask(player, 'c_abyss_settled_7', { id: 3 }, 2);
      ask(player, 'c_abyss_leave_3');
    },
  ],
  [
    'his time is over',
    ({ player, wait, hero }) => {
      hero.scene!.later(0, () => {});
      // One second more than the 1200 that a run can last.
      wait(1201);
      ask(player, 'c_abyss_settled_7', { id: 2 });
      ask(player, 'c_abyss_leave_3');
    },
  ],
  ['his connection is lost', ({ player, wait }) => void reload(reload(player, () => wait(61)))],
])('what lies in the safe box comes home, and nothing else, when %s', (_, act) => {
  const one = traveller();
  one.enter(2);
  carry(one);
  expect([FIGHT, SAFE].map((bag) => foundIn(one.actor, bag).length)).toEqual([1, 1]);
  act(one);
  // The crown alone is worth 6. Both bags are empty at the end, and the mask has paid nothing.
  expect([one.money(), foundIn(one.actor, FIGHT), foundIn(one.actor, SAFE)]).toEqual([6, [], []]);
  expect(runOf(one.player)).toBe(null);
});

test('what a run took yesterday is no time of today, however long the machine slept in the middle of it', () => {
  // Only the date is faked. The world keeps its own clock, so hours can pass on the calendar
  // without a tick, as if the machine slept.
  vi.useFakeTimers({ toFake: ['Date'] });
  const { player, actor, wait, enter } = traveller();
  const pass = (hours: number): unknown => vi.setSystemTime(Date.now() + hours * 3_600_000);
  const used = (): number => propertyOf(actor, Prop.AbyssUseTime);
  vi.setSystemTime(new Date().setHours(20, 0, 0, 0));
  enter(1);
  // He plays 18 minutes from eight in the evening; twelve hours later it is 8:18 of the next day,
  // and the new day starts with nothing used.
  pass(0.3);
  const back = reload(player, () => {
    wait(61);
    pass(12);
  });
  expect(used()).toBe(0);

  ask(back, 'c_abyss_enter_1', { type: 1, level: 1, rate: 1 });
  pass(8);
  ask(back, 'c_abyss_settled_7', { id: 2 });
  // Eight hours pass within one day, but a run counts for no more than its 1200 seconds.
  expect(used()).toBe(1200);
  vi.useRealTimers();
});

test('whoever lost his connection in a duel hears how it ended, once', () => {
  const { player, hero, world, wait, tips } = traveller();
  // Leaves, enters again and waits long enough for the tip to be told.
  const comeBack = (): void => {
    player.reach('leave');
    player.reach('enter');
    wait(6);
  };
  const duel = (): void => {
    const fight = new Duel(world.clock, hero, testPlayer().actor, 90, vi.fn());
    player.server.world.sendOut(player, fight);
  };
  duel();
  // He comes back twice, but the result is told only the first time.
  comeBack();
  comeBack();
  expect(tips).toEqual(['连线中断，刚才的对决算输了']);

  // Also if that was on the other server, and his page begins anew at home.
  const { client, server } = player;
  // The other server shares the clock but has a world of its own, and no crossServer, which marks
  // it as the far side.
  const cross = { ...server, world: new World(world.clock, journeyOf), crossServer: null };
  Object.assign(server, { crossServer: cross });
  player.reach('leave');
  // Changing the server between leaving and entering is what moves him across.
  Object.assign(client, { server: cross });
  player.reach('enter');
  duel();
  player.reach('leave');
  // The other world stops while he is gone, and the result must still reach him at home.
  cross.world.stop();
  Object.assign(client, { server });
  player.reach('enter');
  wait(6);
  // Exactly one more tip, with the same words as the first.
  expect(tips.slice(1)).toEqual([tips[0]]);
});
