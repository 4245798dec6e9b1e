import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { changes } from '../changes';
import { onAllCores } from '../crew';
import { ASSETS } from './assets';
import { drawings } from './draw';

/** Count up when pictures or skeletons come out differently though their descriptions stay the same. */
const VERSION = 2;

/**
 * What must be drawn anew, since its description is another one than the last time or its pictures are missing. Tests
 * look at one folder after the other; only the record of all may be saved.
 */
export function worldChanges(folder = ''): ReturnType<typeof changes> {
  const asked = [...drawings].filter(([path]) => path.startsWith(folder));
  const sources = new Map(asked.map(([path, { source }]) => [path, [VERSION, source()]]));
  return changes(join(import.meta.dirname, 'drawn.json'), sources, (path) =>
    [path, `${path}.webp`].some((file) => existsSync(join(ASSETS, file))),
  );
}

/** Draws units, effects and the map into `assets`, as far as they changed. */
export async function makeWorld(): Promise<void> {
  const { changed, done, save } = worldChanges();
  if (!changed.length) return;
  console.log(`Drawing ${changed.length} of ${drawings.size} units, effects and pieces of the map …`);
  try {
    await onAllCores(join(import.meta.dirname, 'hand.ts'), changed, done);
  } finally {
    save();
  }
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) await makeWorld();
