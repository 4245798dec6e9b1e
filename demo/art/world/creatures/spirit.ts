// What has no feet: ghosts, flames, frost, whirlwinds, jellies. They hover, and their lower end trails behind.

import { addEyes, type EyePictures, gaze } from '../brush/eyes';
import type { Choices, Clips, Creature, Place } from '../brush/look';
import { cord, darker, fill, halo, INK, lighter, oval, shadow, shape, stroke, turn } from '../brush/paint';
import { Rig } from '../brush/rig';

/**
 * A shard with sharp facets: the outline in the given colour and a paler plane laid inside it. The
 * ridge repeats some corners of the outline, so the two strings have to be changed together or the
 * plane comes loose from the edge.
 */
const ice = (points: string, ridge: string, color: string) =>
  shape(`! ${points}`, color, { shade: 5, rim: 3, inside: fill(`! ${ridge}`, '#ffffff', 0.7) });

/**
 * What one kind adds to the common skeleton. Places are points in the coordinates of the art, with
 * negative y above the ground. The optional members may be left out freely, with one tie: held
 * needs a second arm place, because its bone hangs from the far arm.
 */
interface Form {
  readonly shadow: number;
  /** Near and far. */
  readonly arms: readonly Place[];
  /**
   * Start of tail1, start of tail2 and the end of the tail. Left out, the tail hangs straight down
   * below the body.
   */
  readonly tailAt?: readonly [Place, Place, Place];
  tail(look: Creature): string;
  body(look: Creature): string;
  /**
   * The side is 0 for the near arm and 1 for the far one, and the forms test it as a truth value.
   * It matches the index in arms.
   */
  arm?(side: number, look: Creature): string;
  crown?(look: Creature): string;
  eyes(look: Creature): EyePictures;
  /** What the far hand carries. */
  held?(look: Creature): readonly [bone: string, place: Place, art: string];
}

/**
 * The body covers the upper edge of the tail, so the two outlines have to overlap or a gap opens
 * when the tail swings. In the ghost the tail begins at -82 and the body reaches down to -70.
 */
