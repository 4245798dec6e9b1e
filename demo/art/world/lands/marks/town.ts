// What makes the town known from afar, and houses that differ from each other.
import type { Choices } from '../../brush/look';
import { box, cord, darker, fill, halo, INK, lighter, oval, shadow, shape, stroke, turn } from '../../brush/paint';
import { ball, foliage, GOLD, pane, type Scenery, STONE, tiles, WOOD } from '../brush';
import { streetLamp } from '../village';
import { brink, lamp, litWindow, masonry } from './brush';

/**
 * Assembles the buildings and landmarks of a town from small builders that return fragments of SVG
 * markup. The builders for walls, doors, roofs and chimneys take sizes as positive numbers and
 * turn them into negative y, so a house stands on y = 0 and grows upward. An entry joins its parts
 * from back to front, since whatever is added later is painted over what came before. The mill is
 * exported apart from its sails: they are drawn round their own origin, and the axle height is
 * exported with them so that whoever joins the two can place them.
 */
const CREAM = '#ffeccb';
/**
 * Shared by the trunk of the lamptree and its two thick branches, so that they read as one piece
 * of wood. The branches start at y = -280, inside the trunk, whose top is at -300; another colour
 * on either would show the joint. The grooves are darkened from the same value and follow it.
 */
const BARK = '#946046';

/** A wall with posts at its corners, on a foot of stone. */
const wall = (half: number, height: number, color = CREAM): string =>
  shape(box(-half, -height, half * 2, height, 3), color, {
    shade: 12,
    inside: fill(box(-half, -height, half * 2, 30), '#5a3a6e', 0.3),
  }) +
  shape(box(-half - 5, -22, half * 2 + 10, 24, 4), STONE, {
    shade: 5,
    inside: stroke(
      `M${-half * 0.7} -22V2M${-half * 0.34} -22V2M${half * 0.34} -22V2M${half * 0.7} -22V2`,
      darker(STONE, 0.35),
      2.6,
    ),
  }) +
  [-half, half - 13].map((x) => shape(box(x, -height, 13, height - 20, 2), WOOD, 4)).join('');
/**
 * Here x is the middle of the door, and its foot is fixed at y = 0, so an upper floor would need
 * the result wrapped in a turn. The order matters: the leaf with its plank lines, then the knob 11
 * in from the right edge at 0.42 of the height, then the step, which is 18 wider than the door and
 * covers its lower edge. Add the door after the wall, or the wall hides it.
 */
const door = (x: number, w = 56, h = 104, color = '#8a5230'): string => {
  // The first value serves as half the width and as the radius of the arch; the second is the
  // height at which the straight sides end. With the defaults, 56 by 104, they are 28 and 76, so
  // the sides stop at y = -76 and the arc peaks at -104. Keep h at least w / 2, otherwise the
  // second turns negative and the arch starts below the ground.
  const [half, round] = [w / 2, h - w / 2];
  return (
    shape(`M${x - half} 0V${-round}A${half} ${half} 0 0 1 ${x + half} ${-round}V0Z`, color, {
      shade: 8,
      inside: stroke(`M${x - w / 6} ${-h}V0M${x + w / 6} ${-h}V0`, darker(color, 0.4), 2.8),
    }) +
    fill(oval(x + half - 11, -h * 0.42, 4.6), GOLD) +
    shape(box(x - half - 9, -5, w + 18, 11, 3), lighter(STONE, 0.3), 3)
  );
};
/** Its ridge is `top` wide at half, its eaves `half`. */
const roof = (top: number, half: number, ridge: number, eaves: number, color: string): string =>
  shape(
    `! ${-top},${-ridge} ${top},${-ridge} ${half},${-eaves - 6} ${half - 14},${-eaves + 6} ${14 - half},${-eaves + 6} ${-half},${-eaves - 6}`,
    color,
    {
      shade: 14,
      rim: 5,
      inside: tiles(-top, top, -ridge, -eaves, half - top, color),
    },
  ) + shape(box(-top - 8, -ridge - 9, top * 2 + 16, 15, 7), lighter(color, 0.25), 4);
