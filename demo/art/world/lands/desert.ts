// Desert: sandstone with turquoise, half buried by the wind.
import type { Choices } from '../brush/look';
import { box, cord, darker, fill, halo, INK, lighter, oval, shadow, shape, stroke, turn } from '../brush/paint';
import type { Scenery } from './brush';
import { ball, blade, GOLD, ore, planks, swirl, twinkle, WOOD } from './brush';

/**
 * Builds the scenery of a desert as strings of SVG markup, gathered in one table under the name of
 * each piece. Small makers return parts that recur, such as sand, masonry joints, leaves and jars,
 * and the table joins their strings with shapes drawn for one piece alone. What is joined later is
 * painted over what came before, so the order of the terms is the order of depth. Pieces are drawn
 * around an origin at the middle of their foot, with negative y going up. The strings are put
 * together once, when the module loads, from constants and without any state that changes.
 */
const SANDSTONE = '#e3a56c',
  CLAY = '#cf6a48',
  TURQUOISE = '#3fb8ac',
  PALM = '#5fae4a',
  DUNE = '#f3d698';

/** Sand that has drifted against a foot. */
const drifted = (w: number, h = 12) =>
  shape(
    `${-w},2! ${-w * 0.6},${-h * 0.7} ${-w * 0.2},${-h * 0.4} ${w * 0.2},${-h} ` + `${w * 0.7},${-h * 0.5} ${w},2! 0,7`,
    DUNE,
    { line: 1.6, shade: 3, rim: 2.4 },
  );
/**
 * Joints of masonry: for every y one level line of width w from x, and one upright joint hanging
 * 18 below it. The uprights switch between 0.64 and 0.3 of the width, so that joints of
 * neighbouring courses do not stand in line. With x -114 and w 48, the first falls at -83.28 and
 * the second at -99.6. The length of 18 is fixed and takes no account of the distance between the
 * ys; the callers keep these 30 or more apart, so an upright ends before the next line. Everything
 * goes into one path, hence one stroke with one colour and width.
 */
const courses = (x: number, w: number, ys: readonly number[]): string =>
  stroke(
    ys.map((y, i) => `M${x} ${y}h${w}M${x + w * (i % 2 ? 0.3 : 0.64)} ${y}v18`).join(''),
    darker(SANDSTONE, 0.3),
    2.8,
  );
/** An eye within a sun: the mark of the people who built all this. */
const mark = (x: number, y: number, r: number, color = TURQUOISE) =>
  stroke(`M${x - r} ${y}Q${x} ${y - r} ${x + r} ${y}Q${x} ${y + r} ${x - r} ${y}Z`, color, r * 0.26) +
  fill(oval(x, y, r * 0.32), color);

/**
 * One palm leaf, drawn pointing right with its stem at the origin and its tip at 92,12, then moved
 * so that the stem sits at x,y. Because the stem is at the origin, leaves with different angles
 * still meet at one crown. Flip is 1 or -1 and goes into the horizontal scale alone: with -1 and
 * size 0.9 the scales are -0.9 and 0.9, which mirrors the leaf to the left without turning it
 * upside down. The palm negates the angle along with flip to get matching pairs. The vein is part
 * of the leaf's own drawing, so it is mirrored too.
 */
const frond = (x: number, y: number, angle: number, flip: number, size: number, color: string) =>
  turn(
    shape('0,-5! 26,-22 58,-20 92,12! 76,6 70,17! 60,5 52,14! 44,1 34,10! 28,-2 16,7! 8,3', color, {
      shade: 6,
      rim: 3.4,
      inside: stroke('M4 -2Q40 -16 78 4', darker(color, 0.28), 2.8),
    }),
    x,
    y,
    angle,
    flip * size,
    size,
  );

/**
 * One bare rib, its foot centred on x and its tip at x + lean, h above the ground. The outline
 * climbs the left side, bulging against the lean at half height, hooks over to the tip and returns
 * on the inner side. For x -64, h 84, lean 26 and w 9, the foot runs from -73 to -55, the bulge
 * reaches -80.8 and the tip is at -38,-84. The offsets suit a lean to the right: with a negative
 * lean of that size the two sides would cross. The foot goes down to 3, where sand painted
 * afterwards covers it.
 */
