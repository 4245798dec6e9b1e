// Animation in words. A clip is a table of bones; each bone moves by short texts at 30 frames a second:
//   'r 0:0 6:-35 9:80 20:0 | y 0:0 9:4 20:0'   rotate and lift by keys (frame:value)
//   'r ~8@3*2+5'                                swing by 8 round 5, twice a clip, 3 frames late
//   'r >45+10'                                  run evenly by 45, beginning at 10: wheels and rings
// Channels: r rotation (a hanging limb swings forward with +), x, y (up is +), sx, sy (1 is rest).
// A table entry '@slot' changes pictures ('a 0:eyes 50:shut') or opacity ('o 0:1 20:0').

/** What moves in one clip: bones and '@slots' by name, each with its words. */
export type Moves = Readonly<Record<string, string>>;

interface Key {
  readonly time: number;
  /** A number, or the name of a picture, or null for none. */
  readonly value?: number;
  readonly name?: string | null;
  curve?: readonly number[];
}
type Timelines = Record<string, Record<string, readonly Key[]>>;
export interface Animation {
  readonly bones: Timelines;
  readonly slots: Timelines;
}
type Frame = readonly [frame: number, value: number];

const FPS = 30;
const CHANNELS: Readonly<Record<string, string>> = {
  r: 'rotate',
  x: 'translatex',
  y: 'translatey',
  sx: 'scalex',
  sy: 'scaley',
  o: 'alpha',
};
const WAVE = /^~(-?[\d.]+)(?:@(-?[\d.]+))?(?:\*(\d+))?(?:\+(-?[\d.]+))?$/;
const round = (n: number): number => Math.round(n * 10000) / 10000;

function wave(word: string, frames: number, rest: number): Frame[] {
  const found = WAVE.exec(word);
  if (!found) throw new Error(`"${word}" is no swing: write ~size@late*times+middle.`);
  const [size, late, times, middle] = [found[1], found[2] ?? 0, found[3] ?? 1, found[4] ?? rest].map(Number);
  const steps = 8 * times;
  return Array.from({ length: steps + 1 }, (_, i) => {
    const t = (i / steps) * frames;
    return [t, middle + size * Math.sin(((t - late) / frames) * times * 2 * Math.PI)];
  });
}

/** Smooth keys: flat at the turning points, flowing through the others, never past a key's value. */
function slopes(keys: readonly Frame[], loops: boolean): number[] {
  const n = keys.length;
  const rise = (i: number): number => (keys[i + 1][1] - keys[i][1]) / (keys[i + 1][0] - keys[i][0] || 1);
  const closed = loops && Math.abs(keys[0][1] - keys[n - 1][1]) < 0.001;
  return keys.map((_, i) => {
    if ((i === 0 || i === n - 1) && !closed) return 0;
    const before = i === 0 ? rise(n - 2) : rise(i - 1);
    const after = i === n - 1 ? rise(0) : rise(i);
    if (before * after <= 0) return 0;
    return Math.sign(before) * Math.min(Math.abs(before + after) / 2, 3 * Math.abs(before), 3 * Math.abs(after));
  });
}

function timeline(words: readonly string[], frames: number, loops: boolean, rest: number): Key[] {
  if (words[0][0] === '>') {
    const [by, from = 0] = words[0].slice(1).split('+').map(Number);
    return [
      { time: 0, value: from },
      { time: round(frames / FPS), value: from + by },
    ];
  }
  const keys = words[0].startsWith('~')
    ? wave(words[0], frames, rest)
    : words.map((word) => word.split(':').map(Number) as unknown as Frame);
  if (keys.length < 2) return keys.map(([frame, value]) => ({ time: frame / FPS, value }));
  const slope = slopes(keys, loops);
  return keys.map(([frame, value], i) => {
    const key: Key = { time: round(frame / FPS), value: round(value) };
    if (i === keys.length - 1) return key;
    const [nextFrame, nextValue] = keys[i + 1];
    const third = (nextFrame - frame) / 3;
    key.curve = [
      (frame + third) / FPS,
      value + slope[i] * third,
      (nextFrame - third) / FPS,
      nextValue - slope[i + 1] * third,
    ].map(round);
    return key;
  });
}

export function animation(frames: number, moves: Moves, loops: boolean): Animation {
  const result: Animation = { bones: {}, slots: {} };
  for (const [name, text] of Object.entries(moves)) {
    const slot = name.startsWith('@');
    const target: Record<string, readonly Key[]> = {};
    (slot ? result.slots : result.bones)[slot ? name.slice(1) : name] = target;
    for (const part of text.split('|')) {
      const [channel, ...words] = part.trim().split(/\s+/);
      if (channel === 'a') {
        target.attachment = words
          .map((word) => word.split(':'))
          .map(([frame, picture]) => ({ time: round(Number(frame) / FPS), name: picture || null }));
      } else {
        target[CHANNELS[channel]] = timeline(words, frames, loops, channel[0] === 's' ? 1 : 0);
      }
    }
  }
  return result;
}
