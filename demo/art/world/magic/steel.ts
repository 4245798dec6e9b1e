// Steel and muscle: dust, splinters, bold stars as in a comic.
import type { Choices } from '../brush/look';
import { chance, cord, darker, fill, halo, INK, oval, shape, stroke } from '../brush/paint';
import type { Spell } from './brush';
import { around, both, glint, medal, orbit, polar, puff, ring, shard, star, wing } from './brush';

/**
 * Paints the pictures of fighting spells and sets them in motion. An entry of `steel` gets an
 * `fx`, hangs sprites and swarms on it and ends with `run`, whose number is also the last time in
 * its keyed tracks, so both must change together. A swarm's callback turns the index into a motion
 * track and, where needed, a fade track, written as time:value pairs. Drawn points count y
 * downward but tracks count it upward: a drop in `bleeding` falls from y 66 to 0, while its own
 * tip lies at negative y.
 */
const DUST = '#efe0c0',
  RAGE = '#ff5a3c',
  BLOOD = '#d8344e',
  GOLD = '#ffc93f',
  WIND = '#8fe8d8';
/** A clod of earth that the blow has torn out: a lit top on a dark side. */
const clod =
  shape('! -22,2 -15,-13 4,-18 21,-9 23,3 8,15 -12,14', '#8d6f72', { line: 2.4, shade: 4, rim: 0 }) +
  fill('! -20,1 -14,-11 4,-16 19,-8 20,1 4,5 -8,2', '#d2b58e') +
  fill('! -14,-11 4,-16 12,-12 -4,-7', '#ead2a8');
/**
 * Seven cracks about a seventh of a turn apart. The remainders of `i` by 3 and by 2 vary the
 * outline, so it repeats after six: crack 2 gets a 12 and b 0 and reaches x 97.2, crack 0 ends at
 * 78.
 */
const cracks = [0, 52, 104, 151, 205, 258, 309]
  .map((angle, i) => {
    const a = (i % 3) * 6,
      b = (i % 2) * 8,
      points = `! 0,-5 ${30 + a},-9 ${46 + b},2 ${78 + a * 1.6},-3 ${48 + b},9 ${28 + a},6 2,6 0,6`;
    return `<g transform="rotate(${angle})">${fill(points, '#5a3a4c')}</g>`;
  })
  .join('');
/**
 * The outline grows with `r`, the line and shade do not. For 7 the tip lies at -11.9 and the
 * bottom at 7, so the origin sits low in the belly of the drop.
 */
const drop = (r: number) =>
  shape(
    `0,${-r * 1.7}! ${r * 0.9},${-r * 0.1} ${r * 0.6},${r * 0.8} 0,${r} ${-r * 0.6},${r * 0.8} ` +
      `${-r * 0.9},${-r * 0.1}`,
    BLOOD,
    { line: 2, shade: 2, rim: 0 },
  ) + fill(oval(-r * 0.3, r * 0.1, r * 0.22, r * 0.34), '#ffffff');

