/**
 * All effects, each a few layers over each other. A layer is [when, what it is made of, how it moves]; frequencies that are
 * lists glide. `loud` is in decibels against the loudest effects: what is heard often is softer. `size` is the room in seconds.
 */
import {
  add,
  type Chance,
  type Filter,
  filter,
  type Glide,
  glide,
  hertz,
  noise,
  RATE,
  type Samples,
  silence,
} from './dsp';
import { INSTRUMENTS } from './instruments';
import { pitch } from './score';

/** When it sounds, what, and where between left (-1) and right (1). */
export type Layer = (random: Chance) => readonly [at: number, sound: Samples, seat?: number];
/**
 * A recipe and not yet audio: each layer is a function, and nothing is computed until it is called
 * with a source of chance. Building the tables is therefore cheap, and a wrong instrument name
 * shows up when the effect is rendered, not when it is declared.
 */
export interface Sound {
  readonly layers: readonly Layer[];
  readonly loud?: number;
  readonly size?: number;
  /** How much of the room is heard. */
  readonly room?: number;
  /** Length in seconds, of what repeats. */
  readonly exact?: number;
}
/**
 * For the two tables whose names still lack their folder; the loops at the end of the file put
 * `npc/` or `skill/` in front.
 */
type Sounds = Readonly<Record<string, Sound>>;

/**
 * All fields may be left out; `shape` holds the defaults, and `cry` lays some of its own over
 * them.
 */
interface Shape {
  readonly attack?: number;
  readonly bend?: number;
  /**
   * Multiplied in after `drive`, so a driven sound stays within `force` however dense it gets.
   */
  readonly force?: number;
  readonly drive?: number;
}
/**
 * Handed whole to `shape`, which picks out the fields it knows and ignores the rest.
 */
interface How extends Shape {
  readonly seat?: number;
}

/** Swells for `attack` seconds and dies away, the faster the greater `bend`; `drive` makes it rough and dense. */
function shape(samples: Samples, { attack = 0.003, bend = 2, force = 1, drive = 0 }: Shape): Samples {
  return samples.map((x, i) => {
    // The fall runs over the whole length from the first sample on, not from the end of the
    // attack. With attack 0.1 and bend 2, a sound of 0.5 s reaches only (1 - 0.2) ** 2 = 0.64 at
    // its top. `attack` must be above 0, as the first sample would otherwise be 0 / 0.
    const level = Math.min(1, i / RATE / attack) * (1 - i / samples.length) ** bend;
    // The level sits inside the tanh, so the roughness fades along with the sound. Quiet parts are
    // lifted most: with drive 3 a value of 0.05 becomes 0.149, while 0.5 becomes 0.905. Drive 0
    // needs its own branch, because tanh(0) would silence everything.
    return force * (drive ? Math.tanh(x * level * drive) : x * level);
  });
}

/** Noise through a narrow (great `q`) or wide window: wind, sand, breath, dust. */
const air =
  (at: number, seconds: number, hz: Glide, how: How & { readonly kind?: Filter; readonly q?: number } = {}): Layer =>
  (random) => {
    // Filtered first and shaped afterwards, so that the envelope has the last word and the sound
    // starts and ends at zero whatever the filter does.
    const sound = filter(noise(seconds, random), how.kind ?? 'band', hz, how.q ?? 1);
    return [at, shape(sound, how), how.seat];
  };

/** A pure tone. `bell` [ratio, depth] lets a second one shake it: glassy, metallic or, at low ratios, growling. */
const tone =
  (at: number, seconds: number, hz: Glide, how: How & { readonly bell?: readonly number[] } = {}): Layer =>
  () => {
    // Depth 0 switches the second tone off and leaves a plain sine.
    const [ratio, depth] = how.bell ?? [1, 0];
    let phase = 0;
    const sound = silence(seconds).map((_, i, { length }) => {
      // The phase is summed sample by sample because the frequency may glide; multiplying the
      // current frequency by the time would make the pitch run wrong as soon as it moves.
      phase += (6.28318 * glide(hz, i / length)) / RATE;
      // The second tone bends the phase of the first, and its depth falls with the square of the
      // time left, so a note begins bright and ends nearly pure. With bell [1.47, 1.2] on 2310 Hz
      // the second runs at about 3396 Hz, and halfway through its depth is down to 0.3.
      return 0.7 * Math.sin(phase + depth * (1 - i / length) ** 2 * Math.sin(phase * ratio));
    });
    return [at, shape(sound, how), how.seat];
  };

