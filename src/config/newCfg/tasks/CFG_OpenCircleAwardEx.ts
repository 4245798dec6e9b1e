// The game doesn't use this: `OpenServerLaunchMgr` looks at each step of `CFG_OpenCircleAward`.

import { CFG_OpenCircleAward } from '../../autoCFG/ConfigInterface';

/** What rounds on the board of the launch event bring. */
export class CFG_OpenCircleAwardEx extends CFG_OpenCircleAward {
  /** The last step that so many rounds reach; 0 for none. */
  static getCurProgressByCircleTimes(rounds: number): number {
    return CFG_OpenCircleAwardEx.getList().findLast(({ lib_id }) => lib_id <= rounds)?.id ?? 0;
  }
}
