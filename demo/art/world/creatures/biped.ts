// Monsters on two legs: big heads, short legs, long arms. A form brings the pictures; arms and legs bend like those of people.

import { addEyes, type EyePictures, gaze } from '../brush/eyes';
import { type Choices, type Clips, type Creature, type Place, shaded } from '../brush/look';
import { cord, darker, fill, halo, INK, lighter, oval, shadow, shape, stroke, turn } from '../brush/paint';
import { Rig } from '../brush/rig';

/**
 * The bone colour is fixed here rather than read from the look, so a skeleton's palette reaches
 * its cloth and gem but not its limbs, ribs or skull.
 */
const bone = '#f6ecd8';
/**
 * Two circles of radius 4.5 with centres 6 apart overlap by 3 in the middle, so they read as one
 * joint 15 wide.
 */
const knob = (x: number, y: number) =>
  shape(oval(x - 3, y, 4.5), bone, { shade: 2, line: 2 }) + shape(oval(x + 3, y, 4.5), bone, { shade: 2, line: 2 });
/**
 * The knob sits halfway between top and foot, near the place where the limb bends. A leg from -36
 * to -8 gets it at -22, close to the knee bone at -18; an arm from -64 to -36 gets it at -50,
 * close to the elbow bone at -46.
 */
const stick = (x: number, top: number, foot: number): string =>
  cord(`M${x} ${top}L${x} ${foot}`, bone, 6.5) + knob(x, (top + foot) / 2);
/**
 * The line colour is derived from the cloth, so bandages follow the palette. The lists run wider
 * than the limb, such as x - 12 to x + 12 on a leg 9 wide to either side, which is why they are
 * handed over as `inside` of a shape.
 */
const wraps = (list: string, color: string) => stroke(list, darker(color, 0.28), 2.4);

/**
 * Art and bones share one set of coordinates: the ground is at y 0, up is negative, and the figure
 * faces positive x. A new form must draw its parts where biped() puts the joints, because the tool
 * alone is moved into place afterwards.
 */
interface Form {
  readonly shadow: number;
  /**
   * Height of the hip joints, a negative number; the knees are put at half of it. The leg art has
   * to start at this height or above it, or a gap opens at the joint when the leg swings.
   */
  readonly hip: number;
  /**
   * Pivot of the head at the neck. Shoulders, elbows and the two back bones are measured from its
   * y as well, so moving the head moves them too.
   */
  readonly head: Place;
  /** Places of the near and the far arm. */
  readonly arms: readonly [number, number];
  /**
   * Drawn twice, at x 10 for the far leg and x -9 for the near one, so all its x values must be
   * relative to x.
   */
  leg(x: number, look: Creature): string;
  /**
   * Here x comes from `arms`, but the heights are fixed: the art has to run from the shoulder, 8
   * below the head pivot, to a hand near y -32.
   */
  arm(x: number, look: Creature): string;
  torso(look: Creature): string;
  headArt(look: Creature): string;
  eyes(look: Creature): EyePictures;
  back?(look: Creature): string;
  /**
   * Unlike the other pictures this one is drawn around its own origin, with the grip at 0,0 and
   * the tool pointing to positive x.
   */
  tool?(look: Creature): string;
  shield?(look: Creature): string;
}

/**
 * Pictures are joined strings, and later pieces lie over earlier ones. The order of the terms is
 * therefore part of the drawing: bases of horns, tops of claws and ends of straps are hidden by
 * what follows them.
 */
