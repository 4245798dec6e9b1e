// Lights and rings over the clouds, and what drifts through the wide sky.
import type { Choices } from '../../brush/look';
import { box, cord, darker, fill, halo, lighter, oval, shadow, shape, stroke, turn } from '../../brush/paint';
import { ball, foliage, GOLD, type Scenery } from '../brush';
import { brink } from './brush';

/**
 * Builds tall landmarks and drifting sky pieces as strings of SVG markup, held in one table under
 * their names. Helpers return finished fragments and the entries join them, so the order of the
 * terms is the order of painting: a later piece covers an earlier one. Standing pieces rise into
 * negative y from a ground line near y = 0. The strings are made once, while the module loads, so
 * a constant or helper has to be declared above the table that uses it.
 */
const MARBLE = '#efe5cc';
const JADE = '#4fb49c';
/**
 * Derived from the marble so that the grooves and the cross joint in a pillar keep their contrast
 * when the stone is recoloured.
 */
const SEAM = darker(MARBLE, 0.28);

/** Open where a piece has fallen out. */
const RING = 'M-76 -80A214 214 0 0 1 -134 -447M-60 -485A214 214 0 0 1 150 -432A214 214 0 0 1 76 -80';

/** A broken column, its foot at (x, y). */
const pillar = (x: number, y: number, h: number, w = 34): string =>
  turn(
    shape(box(-w * 1.5, -18, w * 3, 22, 4), MARBLE, { shade: 5, rim: 3 }) +
      shape(box(-w * 1.25, -34, w * 2.5, 17, 4), MARBLE, { shade: 5, rim: 3 }) +
      shape(
        `! ${-w},-32 ${-w * 0.9},${-h + 30} ${-w * 0.4},${-h} ${-w * 0.05},${-h + 34} ${w * 0.4},${-h + 12} ${w * 0.9},${-h + 52} ${w},-32`,
        MARBLE,
        {
          shade: 11,
          rim: 4,
          inside: stroke(
            `${[-0.55, 0, 0.55].map((t) => `M${w * t} ${-h}V-32`).join('')}M${-w} ${-h * 0.45}H${w}`,
            SEAM,
            3.6,
          ),
        },
      ) +
      shape(box(-w * 1.1, -58, w * 2.2, 15, 3), GOLD, 4),
    x,
    y,
    0,
  );
/**
 * The path is in the coordinates of the whole picture, not relative to a pillar, so moving a
 * pillar leaves its vine behind. Add it after the stone it climbs, or the stone hides it.
 */
const vine = (path: string): string => cord(path, '#4f9f6a', 4.4);
/**
 * The blue shape goes down first and reaches y = 24, while the white one ends near 14 at its
 * sides, so a blue edge stays visible underneath. Size is passed for both axes to keep the
 * proportions: at 0.8 the blue base, 218 wide, becomes about 174.
 */
const cloud = (x: number, y: number, size: number): string =>
  turn(
    fill('M-110 24A34 32 0 0 1 -84 -24A48 44 0 0 1 2 -44A40 36 0 0 1 66 -22A30 28 0 0 1 108 24Z', '#c4e4fa') +
      fill(
        'M-104 14A32 30 0 0 1 -80 -26A46 42 0 0 1 2 -48A38 34 0 0 1 62 -26A28 26 0 0 1 100 12Q40 2 0 10T-104 14Z',
        '#ffffff',
      ),
    x,
    y,
    0,
    size,
    size,
  );

/**
 * In the skylamp the narrow pillars at y = -22 come before the wide ones at y = -4, which makes
 * them stand behind. The moonring strokes one path four times, from wide to narrow: 54 under 48
 * leaves a dark edge of 3 on either side, and the paler 26 and the gold 8 lie on top. Reversing
 * that order would bury the thinner lines. The ring's centre is (0, -280), where the first halo
 * sits.
 */
