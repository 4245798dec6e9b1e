// The worm that swallowed a pharaoh, crown and all. Its rings ride on each other, so a bulge can wander up the neck.
import type { Moves } from '../../brush/clip';
import { addEyes, gaze } from '../../brush/eyes';
import type { Clips, Creature } from '../../brush/look';
import { darker, fill, INK, oval, shadow, shape, stroke } from '../../brush/paint';
import { Rig } from '../../brush/rig';
import { bulk } from './bulk';

/**
 * Centre x, centre y and radius, from the ground up. The index ties everything together: it names
 * the bone and the part, sets the parent, and shifts the timing in the clips. The head and the
 * collar hang on ring4 by name, so another ring on top means changing those as well.
 */
const RINGS = [
  [-34, -36, 76],
  [-50, -84, 73],
  [-52, -130, 69],
  [-38, -176, 65],
  [-10, -216, 60],
];
/** The same text for every ring, later and later: how a wave runs up the body. */
const rings = (write: (i: number) => string): Moves => Object.fromEntries(RINGS.map((_, i) => [`ring${i}`, write(i)]));

/**
 * Rings are chained, so their turns add up: in attack1 they lean back 9, 8, 7, 6 and 5, together
 * 35, then fall forward by 77. In attack3 the swelling peaks at frame 10 + 5i, from 10 on ring0 to
 * 30 on ring4; the head follows at 37, and jaw and sand open at 41, so a shift in one needs a
 * shift in all. In attack2 ground moves between frames 16 and 31, while the neck is down in the
 * dune.
 */
const moves: Clips = {
  idle: [
    60,
    {
      ...rings((i) => `r ~${1.6 + i * 0.3}@${i * 5} | sx ~0.02@${i * 6}`),
      head: 'r ~3@28',
      jaw: 'r ~-3@32+-3',
      hood: 'r ~2@34 | sx ~0.02@20',
      dune: 'sx ~0.01',
      '@eyes': 'a 0:eyes 42:eyes_shut 45:eyes',
    },
  ],
  walk: [
    32,
    {
      ...rings((i) => `r ~${i % 2 ? -5 : 5}@${i * 3} | sx ~0.04@${i * 4}`),
      head: 'r ~4@14',
      jaw: 'r ~-4@16+-4',
      hood: 'r ~4@18',
      dune: 'sx ~0.05*2 | sy ~0.08@4*2',
    },
  ],
  attack1: [
    46,
    {
      // bends far back, falls on its prey like a tower
      ...rings((i) => `r 0:0 16:${9 - i} 20:${9 - i} 24:${-9 - i * 3.2} 32:${-8 - i * 3} 46:0`),
      ground: 'x 0:0 18:-10 25:26 32:26 46:0',
      head: 'r 0:0 17:-16 20:-12 25:34 32:30 46:0',
      jaw: 'r 0:-3 12:-14 20:-46 24:-46 27:2 34:-4 46:-3',
      hood: 'r 0:0 18:-10 26:20 46:0 | sx 0:1 18:1.1 26:0.92 46:1',
      dune: 'sy 0:1 24:0.9 28:1.2 46:1',
    },
  ],
  attack2: [
    66,
    {
      // sinks into the sand, only the hood looks out; then it shoots up, jaws first
      body: 'sy 0:1 16:0.8 32:0.8 37:1.1 42:1 66:1',
      ground: 'x 0:0 16:0 31:50 46:50 66:0',
      dune:
        'sx 0:1 16:1.1 20:1.14 24:1.08 28:1.14 32:1.06 37:1.3 66:1 | ' +
        'sy 0:1 16:1.9 20:2.1 24:1.9 28:2.1 32:2 37:1.8 46:1 66:1',
      ...rings(
        (i) =>
          `y 0:0 ${10 + i}:${i ? -31 : 0} 32:${i ? -31 : 0} 37:${i ? 16 : 0} ` +
          `42:2 66:0 | r 0:0 32:0 38:${3 - i} 48:${-i} 66:0`,
      ),
      head: 'r 0:0 16:-4 20:-2 24:-6 28:-2 31:-8 37:40 46:34 66:0 | y 0:0 14:-26 32:-26 37:0 66:0',
      jaw: 'r 0:-3 16:4 30:4 36:-56 46:-50 51:0 66:-3',
      hood: 'r 0:0 37:-14 66:0 | sx 0:1 38:1.2 66:1',
      '@eyes': 'a 0:eyes 12:eyes_shut 31:eyes',
    },
  ],
  attack3: [
    66,
    {
      // something wanders up its neck, ring by ring, and out
      ...rings(
        (i) =>
          `sx 0:1 ${4 + i * 5}:1 ${10 + i * 5}:1.5 ${17 + i * 5}:0.98 66:1 | sy 0:1 ${4 + i * 5}:1 ` +
          `${10 + i * 5}:1.2 ${17 + i * 5}:1 66:1 | r 0:0 32:${4 - i * 0.4} 40:${-5 - i} 50:${-4 - i} 66:0`,
      ),
      head: 'r 0:0 30:-14 36:-14 41:16 50:14 66:0 | sx 0:1 32:1 37:1.2 42:0.96 66:1 | sy 0:1 32:1 37:1.2 42:0.96 66:1',
      jaw: 'r 0:-3 34:3 38:4 41:-52 50:-48 56:0 66:-3',
      hood: 'sx 0:1 30:0.92 40:1.24 66:1 | r 0:0 40:8 66:0',
      '@sand': 'o 0:0 39:0 41:1 49:1 54:0 66:0',
      sand: 'sx 0:0.2 39:0.2 45:1 54:1.3 66:1.3 | sy 0:0.3 39:0.3 45:1 54:1.2 66:1.2',
      dune: 'sy 0:1 8:1.2 20:1 66:1',
    },
  ],
  hit: [
    10,
    {
      ...rings((i) => `r 0:0 ${2 + (i > 2 ? 1 : 0)}:2 10:0`),
      head: 'r 0:0 3:10 10:0',
      hood: 'r 0:0 3:8 10:0',
      '@eyes': 'a 0:eyes_hurt 9:eyes',
    },
  ],
  die: [
    84,
    {
      // rears up, cramps, and goes down in a spiral; the sand takes it back
      ...rings(
        (i) =>
          `r 0:0 10:${i % 2 ? -9 : 9} 18:${i % 2 ? 9 : -9} 26:${i % 2 ? -7 : 7} 34:3 ` +
          `48:${-9 - i * 3.2} 54:${-7 - i * 3} 60:${-9 - i * 3.2} 84:${-9 - i * 3.2}`,
      ),
      head: 'r 0:0 10:20 18:-20 26:20 36:30 49:34 54:46 60:38 84:38',
      jaw: 'r 0:-3 8:-40 18:-10 28:-50 48:-30 54:-10 84:-20',
      hood: 'r 0:0 12:-14 22:14 48:-20 84:-12',
      body: 'sy 0:1 34:1.12 46:0.96 60:1 84:0.66 | sx 0:1 34:0.94 60:1 84:1.06',
      dune: 'sy 0:1 48:1 52:1.5 60:1.1 84:1.9 | sx 0:1 48:1 52:1.2 84:1.34',
      '@eyes': 'a 0:eyes_hurt',
    },
  ],
};