const forms: Choices<Form> = {
  ghost: {
    shadow: 34,
    arms: [
      [-22, -74],
      [20, -74],
    ],
    tail: ({ cloth }) =>
      shape('-24,-82! 24,-82! 30,-58 28,-40! 18,-46 12,-26! 2,-38 -8,-16! -16,-32 -30,-8! -40,-30 -36,-58', cloth, {
        shade: 9,
        rim: 0,
        inside: stroke('M-8 -70Q-16 -46 -22 -26M8 -70L4 -44', darker(cloth, 0.35), 2.4),
      }),
    body: ({ cloth, gold, gem }) =>
      shape('2,-148! 24,-138 38,-116 38,-92 28,-76! 4,-70 -24,-76! -32,-96 -26,-124 -14,-140', cloth, {
        shade: 9,
        rim: 3,
        inside:
          fill('6,-130 26,-122 32,-102 24,-84 4,-80 -14,-88 -16,-108', INK) +
          stroke('6,-130 26,-122 32,-102 24,-84 4,-80 -14,-88 -16,-108', gold, 4),
      }) +
      shape('-26,-78 2,-70 30,-78 32,-70 4,-60 -28,-68', gold, { shade: 3, line: 2.2 }) +
      shape(oval(6, -65, 6), gem, { shade: 2, line: 2 }),
    arm: (side, { cloth }) =>
      side
        ? shape('14,-80! 28,-78 44,-62 46,-46! 38,-50 32,-42! 24,-52 12,-60', cloth, 5)
        : shape('-28,-80! -12,-80! -2,-62 2,-44! -8,-48 -14,-40! -24,-50 -32,-62', cloth, 6),
    // The bone stands at 40,-50, exactly where the cord starts, so the lamp swings from the hand
    // that holds it and not about its own middle.
    held: ({ gem, gold }) => [
      'lamp',
      [40, -50],
      halo(42, -22, 34) +
        cord('M40 -50L42 -38', gold, 3) +
        shape('30,-38! 42,-44 54,-38! 52,-32! 32,-32!', gold, { shade: 3, line: 2.2 }) +
        shape('32,-32! 52,-32! 54,-14 50,-8! 34,-8! 30,-14', gem, {
          shade: 3,
          rim: 3,
          inside: fill(oval(42, -18, 6, 9), '#ffffff', 0.9) + stroke('M42 -34L42 -6', gold, 2.4),
        }) +
        shape('32,-10 52,-10 52,-4 32,-4', gold, { shade: 2, line: 2 }),
    ],
    // The eyes take the colour of the lamp light, which is why this is a method of the look and
    // not a fixed value as in the serpents.
    eyes: ({ gem }) =>
      gaze(
        'glow',
        [
          [2, -104, 4.6, 7],
          [21, -104, 4, 6.6],
        ],
        { iris: gem },
      ),
  },
  ember: {
    shadow: 36,
    arms: [
      [-26, -66],
      [26, -66],
    ],
    // Lies behind the body, whose top at -110 covers the straight lower edge of the flames at
    // about -83.
    crown: ({ flame, core }) =>
      shape(
        '-28,-84! -40,-108 -30,-130! -22,-118 -16,-152! 0,-132 8,-168! 20,-136 32,-144! 38,-118 46,-122! 40,-96 28,-82!',
        flame,
        {
          shade: 7,
          rim: 3,
          inside: fill('-22,-80 -24,-104 -12,-122 2,-112 8,-138 18,-114 28,-120 28,-96 24,-80', core),
        },
      ),
    tail: ({ stone, core }) =>
      shape('! -24,-58 22,-58 18,-40 10,-32 4,-14 -6,-4 -8,-18 -16,-32', stone, {
        shade: 6,
        rim: 0,
        inside: stroke('M-12 -52L-4 -38L-8 -24M10 -54L4 -40', core, 3.4),
      }),
    body: ({ stone, core }) =>
      shape('! -34,-80 -24,-102 6,-110 32,-102 42,-80 36,-56 10,-46 -22,-50 -36,-62', stone, {
        shade: 9,
        rim: 3,
        inside: stroke('M-30 -66L-18 -62L-12 -50M-26 -94L-18 -84M34 -62L24 -56L26 -48', core, 3.6),
      }) +
      shape('-2,-68! 10,-66 26,-69! 22,-58 10,-54 2,-58', core, { line: 2.4, shade: 0, rim: 0 }) +
      fill('M4 -68L9 -67L6 -61ZM16 -67L21 -68L20 -61Z', INK),
    // Both arms are a flame with a stone fist over it. The fist is joined on second, so it hides
    // the lower part of the fire.
    arm: (side, { stone, core, flame }) =>
      side
        ? shape('26,-76 40,-76! 52,-92! 54,-72 50,-56 36,-52 26,-60', flame, {
            shade: 4,
            inside: fill(oval(42, -66, 7, 7), core),
          }) + shape('! 34,-62 46,-68 56,-58 52,-44 38,-44 32,-52', stone, 5)
        : shape('-26,-76 -42,-78! -56,-96! -58,-74 -54,-54 -38,-48 -24,-58', flame, {
            shade: 4,
            inside: fill(oval(-44, -66, 7, 8), core),
          }) + shape('! -64,-58 -50,-70 -36,-64 -32,-48 -44,-38 -60,-44', stone, { shade: 5, rim: 3 }),
    eyes: ({ core }) =>
      gaze(
        'glow',
        [
          [0, -82, 6, 6],
          [23, -82, 5.4, 5.6],
        ],
        { iris: core },
      ),
  },
  frost: {
    shadow: 36,
    arms: [
      [-26, -72],
      [28, -72],
    ],
    // The colour is renamed to blue because the helper above is also called ice. Taken under its
    // own name it would hide the helper, and the calls would try to run a string.
    crown: ({ ice: blue }) =>
      ice('-24,-94 -42,-120 -36,-134 -22,-124 -4,-98', '-36,-134 -22,-124 -4,-98 -12,-96 -28,-120', blue) +
      ice('-12,-98 -8,-148 6,-164 18,-144 20,-98', '6,-164 18,-144 20,-98 8,-98 6,-140', blue) +
      ice('16,-98 34,-126 48,-134 50,-116 34,-90', '48,-134 50,-116 34,-90 28,-94 40,-116', blue),
    tail: ({ ice: blue }) =>
      ice('-26,-60 24,-60 16,-36 8,-30 0,0 -10,-28 -20,-38', '2,-60 24,-60 16,-36 8,-30 2,-8 0,-34', blue),
    // The ragged snow collar comes second and lies over the lower half of the crystal, where it
    // also hides the joint with the tail.
    body: ({ ice: blue, snow }) =>
      shape('! -34,-84 -20,-106 8,-112 34,-102 44,-80 34,-56 6,-46 -24,-54', blue, {
        shade: 8,
        rim: 3,
        inside: fill('! -34,-84 -20,-106 8,-112 34,-102 14,-94 -14,-94', '#ffffff', 0.55),
      }) +
      shape(
        '-38,-62! -26,-70 -10,-64 6,-70 22,-64 38,-70 46,-60! 36,-50 28,-56 20,-42 10,-54 0,-42 -10,-54 -22,-44 -30,-54',
        snow,
        6,
      ),
    arm: (side, { ice: blue, snow }) =>
      side
        ? ice('28,-74 42,-74 56,-58 60,-28 46,-44 32,-56', '42,-74 56,-58 60,-28 50,-46 44,-60', blue) +
          shape(oval(34, -70, 10, 9), snow, 4)
        : ice('-40,-76 -24,-74 -26,-56 -44,-40 -62,-24 -56,-54', '-40,-76 -50,-54 -62,-24 -56,-54', blue) +
          shape(oval(-32, -70, 12, 10), snow, 5),
    eyes: () =>
      gaze(
        'glow',
        [
          [4, -82, 5.4, 6.6],
          [25, -82, 4.8, 6.2],
        ],
        { iris: '#2f5fd0', brow: 3 },
      ),
  },
  whirl: {
    shadow: 38,
    arms: [
      [-30, -78],
      [30, -78],
    ],
    // The light streaks are wide and the dark ones thin, and they alternate down the funnel: light
    // at -54, -36 and -20, dark at -46 and -28. Their sagging curves make the flat shape look
    // round.
    tail: ({ sand }) =>
      shape(
        '-38,-72 0,-64 38,-72 36,-56 24,-46 28,-38 18,-30 18,-22 10,-16 6,-4! ' +
          '-4,-4! -8,-16 -16,-22 -14,-30 -26,-38 -22,-46 -36,-56',
        sand,
        {
          shade: 8,
          rim: 0,
          inside:
            stroke('M-36 -54Q0 -42 34 -56M-26 -36Q0 -26 26 -38M-16 -20Q0 -14 16 -22', lighter(sand, 0.6), 4) +
            stroke('M-30 -46Q0 -34 28 -47M-20 -28Q0 -20 20 -30', darker(sand, 0.3), 2.4),
        },
      ),
    // Chest, head, mouth, pointed cloth, turban and jewel are stacked in that order in one part,
    // so they turn together. The turban comes after the head to cover its crown.
    body: ({ sand, cloth, gem }) =>
      shape('-34,-88 -20,-100 30,-100 42,-86 38,-66 4,-56 -32,-66', sand, {
        shade: 8,
        inside: stroke('M-10 -90L4 -78L20 -90', darker(sand, 0.3), 2.6),
      }) +
      shape('4,-142 28,-136 40,-116 36,-96 20,-84 2,-84 -16,-92 -24,-110 -16,-132', sand, { shade: 8, rim: 3 }) +
      stroke('M4 -94Q14 -88 24 -95', INK, 2.6) +
      shape('8,-90! 20,-90! 16,-72!', cloth, { shade: 3, line: 2.2 }) +
      shape('-28,-116! -34,-138 -14,-158 14,-162 38,-148 44,-122! 20,-130 2,-130 -14,-124', cloth, {
        shade: 8,
        rim: 3,
        inside: stroke('M-30 -128Q0 -158 40 -146M-16 -120Q10 -150 44 -134', darker(cloth, 0.3), 2.6),
      }) +
      shape('12,-150! 20,-141 12,-131! 4,-141', gem, { shade: 3, line: 2.2 }),
    arm: (side, { sand, gem }) =>
      side
        ? shape('26,-92 42,-90 56,-74 58,-58 48,-50 38,-56 38,-68 26,-74', sand, 5) +
          shape('38,-68 56,-72 58,-62 40,-58', '#ffc93f', { shade: 3, line: 2.2 })
        : shape('-24,-92 -42,-92 -58,-76 -60,-54 -48,-44 -36,-52 -38,-66 -24,-74', sand, 6) +
          shape('-62,-72 -40,-68 -38,-58 -62,-60', '#ffc93f', {
            shade: 3,
            line: 2.2,
            inside: fill(oval(-50, -65, 3), gem),
          }),
    eyes: ({ gem }) =>
      gaze(
        'glow',
        [
          [4, -108, 5, 6],
          [24, -108, 4.4, 5.6],
        ],
        { iris: gem, brow: 3 },
      ),
  },
  axolotl: {
    shadow: 32,
    arms: [
      [0, -60],
      [16, -60],
    ],
    tailAt: [
      [-18, -78],
      [-44, -82],
      [-86, -84],
    ],
    // The gills are drawn upright at the origin, then turned and moved to x, y. The third number
    // is not the angle used; it only picks one from the chain of conditions, the first match
    // winning. The entries come out as -40, -70, -100 on the left and 36, 72 on the right: -74
    // passes the first three tests and gets -100 because its x of -2 is not above 20, while -70 at
    // x 50 gets 72. A changed entry has to be traced through the chain again.
    crown: ({ gem }) =>
      [
        [-4, -100, -128],
        [-6, -92, -100],
        [-2, -82, -74],
        [44, -104, -42],
        [50, -92, -70],
      ]
        .map(([x, y, angle]) =>
          turn(
            shape('-5,0! -8,-14 -10,-24! -4,-24 0,-32! 4,-24 10,-24! 8,-14 5,0!', gem, { shade: 4, line: 2.4 }),
            x,
            y,
            angle > -60 ? 36 : angle < -110 ? -40 : angle < -90 ? -70 : x > 20 ? 72 : -100,
          ),
        )
        .join(''),
    // The fin is drawn first and the tail proper over it, without a line of its own. With tailAt
    // the bones run backwards and not down, so the common tail tracks make this one beat up and
    // down.
    tail: ({ skin, gem }) =>
      shape('-10,-92! -36,-98 -64,-108 -92,-98! -84,-84 -90,-66! -62,-62 -36,-66 -10,-66!', gem, {
        shade: 4,
        rim: 2.6,
      }) + shape('-6,-92! -40,-90 -84,-84! -40,-72 -6,-64!', skin, { shade: 4, rim: 0, line: 0 }),
    body: ({ skin, light }) =>
      shape('-24,-80 -10,-94 12,-92 22,-76 14,-60 -8,-58 -22,-66', skin, {
        shade: 6,
        inside: fill(oval(0, -58, 20, 8), light),
      }) +
      shape('22,-112 46,-106 58,-90 54,-72 38,-62 14,-61 -4,-70 -10,-88 0,-106', skin, {
        shade: 8,
        rim: 3,
        inside:
          fill(oval(26, -62, 26, 9), light) +
          fill(oval(4, -76, 5.5, 3.2), '#ff4a7a', 0.5) +
          fill(oval(48, -78, 4.5, 3), '#ff4a7a', 0.5),
      }) +
      stroke('M18 -76Q28 -66 38 -77', INK, 2.6),
    arm: (side, { skin }) =>
      side
        ? shape('12,-66! 24,-66! 28,-50 34,-44! 26,-44 20,-40! 16,-48', darker(skin, 0.1), 3)
        : shape('-10,-66! 4,-64! 2,-50 6,-42! -3,-43 -9,-38! -14,-50', skin, { shade: 3, rim: 0 }),
    eyes: () =>
      gaze('bead', [
        [10, -87, 5, 6.6],
        [42, -88, 4.6, 6.4],
      ]),
  },
  jelly: {
    shadow: 28,
    arms: [],
    // Four tentacles in alternating colours. The y value shifts only the lower end: [-22, -10]
    // gives M-17.6 -66Q-34 -44 -22 -34Q-14 -26 -24 -20. The uneven ends, at -20, -8, -10 and -22,
    // keep the fringe from looking cut off straight.
    tail: ({ skin, gem }) =>
      [
        [-22, -10],
        [-6, 2],
        [10, 0],
        [24, -12],
      ]
        .map(([x, y], i) =>
          cord(
            `M${x * 0.8} -66Q${x - 12} -44 ${x} -34Q${x + 8} -26 ${x - 2} ${y - 10}`,
            i % 2 ? gem : lighter(skin, 0.3),
            5,
          ),
        )
        .join(''),
    // The glow comes first so that it shines from behind the bell. The face is part of the bell's
    // inside, apart from the mouth, which is drawn on top.
    body: ({ skin, gem }) =>
      halo(0, -84, 64) +
      shape(
        '0,-124 26,-118 42,-96 44,-72 34,-62 22,-68 12,-60 0,-67 -12,-60 -22,-68 -34,-62 -44,-72 -42,-96 -26,-118',
        skin,
        {
          shade: 9,
          rim: 3.4,
          inside:
            fill('-4,-118 -18,-112 -22,-98 -12,-88! -16,-98 -12,-110', gem) +
            fill(oval(16, -108, 2.6), '#ffffff') +
            fill(oval(26, -96, 1.8), '#ffffff') +
            fill(oval(-30, -86, 2.2), '#ffffff') +
            fill(oval(-8, -76, 5, 3), '#ff6a9a', 0.5) +
            fill(oval(36, -76, 4, 3), '#ff6a9a', 0.5),
        },
      ) +
      stroke('M10 -74Q15 -70 20 -74', INK, 2.4),
    eyes: () =>
      gaze('bead', [
        [3, -82, 5.2, 7.5],
        [27, -82, 4.6, 7],
      ]),
  },
};