export const temple: Choices<Scenery> = {
  skylamp: {
    base: 120,
    art:
      shadow(214, 46) +
      shape('-170,0! -150,-26 150,-26 170,0! 130,16 -130,16', MARBLE, { shade: 8, rim: 4 }) +
      pillar(-72, -22, 250, 27) +
      pillar(76, -22, 214, 27) +
      pillar(-132, -4, 366, 32) +
      pillar(134, -4, 316, 32) +
      halo(0, -420, 200, 'fire') +
      stroke('M-122 -330Q-86 -420 -40 -428M124 -282Q98 -396 40 -424', GOLD, 5, 0.75) +
      shape('-52,-384! -66,-440 -40,-492 40,-492 66,-440 52,-384! 0,-372', '#ffe58a', {
        shade: 9,
        rim: 5,
        inside:
          halo(0, -428, 62, 'fire') +
          fill('0,-478! 24,-434 0,-396 -24,-434', '#ff9a3c') +
          fill('0,-452! 11,-426 0,-404 -11,-426', '#fffbe0') +
          stroke('M-34 -492Q-44 -436 -28 -378M34 -492Q44 -436 28 -378', '#c98a48', 5),
      }) +
      shape('-78,-486! -40,-500 -22,-534 0,-566! 22,-534 40,-500 78,-486! 60,-474 -60,-474', JADE, {
        shade: 8,
        rim: 4,
      }) +
      shape(ball(0, -572, 12), GOLD, 3) +
      shape('! -46,-386 46,-386 30,-364 -30,-364', JADE, 5) +
      cord('M0 -364V-330', GOLD, 4) +
      shape('0,-336! 12,-316 0,-286! -12,-316', '#b596f0', 3) +
      vine('M-160 -30Q-120 -90 -156 -140Q-170 -190 -116 -226') +
      vine('M160 -40Q124 -80 150 -130Q160 -160 120 -190'),
  },
  moonring: {
    base: 130,
    art:
      shadow(210, 44) +
      shape('-176,0! -150,-30 150,-30 176,0! 130,18 -130,18', MARBLE, { shade: 8, rim: 4 }) +
      shape('-110,-28! -96,-66 96,-66 110,-28!', lighter(MARBLE, 0.3), 7) +
      halo(0, -280, 180) +
      stroke(RING, '#37213f', 54) +
      stroke(RING, MARBLE, 48) +
      stroke(RING, '#fffaf0', 26) +
      stroke(RING, GOLD, 8) +
      shape('! -128,-506 -96,-528 -72,-508 -88,-486 -114,-482', MARBLE, 6) +
      stroke('M0 -486V-372', GOLD, 4) +
      shape('! 0,-372 46,-290 0,-196 -46,-290', '#7fd8ff', {
        shade: 7,
        rim: 5,
        inside: fill('! 0,-376 -48,-290 0,-270', '#ffffff', 0.7),
      }) +
      halo(0, -290, 74) +
      foliage(-124, -34, 44, 30, '#b596f0', 8) +
      foliage(128, -32, 40, 28, '#b596f0', 8),
  },
  brink: {
    base: 0,
    flat: true,
    art: brink(
      ['#f4ebd2', '#d8c49a', '#b99a78', '#93789a'],
      '#cfeafc',
      stroke('M-70 4V60M-20 4V74M30 4V60M80 4V74M-101 34H101', '#a88c68', 3.4) +
        vine('M-44 -4Q-54 30 -40 56Q-32 74 -46 92') +
        vine('M56 -6Q66 20 54 40'),
    ),
  },
  // In the open sky, so that no two places of it are the same.
  cloudbank: { base: 0, flat: true, art: cloud(-70, 14, 0.9) + cloud(76, 22, 0.8) + cloud(4, -4, 1.2) },
  cloudlet: { base: 0, flat: true, art: cloud(0, 0, 0.7) + cloud(62, 22, 0.42) },
  cloudveil: {
    base: 0,
    flat: true,
    art: stroke('M-150 10Q-80 -14 -10 2T140 -10M-104 32Q-40 14 30 26T120 20M-60 -18Q0 -34 70 -24', '#ffffff', 13, 0.6),
  },
  islet: {
    base: 0,
    flat: true,
    art:
      shape('-92,-10! -60,20 -34,62 -8,96! 20,60 52,40 90,-8!', '#b99a78', {
        shade: 12,
        rim: 0,
        inside: stroke('M-50 4L-24 50M6 6L0 60M46 4L26 36', '#8a6c80', 4),
      }) +
      shape('-98,-8 -60,-28 0,-34 62,-26 98,-8 50,8 -50,8', '#9edcba', { shade: 6, rim: 4 }) +
      foliage(-26, -58, 34, 30, '#b596f0', 8) +
      cord('M-26 -34V-20', '#8a6a5a', 8) +
      shape(oval(40, -22, 15, 8), MARBLE, 3) +
      cloud(44, 74, 0.4),
  },
};
