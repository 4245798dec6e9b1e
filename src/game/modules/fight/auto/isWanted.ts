import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_AchieveEx } from '../../../../config/newCfg/tasks/CFG_AchieveEx';
import { CFG_QuestEX } from '../../../../config/newCfg/tasks/CFG_QuestEX';
import type { Point } from '../../../../engine/node/space';
import type { Unit } from '../../../unit/base/Unit';
import { soughtBoss } from '../../../unit/fight/sought';
import { VoMonster } from '../../../unit/VoMonster';
import { findGoal } from '../../map/model/findGoal';
import { findStep } from '../../task/model/story';

const { achieve_KillMonsterOnId } = gameProto.enum_def.AchieveEventID;

/** Whom he came for: the monsters of the main task, or a boss. */
function findWanted(): readonly number[] {
  const boss = soughtBoss();
  if (boss) return [boss];
  const quest = CFG_QuestEX.getTaskInfo(App.acModel?.getPropValueAsNumber(Prop.QuestId) ?? 0);
  const goal = quest && CFG_AchieveEx.getOrNull(quest.achieve);
  return goal?.type === achieve_KillMonsterOnId ? goal.params : [];
}
export const isHunting = (): boolean => findWanted().length > 0;
export const isWanted = ({ data }: Unit): boolean => data instanceof VoMonster && findWanted().includes(data.idExcel);

/** Where those live for whom the main task still asks, if that is on this map. */
export const findHunt = (): Point | null =>
  !soughtBoss() && findStep()?.kind === 'do' && isHunting() ? findGoal() : null;
