// The game doesn't use this: `frameLoadItems` of `BComponent` spreads work over frames.

import { framework } from '../Framework';

type Task = () => void;
type Progress = (done: number, total: number) => void;

interface Batch {
  readonly tasks: Task[];
  readonly total: number;
  readonly perFrame: number;
  readonly onProgress: Progress | undefined;
  readonly onComplete: Task | undefined;
  done: number;
}

/** Spreads many small tasks over time, so that no frame waits for all of them. There is one batch: a new one ends it. */
export class FrameScheduler {
  private static defaultPerFrame = 10;
  private static batch: Batch | null = null;
  /** Of the last batch. */
  private static progress = { current: 0, total: 0 };

  static setDefaultPerFrame(count: number): void {
    FrameScheduler.defaultPerFrame = Math.max(1, count);
  }

  static getDefaultPerFrame(): number {
    return FrameScheduler.defaultPerFrame;
  }

  /** The first tasks run at once. */
  static execBatchArray(
    tasks: readonly (Task | null | undefined)[] | null | undefined,
    perFrame = FrameScheduler.defaultPerFrame,
    onProgress?: Progress,
    onComplete?: Task,
  ): void {
    if (!tasks?.length) return onComplete?.();
    const batch: Batch = {
      tasks: tasks.filter((task) => task !== null && task !== undefined),
      total: tasks.length,
      perFrame: Math.max(1, perFrame),
      onProgress,
      onComplete,
      done: 0,
    };
    FrameScheduler.batch = batch;
    FrameScheduler.pass(batch);
  }

  static execBatch(perFrame: number, ...tasks: readonly Task[]): void {
    FrameScheduler.execBatchArray(tasks, perFrame);
  }

  private static pass(batch: Batch): void {
    if (FrameScheduler.batch !== batch) return; // cancelled, or another took its place
    for (const task of batch.tasks.splice(0, batch.perFrame)) {
      try {
        task();
      } catch (error) {
        console.error('[FrameScheduler] 任务执行错误:', error);
      }
      batch.done++;
    }
    if (FrameScheduler.batch !== batch) return;
    FrameScheduler.progress = { current: batch.done, total: batch.total };
    batch.onProgress?.(batch.done, batch.total);
    if (batch.tasks.length) return void setTimeout(() => FrameScheduler.pass(batch), 0);
    if (FrameScheduler.batch === batch) FrameScheduler.batch = null;
    batch.onComplete?.();
  }

  static execImmediate(task: Task): void {
    task();
  }

  /** After so many frames. */
  static execNextFrame(task: Task, frames = 1): void {
    framework.timer.frameOnce(Math.max(0, frames), null, task, null, false);
  }

  static getPendingCount(): number {
    return FrameScheduler.batch?.tasks.length ?? 0;
  }

  static getProgress(): { readonly current: number; readonly total: number } {
    return FrameScheduler.progress;
  }

  static isProcessing(): boolean {
    return FrameScheduler.batch !== null;
  }

  /** Drops what is left, or runs it now. */
  static cancel(runRemaining = false): void {
    const rest = FrameScheduler.batch?.tasks.splice(0) ?? [];
    FrameScheduler.batch = null;
    if (runRemaining) for (const task of rest) task();
  }
}
