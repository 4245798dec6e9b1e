import { Singleton } from '../Singleton';
import { ownAssets } from './AssetOwner';

/** A manager that loads by path. There is one of each class; after `destroy` it can load again. */
export class BaseManager extends ownAssets(Singleton) {
  destroy(): void {
    this.clearAllAssets();
  }
}
