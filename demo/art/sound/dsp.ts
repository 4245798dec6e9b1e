/** The workbench: chance, filters, room, loudness. Sound is a Float32Array of one channel, or a pair of them. */
export const RATE = 44100;

/** One channel. */
export type Samples = Float32Array<ArrayBuffer>;
/** A number from 0 to 1 that looks random. */
export type Chance = () => number;
/** A value that may move over a sound's life: a number, [from, to], or [a, b, c, ...] at even steps. */
export type Glide = number | readonly number[];

/** Chance that repeats itself: the same seed gives the same sound. */
export function chance(seed: string | number): Chance {
  let a = 0;
  for (const letter of String(seed)) a = Math.imul(a ^ letter.charCodeAt(0), 2654435761) >>> 0;
  return () => {
    a = (a + 0x6d2b79f5) >>> 0;
    let t = Math.imul(a ^ (a >>> 15), 1 | a);
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t;
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296;
  };
}

export const silence = (seconds: number): Samples => new Float32Array(Math.ceil(seconds * RATE));
export const decibel = (db: number): number => 10 ** (db / 20);
export const hertz = (midi: number): number => 440 * 2 ** ((midi - 69) / 12);
export const noise = (seconds: number, random: Chance): Samples => silence(seconds).map(() => random() * 2 - 1);

/** The value at a moment from 0 to 1 of the sound's life; it glides evenly for the ear. */
export function glide(value: Glide, progress: number): number {
  if (typeof value === 'number') return value;
  const place = Math.min(0.99999, Math.max(0, progress)) * (value.length - 1);
  const step = Math.floor(place);
  return value[step] * (value[step + 1] / value[step]) ** (place - step);
}

export type Filter = 'low' | 'high' | 'band' | 'peak';

/** Filters in place: 'low', 'high', 'band' (peak 1), or 'peak' (adds `gain` times the band). The frequency may glide. */
export function filter(samples: Samples, kind: Filter, frequency: Glide, q = 0.7, gain = 1): Samples {
  const moving = typeof frequency !== 'number';
  const k = 1 / q;
  let g = Math.tan((Math.PI * Math.min(glide(frequency, 0), RATE * 0.45)) / RATE);
  let one = 0;
  let two = 0;
  for (let i = 0; i < samples.length; i++) {
    if (moving && i % 16 === 0)
      g = Math.tan((Math.PI * Math.min(glide(frequency, i / samples.length), RATE * 0.45)) / RATE);
    const x = samples[i];
    const a = 1 / (1 + g * (g + k));
    const band = a * (one + g * (x - two));
    const low = two + g * band;
    one = 2 * band - one;
    two = 2 * low - two;
    if (kind === 'low') samples[i] = low;
    else if (kind === 'high') samples[i] = x - k * band - low;
    else if (kind === 'band') samples[i] = k * band;
    else samples[i] = x + gain * k * band;
  }
  return samples;
}

/** Adds `samples` to `target` from second `at`. */
export function add(target: Samples, samples: Samples, at = 0, gain = 1): void {
  const start = Math.round(at * RATE);
  const end = Math.min(samples.length, target.length - start);
  for (let i = Math.max(0, -start); i < end; i++) target[start + i] += samples[i] * gain;
}

/** Rounds off both ends so that nothing clicks. */
export function soften(samples: Samples, start = 0.001, end = 0.01): Samples {
  const head = start * RATE;
  const tail = end * RATE;
  for (let i = 0; i < head && i < samples.length; i++) samples[i] *= i / head;
  for (let i = 0; i < tail && i < samples.length; i++) samples[samples.length - 1 - i] *= i / tail;
  return samples;
}

/**
 * A hall: eight delay lines that feed each other through a mirror (Householder) matrix, each losing its highs a little
 * faster than its lows. `seconds` is the time to fall by 60 dB. Returns the hall alone, without the direct sound.
 */
export function hall(
  [left, right]: readonly Samples[],
  { seconds = 2, damping = 0.35, before = 0.02 } = {},
): Samples[] {
  const width = Math.min(1, 0.25 + seconds / 2);
  const lengths = [1423, 1637, 1871, 2053, 2311, 2593, 2857, 3181].map((length) => Math.round(length * width));
  const lines = lengths.map((length) => new Float32Array(length));
  const keep = lengths.map((length) => 10 ** ((-3 * length) / RATE / seconds));
  const dull = new Float32Array(8);
  const out = new Float32Array(8);
  const wet = [new Float32Array(left.length), new Float32Array(left.length)];
  const sources = [left, right].map((channel) => {
    const input = new Float32Array(channel.length);
    add(input, channel, before);
    filter(input, 'high', 140);
    [241, 337, 557, 769].forEach((length) => blur(input, Math.round(length * width)));
    return input;
  });
  for (let i = 0; i < left.length; i++) {
    let sum = 0;
    for (let n = 0; n < 8; n++) {
      const value = lines[n][i % lengths[n]];
      dull[n] = value + (dull[n] - value) * damping;
      out[n] = dull[n] * keep[n];
      sum += out[n];
    }
    for (let n = 0; n < 8; n++) lines[n][i % lengths[n]] = out[n] - sum / 4 + sources[n % 2][i];
    wet[0][i] = out[0] - out[2] + out[4] - out[6] + 0.3 * (out[1] - out[5]);
    wet[1][i] = out[1] - out[3] + out[5] - out[7] + 0.3 * (out[2] - out[6]);
  }
  return wet;
}

