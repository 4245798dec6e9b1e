// The game doesn't use this: `PhysicsActivityMgr` looks at each step of `CFG_PhysicAward`.

import { CFG_PhysicAward } from '../../autoCFG/ConfigInterface';

/** What a score in the physics carnival brings. */
export class CFG_PhysicAwardEx extends CFG_PhysicAward {
  /** The last step that the score reaches; 0 for none. */
  static getCurProgressByCircleTimes(score: number): number {
    return CFG_PhysicAwardEx.getList().findLast((step) => step.score <= score)?.id ?? 0;
  }
}
