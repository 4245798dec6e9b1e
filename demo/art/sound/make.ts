/*
 * Records the sounds whose inputs changed. Under each music or effect name it gathers the source
 * texts and data that shape the sound, lets `changes` pick the names to renew, and passes them to
 * `onAllCores` with `hand.ts`. Without ffmpeg it warns and stops before anything is recorded or
 * saved.
 */
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { changes } from '../changes';
import { onAllCores } from '../crew';
import { EFFECTS } from './effects';
import { FOLDER } from './folder';
import { MUSIC } from './music';

const code = (...files: readonly string[]): string[] =>
  files.map((file) => readFileSync(join(import.meta.dirname, `${file}.ts`), 'utf8'));

/** Records music and effects into `assets`, as far as they changed since the last time. */
export async function makeSound(): Promise<void> {
  const studio = code('dsp', 'instruments', 'score', 'studio');
  const effects = code('effects');
  // Music counts by its own data, effects by the whole text of `effects`, so touching one effect
  // renews them all.
  const sounds = new Map<string, unknown>([
    ...Object.entries(MUSIC).map(([name, piece]) => [name, [studio, piece]] as const),
    ...Object.keys(EFFECTS).map((name) => [name, [studio, effects]] as const),
  ]);
  const { changed, done, save } = changes(join(import.meta.dirname, 'recorded.json'), sounds, (name) =>
    existsSync(join(FOLDER, `${name}.mp3`)),
  );
  if (!changed.length) return;
  if (spawnSync('ffmpeg', ['-version']).error) {
    console.warn(
      `${changed.length} sounds have changed. To record them, install ffmpeg; until then the old ones stay.`,
    );
    return;
  }
  console.log(`Recording ${changed.length} of ${sounds.size} pieces of music and sounds …`);
  try {
    await onAllCores(join(import.meta.dirname, 'hand.ts'), changed, done);
  } finally {
    // Runs after a failed recording too, so what `done` noted by then isn't lost.
    save();
  }
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) await makeSound();
