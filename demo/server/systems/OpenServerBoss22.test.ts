/*
 * Checks when the chest of the opening days pays and whom, with a clock that the tests move by
 * hand. One helper builds the world, starts the feast by a chat command and places two players;
 * the tests then let time pass and compare how often each was paid.
 */
import { expect, test } from 'vitest';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { LAUNCH_CHEST } from '../../tables/world/monsters';
import { propertyOf } from '../hero/body';
import { ask, testPlayer } from '../testPlayer';
import { VILLAGE } from '../world/Scene';
import { Spot } from '../world/Spot';
import { TICK_MS, World } from '../world/World';

const FOREST = 2;

/** Two in a forest where the chest opens after 20, 70 and 120 seconds: one beside it, the other far away. */
function launch() {
  // Six minutes before ten, so that the 421 seconds of the first test pass a full hour.
  let now = 9.9 * 3_600_000;
  const world = new World(() => now);
  const heard: [string, Readonly<Record<string, unknown>>][] = [];
  const [near, far] = [testPlayer(world, (...message) => heard.push(message)), testPlayer(world)];
  const last = (name: string) => heard.findLast(([one]) => one === name)?.[1];
  const scene = world.scene(FOREST)!;
  const chests = () => [...scene.bodies.values()].filter((one) => one instanceof Spot && one.kind.id === LAUNCH_CHEST);

  // Also of none he is told: appointments are looked through by it.
  expect(last('s_open_server_boss_2')).toEqual({ open: false });
  // Two minutes with a pause of 50 seconds: 120 % 50 = 20, so it opens at 20, 70 and 120.
  ask(near, 'c_send_chat_msg_1', { text: '@launch 2 50' });
  expect([last('s_open_server_boss_2'), chests().length]).toEqual([{ open: true }, 1]);
  const place = chests()[0]!.place(now);
  world.travel(near, scene, place);
  world.travel(far, scene, scene.arriveAt());
  const rich = () => [near, far].map(({ actor }) => propertyOf(actor, Prop.Doamin));
  const before = rich();
  return {
    ...{ heard, last, chests },
    /** How many times each was paid by then. */
    after(seconds: number): number[] {
      for (const end = now + 1000 * seconds; now < end; now += TICK_MS) world.tick();
      // The gain since the start, with 100 for each opening.
      return rich().map((own, i) => (own - before[i]!) / 100);
    },
    goTo(isForest: boolean): void {
      // Both go to the chest's own place here, so in the forest both are within reach.
      for (const player of [near, far]) world.travel(player, world.scene(isForest ? FOREST : VILLAGE)!, place);
    },
  };
}

test('the chest of the opening days opens by the clock for those beside it, and every hour sets the clocks', () => {
  const { after, last, heard, chests } = launch();
  expect(after(21)).toEqual([1, 0]);
  // Also at the very end.
  expect(after(400)).toEqual([3, 0]);
  expect([last('s_open_server_boss_2'), chests().length]).toEqual([{ open: false }, 0]);
  expect(heard.filter(([name]) => name === 's_sync_server_time_2').length).toBe(2); // on entering, and at ten
});

test('who comes after it has opened gets nothing, also if nobody was there', () => {
  const { after, goTo, chests } = launch();
  goTo(false);
  // The openings at 20 and 70 pass without them. They are back at 75, find nothing until 115, and
  // get the last one at 120.
  after(75);
  goTo(true);
  expect(after(40)).toEqual([0, 0]);
  expect(after(10)).toEqual([1, 1]);
  goTo(false);
  // This leads to second 205, past the 180 at which the chest is taken away.
  after(80);
  goTo(true);
  expect([after(1), chests().length]).toEqual([[1, 1], 0]);
});
