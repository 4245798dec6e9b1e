import { expect, test } from 'vitest';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { LAUNCH_CHEST } from '../../tables/world/monsters';
import { propertyOf } from '../hero/body';
import { ask, testPlayer } from '../testPlayer';
import { Spot } from '../world/Spot';
import { TICK_MS, World } from '../world/World';

const FOREST = 2;

test('the chest of the opening days opens by the clock for those beside it, and every hour sets the clocks', () => {
  let now = 9.9 * 3_600_000;
  const world = new World(() => now);
  const heard: [string, Readonly<Record<string, unknown>>][] = [];
  const [near, far] = [testPlayer(world, (...message) => heard.push(message)), testPlayer(world)];
  const last = (name: string) => heard.findLast(([one]) => one === name)?.[1];
  const pass = (seconds: number): void => {
    for (const end = now + 1000 * seconds; now < end; now += TICK_MS) world.tick();
  };
  const scene = world.scene(FOREST)!;
  const chests = () => [...scene.bodies.values()].filter((one) => one instanceof Spot && one.kind.id === LAUNCH_CHEST);

  // Also of none he is told: appointments are looked through by it.
  expect(last('s_open_server_boss_2')).toEqual({ open: false });
  ask(near, 'c_send_chat_msg_1', { text: '@launch 2 50' });
  expect([last('s_open_server_boss_2'), chests().length]).toEqual([{ open: true }, 1]);
  world.travel(near, scene, chests()[0]!.place(now));
  world.travel(far, scene, scene.arriveAt());
  const rich = () => [near, far].map(({ actor }) => propertyOf(actor, Prop.Doamin));
  const [before] = rich();
  pass(21);
  expect(rich()).toEqual([before! + 100, before]);

  pass(400);
  // Also at the very end.
  expect(rich()).toEqual([before! + 300, before]);
  expect([last('s_open_server_boss_2'), chests().length]).toEqual([{ open: false }, 0]);
  expect(heard.filter(([name]) => name === 's_sync_server_time_2').length).toBe(2); // on entering, and at ten
});
