import { Logger } from '../../../framework/log/Logger';
import { neighbours } from '../../../neighbours';
import { CFG_Function } from '../../autoCFG/ConfigInterface';
import { ConditionStd } from '../../struct/ConditionStd';
import type { FuncId } from './FuncId';

/** Where a function's button stands on the main screen. */
export enum FunctionType {
  Middle = 1,
  Bottom = 2,
  Left = 3,
}

/** The one way to open anything that has a button. */
export class CFGFunction extends CFG_Function {
  /** The function's row, or that of its stand-in while it is hidden. */
  static getCfg(id: FuncId): CFG_Function | null {
    const row = CFG_Function.getOrNull(id);
    return row?.mappingId && ConditionStd.isHide(id) ? CFG_Function.getOrNull(row.mappingId) : row;
  }

  /**
   * Opens it, or says what is missing. A window gets the numbers, such as its tab; `showGuide` points at the fight buttons
   * where a walk ends.
   */
  static openView(id: FuncId, numbers: readonly number[] = [], showGuide = false): void {
    const row = CFGFunction.find(id);
    if (row && ConditionStd.checkAllMet(row.conditons, true))
      neighbours.HyperlinkHandler.handleLink(row.func, { numbers, showGuide });
  }

  /** The row itself counts, not its stand-in, and what the tables don't know is open. */
  static isOpen(id: number, showTip = false): boolean {
    return ConditionStd.checkAllMet(CFG_Function.getOrNull(id)?.conditons, showTip);
  }

  static canOpen(id: FuncId, showTip = true): boolean {
    const row = CFGFunction.find(id);
    return !!row && ConditionStd.checkAllMet(row.conditons, showTip);
  }

  static canShow(id: FuncId): boolean {
    const row = CFGFunction.find(id);
    return !!row && ConditionStd.checkAllMet(row.showConditions, true);
  }

  private static find(id: FuncId): CFG_Function | null {
    const row = CFGFunction.getCfg(id);
    if (!row) Logger.error('错误界面', id);
    return row;
  }
}
