import { CFG_MainFunc } from '../../autoCFG/ConfigInterface';
import type { FunctionType } from './CFGFunction';

/** The buttons of the main menu. */
export class CFG_MainFuncEx extends CFG_MainFunc {
  /** In the order of the table. */
  static getFunctionListByType(type: FunctionType): readonly CFG_MainFuncEx[] {
    return CFG_MainFuncEx.getList().filter((row) => row.type === type && row.sort >= 0);
  }

  static sortFunctionList(list: readonly CFG_MainFuncEx[]): readonly CFG_MainFuncEx[] {
    return list.toSorted((a, b) => a.sort - b.sort);
  }
}
