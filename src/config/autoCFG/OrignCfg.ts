import type { Markup } from '../../engine/parts/markup';
import { Logger } from '../../framework/log/Logger';
import { ResManager } from '../../manager/res/ResManager';
import type { FileOf, RowOf, TableName } from './ConfigTables';
import { DesignDataNotFoundError } from './DesignDataNotFoundError';

/** A number and its text name the same row. */
type TableKey = number | string;
type RowClass<Row> = new () => Row;
/** A class of a table, seen from its rows. */
type TableClass<Row> = RowClass<Row> & { getIntName(): string };

/** A table that was read. Its rows are gathered when somebody first asks for one. */
class LoadedTable {
  /** What the rows are instances of. */
  rowClass: RowClass<object> = Object;
  private rows: Row[] | null = null;
  private index: Record<TableKey, object> | null = null;

  /** `root` is the file as it was parsed, null if it is missing or broken. The rows are part of it. */
  constructor(readonly root: unknown) {}

  /** In the order of the file, numeric keys rising. */
  get list(): readonly Row[] {
    if (!this.rows) collect(this.root, (this.rows = []));
    return this.rows;
  }

  /** Of rows that share an id, the last one. */
  get byId(): Readonly<Record<TableKey, object>> {
    if (!this.index) {
      this.index = Object.create(null) as Record<TableKey, object>;
      for (const row of this.list) this.index[row.id as TableKey] = row;
    }
    return this.index;
  }
}

/** Every table that was read. It stays for the whole run. */
export const tableStore = new Map<string, LoadedTable>();

/**
 * The base of all tables. A table is read when somebody first asks for something in it, and never again, also if its
 * file is missing: it is empty then. Nobody makes an instance of a table: the instances are its rows.
 */
export class OrignCfg {
  /** Name of the table and of its file. */
  static getIntName(): string {
    return '';
  }

  /** Reads the table now, so that nobody waits for it later. */
  static reload<Row extends object>(this: TableClass<Row>): void {
    tableOf(this);
  }

  static get<Row extends object>(this: TableClass<Row>, id: TableKey): Row | null {
    return (tableOf(this).byId[id] as Row | undefined) ?? null;
  }

  static getOrNull<Row extends object>(this: TableClass<Row>, id: TableKey): Row | null {
    return (tableOf(this).byId[id] as Row | undefined) ?? null;
  }

  static getOrThrow<Row extends object>(this: TableClass<Row>, id: TableKey): Row {
    const row = tableOf(this).byId[id] as Row | undefined;
    if (!row) throw new DesignDataNotFoundError(`${this.getIntName()}.getOrThrow`, id);
    return row;
  }

  /** All rows. The list belongs to everybody: sort a copy. */
  static getList<Row extends object>(this: TableClass<Row>): readonly Row[] {
    return tableOf(this).list as readonly object[] as readonly Row[];
  }

  /** The row under these keys of the file: a skill and its level, for example. */
  static getByKeys<Row extends object>(this: TableClass<Row>, ...keys: readonly TableKey[]): Row | null {
    const place = follow(tableOf(this).root, keys);
    return isRow(place) ? (place as Row) : null;
  }

  /** As `getByKeys`. The log tells which of the keys leads nowhere, with the text of that key, if it has one. */
  static findByKeys<Row extends object>(
    this: TableClass<Row>,
    keys: readonly TableKey[],
    missing: readonly string[],
  ): Row | null {
    const { root } = tableOf(this);
    const place = follow(root, keys);
    if (isRow(place)) return place as Row;
    const text = missing[keys.findIndex((_, i) => follow(root, keys.slice(0, i + 1)) === null)];
    if (text) Logger.error(text);
    return null;
  }

  /** The rows that stand directly under these keys, by their own key: all levels of a skill, for example. */
  static getGroup<Row extends object>(this: TableClass<Row>, ...keys: readonly TableKey[]): readonly Row[] {
    const place = follow(tableOf(this).root, keys);
    return isPlace(place) && !isRow(place) ? (Object.values(place).filter(isRow) as Row[]) : [];
  }
}

/** The base class of one table, with the types of its file. */
export function table<Name extends TableName>(name: Name): TypedTable<Name> {
  return class extends OrignCfg {
    static override getIntName(): Name {
      return name;
    }
    static getOrign(): unknown {
      return tableOf(this).root;
    }
    static getConstants(): unknown {
      return tableOf(this).root;
    }
  } as unknown as TypedTable<Name>;
}

/** What the tables say comes from us: their texts may have tags. */
type Read<Cell> = Cell extends string
  ? string extends Cell
    ? Markup
    : Cell
  : Cell extends object
    ? { readonly [Column in keyof Cell]: Read<Cell[Column]> }
    : Cell;

type TypedTable<Name extends TableName> = Omit<typeof OrignCfg, 'prototype'> & {
  new (): Readonly<Read<RowOf<Name>>>;
  /** The whole file, null if it is missing. */
  getOrign(): Read<FileOf<Name>> | null;
  /** The settings of a table that the game can't do without. */
  getConstants(): Read<FileOf<Name>>;
};

function tableOf(asked: TableClass<object>): LoadedTable {
  const loaded = loadTable(asked.getIntName());
  // Whoever comes first, the table or a class that extends it: the rows get the methods of the latter.
  if (loaded.rowClass !== asked && asked.prototype instanceof loaded.rowClass) dress(loaded, asked);
  return loaded;
}

/** Reads a table, unless it was read before. During the login all are empty, but only for the moment. */
export function loadTable(name: string): LoadedTable {
  const held = tableStore.get(name);
  if (held) return held;
  const files = ResManager.getInstance();
  const loaded = new LoadedTable(files.readConfigFile(`config/${name}`, true));
  if (files.isFilled) tableStore.set(name, loaded);
  return loaded;
}

/**
 * Makes the rows instances of the class and gives them its starting values for columns that they lack. Those of a class that
 * has neither methods nor values stay as they are: it would take the start longer than to read them.
 */
function dress(loaded: LoadedTable, rowClass: RowClass<object>): void {
  loaded.rowClass = rowClass;
  const defaults = Object.entries(new rowClass()).filter(([, value]) => value !== undefined);
  if (!defaults.length && !hasMethods(rowClass.prototype)) return;
  for (const row of loaded.list as readonly object[] as Record<string, unknown>[]) {
    Object.setPrototypeOf(row, rowClass.prototype);
    for (const [column, value] of defaults) if (!Object.hasOwn(row, column)) row[column] = value;
  }
}

function hasMethods(prototype: object): boolean {
  if (prototype === Object.prototype) return false;
  return Reflect.ownKeys(prototype).length > 1 || hasMethods(Object.getPrototypeOf(prototype)); // each has its constructor
}

interface Row {
  readonly id: number | string | boolean;
}
type Place = Readonly<Record<TableKey, unknown>>;

const isPlace = (value: unknown): value is Place => typeof value === 'object' && value !== null;

const isRow = (value: unknown): value is Row =>
  isPlace(value) && Object.hasOwn(value, 'id') && typeof value.id !== 'object';

/** Objects inside a row are no rows, whatever ids they have. */
function collect(value: unknown, rows: Row[]): void {
  if (isRow(value)) rows.push(value);
  else if (isPlace(value)) for (const inner of Object.values(value)) collect(inner, rows);
}

function follow(root: unknown, keys: readonly TableKey[]): unknown {
  let place = root;
  for (const key of keys) {
    if (!isPlace(place) || isRow(place) || !Object.hasOwn(place, key)) return null;
    place = place[key];
  }
  return place;
}
