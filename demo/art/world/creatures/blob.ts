// Soft bodies that squash and hop: slimes, mushrooms, and what else has no joints. Three bones from the ground up bend them like jelly.

import { type EyePictures, gaze } from '../brush/eyes';
import type { Choices, Clips, Creature, Place } from '../brush/look';
import { cord, darker, fill, INK, lighter, oval, shadow, shape, stroke, turn } from '../brush/paint';
import { Rig } from '../brush/rig';

/**
 * Sizes its glints from the eye itself, so big and small eyes shine alike: a strong one up and to
 * the left, a faint one low on the right. In the pictures y grows downwards, so for bead(8, -40,
 * 5.5, 8) the strong glint sits at 6.9,-43.2. The ink has to come first, as both glints lie on it.
 */
const bead = (x: number, y: number, w: number, h: number) =>
  fill(oval(x, y, w, h), INK) +
  fill(oval(x - w * 0.2, y - h * 0.4, w * 0.45, h * 0.32), '#ffffff') +
  fill(oval(x + w * 0.25, y + h * 0.4, w * 0.25), '#ffffff', 0.8);
/**
 * side is a signed width, not just a direction: -1 mirrors the leaf and 0.8 makes it narrower,
 * while its height stays at 14. With x 52 and side 0.8 the tip lands at 52 + 0.8 * 28 = 74.4.
 */
const leaf = (x: number, y: number, side: number, color = '#8fd04a') =>
  shape(
    `${x},${y}! ${x + side * 10},${y - 14} ${x + side * 28},${y - 14}! ${x + side * 20},${y} ${x + side * 8},${y + 3}`,
    color,
    4,
  );
/**
 * Derives the groove colour from the surface it lies on, so a new skin or bark colour needs no
 * second one to match.
 */
const ribs = (list: string, color: string) => stroke(list, darker(color, 0.3), 2.6);

/**
 * What blob() needs to build one kind of creature. The pictures take their colours from the look,
 * and optional parts that a form leaves out are skipped. All pictures share one space with the
 * ground at y 0 and up being negative, and the bones are placed in that same space.
 */
interface Form {
  /**
   * The measure the bones are spaced by, not the top edge of the drawing: the snowman says 100,
   * though his hat reaches -142.
   */
  readonly height: number;
  readonly shadow: number;
  /** Wood, pots and chests don't melt when they die. */
  readonly rigid?: boolean;
  /** The top hangs behind the body. */
  readonly under?: boolean;
  /**
   * Bone that carries the face, mid if left out. It has to be one that blob() makes before the
   * face, such as top for the snowman, whose face sits on the upper ball.
   */
  readonly faceOn?: string;
  /**
   * Shoulders the arms swing around, the near one first and the far one second. Arms appear only
   * when both this and arm are given.
   */
  readonly arms?: readonly Place[];
  /**
   * The key eyes is the open pair shown at rest. The other keys become pictures to swap in, and
   * the clips ask for eyes_shut and eyes_hurt by name.
   */
  readonly eyes: EyePictures;
  /**
   * side is 0 for the near arm on the left and 1 for the far arm on the right, so a form can test
   * it like a yes or no.
   */
  arm?(side: number, look: Creature): string;
  /**
   * One picture per foot, the left one first. The moves know foot1 and foot2, so a third foot
   * would get no motion of its own.
   */
  feet?(look: Creature): readonly string[];
  body(look: Creature): string;
  face(look: Creature): string;
  /**
   * Hangs on the cap bone rather than on top, which lets the dying clip undo the body's squash for
   * this picture alone.
   */
  top?(look: Creature): string;
  /**
   * Turns around a hinge fixed at -44,-44, so the drawing must have its back corner there. A lid
   * also takes the eyes along and picks the way a rigid form dies.
   */
  lid?(look: Creature): string;
}

/**
 * Faces sit right of the middle because the creatures look towards positive x, the way their
 * attacks jump. Within a picture, later pieces cover earlier ones. Points marked with ! are hard
 * corners, the others are rounded off.
 */
