import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { strToU8, zipSync } from 'fflate';
import { PLANS } from './lands';
import { MapMaker } from './MapMaker';
import { factsFile } from './Scenery';
import { STYLES } from './styles';

const RECORD = 'build/maps.txt';
const ARCHIVE = 'assets/mainRes/config/map.bin';

/** The map's file belongs to the bundle that the game's rule names for its path. */
const fileOf = (map: number): string => `assets/${map === 1 ? 'mainRes' : 'res'}/map/tmx_${map}/${map}.json`;

function write(file: string, content: string | Uint8Array): void {
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, content);
}

/** Of all that the maps depend on: the plans, these programs, and the sizes of things. */
function hashOfSources(): string {
  const filesOf = (folder: string): string[] =>
    readdirSync(folder, { withFileTypes: true })
      .filter((entry) => entry.isFile())
      .map(({ name }) => join(folder, name));
  const facts = new Set(Object.values(STYLES).map(({ things }) => factsFile(things)));
  const hash = createHash('sha1');
  for (const file of [...filesOf(import.meta.dirname), ...filesOf(join(import.meta.dirname, 'plans')), ...facts])
    hash.update(readFileSync(file));
  return hash.digest('hex');
}

/** Makes all maps, if something has changed. */
export function makeMaps(): void {
  const hash = hashOfSources();
  const files = [ARCHIVE, ...[...PLANS.keys()].map(fileOf)];
  if (existsSync(RECORD) && readFileSync(RECORD, 'utf8') === hash && files.every((file) => existsSync(file))) return;

  const configs: Record<string, Uint8Array> = {};
  for (const [number, plan] of PLANS) {
    const maker = new MapMaker(plan, number);
    write(fileOf(number), JSON.stringify(maker.file));
    configs[`${number}.json`] = strToU8(JSON.stringify(maker.config));
  }
  write(ARCHIVE, zipSync(configs));
  write(RECORD, hash);
}
