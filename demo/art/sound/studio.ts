/** From notes to a finished recording: seats, hall, mix, loudness, file. */
import { spawnSync } from 'node:child_process';
import { readFileSync, writeFileSync } from 'node:fs';
import {
  add,
  chance,
  decibel,
  filter,
  hall,
  hertz,
  type Loudness,
  limit,
  loudness,
  RATE,
  type Samples,
  silence,
  soften,
} from './dsp';
import type { Sound } from './effects';
import { INSTRUMENTS } from './instruments';
import { type Piece, perform } from './score';

const MUSIC_LUFS = -20;
const EFFECT_LUFS = -16;
const CEILING = decibel(-1.5);
/** How much is added above 3.5 kHz: 0.45 is 3 dB. */
const BRIGHTNESS = 0.45;
/** Seconds of stillness before a blow: the encoder smears it a little to the front. */
const RUN_UP = 0.005;
/** The encoder makes everything a little softer. */
const ENCODER_LOSS = 0.95;

/** Two channels with `samples` at a seat between -1 and 1. */
function place([left, right]: readonly Samples[], samples: Samples, at: number, seat: number): void {
  const angle = ((seat + 1) * Math.PI) / 4;
  add(left, samples, at, Math.cos(angle));
  add(right, samples, at, Math.sin(angle));
}

/** Plays a piece of music.ts. A loop comes back as a ring: what rings on after its end is heard at its start. */
export function recordMusic(piece: Piece): Samples[] {
  const { seconds, parts } = perform(piece);
  const length = seconds + piece.hall + 3;
  const dry = [silence(length), silence(length)];
  const sent = [silence(length), silence(length)];
  const random = chance(piece.form + piece.tempo);
  for (const [part, notes] of Object.entries(parts)) {
    const { play, seat, hall: share, wide } = INSTRUMENTS[part.split('.')[0]];
    const own = [silence(length), silence(length)];
    for (const note of notes) {
      const at = note.at < 0 ? (piece.once ? 0 : note.at + seconds) : note.at;
      for (const side of wide ? [seat - 0.65, seat + 0.65] : [seat])
        place(own, play(hertz(note.midi), note.seconds, note.force, random), at, Math.max(-1, Math.min(1, side)));
    }
    const gain = decibel((piece.mix[part] ?? -9) - 20 - loudness(own).whole);
    own.forEach((channel, side) => {
      add(dry[side], channel, 0, gain);
      add(sent[side], channel, 0, gain * share);
    });
  }
  hall(sent, { seconds: piece.hall }).forEach((channel, side) => add(dry[side], channel, 0, 0.55));
  for (const channel of dry) add(channel, filter(channel.slice(), 'high', 3500, 0.5), 0, BRIGHTNESS);
  const channels = piece.once
    ? trim(dry).map((channel) => soften(channel, 0.001, 0.5))
    : startSoftly(dry.map((channel) => fold(channel, Math.round(seconds * RATE))));
  return finish(channels, (loud) => (piece.once ? EFFECT_LUFS - loud.peak : MUSIC_LUFS - loud.whole));
}

function fold(channel: Samples, length: number): Samples {
  const ring = channel.slice(0, length);
  for (let i = length; i < channel.length; i++) ring[i % length] += channel[i];
  return ring;
}

/** Turns the ring so that it is cut where it is stillest, about 0.1 s before the first beat. */
function startSoftly(ring: readonly Samples[]): Samples[] {
  const { length } = ring[0];
  const noise = (cut: number): number =>
    ring.reduce((sum, channel) => sum + channel.slice(cut - 40, cut + 40).reduce((all, x) => all + x * x, 0), 0);
  let best = length - 2600;
  for (let cut = length - 6000; cut < length - 2600; cut += 10) if (noise(cut) < noise(best)) best = cut;
  return ring.map((channel) => Float32Array.from([...channel.subarray(best), ...channel.subarray(0, best)]));
}

/** Plays an effect of effects.ts: `layers` in a small room, at `loud` decibels against the loudest effects. */
export function recordEffect(name: string, { layers, room = 0.12, size = 0.7, loud = 0, exact }: Sound): Samples[] {
  const random = chance(name);
  const sounds = layers.map((layer) => layer(random));
  const length =
    exact ?? Math.max(...sounds.map(([at, samples]) => at + samples.length / RATE)) + (room ? size * 0.8 : 0);
  const dry = [silence(length), silence(length)];
  for (const [at, samples, seat = 0] of sounds) place(dry, samples, at + RUN_UP, seat);
  if (room) hall(dry, { seconds: size, before: 0.006 }).forEach((channel, side) => add(dry[side], channel, 0, room));
  const channels = trim(
    dry.map((channel) => filter(channel, 'high', 35)),
    exact,
  );
  return finish(
    channels.map((channel) => soften(channel, 0.0005, exact ? 0.01 : Math.min(0.25, length / 4))),
    (now) => EFFECT_LUFS + loud - now.peak,
  );
}