/** Instruments: notes one after the other, `step` seconds apart. */
const play =
  (at: number, instrument: string, notes: string, step = 0.08, force = 0.7, length = 0.25): Layer =>
  (random) => {
    // Renamed to `note`, since `play` is the function around it. A name that INSTRUMENTS lacks
    // throws here.
    const { play: note, octave } = INSTRUMENTS[instrument];
    // Names are parted by exactly one space: '.' is a rest and '+' joins notes struck together. A
    // doubled space would yield an empty name and take up a step of its own.
    const names = notes.split(' ');
    // Two seconds more than the notes need by themselves, because plucked and struck notes ring on
    // past `length`. Two notes at step 0.05 with length 0.25 get 2.35 s.
    const sound = silence(names.length * step + length + 2);
    names.forEach((name, index) => {
      // A rest adds nothing but still counts in `index`, so what follows keeps its place: in
      // "eb'+a . d'+ab" with step 0.065 the second chord falls at 0.13 s.
      if (name === '.') return;
      // Each note of a chord draws its own strength, 0.93 to 1.03 of `force`, and comes up to 4 ms
      // late, so that chords do not land as one rigid block. 12 * (octave + 1) is the MIDI number
      // of the octave's c, 60 for octave 4, and `pitch` counts from there.
      for (const each of name.split('+'))
        add(
          sound,
          note(hertz(12 * (octave + 1) + pitch(each)), length, force * (0.93 + random() * 0.1), random),
          index * step + random() * 0.004,
        );
    });
    return [at, sound];
  };

/** The next lower note of c d e g a, so that a shower of sparks never sounds wrong over the music. */
const tuned = (hz: number): number => {
  // MIDI number of the semitone at or below `hz`; rounding down keeps the result from ever lying
  // above what was asked for.
  const midi = Math.floor(69 + 12 * Math.log2(hz / 440));
  // The table holds, for each of the twelve semitones from c, how many to go down to reach the
  // scale. 2050 Hz gives 95, a b, which goes down by 2 to 93, the a at 1760 Hz. Frequencies must
  // lie above about 8.2 Hz, since a negative number would find no entry.
  return hertz(midi - [0, 1, 0, 1, 0, 1, 2, 0, 1, 0, 1, 2][midi % 12]);
};

/** Many small knocks: splinters, gravel, coins, and with `sing` sparks that keep to a scale. */
const crumbs =
  (
    at: number,
    seconds: number,
    count: number,
    hz: Glide,
    { ring = 0.03, force = 0.5, bend = 1, sing = false } = {},
  ): Layer =>
  (random) => {
    // The last knock can start as late as `seconds` and last 1.5 times `ring`, so twice `ring` is
    // enough room for its end.
    const sound = silence(seconds + ring * 2);
    // `count` need not be whole, as callers may work it out from a length; a fraction gives one
    // knock more.
    for (let i = 0; i < count; i++) {
      // Greater `bend` crowds the knocks towards the start: with bend 1 half of them fall in the
      // first quarter, with bend 0 they are spread evenly. `bend` has to stay above -1.
      const when = seconds * random() ** (1 + bend);
      // Here `hz` is a range to draw from and not a movement in time: each knock takes a random
      // place along the glide, so early and late knocks are equally likely to be high.
      const high = sing ? tuned(glide(hz, random())) : glide(hz, random());
      // Each knock lasts between half and one and a half times `ring`. The ramp over its first 20
      // samples takes the click off the start, and the cubic fall brings it to rest at its end.
      const knock = silence(ring * (0.5 + random())).map(
        (_, n, { length }) => Math.sin((6.28318 * high * n) / RATE) * (1 - n / length) ** 3 * Math.min(1, n / 20),
      );
      // Strength varies from 0.3 to 1 by chance and also sinks with time, down to 0.4 of itself
      // for a knock at the very end, so that a shower thins out. `seconds` must not be 0.
      add(sound, knock, when, force * (0.3 + 0.7 * random()) * (1 - (0.6 * when) / seconds));
    }
    return [at, sound];
  };

/** A throat and a mouth: `hz` is the voice, `mouth` the resonances as they move, `rough` [times a second, how much]. */
interface Throat extends How {
  /**
   * With a second number of 0 the voice is smooth; with 1 it is cut to silence at each trough of
   * the growl.
   */
  readonly rough?: readonly number[];
  /**
   * Measured against a voice pulse of height 1, so values above 1 let the noise drown the voice
   * and give a hiss or whisper.
   */
  readonly breath?: number;
}
/**
 * Works in two stages: first the bare buzz of the throat, sample by sample, then one band filter
 * for each resonance of the mouth, all fed with the same buzz and summed. Pitch and vowel can thus
 * move independently. The envelope and its drive come last, over the sum.
 */
