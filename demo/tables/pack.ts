import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { mkdir, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { strToU8, zipSync } from 'fflate';
import { changes } from '../art/changes';
import { JOURNEY } from './journey';
import { findArt } from './pack/art';
import { findFaults } from './pack/check';
import { readShapes, TYPES } from './pack/schema';
import type { Table } from './table';

const ROOT = join(import.meta.dirname, '../..');
/** Where the client looks: "config/config" in the bundle of the screens. */
export const ARCHIVE = join(ROOT, 'assets/mainRes/config/config.bin');
/** Texts of another language by the Chinese ones. Chinese needs none. */
const LANGUAGE = join(dirname(ARCHIVE), 'cn.json');
const RECORD = join(ROOT, 'build/tables.json');
const TOWN = join(import.meta.dirname, '../town');
const RUNS = join(import.meta.dirname, '../runs');
/** Ways lead to whom the maps put somewhere. */
const PLANS = join(import.meta.dirname, '../maps/plans');

const sourcesIn = (folder: string): string[] =>
  readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile() && !entry.name.endsWith('.test.ts'))
    .map((entry) => readFileSync(join(entry.parentPath, entry.name), 'utf8'));

/** A table as the client reads it. */
function fileOf({ rows, places }: Table): unknown {
  if (places === null) return rows[0];
  if (!places[0]?.length) return rows;
  const file: Record<number, unknown> = {};
  for (const [index, row] of rows.entries()) {
    const keys = places[index]!;
    let place = file;
    for (const key of keys.slice(0, -1)) place = (place[key] ??= {}) as Record<number, unknown>;
    place[keys.at(-1)!] = row;
  }
  return file;
}

export const zipTables = (tables: readonly Table[]): Uint8Array =>
  zipSync(Object.fromEntries(tables.map((table) => [`${table.name}.json`, strToU8(JSON.stringify(fileOf(table)))])));

/** Writes the archive of tables that the client loads, if something changed since. Fails if the tables have faults. */
export async function packTables(): Promise<void> {
  const art = findArt();
  const written = [import.meta.dirname, JOURNEY, TOWN, RUNS, PLANS, TYPES].flatMap(sourcesIn);
  const sources = new Map([['config', [...written, [...art].sort()]]]);
  const { changed, done, save } = changes(RECORD, sources, () => existsSync(ARCHIVE) && existsSync(LANGUAGE));
  if (!changed.length) return;
  const { tables } = await import('./tables');
  const faults = findFaults(tables, readShapes(), art);
  if (faults.length) throw new Error(`Faults in the tables: ${faults.length}\n${faults.join('\n')}`);
  await mkdir(dirname(ARCHIVE), { recursive: true });
  await mkdir(dirname(RECORD), { recursive: true });
  await writeFile(ARCHIVE, zipTables(tables));
  await writeFile(LANGUAGE, '{}');
  done('config');
  save();
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  packTables().catch((error: Error) => {
    console.error(error.message);
    process.exitCode = 1;
  });
}
