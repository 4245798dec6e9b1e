/*
 * Takes the team messages of the server, writes what they bring into the one shared TeamManager,
 * and then emits an event. The order matters: a view that redraws on the event reads TeamManager
 * and has to find the new state there. The invite list of message 8 is not stored at all and
 * travels inside its event. SpacetimeRiftMgr is told besides of the player's help flag and of the
 * matching queue.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { ViewId } from '../../../../config/ViewConst';
import { neighbours } from '../../../../neighbours';
import type { Receivers } from '../../../net/protocol/BaseProtocol';
import { TeamManager, type TeamMember } from './TeamManager';

/** Why the server tells of the whole team: the player has just joined it himself. */
const JOINED = 2;

export const receiveTeam = (): Receivers<20> => {
  const team = TeamManager.instance;
  const tell = (what?: string): void => App.EventManager.emitEvent(GameEvent.TEAM_INFO_UPDATE, what);
  // Only the player's own entry counts. Without an acModel the roleId is undefined, so no aid
  // matches it.
  const tellHelp = ({ info, is_help }: TeamMember): void => {
    if (info && info.aid === App.acModel?.roleId) neighbours.SpacetimeRiftMgr.setHelpSt(is_help, true);
  };
  return {
    s_team_info_1(info) {
      // Read before initTeamData overwrites it, so that followQueue runs only when the matching
      // state has changed.
      const before = team.isMatching();
      team.initTeamData(info);
      if (team.isMatching() !== before) neighbours.SpacetimeRiftMgr.followQueue();
      info.list.forEach(tellHelp);
      tell(`info_${info.data_type}`);
      // With any other data_type the open views stay as they are.
      if (info.data_type !== JOINED) return;
      App.ViewManager.show(ViewId.TEAM_CREATE_VIEW);
      App.ViewManager.closeByUri(ViewId.TEAM_JOIN_VIEW);
    },
    s_team_actor_info_2(message) {
      team.updateTeamMemberList(message);
      if (message.info) tellHelp(message.info);
      tell();
    },
    s_team_leave_notice_3({ aid }) {
      team.removeTeamMember(aid);
      tell();
    },
    s_team_notice_invate_4(invitation) {
      // An invitation without an id is not stored, but the event goes out all the same.
      if (invitation.id) team.updateInvitedList(invitation);
      App.EventManager.emitEvent(GameEvent.TEAM_NOTICE_INVITE);
    },
    s_team_setting_5(settings) {
      team.updateTeamSet(settings);
      tell();
    },
    s_team_basic_info_list_6({ list }) {
      team.updateTeamInfoList(list);
      App.EventManager.emitEvent(GameEvent.TEAM_JOIN_LIST_UPDATE);
    },
    s_team_mem_hp_update_7({ list }) {
      if (!list.length) return;
      team.updateTeamMemberHp(list);
      tell('HP');
    },
    s_team_actor_list_8({ type, list }) {
      App.EventManager.emitEvent(GameEvent.TEAM_INVITE_LIST_UPDATE, type, list);
    },
    s_team_apply_list_9({ list }) {
      team.updateApplyList(list);
      App.EventManager.emitEvent(GameEvent.TEAM_APPLY_LIST_UPDATE);
    },
    s_team_captain_change_10({ aid }) {
      if (aid) team.updateCaptain(aid);
      tell();
    },
    s_team_update_call_cd_11({ call_cd }) {
      // A cooldown of 0 leaves the stored time alone and tells nobody.
      if (!call_cd) return;
      team.updateCallCDTime(call_cd);
      App.EventManager.emitEvent(GameEvent.TEAM_UPDATE_CALL_CD, call_cd);
    },
    s_team_apply_list_12({ list }) {
      team.updateHasApplyedList(list);
      App.EventManager.emitEvent(GameEvent.TEAM_HAS_APPLYED);
    },
    s_team_dungeon_match_13(match) {
      team.updateTeamMatch(match);
      neighbours.SpacetimeRiftMgr.setMatchLevelId(match.lv);
      // Called for each such message, without comparing as s_team_info_1 does; the match and its
      // level are in place by then.
      neighbours.SpacetimeRiftMgr.followQueue();
    },
  };
};
