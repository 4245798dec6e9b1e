import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_AchieveEx } from '../../../../config/newCfg/tasks/CFG_AchieveEx';
import { CFG_QuestEX } from '../../../../config/newCfg/tasks/CFG_QuestEX';
import type { Unit } from '../../../unit/base/Unit';
import { VoMonster } from '../../../unit/VoMonster';

const { achieve_KillMonsterOnId } = gameProto.enum_def.AchieveEventID;

/** Whether the main task asks for this monster. */
export function isWanted({ data }: Unit): boolean {
  if (!(data instanceof VoMonster)) return false;
  const quest = CFG_QuestEX.getTaskInfo(App.acModel?.getPropValueAsNumber(Prop.QuestId) ?? 0);
  const goal = quest && CFG_AchieveEx.getOrNull(quest.achieve);
  return goal?.type === achieve_KillMonsterOnId && goal.params.includes(data.idExcel);
}
