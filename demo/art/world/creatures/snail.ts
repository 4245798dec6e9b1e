// A snail that carries a cottage: smoke from the chimney, light in the window.

import { addEyes, gaze } from '../brush/eyes';
import type { Clips, Creature } from '../brush/look';
import { cord, darker, fill, halo, INK, oval, shadow, shape, stroke } from '../brush/paint';
import { Rig } from '../brush/rig';

const moves: Clips = {
  idle: [
    48,
    {
      house: 'r ~1.5@4 | y ~0.8',
      neck: 'r ~3@6',
      eyes: 'r ~5@10',
      smoke: 'sx ~0.12 | sy ~0.12@6 | r ~6@12',
      tail: 'r ~3@8',
      '@eyes': 'a 0:eyes 36:eyes_shut 39:eyes',
    },
  ],
  walk: [
    20,
    {
      foot: 'sx ~0.07 | sy ~-0.06',
      house: 'r ~4@5 | x ~-2@5',
      neck: 'r ~5@3+-4 | x ~3',
      eyes: 'r ~8@7+4',
      smoke: 'sx ~0.14@4 | r ~8@8+14',
      tail: 'r ~6@6',
    },
  ],
  attack1: [
    26,
    {
      // hides, then shoots out like a cork
      ground: 'x 0:0 9:-12 13:34 17:36 26:0',
      neck: 'x 0:0 8:-26 12:12 26:0 | sx 0:1 8:0.6 12:1.2 26:1 | r 0:0 12:-8 26:0',
      house: 'r 0:0 9:10 13:-16 17:-8 26:0 | y 0:0 9:-3 13:3 26:0',
      foot: 'sx 0:1 9:0.84 13:1.12 26:1 | sy 0:1 9:1.1 13:0.9 26:1',
      eyes: 'r 0:0 9:-20 13:30 26:0',
      smoke: 'sx 0:1 9:0.5 13:1.5 26:1 | sy 0:1 9:0.5 13:1.5 26:1 | r 0:0 14:30 26:0',
      '@eyes': 'a 0:eyes 6:eyes_shut 11:eyes',
    },
  ],
  hit: [
    10,
    { house: 'r 0:0 2:12 10:0', neck: 'x 0:0 3:-14 10:0', eyes: 'r 0:0 3:24 10:0', '@eyes': 'a 0:eyes_hurt 9:eyes' },
  ],
  die: [
    28,
    {
      neck: 'x 0:0 10:-30 28:-30 | sx 0:1 10:0.5 28:0.5 | sy 0:1 10:0.6 28:0.6',
      foot: 'sx 0:1 12:0.8 28:0.8 | sy 0:1 12:0.7 28:0.7',
      house: 'y 0:0 6:12 13:-10 16:-7 28:-10 | r 0:0 6:-6 13:10 28:8',
      smoke: 'sx 0:1 14:0.3 28:0.3 | sy 0:1 14:0.3 28:0.3',
      tail: 'x 0:0 12:14 28:14',
      '@eyes': 'a 0:eyes_hurt',
    },
  ],
};

/**
 * There is one build of snail, so the look supplies colours only. The foot carries tail, house and
 * neck, which means that squeezing it in a clip squeezes the whole animal but not the shadow,
 * which lies on the ground bone. Smoke hangs from the house and the eyes from the neck, so both
 * follow their carrier and add their own swing.
 */
