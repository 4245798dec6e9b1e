/*
 * Goes through the config tables, looks into the columns whose names hint at conditions, and logs
 * the condition types that ConditionStd doesn't answer, with the places that use them. It changes
 * nothing in the tables.
 */
import * as tables from '../../config/autoCFG/ConfigInterface';
import type { OrignCfg } from '../../config/autoCFG/OrignCfg';
import { ConditionStd } from '../../config/struct/ConditionStd';

/**
 * Matches anywhere in a name and in either case, so both unlockLv and LimitType would be looked
 * into.
 */
const CONDITIONS = /cond|unlock|limit/i;

/** For whoever builds a feature: conditions of the tables that nobody answers lock whatever carries them. */
export function reportConditions(): void {
  const users = new Map<number, Set<string>>();
  const look = (cell: unknown, place: string): void => {
    // Lists may hold further lists. The array itself has no numeric type, so it drops out at the
    // check below.
    if (Array.isArray(cell)) for (const entry of cell) look(entry, place);
    const type = (cell as { readonly type?: unknown } | null)?.type;
    if (typeof type !== 'number' || ConditionStd.isAnswered(type)) return;
    // A Set names a column once, however many rows use the type.
    users.set(type, (users.get(type) ?? new Set()).add(place));
  };
  for (const table of Object.values(tables) as (typeof OrignCfg)[]) {
    // Exports without getIntName aren't read as tables.
    if (!table?.getIntName) continue;
    for (const row of table.getList() as readonly Record<string, unknown>[])
      for (const [column, cell] of Object.entries(row))
        if (CONDITIONS.test(column)) look(cell, `${table.getIntName()}.${column}`);
  }
  for (const [type, places] of users)
    console.info(`Nobody answers conditions of kind ${type}: ${[...places].join(', ')}`);
}
