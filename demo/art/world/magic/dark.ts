// Dark: violet ghosts with mischief in their eyes, poison, chains.
import type { Choices } from '../brush/look';
import { chance, fill, oval, shape, stroke } from '../brush/paint';
import type { Spell } from './brush';
import { around, both, flame, orbit, polar, puff, ring, shard, star, wreath } from './brush';

/**
 * NIGHT must stay one exact piece of text wherever it is painted: step_shadow searches the paw's
 * finished picture for it to make a violet copy.
 */
const VIOLET = '#9a5cf0',
  NIGHT = '#3a1d66',
  PALE = '#ecd6ff',
  VENOM = '#86d83a';
/**
 * Positions, sizes and brow width all grow with s, so the face keeps its proportions. The brows
 * slope down towards the middle, at s = 1 from (-9,-6) to (-2,-3), which gives the mischievous
 * look.
 */
const eyes = (s = 1) =>
  fill(oval(-5 * s, 0, 3.2 * s, 4.4 * s), '#ffe14d') +
  fill(oval(6 * s, 0, 3.2 * s, 4.4 * s), '#ffe14d') +
  stroke(`M${-9 * s} ${-6 * s}L${-2 * s} ${-3 * s}M${10 * s} ${-6 * s}L${3 * s} ${-3 * s}`, NIGHT, 2.6 * s);
/** A small spirit that looks to the right and trails behind. */
const ghost =
  shape('14,-17 22,-2 15,13 -2,15! -12,9 -20,15! -26,6 -42,8! -30,-2 -24,-10 -8,-18', VIOLET, {
    line: 2.4,
    shade: 4,
    rim: 2.6,
  }) +
  `<g transform="translate(7 -3)">${eyes(0.9)}</g>` +
  fill('3,5! 15,4! 9,10', NIGHT);
/**
 * The flame stands on (0,0) with its tip near y -36, so scaling it from 0 makes it grow upwards
 * from its foot.
 */
const wisp = flame(20, 36, [VIOLET, '#c890ff', '#ffffff']);
/**
 * The shape and its shading grow with s, but the outline stays 2.2 and the teeth 1.8 wide, so
 * skulls of different size keep the same weight of line.
 */
const skull = (s: number) =>
  shape(
    `${-14 * s},${-2 * s} ${-11 * s},${-14 * s} 0,${-18 * s} ${11 * s},${-14 * s} ${14 * s},${-2 * s} ` +
      `${8 * s},${4 * s}! ${7 * s},${11 * s}! ${-7 * s},${11 * s}! ${-8 * s},${4 * s}!`,
    '#f6ecff',
    { line: 2.2, shade: 3 * s, rim: 2 },
  ) +
  fill(oval(-5.4 * s, -4 * s, 3.8 * s, 4.6 * s), NIGHT) +
  fill(oval(5.4 * s, -4 * s, 3.8 * s, 4.6 * s), NIGHT) +
  stroke(`M${-2.4 * s} ${6 * s}V${11 * s}M${2.4 * s} ${6 * s}V${11 * s}`, NIGHT, 1.8);

/**
 * Each recipe adds its sprites and ends with run(n), where n is also the frame of the last keys;
 * changing a length means moving those keys too. In motion texts y grows upwards, while inside
 * pictures it grows downwards. The bolt, curse, poison and shackle end on the values they began
 * with, so they can repeat; the others shrink or fade away by their last frame.
 */