const cry =
  (
    at: number,
    seconds: number,
    hz: Glide,
    mouth: readonly Glide[],
    { rough: [rate, much] = [30, 0], breath = 0.1, ...how }: Throat = {},
  ): Layer =>
  (random) => {
    // Counted in whole periods and not in radians as in `tone`, so the part after the decimal
    // point is the place within a period.
    let phase = 0;
    let wander = 0;
    const throat = silence(seconds).map((_, i, { length }) => {
      // A random walk on a leash: each sample pushes it by up to 0.002 and takes back 0.2 per cent
      // of where it stands. It hovers around 0, mostly within a few per cent, and keeps the pitch
      // from sounding mechanical.
      wander += (random() - 0.5) * 0.004 - wander * 0.002;
      phase += (glide(hz, i / length) * (1 + wander)) / RATE;
      const place = phase % 1;
      // The throat is open for 65 per cent of each period, a smooth hump that peaks at place
      // 0.325, and shut for the rest. The abrupt rest is what gives the overtones that the mouth
      // then picks from.
      const pulse = place < 0.65 ? Math.sin((Math.PI * place) / 0.65) ** 2 : 0;
      // Swings between 1 - `much` and 1, so 0.6 dips to 0.4 and never turns the sound over. Adding
      // `wander` to the phase makes the growl stumble together with the pitch.
      const growl = 1 - much * (0.5 + 0.5 * Math.sin((6.28318 * rate * i) / RATE + 9 * wander));
      // 0.32 is close to the average of the pulse, 0.65 / 2, and takes out the steady offset that
      // the growl would otherwise turn into a thump of its own.
      return (pulse - 0.32 + breath * (random() * 2 - 1)) * growl;
    });
    const sound = silence(seconds);
    // Each resonance needs its own copy of the throat: `filter` changes the samples it is given,
    // and without `slice` the second would hear only what the first let through. The order of the
    // rows counts, since later ones are narrower and softer: q 4, 5, 6 and gain 1.6, 1.07, 0.8.
    mouth.forEach((resonance, index) =>
      add(sound, filter(throat.slice(), 'band', resonance, 4 + index), 0, 1.6 / (1 + index * 0.5)),
    );
    // `how` is spread last, so what the caller gives wins over these defaults.
    return [at, shape(sound, { attack: 0.03, bend: 0.7, drive: 2, ...how })];
  };

/**
 * The pitch drops from 150 to 34 Hz, and the strong drive adds overtones to a bass that would
 * otherwise be a bare sine.
 */
const boom = (at: number, seconds: number, force = 1): Layer =>
  tone(at, seconds, [150, 62, 42, 34], { bell: [4.3, 2.5], bend: 1.6, drive: 3, force });
/**
 * The attack is a share of the length, so short and long swishes keep the same form: 0.2 s swells
 * for 0.09 s.
 */
const swish = (at: number, seconds: number, hz: Glide, force = 0.6): Layer =>
  air(at, seconds, hz, { q: 1.6, attack: seconds * 0.45, bend: 1.3, force });
/**
 * Begins an octave above `hz` and sinks to 0.8 of it, 300 to 150 to 120 Hz for 150, and lasts 0.16
 * s whatever the pitch.
 */
const thud = (at: number, hz: number, force = 1): Layer =>
  tone(at, 0.16, [hz * 2, hz, hz * 0.8], { bell: [3.7, 3], bend: 2, drive: 2, force });
/**
 * Spread almost evenly over 0.9 s and bound to the scale of `tuned`, so it can be laid over chords
 * made of those notes.
 */
const sparkle = (at: number, force = 0.35): Layer =>
  crumbs(at, 0.9, 26, [2050, 6300], { ring: 0.2, force, bend: 0.3, sing: true });
/**
 * Chooses the share of the room from its size: above 1 second 0.3, otherwise 0.14, so a size of
 * exactly 1 still counts as small. Where that does not suit, spread the result and override
 * fields, as the footsteps do.
 */
const effect = (loud: number, size: number, ...layers: readonly Layer[]): Sound => ({
  loud,
  size,
  room: size > 1 ? 0.3 : 0.14,
  layers,
});

/**
 * A key is also the path of the file: `hand.ts` looks the effect up by it and writes to the same
 * name with .mp3 added, so renaming a key moves the sound. The table stays writable because the
 * loops at the end add to it. The footsteps in `common/jiaobu` repeat: the steps fall at 0.01 and
 * 0.275 s, 0.265 apart, which is half of `exact` 0.53, so the walk stays even across the seam.
 * Changing one of these numbers means changing the others.
 */
