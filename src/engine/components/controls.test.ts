/*
 * Exercises the engine's controls on the real stage: arranging children, keeping distances,
 * scrolling, paging, toggling, sliding and blocking touches. The tests build small trees below the
 * shared root, send finger positions to the stage and advance it in frames of 0.02 s. They then
 * compare places and sizes, and the events which listeners wrote into one shared log. Reading that
 * log also empties it, so a check sees only what happened since the reading before it, and an
 * empty answer proves that nothing was told.
 */
import { beforeEach, expect, test } from 'vitest';
import { Node } from '../node/Node';
import { stage } from '../node/Stage';
import { listen } from '../touch/listen';
import { Layout } from './Layout';
import { PageView } from './PageView';
import { ProgressBar } from './ProgressBar';
import { ScrollView } from './ScrollView';
import { Slider } from './Slider';
import { Toggle } from './Toggle';
import { ToggleGroup } from './ToggleGroup';
import { TouchBlock } from './TouchBlock';
import { Widget } from './Widget';

const { root, touches } = stage;
const log: string[] = [];
const told = (): string => log.splice(0).join(', ');

function box(width: number, height: number, parent = root, name = ''): Node {
  const node = parent.addChild(new Node(name));
  node.setSize(width, height);
  return node;
}

/** Moves a finger from place to place, one a frame, and lifts it. */
function swipe(...places: readonly (readonly [x: number, y: number])[]): void {
  // The place with index 0 is sent as the start and the others as moves, so a swipe with a single
  // place is a tap.
  places.forEach(([x, y], i) => {
    touches.send(i ? 'move' : 'start', 1, x, y);
    stage.step(0.02);
  });
  // No frame follows the lift. An offset read right after a swipe is the one under the finger,
  // before any gliding.
  touches.send('end', 1, ...places.at(-1)!);
}

const run = (seconds: number): void => {
  for (let i = 0; i < seconds * 50; i++) stage.step(0.02);
};

beforeEach(() => {
  stage.clear();
  told();
});

// Layout

const places = (parent: Node): number[][] => parent.children.map(({ x, y }) => [x, y]);

test('rows, columns and grids place the active children', () => {
  const list = box(100, 60);
  const layout = list.addComponent(Layout);
  for (const width of [20, 30, 40, 60]) box(width, 10, list);
  list.children[3]!.active = false;
  // The padding runs top, right, bottom, left. The row begins at -50 + 4 = -46, so the child of
  // width 20 has its middle at -36 and the next one at -46 + 20 + 5 + 15 = -6.
  Object.assign(layout, { kind: 'row', gapX: 5, padding: [1, 2, 3, 4] });
  layout.updateLayout();
  expect(places(list).slice(0, 3)).toEqual([
    [-36, 0],
    [-6, 0],
    [34, 0],
  ]);
  // Counted from the other side, the row begins at 50 - 2 = 48, and the first child's middle lies
  // half its width further in, at 38.
  layout.leftward = true;
  layout.updateLayout();
  expect(places(list)[0]).toEqual([38, 0]);

  list.children[3]!.active = true;
  Object.assign(layout, { kind: 'grid', gapY: 10, leftward: false, resize: 'container' });
  layout.updateLayout();
  // 20, 30 | 40 | 60 wide: 94 are free, and 20 + 5 + 30 + 5 + 40 are too many
  expect(places(list).map(([x]) => x)).toEqual([-36, -6, -26, -16]);
  // Three lines of 10 and two gaps of 10 lie between the top padding of 1 and the bottom padding
  // of 3: 54 in all.
  expect(list.height).toBe(1 + 10 + 10 + 10 + 10 + 10 + 3);
  expect(list.children[0]!.y).toBe(list.height / 2 - 1 - 5);

  Object.assign(layout, { kind: 'column', resize: 'children', padding: [0, 0, 0, 0] });
  list.height = 110;
  layout.updateLayout();
  // Three gaps of 10 leave 80 of the 110 for four children, 20 each. The first middle is at 55 -
  // 10 = 45, and each next one is 30 lower.
  expect(list.children.map(({ height, y }) => [height, y])).toEqual([
    [20, 45],
    [20, 15],
    [20, -15],
    [20, -45],
  ]);
});

