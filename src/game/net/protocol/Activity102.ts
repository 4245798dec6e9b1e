/*
 * Turns calls from the activity screens into requests of system 102. Each method returns nothing
 * and only hands its message to `send`, which notes the request's type name and passes it to the
 * socket. Answers come separately, through the handler that `protocol(102, …)` makes, to the
 * receivers that features registered before it was created.
 */
import { gameProto } from '#proto';
import { protocol, send } from './BaseProtocol';

/** Cyclic activities, the physics carnival and the soul celebration. */
export class Activity102 extends protocol(102, { received: '处理活动类消息', unhandled: '未处理的活动类子协议' }) {
  static requestActRank(): void {
    send(gameProto.c_loop_act_rank_1);
  }
  static requestActRankReward(index: number): void {
    send(gameProto.c_loop_act_rank_award_2, { index });
  }
  static requestActPray(): void {
    send(gameProto.c_loop_act_pray_3);
  }
  /**
   * The count goes out as given, so the caller settles how many draws it asks for.
   */
  static requestActPrayDraw(count: number): void {
    send(gameProto.c_loop_act_pray_search_4, { count });
  }
  /** Type 1 is the next score box, 2 a luck bag. */
  static requestActPrayReward(type: number): void {
    send(gameProto.c_loop_act_pray_award_5, { type });
  }
  static requestActGiftBuy(id: number): void {
    send(gameProto.c_loop_act_gift_6, { id });
  }
  static requestActConsumeReward(id: number): void {
    send(gameProto.c_loop_act_consume_7, { id });
  }
  static requestActChargeReward(id: number): void {
    send(gameProto.c_loop_act_recharge_8, { id });
  }

  /** The area in which the needle landed, from 1. */
  static requestPhysicsUse(idx: number): void {
    send(gameProto.c_physic_game_use_9, { idx });
  }
  /**
   * Called without an index it sends 0.
   */
  static requestPhysicsScoreReward(index = 0): void {
    send(gameProto.c_physic_game_award_10, { index });
  }
  static requestPhysicsTaskAward(idx: number): void {
    send(gameProto.c_physic_task_award_11, { idx });
  }

  static requestSoulCelebrationDraw(count: number): void {
    send(gameProto.c_soul_celebration_count_12, { count });
  }
  static requestSoulCelebrationTaskAward(idx: number): void {
    send(gameProto.c_soul_celebration_award_13, { idx });
  }
}
