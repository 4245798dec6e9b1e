/*
 * Offers friends, guild members or people nearby for an invitation, one tab each. Choosing a tab
 * asks the server for its list, and the answer arrives as an event with the players in it. Who has
 * been invited is kept apart from the players, by aid, and the two are joined anew for each
 * redraw.
 */
import { GameEvent } from '../../../../config/GameEvent';
import type { Label } from '../../../../engine/components/Label';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { PlainView } from '../../../component/base/BaseView';
import type { NavBtnBar } from '../../../component/lists/navigation/NavBtnBar';
import { Team20 } from '../../../net/protocol/Team20';
import type { Brief } from '../../commonComp/heroes/HeadItem';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.TEAM_INVITE_VIEW]: undefined;
  }
}

/**
 * These numbers go to the server as they are, through sendInviteList, so they have to agree with
 * the protocol.
 */
export enum TeamInviteType {
  FRIENDS = 1,
  GUILD,
  NEAR,
}
export const TeamInviteBtnType = [
  { navText: '好友', type: TeamInviteType.FRIENDS },
  { navText: '公会', type: TeamInviteType.GUILD },
  { navText: '附近的人', type: TeamInviteType.NEAR },
];
/** Whoever was invited stays marked until the list comes anew. */
export interface Invitee {
  readonly player: Brief;
  readonly isInvited: boolean;
}

/** Whom the player may ask to come along. */
export class TeamInviteView extends PlainView {
  titleLab!: Label;
  tabs!: NavBtnBar<(typeof TeamInviteBtnType)[number]>;
  list!: VirtualViewList<Invitee>;

  override showMask = true;
  override canClickBgClose = true;

  /**
   * No tab has the index -1, so the first choice gets past the check in onSelectionChanged and
   * requests a list.
   */
  private selectIdx = -1;
  private playerList: readonly Brief[] = [];
  private readonly inviteList = new Set<number>();

  protected override onLoad(): void {
    this.tabs.onSelectionChanged = ({ navText, type }, index) => {
      // Choosing the open tab again would only fetch the same list and wipe the marks.
      if (index === this.selectIdx) return;
      this.selectIdx = index;
      this.titleLab.string = navText;
      Team20.sendInviteList(type);
    };
    this.listen(GameEvent.TEAM_INVITE_LIST_UPDATE, (_type, players) => {
      this.playerList = players as readonly Brief[];
      // Marks belong to the list they were made in; a new one starts without them.
      this.inviteList.clear();
      this.refresh();
    });
    this.listen(GameEvent.TEAM_INVITED_SUCCESS, (aid) => {
      this.inviteList.add(aid);
      this.refresh();
    });
  }
  protected override start(): void {
    this.tabs.setData(TeamInviteBtnType);
  }

  private refresh(): void {
    const { playerList, inviteList } = this;
    // The rows are new objects each time, while playerList stays the same array until the server
    // sends another.
    this.list.ShowData(
      playerList.map((player) => ({ player, isInvited: inviteList.has(player.aid) })),
      { of: playerList },
    );
  }
}