/**
 * Positive y lifts in these tracks, the reverse of the art's coordinates: in attack1 fly goes to
 * 16 for the rise and to -8 for the sweep. The arms get opposite signs when they spread, -76 near
 * and 74 far. Not every form has arms, and only the ghost has a lamp, yet the tracks are passed
 * for all. Attacks and hit end at rest, while die ends low, wide and flat: 42 down, 1.2 across and
 * 0.66 high.
 */
const moves: Clips = {
  idle: [
    48,
    {
      fly: 'y ~4.5',
      body: 'r ~2@6',
      crown: 'r ~3@10 | sy ~0.05*3 | sx ~0.03@4*2',
      tail1: 'r ~5@10',
      tail2: 'r ~11@18',
      arm_near: 'r ~7@8 | y ~1.5@6',
      arm_far: 'r ~-7@10 | y ~1.5@8',
      lamp: 'r ~9@14',
      '@eyes': 'a 0:eyes 36:eyes_shut 39:eyes',
      '@shadow': 'o ~0.1@24+0.8',
    },
  ],
  walk: [
    20,
    {
      fly: 'y ~4',
      body: 'r ~2@3+-9',
      crown: 'r ~4@5+12 | sy ~0.06*2',
      tail1: 'r ~6@4+-14',
      tail2: 'r ~12@8+-16',
      arm_near: 'r ~8@4+-16',
      arm_far: 'r ~8@6+-14',
      lamp: 'r ~12@6+12',
      '@shadow': 'o ~0.1@10+0.8',
    },
  ],
  attack1: [
    24,
    {
      // rises with spread arms, sweeps down on the enemy
      ground: 'x 0:0 8:-14 12:34 16:38 24:0',
      fly: 'y 0:0 8:16 12:-8 17:-4 24:0',
      body: 'r 0:0 8:15 12:-22 16:-14 24:0 | sx 0:1 8:0.94 12:1.1 24:1 | sy 0:1 8:1.07 12:0.92 24:1',
      crown: 'r 0:0 8:-10 13:22 24:0 | sy 0:1 8:1.25 13:0.85 24:1',
      tail1: 'r 0:0 8:16 13:-34 24:0',
      tail2: 'r 0:0 9:20 14:-40 24:0',
      arm_near: 'r 0:0 8:-76 12:58 16:44 24:0',
      arm_far: 'r 0:0 8:74 12:34 16:26 24:0',
      lamp: 'r 0:0 9:-30 13:50 18:-16 24:0',
    },
  ],
  attack2: [
    32,
    {
      // shrinks, shivers, bursts: the moment for a spell
      fly: 'y 0:0 10:-7 16:16 22:12 32:0',
      body:
        'sx 0:1 10:0.86 13:0.88 16:1.2 20:1.08 32:1 | ' +
        'sy 0:1 10:0.86 13:0.84 16:1.18 20:1.08 32:1 | r 0:0 6:3 8:-3 10:3 12:-3 16:0 32:0',
      crown: 'sy 0:1 10:0.7 16:1.5 22:1.2 32:1 | sx 0:1 10:0.9 16:1.15 32:1',
      tail1: 'r 0:0 10:-14 17:12 32:0',
      tail2: 'r 0:0 10:-20 18:18 32:0',
      arm_near: 'r 0:0 10:36 16:-66 22:-58 32:0',
      arm_far: 'r 0:0 10:-36 16:72 22:64 32:0',
      lamp: 'r 0:0 12:-16 17:30 24:-12 32:0',
      '@eyes': 'a 0:eyes 5:eyes_shut 14:eyes',
    },
  ],
  hit: [
    10,
    {
      ground: 'x 0:0 2:-9 10:0',
      body: 'r 0:0 3:16 10:0',
      crown: 'r 0:0 3:-12 10:0',
      tail1: 'r 0:0 3:-18 10:0',
      arm_near: 'r 0:0 3:-30 10:0',
      arm_far: 'r 0:0 3:34 10:0',
      lamp: 'r 0:0 4:30 10:0',
      '@eyes': 'a 0:eyes_hurt 9:eyes',
    },
  ],
  die: [
    30,
    {
      // spins thin, sinks and spreads on the ground
      fly: 'y 0:0 8:18 18:-40 21:-34 24:-42 30:-42',
      body: 'sx 0:1 4:0.7 7:1.1 10:0.7 18:1.24 22:1.14 30:1.2 | sy 0:1 8:1.2 18:0.62 22:0.72 30:0.66 | r 0:0 8:-8 18:10 30:8',
      crown: 'sy 0:1 8:1.3 18:0.4 30:0.3 | r 0:0 18:-14 30:-14',
      tail1: 'r 0:0 10:20 18:60 30:64 | sy 0:1 12:1 18:0.6 30:0.55',
      tail2: 'r 0:0 18:40 30:44',
      arm_near: 'r 0:0 8:-60 18:-34 30:-26',
      arm_far: 'r 0:0 8:60 18:34 30:26',
      lamp: 'r 0:0 10:40 18:-20 24:8 30:0',
      '@eyes': 'a 0:eyes_hurt',
      '@shadow': 'o 0:0.8 18:1 30:1',
    },
  ],
};

