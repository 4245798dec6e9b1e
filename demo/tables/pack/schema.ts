import { readFileSync } from 'node:fs';
import { join } from 'node:path';

// What the client expects of each table, read from the types that its code is checked against: nothing is said twice.

export const TYPES = join(import.meta.dirname, '../../../src/config/autoCFG');

export interface Column {
  readonly name: string;
  readonly optional: boolean;
  /** As it stands in the code: "readonly Ref<'CFG_Skill_Int'>[]". */
  readonly type: string;
  /** Its values count from 1 without gaps. */
  readonly inOrder: boolean;
}
export interface Shape {
  /** Keys before a row in the file; 0 is a list of rows, null one record of settings. */
  readonly keys: number | null;
  readonly columns: readonly Column[];
}

const KEYS: Readonly<Record<string, number | null>> = { Keyed: 1, Keyed2: 2, Keyed3: 3, Rows: 0, Settings: null };
const TABLE = /^ {2}(CFG_\w+): (\w+)<(?:(\w+)\.)?(\w+)>;$/gm;
const INTERFACE = /^export interface (\w+) \{\n([\s\S]*?)^\}/gm;
const COLUMN = /^ {2}\/\*\* (.*) \*\/\n {2}(\w+)(\?)?:\s+([\s\S]*?);$(?=\n {2}\/\*\*|\n*$(?![\s\S]))/gm;
const IN_ORDER = /\b1 to \w+\b.*in order|from 1\b.*without gaps/;

/** Such ids only tell rows apart. What else is said there belongs to the keys. */
const OWN_ID = 'own id for the loader';

/** The columns of all row types of a file. */
function readRows(file: string): Map<string, readonly Column[]> {
  const text = readFileSync(join(TYPES, 'rows', `${file}.ts`), 'utf8');
  return new Map(
    [...text.matchAll(INTERFACE)].map(([, name = '', body = '']) => [
      name,
      [...body.matchAll(COLUMN)].map(([, comment = '', column = '', optional, type = '']) => ({
        name: column,
        optional: !!optional,
        type,
        inOrder: IN_ORDER.test(comment) && !comment.startsWith(OWN_ID),
      })),
    ]),
  );
}

/** All tables that the game knows, by name. */
export function readShapes(): ReadonlyMap<string, Shape> {
  const text = readFileSync(join(TYPES, 'ConfigTables.ts'), 'utf8');
  const files = new Map<string, Map<string, readonly Column[]>>();
  return new Map(
    [...text.matchAll(TABLE)].map(([, table = '', shape = '', file, row = '']) => {
      if (file && !files.has(file)) files.set(file, readRows(file));
      const columns = file ? files.get(file)?.get(row) : [];
      if (!columns || !(shape in KEYS)) throw new Error(`The type of ${table} can't be read.`);
      return [table, { keys: KEYS[shape] ?? null, columns }];
    }),
  );
}
