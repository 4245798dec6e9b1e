/**
 * All the music, in the notation of score.ts. One call runs through everything: up a fourth and on by steps, "g, c d e".
 * Heroic at the login, playful in the village, in minor where there is danger. `mix` is each part's loudness in decibels
 * against the leading voice; parts that aren't named there get -9.
 */
import type { Piece, Section } from './score';

/**
 * Six sections, played in the order of `form`, make 4+8+8+8+4+4 = 36 bars. A bar has eight cells,
 * and a group in brackets fills one: "g - - a (g f) d - -" is eight, so a note added outside
 * brackets needs another taken out. The call returns an octave higher in `crown`, where violins
 * and trumpet have the same notes; change them together, and the glockenspiel with them in bars 1
 * and 3. The end is written to lead back to the start: `rest` closes on Gsus, `dawn` opens on
 * Cadd9.
 */
const login: Piece = {
  tempo: 96,
  key: 2,
  hall: 2.6,
  form: 'dawn road answer rise crown rest',
  mix: {
    flute: 0,
    violins: 0,
    trumpet: 2,
    horn: -4,
    celesta: -4,
    harp: -5,
    choir: -7,
    strings: -7,
    basses: -5,
    glockenspiel: -12,
    cymbal: -17,
    snare: -14,
    timpani: -8,
  },
  sections: {
    dawn: {
      chords: 'Cadd9 F/C Cadd9 Gsus,G',
      celesta: 'mp: g, - c - d - e - | - - - - . . g e | g, - c - d - e - | d - - - - - . .',
      harp: 'p<mp: 0 2 3 4 5 4 3 2',
      strings: 'pp<p: * - - - - - - -',
    },
    road: {
      chords: 'C G/B Am Em F C/E Dm7 G',
      flute:
        "mp<mf: g, - c - d - e - | g - - e d - - - | c - d - e - a - | g - - - e - - . | f - g - a - c' - | g - - e c - - . | d - e - f - a - | g - - - - - . .",
      harp: 'mp: 0 2 3 4 5 4 3 2',
      strings: 'p: * - - - - - - -',
      basses: 'p: 0 - - - - - - -',
      celesta: "p: = | . . . . . . g d | = | . . . . b g e . | = | . . . . . c' g e | = | . . d e g b d' g'",
    },
    answer: {
      chords: 'C G/B Am F Dm7 G7 F,G C',
      violins:
        "mf: g, - c - d - e - | g - - a (g f) d - - | c - d - e - a - | c' - - b a - - . | a - - g f - e - | d - - e f - d' - | c' - a - b - d' - | c' - - - - - - .",
      horn: 'mp: e - - - g - - - | d - - - - - g - | e - - - c - - - | f - - - a - - - | f - - - - - a - | g - - - b - - - | a - f - g - - - | g - - - e - - -',
      harp: 'mp: 0 (2 3) 4 (5 6) 7 (6 5) 4 (3 2)',
      strings: 'mp: * - - - - - - -',
      basses: 'mp: 0 - - - 2 - - -',
      timpani: 'pp<mf: = | = | = | = | = | = | = | c - . . (g, g, g, g,) (g, g, g, g,) (g, g, g, g,) (g, g, g, g,)',
    },
    rise: {
      chords: 'F G Em Am F G Ab Bb',
      trumpet:
        "f<ff: a - - - g - f - | g - - - d - g - | b - - - a - g - | a - - - - - e - | f - g - a - c' - | b - - - g - d' - | c' - - - eb' - c' - | d' - - - - - - .",
      horn: 'f: c - - - c - - - | b, - - - - - d - | e - - - - - b, - | c - - - e - - - | a, - - - c - f - | d - - - - - g - | eb - - - ab - - - | f - - - bb - - -',
      violins:
        "mp: f (f g) a (g f) c' (a f) g a | g (g a) b (a g) d' (b g) a b | b (a g) e (g b) e' (b g) b e' | c' (b a) e (a c') e' (c' a) c' e' | f' (e' c') a (c' f') a (f a) c' f' | d' (b g) d (g b) g' (d' b) g b | c' (ab eb) ab (c' eb') c' (ab eb) ab c' | d' (bb f) bb (d' f') (d' c' bb a) (bb c' d' f') (e' f' g' a') (g' f' e' d')",
      strings: 'f: * - - - * - - -',
      basses: 'f: 0 - - 0 0 - 2 -',
      timpani:
        'f: c . . . . . c . | g, . . . . . g, . | = | = | f, . . . . . f, . | g, . . . . . g, . | ab, . . . ab, . . . | bb, . . bb, (bb, bb,) bb, (bb, bb, bb, bb,) (bb, bb, bb, bb,)',
      snare: 'mp<mf: X . (x x) x X . x (x x)',
      cymbal: 'f: X . . . . . . . | = | = | = | X . . . . . . . | = | = | =',
    },
    crown: {
      chords: 'C G/B Am F',
      violins: "ff<f: g - c' - d' - e' - | d' - - b g - b - | c' - - d' e' - c' - | a - - - c' - - -",
      trumpet: "ff<mf: g - c' - d' - e' - | d' - - b g - b - | c' - - d' e' - c' - | a - - - c' - - -",
      choir: 'f<mf: * - - - - - - -',
      strings: 'f: * - - - - - - -',
      harp: 'f: 0 (2 3) 4 (5 6) 7 (6 5) 4 (3 2)',
      basses: 'f<mf: 0 - - - 0 - 2 -',
      glockenspiel: "mf: g - c' - d' - e' - | = | c' - - d' e' - c' - | =",
      timpani: 'f: c . . . . . c . | b, . . . . . . . | a, . . . a, . . . | f, . . . . . . .',
      cymbal: 'ff: X . . . . . . . | = | = | =',
    },
    rest: {
      chords: 'C/E F Dm7 Gsus',
      flute: 'mp<p: e - - d c - - - | f - - e c - a, - | d - - - f - a - | g - - - - - . .',
      harp: 'mp<p: 0 2 3 4 5 4 3 2',
      strings: 'p<pp: * - - - - - - -',
      basses: 'p: 0 - - - - - - -',
    },
  },
};

