import { gameProto } from '#proto';
import { protocol, send } from './BaseProtocol';

/** Pets. `serise_id` is the pet's own id. */
export class Pet19 extends protocol(19, {
  received: '处理服务器更新消息',
  unhandled: '未处理的实体系统服务器更新子协议',
}) {
  static PetUpgrade(serise_id: number): void {
    send(gameProto.c_pet_level_up_1, { serise_id });
  }
  static PetStar(serise_id: number, cost_pets: readonly number[]): void {
    send(gameProto.c_pet_star_up_2, { serise_id, cost_pets });
  }
  static PetReset(serise_id: number): void {
    send(gameProto.c_pet_reset_3, { serise_id });
  }
  static PetRelease(serise_id: number): void {
    send(gameProto.c_pet_decompose_4, { serise_id });
  }
  /** Rolls the talents anew but for those whose bit is set. */
  static PetWash(serise_id: number, lock_flag: number): void {
    send(gameProto.c_pet_refine_5, { serise_id, lock_flag });
  }
  /** 1 takes the new talents, 0 keeps the old ones. */
  static PetWashConfirm(serise_id: number, is_ok: number): void {
    send(gameProto.c_pet_refine_confirm_6, { serise_id, is_ok });
  }
  /** Places are 1 to 3; 0 takes the pet out. */
  static PetBattle(serise_id: number, index: number): void {
    send(gameProto.c_pet_battle_7, { serise_id, index });
  }
  static PetSummon(index: number): void {
    send(gameProto.c_pet_summon_8, { index });
  }
  /** Type 1 by watching an ad, 2 paid. */
  static PetSummonRefresh(type: number): void {
    send(gameProto.c_pet_summon_update_9, { type });
  }
  static PetWish(id: number): void {
    send(gameProto.c_pet_wish_10, { id });
  }
}
