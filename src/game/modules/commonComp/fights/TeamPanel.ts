/*
 * Switches the main screen between the player's party and the buttons to create or join one.
 * `showTeam` reads the state afresh at each call and hands the members to the rows in order; it
 * doesn't listen for changes, so it has to be called after them.
 */
import { App } from '../../../../App';
import { ViewId } from '../../../../config/ViewConst';
import type { Node } from '../../../../engine/node/Node';
import { Throttle } from '../../../../framework/utils/Decorators';
import { neighbours } from '../../../../neighbours';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Team20 } from '../../../net/protocol/Team20';
import type { TeamMemberInfoItem } from './TeamMemberInfoItem';

/** On the main screen: the player's party, or the ways to one. */
export class TeamPanel extends BComponent {
  hasTeamNode!: Node;
  noneTeam!: Node;
  members: TeamMemberInfoItem[] = [];
  btnCreate!: UIButton;
  btnJoin!: UIButton;

  protected override onLoad(): void {
    this.btnCreate.setOnClick(this.createTeam, this);
    this.btnJoin.setOnClick(() => App.ViewManager.show(ViewId.TEAM_JOIN_VIEW, undefined), this);
  }

  get isInTeam(): boolean {
    // The manager's id counts when the player's model is missing or its own id is 0.
    return (App.acModel?.teamId || neighbours.TeamManager.teamId) > 0;
  }

  showTeam(): void {
    const { isInTeam } = this;
    this.hasTeamNode.active = isInTeam;
    this.noneTeam.active = !isInTeam;
    const { memberList } = neighbours.TeamManager;
    // In a party whose list is still empty the halves are switched already, but the rows stay as
    // they were.
    if (!isInTeam || !memberList.length) return;
    this.members.forEach((row, i) => {
      const member = memberList[i];
      // Rows without a member are hidden; members beyond the last row aren't shown.
      row.node.active = !!member;
      if (member) row.setData(member);
    });
  }

  @Throttle()
  private createTeam(): void {
    // Asks only the player's model, not `isInTeam`, so an id known to the manager alone doesn't
    // stop the request.
    if (!App.acModel || App.acModel.teamId > 0) return;
    Team20.sendCreateTeam();
    App.ViewManager.show(ViewId.TEAM_CREATE_VIEW);
  }
}
