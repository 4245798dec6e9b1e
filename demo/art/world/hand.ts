import { mkdir } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { work } from '../crew';
import { ASSETS } from './assets';
import { drawings } from './draw';

// One of the programs that `makeWorld` starts: it draws what it is told to.
work(async (path) => {
  const target = join(ASSETS, path);
  await mkdir(dirname(target), { recursive: true });
  await drawings.get(path)?.draw(target);
});
