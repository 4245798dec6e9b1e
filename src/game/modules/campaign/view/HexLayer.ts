/*
 * Loads a fixed list of pictures and stamps one of them, chosen by a callback, on each given cell.
 * Loading and showing may happen in either order: show() keeps the cells and the callback, and
 * each frame that arrives repaints. The pictures have to be set before onLoad, as later changes
 * load nothing.
 */
import { assets } from '../../../../engine/assets/Assets';
import { guard } from '../../../../engine/guard';
import type { Frame } from '../../../../engine/parts/Frame';
import { CampaignMapHelper as Grid } from '../model/CampaignMapHelper';
import { CellLayer } from './CellLayer';

/** Draws the same few pictures on many cells of the map. */
export class HexLayer extends CellLayer {
  /** Paths, by their numbers. */
  pictures: readonly string[] = [];
  private frames: (Frame | undefined)[] = [];
  private coming = 0;
  /** The number of a cell's picture; below 0 it has none. */
  private pictureOf: (cell: number) => number = () => -1;

  override get isPending(): boolean {
    return this.coming > 0;
  }

  protected override onLoad(): void {
    this.coming = this.pictures.length;
    this.pictures.forEach(async (path, i) => {
      try {
        const frame = await assets.load('frame', path);
        // The frame came after the end of the layer, when onDestroy could not see it, so it is
        // released here.
        if (!this.isValid) return assets.release('frame', path);
        this.frames[i] = frame;
        this.repaint();
      } catch (error) {
        guard.report(error, `picture ${path}`);
      } finally {
        // A failed load counts down too, or the layer would stay pending.
        this.coming--;
      }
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

  protected override paintCell(cell: number, x: number, y: number): void {
    // An index of -1, or a frame still loading, gives undefined and the cell is skipped.
    const frame = this.frames[this.pictureOf(cell)];
    if (!frame?.texture) return;
    const { x0, y0, x1, y1 } = frame.trim ?? { x0: 0, y0: 0, x1: 1, y1: 1 };
    const [left, top] = [x - Grid.GRID_WIDTH / 2, y - Grid.GRID_HEIGHT / 2];
    this.partOf(frame.texture).add(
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
}
