// Things of the map that never stand still: fires, flags, wheels. Skeletons with the endless clip "animation".
import type { Choices } from '../brush/look';
import { box, chance, cord, darker, fill, halo, INK, lighter, oval, shadow, shape, stroke, turn } from '../brush/paint';
import type { Rig } from '../brush/rig';
import { ball, GOLD, pane, STONE, WOOD } from '../lands/brush';
import { AXLE, mill, sails } from '../lands/marks/town';
import { around, both, Effect, flame, glint, medal, polar, wreath } from './brush';

/**
 * Builds the looping scenery of the map, such as mills, fires, flags and drifting weather, as rigs
 * painted in code. `moving` looks a name up in two tables, lets that recipe add bones, art and
 * motions to a fresh Thing, and closes the clip with the frame count the recipe returns, or 40.
 * Motions are stored in `moves` under the bone's name, so a name used twice in one Thing
 * overwrites the earlier motion. Art is drawn with y pointing down while motion strings count y
 * upwards, which is why heights change sign between the two. Parts added later lie over earlier
 * ones.
 */
const FIRE = ['#f0562a', '#ffb02e', '#fff3b0'],
  JADE = ['#1f9a88', '#5fe0b4', '#eafff0'],
  BRONZE = '#c98a48',
  IRON = '#6a6488';

/**
 * The three helpers can be chained, as sunbowl and carpets do, so the order of the calls is also
 * the order of the layers.
 */
export class Thing extends Effect {
  /** A part that turns round (x, y); it stands in the same haze as all scenery. */
  piece(name: string, x: number, y: number, art: string, motion?: string): this {
    // The art is drawn in the coordinates of the whole picture; x and y only place the pivot. A
    // part that turns must therefore be painted around that same point, as the water wheel is at
    // (74, -66).
    this.bone(name, 'root', x, y).part(name, name, art, { hazed: true });
    // Without a motion no entry is made in `moves`, and the part simply stands.
    if (motion) this.moves[name] = motion;
    return this;
  }
  /** A cloth that hangs from (x, y) and bends along `length`, down or to the right. */
  cloth(name: string, x: number, y: number, length: number, art: string, late: number, swing: number, lying = false) {
    // Three bones split the length into thirds, and each hangs on the one before. The flag (x 4,
    // length 96, lying) gets them at x 4, 36 and 68, with its tip at 100.
    const bones = [0, 1, 2].map((i) => `${name}${i}`);
    bones.forEach((bone, i) => {
      this.bone(
        bone,
        i ? bones[i - 1] : 'root',
        x + (lying ? (length * i) / 3 : 0),
        y + (lying ? 0 : (length * i) / 3),
      );
      // The swing grows towards the free end and comes later there, so a wave runs through the
      // cloth. With swing 7 and late 0 the bones sway by 4.2, 8.4 and 12.6 degrees, delayed by 0,
      // 5 and 10; being chained, the turns add up.
      this.moves[bone] = `r ~${swing * (0.6 + i * 0.6)}@${late + i * 5}`;
    });
    // The last bone starts at two thirds of the length, so the tip has to say where the cloth
    // ends.
    return this.part(name, bones, art, { hazed: true, tip: [x + (lying ? length : 0), y + (lying ? 0 : length)] });
  }
  /** Fire that burns at (x, y). */
  fire(x: number, y: number, size: number, colors = FIRE, glow = 'fire') {
    // The bone names of a fire are fixed, so one Thing can hold one fire: a second would replace
    // the motions of the first.
    this.bone('glow', 'root', x, y - 24 * size).part('glow', 'glow', halo(x, y - 24 * size, 72 * size, glow));
    this.moves.glow = both('~0.06*3');
    // Offset, width and height of the flames. The tall middle one comes last and so stands in
    // front of the two at the sides.
    for (const [i, [dx, w, h]] of [
      [-11, 24, 44],
      [12, 24, 40],
      [0, 32, 62],
    ].entries()) {
      // `local` because `flame` is given only a size and no place: the picture sits around its own
      // bone instead of in the coordinates of the whole scene.
      this.bone(`flame${i}`, 'root', x + dx * size, y).part(
        `flame${i}`,
        `flame${i}`,
        flame(w * size, h * size, colors),
        { local: true },
      );
      // The delays differ from flame to flame so that they don't flicker in step. The wave counts
      // are whole numbers, which lets the motion close where the loop starts again.
      this.moves[`flame${i}`] = `r ~7@${i * 7}*2 | sx ~0.08@${i * 3}*3 | sy ~0.14@${i * 5}*3`;
    }
    return this.swarm('spark', 5, halo(0, 0, 8 * size, glow) + fill(oval(0, 0, 2.6 * size), colors[1]), (i) => {
      // Five sparks born 8 frames apart (0, 8, 16, 24, 32) fill the 40 frames evenly, so the
      // stream has no gap. A fire therefore needs a clip of 40 frames.
      const from = x + (chance(i) - 0.5) * 24 * size,
        born = i * 8;
      // The keys count from the birth of the spark. `-y` turns the drawing height into a motion
      // height: the campfire at y -8 with size 1 sends sparks off at 8 + 14 = 22 and lets them
      // climb to 78 or more. The second string holds the opacity, which is 0 at both ends and so
      // hides the jump back down.
      return [
        `x ${around(40, born, [
          [0, from],
          [20, from + 9],
          [40, from - 4],
        ])} | ` +
          `y ${around(40, born, [
            [0, -y + 14 * size],
            [40, -y + (70 + 50 * chance(i + 2)) * size],
          ])}`,
        around(40, born, [
          [0, 0],
          [6, 1],
          [28, 0.8],
          [40, 0],
        ]),
      ];
    });
  }
}

