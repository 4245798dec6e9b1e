/**
 * The orchestra. Three families, as in the world outside: strings that are plucked, bodies that are struck, and tones that
 * are kept up by bow or breath. Each maker returns `play(frequency, seconds, force, random)`, one note in one channel.
 */
import { add, type Chance, chance, filter, noise, RATE, type Samples, silence, soften } from './dsp';

/** One note in one channel. */
export type Play = (frequency: number, seconds: number, force: number, random: Chance) => Samples;
/** How strong a partial is in a soft (0) and a loud (1) tone. */
type Spectrum = (partial: number, hz: number, loud: number) => number;
/**
 * The meaning of the columns depends on who reads them: body, modes, hiss and formants each have
 * their own order. The type does not tell them apart, so swapped numbers go unnoticed.
 */
type Rows = readonly (readonly number[])[];

/** A hump of a spectrum: 1 at `centre`, falling over `width` octaves. */
const hump = (hz: number, centre: number, width: number): number => Math.exp(-((Math.log2(hz / centre) / width) ** 2));

/**
 * A plucked string: one period of the string's shape runs round a delay line and loses its highs at each turn.
 * `ring` seconds at 220 Hz, `pick` where it is plucked (share of the string), `dull` 0 to 0.5, `strings` struck together.
 */
interface Plucked {
  readonly ring: number;
  /**
   * Between 0 and 1; small values, near the end of the string, sound thin and bright.
   */
  readonly pick: number;
  /**
   * Also the delay in samples that the loss of highs costs, which `plucked` takes off the length
   * of its line.
   */
  readonly dull: number;
  readonly strings?: number;
  /** Resonances of the wood: [hz, q, gain]. */
  readonly body?: Rows;
  /**
   * Stops the string 0.12 s after the note's length. Without it the length is ignored and the
   * string rings out.
   */
  readonly damped?: boolean;
}
/**
 * The method known as Karplus-Strong. Each string has its own delay line and is added into one
 * shared output; the wood is applied once, to the sum.
 */
function plucked({ ring, pick, dull, strings = 1, body = [], damped = false }: Plucked): Play {
  return (frequency, length, force, random) => {
    // High strings die sooner: two octaves above 220 Hz, at 880, `ring` is halved, so 2.8 s
    // becomes 1.4.
    const decay = ring * Math.sqrt(220 / frequency);
    const out = silence(Math.min(decay, damped ? length + 0.12 : decay));
    for (let course = 0; course < strings; course++) {
      // Length of a period in samples, rarely a whole number. Strings struck together lie 5 cents
      // apart around the true pitch, -2.5 and +2.5 for two; a single one is exactly in tune.
      const period = RATE / (frequency * 2 ** ((course * 5 - (strings - 1) * 2.5) / 1200));
      // The period is made up of three delays: `turns` whole samples in the line, `dull` from the
      // loss of highs and `rest` from the all-pass. Holding back 0.2 keeps `rest` between 0.2 and
      // 1.2, where the all-pass behaves well. For a period of 100.5 and dull 0.42, `turns` is 99
      // and `rest` 1.08.
      const turns = Math.floor(period - dull - 0.2);
      const rest = period - dull - turns;
      // Coefficient of an all-pass that delays by about `rest` samples. Without it the pitch would
      // snap to whole samples, which is plainly out of tune for high notes.
      const pass = (1 - rest) / (1 + rest);
      // What is left after one turn, chosen so that the string has lost 60 dB after `decay`
      // seconds. At 220 Hz and 2.8 s there are 616 turns, each keeping about 0.989.
      const keep = 10 ** ((-3 * period) / RATE / decay);
      // The part before the pick is high and the rest low, weighted so that they cancel: with pick
      // 0.36, 0.64 over 36 per cent against -0.36 over 64. The line thus starts with almost no
      // offset. The added chance makes each pluck a little different.
      const line = Float32Array.from(
        { length: turns },
        (_, i) => (i < turns * pick ? 1 - pick : -pick) + (random() - 0.5) * 0.3,
      );
      // A harder pluck is smoothed less and so is brighter: 0.75 at force 0, 0.2 at force 1.
      const softness = 0.75 - 0.55 * force;
      // `last` is carried from the end of the first round into the second, so the smoothing closes
      // the ring and leaves no step where the line meets its own start.
      for (let round = 0, last = 0; round < 2; round++)
        for (let i = 0; i < turns; i++) line[i] = last = line[i] + (last - line[i]) * softness;
      let before = 0;
      let input = 0;
      let output = 0;
      for (let i = 0; i < out.length; i++) {
        // Reads the oldest sample; its successor goes back into the same slot below and is heard
        // `turns` samples later.
        const value = line[i % turns];
        const lossy = ((1 - dull) * value + dull * before) * keep;
        before = value;
        // The all-pass still needs the previous `lossy`, so `input` may be replaced only after
        // this line.
        output = pass * (lossy - output) + input;
        input = lossy;
        line[i % turns] = output;
        out[i] += value * force;
      }
    }
    // The results are dropped: this counts on `filter` changing `out` itself. The resonances
    // follow one another, each working on what the last one left.
    for (const [hz, q, gain] of body) filter(out, 'peak', hz, q, gain);
    // Takes out what lies below 40 Hz and fades the end, so that cutting the string off makes no
    // click. A damped note fades within the 0.12 s it was given beyond its length.
    return soften(filter(out, 'high', 40), 0.001, damped ? 0.1 : decay * 0.3);
  };
}

