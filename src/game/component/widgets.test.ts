/*
 * Checks the small components of the game, from buttons and steppers to countdowns and flying
 * icons, on the engine's real stage. Time moves only as a test wants it where motion counts, by
 * steps of the stage or by a fake clock, while pictures are really loaded from disk and have to be
 * awaited. Views and tips end in the mocks `show` and `tips`. These and the stage are shared, so
 * both are emptied before each test.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { App } from '../../App';
import { testTables } from '../../config/autoCFG/testTables';
import { assets } from '../../engine/assets/Assets';
import { host } from '../../engine/assets/source';
import { Label } from '../../engine/components/Label';
import { Mask } from '../../engine/components/Mask';
import { RichText } from '../../engine/components/RichText';
import { Sprite } from '../../engine/components/Sprite';
import { guard } from '../../engine/guard';
import { DiskSource } from '../../engine/host/DiskSource';
import type { Component, ComponentClass } from '../../engine/node/Component';
import { Node } from '../../engine/node/Node';
import { stage } from '../../engine/node/Stage';
import { markup } from '../../engine/parts/markup';
import type { ViewManager } from '../../manager/views/ViewManager';
import { UIButton } from './buttons/UIButton';
import { TabStepCom } from './lists/TabStepCom';
import { ViewStack } from './lists/ViewStack';
import { type CalculatorData, CalculatorAction as Key } from './numbers/CalculatorAction';
import { CustomTimeLab, TimeFormat } from './numbers/CustomTimeLab';
import { StepCom } from './numbers/StepCom';
import { BallBarCom } from './pictures/BallBarCom';
import { ComponentAnimation, MoveDirection } from './pictures/ComponentAnimation';
import { FlyItemAni } from './pictures/FlyItemAni';
import { MovieClip } from './pictures/MovieClip';
import { ResSprite, ResSpriteSize } from './pictures/ResSprite';
import { NodeStateCom } from './state/NodeStateCom';
import { NodeSubColorCom } from './state/NodeSubColorCom';
import { NodeSubPosCom } from './state/NodeSubPosCom';
import { AutoScrollLabel, ScrollType } from './texts/AutoScrollLabel';
import { QualityLabel } from './texts/QualityLabel';
import { RichTextEx } from './texts/RichTextEx';

host.source = new DiskSource('assets');
assets.bundleOf = (path) => (path.startsWith('ui/') ? 'mainRes' : 'res');
testTables({ CFG_Item_Int: { 7: { id: 7, type: 1000, icon: 'coin' } } });

const show = vi.fn();
const tips = vi.fn();
App.register({
  ViewManager: () => ({ show }) as never as ViewManager,
  MessageTipManager: () => ({ showTip: ({ text }) => tips(text) }),
});

/**
 * Gives the component a node of its own, which is on the stage before the component joins it.
 */
const make = <T extends Component>(Type: ComponentClass<T>, parent = stage.root): T =>
  parent.addChild(new Node(Type.name)).addComponent(Type);
/**
 * Twenty steps make a second, so `run(1.2)` takes 24. Small steps let an animation pass through
 * its middle states as in play.
 */
const run = (seconds: number): void => {
  for (let i = 0; i < seconds * 20; i++) stage.step(0.05);
};

/** Files take their time on a busy machine. */
const happens = (check: () => void): Promise<void> => vi.waitFor(check, { timeout: 4000 });

beforeEach(() => {
  stage.clear();
  vi.clearAllMocks();
});

test('a picture by path: the latest wins, and a missing one leaves what is there', async () => {
  const picture = make(ResSprite);
  const sprite = picture.getComponent(Sprite)!;
  const [first, second] = [vi.fn(), vi.fn()];
  picture.setSpriteFrame('image/item/coin', '', first);
  // Asked for before the first picture can arrive, so the first is dropped and its callback never
  // runs.
  picture.setSpriteFrame('ui/shop/shop', 'btn_sc_001', second);
  await happens(() => expect(second).toHaveBeenCalledOnce());
  const shown = sprite.frame;
  expect([!!shown, first.mock.calls.length]).toEqual([true, 0]);

  // The report of the missing file is the only sign that the attempt is over, so the test waits
  // for it; the mock also keeps it out of the output.
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  picture.setSpriteFrame('image/item/nothing');
  await happens(() => expect(log).toHaveBeenCalled());
  expect([sprite.frame, picture.getUrl()]).toEqual([shown, '']);
  // An empty path leaves the picture too. Only `clear` takes it away.
  picture.setSpriteFrame('');
  expect(sprite.frame).toBe(shown);
  picture.clear();
  expect(sprite.frame).toBeNull();
});

