import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import type { RewardList } from '../../../../config/struct/cells';
import { type Markup, markup } from '../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { PlainView } from '../../../component/base/BaseView';
import { TierRow } from './TierRow';

/** A daily task of a feast, and how far the player is. */
export interface EventTask {
  readonly task: {
    readonly id: number;
    readonly cnt: number;
    readonly prob: RewardList;
    readonly desc: Markup;
    readonly showwin: number;
  };
  readonly done: number;
  readonly isTaken: boolean;
  /** Fetches its reward. */
  take(): void;
}

export class EventTaskRow extends TierRow<EventTask> {
  protected override onLoad(): void {
    this.btnGet.setOnClick(() => this.mData?.take());
    this.btnGo!.setOnClick(() => this.mData && CFGFunction.openView(this.mData.task.showwin));
  }

  override UpdateItem(one: EventTask, index = 0): void {
    super.UpdateItem(one, index);
    const { cnt, prob, desc } = one.task;
    const isReached = one.done >= cnt;
    this.showTier({
      text: markup`${desc}`,
      // What asks for nothing is done.
      progress: cnt ? [Math.min(one.done, cnt), cnt] : [1, 1],
      items: prob.flatMap(({ id, type, count }) => GlobalFunc.parseItem(id, type, count) ?? []),
      state: one.isTaken ? 'taken' : isReached ? 'due' : 'later',
      canGo: true,
    });
  }
}

/** The dialog with the tasks of a feast. Its prefab is `<EventTasks>`. */
export class EventTasksView extends PlainView {
  override showMask = true;
  override canClickBgClose = true;
  list!: VirtualViewList<EventTask>;

  /** Those that the player sees, in their order. */
  protected getTasks(): readonly EventTask[] {
    return [];
  }

  protected override start(): void {
    this.list.ShowData(this.getTasks());
  }
  protected refreshList(): void {
    this.list.UpdateData(this.getTasks());
  }
}
