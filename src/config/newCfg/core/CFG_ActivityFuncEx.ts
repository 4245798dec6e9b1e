import { CFG_ActivityFunc } from '../../autoCFG/ConfigInterface';

/** The buttons of what goes on in the game. */
export class CFG_ActivityFuncEx extends CFG_ActivityFunc {
  /** Those of one bar, in the order in which they stand. */
  static getFunctionListByType(type: number): readonly CFG_ActivityFuncEx[] {
    return CFG_ActivityFuncEx.getList()
      .filter((row) => row.type === type && row.sort >= 0)
      .sort((a, b) => a.sort - b.sort);
  }
}
