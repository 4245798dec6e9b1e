// Frost: splinters, flakes, breath.
import type { Choices } from '../brush/look';
import { chance, fill, halo, oval, shape } from '../brush/paint';
import type { Spell } from './brush';
import { around, both, flake, glint, orbit, polar, ring, shard } from './brush';

const ICE = '#6fcbf8',
  DEEP = '#3f86d8';
/**
 * The dark flake lies under a thinner light one and shows as a rim. Both widths grow with r up to
 * a cap: r 9 gives about 4.3 and 2, while r 58 would give 11.1 and 6.4 and is held at 8 and 4.4.
 */
const snowflake = (r: number) =>
  flake(r, '#2f6fc0', Math.min(8, 3 + r * 0.14)) + flake(r, '#eafaff', Math.min(4.4, 1.2 + r * 0.09));
/** Ice that stands on (0,0). */
const spike = (w: number, h: number, opacity = 1) =>
  shape(`! ${-w * 0.5},3 ${-w * 0.42},${-h * 0.6} ${-w * 0.04},${-h} ${w * 0.46},${-h * 0.66} ` + `${w * 0.5},3`, ICE, {
    line: 2.2,
    shade: 3,
    rim: 2.2,
    inside: fill(
      `! ${-w * 0.5},${-h * 0.6} ${-w * 0.04},${-h} ${w * 0.05},${-h * 0.56} 0,4 ${-w * 0.5},4`,
      '#e8fbff',
      0.85 * opacity,
    ),
  });

/**
 * The spikes used here are drawn from a base near y 0 up to -h, so scaling sy makes them rise out
 * of the ground instead of swelling from their middle.
 */