/** Lies over the middle of every teleport gate. */
export function turnVortex(it: Thing): void {
  // Drawn around 0,0 and used by three bones under the one picture name `arc`, hence `local`
  // below.
  const arc =
    stroke('M52 0A52 52 0 0 1 -10 51', '#ffffff', 5, 0.85) + stroke('M34 -14A37 37 0 0 1 20 31', '#ffffff', 4, 0.7);
  it.bone('eye', 'root', 0, -110);
  for (const i of [0, 1, 2]) {
    it.bone(`arc${i}`, 'eye', 0, -110).part(`arc${i}`, `arc${i}`, arc, { picture: 'arc', local: true });
    // Arc 0 turns from 0 to 120 degrees, arc 1 from 120 to 240, arc 2 from 240 to 360. Each ends
    // where another began, so the loop shows no seam although no arc makes a full turn.
    it.moves[`arc${i}`] = `r >120+${i * 120}`;
  }
  it.swarm('glint', 8, glint('#b8f4ff', 9), (i) => {
    // A glint spirals inwards: over its 40 frames the radius shrinks from 62 to 62 - 56 = 6 while
    // the angle moves on by 280 degrees. Eight glints start 45 degrees and 5 frames apart.
    const born = i * 5,
      at = [0, 10, 20, 30, 40].map((t) => [t, polar(i * 45 + t * 7, 62 - t * 1.4)] as const);
    // `at` holds points, but x and y are separate tracks, so the same five times are taken apart
    // twice. The 110 lifts the path to the height of the eye, whose bone stands at -110 in drawing
    // coordinates.
    return [
      `x ${around(
        40,
        born,
        at.map(([t, [x]]) => [t, x]),
      )} | y ${around(
        40,
        born,
        at.map(([t, [, y]]) => [t, y + 110]),
      )} | ` +
        `${both(
          around(40, born, [
            [0, 0.2],
            [12, 1],
            [40, 0.2],
          ]),
        )}`,
      around(40, born, [
        [0, 0],
        [8, 1],
        [32, 1],
        [40, 0],
      ]),
    ];
  });
}

