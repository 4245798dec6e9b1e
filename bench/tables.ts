import { readFileSync } from 'node:fs';
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { unzipSync } from 'fflate';
import { ARCHIVE, packTables } from '../demo/tables/pack';
import { loadTable, tableStore } from '../src/config/autoCFG/OrignCfg';
import { START_TABLES } from '../src/config/autoCFG/startTables';
import { ResManager } from '../src/manager/res/ResManager';
import { quick } from './measure';

const ROUNDS = 61;

setFlagsFromString('--expose-gc');
const collectGarbage = runInNewContext('gc') as () => void;

/** Each side begins without garbage: the tables are large, and one side would clear away what the other has left. */
function time(action: () => void): number {
  collectGarbage();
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
  const times: [number[], number[]] = [[], []];
  for (let round = 0; round < ROUNDS; round++) {
    tableStore.clear();
    [plain, own].forEach((side, i) => times[i]!.push(time(side)));
  }
  tableStore.clear();
  return { tables: quick(times[1]) / quick(times[0]) };
}
