// Ruined temple above the clouds: cream marble, worn gold, jade, wisteria.
import type { Choices } from '../brush/look';
import { box, cord, darker, fill, halo, INK, lighter, oval, shadow, shape, stroke, turn } from '../brush/paint';
import type { Scenery } from './brush';
import { ball, foliage, GOLD, ore, swirl, twinkle } from './brush';

/**
 * Composes the smaller scenery of a temple as SVG fragments, using a few local builders for
 * blocks, grooves, climbing plants and hanging blossom. The pictures are joined from back to front
 * and stand on y = 0, with height running into negative y. Beside its picture an entry may carry a
 * flag that changes how it moves: gathering() keeps a piece marked as ore from swaying when idle,
 * while building() turns a vortex for a gate and adds a glow for a door. That glow is centred at
 * (0, -56), so the doorway of such a picture has to lie around this point.
 */
const MARBLE = '#efe5cc',
  JADE = '#4fb49c',
  BLOOM = '#b596f0';
/**
 * One tone for the joints, grooves and cracks in the marble pieces, darkened from the marble
 * itself so that recolouring the stone carries them along. It has to follow MARBLE, because it is
 * computed while the module loads. The same holds for the builders below: they are constants, and
 * the table calls them at once, so none of them can move beneath it.
 */
const SEAM = darker(MARBLE, 0.28);

/**
 * The point (x, y) is the upper left corner and h runs downward, so the lower edge lies at y + h.
 * The steps of a plinth are stacked with a small overlap, the upper one added last. In the column
 * the lower slab covers -15 to 2 and the next one -27 to -13: they share 2 units, which leaves no
 * gap between them, and the lowest reaches slightly below the ground line. When you change a
 * height, shift the slabs above it by the same amount.
 */
const slab = (x: number, y: number, w: number, h: number, r = 4) =>
  shape(box(x, y, w, h, r), MARBLE, { shade: 5, rim: 3 });
/**
 * Three upright grooves at fixed fractions of the width, returned as a single stroke. Here x is
 * the left edge, and both top and bottom are y coordinates, not lengths, because the path uses an
 * absolute V. For the column, x = -20 and w = 40 give grooves at -12, 0 and 12, running from -176
 * to -26, exactly the ends of its shaft. If the shaft is resized, these arguments have to be
 * changed along with its box.
 */
const flutes = (x: number, w: number, top: number, bottom: number) =>
  stroke([0.2, 0.5, 0.8].map((t) => `M${x + w * t} ${top}V${bottom}`).join(''), SEAM, 3.2);
/** A sun with a spiral: the sign above every door of the temple. */
const sun = (x: number, y: number, r: number, color = GOLD) =>
  shape(ball(x, y, r), color, { shade: r * 0.2, rim: 2.6, line: 2.2 }) +
  stroke(
    `M${x - r * 0.5} ${y}A${r * 0.5} ${r * 0.5} 0 0 1 ${x + r * 0.5} ${y}A${r * 0.38} ${r * 0.38} 0 0 1 ${x - r * 0.2} ${y}`,
    '#a8602c',
    r * 0.16,
  );
/**
 * The stem is painted first and the leaves over it. Leaves are not derived from the path: each has
 * its own position and its angle in degrees, so a changed curve needs its leaves moved by hand. On
 * the column the last leaf sits at (10, -106), close to the stem's end at (14, -108). An empty
 * list leaves a bare stem. A leaf is about 16 across and does not scale, so a longer stem needs
 * more entries, not larger ones.
 */
const ivy = (path: string, leaves: readonly (readonly [x: number, y: number, angle: number])[]): string =>
  cord(path, '#4f9f6a', 3) +
  leaves.map(([x, y, a]) => turn(shape('0,-7! 8,0 0,8! -8,0', '#6cc488', { line: 2, shade: 2 }), x, y, a)).join('');
/**
 * Hangs from (x, y), the middle of its upper edge, and w is half the width there, not the whole.
 * The outline narrows to 0.8 of w halfway down and ends in a point at y + h. For x = -76, y =
 * -112, h = 48 and the default w, the top runs from -88 to -64, the middle is 9.6 to either side
 * and the tip is at y = -64. The three pale waves sit at 0.2, 0.42 and 0.64 of h, here near y =
 * -102.4, -91.8 and -81.3, and shrink in spacing with a short tassel.
 */