/**
 * Joins the chosen form to the common skeleton: bones first, then parts from the back to the
 * front, then the clips. The list of one rig is the shape that likeness() takes.
 */
export function spirit(look: Creature): Rig[] {
  // The default stands in for a size left undefined; a size of 0 is kept as it is.
  const { size = 1 } = look;
  const form = forms[look.form];
  // The third point is no bone. It goes to the tail part as its tip, the end of the stretch that
  // tail2 bends.
  const [first, second, tip] = form.tailAt ?? [
    [0, -62],
    [-4, -36],
    [-8, -8],
  ];
  const rig = new Rig()
    .bone('ground', 'root', 0, 0, { scaleX: size, scaleY: size })
    .part('shadow', 'ground', shadow(form.shadow), { color: 'ffffffcc' })
    .bone('fly', 'ground', 0, -70)
    .bone('body', 'fly', 0, -70)
    .bone('tail1', 'body', ...first)
    .bone('tail2', 'tail1', ...second)
    .bone('crown', 'body', 4, -92);
  // The first place becomes the near arm, any other the far one, so a list may hold two at most.
  // The jelly's empty list makes no arm bones.
  form.arms.forEach(([x, y], i) => rig.bone(i ? 'arm_far' : 'arm_near', 'body', x, y));
  if (form.crown) rig.part('crown', 'crown', form.crown(look));
  // The place is checked as well as the method, since without it there is no bone to hang the art
  // on. This arm is added before tail and body and so lies behind them.
  if (form.arm && form.arms[1]) rig.part('arm_far', 'arm_far', form.arm(1, look));
  // The upper end of the tail is tied to the body bone, which keeps it attached while tail1 and
  // tail2 swing the rest.
  rig.part('tail', ['body', 'tail1', 'tail2'], form.tail(look), { tip }).part('body', 'body', form.body(look));
  addEyes(rig, 'body', form.eyes(look));
  // The bone is made here and not with the others because its name and place come with the art.
  // The load follows the far arm but is drawn after the body, so it stays in view where the arm
  // itself is covered.
  if (form.held) {
    const [bone, place, art] = form.held(look);
    rig.bone(bone, 'arm_far', ...place).part(bone, bone, art);
  }
  // Last of the parts, so the near arm passes in front of body, eyes and whatever is held.
  if (form.arm && form.arms[0]) rig.part('arm_near', 'arm_near', form.arm(0, look));
  for (const [clip, move] of Object.entries(moves)) rig.clip(clip, ...move);
  return [rig];
}
