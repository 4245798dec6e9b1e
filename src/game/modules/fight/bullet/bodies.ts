import { UnitType } from '../../../../config/GameDefine';
import type { Box } from '../../../../engine/node/space';
import { MapManager } from '../../../map/MapManager';
import type { Unit } from '../../../unit/base/Unit';
import { RoleSelector } from '../search/RoleSelector';

/** Somebody, and the room that he takes. */
export interface Body {
  unit: Unit;
  readonly box: Box;
}

const SOLID: readonly UnitType[] = [UnitType.Hero, UnitType.Monster, UnitType.Pet];
/** Pixels of the map that are kept together, from left to right. */
const COLUMN = 128;
const kept: Body[] = [];
const columns: Body[][] = [];
const NOBODY: readonly Body[] = [];

export const columnAt = (x: number): number => Math.max(0, Math.floor(x / COLUMN));
/** Who reaches into a column. Hundreds of bullets look only at those near them. */
export const bodiesIn = (column: number): readonly Body[] => columns[column] ?? NOBODY;

/** Finds out where everybody stands whom a bullet can touch. */
export function placeBodies(): void {
  for (const column of columns) if (column?.length) column.length = 0;
  let count = 0;
  for (const unit of MapManager.curMap?.entityMap.values() ?? []) {
    if (!SOLID.includes(unit.data.unitType) || !unit.isValidUnit() || unit.isDie()) continue;
    if (RoleSelector.getIsUnattackable(unit)) continue;
    const body = (kept[count++] ??= { unit, box: { x: 0, y: 0, width: 0, height: 0 } });
    body.unit = unit;
    const { x, width } = unit.getCollisionBox(body.box);
    for (let column = columnAt(x); column <= columnAt(x + width); column++) (columns[column] ??= []).push(body);
  }
  kept.length = count; // whoever has gone would stay in memory, with his figure and his land
}

/** The land is left. */
export function forgetBodies(): void {
  kept.length = columns.length = 0;
}