const rib = (x: number, h: number, lean: number, w = 9) =>
  shape(
    `${x - w},3! ${x - w - lean * 0.3},${-h * 0.5} ${x + lean * 0.25},${-h * 0.9} ` +
      `${x + lean},${-h}! ` +
      `${x + lean * 0.5},${-h * 0.75} ${x + w - lean * 0.2},${-h * 0.45} ${x + w},3!`,
    '#f6ecd8',
    { shade: 5, rim: 3 },
  );

/**
 * A jar standing on the origin, 46 high to the neck, then scaled by s and set with its foot at
 * x,y. Scaling happens about the foot, so a change of size does not lift the jar off its ground:
 * at y -4 and s 1.25 the top of the rim is at -66.5 and the foot stays at -4. The rim is a shape
 * of its own because it reaches 13 to each side, beyond the neck's 9, and it follows the body to
 * cover its upper edge. Zigzag and rim take their tints from color, so one argument recolours the
 * whole jar.
 */
const jar = (x: number, y: number, s: number, color: string) =>
  turn(
    shape('-9,-46! 9,-46! 8,-38 20,-26 19,-8 9,0! -9,0! -19,-8 -20,-26 -8,-38', color, {
      shade: 5,
      rim: 2.6,
      inside: stroke('M-22 -22L-15 -16L-8 -22L0 -16L8 -22L15 -16L22 -22', lighter(color, 0.75), 3.4),
    }) + shape(box(-13, -50, 26, 7, 3), lighter(color, 0.25), 2),
    x,
    y,
    0,
    s,
  );

/**
 * Order matters within each art: the palm goes from dark leaves to light ones and then the nuts,
 * and the stall's counter follows its jars to hide their feet. In the sungate, rays stand 30
 * degrees apart around 0,-108, without 150, 180 and 210, which would point down into the slab;
 * those divisible by 60 are gold. The disc of radius 86 comes after them and hides their roots at
 * 80. In the tomb's doorway, steps narrow and fade as they rise: width 60 at opacity 0.8, then 50
 * at 0.6, then 40 at 0.4.
 */
