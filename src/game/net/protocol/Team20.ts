/*
 * Sends the requests for running a team, finding members and entering the rift together. Each
 * static method wraps its arguments in one message and hands it to `send`. The class stores
 * nothing about the team, so it doesn't check whether the player leads one, is in one or has been
 * invited; callers decide when a request makes sense.
 */
import { gameProto } from '#proto';
import { protocol, send } from './BaseProtocol';

/**
 * Used for the ready check of a run. Answers to applications and invitations are plain numbers, so
 * the compiler doesn't hold those to the two values.
 */
type Answer = gameProto.enum_def.TeamDungeonMatchAgree;

/** Teams and their dungeon, the rift. Answers are 1 to accept and 2 to refuse. */
export class Team20 extends protocol(20, { received: '处理队伍基础消息', unhandled: '未处理的游戏队伍协议' }) {
  static sendCreateTeam(): void {
    send(gameProto.c_team_create_1);
  }
  static sendLeaveTeam(): void {
    send(gameProto.c_team_left_5);
  }
  static sendReleaseTeam(): void {
    send(gameProto.c_team_release_6);
  }
  static sendTeamSetting(
    target: number,
    level_min: number,
    level_max: number,
    limit: number,
    sub_target: number,
  ): void {
    // The five settings travel together and none has a default: to change one, pass the present
    // values of the others too.
    send(gameProto.c_team_setting_9, { target, level_min, level_max, limit, sub_target });
  }
  static sendLeaderChange(aid: number): void {
    send(gameProto.c_team_leader_change_7, { aid });
  }
  static sendRemoveTeam(aid: number): void {
    send(gameProto.c_team_remove_4, { aid });
  }
  static sendRefreshActor(): void {
    // The empty record is needed to reach the third parameter, the options.
    send(gameProto.c_team_refresh_actor_10, {}, { byItself: true });
  }
  static sendMemHpUpdate(): void {
    send(gameProto.c_team_update_hp_11, {}, { byItself: true });
  }

  // Finding each other

  static sendGetTeamList(): void {
    send(gameProto.c_team_get_team_list_15);
  }
  static sendApplyTeam(id: readonly number[]): void {
    // Takes a list even for a single application.
    send(gameProto.c_team_apply_3, { id });
  }
  static sendApplyResult(aid: readonly number[], agree: number): void {
    // One answer covers the whole list. Accepting 5 and 6 but refusing 7 takes two calls: ([5, 6],
    // 1) and ([7], 2).
    send(gameProto.c_team_apply_result_12, { aid, agree });
  }
  /** Type 1 lists friends, 2 guild members, 3 players nearby. */
  static sendInviteList(type: number): void {
    send(gameProto.c_team_get_actor_list_14, { type });
  }
  static sendInviteTeam(aid: number): void {
    send(gameProto.c_team_invate_2, { aid });
  }
  static sendInviteResult(id: number, aid: number, agree: number): void {
    send(gameProto.c_team_invate_result_13, { id, aid, agree });
  }
  static sendChatInvite(msg: string): void {
    send(gameProto.c_team_chat_invate_8, { msg });
  }

  // The rift

  static sendSpaceTimeMatch(lv: number): void {
    send(gameProto.c_team_dungeon_match_16, { lv });
  }
  static sendSpaceTimeStopMatch(): void {
    send(gameProto.c_team_dungeon_stop_match_18);
  }
  /** Answers the ready check of a run. */
  static sendSpaceTimeReplay(id: number, replay: Answer): void {
    send(gameProto.c_team_dungeon_replay_19, { id, replay });
  }
  static sendSpaceTimeEnter(lv: number): void {
    send(gameProto.c_team_dungeon_in_17, { lv });
  }
  static sendSpaceTimeLeave(): void {
    send(gameProto.c_team_dungeon_leave_20);
  }
  static sendSpaceTimeSelectRew(awardIndex: number): void {
    send(gameProto.c_team_dungeon_choice_award_21, { awardIndex });
  }
  /** Help mode is 1 for on, 0 for off. */
  static sendSpaceTimeHelpSettle(is_help: number): void {
    send(gameProto.c_team_dungeon_help_settle_22, { is_help });
  }
  static sendGetFirstRew(lv: number): void {
    send(gameProto.c_team_dungeon_get_fp_award_23, { lv });
  }
}
