import type { PushesOf } from '#proto';
import { dot, group, props } from '../../../manager/redPoint/describe';
import type { Neighbours } from '../../../neighbours';
import type { Feature } from '../../Feature';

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
      /** Nobody else of the player's team is playing. */
      isOnlyMyselfInTeamOnline(): boolean;
      updateMyHp(percent: number): void;
      resetData(): void;
      /** Who wants the player in his team. Whoever was answered leaves the list. */
      invitedList: readonly TeamInvitation[];
      getTeamTargetName(target: number, subTarget: number): string;
    };
  }
}

/** Somebody in the player's team. */
export type TeamMember = PushesOf<20>['s_team_info_1']['list'][number];
/** Somebody wants the player in his team. */
export interface TeamInvitation {
  /** The team. */
  readonly id: number;
  /** Who invites. */
  readonly aid: number;
  readonly name: string;
  readonly target: number;
  readonly sub_target: number;
}

const newcomer: Neighbours['TeamManager'] = {
  teamId: 0,
  memberList: [],
  isLeader: false,
  isInMyTeam: () => false,
  isOnlyMyselfInTeamOnline: () => true,
  updateMyHp: () => {},
  resetData: () => {},
  invitedList: [],
  getTeamTargetName: () => '',
};

/** Players who fight together. */
export const team = {
  isPlot: true,
  managers: { TeamManager: () => newcomer },
  dots: () => [
    group('TEAM_ENTER'),
    dot('TEAM_APPLY_RED', 'TEAM_ENTER', () => false, [
      ...props('EmblemLevel', 'TeamId'),
      'TEAM_INFO_UPDATE',
      'TEAM_APPLY_LIST_UPDATE',
    ]),
  ],
} satisfies Feature;
