/*
 * Draws one task of an emblem as a row and handles the taps on it. The look is worked out afresh
 * with each update from the player's emblem level, the opening day and the task's status. A claim
 * covers the whole emblem: EmblemMgr is told how many rewards to expect, one request goes out for
 * each finished task, and the count is closed once they are answered. Which task is followed is
 * kept by EmblemMgr, and an event makes the row redraw its pin.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { CFG_AchieveEx } from '../../../../config/newCfg/tasks/CFG_AchieveEx';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import { ViewId } from '../../../../config/ViewConst';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { type Markup, markup } from '../../../../engine/parts/markup';
import type { UIButton } from '../../../component/buttons/UIButton';
import { TaskStatus } from '../../../control/TaskInfo';
import { Achieve6 } from '../../../net/protocol/Achieve6';
import { request } from '../../../net/protocol/request';
import { Bundles } from '../../../utils/Bundles';
import { HtmlUtils } from '../../../utils/HtmlUtils';
import { AchieveMgr } from '../../achieve/model/AchieveMgr';
import { BagManager } from '../../bag/model/BagManager';
import { TierRow } from '../../commonComp/rewards/TierRow';
import { GuideData } from '../../guide/model/GuideData';
import { EmblemMgr } from '../model/EmblemMgr';
import { type EmblemTask, emblemLevel, emblemRow, isDayOpen, itemsOf, statusOf, tasksOf } from '../model/levels';

const { achieve_AbyssIdAndHero } = gameProto.enum_def.AchieveEventID;
const { AST_Achieve } = gameProto.enum_def.AwardShowType;
const FOLLOWED = 'btn_wz_004';
const OTHERS = 'btn_wz_005';

/** A task of an emblem: how far the player is, what it brings, and where it can be done. */
export class EmblemAwardItem extends TierRow<EmblemTask> {
  /** Tells how it's done, where nothing leads there. */
  btnView!: UIButton;
  /** The tracker shows it. */
  btnFollow!: UIButton;
  pin!: Sprite;
  notOpen!: Node;

  protected override onLoad(): void {
    this.btnGet.setOnClick(this.claim, this);
    this.btnGo?.setOnClick(this.go, this);
    this.btnView.setOnClick(this.explain, this);
    this.btnFollow.setOnClick(
      () => this.mData && EmblemMgr.instance().setEmAchiCfg(this.mData.id, this.mData.idx),
      this,
    );
    // Following another task emits this event, so the row that loses the pin redraws without a new
    // UpdateItem.
    this.listen(GameEvent.EMBLEM_SELECT_TASK, this.showPin);
  }

  private get row(): CFG_AchieveEx | null {
    return this.mData && CFG_AchieveEx.getOrNull(this.mData.achieve);
  }

  override UpdateItem(task: EmblemTask, index = 0): void {
    // Must come first: the row getter below reads mData, which this class never sets itself.
    super.UpdateItem(task, index);
    // The tutorial looks for these.
    this.node.name = `emblemTaskItem${index}`;
    this.btnGet.node.name = `btnGet${index}`;
    const { row } = this;
    const level = emblemRow(task.id);
    if (!row || !level) return;
    // Only tasks of the present emblem can run or be claimed, and only from its opening day on.
    const isOpen = emblemLevel() === task.id && isDayOpen(level);
    const status = statusOf(task);
    // With emblem 3 held, the tasks of emblem 2 count as taken whatever their status says; those
    // of emblem 3 need the status Received.
    const isTaken = emblemLevel() > task.id || (isOpen && status === TaskStatus.Received);
    const isDone = isOpen && status === TaskStatus.Finished;
    const isRunning = isOpen && status === TaskStatus.Unfinished;
    const canGo = row.funcId > 0 || row.guideId.length > 0;
    const done = AchieveMgr.instance().getAchieveDoneCount(row.id);
    this.showTier({
      text: row.desc,
      progress: isDone || isRunning ? [done, row.count] : undefined,
      items: itemsOf(row.award),
      state: isTaken ? 'taken' : isDone ? 'due' : 'later',
      canGo: isRunning && canGo,
    });
    if (this.countLab) this.countLab.string = countOf(done, row.count);
    // Shown for an emblem above the present one, and for the present one before its day.
    this.notOpen.active = !isTaken && !isOpen;
    // A running task gets either the way to its place or this explanation, never both.
    this.btnView.node.active = isRunning && !canGo;
    this.btnFollow.node.active = isDone || isRunning;
    this.showPin();
  }

  /**
   * Id and idx together name a task, so both must match. Without a task the id comparison already
   * fails, and idx isn't read.
   */
  private showPin(): void {
    const followed = EmblemMgr.instance().getEmAchiCfg();
    const isFollowed = !!followed && followed.id === this.mData?.id && followed.idx === this.mData.idx;
    this.pin.picture = `${Bundles.EMBLEM}emblem/${isFollowed ? FOLLOWED : OTHERS}`;
  }

  /** Takes what waits for all tasks of the emblem. */
  private async claim(): Promise<void> {
    // Gathers all finished tasks of this emblem, not just the one tapped, so the bag is checked
    // against the sum of their rewards before anything is sent.
    const due = tasksOf(this.mData?.id ?? 0).filter((task) => statusOf(task) === TaskStatus.Finished);
    const awards = due.flatMap(({ achieve }) => CFG_AchieveEx.getOrNull(achieve)?.award ?? []);
    if (!BagManager.instance.checkCanPutInBagList(itemsOf(awards))) return;
    const manager = EmblemMgr.instance();
    // The full number is set before the first request. With 3 due, collect counts down 2, 1, 0 and
    // shows the rewards together at 0; a lower start would show them too early.
    manager.expectAwards(due.length);
    const answers = due.map(({ achieve }) =>
      request(
        () => Achieve6.getAchieveAward(achieve),
        's_common_show_awards_7',
        ({ show_type }) => show_type === AST_Achieve,
      ),
    );
    // Started before the wait, so the level handed over is the one before the answers. A later
    // rise is found by comparing with it.
    manager.updateEmAchiAfterGetAward(emblemLevel());
    // The count may be zeroed only after the last answer, or the next collect would show its
    // rewards alone.
    await Promise.all(answers);
    manager.endClaims();
  }

  private go(): void {
    const { row } = this;
    if (!row) return;
    // Without guides the function's window is opened directly. Otherwise the first guide whose
    // conditions are met is set, and the windows close to make room for it.
    if (!row.guideId.length) return CFGFunction.openView(wayOf(row), [], !!row.showGuide);
    const guide = row.guideId.find(({ cond }) => ConditionStd.checkAllMet(cond));
    if (guide) GuideData.instance.isTriggerToGuide = guide.gId;
    App.ViewManager.closeAll();
  }

  private explain(): void {
    if (this.row) App.ViewManager.show(ViewId.MsgBoxEx, { content: this.row.detail, title: '任务追踪' });
  }
}

/** "3/5". Whoever has done more sees all of it. */
const countOf = (done: number, needed: number): Markup =>
  done < needed ? markup`${HtmlUtils.makeRedHtml(done)}/${needed}` : HtmlUtils.makeGreenHtml(markup`${done}/${done}`);

/** What only one hero can do leads to him first, if the player has another. */
const wayOf = ({ type, params, funcId, funcId2 }: CFG_AchieveEx): number =>
  type === achieve_AbyssIdAndHero && params[1] !== App.acModel?.getHeroId() ? funcId2 : funcId;
