/*
 * Connects the celebration's messages to its stored state, its events and its red dot. Each
 * receiver stores first and emits afterwards, so listeners that read the shared manager find the
 * new values.
 */
import { App } from '../../../App';
import { GameEvent } from '../../../config/GameEvent';
import { dot, group } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';
import type { Receivers } from '../../net/protocol/BaseProtocol';
import { SoulCelebrationMgr } from './model/SoulCelebrationMgr';

const feast = SoulCelebrationMgr.instance;

const tellTasks = () => App.EventManager.emitEvent(GameEvent.SOUL_CELEBRATION_TASK_CHANGE);
const receiveSouls = (): Receivers<102> => ({
  s_soul_cele_task_data_20(message) {
    feast.initData_20(message);
    tellTasks();
  },
  s_soul_cele_task_progress_21(message) {
    feast.upData_21(message);
    tellTasks();
  },
  s_soul_cele_task_award_22(message) {
    feast.upData_22(message);
    tellTasks();
  },
  s_soul_cele_count_23(message) {
    feast.initData_23(message);
    App.EventManager.emitEvent(GameEvent.SOUL_CELEBRATION_COUNT_CHANGE);
  },
});

/**
 * One reason is enough: a finished task not yet fetched, or keys for one draw or for ten.
 */
const isWaiting = (): boolean =>
  feast.hasSoulCelebrationTaskRedPoint() || feast.hasSoulCelebrationDrawRed(1) || feast.hasSoulCelebrationDrawRed(10);

/** The celebration of souls. */
export const soulCelebration = {
  receives: { Activity102: receiveSouls },
  // The dot hangs under the entrance's group. Items are among its events because the keys for a
  // draw are held as items, and tasks because their progress and awards count too.
  dots: () => [
    group('SOUL_CELEBRATION_ENTRANCE_RED'),
    dot('SOUL_CARNIVAL_PAGE1', 'SOUL_CELEBRATION_ENTRANCE_RED', isWaiting, [
      'SOUL_CELEBRATION_TASK_CHANGE',
      'ITEM_CHANGE',
    ]),
  ],
} satisfies Feature;