/**
 * Four sections of eight bars. A part may have fewer bars than there are chords: the bass in
 * `tune` has four for eight, so its livelier last bar serves bars 4 and 8. "C,G" splits bar 7 into
 * four cells for each chord, and the whistle follows: "e g c' g" over C, then "f d b, d" over G.
 * `dance` has its own copy of the chords of `tune`, since its whistle decorates the same melody; a
 * change to one belongs in the other. In `call` the whistle answers in bars 2 and 4, while the
 * violins hold a note.
 */
const village: Piece = {
  tempo: 120,
  key: 0,
  hall: 1.4,
  form: 'tune bridge dance call',
  mix: {
    whistle: 0,
    clarinet: -3,
    oboe: -1,
    violins: 0,
    lute: -4,
    accordion: -6,
    pizzicato: -7,
    marimba: -6,
    bass: -2,
    shaker: -18,
    tambourine: -17,
    glockenspiel: -10,
    woodblock: -17,
    strings: -7,
    horn: -5,
    harp: -6,
  },
  sections: {
    tune: {
      chords: 'C F C G C F C,G C',
      whistle:
        "mf: e . g . e d c . | f . a . f e d . | e . g . c' - . g | d . b, . d - . . | e . g . e d c . | a . c' . a g f . | e g c' g f d b, d | c - . g, c - . .",
      lute: 'mp: 0 . 3+4+5 . 2 . 3+4+5 .',
      bass: 'mp: 0 - . . 2 - . . | % | % | 0 - . 0 2 - 1 -',
      shaker: 'p: x (x x) X x x (x x) X x',
      pizzicato: "p: = | = | = | . . . . . . g a | = | = | = | . . . . c' g e .",
    },
    bridge: {
      chords: 'Am Em F C Dm C/E D7 G',
      oboe: "mf: a - - g e - - - | g - - e b, - - - | c - f - a - g f | e - - - g - - . | f - - e d - f - | e - - d c - e - | d - f# - a - c' - | b - - a g - . .",
      clarinet:
        "mp: c' - - - a - - - | b - - - g - - - | a - - - c' - - - | g - - - e - - - | a - - - f - - - | g - - - c' - - - | a - - - f# - - - | g - - - b - - -",
      harp: 'mp: 0 2 3 4 5 4 3 2',
      bass: 'p: 0 - - - - - 2 -',
      strings: 'p: * - - - - - - -',
      woodblock: 'p: . . x . . . x x',
    },
    dance: {
      chords: 'C F C G C F C,G C',
      whistle:
        "f: (e f) g (a g) e (d c) d c . | f a (c' a) f (e f) e d . | (e f) g (a b) c' - g e . | d (b, d) g (f d) d - . . | (e f) g (a g) e (d c) d c . | a (b c') f' c' a g f . | e g c' g f d b, d | c (d e) g e c - . .",
      accordion: 'mp: . . * . . . * .',
      lute: 'mf: 0 (3 4) 5 (4 3) 2 (3 4) 5 (4 3)',
      bass: 'mf: 0 - . 0 2 - . 2',
      tambourine: 'mp: x . X . x (x x) X . | % | % | x . X . x (x x) (x x) X',
      shaker: 'p: x (x x) X x x (x x) X x',
      glockenspiel:
        'mp: e . . . . . . . | f . . . . . . . | e . . . c . . . | d . . . . . . . | e . . . . . . . | a . . . . . . . | = | c . e . c . . .',
    },
    call: {
      chords: 'C C/E F G Am D7 G G7',
      violins:
        "mf: g, - c - d - e - | g - - - e - - . | a - g - f - a - | g - - - - - . . | c' - b - a - e - | f# - - e d - f# - | g - a - b - d' - | g - f - d - b, -",
      horn: 'mp: e - - - g - - - | g - - - c - - - | c - - - f - - - | d - - - b, - - - | e - - - c - - - | d - - - a, - - - | b, - - - d - - - | f - - - d - - -',
      marimba: 'mp: 0 3 4 5 3 4 5 4',
      strings: 'p: * - - - - - - -',
      bass: 'mp: 0 - - - 0 - 2 -',
      tambourine: 'p: . . X . . . X (x x)',
      whistle: "mp: = | . . . . . g (a b) c' | = | . . . . d' b g . | = | = | = | =",
    },
  },
};

