/*
 * Plays the client's bags against the demo server's in one process and checks that both hold the
 * same things at the same places. What the client asks waits in `requests` and what the server
 * says waits in `answers`; `pass` lets through as many of each as a test wants, which imitates
 * delay. Both sides may therefore differ for a while, and are compared only after first all
 * requests and then all answers have gone through. The later tests go on with the player and the
 * bags that the first one leaves, with both queues drained.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { type ClientMessages, serverMessages } from '#proto';
import { packer } from '../demo/server/hero/boxLoot';
import { foundIn } from '../demo/server/hero/boxThings';
import type { Player } from '../demo/server/hero/Player';
import { emptyBags, fillChest, tellBags } from '../demo/server/systems/boxBags';
import { enterRun } from '../demo/server/systems/runs';
import { jump } from '../demo/server/systems/Task8';
import { ask, testPlayer } from '../demo/server/testPlayer';
import { App } from '../src/App';
import { CFG_PropId_Const as Prop } from '../src/config/newCfg/core/CFG_PropId_Const';
import { UserController } from '../src/game/control/UserController';
import { BoxBagMgr } from '../src/game/modules/boxBag/model/BoxBagMgr';
import { letGo, planDrop } from '../src/game/modules/boxBag/model/drop';
import { BagType, toServer } from '../src/game/modules/boxBag/model/grid';
import { receiveAbyss } from '../src/game/modules/boxBag/model/receiveAbyss';
import { Abyss100 } from '../src/game/net/protocol/Abyss100';
import { VoHero } from '../src/game/unit/VoHero';
import { boot } from './boot';

const { TEMP, FIGHT, SAFE } = BagType;
const ALL = [TEMP, FIGHT, SAFE] as const;
const CHESTS = [1, 2, 3] as const;

/** The same luck each time. */
let seed = 13;
/**
 * Gives a whole number from 0 to `below` - 1. From 13 the next seed is 627523, so `luck(40)` would
 * be 3. The product stays below 2^53 and is exact. All draws share the seed, so one more call
 * anywhere changes every later step.
 */
const luck = (below: number): number => {
  seed = (seed * 48271) % 2147483647;
  return seed % below;
};
/**
 * An empty list gives undefined despite the type: `luck(0)` is NaN, and nothing lies at that
 * index. The long test counts on this when there is no item or no twin.
 */
const pick = <One>(list: readonly One[]): One => list[luck(list.length)]!;

type Answer = readonly [name: string, message: object];
/**
 * Both queues are first in, first out. An answer is stored as data, a request as a function that
 * has yet to run.
 */
const answers: Answer[] = [];
const requests: (() => void)[] = [];
let player: Player;
/** So many are there. */
let things = 0;
const bags = BoxBagMgr.instance;

beforeAll(async () => {
  await boot();
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const types = new Map([...serverMessages.values()].map((type) => [type.name, type]));
  player = testPlayer(undefined, (name, fields) => {
    const type = types.get(name)!;
    if ('new_item' in fields && fields.new_item) things--; // two have become one
    // Encoding and decoding gives the client a message as it would come over the wire, fixed at
    // the moment of sending and sharing no object with the server.
    answers.push([name, type.decode(type.encode(fields as never).finish())]);
  });
  jump(player, 30);
  // Both sides get the same numbers, as the client plans its drops by its own copy.
  const numbers = { [Prop.CREATURE_LEVEL]: 70, [Prop.AbyssLevel]: 6, [Prop.AbyssFightGridAdd]: 4 };
  player.hero.change(numbers);
  for (const [id, value] of Object.entries(numbers)) App.acModel!.setPropValue(Number(id), value);
  expect(enterRun(player, 2, 3)).toBe(true);
  player.hero.change({ [Prop.AbyssFightGridAdd]: 4 });
  // Only queues the request; the server hears of it when `pass` runs the function.
  const send = <Name extends keyof ClientMessages>(name: Name, fields: object): void =>
    void requests.push(() => ask(player, name, fields as never));
  vi.spyOn(Abyss100, 'itemMove').mockImplementation((items) => send('c_abyss_item_move_4', { items }));
  vi.spyOn(Abyss100, 'itemMerge').mockImplementation((to_bag, to, from_bag, from, x, y, bag_idx) => {
    // The series is the middle part of a thing's key: `0|900|1` gives 900.
    const series = (key: string) => ({ series: Number(key.split('|')[1]) });
    send('c_abyss_item_merge_5', {
      ...{ to_bag, from_bag, x, y, bag_idx },
      to_series: series(to),
      from_series: series(from),
    });
  });
});

const receivers = receiveAbyss() as Readonly<Record<string, ((message: never) => void) | undefined>>;
/** So many requests arrive, and so many answers. */
function pass(asked: number, told: number): void {
  // `splice` takes the oldest ones out before the loop starts, so what is queued meanwhile waits
  // for the next call. Infinity takes all there are.
  for (const request of requests.splice(0, asked)) request();
  for (const [name, message] of answers.splice(0, told)) receivers[name]?.(message as never);
}

/**
 * Brings the client's things into the rows that `theirs` makes of the server's: series, id, grade,
 * slot and place, sorted by series because the order within a bag doesn't matter.
 */
