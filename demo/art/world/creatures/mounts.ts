// Pictures of mounts for beast.ts. The rider sits at `seat`, the reins end at `rein`; neck and head are drawn in front of the rider.

import { gaze } from '../brush/eyes';
import type { Choices, Creature } from '../brush/look';
import { cord, darker, fill, halo, INK, lighter, oval, shape, stroke, turn } from '../brush/paint';
import type { BeastForm } from './beast';
import { nose } from './beasts';

/**
 * Cloth with a lozenge at its middle, then the seat over the cloth's upper edge. y shifts the
 * whole saddle, negative meaning up. It is drawn for a back at a height of about -105, so a taller
 * back needs a shift, as on the turtle.
 */
const saddle = ({ cloth, trim }: Creature, y = 0): string =>
  turn(
    shape('-36,-106! 18,-107! 24,-82 22,-60! -6,-54 -36,-60! -40,-82', cloth, {
      shade: 7,
      inside: stroke('M-40 -63Q-6 -57 24 -63', trim, 6) + fill('M-7 -90L1 -80L-7 -70L-15 -80Z', trim),
    }) + shape('-38,-112 -28,-120! -18,-106 4,-106 14,-118! 24,-108 16,-98 -32,-98', '#8a5230', 5),
    0,
    y,
    0,
  );
/**
 * Gives the harness lines of the mounts one common width. The paths passed in hold two strokes, a
 * strap across the head and the long rein, and the long one has to end on the `rein` point of the
 * same mount, such as -8,-112 for the direwolf.
 */
const rein = (d: string, color: string) => cord(d, color, 3.2);

/**
 * Measurements and pictures of a mount share one set of coordinates, so moving a joint means
 * redrawing the art around it. feastMounts.ts takes over turtle and qilin with their joints and
 * reuses some of their pictures; it reaches them through a cast, so the compiler would not notice
 * if one of these keys were renamed.
 */
