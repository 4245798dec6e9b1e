// What a trade holds in its hand for good, the grip at (0,0), and how it is held: `hold` changes the resting pose,
// `act` is the gesture that can be seen from afar (clip idle2).
import type { Moves } from '../brush/clip';
import type { Choices, Place } from '../brush/look';
import { cord, darker, disc, fill, halo, INK, lighter, oval, shape, stroke, turn } from '../brush/paint';

/**
 * The tools share these colours, and some shades are worked out from them: the coin's ring is
 * `darker(GOLD, 0.3)`, its middle `lighter(GOLD, 0.6)`. A change here thus reaches several tools
 * at once. The handles of pan and rod and the stripe on the trumpet's cloth have their own
 * literals and don't follow.
 */
const GOLD = '#ffc93f',
  STEEL = '#dfe8f6',
  WOOD = '#8a5230',
  PAPER = '#fff2dc';
/** A four-pointed gleam. */
const glint = (x: number, y: number, r: number) =>
  fill(
    `! ${[
      [0, -1],
      [0.25, -0.25],
      [1, 0],
      [0.25, 0.25],
      [0, 1],
      [-0.25, 0.25],
      [-1, 0],
      [-0.25, -0.25],
    ]
      .map(([dx, dy]) => `${x + dx * r},${y + dy * r}`)
      .join(' ')}`,
    '#ffffff',
  );

// `loose` bits fly off a tool: [name, place, picture, lines for idle, lines for idle2].
const bubble = (r: number) => shape(oval(0, 0, r), '#ff9ad4', { shade: r / 3, rim: 2 });
/**
 * Later pieces cover earlier ones, so the order counts: the wide ink stem, the head, then the same
 * stem in yellow. The stem's path is written twice and must stay equal. At widths 7 and 2.4 it
 * leaves (7 - 2.4) / 2 = 2.3 of ink on either side.
 */
const note =
  stroke('M5 5L5 -13Q14 -11 13 -2', INK, 7) +
  shape(oval(0, 6, 6, 4.6), '#ffe27a', { shade: 1, rim: 1.6 }) +
  stroke('M5 5L5 -13Q14 -11 13 -2', '#ffe27a', 2.4);
/**
 * Four strokes fan out towards negative y and leave the middle free. Sledge and gavel strike
 * towards positive y, so they turn it by 180: the tip at (-12,-26) comes to (12,26), away from the
 * struck end.
 */
const bang = cord('M-16 -4L-27 -10M-7 -14L-12 -26M7 -14L12 -26M16 -4L27 -10', '#fff0a0', 3);
/**
 * The yolk comes second so that it lies on the white. Both are drawn around (0,0), and the pan
 * puts them at x 56, the middle of its opening from 22 to 90. Each toss there adds a full turn,
 * -360 and then -720, so the egg lands the way it left.
 */
const egg =
  shape('-22,1 -14,-4 -2,-3 8,-6 22,0 14,6 0,5 -12,8', '#ffffff', { shade: 2, line: 2 }) +
  shape('-7,0 -4,-7 2,-9 8,-7 11,0 2,3', '#ffb52e', { shade: 2, line: 2, rim: 3 });
/**
 * The curve starts at (0,0) and bends first to one side, then to the other, up to y -24. Its place
 * in `loose` is therefore the foot of the wisp. The pan uses it twice, at frames 0 to 30 and 18 to
 * 48, so that the second appears before the first is gone.
 */
const steam = stroke('M0 0Q7 -6 0 -12Q-7 -18 0 -24', '#ffffff', 4.5, 0.9);
/** Seen from one frame to another, moving by `line` meanwhile. */
const seen = (from: number, to: number, line?: string): Flight => ({
  show: `o 0:0 ${from}:0 ${from + 3}:1 ${to - 5}:1 ${to}:0`,
  move: line,
});
/**
 * A gleam lasts 16 frames from `from` on: `twinkle(14)` is seen from 14 to 30 and largest at 22.
 * The lines for idle in these tools end by frame 48, so `from` should be no more than 32 there.
 */
