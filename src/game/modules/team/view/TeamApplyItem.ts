/*
 * Shows one applicant with a button to agree and one to refuse. Both go through answerApplicants
 * with a list of one, so a single answer takes the same path as the buttons of TeamApplyView that
 * answer everybody.
 */
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { PersonRow } from '../../commonComp/heroes/PersonRow';
import { TeamAnswer, type TeamApplicant } from '../model/TeamManager';
import { answerApplicants } from './TeamApplyView';

/** Somebody who wants to join. */
export class TeamApplyItem extends ItemBase<TeamApplicant> {
  person!: PersonRow;
  btnAgree!: UIButton;
  btnRefuse!: UIButton;

  protected override onLoad(): void {
    this.btnAgree.setOnClick(() => this.answer(TeamAnswer.Agree));
    this.btnRefuse.setOnClick(() => this.answer(TeamAnswer.Refuse));
  }
  override UpdateItem(applicant: TeamApplicant, index = 0): void {
    super.UpdateItem(applicant, index);
    if (applicant.info) this.person.show(applicant.info);
  }
  private answer(answer: TeamAnswer): void {
    const aid = this.mData?.info?.aid;
    // An applicant without info has no aid to answer to, and the click does nothing.
    if (aid) answerApplicants([aid], answer);
  }
}
