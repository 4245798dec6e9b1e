import { Graphics } from '../../../../engine/components/Graphics';
import { ownBox } from '../../../../engine/node/space';

const GRASS = 0x4f9f63;
const EDGE = 0xf3dca8;
const SOIL = 0xc99f78;
const FOOT = 0x7d6270;
const MEADOW = 0x1f5545;
const STONES = [0xddbb90, 0xb18a6b] as const;

/** Below the road, where the bar lies. */
const MEADOW_HEIGHT = 126;
/** How far apart stones lie, and how long they are. */
const STEP = 118;
const STONE = 40;
const CORNERS = 16;

/** Along the lower part of the loading picture: a strip of grass, the road on it, and the meadow below. */
export class Road extends Graphics {
  override resized(): void {
    const { x, y, width, height } = ownBox(this.node);
    const [road, top] = [y + MEADOW_HEIGHT, y + height];
    this.clear()
      .rectangle(x, road, width, top - road, GRASS)
      .rectangle(x, road, width, 52, SOIL)
      .rectangle(x, road + 50, width, 3, EDGE)
      .rectangle(x, road, width, 6, FOOT)
      .rectangle(x, y, width, road - y, MEADOW);
    for (let i = 0; i * STEP < width; i++)
      for (const [row, color] of STONES.entries())
        this.stone(x + i * STEP + row * 62 + ((i * 37) % 23), road + 34 - row * 16, color);
  }

  private stone(x: number, y: number, color: number): void {
    const points = Array.from({ length: CORNERS }, (_, i) => {
      const angle = (2 * Math.PI * i) / CORNERS;
      return { x: x + (STONE / 2) * Math.cos(angle), y: y + 4 * Math.sin(angle) };
    });
    this.fill(points, color);
  }
}
