// Fire: tongues with a dark rim, embers that fly up.
import type { Choices } from '../brush/look';
import { chance, fill, halo, oval, shape, stroke } from '../brush/paint';
import type { Effect, Spell } from './brush';
import { around, both, flame, polar, puff, ring, star } from './brush';

const BLAZE = ['#f0562a', '#ffb02e', '#fff3b0'],
  EMBER = '#ff9a3c',
  SMOKE = '#8d7a9c';
/**
 * The halo comes first in the string, so the small bright disc is painted over it.
 */
const ember = halo(0, 0, 11, 'fire') + fill(oval(0, 0, 3.4), '#ffd75a');

/** Embers that rise for ever. */
const embers = (fx: Effect, frames: number, count: number, wide: number, high: number) =>
  fx.swarm('ember', count, ember, (i) => {
    // Births step by 7 and wrap at frames. For the 20 frames and 8 embers of burning they are 0,
    // 7, 14, 1, 8, 15, 2 and 9, so no two embers start together. Odd and even embers take opposite
    // sides: with wide 90 and a chance of 0.5, ember 1 starts at x 40.5 and drifts out to 46.5.
    const side = i % 2 ? 1 : -1,
      x = side * wide * (0.35 + chance(i + 3) * 0.2),
      born = (i * 7) % frames,
      to = x + side * 12 * chance(i);
    // The pair is a motion text and a fade text. The fade is 0 at both ends of a life, which hides
    // the jump from the top back to the start; for 20 frames its keys lie at 0, 4, 12 and 20.
    return [
      `x ${around(frames, born, [
        [0, x],
        [frames, to],
      ])} | y ` +
        `${around(frames, born, [
          [0, 8],
          [frames, high * (0.7 + chance(i) * 0.5)],
        ])}`,
      around(frames, born, [
        [0, 0],
        [frames * 0.2, 1],
        [frames * 0.6, 0.9],
        [frames, 0],
      ]),
    ];
  });

/**
 * The keys are the names that effect() looks up after merging this table with the others, so the
 * same name in a table spread later would replace the entry here. Tracks are written as
 * frame:value, and the number given to run is the clip length those frames are counted against;
 * change them together. In drawings y grows downward, in motion tracks it grows upward.
 */
