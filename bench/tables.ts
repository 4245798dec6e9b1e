import { strToU8, unzipSync, zipSync } from 'fflate';
import { loadTable, tableStore } from '../src/config/autoCFG/OrignCfg';
import { START_TABLES } from '../src/config/autoCFG/startTables';
import { ResManager } from '../src/manager/res/ResManager';

const ROUNDS = 21;
const ROWS = 300;

/** As large as the tables of a grown game: all rows of a kind that looks like an item. */
function packTables(): Uint8Array {
  const row = (id: number) => ({
    id,
    name: `青铜长剑${id}`,
    icon: `weapon_${id}`,
    desc: `一把沉重的长剑，挥动时带起风声。第${id}把。`,
    ...{ type: id % 9, showColor: id % 10, sort: id, level: 1, dup: 1, show_level: 0, isRedBag: 0, hintUse: 1 },
    staitcAttrs: [{ type: 9, value: id * 7 }],
    rec: [{ type: 1002, id: 2001, count: 5 }],
  });
  const table = (first: number) =>
    Object.fromEntries(Array.from({ length: ROWS }, (_, i) => [first + i, row(first + i)]));
  return zipSync(
    Object.fromEntries(START_TABLES.map((name, i) => [`${name}.json`, strToU8(JSON.stringify(table(i * ROWS + 1)))])),
  );
}

const median = (values: number[]): number => values.sort((a, b) => a - b)[values.length >> 1]!;

function time(action: () => void): number {
  const start = performance.now();
  action();
  return performance.now() - start;
}

/** Opening the archive and reading the tables of the start: how much longer than inflating and parsing them takes. */
export async function tables(): Promise<Record<string, number>> {
  const archive = packTables();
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