const twinkle = (from: number) => {
  // The second key repeats 0.2 at `from`, which holds the gleam small until then; without it the
  // growth would already begin at frame 0. For 14 this gives `0:0.2 14:0.2 22:1.2 30:0.2`.
  const size = `0:0.2 ${from}:0.2 ${from + 8}:1.2 ${from + 16}:0.2`;
  // Both axes take the same sizes, so the star keeps its proportions. The largest moment falls
  // where `seen` shows the bit fully: from 14 on, that is frames 17 to 25, with the peak at 22. At
  // the smallest size, at 14 and 30, it is at 0 and can't be seen.
  return seen(from, from + 16, `sx ${size} | sy ${size}`);
};

/** When a loose bit is seen and how it moves. */
interface Flight {
  /**
   * A line of `frame:value` keys for `o`, from 0 for hidden to 1 for fully seen. It is kept apart
   * from `move` because `looseLines` writes the two under different names, this one with a leading
   * `@`.
   */
  readonly show: string;
  /**
   * One or more lines joined by ` | `, for instance `x`, `y` and `r`. They start with a key at 0
   * and repeat the first value until the bit appears: bubble2 has `y 0:0 13:0 45:36`, so it waits
   * until 13. Without `move`, `looseLines` writes no such line, as for the egg in idle.
   */
  readonly move?: string;
}
/**
 * The order is fixed, since `looseLines` picks the flight by its index, 3 or 4; a new member in
 * front of them would shift both. A bit for the gesture alone needs an explicit `undefined` at
 * index 3, as the sledge's sparks have. Names must differ within a tool, because they become keys
 * and a later one would replace an earlier one.
 */
type Bit = readonly [name: string, place: Place, art: string, idle?: Flight, gesture?: Flight];

/**
 * Only `art` is required; the club has nothing else. Where `hold` and `act` name the same part,
 * `act` begins and ends at the offset that closes the line in `hold`: the sledge's `arm_near`
 * rests at `+30`, and its gesture runs from `0:30` to `60:30`. Change these together, or the arm
 * jumps when the gesture starts or ends.
 */
export interface Tool {
  /**
   * Not readonly, because the loop below the table replaces it for tools with a `grip`. In the
   * table it is drawn in the tool's own coordinates; once the module has loaded, (0,0) is the
   * point where the hand holds it.
   */
  art: string;
  /** Where it is held, if not at its own middle. */
  readonly grip?: Place;
  /** Sparks, notes and bubbles that leave it. */
  readonly loose?: readonly Bit[];
  /** How its bearer stands. */
  readonly hold?: Moves;
  /** The gesture of the trade. */
  readonly act?: Moves;
}

/**
 * Frames in `act` and `loose` belong together and have to be moved together. The sledge's `weapon`
 * comes down at 20 and 36, and its sparks are seen from 19 and 35; the gavel strikes at 13 and 29,
 * with its bangs from 12 and 28. The pan's egg leaves at 11 and is back at 25, around the swing of
 * the pan at 15. Lines of `act` for parts of the body run to frame 60, while idle lines of loose
 * bits stay within 48.
 */
