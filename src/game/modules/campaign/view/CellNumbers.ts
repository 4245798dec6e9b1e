/*
 * Places the number of each shown cell as textured quads, one per digit, centred on the cell and
 * below its middle. The list given to show() is painted by CellLayer, which calls paintCell for
 * each cell and joins digits that share a texture.
 */
import { advance, atlas, GLYPH_SIZE, LINE_HEIGHT } from '../../../../engine/parts/font';
import { widthOf } from '../../../../engine/parts/text';
import { CampaignMapHelper as Grid } from '../model/CampaignMapHelper';
import { CellLayer } from './CellLayer';

const SIZE = 15;
const SCALE = SIZE / GLYPH_SIZE;
/** From the middle of the cell down to the top of its number. */
const BELOW = 36 - (SIZE * LINE_HEIGHT) / 2;
const MOST_DIGITS = 4;

/** Writes the numbers of the cells. */
export class CellNumbers extends CellLayer {
  show(cells: readonly number[]): void {
    // Once the whole map is held, later calls leave the painted numbers as they are.
    if (this.cells.length === Grid.COUNT) return; // all are there
    this.cells = cells;
    this.repaint();
  }

  protected override paintCell(cell: number, x: number, y: number): void {
    if (!atlas.glyph) return;
    const text = `${cell}`;
    const line = Math.round(y + BELOW);
    let pen = Math.round(x - widthOf(text, 'text', SIZE) / 2);
    for (const digit of text) {
      const { texture, left, top, right, bottom, u0, v0, u1, v1 } = atlas.glyph('text', digit, 0);
      // Room is asked for the worst case: 200 cells reserve 800 quads.
      const part = this.partOf(texture, MOST_DIGITS);
      part.add(pen + left * SCALE, line + top * SCALE, pen + right * SCALE, line + bottom * SCALE, u0, v0, u1, v1);
      pen += advance('text', digit) * SIZE;
    }
  }
}
