import type { FileOf, RowOf, TableName } from '../../src/config/autoCFG/ConfigTables';

/** What stands before a row in its file: a column, or a number that follows from the row. */
type Key<Row> = keyof Row | ((row: Row) => number);

/** A table as it is written here: its rows, each with its place in the file. */
export interface Table {
  readonly name: TableName;
  readonly rows: readonly object[];
  /** The keys of each row; none if the file is a list. Null if the file is one record of settings. */
  readonly places: readonly (readonly number[])[] | null;
}

/** A table whose rows are found by their id, or by the keys that are named. */
export function table<Name extends TableName>(
  name: Name,
  rows: readonly RowOf<Name>[],
  ...keys: readonly Key<RowOf<Name>>[]
): Table {
  const own = keys.length ? keys : ['id' as keyof RowOf<Name>];
  const places = rows.map((row) => own.map((key) => (typeof key === 'function' ? key(row) : Number(row[key]))));
  return { name, rows, places };
}

/** A table whose rows share ids, so that their order counts. */
export const list = <Name extends TableName>(name: Name, rows: readonly RowOf<Name>[]): Table => ({
  name,
  rows,
  places: rows.map(() => []),
});

/** A table that is one record of named values. */
export const settings = <Name extends TableName>(name: Name, values: FileOf<Name>): Table => ({
  name,
  rows: [values as object],
  places: null,
});

/** 1, 2, 3, … */
export const upTo = (last: number): number[] => Array.from({ length: last }, (_, i) => i + 1);

/** One row for each number from 1 on. */
export const series = <Row>(last: number, row: (number: number) => Row): Row[] => upTo(last).map(row);

/** The rows of one of these tables. */
export const rowsOf = <Name extends TableName>(tables: readonly Table[], name: Name): readonly RowOf<Name>[] =>
  tables.find((table) => table.name === name)!.rows as readonly RowOf<Name>[];

/** The only row of a table that is one record. */
export const rulesIn = <Name extends TableName>(tables: readonly Table[], name: Name): FileOf<Name> =>
  tables.find((table) => table.name === name)!.rows[0] as FileOf<Name>;
