// Small lights that float beside a wanderer, well to the left of his middle, and the light of a journey that begins.
import type { Choices } from '../brush/look';
import { cord, darker, fill, halo, INK, oval, shape, stroke } from '../brush/paint';
import { around, both, glint, medal, polar, type Spell } from './brush';

/**
 * Kept as text because it is pasted behind a plus sign in the tracks, which then read like
 * "~5*2+-86".
 */
const PLACE = '-86';
const BRASS = '#c98a48';
const CYAN = '#6fe0ff';

/**
 * The three companions share PLACE as their x offset; departure doesn't use it and gathers its
 * light around x 0.
 */
export const followers: Choices<Spell> = {
  /** A lantern that knows the way. */
  lantern(fx) {
    // The ring is drawn twice, first wide in ink and then narrow in brass, which leaves a dark rim
    // on both sides.
    const lamp =
      stroke(oval(0, -27, 5), INK, 6) +
      stroke(oval(0, -27, 5), BRASS, 2.6) +
      shape('0,-24! 15,-13! -15,-13!', BRASS, { shade: 2, line: 2.2 }) +
      shape('-11,-13! 11,-13! 13,8! -13,8!', '#ffe27a', {
        shade: 3,
        line: 2.2,
        inside: fill(oval(0, -1, 6, 8), '#ffffff'),
      }) +
      cord('M0 -12V7', BRASS, 1.6) +
      shape('-15,8! 15,8! 11,14! -11,14!', BRASS, { shade: 2, line: 2.2 });
    // Glow and lamp get the same motion text so that they stay together; the swing in r is added
    // to the lamp alone.
    const motion = `x ~5*2+${PLACE} | y ~7@9`;
    fx.sprite('glow', halo(0, 0, 46, 'fire'), `${motion} | ${both('~0.1*3+0.95')}`, '0:0.8 60:0.8');
    fx.sprite('lamp', lamp, `${motion} | r ~7@6`);
    fx.run(60);
  },
  /** A star that has lost its sky. */
  starlet(fx) {
    const face = fill(oval(-5, -1, 2, 3), INK) + fill(oval(5, -1, 2, 3), INK) + stroke('M-3 5Q0 8 3 5', INK, 2);
    const motion = `x ~6@5*2+${PLACE} | y ~9`;
    fx.sprite('glow', halo(0, 0, 36), motion, '0:0.6 60:0.6');
    fx.sprite('star', medal(20, '#ffd75a') + face, `${motion} | r ~14@4`);
    fx.swarm('dust', 5, glint('#ffe9a0', 7), (i) => {
      const born = i * 12;
      // Number is needed here, since adding to the text would join digits instead of summing. A
      // sideways offset of 12 gives -74.
      const x = Number(PLACE) + polar(i * 130, 12)[0];
      // The dust sinks from -12 to -64 over 60 frames but is gone at frame 44 of its life; the
      // added key at 60 keeps it at 0 until it starts again.
      return [
        `x 0:${x} 60:${x} | y ${around(60, born, [
          [0, -12],
          [60, -64],
        ])}`,
        around(
          60,
          born,
          [
            [0, 0],
            [10, 1],
            [44, 0],
          ].concat([[60, 0]]),
        ),
      ];
    });
    fx.run(60);
  },
  /** A butterfly of two colours. */
  butterfly(fx) {
    // The factor side mirrors the points themselves: the upper tip is at 30 for side 1 and at -30
    // for side -1, with the spots following.
    const wing = (side: number): string =>
      shape(
        `0,-2! ${side * 14},-24 ${side * 30},-22 ${side * 28},-4 ${side * 12},0 ${side * 22},14 ${side * 12},20 0,3!`,
        '#b57af0',
        {
          shade: 4,
          line: 2.2,
          inside: fill(oval(side * 19, -13, 6, 5), '#ffd0f4') + fill(oval(side * 13, 11, 3.4), CYAN),
        },
      );
    const motion = `x ~16@8+${PLACE} | y ~12*2`;
    // The body bone must exist before the wings name it as parent. The flight is set on it once,
    // and the wings add only their beat in sx.
    fx.bone('body', 'root', 0, 0);
    fx.moves.body = `${motion} | r ~8@10`;
    for (const [name, side] of [
      ['left', -1],
      ['right', 1],
    ] as const) {
      fx.bone(name, 'body', 0, 0).part(name, name, wing(side));
      fx.moves[name] = 'sx ~0.36*8+0.7';
    }
    fx.part('trunk', 'body', shape(oval(0, -1, 3.4, 11), darker('#b57af0', 0.5), { shade: 1, line: 2 }));
    fx.run(72);
  },
  /** Light comes together from all sides, as long as somebody prepares to travel. */
  departure(fx) {
    fx.swarm('mote', 12, glint(CYAN, 13), (i) => {
      // Steps of 11 wrapped at 40 give twelve different births, so motes keep arriving through the
      // whole loop. A mote that starts at x 96 ends at 9.6, and its height closes in on 70.
      const born = (i * 11) % 40;
      const [x, y] = polar(i * 137, 96);
      return [
        `x ${around(40, born, [
          [0, x],
          [40, x * 0.1],
        ])} | y ${around(40, born, [
          [0, 70 + y * 0.7],
          [40, 70],
        ])}`,
        around(40, born, [
          [0, 0],
          [10, 1],
          [30, 1],
          [40, 0],
        ]),
      ];
    });
    fx.run(40);
  },
};