const forms: Choices<Form> = {
  skeleton: {
    shadow: 34,
    hip: -36,
    head: [2, -72],
    arms: [-19, 18],
    // No colour is read from the look, so the far leg comes out like the near one although it is
    // handed the shaded look. The same holds for the arm below.
    leg: (x) =>
      stick(x, -36, -8) + shape(`${x - 8},-9! ${x + 5},-11 ${x + 15},-5 ${x + 15},0! ${x - 8},0!`, '#8a5a34', 4),
    // The hand is centred at -31, next to the hand bone at -32, so it stays in place when the
    // weapon turns there. The shoulder plate comes last to cover the upper end of the stick at
    // -64.
    arm: (x) =>
      stick(x, -64, -36) +
      shape(oval(x, -31, 7.5), bone, 4) +
      shape(`${x - 11},-58! ${x - 8},-72 ${x + 4},-74 ${x + 11},-60!`, '#c9a23f', { shade: 4, rim: 3 }),
    // Spine first, then ribs, skirt and belt. The skirt starts above the hip at -36 and hangs to
    // about -17, so it hides the leg joints while the legs swing.
    torso: ({ cloth }) =>
      cord('M0 -74L0 -38', bone, 8) +
      shape('-18,-72 0,-76 18,-71 20,-56 14,-48 -14,-48 -20,-58', bone, {
        shade: 6,
        inside: stroke('M-20 -66L20 -65M-20 -58L20 -57M-18 -51L18 -50', darker(bone, 0.45), 3.6),
      }) +
      shape('-17,-44 0,-41 17,-44 22,-24! 14,-28! 8,-18! 0,-27! -8,-17! -14,-27! -21,-22!', cloth, 5) +
      stroke('M-17 -41Q0 -37 17 -41', '#c9a23f', 4.5),
    back: ({ cloth }) =>
      shape('-14,-76! 8,-76! 2,-44 -8,-18! -16,-26! -24,-14! -30,-24! -40,-18! -34,-48', darker(cloth, 0.15), 6),
    // The jaw comes before the skull so that its upper edge is tucked under it, and the helmet
    // comes last over skull and cloth. The ink sockets around 2,-106 and 29,-106 are the dark
    // ground for the glowing eyes; move both together.
    headArt: ({ cloth }) =>
      shape('-6,-82! 20,-80! 22,-70 8,-66 -6,-70', bone, {
        shade: 3,
        inside: stroke('M2 -82L2 -66M9 -82L9 -66M16 -82L16 -66', darker(bone, 0.5), 2),
      }) +
      shape('4,-144 30,-136 42,-114 38,-94 26,-86! 22,-80 -2,-80 -8,-88! -24,-94 -30,-114 -22,-136', bone, {
        shade: 9,
        rim: 3,
        inside:
          fill(oval(2, -106, 11, 12), INK) +
          fill(oval(29, -106, 8.5, 11.5), INK) +
          fill('M17 -94L22 -94L19 -88Z', INK) +
          stroke('M-14 -138L-8 -128L-13 -122', darker(bone, 0.45), 2.4),
      }) +
      shape('-8,-146! -34,-150 -52,-134! -50,-152 -34,-170 -6,-176 22,-168 30,-150!', cloth, {
        shade: 5,
        rim: 2.6,
        inside: stroke('M-40 -150Q-20 -166 14 -164', darker(cloth, 0.3), 2.4),
      }) +
      shape('-36,-118! -34,-134 -18,-150 6,-154 32,-146 45,-130 47,-119! 30,-125 4,-127 -18,-122', '#d8a03f', {
        shade: 7,
        rim: 3,
        inside:
          stroke('M8 -156L6 -122', '#ffd97a', 5) + stroke('M26 -144L34 -138L31 -130', darker('#d8a03f', 0.4), 2.4),
      }),
    // Each row is a centre and two radii. The second eye is a little smaller, 4 by 5 against 4.6
    // by 5.4, because the head is turned and that eye is farther away.
    eyes: ({ gem }) =>
      gaze(
        'glow',
        [
          [3, -105, 4.6, 5.4],
          [29, -105, 4, 5],
        ],
        { iris: gem },
      ),
    // The handle runs from -9 to 4 across the origin, so the blade swings around the fist and not
    // around its own middle.
    tool: ({ gem }) =>
      shape('8,-7! 44,-9 60,-16 70,-30! 74,-8 62,6 40,8 8,7!', '#b8c4dc', {
        shade: 5,
        rim: 3,
        inside: stroke('M14 0L56 -4', gem, 2.6),
      }) +
      shape('3,-14! 10,-13 10,13 3,14!', '#ffc93f', 3) +
      cord('M-9 0L4 0', '#6a3c22', 5),
    shield: ({ cloth }) =>
      shape(oval(22, -42, 18, 20), cloth, { shade: 6, rim: 3, inside: stroke(oval(22, -42, 14, 16), '#ffc93f', 3.5) }) +
      shape(oval(22, -42, 5), '#ffc93f', 3),
  },
  mummy: {
    shadow: 36,
    hip: -34,
    head: [2, -70],
    arms: [-20, 20],
    // The top at -40 lies 6 above the hip at -34, and the torso, drawn later, covers that edge.
    leg: (x, { cloth }) =>
      shape(`${x - 9},-40! ${x + 9},-40! ${x + 9},-12 ${x + 15},-6 ${x + 15},0! ${x - 9},0! ${x - 10},-20`, cloth, {
        shade: 5,
        rim: 0,
        inside: wraps(`M${x - 12} -24L${x + 12} -28M${x - 12} -16L${x + 12} -14M${x - 12} -6L${x + 12} -9`, cloth),
      }),
    arm: (x, { cloth }) =>
      shape(
        `${x - 8},-70 ${x + 7},-70 ${x + 9},-50 ${x + 10},-32 ${x + 5},-22 ${x - 6},-22 ${x - 10},-34 ${x - 9},-52`,
        cloth,
        {
          shade: 5,
          inside: wraps(
            `M${x - 12} -58L${x + 12} -62M${x - 12} -50L${x + 12} -46M${x - 12} -38L${x + 12} -41M${x - 12} -32L${x + 12} -29`,
            cloth,
          ),
        },
      ),
    torso: ({ cloth, gem }) =>
      shape('-17,-74! 17,-74! 24,-54 22,-32! 0,-27 -22,-32! -24,-54', cloth, {
        shade: 8,
        inside: wraps('M-28 -60L26 -70M-28 -46L26 -52M-28 -42L26 -34M-24 -30L20 -40', cloth),
      }) +
      shape('-22,-74 0,-80 24,-74 28,-62 2,-52 -26,-62', '#ffc93f', {
        shade: 5,
        rim: 3,
        inside: stroke('M-24 -66Q2 -56 26 -66', gem, 4),
      }) +
      shape('-8,-40 8,-40 8,-22 0,-14 -8,-22', '#ffc93f', { shade: 4, inside: fill(oval(0, -30, 4, 5), gem) }),
    back: ({ cloth }) =>
      shape('-14,-90! -4,-80! -18,-66 -34,-62 -54,-48! -52,-58! -66,-62! -44,-74 -30,-84', cloth, {
        shade: 4,
        inside: wraps('M-30 -90L-24 -60M-46 -80L-40 -50', cloth),
      }),
    // The ink band is the slit for the eyes, which sit at y -105 in its middle. The loose strip of
    // cloth crosses it between x 10 and 22 and leaves both eyes free: they end at 6.4 and begin at
    // 26.6.
    headArt: ({ cloth, gem }) =>
      shape('2,-142 28,-136 42,-116 40,-94 28,-78 2,-74 -20,-80 -30,-98 -26,-126', cloth, {
        shade: 9,
        rim: 3,
        inside:
          fill('-34,-112 0,-116 46,-112 46,-96 4,-94 -34,-98', INK) +
          wraps('M-30 -128L36 -142M-34 -118L44 -124M-34 -88L44 -84M-24 -78L30 -92', cloth),
      }) +
      shape('10,-116! 20,-112 22,-96 12,-92!', cloth, { shade: 0, line: 2, rim: 0 }) +
      shape('-32,-118! -28,-138 0,-152 26,-144 44,-118! 36,-122 4,-130 -24,-124', '#3a6fb0', {
        shade: 7,
        rim: 3,
        inside: stroke('M-20 -150L-16 -124M-4 -154L-2 -126M14 -152L12 -126M30 -146L26 -122', '#ffc93f', 5),
      }) +
      shape('4,-134! 0,-150 8,-164 20,-158! 12,-152 14,-134!', '#ffc93f', {
        shade: 3,
        inside: fill(oval(9, -157, 2), gem),
      }),
    eyes: ({ gem }) =>
      gaze(
        'glow',
        [
          [1, -105, 5.4, 6],
          [31, -105, 4.4, 5.6],
        ],
        { iris: gem },
      ),
  },
  yeti: {
    shadow: 44,
    hip: -32,
    head: [4, -72],
    arms: [-30, 28],
    // The foot is drawn after the fur and reaches up to -12, so it overlaps the jagged hem, whose
    // points end between -8 and -15.
    leg: (x, { fur, face }) =>
      shape(`${x - 12},-40! ${x + 12},-40! ${x + 13},-12! ${x + 6},-15! ${x},-8! ${x - 6},-14! ${x - 13},-9!`, fur, {
        shade: 5,
        rim: 0,
      }) +
      shape(`${x - 10},-10 ${x + 6},-12 ${x + 18},-7 ${x + 18},0! ${x - 10},0!`, face, {
        shade: 4,
        inside: stroke(`M${x + 8} -6L${x + 9} 0M${x + 13} -6L${x + 14} 0`, darker(face, 0.4), 2),
      }),
    // Here the paw comes first and the sleeve covers its upper part: the paw spans -32 to -6, the
    // points of the hem hang down to between -22 and -32.
    arm: (x, { fur, face }) =>
      shape(oval(x + 2, -19, 14, 13), face, {
        shade: 5,
        rim: 2.6,
        inside: stroke(
          `M${x + 2} -14L${x + 2} -4M${x + 8} -15L${x + 9} -6M${x - 4} -14L${x - 5} -5`,
          darker(face, 0.4),
          2.2,
        ),
      }) +
      shape(
        `${x - 10},-72 ${x + 8},-74 ${x + 14},-54 ${x + 15},-28! ${x + 8},-32! ` +
          `${x + 2},-22! ${x - 5},-31! ${x - 13},-24! ${x - 14},-52`,
        fur,
        7,
      ),
    torso: ({ fur, face }) =>
      shape('-26,-76! 24,-76! 36,-54 32,-30! 22,-32! 14,-20! 4,-30! -6,-19! -14,-30! -24,-20! -34,-30! -36,-54', fur, {
        shade: 9,
        inside: fill(oval(8, -46, 17, 15), face, 0.85) + stroke('M2 -50Q8 -46 14 -50', darker(face, 0.25), 2),
      }),
    // Horns go first so that the fur hides their roots. The fangs are filled as whole triangles,
    // but their ink line leaves out the base, so they seem to grow out of the lower lip.
    headArt: ({ fur, face, horn }) =>
      shape('-20,-126! -40,-134 -46,-152! -28,-150 -10,-138!', horn, { shade: 4, rim: 2.6 }) +
      shape('26,-136! 42,-148 58,-148! 52,-130 36,-120!', horn, { shade: 4, rim: 2.6 }) +
      shape(
        '6,-146! 0,-154! 14,-152! 30,-140 46,-122! 42,-114 50,-98! 42,-94 42,-80! 32,-82 24,-70! 12,-78 ' +
          '2,-68! -8,-78 -20,-72! -22,-84 -36,-86! -30,-98 -40,-112! -30,-118 -26,-134! -10,-140',
        fur,
        { shade: 9, rim: 3, inside: fill('-14,-104 -4,-122 14,-116 30,-122 40,-106 36,-88 18,-80 -4,-84', face) },
      ) +
      shape('0,-92! 14,-90 30,-93! 26,-82 14,-79 4,-82', '#8c2f4c', {
        line: 2,
        shade: 0,
        rim: 0,
        inside: fill(oval(15, -79, 7, 4), '#ff8a9a'),
      }) +
      fill('M4 -91L10 -90L7 -97ZM21 -90L27 -92L25 -98Z', '#ffffff') +
      stroke('M4 -91L7 -97L10 -90M21 -90L25 -98L27 -92', INK, 1.5),
    eyes: () =>
      gaze(
        'bead',
        [
          [4, -106, 5.6, 7.5],
          [25, -106, 5, 7],
        ],
        { brow: 2 },
      ),
  },
  mole: {
    shadow: 40,
    hip: -28,
    head: [4, -62],
    arms: [-27, 26],
    leg: (x, { skin }) =>
      shape(`${x - 8},-32! ${x + 8},-32! ${x + 8},-10 ${x + 17},-6 ${x + 18},0! ${x - 9},0!`, skin, {
        shade: 4,
        rim: 0,
      }),
    // Three claws, with tips at x - 4, x + 3 and x + 10. Their left edges advance by 7 and their
    // right edges by 6, so the tops narrow from 8 to 6 towards the front. The palm is drawn
    // afterwards and hides those tops at -32.
    arm: (x, { fur, skin }) =>
      [0, 1, 2]
        .map((i) =>
          shape(
            `${x - 9 + i * 7},-32! ${x - 10 + i * 8},-14 ${x - 4 + i * 7},-8! ${x - 1 + i * 6},-18 ${x - 1 + i * 6},-32!`,
            '#fff4dc',
            {
              shade: 2,
              line: 2.2,
            },
          ),
        )
        .join('') +
      shape(oval(x + 1, -35, 12, 11), skin, 5) +
      shape(`${x - 9},-66 ${x + 8},-66 ${x + 11},-50 ${x + 10},-40! ${x - 10},-40! ${x - 11},-52`, fur, 5),
    // The braces cross and end at 4,-30. The buckle, from 0 to 14 and -33 to -18, is drawn last
    // and covers that point.
    torso: ({ fur, cloth }) =>
      shape('-22,-70! 22,-70! 34,-48 32,-24 14,-14 -14,-14 -32,-24 -34,-48', fur, {
        shade: 9,
        inside: fill(oval(8, -34, 20, 18), lighter(fur, 0.35)),
      }) +
      stroke('M-20 -68L4 -30M20 -68L4 -30', darker(cloth, 0.1), 6) +
      shape('-34,-34 0,-28 34,-34 35,-24 0,-18 -35,-24', cloth, { shade: 3, line: 2.2 }) +
      shape('0,-33! 14,-33! 14,-18! 0,-18!', '#ffc93f', { shade: 2, line: 2 }),
    // The halo has to come after the helmet but before the lamp, so that it glows over the one and
    // behind the other.
    headArt: ({ fur, skin, cloth, gem }) =>
      shape('2,-122 26,-118 40,-102 48,-92 64,-86 66,-74 52,-68 36,-64 8,-58 -18,-64 -30,-82 -24,-108', fur, {
        shade: 9,
        rim: 3,
        inside:
          fill('20,-76 44,-94 70,-90 66,-60 20,-62', lighter(fur, 0.35)) + fill(oval(4, -74, 5, 3), '#ff6a8a', 0.5),
      }) +
      shape(oval(64, -82, 9, 8.5), skin, { shade: 4, rim: 3 }) +
      stroke('M40 -70Q48 -68 54 -72', INK, 2.4) +
      fill('M41 -70L49 -69L48 -60L42 -61Z', '#ffffff') +
      stroke('M41 -70L42 -61L48 -60L49 -69', INK, 1.8) +
      shape('-32,-98! -30,-122 -4,-136 22,-132 38,-112 42,-100! 10,-108 -12,-106', cloth, { shade: 7, rim: 3 }) +
      shape('-38,-98 0,-110 46,-104 48,-96 4,-101 -36,-90', darker(cloth, 0.15), 3) +
      halo(22, -126, 26, 'fire') +
      shape('12,-138! 30,-138! 32,-118! 10,-118!', gem, { shade: 3, rim: 3 }) +
      shape('8,-142 34,-142 34,-136 8,-136', '#8a90a8', { shade: 2, line: 2 }),
    eyes: () =>
      gaze(
        'bead',
        [
          [18, -86, 3.8, 4.8],
          [38, -87, 3.4, 4.4],
        ],
        { brow: 2 },
      ),
  },
};