// The node is 200 by 100 and the picture square. FIT takes the smaller side, the two SCALE modes
// keep one side and let the other follow, and KEEP_SIZE stretches the picture over the node.
test.each([
  [ResSpriteSize.FIT, [100, 100]],
  [ResSpriteSize.KEEP_WIDTH_SCALE, [200, 200]],
  [ResSpriteSize.KEEP_HEIGHT_SCALE, [100, 100]],
  [ResSpriteSize.KEEP_SIZE, [200, 100]],
])('size mode %i makes a square picture %j', async (sizeType, size) => {
  const node = new Node();
  node.setSize(200, 100);
  const picture = node.addComponent(ResSprite);
  picture.sizeType = sizeType;
  const done = vi.fn();
  picture.setSpriteFrame('image/item/coin', '', done); // before it is on screen
  stage.root.addChild(node);
  await happens(() => expect(done).toHaveBeenCalled());
  expect([node.width, node.height]).toEqual(size);
});

test('a stepper keeps its range while the player types', () => {
  const stepper = make(StepCom);
  const heard: number[] = [];
  stepper.addValueChangedListener((value) => heard.push(value));
  stepper.init(1, 100, 10);
  stepper.onEditBtnClick();
  // The stepper hands its keypad to the view as data, so the test can press the keys through
  // `onAction` without a view.
  const { onAction } = (show.mock.lastCall as [string, CalculatorData])[1];
  // `isAuction` is read at each press, so the same helper serves after the stepper has become one
  // of an auction.
  const digit = (value: number) => onAction({ action: Key.ADD_DIGIT, digit: value, isAuction: stepper.isAuction });
  onAction({ action: Key.CLEAR });
  for (const value of [5, 0, 0]) digit(value);
  // Typing 5, 0, 0 gives 5, 50 and then 500, which is cut to the maximum of 100. `init` itself
  // tells the listener nothing.
  expect(heard).toEqual([0, 5, 50, 100]);
  onAction({ action: Key.BACKSPACE });
  onAction({ action: Key.CLEAR });
  onAction({ action: Key.CANCEL });
  // Cancelling an empty input goes back to the minimum of 1 without telling the listener, whose
  // last value stays the 0 of the clearing.
  expect([stepper.currentValue, heard.at(-1)]).toEqual([1, 0]);

  const confirmed = vi.fn();
  stepper.setConfirmCallback(confirmed);
  stepper.isAuction = true;
  stepper.setValue(10, true, 10);
  // In an auction a number outside the range stands as typed until it is confirmed. Then 5 is
  // raised to 10 and 500 lowered to 100, each with its own message.
  for (const [typed, value, text] of [
    [5, 10, '每次加价不得少于一口价的10%'],
    [500, 100, '出价金额不得大于一口价'],
  ] as const) {
    onAction({ action: Key.CLEAR });
    for (const letter of String(typed)) digit(Number(letter));
    expect(stepper.currentValue).toBe(typed);
    onAction({ action: Key.CONFIRM });
    expect([confirmed.mock.lastCall, tips.mock.lastCall]).toEqual([[value], [text]]);
  }
  expect([(stepper.minValue = -5), stepper.minValue, (stepper.step = 0), stepper.step]).toEqual([-5, 0, 0, 1]);
});

test('a button waits until what its click began has settled, however that ends', async () => {
  const button = make(UIButton);
  button.node.setSize(100, 100);
  button.touchSoundEnable_ = false;
  const touch = (kind: 'start' | 'end') => stage.touches.send(kind, 1, 0, 0);
  const tap = (): void => (['start', 'end'] as const).forEach(touch);
  const report = vi.spyOn(guard, 'report').mockImplementation(() => {});
  const clicked = vi.fn();
  // The first round ends the work well, the second with an error; the button must be free again
  // after both.
  for (const isKept of [true, false]) {
    // The body of a promise runs at once, so `settle` has its real function before anything can
    // call it.
    let settle = (): void => {};
    const work = new Promise<void>((resolve, reject) => {
      settle = isKept ? resolve : reject;
    });
    button.setOnClick(() => {
      clicked();
      return work;
    });
    tap();
    tap();
    touch('start'); // a second tap, during which the answer comes
    settle();
    // Lets the callbacks of the promise run, so the button is free before the finger lifts. The
    // touch began while it was busy, and so must not count as a click.
    await new Promise((resolve) => setTimeout(resolve));
    touch('end');
    expect(clicked.mock.calls.length).toBe(1);
    tap();
    expect(clicked.mock.calls.length).toBe(2);
    await new Promise((resolve) => setTimeout(resolve));
    clicked.mockClear();
  }
  // Both come from the second round, where each of the two counted clicks returned the rejected
  // promise.
  expect(report).toHaveBeenCalledTimes(2);
  report.mockRestore();
});

