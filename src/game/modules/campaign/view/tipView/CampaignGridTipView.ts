/*
 * Handles a plain cell through the whole course of an errand. Without a task, draw() offers to
 * start one and go() asks the server for it; with a task, showTask() puts its progress, countdown
 * and button in place of the offer. runErrand() leads to the window where the work is done, and
 * finish() claims the cell once the task is done. The task is looked up by cell in CampaignMgr
 * each time, so the window holds no copy.
 */
import { App } from '../../../../../App';
import { CFG_SparkExpEvent, CFG_SparkExpeditionBase } from '../../../../../config/autoCFG/ConfigInterface';
import { CFGFunction } from '../../../../../config/newCfg/core/CFGFunction';
import { replaceLang } from '../../../../../config/struct/texts';
import { ViewId } from '../../../../../config/ViewConst';
import type { Sprite } from '../../../../../engine/components/Sprite';
import type { Node } from '../../../../../engine/node/Node';
import { markup } from '../../../../../engine/parts/markup';
import { TIPS_TYPE } from '../../../../../manager/GlobalFunc';
import type { UIButton } from '../../../../component/buttons/UIButton';
import type { CustomTimeLab } from '../../../../component/numbers/CustomTimeLab';
import type { ResSprite } from '../../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../../component/texts/RichTextEx';
import { request } from '../../../../net/protocol/request';
import { Spark104 } from '../../../../net/protocol/Spark104';
import { HtmlUtils } from '../../../../utils/HtmlUtils';
import { CampGridState, CampGridType, CampType } from '../../model/CampaignGridVo';
import { CampaignMgr, type CampaignTask } from '../../model/CampaignMgr';
import { ResultPage } from '../../model/receiveCampaign';
import { showRewards } from '../CamBagItem';
import { GROUNDS, PICTURES } from '../CampaignDefind';
import { CellTipView, showOwner } from './CellTipView';

const campaign = CampaignMgr.instance;
const DONE = 1;
/** So far the rewards make room for an errand. */
const BELOW_ERRAND = -60;

/**
 * The record needs an entry for each state, so a new CampGridState does not compile until it has
 * words here.
 */
const WORDS: Readonly<Record<CampGridState, readonly [title: string, action: string]>> = {
  [CampGridState.DEFAULT]: ['中立领土', '开始占领'],
  [CampGridState.MY_CAMP]: ['己方领土', '开始探索'],
  [CampGridState.ENEMY_CAMP]: ['敌方领土', '开始占领'],
};

/** A plain cell: what it brings, and the errand that has to be run before it belongs to the player's town. */
export class CampaignGridTipView extends CellTipView {
  colour!: Sprite;
  /** Something may be found here. */
  plus!: Node;
  errandImg!: ResSprite;
  prize!: Node;
  /** Errand and buttons for it. */
  task!: Node;
  descLab!: RichTextEx;
  timeLab!: CustomTimeLab;
  taskBtn!: UIButton;
  finishBtn!: UIButton;

  protected override onLoad(): void {
    this.taskBtn.setOnClick(this.runErrand, this);
    this.finishBtn.setOnClick(this.finish, this);
    // The wording is set once; showTask() just clears and restarts the countdown.
    this.timeLab.setText(markup`限时:${HtmlUtils.makeGreenHtml('$1$')}`);
    // When the time is up the window closes itself.
    this.timeLab.node.on('complete', this.close, this);
  }

