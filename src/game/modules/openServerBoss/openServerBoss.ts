import { gameProto } from '#proto';
import { App } from '../../../App';
import type { UnitAnim } from '../../../config/GameDefine';
import { GameEvent } from '../../../config/GameEvent';
import { FuncId } from '../../../config/newCfg/core/FuncId';
import type { Feature } from '../../Feature';
import type { Receivers } from '../../net/protocol/BaseProtocol';
import { OpenServerBossMgr } from './model/OpenServerBossMgr';

declare module '../../../neighbours' {
  interface Neighbours {
    /** Its gifts come by the clock: the server's time of the next one, and how the chest looks until then. */
    OpenServerBossMgr: {
      nextRewardShowTimeMs: number;
      readonly isOpen: boolean;
      /** The player has seen that the boss is there. The server's next word of him clears it. */
      isShowedGotoComp: boolean;
      getCurGatherLimitMonsterAnimation(): UnitAnim.idle | UnitAnim.idle2;
    };
  }
}

const SECOND = 1000;
/** Of the banners about bosses: the one of the opening days has fallen. */
const FALLEN = 4;
const boss = OpenServerBossMgr.instance;
const isRunning = (): boolean => boss.isOpen;

const receiveBoss = (): Receivers<22> => ({
  s_open_server_boss_2({ open }) {
    boss.isOpen = open;
    boss.isShowedGotoComp = false;
    App.EventManager.emitEvent(GameEvent.OPEN_SERVER_BOSS_STATECHANGE);
    App.EventManager.emitEvent(GameEvent.LIMIT_ACT_TASK_UPDATE);
  },
  s_open_server_boss_award_3(news) {
    if (news.time < App.TimeManager.serverTime) return;
    boss.rewardEndTimeMs = news.time * SECOND;
    App.EventManager.emitEvent(GameEvent.BOSS_BROADCAST_MSG, FALLEN, news);
  },
  s_open_server_boss_time_4({ time }) {
    boss.nextRewardShowTimeMs = time * SECOND;
  },
});

/** The boss of the first days after a server opened. */
export const openServerBoss = {
  managers: { OpenServerBossMgr: () => boss },
  receives: { OpenServe22: receiveBoss },
  buttons: { [FuncId.OpenServerBoss]: { isRunning }, [FuncId.OpenServerBoss2]: { isRunning } },
  conditions: {
    met: { [gameProto.enum_def.ActorCondition.emAC_OpenServerBossActOpen]: isRunning },
    hidden: { [FuncId.OpenServerBoss2]: () => !boss.isOpen },
  },
  forgets: { 'OpenServerBossMgr.clear': () => boss.clear() },
} satisfies Feature;
