import type { gameProto } from '#proto';
import { App } from '../../../App';
import { dynEvent, GameEvent } from '../../../config/GameEvent';
import { Logger } from '../../../framework/log/Logger';
import { ActorDataStrategyFactory, type IActorDataStrategy } from '../../data/ActorDataStrategyFactory';
import type { Receivers } from '../../net/protocol/BaseProtocol';

type Kind = gameProto.enum_def.ActorDataType;

/** Hands a change to whoever keeps the records of its kind, and tells of it. A newer server may know more kinds. */
function pass(kind: Kind, receiver: string, change: (strategy: IActorDataStrategy) => void): void {
  const strategy = ActorDataStrategyFactory.getStrategy(kind);
  if (!strategy) return Logger.logBusiness(`未处理的角色数据类型: ${kind} for ${receiver}`, '', 'Property2');
  change(strategy);
  App.EventManager.emitEvent(dynEvent(GameEvent.ACTOR_DATA_CHANGE, kind), kind);
}

/** The lists that the server keeps for the player. */
export const receiveRecords = (): Receivers<2> => ({
  s_actor_list_data_3: (message) =>
    pass(message.type, 'handlerActorListInit', (strategy) => strategy.handleInit(message)),
  s_actor_list_data_del_4({ list }) {
    for (const row of list) pass(row.type, 'handlerActorDelete', (strategy) => strategy.handleDelete(row));
  },
  s_actor_list_data_change_5: (message) =>
    pass(message.type, 'handlerActorChange', (strategy) => strategy.handleChange(message)),
});