export const EFFECTS: Record<string, Sound> = {
  // Interface
  'common/click2': effect(-7, 0.3, play(0, 'marimba', "g'", 0, 0.6, 0.1), air(0, 0.02, 3800, { force: 0.3 })),
  'common/openUI': effect(
    -6,
    0.5,
    swish(0, 0.2, [700, 2600], 0.35),
    play(0.03, 'marimba', "c' g'", 0.06, 0.6),
    play(0.09, 'glockenspiel', 'g', 0, 0.25),
  ),
  'common/closeUI': effect(-7, 0.5, swish(0, 0.18, [2400, 600], 0.35), play(0.02, 'marimba', "g' c'", 0.06, 0.55)),
  'ui/tab': effect(-9, 0.3, play(0, 'woodblock', 'c', 0, 0.5), play(0.005, 'marimba', "c'", 0, 0.5)),
  'ui/error': effect(
    -6,
    0.4,
    play(0, 'marimba', "eb'+a . d'+ab", 0.065, 0.8),
    play(0, 'clarinet', "eb' . d'", 0.065, 0.5, 0.08),
  ),
  'common/task': effect(
    -4,
    1.2,
    play(0, 'celesta', 'g, c d e . g', 0.09, 0.7),
    play(0, 'harp', "c+e . . . g+c'", 0.1, 0.6),
  ),
  'common/dianliang': effect(
    -4,
    1.2,
    swish(0, 0.35, [500, 5000], 0.3),
    play(0.22, 'celesta', "c'+e'+g'", 0, 0.7),
    play(0.22, 'glockenspiel', "c'", 0, 0.5),
    sparkle(0.25),
  ),
  'common/choose2': effect(
    -5,
    0.5,
    swish(0, 0.13, [1500, 4200], 0.6),
    thud(0.1, 210, 0.4),
    play(0.1, 'celesta', "e'", 0, 0.6),
  ),
  'common/choose3': effect(
    -5,
    0.5,
    swish(0, 0.13, [1500, 4200], 0.6),
    thud(0.1, 210, 0.4),
    play(0.1, 'celesta', "g' c''", 0.06, 0.6),
  ),
  // Gains
  'ui/pickup': effect(-6, 0.5, play(0, 'marimba', "g' c''", 0.05, 0.7), play(0.05, 'glockenspiel', 'c', 0, 0.35)),
  'ui/coins': effect(
    -5,
    0.5,
    crumbs(0, 0.35, 11, [3100, 6300], { ring: 0.2, force: 0.6 }),
    crumbs(0, 0.3, 9, [5200, 9100], { ring: 0.1, force: 0.4 }),
  ),
  'ui/chest': effect(
    -2,
    1,
    thud(0, 130, 0.7),
    air(0.02, 0.3, [420, 900, 650], { q: 14, attack: 0.08, bend: 0.8, force: 1.2 }),
    thud(0.34, 95, 0.6),
    play(0.4, 'harp', "c e g c' e' g'", 0.045, 0.7),
    sparkle(0.5),
  ),
  'common/huodeziyuan': effect(
    -5,
    0.8,
    play(0, 'celesta', "e' g' c''", 0.055, 0.7),
    crumbs(0.05, 0.3, 8, [3300, 6100], { ring: 0.15, force: 0.25 }),
  ),
  'common/huodejaingli': effect(
    -3,
    1.2,
    play(0, 'harp', "c e g c' e'", 0.05, 0.8),
    play(0.25, 'celesta', "c'+e'+g'", 0, 0.8),
    sparkle(0.25),
  ),
  'common/huodekapian': effect(
    -4,
    0.9,
    swish(0, 0.12, [1400, 4000]),
    swish(0.09, 0.12, [1600, 4400]),
    swish(0.18, 0.12, [1800, 5000]),
    play(0.28, 'celesta', "g+c'+e'", 0, 0.8),
    sparkle(0.3, 0.25),
  ),
  'common/huodekapai': effect(
    0,
    2,
    swish(0, 0.7, [300, 6000], 0.5),
    play(0.1, 'harp', "g, c d e g c' d' e'", 0.07, 0.7),
    play(0.68, 'horn', 'c+e+g', 0, 0.8, 0.9),
    play(0.68, 'glockenspiel', "c g c'", 0.07, 0.6),
    play(0.68, 'cymbal', 'c', 0, 0.5),
    sparkle(0.75),
  ),
  'ui/draw': effect(
    0,
    2,
    tone(0, 0.8, [180, 720], { attack: 0.6, bend: 0.3, bell: [1.5, 1.5], force: 0.3 }),
    swish(0, 0.85, [400, 8000], 0.5),
    boom(0.8, 0.5, 0.6),
    play(0.8, 'celesta', "c+e+g+c' . e' g' c''", 0.06, 0.9),
    play(0.8, 'strings', "c+g+e'", 0, 0.7, 0.8),
    sparkle(0.85, 0.5),
  ),
  'ui/gongxihuode': effect(
    -1,
    1.6,
    play(0, 'trumpet', 'g, c d e . g', 0.085, 0.75, 0.16),
    play(0.425, 'horn', 'c+e', 0, 0.75, 0.6),
    play(0, 'harp', "g, c d e . g c' e'", 0.085, 0.8),
    play(0.425, 'glockenspiel', "g c' e'", 0.06, 0.5),
    sparkle(0.45),
  ),
  'common/levelUP': effect(
    0,
    2,
    swish(0, 0.5, [400, 5000], 0.35),
    play(0, 'trumpet', 'g, . c d e . g', 0.09, 0.85, 0.2),
    play(0.54, 'trumpet', "c+e+c'", 0, 0.8, 0.9),
    play(0.54, 'strings', "c+g+e'", 0, 0.8, 1),
    play(0.54, 'timpani', 'c', 0, 0.9),
    play(0.54, 'cymbal', 'c', 0, 0.7),
    play(0.6, 'glockenspiel', "c e g c'", 0.07, 0.6),
    sparkle(0.7),
  ),
  'common/open': effect(
    -1,
    2,
    play(0, 'harp', "c d e g c' d' e' g'", 0.05, 0.7),
    play(0.42, 'celesta', "c'+e'+g'", 0, 0.9),
    play(0.42, 'voices', "c+g+e'", 0, 0.8, 0.8),
    sparkle(0.45),
  ),
  'common/jianzaochenggong': effect(
    -1,
    1.2,
    ...[0, 0.2, 0.4].flatMap((at) => [thud(at, 240, 0.8), play(at, 'woodblock', 'c', 0, 0.9)]),
    play(0.62, 'horn', 'c+e+g', 0, 0.8, 0.5),
    play(0.62, 'harp', "c e g c'", 0.05, 0.8),
    play(0.65, 'glockenspiel', 'c g', 0.08, 0.5),
  ),
  // World
  'common/jiaobu': {
    ...effect(
      -10,
      0.3,
      ...[0.01, 0.275].flatMap((at, side) => [
        thud(at, 92 + side * 9, 0.7),
        air(at, 0.07, [1500, 800], { force: 2 }),
        crumbs(at + 0.015, 0.06, 7, [1800, 4200], { ring: 0.01, force: 0.6 }),
      ]),
    ),
    exact: 0.53,
    room: 0,
  },
  'common/Chop_wood': effect(
    -3,
    0.5,
    thud(0, 170),
    play(0, 'woodblock', 'f,', 0, 1),
    air(0, 0.05, 2400, { force: 0.9 }),
    crumbs(0.03, 0.25, 14, [700, 2600], { ring: 0.025, force: 0.5 }),
  ),
  'common/mining': effect(
    -3,
    0.7,
    thud(0, 220, 0.6),
    tone(0, 0.45, 2310, { bell: [1.47, 1.2], bend: 4, force: 0.5 }),
    air(0, 0.04, 4200, { force: 0.8 }),
    crumbs(0.05, 0.35, 18, [500, 1900], { ring: 0.02, force: 0.6 }),
  ),
  'common/kaimen': effect(
    -1,
    1.6,
    thud(0, 120),
    tone(0.02, 0.1, 1150, { bell: [1.7, 2], force: 0.3 }),
    air(0.15, 1.2, [95, 160, 120], { q: 2, attack: 0.2, bend: 0.5, force: 1.6 }),
    air(0.15, 1.15, [620, 1100, 800], { q: 3, attack: 0.2, bend: 0.5, force: 1.3 }),
    cry(
      0.2,
      0.9,
      [70, 95, 82],
      [
        [600, 850, 700],
        [1500, 1900],
      ],
      { rough: [23, 0.8], breath: 0.02, force: 0.3 },
    ),
    boom(1.3, 0.4, 0.7),
  ),
  'common/guanmen': effect(
    -1,
    1.6,
    air(0, 0.7, [160, 100], { q: 2, attack: 0.2, bend: 0.3, force: 1.3 }),
    air(0, 0.68, [1000, 600], { q: 3, attack: 0.2, bend: 0.3, force: 1 }),
    boom(0.68, 0.7),
    air(0.68, 0.3, [1700, 450], { force: 2.6 }),
    tone(0.85, 0.12, 980, { bell: [1.7, 2], force: 0.25 }),
  ),
  'common/chuansong': effect(
    0,
    2,
    tone(0, 0.9, [220, 1760], { attack: 0.5, bend: 0.5, bell: [2, 2.5], force: 0.35 }),
    swish(0, 0.95, [300, 7000], 0.8),
    boom(0.85, 0.6, 0.7),
    play(0.85, 'celesta', "e'+b'", 0, 0.6),
    sparkle(0.85, 0.5),
  ),
  'common/qusanmiwu': effect(
    -2,
    2.4,
    swish(0, 1.6, [350, 1800, 900], 1),
    swish(0.4, 1.4, [900, 4200], 0.5),
    play(0.5, 'harp', "c d e g a c' d' e' g'", 0.07, 0.55),
    play(1.15, 'celesta', "c''", 0, 0.5),
  ),
};

