/*
 * Lists who has applied to the team and answers them, one by one from the rows or all together
 * from the two buttons. Both ways end in answerApplicants, which sends the answer, takes the
 * applicants out of TeamManager and later emits the event on which the view redraws.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { framework } from '../../../../framework/Framework';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Team20 } from '../../../net/protocol/Team20';
import { TeamAnswer, type TeamApplicant, TeamManager } from '../model/TeamManager';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.TEAM_APPLY_VIEW]: undefined;
  }
}

const TOLD_MS = 100;

/** They are gone at once; a moment later one sees it. */
export function answerApplicants(ids: readonly number[], answer: TeamAnswer): void {
  // With nobody to answer, neither a message nor an event goes out.
  if (!ids.length) return;
  Team20.sendApplyResult(ids, answer);
  TeamManager.instance.removeApplyList(ids);
  framework.timer.once(TOLD_MS, {}, () => App.EventManager.emitEvent(GameEvent.TEAM_APPLY_LIST_UPDATE));
}

/** Who wants to join the player's team. */
export class TeamApplyView extends PlainView {
  list!: VirtualViewList<TeamApplicant>;
  btnPass!: UIButton;
  btnClear!: UIButton;

  override showMask = true;
  override canClickBgClose = true;

  protected override onLoad(): void {
    this.btnPass.setOnClick(() => this.answerAll(TeamAnswer.Agree));
    this.btnClear.setOnClick(() => this.answerAll(TeamAnswer.Refuse));
    this.redrawOn([GameEvent.TEAM_APPLY_LIST_UPDATE], this.refresh);
  }
  protected override start(): void {
    // Applications may have come in before the view was opened, and their event is not repeated.
    this.refresh();
  }

  private refresh(): void {
    this.list.ShowData(TeamManager.instance.applyList, { of: this });
  }
  private answerAll(answer: TeamAnswer): void {
    // An applicant without info yields an empty array, which flatMap drops, so only real ids are
    // sent.
    answerApplicants(
      TeamManager.instance.applyList.flatMap(({ info }) => info?.aid ?? []),
      answer,
    );
  }
}
