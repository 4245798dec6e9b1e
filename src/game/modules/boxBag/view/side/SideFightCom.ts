/*
 * Runs the main screen of a side dungeon through its steps, as the server's record tells them.
 * Entering the scene offers the blessings if the step is still Preparing. After that each data
 * update calls showSceneInfo, which divides the time left between the two clocks and hands the
 * record to the subclass's show. The way out goes from quit through exit to sendExit, and a
 * subclass may replace the first or the last.
 */
import { App } from '../../../../../App';
import { GameEvent } from '../../../../../config/GameEvent';
import { ViewId } from '../../../../../config/ViewConst';
import type { Label } from '../../../../../engine/components/Label';
import type { Node } from '../../../../../engine/node/Node';
import { BaseCom, type UINodeConfig } from '../../../../component/base/BaseCom';
import type { UIButton } from '../../../../component/buttons/UIButton';
import { type CustomTimeLab, TimeFormat } from '../../../../component/numbers/CustomTimeLab';
import { Abyss100 } from '../../../../net/protocol/Abyss100';
import { BoxBagMgr } from '../../model/BoxBagMgr';
import { floorName } from '../../model/sideAwards';
import { type TriggerFubenSyncData, TriggerStep } from '../../model/sideDungeons';

/**
 * What becomes of the main screen's other parts meanwhile: the first two are off and the dark
 * background is on.
 */
const NODES: readonly UINodeConfig[] = [
  { nodePath: 'taskCom', active: false },
  { nodePath: 'activityCom', active: false },
  { nodePath: 'darkBg', active: true },
];

/** The main screen in a side dungeon: first a blessing, then the fight against the clock, then the way home. */
export abstract class SideFightCom extends BaseCom {
  levelLab: Label | null = null;
  /** Of the fight. */
  clock!: Node;
  time!: CustomTimeLab;
  /** Until it closes by itself. */
  closing: Node | null = null;
  closingTime: CustomTimeLab | null = null;
  quitBtn!: UIButton;
  protected readonly bags = BoxBagMgr.instance;

  override getUINodeConfigs(): readonly UINodeConfig[] {
    return NODES;
  }

  override initUI(): void {
    this.redrawOn([GameEvent.ABYSS_TRIGGER_DATA_UPDATE], this.showSceneInfo);
    this.listen(GameEvent.ENTER_WORLD_COMP, this.offerBlessings);
    // The closing notice is optional, so a screen without one skips these lines.
    if (this.closingTime) Object.assign(this.closingTime, { isUseHtml: true, timeFormat: TimeFormat.Seconds });
    this.closingTime?.setText('副本将在<color=#eed757>$1$</color>秒后关闭，可自行退出');
    this.closingTime?.node.on('complete', this.exit, this);
    this.quitBtn.setOnClick(() => this.quit(), this);
    // Both clocks stay hidden until a record says which of them has something to count.
    this.clock.active = false;
    if (this.closing) this.closing.active = false;
  }
  override onEnterScene(): void {
    super.onEnterScene();
    if (this.levelLab) this.levelLab.string = floorName(this.bags.getTriggerAbyssLv());
    this.offerBlessings();
  }
  /** Until one is chosen. Whoever comes back after a lost connection finds all windows closed. */
  private offerBlessings(): void {
    const blessings = this.bags.getTriggerWeaponList();
    // The list is wrapped once more because the window takes a tuple whose first entry is the
    // list.
    if (blessings.length && this.bags.getTriggerStep() === TriggerStep.Preparing)
      App.ViewManager.show(ViewId.ABYSS_FUBEN_WEAPON_SELECT_VIEW, [blessings]);
  }
  override onLeaveScene(): void {
    super.onLeaveScene();
    this.removeAllListener();
    this.unscheduleAll();
  }

  override showSceneInfo(): void {
    const record = this.bags.getTriggerFubenSyncData();
    if (!record) return;
    const left = App.TimeManager.getLeftTimeBySerEnd(record.time);
    // Only a screen with a closing notice counts down after the fight.
    const closes = record.step === TriggerStep.Over && !!this.closing;
    this.time.timeFormat = closes ? TimeFormat.Seconds : TimeFormat.Clock;
    // With 90 seconds left while Fighting, the clock gets them and the notice gets 0. When Over,
    // both get them if there is a notice, now shown as seconds. While Preparing both get 0.
    this.time.countLeft(closes || record.step === TriggerStep.Fighting ? left : 0, this.clock);
    // A screen that has the closing node must have its clock label, too: this line relies on the
    // pair.
    if (this.closing) this.closingTime!.countLeft(closes ? left : 0, this.closing);
    this.show(record);
  }
  /**
   * An arrow field, so that subclasses can pass it as a listener.
   */
  protected readonly stopClock = (): void => {
    this.time.clear();
    this.clock.active = false;
  };
  protected abstract show(record: TriggerFubenSyncData): void;

  /**
   * A subclass can put a step of its own before the exit here. The closing notice goes to exit
   * directly and passes this by.
   */
  protected quit(): void {
    this.exit();
  }
  /** Not before the fight: he would only lose his way in. */
  protected readonly exit = (): void => {
    if (this.bags.getTriggerStep() !== TriggerStep.Preparing) this.sendExit();
  };
  protected sendExit(): void {
    Abyss100.sendTriggerLeave();
  }
}
