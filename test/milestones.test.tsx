/*
 * Puts a strip of reward boxes into the booted client's UI layer and checks how far its bar is
 * filled, how far it is scrolled and where the boxes stand.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { Milestones } from '#kit';
import { App } from '../src/App';
import { instantiate, prefab } from '../src/engine/prefab/prefab';
import { Logger } from '../src/framework/log/Logger';
import { Milestones as Strip } from '../src/game/modules/commonComp/rewards/Milestones';
import { boot } from './boot';

beforeAll(async () => {
  Logger.setTags(0);
  vi.spyOn(console, 'log').mockImplementation(() => {});
  await boot();
});

test('boxes stand a step apart over a bar that scrolls to the last one that was reached', () => {
  const node = instantiate(prefab(<Milestones width={300} step={100} />));
  const strip = App.gameScene!.UILayer.addChild(node).getComponent(Strip)!;
  // The bar fills evenly between boxes. With goals 5 and 10 the value 7.5 lies half a step before
  // the end: (232 - 50) / 232 = 0.784.
  const show = (count: number, value: number): readonly number[] => {
    strip.show(
      [5, 10, 20, 40].slice(0, count).map((goal) => ({ goal, state: 'later' })),
      value,
    );
    // `|| 0` turns -0 into 0, since `toEqual` tells the two apart.
    return [strip.bar.value, -strip.track.offset.x, strip.strip.x].map(
      (number) => Math.round(number * 1000) / 1000 || 0,
    );
  };
  // Of 232, within 261 of 300.
  expect([show(2, 0), show(2, 7.5), show(2, 50)]).toEqual([
    [0, 0, 19.5],
    [0.784, 0, 19.5],
    [1, 0, 19.5],
  ]);
  // Of 432, with 161 out of sight.
  expect([show(4, 4), show(4, 15), show(4, 40)]).toEqual([
    [0.244, 0, 0],
    [0.653, 150, 0],
    [1, 161, 0],
  ]);
  expect(strip.boxes.map((box) => box.node.parent!.parent!.x)).toEqual([100, 200, 300, 400]);
});
