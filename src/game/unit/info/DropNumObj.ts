/*
 * Assigning `data` writes the drop's name and count into the label once; a record that changes
 * later must be assigned again to be seen.
 */
import { Label } from '../../../engine/components/Label';
import { Component } from '../../../engine/node/Component';
import type { QualityLabel } from '../../component/texts/QualityLabel';
import type { VoDropItem } from '../VoDropItem';

const EMPTY_HEIGHT = 25;

/** The name of what lies on the ground, in the colour of its quality. */
export class DropNumObj extends Component {
  lab: QualityLabel | null = null;
  private record: VoDropItem | null = null;

  get data(): VoDropItem | null {
    return this.record;
  }
  set data(record: VoDropItem | null) {
    this.record = record;
    // Null only forgets the record; the label keeps its last text, and `getHeight` goes on
    // measuring that.
    if (!record) return;
    const { dropCount } = record;
    // A single piece shows no count; five add "x5" to the name.
    this.lab?.setName(`${record.getName()}${dropCount > 1 ? `x${dropCount}` : ''}`, record.getQuality());
  }

  getHeight(): number {
    const label = this.lab?.getComponent(Label);
    return label?.string ? label.node.height : EMPTY_HEIGHT;
  }
}
