/*
 * Sends made-up fingers through the shared stage's touches and compares what the nodes under them
 * wrote to one log. Boxes write their name and the kind of each touch they hear; a swipe plays a
 * whole touch and then reads the log, which empties it. Stage and log outlive a test, so both are
 * cleared before each one, and a test that sends steps by hand must empty the log itself.
 */
import { beforeEach, expect, test } from 'vitest';
import { Mask } from '../components/Mask';
import { Lens } from '../node/Lens';
import { Node } from '../node/Node';
import { stage } from '../node/Stage';
import { listen, type Touch, type TouchKind } from './listen';
import { dispatch, placeIn } from './Touches';

const log: string[] = [];
const told = (): string => log.splice(0).join(', ');
const { root, touches } = stage;

/** A node of 100 × 100 that writes down its touches. */
function box(name: string, x: number, y: number, parent = root, react?: (touch: Touch) => void): Node {
  const node = parent.addChild(new Node(name));
  node.setSize(100, 100);
  node.setPosition(x, y);
  for (const kind of ['start', 'move', 'end', 'cancel'] as TouchKind[]) {
    listen(node, kind, (touch) => {
      log.push(`${name} ${kind}`);
      react?.(touch);
    });
  }
  return node;
}

/** A finger that goes down, moves and lifts: one place for each. */
function swipe(...places: readonly (readonly [x: number, y: number])[]): string {
  places.forEach(([x, y], i) => touches.send(i ? 'move' : 'start', 1, x, y));
  // The end repeats the last place, so a swipe of one place is a start and an end with no move.
  touches.send('end', 1, ...places.at(-1)!);
  return told();
}

beforeEach(() => {
  stage.clear();
  told();
});

test('the topmost node takes the touch and its parents hear of it; elsewhere the end is a cancel', () => {
  const below = box('below', 0, 0);
  box('top', 0, 0);
  box('child', 0, 0, below);
  expect(swipe([0, 0])).toBe('top start, top end');
  expect(swipe([0, 0], [300, 0])).toBe('top start, top move, top cancel');
  root.find('top')!.zIndex = -1;
  // `below` is found under the finger too, but takes no touch of its own: it already heard the
  // start on the way up from `child`, so it is logged once.
  expect(swipe([0, 0])).toBe('child start, below start, child end, below end');
});

test('a cancel tells whether the finger was lifted beside the node, or the touch was taken away', () => {
  const lifted: boolean[] = [];
  const node = root.addChild(new Node());
  node.setSize(100, 100);
  listen(node, 'cancel', (touch) => lifted.push(touch.lifted));
  for (const end of ['end', 'cancel'] as const) {
    touches.send('start', 1, 0, 0);
    touches.send(end, 1, 300, 0);
  }
  touches.send('start', 1, 0, 0);
  touches.take(1, root);
  // In order: lifted at 300, beside the node; cancelled from outside; taken by `take`, which sends
  // its cancel without `lifted`.
  expect(lifted).toEqual([true, false, false]);
});

test('a touch goes on when its node moves to another parent', () => {
  const node = box('a', 0, 0);
  const other = root.addChild(new Node());
  other.setPosition(500, 0);
  touches.send('start', 1, 0, 0);
  other.addChild(node);
  told();
  // The node now lies around 500, yet gets the move at 20: only an end is compared with the node's
  // box.
  touches.send('move', 1, 20, 0);
  touches.send('end', 1, 500, 0);
  expect(told()).toBe('a move, a end');
  expect(swipe([500, 0])).toBe('a start, a end'); // and it can be touched at its new place
});

test('masks cut touches; an inverted one lets them through its hole', () => {
  const button = box('button', 0, 0);
  const shade = root.addChild(new Node('shade'));
  shade.setSize(60, 60);
  const mask = shade.addComponent(Mask);
  const curtain = box('curtain', 0, 0, shade);
  // Far larger than its parent's mask of 60, so at 40 only the mask can keep the touch from it.
  curtain.setSize(1000, 1000);
  expect([swipe([0, 0]), swipe([40, 0])]).toEqual(['curtain start, curtain end', 'button start, button end']);
  mask.inverted = true;
  expect([swipe([0, 0]), swipe([40, 0])]).toEqual(['button start, button end', 'curtain start, curtain end']);
  expect(button.isValid).toBe(true);
});

test('listeners can stop a touch, let it through, take it over, and pass on a copy', () => {
  const list = box('list', 0, 0);
  box('row', 0, 0, list, (touch) => (touch.stopped = true));
  expect(swipe([0, 0])).toBe('row start, row end');

  // Hearing on the way down, the list acts before the row can stop the touch. It gets the end as
  // well, so the log is longer than the piece looked for.
  listen(list, 'move', (touch) => touch.touches.take(touch.id, list), { phase: 'down' });
  expect(swipe([0, 0], [10, 0])).toContain('row start, row cancel');

  box('glass', 0, 0, root, (touch) => (touch.through = true));
  expect(swipe([0, 0])).toBe('glass start, row start, glass end, row end');

  const far = box('far', 900, 0);
  // `far` hears this though the finger is at 300, because `dispatch` looks for no node at the
  // place. With a copy, a stop there would leave the relay's own touch running.
  box('relay', 300, 0, root, (touch) => dispatch({ ...touch }, far));
  expect(swipe([300, 0])).toBe('relay start, far start, relay end, far end');
});

test.each([0.75, 1, 1.2])(
  'at zoom %d, the map is touched where the camera shows it, and the interface stays',
  (zoom) => {
    const canvas = root.addChild(new Node('canvas'));
    canvas.setPosition(683, 384);
    const map = canvas.addChild(new Node('map'));
    map.setPosition(-683, -384);
    box('hero', 2000, 1500, map);
    box('chest', 2200, 1400, map);
    box('button', -500, 0, canvas);
    new Lens(map).look(2000 - 683, 1500 - 384, zoom);

    // The hero is in the middle of the window, the chest 200 to the right and 100 below. At zoom
    // 0.75 that makes 683 + 150 = 833 and 384 - 75 = 309.
    const chest = { x: 683 + 200 * zoom, y: 384 - 100 * zoom };
    const { x, y, scale } = map.view; // y points down
    expect(canvas.x + x + 2200 * scale.x).toBeCloseTo(chest.x);
    expect(canvas.y - y + 1400 * scale.y).toBeCloseTo(chest.y);
    expect(placeIn(map, { x: 683, y: 384 })).toEqual({ x: 2000, y: 1500 });
    expect(swipe([683, 384])).toBe('hero start, hero end');
    expect(swipe([chest.x, chest.y])).toBe('chest start, chest end');
    // The button hangs on the canvas beside the map, so no lens moves it: 683 - 500 = 183 at each
    // zoom.
    expect(swipe([183, 384])).toBe('button start, button end');
  },
);
