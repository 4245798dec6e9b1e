// The game doesn't use this: an `AssetOwner` gives back what it holds, all at once.

import { LoadUtils } from './LoadUtils';

interface Release {
  readonly path: string;
  readonly bundleName: string;
  count: number;
}

/** Gives assets back a few at a time. Without a bundle's name the loader knows the bundle by the path. */
export class AssetReleaseScheduler {
  private static perFrameCount = 10;
  private static enabled = true;
  private static isScheduled = false;
  private static readonly queue = new Map<string, Release>();

  static setPerFrameCount(count: number): void {
    AssetReleaseScheduler.perFrameCount = Math.max(1, count);
  }

  static getPerFrameCount(): number {
    return AssetReleaseScheduler.perFrameCount;
  }

  /** Switched off, it gives back at once. What waits already goes on waiting for its turn. */
  static setEnabled(enabled: boolean): void {
    AssetReleaseScheduler.enabled = enabled;
  }

  static isEnabled(): boolean {
    return AssetReleaseScheduler.enabled;
  }

  static addReleaseTask(path: string, count = 1, bundleName = ''): void {
    if (!AssetReleaseScheduler.enabled) return release({ path, count, bundleName });
    const key = `${bundleName}:${path}`;
    const queued = AssetReleaseScheduler.queue.get(key);
    if (queued) queued.count += count;
    else AssetReleaseScheduler.queue.set(key, { path, count, bundleName });
    AssetReleaseScheduler.schedule();
  }

  static addReleaseTasks(tasks: readonly { path: string; count?: number; bundleName?: string }[]): void {
    for (const { path, count, bundleName } of tasks) AssetReleaseScheduler.addReleaseTask(path, count || 1, bundleName);
  }

  private static schedule(): void {
    if (AssetReleaseScheduler.isScheduled) return;
    AssetReleaseScheduler.isScheduled = true;
    setTimeout(() => {
      AssetReleaseScheduler.isScheduled = false;
      for (const entry of take(AssetReleaseScheduler.queue, AssetReleaseScheduler.perFrameCount)) release(entry);
      if (AssetReleaseScheduler.queue.size) AssetReleaseScheduler.schedule();
    }, 0);
  }

  static getQueueLength(): number {
    return AssetReleaseScheduler.queue.size;
  }

  static flushAll(loader: Pick<typeof LoadUtils, 'releaseAsset'> = LoadUtils): void {
    for (const entry of take(AssetReleaseScheduler.queue, Infinity)) release(entry, loader);
  }

  /** Gives nothing back. */
  static clear(): void {
    AssetReleaseScheduler.queue.clear();
  }
}

function take(queue: Map<string, Release>, count: number): Release[] {
  const taken = [...queue].slice(0, count);
  for (const [key] of taken) queue.delete(key);
  return taken.map(([, entry]) => entry);
}

const release = (
  { path, count, bundleName }: Release,
  loader: Pick<typeof LoadUtils, 'releaseAsset'> = LoadUtils,
): void => loader.releaseAsset(path, count, bundleName || undefined);
