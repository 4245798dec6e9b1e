/*
 * Sample data for the dialog with an NPC: one taken from the tables, one with a very long
 * sentence, and one whose NPC id is 0.
 */
import { CFG_TaskDialogEx } from '../../../config/newCfg/tasks/CFG_TaskDialogEx';
import { type Examples, ViewId } from '../../../config/ViewConst';

const COOK = 2;
const LONGEST = '二十八个字的一句话也要放得下所以这里写得很长很长直到写满为止了。';

export const examples: Examples = {
  [ViewId.TASK_NPC_DIALOG_VIEW]: () => ({ ...CFG_TaskDialogEx.getTaskDialogList(9), taskId: 5, isAccept: true }),
  'ui/task/taskNpcDialog#long': () => ({ dialogs: [LONGEST], npcIds: [COOK], taskId: 0 }),
  'ui/task/taskNpcDialog#hero': () => ({ dialogs: ['灯油不够了。'], npcIds: [0], taskId: 0 }),
};