/**
 * In three, with `grid` 6: each bar here has six cells, not the eight of the login, and patterns
 * can't be carried over from there unshortened. `form` names `path2` and `path3`, which aren't in
 * this literal; they are added right below, before `MUSIC` is put together. All five sections have
 * eight bars, 40 in all. `deep` ends with two bars of A, which pull back to the Dm that opens
 * `path3`. Its flute enters in bars 4 and 8, where the celesta stays on its long a.
 */
const forest: Piece = {
  tempo: 100,
  beats: 3,
  grid: 6,
  key: 2,
  hall: 2.4,
  form: 'path path2 clearing deep path3',
  mix: {
    flute: 0,
    oboe: -1,
    clarinet: -3,
    violins: -1,
    harp: -4,
    marimba: -8,
    voices: -7,
    strings: -7,
    glockenspiel: -12,
    celesta: -4,
    basses: -5,
    pizzicato: -7,
    shaker: -21,
    horn: -4,
  },
  sections: {
    path: {
      chords: 'Dm C Dm Am F G Am Dm',
      flute:
        'mp<mf: d - a - - g | e - g - - - | f - e - d - | e - - - a, - | c - f - a - | b - - a g - | a - - g e - | d - - - - .',
      harp: 'mp: 0 2 3 4 3 2',
      basses: 'p: 0 - - - - -',
      marimba: 'pp: = | . . . 3 4 5 | = | . . . 5 4 3',
    },
    clearing: {
      chords: 'F C G Dm F C G A',
      violins:
        "mf<f: a - c' - - a | g - - e c - | b, - d - g - | f - - - e d | c - f - a - | g - c' - e' - | d' - - b g - | a - - - c#' -",
      horn: 'mp: c - - - f - | e - - - c - | d - - - b, - | a, - - - d - | f - - - c - | e - - - g - | g - - - d - | e - - - a, -',
      harp: 'mf: 0 (2 3) 4 (5 4) 3 2',
      strings: 'mp: * - - - - -',
      basses: 'mp: 0 - - - 2 -',
      glockenspiel: "p: c' . . . . . | = | = | = | a . . . . . | g . . . . . | = | =",
    },
    deep: {
      chords: 'Bb C Dm Dm Bb C A A',
      celesta:
        'mp: f - - - d - | g - - - e - | a - - f d - | a - - - - . | bb - - a f - | g - - e c - | c# - - d e - | a - - - - .',
      voices: 'p<mp: * - - - - -',
      harp: 'p: 0 . 2 . 4 .',
      flute: "p: = | = | = | . . (d' c') a (f a) d' | = | = | = | . (a g) e (c# e) a .",
      shaker: 'pp: . . x . . x',
    },
  },
};
// A variation has to be added after the literal, because `forest` can't be read while it is still
// being built. The spread takes over chords, harp, basses and marimba; what follows replaces or
// adds parts. The tune moves from the flute to the oboe, decorated in bars 3 and 6, and the flute
// gets a second voice that answers in bars 2, 4, 7 and 8. The oboe's tune is a copy, so changes to
// the flute in `path` don't reach it.
forest.sections.path2 = {
  ...forest.sections.path,
  flute: "mp: = | . . . (g a) b g | = | . . . c' b a | = | = | . . . (e' d') c' a | f - - d - .",
  oboe: 'mf: d - a - - g | e - g - - - | f - (e f) e d - | e - - - a, - | c - f - a - | b - (a b) a g - | a - - g e - | d - - - - .',
  pizzicato: 'mp: 0 . 3 . 4 .',
  strings: 'p: * - - - - -',
};
// The flute has the tune of `path` again, note for note, written out because its loudness stands
// in the same string: now from mf down to p, which shows that "<" joins start and end in either
// direction. Strings and clarinet get quieter as well. Harp, basses and marimba come through the
// spread and keep their levels, so the close thins out around them. The clarinet moves in halves
// of three cells, up to its long last note.
forest.sections.path3 = {
  ...forest.sections.path,
  flute:
    'mf<p: d - a - - g | e - g - - - | f - e - d - | e - - - a, - | c - f - a - | b - - a g - | a - - g e - | d - - - - .',
  clarinet:
    "mp<p: a - - f - - | g - - e - - | a - - f - - | g - - e - - | f - - a - - | g - - b - - | c' - - g - - | f - - - - .",
  strings: 'mp<pp: * - - - - -',
};

/**
 * Four sections of eight bars, all closing on E, and three of them opening on it, so the joins
 * rest on that chord. The tune sets f and g# side by side, which gives the piece its colour;
 * making the g# a plain g would lose it and clash with the E chord. In `caravan`, `dum` strikes in
 * cells 1, 4 and 5 and `tek` in 3, 6, 7 and 8, so they never meet. `well` does without both, and
 * its zither fills bars 2, 4 and 8, where the oboe pauses or holds its last note.
 */
