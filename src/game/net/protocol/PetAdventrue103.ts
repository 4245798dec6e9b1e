import { type Fields, gameProto } from '#proto';
import { protocol, send } from './BaseProtocol';

/** Pet adventures and robberies. `grid` is a place on a board, `aid` the player who owns it. */
export class PetAdventrue103 extends protocol(103, {
  received: '处理服务器更新消息',
  unhandled: '未处理的实体系统服务器更新子协议',
}) {
  static sendPetAdvenOpenPage(): void {
    send(gameProto.c_pet_adven_open_win_15);
  }
  static sendPetAdventrueData(): void {
    send(gameProto.c_pet_adventrue_data_1, {}, { byItself: true });
  }
  static sendPetAdventrue(grid: number, type: number, list: readonly Fields<gameProto.use_pet_info>[] = []): void {
    send(gameProto.c_start_pet_adventrue_3, { grid, type, list });
  }
  static sendPetAdventrueSpeed(grid: number, count: number): void {
    send(gameProto.c_pet_adventrue_speed_5, { grid, count });
  }
  /** For a grid whose time is over. Grid 0 asks for all. */
  static sendPetAdventrueUpdate(grid: number): void {
    send(gameProto.c_pet_adven_update_14, { grid }, { byItself: true });
  }
  static sendPetAdventrueAward(grid: number): void {
    send(gameProto.c_pet_adven_award_9, { grid });
  }

  // Robbing others

  /** Type 1 or 2: the two boards. */
  static sendPetAdventrueRequest(type: number): void {
    send(gameProto.c_other_pet_adventrue_2, { type });
  }
  static sendPetAdvenRob(grid: number, aid: number, type: number): void {
    send(gameProto.c_start_pet_rob_4, { grid, aid, type });
  }
  static sendPetAdvenRobUpdate(grid: number, aid: number): void {
    send(gameProto.c_pet_adven_rob_update_13, { grid, aid });
  }
  /** Without an owner it claims the rewards of all finished robberies. */
  static sendPetAdvenRobAward(grid: number, aid?: number): void {
    send(gameProto.c_pet_adven_rob_award_10, aid ? { grid, aid } : {});
  }
  static sendPetAdvenRobAwardAll(aid = 0): void {
    send(gameProto.c_pet_adven_rob_award_10, { aid });
  }

  // Fighting robbers

  static sendPetAdvenHelp(grid: number): void {
    send(gameProto.c_pet_adventrue_help_6, { grid });
  }
  static sendPetAdvenRobDeport(grid: number): void {
    send(gameProto.c_pet_adventrue_kick_7, { grid });
  }
  /** On the grid of a guild member who asked for help. */
  static sendPetAdvenHelpDeport(grid: number, aid: number): void {
    send(gameProto.c_pet_adven_kick_help_8, { grid, aid });
  }
  static sendPetAdventrueGiveUp(): void {
    send(gameProto.c_pet_adven_give_up_11);
  }
  static sendPetAdventrueLeave(): void {
    send(gameProto.c_pet_adven_leave_12);
  }
}
