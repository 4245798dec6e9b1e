import { gameProto } from '#proto';
import { App } from '../../../../App';
import type { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { request } from '../../../net/protocol/request';
import { Store4 } from '../../../net/protocol/Store4';

const { ADT_StoreBuyRecord } = gameProto.enum_def.ActorDataType;
/** None if nothing was sent. */
type Answer = Promise<unknown> | undefined;

/**
 * Nothing is bought later than now: what waited for its connection would be bought twice, because the player has ordered it
 * again meanwhile.
 */
export function now<T>(ask: () => T): T | undefined {
  if (App.Socket.isReady) return ask();
  App.showTip('网络还没有连上，请稍后再试');
  return undefined;
}

/** At a counter. */
export const buyWare = (store: number, idx: number, count: number, isAd = false): Answer =>
  now(() =>
    request(
      () => Store4.sendBuyStoreItem(store, idx, count, isAd),
      's_actor_list_data_change_5',
      ({ type, data }) => type === ADT_StoreBuyRecord && data?.id === store && data.idx === idx,
    ),
  );

/** Buys something of the travelling merchant, or asks him for other things. */
export const askMerchant = (send: () => void): Answer => now(() => request(send, 's_send_mystic_shop_1'));

/** Fetches a reward that a number of the hero counts. */
export const claim = (send: () => void, property: Prop): Answer =>
  now(() => request(send, 's_actor_map_data_change_2', ({ vals }) => property in vals));