const desert: Piece = {
  tempo: 105,
  key: 0,
  hall: 1.7,
  form: 'caravan dunes well caravan2',
  mix: {
    zither: 0,
    flute: 0,
    oboe: 0,
    lute: -5,
    dum: -5,
    tek: -12,
    shaker: -20,
    tambourine: -18,
    strings: -7,
    violins: -6,
    pizzicato: -7,
    basses: -5,
    bass: -3,
  },
  sections: {
    caravan: {
      chords: 'E F E E Am F E E',
      zither:
        "mp<mf: e - - f g# - f e | f - - g# a - (g# a) f | g# - - a b - a g# | e - - - . . b, - | c' - - b a - b c' | a - - b a - f - | g# - a g# f - e - | e - - (f e) e - . .",
      bass: 'mp: 0 - . 0 . 0 2 -',
      dum: 'mf: X . . x X . . .',
      tek: 'mp: . . X . . (x x) X x',
      shaker: 'p: x x x x x x x x',
    },
    dunes: {
      chords: 'Am G F E Am G F E',
      flute:
        "mp<f: a - - - c' - b a | b - - - d' - c' b | c' - - - a - g f | g# - - - e - - . | e' - - d' c' - b a | d' - - c' b - a g | c' - - b a - g f | e - f - g# - b -",
      strings: 'p<mf: * - - - - - - -',
      basses: 'mp: 0 - - - - - 2 -',
      lute: 'mp: 0 (3 3) 4 3 2 (3 3) 4 3',
      dum: 'mp: X . . . X . x .',
      tek: 'p: . . X . . . X (x x)',
    },
    well: {
      chords: 'E E F F E Dm F E',
      oboe: "mp<mf: b - - c' b a g# - | e - - - . . . . | c' - - b a (g# a) f - | c - - - . . . . | e f g# a b - c' - | d' - - c' a - f - | a - - g# f - a - | g# - - - - - . .",
      zither:
        "p<mf: = | . . e' (d' c') b (a g#) f e | = | . . f' (e' c') a (b c') a f | = | = | = | . . b (a g#) f (g# f) e .",
      pizzicato: 'mp: 0 . 3 . 0 . 4 3',
      bass: 'p: 0 - . . . . 2 -',
      tambourine: 'p: . . x . . . X .',
    },
  },
};
// `replace` swaps the first "mp<mf" for "f", so "mp<mf: e - -" becomes "f: e - -" and the notes
// stay tied to `caravan`. It depends on that exact text: if the loudness there is written
// differently, nothing is replaced and the zither quietly keeps the old level. The violins double
// the tune from a copy of their own, with plain long notes in bars 4 and 8 where the zither adds a
// turn. The strings strike in cells 1, 4 and 7, which splits the bar 3+3+2.
desert.sections.caravan2 = {
  ...desert.sections.caravan,
  zither: desert.sections.caravan.zither.replace('mp<mf', 'f'),
  violins:
    "f: e - - f g# - f e | f - - g# a - (g# a) f | g# - - a b - a g# | e - - - - - . . | c' - - b a - b c' | a - - b a - f - | g# - a g# f - e - | e - - - - - . .",
  strings: 'mp: * - - * - - * -',
  tambourine: 'mp: x . X . x (x x) X .',
};

/**
 * Six cells to a bar again, and four sections of eight bars, the last of them added below. The D/C
 * chords in `flakes` bring the f# into the celesta's tune; over the plain C it isn't used. In
 * `light` the flute enters in the second half of bars 1, 2, 4 and 6 with notes of the chord, such
 * as "c' a f" over F, so new chords there need new flute notes. `voices` sings a melody in
 * `choir`, though elsewhere the same part is written with "*": a part isn't bound to one way of
 * writing.
 */
