import { assets } from '../../engine/assets/Assets';
import type { Bundle } from '../../engine/assets/Bundle';
import type { AssetKind, AssetKinds } from '../../engine/assets/kinds';

export enum LoaderState {
  None,
  Doing,
  Done,
}

/** Something that lives as long as somebody counts on it. */
export abstract class BaseAssetInfo {
  count = 0;
  destroyed = false;

  constructor(readonly path: string) {}

  protected abstract destroy(): void;

  addRef(): void {
    if (this.destroyed) console.error('[LoadUtils.addRef] assetInfo 已 destroyed,无法再 addRef:', this.path);
    else this.count++;
  }

  decRef(n = 1): void {
    if (this.destroyed) return;
    this.count -= n;
    if (this.count < 0) {
      console.error('资源引用计数减多了', this.path, this.count, n);
      this.count = 0;
    }
    if (this.count > 0) return;
    this.destroyed = true;
    this.destroy();
  }

  resetCount(): void {
    this.count = 0;
  }
}

/** A loaded bundle. */
export class ABAssetInfo extends BaseAssetInfo {
  loadedVersion: string | null = null;

  constructor(
    name: string,
    readonly abAsset: Bundle,
    private readonly forget: () => void,
  ) {
    super(name);
  }

  protected destroy(): void {
    this.forget();
  }
}

/** An asset of a bundle, for the whole game. Its owners hold counts of their own over it. */
export class AssetInfo extends BaseAssetInfo {
  resState = LoaderState.None;
  asset: AssetKinds[AssetKind] | null = null;
  abInfo: ABAssetInfo | null = null;
  /** What it has of the engine, in the order in which it was taken: one path may be loaded as more than one kind. */
  private readonly taken: AssetKind[] = [];

  constructor(
    path: string,
    readonly bundleName: string,
  ) {
    super(path);
  }

  get resCount(): number {
    return this.taken.length;
  }

  initAsset(asset: AssetKinds[AssetKind] | null, abInfo: ABAssetInfo): void {
    if (!asset) return console.error('[LoadUtils.initAsset] asset is null:', this.path);
    this.asset = asset;
    this.abInfo = abInfo;
    abInfo.addRef();
  }

  take(kind: AssetKind): void {
    this.taken.push(kind);
  }

  giveBack(count: number): void {
    for (const kind of this.taken.splice(0, count)) assets.release(kind, this.path, this.bundleName);
  }

  protected destroy(): void {
    this.asset = null;
  }
}
