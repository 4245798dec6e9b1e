// What stands out of the sand: the city asleep below was higher than its roofs.
import type { Choices } from '../../brush/look';
import { box, cord, darker, fill, halo, lighter, oval, shadow, shape, stroke, turn } from '../../brush/paint';
import { ball, GOLD, type Scenery } from '../brush';
import { brink, masonry } from './brush';

/**
 * Walls, parapet and battlements derive their lighter and darker tones from this, so they change
 * together. The third band of the brink repeats the value as text and doesn't follow.
 */
const SANDSTONE = '#e3a56c';
/**
 * Painted signs, the band round the tower and its dome; also what `eye` takes when no colour is
 * given.
 */
const TURQUOISE = '#3fb8ac';
/**
 * Sand of the heaps. The patch on the lip of the brink has the same value written out, so change
 * both.
 */
const DUNE = '#f3d698';

/**
 * A heap of sand from -w to w, its crest h above the ground and right of the middle. It's joined
 * after a building so that it covers the foot. With 156 and 66 the crest lies near (31, -66) and a
 * lower hump near (-94, -46). The ends of the two ripples, at -2 and -4, don't scale with h.
 */
const drifted = (w: number, h: number): string =>
  shape(
    `${-w},4! ${-w * 0.6},${-h * 0.7} ${-w * 0.2},${-h * 0.4} ${w * 0.2},${-h} ${w * 0.7},${-h * 0.5} ${w},4! 0,12`,
    DUNE,
    {
      line: 1.6,
      shade: 5,
      rim: 3,
      inside: stroke(
        `M${-w * 0.6} ${-h * 0.2}Q${-w * 0.2} ${-h * 0.4} ${w * 0.1} ${-h * 0.3}M${w * 0.1} -2Q${w * 0.4} ${-h * 0.3} ${w * 0.7} -4`,
        '#dcb470',
        3,
      ),
    },
  );
/**
 * The curves reach only half way to their control points, so the eye is 2r wide but r high. For r
 * = 20 that is 40 by 20, with a line of 4.8 and a pupil of radius 6.4.
 */
const eye = (x: number, y: number, r: number, color = TURQUOISE): string =>
  stroke(`M${x - r} ${y}Q${x} ${y - r} ${x + r} ${y}Q${x} ${y + r} ${x - r} ${y}Z`, color, r * 0.24) +
  fill(oval(x, y, r * 0.32), color);

/**
 * The bands of the spire run from -60 to 60 though the shaft is at most 46 to each side: they
 * belong in `inside`, as strokes of their own they would stick out. The box at y = -524 comes
 * after the golden tip to hide the seam with the shaft. The whole tower is built upright and leans
 * through one `turn`, while the sand outside it stays level. Its `masonry` repeats the slant of
 * the walls, 84 to 72 over 330, and with steps of 36 gives nine courses; change outline and
 * courses together.
 */
export const desert: Choices<Scenery> = {
  sunspire: {
    base: 60,
    art:
      shadow(122, 30) +
      shape('! -84,0 -74,-44 74,-44 84,0', SANDSTONE, 8) +
      shape('! -62,-42 -56,-74 56,-74 62,-42', lighter(SANDSTONE, 0.2), 6) +
      shape('! -46,-72 -28,-520 28,-520 46,-72', SANDSTONE, {
        shade: 15,
        rim: 0,
        inside:
          fill('! 0,-530 40,-530 60,-60 0,-60', darker(SANDSTONE, 0.16)) +
          stroke('M-60 -116H60M-60 -226H60M-60 -336H60M-60 -446H60', darker(SANDSTONE, 0.32), 3.4) +
          eye(0, -392, 20) +
          stroke('M0 -310l13 14l-13 14l-13 -14ZM-18 -262q9 -9 18 0t18 0M-18 -248q9 -9 18 0t18 0', TURQUOISE, 5) +
          eye(0, -172, 22) +
          stroke('M-22 -140H22M-16 -128H16M30 -210L16 -196L24 -174', TURQUOISE, 4.4),
      }) +
      halo(0, -560, 92, 'fire') +
      shape('! -34,-516 0,-606 34,-516', GOLD, {
        shade: 8,
        rim: 5,
        inside: fill('! 0,-610 36,-514 6,-514', '#e89a2c', 0.6),
      }) +
      shape(box(-38, -524, 76, 14, 3), lighter(SANDSTONE, 0.35), 4) +
      drifted(104, 26),
  },
  sunkentower: {
    base: 92,
    art:
      shadow(176, 38) +
      turn(
        shape('! -83,-16 -72,-330 72,-330 83,-16', SANDSTONE, {
          shade: 20,
          rim: 0,
          inside:
            masonry(84, 72, 330, SANDSTONE, 36) +
            stroke('M-90 -214H90', TURQUOISE, 16) +
            stroke('M-74 -214l12 -7l12 7l-12 7ZM-14 -214l12 -7l12 7l-12 7ZM46 -214l12 -7l12 7l-12 7Z', GOLD, 4),
        }) +
          [-34, 34]
            .map((x) => shape(`M${x - 18} -96V-150A18 18 0 0 1 ${x + 18} -150V-96Z`, '#4a2c52', { shade: 0, rim: 0 }))
            .join('') +
          shape('M-26 -250V-290A26 24 0 0 1 26 -290V-250Z', '#4a2c52', { shade: 0, rim: 0 }) +
          shape(box(-96, -350, 192, 26, 5), lighter(SANDSTONE, 0.3), 6) +
          [-88, -44, 0, 44, 88].map((x) => shape(box(x - 13, -374, 26, 28, 3), SANDSTONE, 4)).join('') +
          shape('-70,-366! -78,-414 -44,-456 0,-490! 44,-456 78,-414 70,-366!', TURQUOISE, {
            shade: 15,
            rim: 5,
            inside:
              stroke('M-36 -366Q-46 -430 0 -486M36 -366Q46 -430 0 -486M0 -490V-366', GOLD, 5) +
              fill('! 32,-470 80,-430 70,-396 46,-410 40,-436', '#2a1740'),
          }) +
          cord('M0 -488V-516', GOLD, 5) +
          shape(ball(0, -520, 9), GOLD, 3),
        0,
        -14,
        13,
      ) +
      drifted(156, 66) +
      turn(drifted(70, 26), -92, 12, 0) +
      turn(shape('! -22,2 -16,-22 14,-26 24,0', SANDSTONE, 4), 132, 8, 0),
  },
  brink: {
    base: 0,
    flat: true,
    art: brink(
      ['#e8ae74', '#cf6a48', '#e3a56c', '#b06a4c', '#8a5060'],
      '#f4dcae',
      stroke('M-88 20v40M-10 12v30M62 24v44', '#a8603c', 4) + fill('! -60,-4 -44,22 -24,20 -14,-2', '#f3d698'),
    ),
  },
};
