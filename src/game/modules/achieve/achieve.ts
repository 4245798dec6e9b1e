import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_QuestEX } from '../../../config/newCfg/tasks/CFG_QuestEX';
import { TaskStatus } from '../../control/TaskInfo';
import type { Feature } from '../../Feature';
import { AchieveMgr } from './model/AchieveMgr';
import { receiveAchievements } from './model/receiveAchievements';

const { ActorCondition } = gameProto.enum_def;
const manager = AchieveMgr.instance();

/** Of a task of the main story; nothing for one that doesn't exist. */
function questStatus(id: number): TaskStatus | null {
  const quest = CFG_QuestEX.getTaskInfo(id);
  return quest && manager.getAchieveStatus(quest.achieve);
}

/** What the game counts of the player's doings: the tasks of the story are measured by it, and much opens with it. */
export const achieve = {
  receives: { Achieve6: receiveAchievements },
  conditions: {
    met: {
      [ActorCondition.emAC_Achieve]: ({ value }) => manager.isAchieveFinish(value),
      [ActorCondition.emAC_HasGetAchieve]: ({ value }) => manager.getAchieveStatus(value) === TaskStatus.Received,
      [ActorCondition.emAC_FinishedQuest]: ({ value }, hero) =>
        hero.getPropValueAsNumber(Prop.QuestId) >= value && questStatus(value) === TaskStatus.Received,
      [ActorCondition.emAC_GetQuest]: ({ value }, hero) =>
        hero.getPropValueAsNumber(Prop.QuestId) >= value && questStatus(value) === TaskStatus.Unfinished,
    },
  },
  forgets: { 'AchieveMgr.clearAllAchieve': () => manager.leave() },
} satisfies Feature;
