import { Graphics } from '../../../engine/components/Graphics';
import { ownBox, type Point } from '../../../engine/node/space';

/** Fills its node with a plain colour. */
export class Shade extends Graphics {
  fillColor = 0x06080e;
  /** Only a rim of this width; 0 for all of it. */
  rim = 0;
  /** So much of each corner is cut off. */
  cut = 0;

  override resized(): void {
    const { x, y, width, height } = ownBox(this.node);
    const { rim, cut, fillColor } = this;
    this.clear();
    if (cut) return void this.fill(withCutCorners(x, y, x + width, y + height, cut), fillColor);
    if (!rim) return void this.rectangle(x, y, width, height, fillColor);
    for (const side of [y, y + height - rim]) this.rectangle(x, side, width, rim, fillColor);
    for (const side of [x, x + width - rim]) this.rectangle(side, y + rim, rim, height - 2 * rim, fillColor);
  }
}

const withCutCorners = (left: number, bottom: number, right: number, top: number, cut: number): Point[] => [
  { x: left + cut, y: bottom },
  { x: right - cut, y: bottom },
  { x: right, y: bottom + cut },
  { x: right, y: top - cut },
  { x: right - cut, y: top },
  { x: left + cut, y: top },
  { x: left, y: top - cut },
  { x: left, y: bottom + cut },
];
