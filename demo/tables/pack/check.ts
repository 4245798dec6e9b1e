/*
 * Compares the tables with the shapes that the game reads and returns each fault as a line of
 * text, leaving it to the caller to stop. findFaults first gathers the ids of all tables and the
 * names of the art into a World, then takes the tables shape by shape. Rows are checked for place,
 * id and columns, and each cell by the words in the type of its column. The checks are generators,
 * so that one cell can yield several faults or none and the callers add where it stands.
 */
import { gameProto } from '#proto';
import type { TableName } from '../../../src/config/autoCFG/ConfigTables';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { groupBy } from '../../../src/config/newCfg/groupBy';
import { findViewId } from '../../../src/config/ViewConst';
import { treeOf } from '../../../src/framework/utils/formula';
import type { Table } from '../table';
import { PATHS } from './pictures';
import type { Column, Shape } from './schema';

const { ActorCondition } = gameProto.enum_def;

type Row = Readonly<Record<string, unknown>>;
type Entry = Readonly<Record<string, unknown>>;

/** What a cell is compared with. */
interface World {
  /**
   * Ids are compared as text, so 1010 and "1010" are the same. A table that isn't there has no
   * ids.
   */
  has(table: string, id: unknown): boolean;
  readonly art: ReadonlySet<string>;
}
/** Tells what is wrong with a cell. */
type Check = (cell: unknown, world: World, row: Row) => Iterable<string>;

const isEntry = (value: unknown): value is Entry =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
/** All entries in a cell, however deep its lists are. */
function entries(cell: unknown): Entry[] {
  // [[a], [b, [c]]] gives a, b and c. Lists inside an entry are not opened, which is why costs and
  // conditions call themselves for those.
  return Array.isArray(cell) ? cell.flatMap(entries) : isEntry(cell) ? [cell] : [];
}
/**
 * Unlike entries, this goes into objects too: {a: [1, 2], b: "3"} gives 1 and 2. Digits in a text
 * don't count.
 */
function numbers(cell: unknown): number[] {
  if (typeof cell === 'number') return [cell];
  return typeof cell === 'object' && cell ? Object.values(cell).flatMap(numbers) : [];
}

/**
 * The places are the names that may stand for a number. Each is tried alone, and one that lets the
 * formula be read is enough.
 */
function* formula(value: unknown, places: readonly string[]): Iterable<string> {
  if (typeof value !== 'string' || !value.trim()) return yield `the formula ${JSON.stringify(value)} is no text`;
  if (!places.some((place) => treeOf(value, place))) yield `the formula "${value}" can't be read`;
}

/** So many of something: a price, a reward, a prize. */
const costs: Check = function* (cell, { has }) {
  // An entry with an award is only a wrapper, so its own type goes unchecked. The empty art and
  // row passed on merely fill the signature, as this check reads neither.
  for (const { type, id, award } of entries(cell)) {
    // A list of awards with what opens them.
    if (award) yield* costs(award, { has, art: new Set() }, {});
    else if (type === Prop.Item || type === Prop.ShowItem) {
      // Items are told apart by id. For everything else the type itself is the thing, so the id
      // isn't looked at.
      if (!has('CFG_Item_Int', id)) yield `there is no item ${id}`;
    } else if (!has('CFG_PropId', type)) yield `there is no property ${type}`;
  }
};
const attributes: Check = function* (cell, { has }) {
  for (const { type, value } of entries(cell)) {
    if (!has('CFG_BuffType', type)) yield `there is no attribute ${type}`;
    // For types 343 and 344 the value is the id of a row and not an amount.
    if (type === 343 && !has('CFG_Skill_Int', value)) yield `there is no skill ${value}`;
    if (type === 344 && !has('CFG_PassiveSkill_Int', value)) yield `there is no trait ${value}`;
  }
};
/** Below it, kinds of conditions; above, properties. */
const FIRST_PROPERTY = 1000;
/**
 * The enum gives undefined for a number that is none of its members. The lower bound keeps an
 * unknown kind such as 999 from passing as a property of the same number.
 */
const conditions: Check = function* (cell, { has }) {
  for (const { type, cond } of entries(cell)) {
    if (cond) yield* conditions(cond, { has, art: new Set() }, {});
    else if (ActorCondition[Number(type)] === undefined && !(Number(type) >= FIRST_PROPERTY && has('CFG_PropId', type)))
      yield `there is no kind of condition ${type}`;
  }
};
/** Names of effects with up to three numbers behind each. */
const effectsIn = (folder: string): Check =>
  function* (cell, { art }) {
    // "fire#10#2|ice" names fire and ice. An empty cell splits into one empty name, which is
    // skipped, as are names with a $.
    for (const effect of String(cell ?? '').split('|')) {
      const name = effect.split('#')[0];
      if (name && !name.includes('$') && !art.has(`mapThing/${folder}/${name}`)) yield `there is no ${folder}/${name}`;
    }
  };

