/*
 * Draws a soft light once, as its node loads, so colour and sizes must be set before then.
 */
import { Graphics } from '#src/engine/components/Graphics';
import { Component } from '#src/engine/node/Component';

const CORNERS = 20;
const WHITE = 0xffffff;

/** Light without an edge: around a soul, or rising from the lower edge of the screen. */
export class SoulLight extends Component {
  color = WHITE;
  width = 0;
  height = 0;
  isSoul = false;

  protected override onLoad(): void {
    const pen = this.node.addComponent(Graphics);
    const { color, width, height } = this;
    if (this.isSoul) {
      // The white core is drawn second, over the coloured light, at 45% of its size.
      for (const [size, tint] of [
        [1, color],
        [0.45, WHITE],
      ] as const) {
        // The last point falls on the first again, a full turn on, so 20 corners take 21 points
        // and the rim closes.
        const rim = Array.from({ length: CORNERS + 1 }, (_, i) => {
          const angle = (i * 2 * Math.PI) / CORNERS;
          return { x: (Math.cos(angle) * width * size) / 2, y: (Math.sin(angle) * height * size) / 2 };
        });
        pen.fill([{ x: 0, y: 0 }, ...rim], tint, [255, ...rim.map(() => 0)]);
      }
      return;
    }
    const [left, right] = [-width / 2, width / 2];
    const corners = [
      { x: left, y: 0 },
      { x: right, y: 0 },
      { x: right, y: height },
      { x: left, y: height },
    ];
    // Opacity goes by corner: 210 at both lower ones, 0 at both upper ones.
    pen.fill(corners, color, [210, 210, 0, 0]);
  }
}