export const desert: Choices<Scenery> = {
  palm: {
    base: 14,
    art:
      shadow(66) +
      shape('-15,1! -10,-54 2,-104 18,-150! 30,-144! 16,-100 7,-52 13,1! 0,4', '#c08a54', {
        shade: 6,
        inside: stroke(
          'M-16 -18Q0 -10 14 -20M-13 -40Q0 -32 12 -42M-10 -62Q2 -54 14 -64M-5 -84Q6 -77 18 -86M2 -106Q12 -99 24 -108M8 ' +
            '-126Q18 -119 30 -128',
          '#8a5a3c',
          3.2,
        ),
      }) +
      frond(24, -152, 44, 1, 0.9, '#4b9a44') +
      frond(24, -152, -44, -1, 0.9, '#4b9a44') +
      frond(24, -154, 8, 1, 1, PALM) +
      frond(24, -154, -8, -1, 1, PALM) +
      frond(24, -154, -30, 1, 0.86, '#7cc653') +
      frond(24, -154, 30, -1, 0.86, '#7cc653') +
      [
        [16, -142],
        [30, -138],
        [23, -148],
      ]
        .map(([x, y]) => shape(ball(x, y, 7.5), '#8a5a3c', { line: 2, shade: 3, rim: 2 }))
        .join('') +
      drifted(30, 8),
  },
  cactus: {
    base: 18,
    art:
      shadow(46, 12) +
      shape(
        '-18,0! -17,-38 -34,-40 -50,-50 -52,-82 -43,-90 -34,-82 -32,-62 -17,-60 -18,-100 0,-120 18,-100 17,-78 31,-80 33,-100 ' +
          '42,-108 52,-99 50,-70 36,-58 17,-56 18,0! 0,4',
        '#4fae74',
        {
          shade: 8,
          rim: 3.6,
          inside:
            stroke('M-7 -104V0M7 -104V0M-43 -82Q-44 -56 -34 -52M42 -100Q42 -74 34 -68', '#37875f', 3) +
            stroke(
              'M-12 -80l-4 -2M-12 -30l-4 -2M13 -90l4 -2M13 -32l4 -2M0 -60v-4M0 -24v-4M-40 -70l3 -2M45 -84l3 -2',
              '#eafbe0',
              2.6,
            ),
        },
      ) +
      shape('0,-116! -14,-120 -15,-132! -6,-128 0,-140! 6,-128 15,-132! 14,-120', '#ff7aa8', { line: 2.2, shade: 3 }) +
      drifted(26, 7),
  },
  mesa: {
    base: 64,
    art:
      shadow(88, 22) +
      shape('! -76,2 -70,-44 -52,-58 -48,-92 -16,-108 24,-104 44,-84 48,-60 70,-44 78,-2 30,8 -40,8', SANDSTONE, {
        shade: 11,
        rim: 4.5,
        inside:
          stroke('M-80 -30Q-30 -22 10 -30T84 -28', CLAY, 11, 0.75) +
          stroke('M-80 -66Q-20 -58 20 -66T84 -64', '#f4d8a4', 8) +
          stroke('M-60 -88Q-10 -80 50 -88', CLAY, 6, 0.6) +
          stroke('M-52 -58L-36 -48L-34 -20M24 -104L18 -84L30 -70M48 -60L36 -44', darker(SANDSTONE, 0.4), 3.2),
      }) +
      drifted(70, 12),
  },
  obelisk: {
    base: 26,
    art:
      shadow(46, 13) +
      shape('! -21,-2 -15,-150 -2,-142 4,-162 14,-154 21,-2', SANDSTONE, {
        shade: 7,
        rim: 4,
        inside:
          stroke('M-30 -30H30M-30 -116H30', darker(SANDSTONE, 0.3), 2.8) +
          mark(0, -98, 11) +
          stroke('M0 -78l7 7l-7 7l-7 -7ZM-9 -52q4.5 -5 9 0t9 0M-9 -43q4.5 -5 9 0t9 0', TURQUOISE, 3.2) +
          stroke('M15 -130L6 -122L11 -108', darker(SANDSTONE, 0.4), 2.6),
      }) +
      shape('! 26,2 30,-16 44,-20 54,-8 52,4', SANDSTONE, 4) +
      drifted(40, 11),
  },
  arch: {
    base: 112,
    art:
      shadow(138, 26) +
      shape(
        'M-112 4L-112 -150L-84 -176L-60 -168L-46 -186L-6 -180L24 -188L46 -172L74 -180L74 -160L108 -132L112 4L66 4L66 -84A66 62 0 0 0 ' +
          '-66 -84L-66 4Z',
        SANDSTONE,
        {
          shade: 0,
          rim: 5,
          inside:
            courses(-114, 48, [-112, -78, -46, -16]) +
            courses(66, 48, [-100, -68, -36]) +
            stroke('M-66 4V-84A66 62 0 0 1 66 -84V4', '#7a4a6a', 12, 0.35) +
            [-62, -34, -8, 20, 48]
              .map((a) => turn(stroke('M0 -62V-92', darker(SANDSTONE, 0.34), 3), 0, -84, a))
              .join('') +
            mark(0, -164, 11),
        },
      ) +
      turn(drifted(40, 11), -88, 3, 0) +
      turn(drifted(38, 9), 88, 3, 0),
  },
  idol: {
    base: 78,
    art:
      shadow(112, 25) +
      shape('-78,-96! -94,-160 -84,-216! -46,-184 -20,-142!', SANDSTONE, {
        shade: 8,
        rim: 4,
        inside: fill('-68,-110! -80,-164 -76,-196! -52,-172 -34,-140!', CLAY, 0.85),
      }) +
      shape('78,-96! 92,-140 90,-168! 78,-160! 70,-176! 58,-166! 46,-178! 20,-142!', SANDSTONE, {
        shade: 8,
        rim: 4,
        inside: fill('68,-110! 78,-140 76,-152! 60,-158! 50,-164! 34,-140!', CLAY, 0.85),
      }) +
      shape('-62,2! -92,-20 -84,-92 -52,-142 0,-156 52,-142 84,-92 92,-20 62,2! 0,8', TURQUOISE, {
        shade: 14,
        rim: 5,
        inside: stroke(
          'M-90 -20L-50 -34M-92 -50L-54 -62M-84 -84L-50 -88M-66 -118L-40 -108M90 -20L50 -34M92 -50L54 -62M84 -84L50 -88M66 ' +
            '-118L40 -108',
          GOLD,
          8,
        ),
      }) +
      shape('-50,4! -54,-70 -36,-116 0,-124 36,-116 54,-70 50,4! 0,8', lighter(SANDSTONE, 0.15), {
        shade: 9,
        rim: 0,
        inside:
          stroke('M-32 -74Q-20 -86 -8 -72M32 -74Q20 -86 8 -72', INK, 4.4) +
          stroke('M-30 -64Q-20 -56 -10 -64M30 -64Q20 -56 10 -64', darker(SANDSTONE, 0.35), 3.2) +
          fill('-9,-40! 9,-40! 0,-29', '#7a4a5a') +
          stroke('M0 -30V-22M-16 -18Q-8 -12 0 -22Q8 -12 16 -18', '#7a4a5a', 3.4) +
          stroke('M38 -100L28 -84L36 -66L30 -52', darker(SANDSTONE, 0.42), 3),
      }) +
      shape(ball(0, -112, 13), GOLD, { shade: 4, rim: 3 }) +
      fill(oval(0, -112, 5.5), CLAY) +
      drifted(96, 17),
  },
  stall: {
    base: 78,
    art:
      shadow(104, 20) +
      [-72, 64].map((x) => shape(box(x, -142, 8, 142, 2), WOOD, 4)).join('') +
      fill(box(-64, -120, 128, 66), '#5a3450', 0.55) +
      turn(jar(-38, -52, 0.62, CLAY) + jar(36, -52, 0.7, TURQUOISE), 0, 0, 0) +
      (
        [
          [-14, -58, '#ffb03a'],
          [0, -58, '#ffb03a'],
          [14, -58, '#ff7a4a'],
          [-7, -69, '#ff7a4a'],
          [7, -69, '#ffb03a'],
        ] as const
      )
        .map(([x, y, c]) => shape(ball(x, y, 8), c, { line: 2, shade: 3, rim: 2 }))
        .join('') +
      planks(-74, -50, 148, 48, 7, '#b8804a') +
      shape(box(-82, -55, 164, 10, 3), lighter(WOOD, 0.3), 3) +
      shape(
        '-64,-162! 64,-162! 94,-116! 84,-104 73,-116! 61,-103 48,-116! 36,-103 24,-116! 12,-103 0,-116! -12,-103 -24,-116! -36,-103 ' +
          '-48,-116! -61,-103 -73,-116! -84,-104 -94,-116!',
        '#fff2d8',
        {
          shade: 10,
          rim: 4,
          inside: [
            [-46, -73, -48],
            [-9, -24, 0],
            [27, 24, 48],
            [58, 73, 98],
          ]
            .map(([top, left, right]) => fill(`! ${top},-166 ${top + 19},-166 ${right},-98 ${left},-98`, TURQUOISE))
            .join(''),
        },
      ),
  },
  jars: {
    base: 36,
    art: shadow(50, 13) + jar(-22, -6, 1.05, CLAY) + jar(18, -4, 1.25, '#4a9ab0') + jar(-4, 4, 0.72, '#e8b04a'),
  },
  ribs: {
    base: 70,
    art:
      shadow(92, 18) +
      rib(-64, 84, 26) +
      rib(-34, 112, 30, 10) +
      rib(-2, 122, 30, 10) +
      rib(30, 100, 26) +
      shape('44,-2! 40,-30 54,-48 78,-50 98,-34 116,-22 114,-6! 88,2', '#f6ecd8', {
        shade: 7,
        rim: 3.4,
        inside:
          fill(oval(72, -30, 9, 10), '#5a3a5c') +
          stroke('M90 -8l3 -7l5 6l4 -7l5 6', '#8a6a70', 2.8) +
          fill(oval(102, -24, 2.6), '#5a3a5c'),
      }) +
      drifted(84, 10),
  },
  tomb: {
    door: true,
    base: 118,
    art:
      shadow(160, 30) +
      shape('! -142,4 -96,-164 -70,-164 -70,-182 70,-182 70,-164 96,-164 142,4', SANDSTONE, {
        shade: 16,
        rim: 5,
        inside: courses(-134, 70, [-130, -96, -62, -28]) + courses(66, 70, [-120, -86, -52, -18]),
      }) +
      shape(box(-82, -196, 164, 22, 4), lighter(SANDSTONE, 0.3), 5) +
      shape(box(-64, -160, 128, 26, 3), TURQUOISE, { shade: 5, inside: stroke('M-52 -147H-26M26 -147H52', GOLD, 5) }) +
      shape(ball(0, -150, 21), GOLD, { shade: 5, rim: 3.4 }) +
      mark(0, -150, 12, CLAY) +
      shape('! -48,4 -42,-122 42,-122 48,4', lighter(SANDSTONE, 0.35), 4) +
      shape('! -36,4 -32,-110 32,-110 36,4', '#2a1740', {
        line: 2,
        shade: 0,
        rim: 0,
        inside:
          [0, 1, 2]
            .map((i) => fill(box(-30 + i * 5, -14 - i * 11, 60 - i * 10, 5), '#7a5a8a', 0.8 - i * 0.2))
            .join('') + halo(0, -64, 34, 'fire'),
      }) +
      [-1, 1]
        .map((s) =>
          turn(
            shape('! -13,2 -11,-54 11,-54 13,2', SANDSTONE, 5) +
              shape('-11,-52! -13,-72 0,-82 13,-72 11,-52!', SANDSTONE, 4) +
              mark(0, -30, 7),
            s * 78,
            6,
            0,
          ),
        )
        .join('') +
      turn(drifted(44, 13), -118, 5, 0) +
      turn(drifted(40, 10), 116, 5, 0),
  },
  sungate: {
    gate: true,
    base: 80,
    art:
      shadow(108, 25) +
      shape('-88,-8 -66,-24 66,-24 88,-8 72,8 -72,8', SANDSTONE, 7) +
      [0, 30, 60, 90, 120, 240, 270, 300, 330]
        .map((a) => turn(shape('! -11,-80 0,-108 11,-80', a % 60 ? CLAY : GOLD, 3), 0, -108, a))
        .join('') +
      shape(ball(0, -108, 86), GOLD, {
        shade: 9,
        rim: 4.5,
        inside: Array.from({ length: 12 }, (_, i) =>
          turn(stroke('M0 -73V-80', '#b8702e', 5), 0, -108, i * 30 + 15),
        ).join(''),
      }) +
      shape(oval(0, -108, 66), '#d9542f', { shade: 0, rim: 0 }) +
      swirl(0, -108, 64, 64, ['#e8623a', '#ff9a3c', '#ffd45e']) +
      shape('-44,-12! -36,-36 -14,-30 14,-30 36,-36 44,-12! 0,-6', lighter(SANDSTONE, 0.2), 6) +
      mark(0, -20, 9),
  },
  aloe: {
    gather: 'herb',
    base: 0,
    art:
      shadow(38, 9) +
      blade(-6, 0, -42, -26, '#3f9a88', 8) +
      blade(6, 0, 42, -24, '#3f9a88', 8) +
      cord('M2 -6Q0 -46 8 -70', '#5a8a4a', 3.4) +
      [
        [8, -78],
        [2, -68],
        [14, -66],
        [6, -58],
      ]
        .map(([x, y]) =>
          shape(`${x - 5},${y + 4}! ${x},${y - 9} ${x + 5},${y + 4}! ${x},${y + 8}`, '#ff8a3c', { line: 2, shade: 2 }),
        )
        .join('') +
      blade(-6, 1, -26, -46, '#57b89c', 8) +
      blade(6, 1, 28, -44, '#57b89c', 8) +
      blade(0, 3, 0, -36, '#74d0b0', 9) +
      twinkle(26, -66, 10),
  },
  amber: { gather: 'ore', base: 36, art: ore('#d8a878', '#ffae2e', 'drops') },
  driftwood: {
    gather: 'wood',
    base: 22,
    art:
      shadow(56, 13) +
      shape(
        '-16,2! -10,-40 -20,-66 -52,-84 -58,-100! -34,-92 -20,-84 -22,-112 -14,-126! -6,-90 4,-76 20,-104 44,-118! ' +
          '32,-96 26,-74 48,-76 60,-68! 36,-62 16,-50 11,-30 18,2! 0,6',
        '#b89478',
        { shade: 7, rim: 3.4, inside: stroke('M-4 -60Q0 -30 -6 -4M6 -44Q4 -20 8 -4M-30 -84L-18 -74', '#84624f', 3) },
      ) +
      drifted(34, 9) +
      twinkle(30, -98, 11),
  },
};
