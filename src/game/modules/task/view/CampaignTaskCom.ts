/*
 * Shows one urgent campaign task with its progress and the minutes left, and handles the tap on
 * it. An unfinished task leads to the function of its event. A finished one leads to its reward,
 * which is shown directly if the map is open and otherwise waits for the event that the map has
 * been shown.
 */
import { App } from '../../../../App';
import { CFG_SparkExpEvent } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { replaceLang } from '../../../../config/struct/texts';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import { markup } from '../../../../engine/parts/markup';
import type { View } from '../../../../manager/views/View';
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { HtmlUtils } from '../../../utils/HtmlUtils';
import type { CampaignTask } from '../../campaign/model/CampaignMgr';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.CAMPAIGN_VIEW]: readonly [cell: number];
    [ViewId.CAMPAIGN_GRID_TIP_VIEW]: readonly [cell: number];
  }
}

/**
 * The first key of the event table. It has nothing to do with DONE, a state of the task, though
 * both are 1.
 */
const URGENT = 1;
const DONE = 1;
/**
 * The title shows whole minutes, so a tick every 20 seconds keeps it close enough.
 */
const TICK_SECONDS = 20;
const MINUTE = 60_000;

/** An urgent task of the campaign, with the minutes that are left for it. */
export class CampaignTaskCom extends ItemBase<CampaignTask> {
  titleLab!: Label;
  descLab!: RichTextEx;
  btn!: UIButton;

  protected override onLoad(): void {
    this.btn.setOnClick(this.onClick, this);
    this.schedule(this.updateTime, TICK_SECONDS);
  }

  private get event(): CFG_SparkExpEvent | null {
    // Null as long as the cell has no task, or if the table has no row for it.
    return this.mData && CFG_SparkExpEvent.getByKeys(URGENT, this.mData.taskData.id);
  }

  override UpdateItem(task: CampaignTask, index = 0): void {
    // Goes first, because updateTime and event read the task from mData.
    super.UpdateItem(task, index);
    this.updateTime();
    const { progress, needMax } = task.taskData;
    const text = replaceLang(this.event?.desc ?? '', [needMax]);
    this.descLab.string = markup`${text}${HtmlUtils.makeHtmlByBool(progress >= needMax, markup`(${progress}/${needMax})`)}`;
  }

  private updateTime(): void {
    if (!this.mData) return;
    // A task that has run out shows 0 and not a negative number. 150,000 milliseconds left are
    // shown as 2 minutes.
    const left = Math.max(0, App.TimeManager.getLeftTimeBySerEnd(this.mData.taskData.time));
    this.titleLab.string = `紧急任务（${Math.floor(left / MINUTE)}分）`;
  }

  /** The reward lies on the map of the campaign. */
  private onClick(): void {
    const { event, mData } = this;
    if (!event || !mData) return;
    // An unfinished task never gets to the map from here; its event says where to go.
    if (mData.taskData.state !== DONE) return CFGFunction.openView(event.funId);
    if (App.ViewManager.isOpened(ViewId.CAMPAIGN_VIEW)) showReward(mData);
    else showMapFirst(mData);
  }
}

const showReward = ({ taskData }: CampaignTask): void =>
  App.ViewManager.show(ViewId.CAMPAIGN_GRID_TIP_VIEW, [taskData.grid]);

/** A full screen hides what was there before it, so the reward waits until the map has come. */
function showMapFirst(task: CampaignTask): void {
  const { EventManager, ViewManager } = App;
  const onShow = ({ url }: View): void => {
    if (url !== ViewId.CAMPAIGN_VIEW) return;
    // Stops listening before the reward is shown, so that the next opening of the map doesn't
    // bring it again.
    stop();
    showReward(task);
  };
  const stop = (): void => EventManager.off(GameEvent.VIEW_SHOW, onShow);
  // Listens before the map is asked for, so its event can't be missed. If the map goes away,
  // onGone ends the waiting.
  EventManager.on(GameEvent.VIEW_SHOW, onShow);
  ViewManager.show(ViewId.CAMPAIGN_VIEW, [task.index], { onGone: stop });
}