/**
 * Resonances for the `mouth` of `cry`, one row each, lowest first. Reading along a row follows the
 * mouth through the cry, here opening and partly closing again.
 */
const SMALL = [
  [900, 1500, 1100],
  [2600, 3400, 2500],
];
/**
 * Lower than SMALL throughout its first two rows, which makes the throat seem bigger even at the
 * same voice pitch.
 */
const MIDDLE = [
  [420, 800, 500],
  [1150, 1700, 1100],
  [2600, 2400],
];
/**
 * Lower again in each row than MIDDLE; the voice on top of it is set by each cry on its own.
 */
const LARGE = [
  [260, 560, 330],
  [800, 1150, 700],
  [2100, 1900],
];
/**
 * The dying cries end lower than they began, for instance 120 down to 42 Hz for the large one. The
 * boss has two throats at once, the upper starting an octave higher, 104 over 52 Hz, and softer,
 * so that they fuse into one voice. Where a boom or thud follows a death, it lands before the cry
 * has quite faded.
 */
const CRIES: Sounds = {
  small: effect(-5, 0.5, cry(0, 0.16, [520, 860, 700], SMALL), cry(0.17, 0.2, [640, 980, 560], SMALL)),
  small_die: effect(-4, 0.6, cry(0, 0.5, [900, 1050, 620, 330], SMALL), air(0.35, 0.2, [900, 300], { force: 0.3 })),
  middle: effect(-3, 0.7, cry(0, 0.5, [150, 235, 205, 140], MIDDLE, { rough: [48, 0.6], breath: 0.25 })),
  middle_die: effect(
    -3,
    0.8,
    cry(0, 0.85, [260, 290, 180, 95], MIDDLE, { rough: [36, 0.6], breath: 0.3 }),
    thud(0.75, 90, 0.6),
  ),
  large: effect(
    -1,
    1.2,
    cry(0, 1, [72, 112, 100, 64], LARGE, { rough: [29, 0.7], breath: 0.5, drive: 3 }),
    air(0, 0.9, [300, 700, 250], { attack: 0.15, force: 0.35 }),
  ),
  large_die: effect(
    -1,
    1.4,
    cry(0, 1.4, [120, 105, 70, 42], LARGE, { rough: [24, 0.7], breath: 0.5, drive: 3 }),
    boom(1.2, 0.6, 0.9),
    crumbs(1.25, 0.5, 20, [300, 1200], { force: 0.4 }),
  ),
  boss: effect(
    0,
    2.6,
    cry(0, 1.9, [52, 84, 92, 70, 44], LARGE, { rough: [21, 0.75], breath: 0.6, drive: 4, attack: 0.12 }),
    cry(0.05, 1.8, [104, 170, 182, 90], MIDDLE, { rough: [33, 0.7], breath: 0.4, force: 0.4, attack: 0.15 }),
    boom(0, 1.2, 0.5),
  ),
  boss_die: effect(
    0,
    3,
    cry(0, 2.2, [110, 130, 90, 58, 30], LARGE, { rough: [18, 0.8], breath: 0.6, drive: 4 }),
    boom(1.7, 1.1),
    air(1.7, 1.1, [1800, 120], { kind: 'low', force: 0.8 }),
    crumbs(1.8, 0.9, 40, [250, 1500], { force: 0.5 }),
  ),
};

