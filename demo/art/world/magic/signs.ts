// Signs of the game itself: drops, levels, journeys, warnings, and the lines of magic between two places.
import type { Choices } from '../brush/look';
import { chance, darker, fade, fill, halo, oval, type Stop, shape, stroke } from '../brush/paint';
import type { Spell } from './brush';
import { around, both, column, glint, medal, orbit, polar, ring, star, wreath } from './brush';

/**
 * Paints the signs that the game lays over its world: level-ups, finds on the ground, teleports,
 * danger zones and the lines of magic between two places. A spell receives an effect and a look
 * with colour and grade, adds sprites and swarms to the effect, and closes it with `run`, whose
 * number is the length of the clip in frames. The times in the motion strings are written for that
 * length, so the two change together. What lies on the ground hangs on the bone `floor`, and
 * `floor()` is called before the first sprite that names it as parent.
 */
const CYAN = '#5fe0ff';
/** Colours of the ten grades, as on the cells of the bag. */
const GRADES = [
  '#74cea6',
  '#72b6e3',
  '#ca80ee',
  '#e4ad57',
  '#fe7d23',
  '#ff5a59',
  '#ff94ff',
  '#f6f86d',
  '#58e2f4',
  '#ffffff',
];
const RAINBOW: readonly Stop[] = [
  [0, '#d2a3f9', 0],
  [0.3, '#d2a3f9', 0.7],
  [0.55, '#4cf4ff', 0.85],
  [0.78, '#ecff4c', 0.9],
  [1, '#27ff1c', 0.9],
];

/** A circle and a pillar of light under somebody who has gained a level. */
const riseBehind: Spell = (fx, { color }) => {
  // Neither this half nor `riseBefore` calls `run`: `levelup` puts both into one clip, which may
  // be closed only once. Their keys run to 48, the length the callers use.
  fx.floor().sprite(
    'circle',
    ring(62, color, 6) + ring(46, color, 2.5) + fill(star(44, 0.3), color, 0.5),
    `r 0:0 48:120 | ${both('0:0.1 8:1.15 12:1 40:1 48:1.3')}`,
    '0:0 5:1 38:1 48:0',
    { parent: 'floor' },
  );
  fx.sprite(
    'pillar',
    column('rise', color, 46, 210),
    'sx 0:0.1 8:1.1 14:0.9 36:0.8 48:0 | sy 0:0.2 8:1.05 48:1.1',
    '0:0 6:0.9 34:0.7 48:0',
  );
};
/** Arrows and sparks that rise around them. */
const riseBefore: Spell = (fx, { color }) => {
  const chevron = '! 0,-22 24,2 24,16 0,-6 -24,16 -24,2';
  fx.swarm(
    'arrow',
    5,
    stroke(chevron, '#a8602c', 11) + stroke(chevron, '#ffffff', 6) + shape(chevron, '#ffb52e', { line: 0, shade: 4 }),
    (i) => {
      // The arrows start 4 frames apart. The last (i 4) has x 0, so it takes the larger size and
      // starts at 150: it appears from frame 20, climbs to 194 by frame 40 and is gone by 44. The
      // cap at 47 keeps the keys in order before the closing one at 48.
      const t = i * 4,
        x = [-58, 58, -58, 58, 0][i],
        from = x ? 10 : 150,
        size = x ? 0.75 : 1.2; // beside the hero, the last above the head
      return [
        `x 0:${x} 48:${x} | y 0:${from} ${4 + t}:${from} ${24 + t}:${from + (x ? 110 : 44)} 48:${from + (x ? 120 : 50)} | ` +
          `${both(`0:0.2 ${4 + t}:0.3 ${9 + t}:${size * 1.15} ${13 + t}:${size} 48:${size}`)}`,
        `0:0 ${4 + t}:0 ${7 + t}:1 ${20 + t}:1 ${Math.min(28 + t, 47)}:0 48:0`,
      ];
    },
  );
  // No opacity is returned; the glints appear and vanish through their size, which is 0 at both
  // ends.
  fx.swarm('glint', 10, glint(color, 12), (i) => {
    const x = (chance(i) - 0.5) * 110,
      start = chance(i + 5) * 22;
    return [
      `x 0:${x} 48:${x * 0.8} | y 0:0 ${start}:6 48:${110 + 70 * chance(i + 2)} | r 0:0 48:90 | ` +
        `${both(`0:0 ${start}:0 ${start + 8}:1.1 48:0`)}`,
    ];
  });
};

