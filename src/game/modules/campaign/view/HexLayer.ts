import { assets } from '../../../../engine/assets/Assets';
import { Drawing } from '../../../../engine/components/Drawing';
import { guard } from '../../../../engine/guard';
import type { Frame } from '../../../../engine/parts/Frame';
import { Quads } from '../../../../engine/parts/Quads';
import { CampaignMapHelper as Grid } from '../model/CampaignMapHelper';

/** As the map moves, there are sometimes more cells and sometimes fewer. */
const SPARE = 100;

/** Draws the same few pictures on many cells of the map at once, in one part for each texture. */
export class HexLayer extends Drawing {
  /** Paths, by their numbers. */
  pictures: readonly string[] = [];
  private frames: (Frame | undefined)[] = [];
  private quads = new Map<unknown, Quads>();
  private cells: readonly number[] = [];
  /** The number of a cell's picture; below 0 it has none. */
  private pictureOf: (cell: number) => number = () => -1;

  protected override onLoad(): void {
    this.pictures.forEach((path, i) => {
      assets.load('frame', path).then(
        (frame) => {
          if (!this.isValid) return assets.release('frame', path);
          this.frames[i] = frame;
          this.repaint();
        },
        (error: unknown) => guard.report(error, `picture ${path}`),
      );
    });
  }
  protected override onDestroy(): void {
    this.pictures.forEach((path, i) => {
      if (this.frames[i]) assets.release('frame', path);
    });
  }

  show(cells: readonly number[], pictureOf: (cell: number) => number): void {
    this.cells = cells;
    this.pictureOf = pictureOf;
    this.repaint();
  }

  protected override paint(): void {
    const parts = new Set<Quads>();
    for (const cell of this.cells) {
      const frame = this.frames[this.pictureOf(cell)];
      if (!frame?.texture) continue;
      const part = this.partOf(frame.texture);
      if (!parts.has(part)) part.reset(this.cells.length, null, SPARE);
      parts.add(part);
      const { x, y } = Grid.getPos(cell);
      const { x0, y0, x1, y1 } = frame.trim ?? { x0: 0, y0: 0, x1: 1, y1: 1 };
      const [left, top] = [x - Grid.GRID_WIDTH / 2, -y - Grid.GRID_HEIGHT / 2];
      part.add(
        left + x0 * Grid.GRID_WIDTH,
        top + y0 * Grid.GRID_HEIGHT,
        left + x1 * Grid.GRID_WIDTH,
        top + y1 * Grid.GRID_HEIGHT,
        frame.u0,
        frame.v0,
        frame.u1,
        frame.v1,
      );
    }
    this.setParts([...parts]);
  }
  private partOf(texture: NonNullable<Frame['texture']>): Quads {
    let part = this.quads.get(texture);
    if (!part) {
      part = new Quads(this.node.view);
      part.setTexture(texture);
      this.quads.set(texture, part);
    }
    return part;
  }
}