/** A struck body: `modes` are [times the pitch, loudness, seconds]; `drop` is how far a skin starts too high; `hiss` is noise of [hz, q, seconds, gain]. */
interface Struck {
  /**
   * The order matters beyond the pitch: `struck` lets later rows shrink more in soft strokes, so
   * the main tone belongs first.
   */
  readonly modes?: Rows;
  readonly drop?: number;
  readonly hiss?: Rows;
  /** A body with a pitch of its own. */
  readonly hz?: number;
  readonly attack?: number;
}
/**
 * Turns a list of modes into decaying sines and adds shaped noise for the stroke. The length of
 * the note is not used: a struck body rings as long as its modes last.
 */
function struck({ modes = [], drop = 0, hiss = [], hz, attack = 0.0007 }: Struck): Play {
  return (frequency, _length, force, random) => {
    // With `hz` set, the note that is written makes no difference to the pitch.
    const pitch = hz ?? frequency;
    // Lower bodies ring longer, higher ones shorter: at 1760 Hz the times are halved, so a mode of
    // 1.7 s lasts 0.85. A fixed pitch keeps the times as listed.
    const slow = hz ? 1 : Math.sqrt(440 / pitch);
    // Long enough for the slowest mode and the longest hiss. The 0.05 also covers empty lists,
    // where there would be nothing to take the maximum of.
    const out = silence(
      Math.max(0.05, ...modes.map((mode) => mode[2] * slow * 1.1), ...hiss.map((sound) => sound[2] * 0.9)),
    );
    modes.forEach(([ratio, loud, seconds], index) => {
      const angle = (2 * Math.PI * pitch * ratio) / RATE;
      // The highest frequency that samples can carry is an angle of pi; modes near or above it
      // would fold back as false tones, so they are left out. This skips one mode, not the note.
      if (angle > 2.6) return;
      const ring = seconds * slow;
      const decay = 10 ** (-3 / RATE / ring);
      // Quick modes stop at 1.3 times their ring, some 78 dB down, and save work; the slowest is
      // ended by the buffer.
      const end = Math.min(out.length, ring * RATE * 1.3);
      // Each mode is a pointer that turns and shrinks with every sample, which replaces a sine and
      // a power for each by four multiplications. Starting with `real` at 0 lets the mode begin at
      // zero without a click.
      let real = 0;
      // Later modes take a higher power of the force, so soft strokes are duller: at force 0.5 the
      // first keeps 0.5 of its loudness, the fourth about 0.27.
      let imaginary = loud * force ** (1 + 0.3 * index);
      let turn = 0;
      let shift = 0;
      for (let i = 0; i < end; i++) {
        // The turn is worked out anew every 32 samples, and at sample 0 before its first use. With
        // drop 0.35 a skin starts 35 per cent sharp and is still 13 per cent sharp after 0.03 s.
        if (i % 32 === 0) {
          const now = angle * (1 + drop * Math.exp(-i / RATE / 0.03));
          turn = Math.cos(now) * decay;
          shift = Math.sin(now) * decay;
        }
        // Kept aside because the next line still needs the old `real`.
        const next = real * turn - imaginary * shift;
        imaginary = real * shift + imaginary * turn;
        real = next;
        out[i] += real;
      }
    });
    for (const [centre, q, seconds, gain] of hiss) {
      // The centre shifts by up to 5 per cent with each stroke, so that repeated strokes are not
      // copies. The factor 0.9 matches the room reserved in `out`.
      const sound = filter(noise(seconds * 0.9, random), 'band', centre * (0.95 + random() * 0.1), q);
      for (let i = 0; i < sound.length; i++)
        out[i] += sound[i] * gain * force ** 1.4 * 10 ** ((-3 * i) / RATE / seconds);
    }
    return soften(out, attack, 0.02);
  };
}

