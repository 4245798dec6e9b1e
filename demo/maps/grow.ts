import type { Matrix } from '../../src/game/map/MapDefine';
import { chance } from './chance';
import { AROUND, type Cell, type Plan } from './Plan';
import type { Scenery } from './Scenery';

/** Share of the open cells in which a herb grows, and of a thicket's low places that aren't bare. */
const HERBS = 0.05;
const UNDERGROWTH = 0.62;
/** Share of the cells along a height's far edge that hold a bush or a rock. */
const RIM = 0.55;
/** Pixels by which a plant stands beside the middle of its cell. */
const ASIDE: Cell = [46, 26];
/** On a rim it stands back from those who walk along. */
const BACK = 22;
/** What stands so many cells inside a thicket only closes the view. */
const DEEP = 3;

/** A tall thing would hide whoever walks in the two rows behind it. */
const BEHIND: readonly Cell[] = [
  [0, -1],
  [-1, -1],
  [1, -1],
  [0, -2],
];

/** Plants all that a plan leaves to chance. Cells in `taken` stay free. */
export function grow(plan: Plan, scenery: Scenery, taken: Matrix): void {
  const { tall, low, flat, crown, crowned } = plan.style;
  const hidesNobody = (x: number, y: number): boolean =>
    BEHIND.every(([dx, dy]) => y + dy < 0 || plan.isBlocked(x + dx, y + dy));

  /** What may grow in a cell, if something does. */
  const choiceAt = (x: number, y: number): readonly string[] | null => {
    const luck = chance(x, y);
    switch (plan.growthAt(x, y)) {
      case 'tree':
        return tall;
      case 'bush':
        return low;
      case 'herb':
        return flat;
      case 'thicket':
        if (!hidesNobody(x, y)) return luck < UNDERGROWTH ? low : null;
        return (x + y) % (isDeep(plan, x, y) ? 3 : 2) ? null : tall;
    }
    const ground = plan.groundAt(x, y);
    if (ground === '.') return luck < HERBS ? flat : null;
    if (ground !== '^') return null;
    if (isRim(plan, x, y)) return luck < RIM ? low : null;
    const isInner = AROUND.every(([dx, dy]) => plan.groundAt(x + dx, y + dy) === '^');
    return isInner && luck < crowned && hidesNobody(x, y) ? crown : null;
  };

  for (let y = 0; y < plan.rows; y++)
    for (let x = 0; x < plan.columns; x++) {
      const names = taken[y]![x] ? null : choiceAt(x, y);
      if (!names) continue;
      const name = names[Math.floor(chance(x, y, 1) * names.length)]!;
      const [dx, dy] = [(chance(x, y, 2) - 0.5) * ASIDE[0], (chance(x, y, 3) - 0.5) * ASIDE[1]];
      scenery.put(name, x, y, [dx, dy + (isRim(plan, x, y) ? BACK : 0)]);
    }
}

/** A height shows its face only to those before it. For those behind it, its edge needs something that stands there. */
const isRim = (plan: Plan, x: number, y: number): boolean =>
  plan.groundAt(x, y) === '^' && y > 0 && !plan.isBlocked(x, y - 1);

function isDeep(plan: Plan, x: number, y: number): boolean {
  for (let dy = -DEEP; dy <= DEEP; dy++)
    for (let dx = -DEEP; dx <= DEEP; dx++) if (!plan.isBlocked(x + dx, y + dy)) return false;
  return true;
}