const tassel = (x: number, y: number, h: number, w = 12) =>
  shape(
    `${x - w},${y}! ${x - w * 0.8},${y + h * 0.5} ${x},${y + h}! ${x + w * 0.8},${y + h * 0.5} ` + `${x + w},${y}!`,
    BLOOM,
    {
      line: 2.4,
      shade: 4,
      rim: 0,
      inside: [0.2, 0.42, 0.64]
        .map((t) =>
          stroke(`M${x - w * 0.7} ${y + h * t}q${w * 0.35} 6 ${w * 0.7} 0q${w * 0.35} 6 ${w * 0.7} 0`, '#e4d4ff', 2.8),
        )
        .join(''),
    },
  );

/**
 * The wisteria hangs one row of tassels before its foliage and one after, which gives the crown
 * depth; rows without a fourth number fall back to the default width. The guardian's mane is nine
 * curls 0.7 radians apart, and nine steps make 6.3, almost a full turn, so another count needs
 * another step; the face then covers their inner halves. In the moongate the swirl has radius 66
 * and the ring's opening 64, so its rim is tucked under the stone, and the ten joints start at 18
 * degrees to leave the top free for the gold piece.
 */
export const temple: Choices<Scenery> = {
  column: {
    base: 28,
    art:
      shadow(48, 14) +
      slab(-33, -15, 66, 17) +
      slab(-27, -27, 54, 14) +
      shape(box(-20, -176, 40, 150, 2), MARBLE, {
        shade: 7,
        rim: 0,
        inside: flutes(-20, 40, -176, -26) + stroke('M-20 -106H20', SEAM, 3),
      }) +
      shape('-34,-192! 34,-192! 30,-176 20,-172! -20,-172! -30,-176', GOLD, { shade: 5, rim: 3 }) +
      slab(-38, -206, 76, 16) +
      ivy('M-22 -30Q-2 -48 -12 -72Q-22 -92 14 -108', [
        [-8, -52, 20],
        [-16, -80, -30],
        [10, -106, 30],
      ]),
  },
  fallen: {
    base: 78,
    art:
      shadow(100, 19) +
      shape('! -70,-48 -12,-48 -8,-30 -18,-16 -10,0 -70,0', MARBLE, {
        shade: 8,
        rim: 4,
        inside: stroke('M-70 -36H-8M-70 -22H-8M-70 -10H-8', SEAM, 3.2),
      }) +
      shape(oval(-70, -24, 13, 25), lighter(MARBLE, 0.5), {
        shade: 3,
        rim: 2,
        inside: stroke(oval(-70, -24, 6, 13), SEAM, 2.6),
      }) +
      turn(
        shape('! -2,-44 62,-44 62,2 4,2 10,-14 0,-28', MARBLE, {
          shade: 8,
          rim: 4,
          inside: stroke('M0 -32H62M6 -19H62M6 -8H62', SEAM, 3.2),
        }) +
          shape(box(60, -52, 15, 60, 3), GOLD, 4) +
          shape(box(73, -56, 13, 68, 3), MARBLE, 4),
        10,
        0,
        4,
      ) +
      shape('-52,-46! -44,-58 -28,-56 -12,-60 0,-44! -16,-38 -26,-46 -40,-36', '#7cc893', { shade: 4, rim: 3 }),
  },
  relief: {
    base: 78,
    art:
      shadow(96, 15) +
      shape('! -80,2 -80,-118 -56,-128 -30,-120 -4,-132 26,-122 52,-134 80,-118 80,2', MARBLE, {
        shade: 11,
        rim: 4.5,
        inside:
          stroke('M-82 -22H82M-50 -22V2M2 -22V2M52 -22V2M-82 -98H82', SEAM, 3) +
          fill(box(-82, -94, 164, 68), '#d9cba6', 0.8) +
          stroke(
            'M-28 -30A28 28 0 0 1 28 -30M-14 -30A14 14 0 0 1 14 -30M0 -66V-82M-22 -60L-30 -74M22 -60L30 -74M-37 -44L-51 -52M37 -44L51 ' +
              '-52',
            '#a8946a',
            5,
          ) +
          stroke('M-74 -34q8 -9 16 0M-74 -72q8 -9 16 0M58 -34q8 -9 16 0M58 -72q8 -9 16 0', '#a8946a', 4),
      }) +
      ivy('M70 -126Q58 -104 68 -84Q74 -66 60 -50', [
        [62, -108, 10],
        [68, -84, -20],
        [62, -56, 30],
      ]) +
      sun(0, -110, 11),
  },
  guardian: {
    base: 58,
    art:
      shadow(86, 20) +
      slab(-66, -24, 132, 27) +
      slab(-56, -36, 112, 15) +
      shape('-40,-34! -50,-70 -34,-112 34,-112 50,-70 40,-34!', MARBLE, {
        shade: 10,
        inside: stroke('M-14 -34V-62M14 -34V-62', SEAM, 4),
      }) +
      [-24, 24]
        .map((x) =>
          shape(`${x - 15},-34! ${x - 15},-50 ${x},-56 ${x + 15},-50 ${x + 15},-34!`, lighter(MARBLE, 0.3), {
            shade: 3,
            inside: stroke(`M${x - 5} -44V-34M${x + 5} -44V-34`, SEAM, 2.8),
          }),
        )
        .join('') +
      Array.from({ length: 9 }, (_, i) => [Math.cos(i * 0.7 + 0.35) * 48, -132 + Math.sin(i * 0.7 + 0.35) * 42])
        .map(([x, y]) =>
          shape(ball(x, y, 15), JADE, {
            shade: 4,
            rim: 3,
            inside: stroke(`M${x - 6} ${y}a6 6 0 0 1 12 0a4 4 0 0 1 -7 1`, darker(JADE, 0.35), 2.8),
          }),
        )
        .join('') +
      shape('-42,-130 -30,-164 0,-172 30,-164 42,-130 30,-98 0,-90 -30,-98', MARBLE, {
        shade: 9,
        rim: 4,
        inside:
          stroke('M-26 -146L-8 -138M26 -146L8 -138', INK, 4.6) +
          fill(oval(-17, -132, 6, 5), JADE) +
          fill(oval(17, -132, 6, 5), JADE) +
          fill('-11,-122! 11,-122! 0,-111', '#8a6a5a') +
          stroke('M0 -111V-106M-17 -106Q-8 -99 0 -106Q8 -99 17 -106', '#8a6a5a', 3.6) +
          fill('! -12,-103 -6,-103 -9,-95', '#ffffff') +
          fill('! 12,-103 6,-103 9,-95', '#ffffff'),
      }) +
      sun(0, -158, 9) +
      shape(ball(0, -76, 14), JADE, { shade: 4, rim: 3 }) +
      halo(-3, -80, 14),
  },
  altar: {
    base: 56,
    art:
      shadow(80, 18) +
      slab(-58, -16, 116, 19) +
      shape('! -40,-16 -46,-48 46,-48 40,-16', MARBLE, {
        shade: 8,
        inside: stroke('M-20 -48V-16M20 -48V-16', SEAM, 3),
      }) +
      sun(0, -32, 11) +
      slab(-62, -62, 124, 17) +
      shape('-44,-62! -30,-70 30,-70 44,-62! 30,-60 -30,-60', '#e0604a', 3) +
      halo(0, -104, 62) +
      shape('! 0,-132 18,-106 0,-78 -18,-106', '#6ff0c8', {
        shade: 4,
        rim: 3,
        inside: fill('! 0,-132 -18,-106 0,-100', '#ffffff', 0.7),
      }) +
      [-44, 44]
        .map(
          (x) =>
            shape(box(x - 5, -82, 10, 20, 2), '#fffaf0', { line: 2.2, shade: 3 }) +
            halo(x, -90, 18, 'fire') +
            fill(`${x},-100! ${x + 5},-90 ${x},-83 ${x - 5},-90`, '#ff9a3c'),
        )
        .join(''),
  },
  sealed: {
    door: true,
    base: 120,
    art:
      shadow(160, 31) +
      slab(-138, -12, 276, 18) +
      slab(-122, -24, 244, 14) +
      shape('! -112,-22 -112,-168 -74,-184 -30,-176 22,-186 112,-168 112,-22', MARBLE, {
        shade: 14,
        rim: 0,
        inside: stroke(
          'M-112 -60H-60M-112 -98H-60M-112 -134H-60M60 -60H112M60 -98H112M60 -134H112M-86 -98V-60M86 -134V-98',
          SEAM,
          3.2,
        ),
      }) +
      shape('! -134,-164 0,-222 134,-164 134,-150 -134,-150', '#3f9a96', {
        shade: 9,
        rim: 5,
        inside: stroke(
          'M-104 -178L-104 -150M-70 -192V-150M-36 -206V-150M0 -222V-150M36 -206V-150M70 -192V-150M104 -178V-150',
          '#2a6e78',
          3.6,
        ),
      }) +
      shape(box(-140, -156, 280, 14, 5), GOLD, { shade: 4, rim: 3.4 }) +
      sun(0, -178, 17) +
      shape('M-58 -22L-58 -96A58 44 0 0 1 58 -96L58 -22Z', '#7a6a58', { shade: 0, rim: 0 }) +
      shape('M-49 -22L-49 -94A49 36 0 0 1 49 -94L49 -22Z', JADE, {
        line: 2.4,
        shade: 8,
        rim: 4,
        inside: stroke('M0 -140V-20', '#2a6e68', 5) + stroke('M-38 -34V-92M38 -34V-92', lighter(JADE, 0.4), 3.6),
      }) +
      shape(ball(0, -76, 25), GOLD, { shade: 6, rim: 3.4 }) +
      shape(oval(0, -76, 15), '#2a1740', { line: 2.2, shade: 0, rim: 0 }) +
      halo(0, -76, 22) +
      fill(oval(0, -76, 5, 11), '#6ff0c8') +
      ivy('M-112 -148Q-92 -126 -104 -100Q-112 -80 -96 -56', [
        [-100, -128, 10],
        [-104, -98, -30],
        [-98, -64, 20],
      ]) +
      ivy('M106 -146Q92 -124 102 -108', [
        [98, -128, 0],
        [102, -108, 30],
      ]),
  },
  moongate: {
    gate: true,
    base: 88,
    art:
      shadow(116, 26) +
      slab(-96, -14, 192, 20) +
      slab(-80, -27, 160, 15) +
      swirl(0, -118, 66, 66, ['#5f6ad8', '#8aa8ff', '#e8dcff']) +
      shape(`${oval(0, -118, 88)}M-64 -118A64 64 0 1 0 64 -118A64 64 0 1 0 -64 -118Z`, MARBLE, {
        shade: 0,
        rim: 4.5,
        inside:
          Array.from({ length: 10 }, (_, i) => turn(stroke('M0 -60V-92', SEAM, 3), 0, -118, i * 36 + 18)).join('') +
          stroke(oval(0, -118, 67), '#7a6aa8', 8, 0.4),
      }) +
      shape('-30,-206! -12,-196 12,-196 30,-206! 24,-186 0,-178 -24,-186', GOLD, { shade: 4, rim: 3 }) +
      shape(ball(0, -212, 12), '#cfe0ff', { shade: 3, rim: 3 }) +
      [-1, 1]
        .map((s) => shape(`${s * 84},-26! ${s * 90},-60 ${s * 76},-74! ${s * 64},-60 ${s * 52},-26!`, MARBLE, 6))
        .join('') +
      ivy('M-74 -72Q-92 -96 -82 -124Q-74 -150 -58 -172', [
        [-84, -96, 10],
        [-82, -126, -20],
        [-66, -158, 30],
      ]),
  },
  wisteria: {
    base: 20,
    art:
      shadow(80) +
      shape('-18,2! -12,-40 -22,-84 -44,-108! -20,-102 0,-84 16,-110 38,-118! 18,-84 14,-40 20,2! 0,6', '#8a6a70', {
        shade: 7,
        inside: stroke('M-6 -70Q2 -40 -6 -6M8 -60Q2 -30 8 -6', '#5f4558', 3.2),
      }) +
      [
        [-76, -112, 48],
        [-46, -104, 62, 13],
        [50, -108, 58, 13],
        [80, -116, 44],
        [14, -112, 40, 11],
      ]
        .map(([x, y, h, w]) => tassel(x, y, h, w))
        .join('') +
      foliage(-52, -134, 46, 34, '#a284e8', 8) +
      foliage(52, -136, 46, 34, '#a284e8', 8) +
      foliage(0, -166, 62, 46, '#c4a8fa', 11) +
      [
        [-64, -114, 52],
        [-24, -124, 46, 12],
        [28, -126, 52, 12],
        [66, -118, 40, 11],
      ]
        .map(([x, y, h, w]) => tassel(x, y, h, w))
        .join(''),
  },
  urn: {
    base: 26,
    art:
      shadow(40, 12) +
      foliage(-12, -78, 18, 16, '#5fb880', 6) +
      foliage(14, -80, 18, 16, '#5fb880', 6) +
      foliage(0, -92, 19, 17, '#7cd098', 6) +
      [
        [-12, -92],
        [12, -86],
        [2, -102],
      ]
        .map(([x, y]) => shape(ball(x, y, 5), '#ffd0e2', { line: 1.8, shade: 1 }) + fill(oval(x, y, 2), GOLD))
        .join('') +
      slab(-19, -10, 38, 12) +
      shape('-8,-10! -8,-18 -28,-40 -28,-62! 28,-62! 28,-40 8,-18 8,-10!', MARBLE, {
        shade: 7,
        inside: stroke('M-30 -46Q0 -36 30 -46', GOLD, 6),
      }) +
      slab(-32, -70, 64, 11),
  },
  lotus: {
    gather: 'herb',
    base: 0,
    art:
      shadow(42, 9) +
      shape(ball(-20, -7, 20, 8), '#57b890', { shade: 3 }) +
      shape(ball(22, -5, 19, 7), '#6cc8a0', { shade: 3 }) +
      [-64, 64, -36, 36, 0]
        .map((a) =>
          turn(
            shape('0,4! -12,-16 0,-42! 12,-16', Math.abs(a) > 50 ? '#ff9cc0' : '#ffd4e4', {
              line: 2.2,
              shade: 4,
              rim: 2.4,
            }),
            0,
            -12,
            a,
          ),
        )
        .join('') +
      shape(ball(0, -17, 8, 6), GOLD, { line: 2, shade: 2 }) +
      twinkle(24, -50, 10),
  },
  jade: { gather: 'ore', base: 36, art: ore('#c9bfa4', '#3fc49c', 'rods') },
  bamboo: {
    gather: 'wood',
    base: 26,
    art:
      shadow(50, 13) +
      (
        [
          [-20, 128, -5, '#57ac6a'],
          [18, 142, 5, '#57ac6a'],
          [0, 174, 0, '#7cc87a'],
        ] as const
      )
        .map(([x, h, a, c]) =>
          turn(
            shape(`! -8,2 -8,${-h} 8,${-h - 7} 8,2`, c, {
              shade: 4,
              rim: 0,
              inside: Array.from(
                { length: 6 },
                (_, i) =>
                  stroke(`M-9 ${-12 - i * 30}H9`, '#2f7a54', 3.4) + stroke(`M-9 ${-16 - i * 30}H9`, '#c8f0a8', 2.4),
              ).join(''),
            }),
            x,
            0,
            a,
          ),
        )
        .join('') +
      [
        [-30, -118, -40],
        [-24, -92, -70],
        [30, -128, 44],
        [32, -96, 74],
        [8, -150, 30],
        [-8, -136, -36],
      ]
        .map(([x, y, a]) =>
          turn(shape('0,4! -7,-14 0,-36! 7,-14', '#6cc46a', { line: 2.2, shade: 3, rim: 2 }), x, y, a),
        )
        .join('') +
      twinkle(26, -162, 11),
  },
};