const forms: Choices<Form> = {
  slime: {
    height: 72,
    shadow: 50,
    under: true,
    // Each bubble row is x, y and radius. The pale belly is laid down first so that the bubbles
    // and the two bright glints stay visible above it.
    body: ({ color }) =>
      shape('0,-74 28,-67 45,-42 54,-14 45,1 0,4 -45,1 -54,-14 -45,-42 -28,-67', color, {
        shade: 10,
        rim: 3,
        inside:
          fill(oval(0, -10, 40, 20), lighter(color, 0.5), 0.75) +
          [
            [-30, -22, 5],
            [-22, -34, 3],
            [36, -16, 4],
            [28, -4, 2.5],
          ]
            .map(([x, y, r]) => fill(oval(x, y, r), '#ffffff', 0.4))
            .join('') +
          fill(oval(-17, -57, 10, 5.5), '#ffffff', 0.85) +
          fill(oval(-32, -46, 3.5, 4.5), '#ffffff', 0.75),
      }),
    face: () =>
      shape('12,-30! 28,-30! 26,-20 20,-17 14,-20', '#8c2f4c', {
        line: 1.8,
        shade: 0,
        rim: 0,
        inside: fill(oval(21, -18, 6, 4), '#ff8a9a'),
      }) +
      fill(oval(-4, -28, 5, 3), '#ff5a7a', 0.45) +
      fill(oval(42, -28, 4, 3), '#ff5a7a', 0.45),
    eyes: {
      eyes: bead(8, -40, 5.5, 8) + bead(31, -40, 5, 7.5),
      eyes_shut: stroke('M2 -40Q8 -35 14 -40M25 -40Q31 -35 37 -40', INK, 3),
      eyes_hurt: stroke('M2 -46L12 -40L2 -34M36 -46L26 -40L36 -34', INK, 3),
    },
    // leaf is a colour from the look here and hides the leaf() helper, which therefore can't be
    // called inside this method. The stem starts at -70, below the body's upper edge at -74, and
    // the body covers its root because the form is marked under.
    top: ({ leaf }) =>
      cord('M0 -70Q2 -80 0 -86', darker(leaf, 0.2), 2.8) +
      shape('0,-84! -10,-98 -28,-98! -24,-84 -10,-80', leaf, 4) +
      shape('0,-84! 8,-102 28,-106! 26,-90 12,-82', leaf, 4),
  },
  mushroom: {
    height: 60,
    shadow: 36,
    // The centres -12 and 12 match the pivots blob() gives the foot bones. Shift only one of the
    // two and the foot swings around a point beside its ankle.
    feet: ({ leaf }) =>
      [-12, 12].map((x) => shape(`${x - 11},-8 ${x},-14 ${x + 12},-8 ${x + 13},0! ${x - 11},0!`, leaf, 4)),
    body: ({ stem }) => shape('0,-64 20,-58 27,-26 23,-7 0,-3 -23,-7 -27,-26 -20,-58', stem, 8),
    face: () =>
      stroke('M6 -18Q10 -22 15 -18', INK, 2.6) +
      fill(oval(-8, -20, 4.5, 2.8), '#ff6a5a', 0.45) +
      stroke('M-4 -40L5 -35M15 -35L23 -39', INK, 3),
    eyes: {
      eyes: bead(2, -28, 4.2, 6) + bead(18, -28, 3.8, 5.6),
      eyes_shut: stroke('M-3 -28Q2 -24 7 -28M13 -28Q18 -24 23 -28', INK, 2.8),
      eyes_hurt: stroke('M-3 -33L5 -28L-3 -23M23 -33L15 -28L23 -23', INK, 2.8),
    },
    // With an angle of 0, turn() only moves the cap, so it ends up 13 higher than its numbers say:
    // the top at -101 comes to -114, the lowest point of the rim at -33 to -46. Change the shape
    // in its own numbers, not in final ones.
    top: ({ color }) =>
      turn(
        shape('-56,-46! -50,-72 -28,-94 4,-101 36,-93 54,-70 60,-44! 34,-36 2,-33 -30,-37', color, {
          shade: 10,
          rim: 3,
          inside:
            fill('-60,-44 -30,-48 0,-46 34,-48 64,-44 34,-30 -30,-30', '#ffe9c8') +
            stroke('M-40 -46L-36 -36M-22 -47L-20 -34M0 -47L0 -32M22 -47L21 -34M42 -47L38 -36', '#d8b48c', 2.2) +
            [
              [-28, -70, 11, 9],
              [8, -86, 13, 8],
              [38, -66, 9, 9],
              [4, -60, 7, 5],
            ]
              .map(([x, y, w, h]) => fill(oval(x, y, w, h), '#fff6e0'))
              .join(''),
        }),
        0,
        -13,
        0,
      ),
  },
  stump: {
    height: 84,
    shadow: 44,
    rigid: true,
    arms: [
      [-32, -44],
      [32, -44],
    ],
    feet: ({ bark }) =>
      [-16, 16].map((x) =>
        shape(
          `${x - 13},-12! ${x + 10},-14! ${x + 18},-4 ${x + 20},0! ` +
            `${x + 6},-1 ${x},0! ${x - 8},-1 ${x - 18},0! ${x - 16},-5`,
          darker(bark, 0.2),
          4,
        ),
      ),
    // The far arm is slightly thinner than the near one, 7 against 7.5, and darker, which sets it
    // back behind the trunk.
    arm: (side, { bark }) =>
      side
        ? cord('M30 -42Q46 -44 52 -60M46 -50L60 -50', darker(bark, 0.15), 7) + leaf(52, -62, 0.8)
        : cord('M-30 -42Q-50 -40 -56 -58M-48 -45L-62 -42', bark, 7.5) + leaf(-56, -60, -0.9),
    body: ({ bark }) =>
      shape('-32,-82! -33,-56 -34,-30 -42,-8 -24,-5 0,-3 24,-5 42,-8 34,-30 33,-56 32,-82!', bark, {
        shade: 9,
        inside: ribs(
          'M-24 -78L-25 -58M-28 -28L-32 -12M-12 -12L-10 -22M26 -74L28 -50M28 -22L32 -10M12 -10L14 -18',
          bark,
        ),
      }),
    // Draws only the dark hollows and the mouth. The glowing eyes are a part of their own, placed
    // inside these sockets, so they can change while the hollows stay.
    face: () =>
      shape('-10,-58 2,-64 12,-54 8,-42 -6,-42', INK, { shade: 0, rim: 0, line: 0 }) +
      shape('18,-54 26,-62 34,-54 32,-42 21,-42', INK, { shade: 0, rim: 0, line: 0 }) +
      shape('! -6,-34 2,-30 8,-35 14,-30 20,-35 26,-31 32,-34 28,-20 21,-24 14,-18 7,-23 0,-19', INK, {
        shade: 0,
        rim: 0,
        line: 0,
      }),
    eyes: gaze(
      'glow',
      [
        [3, -51, 4.6, 5.2],
        [27, -51, 4, 4.8],
      ],
      { iris: '#ffb52e', brow: 0 },
    ),
    // The cut disc is centred on -82, the flat upper edge of the trunk, and hides that edge. Both
    // leaves grow from the same point, mirrored by side -1 and 1.
    top: ({ bark, wood }) =>
      shape(oval(0, -82, 34, 11), wood, {
        shade: 4,
        rim: 2.4,
        inside:
          stroke(oval(0, -82, 22, 6.6), darker(wood, 0.25), 2.2) + stroke(oval(0, -82, 10, 3), darker(wood, 0.25), 2.2),
      }) +
      cord('M10 -82Q14 -100 8 -110', darker(bark, 0.1), 4.5) +
      leaf(8, -108, -1) +
      leaf(8, -108, 1) +
      shape('-40,-76! -38,-86 -26,-92 -14,-88! -12,-80 -22,-80 -24,-70 -32,-78', '#7cc84a', { shade: 3, rim: 2.6 }),
  },
  cactus: {
    height: 96,
    shadow: 36,
    rigid: true,
    arms: [
      [-22, -58],
      [22, -66],
    ],
    // Both arms start 18 from the middle, well inside the flank at about 28, so a swing opens no
    // gap at the shoulder.
    arm: (side, { skin }) =>
      side
        ? shape('18,-72! 34,-72 40,-80 40,-98 52,-104 62,-94 60,-72 48,-56 18,-54!', darker(skin, 0.08), {
            shade: 5,
            inside: ribs('M51 -100L50 -74L36 -62', skin),
          })
        : shape('-18,-64! -36,-64 -42,-74 -42,-90 -54,-96 -64,-86 -62,-62 -48,-46 -18,-46!', skin, {
            shade: 6,
            rim: 3,
            inside: ribs('M-53 -92L-52 -66L-38 -54', skin),
          }),
    // Plant, pot and rim are stacked in this order: the plant ends at -30, below the pot's edge at
    // -34, and the rim from about -40 to -26 covers the seam.
    body: ({ skin, pot, gem }) =>
      shape('0,-110 20,-102 28,-74 27,-30! -27,-30! -28,-74 -20,-102', skin, {
        shade: 9,
        rim: 3,
        inside:
          ribs('M-12 -108Q-18 -70 -16 -30M14 -108Q20 -70 18 -30', skin) +
          stroke(
            'M-24 -88L-21 -84M-23 -62L-20 -66M2 -98L5 -102M24 -88L21 -92M23 -52L26 -48M-8 -38L-5 -42',
            '#fff6d8',
            2.4,
          ),
      }) +
      shape('-26,-34! 26,-34! 21,-2 0,1 -21,-2', pot, {
        shade: 7,
        inside: stroke('M-30 -16L-18 -10L-6 -16L6 -10L18 -16L30 -10', gem, 4),
      }) +
      shape('-32,-40 0,-37 32,-40 32,-29 0,-26 -32,-29', lighter(pot, 0.15), { shade: 4, rim: 3 }),
    face: () => stroke('M6 -58Q13 -64 21 -58', INK, 2.8) + fill(oval(-9, -64, 4.5, 2.8), '#ff6a5a', 0.5),
    eyes: gaze(
      'bead',
      [
        [2, -74, 4.8, 6.6],
        [22, -74, 4.2, 6.2],
      ],
      { brow: 2 },
    ),
    // One petal is drawn pointing up from 0,0, then turned by each angle and moved to 2,-106. The
    // yellow middle comes last and covers the petals' roots.
    top: ({ flower }) =>
      [-64, -24, 24, 64]
        .map((angle) => turn(shape('0,4! -8,-8 0,-22! 8,-8', flower, { shade: 3, line: 2.2 }), 2, -106, angle))
        .join('') + shape(oval(2, -108, 6.5, 5.5), '#ffd45e', { shade: 2, line: 2.2 }),
  },
  snowman: {
    height: 100,
    shadow: 42,
    faceOn: 'top',
    arms: [
      [-30, -46],
      [32, -46],
    ],
    arm: (side) =>
      side
        ? cord('M28 -42L54 -60M46 -54L58 -50M48 -56L50 -68', '#7a5248', 4.5)
        : cord('M-28 -42L-56 -58M-48 -53L-60 -48M-50 -55L-50 -68', '#7a5248', 5),
    // The head's lower end at -56 overlaps the lower ball's top at -62, and the scarf is drawn
    // last to hide that joint.
    body: ({ snow, scarf }) =>
      shape('0,-62 28,-52 40,-28 32,-6 0,0 -32,-6 -40,-28 -28,-52', snow, { shade: 10, rim: 3.4 }) +
      fill(oval(10, -36, 3.4), INK) +
      fill(oval(11, -22, 3.4), INK) +
      shape('2,-112 24,-104 34,-84 28,-64 4,-56 -20,-62 -30,-82 -22,-104', snow, { shade: 8, rim: 3.4 }) +
      shape('-20,-58! -34,-48 -36,-30! -28,-32 -22,-26! -14,-40 -8,-54', scarf, {
        shade: 4,
        inside: stroke('M-38 -38L-18 -32', '#ffffff', 4),
      }) +
      shape('-27,-66 0,-57 30,-66 31,-56 4,-46 -27,-55', scarf, { shade: 4, rim: 2.6 }),
    face: () =>
      stroke('M2 -68Q12 -74 23 -69', INK, 2.8) +
      fill(oval(-12, -76, 4.5, 2.8), '#ff6a8a', 0.5) +
      shape('12,-84! 40,-78 52,-74! 32,-70 12,-74!', '#ff9440', {
        shade: 4,
        inside: stroke('M24 -84L23 -78M34 -80L33 -74', '#c2602a', 2),
      }),
    eyes: gaze(
      'bead',
      [
        [2, -90, 4.8, 6],
        [22, -90, 4.4, 5.6],
      ],
      { brow: 2 },
    ),
    top: ({ hat, scarf }) =>
      shape('-26,-102! -24,-138 -6,-142 20,-140 24,-104!', hat, { shade: 7, rim: 3 }) +
      shape('-25,-116 0,-112 24,-116 24,-106 0,-102 -26,-106', scarf, { shade: 2, line: 2.2 }) +
      shape('-40,-102 0,-108 38,-104 40,-97 0,-97 -40,-94', hat, { shade: 4, rim: 2.6 }) +
      shape('12,-116! 4,-130 10,-142! 20,-130 20,-116!', '#7cc8f8', { shade: 2, line: 2.2 }),
  },
  mimic: {
    height: 74,
    shadow: 50,
    rigid: true,
    // The plank lines run from -48 to 48 although the chest is only 88 wide, because art passed as
    // inside ends at the outline. The teeth rise from -41 to -54 and vanish behind the lid, which
    // is drawn later, when it is down.
    body: ({ wood, gold }) =>
      shape('-38,-60! 34,-60! 36,-36! -40,-36!', '#5a1f3c', { shade: 0, rim: 0 }) +
      shape('-44,-42! 44,-42! 41,-1 -41,-1', wood, {
        shade: 8,
        inside: stroke('M-48 -28L48 -28M-48 -14L48 -14', darker(wood, 0.35), 2.4),
      }) +
      [-44, 30]
        .map((x) => shape(`${x},-43! ${x + 14},-43! ${x + 13},0! ${x + 1},0!`, gold, { shade: 3, rim: 2.6, line: 2.2 }))
        .join('') +
      [-26, -12, 2, 16]
        .map((x) => shape(`${x},-41! ${x + 6},-54! ${x + 12},-41!`, '#fff7e0', { shade: 2, line: 2 }))
        .join(''),
    face: ({ tongue }) =>
      shape('6,-46! 34,-48 48,-42 54,-26 50,-10 38,-8 34,-22 28,-34 8,-36!', tongue, {
        shade: 5,
        rim: 2.6,
        inside: stroke('M14 -41Q38 -42 43 -16', darker(tongue, 0.3), 2.4),
      }),
    // Brings its own strip of dark mouth and its own teeth, since both must swing up with it. The
    // wood and the gold edge follow and cover the teeth's roots.
    lid: ({ wood, gold, gem }) =>
      shape('-42,-46! 42,-46! 36,-38 -36,-38', '#5a1f3c', { shade: 0, rim: 0 }) +
      [-24, -8, 8, 22]
        .map((x) => shape(`${x},-44! ${x + 6},-31! ${x + 12},-44!`, '#fff7e0', { shade: 2, line: 2 }))
        .join('') +
      shape('-46,-44! -44,-68 -24,-82 24,-82 44,-68 46,-44!', wood, {
        shade: 8,
        rim: 3.4,
        inside: stroke('M-48 -58Q0 -64 48 -58M-40 -72Q0 -78 40 -72', darker(wood, 0.35), 2.4),
      }) +
      ['-46,-44! -42,-72 -28,-82! -30,-44!', '30,-44! 28,-82! 42,-72 46,-44!']
        .map((strap) => shape(strap, gold, { shade: 3, rim: 2.6, line: 2.2 }))
        .join('') +
      shape('-48,-50 0,-48 48,-50 48,-41 0,-39 -48,-41', gold, { shade: 3, rim: 2.6, line: 2.2 }) +
      shape('0,-94! 9,-84 0,-74! -9,-84', gem, { shade: 3, rim: 2.6, line: 2.2 }),
    eyes: gaze(
      'fierce',
      [
        [-8, -62, 7.5, 9],
        [16, -62, 6.8, 8.6],
      ],
      { iris: '#ffe14d', brow: 1 },
    ),
  },
};