test('inner layouts act before outer ones, within the call, and old children take no part', () => {
  const outer = new Node();
  const layout = Object.assign(outer.addComponent(Layout), { resize: 'container' });
  const inner = outer.addChild(new Node());
  Object.assign(inner.addComponent(Layout), { resize: 'container' });
  box(10, 70, inner);
  // Nothing here hangs below the root yet, so the layouts aren't enabled and the direct call has
  // to do all the work, inner heights first.
  layout.updateLayout();
  expect([inner.height, outer.height]).toEqual([70, 70]);
  inner.destroyChildren();
  box(10, 30, inner);
  box(10, 30, inner);
  layout.updateLayout();
  expect([inner.height, outer.height]).toEqual([60, 60]);

  root.addChild(outer);
  box(10, 40, inner);
  stage.step(0.02);
  expect(outer.height).toBe(100);
  // The inner layout goes on and reaches 60 + 40 + 40 = 140, while the disabled outer one leaves
  // its node at 100.
  layout.enabled = false;
  box(10, 40, inner);
  stage.step(0.02);
  expect([inner.height, outer.height]).toEqual([140, 100]);
});

test('a widget keeps its distances when its parent changes', () => {
  const parent = box(200, 100);
  const corner = box(20, 10, parent);
  // The parent is already in the running scene, so the widget is enabled when the margins arrive,
  // and their setter aligns it at once: x = -100 + 200 - 5 - 10 = 85.
  corner.addComponent(Widget).margins = { right: 5, top: 5 };
  const wide = box(20, 10, parent);
  // Two opposite sides set the width: 200 - 10 - 30 = 160. Vertically only the distance from the
  // middle counts, and the height stays 10.
  wide.addComponent(Widget).margins = { left: 10, right: 30, centerY: 20 };
  const once = box(20, 10, parent);
  Object.assign(once.addComponent(Widget), { follows: false, margins: { left: 0 } });
  expect([corner.x, corner.y, wide.x, wide.width, wide.y, once.x]).toEqual([85, 40, -10, 160, 20, -90]);
  // Resizing emits `resized` on the parent, which the widgets watch. The corner moves to 150 - 5 -
  // 10 = 135; the one that doesn't follow returns early and stays at -90.
  parent.setSize(300, 100);
  expect([corner.x, wide.width, once.x]).toEqual([135, 260, -90]);
});

// Scrolling

/** A window of 100 × 100 in the middle of (0, 0) with a content whose rows can be pressed. */
function list(height: number, anchorY = 1): { node: Node; view: ScrollView; content: Node } {
  const node = box(100, 100);
  const window = box(100, 100, node, 'view');
  const content = box(100, height, window, 'content');
  content.setAnchor(0.5, anchorY);
  const row = box(100, height, content, 'row');
  // Puts the row exactly over the content whatever the anchor: with a height of 500 it is at -250
  // for an anchor at the top, and at 250 for one at the bottom.
  row.y = height * (0.5 - anchorY);
  for (const kind of ['start', 'end', 'cancel'] as const) listen(row, kind, () => log.push(kind));
  // Made by hand and joined later, because on an active node `addComponent` would load and enable
  // the view before it had its content.
  const view = new ScrollView();
  view.content = content;
  node.join(view);
  node.on('scrollEnded', () => log.push('ended'));
  return { node, view, content };
}

