import { type Board, findPlace, type GridPos, type Laid } from '../../../src/game/modules/boxBag/model/grid';
import { AbyssItemType, isWeapon, type Thing } from '../../../src/game/modules/boxBag/model/loot';

interface Sorted<T> {
  readonly thing: T;
  readonly isSafe: boolean;
  readonly at: GridPos;
}

/** It strengthens nobody. */
const isValuable = ({ row }: Thing): boolean =>
  row?.type === AbyssItemType.PriceItem || row?.type === AbyssItemType.Collection;

/**
 * Lays what lies in chests into the two bags: weapons into the fight bag as long as hands are free, what can only be sold into
 * the safe box, the rest into the fight bag until something doesn't fit. What is left may still fill a gap among the others.
 */
export function sortOut<T extends Thing>(
  chest: readonly T[],
  fight: { readonly board: Board; readonly things: readonly Laid[] },
  safe: { readonly board: Board; readonly things: readonly Laid[] },
  hands: number,
): readonly Sorted<T>[] {
  const sorted: Sorted<T>[] = [];
  const left = new Set(chest);
  const put = (
    things: readonly T[],
    bag: typeof fight,
    { fillsGaps = true, most = Infinity }: { readonly fillsGaps?: boolean; readonly most?: number } = {},
  ): void => {
    const isSafe = bag === safe;
    const { board } = bag;
    const laid = [...bag.things];
    for (const { thing, at, isSafe: wasSafe } of sorted) if (wasSafe === isSafe) laid.push({ shape: thing.shape, at });
    let count = 0;
    for (const thing of things) {
      if (count === most) return;
      if (!left.has(thing)) continue;
      const at = findPlace(board, thing.shape, laid);
      if (!at && fillsGaps) continue;
      if (!at) return;
      laid.push({ shape: thing.shape, at });
      sorted.push({ thing, isSafe, at });
      count++;
      left.delete(thing);
    }
  };
  const rest = chest.filter((thing) => !isWeapon(thing));
  put(chest.filter(isWeapon), fight, { most: Math.max(0, hands) });
  put(rest.filter(isValuable), safe);
  put(rest, fight, { fillsGaps: false });
  put([...left], safe);
  put(rest, fight);
  return sorted;
}