/**
 * Each entry is a length and its tracks, with keys written as frame:value. Unlike in the pictures,
 * positive y is up here: in walk, fall rises to 20 at frame 9 and the shadow fades to 0.6. The lid
 * rests at 8, so idle adds 8 and the attacks start and end there. In die the cap works against the
 * base it hangs from: at the end 1.42 * 0.76 gives about 1.08 in width and 0.26 * 2.4 about 0.62
 * in height, so a hat stays a hat while the body flattens. Change one and the other must follow.
 */
const moves: Clips = {
  idle: [
    36,
    {
      base: 'sx ~-0.035 | sy ~0.045',
      mid: 'r ~1.5@4',
      top: 'r ~3.5@9 | y ~1.4@5',
      face: 'y ~1.2@5',
      arm_near: 'r ~6@8',
      arm_far: 'r ~-6@10',
      lid: 'r ~3@6+8',
      '@eyes': 'a 0:eyes 26:eyes_shut 29:eyes',
    },
  ],
  walk: [
    18,
    {
      fall: 'y 0:0 4:0 9:20 14:0 18:0',
      base: 'sx 0:1.13 4:0.94 9:0.95 14:1.02 16:1.14 18:1.13 | sy 0:0.84 4:1.12 9:1.06 14:0.98 16:0.82 18:0.84',
      mid: 'r ~4@8',
      top: 'r ~6@11 | y 0:-3 6:-2 11:6 15:-4 18:-3',
      foot1: 'r 0:0 9:26 14:0 18:0',
      foot2: 'r 0:0 9:-18 14:0 18:0',
      '@shadow': 'o 0:1 9:0.6 18:1',
      arm_near: 'r 0:18 9:-26 18:18',
      arm_far: 'r 0:-18 9:26 18:-18',
      lid: 'r 0:2 9:26 14:6 18:2',
    },
  ],
  attack1: [
    24,
    {
      // sinks, leaps, lands on the enemy
      ground: 'x 0:0 7:-10 12:34 15:40 24:0',
      fall: 'y 0:0 7:0 11:34 14:0 18:0 20:8 24:0',
      base: 'sx 0:1 7:1.24 11:0.84 14:1.26 18:0.95 24:1 | sy 0:1 7:0.68 11:1.24 14:0.68 18:1.08 24:1',
      mid: 'r 0:0 7:9 11:-14 14:-4 24:0',
      top: 'r 0:0 7:12 12:-20 16:9 24:0 | y 0:0 7:-4 12:7 15:-5 24:0',
      face: 'y 0:0 7:-3 11:4 24:0',
      foot1: 'r 0:0 11:40 14:0 24:0',
      foot2: 'r 0:0 11:-30 14:0 24:0',
      arm_near: 'r 0:0 7:30 11:-34 14:34 18:-8 24:0',
      arm_far: 'r 0:0 7:-30 11:34 14:-44 18:8 24:0',
      lid: 'r 0:8 7:2 11:58 13:56 15:-2 18:10 24:8',
    },
  ],
  attack2: [
    32,
    {
      // holds its breath until it shivers, then lets go: spores, snow or a bad joke
      base:
        'sx 0:1 9:0.86 11:0.89 13:0.85 17:1.24 21:0.95 25:1.03 32:1 | ' +
        'sy 0:1 9:1.12 11:1.09 13:1.14 17:0.78 21:1.06 25:0.98 32:1',
      mid: 'r 0:0 9:4 17:-6 32:0',
      top: 'r 0:0 9:6 17:-8 32:0 | y 0:0 13:-5 18:14 23:-2 32:0',
      arm_near: 'r 0:0 12:26 17:-36 24:-28 32:0',
      arm_far: 'r 0:0 12:-26 17:36 24:28 32:0',
      lid: 'r 0:8 12:0 17:62 20:44 23:58 32:8',
      '@eyes': 'a 0:eyes 6:eyes_shut 15:eyes',
    },
  ],
  hit: [
    10,
    {
      base: 'sx 0:1 2:0.82 6:1.08 10:1 | sy 0:1 2:1.12 6:0.93 10:1',
      ground: 'x 0:0 2:-8 10:0',
      top: 'r 0:0 3:16 10:0',
      arm_near: 'r 0:0 3:-34 10:0',
      arm_far: 'r 0:0 3:34 10:0',
      lid: 'r 0:8 3:26 10:8',
      '@eyes': 'a 0:eyes_hurt 9:eyes',
    },
  ],
  die: [
    26,
    {
      base: 'sx 0:1 5:0.8 12:1.4 16:1.3 26:1.42 | sy 0:1 5:1.24 12:0.3 16:0.38 26:0.26',
      mid: 'r 0:0 12:0',
      cap: 'r 0:0 6:8 12:0 26:0 | sx 0:1 5:1 12:0.78 26:0.76 | sy 0:1 5:1 12:2.2 16:1.9 26:2.4',
      arm_near: 'r 0:0 6:-40 12:10 26:0 | sx 0:1 12:0.66 26:0.62 | sy 0:1 12:2 26:2.2',
      arm_far: 'r 0:0 6:40 12:-10 26:0 | sx 0:1 12:0.66 26:0.62 | sy 0:1 12:2 26:2.2',
      '@eyes': 'a 0:eyes_hurt',
    },
  ],
};
/**
 * There is no base track, so the body keeps its shape. fall stays raised by 20 at the end because
 * its pivot is in the middle of the foot, and lying down would push half the width into the
 * ground.
 */
