import { mkdir } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { work } from '../crew';
import { EFFECTS } from './effects';
import { FOLDER } from './folder';
import { MUSIC } from './music';
import { recordEffect, recordMusic, writeMp3 } from './studio';

const MUSIC_KILOBITS = 76;
const EFFECT_KILOBITS = 88;

// One of the programs that `makeSound` starts: it records what it is told to.
work(async (name) => {
  const path = join(FOLDER, `${name}.mp3`);
  await mkdir(dirname(path), { recursive: true });
  const piece = MUSIC[name];
  const loop = !!piece && !piece.once;
  writeMp3(
    path,
    piece ? recordMusic(piece) : recordEffect(name, EFFECTS[name]),
    loop ? MUSIC_KILOBITS : EFFECT_KILOBITS,
    loop,
  );
});
