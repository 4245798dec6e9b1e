// Long necks that rise from the ground: snakes, worms, snapping plants. The neck bends along three bones.

import { addEyes, type EyePictures, gaze } from '../brush/eyes';
import type { Choices, Clips, Creature, Place } from '../brush/look';
import { cord, darker, fill, halo, INK, lighter, oval, shadow, shape, stroke } from '../brush/paint';
import { Rig } from '../brush/rig';

/**
 * Shared by the three jawArt methods, which lay it along the upper part of the jaw, so a change
 * here recolours the open mouth of cobra, snapper and worm alike.
 */
const MOUTH = '#8c2f4c';
/**
 * The third number is half the length of a band, since the line runs from x - w to x + w: [-10,
 * -24, 34] gives M-44 -24Q-10 -18 24 -24. The control point lies 6 lower, but a quadratic curve
 * passes halfway to it, so the band sags by 3.
 */
const bands = (list: readonly (readonly [x: number, y: number, width: number])[], color: string): string =>
  list.map(([x, y, w]) => stroke(`M${x - w} ${y}Q${x} ${y + 6} ${x + w} ${y}`, color, 2.6)).join('');

/**
 * What one kind adds to the common skeleton. Places use the same coordinates as the art and are
 * not offsets from the parent bone: y is 0 at the ground and negative above it. A place that moves
 * without its art makes that art turn about the wrong point.
 */
interface Form {
  readonly shadow: number;
  readonly neck: readonly [Place, Place, Place];
  readonly head: Place;
  readonly jaw: Place;
  readonly tongue?: string;
  readonly eyes: EyePictures;
  /**
   * The place sets more than the pivot: serpent() reads its height to choose the parent bone and
   * the drawing order. The bone has to be called tail, because the clips address it by that name.
   */
  tail?(look: Creature): readonly [bone: string, place: Place, art: string];
  body(look: Creature): string;
  hood?(look: Creature): string;
  jawArt(look: Creature): string;
  headArt(look: Creature): string;
  coil(look: Creature): string;
}

