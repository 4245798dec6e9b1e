/*
 * Checks EmblemMgr against small made-up tables: which task the tracker follows, where red dots
 * appear and how rewards are gathered. The App services are replaced by just what the manager
 * needs, with a real property model as the hero. The manager is one shared instance, so its state,
 * the stored settings and the hero's properties are reset before each test.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { App } from '../../../../App';
import { testTables } from '../../../../config/autoCFG/testTables';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { EventManager } from '../../../../manager/event/EventManager';
import type { UserController } from '../../../../manager/Player';
import { Store, StoreType } from '../../../../manager/settings/Store';
import { TimeManager } from '../../../../manager/TimeManager';
import type { ViewManager } from '../../../../manager/views/ViewManager';
import { ActorPropertyModel } from '../../../data/ActorPropertyModel';
import { AchieveMgr } from '../../achieve/model/AchieveMgr';
import type { VoItemData } from '../../bag/model/VoItemData';
import { EmblemMgr } from './EmblemMgr';

const group = (id: number, open_day: number) => ({ id, open_day, funcIds: [], awards: [] });
const task = (id: number, idx: number) => ({ id, idx, achieve: 10 * id + idx });
// Emblem 1 has three tasks, emblem 2 none. Emblem 3 has a task but opens on day 1,000,000, so it
// stands for a day that hasn't come.
testTables({
  CFG_Function: { 35: { id: 35, conditons: [] } },
  CFG_EmblemGroup: { 1: group(1, 1), 2: group(2, 1), 3: group(3, 1_000_000), 4: group(4, 1) },
  CFG_EmblemAchieve: { 1: { 1: task(1, 1), 2: task(1, 2), 3: task(1, 3) }, 3: { 1: task(3, 1) } },
});

const hero = new ActorPropertyModel();
const send = vi.fn();
let isWindowOpen = false;
App.register({
  EventManager: () => EventManager.getInstance(),
  TimeManager: () => TimeManager.getInstance(),
  UserController: () => ({ heroInfo: { getMainHero: () => ({ acModel: hero }) } }) as unknown as UserController,
  // Reads the variable at each call, so a test can open the window halfway through.
  ViewManager: () => ({ isOpened: () => isWindowOpen }) as unknown as ViewManager,
  Misc15: () => ({ sendSetting: send, sendHangupData: () => {} }),
});

const manager = EmblemMgr.instance();
/** 0 to be done, 1 to be claimed, 2 taken. */
const setStatus = (...states: readonly number[]): void =>
  states.forEach((status, i) =>
    AchieveMgr.instance().setAchieve(11 + i, { id: 11 + i, count: 0, flag: [0, 1, 3][status]! }),
  );
/**
 * The emblem and the index of the followed task, as stored in the settings; [0, 0] means that none
 * is followed.
 */
const followed = () =>
  [Store.EMBLEM_ID_IDX, Store.EMBLEM_ID_IDX_END].map((place) => Store.getItemServer(place, StoreType.int32));
// Achievements aren't reset here, so a test that depends on them has to call setStatus itself.
beforeEach(() => {
  Store.clear();
  manager.clear();
  hero.setPropValue(Prop.EmblemLevel, 1);
  hero.setPropValue(Prop.BitFlag0, 0);
  send.mockClear();
});

test('the tracker follows the first task with something left; settings travel only when that changes', () => {
  setStatus(2, 1, 0);
  manager.handleEmAchiNone();
  manager.handleEmAchiNone();
  // Task 1 is taken, so task 2 of emblem 1 is followed, with achievement 10 * 1 + 2 = 12. Two
  // calls led to one sending, because the second found nothing changed.
  expect([followed(), send.mock.calls.length, manager.getEmAchiCfg()]).toMatchObject([[1, 2], 1, { achieve: 12 }]);
  setStatus(2, 2, 0);
  manager.handleEmAchiNone();
  expect(followed()).toEqual([1, 3]);
  for (const level of [2, 3]) {
    hero.setPropValue(Prop.EmblemLevel, level); // one without tasks, and one whose day hasn't come
    manager.handleEmAchiNone();
    expect(followed()).toEqual([0, 0]);
  }
});

test('only what the player can take now has a red dot', () => {
  // Places count from 0 and emblems from 1, so place 0 is emblem 1. Place 4 lies beyond the four
  // groups and must stay dark.
  const dots = () => [0, 1, 2, 3, 4].map((place) => manager.checkRedPoint(place));
  const none = dots().fill(false);
  // Each case holds the level, BitFlag0, the task states and the places expected to be red. The
  // third and fourth differ only in the flag: with all tasks taken, the prize is due at 0 and no
  // longer at 1.
  const cases = [
    [1, 0, [0, 0, 2], []],
    [1, 0, [0, 1, 2], [0]],
    [1, 0, [2, 2, 2], [0]], // the prize
    [1, 1, [2, 2, 2], []],
    [2, 0, [2, 2, 2], []], // no tasks, no prize
    [3, 0, [2, 2, 2], []],
  ] as const;
  for (const [level, flags, states, places] of cases) {
    hero.setPropValue(Prop.EmblemLevel, level);
    hero.setPropValue(Prop.BitFlag0, flags);
    setStatus(...states);
    expect(dots()).toEqual(none.map((_, place) => (places as readonly number[]).includes(place)));
  }
});

test('rewards are shown together, and the next player hears of none', () => {
  const shown = vi.fn();
  App.EventManager.addEventListener('ACHIEVE_REWARD', shown, shown);
  const reward = ['diamond', 'star'] as unknown as readonly VoItemData[];
  // Must not count: if these 3 were still awaited, the two collections below wouldn't be enough to
  // show anything.
  manager.expectAwards(3); // away from the window, where each shows itself
  isWindowOpen = true;
  manager.expectAwards(2);
  manager.collect(reward);
  expect(shown).not.toHaveBeenCalled();
  manager.collect(reward);
  // Shown once, after the second of two claims, with both rewards joined: 2 + 2 = 4 items.
  expect([shown.mock.calls.length, manager.takeAwards().length]).toEqual([1, 4]);
  manager.expectAwards(2);
  manager.collect(reward);
  // Ends the waiting early, so the one reward that did arrive is shown with its 2 items.
  manager.endClaims(); // the other was refused
  expect([shown.mock.calls.length, manager.takeAwards().length]).toEqual([2, 2]);
  manager.expectAwards(2);
  manager.collect(reward);
  manager.clear();
  manager.collect(reward);
  // Clearing drops the reward gathered before it and the claim still awaited. The next one is
  // shown at once and holds 2 items, not 4.
  expect([shown.mock.calls.length, manager.takeAwards().length]).toEqual([3, 2]);
});
