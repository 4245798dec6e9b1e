import { Drawing } from '../../../../engine/components/Drawing';
import { atlas, LINE_HEIGHT } from '../../../../engine/parts/font';
import type { Quads } from '../../../../engine/parts/Quads';
import { widthOf, writeText } from '../../../../engine/parts/text';
import { CampaignMapHelper as Grid } from '../model/CampaignMapHelper';

const SIZE = 15;
/** From the middle of the cell down to the middle of its number. */
const BELOW = 36;

/** Writes the numbers of many cells at once. */
export class CellNumbers extends Drawing {
  private cells: readonly number[] = [];

  show(cells: readonly number[]): void {
    this.cells = cells;
    this.repaint();
  }

  protected override paint(): void {
    if (!atlas.glyph) return;
    const spare = this.parts.toReversed() as Quads[];
    const parts: Quads[] = [];
    for (const cell of this.cells) {
      const { x, y } = Grid.getPos(cell);
      const text = `${cell}`;
      const left = Math.round(x - widthOf(text, 'text', SIZE) / 2);
      const top = Math.round(BELOW - y - (SIZE * LINE_HEIGHT) / 2);
      writeText(this.node.view, spare, parts, text, { size: SIZE }, { left, top, size: SIZE, ramp: null });
    }
    this.setParts(parts);
  }
}