/**
 * Returns several layers to be spread into `effect`. The number of crackles follows the length, 60
 * a second, so 0.6 s gets 36 and 0.8 s gets 48, and the fire is equally dense in both.
 */
const fire = (at: number, seconds: number, force = 1): Layer[] => [
  air(at, seconds, [500, 1500, 420], { q: 0.8, attack: seconds * 0.2, bend: 1.4, force }),
  crumbs(at, seconds, seconds * 60, [1200, 5000], { ring: 0.006, force: 0.7 * force, bend: 0.2 }),
];
/**
 * The splinters do not `sing`, and the ratio 1.41 puts the overtones of the tone off any harmonic
 * series, which makes it glassy and not musical.
 */
const ice = (at: number, force = 1): Layer[] => [
  crumbs(at, 0.4, 34, [2200, 8200], { ring: 0.09, force: 0.6 * force }),
  tone(at, 0.35, 3130, { bell: [1.41, 1.6], bend: 4, force: 0.35 * force }),
];
/**
 * The attack of 0.002 replaces the 0.03 that `cry` would use; with the slower one the crack would
 * come after the hiss. Breath 1.2 makes the voice more noise than tone.
 */
const bolt = (at: number, force = 1): Layer[] => [
  air(at, 0.5, [7500, 900], { q: 0.5, bend: 4, drive: 4, force }),
  cry(
    at,
    0.3,
    [95, 60],
    [
      [1800, 900],
      [3900, 2600],
    ],
    { rough: [61, 0.9], breath: 1.2, force: 0.8 * force, attack: 0.002 },
  ),
];
/**
 * Ratio 1.06 sets the second tone just beside the first, 7.8 Hz off at 130 Hz, and the two grind
 * slowly against each other. Both layers swell for a good part of `seconds`, so a stretched gloom
 * also comes in more slowly.
 */
