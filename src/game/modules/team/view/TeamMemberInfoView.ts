/*
 * Shows a small card about one player, with a button for each thing that can be done with him
 * right now. The actions are worked out once at the start, from who he is, whether he is a friend
 * or blocked, and whether he is in the team. The buttons present in the view are then filled from
 * the front, and the box gets the height they need. Most actions send one message and close the
 * card, some after a question.
 */
import { App } from '../../../../App';
import type { DataOf, ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { type Markup, markup } from '../../../../engine/parts/markup';
import { neighbours } from '../../../../neighbours';
import { BaseTip } from '../../../component/base/BaseTip';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Friend14 } from '../../../net/protocol/Friend14';
import { Team20 } from '../../../net/protocol/Team20';
import type { GuildFlagItem } from '../../commonComp/heroes/GuildFlagItem';
import type { HeadItem } from '../../commonComp/heroes/HeadItem';
import { appearLater, SMALL_TIP_SECONDS, sizeWithGap } from '../../commonComp/notices/settleTip';
import { inviteToParty, talkTo } from '../../friend/model/company';
import { FriendManager, SocialRelation } from '../../friend/model/FriendManager';
import { ask } from '../../msgBox/model/ask';

/**
 * One possible button. act is written as a method and gets the view as its `this` when the click
 * is bound.
 */
interface Action {
  readonly label: string;
  readonly isShown: boolean;
  act(): void;
}

/**
 * Heights that make up the box: the part with the head, one row for each button, and the space
 * below the last.
 */
const HEAD = 116;
const STEP = 58;
const FOOT = 20;

/** Beside the head of a player: who he is, and what one can do together. It doesn't change while it is open. */
export class TeamMemberInfoView extends BaseView<DataOf<typeof ViewId.TEAM_MEMBER_INFO_VIEW>> {
  box!: Node;
  head!: HeadItem;
  nameLab!: Label;
  guildLab!: Label;
  flag!: GuildFlagItem;
  buttons: UIButton[] = [];
  labels: Label[] = [];

  private get aid(): number {
    return this.viewData.data.aid;
  }

  protected override start(): void {
    const { data, margin, position } = this.viewData;
    this.head.setInfo(data, true, false);
    this.nameLab.string = data.name;
    this.guildLab.string = data.guild || '暂无公会';
    this.flag.setData(1, 1);
    // Filtered before the buttons are filled, so that no gap is left between them.
    const actions = this.actions.filter(({ isShown }) => isShown);
    this.buttons.forEach((button, i) => {
      // Buttons beyond the last action are hidden and lose their text. An action without a button
      // left for it would not be seen, so there must be enough of them.
      const action = actions[i];
      button.node.active = !!action;
      if (action) button.setOnClick(action.act, this);
      this.labels[i]!.string = action?.label ?? '';
    });
    // Three actions give 116 + 3 * 58 + 20 = 310. With none the foot falls away too, and 116
    // remains.
    this.box.height = HEAD + actions.length * STEP + (actions.length ? FOOT : 0);
    // The height has to be set by now, because the place of the card is worked out from the size
    // of the box.
    appearLater(this, [this.box], SMALL_TIP_SECONDS, () =>
      this.getComponent(BaseTip)?.initPosLR(this.box, margin, position, sizeWithGap(this.box)),
    );
  }

  private get actions(): readonly Action[] {
    const { aid } = this;
    const { TeamManager } = neighbours;
    const friends = FriendManager.instance;
    // The card can also show the player himself, who may then only leave his team.
    const isOther = aid !== App.acModel?.roleId;
    // Friends belong to the home server.
    const isHome = isOther && !App.UserController.userInfo.isCrossSrv;
    // On a cross server isHome is false, so the friend list isn't even asked and no friend or
    // block button appears.
    const isFriend = isHome && friends.isFriend(aid);
    const isBlack = isHome && friends.isBlack(aid);
    const isMember = isOther && TeamManager.isInMyTeam(aid);
    // The lead can be passed on, and somebody expelled, only by the leader and only within his own
    // team.
    const isLed = isMember && TeamManager.isLeader;
    // The order here is the order on the card. For a team member who is no friend, the leader on
    // his home server gets three buttons: add, pass the lead, expel.
    return [
      { label: '添加', isShown: isHome && !isFriend, act: this.befriend },
      { label: '移交队长', isShown: isLed, act: this.passLead },
      { label: '踢出队伍', isShown: isLed, act: this.expel },
      { label: '退出队伍', isShown: !isOther && TeamManager.teamId > 0, act: this.leave },
      { label: '组队', isShown: isOther && !isMember, act: this.invite },
      { label: '删除好友', isShown: isFriend, act: this.unfriend },
      { label: '拉黑', isShown: isFriend, act: this.block },
      { label: '发送消息', isShown: isFriend, act: this.talk },
      { label: '解除拉黑', isShown: isBlack, act: this.remove },
    ];
  }

  // What the player does

  private befriend(): void {
    // Asked again on the click, because the buttons keep the state of the moment when the card was
    // opened.
    if (!FriendManager.instance.isFriend(this.aid))
      this.send(() => Friend14.sendAddSocial(this.aid, SocialRelation.SOCIAL_FRIEND));
  }
  private invite(): void {
    // The callback may come after the card has been closed some other way, hence the check of
    // isValid.
    inviteToParty(this.aid, () => this.isValid && this.close());
  }
  private talk(): void {
    // The card stays open if talkTo reports that no talk came about.
    if (talkTo(this.aid)) this.close();
  }
  private remove(): void {
    if (FriendManager.instance.isBlack(this.aid)) this.send(() => Friend14.sendRemoveSocial(this.aid));
  }
  private block(): unknown {
    // Somebody blocked in the meantime needs neither the question nor a second message.
    if (FriendManager.instance.isBlack(this.aid)) return;
    return this.ask(markup`是否确认将该玩家拉黑？<br/>拉黑后将无法看见该玩家的任何发言消息`, () =>
      Friend14.sendAddSocial(this.aid, SocialRelation.SOCIAL_BLANK),
    );
  }
  private unfriend(): unknown {
    if (!FriendManager.instance.isFriend(this.aid)) return;
    return this.ask(markup`是否确认将该玩家删除好友？`, () => Friend14.sendRemoveSocial(this.aid));
  }
  private passLead(): unknown {
    return this.ask(markup`是否确认将队长移交给该玩家?`, () => Team20.sendLeaderChange(this.aid));
  }
  private expel(): unknown {
    return this.ask(markup`是否确认将该玩家踢出队伍?`, () => Team20.sendRemoveTeam(this.aid));
  }
  private leave(): unknown {
    return this.ask(markup`是否确认离开队伍？`, () => Team20.sendLeaveTeam());
  }

  private async ask(text: Markup, send: () => void): Promise<void> {
    // If the player declines, nothing is sent and the card stays open.
    if (await ask({ text })) this.send(send);
  }
  private send(send: () => void): void {
    send();
    // While the question was open the card may have gone. The message is still sent, but there is
    // nothing left to close.
    if (this.isValid) this.close();
  }
}
