/*
 * Turns moves on the expedition board into messages for system 104. The static methods put their
 * arguments into a small record and hand it to `send`. They keep no state and return nothing, so
 * the outcome of a request can't be read from the call. What comes in for the system goes through
 * the base that `protocol` makes.
 */
import { gameProto } from '#proto';
import { protocol, send } from './BaseProtocol';

/** The spark expedition. `grid` is a cell of its board. */
export class Spark104 extends protocol(104, {
  received: '处理星火远征系统消息',
  unhandled: '未处理的星火远征系统子协议',
}) {
  static requestData(): void {
    // The empty record holds the place of the fields, because the options come third.
    send(gameProto.c_spark_expedition_1, {}, { byItself: true });
  }
  /** Type 1 daily, 2 weekly. */
  static requestRank(type: number): void {
    send(gameProto.c_spark_expedition_rank_2, { type });
  }
  static requestGetGridDetail(grid: number): void {
    send(gameProto.c_spark_exp_grid_info_9, { grid });
  }
  static requestExplore(grid: number): void {
    send(gameProto.c_spark_expedition_act_3, { grid });
  }
  static requestGetTaskReward(grid: number): void {
    send(gameProto.c_spark_exp_task_award_7, { grid });
  }
  static requestGetDailyAward(): void {
    send(gameProto.c_spark_exp_award_8);
  }

  // Fights

  static requestPvp(grid: number): void {
    send(gameProto.c_spark_expedition_pvp_4, { grid });
  }
  static requestPvpGiveUp(): void {
    send(gameProto.c_spark_exp_pvp_give_up_10);
  }
  static requestPvpExitFuben(): void {
    send(gameProto.c_spark_exp_pvp_leave_11);
  }
  static requestEnterBoss(grid: number): void {
    send(gameProto.c_spark_expedition_fuben_5, { grid });
  }
  /** A dragon building. */
  static requestEnterBossScene(id: number): void {
    send(gameProto.c_spark_expedition_scene_6, { id });
  }
  static requestExitFuben(): void {
    send(gameProto.c_spark_exp_boss_leave_12);
  }
}
