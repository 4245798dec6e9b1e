import type { AssetKind, AssetKinds } from '../../engine/assets/kinds';
import type { Node } from '../../engine/node/Node';
import { instantiate } from '../../engine/prefab/prefab';
import { LoadUtils } from './LoadUtils';

// biome-ignore lint/suspicious/noExplicitAny: TypeScript asks for exactly this of a class that is mixed into others
type AnyClass = abstract new (...values: any[]) => object;

/**
 * What screens, widgets and managers load by path belongs to them: each key is counted once for its owner, however often
 * it asks, and given back when the owner ends. A promise rejects with null if there is no such asset; the loader has
 * logged why. It never settles if the owner gave the key back meanwhile.
 */
export function ownAssets<Base extends AnyClass>(base: Base) {
  abstract class AssetOwner extends base {
    private assetPathMap: Map<string, number> | null = null;
    private assetNodePathMap: Map<string, Map<string, number>> | null = null;
    /** By key, how many nodes of a prefab there are or are on their way. */
    private prefabNodes: Map<string, { count: number; coming: number }> | null = null;

    makeAssetKey(path: string, bundle?: string): string {
      return LoadUtils.assetKey(path, bundle);
    }

    getAsset<Kind extends AssetKind>(path: string, kind: Kind, bundle?: string): Promise<AssetKinds[Kind]> {
      const key = this.makeAssetKey(path, bundle);
      const again = !!this.assetPathMap?.has(key);
      if (!again) this.checkAndAddAssetCount(key);
      return new Promise((resolve, reject) => {
        const take = (asset: AssetKinds[Kind] | null): void => {
          if (asset) return resolve(asset);
          this.forget(key);
          reject(null);
        };
        LoadUtils.load(path, kind, take, null, bundle);
        // The count of the earlier request goes last, or that request would be cancelled if it is still on its way.
        if (again) LoadUtils.releaseAsset(path, 1, bundle);
      });
    }

    getPrefab(path: string, bundle?: string): Promise<AssetKinds['prefab']> {
      return this.getAsset(path, 'prefab', bundle);
    }

    /**
     * A new node each time. All nodes of one prefab share its count, which goes back when the last of them is destroyed:
     * nobody has to think of it.
     */
    async getPrefabNode(path: string, bundle?: string): Promise<Node> {
      const key = this.makeAssetKey(path, bundle);
      this.prefabNodes ??= new Map();
      const nodes = this.prefabNodes.get(key) ?? { count: 0, coming: 0 };
      this.prefabNodes.set(key, nodes);
      nodes.count++;
      nodes.coming++;
      const prefab = await this.getPrefab(path, bundle);
      nodes.coming--;
      const node = instantiate(prefab);
      this.checkAndAddNodeAssetCount(node, key);
      const stop = (): void => {
        this.assetNodePathMap?.delete(node.uuid);
        nodes.count--;
        // After the key was given back by hand, a later count of it belongs to others.
        if (!nodes.count && this.prefabNodes?.get(key) === nodes) this.clearSingleCacheAsset(key, bundle);
      };
      node.attend({ stop });
      return node;
    }

    /** Nodes that it asked for are on their way. */
    get awaitsNodes(): boolean {
      for (const { coming } of this.prefabNodes?.values() ?? []) if (coming) return true;
      return false;
    }

    getSpriteFrame(path: string, bundle?: string): Promise<AssetKinds['frame']> {
      return this.getAsset(path, 'frame', bundle);
    }

    getTexture(path: string, bundle?: string): Promise<AssetKinds['texture']> {
      return this.getAsset(path, 'texture', bundle);
    }

    getSpriteAtlas(path: string, bundle?: string): Promise<AssetKinds['atlas']> {
      return this.getAsset(path, 'atlas', bundle);
    }

    getJsonAsset(path: string, bundle?: string): Promise<unknown> {
      return this.getAsset(path, 'json', bundle);
    }

    getBufferAsset(path: string, bundle?: string): Promise<Uint8Array> {
      return this.getAsset(path, 'bytes', bundle);
    }

    getSpineAsset(path: string, bundle?: string): Promise<AssetKinds['skeleton']> {
      return this.getAsset(path, 'skeleton', bundle);
    }

    // Counts

    checkAndAddAssetCount(key: string): void {
      this.assetPathMap ??= new Map();
      this.assetPathMap.set(key, (this.assetPathMap.get(key) ?? 0) + 1);
    }

    /** Gives one count back. Nothing happens if the owner has none. */
    clearSingleCacheAsset(key: string, bundle?: string): void {
      if (!this.forget(key)) return;
      const { path, bundleName } = LoadUtils.parseAssetKey(key);
      LoadUtils.releaseAsset(path, 1, bundleName ?? bundle);
    }

    /** True when that was the last count of the key. */
    private forget(key: string): boolean {
      const count = this.assetPathMap?.get(key);
      if (!count) return false;
      if (count > 1) this.assetPathMap!.set(key, count - 1);
      else {
        this.assetPathMap!.delete(key);
        this.prefabNodes?.delete(key);
      }
      return count === 1;
    }

    clearCacheAsset(): void {
      for (const [key, count] of this.assetPathMap ?? []) {
        const { path, bundleName } = LoadUtils.parseAssetKey(key);
        LoadUtils.releaseAsset(path, count, bundleName);
      }
      this.assetPathMap = this.prefabNodes = null;
    }

    checkAndAddNodeAssetCount(node: Node, key: string): void {
      this.assetNodePathMap ??= new Map();
      const counts = this.assetNodePathMap.get(node.uuid) ?? new Map<string, number>();
      counts.set(key, (counts.get(key) ?? 0) + 1);
      this.assetNodePathMap.set(node.uuid, counts);
    }

    /** For a node that lives on, but whose prefab may go. */
    clearSingleNodeAssetCount(node: Node | null | undefined): void {
      if (!node?.isValid) return;
      for (const key of this.assetNodePathMap?.get(node.uuid)?.keys() ?? []) this.clearSingleCacheAsset(key);
      this.assetNodePathMap?.delete(node.uuid);
    }

    clearAllNodeAssetCount(): void {
      for (const counts of this.assetNodePathMap?.values() ?? [])
        for (const key of counts.keys()) this.clearSingleCacheAsset(key);
      this.assetNodePathMap = null;
    }

    clearAllAssets(): void {
      this.clearAllNodeAssetCount();
      this.clearCacheAsset();
    }
  }
  return AssetOwner;
}
