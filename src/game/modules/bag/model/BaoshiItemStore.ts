import { BagStoreBase } from './BagStoreBase';
import { VoItemData } from './VoItemData';

/** Gems, which are only alike if quality and shape are. */
export class BaoshiItemStore extends BagStoreBase {
  protected override readonly closesGaps = true;

  protected makeRecord(): VoItemData {
    return new VoItemData();
  }

  protected override totalKey({ id, itemQuality, strong }: VoItemData): string {
    return `${id}_${itemQuality}_${strong}`;
  }
}
