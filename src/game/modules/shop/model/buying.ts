import { gameProto } from '#proto';
import { App } from '../../../../App';
import type { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { request } from '../../../net/protocol/request';
import { Store4 } from '../../../net/protocol/Store4';

const { ADT_StoreBuyRecord } = gameProto.enum_def.ActorDataType;

/**
 * Nothing is bought later than now: what waited for its connection would be bought twice, because the player has ordered it
 * again meanwhile. He hears if nothing came of it.
 */
async function now(ask: () => Promise<unknown>): Promise<boolean> {
  const isDone = App.Socket.isReady && !!(await ask());
  if (!isDone) App.showTip(App.Socket.isReady ? '没有成功，请再看一眼' : '网络还没有连上，请稍后再试');
  return isDone;
}

/** Buys something whose record then says how often it was. */
export const buy = (send: () => void, kind: number, id: number, idx = 0): Promise<boolean> =>
  now(() =>
    request(
      send,
      's_actor_list_data_change_5',
      ({ type, data }) => type === kind && data?.id === id && data.idx === idx,
    ),
  );

/** At a counter. */
export const buyWare = (store: number, idx: number, count: number, isAd = false): Promise<boolean> =>
  buy(() => Store4.sendBuyStoreItem(store, idx, count, isAd), ADT_StoreBuyRecord, store, idx);

/** Buys something of the travelling merchant, or asks him for other things. */
export const askMerchant = (send: () => void): Promise<boolean> => now(() => request(send, 's_send_mystic_shop_1'));

/** Fetches a reward that a number of the hero counts. */
export const claim = (send: () => void, property: Prop): Promise<boolean> =>
  now(() => request(send, 's_actor_map_data_change_2', ({ vals }) => property in vals));
