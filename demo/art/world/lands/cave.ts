// Cave: violet rock, lit by crystals, fungi and what miners left behind.
import type { Choices } from '../brush/look';
import { box, cord, darker, fill, halo, INK, lighter, mix, oval, shadow, shape, stroke, turn } from '../brush/paint';
import type { Scenery } from './brush';
import { ball, blade, crystal, GOLD, ore, rock, swirl, twinkle } from './brush';

/**
 * The shared colours of this land. Grain, seams and lit faces are mostly mixed from them with
 * `darker`, `lighter` and `mix`, so a change here carries its shades along. Pieces with a colour
 * written out in place, such as the blue crystals or the bones, do not follow.
 */
const ROCK = '#6f6cab',
  CYAN = '#5fe0ff',
  ROSE = '#ff8ad8',
  IRON = '#6a6488',
  TIMBER = '#a8744a';

/**
 * The fungus is drawn at full size with its foot at (0,0), and `turn` then scales it by `s`, leans
 * it and moves it to (x, y). Dividing the line width by `s` cancels that scaling: at 0.58 the
 * outline is about 4.5 wide before and 2.6 after, equal to that of a big one. The marks inside are
 * not corrected and grow with the cap. The glow comes first to stay behind, and the cap follows
 * the stem because it has to cover its upper end at -56.
 */
const glowcap = (x: number, y: number, s: number, color: string, lean = 0) =>
  turn(
    halo(0, -60, 66) +
      shape('-9,2! -7,-30 -11,-56 11,-56 7,-30 9,2! 0,5', '#e8e4f6', { line: 2.6 / s, shade: 5 }) +
      shape('-48,-50! -42,-78 -18,-100 10,-102 38,-82 50,-50! 26,-42 0,-40 -26,-43', color, {
        line: 2.6 / s,
        shade: 9,
        rim: 4,
        inside:
          fill('-54,-48 -26,-54 0,-51 26,-54 56,-48 26,-34 -26,-34', mix(color, '#ffffff', 0.7)) +
          stroke('M-34 -52l3 12M-16 -52l2 12M2 -52v12M20 -52l-2 12M36 -52l-4 12', color, 2.4) +
          [
            [-24, -72, 8, 6],
            [4, -86, 10, 6],
            [28, -68, 7, 6],
            [2, -64, 5, 4],
          ]
            .map(([px, py, w, h]) => fill(oval(px, py, w, h), '#ffffff', 0.85))
            .join(''),
      }),
    x,
    y,
    lean,
    s,
  );

/**
 * `w` is half the width at the foot and `h` the height; there is no y, since each cone stands on
 * the ground line. The tip is off the middle by 0.04 of the width and the two flanks differ, so
 * that it looks grown. The ridges lie at fixed shares of the height: for 138 at about -30, -58 and
 * -86. Their control point is 11 lower, which makes them sag by half of that. They span the full
 * foot width at each height, wider than the cone is there.
 */
const cone = (x: number, h: number, w: number) =>
  shape(
    `${x - w},2! ${x - w * 0.62},${-h * 0.4} ${x - w * 0.2},${-h * 0.8} ${x + w * 0.04},${-h}! ` +
      `${x + w * 0.3},${-h * 0.76} ${x + w * 0.6},${-h * 0.36} ${x + w},2! ${x},7`,
    ROCK,
    {
      shade: w * 0.28,
      rim: 3.4,
      inside: [0.22, 0.42, 0.62]
        .map((t) => stroke(`M${x - w} ${-h * t}Q${x} ${-h * t + 11} ${x + w} ${-h * t}`, darker(ROCK, 0.3), 3))
        .join(''),
    },
  );

/**
 * Each art starts with its shadow and goes from back to front. Paired pieces are drawn once on the
 * right and mirrored by `turn` with -1 as horizontal scale. The shards of `shardgate` sit on the
 * ellipse of its swirl, 64 by 78 around (0,-106): 64 degrees gives about x 58, y -140. In `skull`
 * the remainder `x % 4` makes the teeth alternate in length, so their spacing of 18 matters.
 * `ropebridge` draws one rope before the planks and one after, so that walkers seem to pass
 * between; it is flat and blocks nothing.
 */
