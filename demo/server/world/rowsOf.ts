import type { RowOf, TableName } from '../../../src/config/autoCFG/ConfigTables';
import type { Table } from '../../tables/table';

/** The rows of one of these tables. */
export const rowsOf = <Name extends TableName>(tables: readonly Table[], name: Name): readonly RowOf<Name>[] =>
  tables.find((table) => table.name === name)!.rows as readonly RowOf<Name>[];
