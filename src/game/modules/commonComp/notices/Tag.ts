import type { Label } from '../../../../engine/components/Label';
import { Component } from '../../../../engine/node/Component';
import type { CellRow } from '../../../component/lists/CellRow';

/** A word on a plate of its own. */
export class Tag extends Component {
  label!: Label;
}

export const showTags = (row: CellRow<Tag>, words: readonly string[]): void =>
  row.fill(words, ({ label }, word) => {
    label.string = word;
  });
