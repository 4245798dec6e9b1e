/*
 * Registers the carnival with the program: its message handlers, its red points and the condition
 * that hides it. All three work on the single PhysicsActivityMgr, so a message that changes the
 * model also changes what the dot and the condition answer.
 */
import { FuncId } from '../../../config/newCfg/core/FuncId';
import { dot, group } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';
import { PhysicsActivityMgr } from './model/PhysicsActivityMgr';
import { receiveCarnival } from './model/receive';

const carnival = PhysicsActivityMgr.instance;

/** The carnival with a wheel at which knives are thrown. */
export const physicsActivity = {
  receives: { Activity102: receiveCarnival },
  // The dot names the events emitted by receiveCarnival after a change; a new source of awards
  // needs its event here too.
  dots: () => [
    group('PHYSICS_CARNIVAL_MAIN'),
    dot('PHYSICS_CARNIVAL_PAGE1', 'PHYSICS_CARNIVAL_MAIN', () => carnival.hasPhysicsRedPoint(), [
      'PHYSICS_TASK_CHANGE',
      'PHYSICS_SCORE_CHANGE',
      'PHYSICS_CHANGE',
    ]),
  ],
  conditions: { hidden: { [FuncId.PhysicsActivity]: () => carnival.isHidden } },
} satisfies Feature;
