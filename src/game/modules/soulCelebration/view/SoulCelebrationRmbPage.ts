/*
 * Lists the offers of the celebration and counts down to its end. Each time the page is shown,
 * both the list and the countdown are read anew; between two showings, a change in the record of
 * purchases redraws the list alone. All countdowns, also the one that is set back to zero, pass
 * through one method.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import type { CFG_StoreRmbItem } from '../../../../config/autoCFG/ConfigInterface';
import { dynEvent, GameEvent } from '../../../../config/GameEvent';
import { markup } from '../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BasePage } from '../../../component/base/BasePage';
import { type CustomTimeLab, TimeFormat } from '../../../component/numbers/CustomTimeLab';
import { ActivityId, ActivityManager, ActivityStatus } from '../../../data/ActivityManager';
import { OfferKind, offersOn } from '../../shop/model/offers';

const { ADT_RmbBuyRecord } = gameProto.enum_def.ActorDataType;

/** What the celebration of souls sells. */
export class SoulCelebrationRmbPage extends BasePage {
  list!: VirtualViewList<CFG_StoreRmbItem>;
  countdownLab!: CustomTimeLab;

  protected override onLoad(): void {
    this.redrawOn([dynEvent(GameEvent.ACTOR_DATA_CHANGE, ADT_RmbBuyRecord)], this.updateContent);
    const { countdownLab: label } = this;
    label.timeFormat = TimeFormat.Words;
    label.setText(markup`<color=#D3D8DE>活动剩余时间：</color>$time$`);
    // At the end the label is set to zero by the same path as for an activity that hasn't started.
    label.node.on('complete', () => this.showLeft(0), this);
  }

  override onPage(): void {
    this.trackPayEvent();
    this.updateContent();
    this.showTime();
  }

  private updateContent(): void {
    this.list.UpdateData(offersOn(OfferKind.SoulCelebration));
  }

  private showTime(): void {
    // An activity that isn't known, or has no status, counts as not started, and so shows 0
    // whatever its closing time says.
    const { status = ActivityStatus.NotStarted, close_time = 0 } =
      ActivityManager.instance.getActivityData(ActivityId.SoulCelebration) ?? {};
    this.showLeft(status === ActivityStatus.NotStarted ? 0 : App.TimeManager.getLeftTimeBySerEnd(close_time));
  }
  private showLeft(ms: number): void {
    // The label's parent is handed over as well, so the label has to sit under another node.
    this.countdownLab.countLeft(ms, this.countdownLab.node.parent!);
  }
}