const snow: Piece = {
  tempo: 84,
  beats: 3,
  grid: 6,
  key: 3,
  hall: 3,
  form: 'flakes light choir flakes2',
  mix: {
    celesta: 0,
    violins: -1,
    flute: -2,
    voices: -2,
    harp: -5,
    strings: -7,
    musicbox: -8,
    glockenspiel: -10,
    basses: -5,
    tambourine: -23,
  },
  sections: {
    flakes: {
      chords: 'C D/C C D/C Am Em F G',
      celesta:
        "mf: e - g - b - | a - f# - d - | e - g - c' - | d' - - - a - | c' - - b a - | b - - g e - | a - - g f - | g - - d - .",
      harp: 'p: 0 2 4 5 4 2',
      strings: 'pp<p: * - - - - -',
      tambourine: 'pp: x . x . x .',
    },
    light: {
      chords: 'F G/F Em Am Dm G C C',
      violins:
        "mp<f: a - - - c' - | b - - - d' - | b - - a g - | a - - e c - | f - - - a - | g - - f d - | e - - d c - | g, - c - d -",
      flute: "mp: . . . c' a f | . . . d' b g | = | . . . c' e' a | = | . . . b d' g | = | e - g - b -",
      strings: 'mp: * - - - - -',
      harp: 'mp: 0 (2 3) 4 (5 6) 5 4',
      basses: 'mp: 0 - - - - -',
      musicbox: 'p: 0 . . 1 . .',
    },
    choir: {
      chords: 'Am F C G Am F Dm7 G',
      voices:
        "mp<mf: a - - - e - | f - - - a - | g - - - e - | d - - - g - | c' - - - a - | a - - - f - | f - - - c' - | b - - - - .",
      strings: 'p: * - - - - -',
      harp: 'mp: 0 2 3 4 5 6',
      glockenspiel: "p: . . . . a e' | = | . . . . g c' | = | . . . . c' e' | = | . . . . f a | =",
      basses: 'p: 0 - - - - -',
    },
  },
};
// Celesta, harp, strings and tambourine go on as in `flakes`; two voices join them. In six of the
// eight bars the music box has a single note in cell 6, while the celesta is holding: in bar 1 the
// celesta reaches b in cell 5 and the music box repeats it one cell later. Bars 4 and 8 have short
// runs instead. The flute stays slow beneath, with two notes a bar and one long one at the end, so
// that the celesta still leads.
snow.sections.flakes2 = {
  ...snow.sections.flakes,
  musicbox:
    "p: . . . . . b | . . . . . f# | . . . . . c' | . . . a f# d | . . . . . e | . . . . . b | . . . . . c' | b g d . . .",
  flute:
    'mp<p: e - - - g - | f# - - - a - | g - - - e - | f# - - - d - | e - - - c - | b, - - - e - | c - - - a, - | b, - - - - .',
};

/**
 * The slowest piece, with the largest `hall`, so the parts leave many cells empty. The sections
 * have 8, 6 and 6 bars. In the six-bar ones a pattern of two bars comes out even, three times,
 * while one of four would be cut off; `dark` has room for both. Every section ends on E, which
 * leads to the Am of `drops` and, from its end, back to that of `dark`. A rest inside brackets
 * shifts a stroke within its cell: "(. x)" comes late, "(x .)" on time.
 */
const cave: Piece = {
  tempo: 72,
  key: 3,
  hall: 3.6,
  form: 'dark ruin drops',
  mix: {
    clarinet: 0,
    flute: -1,
    voices: -5,
    marimba: -5,
    basses: -3,
    strings: -8,
    chimes: -7,
    celesta: -4,
    bigdrum: -7,
    woodblock: -15,
    harp: -7,
  },
  sections: {
    dark: {
      chords: 'Am F/A Am E/G# Am Dm/A Bb E',
      clarinet:
        'mf: a, - - - c - b, a, | c - - - - - a, - | e - - - d - c b, | b, - - - - - . . | a, - c - e - a - | f - - - d - - - | d - - - bb, - f - | e - - - g# - - .',
      marimba: 'p: 0 . 3 . 2 . (4 3) .',
      basses: 'p: 0 - - - - - - -',
      bigdrum: 'p: X . . . . . . . | . . . . . . x .',
      woodblock: 'pp: = | . . . x . . . . | . . . . . . . (x .) | =',
    },
    ruin: {
      chords: 'F Em Dm C Bb E',
      flute:
        "mp<mf: c' - - - a - f - | b - - - g - e - | a - - - f - d - | g - - - e - - - | f - - - d - bb, - | e - - - - - . .",
      voices: 'p<mp: * - - - - - - -',
      harp: 'p: 0 2 3 4 5 4 3 2',
      basses: 'mp: 0 - - - - - - -',
      strings: 'pp<mp: * - - - - - - -',
      bigdrum: 'p: X . . . . . x .',
    },
    drops: {
      chords: 'Am Am F F Dm E',
      celesta:
        "mp: e - a - b - c' - | . . . . . . e' . | f - a - c' - . . | . . . . . . a . | d - f - a - . . | g# - - b - . . .",
      chimes: 'p: a, . . . . . . . | = | f, . . . . . . . | = | d . . . . . . . | e . . . . . . .',
      voices: 'pp: * - - - - - - -',
      marimba: 'pp: 0 . . . 2 . . . | . . (4 3) . . . . .',
      woodblock: 'pp: . . . x . . . . | . . . . . . (. x) .',
      basses: 'p<pp: 0 - - - - - - -',
    },
  },
};

/**
 * Six sections of 4+8+8+8+8+4 = 40 bars. The call is in minor here, "e a b c'": the horn announces
 * it in `alarm`, and the trumpet takes it up in `charge`. That horn's third bar starts with "-",
 * which carries the c' over the bar line, so the second and third bars must stay together.
 * `breath` is the quiet place from which the drums grow again: the timpani has two strokes in bar
 * 7 and 4×2 + 4×4 = 24 in bar 8, then `charge2` breaks in on Am.
 */