const forms: Choices<Form> = {
  cobra: {
    shadow: 54,
    neck: [
      [-8, -18],
      [-12, -44],
      [-2, -68],
    ],
    head: [4, -90],
    jaw: [8, -92],
    tail: ({ scale, gem }) => [
      'tail',
      [-40, -14],
      shape('-30,-22! -58,-22 -76,-34 -84,-54! -70,-46 -50,-6 -28,-6!', scale, 5) +
        shape('-88,-50 -90,-64 -80,-68 -76,-54', gem, { shade: 3 }),
    ],
    body: ({ scale, belly }) =>
      shape('-28,-8! -28,-40 -18,-62 -14,-84 -8,-98! 14,-98! 14,-76 8,-58 10,-36 18,-8!', scale, {
        shade: 6,
        rim: 0,
        inside: fill('6,-100 16,-100 18,-60 14,-40 22,-6 4,-6 -4,-40 2,-66', belly),
      }),
    // Sits behind the neck and hangs from neck3, not from the head, so it follows the neck while
    // the head strikes on its own.
    hood: ({ scale, belly, gem }) =>
      shape('-8,-58! -34,-76 -48,-106 -38,-132 -10,-142 8,-143 32,-136 46,-112 36,-78 14,-58!', scale, {
        shade: 8,
        rim: 3,
        inside:
          fill('-2,-56 -24,-80 -32,-108 -20,-128 6,-134 30,-124 34,-104 26,-78 10,-56', belly) +
          stroke('M-10 -72L18 -72M-18 -84L26 -84', darker(belly, 0.3), 2.4) +
          fill(oval(-20, -110, 6, 10), gem) +
          fill(oval(-20, -110, 2.4, 5), INK),
      }),
    // Covers the foot of the neck, which starts at -8, inside this ring. The five x values become
    // diamonds on the ring: -30 gives the corners -30,-28 -23,-20 -30,-12 -37,-20.
    coil: ({ scale, belly }) =>
      shape('-48,-12 -40,-26 -8,-32 28,-28 46,-14 38,-2 0,2 -38,0', scale, {
        shade: 7,
        rim: 3,
        inside:
          fill('-50,-6 0,0 50,-8 40,8 -40,8', belly) +
          [-30, -14, 2, 18, 32]
            .map((x) => fill(`! ${x},-28 ${x + 7},-20 ${x},-12 ${x - 7},-20`, darker(scale, 0.35), 0.85))
            .join(''),
      }),
    jawArt: ({ scale }) =>
      shape('0,-96! 20,-92 42,-94! 38,-84 20,-79 2,-84', lighter(scale, 0.35), {
        shade: 4,
        inside: fill('2,-98 44,-98 34,-90 8,-90', MOUTH),
      }),
    // The fangs come first, so the skull covers their roots and only the tips show below its edge.
    headArt: ({ scale }) =>
      fill('M38 -97L41 -97L39 -86ZM27 -95L31 -95L28 -85Z', '#ffffff') +
      stroke('M38 -97L41 -97L39 -86ZM27 -95L31 -95L28 -85Z', INK, 1.4) +
      shape('-10,-94 -8,-112 10,-122 32,-116 46,-104 46,-95! 24,-92 0,-86', scale, { shade: 6, rim: 3 }) +
      fill(oval(41, -103, 1.8, 1.6), INK),
    eyes: gaze('fierce', [[18, -106, 6, 7]], { brow: 2 }),
    tongue: 'M42 -93L58 -90L64 -95M58 -90L64 -85',
  },
  snapper: {
    shadow: 42,
    neck: [
      [0, -16],
      [-8, -38],
      [-6, -56],
    ],
    head: [0, -72],
    jaw: [-4, -74],
    body: ({ scale }) => shape('-8,-6! -14,-34 -14,-54 -8,-74! 8,-74! 4,-56 4,-34 10,-6!', scale, { shade: 5, rim: 0 }),
    // Three leaves that start from the same short edge at x -10 and fan out backwards. For [-34,
    // -92] the outer points are -26,-104 -40,-92 -32,-80. The middle leaf is listed first and so
    // lies under the other two.
    hood: ({ gem }) =>
      [
        [-34, -92],
        [-26, -112],
        [-38, -72],
      ]
        .map(([x, y]) => shape(`-10,-84! ${x + 8},${y - 12} ${x - 6},${y} ${x + 2},${y + 12} -10,-78!`, gem, 4))
        .join(''),
    coil: ({ scale }) =>
      [-20, 0, 20].map((x) => cord(`M${x * 0.5} -12Q${x} -10 ${x * 1.5} -2`, '#9a6238', 6)).join('') +
      shape('-6,-18! -26,-34 -48,-30! -42,-14 -24,-6 -4,-10!', scale, {
        shade: 4,
        inside: stroke('M-6 -14L-42 -26', darker(scale, 0.3), 2),
      }) +
      shape('4,-18! 22,-36 44,-32! 40,-16 24,-6 2,-10!', scale, {
        shade: 4,
        inside: stroke('M6 -14L40 -28', darker(scale, 0.3), 2),
      }) +
      shape('-18,-8 -8,-18 8,-18 18,-8 8,-3 -8,-3', lighter(scale, 0.25), 4),
    // The teeth are filled as closed triangles but stroked without the closing Z, so no ink line
    // separates them from the gum.
    jawArt: ({ head }) =>
      shape('-6,-82! 16,-76 46,-82! 46,-62 26,-50 2,-54 -12,-68', head, {
        shade: 6,
        inside: fill('-4,-84 50,-88 40,-72 6,-70', MOUTH) + fill(oval(20, -72, 12, 5), '#ff8a9a'),
      }) +
      fill('M8 -76L12 -88L17 -77ZM24 -77L29 -89L34 -79ZM38 -80L43 -91L46 -82Z', '#fff7e0') +
      stroke('M8 -76L12 -88L17 -77M24 -77L29 -89L34 -79M38 -80L43 -91L46 -82', INK, 1.8),
    headArt: ({ head }) =>
      fill('M14 -84L20 -70L25 -85ZM32 -86L38 -73L43 -88Z', '#fff7e0') +
      stroke('M14 -84L20 -70L25 -85M32 -86L38 -73L43 -88', INK, 1.8) +
      shape('-18,-76 -20,-104 0,-124 28,-124 50,-106 54,-88! 26,-82 0,-78! -8,-70', head, {
        shade: 9,
        rim: 3,
        inside: [
          [-4, -106, 7, 6],
          [16, -116, 6, 4.5],
          [-10, -88, 4, 4],
        ]
          .map(([x, y, w, h]) => fill(oval(x, y, w, h), '#ffe9c8'))
          .join(''),
      }),
    eyes: gaze(
      'fierce',
      [
        [20, -99, 6.5, 7.5],
        [39, -99, 5.5, 7],
      ],
      { brow: 2 },
    ),
  },
  worm: {
    shadow: 50,
    neck: [
      [-6, -14],
      [-16, -42],
      [-12, -68],
    ],
    head: [-2, -86],
    jaw: [4, -84],
    // With its place at -118 this tail counts as a crest: a lamp on a stalk that hangs from the
    // head, while the tail tracks still swing it. The stalk starts at -112, inside the head
    // outline, which hides its root.
    tail: ({ gem }) => [
      'tail',
      [-10, -118],
      cord('M-12 -112Q-14 -146 22 -146Q44 -146 46 -134', '#6a5aa8', 4) +
        halo(47, -126, 22) +
        shape(oval(47, -126, 10), gem, { shade: 3, rim: 3 }),
    ],
    body: ({ scale, belly }) =>
      shape('-36,-6! -42,-38 -38,-66 -34,-92! 22,-92! 16,-66 20,-38 28,-6!', scale, {
        shade: 9,
        rim: 0,
        inside:
          fill('2,-94 26,-94 22,-66 26,-38 32,-6 10,-6 2,-38 -2,-66', belly) +
          bands(
            [
              [-10, -24, 34],
              [-12, -42, 34],
              [-12, -60, 32],
              [-8, -77, 32],
            ],
            darker(scale, 0.4),
          ),
      }),
    // Five lumps of earth where the neck leaves the ground, in one fixed colour that ignores the
    // look. Every lump is a five-cornered stone scaled by its half width and height: [-44, -10,
    // 14, 12] gives -58,-4 -52.4,-18.4 -38.4,-22 -30,-11.2 -32.8,-2.8.
    coil: () =>
      [
        [-44, -10, 14, 12],
        [40, -9, 13, 11],
        [-22, -6, 15, 11],
        [18, -5, 16, 11],
        [-2, -3, 10, 7],
      ]
        .map(([x, y, w, h]) =>
          shape(
            `! ${x - w},${y + h * 0.5} ${x - w * 0.6},${y - h * 0.7} ` +
              `${x + w * 0.4},${y - h} ${x + w},${y - h * 0.1} ` +
              `${x + w * 0.8},${y + h * 0.6}`,
            '#7a7298',
            { shade: 4 },
          ),
        )
        .join(''),
    jawArt: ({ scale }) =>
      shape('-14,-84! 14,-82 40,-88! 38,-68 18,-58 -8,-64', lighter(scale, 0.2), {
        shade: 6,
        inside: fill('-12,-88 44,-94 32,-76 0,-74', MOUTH),
      }) +
      fill('M6 -78L11 -90L16 -79ZM22 -79L27 -91L33 -82Z', '#fff7e0') +
      stroke('M6 -78L11 -90L16 -79M22 -79L27 -91L33 -82', INK, 1.8),
    headArt: ({ scale }) =>
      shape('-34,-84 -34,-108 -12,-122 18,-120 40,-106 44,-90! 16,-84 -12,-80! -26,-72', scale, {
        shade: 8,
        rim: 3,
        inside: stroke('M-26 -112Q-16 -104 -18 -90', darker(scale, 0.4), 2.6),
      }),
    eyes: gaze(
      'bead',
      [
        [12, -101, 6, 7.5],
        [31, -101, 5, 7],
      ],
      { brow: 2 },
    ),
  },
};

