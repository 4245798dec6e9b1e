import { CFG_BrilliantActFunc } from '../../autoCFG/ConfigInterface';

/** The buttons of the activity hall. */
export class CFG_BrilliantActFuncEx extends CFG_BrilliantActFunc {
  /** In the order in which they stand. */
  static getFunctionList(): readonly CFG_BrilliantActFuncEx[] {
    return CFG_BrilliantActFuncEx.getList()
      .filter(({ sort }) => sort >= 0)
      .sort((a, b) => a.sort - b.sort);
  }
}
