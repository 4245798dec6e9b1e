import { ownAssets } from './AssetOwner';

/** A plain object that loads by path. Whoever made it calls `destroy`. */
export class BaseClass extends ownAssets(Object) {
  destroy(): void {
    this.clearAllAssets();
  }
}
