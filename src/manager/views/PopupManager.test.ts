/*
 * Checks which windows PopupManager opens by itself, in what order, and what holds them back. A
 * fake ViewManager writes each window that opens into `shown`, and closing one there sends
 * VIEW_CLOSE through the real EventManager. The tests set the situation with `isOffline`,
 * `isReady` and `gathered`. These and the registered ShopMgr outlive a test, so a new one must set
 * what it depends on.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { App } from '../../App';
import { testTables } from '../../config/autoCFG/testTables';
import { GameEvent } from '../../config/GameEvent';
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
let isReady = true;
const views = {
  show: (id: string, data: unknown, { onFailed }: ViewOptions) => {
    if (isOffline) return onFailed?.();
    open.add(id);
    // All notices share one window, so they are recorded by their `popupId`, other windows by
    // their id.
    shown.push(id === ViewId.FUNCTION_OPEN_WINDOW_VIEW ? (data as { popupId: number }).popupId : id);
  },
  isOpened: (id: string) => open.has(id),
  closeByUri: (id: string) => {
    open.delete(id);
    EventManager.getInstance().emitEvent(GameEvent.VIEW_CLOSE, id);
  },
};
let gathered = 0;
const hero = { getPropValueAsNumber: () => gathered };

// The notices are listed as 5, 3, while the tests expect 3 first: the order of these rows doesn't
// decide.
testTables({
  CFG_PopupFunc: [5, 3].map((id) => ({ id, funcId: id })),
  CFG_Function: [{ id: 3 }, { id: 5 }],
  CFG_HangUpBase: { sys_open_id: 3 },
});
App.register({
  Socket: () => ({ isReady }) as never,
  Store: () => Store,
  ShopMgr: () => ({ hasFaceOffer: () => false }) as never,
  Misc15: () => ({ sendSetting: () => {}, sendHangupData: () => {} }),
  EventManager: () => EventManager.getInstance(),
  ViewManager: () => views as unknown as ViewManager,
  UserController: () => ({ heroInfo: { getMainHero: () => ({ acModel: hero }) } }) as unknown as UserController,
});

beforeEach(() => {
  Store.clear();
  open.clear();
  shown.length = 0;
  // Without its argument, `destroy` also ends the silence that `destroy(true)` leaves behind,
  // which would otherwise outlast the next `init`.
  PopupManager.instance.destroy();
  PopupManager.instance.clear();
  vi.spyOn(console, 'log').mockImplementation(() => {});
});

test('notices of new functions come one after the other, and never again', () => {
  const queue = PopupManager.instance;
  queue.init();
  queue.checkAndQueuePopups();
  const closed = vi.fn();
  queue.registerCloseCallback(3, closed);
  queue.checkAndQueuePopups(); // finds 5 again
  expect([shown, queue.getPopupQueue()]).toEqual([[3], [5]]);
  queue.closeCurrentPopup();
  queue.closeCurrentPopup();
  queue.checkAndQueuePopups();
  expect([shown, closed.mock.calls.length, queue.isShowingPopup()]).toEqual([[3, 5], 1, false]);
});

test('a notice whose window cannot be had comes with the next check, and keeps no others away', () => {
  const queue = PopupManager.instance;
  isOffline = true;
  queue.checkAndQueuePopups();
  isOffline = false;
  // The failed notice 3 was neither lost nor counted as seen: it comes first again, and 5 waits
  // behind it.
  queue.checkAndQueuePopups();
  expect([shown, queue.getPopupQueue()]).toEqual([[3], [5]]);
});

test('what would open while the player is away waits until he is back', () => {
  gathered = 3600;
  App.register({ ShopMgr: () => ({ hasFaceOffer: () => true }) as never });
  const queue = PopupManager.instance;
  const loop = vi.spyOn(framework.timer, 'loop');
  queue.init();
  queue.checkAndQueuePopups();
  const closeBoth = (): void => {
    views.closeByUri(ViewId.IDLE_VIEW);
    queue.closeCurrentPopup();
    queue.checkAndQueuePopups();
  };
  isReady = false;
  // The connection is gone, so closing both windows brings neither the offer nor notice 5.
  closeBoth();
  expect([shown, queue.getPopupQueue()]).toEqual([[ViewId.IDLE_VIEW, 3], [5]]);
  isReady = true;
  // The third argument of the latest `loop` is the method that the timer would run, here called by
  // hand with the queue as `this`. The second call must not open the offer again.
  const everySecond = loop.mock.lastCall![2];
  everySecond.call(queue);
  everySecond.call(queue);
  closeBoth();
  expect(shown.slice(2)).toEqual([ViewId.FACE_VIEW, 5]);
});

test.each([
  [3599, [ViewId.FACE_VIEW]],
  [3600, [ViewId.IDLE_VIEW, ViewId.FACE_VIEW]],
])('after %i seconds away, the player sees %j', (seconds, expected) => {
  // 3600 is the first value that brings the idle window; the offer follows once that is closed. At
  // 3599 the offer comes alone.
  gathered = seconds;
  App.register({ ShopMgr: () => ({ hasFaceOffer: () => true }) as never });
  PopupManager.instance.init();
  views.closeByUri(ViewId.IDLE_VIEW);
  expect(shown).toEqual(expected);
});

test('on another server nothing opens by itself until the next login', () => {
  gathered = 0;
  App.register({ ShopMgr: () => ({ hasFaceOffer: () => true }) as never });
  const queue = PopupManager.instance;
  queue.init();
  // With `true`, neither the next `init` nor the event opens anything. The plain `destroy` below
  // lifts this: the offer comes again, and the event brings notice 3.
  queue.destroy(true);
  queue.init();
  App.EventManager.emitEvent(GameEvent.ACHIEVE_UPDATE, []);
  expect(shown).toEqual([ViewId.FACE_VIEW]);
  queue.destroy();
  queue.init();
  App.EventManager.emitEvent(GameEvent.ACHIEVE_UPDATE, []);
  expect(shown).toEqual([ViewId.FACE_VIEW, ViewId.FACE_VIEW, 3]);
});