export const signs: Choices<Spell> = {
  // The light goes in first so that the arrows lie over it. The next two spells give the halves
  // singly, for a figure to stand between them; all three last 48 frames, so the halves keep in
  // step.
  levelup(fx, look) {
    riseBehind(fx, look);
    riseBefore(fx, look);
    fx.run(48);
  },
  levelup_back(fx, look) {
    riseBehind(fx, look);
    fx.run(48);
  },
  levelup_front(fx, look) {
    riseBefore(fx, look);
    fx.run(48);
  },
  aura(fx, { color }) {
    // Six runes sit at radius 54, between the rings of 43 and 66. They look the same after 60
    // degrees, which is why the turn of 60 loops without a seam.
    const rune = 'M-5 5L0 -6L5 5M-3 1L3 1',
      runes = wreath(6, stroke(rune, darker(color, 0.5), 5.4) + stroke(rune, '#ffffff', 2.6), 54);
    fx.floor().sprite('outer', ring(66, color, 4) + ring(43, color, 2) + runes, 'r >60', undefined, {
      parent: 'floor',
    });
    // Two triangles with their corners at radius 40 form a six-pointed star. A turn of 60 degrees
    // lays one onto the other, so this loop closes too, against the direction of the runes.
    fx.sprite(
      'inner',
      fill('M0 -40L34.6 20L-34.6 20Z', color, 0.4) +
        fill('M0 40L34.6 -20L-34.6 -20Z', color, 0.4) +
        stroke('M0 -40L34.6 20L-34.6 20ZM0 40L34.6 -20L-34.6 -20Z', darker(color, 0.45), 6, 0.5) +
        stroke('M0 -40L34.6 20L-34.6 20ZM0 40L34.6 -20L-34.6 -20Z', color, 3.5) +
        halo(0, 0, 40),
      'r >-60 | sx ~0.04*2 | sy ~0.04*2',
      undefined,
      { parent: 'floor' },
    );
    const drop =
      halo(0, 0, 13) +
      fill(oval(0, 0, 6.4), darker(color, 0.5), 0.5) +
      fill(oval(0, 0, 5), color) +
      fill(oval(0, 0, 2.5), '#ffffff');
    const mote = `<g transform="scale(.5 1.6)">${drop}</g>`;
    fx.swarm('mote', 9, mote, (i) => {
      // Unit directions, stretched to 58 across and 24 in depth, place the motes on a flattened
      // circle. The births (0, 23, 46, 9, ...) are mixed so that neighbours don't rise together.
      // They are invisible from frame 50 of their life, before they jump back down.
      const [x, y] = polar(i * 137, 1),
        born = (i * 23) % 60;
      return [
        `x 0:${x * 58} 60:${x * 58} | y ${around(60, born, [
          [0, -y * 24],
          [60, 100 - y * 24],
        ])}`,
        around(60, born, [
          [0, 0],
          [12, 1],
          [34, 0.7],
          [50, 0],
          [60, 0],
        ]),
      ];
    }).run(60);
  },
  /** Health that lies on the ground: it beats, and waits to be picked up. */
  heart(fx, { color }) {
    const heart = 'M0 24C-34 0 -30 -22 -14 -22C-6 -22 0 -16 0 -11C0 -16 6 -22 14 -22C30 -22 34 0 0 24Z';
    fx.floor().sprite('pool', halo(0, 0, 40) + ring(26, color, 2), both('~0.1'), undefined, { parent: 'floor' });
    fx.sprite('heart', shape(heart, color, { shade: 5, rim: 4 }), `y ~4+18 | ${both('~0.07*2')}`);
    fx.swarm('glint', 3, glint('#ffd0d4', 9), (i) => {
      // `y` is subtracted because motion heights count upwards, and 20 brings the circle to about
      // the height at which the heart floats.
      const [x, y] = polar(i * 120 + 40, 28);
      return [`x ~3@${i * 20}+${x} | y ~6@${i * 15}+${20 - y}`, `~0.45@${i * 20}+0.5`];
    }).run(60);
  },
  /** The better the find, the higher the beam; from grade 4 with a ring, from 7 with circling stars, at 10 in all colours. */
  drop(fx, { color, grade = 4 }) {
    // A given colour wins over that of the grade. Grades count from 1, so grade 4 reads entry 3.
    // Height and half width grow with the grade: 160 and 14.6 at grade 4, 250 and 20 at grade 10.
    const tint = color ?? GRADES[grade - 1],
      high = 100 + grade * 15,
      wide = 11 + grade * 0.9,
      fine = grade === 10;
    fx.floor().sprite(
      'pool',
      halo(0, 0, 46) + ring(30, fine ? '#d2a3f9' : tint, 3) + (grade > 3 ? ring(40, fine ? CYAN : tint, 2) : ''),
      both('~0.08'),
      undefined,
      { parent: 'floor' },
    );
    // Rays come from grade 6 on. With eight points the star looks the same after 45 degrees, so
    // the loop closes.
    if (grade > 5) fx.sprite('rays', fill(star(58, 0.34, 8), tint, 0.55), 'r >45', undefined, { parent: 'floor' });
    // A darker column, 3 wider on either side, goes behind the beam and gives it an edge against
    // bright ground.
    fx.sprite('shade', column('shade', darker(tint, 0.5), wide + 3, high), 'sx ~0.1*2', '0:0.55 40:0.55');
    // The fill finds its gradient by the id `rainbow`, so the name in `fade` and the one in `url`
    // must agree. The shape narrows to 0.8 of its width at the foot.
    if (fine)
      fx.sprite(
        'beam',
        fade('rainbow', RAINBOW) +
          fill(`! ${-wide},${-high} ${wide},${-high} ${wide * 0.8},2 ${-wide * 0.8},2`, 'url(#rainbow)'),
        'sx ~0.1*2',
        '0:1 40:1',
      );
    else fx.sprite('beam', column('beam', tint, wide, high), 'sx ~0.1*2', '0:0.85 20:1 40:0.85');
    // The white core is weakest at frame 20, just when a plain beam is strongest, so the light
    // shifts between the two rather than flashing as a whole.
    fx.sprite('ray', column('ray', '#ffffff', wide * 0.36, high * 0.9), 'sx ~0.16@5*2', '0:0.9 20:0.7 40:0.9');
    // The count grows with the grade: 5 glints at grade 4, 8 at grade 10.
    fx.swarm('glint', 3 + Math.ceil(grade / 2), glint(fine ? CYAN : tint, 10), (i) => {
      const x = (chance(i + 1) - 0.5) * 52,
        born = (i * 7) % 40;
      return [
        `x 0:${x} 40:${x} | y ${around(40, born, [
          [0, 0],
          [40, high * (0.45 + 0.4 * chance(i + 4))],
        ])} | ` +
          `${both(
            around(40, born, [
              [0, 0],
              [16, 1],
              [40, 0],
            ]),
          )}`,
      ];
    });
    if (grade > 6)
      fx.swarm('star', 3, medal(9, fine ? '#fff6c8' : tint), (i) => {
        // The stars start 13.3 frames apart, a third of the loop, and so stay spread around the
        // beam. `fade` is the opacity track here and hides the imported function.
        const [motion, fade] = orbit(40, i * 13.3, 32, 9, 30 + i * 4);
        return [`${motion} | r >72`, fade];
      });
    fx.run(40);
  },
  teleport(fx) {
    fx.floor().sprite(
      'circle',
      ring(60, CYAN, 5) + stroke(star(56, 0.55, 6), CYAN, 3.4) + fill(oval(0, 0, 44), '#ffffff', 0.4),
      `r 0:0 36:180 | ${both('0:0.1 7:1.1 26:1 36:0')}`,
      '0:0 4:1 30:1 36:0',
      { parent: 'floor' },
    );
    // The white line follows only the lower, nearer half of the ellipse, which makes the hoop look
    // round in depth.
    const hoop =
      stroke(oval(0, 0, 54, 17), '#2f6fc0', 9, 0.65) +
      stroke(oval(0, 0, 54, 17), CYAN, 5.4) +
      stroke('M-50 6A54 17 0 0 0 50 6', '#ffffff', 2.6);
    fx.swarm('hoop', 4, hoop, (i) => {
      // Hoops start at 0, 5, 10 and 15. The last would fade out at 35, one frame before the end;
      // the cap keeps any later one from passing the closing key.
      const t = i * 5;
      return [
        `y 0:0 ${t}:0 ${t + 18}:170 36:190 | ${both(`0:0.6 ${t}:0.7 ${t + 6}:1.05 ${t + 15}:0.9 ${t + 20}:0.2 36:0.1`)}`,
        `0:0 ${t}:0 ${t + 3}:1 ${t + 16}:1 ${Math.min(t + 20, 35)}:0 36:0`,
      ];
    });
    const tile = shape('! 0,-9 8,0 0,9 -8,0', CYAN, {
      line: 2,
      shade: 2,
      rim: 0,
      inside: fill('! 0,-9 -8,0 0,2', '#ffffff', 0.9),
    });
    fx.swarm('tile', 12, tile, (i) => {
      // Tiles alternate between left and right. They hold their distance until `t + 8`, then are
      // drawn in to a fifth of it while they rise. The starting height is asked for twice with the
      // same argument and must come out the same, or the tile would drift before its time.
      const x = (i % 2 ? 1 : -1) * (44 + 20 * chance(i)),
        t = 4 + chance(i + 3) * 14;
      return [
        `x 0:${x} ${t + 8}:${x} 36:${x * 0.2} | y 0:${70 * chance(i + 8)} ${t}:${70 * chance(i + 8)} 36:${190 + 40 * chance(i)} ` +
          `| r 0:0 36:180 | ${both(`0:0 ${t}:0 ${t + 5}:1.1 36:0`)}`,
      ];
    }).run(36);
  },
  warning(fx) {
    // one metre of danger: the disc grows until the blow lands
    const disc = fill(oval(0, 0, 100), '#ff3c3c', 0.26),
      teeth = wreath(12, fill('! -8,-93 8,-93 0,-78', '#ff4a4a', 0.85));
    const edge = (
      [
        ['#7a1730', 9, 0.6],
        ['#ff4a4a', 5, 1],
        ['#ffe0d0', 1.8, 1],
      ] as const
    )
      .map(([tint, width, opacity]) => stroke(oval(0, 0, 100), tint, width, opacity))
      .join('');
    fx.floor().sprite('disc', disc, both('0:1 45:1'), '0:0 4:1 45:1', { parent: 'floor' });
    // Grows from nothing to the full radius of 100 in 45 frames, so it meets the edge exactly as
    // the clip ends. `run` must be given the time that passes until the blow.
    fx.sprite('fill', disc + stroke(oval(0, 0, 100), '#ff8a6a', 3), 'sx >1 | sy >1', undefined, { parent: 'floor' });
    // Twelve teeth repeat after 30 degrees, so the turn of 30 ends on the same picture.
    fx.sprite('edge', edge + teeth, 'r >30', '0:0 4:1 45:1', { parent: 'floor' }).run(45);
  },
  /** 300 px long, to the right: the game stretches it. */
  beam(fx) {
    // `h` is half the thickness; the three layers of 19, 15 and 8 give a soft edge, the colour and
    // a white core.
    const body = (h: number, color: string, opacity = 1) => fill(`! 0,${-h} 300,${-h} 300,${h} 0,${h}`, color, opacity);
    fx.sprite('body', body(19, '#2f6fc0', 0.5) + body(15, CYAN) + body(8, '#ffffff'), 'sy ~0.12*3');
    // Six arcs of 50 px make up the 300. The control points lie 34 off the line, so the wave
    // itself swings 17 to either side. Below, its height is mirrored back and forth twice in 12
    // frames, which makes it writhe.
    const curl = `M0 0${[0, 1, 2, 3, 4, 5].map((i) => `Q${i * 50 + 25} ${i % 2 ? 34 : -34} ${i * 50 + 50} 0`).join('')}`;
    fx.sprite('curl', stroke(curl, '#2f6fc0', 8, 0.6) + stroke(curl, '#b8f4ff', 4), 'sy 0:1 3:-1 6:1 9:-1 12:1');
    const flare = halo(0, 0, 44) + fill(star(36, 0.5, 8), CYAN) + fill(star(24, 0.5, 8), '#ffffff');
    fx.swarm('flare', 2, flare, (i) => [`x 0:${i * 300} 12:${i * 300} | r >45 | ${both(`~0.12*2+${1 + i * 0.25}`)}`]);
    // The sparks burst only from the far end, at x 300, and fly up to 58 away. Six births 2 frames
    // apart fill the 12 frames.
    fx.swarm('spark', 6, glint(CYAN, 11), (i) => {
      const [x, y] = polar(i * 60, 1),
        born = i * 2;
      return [
        `x ${around(12, born, [
          [0, 300],
          [12, 300 + x * 58],
        ])} | y ${around(12, born, [
          [0, 0],
          [12, y * 58],
        ])} | ` +
          `${both(
            around(12, born, [
              [0, 0.4],
              [4, 1],
              [12, 0],
            ]),
          )}`,
      ];
    }).run(12);
  },
  /** Lightning, 300 px long, to the right: three shapes take turns. */
  chain(fx) {
    const bolt = (seed: number) => {
      // Points 0 and 8 stay on the line, so any seed gives a bolt that starts at 0 and ends at 300
      // and meets the flares there. Those between jump to alternate sides by at least 8.
      const jag = (i: number) => (i % 8 ? (i % 2 ? -1 : 1) * (8 + 20 * chance(seed + i)) : 0),
        up = seed % 2 ? -1 : 1;
      const points = Array.from({ length: 9 }, (_, i) => `${i * 37.5} ${jag(i).toFixed(1)}`),
        path = `M${points.join('L')}`;
      // Two twigs leave the bolt at points 3 and 6, to opposite sides; an odd seed swaps the
      // sides.
      const fork = `M${points[3]}l22 ${up * -26}l14 -6M${points[6]}l18 ${up * 24}l12 5`;
      return (
        stroke(path, '#3a48b0', 15, 0.55) +
        stroke(path + fork, '#6f8cff', 8) +
        stroke(fork, '#cfe0ff', 2.4) +
        stroke(path, '#ffffff', 4)
      );
    };
    fx.bone('bolt', 'root', 0, 0).part('bolt', 'bolt', bolt(1), {
      picture: 'bolt1',
      swap: { bolt2: bolt(12), bolt3: bolt(33) },
    });
    // The picture changes every 2 frames and no shape follows itself, not even from the last back
    // to the first. The names must be those given as `picture` and `swap` above.
    Object.assign(fx.moves, { bolt: 'sy ~0.2*2', '@bolt': 'a 0:bolt1 2:bolt2 4:bolt3 6:bolt1 8:bolt3 10:bolt2' });
    const flare = halo(0, 0, 36) + fill(star(30, 0.3, 6), '#6f8cff') + fill(star(20, 0.34, 6), '#ffffff');
    fx.swarm('flare', 2, flare, (i) => [`x 0:${i * 300} 12:${i * 300} | r >60 | ${both('~0.2*3')}`]);
    fx.run(12);
  },
  step_blossom(fx) {
    const petal = shape('0,9! -9,-2 -4,-12 0,-9! 4,-12 9,-2', '#ffa0c4', { line: 1.8, shade: 2, rim: 0 });
    const petals = wreath(5, petal, 14) + fill(oval(0, 0, 5), '#ffd45e');
    fx.floor().sprite('print', petals, `r 0:-40 36:10 | ${both('0:0.1 5:1.15 8:1 36:1')}`, '0:0 2:1 23:1 36:0', {
      parent: 'floor',
    });
    // Larger dark petals under smaller white ones leave a thin rim around the blossom.
    const head =
      wreath(5, fill(oval(0, 0, 5.6, 6.6), '#c04a7c'), 5) + wreath(5, fill(oval(0, 0, 3.9, 4.9), '#ffffff'), 5);
    const flower =
      `${stroke('M0 0Q-2 -10 0 -18', '#3f8f4a', 3.4)}<g transform="translate(0 ` +
      `-22)">${head}${fill(oval(0, 0, 3.4), '#ffc93f')}</g>`;
    // The second flower stands 34 to the right and 3 higher, and sprouts 4 frames after the first:
    // full size at 13 instead of 9. Both begin to shrink at 27.
    fx.swarm('flower', 2, flower, (i) => [
      `x 0:${i * 34 - 19} 36:${i * 34 - 19} | y 0:${i * 3} 36:${i * 3} | r ~9@${i * 6}*2 | ` +
        `${both(`0:0 ${4 + i * 4}:0 ${9 + i * 4}:1.25 ${12 + i * 4}:1 27:1 36:0`)}`,
    ]);
    // Four petals start at -24, -8, 8 and 24 and are flung outwards to -45, -15, 15 and 45. They
    // reach their highest point at frame 12 and have faded by the time they land.
    fx.swarm('petal', 4, fill('0,-5! 5,0 0,6! -4,1', '#ff7aac'), (i) => [
      `x 0:${i * 16 - 24} 36:${i * 30 - 45} | y 0:2 12:${i % 2 ? 20 : 32} 36:2 | r 0:0 36:${180 + i * 60}`,
      '0:0 4:1 25:1 36:0',
    ]).run(36);
  },
};