  protected draw(): void {
    const { cell } = this;
    const task = campaign.getTaskData(this.index);
    // The offer and the errand share the window, so both are hidden first and one is chosen below.
    for (const node of [this.offer, this.farAway, this.task, this.taskBtn.node, this.finishBtn.node])
      node.active = false;
    if (!cell) return;
    const { event_award = [], event_consume = 0 } = CFG_SparkExpeditionBase.getOrign() ?? {};
    const owner = cell.gridData?.owner ?? CampType.DEFAULT;
    // The state is relative to the player's camp, while the ground colour below follows the owner
    // itself.
    const [title, action] = WORDS[cell.getState(campaign.camp)];
    const colour = GROUNDS[owner];
    this.titleLab.string = title;
    this.colour.node.active = !!colour;
    if (colour) this.colour.picture = colour;
    showOwner(this.owner, owner);
    // Empty without a task, but null when the task has no table entry. In that second case neither
    // errand nor offer is shown, because the offer depends on the task and not on the event.
    const event = task && this.showTask(task);
    this.plus.active = !task;
    // The rewards move down by 60 to make room for the errand and return to 0 without one.
    this.prize.y = event ? BELOW_ERRAND : 0;
    this.errandImg.node.active = !!event;
    showRewards(this.rewards, event_award, event?.score);
    if (!task) this.showOffer(cell.canSearch, action, event_consume);
  }

  private showTask({ taskData }: CampaignTask): CFG_SparkExpEvent | null {
    const { id, progress, needMax, state, time } = taskData;
    const event = CFG_SparkExpEvent.getByKeys(CampGridType.TASK, id);
    // Cleared before the check, so a countdown from an earlier draw does not run on when the entry
    // is missing.
    this.timeLab.clear();
    if (!event) {
      console.error(`任务配置不存在: ${id}`);
      return null;
    }
    this.task.active = true;
    // One of the two buttons shows: finish in the done state, otherwise the way to the errand.
    this.finishBtn.node.active = state === DONE;
    this.taskBtn.node.active = state !== DONE;
    this.errandImg.setSpriteFrame(PICTURES, event.icon);
    // At 3/5 the flag is false, at 5/5 it is true, and the colour of the count follows it.
    const counted = HtmlUtils.makeHtmlByBool(progress >= needMax, markup`(${progress}/${needMax})`);
    this.descLab.string = markup`${replaceLang(event.desc, [needMax])}${counted}`;
    const left = App.TimeManager.getLeftTimeBySerEnd(time);
    this.timeLab.countLeft(left);
    return event;
  }

  // Actions

  private runErrand(): void {
    // A task that has gone meanwhile gives id 0, and the click ends below if that finds no event.
    const event = CFG_SparkExpEvent.getByKeys(CampGridType.TASK, campaign.getTaskData(this.index)?.taskData.id ?? 0);
    if (!event || !CFGFunction.canOpen(event.funId)) return;
    this.close();
    CFGFunction.openView(event.funId);
  }

  /** The cell is won when the server says so. */
  private async finish(): Promise<void> {
    const { index } = this;
    // Read before the request, because the answer deletes the task while its id is still needed
    // for the result window.
    const task = campaign.getTaskData(index);
    if (!task) return this.close();
    const send = (): void => Spark104.requestGetTaskReward(index);
    // Deletions of tasks on other cells can arrive during the wait, so just the answer for this
    // cell counts. Without it the window stays open for another try.
    if (!(await request(send, 's_spark_exp_delete_task_8', ({ grid }) => grid === index))) return;
    const data = { isWin: true, viewIndex: ResultPage.Errand, taskId: task.taskData.id } as const;
    // The result is shown even if this window was closed during the wait; the check below keeps it
    // from being closed twice.
    App.ViewManager.show(ViewId.CAMPAIGN_RESULT_WIN, data);
    if (this.isValid) this.close();
  }

  protected go(): void {
    const { max_task_num = 0, event_consume = 0 } = CFG_SparkExpeditionBase.getOrign() ?? {};
    // With a limit of 3, a third running task already blocks a new one. Missing rules give a limit
    // of 0, so nothing can be started then.
    if (campaign.getTaskDataList().length >= max_task_num) {
      const content = markup`当前占领/探索中的领土${HtmlUtils.makeRedHtml('已达上限')}，完成对应任务后可继续占领/探索`;
      // The built-in tip is turned off because the last branch shows its own. That branch returns
      // and leaves the window open, while the other two go on to close it.
      App.ViewManager.show(ViewId.MsgBoxEx, { title: '已达上限', content });
    } else if (this.hasEnergy(event_consume, TIPS_TYPE.noTip)) Spark104.requestExplore(this.index);
    else return App.showTip('体力不足');
    this.close();
  }
}
