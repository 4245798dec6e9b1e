import { App } from '../../../../../App';
import { GameEvent } from '../../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../../config/newCfg/core/CFG_PropId_Const';
import { CFGFunction } from '../../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../../config/newCfg/core/FuncId';
import { ViewId } from '../../../../../config/ViewConst';
import type { Node } from '../../../../../engine/node/Node';
import { escape, markup } from '../../../../../engine/parts/markup';
import { stopTweens, tween } from '../../../../../engine/tween/Tween';
import { ownNumber } from '../../../../../manager/ownNumber';
import { neighbours } from '../../../../../neighbours';
import { BComponent } from '../../../../component/base/BComponent';
import type { UIButton } from '../../../../component/buttons/UIButton';
import { Team20 } from '../../../../net/protocol/Team20';
import { ask } from '../../../msgBox/model/ask';
import type { TeamInvitation } from '../../../team/team';

/** Pages and channels, as links number them. */
const EXPEDITIONS = 3;
const REQUESTS = 1;
const FRIENDS = 5;
enum Reply {
  Yes = 1,
  No,
}

const PULSE_SECONDS = 0.5;
const [LARGE, SMALL] = [1.1, 0.9];

/** Over the chat: icons that beat while a letter, an expedition, a team, somebody new or a friend waits for an answer. */
export class NoticeIcons extends BComponent {
  mailIcon!: UIButton;
  petIcon!: UIButton;
  teamIcon!: UIButton;
  friendIcon!: UIButton;
  chatIcon!: UIButton;

  protected override onLoad(): void {
    this.mailIcon.setOnClick(() => App.ViewManager.showByLink(ViewId.MAIL_VIEW, []));
    this.petIcon.setOnClick(() => App.ViewManager.showByLink(ViewId.PET_VIEW, [EXPEDITIONS]));
    this.teamIcon.setOnClick(this.onClickTeamIcon, this);
    this.friendIcon.setOnClick(this.onClickFriendApplyIcon, this);
    this.chatIcon.setOnClick(this.onClickChatIcon, this);
    const mail = [GameEvent.UPDATE_MAIL_LIST, GameEvent.UPDATE_MAIL_RED_RED, GameEvent.UPDATE_MAIL_REWARD] as const;
    for (const event of mail) this.listen(event, () => this.updateMailIcon());
    this.listen(GameEvent.MY_ACMODEL_PROP, (id) => {
      if (id === Prop.petAdventrueNoticeFlag) this.updatePetIcon();
      if (id === Prop.TeamId) this.updateTeamIcon(); // who leaves a team has no invitations left
    });
    this.listen(GameEvent.TEAM_NOTICE_INVITE, this.updateTeamIcon);
    this.listen(GameEvent.FRIEND_LIST_UPDATE, this.updateFriendApplyIcon);
    this.listen(GameEvent.FRIEND_CHAT_UNREAD_CHANGE, () => this.updateChatIcon());
    for (const event of [GameEvent.MainUI_Update, GameEvent.ENTER_GAME, GameEvent.ENTER_WORLD_COMP])
      this.listen(event, () => this.updateAll());
    this.updateAll();
  }

  private updateAll(): void {
    this.updateMailIcon();
    this.updatePetIcon();
    this.updateTeamIcon();
    this.updateFriendApplyIcon();
    this.updateChatIcon();
  }
  private updateMailIcon(): void {
    beat(this.mailIcon.node, !!neighbours.MailManager.allMailRed());
  }
  private updatePetIcon(): void {
    beat(this.petIcon.node, !!ownNumber(Prop.petAdventrueNoticeFlag));
  }
  private updateTeamIcon(): void {
    beat(this.teamIcon.node, neighbours.TeamManager.invitedList.length > 0);
  }
  private updateFriendApplyIcon(): void {
    beat(this.friendIcon.node, neighbours.FriendManager.getApplyList().length > 0);
  }
  private updateChatIcon(): void {
    beat(this.chatIcon.node, !!neighbours.ChatManager.hasAnyFriendUnread());
  }

  private onClickFriendApplyIcon(): void {
    if (CFGFunction.canOpen(FuncId.Friend)) App.ViewManager.showByLink(ViewId.FRIEND_MAIN_VIEW, [REQUESTS]);
  }
  private onClickChatIcon(): void {
    const friend = CFGFunction.canOpen(FuncId.FriendChat) && neighbours.ChatManager.getFirstUnreadFriendAid();
    if (friend) App.ViewManager.showByLink(ViewId.CHAT_VIEW, [FRIENDS, friend]);
  }

  private async onClickTeamIcon(): Promise<void> {
    const [first] = neighbours.TeamManager.invitedList;
    if (!first || !CFGFunction.canOpen(FuncId.Team)) return;
    const { name, target, sub_target } = first;
    const aim = neighbours.TeamManager.getTeamTargetName(target, sub_target);
    const text = markup`玩家${escape(name)}邀请你加入他的队伍，目标：<color=#EED757>${escape(aim)}</color>，是否确认加入他的队伍？`;
    const joins = await ask({ title: '组队邀请', no: '拒绝', text });
    if (joins !== null) this.answer(first, joins ? Reply.Yes : Reply.No);
  }
  /** Who joins a team has no use for the other invitations. */
  private answer({ id, aid }: TeamInvitation, reply: Reply): void {
    const { TeamManager } = neighbours;
    Team20.sendInviteResult(id, aid, reply);
    TeamManager.invitedList = reply === Reply.Yes ? [] : TeamManager.invitedList.filter((one) => one.id !== id);
    App.EventManager.emitEvent(GameEvent.TEAM_NOTICE_INVITE);
  }
}

function beat(icon: Node, isShown: boolean): void {
  if (icon.active === isShown) return;
  icon.active = isShown;
  stopTweens(icon);
  icon.scale = 1;
  if (!isShown) return;
  tween(icon)
    .forever((pulse) =>
      pulse.to(PULSE_SECONDS, { scale: LARGE }, 'quadOut').to(PULSE_SECONDS, { scale: SMALL }, 'quadIn'),
    )
    .start();
}