const toppled = {
  // wood and pots don't melt either: they sway and fall over
  fall: 'r 0:0 5:-10 13:84 16:72 20:82 26:82 | y 0:0 5:0 10:24 13:20 16:24 20:20 26:20 | x 0:0 13:36 26:36',
  ground: 'x 0:0 13:-10 26:-10',
  mid: 'r 0:0 8:-6 14:8 26:0',
  top: 'r 0:0 8:-8 15:12 26:0',
  arm_near: 'r 0:0 7:-40 14:30 26:10',
  arm_far: 'r 0:0 7:40 14:-40 26:-10',
  foot1: 'r 0:0 13:-20 18:20 26:0',
  foot2: 'r 0:0 13:30 18:-10 26:8',
  '@eyes': 'a 0:eyes_hurt',
};
/**
 * The lid starts from its resting 8, swings past its goal to 104 and stays open at 98. fall turns
 * back to 0, so the chest ends upright.
 */
const burst = {
  // a chest doesn't melt: it leaps up, gapes and lies open
  fall: 'y 0:0 6:26 11:0 14:6 17:0 26:0 | r 0:0 6:-10 11:4 17:0 26:0',
  base: 'sx 0:1 4:0.9 11:1.14 17:1.02 26:1.04 | sy 0:1 4:1.1 11:0.8 17:0.96 26:0.92',
  lid: 'r 0:8 6:70 11:40 16:104 20:92 26:98',
  '@eyes': 'a 0:eyes_hurt',
};