/**
 * Unlike in a door, x is the left edge, and top is the height of the shaft above the ground. The
 * shaft is only 96 long and does not reach down to the wall, so it has to be added before the roof
 * that covers its open foot. In the inn, top = 466 puts that foot at y = -370, behind a slope
 * whose ridge is at -420. The upright joints sit at 18 in the first course and at 9 in the second,
 * which staggers the bricks. The cap starts 7 above top, so the real height is a little greater.
 */
const chimney = (x: number, top: number, color = '#b4786a'): string =>
  shape(box(x, -top, 36, 96, 2), color, {
    shade: 7,
    inside: stroke(
      `M${x} ${24 - top}h36M${x} ${48 - top}h36M${x + 18} ${-top}v24M${x + 9} ${24 - top}v24`,
      darker(color, 0.4),
      2.6,
    ),
  }) + shape(box(x - 6, -top - 7, 48, 13, 3), lighter(color, 0.25), 3);
/** A board that hangs from a bar on the wall. */
const board = (x: number, y: number, picture: string, color: string): string =>
  cord(`M${x - 40} ${y - 36}H${x + 30}`, '#5a4a68', 5) +
  stroke(`M${x - 18} ${y - 36}v12M${x + 18} ${y - 36}v12`, INK, 3) +
  shape(box(x - 29, y - 26, 58, 50, 8), color, {
    shade: 5,
    rim: 3,
    inside: stroke(box(x - 23, y - 20, 46, 38, 5), GOLD, 3),
  }) +
  turn(picture, x, y, 0);

/**
 * The group's opacity scales the whole glow at once, so one halo serves for both a faint and a
 * strong light. The dark lamp passes 0.12 and the lit one 0.55 with the same centre and radii;
 * only tint and strength differ, which keeps the two pictures equal in extent when one replaces
 * the other. Change the radii here and not for one lamp alone. It is added before the lamp so that
 * the light lies behind the post.
 */
const around = (tint: string, strength: number): string =>
  `<g opacity="${strength}">${halo(0, -30, 150, tint, 110)}</g>`;
/** Four sails round (0, 0). */
export const sails =
  [0, 90, 180, 270]
    .map((angle) =>
      turn(
        shape(box(8, -186, 44, 138, 3), '#fff6e0', {
          shade: 5,
          rim: 3,
          inside: stroke('M8 -152H52M8 -118H52M8 -84H52M30 -186V-48', '#d0a878', 3.4),
        }) + cord('M0 0V-190', WOOD, 8),
        0,
        0,
        angle + 12,
      ),
    )
    .join('') + shape(ball(0, 0, 17), GOLD, { shade: 4, rim: 3 });
/** How high their axle lies. */
export const AXLE = 352;

/**
 * The cream tower narrows from 92 at the foot to 60 at y = -372. At y = -112 its half width is 92
 * - 32 * 112 / 372, about 82.4, so the stone base, 83 there, just covers it; the masonry call
 * repeats 95, 83 and 112 and has to change with that outline. The wooden platform hides the top
 * edge of the stone, and the cap comes late to hide the open top of the tower. Hung at the axle
 * height of 352, a sail's farthest corner, about 193 from the hub, passes some 159 above the
 * ground.
 */
export const mill =
  shadow(150, 34) +
  shape(`! -92,0 -60,-372 60,-372 92,0 40,8 -40,8`, CREAM, {
    shade: 18,
    rim: 0,
    inside: fill('! -70,-330 70,-330 70,-380 -70,-380', '#5a3a6e', 0.35),
  }) +
  shape('! -95,2 -83,-112 83,-112 95,2 40,10 -40,10', STONE, { shade: 12, inside: masonry(95, 83, 112, STONE, 28) }) +
  shape(box(-104, -126, 208, 17, 5), WOOD, {
    shade: 4,
    inside: stroke('M-70 -126v17M-30 -126v17M10 -126v17M50 -126v17', darker(WOOD, 0.4), 2.6),
  }) +
  [-96, -58, 58, 96].map((x) => shape(box(x - 4, -162, 8, 38, 2), WOOD, 3)).join('') +
  cord('M-98 -158H-52M52 -158H98', WOOD, 6) +
  door(0, 54, 92) +
  litWindow(0, -176, 28, 44) +
  litWindow(0, -262, 24, 36) +
  shape('-74,-366! -66,-420 -30,-462 0,-476 30,-462 66,-420 74,-366! 0,-354', '#4f86c8', {
    shade: 14,
    rim: 5,
    inside: tiles(-40, 40, -476, -366, 40, '#4f86c8'),
  }) +
  shape(ball(0, -482, 10), GOLD, 3);

