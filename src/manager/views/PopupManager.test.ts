import { beforeEach, expect, test, vi } from 'vitest';
import { App } from '../../App';
import { testTables } from '../../config/autoCFG/testTables';
import { GameEvent } from '../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../../config/ViewConst';
import { framework } from '../../framework/Framework';
import { EventManager } from '../event/EventManager';
import type { UserController } from '../Player';
import { Store } from '../settings/Store';
import { PopupManager } from './PopupManager';
import type { ViewOptions } from './View';
import type { ViewManager } from './ViewManager';

const open = new Set<string>();
const shown: unknown[] = [];
let isOffline = false;
const views = {
  show: (id: string, data: unknown, { onFailed }: ViewOptions) => {
    if (isOffline) return onFailed?.();
    open.add(id);
    shown.push(id === ViewId.FUNCTION_OPEN_WINDOW_VIEW ? (data as { popupId: number }).popupId : id);
  },
  isOpened: (id: string) => open.has(id),
  hasViewOpened: () => open.size > 0,
  exists: (id: string) => id !== ViewId.MAIL_VIEW,
  closeByUri: (id: string) => {
    open.delete(id);
    EventManager.getInstance().emitEvent(GameEvent.VIEW_CLOSE, id);
  },
};
let gathered = 0;
let isInFight = false;
const hero = { getPropValueAsNumber: () => gathered };

testTables({
  CFG_PopupFunc: [5, 3, 4].map((id) => ({ id, funcId: id })),
  // Mail can't be opened yet: nobody hears of it.
  CFG_Function: [{ id: 3 }, { id: 4, func: '@@showWin,MAIL_VIEW' }, { id: 5, func: '@@showWin,BAG_VIEW' }],
  CFG_HangUpBase: { sys_open_id: 3 },
});
App.register({
  Store: () => Store,
  ShopMgr: () => ({ hasFaceOffer: () => false }) as never,
  MapManager: () => ({ isInFight }) as never,
  Misc15: () => ({ sendSetting: () => {}, sendHangupData: () => {} }),
  EventManager: () => EventManager.getInstance(),
  ViewManager: () => views as unknown as ViewManager,
  UserController: () => ({ heroInfo: { getMainHero: () => ({ acModel: hero }) } }) as unknown as UserController,
});

beforeEach(() => {
  vi.useRealTimers();
  Store.clear();
  open.clear();
  shown.length = 0;
  PopupManager.instance.destroy();
  PopupManager.instance.clear();
  vi.spyOn(console, 'log').mockImplementation(() => {});
});

test('notices of new functions come one after the other, and never again', () => {
  const queue = PopupManager.instance;
  queue.init(); // also finds those that the player left before they came
  const closed = vi.fn();
  queue.registerCloseCallback(3, closed);
  queue.checkAndQueuePopups(); // finds 5 again
  expect([shown, queue.getPopupQueue()]).toEqual([[3], [5]]);
  queue.closeCurrentPopup();
  queue.closeCurrentPopup();
  queue.checkAndQueuePopups();
  expect([shown, closed.mock.calls.length, queue.isShowingPopup()]).toEqual([[3, 5], 1, false]);
});

test('no notice covers a duel, or a window that the player has open', () => {
  vi.useFakeTimers();
  open.add(ViewId.BAG_VIEW);
  isInFight = true;
  PopupManager.instance.init();
  PopupManager.instance.checkAndQueuePopups();
  expect(shown).toEqual([]);
  views.closeByUri(ViewId.BAG_VIEW); // another may follow at once
  vi.advanceTimersByTime(1000);
  framework.timer._update();
  expect(shown).toEqual([]);
  isInFight = false;
  vi.advanceTimersByTime(1000);
  framework.timer._update();
  expect(shown).toEqual([3]);
});

test.each([
  ['the banner of a finished task', () => App.EventManager.emitEvent(GameEvent.TASK_FINISH), [[], [], [3]]],
  ['a new level', () => App.EventManager.emitEvent(GameEvent.MY_ACMODEL_PROP, Prop.CREATURE_LEVEL, '2', 1), [[], [3]]],
])('a notice waits until %s is gone', (_, happens, seconds) => {
  vi.useFakeTimers();
  App.ViewManager.show(ViewId.FACE_VIEW, undefined, {});
  PopupManager.instance.init();
  views.closeByUri(ViewId.FACE_VIEW);
  happens();
  PopupManager.instance.checkAndQueuePopups();
  shown.length = 0;
  for (const expected of seconds) {
    vi.advanceTimersByTime(1000);
    framework.timer._update();
    expect(shown).toEqual(expected);
  }
});

test('a notice whose window cannot be had comes with the next check, and keeps no others away', () => {
  const queue = PopupManager.instance;
  isOffline = true;
  queue.checkAndQueuePopups();
  isOffline = false;
  queue.checkAndQueuePopups();
  expect([shown, queue.getPopupQueue()]).toEqual([[3], [5]]);
});

test.each([
  [3599, [ViewId.FACE_VIEW]],
  [3600, [ViewId.IDLE_VIEW, ViewId.FACE_VIEW]],
])('after %i seconds away, the player sees %j', (seconds, expected) => {
  gathered = seconds;
  App.register({ ShopMgr: () => ({ hasFaceOffer: () => true }) as never });
  PopupManager.instance.init();
  views.closeByUri(ViewId.IDLE_VIEW);
  expect(shown).toEqual(expected);
});

test('the offer of the day waits until the player has seen what he has earned', () => {
  gathered = 3600;
  App.register({ ShopMgr: () => ({ hasFaceOffer: () => true }) as never });
  PopupManager.instance.init();
  open.add(ViewId.AWARD_POP_VIEW);
  views.closeByUri(ViewId.IDLE_VIEW);
  expect(shown).toEqual([ViewId.IDLE_VIEW]);
  views.closeByUri(ViewId.AWARD_POP_VIEW);
  expect(shown).toEqual([ViewId.IDLE_VIEW, ViewId.FACE_VIEW]);
});

test('on another server the notices go on, and nobody is greeted again', () => {
  gathered = 0;
  App.register({ ShopMgr: () => ({ hasFaceOffer: () => true }) as never });
  const queue = PopupManager.instance;
  queue.init();
  views.closeByUri(ViewId.FACE_VIEW);
  queue.destroy(true);
  queue.init();
  expect(shown).toEqual([ViewId.FACE_VIEW, 3]);
  queue.closeCurrentPopup();
  expect(shown).toEqual([ViewId.FACE_VIEW, 3, 5]);
});