const own = () =>
  ALL.map((bag) =>
    bags
      .getBagItems(bag)
      .map(({ id, abyssItemId, grade, idx, takeIndex, shape, at }) => {
        // A thing in a chest is compared by the chest's number alone; elsewhere its cell is
        // converted to the server's coordinates first.
        const where = bag === TEMP ? idx : toServer(shape, at!, bags.getBoard(bag).rows);
        return [Number(id.split('|')[1]), abyssItemId, grade, takeIndex, where];
      })
      .sort(([a], [b]) => Number(a) - Number(b)),
  );
const theirs = () =>
  ALL.map((bag) =>
    foundIn(player.actor, bag)
      .map(({ series, id, quality, slot, box, x, y }) => [series, id, quality, slot, bag === TEMP ? box : { x, y }])
      .sort(([a], [b]) => Number(a) - Number(b)),
  );

test('whatever the player does, and however late the server is, both know the same in the end', () => {
  const pack = packer(6);
  const counts = { placed: 0, merged: 0, refused: 0, sorted: 0 };
  for (let i = 0; i < 10_000; i++) {
    // Each round of 250 steps starts with fresh chests. `things` drops as soon as the server
    // reports a merge, before the client hears of it, so the server's count can be checked with
    // answers still waiting.
    if (i % 250 === 0) {
      pass(Infinity, 0);
      expect(
        ALL.flatMap((bag) => foundIn(player.actor, bag)),
        `after ${i}`,
      ).toHaveLength(things);
      expect(foundIn(player.actor, TEMP).filter(({ box }) => !box)).toEqual([]); // nobody would see it again
      emptyBags(player.actor);
      for (const chest of CHESTS) fillChest(player.actor, chest, pack(8));
      things = 3 * 8;
      pass(0, Infinity);
    }
    bags.curBoxIdx = pick([0, ...CHESTS]); // or the bags alone
    const item = pick(ALL.flatMap((bag) => bags.getBagItems(bag, bags.curBoxIdx)));
    if (luck(40) === 0) {
      bags.autoTempBagToFightAndSafeBag();
      counts.sorted++;
    } else if (item) {
      bags.startDrag(item, item.bagType);
      const bag = pick(ALL);
      // One try in three aims at a thing it could merge with. If there is none, the random place
      // below is used.
      const twin = luck(3) === 0 ? pick(bags.findCombinableItems(item)) : undefined;
      // Rows run from -1 to 4 and columns from -1 to 8, so some drops miss the board.
      const at = twin?.at ?? { row: luck(6) - 1, col: luck(10) - 1 };
      const target = twin?.bagType ?? bag;
      const drop = planDrop(bags, item, target, at);
      if (!bags.curBoxIdx && drop.kind === 'place') expect(bags.getConflictingItems(item, at, target)).toEqual([]);
      if (letGo(bags, item, target, at, drop)) counts[drop.kind === 'merge' ? 'merged' : 'placed']++;
      else counts.refused++;
      bags.endDrag();
    }
    // Now and then the server hears nonsense, or is silent for a while.
    if (luck(50) === 0 && item)
      Abyss100.itemMove([bags.moveOf(item, item.bagType, FIGHT, { row: luck(9), col: luck(14) })]);
    // In one step of three up to 3 requests and up to 8 answers get through. The rest pile up, and
    // the client goes on with old knowledge.
    if (luck(3) === 0) pass(luck(4), luck(9));
    if (luck(100) === 0) {
      pass(Infinity, 0);
      pass(0, Infinity);
      expect(own(), `after ${i}`).toEqual(theirs());
    }
  }
  pass(Infinity, 0);
  pass(0, Infinity);
  expect(own()).toEqual(theirs());
  expect(ALL.flatMap((bag) => bags.getBagItems(bag))).toHaveLength(things);
}, 30_000);

test('what lies in no bag, or floats at no place, is left alone', () => {
  const item = bags.getBagItems(TEMP)[0]!;
  const series = { series: Number(item.id.split('|')[1]) };
  // There is no bag 9, so the client can't carry out this move although the server calls it
  // successful.
  const move = { series, to_bag: 9, take_idx: 9, bag_idx: 9, x: -1, y: -1 };
  receivers.s_abyss_item_move_4!({ items: [{ move_result: true, items: move }] } as never);
  expect(bags.getItem(item.id)).toBe(item);
  const hero = new VoHero();
  // Clearing a slot that doesn't exist must not leave an entry behind.
  for (const slot of [-1, 0, 7]) hero.updateSingleMulWeaponData(slot, null, 0);
  expect(hero.mulWeaponData.size).toBe(0);
});

test('weapons of a run that was settled without the hero float beside him no more', () => {
  const hero = new VoHero();
  // The receivers look for the main hero here, so the weapons they report reach this one.
  vi.spyOn(UserController.getInstance().heroInfo, 'getMainHero').mockReturnValue(hero);
  emptyBags(player.actor);
  fillChest(player.actor, 1, packer(6)(8));
  pass(0, Infinity);
  bags.curBoxIdx = 1;
  bags.autoTempBagToFightAndSafeBag();
  pass(Infinity, 0);
  tellBags(player.actor);
  pass(0, Infinity);
  // Without weapons at this point the last check would pass for nothing.
  expect(hero.getMulWeaponKeys()).not.toEqual([]);
  emptyBags(player.actor);
  pass(0, Infinity);
  expect(hero.getMulWeaponKeys()).toEqual([]);
});
