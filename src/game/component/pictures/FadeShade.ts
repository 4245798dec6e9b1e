import { Graphics } from '../../../engine/components/Graphics';
import { ownBox } from '../../../engine/node/space';

/** Opacity of the corners, from the lower left one counter-clockwise. */
const CORNERS = {
  bottom: [255, 255, 0, 0],
  top: [0, 0, 255, 255],
  left: [255, 0, 0, 255],
  right: [0, 255, 255, 0],
} as const;

/** A shade that is dark at one edge of its node and clear at the other: texts over a picture stay readable. */
export class FadeShade extends Graphics {
  fillColor = 0x06080e;
  darkSide: keyof typeof CORNERS = 'bottom';

  override resized(): void {
    const { x, y, width, height } = ownBox(this.node);
    const [right, top] = [x + width, y + height];
    const corners = [
      { x, y },
      { x: right, y },
      { x: right, y: top },
      { x, y: top },
    ];
    this.clear().fill(corners, this.fillColor, CORNERS[this.darkSide]);
  }
}
