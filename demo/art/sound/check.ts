/** `npx tsx demo/art/sound/check.ts` measures every file as a player hears it: length, loudness, highest peak, and how smooth its loop or ends are. */
import { statSync } from 'node:fs';
import { join } from 'node:path';
import { loudness, RATE, type Samples } from './dsp';
import { EFFECTS } from './effects';
import { FOLDER } from './folder';
import { MUSIC } from './music';
import { perform } from './score';
import { readMp3 } from './studio';

/** The sharpest bend of the wave across the seam, against the bends around it: far above 1 is a click. */
function seam(ring: Samples): number {
  const { length } = ring;
  const at = (i: number): number => ring[(i + length) % length];
  const bend = (i: number): number => Math.abs(at(i + 1) - 2 * at(i) + at(i - 1));
  const near = Array.from({ length: 4000 }, (_, i) => bend(i - 2000)).sort((a, b) => a - b);
  return Math.max(...[-2, -1, 0, 1, 2].map(bend)) / near[3960];
}

let bytes = 0;
let faults = 0;
for (const name of Object.keys({ ...MUSIC, ...EFFECTS })) {
  const path = join(FOLDER, `${name}.mp3`);
  bytes += statSync(path).size;
  const sound = readMp3(path);
  const piece = MUSIC[name];
  const loop = piece && !piece.once;
  const { whole, peak } = loudness(sound);
  const level = loop ? whole : peak;
  const wanted = loop ? -20 : -16 + (EFFECTS[name]?.loud ?? 0);
  const top =
    20 *
    Math.log10(
      sound.flat().reduce((most, channel) => channel.reduce((high, x) => Math.max(high, Math.abs(x)), most), 0),
    );
  const ends = loop
    ? seam(sound[0])
    : Math.max(...sound.flatMap((channel) => [Math.abs(channel[0]), Math.abs(channel[channel.length - 1])])) * 100;
  const exact = !loop || sound[0].length === Math.round(perform(piece).seconds * RATE);
  const good = Math.abs(level - wanted) < 1 && top < -0.3 && ends < 2 && exact;
  if (!good) faults++;
  console.log(
    good ? '  ' : '! ',
    name.padEnd(26),
    `${(sound[0].length / RATE).toFixed(2)} s`.padStart(8),
    `${level.toFixed(1)} LUFS (${wanted})`,
    `peak ${top.toFixed(1)} dB`,
    `${loop ? 'seam' : 'ends'} ${ends.toFixed(2)}`,
  );
}
console.log(`${(bytes / 1e6).toFixed(2)} MB, ${faults} faults`);
