import type { AssetKind } from '../../../../engine/assets/kinds';
import { LoadUtils } from '../../../../framework/assets/LoadUtils';

/** What becomes of a file: only fetched ahead, or loaded and kept. */
export enum LoadType {
  preload,
  onlyLoad,
  permanent,
}

export interface LoadRes {
  readonly url: string;
  /** A folder needs none. */
  readonly type?: AssetKind;
  /** The path is a folder. */
  readonly dir?: boolean;
  readonly loadType?: LoadType;
  /** This one has ended. If it couldn't be had, it says why. */
  readonly complete?: (error: unknown) => void;
}

export interface LoadInfo {
  /** Made ready before its files. */
  readonly bundleName?: string;
  readonly res?: readonly LoadRes[];
}

type Progress = (share: number) => void;

/** Loads a list of files: one bundle after another, and all files of a bundle at once. What can't be had is left out. */
export class Loader {
  /** An empty list tells nothing at all. */
  async load(list: readonly LoadInfo[], progress?: Progress, complete?: () => void): Promise<void> {
    if (!list.length) return;
    for (const [index, { bundleName, res = [] }] of list.entries()) {
      const tell: Progress = (share) => progress?.(Math.min(1, Math.max(0, (index + share) / list.length)));
      if (bundleName) await ensureBundle(bundleName);
      const shares = res.map(() => 0);
      const loads = res.map(async (one, number) => {
        const show: Progress = (share) => {
          shares[number] = share;
          tell(shares.reduce((sum, each) => sum + each) / res.length);
        };
        const error = await fetch(one, bundleName, show);
        if (error) console.error('preload', one.url, error);
        one.complete?.(error);
        show(1);
      });
      await Promise.all(loads);
      if (!res.length) tell(1);
    }
    complete?.();
  }
}

const ensureBundle = (name: string): Promise<void> =>
  new Promise((resolve) =>
    LoadUtils.ensureBundle(name, (error) => {
      if (error) console.error(`[Loader] bundle"${name}"加载失败`, error);
      resolve();
    }),
  );

/** Resolves with what went wrong, if anything did. */
function fetch(
  { url, type = 'bytes', dir = false, loadType = LoadType.preload }: LoadRes,
  bundle: string | undefined,
  progress: Progress,
): Promise<unknown> {
  return new Promise((resolve) => {
    const isKept = loadType !== LoadType.preload;
    if (type === 'scene') LoadUtils.preloadScene(url, resolve, progress, bundle);
    else if (dir && isKept) LoadUtils.loadDir(url, resolve, progress, bundle);
    else if (dir) LoadUtils.preloadDir(url, resolve, progress, bundle);
    else if (isKept)
      LoadUtils.load(url, type, (asset) => resolve(asset ? null : new Error('加载资源失败')), progress, bundle);
    else LoadUtils.preload(url, type, resolve, progress, bundle);
  });
}
