import { BagStoreBase } from './BagStoreBase';
import { VoItemData } from './VoItemData';

/** The common bag and that of the gem boards. */
export class BagItemStore extends BagStoreBase {
  protected makeRecord(): VoItemData {
    return new VoItemData();
  }
}
