/*
 * Sends the arena's requests and returns nothing; what the server answers reaches the receivers of
 * system 101.
 */
import { gameProto } from '#proto';
import { protocol, send } from './BaseProtocol';

/** The arena. */
export class Arena101 extends protocol(101, { received: '处理竞技场消息', unhandled: '未处理的竞技场子协议' }) {
  static requestArenaInfo(): void {
    // The empty record is there because the sending options are the third argument of `send`.
    send(gameProto.c_arena_info_1, {}, { byItself: true });
  }
  static requestArenaSelectList(): void {
    send(gameProto.c_arena_pk_list_2, {}, { byItself: true });
  }
  /**
   * Goes out without the `byItself` mark that the plain request for the list carries, and as a
   * message of its own.
   */
  static requestArenaRefreshSelectList(): void {
    send(gameProto.c_arena_refresh_3);
  }
  /** The opponent's place in the list, from 1. */
  static requestArenaStartBattle(idx: number): void {
    send(gameProto.c_arena_fight_4, { idx });
  }
  static requestArenaLogs(): void {
    send(gameProto.c_arena_logs_5);
  }
  static requestArenaGetChallengeReward(): void {
    send(gameProto.c_arena_award_6);
  }
  static requestArenaRank(): void {
    send(gameProto.c_arena_rank_7);
  }
  static requestArenaBuyChallengeTimes(): void {
    send(gameProto.c_arena_buy_count_8);
  }
  static requestArenaGiveUpBattle(): void {
    send(gameProto.c_arena_give_up_9);
  }
  static requestArenaLeave(): void {
    send(gameProto.c_arena_leave_10);
  }
}