/**
 * Builds one rig from the form's pictures. Parts are added from back to front, so the order of the
 * calls below decides what covers what.
 */
export function blob(look: Creature): Rig[] {
  // look.form has to be one of the keys above, as the next line reads from the result at once.
  const form = forms[look.form];
  const h = form.height;
  // The shadow hangs on ground, above fall in the chain, so a hop leaves it on the floor while a
  // lunge takes it along. The heights are shares of h: for the slime's 72, mid lies at about
  // -24.5, top at -51.8 and cap at -64.8.
  const rig = new Rig()
    .bone('ground', 'root', 0, 0)
    .part('shadow', 'ground', shadow(form.shadow))
    .bone('fall', 'ground', 0, 0)
    .bone('base', 'fall', 0, 0)
    .bone('mid', 'base', 0, -h * 0.34)
    .bone('top', 'mid', 0, -h * 0.72)
    .bone('cap', 'top', 0, -h * 0.9)
    .bone('face', form.faceOn ?? 'mid', 14, -h * 0.45);
  // Feet hang on fall and not on base, so they hop with the body but aren't squashed with it.
  form
    .feet?.(look)
    .forEach((art, i) => rig.bone(`foot${i + 1}`, 'fall', i ? 12 : -12, -8).part(`foot${i + 1}`, `foot${i + 1}`, art));
  if (form.top && form.under) rig.part('top', 'cap', form.top(look));
  if (form.arms && form.arm) rig.bone('arm_far', 'mid', ...form.arms[1]).part('arm_far', 'arm_far', form.arm(1, look));
  // One picture bound to three bones, which is what lets it bend without joints. tip lies a little
  // above the form's height and gives the last bone an end.
  rig.part('body', ['base', 'mid', 'top'], form.body(look), { tip: [0, -h * 1.05] });
  if (form.lid) rig.bone('lid', 'mid', -44, -44).part('lid', 'lid', form.lid(look));
  // Splits off the resting picture, so that only the alternatives are handed over as swaps.
  const { eyes, ...others } = form.eyes;
  // Eyes follow the lid if there is one, because the mimic's are painted on it; its tongue stays
  // with the face.
  rig.part('face', 'face', form.face(look)).part('eyes', form.lid ? 'lid' : 'face', eyes, { swap: others });
  if (form.top && !form.under) rig.part('top', 'cap', form.top(look));
  if (form.arms && form.arm)
    rig.bone('arm_near', 'mid', ...form.arms[0]).part('arm_near', 'arm_near', form.arm(0, look));
  // Tracks aren't sorted by form: a slime is given those for arms and lid as well, though it has
  // neither.
  for (const [clip, move] of Object.entries(moves)) rig.clip(clip, ...move);
  // Has to come after the loop, which has just set the melting die that this one replaces. The 26
  // repeats the length in moves and the last frame of both tables, so change them together.
  if (form.rigid) rig.clip('die', 26, form.lid ? burst : toppled);
  return [rig];
}
