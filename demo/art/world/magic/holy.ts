// Holy: sun gold, feathers, wings.
import type { Choices } from '../brush/look';
import { chance, fill, halo, oval, shape, stroke } from '../brush/paint';
import type { Effect, Spell } from './brush';
import { around, both, column, feather, medal, orbit, polar, ring, star, wing } from './brush';

const SUN = '#ffc93f',
  LEAF = '#3fcf7a';
/**
 * Built once and used for both wings, in holy_cast as well as in revive.
 */
const pinion = wing(84);
/**
 * Adds a mirrored pair of wings. The left one flips the drawing and multiplies x and the angles by
 * -1, so the key [9, 8] becomes 9:8 on one side and 9:-8 on the other. At least two keys are
 * required, since the frame of the second is also when the wings reach full size, and the last key
 * should fall on frames.
 */
const spread = (
  fx: Effect,
  frames: number,
  keys: readonly (readonly [frame: number, angle: number])[],
  fadeKeys: string,
  y: number,
) =>
  [1, -1].forEach((side) =>
    fx.sprite(
      side > 0 ? 'wing1' : 'wing2',
      side > 0 ? pinion : `<g transform="scale(-1 1)">${pinion}</g>`,
      `x 0:${side * 24} ${frames}:${side * 24} | y 0:${y} ${frames}:${y + 6} | r ${keys.map(([t, r]) => `${t}:${r * side}`).join(' ')} | ` +
        `${both(`0:0.3 ${keys[1][0]}:1 ${frames}:1`)}`,
      fadeKeys,
    ),
  );
/**
 * The arms are 0.32 of r to either side of the axis, so a cross of 12 has arms 7.68 wide.
 */
const cross = (r: number) =>
  shape(
    `! ${-r * 0.32},${-r} ${r * 0.32},${-r} ${r * 0.32},${-r * 0.32} ${r},${-r * 0.32} ${r},${r * 0.32} ` +
      `${r * 0.32},${r * 0.32} ${r * 0.32},${r} ${-r * 0.32},${r} ${-r * 0.32},${r * 0.32} ${-r},${r * 0.32} ${-r},${-r * 0.32} ` +
      `${-r * 0.32},${-r * 0.32}`,
    LEAF,
    { line: 2.2, shade: 2, rim: 2.2 },
  );

/**
 * The entries build their parts first and call run at the end with the clip length, as in the
 * other tables; a keyed track has to close on that frame.
 */