const gloom = (at: number, seconds: number, force = 1): Layer[] => [
  tone(at, seconds, [130, 65], { bell: [1.06, 4], attack: seconds * 0.3, bend: 1.2, force: 0.7 * force }),
  cry(
    at,
    seconds,
    [98, 73],
    [
      [700, 420],
      [1500, 900],
    ],
    { breath: 1.4, rough: [13, 0.5], attack: seconds * 0.4, force: 1.1 * force },
  ),
];
/**
 * The names ending in `_hit` all have a thud or boom within the first 0.03 s, while their plain
 * counterparts have none; keep that difference, as it separates sending off from striking. The
 * five drops of poison climb, from 240 to 620 Hz in the first to 388 to 980 in the last.
 */
const SKILLS: Sounds = {
  swing: effect(-5, 0.4, swish(0, 0.2, [900, 3200, 1300], 1)),
  swing_heavy: effect(-4, 0.5, swish(0, 0.34, [300, 1500, 450], 1.2), swish(0.05, 0.26, [900, 2600, 1000], 0.4)),
  thrust: effect(
    -5,
    0.4,
    swish(0, 0.13, [1800, 4800], 1),
    tone(0.02, 0.2, 3300, { bell: [1.3, 0.6], bend: 4, force: 0.1 }),
  ),
  hit: effect(-3, 0.4, thud(0, 150), air(0, 0.1, [2600, 800], { force: 2.4 })),
  hit_heavy: effect(
    -1,
    0.6,
    thud(0, 85, 1.1),
    boom(0, 0.3, 0.6),
    air(0, 0.18, [2100, 500], { force: 2.6 }),
    crumbs(0.03, 0.15, 9, [500, 1800], { force: 0.6 }),
  ),
  hit_metal: effect(
    -3,
    0.7,
    thud(0, 190, 0.5),
    tone(0, 0.5, 1870, { bell: [1.62, 1.8], bend: 3.5, force: 0.4 }),
    tone(0, 0.4, 2790, { bell: [2.41, 1], bend: 4, force: 0.25 }),
    air(0, 0.03, 5200, { force: 0.7 }),
  ),
  crit: effect(
    0,
    0.8,
    thud(0, 105, 1.2),
    air(0, 0.2, [5200, 500], { drive: 2, force: 0.9 }),
    tone(0.01, 0.5, 2350, { bell: [1.5, 1.4], bend: 3, force: 0.3 }),
    boom(0, 0.35, 0.7),
  ),
  arrow: effect(-4, 0.4, play(0, 'pizzicato', 'a', 0, 0.9), swish(0.01, 0.22, [4200, 1500], 1.4)),
  arrow_hit: effect(
    -4,
    0.4,
    thud(0, 260, 0.8),
    air(0, 0.04, 2800, { force: 2 }),
    tone(0.01, 0.22, [185, 172], { bell: [3, 0.7], force: 0.35 }),
  ),
  shot: effect(-1, 0.9, boom(0, 0.25), air(0, 0.35, [4200, 300], { q: 0.5, bend: 4, drive: 4, force: 1 })),
  fire: effect(-3, 0.7, ...fire(0, 0.6), swish(0, 0.5, [300, 1400], 0.6)),
  fire_hit: effect(-1, 0.9, boom(0, 0.4, 0.8), ...fire(0, 0.8, 1.1)),
  ice: effect(-4, 1.2, swish(0, 0.4, [2500, 7500], 0.5), ...ice(0.12, 0.8)),
  ice_hit: effect(-2, 1.2, thud(0, 200, 0.8), air(0, 0.06, 5200, { force: 0.7 }), ...ice(0, 1.1)),
  thunder: effect(-2, 1, ...bolt(0, 0.6), ...bolt(0.11, 0.8)),
  thunder_hit: effect(
    0,
    1.8,
    ...bolt(0),
    boom(0.03, 0.7, 0.9),
    air(0.1, 1.1, [400, 90], { kind: 'low', force: 1.1, bend: 1.2 }),
  ),
  wind: effect(-4, 0.9, swish(0, 0.7, [400, 1900, 700], 1), swish(0.15, 0.5, [1200, 3800, 1500], 0.5)),
  wind_hit: effect(
    -3,
    0.7,
    swish(0, 0.16, [3600, 900], 1.1),
    swish(0.1, 0.16, [4200, 1000], 0.9),
    thud(0.02, 140, 0.6),
  ),
  earth: effect(
    -2,
    0.9,
    air(0, 0.8, [70, 130], { q: 1.5, attack: 0.3, bend: 0.8, force: 2.4 }),
    crumbs(0, 0.8, 40, [250, 1300], { force: 0.5, bend: 0 }),
  ),
  earth_hit: effect(
    0,
    1,
    boom(0, 0.6),
    air(0, 0.3, [1400, 400], { force: 2 }),
    crumbs(0.04, 0.6, 36, [400, 2000], { force: 1.1 }),
  ),
  light: effect(
    -3,
    1.8,
    play(0, 'celesta', "c' g' d'' g''", 0.05, 0.7),
    play(0, 'voices', "c'+g'", 0, 0.7, 0.5),
    sparkle(0.1),
  ),
  light_hit: effect(
    -2,
    1.5,
    thud(0, 180, 0.7),
    play(0, 'glockenspiel', "c+g+d'", 0, 0.8),
    air(0, 0.4, [3000, 9000], { force: 0.5 }),
    sparkle(0.02, 0.5),
  ),
  dark: effect(-2, 1.5, ...gloom(0, 0.9)),
  dark_hit: effect(-1, 1.4, boom(0, 0.5, 0.8), ...gloom(0, 0.7, 1.1)),
  poison: effect(
    -4,
    0.7,
    ...[0, 0.07, 0.16, 0.22, 0.33].map((at, i) =>
      tone(at, 0.09, [240 + i * 37, 620 + i * 90], { bend: 1, force: 0.6 }),
    ),
    air(0, 0.5, [3000, 1800], { attack: 0.1, force: 0.25 }),
  ),
  explosion: effect(
    -1,
    1.2,
    boom(0, 0.6),
    air(0, 0.8, [3200, 180], { kind: 'low', bend: 2.5, drive: 2, force: 0.9 }),
    crumbs(0.08, 0.5, 22, [300, 1800], { force: 0.4 }),
  ),
  explosion_big: effect(
    0,
    2.2,
    boom(0, 1.1),
    boom(0.09, 0.9, 0.7),
    air(0, 1.6, [4200, 110], { kind: 'low', bend: 2.2, drive: 3, force: 0.9 }),
    crumbs(0.12, 1.1, 50, [200, 1600], { force: 0.5 }),
  ),
  heal: effect(
    -3,
    1.8,
    play(0, 'harp', "c e g c' e' g'", 0.07, 0.6),
    play(0.1, 'flute', "g c'", 0.16, 0.5, 0.3),
    play(0.42, 'celesta', "c''", 0, 0.5),
    swish(0, 0.8, [1500, 5000], 0.15),
  ),
  buff: effect(
    -4,
    1.2,
    swish(0, 0.4, [400, 3200], 0.4),
    play(0.05, 'horn', 'c g', 0.12, 0.7, 0.25),
    play(0.17, 'celesta', "g c'", 0.07, 0.6),
  ),
  debuff: effect(
    -4,
    1,
    swish(0, 0.45, [2600, 300], 0.4),
    play(0, 'clarinet', "eb' c' a f#", 0.08, 0.7, 0.12),
    tone(0.1, 0.5, [220, 98], { bell: [1.06, 2], force: 0.3 }),
  ),
  shield: effect(
    -3,
    1.3,
    tone(0, 0.8, [392, 523], { bell: [3.01, 1.6], attack: 0.05, bend: 2, force: 0.4 }),
    thud(0, 130, 0.6),
    swish(0, 0.3, [800, 5200], 0.4),
  ),
  summon: effect(
    -1,
    2,
    ...gloom(0, 0.7, 0.5),
    swish(0, 0.8, [250, 3500], 0.6),
    boom(0.72, 0.5, 0.8),
    play(0.72, 'chimes', 'c+g', 0, 0.6),
  ),
  dash: effect(-5, 0.4, swish(0, 0.26, [500, 3000, 900], 1), thud(0, 110, 0.4)),
};
// Runs while the module loads, so whoever imports EFFECTS finds it complete. A name already in the
// table would be replaced without a word.
for (const [name, cries] of Object.entries(CRIES)) EFFECTS[`npc/${name}`] = cries;
for (const [name, skill] of Object.entries(SKILLS)) EFFECTS[`skill/${name}`] = skill;