// Steps are 0.2 s apart. A press shorter than the delay counts once, on release at 100 ms. A
// longer one first steps after delay and interval, 300 + 200 = 500 ms, and without a delay the
// first step comes at once.
test.each([
  [0.3, 0.1, [100]],
  [0.3, 1, [500, 700, 900]],
  [0, 0.5, [0, 200, 400]],
])('after %d s a held button repeats; %d s long it does so at %j ms', (delay, seconds, expected) => {
  // The fake clock also drives `Date.now`, so the recorded times are exact.
  vi.useFakeTimers();
  const button = make(UIButton);
  button.node.setSize(100, 100);
  button.touchSoundEnable_ = false;
  const start = Date.now();
  const steps: number[] = [];
  button.setOnLongPressRepeat(() => steps.push(Date.now() - start), button, delay, 0.2);
  stage.touches.send('start', 1, 0, 0);
  vi.advanceTimersByTime(1000 * seconds);
  stage.touches.send('end', 1, 0, 0);
  expect(steps).toEqual(expected);
  vi.useRealTimers();
});

test('a button springs back to its size after a second finger, and if it has become deaf meanwhile', () => {
  const button = make(UIButton);
  button.node.setSize(100, 100);
  button.touchSoundEnable_ = false;
  stage.touches.send('start', 1, 0, 0);
  run(0.3);
  // The button is already shrunk when this finger comes. If that size were taken for its normal
  // one, it would never get back to 1.
  stage.touches.send('start', 2, 0, 0);
  run(0.3);
  expect(button.node.scaleX).toBeLessThan(1);
  // The fingers lift from a button that no longer listens, yet it may not stay small.
  button.touchEnable = false;
  for (const finger of [1, 2]) stage.touches.send('end', finger, 0, 0);
  run(0.5);
  expect(button.node.scaleX).toBe(1);
});

test('a page stepper refuses pages that do not exist', () => {
  const pages = make(TabStepCom);
  pages.numLab = make(Label);
  const turned = vi.fn();
  pages.setPageChangedCallback(turned);
  // Without pages, the wanted page 4 becomes 0 and page 1 is refused without a call. Later
  // `initData` sets the page silently too, so the callback hears only of the turn to page 3.
  pages.initData(0, 4);
  pages.setCurrentPage(1);
  expect([pages.numLab.string, turned.mock.calls.length]).toEqual(['0/0', 0]);
  pages.initData(3, 1);
  pages.setCurrentPage(3);
  expect([pages.numLab.string, turned.mock.calls]).toEqual(['3/3', [[3]]]);
});

test('states show their nodes and pass on, beyond the last one too', () => {
  const cell = make(NodeStateCom);
  const nodes = ['lock', 'glow', 'both', 'other'].map((name) => cell.node.addChild(new Node(name)));
  const [text, place] = [make(NodeSubColorCom, nodes[3]), make(NodeSubPosCom, nodes[3])];
  const label = text.node.addComponent(Label);
  // Each state lists the children it shows. A child named by no state, such as "other", is left
  // alone, and the empty last state hides the three named ones.
  cell.states = [['lock', 'both'], ['glow', 'both'], []];
  text.states = [{ text: '未激活', color: '#ff0000' }, { color: '#00ff00' }];
  place.states = [{ pos: [1, 2] }, { pos: [3, 4], size: [5, 6] }];
  cell.subStateComs = [text, place];
  const shown = () => nodes.map(({ active }) => active);

  cell.curState = 0;
  expect([shown(), label.string]).toEqual([[true, false, true, true], '']);
  cell.subState = true;
  // The same state is set again on purpose: the first time `subState` was off and nothing was
  // passed on, so the label was still empty.
  cell.curState = 0;
  expect([label.string, text.node.color, place.node.x]).toEqual(['未激活', 0xff0000, 1]);
  // Beyond the end each list uses its own last entry: the third here, the second in `text` and
  // `place`. That entry of `text` has no words, which clears the label.
  cell.curState = 7;
  expect([shown(), label.string, place.node.width]).toEqual([[false, false, false, true], '', 5]);
  // A negative state is not taken for the first: "lock" stays hidden and the colour stays green.
  cell.curState = -1;
  expect([shown(), text.node.color]).toEqual([[false, false, false, true], 0x00ff00]);
});

