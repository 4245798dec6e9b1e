import { Graphics } from '../../../engine/components/Graphics';
import { ownBox } from '../../../engine/node/space';

/** Fills its node with a plain colour. */
export class Shade extends Graphics {
  fillColor = 0x06080e;
  /** Only a rim of this width; 0 for all of it. */
  rim = 0;

  override resized(): void {
    const { x, y, width, height } = ownBox(this.node);
    const { rim, fillColor } = this;
    this.clear();
    if (!rim) return void this.rectangle(x, y, width, height, fillColor);
    for (const side of [y, y + height - rim]) this.rectangle(x, side, width, rim, fillColor);
    for (const side of [x, x + width - rim]) this.rectangle(side, y + rim, rim, height - 2 * rim, fillColor);
  }
}
