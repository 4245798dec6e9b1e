import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import { land } from '../../../component/pictures/blow';
import type { CollectionStarCell } from '../../commonComp/growth/CollectionStarCell';
import type { LevelView } from '../../commonComp/growth/LevelView';

/** More than the row has. */
const MANY = 5;

/** The stars of something, now and after the next one. From five on they are numbers, or always. */
export class StarStep extends BComponent {
  now!: CollectionStarCell;
  next!: CollectionStarCell;
  rows!: Node;
  numbers!: LevelView;
  isCounted = false;

  setStar(star: number, hasNext: boolean): void {
    const hasRows = !this.isCounted && star < MANY && hasNext;
    this.rows.active = hasRows;
    this.numbers.node.active = !hasRows;
    if (!hasRows) return this.numbers.setLevel(star, hasNext);
    this.now.UpdateStar(star);
    this.next.UpdateStar(star + 1);
  }

  /** The next one has just been reached. */
  rise(star: number): void {
    this.setStar(star - 1, true);
    if (this.rows.active) this.next.rise(star);
    else land(this.numbers.next.node);
  }
}
