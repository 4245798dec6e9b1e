/*
 * Draws two bars for a realm run on the same scale from 0 to 1: progress towards the last step and
 * time used of the limit. The owner calls updateContent with the steps whenever the run's status
 * changes, which sets the clock, the progress and the marks. The time bar moves by itself in
 * update. Both read the shared run object, and the end of the time leads to the fail window by way
 * of showLost.
 */
import { App } from '../../../../App';
import { CFG_AbyssBase } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { tween } from '../../../../engine/tween/Tween';
import { BComponent } from '../../../component/base/BComponent';
import { TopPlace, TopPlaces } from '../../../component/base/TopPlaces';
import type { CustomTimeLab } from '../../../component/numbers/CustomTimeLab';
import { MapManager } from '../../../map/MapManager';
import { Bundles } from '../../../utils/Bundles';
import { BoxBagMgr } from '../../boxBag/model/BoxBagMgr';
import { SpecialTipType } from '../../tips/model/SpecialTipType';

const { WONDERLAND_BOSS } = SpecialTipType;
/** Seconds between two looks. */
const MARK = 0.1;
const run = BoxBagMgr.instance;

/** How full the bar of the realm is, and how much of the time has run: on one scale, so one sees which is faster. */
export class SecretRoundCom extends BComponent {
  /** All of it. It gives way to the health of whom the player has chosen. */
  body!: Node;
  curseLab!: Label;
  time!: CustomTimeLab;
  bar!: ProgressBar;
  percentLab!: Label;
  /** Where the bar ends now. */
  head!: Node;
  flash!: Node;
  /** One for each step of the curse. The last one is the end of the bar. */
  marks!: Node;
  mark!: Prefab;
  timeBar!: ProgressBar;
  timeMark!: Node;
  /**
   * The step shown last. Only a higher one sets off the effects of the curse.
   */
  private seen = 0;
  private sinceMark = 0;

  protected override onLoad(): void {
    this.flash.opacity = 0;
    this.listen(GameEvent.TOP_PLACES_CHANGE, this.giveWay);
    // The event tells only of later changes, so the present state is looked up once here.
    this.giveWay();
    this.time.node.on('complete', this.showLost, this);
  }

  private giveWay(): void {
    this.body.active = !TopPlaces.instance.boxAt(TopPlace.Target);
  }

  private get limit(): number {
    // The table has seconds, the run counts in milliseconds.
    return CFG_AbyssBase.getConstants().fuben_time * 1000;
  }

  updateContent(steps: readonly number[]): void {
    this.showTime();
    this.showProgress(steps);
  }
  private showTime(): void {
    // A negative used time hides the clock, and so does a run that is over.
    this.time.node.active = !run.isOver && run.useTimeInFuben >= 0;
    // Asked before isOver, so that a run lost by time opens the fail window instead of only
    // stopping the clock. The window is put off by a scheduled call and not opened in the middle
    // of this redraw.
    if (run.isOutOfTime) this.scheduleOnce(this.showLost, 0);
    else if (run.isOver) this.time.stop();
    else this.time.startMs(run.timeLeftInFuben);
  }
  private readonly showLost = (): void => {
    // The clock's end and the status news can both lead here; this keeps the window from being
    // asked for twice.
    if (!App.ViewManager.isAskedFor(ViewId.ABYSS_FAIL_VIEW))
      App.ViewManager.show(ViewId.ABYSS_FAIL_VIEW, { isDead: false });
  };

  private showProgress(steps: readonly number[]): void {
    const { curNode, progress } = run;
    // The last step is the full bar. With no steps it is 1, so nothing is divided by 0.
    const whole = steps.at(-1) || 1;
    const { width } = this.bar.node;
    this.curseLab.string = `Lv.${curNode + 1}`;
    // Compared before seen is overwritten, or no rise would ever be noticed.
    if (curNode > this.seen) this.showCurse();
    this.seen = curNode;
    // The marks are built anew each time, so the old ones have to go first.
    this.marks.destroyChildren();
    steps.slice(0, -1).forEach((step, i) => {
      const mark = this.marks.addChild(instantiate(this.mark));
      // Measured from the middle of the bar: step 50 of 200 on a width of 400 lies at (0.25 - 0.5)
      // * 400 = -100.
      mark.x = (step / whole - 0.5) * width;
      mark.getComponent(Sprite)!.picture = `${Bundles.ABYSS}boxBag/bar_symj_00${i < curNode ? 8 : 7}`;
    });
    // Progress beyond the last step stays at 1, so the head does not leave the bar.
    const share = Math.min(1, progress / whole);
    this.bar.value = share;
    this.head.x = (share - 0.5) * width;
    // Rounded down, so 100% appears only when the bar is really full: 0.999 reads 99%.
    this.percentLab.string = `${Math.floor(100 * share)}%`;
  }
  /** Everybody feels it. */
  private showCurse(): void {
    App.EventManager.emitEvent(GameEvent.ADD_SPECIAL_TIP, { type: WONDERLAND_BOSS });
    this.playFlash();
    for (const unit of MapManager.curMap?.monsterList ?? []) unit.playLevelUpSpine();
  }

  /** Something has flown into it. */
  playFlash(): void {
    const { flash } = this;
    flash.x = this.head.x;
    flash.opacity = 255;
    flash.scale = 0.6;
    // A flash still fading is stopped, or two tweens would pull at the same opacity and scale.
    this.stopAllTrackedTweens();
    this.trackTween(tween(flash).to(0.35, { opacity: 0, scale: 1.2 }, 'quadOut').start());
  }

  protected override update(dt: number): void {
    this.sinceMark += dt;
    if (this.sinceMark < MARK) return;
    this.sinceMark = 0;
    // Held between 0 and 1: a negative used time counts as 0, time past the limit as 1. With
    // 150000 of 600000 the mark stands at a quarter of the width.
    const share = Math.min(1, Math.max(0, run.useTimeInFuben / this.limit));
    this.timeBar.value = share;
    this.timeMark.x = (share - 0.5) * this.timeBar.node.width;
  }
}
