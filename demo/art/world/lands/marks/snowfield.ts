// Who came here before, and stayed: frozen timber above the firs; and what lies on the wide ice.
import type { Choices } from '../../brush/look';
import { box, cord, darker, fill, halo, lighter, oval, shadow, shape, stroke, turn } from '../../brush/paint';
import { ball, crystal, GOLD, planks, type Scenery, snow } from '../brush';
import { brink, litWindow, lying } from './brush';

/**
 * Timber of both the tower and the ship. Braces, ladder and the seams of the hull are lighter or
 * darker tones of it, so they follow a change.
 */
const LOG = '#9a6a4c';
/**
 * Icicles and part of the crystals; the other crystals have a second blue written out, so that
 * neighbours differ.
 */
const ICE = '#8fdcf8';
/**
 * Cloth: the roof of the tower, the stripe on the sail and the pennant at the mast.
 */
const WOOL = '#dc4f4c';

/**
 * Hangs from (x, y), the middle of its upper edge; w is half its width and h its length downwards.
 * With (60, -384) and 42 the tip is at y = -342, and the white line ends half way, at -363.
 */
const icicle = (x: number, y: number, h: number, w = 7): string =>
  shape(`${x - w},${y}! ${x + w},${y}! ${x},${y + h}!`, ICE, {
    line: 2.2,
    shade: 2,
    rim: 0,
    inside: stroke(`M${x - 2} ${y}V${y + h * 0.5}`, '#ffffff', 2.4),
  });
/**
 * Like a low heap from -w to w, with its crest right of the middle. Joined last, it covers the
 * feet of what stands there. With 190 and 20 the crest lies at (57, -20) and the left hump at
 * (-114, -16).
 */
const drift = (w: number, h: number): string =>
  snow(
    `${-w},3! ${-w * 0.6},${-h * 0.8} ${-w * 0.1},${-h * 0.5} ${w * 0.3},${-h} ${w * 0.75},${-h * 0.6} ${w},3! 0,10`,
    5,
  );
/**
 * One pattern, drawn round (0, 0) and then moved, turned and scaled. The size goes in twice to
 * keep its proportions: at 1.5 the long line runs from -90 to 99 before it is turned. Side cracks
 * start on corners of the long line, so a corner that moves has to be changed in both places.
 */
const crack = (x: number, y: number, size: number, angle: number): string =>
  turn(
    stroke('M-60 6L-26 -4L0 5L34 -6L66 2M-26 -4L-38 -26M0 5L8 28M34 -6L46 -22M8 28L24 34', '#6fb9e2', 4, 0.8),
    x,
    y,
    angle,
    size,
    size,
  );

/**
 * Order makes the depth: the tower's fire comes before the rail, and the ship's mast before sail
 * and hull, so that its foot at y = -120 is hidden. Icicles hang from edges given elsewhere as
 * numbers: the platform begins at -362 and is 28 thick, hence -334. Their lengths vary by index,
 * not by chance, so the picture is the same each time; on the brink they come to 40, 63, 86, 59
 * and 82. What lies flat has a base of 0 and so blocks no way.
 */
