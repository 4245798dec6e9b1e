/*
 * Plays tweens on the shared stage in frames of 10 ms and compares the fields they moved, the
 * calls they made and their order. Each test gets a cleared stage with one new node. Easing curves
 * are checked directly, without a tween, and the list at the end is only for the type checker.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { guard } from '../guard';
import { Node } from '../node/Node';
import { stage } from '../node/Stage';
import { type Ease, easings } from './easing';
import { stopTweens, tween } from './Tween';

const run = (seconds: number): void => {
  // Without rounding, a product a hair too large, such as 0.07 * 100, would add a frame.
  for (let i = 0; i < Math.round(seconds * 100); i++) stage.step(0.01);
};

let node: Node;
beforeEach(() => {
  stage.clear();
  node = stage.root.addChild(new Node('n'));
});

test('what takes no time has happened when start returns, and the rest follows on the dot', () => {
  const done = vi.fn();
  const moves = tween(node)
    .set({ x: 10 })
    .to(0, { y: 5 })
    .to(0.1, { x: 110 }, 'quadOut')
    .by(0.1, { x: -10, opacity: -255 })
    .call(done)
    .start();
  expect([node.x, node.y]).toEqual([10, 5]);
  run(0.05);
  // Half of the time is 0.75 of the way with `quadOut`: 10 + 100 * 0.75 = 85.
  expect(node.x).toBeCloseTo(85);
  run(0.1);
  expect([Math.round(node.x), node.opacity, done.mock.calls.length]).toEqual([105, 127.5, 0]);
  run(0.05);
  expect([node.x, node.opacity, done.mock.calls.length, moves.isRunning]).toEqual([100, 0, 1, false]);
});

test('steps run in turn, at once, again and for ever', () => {
  const log: string[] = [];
  const target = { value: 0, other: 0 };
  tween(target)
    .parallel(
      (steps) => steps.to(0.1, { value: 1 }).call(() => log.push('short')),
      (steps) => steps.to(0.2, { other: 1 }).call(() => log.push('long')),
    )
    .repeat(2, (steps) => steps.by(0.1, { value: 1 }).call(() => log.push('again')))
    .forever((steps) => steps.sequence((once) => once.call(() => log.push('ever'))))
    .start();
  run(0.4);
  // 0.2 s for the longer branch and twice 0.1 s for the rounds use up the 0.4 s. The endless part
  // still begins in that last frame, hence one `ever`.
  expect([log.join(), Math.round(target.value), target.other]).toEqual(['short,long,again,again,ever', 3, 1]);
  run(0.02);
  stopTweens(target);
  run(0.1);
  expect(log.slice(4)).toEqual(['ever', 'ever', 'ever']);
});

test('it waits for its node, and ends silently with it', () => {
  const done = vi.fn();
  tween(node).to(0.1, { x: 10 }).call(done).start();
  node.active = false;
  run(0.2);
  expect(node.x).toBe(0);
  node.active = true;
  // The 0.2 s of waiting don't count, so this is the first half of the way.
  run(0.05);
  node.destroy();
  run(0.2);
  expect(node.x).toBeCloseTo(5);
  expect(done).not.toHaveBeenCalled();
});

test('a call may stop or start its own tween, and one that throws stops nobody', () => {
  const report = vi.spyOn(guard, 'report').mockImplementation(() => {});
  const after = vi.fn();
  const stopped = tween(node)
    .call(() => stopped.stop())
    .call(after);
  // Not chained to the declaration: the first call runs within `start()`, when `stopped` must
  // already have its value.
  stopped.start();
  let rounds = 0;
  const round = tween(node)
    .delay(0.1)
    .call(() => ++rounds < 3 && round.start());
  round.start();
  tween(node)
    .call(() => {
      throw new Error('oops');
    })
    .set({ y: 7 })
    .start();
  run(1);
  expect([after.mock.calls.length, rounds, node.y, report.mock.calls.length]).toEqual([0, 3, 7, 1]);
});

test('colours change by channel', () => {
  tween(node).to(0.1, { color: 0xff0001 }).start();
  run(0.05);
  // Halfway, green is 127.5 and blue 128, both 0x80 after rounding, while red stays.
  expect(node.color).toBe(0xff8080);
});

test.each(Object.entries(easings))('%s begins at 0 and ends at 1', (name, curve) => {
  expect([curve(0), curve(1)]).toEqual([expect.closeTo(0), expect.closeTo(1)]);
  // At a quarter `quadIn` has 0.0625, `quadInOut` 0.125 and `quadOut` 0.4375; `linear` has exactly
  // 0.25, which doesn't count as slow.
  const slowStart = curve(0.25) < 0.25;
  expect(slowStart).toBe(/In(Out)?$/.test(name as Ease));
});

/** Never called: `tsc` fails if one of these compiles. */
export const mistakes = () => [
  // @ts-expect-error a misspelt field
  tween(node).to(1, { opacty: 0 }),
  // @ts-expect-error a text isn't a number
  tween(node).to(1, { name: 0 }),
  // @ts-expect-error no such easing
  tween(node).to(1, { x: 0 }, 'bounce'),
];