export const mounts: Choices<BeastForm> = {
  direwolf: {
    legs: { back: -42, front: 30, top: -54, width: 11, spread: 14 },
    neck: [40, -88],
    tail: [
      [-60, -86],
      [-84, -92],
    ],
    tailTip: [-122, -104],
    shadow: 70,
    seat: [-20, -66],
    rein: [-8, -112],
    // The root at x = -52 lies well inside the body, whose edge is at -64, so no gap opens when
    // the tail swings. The pale fill runs to -130, past the tip at -124, to colour the end right
    // up to its outline.
    tailArt: ({ fur, light, mane }) =>
      shape('-52,-96! -70,-112 -94,-122! -98,-112 -124,-116! -116,-100 -122,-82! -100,-78 -76,-68 -54,-76!', fur, {
        shade: 8,
        inside: fill('-108,-126 -100,-98 -108,-74 -130,-74 -130,-120', light) + stroke('M-74 -102L-86 -94', mane, 3),
      }),
    // The saddle comes after the fur, as on the other mounts, because it has to lie on top of the
    // back.
    body: (look) =>
      shape('-64,-80 -54,-102 -10,-103 34,-110 58,-94 54,-64 30,-48 -8,-54 -42,-46 -64,-60', look.fur, {
        shade: 10,
        inside:
          fill('-40,-44 0,-56 60,-74 60,-40 -20,-36', look.light) +
          stroke('M-52 -78L-44 -70M-54 -66L-47 -59', look.mane, 3),
      }) + saddle(look),
    // Goes from back to front: far ear in darker fur, mane, face, near ear, then nose and mouth.
    // The harness follows at the end so that it lies over the fur, and the ring at 108,-123 hides
    // the spot where the long rein begins.
    head: ({ fur, light, mane, cloth, trim }) =>
      shape('78,-152! 92,-184! 102,-146!', darker(fur, 0.18), 5) +
      shape(
        '22,-80! 18,-100! 28,-108! 26,-126! 38,-130! 40,-150! 60,-158 84,-150 ' +
          '98,-130 92,-104! 82,-98! 80,-80! 66,-82! 60,-62! 48,-74! 36,-62!',
        mane,
        { shade: 9, rim: 3 },
      ) +
      shape(
        '48,-124 54,-150 76,-162 98,-152 110,-136 132,-126! 136,-114 124,-102 100,-98 78,-92! 72,-102! 58,-96! 56,-108!',
        fur,
        {
          shade: 8,
          rim: 3,
          inside: fill('60,-94 86,-110 106,-126 138,-130 138,-96 90,-86', light),
        },
      ) +
      shape('50,-146! 44,-186! 56,-188 78,-156!', fur, {
        shade: 6,
        inside: fill('54,-152 52,-176 68,-156', '#e08a90'),
      }) +
      nose(132, -123, 6.5, 5.5) +
      stroke('M100 -104Q114 -102 126 -110', INK, 2.6) +
      fill('M108 -104L114 -105L112 -96Z', '#ffffff') +
      rein('M104 -148Q110 -126 102 -100M108 -122L68 -124Q20 -116 -8 -112', cloth) +
      shape(oval(108, -123, 4.2), trim, { line: 1.8, shade: 2 }),
    eyes: gaze('soft', [[92, -134, 6, 8]], { iris: '#3fb8f0', brow: 1 }),
  },
  tusker: {
    legs: { back: -42, front: 34, top: -50, width: 13, spread: 15 },
    neck: [44, -84],
    tail: [
      [-60, -84],
      [-70, -90],
    ],
    tailTip: [-84, -98],
    shadow: 74,
    seat: [-22, -66],
    rein: [-10, -110],
    // A plain cord in mane colour. Its path ends at -84,-104, close to the tailTip at -84,-98, so
    // a change to the curl should keep the two together.
    tailArt: ({ mane }) => cord('M-58 -84Q-76 -82 -74 -96Q-72 -106 -84 -104', mane, 5),
    // The bristles are drawn before the body, which covers their lower edge. Their highest tip is
    // at -122 and the back there is at about -108, so some 14 units stick out.
    body: (look) =>
      shape(
        '-60,-84! -66,-102! -48,-100! -44,-114! -26,-104! 20,-106! 34,-122! 46,-108! 60,-112! 60,-90! 20,-80',
        look.mane,
        6,
      ) +
      shape('-66,-74 -52,-102 -8,-105 38,-108 62,-88 60,-56 34,-38 -8,-34 -48,-38 -66,-56', look.fur, {
        shade: 11,
        rim: 3,
        inside: fill(oval(0, -36, 50, 14), lighter(look.fur, 0.4), 0.85),
      }) +
      saddle(look),
    // The tusk comes after the snout and the mouth line so that it stands in front of both, and
    // the trim band goes over its root last. The tuft of mane likewise follows the near ear and
    // covers the lower edge of it.
    head: ({ fur, mane, cloth, trim }) =>
      shape('72,-118! 92,-136! 96,-106!', darker(fur, 0.2), 4) +
      shape('28,-92 44,-118 70,-124 94,-112 104,-90 118,-84 122,-64 112,-50 86,-48 58,-42 36,-52 26,-72', fur, {
        shade: 9,
        rim: 3,
        inside: fill('74,-54 98,-66 124,-68 120,-40 70,-40', lighter(fur, 0.4), 0.75),
      }) +
      shape(oval(117, -68, 8, 13), '#f0a08c', 4) +
      fill(oval(116, -72, 2, 3), INK) +
      fill(oval(118, -63, 2, 3), INK) +
      stroke('M78 -52Q92 -47 104 -50', INK, 2.6) +
      shape('82,-56! 96,-50 112,-62 116,-90! 100,-76 90,-72', '#fff4dc', { shade: 5, rim: 3 }) +
      shape('88,-62! 100,-58! 101,-68! 92,-71!', trim, { shade: 2, line: 2 }) +
      shape('34,-106! 26,-142 46,-134 62,-114!', fur, {
        shade: 5,
        inside: fill('38,-110 34,-132 52,-116', '#e08a80', 0.8),
      }) +
      shape('40,-120! 48,-140! 60,-126! 74,-138! 78,-118! 58,-112', mane, 4) +
      rein('M92 -114Q102 -92 92 -70M98 -94L70 -100Q24 -104 -10 -110', cloth) +
      shape(oval(98, -93, 4.4), trim, { line: 1.8, shade: 2 }),
    eyes: gaze('soft', [[80, -92, 5.4, 7.4]], { iris: '#ffb03a', brow: 2 }),
  },
  turtle: {
    legs: { back: -44, front: 38, top: -38, width: 15, spread: 14 },
    neck: [54, -54],
    tail: [
      [-66, -40],
      [-74, -36],
    ],
    tailTip: [-92, -30],
    shadow: 84,
    shelled: true,
    seat: [-18, -78],
    rein: [-8, -122],
    tailArt: ({ fur }) => shape('-60,-52! -80,-44 -96,-28! -78,-24 -60,-28!', fur, 4),
    // Built up in layers: belly, shell with its plates, the lighter rim over the shell's lower
    // edge, moss and toadstool, saddle. The saddle is shrunk and then raised by 14 to sit on the
    // dome: its top at -120 becomes -120 * 0.94 - 14 = -126.8. The seat is higher to match, -78
    // against -66 on the other mounts here.
    body: (look) =>
      shape('-70,-48 0,-56 72,-50 74,-34 40,-22 -40,-22 -74,-34', look.light, 7) +
      shape('-80,-44! -72,-84 -44,-110 0,-116 42,-106 68,-80 78,-44! 40,-36 -40,-36', look.shell, {
        shade: 12,
        rim: 4,
        inside:
          fill('! -24,-58 -34,-84 -14,-102 18,-102 36,-82 26,-58', lighter(look.shell, 0.25)) +
          stroke(
            'M-24 -58L-34 -84L-14 -102L18 -102L36 -82L26 -58ZM-34 -84L-76 -78M-24 -58L-30 ' +
              '-34M26 -58L32 -34M36 -82L74 -74M18 -102L22 -118M-14 -102L-18 -118',
            darker(look.shell, 0.4),
            3.2,
          ),
      }) +
      shape('-84,-46 -40,-40 0,-38 40,-40 82,-46 82,-36 40,-28 -40,-28 -84,-36', lighter(look.shell, 0.35), {
        shade: 4,
        rim: 3,
      }) +
      shape('-76,-84! -66,-100 -50,-112 -36,-118! -34,-104 -44,-98 -48,-86 -58,-92 -64,-78', '#7cc84a', {
        shade: 4,
        rim: 3,
      }) +
      cord('M-60 -100L-62 -116', '#fff0d8', 5) +
      shape('-76,-112! -72,-126 -60,-130 -50,-124 -48,-112! -62,-109', '#e8504a', {
        shade: 4,
        inside: fill(oval(-66, -120, 3), '#fff6e0') + fill(oval(-56, -116, 2.4), '#fff6e0'),
      }) +
      turn(saddle(look), 2, -14, 0, 0.96, 0.94),
    // The neck comes first, without a rim, and the head shape covers its upper end, so the two
    // read as one body. The stage mount calls this picture as it is and paints headphones over it,
    // so the position of the head matters there too.
    head: ({ fur, light, cloth, trim }) =>
      shape('44,-34! 46,-66 64,-84 78,-100! 104,-94! 100,-66 88,-44 66,-32!', fur, {
        shade: 7,
        rim: 0,
        inside: fill('70,-30 84,-50 98,-84 120,-84 110,-30', light),
      }) +
      shape('72,-104 82,-124 104,-130 126,-120 134,-102 126,-86 104,-80 82,-84 70,-94', fur, {
        shade: 8,
        rim: 3,
        inside:
          fill('92,-78 108,-92 140,-98 134,-74', light) +
          fill(oval(88, -112, 4, 3), darker(fur, 0.25)) +
          fill(oval(80, -102, 3, 2.4), darker(fur, 0.25)),
      }) +
      stroke('M104 -92Q118 -86 130 -96', INK, 2.6) +
      fill(oval(129, -107, 1.8, 1.6), INK) +
      fill(oval(100, -94, 5, 3), '#ff6a5a', 0.45) +
      rein('M112 -128Q114 -108 102 -84M110 -104L84 -102Q40 -106 -8 -122', cloth) +
      shape(oval(110, -103, 4.2), trim, { line: 1.8, shade: 2 }),
    eyes: gaze('soft', [[106, -110, 6, 8]], { iris: '#8a5230' }),
  },
  qilin: {
    legs: { back: -42, front: 34, top: -56, width: 8.5, spread: 13 },
    neck: [46, -84],
    tail: [
      [-58, -92],
      [-84, -110],
    ],
    tailTip: [-124, -132],
    shadow: 62,
    seat: [-20, -66],
    rein: [-10, -114],
    // A tuft of hair at the hoof, placed from the x of the leg. It trails backwards: for x = 34 it
    // reaches back to 10 and forward to 38, while its heights are fixed, from -10 up to -36.
    foot: (x, { mane, glow }) =>
      shape(
        `${x + 2},-10! ${x - 10},-10 ${x - 22},-16! ${x - 17},-22 ${x - 24},-36! ${x - 8},-30 ${x + 4},-20!`,
        mane,
        {
          shade: 3,
          line: 2.2,
          inside: fill(`${x - 2},-14 ${x - 14},-18 ${x - 16},-28 ${x - 4},-22`, glow),
        },
      ),
    // The halo is drawn first so that its glow stays behind the tail. Its centre at -92,-116 lies
    // near the middle of the plume, so it should move along if the plume is reshaped.
    tailArt: ({ glow, mane }) =>
      halo(-92, -116, 44) +
      shape(
        '-50,-84! -74,-88 -88,-82! -86,-94 -110,-100! -100,-108 -128,-124! ' +
          '-112,-128 -124,-150! -96,-142 -78,-128 -62,-112 -52,-102!',
        mane,
        { shade: 6, rim: 3, inside: fill('-52,-90 -78,-98 -102,-126 -112,-140 -84,-130 -60,-106', glow) },
      ),
    // The table holds x, y and size r of the sparkles on the fur. Each becomes a four-pointed star
    // of eight corners, with tips 1.8 r away and notches at 0.6 r in both directions: the first,
    // with r = 2.6, has its top tip at -86 - 4.68 = -90.68. They are painted before the saddle,
    // which therefore stays free of them.
    body: (look) =>
      shape('-62,-84 -48,-104 -6,-103 38,-110 60,-92 56,-64 30,-50 -10,-47 -46,-49 -62,-62', look.fur, {
        shade: 10,
        rim: 3,
        inside:
          fill('-66,-60 -20,-58 30,-62 64,-76 50,-36 -50,-36', look.light) +
          [
            [-50, -86, 2.6],
            [-42, -72, 1.8],
            [-54, -70, 1.6],
            [40, -90, 2.4],
            [48, -76, 1.8],
            [32, -98, 1.6],
            [-36, -94, 1.6],
          ]
            .map(([x, y, r]) =>
              fill(
                `! ${x},${y - r * 1.8} ${x + r * 0.6},${y - r * 0.6} ${x + r * 1.8},${y} ${x + r * 0.6},${y + r * 0.6} ` +
                  `${x},${y + r * 1.8} ${x - r * 0.6},${y + r * 0.6} ${x - r * 1.8},${y} ${x - r * 0.6},${y - r * 0.6}`,
                '#ffffff',
              ),
            )
            .join(''),
      }) + saddle(look),
    // Neck, mane and head come first, then the ear and the antlers, the far antler thinner and
    // darker than the near one. The genesis mount paints its sun and then calls this picture, so a
    // background added here would cover that sun.
    head: ({ fur, light, mane, glow, cloth, trim }) =>
      shape('20,-78! 30,-106 52,-140! 92,-138! 86,-104 76,-70! 48,-54', fur, {
        shade: 7,
        rim: 0,
        inside: fill('60,-50 74,-90 88,-130 110,-130 90,-50', light),
      }) +
      shape(
        '28,-66! 18,-78 8,-82! 18,-92 14,-106! 26,-108 26,-124 20,-136! 36,-136 40,-152 ' +
          '36,-168! 54,-160 62,-168 62,-182! 78,-168 76,-154! 62,-138 52,-112 44,-84',
        mane,
        { shade: 6, rim: 3, inside: fill('30,-74 26,-92 36,-118 46,-146 66,-166 70,-154 52,-126 40,-92', glow) },
      ) +
      shape('56,-140 62,-162 84,-170 102,-156 114,-142 126,-134 128,-120 116,-110 96,-112 74,-112 58,-124', fur, {
        shade: 8,
        rim: 3,
        inside: fill('84,-108 102,-126 130,-134 128,-102', light),
      }) +
      shape('64,-156! 46,-172 36,-168! 44,-152 58,-144!', fur, {
        shade: 4,
        inside: fill('60,-152 46,-164 50,-152', '#ff9ad0'),
      }) +
      cord('M92 -166Q96 -186 86 -206M93 -184Q104 -192 104 -204', darker(trim, 0.15), 5) +
      cord('M80 -166Q66 -184 70 -212M70 -190Q58 -194 54 -206', trim, 5.5) +
      cord('M114 -114Q124 -102 116 -92', trim, 3) +
      nose(124, -129, 4, 3.4) +
      stroke('M104 -118Q112 -115 120 -119', INK, 2.2) +
      rein('M100 -160Q106 -138 96 -112M102 -136L66 -134Q20 -126 -10 -114', cloth) +
      shape(oval(102, -136, 4), trim, { line: 1.8, shade: 2 }),
    eyes: gaze('soft', [[92, -146, 5.6, 8]], { iris: '#5fe0ff' }),
  },
};