test('an offset without a time is reached within the call, and is 0 at the edge of the anchor', () => {
  const { view, content } = list(500);
  // At offset 0 the content's top edge meets the window's, at y = 50. The furthest offset is what
  // doesn't fit: 500 - 100 = 400.
  expect([content.y, view.offset, view.end]).toEqual([50, { x: 0, y: 0 }, { x: 0, y: 400 }]);
  view.scrollTo({ y: 150 });
  expect([content.y, view.offset.y]).toEqual([200, 150]);
  view.scrollTo({ y: 1000 });
  expect(view.offset.y).toBe(400);
  view.scrollToShare(0, 0.2);
  run(0.1);
  expect(view.offset.y).toBeGreaterThan(0);
  expect(view.offset.y).toBeLessThan(100);
  run(0.1);
  // A single "ended" shows that the two jumps without a time told nothing; only the timed
  // scrolling did.
  expect([view.offset.y, told()]).toEqual([0, 'ended']);

  content.setAnchor(0.5, 0); // a list from the bottom: scrolling moves it down
  expect([view.offset.y, content.y, view.end.y]).toEqual([0, -50, -400]);
});

test('it follows the finger, releases the row, glides on and swings back', () => {
  const { view } = list(1000);
  // A finger that strays by just 5 still counts as pressing the row. In the next swipe, 15 is
  // enough for the view to take the touch over, and the row hears a cancel.
  swipe([0, 0], [0, 5], [0, 0]);
  expect([told(), view.offset.y]).toEqual(['start, end', 0]);

  swipe([0, 0], [0, 15], [0, 30], [0, 45]);
  expect(told()).toBe('start, cancel');
  const released = view.offset.y;
  run(2);
  expect([told(), view.offset.y > released + 50]).toEqual(['ended', true]);

  view.scrollTo({ y: 0 });
  // Pulls the content beyond its beginning, where the offset is negative, so that it has to swing
  // back to 0.
  swipe([0, 0], [0, -20], [0, -40]);
  expect(view.offset.y).toBeLessThan(-20);
  run(1);
  expect(view.offset.y).toBe(0);
});

test('without taking touches, the row hears to the end', () => {
  const { view } = list(1000);
  view.takesTouches = false;
  swipe([0, 0], [0, 15], [0, 30]);
  // The offset still follows the finger to 30; what changes is that the row's press isn't
  // cancelled.
  expect([told(), view.offset.y]).toEqual(['start, end', 30]);
});

test('a content that changes its size while it is scrolled keeps its offset, or its end', () => {
  const { view, content } = list(1000);
  view.scrollTo({ y: 600 });
  content.height = 2000;
  expect(view.offset.y).toBe(600);
  content.height = 300;
  // The new end is 300 - 100 = 200, so the old offset of 600 is drawn back to it.
  expect(view.offset.y).toBe(200);
  // Lower than the window, the content has nowhere to scroll: the offset stays 0 and the row keeps
  // its touch.
  content.height = 50;
  swipe([0, 0], [0, 30]);
  expect([view.offset.y, told()]).toEqual([0, 'start, end']);

  content.height = 1000;
  touches.send('start', 1, 0, 0);
  touches.send('move', 1, 0, 40);
  // Shrinks while the finger is down. The drag must go on from where it was, so the move to 60
  // gives an offset of 60.
  content.height = 900;
  touches.send('move', 1, 0, 60);
  expect(view.offset.y).toBe(60);
  touches.send('cancel', 1, 0, 60);
});

test('of two views in one another, the inner one scrolls along its own axis', () => {
  const { view: inner, node } = list(1000);
  const outerNode = root.addChild(new Node());
  outerNode.setSize(100, 100);
  const content = box(400, 100, outerNode);
  content.setAnchor(0, 0.5);
  content.addChild(node);
  node.x = 50;
  const outer = Object.assign(new ScrollView(), { content, horizontal: true });
  outerNode.join(outer);
  // The first clear direction decides: after 20 upwards, the 30 sideways no longer reach the outer
  // view. The second swipe shows the reverse.
  swipe([0, 0], [0, 20], [30, 20]);
  expect([inner.offset.y, outer.offset.x]).toEqual([20, 0]);
  run(2);
  inner.scrollTo({ y: 0 });
  swipe([0, 0], [-20, 0], [-20, 30]);
  expect([inner.offset.y, outer.offset.x]).toEqual([0, -20]);
});