test('a countdown goes by the clock, turns red and ends once', () => {
  vi.useFakeTimers();
  const time = make(CustomTimeLab);
  time.lab = make(RichText);
  const ended = vi.fn();
  time.node.on('complete', ended);
  time.isUseHtml = false;
  time.startMs(65_000);
  expect(time.lab.string).toBe('01:05');
  vi.advanceTimersByTime(1000);
  expect(time.lab.string).toBe('01:04');
  // The clock jumps while no timer fires. At the next tick 65 - 1 - 30 - 1 = 33 seconds are left;
  // a counter that merely went down by one would show 01:03.
  vi.setSystemTime(Date.now() + 30_000); // the tab slept
  vi.advanceTimersByTime(1000);
  expect(time.lab.string).toBe('00:33');
  vi.advanceTimersByTime(40_000);
  // The last text stays at 00:01 when the time is up, the end is told once, and no timer remains.
  expect([time.lab.string, ended.mock.calls.length, vi.getTimerCount()]).toEqual(['00:01', 1, 0]);

  Object.assign(time, { isUseHtml: true, urgentEnabled: true });
  time.setText('$1$秒后自动装备');
  time.timeFormat = TimeFormat.Seconds;
  time.startMs(5000);
  expect(time.lab.string).toBe('<color=#fb5762>5</color>秒后自动装备');
  // This one never gets onto the stage, but destroying it must leave no timer behind either.
  const unseen = new Node().addComponent(CustomTimeLab);
  unseen.startMs(5000);
  for (const { node } of [time, unseen]) node.destroy();
  expect(vi.getTimerCount()).toBe(0);
  vi.useRealTimers();
});

// Clock drops whole days, so 25 hours show as 01:00:00. Words leaves out parts that are zero and
// rounds a started second up, as Days does with a started day: one day and a second give 2.
// Minutes rounds down, so half a minute is 0.
test.each([
  [TimeFormat.Clock, 90_000_000, '01:00:00'],
  [TimeFormat.Words, 3_661_000, '1时1分1秒'],
  [TimeFormat.Words, 60_000, '1分'],
  [TimeFormat.Words, 400, '1秒'],
  [TimeFormat.Words, 0, '0秒'],
  [TimeFormat.Minutes, 30_000, '0分'],
  [TimeFormat.Tenths, 1260, '1.3'],
  [TimeFormat.Largest, 3_661_000, '1时'],
  [TimeFormat.Days, 86_401_000, '2'],
])('time format %i shows %i ms as %s', (format, ms, text) => {
  const time = new CustomTimeLab();
  time.timeFormat = format;
  expect(time.getFormatStr(ms)).toBe(text);
});

test('a widget slides in, swings back and comes to rest at its place', () => {
  const node = new Node();
  node.setPosition(10, 20);
  const entrance = node.addComponent(ComponentAnimation);
  const values = {
    moveDistance: 100,
    moveDirection: MoveDirection.Left,
    moveTime: 0.2,
    bounceDistance: 8,
    bounceTime: 0.1,
  };
  // All values must be set before the node joins the stage, because the entrance takes its
  // starting pose at that moment.
  Object.assign(entrance, values, { startScale: 0.5, midScale: 1.1, scaleTime1: 0.1, scaleTime2: 0.1 });
  stage.root.addChild(node);
  expect([node.x, node.opacity, node.scale]).toEqual([110, 0, 0.5]); // before the first frame
  let least = Infinity;
  // Stepped by hand instead of by `run`, since the furthest point is only passed on the way: from
  // 110 the node moves left past its place to 10 - 8 = 2, then returns to 10.
  for (let i = 0; i < 12; i++) {
    stage.step(0.05);
    least = Math.min(least, node.x);
  }
  expect([least, node.x, node.y, node.opacity, node.scale]).toEqual([2, 10, 20, 255, 1]);
});

test('up to five icons for each item fly, and the end is told once', () => {
  const fly = make(FlyItemAni);
  fly.ico = make(ResSprite, fly.node);
  const landed = vi.fn();
  const items = [1, 3, 12, 0].map((count) => ({ id: 7, type: 1002, count }));
  fly.playItemsFlyAnimation(items, { x: 0, y: 0 }, { x: 100, y: 100 }, 50, 0.5, landed);
  // The counts 1, 3, 12 and 0 give 1 + 3 + 5 + 0 = 9 icons. The pattern `ico` is not among the
  // children any more.
  expect(fly.node.children).toHaveLength(9);
  run(1.2);
  expect([fly.node.children.length, landed.mock.calls.length]).toEqual([0, 1]);
  // With nothing to fly the callback comes at once, without a step of the stage.
  fly.playItemsFlyAnimation([], { x: 0, y: 0 }, { x: 0, y: 0 }, 50, 0.5, landed);
  expect(landed).toHaveBeenCalledTimes(2);
});

