import { Logger } from '../../../framework/log/Logger';
import { CFG_TaskDialog } from '../../autoCFG/ConfigInterface';

/** What people say when they give a task or take it back. */
export class CFG_TaskDialogEx extends CFG_TaskDialog {
  /** Line by line, with who says it. */
  static getTaskDialogList(id: number): { dialogs: string[]; npcIds: number[] } {
    const lines = CFG_TaskDialogEx.getGroup(id);
    if (!lines.length) Logger.error('找不到任务对话:', id);
    return { dialogs: lines.map(({ detail }) => detail), npcIds: lines.map(({ npcId }) => npcId) };
  }
}