/**
 * A kept tone: one soft and one loud wave, mixed by how hard the note is played just now. `spectrum(partial, hz, loud)`
 * says how strong each partial is. Several `players` never agree wholly in pitch, time and vibrato.
 */
interface Kept {
  readonly spectrum: Spectrum;
  /**
   * After this time the tone has about 95 per cent of its level, as the rise is a curve and not a
   * line.
   */
  readonly attack?: number;
  readonly release?: number;
  readonly players?: number;
  /** Times a second, cents, seconds until it sets in. */
  readonly vibrato?: readonly number[];
  readonly breath?: number;
  /** Cents below the pitch at which a note begins. */
  readonly scoop?: number;
  readonly swell?: number;
}
/**
 * Two ready-made waves for each pitch are read by every player at a slightly different speed, and
 * a common level curve decides both how loud the note is and how much of the hard wave is heard.
 * Breath is added once for all players.
 */
function kept(tone: Kept): Play {
  const { spectrum, attack = 0.05, release = 0.14, players = 1 } = tone;
  const { vibrato = [5.3, 9, 0.25], breath = 0, scoop = 0, swell = 0.2 } = tone;
  // Belongs to one instrument and is shared by all its notes, as the tables are costly to make.
  const waves = new Map<number, Samples[]>();
  return (frequency, length, force, random) => {
    // One pair of tables for each semitone. The first frequency that falls on it fixes the
    // spectrum; later ones merely read the table at their own speed.
    const key = Math.round(12 * Math.log2(frequency));
    const made = waves.get(key) ?? [0, 1].map((loud) => wave(spectrum, frequency, loud));
    waves.set(key, made);
    const [soft, hard] = made;
    // The level is back at zero when `length + release` is over, so the last 0.03 s are silent and
    // hold the closing fade.
    const out = silence(length + release + 0.03);
    const level = steady(out.length, (time) => {
      // Swells towards the middle of the note, less in short ones: with swell 0.2, 1.2 at the
      // middle from one second on, but 1.05 for a note of 0.25 s. `length` must be above 0.
      const arch = 1 + swell * Math.sin(Math.PI * Math.min(1, time / length)) * Math.min(1, length);
      const end = time < length ? 1 : Math.max(0, 1 - (time - length) / release) ** 2;
      return (1 - Math.exp((-3.5 * time) / attack)) ** 1.5 * arch * end;
    });
    for (let player = 0; player < players; player++) {
      // Switches off detuning, late entry and random start for a soloist, who then plays exactly
      // in tune and on time.
      const many = players > 1 ? 1 : 0;
      // Players are spread evenly over 4 cents each, 16 at most, and stray by another 1.5. Three
      // sit at -6, 0 and 6, five at -8 to 8. `|| 1` spares a soloist the division by zero.
      const cents = many * ((player / (players - 1 || 1) - 0.5) * Math.min(16, players * 4) + random() * 3 - 1.5);
      const [rate, depth, delay] = [vibrato[0] * (0.93 + random() * 0.14), vibrato[1], vibrato[2]];
      const start = Math.floor(many * random() * 0.025 * RATE);
      const turn = random() * 6.28;
      let phase = many * random() * SIZE;
      let step = 0;
      let glow = 1;
      let pressure = 0;
      for (let i = start; i < out.length; i++) {
        if (i % 32 === 0) {
          const time = i / RATE;
          // Vibrato sets in after its delay and takes a third of a second to grow full; each
          // player's starts at another point of its swing.
          const shake = Math.sin(6.283 * rate * time + turn) * Math.min(1, Math.max(0, (time - delay) * 3));
          // A slow random walk drawn back to 0. It moves loudness and, by 25 cents for each whole
          // unit, pitch, as unsteady breath or bow would.
          pressure += (random() - 0.5) * 0.035 - pressure * 0.02;
          glow = 1 + 0.015 * depth * shake + pressure;
          // Table places to move for each sample; all deviations are summed in cents and 1200 of
          // them double the frequency. A scoop of 15 starts 15 cents flat and is within 5.5 after
          // 0.03 s.
          step =
            (frequency *
              2 ** ((cents + depth * shake + 25 * pressure - scoop * Math.exp(-time / 0.03)) / 1200) *
              SIZE) /
            RATE;
        }
        phase += step;
        // One subtraction is enough as long as the frequency is below RATE, since a step is then
        // shorter than the table.
        if (phase >= SIZE) phase -= SIZE;
        const place = phase | 0;
        const between = phase - place;
        // `place + 1` may be SIZE itself, which is why the tables carry one entry more.
        const low = soft[place] + (soft[place + 1] - soft[place]) * between;
        const high = hard[place] + (hard[place + 1] - hard[place]) * between;
        // The level counts twice: it mixes in the hard wave and sets the volume. A note therefore
        // grows brighter as it swells and darker as it dies. At force 0.7 and full level, 70 per
        // cent is the hard wave.
        out[i] += (low + (high - low) * Math.min(1, force * level[i] * glow)) * level[i] * glow;
      }
    }
    // Noise around the second partial, 3.5 times as strong at the start as later, which gives the
    // puff or scrape of the onset.
    if (breath)
      add(
        out,
        filter(noise(length + release, random), 'band', Math.min(7000, frequency * 2.2), 0.8).map(
          (x, i) => x * level[i] * breath * (1 + 2.5 * Math.exp(-i / RATE / 0.035)),
        ),
      );
    // Players out of step add up like noise, so four are only twice as loud as one; the square
    // root keeps ensembles level with soloists.
    const gain = force ** 1.3 / Math.sqrt(players);
    return soften(
      out.map((x) => x * gain),
      0.002,
      0.01,
    );
  };
}