export const tools: Choices<Tool> = {
  club: {
    art:
      shape('-12,-4! 12,-6 40,-13 54,-8 56,2 48,11 14,6 -12,4!', WOOD, {
        shade: 6,
        inside: stroke('M14 -3L34 -5M22 3L40 4', '#5a3424', 2.2),
      }) +
      fill('M34 -12L38 -22L43 -12ZM46 9L52 18L54 6Z', '#e8ecf6') +
      stroke('M34 -12L38 -22L43 -12ZM46 9L52 18L54 6Z', INK, 2),
  },
  sledge: {
    // a smith's, still warm
    art:
      shape('-20,-4 58,-4.5 58,4.5 -20,4', WOOD, 3) +
      shape('44,-25! 72,-25! 75,0 72,25! 44,25! 41,0', '#7a84a4', {
        shade: 6,
        rim: 3,
        inside:
          stroke('M41 -15H75', '#5a6284', 3) +
          fill('! 36,15 80,15 80,30 36,30', '#ff8a3a') +
          stroke('M41 15H75', '#ffd88a', 3),
      }),
    loose: [
      [
        'spark1',
        [58, 30],
        turn(bang, 0, 0, 180),
        undefined,
        seen(19, 29, 'sx 0:0.4 19:0.4 25:1.3 | sy 0:0.4 19:0.4 25:1.3'),
      ],
      [
        'spark2',
        [58, 30],
        turn(bang, 0, 0, 180),
        undefined,
        seen(35, 45, 'sx 0:0.4 35:0.4 41:1.3 | sy 0:0.4 35:0.4 41:1.3'),
      ],
    ],
    hold: { arm_near: 'r ~2@3+30', fore_near: 'r ~2@6+40', weapon: 'r ~2@8+10' },
    act: {
      arm_near: 'r 0:30 14:190 20:66 23:78 30:190 36:66 39:78 60:30',
      fore_near: 'r 0:50 14:50 20:12 30:50 36:12 60:50',
      weapon: 'r 0:10 14:128 20:-24 23:-8 30:128 36:-24 39:-8 60:10',
      body: 'r 0:0 14:8 20:-10 30:8 36:-10 60:0',
      head: 'r 0:0 14:-6 20:8 30:-6 36:8 60:0',
    },
  },
  flask: {
    // it is supposed to do that
    art:
      shape('-9,-30! 9,-30! 9,-16! 20,2 18,16 0,22 -18,16 -20,2 -9,-16!', '#e0f8ff', {
        shade: 4,
        rim: 3,
        inside:
          fill('-30,-2 -10,-6 8,0 30,-5 30,40 -30,40', '#ff5fb8') +
          fill(oval(-6, 6, 3), '#ffc0e4') +
          fill(oval(6, 10, 2.4), '#ffc0e4') +
          fill(oval(3, 3, 1.8), '#ffc0e4'),
      }) +
      shape('-11,-35 11,-35 11,-28 -11,-28', '#e0f8ff', { shade: 2, line: 2.2 }) +
      stroke('M-12 -2Q-14 8 -8 14', '#ffffff', 2.6),
    grip: [0, -22],
    loose: [
      ['bubble1', [4, -22], bubble(7), seen(0, 32, 'y 0:0 32:30 48:30 | x 0:6 12:16 24:18 32:26 48:26')],
      ['bubble2', [8, -24], bubble(5), seen(13, 45, 'y 0:0 13:0 45:36 48:36 | x 0:4 13:4 25:18 36:20 48:28')],
      ['bubble3', [0, -20], bubble(4), seen(24, 48, 'y 0:0 24:0 48:26 | x 0:8 24:8 36:18 48:22')],
    ],
    hold: { arm_near: 'r ~2@3+66', fore_near: 'r ~3@6+28', weapon: 'r ~5@8+-22' },
    act: {
      arm_near: 'r 0:66 10:76 44:76 60:66',
      fore_near: 'r 0:28 10:34 44:34 60:28',
      weapon: 'r 0:-22 10:4 15:-40 20:4 25:-40 30:4 35:-40 44:-16 60:-22',
      head: 'r 0:0 12:-6 44:-6 60:0',
      '@eyes': 'a 0:eyes 26:eyes_hurt 44:eyes',
    },
  },
  scales: {
    // weighed before your eyes
    art:
      cord('M0 -4L0 -34M-26 -32Q0 -42 26 -32', GOLD, 4) +
      stroke('M-26 -32L-37 -8M-26 -32L-15 -8M26 -32L15 -2M26 -32L37 -2', INK, 2) +
      shape(oval(0, -38, 5), '#e8433f', { line: 2.2, shade: 2 }) +
      shape(oval(-31, -12, 5, 4), '#ff5f9a', { line: 2, shade: 1 }) +
      shape(oval(-22, -13, 6, 5), '#5fc8ff', { line: 2, shade: 1 }) +
      shape('! -40,-8 -12,-8 -18,1 -34,1', GOLD, { shade: 3, rim: 2.4 }) +
      shape('20,-4 22,-14 20,-19! 32,-19! 30,-14 33,-4', '#c9905a', { line: 2.2, shade: 2 }) +
      shape('! 12,-2 40,-2 34,7 18,7', GOLD, { shade: 3, rim: 2.4 }),
    grip: [0, -38],
    hold: { arm_near: 'r ~1@3+70', fore_near: 'r ~1.5@6+24', weapon: 'r ~4@8' },
    act: {
      weapon: 'r 0:0 8:14 16:-12 24:9 32:-6 40:4 50:0 60:0',
      head: 'r 0:0 8:-5 16:5 24:-4 32:3 44:8 54:8 60:0',
      '@eyes': 'a 0:eyes 42:eyes_shut 54:eyes',
    },
  },
  pan: {
    // sunny side up
    art:
      shape('-20,-4 30,-4! 30,4! -20,4', '#6a3c22', 2) +
      shape('24,-3! 88,-3! 82,10 70,14 42,14 30,10', '#6a7088', { shade: 4, rim: 0 }) +
      shape('22,-4 34,-11 56,-13 78,-11 90,-4 78,3 56,5 34,3', '#50546e', { shade: 2, rim: 3 }),
    loose: [
      [
        'egg',
        [56, -6],
        egg,
        { show: 'o 0:1 48:1' },
        { show: 'o 0:1 60:1', move: 'y 0:0 11:0 18:50 25:0 34:0 41:50 48:0 | r 0:0 11:0 25:-360 34:-360 48:-720' },
      ],
      ['steam1', [46, -16], steam, seen(0, 30, 'y 0:0 30:16')],
      ['steam2', [64, -16], steam, seen(18, 48, 'y 0:0 18:0 48:16')],
    ],
    hold: { arm_near: 'r ~2@3+34', fore_near: 'r ~2@6+46', weapon: 'r ~2@8+6' },
    act: {
      weapon: 'r 0:6 10:-8 15:26 22:2 32:-8 37:26 44:2 60:6',
      fore_near: 'r 0:46 10:34 15:70 22:46 32:34 37:70 44:46 60:46',
      head: 'r 0:0 10:-5 15:4 22:0 32:-5 37:4 60:0',
    },
  },
  halberd: {
    art:
      shape('-50,-3.4 96,-3.4! 96,3.4! -50,3.4', WOOD, 2) +
      shape('66,2! 64,14 54,26! 80,32 98,24! 90,12 88,2!', STEEL, { shade: 4, rim: 3 }) +
      shape('70,-3! 74,-14 68,-24! 84,-16 88,-3!', STEEL, 3) +
      shape('94,-5! 104,-9 128,0! 104,9 94,5!', STEEL, { shade: 3, rim: 3 }) +
      shape('60,-6! 66,-6 66,6 60,6! 48,10 52,2! 46,0 52,-3! 48,-9', '#e8433f', { shade: 2, line: 2.2 }),
    hold: { arm_near: 'r ~1@3+32', fore_near: 'r ~1@6+54', weapon: 'r ~1@8+46' },
    act: {
      arm_near: 'r 0:32 8:64 12:30 60:32',
      fore_near: 'r 0:54 8:50 12:54 60:54',
      weapon: 'r 0:46 8:62 12:44 60:46',
      body: 'y 0:0 8:3 12:-1 16:0 60:0',
      head: 'r 0:0 12:3 22:14 36:14 44:-8 54:-8 60:0',
    },
  },
  rod: {
    art:
      cord('M-24 1Q40 -6 104 10', '#c98a4a', 3.4) +
      shape('-28,-4 2,-4 2,4 -28,4', '#6a3c22', 2) +
      shape(oval(12, 6, 7), STEEL, { shade: 2, line: 2.2 }) +
      stroke('M104 10Q112 34 108 62', '#ffffff', 1.8) +
      shape(oval(108, 66, 5.6, 7), '#ff5a4a', {
        shade: 2,
        line: 2.2,
        inside: fill('! 100,56 118,56 118,65 100,65', '#ffffff'),
      }),
    hold: { arm_near: 'r ~2@3+36', fore_near: 'r ~3@6+64', weapon: 'r ~3@8+48' },
    act: {
      arm_near: 'r 0:36 12:150 20:70 26:60 60:36',
      fore_near: 'r 0:64 12:60 20:20 60:64',
      weapon: 'r 0:48 12:118 20:10 26:22 34:16 60:48',
      body: 'r 0:0 12:8 20:-8 60:0',
    },
  },
  open_book: {
    art:
      shape('0,4! -8,-18 2,-26! 26,-18! 46,-30! 52,-8 42,4! 24,10!', '#c8324a', { shade: 4 }) +
      shape('24,5! 8,-1 0,-2! 4,-24! 16,-23 25,-16! 34,-26 44,-27! 46,-4! 34,-2', PAPER, {
        shade: 3,
        line: 2.2,
        inside:
          stroke('M25 -18L24 6', darker(PAPER, 0.4), 2.6) +
          stroke('M8 -17L20 -14M7 -11L19 -8M30 -17L41 -20M30 -11L41 -14', '#a09ac0', 2),
      }),
    hold: {
      arm_near: 'r ~1@3+36',
      fore_near: 'r ~1.5@6+66',
      arm_far: 'r ~1@4+30',
      fore_far: 'r ~1@7+60',
      weapon: 'r ~1.5@8+4',
      head: 'r ~1.4@5+-6',
    },
    act: {
      head: 'r 0:-6 10:-12 30:-10 38:6 50:6 60:-6',
      arm_far: 'r 0:30 12:50 18:36 24:50 30:30 60:30',
      '@eyes': 'a 0:eyes 6:eyes_shut 9:eyes 40:eyes_shut 43:eyes',
    },
  },
  coin: {
    // the bank's first, and its largest
    art: turn(
      shape(disc(0, 0, 23), GOLD, {
        shade: 5,
        rim: 4,
        inside:
          stroke(oval(0, 0, 16.5), darker(GOLD, 0.3), 2.6) +
          fill('! 0,-11 8,0 0,11 -8,0', lighter(GOLD, 0.6)) +
          stroke('M0 -11L8 0L0 11L-8 0Z', darker(GOLD, 0.35), 2.4),
      }),
      20,
      3,
      0,
    ),
    loose: [['gleam', [33, -11], glint(0, 0, 11), twinkle(14)]],
    hold: { arm_near: 'r ~1@3+46', fore_near: 'r ~1.5@6+34', weapon: 'r ~3@8' },
    act: {
      tool: 'y 0:0 10:-3 24:52 38:0 41:-4 46:0 60:0 | sx 0:1 10:1 17:-1 24:1 31:-1 38:1 60:1',
      arm_near: 'r 0:46 8:34 13:62 34:52 40:40 60:46',
      head: 'r 0:0 12:4 24:10 38:-2 60:0',
    },
  },
  charter: {
    // a list of members that never ends, and the pen for it
    art:
      shape('-4,-14! 30,-22! 34,12! 40,40 30,50! 6,54! 10,44 2,14!', PAPER, {
        shade: 5,
        rim: 2.4,
        inside:
          stroke('M6 -8L26 -12M7 0L27 -4M9 8L28 4M11 17L30 13M14 26L32 22', '#8a84b0', 2.2) +
          fill(oval(27, 38, 5.6), '#e8433f'),
      }) + shape('-8,-18 32,-27 35,-19 -5,-9', '#c9a06a', { shade: 2 }),
    hold: {
      arm_near: 'r ~1@3+38',
      fore_near: 'r ~1.5@6+62',
      weapon: 'r ~2@8+4',
      arm_far: 'r ~2@3+34',
      fore_far: 'r ~4@2*2+58',
    },
    act: {
      weapon: 'r 0:4 10:16 44:16 60:4',
      arm_near: 'r 0:38 10:58 44:58 60:38',
      fore_near: 'r 0:62 10:24 44:24 60:62',
      head: 'r 0:0 10:-6 18:4 26:-4 34:4 44:0 60:0',
    },
  },
  trumpet: {
    // with the arena's colours
    art:
      shape('-22,-3 40,-4! 62,-10 76,-20! 80,0! 76,20! 62,10 40,4! -22,3', GOLD, {
        shade: 4,
        rim: 3,
        inside: stroke('M4 -8V8M24 -8V8', darker(GOLD, 0.3), 3),
      }) +
      shape(oval(77, 0, 5, 18), darker(GOLD, 0.35), { line: 2.4, shade: 0, rim: 0 }) +
      shape('-30,-5 -22,-3 -22,3 -30,5', GOLD, 2) +
      shape('4,5! 40,5! 40,50! 31,40! 22,54! 13,40! 4,50!', '#e8433f', {
        shade: 6,
        inside: stroke('M4 9H40', '#fff2dc', 4) + fill('! 22,15 29,25 22,35 15,25', GOLD),
      }),
    loose: [
      [
        'note1',
        [92, -10],
        note,
        undefined,
        seen(14, 34, 'x 0:0 14:0 34:30 | y 0:0 14:0 34:26 | r 0:0 14:-20 24:16 34:-10'),
      ],
      [
        'note2',
        [92, 6],
        note,
        undefined,
        seen(24, 44, 'x 0:0 24:0 44:36 | y 0:0 24:0 44:8 | r 0:0 24:14 34:-16 44:10'),
      ],
      [
        'note3',
        [90, -4],
        note,
        undefined,
        seen(33, 54, 'x 0:0 33:0 54:26 | y 0:0 33:0 54:34 | r 0:0 33:-14 44:16 54:-8'),
      ],
    ],
    hold: { arm_near: 'r ~2@3+40', fore_near: 'r ~2@6+46', weapon: 'r ~2@8+30' },
    act: {
      arm_near: 'r 0:40 12:92 48:92 60:40',
      fore_near: 'r 0:46 12:62 48:62 60:46',
      weapon: 'r 0:30 12:18 20:24 26:16 32:24 38:16 48:20 60:30',
      body: 'r 0:0 12:7 48:7 60:0 | sy 0:1 10:1.04 16:0.98 48:0.98 60:1',
      head: 'r 0:0 12:4 48:4 60:0',
      '@eyes': 'a 0:eyes 14:eyes_shut 48:eyes',
    },
  },
  jewel: {
    // uncut it was a mountain
    art:
      halo(18, -16, 40) +
      shape('! -6,-22 6,-38 30,-38 42,-22 18,14', '#ff5f9a', {
        shade: 0,
        rim: 0,
        inside:
          fill('! -6,-22 6,-38 10,-22', '#ffb0d0') +
          fill('! 6,-38 30,-38 26,-22 10,-22', '#ff8ab8') +
          fill('! 30,-38 42,-22 26,-22', '#e84a8a') +
          fill('! 10,-22 26,-22 18,14', '#ff77ac') +
          fill('! 26,-22 42,-22 18,14', '#c8327a') +
          stroke('M-6 -22H42M6 -38L10 -22L18 14L26 -22L30 -38', '#ffe0ee', 1.8),
      }),
    loose: [
      ['gleam1', [4, -32], glint(0, 0, 14), twinkle(4)],
      ['gleam2', [34, -12], glint(0, 0, 11), twinkle(26)],
    ],
    hold: { arm_near: 'r ~1@3+56', fore_near: 'r ~1.5@6+22', weapon: 'r ~5@8+-12', head: 'r ~1.2@5+-3' },
    act: {
      arm_near: 'r 0:56 14:96 46:96 60:56',
      fore_near: 'r 0:22 14:20 46:20 60:22',
      tool: 'sx 0:1 14:1 22:0.3 30:1 38:0.3 46:1 60:1',
      head: 'r 0:-3 14:8 46:8 60:-3',
    },
  },
  bone: {
    // for whoever sits first
    art: shape(
      '-14,-5 22,-5! 24,-13 34,-14 36,-4 42,2 36,11 26,9! 22,5! -14,5! -18,12 -28,11 -29,2 -33,-5 -26,-13 -17,-11!',
      '#fff4e0',
      { shade: 4, rim: 2.4 },
    ),
    hold: { arm_near: 'r ~2@3+40', fore_near: 'r ~3@6+70', weapon: 'r ~4@8+30' },
    act: {
      arm_near: 'r 0:40 12:96 20:74 28:96 36:74 44:96 60:40',
      fore_near: 'r 0:70 12:10 44:10 60:70',
      weapon: 'r 0:30 12:34 20:-6 28:34 36:-6 44:34 60:30',
      body: 'y 0:0 16:0 20:5 24:0 32:0 36:5 40:0 60:0',
    },
  },
  gavel: {
    // going, going …
    art:
      shape('-18,-3.6 40,-3.6 40,3.6 -18,3.6', WOOD, 2) +
      shape('34,-24! 60,-24! 60,24! 34,24!', '#a8502f', { shade: 5, rim: 3 }) +
      shape('31,-28 63,-28 63,-18 31,-18', GOLD, { shade: 3 }) +
      shape('31,18 63,18 63,28 31,28', GOLD, { shade: 3 }),
    loose: [
      [
        'bang1',
        [47, 30],
        turn(bang, 0, 0, 180),
        undefined,
        seen(12, 22, 'sx 0:0.4 12:0.4 18:1.2 | sy 0:0.4 12:0.4 18:1.2'),
      ],
      [
        'bang2',
        [47, 30],
        turn(bang, 0, 0, 180),
        undefined,
        seen(28, 38, 'sx 0:0.4 28:0.4 34:1.2 | sy 0:0.4 28:0.4 34:1.2'),
      ],
    ],
    hold: {
      arm_near: 'r ~2@3+72',
      fore_near: 'r ~2@6+14',
      weapon: 'r ~4@8+12',
      arm_far: 'r ~2@3+30',
      fore_far: 'r ~2@5+70',
    },
    act: {
      arm_near: 'r 0:72 8:176 13:64 16:76 24:176 29:64 32:76 60:72',
      fore_near: 'r 0:14 8:50 13:16 24:50 29:16 60:14',
      weapon: 'r 0:12 8:110 13:-20 16:0 24:110 29:-20 32:0 60:12',
      body: 'r 0:0 8:6 13:-9 24:6 29:-9 60:0',
      head: 'r 0:0 8:-5 13:8 24:-5 29:8 60:0',
    },
  },
};
// Shifts the drawing so that the grip comes to (0,0): the flask's `[0, -22]` moves everything by
// 22 in y, and its rim goes from -35 to -13. This may run only once for each tool, as a second
// pass would shift the art again. The places in `loose` are not shifted, so for such a tool they
// are written as measured from the grip; the flask's bubbles start at -20 to -24, just beyond the
// rim.
for (const tool of Object.values(tools)) if (tool.grip) tool.art = turn(tool.art, -tool.grip[0], -tool.grip[1], 0);

/** The lines of a tool's loose bits for idle (3) or idle2 (4); a bit without its own lines for idle2 keeps those of idle. */
export const looseLines = ({ loose = [] }: Partial<Tool>, column: 3 | 4): Moves =>
  Object.fromEntries(
    loose.flatMap((bit) => {
      // A flight is taken whole: one for idle2 without `move` doesn't borrow that of idle. With no
      // flight at all, as for spark1 in idle, `show` falls back to `o 0:0 48:0`, so the bit still
      // gets a line that keeps it hidden. A tool without `loose` yields an empty object.
      const { show, move }: Partial<Flight> = bit[column] ?? bit[3] ?? {};
      return [[`@loose_${bit[0]}`, show ?? 'o 0:0 48:0'], ...(move ? [[`loose_${bit[0]}`, move]] : [])];
    }),
  );
