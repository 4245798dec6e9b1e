import { type Fields, gameProto } from '#proto';
import { Int64Utils } from '../../utils/Int64Utils';
import { protocol, send } from './BaseProtocol';

type DungeonKind = gameProto.AbyssFbType;

/** The abyss and the secret realm, their box bag and their sub-dungeons. Bags are 0 box, 1 fight and 2 safe. */
export class Abyss100 extends protocol(100, { received: '处理深渊副本消息', unhandled: '未处理的深渊副本子协议' }) {
  static enterFuben(level: number, type: DungeonKind, rate = 1): void {
    send(gameProto.c_abyss_enter_1, { level, type, rate });
  }
  static enterNext(): void {
    send(gameProto.c_abyss_next_2);
  }
  static leaveFuben(): void {
    send(gameProto.c_abyss_leave_3);
  }
  /** 1 won, 2 cut off, 3 lost. */
  static sendSettle(id: number): void {
    send(gameProto.c_abyss_settled_7, { id });
  }

  // The box bag

  static itemMove(items: readonly Fields<gameProto.AbyssItemMove>[]): void {
    send(gameProto.c_abyss_item_move_4, { items });
  }
  /** Merges the dragged item into the one on which it was dropped. */
  static itemMerge(
    to_bag: number,
    toKey: string,
    from_bag: number,
    fromKey: string,
    x: number,
    y: number,
    bag_idx: number,
  ): void {
    const [to_series, from_series] = [Int64Utils.parseStruct(toKey), Int64Utils.parseStruct(fromKey)];
    send(gameProto.c_abyss_item_merge_5, { to_bag, from_bag, to_series, from_series, x, y, bag_idx });
  }
  static setBoxFlag(idx: number): void {
    send(gameProto.c_abyss_save_box_open_9, { idx });
  }
  /** With `start` before the ad, and after it with its outcome. */
  static watchAd({ start, success }: { readonly start: boolean; readonly success: boolean }): void {
    send(gameProto.c_abyss_watch_ad_10, { start, success });
  }

  // Rewards

  static getLevelAward(): void {
    send(gameProto.c_abyss_get_level_award_6);
  }
  /** Type 0 is the reward for the first clear, 1 for the quick one. */
  static getPassAward(level: number, type: number, fb_type: DungeonKind): void {
    send(gameProto.c_abyss_get_pass_award_8, { type, level, fb_type });
  }

  // Hosted play

  static sendAbyssStartHang(level: number, rate: number): void {
    send(gameProto.c_abyss_start_hang_11, { level, rate });
  }
  static sendAbyssStopHang(): void {
    send(gameProto.c_abyss_stop_hang_12, {}, { byItself: true });
  }
  static sendAbyssHangData(): void {
    send(gameProto.c_abyss_hang_data_13);
  }

  // Sub-dungeons

  static sendTriggerAd(id: number, abyss: number): void {
    send(gameProto.c_abyss_trigger_ad_14, { id, abyss });
  }
  static sendTriggerEnterFuben(): void {
    send(gameProto.c_abyss_trigger_enter_fuben_15);
  }
  static sendTriggerChoiceWeapon(id: number): void {
    send(gameProto.c_abyss_trigger_choice_weapon_16, { id });
  }
  static sendTriggerRanRate(): void {
    send(gameProto.c_abyss_trigger_ran_rate_17);
  }
  static sendTriggerGiveUp(): void {
    send(gameProto.c_abyss_trigger_give_up_18);
  }
  static sendTriggerLeave(): void {
    send(gameProto.c_abyss_trigger_leave_19);
  }
  /** 0 leaves the suit to chance. */
  static sendChoiceSuit(suit: number): void {
    send(gameProto.c_abyss_trigger_choice_suit_20, { suit });
  }
}
