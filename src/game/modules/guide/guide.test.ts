/*
 * Tests the guide manager with small tables, real nodes and an overlay that merely records what it
 * is told. Time is faked and moves only through pass. The tests share one manager, store and
 * scene, so their order matters: the first leaves guides 1 and 2 finished, the second clears the
 * store and destroys a node, the third writes the records it needs, and the fourth still uses the
 * mocks set up in the third.
 */
import { expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { App } from '../../../App';
import { testTables } from '../../../config/autoCFG/testTables';
import { GameEvent } from '../../../config/GameEvent';
import { CFG_GuideEx } from '../../../config/newCfg/core/CFG_GuideEx';
import { Node } from '../../../engine/node/Node';
import { stage } from '../../../engine/node/Stage';
import { framework } from '../../../framework/Framework';
import { Store, StoreType } from '../../../manager/settings/Store';
import { registerAll } from '../../../registerAll';
import { GuideMgr, GuideState } from './model/GuideMgr';
import { type GuideOverlay, GuideType } from './model/GuideOverlay';

/**
 * Fields in more replace the defaults, so a row names just what sets it apart from a plain step.
 */
const step = (id: number, number: number, target: string, more = {}) => ({
  id,
  step: number,
  view: 'MAINUI',
  target,
  txtPos: [],
  fingerPos: [],
  delay: 0,
  nextStep: 0,
  ...more,
});
const NOT_FINISHED = gameProto.enum_def.ActorCondition.emAC_NotFinishGuide;
/** Always met. */
const conditions = [{ type: 999 }];
// Guide 1 has two steps with existing targets, guide 2 points at a node that is never created, 40
// has a condition that is never met, 41 depends on isAsked, and 42 has no conditions and is
// started by hand.
testTables({
  CFG_Guide: [
    step(1, 1, 'first', { conditions }),
    step(1, 2, 'second'),
    step(2, 1, 'missing', { conditions }),
    step(40, 1, 'first', { conditions: [{ type: 998 }] }),
    step(41, 1, 'tab', { conditions: [{ type: 997 }], type: 3 }),
    step(42, 1, 'thing', { type: 4 }),
    step(42, 2, 'place', { type: 5 }),
  ],
});

vi.useFakeTimers();
registerAll();
vi.spyOn(console, 'log').mockImplementation(() => {});
vi.spyOn(App.Socket, 'sendBinaryMessage').mockImplementation(() => {});
const { ConditionStd } = await import('../../../config/struct/ConditionStd');
let isAsked = false;
// Condition 997 reads isAsked anew at each check, so a test can switch it on and off.
ConditionStd.answer({ met: { 999: () => true, 998: () => false, 997: () => isAsked } });
vi.spyOn(App, 'acModel', 'get').mockReturnValue({} as never);

const scene = new Node('scene');
const [first, second] = ['first', 'second'].map((name) => scene.addChild(new Node(name)));
App.gameScene = { node: scene } as never;
stage.run(scene);

const seen: string[] = [];
let isBlocked = false;
let isShown = false;
const overlay: GuideOverlay = {
  isValid: true,
  showBlockClick: (blocked) => {
    isBlocked = blocked;
  },
  // push returns the new length, which is at least 1, so the answer is true for each target.
  setTarget: (_, [name = '']) => !!seen.push(name),
  showStep: () => {},
  show: () => {
    isShown = true;
  },
  hide: () => {
    isShown = false;
  },
};
/**
 * Fifty rounds of 20 ms make a second, so pass(0.5) takes 25. The framework's timer is updated
 * after each slice, as it would be frame by frame.
 */
const pass = (seconds: number): void => {
  for (let i = 0; i < 50 * seconds; i++) {
    vi.advanceTimersByTime(20);
    framework.timer._update();
  }
};

test('a guide goes from step to step, is remembered, and gives up what is not there', () => {
  const guide = GuideMgr.instance;
  guide.setGuideCom(overlay);
  guide.update();
  expect([guide.currentGuideId, guide.state, isBlocked]).toEqual([1, GuideState.Running, true]);
  // Clicks are blocked while the step is being prepared. Half a second later it has been shown,
  // and the guide waits for the player with clicks let through.
  pass(0.5);
  expect([seen, guide.state, isBlocked]).toEqual([['first'], GuideState.Waiting, false]);
  guide.advance();
  pass(0.5);
  guide.advance();
  expect([seen, guide.isGuideFinished(1), guide.state]).toEqual([['first', 'second'], true, GuideState.Idle]);
  // Guide 1 has just been finished, so the condition fails for it; guide 3 has never run, so it is
  // met.
  expect([1, 3].map((value) => ConditionStd.checkMet({ type: NOT_FINISHED, value }))).toEqual([false, true]);

  guide.update();
  expect(guide.currentGuideId).toBe(2);
  // After ten seconds the guide is still looking for its target and blocking clicks. One second
  // more and it has given up, counts as finished and lets the clicks through.
  pass(10);
  expect([guide.state, isBlocked]).toEqual([GuideState.Running, true]);
  pass(1);
  expect([guide.isGuideFinished(2), guide.isRuningGuide, isBlocked]).toEqual([true, false, false]);
});

test('a guide steps aside for a window, and when what it points at has gone it waits for another chance', () => {
  // Guides 1 and 2 were finished in the test before; without this guide 1 would not start again.
  Store.clear();
  const guide = GuideMgr.instance;
  guide.update();
  pass(0.5);
  const window = vi.spyOn(App.ViewManager, 'hasViewOpened').mockReturnValue(true);
  App.EventManager.emitEvent(GameEvent.VIEW_SHOW, {} as never);
  expect(isShown).toBe(false); // it would cover the window
  window.mockRestore();
  guide.update();
  expect(isShown).toBe(true);
  // Here isOpened reports the window, and the guide comes back on VIEW_CLOSE itself, without a
  // call of update.
  const journey = vi.spyOn(App.ViewManager, 'isOpened').mockReturnValue(true);
  App.EventManager.emitEvent(GameEvent.VIEW_SHOW, {} as never);
  expect(isShown).toBe(false);
  journey.mockRestore();
  App.EventManager.emitEvent(GameEvent.VIEW_CLOSE, '');
  expect(isShown).toBe(true);
  // Losing the target in the middle of a step must not record the guide as finished, or it could
  // not be offered again.
  first!.destroy();
  guide.update();
  expect([guide.isGuideFinished(1), second!.isValid]).toEqual([false, true]);
  guide.destroy();
});

test('a free step waits for what is behind a tab, and is over when it is gone again', () => {
  // This also takes away the spies set at the top, so the three that are still needed are set
  // again.
  vi.restoreAllMocks();
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(App.Socket, 'sendBinaryMessage').mockImplementation(() => {});
  vi.spyOn(App, 'acModel', 'get').mockReturnValue({} as never);
  const panel = scene.addChild(new Node('panel'));
  panel.addChild(new Node('tab'));
  panel.active = false;
  const guide = GuideMgr.instance;
  guide.setGuideCom(overlay);
  // Bits 1 and 2 are set, which marks guides 1 and 2 as finished and leaves the way free for 41.
  Store.setItemServer(Store.RECORD_GUIDE, 0b110, StoreType.int32);
  isAsked = true;
  guide.update();
  // The condition held just long enough for the guide to be picked; one that is already running
  // goes on without it.
  isAsked = false;
  pass(0.5);
  expect([guide.currentGuideId, isShown]).toEqual([41, false]);
  // The tab has been there all along, but it can be pointed at only while its parent is active.
  panel.active = true;
  guide.update();
  expect(isShown).toBe(true);
  panel.active = false;
  guide.update();
  expect([guide.isRuningGuide, isShown]).toEqual([false, false]);
  guide.destroy();
});

test('who loses the touch while he learns to drag is shown again what to take, and is free once it is gone', () => {
  const guide = GuideMgr.instance;
  guide.setGuideCom(overlay);
  const [thing, place] = ['thing', 'place'].map((name) => scene.addChild(new Node(name)));
  const take = (seconds: number): void => {
    guide.drag.onTouchStart(thing!);
    pass(seconds);
  };
  guide.startGuide(CFG_GuideEx.getStep(42, 1)!);
  pass(0.5);
  // Both cases must lead back to step 1, whether or not the next step has already been shown.
  for (const held of [0.5, 0.1]) {
    take(held); // where to lay it is shown by now, or will be soon
    guide.drag.onTouchLost();
    pass(0.5);
    expect([guide.currentStepIndex, guide.currentGuideType]).toEqual([1, GuideType.DragBegin]);
  }
  take(0.5);
  expect(guide.currentGuideType).toBe(GuideType.DragEnd);
  place!.destroy(); // the connection was lost, and the window with it
  guide.update();
  // With the place to drop it gone, the guide has to end instead of holding the player in the
  // drag.
  expect(guide.currentGuideId).not.toBe(42);
  guide.destroy();
});