/**
 * The rings come from one table, first as bones and then as drawings. The hood goes in before them
 * and the dune after them, so the neck stands between the two.
 */
export function sandworm({ shell, belly, gold, cloth, gem }: Creature): Rig[] {
  // dune and body are neighbours under ground: both travel with it, but the body can be squashed
  // without pulling the sand along.
  const rig = new Rig()
    .bone('ground', 'root', 0, 0)
    .part('shadow', 'ground', shadow(136, 34))
    .bone('dune', 'ground', 0, 0)
    .bone('body', 'ground', 0, 0);
  // ring0 stands on body and takes its scale; each later ring hangs on the one below but refuses
  // its scale. Without noScale the 1.5 of a bulge would pass to every ring above instead of
  // wandering. Turns are still handed on. The pivot lies 0.4 of the radius below the centre: for
  // ring0 at -36 + 30.4 = -5.6, close to the ground.
  RINGS.forEach(([x, y, r], i) =>
    rig.bone(`ring${i}`, i ? `ring${i - 1}` : 'body', x, y + r * 0.4, i ? { inherit: 'noScale' } : {}),
  );
  // The head refuses the scale of ring4 for the same reason. hood, jaw and sand do take the scale
  // and turn of the head, so the cloud leaves the mouth whichever way it points.
  rig
    .bone('head', 'ring4', 10, -240, { inherit: 'noScale' })
    .bone('hood', 'head', 0, -246)
    .bone('jaw', 'head', 50, -232)
    .bone('sand', 'head', 150, -240);
  // The steps 0.4, 1.6 and 2.8 fan the gold stripes out: at the top they start between x 18.4 and
  // 8.8, at the hem they end between -104.8 and -61.6.
  rig.part(
    'hood',
    'hood',
    bulk('40,-338! -24,-348 -80,-318 -112,-262 -120,-192! -84,-186 -48,-160! -20,-200 30,-206!', cloth, {
      shade: 12,
      inside: [0.4, 1.6, 2.8]
        .map((i) =>
          stroke(
            `M${20 - i * 4} ${-340 + i * 12}Q${-66 + i * 6} ${-320 + i * 20} ${-112 + i * 18} ${-190 + i * 8}`,
            gold,
            8,
          ),
        )
        .join(''),
    }) + bulk('-124,-204 -86,-196 -46,-170 -48,-152 -86,-172 -124,-184', gold, { shade: 5, line: 3 }),
  );
  // Painted from the bottom up, each ring over the one below. They overlap widely (ring0 reaches
  // up to about -83, ring1 down to about -39), which leaves room to bend without gaps. Odd rings
  // get a thorn on the back; on ring1 it runs from x -119 to -149.
  RINGS.forEach(([x, y, r], i) =>
    rig.part(
      `ring${i}`,
      `ring${i}`,
      bulk(oval(x, y, r, r * 0.62), shell, {
        shade: 11,
        inside:
          fill(oval(x + r * 0.75, y + 4, r * 0.62, r * 0.7), belly) +
          stroke(`M${x - r} ${y + r * 0.2}Q${x} ${y + r * 0.75} ${x + r} ${y + r * 0.2}`, darker(shell, 0.3), 4),
      }) +
        (i % 2
          ? bulk(`${x - r + 4},${y - 12}! ${x - r - 26},${y - 22}! ${x - r + 4},${y + 10}!`, gem, { shade: 4, line: 3 })
          : ''),
    ),
  );
  // The collar stays with the neck when the head turns; its gems hang lowest at x -6 and rise by
  // 0.12 per unit to either side. Sand and jaw come before the head, so the cloud seems to come
  // from inside the mouth. The upper teeth are painted before the skull, which covers their roots,
  // and stand between the lower ones.
  rig
    .part(
      'collar',
      'ring4',
      bulk('-66,-232 -10,-214 46,-232 50,-212 -8,-190 -70,-212', gold, {
        shade: 6,
        line: 3,
        inside: [-46, -26, -6, 14, 32].map((x) => fill(oval(x, -211 + Math.abs(x + 6) * -0.12, 5.4), gem)).join(''),
      }),
    )
    .part(
      'sand',
      'sand',
      fill(
        [
          [140, -236, 22],
          [176, -250, 30],
          [182, -214, 26],
          [226, -232, 38],
          [262, -262, 22],
          [270, -210, 26],
        ]
          .map(([x, y, r]) => oval(x, y, r))
          .join(''),
        '#ffe2a0',
        0.48,
      ),
      { color: 'ffffff00' },
    )
    .part(
      'jaw',
      'jaw',
      bulk('20,-236! 60,-238 110,-240 150,-234! 142,-206 110,-188 60,-186 26,-204', shell, {
        shade: 9,
        inside: fill('20,-246 156,-250 136,-216 50,-214', '#7c2342') + fill(oval(90, -220, 34, 9), '#e0607a'),
      }) +
        [56, 80, 104, 128]
          .map((x) => shape(`${x - 9},-226! ${x + 1},-252! ${x + 9},-226!`, '#fff7e0', { shade: 3, line: 2.8 }))
          .join(''),
    )
    .part(
      'head',
      'head',
      [70, 94, 118, 138]
        .map((x, i) =>
          shape(`${x - 9},-252! ${x + 1},${-226 - i * 3}! ${x + 9},-254!`, '#fff7e0', { shade: 3, line: 2.8 }),
        )
        .join('') +
        bulk('-34,-216 -40,-262 -14,-306 36,-324 92,-312 134,-284 158,-250! 110,-246 60,-242! 34,-212 0,-196', shell, {
          shade: 12,
          inside:
            fill('20,-238 110,-262 164,-264 150,-236 60,-232', belly) +
            stroke('M-20 -290Q0 -260 -8 -218', darker(shell, 0.3), 4),
        }) +
        bulk('6,-322! 40,-334 84,-322! 78,-302 40,-308 8,-302', gold, { shade: 5, line: 3 }) +
        bulk('36,-320! 30,-350 42,-372 66,-366 68,-352! 54,-350 58,-320!', gold, {
          shade: 6,
          line: 3,
          inside: fill(oval(54, -360, 3.4), gem),
        }) +
        shape(oval(46, -318, 7.5), gem, { line: 2.8, shade: 3 }) +
        fill(oval(134, -270, 4, 3), INK),
    );
  // The dune comes last to hide the foot of the neck. Its pivot is on the ground line, so a larger
  // sy heaps the sand up: 2.1 lifts the crest from 46 to about 97, enough to swallow the sinking
  // rings.
  addEyes(rig, 'head', gaze('fierce', [[62, -278, 13, 14]], { iris: gem, brow: 2, line: 5 })).part(
    'dune',
    'dune',
    bulk('-150,-2 -128,-20 -96,-26 -70,-46 -40,-36 -6,-44 24,-32 60,-36 96,-20 128,-18 146,-2 60,8 -60,8', '#f0cc80', {
      shade: 9,
      inside: stroke('M-110 -10Q-90 -18 -70 -10M-30 -18Q-10 -26 10 -18M50 -12Q70 -20 90 -12', '#d0a050', 4),
    }) +
      bulk('! 92,-14 88,-42 104,-50 118,-40 116,-12', '#e0c8a0', { shade: 5, line: 3 }) +
      bulk('-112,-16! -116,-36 -100,-42 -88,-34 -90,-14!', gold, { shade: 4, line: 3 }) +
      shape(oval(-102, -26, 4.5), gem, { line: 2, shade: 0 }),
  );
  for (const [clip, move] of Object.entries(moves)) rig.clip(clip, ...move);
  return [rig];
}