export const dark: Choices<Spell> = {
  dark_cast(fx) {
    // The pool swells past its size to 1.1 at frame 6 and settles to 1, then shrinks while it
    // fades. The floor bone is added first because this sprite and the eye name it as their
    // parent.
    fx.floor().sprite(
      'pool',
      fill(star(80, 0.8, 9), NIGHT, 0.75) + ring(60, VIOLET, 4),
      `r 0:0 27:-60 | ${both('0:0.4 6:1.1 20:1 27:0.2')}`,
      '0:0.5 2:1 22:1 27:0',
      { parent: 'floor' },
    );
    // Only the height opens and shuts the eye: sy is 0 until frame 6, 1.1 at 11 and 0 again at 25,
    // while the width hardly changes. At height 0 nothing shows, so no fade is needed. The floor's
    // 0.42 flattens the 88 high picture to about 37.
    fx.sprite(
      'eye',
      shape('-58,0! -26,-38 0,-44 26,-38 58,0! 26,38 0,44 -26,38', PALE, { line: 3, shade: 0, rim: 0 }) +
        fill(oval(0, 0, 30, 38), VIOLET) +
        fill(oval(0, 0, 10, 34), NIGHT),
      'sx 0:0.8 27:1 | sy 0:0 6:0 11:1.1 14:1 20:1 25:0 27:0',
      undefined,
      { parent: 'floor' },
    );
    // Seven wisps 51 degrees apart nearly close the circle. Each waits at its place until frame t,
    // the last until 7.8, then grows for 6 frames as it circles and rises.
    fx.swarm('wisp', 7, wisp, (i) => {
      // polar rounds to tenths, so a radius of 1 gives a coarse direction: for i = 1, at 66
      // degrees, it is (0.4, 0.9), and the wisp starts at x 23.2, y 19.8. The later x keys ask
      // polar for the full radius and are finer.
      const [x, y] = polar(i * 51 + 15, 1),
        t = i * 1.3;
      // The starting circle is 58 wide but only 22 high, to match the slant of the floor. For i =
      // 0 the keys for 0 and t share frame 0, which does no harm as their values are equal.
      return [
        `x 0:${x * 58} 10:${polar(i * 51 + 75, 58)[0]} 27:${polar(i * 51 + 150, 46)[0]} | ` +
          `y 0:${y * 22} ${t}:${y * 22} 27:${96 + 36 * chance(i)} | r ~12@${i * 3}*2 | ${both(`0:0 ${t}:0 ${t + 6}:1 27:0.2`)}`,
        '0:1 20:1 27:0',
      ];
    }).run(27);
  },
  dark_bolt(fx) {
    fx.sprite('glow', fill(oval(-6, 0, 46, 30), NIGHT, 0.35), both('~0.08*2'));
    // The added 90 degrees lay the upright flame on its back, so that its tip trails to the left
    // of a head that looks right. After that turn sy changes the tail's length and sx its
    // thickness. The delays of 0, 4 and 8 frames are thirds of the 12 frame loop, so the three
    // tails never lash together.
    fx.swarm('tail', 3, flame(28, 78, [NIGHT, VIOLET, '#d8a8ff']), (i) => [
      `r ~10@${i * 4}+90 | x 0:-8 12:-8 | y ~4@${i * 4}+${[9, -9, 0][i]} | sy ~0.16@${i * 4}*2+${[0.8, 0.85, 1.1][i]} | ` +
        `sx ~0.1@${i * 2}+${[0.8, 0.8, 1.1][i]}`,
    ]);
    // The jaw is shut at y -7 on frames 0, 6 and 12 and open at -13 on 3 and 9: two bites a loop,
    // with the first and last keys equal so that no jump shows.
    fx.sprite(
      'jaw',
      shape('-12,2! 18,2! 16,14 2,17 -9,13', '#d8c4ec', { line: 2.4, shade: 3 }) +
        stroke('M-3 4V9M4 4V9M11 4V9', NIGHT, 2.2),
      'y 0:-7 3:-13 6:-7 9:-13 12:-7 | r 0:0 3:-8 6:0 9:-8 12:0',
    );
    fx.sprite(
      'head',
      shape('-24,0 -20,-20 -2,-27 18,-22 25,-6 20,6! 6,8 -14,9', '#f6ecff', { line: 2.4, shade: 5, rim: 2.6 }) +
        fill(oval(-2, -6, 6, 7.4), NIGHT) +
        fill(oval(14, -7, 5, 7), NIGHT) +
        fill(oval(0, -5, 2.4), '#ff7ae0') +
        fill(oval(15, -6, 2.4), '#ff7ae0'),
      'y ~1.6*2 | r ~3',
    ).run(12);
  },
  dark_hit(fx) {
    // Both stars are one picture, so the violet heart keeps its dark edge while the blot bursts to
    // 1.1 by frame 3 and shrinks to nothing.
    fx.sprite(
      'blot',
      fill(star(62, 0.56, 9), NIGHT, 0.85) + fill(star(44, 0.56, 9), VIOLET, 0.9),
      `r 0:0 16:40 | ${both('0:0.2 3:1.1 9:0.9 16:0')}`,
    );
    const claw = shape('-4,-54! 10,-20 9,22 -6,58! 0,20 2,-18', PALE, { line: 2.6, shade: 0, rim: 0 });
    // The claws strike one frame after another: claw 2 is hidden until frame 2, fully visible at 3
    // and longest at 5. They keep a slant of -34 throughout, then thin to a tenth of their width
    // while fading from frame 11.
    fx.swarm('claw', 3, claw, (i) => [
      `x 0:${i * 20 - 14} 16:${i * 22 - 18} | y 0:10 3:0 16:-4 | r 0:-34 16:-34 | ` +
        `sx 0:0.4 ${2 + i}:1.2 16:0.1 | sy 0:0 ${i}:0 ${3 + i}:1.15 16:1.1`,
      `0:0 ${i}:0 ${i + 1}:1 11:1 16:0`,
    ]);
    // The splinter is drawn pointing right, so turning it by the same angle as its flight makes it
    // point outwards.
    fx.swarm('shard', 7, shard(24, 6, VIOLET), (i) => {
      const [x, y] = polar(i * 51, 1),
        far = 56 + 18 * chance(i);
      // By frame 6 a splinter has covered 85 percent of its way, so it bursts out fast and then
      // drifts. Shrinking to 0 ends it without a fade.
      return [
        `r 0:${i * 51} 16:${i * 51} | x 0:${x * 12} 6:${x * far * 0.85} 16:${x * far} | ` +
          `y 0:${y * 12} 6:${y * far * 0.85} 16:${y * far} | ${both('0:0.4 4:1.1 16:0')}`,
      ];
    }).run(16);
  },
  curse(fx) {
    // stands on the crown of the head
    fx.sprite('cloud', puff(NIGHT, 15), 'x ~2 | y ~2@10+24 | sx ~0.04+1.5 | sy ~0.05@6+0.8', '0:0.85 48:0.85');
    // The second ghost runs 24 frames behind, half of the 48 frame loop, so the two stay on
    // opposite sides of the skull.
    fx.swarm('ghost', 2, ghost, (i) => {
      const [motion, fade] = orbit(48, i * 24, 40, 9, 24),
        ahead = i ? -1 : 1;
      // The ghost is drawn looking right, so a negative sx mirrors it for the way back. The flips
      // lie around frames 12 and 36, a quarter and three quarters of the loop, where the path
      // turns at its ends. The second ghost is half a loop behind and so begins with the opposite
      // sign. A new loop length needs new flip frames.
      return [`${motion} | sx 0:${ahead} 11:${ahead} 13:${-ahead} 35:${-ahead} 37:${ahead} 48:${ahead} | r ~6*2`, fade];
    });
    fx.sprite('skull', skull(1.05), 'y ~3@6+24 | r ~5').run(48);
  },
  poison(fx) {
    // One outline serves three layers: a dark stroke 27 wide under a green one of 21 leaves a seam
    // 3 wide at either side, and the faint fill closes the middle.
    const goo = '0,-58 34,-48 62,-16 50,26 22,52 -22,46 -56,30 -60,-14 -34,-46';
    fx.floor().sprite(
      'puddle',
      stroke(goo, NIGHT, 27) +
        stroke(goo, VENOM, 21) +
        stroke('-40,-38 -14,-52 6,-54', '#d4ff8a', 6) +
        fill(goo, VENOM, 0.3),
      'sx ~0.03 | sy ~0.03@10',
      undefined,
      { parent: 'floor' },
    );
    const bubble = shape('0,-12 8,-8 12,0 8,8 0,12 -8,8 -12,0 -8,-8', VENOM, {
      line: 2.2,
      shade: 3,
      rim: 0,
      inside: fill(oval(-3, -4, 4, 3), '#ffffff', 0.9),
    });
    // Bubbles alternate between left and right and are born 4.4 frames apart, the last at 35.2,
    // inside the 40 frame loop. Some are therefore still rising when the loop ends, and around()
    // carries the rest of their life over to its start.
    fx.swarm('bubble', 9, bubble, (i) => {
      const x = (i % 2 ? 1 : -1) * (42 + 18 * chance(i)),
        born = i * 4.4,
        size = 0.5 + 0.6 * chance(i + 3);
      // Keys are written in the bubble's own age, and around() shifts them. For i = 1, born at
      // 4.4, the loop ends at age 35.6, so frames 0 and 40 both have it at 89 percent of its rise.
      // It drops back to the ground between 4.39 and 4.4, unseen because its opacity is 0 from age
      // 39. Keep that last key at 0, or the jump will show.
      return [
        `x ${around(40, born, [
          [0, x],
          [10, x + 5],
          [20, x - 4],
          [30, x + 5],
          [40, x],
        ])} | ` +
          `y ${around(40, born, [
            [0, 0],
            [40, 100 + 36 * chance(i)],
          ])} | ` +
          both(
            around(40, born, [
              [0, 0.1],
              [9, size],
              [33, size],
              [37, size * 1.5],
              [40, size * 1.6],
            ]),
          ),
        around(40, born, [
          [0, 1],
          [35, 1],
          [39, 0],
          [40, 0],
        ]),
      ];
    });
    // This skull lives like a bubble born at frame 6. At the loop's seam its age is 34, which puts
    // it at height 113.3 with half its opacity on both frame 0 and frame 40; the fall back to 30
    // happens at frame 6, while it is invisible.
    fx.sprite(
      'skull',
      skull(0.85),
      `x 0:54 40:54 | y ${around(40, 6, [
        [0, 30],
        [40, 128],
      ])} | r ~8*2 | ` +
        `${both(
          around(40, 6, [
            [0, 0.3],
            [8, 1],
            [40, 1.1],
          ]),
        )}`,
      around(40, 6, [
        [0, 0],
        [8, 1],
        [28, 1],
        [40, 0],
      ]),
    ).run(40);
  },
  shackle(fx) {
    const link =
      stroke(oval(0, 0, 10, 6), '#2f1d4a', 9) +
      stroke(oval(0, 0, 10, 6), '#a8a0d0', 4.6) +
      stroke('M-7 -3Q0 -7 7 -3', '#f0ecff', 2);
    // The star has five points, so a turn of 72 degrees, a fifth of a circle, brings it onto
    // itself and the loop closes without a visible jump.
    fx.floor().sprite(
      'seal',
      fill(oval(0, 0, 66), NIGHT, 0.5) + ring(66, VIOLET, 4) + stroke(star(60, 0.5, 5), VIOLET, 3.4),
      'r >72',
      undefined,
      { parent: 'floor' },
    );
    for (const [side, name] of [
      [-1, 'left'],
      [1, 'right'],
    ] as const) {
      // The sides need different names because a bone is made from name and number, but the
      // picture option makes both chains share the drawing "link".
      fx.swarm(
        name,
        6,
        link,
        (i) => {
          // t runs from 0 at the outer link to 1 at the inner one, so x goes from 62 to 16 from
          // the middle. The height climbs from -8 to about 42 at the fifth link and ends near 39,
          // close to the lock at 40.
          const t = i / 5,
            x = side * (62 - t * 46),
            y = -8 + Math.sin(t * 1.9) * 50;
          // The turn follows the slope of the chain, from 62 degrees at the outer end to 12 the
          // other way at the inner end, and side mirrors it. It is held by two equal keys, as only
          // the position sways.
          return [
            `x ~1.5@${i * 3}*2+${x.toFixed(1)} | y ~2@${i * 3 + side * 4}*2+${y.toFixed(1)} | ` +
              `r 0:${side * (-62 + t * 74)} 40:${side * (-62 + t * 74)}`,
          ];
        },
        { picture: 'link' },
      );
    }
    fx.sprite(
      'lock',
      shape('-13,-9! 13,-9! 13,10 0,16 -13,10', VIOLET, { line: 2.4, shade: 4, rim: 2.6 }) +
        fill(oval(0, 0, 3.4), NIGHT) +
        stroke('M0 0V6', NIGHT, 3),
      'y ~2*2+40 | r ~4*2',
    ).run(40);
  },
  // The stages overlap: the circle opens by frame 8, the well by 18 with the hand rising out of it
  // from 11, and smoke hides the hand as it sinks between 30 and 36. Move one stage and its
  // neighbours must follow.
  summon(fx) {
    // Radius 70 puts the six runes about midway between the rings of 57 and 84.
    const runes = wreath(6, stroke('M-6 6L0 -7L6 6M0 -7V9', PALE, 3), 70);
    fx.floor().sprite(
      'circle',
      fill(oval(0, 0, 82), NIGHT, 0.7) + ring(84, VIOLET, 5) + ring(57, VIOLET, 3) + runes,
      `r 0:0 45:120 | ${both('0:0.1 8:1.08 36:1 45:0.1')}`,
      '0:0 4:1 38:1 45:0',
      { parent: 'floor' },
    );
    fx.sprite(
      'well',
      fill(oval(0, 0, 54), VIOLET) + fill(oval(0, 0, 40), '#c890ff') + fill(oval(0, 0, 22), '#ffffff'),
      both('0:0 8:0 18:1.1 24:1 32:1 39:0 45:0'),
      undefined,
      { parent: 'floor' },
    );
    // The wrist lies on y 0 of the picture, so stretching sy from 0 makes the hand grow out of the
    // well instead of swelling from its centre. It overshoots to 1.2 at frame 18 before it
    // settles.
    fx.sprite(
      'hand',
      shape(
        '-17,0! -20,-34 -32,-52! -20,-58 -13,-48 -17,-78! -4,-82 0,-54 6,-84! 18,-80 14,-50 24,-66! 34,-58 22,-32 ' +
          '17,0!',
        VIOLET,
        { line: 2.6, shade: 6, rim: 3 },
      ),
      'y 0:-10 45:-10 | r ~7*2 | sx 0:0.6 16:1 45:0.6 | ' + 'sy 0:0 11:0 18:1.2 23:1 30:1.06 36:0 45:0',
    );
    fx.swarm('puff', 8, puff('#b58ae8', 17), (i) => {
      const [x, y] = polar(i * 45, 1);
      // The puffs stay at size 0 until frame 27, then swell and fly apart. Heights use 12 against
      // a width of 30, the flattening of a circle on the ground.
      return [
        `x 0:${x * 30} 28:${x * 36} 45:${x * 88} | y 0:${-y * 12} 28:${-y * 14} 45:${26 - y * 30} | ` +
          `${both(`0:0 27:0 34:${0.9 + 0.4 * chance(i)} 45:0`)}`,
      ];
    });
    fx.swarm('wisp', 6, wisp, (i) => {
      // Four keys 15 frames apart turn a wisp 60 degrees each, half a circle in all. Here t is the
      // frame of a key; the t declared next is the frame at which the wisp starts to grow.
      const round = [0, 15, 30, 45].map((t) => [t, polar(i * 60 + t * 4, 72)] as const),
        t = 6 + i * 2;
      // The circle is flattened to 0.4 and lifted by 1.8 a frame, which makes a spiral that ends
      // 81 higher.
      return [
        `x ${round.map(([t, [x]]) => `${t}:${x}`).join(' ')} | ` +
          `y ${round.map(([t, [, y]]) => `${t}:${y * 0.4 + t * 1.8}`).join(' ')} | ${both(`0:0 ${t}:0 ${t + 7}:1 45:0`)}`,
      ];
    }).run(45);
  },
  step_shadow(fx) {
    // The toes are drawn upwards; the steady turn of -90 below points them to the right.
    const paw =
      fill('0,2 13,10 12,22 0,20 -12,22 -13,10', NIGHT) +
      [
        [-17, -1, 5],
        [-7, -11, 5.6],
        [7, -11, 5.6],
        [17, -1, 5],
      ]
        .map(([x, y, r]) => fill(oval(x, y, r, r * 1.3), NIGHT))
        .join('');
    // The violet copy is made by swapping the colour text and lies 1.22 times larger under the
    // dark paw, as a glowing rim. A pad painted in some other colour would not be swapped.
    fx.floor().sprite(
      'paw',
      `<g transform="scale(1.22)">${paw.replaceAll(NIGHT, VIOLET)}</g>${paw}`,
      `r 0:-90 36:-90 | ${both('0:0.6 3:1.15 6:1 36:1')}`,
      '0:0 2:1 22:1 36:0',
      { parent: 'floor' },
    );
    // Flame and eyes are one picture, so the eyes sway and shrink with the flame. The two start to
    // grow at frames 5 and 9, after the print has appeared, and are gone at 36.
    fx.swarm(
      'wisp',
      2,
      `<g transform="scale(.62)">${wisp}</g><g transform="translate(0 -7) scale(.5)">${eyes()}</g>`,
      (i) => [
        `x 0:${i * 24 - 12} 36:${i * 36 - 18} | y 0:0 ${5 + i * 4}:2 36:38 | r ~12@${i * 6}*2 | ` +
          `${both(`0:0 ${5 + i * 4}:0 ${11 + i * 4}:1.1 28:0.9 36:0`)}`,
      ],
    ).run(36);
  },
};
