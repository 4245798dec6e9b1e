/*
 * Takes in the server's achievement pushes. Each entry is written into the shared AchieveMgr first
 * and events go out afterwards, so listeners find the manager up to date. The first push raises
 * ACHIEVE_INIT and then ACHIEVE_UPDATE with the same list, later ones ACHIEVE_UPDATE alone.
 */
import type { PushesOf } from '#proto';
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { TaskStatus } from '../../../control/TaskInfo';
import type { Receivers } from '../../../net/protocol/BaseProtocol';
import { AchieveMgr, type AchieveVo } from './AchieveMgr';

type Sent = PushesOf<6>['s_achieve_list_push_1']['list'][number];

/** The first message after a login lists them all, later ones what has changed. */
export function receiveAchievements(): Receivers<6> {
  const manager = AchieveMgr.instance();
  let isInit = false;

  const update = ({ id, ...sent }: Sent): AchieveVo => {
    // A known achievement is changed in place, so whoever holds the object sees the new numbers.
    // An unknown one starts from zero.
    const achievement = manager.getAchieve(id) ?? { id, count: 0, flag: 0 };
    achievement.count = sent.count;
    achievement.flag = Number(sent.flag);
    manager.setAchieve(id, achievement);
    if (manager.getAchieveStatus(id) === TaskStatus.Received) manager.clearPendingAward(id);
    return achievement;
  };

  return {
    s_achieve_list_push_1({ list }) {
      const changed = list.map(update);
      if (!isInit) {
        isInit = true;
        App.EventManager.emitEvent(GameEvent.ACHIEVE_INIT, changed);
      }
      App.EventManager.emitEvent(GameEvent.ACHIEVE_UPDATE, changed);
    },
  };
}