const BULLETS = [5, 6, 7, 97, 98, 99];
const WITHOUT_PICTURE = [8, 11, 14, 20, 21, 37, 62, 94];
const LINK = /^@@(showWin,(\w+)|goFunc,(\d+)|tpFunc,(\d+)).*$/;

/** By the name of the type in the code. */
const CELLS: Readonly<Record<string, Check>> = {
  CostList: costs,
  CostEntry: costs,
  RewardList: costs,
  RewardEntry: costs,
  BadgeReward: costs,
  DrawPrize: costs,
  AttrList: attributes,
  QualityAttr: attributes,
  ConditionList: conditions,
  ConditionEntry: conditions,
  *AttrFormulaList(cell, world, row) {
    yield* attributes(cell, world, row);
    for (const { value } of entries(cell)) yield* formula(value, ['#']);
  },
  // A missing round counts as 1. Zero, a negative number and a text that is no number all fail the
  // comparison and are reported.
  *CostFormulaList(cell, world, row) {
    yield* costs(cell, world, row);
    for (const { count, round = 1 } of entries(cell)) {
      yield* formula(count, ['lv']);
      if (!(Number(round) > 0)) yield `round is ${round}, so that every price would be 0`;
    }
  },
  Formula: (cell) => formula(cell, ['lv', '#']),
  *Link(cell, { has }) {
    if (!cell) return;
    // A text that doesn't fit the pattern leaves all three undefined. It ends in the teleport
    // case, where no id matches, and so is reported too.
    const [, , view, func, teleport] = LINK.exec(String(cell)) ?? [];
    if (view ? !findViewId(view) : func ? !has('CFG_Function', func) : !has('CFG_Teleport', teleport))
      yield `the link ${cell} leads nowhere`;
  },
  SkillPicture: effectsIn('skill'),
  BuffPicture: effectsIn('buff'),
  // "1010#5|1011#2" looks up 1010 and 1011; what follows the # is not checked.
  *ItemPairs(cell, { has }) {
    for (const pair of String(cell || '').split('|')) {
      if (pair && !has('CFG_Item_Int', pair.split('#')[0])) yield `there is no item ${pair.split('#')[0]}`;
    }
  },
  // What the text refers to depends on its row: with dmgType 5, "301#2" needs row 301 of
  // CFG_SkillBullet_Int, with dmgType 1 the same row of CFG_SkillModel_Int. A leading 0 refers to
  // nothing, and so does a 0 in subEffect.
  *EffectText(cell, { has }, { dmgType, subEffect }) {
    const first = String(cell).split('#')[0];
    const kind = Number(dmgType);
    const target = BULLETS.includes(kind) ? 'CFG_SkillBullet_Int' : 'CFG_SkillModel_Int';
    if (!WITHOUT_PICTURE.includes(kind) && first !== '0' && !has(target, first)) yield `${target} has no row ${first}`;
    for (const id of numbers(subEffect)) if (id && !has('CFG_SkillEffect_Int', id)) yield `there is no effect ${id}`;
  },
};

/** The tables that a cell refers to: the ids are all its numbers above 0. */
const REFERENCE = /Ref<'(\w+)'>/;

function* checkCell(table: string, { name, type }: Column, row: Row, world: World): Iterable<string> {
  const cell = row[name];
  const target = REFERENCE.exec(type)?.[1];
  if (target) for (const id of numbers(cell)) if (id > 0 && !world.has(target, id)) yield `${target} has no row ${id}`;
  // The first word of the type that has a check decides. hasOwn keeps words such as "constructor"
  // from finding what every object inherits.
  const kind = type.match(/\w+/g)?.find((word) => Object.hasOwn(CELLS, word));
  if (kind) yield* CELLS[kind]!(cell, world, row);
  // An empty text or 0 names no picture, so no path is built for it.
  const path = cell ? PATHS[table as TableName]?.[name]?.(cell as string | number, row) : null;
  if (path && !world.art.has(path)) yield `there is no ${path}`;
}

/** Where a row stands, for the person who mends it. */
const placeOf = ({ name, places }: Table, index: number, row: Row): string =>
  places === null ? name : `${name} ${places[index]?.length ? places[index].join('.') : row.id}`;

const ID_TYPES = ['number', 'string', 'boolean'];

