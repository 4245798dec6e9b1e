import { Graphics } from '../../../engine/components/Graphics';
import { ownBox } from '../../../engine/node/space';

const STRIPS = 48;

/** A shade that begins clear at the upper edge of its node and is dark at the lower one: texts over a picture stay readable. */
export class FadeShade extends Graphics {
  fillColor = 0x06080e;

  override resized(): void {
    const { x, y, width, height } = ownBox(this.node);
    this.clear();
    const strip = height / STRIPS;
    for (let i = 0; i < STRIPS; i++)
      this.rectangle(x, y + i * strip, width, strip, this.fillColor, Math.round(255 * (1 - (i + 0.5) / STRIPS)));
  }
}
