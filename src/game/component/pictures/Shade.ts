import { Graphics } from '../../../engine/components/Graphics';
import { ownBox } from '../../../engine/node/space';

/** Fills its node with a plain colour. */
export class Shade extends Graphics {
  fillColor = 0x06080e;

  override resized(): void {
    const { x, y, width, height } = ownBox(this.node);
    this.clear().rectangle(x, y, width, height, this.fillColor);
  }
}
