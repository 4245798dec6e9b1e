import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const ASSETS = join(import.meta.dirname, '../../../assets');
const BUNDLES = ['res', 'mainRes'];
/** Skeletons: their JSON texts are large and hold no pictures. */
const FIGURES = 'mapThing';
/** Written by the packers. */
const CONFIG = 'config';

/** What tables can name: every file without its ending, every folder, and the pictures inside atlases, by path. */
export function findArt(): ReadonlySet<string> {
  const art = new Set<string>();
  for (const bundle of BUNDLES) {
    const root = join(ASSETS, bundle);
    for (const entry of readdirSync(root, { recursive: true, withFileTypes: true })) {
      const path = join(entry.parentPath, entry.name)
        .slice(root.length + 1)
        .replaceAll('\\', '/');
      if (path.startsWith(CONFIG)) continue;
      const name = entry.isFile() ? path.replace(/\.\w+$/, '') : path;
      art.add(name);
      if (!path.endsWith('.json') || path.startsWith(FIGURES)) continue;
      const { frames } = JSON.parse(readFileSync(join(root, path), 'utf8')) as { frames?: object };
      for (const frame of Object.keys(frames ?? {})) art.add(`${name}/${frame}`);
    }
  }
  return art;
}
