import { App } from '../../../../App';
import { CFG_EmblemAchieve } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { ViewId } from '../../../../config/ViewConst';
import { framework } from '../../../../framework/Framework';
import { Store, StoreType } from '../../../../manager/settings/Store';
import { TaskStatus } from '../../../control/TaskInfo';
import type { VoItemData } from '../../bag/model/VoItemData';
import { type EmblemTask, emblemLevel, emblemRow, isDayOpen, isPrizeDue, statusOf, tasksOf } from './levels';

const { int32 } = StoreType;
/** By then the server has answered a claim. */
const ANSWER_MS = 800;
const COVERS = [ViewId.AWARD_POP_VIEW, ViewId.EMBLEM_UNLOCK_VIEW] as const;

/** The ladder of emblems: the task that the player follows, and the rewards that he has just claimed. */
export class EmblemMgr {
  private static readonly only = new EmblemMgr();
  static instance(): EmblemMgr {
    return EmblemMgr.only;
  }

  /** They come one by one, and are shown together. */
  awards: VoItemData[] = [];
  /** So many are still on their way. */
  getAwardsCount = 0;
  /** A new emblem waits to be unlocked before the player's eyes. */
  isPlayUpgradeAnim = false;

  // The task that the tracker shows. Its emblem and its place lie among the player's settings

  getEmAchiCfg(): EmblemTask | null {
    if (!App.acModel || !CFGFunction.canOpen(FuncId.Emblem, false)) return null;
    const level = Store.getItemServer(Store.EMBLEM_ID_IDX, int32);
    const place = Store.getItemServer(Store.EMBLEM_ID_IDX_END, int32);
    if (!level || !place) return null;
    const missing = `找不到成就 id:${level}`;
    return CFG_EmblemAchieve.findByKeys([level, place], [missing, `${missing} idx:${place}`]);
  }

  /** 0 and 0 for none. The settings travel whole, so they are sent once, and only if it is another one. */
  setEmAchiCfg(level: number, place: number): void {
    const isSame =
      Store.getItemServer(Store.EMBLEM_ID_IDX, int32) === level &&
      Store.getItemServer(Store.EMBLEM_ID_IDX_END, int32) === place;
    if (!App.acModel || isSame) return;
    Store.setItemServer(Store.EMBLEM_ID_IDX, level, int32, false);
    Store.setItemServer(Store.EMBLEM_ID_IDX_END, place, int32);
    App.EventManager.emitEvent(GameEvent.EMBLEM_SELECT_TASK);
  }

  /** Chooses the first task that has something left for the player, unless he follows one already. */
  handleEmAchiNone(): void {
    const followed = this.getEmAchiCfg();
    const level = emblemLevel();
    if (followed?.id === level && statusOf(followed) !== TaskStatus.Received) return;
    const next = this.isUnlock(level) ? tasksOf(level).find((task) => statusOf(task) !== TaskStatus.Received) : null;
    this.setEmAchiCfg(next?.id ?? 0, next?.idx ?? 0);
  }

  /** Rewards of tasks were asked for. Soon the next task is followed, and a new emblem told of. */
  updateEmAchiAfterGetAward(before: number): void {
    framework.timer.once(ANSWER_MS, this, this.afterClaim, [before]);
  }
  private afterClaim(before: number): void {
    this.handleEmAchiNone();
    if (emblemLevel() > before) App.EventManager.emitEvent(GameEvent.EMBLEM_AWARD_GET, emblemLevel());
  }

  // Levels

  isUnlock(level: number): boolean {
    const row = emblemRow(level);
    return !!row && isDayOpen(row) && emblemLevel() >= level;
  }

  /** Places count from 0. Only the present emblem has something to give. */
  checkRedPoint(place: number): boolean {
    const level = place + 1;
    if (!App.acModel || !CFGFunction.canOpen(FuncId.Emblem, false)) return false;
    if (emblemLevel() !== level || !this.isUnlock(level)) return false;
    return isPrizeDue(level) || tasksOf(level).some((task) => statusOf(task) === TaskStatus.Finished);
  }

  /** Nothing is left to follow but the prize, and the day of the next emblem has come. */
  isLevelUpDue(): boolean {
    const level = emblemLevel();
    const next = emblemRow(level + 1);
    return !!next && isDayOpen(next) && isPrizeDue(level) && CFGFunction.canOpen(FuncId.Emblem, false);
  }

  /** True once for each new emblem, when nothing covers the ladder any more. */
  takeUnlocking(): boolean {
    const isDue = this.isPlayUpgradeAnim && !COVERS.some((id) => App.ViewManager.isOpened(id));
    if (isDue) this.isPlayUpgradeAnim = false;
    return isDue;
  }

  // Rewards

  /** The window of the emblems shows the rewards of all claims together. Elsewhere each shows itself. */
  isSeen(): boolean {
    return App.ViewManager.isOpened(ViewId.EMBLEM_VIEW);
  }
  expectAwards(count: number): void {
    if (this.isSeen()) this.getAwardsCount += count;
  }
  /** What one claim has brought. The last one shows them all. */
  collect(items: readonly VoItemData[]): void {
    this.awards.push(...items);
    this.getAwardsCount = Math.max(0, this.getAwardsCount - 1);
    if (!this.getAwardsCount) App.EventManager.emitEvent(GameEvent.ACHIEVE_REWARD);
  }
  /** All claims were answered. One that was refused brings nothing more. */
  endClaims(): void {
    this.getAwardsCount = 0;
    if (this.awards.length) App.EventManager.emitEvent(GameEvent.ACHIEVE_REWARD);
  }
  takeAwards(): VoItemData[] {
    const { awards } = this;
    this.dropAwards();
    return awards;
  }
  dropAwards(): void {
    this.awards = [];
    this.getAwardsCount = 0;
  }

  /** The next player must not see what was given to this one. */
  clear(): void {
    framework.timer.clearAll(this);
    this.dropAwards();
    this.isPlayUpgradeAnim = false;
  }
}