export const holy: Choices<Spell> = {
  holy_cast(fx) {
    fx.floor().sprite(
      'sun',
      ring(54, SUN, 5) + fill(star(76, 0.74, 12), SUN, 0.6) + fill(oval(0, 0, 40), '#fff6c8', 0.6),
      `r 0:0 27:50 | ${both('0:0.1 8:1.1 27:1.05')}`,
      '0:0 4:1 20:1 27:0',
      { parent: 'floor' },
    );
    spread(
      fx,
      27,
      [
        [0, -60],
        [9, 8],
        [14, -6],
        [19, 6],
        [27, 20],
      ],
      '0:0 4:1 20:1 27:0',
      78,
    );
    // Subtracting 2.5 centres six feathers: they start from -75 to 75 and spread to between -90
    // and 90. The fade-in peaks at frames 7 to 12, safely ahead of the key at 21.
    fx.swarm('feather', 6, feather(20), (i) => [
      `x 0:${(i - 2.5) * 30} 27:${(i - 2.5) * 36} | y 0:130 27:${34 + 30 * chance(i)} | r 0:-30 9:30 18:-26 27:20`,
      `0:0 ${7 + i}:1 21:1 27:0`,
    ]).run(27);
  },
  holy_bolt(fx) {
    fx.swarm('trail', 5, medal(10, SUN, 4), (i) => {
      const born = i * 2.4,
        y = [0, 12, -12, 6, -7][i];
      // Scale falls from 1.2 to 0.2 while the star moves back from -14 to -112, so the trail
      // tapers away from the bolt.
      return [
        `x ${around(12, born, [
          [0, -14],
          [12, -112],
        ])} | y ${around(12, born, [
          [0, y],
          [12, y * 1.3],
        ])} | r >90 | ` +
          `${both(
            around(12, born, [
              [0, 1.2],
              [12, 0.2],
            ]),
          )}`,
        around(12, born, [
          [0, 0],
          [2, 1],
          [10, 0.8],
          [12, 0],
        ]),
      ];
    });
    fx.sprite('glow', halo(0, 0, 50), both('~0.08*2'));
    fx.sprite(
      'halo',
      stroke(oval(0, 0, 13, 31), '#a8602c', 8) + stroke(oval(0, 0, 13, 31), SUN, 4.4),
      'x 0:-6 12:-6 | r ~4 | sx ~0.08*2',
    );
    fx.sprite('star', medal(32, '#ffe27a', 4) + fill(star(18, 0.42), '#ffffff'), `r >90 | ${both('~0.06*2')}`).run(12);
  },
  holy_hit(fx) {
    fx.floor().sprite('ring', ring(44, SUN, 5), both('0:0.3 5:1.2 18:1.6'), '0:1 7:0.8 17:0 18:0', { parent: 'floor' });
    // The ray vanishes by narrowing: sx goes to 0 while sy still grows a little.
    fx.sprite(
      'ray',
      fill('0,-112! 9,0 0,60! -9,0', SUN) + fill('0,-84! 4,0 0,42! -4,0', '#ffffff'),
      'sx 0:0.2 3:1.5 18:0 | sy 0:0.3 4:1.1 18:1.2',
      '0:1 10:1 18:0',
    );
    fx.sprite(
      'star',
      medal(50, '#ffe27a', 4) + fill(star(30, 0.4), '#ffffff'),
      `r 0:45 18:64 | ${both('0:0.2 3:1.15 7:0.9 18:0')}`,
    );
    // Seven steps of 51 make 357 degrees, close to a full circle. The -22 pulls the feathers down
    // at the end: one with y 0.5 is at 20 by frame 6 and back at 0 by frame 18.
    fx.swarm('feather', 7, feather(19), (i) => {
      const [x, y] = polar(i * 51 + 20, 1);
      return [
        `x 0:0 6:${x * 44} 18:${x * 62} | y 0:0 6:${y * 40} 18:${y * 44 - 22} | r 0:${i * 50} 18:${i * 50 + 120} | ` +
          `${both('0:0.3 4:1 18:0.6')}`,
        '0:1 11:1 18:0',
      ];
    });
    fx.flash(56, 10).run(18);
  },
  heal(fx) {
    fx.floor().sprite(
      'circle',
      ring(56, LEAF, 5) + fill(star(50, 0.4, 6), '#b8ffc8', 0.55),
      `r 0:0 36:60 | ${both('0:0.2 7:1.1 28:1 36:1.2')}`,
      '0:0 4:1 27:1 36:0',
      { parent: 'floor' },
    );
    const leaf = shape('0,-11! 7,-2 0,11! -7,-2', '#7ee08a', {
      line: 2,
      shade: 2,
      inside: stroke('M0 -8V8', '#2f9a5a', 1.8),
    });
    fx.swarm('leaf', 8, leaf, (i) => {
      // The sway moves between an inner and an outer line on one side. With a chance of 0, leaf 0
      // has x -50, -66, -50, -66 and -50, so it swings without crossing the middle.
      const side = i % 2 ? 1 : -1,
        sway = [0, 9, 18, 27, 36].map((t, j) => `${t}:${side * (50 + (j % 2 ? 16 : 0) + 8 * chance(i + j))}`).join(' ');
      return [
        `x ${sway} | y 0:${polar(i * 45, 14)[1]} 36:${90 + 70 * chance(i)} | r 0:0 36:${side * 260}`,
        '0:0 6:1 26:1 36:0',
      ];
    });
    fx.swarm('cross', 5, cross(12), (i) => {
      const x = [-54, 52, -62, 60, -50][i],
        t = i * 3.4;
      // A cross stays at zero until its start t, which is 3.4 frames later for each one. The last
      // starts at 13.6, peaks at 18.6 and holds its fade until 28.6; the cap at 30 keeps that key
      // ahead of the closing 36 if crosses are added.
      return [
        `x 0:${x} 36:${x} | y 0:20 ${t}:24 36:${112 + 20 * (i % 3)} | ${both(`0:0 ${t}:0 ${t + 5}:1.2 ${t + 9}:0.95 36:0.7`)}`,
        `0:0 ${t}:0 ${t + 3}:1 ${Math.min(t + 15, 30)}:1 36:0`,
      ];
    }).run(36);
  },
  shield(fx) {
    fx.floor().sprite('circle', ring(64, SUN, 4), 'r >60', undefined, { parent: 'floor' });
    // Only the starting point depends on the cell, 13 above its centre; the rest of the path is
    // relative. The cell at -52, -112 begins at -52, -125 and is 22 wide and 26 high.
    const cells = [
      [-52, -112],
      [-60, -84],
      [-50, -56],
      [52, -112],
      [60, -84],
      [50, -56],
      [-34, -136],
      [34, -136],
    ]
      .map(([x, y]) => stroke(`M${x} ${y - 13}l11 6.5v13l-11 6.5l-11 -6.5v-13Z`, '#fff0b0', 2.4, 0.75))
      .join('');
    const bubble = oval(0, -80, 76, 92);
    // The first and last fade keys are both 0.95, so the pulse closes without a jump.
    fx.sprite(
      'dome',
      fill(bubble, '#ffe9a0', 0.12) +
        cells +
        stroke(bubble, '#b8702e', 6, 0.45) +
        stroke(bubble, SUN, 3.2) +
        stroke('M-58 -122Q-46 -148 -22 -158', '#ffffff', 5, 0.95),
      'sx ~0.015*2 | sy ~0.015@8*2',
      '0:0.95 30:0.75 60:0.95',
    );
    const plate = shape('0,-20! 10,-15 18,-15! 18,2 12,13 0,21! -12,13 -18,2 -18,-15! -10,-15', SUN, {
      shade: 4,
      rim: 2.6,
      inside: fill('0,-12! 6,-9 11,-9! 10,2 0,13! -10,2 -11,-9! -6,-9', '#fff6c8'),
    });
    // Orbit and sx shift both come from i * 20, a third of the 60 frames, which keeps the change
    // in width in step with the position. The 15 between them is a quarter of the loop.
    fx.swarm('plate', 3, plate, (i) => {
      const [motion, fade] = orbit(60, i * 20, 78, 14, 56);
      return [`${motion} | sx ~0.22@${i * 20 - 15}+0.78`, fade];
    }).run(60);
  },
  revive(fx) {
    fx.floor().sprite(
      'circle',
      ring(70, SUN, 5) + ring(50, '#ffe27a', 2.5) + fill(star(48, 0.42, 8), SUN, 0.6),
      `r 0:0 54:120 | ${both('0:0.1 9:1.1 44:1 54:1.3')}`,
      '0:0 5:1 43:1 54:0',
      { parent: 'floor' },
    );
    fx.sprite(
      'pillar',
      column('dawn', '#ffe27a', 50, 260),
      'sx 0:0.1 10:1 40:0.9 54:0 | sy 0:0.3 10:1 54:1.05',
      '0:0 7:0.75 40:0.6 54:0',
    );
    // The wings stay hidden until 14 and reach full size at 20, still folded at -64. They open by
    // frame 28, and the smaller swings after that settle the beat before the last lift to 30.
    spread(
      fx,
      54,
      [
        [0, -70],
        [20, -64],
        [28, 14],
        [33, -8],
        [38, 12],
        [43, -6],
        [54, 30],
      ],
      '0:0 14:0 19:1 44:1 54:0',
      76,
    );
    const crown =
      stroke(oval(0, 0, 27, 9), '#a8602c', 10) +
      stroke(oval(0, 0, 27, 9), SUN, 5.6) +
      stroke('M-20 -5Q0 -11 20 -5', '#fffbe0', 2.4);
    fx.sprite(
      'crown',
      crown,
      `y 0:300 22:178 27:186 32:182 54:190 | ${both('0:0.7 22:1.1 30:1 54:1')}`,
      '0:0 6:1 45:1 54:0',
    );
    // Each feather hangs near the top until frame 10 + i and then drops to between its own end
    // height and the floor; subtracting 3 centres the seven.
    fx.swarm('feather', 7, feather(20), (i) => [
      `x 0:${(i - 3) * 26} 54:${(i - 3) * 32} | ` +
        `y 0:240 ${10 + i}:220 54:${20 + 40 * chance(i)} | r 0:-30 14:30 28:-26 42:28 54:0`,
      `0:0 ${10 + i * 2}:1 44:1 54:0`,
    ]).run(54);
  },
  step_star(fx) {
    fx.floor().sprite(
      'print',
      medal(25, SUN),
      `r 0:-20 36:20 | ${both('0:0.2 4:1.25 8:0.95 11:1 36:1')}`,
      '0:0 2:1 23:1 36:0',
      { parent: 'floor' },
    );
    // The small stars jump out until frame 9, land at 20, bounce to 12 at 24 and land again at 29.
    // Star 3 goes through heights 4, 34, 6, 12, 6 and 6. The lists hold four values, matching the
    // count.
    fx.swarm('star', 4, medal(8, '#ffe27a'), (i) => [
      `x 0:0 9:${[-20, 22, -8, 12][i]} 36:${[-27, 30, -10, 15][i]} | ` +
        `y 0:4 9:${[20, 17, 31, 34][i]} 20:6 24:12 29:6 36:6 | r 0:0 36:${i % 2 ? 200 : -200} | ${both('0:0.3 6:1 28:0.9 36:0')}`,
    ]).run(36);
  },
};
