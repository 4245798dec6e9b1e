import { App } from '../../../App';
import { GameEvent } from '../../../config/GameEvent';
import { dot, group, props } from '../../../manager/redPoint/describe';
import { neighbours } from '../../../neighbours';
import type { Feature } from '../../Feature';
import { receiveTeam } from './model/receiveTeam';
import { type TeamInvitation, TeamManager, type TeamMember } from './model/TeamManager';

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
      /** Also of the player's team, and where he is now. */
      isInMyScene(roleId: number): boolean;
      /** Nobody else of the player's team is playing. */
      isOnlyMyselfInTeamOnline(): boolean;
      updateMyHp(percent: number): void;
      resetData(): void;
      /** Who wants the player in his team. Whoever was answered leaves the list. */
      invitedList: readonly TeamInvitation[];
      getTeamTargetName(target: number, subTarget: number): string;
      /** 1 while it looks for others before the rift, and since when, in the server's seconds. */
      isMatching(): number;
      getMatchStartTime(): number;
    };
  }
}

export type { TeamInvitation, TeamMember };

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