/** Cuts off the end that nobody hears. */
function trim(channels: Samples[], exact?: number): Samples[] {
  if (exact) return channels;
  const loudest = channels[0].reduce((top, x) => Math.max(top, Math.abs(x)), 0);
  let end = channels[0].length;
  while (end > RATE * 0.05 && Math.abs(channels[0][end - 1]) < loudest * 0.0015) end--;
  return channels.map((channel) => channel.slice(0, end));
}

/** Brings a recording to its level; where the limiter takes loudness away, gives it back. */
function finish(channels: Samples[], missing: (now: Loudness) => number): Samples[] {
  let result = channels;
  for (let pass = 0; pass < 4; pass++) {
    const gain = decibel(missing(loudness(result)));
    result = limit(
      result.map((channel) => channel.map((x) => x * gain)),
      CEILING,
    );
  }
  return result;
}

/** A WAV file with 16 bits a sample, dithered. */
function wav(channels: readonly Samples[]): Buffer {
  const random = chance('dither');
  const frame = channels.length * 2;
  const size = channels[0].length * frame;
  const file = Buffer.alloc(44 + size);
  file.write('RIFF....WAVEfmt ....................data');
  const fields = [
    [4, 36 + size, 4],
    [16, 16, 4],
    [20, 1, 2],
    [22, channels.length, 2],
    [24, RATE, 4],
    [28, RATE * frame, 4],
    [32, frame, 2],
    [34, 16, 2],
    [40, size, 4],
  ];
  for (const [at, value, bytes] of fields) file.writeUIntLE(value, at, bytes);
  let place = 44;
  for (let i = 0; i < channels[0].length; i++)
    for (const channel of channels) {
      file.writeInt16LE(
        Math.round(Math.max(-1, Math.min(1, channel[i] / ENCODER_LOSS)) * 32766 + random() - random()),
        place,
      );
      place += 2;
    }
  return file;
}

const FFMPEG = ['-v', 'error', '-y', '-i'];

/**
 * Writes an MP3, which every browser plays. An encoder needs sound before the first and after the last sample, so a loop is
 * encoded with a piece of its other end on both sides, and the file's header tells the player where to cut.
 */
export function writeMp3(path: string, channels: readonly Samples[], kilobits: number, loop = false): void {
  const lead = loop ? LEAD : 0;
  const around = (channel: Samples): Samples =>
    Float32Array.from(
      { length: channel.length + 2 * lead },
      (_, i) => channel[(i - lead + channel.length) % channel.length],
    );
  const quality = [
    '-c:a',
    'libmp3lame',
    '-b:a',
    `${kilobits}k`,
    '-abr',
    '1',
    '-compression_level',
    '0',
    '-id3v2_version',
    '0',
  ];
  const { error, stderr, status } = spawnSync('ffmpeg', [...FFMPEG, '-', ...quality, path], {
    input: wav(loop ? channels.map(around) : channels),
  });
  if (error || status) throw error ?? new Error(String(stderr));
  if (!loop) return;
  const { length } = channels[0];
  writeFileSync(path, cutAt(readFileSync(path), bestCut(readMp3(path), length), length));
}

export function readMp3(path: string): Samples[] {
  const { stdout } = spawnSync('ffmpeg', [...FFMPEG, path, '-f', 'f32le', '-ac', '2', '-'], { maxBuffer: 1e9 });
  const both = new Float32Array(stdout.buffer.slice(stdout.byteOffset, stdout.byteOffset + stdout.length));
  return [0, 1].map((side) => both.filter((_, i) => i % 2 === side));
}

const LEAD = 1700;

/** Encoding changes each round of a loop a little: the place where one runs into the next most smoothly, best near silence. */
function bestCut(channels: readonly Samples[], length: number): number {
  const gap = (cut: number): number =>
    channels.reduce(
      (sum, x) =>
        sum + 0.03 * x[cut] ** 2 + [-2, -1, 0, 1].reduce((all, i) => all + (x[cut + i] - x[cut + i + length]) ** 2, 0),
      0,
    );
  let best = LEAD;
  for (let cut = 1200; cut < 2200; cut++) if (gap(cut) < gap(best)) best = cut;
  return best;
}

/** The header counts the samples to skip at both ends, 12 bits each, and ends with a checksum. */
function cutAt(file: Buffer, cut: number, length: number): Buffer {
  const header = file.indexOf('Xing');
  const before = (file.readUIntBE(header + 141, 3) >> 12) + cut;
  const after = file.readUInt32BE(header + 8) * 1152 - before - length;
  file.writeUIntBE(before * 4096 + after, header + 141, 3);
  let check = 0;
  for (const byte of file.subarray(0, 190)) {
    check ^= byte;
    for (let bit = 0; bit < 8; bit++) check = check & 1 ? (check >> 1) ^ 0xa001 : check >> 1;
  }
  file.writeUInt16BE(check, 190);
  return file;
}
