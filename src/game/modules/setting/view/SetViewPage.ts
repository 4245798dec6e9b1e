/*
 * Lets the player limit how many other units are shown and what is drawn of them. Three groups of
 * toggles store the index of the chosen one, and three switches store a yes or no, all in
 * userInfo. Some choices must also reach running code: the count and the switches go to
 * VisibleLodManager, the details go out as an event, and the fight numbers are only stored.
 */
import { App } from '../../../../App';
import { AppConfig } from '../../../../AppConfig';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { BasePage } from '../../../component/base/BasePage';
import type { UIButton } from '../../../component/buttons/UIButton';
import { VisibleLodManager } from '../../../unit/VisibleLodManager';
import { ask } from '../../msgBox/model/ask';
import { explain } from './explain';

/** How much of others the player sees. */
export class SetViewPage extends BasePage {
  screenUnitCountToggle1!: UIButton;
  screenUnitCountToggle2!: UIButton;
  screenUnitCountToggle3!: UIButton;
  /** What stands over heads. */
  bToggle1!: UIButton;
  bToggle2!: UIButton;
  bToggle3!: UIButton;
  /** The numbers of a fight. */
  textToggle1!: UIButton;
  textToggle2!: UIButton;
  textToggle3!: UIButton;
  skillEffSwitch!: UIButton;
  hangSwitch!: UIButton;
  petSwitch!: UIButton;
  helpBtn0!: UIButton;
  helpBtn1!: UIButton;
  helpBtn2!: UIButton;
  helpBtn3!: UIButton;

  /**
   * In the three groups the position of a toggle is the stored value, so the order must stay as it
   * is.
   */
  private get counts(): readonly UIButton[] {
    return [this.screenUnitCountToggle1, this.screenUnitCountToggle2, this.screenUnitCountToggle3];
  }
  private get details(): readonly UIButton[] {
    return [this.bToggle1, this.bToggle2, this.bToggle3];
  }
  private get numbers(): readonly UIButton[] {
    return [this.textToggle1, this.textToggle2, this.textToggle3];
  }

  protected override onLoad(): void {
    this.counts.forEach((toggle, choice) => toggle.setOnClick(() => this.chooseCount(choice), this));
    this.details.forEach((toggle, choice) => toggle.setOnClick(() => this.chooseDetail(choice), this));
    this.numbers.forEach((toggle, choice) =>
      toggle.setOnClick(() => (App.UserController.userInfo.hitTipSwitch = choice), this),
    );
    this.skillEffSwitch.setOnClick(this.hideSkills, this);
    this.hangSwitch.setOnClick(this.hideFollowers, this);
    this.petSwitch.setOnClick(this.hidePets, this);
    explain(this.helpBtn0, Help.settings_desc3);
    explain(this.helpBtn1, Help.settings_desc4);
    explain(this.helpBtn2, Help.settings_desc5);
    explain(this.helpBtn3, Help.settings_desc6);
  }

  override onPage(): void {
    const { userInfo } = App.UserController;
    // The three groups are equally long, so one last index serves them all. A stored value above
    // it picks the last toggle: 5 becomes 2.
    const last = this.counts.length - 1;
    this.counts[Math.min(userInfo.SCREEN_UNIT_COUNT, last)]!.checked = true;
    this.details[Math.min(userInfo.playerInfoShow, last)]!.checked = true;
    this.numbers[Math.min(userInfo.hitTipSwitch, last)]!.checked = true;
    // These switches say what is hidden: checked means that others are shown without it.
    this.skillEffSwitch.checked = userInfo.unshowOtherSkillEffect;
    this.hangSwitch.checked = userInfo.unshowOtherHanging;
    this.petSwitch.checked = userInfo.unshowOtherPet;
  }

  private chooseCount(choice: number): void {
    App.UserController.userInfo.SCREEN_UNIT_COUNT = choice;
    // The choice is also an index into screenUnitCountLimit, which needs an entry for every toggle
    // of the group.
    VisibleLodManager.instance.setBudget(AppConfig.screenUnitCountLimit[choice]!);
  }
  private chooseDetail(choice: number): void {
    App.UserController.userInfo.playerInfoShow = choice;
    // Sent after storing, so a listener that reads playerInfoShow finds the new choice.
    App.EventManager.emitEvent(GameEvent.GAME_SET_SHOW_INFO);
  }

  // What others do without

  private hideSkills(): unknown {
    const { checked } = this.skillEffSwitch;
    App.UserController.userInfo.unshowOtherSkillEffect = checked;
    // The setting is written before the refresh, so whatever reads it during the refresh gets the
    // new value. The two methods below keep the same order.
    VisibleLodManager.instance.refreshImmediately();
    // The notice appears only when hiding is turned on, and its answer changes nothing, as the
    // choice is already in force. When turned off, the method returns false.
    return checked && ask({ text: App.getLanCustom('set_tip1'), isNotice: true });
  }
  private hideFollowers(): void {
    App.UserController.userInfo.unshowOtherHanging = this.hangSwitch.checked;
    VisibleLodManager.instance.refreshImmediately();
  }
  private hidePets(): void {
    App.UserController.userInfo.unshowOtherPet = this.petSwitch.checked;
    VisibleLodManager.instance.refreshImmediately();
  }
}