export function snail({ skin, light, roof, wall, door }: Creature): Rig[] {
  const rig = new Rig()
    .bone('ground', 'root', 0, 0)
    .part('shadow', 'ground', shadow(52))
    .bone('foot', 'ground', 0, 0)
    .bone('tail', 'foot', -30, -8)
    .bone('house', 'foot', -12, -16)
    .bone('smoke', 'house', -30, -112)
    .bone('neck', 'foot', 30, -14)
    .bone('eyes', 'neck', 46, -62);
  // Parts go from back to front: the house hides the root of the smoke, and the foot covers the
  // lower end of the neck. The house is one part, so its pieces cannot move separately, and their
  // order matters too: the roof comes after chimney and walls to cover the chimney's foot at -82
  // and the wall's top edge at -56. The glow comes before the window, or it would wash over the
  // pane. The eyeballs are called stalks although their bone is eyes, which leaves the part name
  // eyes free for the one that likeness() looks up.
  rig
    .part(
      'smoke',
      'smoke',
      shape(
        [
          [-31, -112, 6],
          [-38, -126, 10],
          [-22, -128, 9],
          [-32, -140, 12],
          [-16, -144, 7],
        ]
          .map(([x, y, r]) => oval(x, y, r))
          .join(''),
        '#f4f8ff',
        { shade: 0, rim: 0, line: 2.2 },
      ),
    )
    .part(
      'tail',
      'tail',
      shape('-24,-20! -48,-14 -68,-2! -50,0 -20,0!', skin, {
        shade: 3,
        inside: fill('-70,-6 -20,-6 -20,4 -70,4', light),
      }),
    )
    .part(
      'neck',
      'neck',
      shape('10,-18! 24,-34 28,-54 44,-64 62,-58 68,-42 60,-28 56,-14 54,0! 10,0!', skin, {
        shade: 7,
        rim: 3,
        inside: fill('12,-6 40,-10 56,-30 74,-36 60,6 10,6', light),
      }) +
        stroke('M50 -36Q56 -32 62 -37', INK, 2.4) +
        fill(oval(42, -38, 4.5, 2.8), '#ff5a7a', 0.5),
    )
    .part(
      'foot',
      'foot',
      shape('-50,-12 -20,-20 30,-20 56,-12 58,0! -54,0!', skin, {
        shade: 4,
        rim: 0,
        inside: fill('-56,-6 60,-6 60,4 -56,4', light),
      }),
    )
    .part(
      'house',
      'house',
      shape('-40,-82! -24,-82! -24,-116! -40,-116!', '#b8846a', { shade: 3 }) +
        shape('-44,-118 -20,-118 -20,-109 -44,-109', '#e0a888', { shade: 2, line: 2.2 }) +
        shape('-52,-56! 28,-56! 30,-30 16,-13 -38,-13 -54,-30', wall, {
          shade: 8,
          inside: stroke('M-60 -20Q-12 -10 40 -20', darker(wall, 0.25), 3),
        }) +
        shape('-2,-14! -2,-36 8,-44 18,-36 18,-16!', door, { shade: 4, line: 2.4 }) +
        fill(oval(13, -27, 2), '#ffd45e') +
        halo(-26, -38, 24, 'fire') +
        shape(oval(-26, -38, 11), '#fff0a0', {
          shade: 2,
          line: 2.8,
          inside: stroke('M-26 -52L-26 -24M-40 -38L-12 -38', '#8a5230', 3),
        }) +
        shape(
          '-62,-52! -50,-78 -20,-106 -4,-108 18,-88 38,-52! 26,-46 12,-52! 0,-46 -12,-52! -24,-46 -36,-52! -50,-46',
          roof,
          {
            shade: 8,
            rim: 3.4,
            inside: stroke(
              'M-46 -72Q-38 -64 -30 -72Q-22 -64 -14 -72Q-6 -64 2 -72Q10 -64 18 -72Q24 ' +
                '-66 30 -70M-30 -88Q-22 -80 -14 -88Q-6 -80 2 -88Q8 -82 14 -86',
              darker(roof, 0.35),
              2.6,
            ),
          },
        ) +
        shape('-60,-16! -66,-30! -56,-28! -52,-40! -44,-28! -36,-30! -38,-14!', '#7cc84a', { shade: 3, line: 2.2 }),
    )
    .part(
      'stalks',
      'eyes',
      cord('M42 -58Q38 -74 34 -82M56 -58Q58 -72 62 -80', skin, 5) +
        shape(oval(33, -86, 10), '#ffffff', { shade: 3, line: 2.6 }) +
        shape(oval(62, -84, 9), '#ffffff', { shade: 3, line: 2.6 }),
    );
  // Added last so that they lie on the white eyeballs. Both sit 2 to the right of the ball's
  // centre, 35 against 33 and 64 against 62, which makes the snail look ahead. Moving an eyeball
  // means moving its entry here as well.
  addEyes(
    rig,
    'eyes',
    gaze(
      'soft',
      [
        [35, -86, 5.4, 6.6],
        [64, -84, 4.8, 6],
      ],
      { iris: '#8a5230', line: 2.6 },
    ),
  );
  // Clips are added after the skeleton and its parts are complete, as their tracks refer to both
  // by name.
  for (const [clip, move] of Object.entries(moves)) rig.clip(clip, ...move);
  return [rig];
}