/** Returns the frames of the clip, if not 40. */
type Play = (it: Thing) => number | void;
const things: Choices<Play> = {
  windmill(it) {
    it.piece('tower', 0, 0, mill);
    // A quarter turn in 100 frames, not a whole one. The loop stays seamless as long as the sails
    // look the same after 90 degrees.
    it.piece('sails', 0, -AXLE, turn(sails, 0, -AXLE, 0), 'r >-90');
    return 100;
  },
  mill(it) {
    const house =
      shadow(132, 27) +
      shape(box(-112, -124, 138, 126, 4), '#ffeccb', {
        shade: 10,
        inside: fill(box(-112, -124, 138, 24), '#5a3a6e', 0.35),
      }) +
      shape(box(-116, -22, 146, 24, 4), STONE, {
        shade: 5,
        inside: stroke('M-84 -22V2M-50 -22V2M-14 -22V2', darker(STONE, 0.35), 2.6),
      }) +
      [-112, 14].map((x) => shape(box(x, -122, 12, 102, 2), WOOD, 4)).join('') +
      shape('M-86 0L-86 -58Q-86 -82 -64 -82Q-42 -82 -42 -58L-42 0Z', '#8a5230', {
        shade: 6,
        inside: stroke('M-72 -82V0M-56 -82V0', '#5a3424', 2.6),
      }) +
      fill(oval(-50, -38, 3.6), GOLD) +
      pane(-12, -88, 28, 32) +
      shape('! -92,-214 10,-214 48,-114 38,-104 -124,-104 -134,-114', '#edbc50', {
        shade: 13,
        rim: 5,
        inside: [-196, -176, -156, -136]
          .map((y, row) =>
            Array.from({ length: 10 }, (_, i) =>
              stroke(`M${-130 + i * 19 + (row % 2) * 9} ${y}l-3 15`, '#bd8430', 3),
            ).join(''),
          )
          .join(''),
      }) +
      shape(box(-98, -223, 114, 15, 7), '#f8d478', 4) +
      cord('M20 -66H66', WOOD, 9);
    // The wide dark ring goes under the narrower light one, which leaves an outline of 2.7 on
    // either side: (15 - 9.6) / 2.
    const rims = [62, 40]
      .map((r) => stroke(oval(0, 0, r), INK, 15) + stroke(oval(0, 0, r), lighter(WOOD, 0.2), 9.6))
      .join('');
    // Turned by 22 degrees, about half of the 45 between two spokes, so that the paddles sit in
    // the gaps.
    const paddles = `<g transform="rotate(22)">${wreath(8, shape(box(-6, -80, 12, 27, 2), WOOD, 3))}</g>`;
    const wheel =
      `<g transform="translate(74 ` +
      `-66)">${wreath(8, cord('M0 0V-56', WOOD, 6))}${rims}${paddles}${shape(ball(0, 0, 10), GOLD, 2)}</g>`;
    // Eight spokes and eight paddles look the same after 45 degrees, so this small turn closes the
    // loop. Another number of spokes needs another angle here: 360 divided by their number.
    it.piece('house', 0, 0, house).piece('wheel', 74, -66, wheel, 'r >-45');
    it.swarm('foam', 4, stroke('M-12 0Q0 -9 12 0', '#3f9ad0', 7) + stroke('M-12 0Q0 -9 12 0', '#ffffff', 4), (i) => [
      `x 0:${44 + i * 20} 40:${44 + i * 20} | y ~3@${i * 9}*2+-8 | sx ~0.2@${i * 5}*2`,
    ]);
    // Six drops born 6.6 frames apart nearly fill the 40 frames. They start at 66, the height of
    // the axle, and have faded by frame 30, just after they reach the water, so the way back to
    // the top is not seen.
    it.swarm('drop', 6, fill(oval(0, 0, 3.4, 4.6), '#3f9ad0') + fill(oval(0, -1, 2, 3), '#d4f4ff'), (i) => {
      const born = i * 6.6,
        x = 118 + chance(i) * 16;
      return [
        `x ${around(40, born, [
          [0, x],
          [40, x + 14],
        ])} | y ${around(40, born, [
          [0, 66],
          [12, 58],
          [28, 2],
          [40, 0],
        ])}`,
        around(40, born, [
          [0, 0],
          [4, 1],
          [26, 1],
          [30, 0],
          [40, 0],
        ]),
      ];
    });
  },
  campfire(it) {
    const log = (x0: number, y0: number, x1: number, y1: number) =>
      cord(`M${x0} ${y0}L${x1} ${y1}`, '#9a6444', 10) + fill(oval(x1, y1, 3.4), '#f0cf9a');
    // The fire goes between logs and stones: it burns in front of the wood, and the stones added
    // afterwards cover its foot.
    it.piece('logs', 0, 0, shadow(56, 15) + log(-6, -18, 30, -2) + log(6, -18, -30, -2)).fire(0, -8, 1);
    it.piece(
      'stones',
      0,
      0,
      [-36, -20, -2, 17, 35]
        .map((x) => shape(ball(x, 3 - Math.abs(x) * 0.16, 11, 8.5), STONE, { shade: 3, rim: 2.6 }))
        .join(''),
    );
  },
  flag(it) {
    it.piece(
      'pole',
      0,
      0,
      shadow(28, 9) +
        shape(box(-14, -9, 28, 11, 3), STONE, 3) +
        shape(box(-5, -196, 10, 190, 3), WOOD, 4) +
        shape(ball(0, -200, 9), GOLD, 3),
    );
    // The art spans x 4 to 100 around y -160, exactly the line on which the bones lie. Move or
    // lengthen one, and the other has to follow.
    it.cloth(
      'flag',
      4,
      -160,
      96,
      `${shape('! 4,-188 100,-188 80,-160 100,-132 4,-132', '#3f74d8', {
        shade: 6,
        rim: 3.4,
        inside: stroke('M4 -180H110M4 -140H110', GOLD, 4.4),
      })}<g transform="translate(40 -160)">${medal(17, '#fff0d0')}</g>`,
      0,
      7,
      true,
    );
  },
  fireflies(it) {
    it.swarm(
      'fly',
      9,
      halo(0, 0, 15) + fill(oval(0, 0, 4.6), '#3f7a3a', 0.6) + fill(oval(0, 0, 3.4), '#e8ff8a'),
      (i) => {
        // Steps of 137 degrees with a growing radius (24 up to 88) scatter the flies without
        // visible rows.
        const [x, y] = polar(i * 137, 24 + i * 8);
        // The path sways about a fixed point; y is flattened to 0.6 and centred 64 above the
        // ground. The opacity swings between 0.1 and 1, in one, two or three whole waves per loop,
        // so the flies blink out of step and still close the loop.
        return [
          `x ~${10 + 14 * chance(i)}@${i * 9}+${x} | y ~${8 + 12 * chance(i + 3)}@${i * 13}*2+${Math.round(64 + y * 0.6)}`,
          `~0.45@${i * 7}*${1 + (i % 3)}+0.55`,
        ];
      },
    );
  },
  sunbowl(it) {
    // The fire starts at -78 and the bowl, added after it, covers -86 to -62. That hides the roots
    // of the flames, which seem to rise from inside.
    it.piece(
      'stand',
      0,
      0,
      shadow(40, 12) +
        shape('! -24,2 -18,-66 18,-66 24,2', '#e2b276', {
          shade: 6,
          inside:
            stroke('M-26 -14H26M-22 -54H22', '#b88550', 3) +
            stroke('M-11 -34Q0 -45 11 -34Q0 -23 -11 -34Z', '#3fb8ac', 3) +
            fill(oval(0, -34, 3.6), '#3fb8ac'),
        }),
    )
      .fire(0, -78, 0.95)
      .piece(
        'bowl',
        0,
        0,
        shape('-34,-86! 34,-86! 24,-68 0,-62 -24,-68', '#d9784f', {
          shade: 5,
          rim: 3,
          inside: stroke('M-30 -76q7 7 14 0q8 7 16 0q8 7 16 0q7 7 14 0', GOLD, 3.4),
        }),
      );
  },
  carpets(it) {
    // A rug hangs from y -146. Its five tassels are spread evenly between 5 px from either edge:
    // for x -62 and width 48 they run from -81 to -43 in steps of 9.5.
    const rug = (x: number, w: number, h: number, color: string, trim: string) =>
      shape(box(x - w / 2, -146, w, h, 3), color, {
        shade: 5,
        rim: 3,
        inside:
          stroke(box(x - w / 2 + 7, -138, w - 14, h - 16, 2), trim, 3.4) +
          [0.3, 0.5, 0.7].map((t) => stroke(`M${x} ${-146 + h * t - 9}l9 9l-9 9l-9 -9Z`, trim, 3)).join(''),
      }) +
      stroke(
        Array.from({ length: 5 }, (_, i) => `M${x - w / 2 + 5 + (i * (w - 10)) / 4} ${-146 + h + 3}v7`).join(''),
        '#fff0d0',
        3,
      );
    it.piece(
      'posts',
      0,
      0,
      shadow(118, 13) +
        [-104, 104]
          .map((x) => shape(box(x - 5, -160, 10, 162, 3), WOOD, 4) + shape(ball(x, -162, 8), GOLD, 2))
          .join('') +
        cord('M-104 -148Q0 -136 104 -148', '#e8d0a0', 3),
    );
    // The rope sags to -142 in the middle, so the middle rug is hung and painted 4 lower than its
    // neighbours. The delays 0, 12 and 24 let the wind pass from left to right.
    it.cloth('rug0', -62, -146, 92, rug(-62, 48, 92, '#d9584f', GOLD), 0, 4)
      .cloth('rug1', 0, -142, 112, `<g transform="translate(0 4)">${rug(0, 54, 108, '#3fa8a8', '#fff0d0')}</g>`, 12, 4)
      .cloth('rug2', 62, -146, 84, rug(62, 46, 84, '#e8a83c', '#a8402c'), 24, 4);
  },
  bunting(it) {
    // Follows the rope drawn below closely: both start at -150 and hang at -116 in the middle. The
    // curves are not the same formula, so a change to the rope's sag has to be made here too.
    const at = (t: number) => [-116 + t * 232, -150 + Math.sin(t * Math.PI) * 34];
    const shade = (x: number) => `<g transform="translate(${x} 0)">${shadow(32, 9)}</g>`;
    it.piece(
      'posts',
      0,
      0,
      shade(-118) +
        shade(118) +
        [-118, 118]
          .map(
            (x) =>
              shape(box(x - 6, -164, 12, 166, 3), '#9a6a4c', 4) +
              shape(
                `${x - 13},-158! ${x - 10},-170 ${x},-175 ${x + 10},-170 ${x + 13},-158! ${x + 4},-161 ${x - 5},-156`,
                '#f6faff',
                2,
              ) +
              shape(`${x - 22},3! ${x - 8},-8 ${x + 10},-6 ${x + 22},3! ${x},6`, '#f6faff', 2),
          )
          .join('') +
        cord('M-116 -150Q0 -82 116 -150', '#e8d0a0', 3),
    );
    ['#dc4f4c', '#ffc93f', '#4fb49c', '#4a8fe0', '#b57af0', '#ff8a4a', '#dc4f4c'].forEach((color, i) => {
      // Gives t from 0.1 to 0.9 with the fourth flag at exactly 0.5, so the row is symmetrical and
      // keeps clear of the posts.
      const [x, y] = at((i + 0.75) / 7.5);
      it.cloth(
        `flag${i}`,
        x,
        y,
        42,
        shape(`! ${x - 12},${y} ${x + 12},${y} ${x + 12},${y + 42} ${x},${y + 32} ${x - 12},${y + 42}`, color, {
          shade: 3,
          rim: 2.4,
          inside: stroke(`M${x} ${y + 8}l6 7l-6 7l-6 -7Z`, '#fff6e0', 2.6),
        }),
        i * 5,
        9,
      );
    });
  },
  torch(it) {
    it.piece(
      'stand',
      0,
      0,
      shadow(30, 10) +
        stroke('M0 -70L-17 0M0 -70L17 0', INK, 11) +
        stroke('M0 -70L-17 0M0 -70L17 0', IRON, 6) +
        shape(box(-6, -104, 12, 76, 3), '#9a6444', { shade: 4, inside: stroke('M-8 -40L8 -50M-8 -56L8 -66', GOLD, 3) }),
    ).fire(0, -106, 0.85);
    // Added after the fire so that its bars stand in front of the flames' feet.
    it.piece(
      'cage',
      0,
      0,
      shape('! -15,-118 15,-118 9,-98 -9,-98', IRON, {
        shade: 3,
        rim: 2.4,
        inside: stroke('M-5 -118L-3 -98M5 -118L3 -98', darker(IRON, 0.4), 2.4),
      }),
    );
  },
  incense(it) {
    // Same layering as the other bowls: legs, then fire, then the bowl that hides where the flames
    // begin.
    it.piece(
      'legs',
      0,
      0,
      shadow(46, 13) +
        [-1, 1].map((s) => cord(`M${s * 16} -44Q${s * 38} -30 ${s * 26} 0`, BRONZE, 8)).join('') +
        cord('M0 -40V4', BRONZE, 8),
    ).fire(0, -74, 0.95, JADE, 'glow');
    it.piece(
      'bowl',
      0,
      0,
      shape('-38,-82! 38,-82! 36,-56 18,-38 -18,-38 -36,-56', BRONZE, {
        shade: 7,
        rim: 3.4,
        inside: stroke('M-38 -62Q0 -52 38 -62', '#f0c060', 5),
      }) +
        shape(box(-43, -90, 86, 11, 4), '#f0c060', 3) +
        [-1, 1]
          .map((s) => stroke(oval(s * 41, -64, 8, 9), INK, 8) + stroke(oval(s * 41, -64, 8, 9), BRONZE, 3.6))
          .join(''),
    );
  },
  bell(it) {
    it.piece(
      'frame',
      0,
      0,
      shadow(94, 17) +
        [-62, 62]
          .map(
            (x) =>
              shape(`! ${x - 8},2 ${x - 7},-150 ${x + 7},-150 ${x + 8},2`, '#c8584a', 5) +
              shape(box(x - 13, -12, 26, 14, 3), '#efe5cc', 3),
          )
          .join('') +
        shape(box(-72, -132, 144, 11, 3), '#c8584a', 4) +
        shape('-98,-164! -50,-154 50,-154 98,-164! 92,-144! 50,-140 -50,-140 -92,-144!', '#3f9a96', {
          shade: 4,
          rim: 3.4,
        }),
    );
    // The clapper comes before the bell, so the bell covers its cord and only the ball shows at
    // the rim. It swings wider than the bell (15 against 10) and 5 frames later, as a loose weight
    // would.
    it.piece(
      'clapper',
      0,
      -120,
      stroke('M0 -116V-36', INK, 6) + stroke('M0 -116V-36', '#e8d0a0', 2.6) + shape(ball(0, -38, 8), '#f0c060', 3),
      'r ~15@5',
    );
    it.piece(
      'bell',
      0,
      -122,
      stroke('M0 -122V-108', INK, 8) +
        shape('0,-112 17,-106 24,-84 28,-58 38,-46! 0,-40 -38,-46! -28,-58 -24,-84 -17,-106', BRONZE, {
          shade: 8,
          rim: 3.6,
          inside:
            stroke('M-34 -58Q0 -50 34 -58M-26 -90Q0 -84 26 -90', '#f0c060', 5) + stroke(oval(0, -73, 8), '#f0c060', 3),
        }),
      'r ~10',
    );
  },
  fish(it) {
    // leaps out of the water every four seconds
    const body =
      shape('-26,0 -10,-11 12,-9 24,0 12,8 -10,10', '#ff9a5c', {
        shade: 4,
        rim: 2.6,
        inside: fill('-20,6 0,2 24,4 10,12 -10,12', '#fff0d8'),
      }) +
      shape('-22,0! -40,-13 -36,0! -40,13', '#ff7a4a', 3) +
      fill(oval(14, -2, 2.6), INK) +
      shape('-4,-9! 0,-18 10,-9!', '#ff7a4a', 2);
    // The leap takes frames 10 to 32, with the top at 21. The fish is visible only from about 10
    // to 32; for the rest of the 120 frames it waits unseen, and the return from x 44 to -44
    // happens while it is hidden.
    it.sprite(
      'fish',
      body,
      'x 0:-44 10:-44 32:44 120:44 | y 0:-16 10:-16 21:52 32:-16 120:-16 | r 0:62 10:62 32:-62 120:-62',
      '0:0 9:0 11:1 31:1 33:0 120:0',
    );
    const ring = stroke(oval(0, 0, 22, 8), '#2f8fc8', 5, 0.7) + stroke(oval(0, 0, 22, 8), '#ffffff', 2.6);
    it.swarm('ring', 2, ring, (i) => {
      // One ring where the fish leaves the water (frame 10, x -42) and one where it falls back
      // (frame 31, x 42). These numbers must move together with the keys of the fish.
      const t = 10 + i * 21,
        x = i ? 42 : -42;
      return [
        `x 0:${x} 120:${x} | ${both(`0:0 ${t}:0.3 ${t + 22}:1.5 120:1.5`)}`,
        `0:0 ${t - 1}:0 ${t + 1}:1 ${t + 22}:0 120:0`,
      ];
    });
    it.swarm('drop', 8, fill(oval(0, 0, 4, 5), '#2f8fc8') + fill(oval(0, -1, 2.4, 3.2), '#d4f4ff'), (i) => {
      // The first four drops belong to the take-off, the other four to the landing. `far` spreads
      // a group to -22.5, -7.5, 7.5 and 22.5.
      const t = i < 4 ? 10 : 31,
        x = i < 4 ? -42 : 42,
        far = ((i % 4) - 1.5) * 15;
      return [
        `x 0:${x} ${t}:${x} ${t + 14}:${x + far} 120:${x + far} | y 0:0 ${t}:0 ${t + 6}:${22 + 14 * chance(i)} ${t + 14}:0 120:0`,
        `0:0 ${t - 1}:0 ${t}:1 ${t + 12}:1 ${t + 14}:0 120:0`,
      ];
    });
    // Has to match the last key in the tracks above; without it the clip would be closed at 40.
    return 120;
  },
  vortex: turnVortex,
};

