/*
 * Two kinds of list items that write the data they are given into labels and a picture. Both hand
 * data and index to ItemBase before they draw, and set all their own fields on every update, so
 * nothing of an earlier entry stays.
 */
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import { ItemBase } from '../../../component/base/ItemBase';

export interface Traveller {
  readonly name: string;
  readonly level: number;
  readonly power: number;
}

/** A traveller as a row of a list. */
export class GalleryRow extends ItemBase<Traveller> {
  nameLabel!: Label;
  levelLabel!: Label;
  powerLabel!: Label;

  override UpdateItem(traveller: Traveller, index = 0): void {
    super.UpdateItem(traveller, index);
    this.nameLabel.string = traveller.name;
    this.levelLabel.string = `Lv.${traveller.level}`;
    this.powerLabel.string = `${traveller.power}`;
  }
}

/** A grade, as a cell of a grid. */
export class GalleryCell extends ItemBase<number> {
  frame!: Sprite;
  numberLabel!: Label;

  override UpdateItem(grade: number, index = 0): void {
    super.UpdateItem(grade, index);
    // Picture names have at least two digits: grade 3 gives cell-03, grade 10 gives cell-10.
    this.frame.picture = `ui/common/common/cell-${`${grade}`.padStart(2, '0')}`;
    this.numberLabel.string = `${index + 1}`;
  }
}