/**
 * Each clip is a length and a track per bone. Plain tracks are time:value keys; "~" is a wave, and
 * the number after "+" is its middle. Here y counts upwards, unlike in the art, and a negative r
 * tips the figure forwards. Attacks and hits start from the middle values of idle: 8 and 26 for
 * the near arm, 20 for the weapon. A full swing ends one turn lower, at -352 = 8 - 360 and -340 =
 * 20 - 360, which is the same pose. In walk the near shin swings 18 around -20, so it stays
 * between -38 and -2 and the knee doesn't bend the wrong way.
 */
const moves: Clips = {
  idle: [
    48,
    {
      body: 'y ~1 | r ~1',
      head: 'r ~2@5 | y ~0.8@4',
      arm_near: 'r ~4@3+8',
      fore_near: 'r ~4@6+26',
      arm_far: 'r ~4@4+6',
      fore_far: 'r ~4@7+22',
      back1: 'r ~4@6',
      back2: 'r ~7@12',
      weapon: 'r ~3@8+20',
      '@eyes': 'a 0:eyes 36:eyes_shut 39:eyes',
    },
  ],
  walk: [
    18,
    {
      hip: 'y ~2@-2*2',
      body: 'y ~2.4@-1.6*2 | r ~4+-4',
      head: 'r ~3@2*2 | y ~1@2*2',
      leg_near: 'r ~32',
      shin_near: 'r ~-18@-4+-20',
      leg_far: 'r ~-32',
      shin_far: 'r ~18@-4+-20',
      arm_near: 'r ~-26@1+6',
      fore_near: 'r ~-10@3+26',
      arm_far: 'r ~26@1+6',
      fore_far: 'r ~10@3+26',
      weapon: 'r ~6@2*2+22',
      back1: 'r ~5@1*2+-12',
      back2: 'r ~9@3*2+-8',
    },
  ],
  attack1: [
    22,
    {
      // one arm swings back, over the shoulder and down, so that the face stays free
      ground: 'x 0:0 8:-8 12:26 16:28 22:0',
      body: 'r 0:0 8:13 12:-19 16:-15 22:0 | sy 0:1 8:1.04 12:0.94 22:1',
      head: 'r 0:0 8:-8 12:12 22:0',
      arm_near: 'r 0:8 8:-172 13:-308 16:-320 22:-352',
      fore_near: 'r 0:26 8:30 13:6 22:26',
      weapon: 'r 0:20 8:-228 13:-384 16:-394 22:-340',
      arm_far: 'r 0:6 8:50 13:-40 22:6',
      fore_far: 'r 0:22 8:40 22:22',
      leg_far: 'r 0:0 11:18 16:18 22:0',
      leg_near: 'r 0:0 11:-16 16:-16 22:0',
      back1: 'r 0:0 8:14 13:-24 22:0',
      back2: 'r 0:0 9:18 14:-28 22:0',
    },
  ],
  attack2: [
    30,
    {
      // both arms up, a hop, and down
      ground: 'x 0:0 12:-8 17:26 23:26 30:0',
      fall: 'y 0:0 10:-3 14:22 17:0 30:0',
      body: 'r 0:0 11:15 17:-22 22:-16 30:0 | sy 0:1 6:0.92 13:1.07 17:0.88 21:1.02 30:1',
      head: 'r 0:0 11:-12 17:16 30:0',
      arm_near: 'r 0:8 11:-184 14:-190 17:-306 22:-314 30:-352',
      fore_near: 'r 0:26 11:26 17:4 30:26',
      arm_far: 'r 0:6 11:164 14:158 17:50 22:42 30:6',
      fore_far: 'r 0:22 11:26 17:4 30:22',
      weapon: 'r 0:20 11:-236 14:-232 17:-390 22:-386 30:-340',
      leg_near: 'r 0:0 14:24 17:-14 30:0',
      leg_far: 'r 0:0 14:34 17:16 30:0',
      shin_near: 'r 0:0 14:-40 17:0 30:0',
      shin_far: 'r 0:0 14:-40 17:0 30:0',
      back1: 'r 0:0 12:-20 19:14 30:0',
      back2: 'r 0:0 13:-26 20:18 30:0',
    },
  ],
  hit: [
    10,
    {
      body: 'r 0:0 2:14 10:0 | x 0:0 2:-7 10:0',
      head: 'r 0:0 3:14 10:0',
      arm_near: 'r 0:8 3:50 10:8',
      arm_far: 'r 0:6 3:44 10:6',
      fore_near: 'r 0:26 10:26',
      fore_far: 'r 0:22 10:22',
      weapon: 'r 0:20 3:50 10:20',
      leg_far: 'r 0:0 2:14 10:0',
      '@eyes': 'a 0:eyes_hurt 9:eyes',
    },
  ],
  die: [
    30,
    {
      // staggers, then falls flat on its back
      ground: 'x 0:0 16:-12 30:-12',
      fall: 'r 0:0 5:-8 16:86 19:77 22:85 30:85 | y 0:0 5:2 10:38 16:37 19:41 22:37 30:37 | x 0:0 16:38 30:38',
      body: 'r 0:0 6:-10 15:8 21:0 30:0',
      head: 'r 0:0 6:-14 16:14 20:-6 30:4',
      arm_near: 'r 0:8 7:80 16:30 21:60 30:50',
      fore_near: 'r 0:26 30:14',
      arm_far: 'r 0:6 7:96 16:120 21:70 30:76',
      fore_far: 'r 0:22 30:14',
      weapon: 'r 0:20 8:60 16:6 30:-10',
      leg_near: 'r 0:0 8:30 16:-8 30:-4',
      leg_far: 'r 0:0 8:44 16:24 30:12',
      back1: 'r 0:0 10:-20 18:6 30:0',
      '@eyes': 'a 0:eyes_hurt',
    },
  ],
};

