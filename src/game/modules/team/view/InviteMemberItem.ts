/*
 * Shows one player who can be invited and sends him the invitation on a click. The row doesn't
 * mark itself: it emits TEAM_INVITED_SUCCESS, TeamInviteView notes the aid and shows its list
 * again, and the row is then drawn with isInvited set.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import type { Label } from '../../../../engine/components/Label';
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Team20 } from '../../../net/protocol/Team20';
import { CommonUtils } from '../../../utils/CommonUtils';
import type { PersonRow } from '../../commonComp/heroes/PersonRow';
import type { Invitee } from './TeamInviteView';

/** Somebody who could come along. */
export class InviteMemberItem extends ItemBase<Invitee> {
  person!: PersonRow;
  btnInvite!: UIButton;
  inviteLab!: Label;

  protected override onLoad(): void {
    this.btnInvite.setOnClick(this.invite, this);
  }
  override UpdateItem(invitee: Invitee, index = 0): void {
    super.UpdateItem(invitee, index);
    this.person.show(invitee.player);
    this.inviteLab.string = invitee.isInvited ? '已邀请' : '邀请';
    CommonUtils.setNodeSpriteGray(this.btnInvite.node, invitee.isInvited);
  }
  private invite(): void {
    if (!this.mData) return;
    const { player, isInvited } = this.mData;
    // A click on a marked row sends nothing and only shows the tip.
    if (isInvited) return App.showTip('已邀请');
    Team20.sendInviteTeam(player.aid);
    // It doesn't wait for the server, so the mark means that the invitation was sent, not that it
    // arrived.
    App.EventManager.emitEvent(GameEvent.TEAM_INVITED_SUCCESS, player.aid);
  }
}