const battle: Piece = {
  tempo: 150,
  key: 2,
  hall: 1.6,
  form: 'alarm charge sky breath charge2 alarm2',
  mix: {
    trumpet: 0,
    horn: -2,
    violins: 0,
    oboe: 0,
    spiccato: -5,
    trombone: -6,
    strings: -8,
    basses: -5,
    bigdrum: -4,
    tom: -8,
    snare: -10,
    cymbal: -15,
    timpani: -7,
    tambourine: -18,
    pizzicato: -5,
  },
  sections: {
    alarm: {
      chords: 'Am Am F G',
      spiccato: 'mf<f: 0 0 (3 3) 0 2 0 (3 3) 2',
      basses: 'mf: 0 - - 0 - - 0 -',
      bigdrum: 'mf<f: X . . x . . x .',
      snare: 'p<f: = | . . . . . . (x x) x | . . . . X . . . | X . (x x) x (x x) (x x) (x x x x) (x x x x)',
      horn: "mf: = | e - a - b - c' - | - - - - . . . . | b - - - d' - - -",
    },
    charge: {
      chords: 'Am F C G Am F Dm E',
      trumpet:
        "f: e - a - b - c' - | a - - g f - - - | e - g - e' - d' c' | b - - - g - d - | e - a - b - c' - | a - - g f - c' - | d' - f - a - d' - | b - - - g# - - .",
      trombone: 'mf: 0+2 - - . 0+2 - 0+2 .',
      spiccato: 'mf: 0 0 (3 3) 0 2 0 (3 3) 2',
      basses: 'f: 0 - 0 0 - 0 2 -',
      bigdrum: 'f: X . . x . . x .',
      snare: 'mf: . . X . . (x x) X . | % | % | . . X (x x) X . (x x) (x x x x)',
      cymbal: 'f: X . . . . . . . | = | = | =',
    },
    sky: {
      chords: 'F G Am Am F G E E',
      violins:
        "f<ff: c' - - - a - f - | d' - - - b - g - | e' - - d' c' - b a | c' - - - e - - . | a - c' - f' - e' c' | d' - - b g - b d' | e' - - - b - - - | g# - b - e' - - .",
      horn: 'f: f, - - - c - - - | g, - - - d - - - | c - - - a, - - - | e - - - a, - - - | c - - - a, - - - | b, - - - g, - - - | g#, - - - b, - - - | e - - - b, - - -',
      strings: 'mf: * - - - * - - -',
      spiccato: 'mf: (0 0) 2 (3 3) 2 (0 0) 2 (3 3) 4',
      basses: 'f: 0 - - 0 0 - 2 -',
      tom: 'mf: X . x . X . x x | % | % | X x x X x x (x x) (x x)',
      snare: 'mf: . . . . X . . . | . . . . X . (x x) x',
      tambourine: 'mf: x x X x x x X x',
    },
    breath: {
      chords: 'Am Am Dm Dm F F E E',
      oboe: "mp<f: e - (d c) b, c - - . | . . . . e d c d | f - (e d) c d - - . | . . . . a g f g | a - - g f - c - | f - a - c' - - - | b - - a g# - e - | g# - b - e' - - .",
      pizzicato: 'mp<f: 0 . 3 . 2 . 3 4',
      spiccato: 'p<f: 0 . . 0 . . 0 0',
      basses: 'p<f: 0 - - - - - - -',
      tom: 'p<f: X . . x . . x . | X . . x . (x x) x x',
      timpani:
        'pp<f: a, . . . . . . . | = | d . . . . . . . | = | f, . . . . . . . | = | e, . . . e, . . . | (e, e,) (e, e,) (e, e,) (e, e,) (e, e, e, e,) (e, e, e, e,) (e, e, e, e,) (e, e, e, e,)',
    },
  },
};
// Everything from `charge` stays, and three parts come on top. The violins double the trumpet in
// bars 1 to 4 and 7; in bar 5 they come down, "e' c' b a", while the trumpet climbs. The strings
// strike with the trombone in cells 1, 5 and 7. The tom takes cells 3, 6 and 8, which the big drum
// leaves free with its 1, 4 and 7, so moving a stroke in one of them can close that gap.
battle.sections.charge2 = {
  ...battle.sections.charge,
  violins:
    "ff: e - a - b - c' - | a - - g f - - - | e - g - e' - d' c' | b - - - g - d - | e' - c' - b - a - | c' - - a f - c' - | d' - f - a - d' - | e' - - - b - - .",
  strings: 'f: * - - . * - * .',
  tom: 'f: . . x . . x . (x x)',
};
// Turns the build-up of `alarm` round: spiccato and big drum have the same notes but go from f to
// mf instead of from mf to f. The snare swaps its growing roll for a sparse pattern of two bars,
// which serves the four chords twice. Horn and basses are taken over as they are, so the call
// sounds once more before the piece returns to its beginning.
battle.sections.alarm2 = {
  ...battle.sections.alarm,
  snare: 'f<p: X . . . X . . . | . . . . X . . .',
  spiccato: 'f<mf: 0 0 (3 3) 0 2 0 (3 3) 2',
  bigdrum: 'f<mf: X . . x . . x .',
};

