/*
 * Shows the player's team in its places, with the target and the time until it may recruit again,
 * and offers what he can do with it. The view keeps no copy of the team: each TEAM_INFO_UPDATE
 * makes it read TeamManager again. Its buttons open other views or send a request, and what the
 * request changes comes back by way of the server.
 */
import { App } from '../../../../App';
import { CFG_TeamBase } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import { markup } from '../../../../engine/parts/markup';
import { RedPointType } from '../../../../manager/redPoint/RedPointType';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CustomTimeLab } from '../../../component/numbers/CustomTimeLab';
import { Team20 } from '../../../net/protocol/Team20';
import { ask } from '../../msgBox/model/ask';
import { TeamManager } from '../model/TeamManager';
import type { TeamMemberItem } from './TeamMemberItem';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.TEAM_CREATE_VIEW]: undefined;
  }
}

/** The player's own team: who goes along, and where they are. */
export class TeamCreateView extends PlainView {
  memberNodes: TeamMemberItem[] = [];
  targetLab!: Label;
  btnLeave!: UIButton;
  btnSet!: UIButton;
  btnApply!: UIButton;
  btnInvite!: UIButton;
  /** Until the team may call for others again. */
  countDown!: CustomTimeLab;

  override showMask = true;
  override canClickBgClose = true;

  protected override onLoad(): void {
    this.btnSet.setOnClick(() => this.openForLeader(ViewId.TEAM_SETTING_VIEW));
    this.btnApply.setOnClick(() => this.openForLeader(ViewId.TEAM_APPLY_VIEW));
    this.btnInvite.setOnClick(this.recruit, this);
    this.btnLeave.setOnClick(this.leave, this);
    this.bindRedPoint(RedPointType.TEAM_APPLY_RED, this.btnApply.node);
    this.redrawOn([GameEvent.TEAM_INFO_UPDATE], this.refresh);
    this.listen(GameEvent.TEAM_UPDATE_CALL_CD, this.startCountDown);
    // When the count ends, the time left is worked out anew from callCd.
    this.countDown.node.on('complete', this.startCountDown, this);
  }
  protected override start(): void {
    this.refresh();
    this.startCountDown();
  }

  private refresh(): void {
    const { memberList, teamTarget, teamSubTarget } = TeamManager.instance;
    // With two members in the list, the places from the third on get null and show themselves as
    // free.
    this.memberNodes.forEach((place, i) => place.setData(memberList[i] ?? null));
    this.targetLab.string = TeamManager.instance.getTeamTargetName(teamTarget, teamSubTarget);
  }

  /**
   * Milliseconds until callCd, worked out at each reading, so the countdown and the check in
   * recruit share one source.
   */
  private get restingMs(): number {
    return App.TimeManager.getLeftTimeBySerEnd(TeamManager.instance.callCd);
  }
  private startCountDown(): void {
    this.countDown.countLeft(this.restingMs);
  }

  private openForLeader(view: typeof ViewId.TEAM_SETTING_VIEW | typeof ViewId.TEAM_APPLY_VIEW): void {
    // Settings and applications are for the leader; anybody else gets the tip and no view.
    if (TeamManager.instance.isLeader) App.ViewManager.show(view);
    else App.showTip('权限不足，队长才能操作！');
  }
  private recruit(): void {
    // Read once, so that the check and the tip speak of the same moment.
    const left = this.restingMs;
    // Rounded up, so the tip never says 0 seconds: 2300 ms left reads as 3, and 200 ms as 1.
    if (left > 0) return App.showTip(markup`招募冷却中,${Math.ceil(left / 1000)}秒后可招募！`);
    const invite_msg = CFG_TeamBase.getConstants().invite_msg;
    // Without a configured message nothing is sent.
    if (invite_msg) Team20.sendChatInvite(invite_msg);
  }
  private async leave(): Promise<void> {
    // The view doesn't close itself here. That happens in leaveTeam, once the player's TeamId has
    // dropped to 0.
    if (await ask({ text: markup`是否确认离开队伍？` })) Team20.sendLeaveTeam();
  }
}
