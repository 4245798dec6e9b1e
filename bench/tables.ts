import { readFileSync } from 'node:fs';
import { unzipSync } from 'fflate';
import { ARCHIVE, packTables } from '../demo/tables/pack';
import { loadTable, tableStore } from '../src/config/autoCFG/OrignCfg';
import { START_TABLES } from '../src/config/autoCFG/startTables';
import { ResManager } from '../src/manager/res/ResManager';

const ROUNDS = 61;

const median = (values: number[]): number => values.sort((a, b) => a - b)[values.length >> 1]!;

function time(action: () => void): number {
  const start = performance.now();
  action();
  return performance.now() - start;
}

/** Opening the archive and reading the tables of the start: how much longer than inflating and parsing them takes. */
export async function tables(): Promise<Record<string, number>> {
  await packTables();
  const archive = readFileSync(ARCHIVE);
  const files = new Set(START_TABLES.map((name) => `${name}.json`));
  const plain = (): void => {
    const texts = unzipSync(archive, { filter: ({ name }) => files.has(name) });
    for (const name of files) JSON.parse(new TextDecoder().decode(texts[name]));
  };
  const own = (): void => {
    ResManager.getInstance().addArchive('config', archive);
    for (const name of START_TABLES) loadTable(name);
  };
  const ratios: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    tableStore.clear();
    const [plainTime, ownTime] = [time(plain), time(own)];
    ratios.push(ownTime / plainTime);
  }
  tableStore.clear();
  return { tables: median(ratios) };
}
