import { Corners } from './Corners';
import { chance } from './chance';
import type { Ground, Plan } from './Plan';
import { GROUND_SIGNS, type GroundSign, OPEN } from './styles';

const FULL = 15;
/** The tiles of a sheet. */
export const IN_SHEET = 16;

/** One ground of a map, as tiles that lie over those of the grounds before it. */
export class Layer {
  constructor(
    readonly name: string,
    /** The sheet with its edges. */
    readonly sheet: string,
    private readonly corners: Corners,
  ) {}

  /** From the bottom up. Heights rise in two steps where they are wide enough. */
  static allOf(plan: Plan): readonly Layer[] {
    const { columns, rows, style } = plan;
    return GROUND_SIGNS.flatMap((sign): Layer[] => {
      const sheet = style.grounds[sign];
      const isIn = (x: number, y: number): boolean => isUnder(sign, plan.groundAt(x, y));
      // What nobody enters ends half a cell before it, so that nobody gets wet feet. What is walked on goes as far beyond.
      const corners = Corners.of(columns, rows, isIn, sign === '~' || sign === '^' ? 3 : 2);
      if (!sheet || corners.isEmpty) return [];
      const layers = [new Layer(sheet, sheet, corners)];
      const { inner } = corners;
      if (sign === '^' && style.steps && !inner.isEmpty) layers.push(new Layer(`${sheet}2`, sheet, inner));
      return layers;
    });
  }

  /** Nothing of its edges is seen there. */
  isOpen(x: number, y: number): boolean {
    return this.corners.tile(x, y) === FULL;
  }

  /** A tile's sheet and its number there. */
  tileAt(x: number, y: number): readonly [sheet: string, number: number] | null {
    const tile = this.corners.tile(x, y);
    if (!tile) return null;
    if (tile < FULL) return [this.sheet, tile];
    if (OPEN.includes(this.sheet)) return [`${this.sheet}-open`, Math.floor(chance(x, y, 4) * IN_SHEET)];
    // Number 0 is a second full tile.
    return [this.sheet, chance(x, y, 4) < 0.2 ? 0 : FULL];
  }

  get sheets(): readonly string[] {
    return OPEN.includes(this.sheet) ? [this.sheet, `${this.sheet}-open`] : [this.sheet];
  }
}

/** Under a bridge flows the water, and the way goes on. */
const isUnder = (sign: GroundSign, ground: Ground): boolean =>
  ground === sign || (ground === '-' && (sign === '~' || sign === ':'));