function* checkRows(table: Table, shape: Shape, world: World): Iterable<string> {
  const { name, places } = table;
  const { keys, columns } = shape;
  // The first row speaks for all: one placed at 201, 1 gives a depth of 2. A table without rows
  // takes the expected number and passes here. If the depths differ, the rows aren't checked any
  // further.
  const depth = places === null ? null : (places[0]?.length ?? keys);
  if (depth !== keys)
    return yield `${name}: rows stand under ${depth ?? 'no'} keys, the game looks under ${keys ?? 'no'}`;
  const known = new Set(columns.map((column) => column.name));
  const taken = new Set<string>();
  for (const [index, row] of (table.rows as Row[]).entries()) {
    const place = placeOf(table, index, row);
    if (keys !== null && !ID_TYPES.includes(typeof row.id)) {
      yield `${name}, row ${index + 1}: without an id nobody finds it`;
      continue;
    }
    if (keys) {
      // Rows under the same keys would overwrite each other in the packed file. Keys 201 and 1 are
      // remembered as "201.1".
      const key = places![index]!.join('.');
      if (taken.has(key)) yield `${place}: two rows stand here`;
      taken.add(key);
    }
    for (const column of columns) {
      // Only undefined counts as missing; null, 0 and an empty text go on to the check of the
      // cell.
      if (row[column.name] === undefined) {
        if (!column.optional) yield `${place}: ${column.name} is missing`;
      } else for (const fault of checkCell(name, column, row, world)) yield `${place}: ${column.name}: ${fault}`;
    }
    for (const column of Object.keys(row)) {
      if (!known.has(column)) yield `${place}: the game reads no ${column}`;
    }
  }
  yield* checkOrder(table, shape);
}

/** Positions: the values count from 1, in each group of rows with one id. */
function* checkOrder({ name, rows }: Table, { keys, columns }: Shape): Iterable<string> {
  for (const column of columns.filter(({ inOrder }) => inOrder)) {
    // With one key, or for the id itself, the whole table is one group. Otherwise the count starts
    // anew for each id.
    const groups = groupBy(rows as Row[], ({ id }) => (keys === 1 || column.name === 'id' ? null : id));
    for (const [id, group] of groups) {
      // Repeated values count once: 1, 2, 2, 4 becomes 1, 2, 4, and the 4 in third place is
      // reported as a jump from 3. Only the first gap of a group is told.
      const values = [...new Set(group.map((row) => Number(row[column.name])))].sort((a, b) => a - b);
      const gap = values.findIndex((value, i) => value !== i + 1);
      if (gap >= 0)
        yield `${name}${id === null ? '' : ` ${id}`}: ${column.name} jumps to ${values[gap]} instead of ${gap + 1}`;
    }
  }
}

/** The text of kind 1 is looked for in keys that contain its number: that of 10 must come later. */
function* checkConditionTexts(tables: readonly Table[]): Iterable<string> {
  const texts = (tables.find(({ name }) => name === 'CFG_LanguageCustomize_Int')?.rows ?? []) as Row[];
  const keys = texts
    .toSorted((a, b) => Number(a.id) - Number(b.id))
    .map(({ langId }) => String(langId))
    .filter((key) => key.startsWith('condType'));
  for (const key of keys) {
    // The first key that contains this one must be the key itself. If condType10 has a lower id
    // than condType1, it is found first and reported.
    const found = keys.find((one) => one.includes(key));
    if (found !== key) yield `CFG_LanguageCustomize_Int: ${found} stands before ${key} and would be shown for it`;
  }
}

/** All that is wrong with the tables, one line each. */
export function findFaults(
  tables: readonly Table[],
  shapes: ReadonlyMap<string, Shape>,
  art: ReadonlySet<string>,
): string[] {
  // The ids of all tables are gathered before any row is checked, so that tables can refer to each
  // other in any order.
  const ids = new Map(
    tables.map(({ name, rows }) => [name as string, new Set((rows as Row[]).map(({ id }) => String(id)))]),
  );
  const world: World = { art, has: (table, id) => !!ids.get(table)?.has(String(id)) };
  const faults: string[] = [];
  for (const [name, shape] of shapes) {
    const own = tables.filter((table) => table.name === name);
    if (own.length > 1) faults.push(`${name}: the table is written twice`);
    // A shape without columns may go without a table, because the game reads nothing from it.
    if (shape.columns.length && !own[0]?.rows.length) {
      faults.push(`${name}: the table is missing. The game reads ${shape.columns.map((one) => one.name).join(', ')}`);
    }
    for (const table of own) faults.push(...checkRows(table, shape, world));
  }
  return [...faults, ...checkConditionTexts(tables)];
}
