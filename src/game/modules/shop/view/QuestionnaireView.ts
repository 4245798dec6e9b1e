/*
 * Lists the surveys on offer as tabs, shows the text and awards of the one selected, and opens its
 * address in the browser. Tabs, offered places and the page field all count along the survey
 * config list. The first opening also silences the reminder and tells the rest of the game about
 * it.
 */
import { App } from '../../../../App';
import { AppConfig } from '../../../../AppConfig';
import { CFG_Survey } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import type { Label } from '../../../../engine/components/Label';
import { PlatFormUtils } from '../../../../platform/PlatFormUtils';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CellRow } from '../../../component/lists/CellRow';
import type { bagItem } from '../../commonComp/cells/bagItem';
import { fillCells } from '../../commonComp/cells/fillCells';
import { itemsOf } from '../model/awards';
import { shouldShowBox, silenceBox } from '../model/loginOffers';
import { offeredSurveys, surveyAddress } from '../model/questionnaires';

const REMINDER = 'QUESTIONNAIRE_TIME';

/** Asks the player what he thinks of the game. He answers in the browser. */
export class QuestionnaireView extends PlainView {
  tabs: UIButton[] = [];
  desLab!: Label;
  awards!: CellRow<bagItem>;
  btn!: UIButton;

  override showMask = true;
  override canClickBgClose = true;
  /**
   * A place in the survey config, or -1 for none.
   */
  private page = -1;

  protected override start(): void {
    const offered = offeredSurveys();
    this.tabs.forEach((button, place) => {
      button.node.active = offered.includes(place);
      button.setOnClick(() => this.switchPage(place), this);
    });
    this.btn.setOnClick(this.answer, this);
    // With nothing offered this passes -1, which finds no survey: the text and awards are emptied
    // and the answer button is hidden.
    this.switchPage(offered[0] ?? -1);
    // The flag turns true on the first opening that gets past this line, so later ones stop here
    // and the event isn't sent again.
    if (AppConfig.isFirstQuestionnaire || !shouldShowBox(REMINDER)) return;
    AppConfig.isFirstQuestionnaire = true;
    silenceBox(REMINDER);
    App.EventManager.emitEvent(GameEvent.QUESTIONNAIRE_CHANGE);
  }

  private switchPage(place: number): void {
    this.page = place;
    const survey = CFG_Survey.getList()[place];
    this.btn.node.active = !!survey;
    this.desLab.string = survey?.des ?? '';
    fillCells(this.awards, itemsOf(survey?.awards ?? []));
    if (survey) this.tabs[place]!.checked = true;
  }

  private answer(): void {
    // The `!` holds because the button is visible only while the page has a survey. The address is
    // worked out before the window closes.
    const address = surveyAddress(CFG_Survey.getList()[this.page]!.id);
    this.close();
    PlatFormUtils.openUrl(address);
  }
}
