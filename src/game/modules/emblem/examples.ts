/*
 * Prepares the emblem screens with a player at emblem level 3 and a task in each state. Both views
 * take no data, so the examples only set the state that they read.
 */
import { App } from '../../../App';
import { CFG_EmblemAchieve } from '../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { type Examples, ViewId } from '../../../config/ViewConst';
import { AchieveMgr } from '../achieve/model/AchieveMgr';

const [FINISHED, TAKEN] = [1, 3];

/** The third emblem: one task is to be claimed, one has been, one isn't done. */
function climb(): void {
  App.acModel?.setPropValue(Prop.EmblemLevel, 3);
  const tasks = CFG_EmblemAchieve.getList().filter(({ id }) => id === 3);
  tasks.forEach(({ achieve: id }, i) => {
    // Level and progress are picked by position: the first task gets count 22 and flag 1. The
    // lists cover three tasks; a fourth would get undefined for both.
    AchieveMgr.instance().setAchieve(id, { id, count: [22, 300, 12][i]!, flag: [FINISHED, TAKEN, 0][i]! });
  });
}

export const examples: Examples = {
  [ViewId.EMBLEM_VIEW]: () => {
    climb();
    return undefined;
  },
  [ViewId.EMBLEM_UNLOCK_VIEW]: () => {
    climb();
    return undefined;
  },
};