/** A slow curve over time, worked out at every 32nd sample and drawn straight between. */
function steady(count: number, curve: (time: number) => number): Samples {
  // Calls the curve once for each 32 samples and hands each end on as the next start, so the
  // pieces join without a step. The last piece may be cut short by `count`.
  const out = new Float32Array(count);
  for (let i = 0, from = curve(0); i < count; i += 32) {
    const to = curve((i + 32) / RATE);
    for (let n = 0; n < 32 && i + n < count; n++) out[i + n] = from + ((to - from) * n) / 32;
    from = to;
  }
  return out;
}

/**
 * Read when a note is played and not while INSTRUMENTS is built, so it may stand below the
 * functions that use it.
 */
const SIZE = 2048;

/** One period with the given spectrum, at one loudness for all pitches. */
function wave(spectrum: Spectrum, frequency: number, loud: number): Samples {
  // Seeded from the pitch alone, so the soft and the loud wave give each partial the same phase.
  // With different phases, partials would cancel while `kept` blends one into the other.
  const random = chance(Math.round(frequency));
  const table = new Float32Array(SIZE + 1);
  // Stops below 15000 Hz to keep false tones out, and after 79 partials: 440 Hz gets 34, 110 Hz
  // all 79.
  for (let partial = 1; partial * frequency < 15000 && partial < 80; partial++) {
    const loudness = spectrum(partial, partial * frequency, loud);
    // Drawn even for partials that are then skipped, so that both waves stay in step with their
    // phases.
    const phase = random() * 6.283;
    if (loudness > 0.0005)
      for (let i = 0; i < SIZE; i++) table[i] += loudness * Math.sin((6.28318531 * partial * i) / SIZE + phase);
  }
  // Repeats the first entry, so reading between the last place and the next closes the circle.
  table[SIZE] = table[0];
  const power = Math.sqrt(table.reduce((sum, x) => sum + x * x, 0) / SIZE);
  // Brings every table to an effective level of 0.25, leaving loudness to `kept`. At least one
  // partial must be heard, or this divides by zero.
  return table.map((x) => (x * 0.25) / power);
}

