/*
 * Turns the server's arena messages into the client's own objects. What lasts goes into ArenaMgr
 * or the properties of the player's hero, and an event follows once it is stored, since listeners
 * read it back from there. The ladder is handed over with its event and not kept.
 */
import type { gameProto } from '#proto';
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { ActorPropertyModel } from '../../../data/ActorPropertyModel';
import type { Receivers } from '../../../net/protocol/BaseProtocol';
import { Int64Utils } from '../../../utils/Int64Utils';
import { ArenaMgr } from './ArenaMgr';

const arena = ArenaMgr.instance;

/**
 * An absent name, as when a ladder entry has no info, becomes an empty one.
 */
function actorOf(look: gameProto.proto_common.actor_appear | null, name = ''): ActorPropertyModel {
  const acModel = new ActorPropertyModel();
  acModel.name = name;
  acModel.setAppearance(look);
  return acModel;
}
/**
 * The attack comes out as a string. It goes into the hero's property as it is, while the value
 * objects take it as a number, which is exact only up to 2^53.
 */
const attackOf = (message: { readonly attack: unknown }): string => Int64Utils.getInt64Field(message, 'attack');

/**
 * Shared by the first message and the ladder, which both carry the player's own rank and score.
 * Without a hero the score is dropped, but the rank is kept.
 */
function place({ rank, score }: { readonly rank: number; readonly score: number }): void {
  App.acModel?.setPropValue(Prop.Arena_Score, score);
  arena.setRank(rank);
}

export const receiveArena = (): Receivers<101> => ({
  s_arena_init_1(message) {
    place(message);
    App.EventManager.emitEvent(GameEvent.ARENA_INIT_INFO);
  },

  s_arena_select_list_2({ item }) {
    const list = item.map((message, index) => {
      const { id, name, score, info } = message;
      const attack = attackOf(message);
      const acModel = actorOf(info, name);
      acModel.setPropValue(Prop.Arena_Score, score);
      acModel.setPropValue(Prop.CREATURE_ATTACK, attack);
      return { index, id, name, score, attack: Number(attack), acModel };
    });
    // The index was given before this sort, so it still tells the place in the server's list:
    // scores of 1118, 1305 and 1252 end up with the indices 1, 2, 0. Sorting in place touches only
    // the new array that map has made.
    arena.setSelectList(list.sort((a, b) => b.score - a.score));
    App.EventManager.emitEvent(GameEvent.ARENA_SELECT_LIST_CHANGE);
  },

  s_arena_logs_3({ isInit, list }) {
    const news = list.map((message) => {
      const { flag, time, score, info } = message;
      return { flag, time, score, attack: Number(attackOf(message)), actorBase: info };
    });
    arena.setLogList([...(isInit ? arena.getLogList() : []), ...news].sort((a, b) => b.time - a.time));
    App.EventManager.emitEvent(GameEvent.ARENA_LOGS_CHANGE);
  },

  /** Only who looks at the ladder gets it. */
  s_arena_rank_4(message) {
    place(message);
    const ranks = message.list.map(({ rank, score, info, appear }) => ({
      rank,
      score,
      actorBase: info,
      acModel: actorOf(appear, info?.name),
    }));
    App.EventManager.emitEvent(GameEvent.ARENA_RANK_CHANGE, ranks);
  },

  s_arena_battle_result_5({ win, scoreAdd, rankAdd, score, rank }) {
    // Stored before the event, because ArenaCom reads the result from the manager to choose
    // between the winning and the losing view.
    arena.setResultVo({ win, scoreAdd, rankAdd, score, rank });
    App.EventManager.emitEvent(GameEvent.ARENA_BATTLE_RESULT_CHANGE);
  },

  /** A fight begins. What the last one has brought would end it at once. */
  s_arena_enter_fuben_6(message) {
    arena.setResultVo(null);
    arena.setEnterFubenVo({ attack: Number(attackOf(message)), lastTime: message.lastTime });
    App.EventManager.emitEvent(GameEvent.ARENA_BATTLE_INFO);
  },
});