/** What the air carries over a land: `count` things cross an area of 480 x 360 px above the origin, blown by [x, y]. */
const air =
  (
    name: string,
    art: string,
    count: number,
    [windX, windY]: readonly number[],
    { sway = 0, turn = 0, frames = 180 } = {},
  ): Play =>
  (it) => {
    it.swarm(name, count, art, (i) => {
      // Multiples of 0.618 without their whole part spread the births unevenly but without clumps:
      // with 180 frames the first four fall at 0, about 111, 42 and 154.
      const born = ((i * 0.618) % 1) * frames,
        x = (chance(i + 2) - 0.5) * 480 - windX / 2,
        y = (windY < 0 ? 360 : 0) + (chance(i + 9) - 0.5) * 200;
      // The sway changes sides at every quarter and has the same sign at birth and end, so the
      // whole drift is still exactly `windX`.
      const keys = [0, 0.25, 0.5, 0.75, 1].map((t, k) => [t * frames, x + windX * t + (k % 2 ? sway : -sway)]);
      // `turn` is a number of degrees here and hides the imported function of that name.
      // Neighbours turn in opposite directions; 0 leaves the rotation out altogether.
      return [
        `x ${around(frames, born, keys)} | y ` +
          `${around(frames, born, [
            [0, y],
            [frames, y + windY],
          ])}${turn ? ` | r >${i % 2 ? turn : -turn}` : ''}`,
        around(frames, born, [
          [0, 0],
          [frames * 0.12, 1],
          [frames * 0.85, 1],
          [frames, 0],
        ]),
      ];
    });
    return frames;
  };