export const steel: Choices<Spell> = {
  steel_cast(fx) {
    // `floor` is called before the first piece that names it as parent. The cracks stay at size 0
    // and unseen until 1, then open while the ring runs outward.
    fx.floor().sprite('cracks', cracks, both('0:0 1:0 5:0.9 24:0.95'), '0:0 1:0 2:1 17:1 24:0', { parent: 'floor' });
    fx.sprite('wave', ring(52, '#fff0c8', 6), both('0:0.2 1:0.3 10:1.6 24:1.9'), '0:0 1:1 6:0.8 14:0 24:0', {
      parent: 'floor',
    });
    const fury = shape('! 0,0 -9,-20 -2,-22 -10,-46 3,-40 8,-64 12,-30 4,-28 11,-6', RAGE, {
      line: 2.2,
      shade: 0,
      rim: 2.4,
      inside: fill('! 2,-4 -3,-20 4,-24 0,-38 7,-46 8,-30 2,-28 6,-6', '#ffd45e'),
    });
    fx.swarm('fury', 6, fury, (i) => {
      // One place per flame, so the list must be as long as the swarm's count; a missing entry
      // would put NaN into the tracks. `t` staggers the flare: 5, 6, 7, 8, 5, 6. It has to stay
      // above 4 and below 17, or `t - 4` and `t + 7` would run into the keys at 0 and 24.
      const x = [-60, -42, -24, 26, 44, 62][i],
        t = 5 + ((i * 5) % 4);
      // Flames lean outward with their distance: at x -60 the turn goes from 24 to 30, at 62 from
      // -24.8 to -31.
      return [
        `x 0:${x * 0.7} 24:${x * 1.12} | y 0:${-14 + Math.abs(x) * 0.2} 24:${Math.abs(x) * 0.2} | ` +
          `r 0:${-x * 0.4} 24:${-x * 0.5} | sx 0:0 ${t - 4}:0 ${t}:1 24:0.5 | ` +
          `sy 0:0 ${t - 4}:0 ${t - 1}:1.3 ${t + 3}:0.9 ${t + 7}:1.2 24:0`,
      ];
    });
    fx.swarm('dust', 6, puff(DUST, 20), (i) => {
      const x = [-30, 32, -58, 60, -14, 18][i],
        size = 0.5 + 0.4 * chance(i);
      // The first four puffs rise from 0 to 26; the last two, nearer the middle, start 14 lower
      // and rise by 10.
      return [
        `x 0:${x * 0.6} 24:${x * 1.7} | y 0:${i < 4 ? 0 : -14} 24:${i < 4 ? 26 : -4} | ${both(`0:0 1:0.1 8:${size} 24:0`)}`,
        '0:1 12:0.9 24:0',
      ];
    }).run(24);
  },
  steel_bolt(fx) {
    const arrow =
      cord('M-46 0H22', '#c08a54', 4) +
      shape('! 16,-9 44,0 16,9 21,0', '#dfe6f4', { line: 2.4, shade: 2, rim: 2 }) +
      shape('! -56,-10 -38,-10 -28,0 -46,0', RAGE, { line: 2.2, shade: 2 }) +
      shape('! -56,10 -38,10 -28,0 -46,0', darker(RAGE, 0.2), { line: 2.2, shade: 2 });
    fx.swarm(
      'wind',
      4,
      fill('-50,0! 0,-6 46,0! 0,6', '#7a9ab8', 0.6) + fill('-44,0! 0,-3.4 40,0! 0,3.4', '#ffffff'),
      (i) => {
        // Four streaks share the loop of 12, so they start 3 apart.
        const born = i * 3,
          y = [13, -14, 7, -6][i];
        // x leaps from -120 back to 0 when a streak starts over; the fade is 0 at both ends of its
        // life and hides the leap.
        return [
          `x ${around(12, born, [
            [0, 0],
            [12, -120],
          ])} | y 0:${y} 12:${y} | sx ${around(12, born, [
            [0, 0.4],
            [5, 1.1],
            [12, 0.3],
          ])}`,
          around(12, born, [
            [0, 0],
            [3, 1],
            [12, 0],
          ]),
        ];
      },
    );
    fx.sprite(
      'ring',
      stroke(oval(0, 0, 7, 19), '#7a9ab8', 6, 0.6) + stroke(oval(0, 0, 7, 19), '#ffffff', 3.4),
      'x 0:14 12:-56 | sy 0:0.5 12:1.3 | sx 0:0.6 12:1.2',
      '0:0 2:1 12:0',
    );
    fx.sprite('arrow', arrow, `r ~2*2 | y ~1*2 | ${both('0:1.25 12:1.25')}`).run(12);
  },
  lead_bolt(fx) {
    // a ball of lead, too fast for the eye: what is seen is its glowing track
    fx.sprite(
      'track',
      fill('-96,0! -30,-8 4,-10 4,10 -30,8', '#e8742a', 0.75) + fill('-78,0! -26,-4.6 2,-6 2,6 -26,4.6', '#fff0a0'),
      'sx ~0.14*3+1 | sy ~0.12@2*3+1',
    );
    fx.swarm('smoke', 3, puff('#f4ece0', 9), (i) => {
      // Three puffs, a third of the loop apart. A puff starts at x -34 with a fade of 0.8 already,
      // within the length of the track, which reaches back to -96, and has faded out by -112,
      // before it starts over.
      const born = i * 4;
      return [
        `x ${around(12, born, [
          [0, -34],
          [12, -112],
        ])} | y ${around(12, born, [
          [0, 0],
          [12, [9, -7, 3][i]],
        ])} | ${both(
          around(12, born, [
            [0, 0.4],
            [12, 1],
          ]),
        )}`,
        around(12, born, [
          [0, 0.8],
          [12, 0],
        ]),
      ];
    });
    fx.sprite(
      'ball',
      shape(oval(0, 0, 10), '#66708f', { shade: 4, rim: 3 }) + fill(oval(3, -4, 3), '#ffffff'),
      both('0:1 12:1'),
    );
    fx.run(12);
  },
  star_bolt(fx) {
    const wake =
      fill('-70,0! -20,-16 4,-20 4,20 -20,16', '#7a9ab8', 0.35) + fill('-58,0! -16,-6 2,-8 2,8 -16,6', '#ffffff', 0.8);
    fx.sprite('wake', wake, 'sx ~0.12*3+1');
    // Four tips at 26 with waists at 6,6 between them. The outline looks the same after a quarter
    // turn, so a turn of -180 ends on the outline it began with and the loop closes.
    const points = '0,-26! 6,-6! 26,0! 6,6! 0,26! -6,6! -26,0! -6,-6!';
    fx.sprite(
      'star',
      shape(points, '#dfe8f6', { line: 2.4, shade: 3, rim: 2.4 }) + fill(oval(0, 0, 4.4), INK),
      'r >-180',
    );
    fx.run(8);
  },
  blade_bolt(fx) {
    const wake =
      fill('-104,0! -30,-13 30,-9 30,9 -30,13', '#4fb8d8', 0.5) +
      fill('-86,0! -20,-5 30,-4 30,4 -20,5', '#ffffff', 0.9);
    fx.sprite('wake', wake, 'sx ~0.12*3+1 | sy ~0.14@2*3+1');
    const blade =
      shape('! -16,-7 28,-7 50,0 28,7 -16,7', '#d8fbf4', { line: 2.4, shade: 3, rim: 2 }) +
      shape('! -22,-15 -14,-12 -14,12 -22,15 -19,0', GOLD, { line: 2.2, shade: 2 }) +
      shape('! -38,-4 -20,-4 -20,4 -38,4', '#2f5a6a', { line: 2.2, shade: 1 });
    fx.sprite('blade', blade, 'r ~2*2 | y ~1.4*2');
    fx.run(12);
  },
  steel_hit(fx) {
    // The largest of three nested stars, at 54, 43 and 27; they form one picture, so they swing
    // and swell together.
    const burst = star(54, 0.6, 9);
    fx.sprite(
      'burst',
      shape(burst, RAGE, { line: 3, shade: 0, rim: 0 }) +
        fill(star(43, 0.6, 9), GOLD) +
        fill(star(27, 0.62, 9), '#ffffff'),
      `r 0:-14 12:8 | ${both('0:0.2 2:1.12 5:0.95 8:1 12:0')}`,
    );
    fx.swarm('star', 4, medal(12, GOLD), (i) => {
      // `polar` with length 1 gives a bare direction, which the tracks multiply by a distance. The
      // 12 added at time 6 and the 4 taken off at 12 bend the flight into an arc.
      const [x, y] = polar([28, 150, 75, 208][i], 1);
      return [
        `x 0:${x * 20} 12:${x * 92} | y 0:${y * 20} 6:${y * 60 + 12} 12:${y * 78 - 4} | r 0:0 12:160 | ` +
          `${both('0:0.3 4:1.1 12:0.4')}`,
        '0:1 8:1 12:0',
      ];
    });
    fx.swarm('chip', 6, shard(20, 4, '#ffffff'), (i) => {
      const [x, y] = polar(i * 60 + 8, 1);
      // The turn equals the angle of flight, so a chip lies along its path.
      return [
        `r 0:${i * 60 + 8} 12:${i * 60 + 8} | x 0:${x * 30} 12:${x * 84} | y 0:${y * 30} 12:${y * 84} | ` +
          `${both('0:0.4 4:1.2 12:0')}`,
      ];
    }).run(12);
  },
  quake(fx) {
    // Same drawing as in `steel_cast`, enlarged inside the picture, so the size track can still
    // settle at 1.
    fx.floor().sprite(
      'cracks',
      `<g transform="scale(1.35)">${cracks}</g>`,
      both('0:0.1 4:1.05 30:1'),
      '0:0 1:1 20:1 30:0',
      { parent: 'floor' },
    );
    fx.sprite('wave', ring(70, '#fff0c8', 8), both('0:0.2 7:1.2 16:1.9 30:2'), '0:1 8:0.9 17:0 30:0', {
      parent: 'floor',
    });
    fx.swarm('dust', 6, puff(DUST, 26), (i) => {
      const [x, y] = polar(i * 60 + 30, 1);
      // x spreads to 124 but y to 44, which flattens the circle like ground seen at a slant; the
      // added 20 lets the dust rise. The fade reaches 0 at 24, before the size does at 28.
      return [
        `x 0:${x * 40} 30:${x * 124} | y 0:${-y * 12} 30:${20 - y * 44} | ${both(`0:0.1 7:${0.5 + 0.4 * chance(i)} 28:0 30:0`)}`,
        '0:1 12:0.9 24:0 30:0',
      ];
    });
    fx.swarm('clod', 7, clod, (i) => {
      // Seven clods 51 degrees apart, with a `t` of 0, 1 or 2 so that they do not all land
      // together. The first flies at 12 degrees: x goes from 45 to 94, it lands at 14 with y -7,
      // hops about 8 above the ground at 18 and is down from 21, still sliding outward.
      const [x, y] = polar(i * 51 + 12, 1),
        t = i % 3;
      return [
        `x 0:${x * 46} 30:${x * 96} | y 0:${-y * 18} ${6 + t}:${34 + 22 * chance(i) - y * 26} ${14 + t}:${-y * 34} ` +
          `${18 + t}:${8 - y * 35} ${21 + t}:${-y * 36} 30:${-y * 36} | r 0:0 ${14 + t}:${x * -34} 30:${x * -22} | ` +
          `${both(`0:0.2 4:${0.7 + chance(i) * 0.6} 24:${0.7 + chance(i) * 0.4} 30:0`)}`,
      ];
    }).run(30);
  },
  stun(fx) {
    // stands on the crown of the head
    fx.sprite(
      'trail',
      stroke('M-42 0A42 12 0 0 0 42 0', '#b8702e', 6, 0.45) + stroke('M-42 0A42 12 0 0 0 42 0', '#ffe27a', 3),
      'y 0:14 36:14 | r ~4',
    );
    fx.swarm('star', 4, medal(14, GOLD), (i) => {
      // The medals follow a quarter of the loop of 36 apart. `orbit` hands back both tracks, and
      // its fade must go into the second place of the result.
      const [motion, fade] = orbit(36, i * 9, 44, 12, 16);
      return [`${motion} | r >72 | ${both(`~0.18@${i * 9 - 9}+0.9`)}`, fade];
    });
    fx.sprite(
      'swirl',
      stroke('M-8 0A8 5 0 1 1 0 6A12 8 0 0 1 -13 -2', INK, 5) +
        stroke('M-8 0A8 5 0 1 1 0 6A12 8 0 0 1 -13 -2', '#ffffff', 2.6),
      'y ~3+34 | r ~14',
    ).run(36);
  },
  bleeding(fx) {
    const splat =
      fill('0,-12 12,-8 22,2 12,12 -4,10 -18,13 -22,0 -12,-8', BLOOD) +
      fill(oval(24, -9, 4), BLOOD) +
      fill(oval(-8, -3, 6, 3), '#ff8a9a', 0.7);
    fx.floor().swarm(
      'splat',
      5,
      splat,
      (i) => {
        // The splats stay put, so place and turn have equal keys at both ends; just the size
        // pulses, shifted by 6 from one to the next.
        const [x, y] = polar(i * 72 + 16, 52 + 8 * chance(i));
        return [
          `x 0:${x} 30:${x} | y 0:${y} 30:${y} | r 0:${i * 80} 30:${i * 80} | ${both(`~0.06@${i * 6}+${0.8 + 0.5 * chance(i + 2)}`)}`,
          '0:0.85 30:0.85',
        ];
      },
      { parent: 'floor' },
    );
    fx.swarm('drop', 5, drop(7), (i) => {
      const x = [-26, 24, -8, 34, -38][i],
        born = i * 6,
        size = 0.8 + 0.35 * chance(i);
      // Five drops live 30 each, 6 apart. Until 6 a drop swells near y 66, until 18 it falls, at
      // 19 it is squashed to 1.8 times its width and 0.3 of its height, by 27 it has faded. It is
      // tiny at birth and unseen from 27 to 30, so the leap back up does not show.
      return [
        `x ${around(30, born, [
          [0, x],
          [30, x * 1.3],
        ])} | y ${around(30, born, [
          [0, 66],
          [6, 64],
          [12, 48],
          [18, 6],
          [30, 0],
        ])} ` +
          `| sx ${around(30, born, [
            [0, 0.1],
            [6, size],
            [17, size],
            [19, size * 1.8],
            [30, size * 1.9],
          ])} | ` +
          `sy ${around(30, born, [
            [0, 0.1],
            [6, size],
            [17, size * 1.2],
            [19, size * 0.3],
            [30, size * 0.2],
          ])}`,
        around(30, born, [
          [0, 1],
          [19, 1],
          [27, 0],
          [30, 0],
        ]),
      ];
    });
    // Sits at y 72, just above where the drops swell. The fade returns to 0.9, so the loop closes
    // without a jump.
    fx.sprite(
      'cut',
      fill('-17,-6! 0,-3 17,7! -2,4', BLOOD) + fill('-15,5! 0,4 14,-6! 0,-1', BLOOD),
      `y 0:72 30:72 | x 0:-4 30:-4 | ${both('~0.1*2')}`,
      '0:0.9 15:0.6 30:0.9',
    ).run(30);
  },
  haste(fx) {
    const foot = wing(38, WIND);
    // Three arcs a third of a turn apart. They turn by 120 in one run, so an arc ends where its
    // neighbour began and the loop closes.
    fx.floor().swarm(
      'gust',
      3,
      stroke('M-62 0A62 62 0 0 1 -8 -61', '#2f9a98', 10, 0.6) +
        stroke('M-62 0A62 62 0 0 1 -8 -61', WIND, 6.4) +
        stroke('M-58 -20A62 62 0 0 1 -24 -57', '#ffffff', 2.6),
      (i) => [`r >120+${i * 120}`],
      { parent: 'floor' },
    );
    // The left wing is mirrored in its picture and the turn changes sign with `side`, so both beat
    // alike, twice in 24, with the strokes at their peak at 5 and 17.
    for (const side of [-1, 1])
      fx.sprite(
        side > 0 ? 'wing1' : 'wing2',
        side > 0 ? foot : `<g transform="scale(-1 1)">${foot}</g>`,
        `x 0:${side * 27} 24:${side * 27} | y ~2*2+13 | r 0:${-16 * side} 5:${26 * side} 12:${-16 * side} 17:${26 * side} 24:${-16 * side}`,
      );
    fx.swarm('wind', 5, fill('-3,-26! 0,0 -2,30! 3,0', '#ffffff') + fill('-1,-20! 2,0 0,24! 4,0', WIND), (i) => {
      // Five streaks need starts 24 / 5 = 4.8 apart to spread evenly over the loop.
      const x = [-56, 52, -38, 62, 40][i],
        born = i * 4.8;
      return [
        `x 0:${x} 24:${x} | y ${around(24, born, [
          [0, 10],
          [24, 128],
        ])} | sy ${around(24, born, [
          [0, 0.3],
          [10, 1],
          [24, 0.2],
        ])}`,
        around(24, born, [
          [0, 0],
          [6, 1],
          [18, 0.8],
          [24, 0],
        ]),
      ];
    }).run(24);
  },
  slash(fx, { color }) {
    // A crescent: out along nearly a half circle of radius 76, back along a flatter arc through
    // the same two ends. Those lie about 151.9 apart, so `inner` must stay above 76. A larger
    // `inner` gives a thicker blade: about 40 in the middle for 104 and 25 for 84, which keeps the
    // white edge thinner than the glow.
    const arc = (inner: number) => `M49 58A76 76 0 0 0 -49 -58A${inner} ${inner} 0 0 1 49 58Z`;
    fx.sprite(
      'glow',
      stroke(arc(104), darker(color, 0.5), 4, 0.6) + fill(arc(104), color, 0.9),
      `r 0:70 5:-14 12:-30 | ${both('0:0.8 5:1.12 12:1.18')}`,
      '0:0 2:1 6:0.8 12:0',
    );
    fx.sprite(
      'edge',
      fill(arc(84), '#ffffff'),
      `r 0:80 4:-10 12:-22 | ${both('0:0.8 4:1.08 12:1.1')}`,
      '0:0 1:1 5:1 10:0 12:0',
    );
    fx.swarm('spark', 5, glint(color, 11), (i) => {
      // The sparks sit at 60, 32, 4, -24 and -52 degrees, and later ones peak sooner: the first at
      // 5, the last at 2.6.
      const [x, y] = polar(60 - i * 28, 1);
      return [`x 0:${x * 66} 12:${x * 96} | y 0:${y * 66} 12:${y * 96 - 6} | ${both(`0:0 ${5 - i * 0.6}:1.2 12:0`)}`];
    }).run(12);
  },
  hit(fx, { color }) {
    fx.sprite('flash', halo(0, 0, 46), both('0:0.4 2:1.2 8:0.6'), '0:1 3:0.9 8:0 12:0', { blend: 'additive' });
    fx.sprite('ring', ring(30, color, 4), both('0:0.3 4:1.1 10:1.5'), '0:1 4:0.8 10:0 12:0');
    const rays = shape(star(58, 0.24), color, { line: 2.2, shade: 0, rim: 0 });
    fx.sprite(
      'star',
      `<g transform="rotate(45) scale(.62)">${rays}</g>${rays}${fill(star(42, 0.26), '#ffffff')}`,
      `r 0:12 10:30 | ${both('0:0.3 2:1.15 9:0.3')}`,
      '0:1 6:1 10:0 12:0',
    );
    fx.swarm(
      'streak',
      7,
      stroke('-14,0! 6,-3.5 14,0 6,3.5', '#b8702e', 3, 0.5) + fill('-14,0! 6,-3.5 14,0 6,3.5', '#fff2b0'),
      (i) => {
        // A streak covers 80% of its way by 5 and the rest slowly until 12. `angle` repeats the
        // angle of the direction so that the streak lies along its flight; change both together.
        const [x, y] = polar(i * 51 + 20, 1),
          far = 44 + 26 * chance(i),
          angle = i * 51 + 20;
        return [
          `r 0:${angle} 12:${angle} | x 0:${x * 14} 5:${x * far * 0.8} 12:${x * far} | ` +
            `y 0:${y * 14} 5:${y * far * 0.8} 12:${y * far} | sx 0:0.5 3:1.3 12:0.3`,
          '0:1 6:1 12:0',
        ];
      },
    ).run(12);
  },
};
