import { readFileSync } from 'node:fs';
import type { Matrix } from '../../src/game/map/MapDefine';
import { type Picture, TILE } from './mapFile';
import { BESIDE, type Plan } from './Plan';
import { RUSTLING, SWAYING, WAKING } from './styles';

/** Size of a thing, where its foot is, and half the width that blocks the way. */
export interface Facts {
  readonly width: number;
  readonly height: number;
  readonly footX: number;
  readonly footY: number;
  readonly base: number;
}

/** Smaller feet are no obstacle. */
const OBSTACLE = 14;

export const factsFile = (things: string): string => `assets/res/map/object/${things}-facts.json`;

/** Everything that stands or lies on a map and never goes away. */
export class Scenery {
  private readonly facts: Readonly<Record<string, Facts>>;
  private readonly things: Picture[] = [];

  /** What stands somewhere blocks the way there. */
  constructor(
    private readonly plan: Plan,
    private readonly blocked: Matrix,
  ) {
    this.facts = JSON.parse(readFileSync(factsFile(plan.style.things), 'utf8'));
  }

  /** Only what stands there travels with the map. */
  get names(): readonly string[] {
    return [...new Set(this.things.map(({ name }) => name))];
  }
  sizeOf = (name: string): Facts => this.facts[name]!;

  /** Its foot stands in the middle of the cell, or so many pixels aside. */
  put(name: string, x: number, y: number, [dx, dy]: readonly [number, number] = [0, 0]): void {
    const facts = this.facts[name];
    if (!facts) throw new Error(`Plan "${this.plan.name}": its land has no "${name}".`);
    const { width, height, footX, footY } = facts;
    const moves = this.isSeenClose(x, y);
    this.things.push({
      name,
      x: Math.round((x + 0.5) * TILE - footX + dx),
      y: Math.round((y + 0.5) * TILE + height - footY + dy),
      width,
      height,
      properties: {
        foot: height - footY,
        ...(moves && SWAYING.includes(name) && { ani: 'sway' }),
        ...(moves && RUSTLING.includes(name) && { touchAni: 'rustle' }),
        ...(WAKING.includes(name) && { touchAni: 'kindle' }),
      },
    });
    this.block(facts, x, y);
  }

  private block({ base, footY }: Facts, x: number, y: number): void {
    if (base < OBSTACLE) return;
    const reach = Math.floor(base / TILE + 0.3);
    // Nobody walks behind a house, where he couldn't be seen.
    const above = reach && Math.max(1, Math.floor(footY / TILE) - 1);
    this.close([x - reach, x + reach], [y - above, y]);
  }
  close([left, right]: readonly [number, number], [top, bottom]: readonly [number, number]): void {
    for (const row of this.blocked.slice(Math.max(0, top), bottom + 1)) row.fill(1, Math.max(0, left), right + 1);
  }

  /** Deep in a thicket nothing moves: nobody would see it. */
  private isSeenClose(x: number, y: number): boolean {
    return [...BESIDE, [0, 2] as const].some(([dx, dy]) => !this.plan.isBlocked(x + dx, y + dy));
  }

  private isFlat = ({ name }: Picture): boolean => this.sizeOf(name).base === 0;
  get low(): readonly Picture[] {
    return this.things.filter(this.isFlat);
  }
  get high(): readonly Picture[] {
    return this.things.filter((thing) => !this.isFlat(thing));
  }
}