export const cave: Choices<Scenery> = {
  crystals: {
    base: 44,
    art:
      shadow(66, 16) +
      halo(0, -50, 96) +
      crystal(-26, 0, 30, 86, '#3fbde8', -18) +
      crystal(26, 0, 30, 78, '#3fbde8', 17) +
      crystal(0, 3, 40, 128, CYAN, 2) +
      crystal(-42, 6, 20, 40, CYAN, -30) +
      crystal(22, 7, 22, 46, '#9ff0ff', 10) +
      rock('-52,6 -46,-12 -22,-16 -4,-8 22,-14 48,-10 54,6 20,12 -24,12', '-46,-12 -22,-16 -10,-8 -30,-4', ROCK),
  },
  geode: {
    base: 46,
    art:
      shadow(66, 17) +
      shape('! -56,0 -58,-46 -32,-84 8,-92 44,-72 60,-34 54,0 20,8 -26,8', ROCK, { shade: 10, rim: 4.5 }) +
      shape('! -36,-12 -40,-46 -18,-70 10,-74 36,-54 42,-24 26,-6 -10,-4', '#5a2f7a', {
        line: 2.4,
        shade: 0,
        rim: 0,
        inside: halo(0, -34, 44),
      }) +
      crystal(-18, -8, 17, 36, ROSE, -16) +
      crystal(20, -8, 18, 38, ROSE, 15) +
      crystal(1, -4, 22, 50, '#ffb4ea', 0) +
      crystal(-32, -20, 12, 22, '#ffb4ea', -34) +
      crystal(35, -20, 12, 22, '#ffb4ea', 30),
  },
  glowcaps: {
    base: 26,
    art:
      shadow(62, 16) +
      glowcap(-34, 0, 0.72, '#4a8fe8', -9) +
      glowcap(36, 2, 0.58, '#8a6cf0', 10) +
      glowcap(2, 3, 1.42, '#3fc8c0'),
  },
  stalagmites: {
    base: 42,
    art:
      shadow(64, 17) +
      cone(-28, 84, 22) +
      cone(30, 62, 20) +
      cone(2, 138, 28) +
      rock('34,6 38,-10 54,-14 64,-2 62,7', '39,-9 54,-14 58,-6 44,-2', ROCK),
  },
  minecart: {
    base: 52,
    art:
      shadow(76, 17) +
      stroke('M-78 -1H78', INK, 9) +
      stroke('M-78 -2H78', '#a9a6c4', 4) +
      [-34, 34].map((x) => shape(ball(x, -12, 13), IRON, 4) + fill(oval(x, -12, 4), GOLD)).join('') +
      shape('-46,-62! -34,-84 -14,-80 0,-96 18,-80 36,-84 48,-62!', GOLD, {
        shade: 6,
        inside: stroke('M-26 -72l10 -6l8 8M8 -78l10 -4l8 10M-6 -66l10 -8', '#c9842a', 3),
      }) +
      crystal(22, -64, 16, 34, CYAN, 14) +
      shape('! -56,-66 56,-66 44,-18 -44,-18', TIMBER, {
        shade: 8,
        inside: stroke('M-54 -50H54M-50 -34H50', darker(TIMBER, 0.42), 3),
      }) +
      shape(box(-61, -72, 122, 11, 3), IRON, 4) +
      [-40, 32].map((x) => shape(box(x, -64, 9, 47, 1), IRON, 3)).join(''),
  },
  props: {
    base: 106,
    art:
      shadow(128, 18) +
      [-1, 1]
        .map((s) =>
          turn(
            shape('! 84,4 92,-176 112,-176 104,4', TIMBER, {
              shade: 6,
              inside: stroke('M98 -150V-110M94 -80V-30', darker(TIMBER, 0.35), 3),
            }) + shape('! 90,-118 56,-164 70,-168 96,-134', lighter(TIMBER, 0.1), 4),
            0,
            0,
            0,
            s,
            1,
          ),
        )
        .join('') +
      shape('! -130,-186 -124,-206 122,-210 130,-190 124,-178 -126,-174', TIMBER, {
        shade: 7,
        rim: 4,
        inside: stroke('M-100 -192H-40M-14 -194H50M70 -196H108', darker(TIMBER, 0.35), 3),
      }) +
      [-98, 98].map((x) => shape(box(x - 13, -212, 26, 13, 2), IRON, 3)).join('') +
      stroke('M0 -178V-156', INK, 4) +
      halo(0, -136, 60, 'fire') +
      shape('! -12,-150 12,-150 9,-122 -9,-122', '#ffe58a', {
        shade: 4,
        inside: fill('0,-146! 6,-134 0,-126 -6,-134', '#ff9a3c'),
      }) +
      shape('! -16,-149 0,-162 16,-149', IRON, 3) +
      shape(box(-12, -124, 24, 6, 2), IRON, 2),
  },
  skull: {
    base: 78,
    art:
      shadow(106, 23) +
      shape('44,-84! 70,-120 112,-134 134,-122! 112,-112 92,-92 78,-62!', '#fffaec', {
        shade: 6,
        rim: 3.4,
        inside: stroke('M66 -98L80 -84M84 -114L98 -100', '#c9b2a8', 3),
      }) +
      shape('-92,6! -98,-8 -60,-16 0,-14 44,-30! 62,-14 52,2! 10,8 -50,9', '#e4d6c8', { shade: 6, rim: 3 }) +
      shape(
        '-104,-18! -110,-40 -94,-54 -60,-54 -40,-66 -22,-94 20,-106 60,-92 80,-58 74,-24! 50,-16 34,-24 20,-14! -40,-16',
        '#f4ead8',
        {
          shade: 11,
          rim: 4.5,
          inside:
            stroke('M-58 -54Q-30 -46 -18 -58M40 -98L32 -82L42 -70', '#c9b2a8', 3.4) +
            fill(oval(-88, -40, 6, 4.5), '#4a2c60'),
        },
      ) +
      shape('-24,-62! -4,-78 22,-74 30,-54 14,-40 -10,-44', '#4a2c60', {
        line: 2.2,
        shade: 0,
        rim: 0,
        inside: fill(oval(6, -57, 8, 9), ROSE) + halo(6, -57, 26),
      }) +
      [-94, -76, -58, -40, -22]
        .map((x) => shape(`${x - 7},-19! ${x + 7},-19! ${x},${x % 4 ? 0 : 4}!`, '#fffaec', { line: 2.2, shade: 2 }))
        .join(''),
  },
  cocoons: {
    base: 40,
    art:
      shadow(62, 16) +
      stroke(
        'M-60 2Q-30 -40 -34 -92M60 2Q34 -30 20 -96M-34 -92Q-8 -70 20 -96M-48 -30Q0 -6 46 -28M-38 -62Q-8 -40 28 -62',
        '#f0ecfb',
        2.8,
        0.9,
      ) +
      [
        [-26, -28, 21, 27, -10],
        [26, -24, 19, 24, 12],
        [0, -42, 25, 36, 0],
      ]
        .map(([x, y, w, h, a]) =>
          turn(
            shape(ball(0, 0, w, h), '#e6e0f4', {
              shade: 7,
              rim: 3.4,
              inside:
                fill(oval(0, 4, w * 0.5, h * 0.5), '#8fe85a', 0.65) +
                halo(0, 4, w * 0.9) +
                stroke(
                  `M${-w} ${-h * 0.4}Q0 ${-h * 0.05} ${w} ${-h * 0.5}M${-w} ${h * 0.3}Q0 ${h * 0.62} ${w} ${h * 0.2}M${-w * 0.6} ` +
                    `${-h * 0.8}Q0 ${-h * 0.5} ${w * 0.7} ${-h * 0.8}`,
                  '#a89cc8',
                  2.6,
                ),
            }),
            x,
            y,
            a,
          ),
        )
        .join(''),
  },
  minedoor: {
    door: true,
    base: 114,
    art:
      shadow(154, 30) +
      shape('! -140,4 -132,-72 -104,-134 -60,-176 -6,-190 56,-178 106,-136 134,-70 142,4 60,10 -60,10', ROCK, {
        shade: 18,
        rim: 5,
        inside:
          fill('! -132,-72 -104,-134 -60,-176 -70,-126 -100,-74', lighter(ROCK, 0.28), 0.8) +
          fill('! 56,-178 106,-136 96,-92 70,-130', lighter(ROCK, 0.28), 0.6) +
          stroke('M-108 -50L-96 -30L-104 -8M112 -56L98 -34L106 -12', darker(ROCK, 0.4), 3.4),
      }) +
      shape('! -58,6 -52,-122 52,-122 58,6', '#241545', {
        shade: 0,
        rim: 0,
        inside:
          fill('! -60,8 -24,-40 24,-40 60,8', '#5a4a80', 0.8) +
          stroke('M-34 8L-14 -40M34 8L14 -40', '#a9a6c4', 4) +
          stroke('M-32 -2H32M-25 -16H25M-19 -28H19', TIMBER, 5) +
          halo(0, -64, 46, 'fire'),
      }) +
      [-1, 1]
        .map((s) =>
          turn(
            shape('! 50,6 44,-124 64,-124 72,6', TIMBER, {
              shade: 5,
              inside: stroke('M58 -96V-60M62 -40V-12', darker(TIMBER, 0.35), 3),
            }),
            0,
            0,
            0,
            s,
            1,
          ),
        )
        .join('') +
      shape('! -84,-120 -80,-142 80,-146 86,-124', TIMBER, {
        shade: 6,
        rim: 4,
        inside: stroke('M-60 -132H-10M14 -134H62', darker(TIMBER, 0.35), 3),
      }) +
      turn(
        shape(ball(0, -3, 19, 17), '#fff6e4', { shade: 4, rim: 3 }) +
          shape(box(-10, 8, 20, 13, 4), '#fff6e4', 3) +
          fill(oval(-7, -1, 5, 6), INK) +
          fill(oval(8, -1, 5, 6), INK) +
          stroke('M-3 14V20M4 14V20', INK, 2.4),
        0,
        -150,
        -5,
      ) +
      crystal(-112, 6, 22, 50, CYAN, -12) +
      crystal(-94, 8, 16, 30, '#9ff0ff', 10) +
      crystal(114, 8, 20, 42, ROSE, 12),
  },
  shardgate: {
    gate: true,
    base: 80,
    art:
      shadow(110, 25) +
      halo(0, -104, 124) +
      swirl(0, -106, 64, 78, ['#5a35b8', '#a05cf0', '#ffb0f4']) +
      [-64, 64, -42, 42]
        .map((a, i) =>
          turn(
            crystal(0, 0, 30, 52, i < 2 ? '#3fbde8' : CYAN, 0),
            Math.sin((a * Math.PI) / 180) * 64,
            -106 - Math.cos((a * Math.PI) / 180) * 78,
            a * 0.8,
          ),
        )
        .join('') +
      crystal(0, -176, 34, 62, '#9ff0ff') +
      [-1, 1]
        .map((s) => crystal(s * 66, -4, 36, 104, '#3fbde8', s * 8) + crystal(s * 84, 2, 26, 56, CYAN, s * 20))
        .join('') +
      rock(
        '-96,2 -86,-18 -54,-26 -20,-16 20,-18 54,-26 88,-16 96,2 60,12 -60,12',
        '-86,-18 -54,-26 -34,-14 -66,-8',
        ROCK,
      ),
  },
  lampfern: {
    gather: 'herb',
    base: 0,
    art:
      shadow(36, 8) +
      halo(0, -40, 54) +
      [
        [-30, -46],
        [30, -48],
        [-14, -66],
        [16, -70],
      ]
        .map(
          ([x, y]) =>
            cord(`M0 0Q${x * 0.1} ${y} ${x} ${y}`, '#3f9a8c', 2.8) +
            shape(oval(x, y + 7, 7, 8.5), '#c8ff7a', { line: 2.2, shade: 2, rim: 2 }),
        )
        .join('') +
      blade(-5, 1, -36, -20, '#3f9a8c') +
      blade(5, 1, 36, -18, '#3f9a8c') +
      blade(0, 3, 2, -30, '#5fc4a8') +
      twinkle(32, -76, 10),
  },
  gold: { gather: 'ore', base: 36, art: ore('#7a729f', GOLD, 'nuggets') },
  rootwood: {
    gather: 'wood',
    base: 38,
    art:
      shadow(62, 15) +
      shape(
        '-62,5! -42,-12 -32,-42 -22,-66 -32,-98! -8,-84 4,-114! 14,-82 34,-94! 27,-58 33,-32 46,-12 66,5! 32,-1 14,9 0,2 -16,9 -34,-1',
        '#a87c6c',
        {
          shade: 9,
          rim: 3.6,
          inside: stroke('M-14 -66Q-4 -34 -20 -4M10 -74Q4 -38 18 -4M-30 -20L-46 -2M32 -20L48 -2', '#74505a', 3.4),
        },
      ) +
      [
        [-34, -42, 13],
        [25, -66, 15],
      ]
        .map(([x, y, r]) =>
          shape(
            `${x - r},${y}! ${x - r * 0.7},${y - r * 0.8} ${x},${y - r} ` +
              `${x + r * 0.7},${y - r * 0.8} ${x + r},${y}! ${x},${y + 3}`,
            '#3fc8c0',
            { line: 2.2, shade: 3, rim: 2.4, inside: fill(oval(x - 3, y - r * 0.6, 3, 2), '#ffffff') },
          ),
        )
        .join('') +
      twinkle(6, -112, 11),
  },
  ropebridge: {
    flat: true,
    base: 0,
    art:
      [-1, 1].map((s) => cord(`M${s * 122} -34L${s * 122} -74`, TIMBER, 10)).join('') +
      cord('M-122 -66Q0 -30 122 -66', '#e0c898', 4) +
      [-80, -40, 0, 40, 80]
        .map(
          (x) =>
            stroke(`M${x} ${-48 + (x * x) / 640}V-20`, INK, 5) +
            stroke(`M${x} ${-48 + (x * x) / 640}V-20`, '#e0c898', 2.4),
        )
        .join('') +
      Array.from({ length: 11 }, (_, i) => -110 + i * 22)
        .map((x, i) =>
          shape(box(x - 8.5, -26 - (x * x) / 1400 + (i % 3), 17, 54, 3), i % 4 === 2 ? lighter(TIMBER, 0.2) : TIMBER, {
            shade: 4,
            rim: 3,
            inside: stroke(`M${x - 2} -8v${10 + (i % 3) * 5}`, darker(TIMBER, 0.35), 2.4),
          }),
        )
        .join('') +
      cord('M-124 22Q0 38 124 22', '#e0c898', 4) +
      [-1, 1].map((s) => cord(`M${s * 124} 28L${s * 124} -2`, TIMBER, 10)).join(''),
  },
};
