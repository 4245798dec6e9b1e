import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';

/** A task on the bar of an emblem. */
export class EmblemStar extends BComponent {
  lit!: Node;

  setStar(isDone: boolean): void {
    this.lit.active = isDone;
  }
}
