/*
 * Plays the reward window, and screens that lead to it or follow it, on the real views with frames
 * driven by hand. The client is booted once for all tests, so a window left open would be found by
 * the next test; hence they close what they opened. The reward window is looked up through the
 * view manager, because it can also open as a consequence of something else. The waits of pass are
 * seconds of the game, not of the clock; the last test fakes the timers instead.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { App } from '../src/App';
import { GameEvent } from '../src/config/GameEvent';
import { CFG_PropId_Const as Prop } from '../src/config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../src/config/ViewConst';
import { Node } from '../src/engine/node/Node';
import { stage } from '../src/engine/node/Stage';
import { framework } from '../src/framework/Framework';
import { Logger } from '../src/framework/log/Logger';
import type { VoItemData } from '../src/game/modules/bag/model/VoItemData';
import { CycleActBigAwardView } from '../src/game/modules/cycleAct/view/CycleActBigAwardView';
import { DrawResultView } from '../src/game/modules/draw/view/DrawResultView';
import { examples } from '../src/game/modules/emblem/examples';
import { EmblemMgr } from '../src/game/modules/emblem/model/EmblemMgr';
import { emblemLevel } from '../src/game/modules/emblem/model/levels';
import { EmblemItem } from '../src/game/modules/emblem/view/EmblemItem';
import { EmblemView } from '../src/game/modules/emblem/view/EmblemView';
import { AwardPopView } from '../src/game/modules/tips/view/AwardPopView';
import { TipsPopHelper } from '../src/game/modules/tips/view/TipsPopHelper';
import { GlobalFunc } from '../src/manager/GlobalFunc';
import { boot, open, pass, tapAt, until } from './boot';

beforeAll(async () => {
  Logger.setTags(0);
  vi.spyOn(console, 'log').mockImplementation(() => {});
  await boot();
});

/**
 * The amounts run from 1 to count, so no two rewards of a list are equal and a lost or swapped one
 * shows in a comparison.
 */
const rewards = (count: number): VoItemData[] =>
  Array.from({ length: count }, (_, i) => GlobalFunc.parseItem(0, Prop.Coin, i + 1)!);
const opened = (): Promise<AwardPopView> =>
  until(() => App.ViewManager.hasView(ViewId.AWARD_POP_VIEW)?.node.getComponent(AwardPopView));
/**
 * The window has three containers for its cells, one for each layout. The first one that is active
 * in the tree is taken; if none is, this throws, so call it only once the window has been laid
 * out.
 */
const cellsOf = ({ singleRowContainer, layout, contentNode }: AwardPopView): Node[] =>
  [singleRowContainer, layout.node, contentNode].find(({ activeInHierarchy }) => activeInHierarchy)!.children as Node[];

test('rewards appear one after the other, and a tap beside them makes room for the next ones', async () => {
  const closed = vi.fn();
  App.EventManager.addEventListener(GameEvent.AWARD_POP_VIEW_DESTROY, closed, closed);
  // The array is the queue and also the key under which the listener is registered, so that
  // targetOff(waiting) can remove it at the end.
  const waiting = [rewards(5), rewards(2)];
  const next = (): void => App.ViewManager.show(ViewId.AWARD_POP_VIEW, waiting.shift()!);
  App.EventManager.addEventListener(GameEvent.AWARD_POP_VIEW_DESTROY, () => waiting.length && next(), waiting);
  next();
  const first = await opened();
  // Early in the animation the first cell is ahead of the second, and the fifth hasn't begun. Half
  // a second later all five are fully opaque.
  await pass(0.1);
  const opacities = cellsOf(first).map(({ opacity }) => opacity);
  expect([opacities[0]! > opacities[1]!, opacities[4]]).toEqual([true, 0]);
  await pass(0.5);
  expect([cellsOf(first).map(({ opacity }) => opacity), first.aniNode.height]).toEqual([Array(5).fill(255), 387]);
  // The point is close to the lower left corner of the screen, beside the window. The window must
  // be gone, and the event sent, before the tap returns.
  tapAt(20, 20);
  expect([first.isValid, closed.mock.calls.length]).toEqual([false, 1]);
  // The callback gives a promise once the view is registered, and a promise is truthy, so until
  // ends there; the await then unwraps the component.
  const second = await until(() => App.ViewManager.hasView(ViewId.AWARD_POP_VIEW) && opened());
  await pass(0.1);
  expect(cellsOf(second).length).toBe(2);
  // By now the queue is empty, so the length check keeps the listener from showing a window
  // without rewards.
  App.ViewManager.closeByUri(ViewId.AWARD_POP_VIEW);
  App.EventManager.targetOff(waiting);
});

