import { Node } from '../../../../engine/node/Node';
import type { BComponent } from '../../base/BComponent';
import type { NavBtnData } from './NavBtnData';

/** Where something waits for the player, also behind tabs without a button on the screen: each has an unseen red dot. */
export class WaitingTabs {
  private dots: (Node | null)[] = [];

  constructor(private readonly bar: BComponent) {}

  watch(items: readonly NavBtnData[]): void {
    this.clear();
    this.dots = items.map(({ redType, redParam }) => {
      if (!redType) return null;
      const dot = new Node('redPoint');
      dot.active = false;
      this.bar.bindRedPointNode(redType, dot, redParam);
      return dot;
    });
  }

  /** The last one before an index, −1 for none. */
  before(index: number): number {
    return this.dots.slice(0, index).findLastIndex((dot) => dot?.active);
  }

  /** The first one from an index on, −1 for none. */
  from(start: number): number {
    return this.dots.findIndex((dot, index) => index >= start && dot?.active);
  }

  clear(): void {
    this.bar.unbindAllRedPoints();
    for (const dot of this.dots.splice(0)) dot?.destroy();
  }
}
