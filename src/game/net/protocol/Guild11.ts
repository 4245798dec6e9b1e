/*
 * Packs guild requests for system 11 and hands them to `send`. The static methods need no
 * instance, keep no state and return nothing, so a caller can't learn from the call whether a
 * request succeeded. Incoming messages have numbers of their own: `c_guild_tech_upgrade_23` goes
 * out, yet no incoming message of system 11 has the number 23.
 */
import { type Fields, gameProto } from '#proto';
import { protocol, send } from './BaseProtocol';

/** The guild with its boss, technology and gift bargain. */
export class Guild11 extends protocol(11, { received: '处理公会基础消息', unhandled: '未处理的公会子协议' }) {
  static sendGetGuildList(): void {
    send(gameProto.c_guild_list_1, {}, { byItself: true });
  }
  /**
   * The last four arguments are all numbers, so swapped ones still compile; keep the order of the
   * signature.
   */
  static sendCreateGuild(
    name: string,
    recruit: string,
    enter_type: number,
    lv_limit: number,
    flag_icon: number,
    flag_color: number,
  ): void {
    send(gameProto.c_create_guild_2, { name, recruit, enter_type, lv_limit, flag_icon, flag_color });
  }
  /**
   * One request can carry several guilds. For a single one, wrap its id in an array, as in `[7]`.
   */
  static sendJoinGuild(gid: readonly number[]): void {
    send(gameProto.c_join_apply_3, { gid });
  }
  /**
   * The answer comes before the player here, the reverse of `sendHandleSocial` in `Friend14`.
   */
  static sendJoinApplyResult(result: boolean, aid: number): void {
    send(gameProto.c_join_apply_result_4, { result, aid });
  }

  static sendGetGuildInfo(): void {
    send(gameProto.c_get_guild_info_16);
  }
  static sendGetGuildEventList(): void {
    send(gameProto.c_get_guild_event_15);
  }
  static sendGuildSetting(info: Fields<gameProto.guild_setting_info>): void {
    send(gameProto.c_update_guild_setting_5, { info });
  }
  static sendRenameGuild(name: string): void {
    send(gameProto.c_guild_change_name_11, { name });
  }
  static sendUpdateGuildMemo(memo: string): void {
    send(gameProto.c_update_guild_memo_7, { memo });
  }
  static sendRecruitGuild(msg: string): void {
    send(gameProto.c_guild_recruit_12, { msg });
  }
  /** `type` is the tier, from 1. `isAd` is 1 when it is paid by watching an ad. */
  static sendGuildDonate(type: number, isAd = 0): void {
    send(gameProto.c_guild_donate_14, { type, isAd });
  }

  // Members

  static sendGetGuildMemberList(): void {
    send(gameProto.c_get_guild_members_8);
  }
  /**
   * Both arguments are plain numbers: the member comes first, then the position.
   */
  static sendSetGuildPos(aid: number, pos: number): void {
    send(gameProto.c_set_guild_pos_6, { aid, pos });
  }
  static sendRemoveGuildMember(aid: number): void {
    send(gameProto.c_guild_remove_member_9, { aid });
  }
  static sendChangeGuildLeader(aid: number): void {
    send(gameProto.c_guild_change_leader_13, { aid });
  }
  /**
   * Carries no id, whereas `sendRemoveGuildMember` has to name the member.
   */
  static sendLeaveGuild(): void {
    send(gameProto.c_guild_member_left_10);
  }

  // The guild boss

  static sendGetGuildBossInfo(): void {
    send(gameProto.c_guild_boss_init_17, {}, { byItself: true });
  }
  static sendEnterGuildBossFuben(): void {
    send(gameProto.c_guild_boss_enter_18);
  }
  static sendLeaveGuildBossFuben(): void {
    send(gameProto.c_guild_boss_leave_19);
  }
  static sendGetGuildBossProgressAward(): void {
    send(gameProto.c_guild_boss_progress_award_20);
  }
  static sendBuyGuildBossCount(): void {
    send(gameProto.c_guild_boss_buy_count_21);
  }
  static sendSweepGuildBoss(): void {
    send(gameProto.c_guild_boss_sweep_22);
  }
  /**
   * Has no body, so no score or damage figure travels with this request.
   */
  static sendGuildBossSettle(): void {
    send(gameProto.c_guild_boss_settle_25);
  }

  // Technology: `id` is the big one, `sub_id` the small one in it, both from 1.

  static sendGetGuildTechData(): void {
    send(gameProto.c_guild_tech_data_28);
  }
  /**
   * For example, (2, 3, 5) asks for a `count` of 5 on the third small technology in the second big
   * one.
   */
  static sendGuildTechUpgrade(id: number, sub_id: number, count: number): void {
    send(gameProto.c_guild_tech_upgrade_23, { id, sub_id, count });
  }
  static sendGuildTechSpeed(id: number, sub_id: number): void {
    send(gameProto.c_guild_tech_speed_26, { id, sub_id });
  }
  /**
   * Unlike `sendGuildTechSpeed`, it names no technology.
   */
  static sendGuildTechSpeedInvite(): void {
    send(gameProto.c_guild_tech_chat_27);
  }

  /** 1 cuts the price of the day's gift, 2 buys it, 3 calls the members. */
  static sendGuildBargain(type: number): void {
    // All three actions share this one command, and `type` alone tells them apart.
    send(gameProto.c_guild_gift_oper_24, { type });
  }
}