/**
 * Partials count from 1 and lists from 0; beyond the end of a list there is silence. `loud` is
 * taken as yes or no here, not as a degree.
 */
const listed =
  (soft: readonly number[], hard: readonly number[]): Spectrum =>
  (partial, _hz, loud) =>
    (loud ? hard : soft)[partial - 1] ?? 0;
/**
 * Even partials are almost missing low down, 0.05, and rise to 0.45 at 4000 Hz, which gives the
 * hollow low notes. Loud playing flattens the slope: the third partial goes from 0.15 to 0.33
 * before the highs are cut.
 */
const reed: Spectrum = (partial, hz, loud) =>
  ((partial % 2 ? 1 : 0.05 + 0.4 * Math.min(1, hz / 4000)) * partial ** -(1.7 - 0.7 * loud)) / (1 + (hz / 4500) ** 3);
/**
 * The humps stand at fixed frequencies, like the resonances of a body, so each note lights up
 * other partials and a melody changes colour as it moves.
 */
const bowed: Spectrum = (partial, hz, loud) =>
  (partial ** -(1.5 - 0.45 * loud) *
    (0.35 + hump(hz, 290, 0.4) + hump(hz, 480, 0.35) + 0.8 * hump(hz, 1050, 0.4) + 0.9 * hump(hz, 2500, 0.6))) /
  (1 + (hz / 5000) ** 4);
/**
 * Loudness moves the limit above which partials fade. For the horn, 430 and 1300, a partial at
 * 1300 Hz is cut to about 0.035 when soft but to half when loud.
 */
const brass =
  (soft: number, hard: number): Spectrum =>
  (_partial, hz, loud) =>
    hz / (hz + 200) / (1 + (hz / (loud ? hard : soft)) ** 3);
/**
 * Formants are [hz, gain] and stay put while the pitch moves, which keeps the vowel. The 0.16 lets
 * partials between them still be heard.
 */
const sung =
  (...formants: Rows): Spectrum =>
  (partial, hz, loud) =>
    (partial ** -0.6 * (0.16 + formants.reduce((sum, [centre, gain]) => sum + gain * hump(hz, centre, 0.4), 0))) /
    (1 + (hz / (3000 + 1500 * loud)) ** 4);
/**
 * Ratios of a round skin, which are not whole multiples, hence a drum's vague pitch.
 */
const SKIN = [
  [1, 1],
  [1.59, 0.6],
  [2.14, 0.4],
  [2.3, 0.25],
  [2.65, 0.2],
  [2.92, 0.12],
];
/**
 * Higher modes die sooner: for 0.38 s the second lasts 0.24 and the sixth 0.095.
 */
