import type { AssetKind, AssetKinds } from '../../engine/assets/kinds';
import type { Skeleton } from '../../engine/components/Skeleton';
import { Component } from '../../engine/node/Component';
import { framework } from '../Framework';
import { ownAssets } from './AssetOwner';

/** A component that loads by path. All of it is given back when the component ends. */
export abstract class BaseLoadResComponent extends ownAssets(Component) {
  private readonly spineBindings: { readonly skeleton: Skeleton; readonly path: string }[] = [];
  // Made when they are needed: a window has hundreds of components
  private spineEpochs: Map<Skeleton, number> | null = null;
  private currentKeys: Set<string> | null = null;

  override get isPending(): boolean {
    return this.awaitsNodes;
  }

  /** After its end nothing would be given back any more: then it loads nothing, and the promise never settles. */
  override getAsset<Kind extends AssetKind>(path: string, kind: Kind, bundle?: string): Promise<AssetKinds[Kind]> {
    return this.isValid ? super.getAsset(path, kind, bundle) : new Promise(() => {});
  }

  /** Loads data for a skeleton and shows it when it arrives. Of several requests for one skeleton the latest wins. */
  async setSpineAsset(
    skeleton: Skeleton | null | undefined,
    path: string,
    onComplete?: ((data: AssetKinds['skeleton']) => void) | null,
    bundle?: string,
  ): Promise<AssetKinds['skeleton']> {
    if (!skeleton || !path) throw null;
    this.unbindSpineAsset(skeleton);
    this.spineBindings.push({ skeleton, path });
    const epoch = this.nextEpoch(skeleton);
    const data = await this.getSpineAsset(path, bundle);
    if (this.isValid && skeleton.isValid && this.spineEpochs?.get(skeleton) === epoch) {
      skeleton.data = data;
      onComplete?.(data);
    }
    return data;
  }

  private nextEpoch(skeleton: Skeleton): number {
    this.spineEpochs ??= new Map();
    const epoch = (this.spineEpochs.get(skeleton) ?? 0) + 1;
    this.spineEpochs.set(skeleton, epoch);
    return epoch;
  }

  /** Also drops what is still on the way for it. */
  unbindSpineAsset(skeleton: Skeleton): void {
    this.nextEpoch(skeleton);
    const index = this.spineBindings.findIndex((binding) => binding.skeleton === skeleton);
    if (index < 0) return;
    if (skeleton.isValid) skeleton.data = null;
    this.spineBindings.splice(index, 1);
  }

  clearAllSpineAsset(): void {
    for (const { skeleton } of this.spineBindings.splice(0).reverse()) if (skeleton.isValid) skeleton.data = null;
  }

  // Keys that one showing of a screen uses, given back together

  addCurAssetKey(key: string): void {
    this.currentKeys ??= new Set();
    this.currentKeys.add(key);
  }

  removeCurAssetKey(key: string): void {
    this.currentKeys?.delete(key);
  }

  releaseCurAssetKeys(): void {
    for (const key of this.currentKeys ?? []) this.clearSingleCacheAsset(key);
    this.currentKeys = null;
  }

  releaseCurAssetCount(): void {
    this.clearCacheAsset();
  }

  protected override ended(): void {
    this.spineEpochs = null;
    this.clearAllSpineAsset();
    this.clearAllAssets();
    framework.timer.clearAll(this);
  }
}
