/*
 * Makes the scene for a table row, with the class that its type asks for.
 */
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { MAIN_TYPE } from '../../../src/config/SceneType';
import { Invaded, Splinter } from './invaded';
import { Scene } from './Scene';
import { SoulGround } from './SoulGround';

/** Kinds of scenes with rules of their own, by their type. */
const KINDS: Readonly<Partial<Record<number, new (row: RowOf<'CFG_Scene'>, clock: () => number) => Scene>>> = {
  [MAIN_TYPE.crossBoss]: SoulGround,
  [MAIN_TYPE.elementBoss]: Invaded,
  [MAIN_TYPE.elementBoss1]: Splinter,
};

/**
 * A type that KINDS doesn't list gets a plain Scene. All classes are built alike, from row and
 * clock.
 */
export const open = (row: RowOf<'CFG_Scene'>, clock: () => number): Scene => new (KINDS[row.type] ?? Scene)(row, clock);