/**
 * One set of clips serves all forms, so it also names bones or parts that a form may lack, such as
 * the tail and tongue of the snapper. The leading number is the length, and keys are written
 * time:value. Attacks and hit return to 0, or 1 for scales, at their last key, so the next clip
 * can start from rest; die keeps its final pose. Turns add up along the neck: at 12 in attack1 it
 * is -32 - 26 - 8 = -66, and the head's 50 brings the face back to -16.
 */
const moves: Clips = {
  idle: [
    48,
    {
      neck1: 'r ~3',
      neck2: 'r ~-5@4',
      neck3: 'r ~4@8',
      head: 'r ~4@12 | y ~1@4',
      jaw: 'r ~-3@10+-2',
      hood: 'sx ~0.03@8*2',
      tail: 'r ~9@4*2',
      coil: 'sx ~0.02 | sy ~-0.03',
      '@eyes': 'a 0:eyes 34:eyes_shut 37:eyes',
      '@tongue': 'a 0: 8:tongue 13: 16:tongue 21:',
    },
  ],
  walk: [
    18,
    {
      coil: 'sx ~0.08 | sy ~-0.1 | x ~3@4',
      neck1: 'r ~8@2+-6',
      neck2: 'r ~-9@5',
      neck3: 'r ~8@8+4',
      head: 'r ~5@10+4',
      tail: 'r ~14@5',
      hood: 'sx ~0.03@8',
    },
  ],
  attack1: [
    24,
    {
      // draws back like a spring, strikes low and far
      ground: 'x 0:0 8:-8 12:22 16:24 24:0',
      neck1: 'r 0:0 8:24 12:-32 16:-28 24:0',
      neck2: 'r 0:0 8:14 12:-26 16:-22 24:0',
      neck3: 'r 0:0 8:-20 12:-8 24:0',
      head: 'r 0:0 8:-10 12:50 16:44 24:0',
      jaw: 'r 0:0 6:-26 11:-38 13:2 24:0',
      hood: 'r 0:0 8:-8 12:26 24:0 | sx 0:1 8:1.16 12:0.9 24:1',
      coil: 'sx 0:1 8:1.06 12:0.94 24:1',
      tail: 'r 0:0 8:-20 13:24 24:0',
      '@tongue': 'a 0:',
    },
  ],
  attack2: [
    30,
    {
      // swells, then spits
      neck1: 'r 0:0 11:16 15:-16 20:-10 30:0',
      neck2: 'r 0:0 11:14 15:-12 30:0',
      neck3: 'r 0:0 11:10 15:-6 30:0',
      head: 'r 0:0 11:-4 15:24 20:18 30:0',
      jaw: 'r 0:0 12:4 14:-40 20:-36 25:0 30:0',
      hood: 'sx 0:1 11:1.24 15:0.92 20:1.04 30:1 | sy 0:1 11:1.08 15:0.96 30:1',
      coil: 'sx 0:1 11:1.08 15:0.95 30:1 | sy 0:1 11:0.9 15:1.05 30:1',
      tail: 'r 0:0 11:-24 16:26 30:0',
      '@tongue': 'a 0:',
    },
  ],
  hit: [
    10,
    {
      neck1: 'r 0:0 2:12 10:0',
      neck2: 'r 0:0 3:12 10:0',
      head: 'r 0:0 3:16 10:0',
      tail: 'r 0:0 4:20 10:0',
      '@eyes': 'a 0:eyes_hurt 9:eyes',
      '@tongue': 'a 0:',
    },
  ],
  die: [
    30,
    {
      // stretches, sways, drops backwards
      neck1: 'r 0:0 6:-12 15:44 18:38 21:44 30:44',
      neck2: 'r 0:0 7:-10 16:44 20:38 30:41',
      neck3: 'r 0:0 8:-10 17:10 30:4',
      head: 'r 0:0 8:-16 17:26 20:4 30:8',
      jaw: 'r 0:0 8:-24 20:-14 30:-16',
      coil: 'sx 0:1 15:1.1 30:1.1 | sy 0:1 15:0.8 30:0.8',
      tail: 'r 0:0 10:-30 20:10 30:0',
      hood: 'sx 0:1 8:1.1 18:0.8 30:0.8',
      '@eyes': 'a 0:eyes_hurt',
      '@tongue': 'a 0:tongue',
    },
  ],
};

