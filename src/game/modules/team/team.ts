import { gameProto } from '#proto';
import { App } from '../../../App';
import { GameEvent } from '../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../../../config/ViewConst';
import { dot, group, props } from '../../../manager/redPoint/describe';
import { neighbours } from '../../../neighbours';
import type { Feature } from '../../Feature';
import { onClickTeamIcon } from './model/answerInvitation';
import { receiveTeam } from './model/receiveTeam';
import { TeamManager, type TeamMember } from './model/TeamManager';

declare module '../../../neighbours' {
  interface Neighbours {
    TeamManager: {
      /** 0 without a team. */
      readonly teamId: number;
      /** Who came first stands first. */
      readonly memberList: readonly TeamMember[];
      /** The player leads it. */
      readonly isLeader: boolean;
      isInMyTeam(roleId: number): boolean;
      getTeamTargetName(target: number, subTarget: number): string;
      /** Also of the player's team, and where he is now. */
      isInMyScene(roleId: number): boolean;
      /** Nobody else of the player's team is playing. */
      isOnlyMyselfInTeamOnline(): boolean;
      /** 1 while it looks for others before the rift, and since when, in the server's seconds. */
      isMatching(): number;
      getMatchStartTime(): number;
    };
  }
}

export type { TeamMember };

const TEAM_CHANNEL = gameProto.enum_def.ChatMsgType.Channel_Team;

function leaveTeam(): void {
  TeamManager.instance.resetData();
  neighbours.SpacetimeRiftMgr.followQueue(); // it looks for nobody any more
  neighbours.ChatManager.clearChatDataByChannel(TEAM_CHANNEL);
  App.ViewManager.closeByUri(ViewId.TEAM_CREATE_VIEW);
}

/** Players who fight together. */
export const team = {
  managers: { TeamManager: () => TeamManager.instance },
  receives: { Team20: receiveTeam },
  dots: () => [
    group('TEAM_ENTER'),
    dot('TEAM_APPLY_RED', 'TEAM_ENTER', () => TeamManager.instance.checkApplyRedPoint(), [
      ...props('EmblemLevel', 'TeamId'),
      'TEAM_INFO_UPDATE',
      'TEAM_APPLY_LIST_UPDATE',
    ]),
  ],
  notices: {
    teamIcon: {
      checkFunc: () => TeamManager.instance.invitedList.length,
      updateEvents: ['TEAM_NOTICE_INVITE', ...props('TeamId')], // who leaves a team has no invitations left
      onClick: onClickTeamIcon,
    },
  },
  follows: {
    [Prop.TeamId]: (team, before) => before > 0 && team === 0 && leaveTeam(),
    [Prop.CREATURE_HP]: (hp, _before, { teamId, maxHp }) => {
      if (teamId > 0 && maxHp > 0) TeamManager.instance.updateMyHp(Math.floor((hp / maxHp) * 100));
    },
  },
  hears: {
    // While the connection was lost, the team may have gone on without him, and nobody looks for others for him alone.
    CREATE_ROLE_SUCCESS: () => {
      const known = TeamManager.instance;
      if (App.acModel?.teamId || (!known.teamId && !known.isMatching())) return;
      known.resetData();
      neighbours.SpacetimeRiftMgr.followQueue();
      App.EventManager.emitEvent(GameEvent.TEAM_INFO_UPDATE);
    },
  },
  forgets: { 'TeamManager.resetData': () => TeamManager.instance.resetData() },
} satisfies Feature;
