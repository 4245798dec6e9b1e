import { isReversed, isVertical, leadingPadding } from './axes';
import type { VirtualViewList } from './VirtualViewList';

/** How far a list is scrolled. All distances are counted from the end where item 0 lies. */
export class ListScroll<Data> {
  /** Milliseconds that the list was shown. */
  clock = 0;
  /** It has moved since its cells were looked after. */
  private hasMoved = false;

  constructor(private readonly list: VirtualViewList<Data>) {}

  get viewLength(): number {
    const { width, height } = this.list.mViewSize;
    return isVertical(this.list) ? height : width;
  }

  /** How far it can be scrolled. */
  get longest(): number {
    const { width, height } = this.list.scrollView!.content;
    return Math.max(0, (isVertical(this.list) ? height : width) - this.viewLength);
  }

  /** Negative while it is pulled beyond its beginning. */
  get distance(): number {
    const { x, y } = this.list.scrollView!.offset;
    if (isVertical(this.list)) return isReversed(this.list) ? -y : y;
    return isReversed(this.list) ? x : -x;
  }

  /** From 0 to 1. */
  get share(): number {
    return this.longest ? Math.min(1, Math.max(0, this.distance / this.longest)) : 0;
  }

  toDistance(distance: number, seconds = 0): void {
    const vertical = isVertical(this.list);
    const way = isReversed(this.list) === vertical ? -distance : distance;
    this.list.scrollView!.scrollTo(vertical ? { y: way } : { x: way }, seconds);
  }

  toShare(share: number): void {
    this.toDistance(share * this.longest);
  }

  /** Brings an item to the middle of the view, or as near as the ends allow. */
  toIndex(index: number, seconds: number): void {
    const { list, viewLength } = this;
    const { dataManager: data } = list;
    const start = leadingPadding(list) + data.GetOffsetForIndex(index);
    const distance = start + data.GetLength(index) / 2 - viewLength / 2;
    this.toDistance(Math.min(this.longest, Math.max(0, distance)), seconds);
  }

  // While it moves

  listen(): void {
    const node = this.list.scrollView?.node;
    node?.on('scrolling', this.onScrolling, this);
    node?.on('scrollEnded', this.onScrollEnded, this);
  }

  unlisten(): void {
    this.list.scrollView?.node.offTarget(this);
  }

  private onScrolling(): void {
    const { list, distance } = this;
    if (!list.GetTotalItemCount()) return;
    this.hasMoved = true;
    if (distance < 0) return;
    if (this.longest) list.callbacks.onScrolling?.(this.share);
    if (list.performanceManager.UpdateScrollPerformance(distance, this.clock)) this.follow();
  }

  private onScrollEnded(): void {
    const { performanceManager, nodeManager } = this.list;
    this.follow();
    performanceManager.OnScrollEnd();
    if (!performanceManager.ShouldTriggerGC(this.clock)) return;
    nodeManager.SmartGarbageCollection(performanceManager.GetMaxPoolSize());
    performanceManager.UpdateGCTime(this.clock);
  }

  /** Each frame. What was put off, because the last look at the cells was just now, is made up for. */
  update(dt: number, isLocked: boolean): void {
    this.clock += dt * 1000;
    if (this.hasMoved && !isLocked) this.follow();
  }

  private follow(): void {
    this.hasMoved = false;
    this.list.followScrolling();
  }
}