export const snowfield: Choices<Scenery> = {
  watchtower: {
    base: 66,
    art:
      shadow(140, 34) +
      cord('M-78 0L-50 -340M78 0L50 -340', LOG, 17) +
      cord('M-72 -70L62 -190M72 -70L-62 -190M-62 -200L52 -320M62 -200L-52 -320', darker(LOG, 0.15), 9) +
      cord('M-74 -66H74M-62 -196H62', LOG, 12) +
      stroke('M-14 -4L-8 -336M14 -4L8 -336', darker(LOG, 0.5), 8) +
      stroke(Array.from({ length: 13 }, (_, i) => `M-13 ${-20 - i * 25}H13`).join(''), lighter(LOG, 0.3), 6) +
      crystal(-64, 0, 40, 118, ICE, -12) +
      crystal(70, 2, 34, 92, '#6fc4ee', 14) +
      planks(-96, -362, 192, 28, 8, LOG) +
      fill(box(-72, -470, 144, 110), '#3a3058', 0.85) +
      halo(0, -410, 82, 'fire') +
      shape('-30,-388! 30,-388! 20,-364! -20,-364!', '#6a6488', 4) +
      shape('-24,-388! -20,-420 -4,-448 4,-426 18,-438 24,-388!', '#ff9a3c', {
        shade: 4,
        inside: fill('-10,-388 -6,-414 2,-430 10,-388', '#fff3b0'),
      }) +
      [-84, 70].map((x) => shape(box(x, -480, 14, 122, 2), LOG, 4)).join('') +
      cord('M-92 -388H-30M30 -388H92', LOG, 9) +
      shape('! 0,-580 128,-476 112,-462 -112,-462 -128,-476', WOOL, {
        shade: 12,
        inside: stroke('M-60 -530L-76 -462M0 -580V-462M60 -530L76 -462', darker(WOOL, 0.3), 4),
      }) +
      snow(
        '0,-592! 54,-552 98,-512 120,-486! 96,-490 84,-508! 60,-504 46,-528! 20,-520 0,-546! -24,-520 -46,-530! -62,-502 -84,-510! -98,-490 -120,-486! -98,-512 -54,-552',
        7,
      ) +
      [
        [-104, 28],
        [-70, 40],
        [-34, 22],
        [44, 30],
        [82, 44],
        [108, 24],
      ]
        .map(([x, h]) => icicle(x!, -464, h!))
        .join('') +
      [-76, -30, 32, 74].map((x, i) => icicle(x, -334, 26 + (i % 2) * 22, 8)).join('') +
      cord('M0 -584V-640', LOG, 6) +
      shape('! 3,-640 62,-624 3,-604', '#4a8fe0', 4) +
      drift(96, 18),
  },
  icebound: {
    base: 150,
    art:
      shadow(236, 44) +
      cord('M-20 -120L6 -520', LOG, 17) +
      cord('M-96 -400L112 -384M-66 -476L80 -466', LOG, 10) +
      stroke('M4 -512L-176 -150M6 -512L196 -190', '#5a4a68', 4) +
      shape('-88,-394! -78,-330 -92,-256 -40,-238! -18,-262 8,-234! 40,-262 70,-246! 90,-300 102,-380!', '#dfe8f8', {
        shade: 12,
        rim: 4,
        inside:
          stroke('M-90 -340Q0 -318 100 -336', WOOL, 18) + fill('! -20,-300 10,-316 24,-282 -6,-272', '#6a86b8', 0.7),
      }) +
      shape('-206,-196! -170,-150 60,-128 150,-160 214,-232! 226,-150 176,-20 120,14! -150,14! -196,-60', LOG, {
        shade: 22,
        rim: 5,
        inside:
          stroke('M-206 -120Q0 -60 216 -150M-200 -80Q0 -22 204 -104M-186 -40Q0 10 190 -60', darker(LOG, 0.4), 4) +
          stroke('M-206 -158Q0 -92 222 -196', GOLD, 8),
      }) +
      litWindow(-130, -66, 26, 32) +
      litWindow(-84, -56, 26, 32) +
      shape('196,-222! 214,-268 240,-280 254,-262! 240,-258 236,-230 222,-206!', GOLD, 5) +
      snow(
        '-212,-190! -190,-212 -168,-168 60,-146 148,-180 212,-244! 216,-222 170,-160! 140,-132 110,-152! 70,-110 30,-134! -30,-116 -70,-144! -120,-124 -150,-150! -186,-150',
        7,
      ) +
      snow('-100,-408! 0,-412 118,-394! 100,-384 60,-396 10,-388 -50,-402', 3) +
      crystal(-186, 12, 54, 128, ICE, -18) +
      crystal(-128, 16, 40, 84, '#6fc4ee', 10) +
      crystal(176, 12, 56, 140, ICE, 16) +
      crystal(120, 16, 42, 88, '#6fc4ee', -8) +
      crystal(20, 18, 48, 74, ICE, 4) +
      icicle(-70, -392, 34) +
      icicle(60, -384, 42) +
      shape('! 8,-524 72,-508 8,-490', WOOL, 4) +
      shape(ball(6, -526, 9), GOLD, 3) +
      drift(190, 20),
  },
  brink: {
    base: 0,
    flat: true,
    art: brink(
      ['#c3e2f6', '#9fcdf0', '#7fb0e0', '#6a8ecc'],
      '#e6effc',
      [-84, -46, -8, 28, 70].map((x, i) => icicle(x, -2, 40 + ((i * 23) % 50), 9)).join(''),
    ),
  },
  // On the ice, so that no two places of a lake are the same.
  icesheen: {
    base: 0,
    flat: true,
    art:
      stroke('M-110 40L20 -50M-60 54L90 -48M30 44L108 -8', '#e8f8ff', 15, 0.75) +
      stroke('M-86 -6L-34 -42M66 50L120 14', '#ffffff', 7, 0.8),
  },
  icecracks: { base: 0, flat: true, art: crack(-40, -10, 1.5, 8) + crack(70, 34, 1, -34) },
  icesnow: {
    base: 0,
    flat: true,
    art:
      lying(0, 8, 132, 40, '#7fbfe4', 0.45) +
      fill('-140,6 -92,-26 -30,-20 24,-40 84,-18 140,-8 112,22 44,20 -12,34 -84,22', '#f6faff') +
      stroke('M-84 6Q-40 -6 -4 4M20 -14Q60 -20 92 -4', '#cfe2f6', 5),
  },
  icefish: {
    base: 0,
    flat: true,
    art:
      lying(0, 0, 92, 40, '#6fb4dc', 0.5) +
      turn(
        fill('-44,0 -14,-16 26,-12 46,0 24,12 -14,14', '#3f84b8', 0.6) +
          fill('-38,0! -68,-18 -60,0! -68,18', '#3f84b8', 0.6),
        0,
        0,
        -14,
      ) +
      [-62, -46, 58, 70].map((x, i) => stroke(oval(x, i % 2 ? 16 : -14, 5 + i), '#e8f8ff', 3)).join(''),
  },
};