/** An all-pass: spreads a sound over time and leaves its colour alone. */
function blur(samples: Samples, length: number, amount = 0.6): void {
  const line = new Float32Array(length);
  for (let i = 0; i < samples.length; i++) {
    const old = line[i % length];
    const fresh = samples[i] + old * amount;
    line[i % length] = fresh;
    samples[i] = old - fresh * amount;
  }
}

export interface Loudness {
  readonly whole: number;
  readonly peak: number;
}

/** Loudness in LUFS after ITU-R BS.1770: `whole` is gated over the sound, `peak` is its loudest 400 ms. */
export function loudness(channels: readonly Samples[]): Loudness {
  const hop = RATE / 10;
  const power = new Float64Array(Math.max(4, Math.ceil(channels[0].length / hop)));
  for (const channel of channels) {
    const weighted = weigh(channel);
    for (let i = 0; i < weighted.length; i++) power[Math.floor(i / hop)] += weighted[i] ** 2 / (hop * 4);
  }
  const level = (mean: number): number => -0.691 + 10 * Math.log10(mean + 1e-12);
  const mean = (list: readonly number[]): number => list.reduce((sum, value) => sum + value, 0) / (list.length || 1);
  const blocks: number[] = [];
  for (let i = 3; i < power.length; i++) blocks.push(power[i] + power[i - 1] + power[i - 2] + power[i - 3]);
  const heard = blocks.filter((block) => level(block) > -70);
  const gate = level(mean(heard)) - 10;
  return { whole: level(mean(heard.filter((block) => level(block) > gate))), peak: level(Math.max(...blocks)) };
}

/** The ear's weighting: a shelf above 1.7 kHz and a cut below 40 Hz. */
function weigh(channel: Samples): Samples {
  const shelf = Math.tan((Math.PI * 1681.97) / RATE);
  const high = 10 ** (3.99984 / 20);
  const middle = high ** 0.499667;
  const a0 = 1 + shelf / 0.707175 + shelf ** 2;
  const one = biquad(channel, [
    (high + (middle * shelf) / 0.707175 + shelf ** 2) / a0,
    (2 * (shelf ** 2 - high)) / a0,
    (high - (middle * shelf) / 0.707175 + shelf ** 2) / a0,
    (2 * (shelf ** 2 - 1)) / a0,
    (1 - shelf / 0.707175 + shelf ** 2) / a0,
  ]);
  const cut = Math.tan((Math.PI * 38.1355) / RATE);
  const c0 = 1 + cut / 0.500327 + cut ** 2;
  return biquad(one, [1, -2, 1, (2 * (cut ** 2 - 1)) / c0, (1 - cut / 0.500327 + cut ** 2) / c0]);
}

function biquad(samples: Samples, [b0, b1, b2, a1, a2]: readonly number[]): Samples {
  const out = new Float32Array(samples.length);
  let one = 0;
  let two = 0;
  for (let i = 0; i < samples.length; i++) {
    const x = samples[i];
    const y = b0 * x + one;
    one = b1 * x - a1 * y + two;
    two = b2 * x - a2 * y;
    out[i] = y;
  }
  return out;
}

/** Turns loud moments down, softly and ahead of time, so that no sample passes the ceiling. A loop is treated as a ring. */
export function limit(channels: Samples[], ceiling: number): Samples[] {
  const size = 128;
  const count = Math.ceil(channels[0].length / size);
  const need = new Float32Array(count).fill(1);
  for (const channel of channels)
    for (let i = 0; i < channel.length; i++) {
      const block = Math.floor(i / size);
      if (Math.abs(channel[i]) * need[block] > ceiling) need[block] = ceiling / Math.abs(channel[i]);
    }
  const around = (list: Samples, reach: number, join: (near: number[]) => number): Samples =>
    list.map((_, i) => join(Array.from({ length: reach * 2 + 1 }, (__, n) => list[(i + n - reach + count) % count])));
  const lowest = around(need, 7, (near) => Math.min(...near));
  const gain = around(lowest, 6, (near) => near.reduce((sum, value) => sum + value, 0) / near.length);
  for (const channel of channels)
    for (let i = 0; i < channel.length; i++) {
      const place = i / size - 0.5 + count;
      const block = Math.floor(place);
      const from = gain[block % count];
      channel[i] *= from + (gain[(block + 1) % count] - from) * (place - block);
    }
  return channels;
}
