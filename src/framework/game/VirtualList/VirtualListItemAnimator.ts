/*
 * Tweens a cell from a starting look to the look it has at the call. The table gives the start for
 * each type, and the config sets the type, the duration and the wait. Two things last between
 * calls: the indices that have already appeared, and a counter that spaces out the cells of one
 * frame. A cell must have its place and size before the call, since both are read then.
 */
import type { Node } from '../../../engine/node/Node';
import { stage } from '../../../engine/node/Stage';
import { type Numbers, tween } from '../../../engine/tween/Tween';
import { ItemAnimPlayMode, type ItemAppearAnimConfig, ItemAppearAnimType as Type } from './VirtualListTypes';
import { shiftForInsert, shiftForRemove } from './VirtualListUtils';

const DURATION = 0.15;
const STAGGER = 0.03;
const RISE = 50;

type Look = Numbers<Node>;

const fade = (): Look => ({ opacity: 0 });
const grow = (): Look => ({ scaleX: 0, scaleY: 0 });
const rise = (cell: Node): Look => ({ y: cell.y - RISE });
/**
 * Half a width to the right: a cell at x 50 that is 100 wide begins at 100.
 */
const slide = (cell: Node): Look => ({ x: cell.x + cell.width / 2 });

/** How a cell looks when it begins to appear. From there it moves to how it is. */
const STARTS: Readonly<Record<Type, ((cell: Node) => Look) | null>> = {
  [Type.None]: null,
  [Type.ScaleIn]: grow,
  [Type.FadeIn]: fade,
  [Type.SlideUpIn]: rise,
  [Type.ScaleFadeIn]: () => ({ ...grow(), ...fade() }),
  [Type.SlideUpFadeIn]: (cell) => ({ ...rise(cell), ...fade() }),
  [Type.SlideRightIn]: slide,
  [Type.SlideRightFadeIn]: (cell) => ({ ...slide(cell), ...fade() }),
};

/** Lets cells fade, grow or slide in, one shortly after the other. */
export class VirtualListItemAnimator {
  private mConfig: ItemAppearAnimConfig | null = null;
  private readonly mAnimatedIndices = new Set<number>();
  private mStaggerCounter = 0;
  private mLastStaggerFrame = 0;

  SetConfig(config: ItemAppearAnimConfig | null): void {
    this.mConfig = config;
  }

  TryPlayAppearAnimation(cell: Node, index: number): void {
    const start = STARTS[this.mConfig?.type ?? Type.None]?.(cell);
    if (!this.mConfig || !start) return;
    const { type, playMode, duration = DURATION } = this.mConfig;
    if (playMode === ItemAnimPlayMode.FirstTimeOnly) {
      if (this.mAnimatedIndices.has(index)) return;
      this.mAnimatedIndices.add(index);
    }
    // Read before the tween sets the start. Read after it, a fade would end at opacity 0.
    const end = Object.fromEntries(Object.keys(start).map((field) => [field, cell[field as keyof Look]])) as Look;
    tween(cell)
      .set(start)
      .delay(this.ComputeStaggerDelay())
      .to(duration, end, type === Type.ScaleIn ? 'backOut' : 'quadOut')
      .start();
  }

  private ComputeStaggerDelay(): number {
    const { staggerDelay = STAGGER } = this.mConfig!;
    if (staggerDelay <= 0) return 0;
    // Waits begin anew in each frame: three cells in one frame wait 0, 0.03 and 0.06 seconds.
    if (stage.frames !== this.mLastStaggerFrame) {
      this.mLastStaggerFrame = stage.frames;
      this.mStaggerCounter = 0;
    }
    return this.mStaggerCounter++ * staggerDelay;
  }

  ResetTracking(): void {
    this.mAnimatedIndices.clear();
    this.mStaggerCounter = 0;
  }

  AdjustAfterInsert(index: number): void {
    // Marks follow their items: with 0, 1 and 2 marked, an insertion at 1 leaves 0, 2 and 3, so
    // the new item can still appear.
    shiftForInsert(this.mAnimatedIndices, index);
  }

  AdjustAfterRemove(index: number): void {
    shiftForRemove(this.mAnimatedIndices, index);
  }
}
