import type { Texture } from 'pixi.js';
import { Drawing } from '../../../../engine/components/Drawing';
import { Quads } from '../../../../engine/parts/Quads';
import { CampaignMapHelper as Grid } from '../model/CampaignMapHelper';

/** As the map moves, there are sometimes more cells and sometimes fewer. */
const SPARE = 100;

/** Draws something on many cells of the map at once, in one part for each texture. */
export abstract class CellLayer extends Drawing {
  protected cells: readonly number[] = [];
  private readonly quads = new Map<Texture, Quads>();
  private used = new Set<Quads>();

  /** The middle of the cell, with y pointing down. */
  protected abstract paintCell(cell: number, x: number, y: number): void;

  protected override paint(): void {
    this.used = new Set();
    for (const cell of this.cells) {
      const { x, y } = Grid.getPos(cell);
      this.paintCell(cell, x, -y);
    }
    this.setParts([...this.used]);
  }
  /** `most`: quads in a cell. */
  protected partOf(texture: Texture, most = 1): Quads {
    let part = this.quads.get(texture);
    if (!part) {
      part = new Quads(this.node.view);
      part.setTexture(texture);
      this.quads.set(texture, part);
    }
    if (!this.used.has(part)) part.reset(this.cells.length * most, null, SPARE);
    this.used.add(part);
    return part;
  }
}