/**
 * Builds the skeleton first and then adds parts from back to front, since a later part covers an
 * earlier one. The order of the part calls is therefore the picture's depth.
 */
export function serpent(look: Creature): Rig[] {
  const form = forms[look.form];
  const { neck, head } = form;
  const rig = new Rig()
    .bone('ground', 'root', 0, 0)
    .part('shadow', 'ground', shadow(form.shadow))
    .bone('coil', 'ground', 0, 0);
  // Chains the bones: neck1 stands on the ground, neck2 on neck1, neck3 on neck2. The neck does
  // not hang from the coil, so squeezing the coil in a clip does not scale the neck bones.
  neck.forEach(([x, y], i) => rig.bone(`neck${i + 1}`, i ? `neck${i}` : 'ground', x, y));
  rig
    .bone('head', 'neck3', ...head)
    .bone('hood', 'neck3', ...head)
    .bone('jaw', 'head', ...form.jaw);
  // A form without a tail method, such as the snapper, takes the defaults here, and the checks on
  // tail below decide whether bone and part are made.
  const [tail, place, tailArt] = form.tail?.(look) ?? ['', [0, 0], ''];
  // Up is negative, so this is true for a place higher than 50. The cobra's -14 puts the tail on
  // the coil and behind the neck; the worm's -118 puts it on the head and in front of the neck.
  const crest = place[1] < -50;
  if (tail) rig.bone(tail, crest ? 'head' : 'coil', ...place);
  if (tail && !crest) rig.part(tail, tail, tailArt);
  if (form.hood) rig.part('hood', 'hood', form.hood(look));
  // A single skin bent by four bones. Its lowest bone is the coil, which ties the foot of the neck
  // to the ring, and tip passes the head's place as the far end.
  rig.part('neck', ['coil', 'neck1', 'neck2', 'neck3'], form.body(look), { tip: head });
  if (form.tongue) rig.part('tongue', 'jaw', stroke(form.tongue, '#d8304a', 2.8), { hidden: true });
  if (tail && crest) rig.part(tail, tail, tailArt);
  rig.part('jaw', 'jaw', form.jawArt(look)).part('head', 'head', form.headArt(look));
  // The coil comes last of all, so it hides the lower edge of the neck skin.
  addEyes(rig, 'head', form.eyes).part('coil', 'coil', form.coil(look));
  for (const [clip, move] of Object.entries(moves)) rig.clip(clip, ...move);
  return [rig];
}
