/**
 * The notation. Everything is written as in C major or A minor; `key` moves it up by semitones.
 *
 *   c d e'  f#,  bb   notes of the instrument's own octave; ' and , lie an octave higher and lower
 *   -                 goes on            .    rest            =  a bar of rest    %  the last bar again    |  bar line
 *   (c d e)           shares one step    c+e  both            *    the whole chord, close together
 *   0 1 2 ...         notes of the chord, counted up from its bass        x X    a beat, a strong beat (drums are tuned to a)
 *   p: mf: f<ff:      how loud, or from how loud to how loud, at the head of a part
 *
 * A part shorter than its section repeats. `strings.low` is a second part for the strings.
 */
import { chance } from './dsp';
import { INSTRUMENTS } from './instruments';

/** Chords, one a bar, and a line for each part. */
export interface Section {
  readonly chords: string;
  readonly [part: string]: string;
}
export interface Piece {
  readonly tempo: number;
  /** Steps and beats a bar. */
  readonly grid?: number;
  readonly beats?: number;
  readonly key?: number;
  /** Seconds that the hall rings. */
  readonly hall: number;
  /** The sections in the order in which they are played. */
  readonly form: string;
  /** How far each part stays behind the melody, in decibels. */
  readonly mix: Readonly<Record<string, number>>;
  readonly sections: Record<string, Section>;
  /** A sting instead of a loop. */
  readonly once?: boolean;
}

/** One note: when, how long, how high, how strong. */
export interface Note {
  readonly at: number;
  readonly seconds: number;
  readonly midi: number;
  readonly force: number;
}

/** What a part does, in steps from its beginning. */
interface Event {
  readonly step: number;
  steps: number;
  readonly sign: string;
}

type Table<Value> = Readonly<Record<string, Value>>;

const STEPS: Table<number> = { c: 0, d: 2, e: 4, f: 5, g: 7, a: 9, b: 11 };
const CHORDS: Table<readonly number[]> = {
  '': [0, 4, 7],
  m: [0, 3, 7],
  7: [0, 4, 7, 10],
  m7: [0, 3, 7, 10],
  maj7: [0, 4, 7, 11],
  dim: [0, 3, 6],
  sus: [0, 5, 7],
  add9: [0, 2, 4, 7],
};
const FORCE: Table<number> = { pp: 0.28, p: 0.4, mp: 0.52, mf: 0.65, f: 0.8, ff: 0.95 };

const SIGNS: Table<number> = { '#': 1, b: -1, "'": 12, ',': -12 };

export const pitch = (name: string): number =>
  [...name].reduce((sum, sign, index) => sum + (index ? SIGNS : STEPS)[sign], 0);

/** "F#m7/A" as the classes of its notes, bass first. */
export function chord(name: string): number[] {
  const [, root, kind, bass] = /^([A-G][#b]?)([^/]*)(?:\/(.+))?$/.exec(name) ?? [];
  if (!root) throw new Error(`"${name}" is no chord.`);
  const notes = CHORDS[kind].map((step) => (pitch(root.toLowerCase()) + step + 12) % 12);
  const lowest = bass ? (pitch(bass.toLowerCase()) + 12) % 12 : notes[0];
  return [lowest, ...notes.filter((note) => note !== lowest)];
}

/** The events of a part, with brackets resolved. */
function read(text: string, grid: number): { readonly events: readonly Event[]; readonly steps: number } {
  const events: Event[] = [];
  let step = 0;
  const bars = text.replaceAll('=', '. '.repeat(grid)).split('|');
  bars.forEach((bar, index) => {
    if (bar.trim() === '%') bars[index] = bars[index - 1];
  });
  for (const [, group, sign] of bars.join(' ').matchAll(/\(([^)]*)\)|([^\s|()]+)/g)) {
    const signs = group === undefined ? [sign] : group.trim().split(/\s+/);
    signs.forEach((each, index) => {
      const last = events.at(-1);
      if (each === '-' && last) last.steps += 1 / signs.length;
      else events.push({ step: step + index / signs.length, steps: 1 / signs.length, sign: each });
    });
    step++;
  }
  return { events: events.filter((event) => event.sign !== '.' && event.sign !== '-'), steps: step };
}

/** All notes of a piece by part. */
export function perform(piece: Piece): {
  readonly seconds: number;
  readonly parts: Readonly<Record<string, readonly Note[]>>;
} {
  const { tempo, grid = 8, beats = 4, key = 0, sections } = piece;
  const step = (60 / tempo) * (beats / grid);
  const random = chance(JSON.stringify(piece).length);
  const parts: Record<string, Note[]> = {};
  let bar = 0;
  for (const name of piece.form.split(' ')) {
    const { chords, ...lines } = sections[name];
    const harmony = chords
      .split(/[\s|]+/)
      .filter(Boolean)
      .map((names) => names.split(',').map(chord));
    const total = harmony.length * grid;
    for (const [part, line] of Object.entries(lines)) {
      const { octave } = INSTRUMENTS[part.split('.')[0]];
      const [, from = 'mf', to = from, text = ''] = /^(?:(\w+)(?:<(\w+))?:)?(.*)$/s.exec(line) ?? [];
      const { events, steps } = read(text, grid);
      if (steps % grid || total % steps) throw new Error(`${name}.${part}: ${steps} steps do not fill ${total}`);
      for (let start = 0; start < total; start += steps)
        for (const event of events) {
          const place = start + event.step;
          const bars = harmony[Math.floor(place / grid)];
          const now = bars[Math.floor(((place % grid) / grid) * bars.length)];
          const loud = FORCE[from] + (FORCE[to] - FORCE[from]) * (place / total);
          const onBeat = place % grid === 0 ? 1.06 : place % (grid / beats) === 0 ? 1 : 0.92;
          const phrase = 0.94 + 0.09 * Math.sin((Math.PI * (place % (4 * grid))) / (4 * grid));
          const strong = event.sign === 'X' ? 1.25 : 1;
          const late = (random() + random() - 1) * 0.009;
          for (const note of notes(event.sign, now, octave))
            (parts[part] ??= []).push({
              at: (bar * grid + place) * step + late + random() * 0.004,
              seconds: event.steps * step * 0.97,
              midi: note + key,
              force: Math.min(1, loud * onBeat * phrase * strong * (0.95 + random() * 0.1)),
            });
        }
    }
    bar += harmony.length;
  }
  return { seconds: bar * grid * step, parts };
}

function notes(sign: string, now: readonly number[], octave: number): number[] {
  const c = 12 * (octave + 1);
  const above = (note: number, floor: number): number => floor + ((((note - floor) % 12) + 12) % 12);
  if (/^x$/i.test(sign)) return [c - 3];
  if (sign === '*') return now.map((note) => above(note, c - 5));
  if (/^\d/.test(sign)) {
    const bass = above(now[0], c - 5);
    const rising = now.map((note) => above(note, bass)).sort((a, b) => a - b);
    return sign
      .split('+')
      .map(Number)
      .map((index) => rising[index % rising.length] + 12 * Math.floor(index / rising.length));
  }
  return sign.split('+').map((name) => c + pitch(name));
}
