import { SCALE_SECONDS } from './VirtualListNodeManager';
import { ANIM_ATION } from './VirtualListTypes';
import { VirtualLog } from './VirtualListUtils';
import type { VirtualViewList } from './VirtualViewList';

interface Edit {
  readonly kind: ANIM_ATION;
  readonly index: number;
  readonly type: string;
  /** 0 takes that of a new cell. */
  readonly size: number;
}

/** Until an inserted cell has grown and the others have made room. */
const INSERT_SECONDS = 0.35;

/**
 * Insertions and removals. Animated ones follow each other, and the player can't scroll meanwhile. The screen has changed
 * its records already: whoever needs a list that is in step with them calls `settle`.
 */
export class ListEdits<Data> {
  isAnimating = false;
  private readonly queue: Edit[] = [];
  /** The item whose cell shrinks now. */
  private leaving: number | null = null;
  private locks = false;

  constructor(private readonly list: VirtualViewList<Data>) {}

  insert(index: number, type: string, size: number, animated: boolean): void {
    if (!(index >= 0 && index <= this.count)) return VirtualLog.Error(`InsertItemAt 插入位置 ${index} 超出有效范围`);
    this.request({ kind: ANIM_ATION.INSERT, index, type, size }, animated);
  }

  remove(index: number, animated: boolean): void {
    if (!(index >= 0 && index < this.count)) return VirtualLog.Error(`RemoveItemAt 移除位置 ${index} 超出有效范围`);
    this.request({ kind: ANIM_ATION.REMOVE, index, type: '', size: 0 }, animated);
  }

  /** Items when all that is asked for is done. */
  private get count(): number {
    const waiting = this.queue.reduce((sum, { kind }) => sum + (kind === ANIM_ATION.INSERT ? 1 : -1), 0);
    return this.list.dataManager.GetItemCount() + waiting - (this.leaving === null ? 0 : 1);
  }

  private request(edit: Edit, animated: boolean): void {
    if (animated && this.isAnimating) return void this.queue.push(edit);
    if (!animated) this.settle();
    this.run(edit, animated);
  }

  private run(edit: Edit, animated: boolean): void {
    if (edit.kind === ANIM_ATION.INSERT) return this.takeIn(edit, animated);
    const cell = animated ? this.list.GetItemNode(edit.index) : null;
    if (!cell) return this.takeOut(edit.index);
    this.leaving = edit.index;
    this.list.nodeManager.ExecuteRemoveAnimation(cell);
    this.lock(SCALE_SECONDS);
  }

  private takeIn({ index, type, size }: Edit, animated: boolean): void {
    const { list } = this;
    const { start, end } = list.mLastVisibleIndices;
    const isInView = index >= start && index <= end;
    list.dataManager.InsertData(index, type, size);
    list.selection.shiftForInsert(index);
    list.mItemAnimator.AdjustAfterInsert(index);
    list.nodeManager.OpenGap(index);
    list.UpdateContentSize();
    list.nodeManager.MoveAll(animated && isInView);
    if (isInView) {
      const cell = list.AddOrUpdateItemAt(index, false);
      if (cell && animated) list.nodeManager.ExecuteInsertAnimation(cell);
    }
    if (animated && isInView) this.lock(INSERT_SECONDS);
    list.redraw();
  }

  private takeOut(index: number): void {
    const { list } = this;
    list.nodeManager.Unbind(index);
    list.dataManager.RemoveData(index);
    list.selection.shiftForRemove(index);
    list.mItemAnimator.AdjustAfterRemove(index);
    list.nodeManager.CloseGap(index);
    list.relayout();
  }

  private lock(seconds: number): void {
    this.isAnimating = true;
    const { scrollView } = this.list;
    this.locks = !!scrollView?.enabled;
    if (this.locks) scrollView!.enabled = false;
    this.list.scheduleOnce(this.finish, seconds);
  }

  private unlock(): void {
    this.list.unschedule(this.finish);
    this.isAnimating = false;
    if (this.locks && this.list.scrollView?.isValid) this.list.scrollView.enabled = true;
    this.locks = false;
  }

  private readonly finish = (): void => {
    this.end();
    while (!this.isAnimating && this.queue.length) this.run(this.queue.shift()!, true);
  };

  private end(): void {
    const { leaving } = this;
    this.unlock();
    this.leaving = null;
    if (leaving !== null) this.takeOut(leaving);
  }

  /** Does at once what still moves or waits. */
  settle(): void {
    if (!this.isAnimating) return;
    const waiting = this.queue.splice(0);
    this.end();
    for (const edit of waiting) this.run(edit, false);
  }

  /** For other items: what was asked for the old ones is forgotten. */
  drop(): void {
    this.queue.length = 0;
    this.leaving = null;
    if (this.isAnimating) this.unlock();
  }
}