test('a page view comes to rest on a page and tells it once', () => {
  const node = box(100, 100);
  const view = Object.assign(new PageView(), { content: box(0, 0, box(100, 100, node)) });
  for (let i = 0; i < 3; i++) view.content.addChild(new Node());
  node.join(view);
  node.on('pageTurned', (page) => log.push(`page ${page}`));
  // Resting at -20 for four more frames takes the speed out of the swipe, so the page falls back
  // to 0 and no turn is told.
  swipe([0, 0], [-20, 0], [-20, 0], [-20, 0], [-20, 0], [-20, 0]);
  run(0.5);
  expect([view.currentPage, view.offset.x, told()]).toEqual([0, 0, '']);
  swipe([0, 0], [-20, 0], [-50, 0]);
  run(0.5);
  expect([view.currentPage, view.offset.x, told()]).toEqual([1, -100, 'page 1']);
  view.scrollToPage(2, 0);
  expect([view.currentPage, view.offset.x, told()]).toEqual([2, -200, 'page 2']);
});

// Switches and bars

test('only the player clicks a toggle, and a group keeps one checked', () => {
  const group = box(300, 100);
  group.addComponent(ToggleGroup);
  const [a, b] = [-100, 100].map((x) => {
    const node = box(50, 50, group);
    node.x = x;
    node.on('toggled', (checked) => log.push(`${x} ${checked}`));
    const toggle = node.addComponent(Toggle);
    toggle.mark = node.addChild(new Node());
    return toggle;
  }) as [Toggle, Toggle];
  a.checked = true;
  b.checked = true;
  // Setting `checked` in code moves the marks and unchecks the other toggle, yet emits nothing.
  expect([a.checked, a.mark!.active, b.mark!.active, told()]).toEqual([false, false, true, '']);
  swipe([-100, 0]);
  swipe([-100, 0]);
  // The second tap would leave none checked, so the group refuses it. The other toggle's loss of
  // its check isn't told either.
  expect([a.checked, b.checked, told()]).toEqual([true, false, '-100 true']);
  group.getComponent(ToggleGroup)!.allowsNone = true;
  swipe([-100, 0]);
  expect([a.checked, told()]).toEqual([false, '-100 false']);
});

test('a slider follows the finger, a bar its value', () => {
  const track = box(200, 20);
  const slider = track.addComponent(Slider);
  slider.handle = track.addChild(new Node());
  track.on('slid', (value) => log.push(String(value)));
  slider.value = 0.25;
  expect([slider.handle.x, told()]).toEqual([-50, '']);
  // The track reaches from -100 to 100, so 80 gives 180 / 200 = 0.9, and 300 is held at 1 with the
  // handle at the right end.
  swipe([0, 0], [80, 0], [300, 0]);
  expect([told(), slider.handle.x]).toEqual(['0.5, 0.9, 1', 100]);

  const bar = new ProgressBar();
  bar.value = 0.5;
  track.join(bar);
  expect(bar.bar!.width).toBe(100);
  // Not a number: the bar has to come out empty rather than pass NaN on as a width.
  bar.value = 0 / 0;
  expect(bar.bar!.width).toBe(0);
});

test('a touch block keeps touches from what lies around it, until it is switched off', () => {
  // The root is shared by the tests, so this listener gets a target by which the last line can
  // remove it again.
  listen(root, 'start', () => log.push('root'), { target: log });
  listen(box(100, 100), 'start', () => log.push('beneath'));
  // Added last, it lies in front of its sibling of the same size. While it is enabled, not even
  // their common ancestor hears the touch.
  const cover = box(100, 100).addComponent(TouchBlock);
  swipe([0, 0]);
  expect(told()).toBe('');
  cover.enabled = false;
  swipe([0, 0]);
  expect(told()).toBe('beneath, root');
  root.offTarget(log);
});