test('a sheet plays all its rows as often as asked', () => {
  const clip = make(MovieClip);
  const heard: string[] = [];
  let frames = 0;
  clip.node.on('completeTimes', () => heard.push(`${frames}`));
  clip.node.on('complete', () => heard.push('end'));
  Object.assign(clip, { isAll: true, interval: 0.05 });
  // Two rows of three cells, played twice: a sheet of 60 by 20 gives cells of 20 by 10.
  clip.init({ texture: null, width: 60, height: 20, u0: 0, v0: 0, u1: 1, v1: 1 }, 2, 3, 2);
  expect([clip.node.width, clip.node.height]).toEqual([20, 10]);
  // The loop counts in the outer `frames`, which the listener reads. Six cells make one run, so
  // runs end at 6 and 12, and the steps after that must bring nothing more.
  for (frames = 1; frames < 20; frames++) stage.step(0.05);
  expect(heard).toEqual(['6', '12', 'end']);
});

test('a ball without a maximum is empty', () => {
  const ball = make(BallBarCom);
  const [mask2, lineNode, lineMask] = [make(Mask).node, new Node(), new Node()];
  Object.assign(ball, { mask2, lineNode, lineMask, proLab: make(Label) });
  const look = (value: number, max: number) => {
    ball.setPro(value, max);
    return [ball.proLab.string, lineNode.y, mask2.height, mask2.getComponent(Mask)!.enabled];
  };
  // A maximum of 0 must not lead to a division that shows NaN.
  expect(look(0, 0)).toEqual(['0%', -5, 0, true]);
  expect(look(50, 100)).toEqual(['50%', 34.5, 37, true]);
  // A full ball needs no mask, so it is switched off; at half it is 37 of 74 high.
  expect(look(100, 100)).toEqual(['100%', 74, 74, false]);
});

test('only a text that is too long runs', () => {
  const line = make(AutoScrollLabel);
  line.label = make(RichTextEx);
  // This node never joins the stage; the scrolling reads only its width and its anchor, here the
  // left edge.
  line.maskNode = new Node();
  line.maskNode.setSize(100, 20);
  line.maskNode.setAnchor(0, 0.5);
  const wrapped = vi.fn();
  line.setLabel(markup`short`, wrapped);
  run(1);
  expect(line.label.node.x).toBe(0);
  line.setLabel(markup`a long text that does not fit`, wrapped);
  run(1);
  // One second at 30 pixels moves the text about 30 to the left; the bound leaves some room.
  expect(line.label.node.x).toBeLessThan(-20);
  line.scrollType = ScrollType.fromEnd;
  line.setLabel(markup`short`, wrapped);
  expect(line.label.node.x).toBe(100);
  // Six seconds cover 180 pixels: 100 to the left edge of the window, then the width of the text.
  // That is enough for one pass and too little for two.
  run(6);
  expect(wrapped).toHaveBeenCalledOnce();
});

test('names of the highest grade stand under a gradient', () => {
  const name = make(QualityLabel);
  const label = name.node.addComponent(Label);
  const look = (grade: number, color?: number) => {
    name.setName('x', grade, color);
    return [name.node.color, label.style.gradient?.colors.length];
  };
  expect(look(10)).toEqual([0xffffff, 4]);
  // The gradient component stays on the node and is only disabled, so grade 11 can switch it on
  // again.
  expect(look(9)).toEqual([0x58e2f4, undefined]);
  expect(look(11)).toEqual([0xd3d8de, 4]);
  expect(look(3, 0x123456)).toEqual([0x123456, undefined]);
});

test('a page is awaited until it is there, and none behind a tab without a page', async () => {
  const pages = make(ViewStack);
  // The first tab has an empty page, the second none. Both are pending right after the call, and
  // the missing page must not leave the stack waiting for ever.
  pages.prefabs = [{ tree: { node: {}, components: [], children: [] }, pictures: [] }, null];
  for (const tab of [0, 1]) {
    pages.showView(tab);
    expect(pages.isPending).toBe(true);
    await happens(() => expect(pages.isPending).toBe(false));
  }
});