/**
 * Sets up the bones at rest, hangs the pictures on them from back to front, then adds the clips.
 * Parts are added in drawing order, so moving a call changes what covers what.
 */
export function biped(look: Creature): Rig[] {
  const { size = 1 } = look;
  // look.form must be a key of the table; with an unknown one the destructuring below throws.
  const form = forms[look.form];
  const {
    hip,
    arms: [near, far],
  } = form;
  const [headX, headY] = form.head;
  // Since y grows downwards, adding 8 puts the shoulder below the neck: -72 gives -64 for the
  // skeleton, just where its arm stick begins.
  const shoulder = headY + 8;
  // Places are absolute, not relative to the parent. The shadow hangs on ground, above fall, so it
  // slides along but doesn't jump or topple with the figure. Hip and body share a point but are
  // separate, so the legs don't lean with the trunk. Back and weapon bones are made even for forms
  // without such art, so one table of moves fits them all. The weapon takes its place from the
  // hand but not its rotation, so its angles in the clips don't add to those of the arm.
  const rig = new Rig()
    .bone('ground', 'root', 0, 0, { scaleX: size, scaleY: size })
    .part('shadow', 'ground', shadow(form.shadow))
    .bone('fall', 'ground', 0, 0)
    .bone('hip', 'fall', 0, hip)
    .bone('leg_far', 'hip', 10, hip)
    .bone('shin_far', 'leg_far', 10, hip * 0.5)
    .bone('leg_near', 'hip', -9, hip)
    .bone('shin_near', 'leg_near', -9, hip * 0.5)
    .bone('body', 'fall', 0, hip)
    .bone('back1', 'body', -8, headY)
    .bone('back2', 'back1', -24, headY + 20)
    .bone('head', 'body', headX, headY)
    .bone('arm_far', 'body', far, shoulder)
    .bone('fore_far', 'arm_far', far, shoulder + 18)
    .bone('hand_far', 'fore_far', far, -32)
    .bone('arm_near', 'body', near, shoulder)
    .bone('fore_near', 'arm_near', near, shoulder + 18)
    .bone('hand_near', 'fore_near', near, -32)
    .bone('weapon', 'hand_near', near, -32, { inherit: 'onlyTranslation' });
  // Far limbs are drawn with this look and near ones with the plain one, which sets the two sides
  // apart.
  const shade = shaded(look, 0.2);
  // Added before the limbs so that it hangs behind them. Two bones carry it, so its lower end can
  // trail after the upper one.
  if (form.back) rig.part('back', ['back1', 'back2'], form.back(look), { tip: [-36, headY + 50] });
  rig
    .part('leg_far', ['leg_far', 'shin_far'], form.leg(10, shade), { tip: [10, -2] })
    .part('arm_far', ['arm_far', 'fore_far'], form.arm(far, shade), { tip: [far, -26] });
  // Follows the far arm to cover its hand, but precedes the near leg and torso, which pass in
  // front.
  if (form.shield) rig.part('shield', 'hand_far', form.shield(look));
  // The torso has to follow the near leg to hide its upper end, and the head has to follow the
  // torso to cover the neck.
  rig
    .part('leg_near', ['leg_near', 'shin_near'], form.leg(-9, look), { tip: [-9, -2] })
    .part('torso', 'body', form.torso(look))
    .part('head', 'head', form.headArt(look));
  addEyes(rig, 'head', form.eyes(look));
  // Moves the art from its origin to the near hand, where the weapon bone is. It goes in before
  // the near arm, so the fist closes over the grip.
  if (form.tool) rig.part('tool', 'weapon', turn(form.tool(look), near, -32, 0));
  rig.part('arm_near', ['arm_near', 'fore_near'], form.arm(near, look), { tip: [near, -26] });
  // A move is a pair, so the spread passes length and tracks as two arguments.
  for (const [clip, move] of Object.entries(moves)) rig.clip(clip, ...move);
  return [rig];
}