/**
 * The fastest piece, 4+8+8+8+8+8+4 = 48 bars, and three of the sections in `form` are added below.
 * `abyss` swings between Am and Eb, whose roots lie half an octave apart, so nothing settles until
 * F and E lead out of it. The spiccato there has three notes to a cell, and the timpani joins that
 * rhythm in the last bar with 8×3 = 24 strokes; regrouping one would set it against the other. The
 * choir has a melody in `giant` and plain chords in `abyss`.
 */
const boss: Piece = {
  tempo: 168,
  key: 3,
  hall: 2,
  form: 'steps giant stand abyss giant2 stand2 steps2',
  mix: {
    choir: 0,
    trumpet: 1,
    violins: -1,
    trombone: -1,
    horn: -3,
    spiccato: -5,
    strings: -8,
    basses: -4,
    bigdrum: -2,
    tom: -7,
    snare: -11,
    cymbal: -14,
    chimes: -6,
    timpani: -6,
  },
  sections: {
    steps: {
      chords: 'Am Am Bb Am',
      trombone: 'ff: a, - . a, . a, c - | a, - . a, . e - . | bb, - . bb, . bb, d - | a, - - - - - . .',
      basses: 'f: 0 - . 0 . 0 0 -',
      bigdrum: 'f: X . . X . X . .',
      spiccato: 'mf<f: (0 0) 0 (0 0) 0 (0 0) 0 3 2',
      chimes: 'mf: a . . . . . . . | = | = | =',
    },
    giant: {
      chords: 'Am F Bb E Am F Dm E',
      choir:
        "f: a - - - - - e - | c' - - - - - a - | bb - - - d' - - - | b - - - g# - - - | c' - - - b - a - | a - - - c' - f' - | f' - - - d' - a - | e' - - - - - - .",
      trombone: 'mp: 0+2 - - . . 0+2 0+2 .',
      spiccato: 'mf: (0 0) 2 (3 3) 2 (4 4) 2 (3 3) 2',
      basses: 'f: 0 - 0 0 - 0 0 -',
      bigdrum: 'f: X . . x X . x .',
      snare: 'mf: . . . . X . . . | % | % | . . X . X . (x x) (x x x x)',
      cymbal: 'f: X . . . . . . . | = | = | =',
    },
    stand: {
      chords: 'Am C G Dm F C Bb E',
      trumpet:
        "f: e - a - b - c' - | e' - - c' g - - - | d' - - - b - g - | f - a - d' - - - | c' - - a f - a - | g - - - c' - e' - | d' - - - f' - d' - | e' - - - b - - .",
      horn: "mf: c - - - e - - - | g - - - e - - - | g - - - d - - - | a - - - f - - - | a - - - c' - - - | e - - - g - - - | f - - - bb - - - | g# - - - b - - -",
      strings: 'mf: * - - - * - - -',
      violins:
        "mf: (a b) c' (b a) e (a b) c' e' c' | (g a) c' (b c') g (c' d') e' c' g | (g a) b (a g) d (g a) b d' b | (f g) a (g f) d (f a) d' a f | (f g) a (c' a) f (a c') f' c' a | (e g) c' (g e) c (e g) c' e' c' | (f bb) d' (bb f) d (f bb) d' f' d' | (e g#) b (g# e) b, (e g#) b e' b",
      basses: 'f: 0 - 0 0 0 - 2 -',
      tom: 'f: X . x x X . x x | % | % | X x x X x x X (x x)',
      snare: 'mf: . . X . . . X (x x)',
    },
    abyss: {
      chords: 'Am Eb Am Eb F F E E',
      violins:
        "mp<f: e - - - c - - - | eb - - - bb, - - - | a - - - e - - - | g - - - eb - - - | a - c' - f' - - - | f' - - - c' - - - | e' - d' - b - g# - | b - - - - - - .",
      choir: 'p<f: * - - - - - - -',
      chimes:
        'mf: a . . . . . . . | eb . . . . . . . | a . . . . . . . | eb . . . . . . . | f . . . . . . . | = | e . . . . . . . | =',
      basses: 'mf: 0 - - - - - - -',
      bigdrum: 'mf<f: X . . . . . . . | X . . . . . x x',
      spiccato: 'p<f: (0 0 0) (0 0 0) (0 0 0) (0 0 0) (3 3 3) (3 3 3) (2 2 2) (2 2 2)',
      timpani:
        'pp<ff: = | = | = | = | = | = | e, . . . e, . e, . | (e, e, e,) (e, e, e,) (e, e, e,) (e, e, e,) (e, e, e,) (e, e, e,) (e, e, e,) (e, e, e,)',
    },
  },
};
// The trumpet answers the choir in the even bars, with notes from their chords: "c' a f" over F in
// bar 2, "e g# b e'" over E in bar 4. The odd bars are left to the choir alone. The tom strikes in
// cells 3, 6 and 8, between the big drum's 1, 4, 5 and 7.
boss.sections.giant2 = {
  ...boss.sections.giant,
  trumpet: "f: = | . . . . c' a f - | = | . . e g# b - e' - | = | . . . . c' a c' - | = | e' - d' - b - g# -",
  tom: 'f: . . x . . x . x',
};
// Takes nothing away from `stand`. The choir moves in halves of a bar, exactly with the strings,
// and its mp matters: `mix` has it almost level with the trumpet, which plays the tune at f. The
// big drum brings over the pattern of `giant`, so the beat runs on from the section before.
boss.sections.stand2 = { ...boss.sections.stand, choir: 'mp: * - - - * - - -', bigdrum: 'f: X . . x X . x .' };
// The trombone repeats its steps but goes from ff to f, and its last note takes two cells instead
// of six. That leaves the end of bar 4 to the spiccato, basses and big drum, which come unchanged
// from `steps` and so run straight on into the opening, again on Am.
boss.sections.steps2 = {
  ...boss.sections.steps,
  trombone: 'ff<f: a, - . a, . a, c - | a, - . a, . e - . | bb, - . bb, . bb, d - | a, - . . . . . .',
};