const skin = (seconds: number): Rows => SKIN.map(([ratio, loud], index) => [ratio, loud, seconds / (1 + index * 0.6)]);

/**
 * The effects use `play` and `octave` alone; in `effects.ts` the seat and hall of an instrument
 * have no influence.
 */
interface Instrument {
  readonly play: Play;
  /** In which its part is written. */
  readonly octave: number;
  /** From left (-1) to right (1). */
  readonly seat: number;
  /** How much of the hall it gets. */
  readonly hall: number;
  /** Fills both sides. */
  readonly wide?: boolean;
}

/**
 * Each maker runs once as the module loads, so all notes of a name share one `Play` and its
 * tables. In the musicbox the modes 1 and 1.003 beat against each other, about three times a
 * second at 1046 Hz.
 */
export const INSTRUMENTS: Readonly<Record<string, Instrument>> = {
  harp: {
    play: plucked({ ring: 2.8, pick: 0.36, dull: 0.42, body: [[180, 1.2, 0.5]] }),
    octave: 4,
    seat: -0.45,
    hall: 0.3,
  },
  lute: {
    play: plucked({
      ring: 1.9,
      pick: 0.17,
      dull: 0.34,
      strings: 2,
      body: [
        [115, 3, 0.9],
        [230, 2, 0.8],
        [430, 2, 0.5],
      ],
    }),
    octave: 4,
    seat: 0.3,
    hall: 0.18,
  },
  zither: {
    play: plucked({ ring: 3, pick: 0.09, dull: 0.2, strings: 2, body: [[300, 2, 0.5]] }),
    octave: 4,
    seat: 0.25,
    hall: 0.28,
  },
  pizzicato: {
    play: plucked({
      ring: 0.5,
      pick: 0.28,
      dull: 0.5,
      body: [
        [290, 2, 1],
        [480, 2, 0.6],
      ],
    }),
    octave: 4,
    seat: -0.2,
    hall: 0.32,
  },
  bass: {
    play: plucked({ ring: 1.1, pick: 0.24, dull: 0.5, body: [[95, 1.5, 0.6]], damped: true }),
    octave: 2,
    seat: 0.1,
    hall: 0.1,
  },
  celesta: {
    play: struck({
      modes: [
        [1, 1, 1.7],
        [4, 0.13, 0.5],
        [10.1, 0.04, 0.1],
      ],
    }),
    octave: 5,
    seat: -0.3,
    hall: 0.38,
  },
  glockenspiel: {
    play: struck({
      modes: [
        [1, 1, 2.4],
        [2.756, 0.22, 1],
        [5.404, 0.1, 0.4],
        [8.93, 0.04, 0.15],
      ],
    }),
    octave: 6,
    seat: 0.35,
    hall: 0.38,
  },
  musicbox: {
    play: struck({
      modes: [
        [1, 1, 1.4],
        [1.003, 0.4, 1.2],
        [6.27, 0.14, 0.25],
        [17.5, 0.04, 0.06],
      ],
    }),
    octave: 6,
    seat: 0.2,
    hall: 0.32,
  },
  marimba: {
    play: struck({
      modes: [
        [1, 1, 0.8],
        [3.98, 0.22, 0.22],
        [9.7, 0.07, 0.07],
      ],
      attack: 0.0015,
    }),
    octave: 4,
    seat: 0.35,
    hall: 0.25,
  },
  chimes: {
    play: struck({
      modes: [
        [2, 1, 3],
        [2.99, 0.7, 2.4],
        [4.17, 0.5, 1.6],
        [5.56, 0.25, 0.9],
        [1.21, 0.2, 2.5],
      ],
    }),
    octave: 4,
    seat: 0.4,
    hall: 0.45,
  },
  timpani: {
    play: struck({
      modes: [
        [1, 1, 0.75],
        [1.5, 0.7, 0.65],
        [1.98, 0.45, 0.5],
        [2.44, 0.25, 0.4],
      ],
      drop: 0.02,
      hiss: [[400, 0.7, 0.06, 0.5]],
    }),
    octave: 2,
    seat: 0.3,
    hall: 0.35,
  },
  flute: {
    play: kept({
      spectrum: listed([1, 0.33, 0.12, 0.03, 0.012], [1, 0.72, 0.42, 0.16, 0.08, 0.04, 0.02]),
      breath: 0.05,
      scoop: 12,
      attack: 0.06,
      vibrato: [5.1, 11, 0.3],
    }),
    octave: 5,
    seat: -0.12,
    hall: 0.34,
  },
  whistle: {
    play: kept({
      spectrum: listed([1, 0.06, 0.2, 0.03, 0.04], [1, 0.16, 0.32, 0.08, 0.1, 0.03]),
      breath: 0.07,
      scoop: 25,
      attack: 0.03,
      release: 0.07,
      vibrato: [5.6, 10, 0.22],
    }),
    octave: 5,
    seat: -0.05,
    hall: 0.28,
  },
  clarinet: {
    play: kept({ spectrum: reed, attack: 0.04, release: 0.1, vibrato: [5, 3, 0.4], breath: 0.015 }),
    octave: 4,
    seat: 0.12,
    hall: 0.3,
  },
  oboe: {
    play: kept({
      // Two fixed humps over a gentle slope keep the tone nasal at all pitches; loud playing lifts
      // the upper limit from 3000 to 5000 Hz.
      spectrum: (n, hz, loud) =>
        (0.25 + hump(hz, 1150, 0.6) + 0.5 * hump(hz, 3000, 0.4)) / (1 + (hz / (3000 + 2000 * loud)) ** 3) / n ** 0.4,
      attack: 0.04,
      release: 0.1,
      vibrato: [5.4, 9, 0.25],
    }),
    octave: 5,
    seat: 0.05,
    hall: 0.3,
  },
  accordion: {
    play: kept({
      // Ignores loudness, so the soft and hard waves are equal and force changes the volume alone.
      // The colour comes from two players some 8 cents apart, about two beats a second at 440 Hz.
      spectrum: (n, hz) => n ** -1.15 / (1 + (hz / 3500) ** 3),
      players: 2,
      attack: 0.05,
      release: 0.08,
      vibrato: [4, 2, 0.3],
    }),
    octave: 4,
    seat: 0.4,
    hall: 0.2,
  },
  horn: {
    play: kept({
      spectrum: brass(430, 1300),
      players: 3,
      attack: 0.08,
      release: 0.18,
      scoop: 15,
      vibrato: [4.8, 4, 0.4],
    }),
    octave: 4,
    seat: -0.3,
    hall: 0.42,
  },
  trumpet: {
    play: kept({
      spectrum: brass(1100, 3300),
      players: 3,
      attack: 0.04,
      release: 0.1,
      scoop: 15,
      vibrato: [5.3, 7, 0.3],
    }),
    octave: 4,
    seat: 0.25,
    hall: 0.32,
  },
  trombone: {
    play: kept({
      spectrum: brass(520, 2000),
      players: 3,
      attack: 0.06,
      release: 0.12,
      scoop: 10,
      vibrato: [4.8, 4, 0.4],
    }),
    octave: 3,
    seat: 0.35,
    hall: 0.32,
  },
  strings: {
    play: kept({ spectrum: bowed, players: 5, attack: 0.16, release: 0.35, vibrato: [5.6, 11, 0.1], breath: 0.01 }),
    octave: 4,
    seat: 0,
    hall: 0.36,
    wide: true,
  },
  violins: {
    play: kept({
      spectrum: bowed,
      players: 5,
      attack: 0.07,
      release: 0.16,
      vibrato: [5.8, 13, 0.12],
      scoop: 8,
      breath: 0.01,
    }),
    octave: 5,
    seat: -0.25,
    hall: 0.34,
    wide: true,
  },
  spiccato: {
    play: kept({ spectrum: bowed, players: 4, attack: 0.018, release: 0.09, vibrato: [5.5, 4, 0.1], breath: 0.03 }),
    octave: 3,
    seat: 0.15,
    hall: 0.26,
    wide: true,
  },
  basses: {
    play: kept({ spectrum: bowed, players: 3, attack: 0.09, release: 0.2, vibrato: [5, 7, 0.2] }),
    octave: 2,
    seat: 0.3,
    hall: 0.22,
  },
  choir: {
    play: kept({
      spectrum: sung([700, 1], [1150, 0.55], [2800, 0.2]),
      players: 6,
      attack: 0.13,
      release: 0.35,
      vibrato: [5.2, 16, 0.15],
      breath: 0.015,
    }),
    octave: 4,
    seat: 0,
    hall: 0.5,
    wide: true,
  },
  voices: {
    play: kept({
      spectrum: sung([340, 1], [820, 0.35], [2500, 0.04]),
      players: 6,
      attack: 0.25,
      release: 0.5,
      vibrato: [5, 14, 0.15],
      breath: 0.02,
    }),
    octave: 4,
    seat: 0,
    hall: 0.5,
    wide: true,
  },
  bigdrum: {
    play: struck({
      modes: skin(0.38),
      drop: 0.35,
      hiss: [
        [900, 0.6, 0.05, 0.5],
        [220, 0.7, 0.12, 0.5],
      ],
    }),
    octave: 2,
    seat: -0.1,
    hall: 0.34,
  },
  tom: {
    play: struck({ modes: skin(0.25), drop: 0.25, hiss: [[1400, 0.6, 0.04, 0.4]] }),
    octave: 3,
    seat: 0.3,
    hall: 0.28,
  },
  snare: {
    play: struck({
      hz: 190,
      modes: [
        [1, 0.5, 0.14],
        [1.74, 0.35, 0.1],
      ],
      drop: 0.1,
      hiss: [
        [2600, 0.5, 0.2, 0.9],
        [6500, 0.7, 0.16, 0.5],
      ],
    }),
    octave: 3,
    seat: 0.08,
    hall: 0.24,
  },
  dum: {
    play: struck({ hz: 84, modes: skin(0.55), drop: 0.2, hiss: [[500, 0.7, 0.05, 0.4]] }),
    octave: 2,
    seat: 0,
    hall: 0.2,
  },
  tek: {
    play: struck({
      hz: 410,
      modes: [
        [1, 0.4, 0.07],
        [1.6, 0.3, 0.05],
        [2.6, 0.2, 0.04],
      ],
      hiss: [[3400, 0.8, 0.07, 0.9]],
    }),
    octave: 4,
    seat: 0.15,
    hall: 0.2,
  },
  shaker: { play: struck({ hiss: [[6800, 1, 0.11, 1]], attack: 0.018 }), octave: 6, seat: -0.4, hall: 0.14 },
  tambourine: {
    play: struck({
      hz: 5200,
      modes: [
        [1, 0.12, 0.2],
        [1.31, 0.1, 0.17],
        [1.67, 0.08, 0.14],
      ],
      hiss: [[8200, 1.2, 0.16, 1]],
      attack: 0.004,
    }),
    octave: 6,
    seat: 0.4,
    hall: 0.18,
  },
  cymbal: {
    play: struck({
      hz: 2900,
      modes: [
        [1, 0.06, 1.2],
        [1.43, 0.06, 1.1],
        [1.97, 0.05, 0.9],
      ],
      hiss: [
        [7500, 0.5, 2.4, 0.8],
        [3800, 0.8, 1.5, 0.4],
      ],
      attack: 0.004,
    }),
    octave: 6,
    seat: -0.35,
    hall: 0.3,
  },
  woodblock: {
    play: struck({
      hz: 880,
      modes: [
        [1, 1, 0.07],
        [1.52, 0.5, 0.05],
        [2.7, 0.2, 0.03],
      ],
    }),
    octave: 5,
    seat: 0.45,
    hall: 0.22,
  },
};
