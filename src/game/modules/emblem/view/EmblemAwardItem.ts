import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { CFG_AchieveEx } from '../../../../config/newCfg/tasks/CFG_AchieveEx';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import { ViewId } from '../../../../config/ViewConst';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { TaskStatus } from '../../../control/TaskInfo';
import { Achieve6 } from '../../../net/protocol/Achieve6';
import { Bundles } from '../../../utils/Bundles';
import { HtmlUtils } from '../../../utils/HtmlUtils';
import { AchieveMgr } from '../../achieve/model/AchieveMgr';
import { BagManager } from '../../bag/model/BagManager';
import type { bagItem } from '../../commonComp/bagItem';
import { GuideData } from '../../guide/model/GuideData';
import { EmblemMgr } from '../model/EmblemMgr';
import { type EmblemTask, emblemLevel, emblemRow, isDayOpen, itemsOf, statusOf, tasksOf } from '../model/levels';

const FOLLOWED = 'btn_wz_004';
const OTHERS = 'btn_wz_005';
const ABOVE_BAR = 20;
const FAINT = 120;

/** A task of an emblem: how far the player is, what it brings, and where it can be done. */
export class EmblemAwardItem extends ItemBase<EmblemTask> {
  face!: Sprite;
  titleLab!: RichTextEx;
  bar!: ProgressBar;
  barFace!: Sprite;
  countLab!: RichTextEx;
  /** Bar and count. */
  progress!: Node;
  items: bagItem[] = [];
  btnGet!: UIButton;
  btnGo!: UIButton;
  /** Tells how it's done, where nothing leads there. */
  btnView!: UIButton;
  /** The tracker shows it. */
  btnFollow!: UIButton;
  pin!: Sprite;
  notOpen!: Node;
  taken!: Node;

  protected override onLoad(): void {
    this.btnGet.setOnClick(this.claim, this);
    this.btnGo.setOnClick(this.go, this);
    this.btnView.setOnClick(this.explain, this);
    this.btnFollow.setOnClick(
      () => this.mData && EmblemMgr.instance().setEmAchiCfg(this.mData.id, this.mData.idx),
      this,
    );
    this.listen(GameEvent.EMBLEM_SELECT_TASK, this.showPin);
  }

  private get row(): CFG_AchieveEx | null {
    return this.mData && CFG_AchieveEx.getOrNull(this.mData.achieve);
  }

  override UpdateItem(task: EmblemTask, index = 0): void {
    super.UpdateItem(task, index);
    // The tutorial looks for these.
    this.node.name = `emblemTaskItem${index}`;
    this.btnGet.node.name = `btnGet${index}`;
    const { row } = this;
    const level = emblemRow(task.id);
    if (!row || !level) return;
    const isOpen = emblemLevel() === task.id && isDayOpen(level);
    const isTaken = emblemLevel() > task.id || (isOpen && statusOf(task) === TaskStatus.Received);
    const isDone = isOpen && statusOf(task) === TaskStatus.Finished;
    const isRunning = isOpen && statusOf(task) === TaskStatus.Unfinished;
    const leads = row.funcId > 0 || row.guideId.length > 0;
    this.taken.active = isTaken;
    this.notOpen.active = !isTaken && !isOpen;
    this.btnGet.node.active = isDone;
    this.btnGo.node.active = isRunning && leads;
    this.btnView.node.active = isRunning && !leads;
    this.btnFollow.node.active = this.progress.active = isDone || isRunning;
    this.face.picture = `${Bundles.KIT}/row${isDone ? '-selected' : ''}`;
    this.barFace.picture = `${Bundles.KIT}/bar-${isDone ? 'gold' : 'blue'}`;
    this.titleLab.setImageString(row.desc);
    this.titleLab.node.y = this.progress.active ? ABOVE_BAR : 0;
    this.titleLab.node.opacity = isTaken ? FAINT : 255;
    this.showCount(row);
    // The cells count from the button on their right.
    const rewards = itemsOf(row.award.slice(0, this.items.length)).reverse();
    this.items.forEach((cell, i) => {
      const item = rewards[i];
      cell.node.active = !!item;
      if (!item) return;
      cell.initForShow(item, true);
      cell.setSelectMask(isTaken);
    });
    this.showPin();
  }

  private showCount({ id, count }: CFG_AchieveEx): void {
    const done = AchieveMgr.instance().getAchieveDoneCount(id);
    this.bar.value = count ? Math.min(1, done / count) : 0;
    this.countLab.string = markup`${HtmlUtils.makeHtmlByBool(done >= count, done)}/${Math.max(done, count)}`;
  }
  private showPin(): void {
    const followed = EmblemMgr.instance().getEmAchiCfg();
    const isFollowed = !!followed && followed.id === this.mData?.id && followed.idx === this.mData.idx;
    this.pin.picture = `${Bundles.EMBLEM}emblem/${isFollowed ? FOLLOWED : OTHERS}`;
  }

  /** Takes what waits for all tasks of the emblem. */
  private claim(): void {
    const due = tasksOf(this.mData?.id ?? 0).filter((task) => statusOf(task) === TaskStatus.Finished);
    const awards = due.flatMap(({ achieve }) => CFG_AchieveEx.getOrNull(achieve)?.award ?? []);
    if (!BagManager.instance.checkCanPutInBagList(itemsOf(awards))) return;
    const manager = EmblemMgr.instance();
    manager.expectAwards(due.length);
    for (const { achieve } of due) Achieve6.getAchieveAward(achieve);
    manager.updateEmAchiAfterGetAward(emblemLevel());
  }

  private go(): void {
    const { row } = this;
    if (!row) return;
    if (!row.guideId.length) return CFGFunction.openView(row.funcId, [], !!row.showGuide);
    const guide = row.guideId.find(({ cond }) => ConditionStd.checkAllMet(cond));
    if (guide) GuideData.instance.isTriggerToGuide = guide.gId;
    App.ViewManager.closeAll();
  }

  private explain(): void {
    if (this.row) App.ViewManager.show(ViewId.MsgBoxEx, { content: this.row.detail, title: '任务追踪' });
  }
}
