/*
 * Connects the server's carnival messages to the model. Each handler hands its message to a method
 * of PhysicsActivityMgr, and all but the one for the full list then emit an event on which views
 * and red points redraw.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import type { Receivers } from '../../../net/protocol/BaseProtocol';
import { PhysicsActivityMgr } from './PhysicsActivityMgr';

type Change = 'PHYSICS_CHANGE' | 'PHYSICS_SCORE_CHANGE' | 'PHYSICS_TASK_CHANGE';

/** What the server tells of the carnival. Whoever listens finds the model changed. */
export const receiveCarnival = (): Receivers<102> => {
  const carnival = PhysicsActivityMgr.instance;
  // Builds a handler from a model method and an event. The methods are passed unbound, hence the
  // call with carnival as this.
  const then =
    <Message>(apply: (message: Message) => void, event: Change) =>
    (message: Message): void => {
      // Must precede the event, or listeners would draw the old values.
      apply.call(carnival, message);
      App.EventManager.emitEvent(GameEvent[event]);
    };
  return {
    s_carnival_act_list_12: (message) => carnival.initActCarnival(message),
    s_physic_game_data_13: then(carnival.initData_13, 'PHYSICS_CHANGE'),
    s_physic_game_use_14: then(carnival.upData_14, 'PHYSICS_SCORE_CHANGE'),
    s_physic_game_task_data_15: then(carnival.initData_15, 'PHYSICS_TASK_CHANGE'),
    s_physic_game_task_progress_16: then(carnival.upData_16, 'PHYSICS_TASK_CHANGE'),
    // Emits nothing if the message carried no usable entry.
    s_carnival_act_update_17(message) {
      if (carnival.updateActCarnival(message)) App.EventManager.emitEvent(GameEvent.ACTIVITY_LIST_UPDATE);
    },
    s_physic_game_task_award_19: then(carnival.upData_19, 'PHYSICS_TASK_CHANGE'),
  };
};