export const frost: Choices<Spell> = {
  frost_cast(fx) {
    fx.floor().sprite(
      'circle',
      ring(66, ICE, 4) + snowflake(58),
      `r 0:0 24:60 | ${both('0:0.4 5:1.12 18:1 24:1.2')}`,
      '0:0.4 2:1 18:1 24:0',
      { parent: 'floor' },
    );
    // Sorted like the tongues of fire_cast: the spikes with the largest y come last, stand lowest
    // and are kept shorter.
    const crown = Array.from({ length: 8 }, (_, i) => polar(i * 45 + 22, 1)).sort((a, b) => a[1] - b[1]);
    fx.swarm('spike', 8, spike(18, 46), (i) => {
      const [x, y] = crown[i],
        t = (i * 3) % 5,
        high = y > 0 ? 0.7 : 1.15;
      // A spike waits until t, overshoots by 15 percent and settles three frames later. Spike 3
      // has t 4, so its sy keys fall on 0, 4, 8, 11, 19 and 24. The turn of -x * 26 leans it
      // outward on either side.
      return [
        `x 0:${x * 56} 24:${x * 56} | y 0:${-y * 23} 24:${-y * 23} | r 0:${-x * 26} 24:${-x * 26} | ` +
          `sx 0:0.5 ${5 + t}:1 19:1 24:0.4 | sy 0:0 ${t}:0 ${4 + t}:${high * 1.15} ${7 + t}:${high} 19:${high} 24:0`,
      ];
    });
    fx.swarm('glint', 7, glint('#7fd8ff', 12), (i) => [
      `x 0:${(i - 3) * 20} 24:${(i - 3) * 24} | y 0:0 24:${90 + 70 * chance(i)} | ` +
        `r 0:0 24:90 | ${both(`0:0 ${8 + i}:1 24:0`)}`,
    ]).run(24);
  },
  frost_bolt(fx) {
    fx.swarm('breath', 5, fill(oval(0, 0, 26, 5), '#dff6ff', 0.9), (i) => {
      // Five births 2.4 frames apart fill the 12-frame loop evenly; the flakes below do the same
      // with three births 4 apart.
      const born = i * 2.4,
        y = [0, 13, -13, 7, -8][i];
      return [
        `x ${around(12, born, [
          [0, -8],
          [12, -104],
        ])} | y ${around(12, born, [
          [0, y],
          [12, y * 1.2],
        ])} | ` +
          `sx ${around(12, born, [
            [0, 0.4],
            [5, 1.2],
            [12, 0.3],
          ])}`,
        around(12, born, [
          [0, 0],
          [3, 1],
          [12, 0],
        ]),
      ];
    });
    fx.sprite('glow', halo(0, 0, 46), both('~0.08*2'));
    // The two side shards mirror each other with offsets of 12 and -12 in y and 14 and -14 in r.
    // Change these in pairs or the bolt becomes lopsided.
    fx.sprite('side1', shard(46, 7, DEEP), 'x 0:-14 12:-14 | y ~2+12 | r ~3+14').sprite(
      'side2',
      shard(46, 7, DEEP),
      'x 0:-14 12:-14 | y ~2@3+-12 | r ~3@3+-14',
    );
    fx.sprite('lance', shard(92, 14, ICE), 'x ~2*2+-4 | sy ~0.08*2');
    fx.swarm('flake', 3, snowflake(9), (i) => {
      const born = i * 4,
        y = [16, -18, 4][i];
      return [
        `x ${around(12, born, [
          [0, -10],
          [12, -92],
        ])} | y ${around(12, born, [
          [0, y],
          [12, y * 1.4],
        ])} | r >120`,
        around(12, born, [
          [0, 0],
          [3, 1],
          [12, 0],
        ]),
      ];
    }).run(12);
  },
  frost_hit(fx) {
    fx.sprite('flake', snowflake(44), `r 0:-20 15:30 | ${both('0:0.2 3:1.15 9:1 15:1.25')}`, '0:1 8:1 15:0');
    // Rotation and place angle are equal, without the quarter turn of the petals in fire_hit,
    // because a shard is drawn along x. With far 60 a shard pointing right is at x 48 by frame 5
    // and at 60 by frame 15, so most of the way is covered early; the -12 lets it sag at the end.
    fx.swarm('shard', 9, shard(34, 8, ICE), (i) => {
      const [x, y] = polar(i * 40, 1),
        far = 50 + 24 * chance(i);
      return [
        `r 0:${i * 40} 15:${i * 40} | x 0:${x * 10} 5:${x * far * 0.8} 15:${x * far} | ` +
          `y 0:${y * 10} 5:${y * far * 0.8} 15:${y * far - 12} | ${both(`0:0.3 3:${0.8 + chance(i + 4) * 0.5} 15:0`)}`,
      ];
    });
    fx.flash(56, 9).run(15);
  },
  blizzard(fx) {
    fx.floor().sprite('ground', fill(oval(0, 0, 104), '#cdeeff', 0.35) + ring(104, ICE, 4), both('~0.02'), undefined, {
      parent: 'floor',
    });
    fx.sprite('sign', snowflake(80), 'r >60', '0:0.6 20:0.8 40:0.6', { parent: 'floor' });
    // Five births 8 apart cover the 40 frames, so some spikes rise while others sink. The factor
    // 0.4 flattens the circle of radius 78 to 31.2 in depth, to lie on the floor.
    fx.swarm('spike', 5, spike(16, 36), (i) => {
      const [x, y] = polar(i * 72 + 20, 78),
        born = i * 8;
      return [
        `x 0:${x} 40:${x} | y 0:${y * 0.4} 40:${y * 0.4} | sy ` +
          `${around(40, born, [
            [0, 0],
            [4, 1.2],
            [7, 1],
            [28, 1],
            [36, 0],
            [40, 0],
          ])}`,
      ];
    });
    // orbit already gives the motion and fade pair that swarm expects, so it is passed on as it
    // is. The flakes below take the pair apart only to append their spin.
    fx.swarm('wind', 4, fill('M-34 4Q0 -8 34 2Q0 -2 -34 4Z', '#ffffff', 0.95), (i) =>
      orbit(40, i * 10, 96, 34, 30 + i * 12),
    );
    fx.swarm('flake', 9, snowflake(9), (i) => {
      const [motion, fade] = orbit(40, i * 4.5, 60 + 36 * chance(i), 24 + 12 * chance(i), 14 + 84 * chance(i + 7));
      return [`${motion} | r >${i % 2 ? 180 : -180}`, fade];
    }).run(40);
  },
  freeze(fx) {
    fx.floor().sprite(
      'ground',
      fill('0,-62 34,-50 66,-20 58,16 30,54 -8,58 -46,46 -68,8 -48,-36', '#bfeaff', 0.7) + ring(48, ICE, 3),
      both('~0.02'),
      undefined,
      { parent: 'floor' },
    );
    // The columns are x, y, width, height and turn. Rows go from the tall outer ice to the short
    // ice in front, and the sign of the turn leans each piece away from the middle.
    const crust = [
      [-50, 8, 30, 62, 20],
      [50, 8, 30, 56, -20],
      [-34, -10, 28, 46, 12],
      [35, -10, 28, 44, -12],
      [-12, -17, 26, 30, 4],
      [13, -17, 25, 28, -5],
    ];
    // These are separate sprites because a swarm shares one drawing, while here width and height
    // differ. The index keeps the names unique and shifts the sway.
    for (const [i, [x, y, w, h, r]] of crust.entries())
      fx.sprite(
        `ice${i}`,
        spike(w, h),
        `x 0:${x} 48:${x} | y 0:${y} 48:${y} | r 0:${r} 48:${r} | sy ~0.02@${i * 6}`,
        '0:0.92 48:0.92',
      );
    // The last birth is at 38, and its glint lasts 13 frames, past the end at 48; around has to
    // carry it over into the start of the loop.
    fx.swarm('glint', 5, glint('#7fd8ff', 13), (i) => {
      const x = [-48, 44, -14, 24, -30][i],
        y = [44, 30, 8, 14, 20][i],
        born = i * 9.5;
      return [
        `x 0:${x} 48:${x} | y 0:${y} 48:${y} | r >90 | ${both(
          around(48, born, [
            [0, 0],
            [6, 1],
            [13, 0],
            [48, 0],
          ]),
        )}`,
      ];
    }).run(48);
  },
  step_frost(fx) {
    fx.floor().sprite(
      'flake',
      fill(oval(0, 0, 28), '#cdeeff', 0.55) + snowflake(25),
      `r 0:0 36:30 | ${both('0:0.2 4:1.15 7:1 36:1')}`,
      '0:0 2:1 22:1 36:0',
      { parent: 'floor' },
    );
    // The delays grow by 2 per spike: the last one waits until 7, peaks at 10 and settles at 13,
    // well before the shared key at 26.
    fx.swarm('spike', 3, spike(9, 21), (i) => [
      `x 0:${[-17, 15, 2][i]} 36:${[-17, 15, 2][i]} | ` +
        `y 0:${[3, 4, -5][i]} 36:${[3, 4, -5][i]} | r 0:${[16, -18, 0][i]} 36:${[16, -18, 0][i]} | ` +
        `sy 0:0 ${3 + i * 2}:0 ${6 + i * 2}:1.3 ${9 + i * 2}:1 26:1 36:0`,
    ]);
    // The third glint goes out at frame 30. A fourth would end at 36, on top of the closing key.
    fx.swarm('glint', 3, glint('#7fd8ff', 9), (i) => [
      `x 0:${i * 18 - 18} 36:${i * 20 - 20} | y 0:6 36:${24 + i * 7} | r 0:0 36:90 | ` +
        `${both(`0:0 ${9 + i * 6}:1 ${18 + i * 6}:0 36:0`)}`,
    ]).run(36);
  },
};