/**
 * Houses are listed as chimney, wall, fittings, then roof, so that the roof hides the chimney's
 * foot and the wall's top. The tower's bell is painted over the dark opening and before the side
 * posts and the roof. Smoke is computed from its index: the workshop's puffs grow from 17 to 29
 * wide in radius while their opacity falls through 0.75, 0.55 and 0.35, so a fifth puff would go
 * below zero. In the bakery's thatch every second row shifts by 10, about half the step of 21,
 * which keeps the straws from lining up in columns.
 */
export const town: Choices<Scenery> = {
  lamptree: {
    base: 60,
    art:
      shadow(210, 48) +
      shape(
        '-44,-300! -50,-200 -46,-110 -66,-44 -128,-2! -70,-6 -34,12 0,2 38,14 74,-6 132,0! 68,-46 48,-112 52,-200 48,-300!',
        BARK,
        {
          shade: 16,
          rim: 4,
          inside:
            stroke(
              'M-22 -280Q-30 -150 -26 -40M20 -290Q28 -170 18 -60M-52 -40L-90 -10M54 -42L92 -12M-2 -220Q-8 -190 0 -160',
              darker(BARK, 0.35),
              4.4,
            ) + stroke('M-46 -96Q0 -80 48 -98M-46 -108Q0 -92 48 -110', '#f0c860', 5),
        },
      ) +
      cord('M-30 -280Q-90 -330 -150 -336M30 -280Q90 -326 158 -330', BARK, 22) +
      foliage(-150, -352, 88, 66, '#4f9f52', 9) +
      foliage(150, -348, 88, 66, '#4f9f52', 9) +
      foliage(0, -350, 104, 72, '#468f4c', 10) +
      foliage(-92, -432, 92, 74, '#5fb44c', 10) +
      foliage(94, -430, 92, 74, '#5fb44c', 10) +
      foliage(0, -508, 104, 84, '#7cc850', 11) +
      lamp(-196, -312, 34, 1.15) +
      lamp(-128, -296, 62, 1.35) +
      lamp(-66, -288, 26, 1.05) +
      lamp(72, -288, 40, 1.2) +
      lamp(136, -292, 66, 1.35) +
      lamp(200, -308, 28, 1.1) +
      [
        [-96, -404],
        [46, -470],
        [-30, -540],
        [112, -398],
        [4, -420],
      ]
        .map(([x, y]) => halo(x!, y!, 34, 'fire') + shape(ball(x!, y!, 9), '#ffe58a', { line: 2.2, shade: 2 }))
        .join(''),
  },
  belltower: {
    base: 66,
    art:
      shadow(118, 30) +
      shape('! -66,0 -58,-352 58,-352 66,0 30,8 -30,8', lighter(STONE, 0.25), {
        shade: 14,
        inside: masonry(66, 58, 352, STONE),
      }) +
      shape(box(-74, -24, 148, 28, 5), STONE, 6) +
      door(0, 54, 104, '#a8503c') +
      litWindow(0, -150, 22, 36) +
      shape(ball(0, -238, 38), '#fff6e0', { shade: 6, rim: 3, inside: stroke(oval(0, -238, 31), GOLD, 4) }) +
      stroke('M0 -238V-262M0 -238L16 -230', INK, 5) +
      shape(box(-70, -300, 140, 16, 4), WOOD, 4) +
      fill(box(-50, -386, 100, 86), '#4a3060') +
      halo(0, -340, 46, 'fire') +
      shape('0,-376 14,-370 20,-344 30,-326! 0,-320 -30,-326! -20,-344 -14,-370', GOLD, { shade: 6, rim: 3 }) +
      shape(ball(0, -316, 7), '#c98a48', 2) +
      [-58, 44].map((x) => shape(box(x, -388, 14, 90, 2), STONE, 4)).join('') +
      shape('! 0,-560 84,-392 72,-378 -72,-378 -84,-392', '#4f86c8', {
        shade: 14,
        rim: 5,
        inside: tiles(-4, 4, -560, -386, 80, '#4f86c8'),
      }) +
      cord('M0 -556V-592', GOLD, 4) +
      shape('! 2,-592 40,-582 2,-570', '#e0604a', 3),
  },
  inn: {
    base: 150,
    art:
      shadow(206, 42) +
      chimney(74, 466) +
      wall(136, 268) +
      shape(box(-146, -154, 292, 16, 4), WOOD, 4) +
      stroke('M-120 -140L-84 -24M120 -140L84 -24', WOOD, 10) +
      door(0, 66, 116, '#a8503c') +
      litWindow(-80, -46, 34, 52) +
      litWindow(80, -46, 34, 52) +
      [-84, 0, 84].map((x) => litWindow(x, -178, 32, 48)).join('') +
      [-84, 0, 84]
        .map(
          (x) =>
            shape(box(x - 28, -176, 56, 12, 3), WOOD, 3) +
            [-18, -6, 6, 18].map((d, i) => fill(oval(x + d, -180, 7, 6), i % 2 ? '#ff7a9a' : '#fff0d0')).join(''),
        )
        .join('') +
      roof(94, 178, 420, 258, '#4f86c8') +
      shape('! -44,-262 0,-340 44,-262', CREAM, 6) +
      litWindow(0, -276, 20, 30) +
      cord('M-54 -252L0 -348L54 -252', '#3a68a8', 10) +
      board(
        172,
        -130,
        shape(box(-13, -12, 22, 26, 3), '#ffd45e', 3) +
          stroke('M9 -6h8v14h-8', INK, 4) +
          shape(oval(-2, -13, 14, 6), '#ffffff', 2),
        '#7a4a5a',
      ),
  },
  workshop: {
    base: 150,
    art:
      shadow(206, 42) +
      chimney(-112, 386, '#8a8aa4') +
      halo(-94, -396, 40, 'fire') +
      [0, 1, 2]
        .map((i) => fill(oval(-90 + i * 16, -414 - i * 26, 17 + i * 6, 14 + i * 5), '#e4e4f0', 0.75 - i * 0.2))
        .join('') +
      wall(140, 170, '#e8c8a0') +
      shape('M-116 0V-92A52 48 0 0 1 -12 -92V0Z', '#4a2c52', { shade: 0, rim: 0, inside: halo(-64, -34, 74, 'fire') }) +
      shape('! -94,-30 -34,-30 -44,-16 -50,0 -78,0 -84,-16', '#6a6488', { shade: 4, rim: 3 }) +
      stroke('M-78 -36L-46 -44', '#ffb02e', 7) +
      cord('M-122 0V-94A58 54 0 0 1 -6 -94V0', STONE, 13) +
      door(44, 54, 100, '#6a5478') +
      pane(104, -100, 36, 38) +
      roof(116, 182, 306, 160, '#5f9a84') +
      board(
        166,
        -100,
        shape('! -16,-12 10,-12 16,-4 10,4 -16,4', '#c4cce0', 3) + cord('M-2 4V17', WOOD, 5),
        '#4f7a6a',
      ) +
      turn(
        shape(box(-22, -40, 44, 40, 4), WOOD, { shade: 5, inside: stroke('M-22 -20H22', '#6a5478', 5) }) +
          cord('M-8 -38L-16 -74M6 -38L14 -70', '#c4cce0', 5),
        112,
        8,
        0,
      ),
  },
  bakery: {
    base: 130,
    art:
      shadow(184, 38) +
      chimney(58, 372, '#c88a6a') +
      [0, 1]
        .map((i) => fill(oval(80 + i * 16, -398 - i * 26, 16 + i * 7, 13 + i * 5), '#ffffff', 0.8 - i * 0.3))
        .join('') +
      wall(122, 176, '#ffe0d0') +
      door(-58, 60, 112, '#5f8ab0') +
      shape(box(2, -108, 104, 62, 4), '#fff0d0', 3) +
      fill(box(8, -102, 92, 50), '#6a3a4c') +
      [22, 46, 70, 90]
        .map((x, i) =>
          shape(ball(x, -62 - (i % 2) * 7, 14, 10), i % 2 ? '#f0b060' : '#d98a48', { line: 2.2, shade: 3 }),
        )
        .join('') +
      shape(box(-4, -52, 116, 13, 3), WOOD, 4) +
      shape('! 6,-140 102,-140 120,-104 -12,-104', '#fff6e0', {
        shade: 4,
        rim: 3,
        inside: [0, 2, 4]
          .map((i) =>
            fill(`! ${8 + i * 17},-142 ${25 + i * 17},-142 ${16 + i * 23},-100 ${-8 + i * 23},-100`, '#ff7a8a'),
          )
          .join(''),
      }) +
      shape(
        '-92,-320! 0,-336 92,-320! 130,-240 158,-166! 132,-146 110,-160 84,-146 56,-160 28,-146 0,-160 -28,-146 -56,-160 -84,-146 -110,-160 -132,-146 -158,-166! -130,-240',
        '#edbc50',
        {
          shade: 16,
          rim: 6,
          inside: [-302, -274, -246, -218, -190]
            .map((y, row) =>
              Array.from({ length: 15 }, (_, i) =>
                stroke(`M${-150 + i * 21 + (row % 2) * 10} ${y}l-3 17`, '#bd8430', 3.4),
              ).join(''),
            )
            .join(''),
        },
      ) +
      shape('-98,-322! 0,-344 98,-322! 96,-304! 0,-322 -96,-304!', '#f8d478', 4) +
      shape('-30,-174! -30,-212 0,-230 30,-212 30,-174!', '#fff0d0', 4) +
      litWindow(0, -182, 24, 34),
  },
  // The lamp that wakes for each traveller who comes into its light. Both pictures are as large as that.
  darklamp: { base: 10, art: around('dusk', 0.12) + streetLamp('dusk', '#6f6a94', '#4a4470') },
  litlamp: { base: 10, art: around('fire', 0.55) + streetLamp('fire', '#ffe58a', '#ff9a3c') },
  tallhouse: {
    base: 96,
    art:
      shadow(146, 34) +
      chimney(44, 452) +
      wall(94, 280, '#e8e0f4') +
      shape(box(-102, -152, 204, 14, 4), WOOD, 4) +
      stroke('M-84 -272L-50 -150M84 -272L50 -150M-84 -24L-56 -138', WOOD, 9) +
      door(-30, 52, 100, '#5a8a5a') +
      litWindow(46, -50, 32, 50) +
      litWindow(0, -178, 40, 62) +
      shape('! 0,-476 126,-270 110,-254 0,-424 -110,-254 -126,-270', '#8a5ab4', 8) +
      shape('! 0,-424 94,-280 -94,-280', '#d8c8ec', { shade: 8, inside: stroke('M0 -424V-280M-50 -346H50', WOOD, 8) }) +
      shape(ball(0, -336, 18), '#ffd45e', { shade: 0, inside: stroke('M0 -360V-310M-24 -336H24', WOOD, 4) }),
  },
  brink: {
    base: 0,
    flat: true,
    art: brink(
      ['#b3875f', '#a0744f', '#8a6350', '#75506a'],
      '#8fc8e8',
      stroke('M-60 2q-8 26 4 48M10 2q10 22 -2 40M52 2q-6 18 2 34', '#6a8a3c', 4) +
        stroke('M-30 60q14 8 26 0M40 90q14 -8 30 2', '#d3ab80', 5),
    ),
  },
};