/**
 * The line is drawn first and the fill covers its inner half, so 1.5 of the 3 px remain visible.
 */
const flat = (points: string, color: string, line: string): string => stroke(points, line, 3) + fill(points, color);
const weather: Choices<Play> = {
  leaves: air('leaf', flat('0,-8! 6,-1 0,8! -6,-1', '#a8d84e', '#4f8a3a'), 7, [150, -330], { sway: 22, turn: 360 }),
  dust: air(
    'streak',
    fill('-34,0! 0,-2.6 34,0! 0,2.6', '#d8a860', 0.5) + fill('-30,-1! 0,-2.4 30,-1! 0,0.4', '#fff8e0', 0.9),
    9,
    [420, 10],
    { frames: 75 },
  ),
  snowfall: air('flake', flat(oval(0, 0, 3), '#ffffff', '#9fbfe8'), 22, [70, -360], { sway: 12 }),
  spores: air('spore', halo(0, 0, 11) + flat(oval(0, 0, 2.4), '#c8fff0', '#3f9ab0'), 10, [40, 260], { sway: 16 }),
  petals: air('petal', flat('0,-7! 5,0 0,6! -5,0', '#d8c0ff', '#8a6ac8'), 9, [190, -320], { sway: 20, turn: 360 }),
};

/**
 * Builds a new rig on every call. A name that is in neither table ends in an error, since there is
 * no recipe to call. Should both tables ever share a name, the one in `weather` wins.
 */
export function moving(name: string): Rig[] {
  const it = new Thing();
  return [it.run({ ...things, ...weather }[name](it) ?? 40)];
}