export const fire: Choices<Spell> = {
  fire_cast(fx) {
    fx.floor().sprite(
      'circle',
      ring(62, EMBER, 5) + fill(star(56, 0.5, 8), '#ff7a2a', 0.4),
      `r 0:0 24:80 | ${both('0:0.5 5:1.1 18:1 24:1.25')}`,
      '0:0.4 3:1 17:1 24:0',
      { parent: 'floor' },
    );
    // After the sort, i is a rank and not an angle. The tongues with the largest y come last; they
    // stand lowest, because the track negates y, and they get the short height.
    const tongues = Array.from({ length: 9 }, (_, i) => polar(i * 40 + 10, 1)).sort((a, b) => a[1] - b[1]);
    fx.swarm('tongue', 9, flame(26, 54, BLAZE), (i) => {
      const [x, y] = tongues[i],
        t = (i * 5) % 7,
        high = y > 0 ? 0.62 : 1.15;
      // The second sy key holds a tongue flat until its delay t, which runs from 0 to 6. Tongue 1
      // has t 5, so its sy keys fall on frames 0, 5, 9, 13, 17 and 24. Keep t below 12, or the key
      // at 12 + t reaches the closing one.
      return [
        `x 0:${x * 50} 24:${x * 62} | y 0:${-y * 21} 24:${-y * 26} | r 0:${-x * 8} 12:${-x * 22} 24:${x * 4} | ` +
          `sx 0:0.3 ${5 + t}:1 24:0.2 | sy 0:0 ${t}:0 ${4 + t}:${high} ${8 + t}:${high * 0.8} ${12 + t}:${high} 24:0`,
      ];
    });
    fx.swarm('ember', 8, ember, (i) => {
      const side = i % 2 ? 1 : -1;
      return [
        `x 0:${side * 30} 10:${side * (50 + 8 * chance(i))} 24:${side * (58 + 20 * chance(i + 2))} | ` +
          `y 0:0 24:${90 + 60 * chance(i)}`,
        '0:0 5:1 15:1 24:0',
      ];
    });
    fx.run(24);
  },
  fire_bolt(fx) {
    const tail = flame(34, 84, BLAZE);
    // The lists hold one value per tail, so a higher count would write undefined into the track.
    // The flame is drawn upright, and the 90 lays it back towards negative x, where the sparks fly
    // too.
    fx.swarm('tail', 3, tail, (i) => [
      `r ~${[7, 9, 5][i]}@${i * 4}+90 | x ~2*2+${[-6, -6, 0][i]} | y ~3@${i * 4}+${[12, -12, 0][i]} | ` +
        `sx ~0.1@${i * 3}+${[0.7, 0.7, 1.1][i]} | sy ~0.14@${i * 4}*2+${[0.8, 0.85, 1.1][i]}`,
    ]);
    fx.sprite('glow', halo(0, 0, 52, 'fire'), both('~0.08*2'), undefined, { blend: 'additive' });
    // The layers shrink from 25 to 18 to 11 while their centres move from 0 to 4 to 8, so the hot
    // core sits towards the leading side.
    fx.sprite(
      'ball',
      shape('0,-25 18,-18 25,0 18,18 0,25 -18,18 -25,0 -18,-18', BLAZE[0], { shade: 0, rim: 2.4 }) +
        fill(oval(4, -1, 18), BLAZE[1]) +
        fill(oval(8, -2, 11), BLAZE[2]),
      both('~0.05@2*2'),
    );
    fx.swarm('spark', 5, ember, (i) => {
      // Five births 2.4 frames apart divide the 12 frames evenly, which keeps the stream steady
      // when the clip repeats.
      const born = i * 2.4,
        y = (chance(i) - 0.5) * 40;
      return [
        `x ${around(12, born, [
          [0, -20],
          [12, -110],
        ])} | y ${around(12, born, [
          [0, y],
          [12, y * 1.5],
        ])}`,
        around(12, born, [
          [0, 0],
          [3, 1],
          [12, 0],
        ]),
      ];
    });
    fx.run(12);
  },
  fire_hit(fx) {
    fx.floor().sprite('wave', ring(46, EMBER, 6), both('0:0.3 5:1.2 15:1.6'), '0:1 6:0.8 14:0 15:0', {
      parent: 'floor',
    });
    fx.swarm('smoke', 5, puff(SMOKE, 15), (i) => {
      const [x, y] = polar(i * 72 + 30, 1);
      return [
        `x 0:0 6:${x * 38} 15:${x * 58} | y 0:0 6:${y * 30} 15:${y * 40 + 26} | ${both(`0:0.2 6:${0.8 + chance(i) * 0.5} 15:0`)}`,
      ];
    });
    // The place angle is 90 ahead of the rotation because the flame is drawn upright; with this
    // offset the petals point away from the centre.
    fx.swarm('petal', 8, flame(20, 42, BLAZE), (i) => {
      const [x, y] = polar(i * 45 + 90, 1),
        size = i % 2 ? 0.75 : 1.15;
      return [
        `r 0:${i * 45} 15:${i * 45 + 14} | x 0:${x * 4} 5:${x * 20} 15:${x * 46} | y 0:${y * 4} 5:${y * 20} 15:${y * 46} | ` +
          `sx 0:0.4 4:${size} 15:0 | sy 0:0.2 4:${size * 1.15} 15:0.2`,
      ];
    });
    fx.flash(52, 9, 'fire').run(15);
  },
  // Everything hangs on the impact at frames 17 and 18: the rock lands and fades by 19, while
  // scorch, wave, smoke, blaze and flash are held at zero until 17. Moving the landing means
  // moving all these keys. One floor() call at the start serves the three sprites that name it as
  // parent.
  meteor(fx) {
    const rock = shape('! -26,-6 -20,-26 4,-32 26,-18 30,6 14,26 -12,28 -28,12', '#7a5a78', {
      shade: 8,
      rim: 3,
      inside: stroke('M-18 -12L-4 -2L-8 14M10 -22L6 -6L20 4', '#ffb02e', 4.6),
    });
    fx.floor().sprite(
      'mark',
      ring(74, '#ff5a3c', 5) + fill(oval(0, 0, 70), '#ff5a3c', 0.22),
      both('0:1.5 17:0.9 20:1.1 36:1'),
      '0:0 4:1 18:1 24:0 36:0',
      { parent: 'floor' },
    );
    fx.sprite(
      'scorch',
      fill(
        '! 0,-60 12,-22 52,-34 28,-4 66,14 24,18 30,54 2,26 -26,56 -22,20 -64,22 -28,-2 -50,-34 -12,-22',
        '#5a2f4a',
        0.75,
      ) + fill(oval(0, 0, 20), '#ffb02e', 0.8),
      both('0:0 17:0 20:1.1 36:1'),
      '0:0 17:0 18:1 28:1 36:0',
      { parent: 'floor' },
    );
    fx.sprite('wave', ring(60, EMBER, 5), both('0:0 17:0.3 23:1.1 32:1.4 36:1.4'), '0:0 17:1 22:0.7 32:0 36:0', {
      parent: 'floor',
    });
    fx.swarm('smoke', 8, puff(SMOKE, 20), (i) => {
      const [x, y] = polar(i * 45 + 10, 1);
      return [
        `x 0:0 17:${x * 10} 24:${x * 50} 36:${x * 66} | y 0:0 17:0 24:${8 - y * 16} 36:${20 - y * 20} | ` +
          `${both(`0:0 17:0 22:${0.45 + 0.3 * chance(i)} 34:0 36:0`)}`,
      ];
    });
    fx.swarm('blaze', 7, flame(34, 70, BLAZE), (i) => {
      // Maps the seven flames to -1 through 1, so the 3 belongs to the count. The middle flame
      // reaches height 1.3, the outer ones 0.8, and those lean and travel furthest.
      const x = (i - 3) / 3;
      return [
        `x 0:0 17:${x * 16} 36:${x * 52} | y 0:0 36:4 | r 0:0 17:${-x * 20} 36:${-x * 40} | sx 0:0 17:0.3 21:1 34:0 36:0 | ` +
          `sy 0:0 17:0 21:${1.3 - Math.abs(x) * 0.5} 34:0 36:0`,
      ];
    });
    // The fixed turn of 22 follows the fall: 150 across and 386 down is about 21 degrees from
    // upright, so the tip points back to where the rock came from.
    fx.sprite(
      'trail',
      flame(60, 190, BLAZE),
      'x 0:-150 18:0 36:0 | y 0:390 18:4 36:4 | r 0:22 36:22 | sx ~0.06*6 | ' + 'sy 0:1 15:1 19:0.1 36:0.1',
      '0:0 2:1 17:1 19:0 36:0',
    );
    fx.sprite('rock', rock, 'x 0:-150 18:0 36:0 | y 0:400 18:16 36:16 | r 0:-160 18:0 36:0', '0:0 2:1 18:1 19:0 36:0');
    fx.sprite(
      'flash',
      halo(0, -10, 56, 'fire'),
      both('0:0 17:0.4 20:1.1 30:0.8 36:0.8'),
      '0:0 17:0 18:0.5 21:0.3 24:0 36:0',
      { blend: 'additive' },
    ).run(36);
  },
  burning(fx) {
    fx.floor().sprite('glow', halo(0, 0, 66, 'fire'), both('~0.06*2'), '0:0.6 20:0.6', { parent: 'floor' });
    fx.swarm('tongue', 7, flame(22, 42, BLAZE), (i) => {
      // The angles are ordered by hand from the back tongues to the front one, in mirrored pairs
      // with equal sizes; 90 is the single small tongue in front.
      const [x, y] = polar([200, 340, 160, 20, 130, 50, 90][i], 1),
        size = [0.9, 0.9, 1.15, 1.15, 0.6, 0.6, 0.45][i];
      return [
        `x 0:${x * 42} 20:${x * 42} | y 0:${-y * 15} 20:${-y * 15} | r ~9@${i * 3} | sx ~0.1@${i * 5}*2+${size} | ` +
          `sy ~0.2@${i * 3}*2+${size}`,
      ];
    });
    embers(fx, 20, 8, 90, 120);
    fx.run(20);
  },
  explosion(fx, { color }) {
    fx.floor().sprite('wave', ring(58, EMBER, 5), both('0:0.2 6:1 16:1.4'), '0:1 6:0.7 16:0 24:0', {
      parent: 'floor',
    });
    // The end frame last also shifts the angles and the chance numbers, so smoke (18) and fire
    // (13) don't share places. The angle is in radians here, and Math.abs keeps the puffs at
    // height 8 or more.
    const billow = (name: string, count: number, tint: string, last: number, lift: number, size: number) =>
      fx.swarm(name, count, puff(tint), (i) => {
        const angle = i * 2.4 + last,
          far = 14 + 22 * chance(i + last),
          x = Math.cos(angle) * far,
          y = Math.abs(Math.sin(angle)) * far + 8;
        // The frame in last must lie between 6 and 24 to keep the keys in order. The scale is 0
        // from there on, so x and y need no later keys.
        return [
          `x 0:0 6:${x} ${last}:${x * 1.35} | y 0:8 6:${y} ${last}:${y + lift} | r 0:${i * 45} 24:${i * 45 + 60} | ` +
            both(`0:0.25 6:${size * (0.7 + 0.5 * chance(i + 9))} ${last}:0 24:0`),
        ];
      });
    billow('smoke', 9, SMOKE, 18, 24, 0.65);
    billow('fire', 7, color, 13, 14, 0.65);
    fx.sprite('flash', halo(0, -14, 50, 'fire'), both('0:0.4 3:1.2 12:0.9'), '0:0.55 3:0.45 8:0 24:0', {
      blend: 'additive',
    });
    fx.run(24);
  },
  step_ember(fx) {
    const sole = '-5,-22 6,-23 11,-10 7,4 9,16 2,23 -7,20 -8,6 -12,-8';
    fx.floor().sprite(
      'sole',
      fill(sole, '#5a2f4a', 0.7) +
        `<g transform="scale(.66)">${fill(sole, '#ff7a2a')}</g><g transform="scale(.34)">${fill(sole, '#ffe27a')}</g>`,
      `r 0:-90 36:-90 | ${both('0:0.7 3:1.1 6:1 36:1')}`,
      '0:0 2:1 18:1 36:0',
      { parent: 'floor' },
    );
    // The growth keys land on 4, 6 and 8, just before the fixed key at 10. A fourth tongue would
    // collide with that key and also run off the lists.
    fx.swarm('tongue', 3, flame(14, 26, BLAZE), (i) => [
      `x 0:${[-14, 12, 0][i]} 36:${[-14, 12, 0][i]} | ` +
        `y 0:${[2, 3, -3][i]} 36:${[2, 3, -3][i]} | r ~10@${i * 5}*3 | sx 0:0 ${4 + i * 2}:1 26:0.7 36:0 | ` +
        `sy 0:0 ${4 + i * 2}:1.2 10:0.8 15:1.1 20:0.7 26:0.8 36:0`,
    ]);
    fx.swarm('ember', 3, ember, (i) => [
      `x 0:${i * 12 - 12} 36:${i * 16 - 18} | y 0:0 ${6 + i * 4}:4 36:${40 + i * 9}`,
      `0:0 ${6 + i * 4}:1 30:0.6 36:0`,
    ]).run(36);
  },
};
