import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import { BEAT, blow, land, returnLater } from '../../../component/pictures/blow';
import { ColorUtils } from '../../../utils/ColorUtils';

/** A level now and after the next step. With nothing to come it stands alone, in gold. */
export class LevelView extends BComponent {
  now!: Label;
  next!: Label;
  growth!: Node;
  arrow!: Node;
  /** The level that is shown. */
  level = 0;
  /** Where it stands beside the next one. */
  private left: number | null = null;

  setLevel(level: number, hasNext: boolean, next = level + 1, unit = ''): void {
    this.level = level;
    this.now.string = `${level}${unit}`;
    const { node } = this.now;
    this.left ??= node.x;
    node.x = hasNext ? this.left : 0;
    node.setAnchor(hasNext ? 1 : 0.5, 0.5);
    node.color = hasNext ? ColorUtils.WHITE : ColorUtils.YELLOW;
    this.next.string = `${next}${unit}`;
    this.next.node.color = next < level ? ColorUtils.RED : ColorUtils.GREEN;
    this.growth.active = hasNext;
  }

  /** It has just been reached. */
  rise(): void {
    land(this.now.node, ColorUtils.GREEN, this.growth.active ? ColorUtils.WHITE : ColorUtils.YELLOW);
    if (!this.growth.active) return;
    blow(this.arrow, BEAT);
    returnLater(this.next.node);
  }
}
