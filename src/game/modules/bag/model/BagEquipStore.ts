import { EquipmentData } from '../../equipment/model/EquipmentData';
import { BagStoreBase } from './BagStoreBase';

/** Pieces of equipment. Each is one of its kind, so their counts never change. */
export class BagEquipStore extends BagStoreBase<EquipmentData> {
  protected makeRecord(): EquipmentData {
    return new EquipmentData();
  }

  override update(): void {}

  /** Pieces without stars can be used up to raise others. */
  getAllListExceptStar(): EquipmentData[] {
    return this.getAll().filter(({ star }) => star === 0);
  }

  override getAllListById(id: number): EquipmentData[] {
    return this.getAllListExceptStar().filter((piece) => piece.id === id);
  }

  getAllNoneStarExceptSelected(key: string): EquipmentData[] {
    return this.getAllListExceptStar().filter(({ series }) => series !== key);
  }
}