/** Short pieces that play once, over or after the music. */
const sting = (
  tempo: number,
  key: number,
  chords: string,
  parts: Omit<Section, 'chords'>,
  mix: Piece['mix'],
): Piece => ({ tempo, key, hall: 1.8, once: true, form: 'all', mix, sections: { all: { chords, ...parts } } });

/**
 * Three bars at tempo 132 with `key` 2. The trumpet squeezes the call into the first half of bar
 * 1: "(g, g,) g, c (d e)" are four cells. Bar 2 is shared by Ab and Bb, so horn and timpani change
 * in cell 5, from eb to f and from ab to bb. The strings are written out instead of given as one
 * pattern, because the last bar has to hold and then fall silent. Horn, strings, basses and
 * timpani aren't in the mix and so get the -9.
 */
const victory = sting(
  132,
  2,
  'C Ab,Bb C',
  {
    trumpet: "f<ff: (g, g,) g, c (d e) g - e g | ab - - c' bb - - d' | c' - - - - - . .",
    horn: 'f: e - - - c - e - | eb - - - f - - - | g - - - - - . .',
    strings: 'f: * - - - * - - - | * - - - * - - - | * - - - - - . .',
    basses: 'f: 0 - - - 0 - - - | 0 - - - 0 - - - | 0 - - - - - . .',
    timpani: 'f: c . . . . . c . | ab, . . . bb, . (bb, bb,) (bb, bb,) | c . . . . . . .',
    glockenspiel: "mf: = | . . . . . . (f g) (a b) | c' (e' g') c' . . . . .",
    cymbal: 'ff: = | = | X . . . . . . .',
  },
  { trumpet: 0, glockenspiel: -9, cymbal: -11 },
);

/**
 * Just two bars. The first goes through F and G, four cells each, and the second lands on C. There
 * are no basses, so the timpani gives the roots f, g and c; without it the chords would lose their
 * ground. "c+g" in the horn is two notes at once. The glockenspiel's -9 equals what it would get
 * unnamed, while the cymbal needs its entry to stay lower.
 */
const triumph = sting(
  144,
  0,
  'F,G C',
  {
    trumpet: 'f<ff: c (d e) f a g - b d | e - - - - - . .',
    horn: 'f: a, - c - d - g - | c+g - - - - - . .',
    strings: 'f: * - - - * - - - | * - - - - - . .',
    timpani: 'f: f, . . . g, . (g, g,) (g, g,) | c . . . . . . .',
    glockenspiel: "mf: = | c (e g) c' . . . . .",
    cymbal: 'f: = | X . . . . . . .',
  },
  { trumpet: 0, glockenspiel: -9, cymbal: -11 },
);

/**
 * Three bars, with neither brass nor drums. The clarinet sinks through both chords of bar 1, "e d
 * c" over Am and "f e d" over Dm, and in bar 2 reaches g#, which wants to go on to the a of the
 * last bar. The harp waits until that a has arrived and then climbs alone while the others hold,
 * so its five notes are the last to begin. The basses aren't in the mix and get the -9, a little
 * under the strings.
 */
const defeat = sting(
  88,
  2,
  'Am,Dm E Am',
  {
    clarinet: 'mf<p: e - d c f - e d | b, - c - b, - g#, - | a, - - - - - . .',
    strings: 'mp<p: * - - - * - - - | * - - - - - - - | * - - - - - . .',
    basses: 'mp<p: 0 - - - 0 - - - | 0 - - - - - - - | 0 - - - - - . .',
    harp: 'p: = | = | 0 2 3 4 5 . . .',
  },
  { clarinet: 0, strings: -7, harp: -6 },
);

/** By the path of the file. */
export const MUSIC: Readonly<Record<string, Piece>> = {
  'bg/lo': login,
  'bg/city': village,
  'bg/forest': forest,
  'bg/desert': desert,
  'bg/snow': snow,
  'bg/cave': cave,
  'bg/fight': battle,
  'bg/boss': boss,
  'common/victor': victory,
  'common/fail': defeat,
  'ui/fubenshengli': triumph,
};