// The rows stand on both sides of each border: 10 is the last count for a single row, 11 to 20
// make a grid, and from 21 on the cells scroll.
test.each([
  [10, 'single'],
  [11, 'grid'],
  [20, 'grid'],
  [21, 'scroll'],
])('%i rewards lie in a %s', async (count, kind) => {
  App.ViewManager.show(ViewId.AWARD_POP_VIEW, [null, ...rewards(count)]); // one isn't in the tables
  const view = await opened();
  await pass(0.1);
  expect([view.currentLayoutType, cellsOf(view).length]).toEqual([kind, count]);
  // The same window is filled again, first with nothing and then with three. It has to go back to
  // the single row from any layout, with no cell of the earlier list left over.
  view.showAwards([]);
  view.showAwards(rewards(3));
  expect([view.currentLayoutType, cellsOf(view).length]).toEqual(['single', 3]);
  App.ViewManager.closeByUri(ViewId.AWARD_POP_VIEW);
});

test('a tap beside the lucky bag leads to all that was in it', async () => {
  const prize = rewards(3);
  await open(ViewId.CYCLE_ACT_BIG_AWARD_VIEW, prize, CycleActBigAwardView);
  // The ground to tap on may still be on its way.
  await until(() => !App.ViewManager.hasView(ViewId.CYCLE_ACT_BIG_AWARD_VIEW) || tapAt(20, 20));
  expect((await opened()).viewData).toEqual(prize);
  App.ViewManager.closeByUri(ViewId.AWARD_POP_VIEW);
});

test('a rare card falls back to its own size, also if it is a copy', async () => {
  // With isNew false this is the copy of the title. The card must first be seen larger than 1, or
  // the final check would also pass if it had never grown.
  const copy = { type: Prop.Skill, id: 207, count: 1, quality: 6, isNew: false };
  const { one } = await open(ViewId.SKILL_LOTTERY_RESULT, { data: [copy], lv: 0 }, DrawResultView);
  await until(() => one.node.scale > 1);
  await pass(1.2);
  expect(one.node.scale).toBe(1);
  App.ViewManager.closeByUri(ViewId.SKILL_LOTTERY_RESULT);
});

test('after the rewards for a new emblem its padlock shakes, and springs open', async () => {
  examples[ViewId.EMBLEM_VIEW]!();
  const view = await open(ViewId.EMBLEM_VIEW, undefined, EmblemView);
  const { lock } = view.node.getComponentsInChildren(EmblemItem).find(({ mData }) => mData?.level === emblemLevel())!;
  // The flag has to be set before the event. The closing of the reward window is only announced
  // here, without one having been open.
  EmblemMgr.instance().isPlayUpgradeAnim = true;
  App.EventManager.emitEvent(GameEvent.VIEW_CLOSE, ViewId.AWARD_POP_VIEW);
  // After 0.2 seconds the padlock is tilted but still there; after 0.8 seconds in all it is
  // hidden.
  await pass(0.2);
  expect([lock.active, lock.angle > 0]).toEqual([true, true]);
  await pass(0.6);
  expect(lock.active).toBe(false);
  App.ViewManager.closeByUri(ViewId.EMBLEM_VIEW);
});

test('the emblem that opens the first recharge leads to it when the window closes', async () => {
  const openedAfter = async (level: number): Promise<string[]> => {
    const view = await open(ViewId.EMBLEM_VIEW, undefined, EmblemView);
    // The spy comes after open, which needs the real show to get its window, and is taken off
    // again before the next round. Until then it only records what closing the emblem window asks
    // for.
    const show = vi.spyOn(App.ViewManager, 'show').mockReturnValue();
    App.acModel!.updateProperties(new Map([[Prop.EmblemLevel, level]]));
    view.close();
    const shown = show.mock.calls.map(([id]) => id);
    show.mockRestore();
    return shown;
  };
  expect([await openedAfter(1), await openedAfter(2), await openedAfter(3)]).toEqual([
    [],
    [ViewId.FIRST_RECHARGE_VIEW],
    [],
  ]);
});

test('the tip of an item comes again and again while it is held, also after a touch that was taken away', () => {
  vi.useFakeTimers();
  const show = vi.spyOn(App.ViewManager, 'show').mockImplementation(() => {});
  const node = App.gameScene!.UILayer.addChild(new Node());
  node.setSize(80, 80);
  const helper = Object.assign(new TipsPopHelper(), { clickArea: node, isLongTouch: true, item: rewards(1)[0] });
  node.join(helper);
  const hold = (end: 'end' | 'cancel'): number => {
    // Each hold counts from zero. The touch lasts 35 steps of 10 ms, so 350 ms, and the framework
    // is run by hand after each step because no stage frames run here.
    show.mockClear();
    stage.touches.send('start', 1, 683, 384);
    for (let i = 0; i < 35; i++) {
      vi.advanceTimersByTime(10);
      framework.execute();
    }
    stage.touches.send(end, 1, 683, 384);
    // The half second after the touch belongs to the count too: a tip that went on repeating would
    // push it above the expected number. A touch that ends normally gives one more than a
    // cancelled one, 4 against 3.
    vi.advanceTimersByTime(500);
    framework.execute();
    return show.mock.calls.length;
  };
  expect([hold('end'), hold('cancel')]).toEqual([4, 3]);
  vi.useRealTimers();
  show.mockRestore();
});
