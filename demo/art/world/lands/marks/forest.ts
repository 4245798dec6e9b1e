// What shows in the forest above the trees.
import type { Choices } from '../../brush/look';
import { cord, darker, fill, halo, INK, lighter, oval, shadow, shape, stroke, turn } from '../../brush/paint';
import { foliage, type Scenery } from '../brush';
import { lamp, litWindow } from './brush';

/**
 * Trunk and branches share it, and the lines in the bark and the frame of the hollow are darker
 * tones of it.
 */
const BARK = '#8a5f4c';
/**
 * For the fringe across the elder's trunk, whose ends at about 104 to each side fit the width of
 * the trunk there.
 */
const MOSS = '#7cc84a';

/**
 * Stands on y = 0 and is h high; the cap is a little wider than w. Stem, underside and cap must be
 * joined in this order: the cap hides the upper part of the underside, and the rest shows below
 * its rim. With 268 and 436 the stem ends at y = -240 and the cap is about 289 wide. The lines on
 * the stem end at fixed heights, -12 and -20, so below a height of about 45 the second would run
 * the wrong way.
 */
const toadstool = (w: number, h: number, color: string, stem = '#fff0d8'): string =>
  shape(`${-w * 0.2},0! ${-w * 0.15},${-h * 0.55} ${w * 0.15},${-h * 0.55} ${w * 0.2},0! 0,7`, stem, {
    shade: 9,
    inside: stroke(`M${-w * 0.06} ${-h * 0.5}V-12M${w * 0.07} ${-h * 0.44}V-20`, darker(stem, 0.2), 3.4),
  }) +
  shape(`${-w * 0.5},${-h * 0.55}! 0,${-h * 0.44} ${w * 0.5},${-h * 0.55}! 0,${-h * 0.68}`, '#e8cdb4', 4) +
  shape(
    `${-w * 0.54},${-h * 0.54}! ${-w * 0.46},${-h * 0.8} ${-w * 0.2},${-h} ${w * 0.2},${-h} ${w * 0.46},${-h * 0.8} ${w * 0.54},${-h * 0.54}! 0,${-h * 0.64}`,
    color,
    {
      shade: 15,
      rim: 6,
      inside: [
        [-0.3, 0.76, 0.075],
        [0.02, 0.88, 0.1],
        [0.32, 0.74, 0.08],
        [-0.08, 0.7, 0.055],
      ]
        .map(([x, y, r]) => fill(oval(w * x!, -h * y!, w * r!, w * r! * 0.8), '#fff6e8'))
        .join(''),
    },
  );

/**
 * Branches come before the trunk, which hides where they start, and the foliage comes later to
 * cover their tips: move a branch end and its crown must move too, as with (-214, -446) and the
 * foliage at (-204, -446). Among the caps the two leaning ones come first, to stand behind the
 * large one. Its windows must fit the stem, about 54 to each side at the foot and 40 at the top.
 * In `marks` these names are spread after those of the town and before the moving things, so an
 * equal name replaces one of the town and is itself replaced by a moving one.
 */
export const forest: Choices<Scenery> = {
  elder: {
    base: 110,
    art:
      shadow(236, 52) +
      cord(
        'M-70 -330Q-160 -380 -214 -446M70 -330Q160 -372 222 -430M-30 -380Q-40 -470 -70 -540M40 -380Q60 -460 84 -520',
        BARK,
        30,
      ) +
      shape(
        '-92,-350! -104,-230 -96,-120 -128,-46 -196,0! -120,-8 -70,14 0,6 74,16 122,-8 198,2! 130,-50 98,-124 106,-230 92,-350! 50,-400 -50,-400',
        BARK,
        {
          shade: 24,
          rim: 5,
          inside: stroke(
            'M-76 -330Q-84 -190 -74 -70M74 -330Q86 -200 72 -80M-44 -370Q-54 -290 -48 -240M42 -370Q54 -300 46 -250M-110 -50L-160 -10M112 -52L160 -10',
            darker(BARK, 0.35),
            5,
          ),
        },
      ) +
      shape('-58,8! -70,-70 -48,-140 0,-162 48,-140 70,-70 58,8! 0,16', darker(BARK, 0.25), { shade: 0, rim: 4 }) +
      shape('-44,9! -54,-66 -36,-122 0,-142 36,-122 54,-66 44,9! 0,15', '#2a1740', {
        line: 2,
        shade: 0,
        rim: 0,
        inside: halo(0, -36, 70, 'fire'),
      }) +
      [-16, 16].map((x) => fill(oval(x, -88, 7, 9), '#ffe14d') + fill(oval(x + 1, -88, 2.4, 6.5), INK)).join('') +
      litWindow(-48, -224, 26, 38, '#5f4038') +
      litWindow(40, -266, 30, 44, '#5f4038') +
      shape(
        '-104,-182! -70,-196 -20,-190 10,-202 60,-192 104,-200! 96,-180 70,-170 52,-182 24,-166 -4,-180 -34,-164 -58,-178 -84,-162',
        MOSS,
        { shade: 6, rim: 4 },
      ) +
      foliage(-204, -446, 84, 62, '#3f8a5c', 9) +
      foliage(212, -434, 84, 62, '#3f8a5c', 9) +
      foliage(-6, -440, 104, 68, '#347a54', 10) +
      foliage(-122, -516, 100, 76, '#4a9e62', 10) +
      foliage(126, -508, 100, 76, '#4a9e62', 10) +
      foliage(0, -596, 112, 86, '#62b868', 11) +
      lamp(-176, -392, 46, 1.2) +
      lamp(186, -380, 54, 1.2) +
      turn(toadstool(60, 62, '#e8504a'), -108, -26, -8) +
      turn(toadstool(44, 46, '#e8504a'), 112, -24, 10),
  },
  giantcaps: {
    base: 92,
    art:
      shadow(164, 38) +
      turn(toadstool(176, 262, '#f0904a'), 88, -6, 9) +
      turn(toadstool(150, 208, '#b86ad0'), -96, -4, -10) +
      toadstool(268, 436, '#e8504a') +
      litWindow(0, -84, 26, 40, '#a87858') +
      litWindow(0, -170, 20, 28, '#a87858') +
      turn(toadstool(66, 78, '#f8c858'), -52, 8, -6) +
      turn(toadstool(52, 62, lighter('#b86ad0', 0.2)), 60, 10, 8),
  },
};
