import { gameProto } from '#proto';
import { StoreMgr } from '../../../manager/settings/StoreMgr';
import { protocol, send } from './BaseProtocol';

/** What the last draw was for. */
export enum LotteryType {
  Weapon = 0,
  Collection = 1,
  Artifact = 2,
}

/** Settings, bosses, teleports and the many features without a system of their own. */
export class Misc15 extends protocol(15, {
  received: '处理服务器更新消息',
  unhandled: '未处理的实体系统服务器更新子协议',
}) {
  static lotteryType = LotteryType.Weapon;
  /** Notes what the player owns before a draw, so that its result can mark what is new. */
  static beforeDraw: ((type: LotteryType) => void) | null = null;
  /**
   * The settings travel whole. From the login until the player's own have come, the buffer isn't his: sent now, it would
   * replace what the server keeps for him.
   */
  static awaitsSettings = false;
  /** The connection was lost while he played: what he has changed since then, only the page knows. */
  static isAhead = false;

  static sendSetting(setting = StoreMgr.getServerSetting()): void {
    if (!Misc15.awaitsSettings) send(gameProto.c_game_setting_1, { setting }, { byItself: true });
  }
  static sendChangeName(name: string): void {
    send(gameProto.c_actor_change_name_3, { name });
  }
  static sendCdKey(key: string): void {
    send(gameProto.c_use_gift_card_5, { key });
  }
  /** Leaves a shared server for the player's own. */
  static sendBackToDefaultServer(): void {
    send(gameProto.c_cross_to_raw_srv_27);
  }

  // Travelling

  static sendTeleport(tpid: number): void {
    send(gameProto.c_teleport_4, { tpid });
  }
  /** To a cell of a scene. */
  static sendFingerTel(sceneid: number, posx: number, posy: number): void {
    send(gameProto.c_use_finger_tel_21, { sceneid, posx, posy });
  }

  // Bosses

  static sendMinimap(sid: number): void {
    send(gameProto.c_minimap_boss_info_10, { sid }, { byItself: true });
  }
  static sendBossPanelInfo(id: number, group: number): void {
    send(gameProto.c_boss_panel_info_11, { id, group });
  }
  static sendGetBossFirstKillData(): void {
    send(gameProto.c_get_boss_first_kill_data_31);
  }
  /** `idx` 0 is the reward for everyone, 1 the killer's own. */
  static sendGetBossFirstKillAward(boss_id: number, idx: number): void {
    send(gameProto.c_boss_first_kill_24, { boss_id, idx });
  }
  static sendGetFakeRechargeAward(idx: number): void {
    send(gameProto.c_get_fake_recharge_award_26, { idx });
  }
  static sendConsumePrivilege(id: number): void {
    send(gameProto.c_activity_privilege_32, { id });
  }

  // Growing

  static sendStudyTalent(): void {
    send(gameProto.c_talent_big_node_up_8);
  }
  /** Type 1 activates or raises the star, 2 raises the level. */
  static sendCollection(type: number, id: number): void {
    send(gameProto.c_collection_up_9, { type, id });
  }
  /** Type 1 activates or raises the star, 2 wears, 3 takes off. */
  static sendDressUp(id: number, type: number): void {
    send(gameProto.c_dress_up_msg_13, { id, type });
  }
  /**
   * Type 1 activates or raises the star, 2 levels up, 3 breaks through, 4 rides or gets off, 5 sets the battle mount.
   * Id 0 gets off, or takes the battle mount away.
   */
  static sendRide(id: number, type: number): void {
    send(gameProto.c_ride_action_14, { id, type });
  }
  static sendRideBless(id: number): void {
    send(gameProto.c_ride_bless_15, { id });
  }
  static sendLevelUp(id: number): void {
    send(gameProto.c_user_elixir_36, { id });
  }
  static sendCombineItem(id: number, idx: number, cnt: number): void {
    send(gameProto.c_material_merge_25, { id, idx, cnt });
  }
  static sendWeaponDraw(lib: number, times_idx: number, type: LotteryType, is_ad: boolean): void {
    Misc15.lotteryType = type;
    Misc15.beforeDraw?.(type);
    send(gameProto.c_draw_lottery_7, { lib, times_idx, is_ad });
  }

  // Rewards

  static sendEmblemAward(): void {
    send(gameProto.c_get_emblem_award_12);
  }
  static sendSevenDayLogin(): void {
    send(gameProto.c_get_seven_day_login_award_16);
  }
  static sendHangupData(): void {
    send(gameProto.c_get_hangup_data_18);
  }
  static sendHangupAward(): void {
    send(gameProto.c_get_hangup_award_19);
  }
  static sendGetDeepFundAward(): void {
    send(gameProto.c_get_abyss_fund_award_20);
  }
  static sendGetInvestAward(type: number): void {
    send(gameProto.c_grow_up_award_35, { type });
  }
  /** The day is 1 to 3. */
  static sendFirstCharge(gift_idx: number, award_idx: number): void {
    send(gameProto.c_get_first_recharge_gift_6, { gift_idx, award_idx });
  }
  static sendGetMonthCardReward(id: number): void {
    send(gameProto.c_get_month_card_reward_17, { id });
  }
  static sendGetDailyRechargeAward(id: number): void {
    send(gameProto.c_daily_total_recharge_23, { id });
  }
  static sendGetDirectPurchaseAward(id: number): void {
    send(gameProto.c_get_open_day_buy_gift_award_30, { id });
  }
  /** Type 0 activates a sponsor card, 1 claims its reward. */
  static sendSponsor(type: number, idx: number): void {
    send(gameProto.c_sponsor_apply_22, { type, idx });
  }
  static sendOpenSparkExpTrea(type: number): void {
    send(gameProto.c_open_treasure_box_28, { type });
  }
  static sendGetSparkExpTreaAward(type: number): void {
    send(gameProto.c_get_treasure_box_29, { type });
  }

  /** Before a rewarded ad, and after it however it ended. */
  static sendStartShowAd(id: number): void {
    send(gameProto.c_start_see_asd_33, { id });
  }
  static sendShowAdEnd(id: number): void {
    send(gameProto.c_end_see_asd_34, { id });
  }
}
