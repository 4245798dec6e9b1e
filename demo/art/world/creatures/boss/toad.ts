// The toad king: too fat for his crown. Licks, jumps, croaks; ends like a balloon.

import { addEyes } from '../../brush/eyes';
import type { Clips, Creature } from '../../brush/look';
import { darker, fill, INK, lighter, oval, shadow, shape, stroke } from '../../brush/paint';
import { Rig } from '../../brush/rig';
import { bulk } from './bulk';

/**
 * The pupil is wide and flat, 0.62 by 0.34 of the radius, so r 21 gives about 13 by 7. It sits 5
 * to the right, which makes him look ahead, and the glint is painted last to lie on top.
 */
const eye = (x: number, y: number, r: number) =>
  fill(oval(x, y, r), '#fff2b8') +
  stroke(oval(x, y, r), INK, 3.4) +
  fill(oval(x + 5, y + 1, r * 0.62, r * 0.34), INK) +
  fill(oval(x - 2, y - 5, 4.4, 3), '#ffffff');
/**
 * Covers both eyes with balls of lighter skin and draws d across them, so shut and hurt differ
 * just in that path. The centres and radii repeat those of the open eyes; if they part, the eyes
 * jump at a blink.
 */
const lids = (skin: string, d: string) =>
  [
    [6, -222, 21],
    [88, -216, 19],
  ]
    .map(([x, y, r]) => fill(oval(x, y, r), lighter(skin, 0.2)) + stroke(oval(x, y, r), INK, 3.4))
    .join('') + stroke(d, INK, 4);

/**
 * In attack1 the head tilts up and bares the maw behind it. The tongue is switched on at frame 15
 * and off at 30, both while sx is 0.1, so it doesn't pop in at full length. In die the worn crown
 * goes and the loose one comes on the same frame, 36; those two keys have to move together, or
 * there would be two crowns or none. fall turns by -720, two full rounds, so the skin ends level.
 */
const moves: Clips = {
  idle: [
    60,
    {
      base: 'sx ~-0.018 | sy ~0.022',
      throat: 'sx ~0.06@5*2 | sy ~0.09@5*2',
      head: 'r ~1@6 | y ~2@6',
      crown: 'r ~3@12 | y ~1@10',
      arm_near: 'r ~2@8',
      arm_far: 'r ~-2@10',
      '@eyes': 'a 0:eyes 40:eyes_shut 43:eyes 46:eyes_shut 49:eyes',
    },
  ],
  walk: [
    30,
    {
      fall: 'y 0:0 7:0 15:34 23:0 30:0',
      base: 'sx 0:1.06 6:0.97 15:0.98 22:1.02 25:1.08 30:1.06 | sy 0:0.92 6:1.05 15:1.03 22:0.98 25:0.9 30:0.92',
      head: 'r 0:0 8:6 16:-2 24:-5 30:0',
      crown: 'y 0:0 9:-3 17:12 25:-3 30:0 | r ~4@8',
      leg_near: 'r 0:0 8:0 15:-24 23:0 30:0',
      arm_near: 'r 0:0 8:12 15:34 23:-6 30:0',
      arm_far: 'r 0:0 8:12 15:30 23:-6 30:0',
      throat: 'sy 0:1 15:0.9 25:1.14 30:1',
      '@shadow': 'o 0:1 15:0.7 30:1',
    },
  ],
  attack1: [
    42,
    {
      // leans back, gulps, and the tongue shoots out
      base: 'r 0:0 14:5 18:-6 26:-4 42:0 | sx 0:1 14:0.95 18:1.05 42:1 | sy 0:1 14:1.05 18:0.95 42:1',
      head: 'r 0:0 11:-3 17:21 26:19 31:0 42:0',
      throat: 'sx 0:1 14:1.2 18:0.85 42:1 | sy 0:1 14:1.3 18:0.85 42:1',
      crown: 'r 0:0 14:8 19:-14 28:6 42:0 | y 0:0 19:9 24:0 42:0',
      tongue: 'sx 0:0.1 15:0.1 19:1 24:1.02 29:0.1 42:0.1 | r 0:0 19:-4 22:3 26:-2 42:0',
      arm_near: 'r 0:0 14:-12 18:16 42:0',
      arm_far: 'r 0:0 14:-12 18:12 42:0',
      '@tongue': 'a 0: 15:tongue 30:',
    },
  ],
  attack2: [
    54,
    {
      // crouches long, leaps high, lands belly first
      ground: 'x 0:0 16:-10 30:60 40:60 54:0',
      fall: 'y 0:0 16:0 24:120 31:0 54:0',
      base:
        'sx 0:1 14:1.18 18:1.14 22:0.88 28:0.94 32:1.26 37:0.97 42:1.03 54:1 | ' +
        'sy 0:1 14:0.74 18:0.78 22:1.18 28:1.08 32:0.66 37:1.06 42:0.97 54:1 | r 0:0 18:4 25:-12 31:0 54:0',
      head: 'r 0:0 14:-4 24:8 32:-5 54:0',
      crown: 'y 0:0 14:-4 22:-2 28:16 34:0 38:6 42:0 54:0 | r 0:0 26:-10 34:6 54:0',
      arm_near: 'r 0:0 14:10 24:96 31:20 54:0',
      arm_far: 'r 0:0 14:10 24:100 31:20 54:0',
      leg_near: 'r 0:0 14:0 23:-60 31:0 54:0',
      leg_far: 'r 0:0 23:-50 31:0 54:0',
      throat: 'sy 0:1 32:0.7 38:1.2 54:1',
      '@shadow': 'o 0:1 24:0.5 31:1 54:1',
    },
  ],
  attack3: [
    60,
    {
      // swells until he trembles, then the croak that shakes the pond
      throat:
        'sx 0:1 10:1.2 20:1.42 24:1.46 26:1.42 28:1.48 31:0.8 44:0.84 60:1 | ' +
        'sy 0:1 10:1.3 20:1.66 24:1.72 26:1.66 28:1.75 31:0.75 44:0.8 60:1',
      base:
        'r 0:0 22:7 28:8 32:-8 44:-7 60:0 | sx 0:1 20:0.96 24:0.98 26:0.95 ' +
        '28:0.98 32:1.06 60:1 | sy 0:1 20:1.06 28:1.07 32:0.94 60:1',
      head: 'r 0:0 20:-4 28:-4 32:26 36:23 40:26 44:22 50:0 60:0',
      crown: 'r 0:0 28:10 33:-16 38:-6 42:-14 60:0 | y 0:0 33:8 60:0',
      arm_near: 'r 0:0 22:-18 32:26 44:24 60:0',
      arm_far: 'r 0:0 22:-18 32:24 44:22 60:0',
      '@croak': 'o 0:0 30:0 32:1 44:0.8 49:0 60:0',
      croak: 'sx 0:0.3 30:0.3 38:1 40:0.6 49:1.15 60:1.15 | sy 0:0.3 30:0.3 38:1 40:0.6 49:1.15 60:1.15',
      '@eyes': 'a 0:eyes 12:eyes_shut 31:eyes',
    },
  ],
  hit: [
    10,
    {
      base: 'sx 0:1 3:0.96 10:1 | sy 0:1 3:1.04 10:1 | r 0:0 3:3 10:0',
      crown: 'y 0:0 3:10 10:0 | r 0:0 3:10 10:0',
      throat: 'sy 0:1 3:1.2 10:1',
      '@eyes': 'a 0:eyes_hurt 9:eyes',
    },
  ],
  die: [
    80,
    {
      // fills with air, lifts off, whirls round and comes down as an empty skin; the crown lands last
      base:
        'sx 0:1 6:0.95 16:1.18 22:1.22 26:1.14 34:1 42:0.7 50:1.1 58:1.24 80:1.2 | ' +
        'sy 0:1 6:1.03 16:1.14 22:1.2 26:1.16 34:1 42:0.66 50:0.34 54:0.2 58:0.24 80:0.2',
      fall: 'y 0:0 16:6 24:46 32:110 40:84 50:0 80:0 | r 0:0 22:-6 30:-170 38:-390 46:-690 50:-720 80:-720',
      ground: 'x 0:0 24:0 32:-40 40:30 50:0 80:0',
      throat: 'sx 0:1 16:1.4 26:1.3 50:0.8 80:0.8 | sy 0:1 16:1.6 26:1.4 50:0.6 80:0.6',
      '@crown': 'a 0:crown 36:',
      '@loose_crown': 'a 0: 36:crown',
      loose_crown:
        'y 0:120 36:120 46:196 60:-196 65:-150 70:-196 73:-184 76:-196 80:-196 | ' +
        'r 0:0 36:-30 48:-200 60:-348 65:-366 70:-352 80:-352 | x 0:0 36:0 60:10 80:10',
      arm_near: 'r 0:0 16:70 50:20 80:10',
      arm_far: 'r 0:0 16:80 50:20 80:10',
      leg_near: 'r 0:0 16:-50 50:0 80:0',
      head: 'r 0:0 24:10 44:16 54:0 80:0',
      '@eyes': 'a 0:eyes_hurt',
      '@shadow': 'o 0:1 32:0.5 50:1 80:0.9',
    },
  ],
};

/**
 * One drawing for the worn and the loose crown, so the swap in die doesn't show. The three round
 * gems sit 2 above the points of the outline and move only if their own numbers are changed with
 * it.
 */
const crown = (gold: string, gem: string) =>
  bulk('8,-232! -2,-290! 22,-270! 42,-308! 62,-272! 90,-292! 82,-232! 46,-224', gold, {
    shade: 9,
    inside: stroke('M0 -240Q46 -230 92 -240', darker(gold, 0.25), 4),
  }) +
  [
    [-2, -292],
    [42, -310],
    [90, -294],
  ]
    .map(([x, y]) => shape(oval(x, y, 7), gem, { line: 2.8, shade: 3 }))
    .join('') +
  shape('44,-264! 54,-251 44,-238! 34,-251', gem, { line: 2.8, shade: 3 });

/**
 * Puts up the bones, then the drawings from back to front, then the clips. Colours come in from
 * outside; the shades for far limbs, warts and seams are worked out from them, so a new skin
 * colour carries through.
 */
export function toad({ skin, belly, cloak, gold, gem }: Creature): Rig[] {
  const far = darker(skin, 0.22);
  // Each wart is a dark oval with a smaller light one shifted up and left. The result is plain
  // markup meant for the inside of a larger shape: r 8 gives 8 by 6.4 with a highlight of 4.8 by
  // 3.2.
  const wart = (list: readonly (readonly [x: number, y: number, r: number])[]) =>
    list
      .map(
        ([x, y, r]) =>
          fill(oval(x, y, r, r * 0.8), darker(skin, 0.28)) +
          fill(oval(x - 1, y - 2, r * 0.6, r * 0.4), lighter(skin, 0.3)),
      )
      .join('');
  // x is not the middle: the foot reaches 34 back and 48 forward, so webbed(110) covers 76 to 158.
  // The bare 7 changes the shade alone and leaves the line and rim of bulk as they are.
  const webbed = (x: number, color: string) =>
    bulk(
      `${x - 34},-16! ${x - 10},-34 ${x + 20},-28 ${x + 48},-12! ${x + 42},-2! ` +
        `${x + 24},-6! ${x + 12},1! ${x - 2},-5! ${x - 16},0! ${x - 34},-2!`,
      color,
      7,
    );
  const rig = new Rig()
    .bone('ground', 'root', 0, 0)
    .part('shadow', 'ground', shadow(150, 38))
    .bone('fall', 'ground', 0, 0)
    .bone('base', 'fall', 0, 0)
    .bone('leg_far', 'base', 96, -30)
    .bone('leg_near', 'base', -92, -40)
    .bone('arm_far', 'base', 112, -84)
    .bone('arm_near', 'base', -18, -84)
    .bone('throat', 'base', 62, -92)
    .bone('head', 'base', -70, -150)
    .bone('tongue', 'base', 84, -128)
    .bone('crown', 'head', 46, -226)
    .bone('croak', 'base', 130, -130)
    .bone('loose_crown', 'ground', 46, -232);
  // The head has to come after maw and tongue, because it covers them while the mouth is closed.
  // The tongue starts hidden and only attack1 switches it on; the croak has the setup colour
  // ffffff00 and only attack3 raises its opacity. The arcs are built around 134, -134, next to
  // their bone, so scaling sends them outwards from the mouth. With r 40 an arc runs from 166,
  // -166 to 166, -102.
  rig
    .part('leg_far', 'leg_far', webbed(110, far))
    .part('arm_far', 'arm_far', bulk('98,-104! 126,-100 140,-74 136,-36! 108,-36! 100,-70', far, 8) + webbed(128, far))
    .part(
      'cloak',
      'base',
      bulk('-70,-196! -118,-170 -150,-110 -166,-30 -178,-6! -146,-12! -128,0! -108,-12! -80,-4! -40,-120', cloak, {
        inside: stroke('M-110 -150Q-140 -90 -146 -20M-90 -140Q-112 -80 -112 -14', darker(cloak, 0.3), 4),
      }),
    )
    .part(
      'body',
      'base',
      bulk('-122,-56 -130,-110 -104,-160 -40,-180 60,-176 124,-150 142,-104 132,-46 96,-14 0,-6 -92,-14', skin, {
        shade: 16,
        inside:
          fill('-20,0 -30,-60 10,-120 150,-130 160,-20 80,4', belly) +
          wart([
            [-96, -104, 8],
            [-78, -78, 6],
            [-104, -70, 5],
            [-60, -110, 6],
          ]),
      }),
    )
    .part(
      'throat',
      'throat',
      bulk('-16,-118 60,-126 136,-118 132,-78 102,-54 62,-48 20,-54 -10,-80', belly, {
        shade: 9,
        inside: stroke('M0 -92Q60 -76 124 -92M14 -74Q60 -62 110 -74', darker(belly, 0.16), 3.6),
      }),
    )
    .part(
      'maw',
      'base',
      bulk('-40,-158! 60,-170 140,-150! 142,-118 60,-104 -30,-116', '#7c2342', {
        shade: 0,
        rim: 0,
        inside: fill(oval(70, -112, 60, 18), '#e0607a'),
      }),
    )
    .part(
      'tongue',
      'tongue',
      bulk(
        '44,-128 70,-142 150,-140 230,-140 262,-158 292,-144 294,-116 268,-102 232,-116 150,-118 70,-116',
        '#f0708a',
        {
          shade: 7,
          inside: stroke('M80 -129L250 -129', '#c8405f', 4),
        },
      ),
      { hidden: true },
    )
    .part(
      'croak',
      'croak',
      [40, 80, 124]
        .map((r) =>
          stroke(
            `M${134 + r * 0.8} ${-134 - r * 0.8}Q${134 + r * 1.7} -134 ${134 + r * 0.8} ${-134 + r * 0.8}`,
            '#fff6c8',
            11,
            0.48,
          ),
        )
        .join(''),
      { color: 'ffffff00' },
    )
    .part(
      'head',
      'head',
      bulk(
        '-108,-136 -104,-176 -70,-204 -24,-212! -26,-236 -6,-252 20,-250 38,-234 36,-214! 60,-212! 62,-230 ' +
          '80,-244 102,-240 114,-222 112,-200! 138,-184 154,-158 150,-134! 100,-124 20,-124 -60,-128',
        skin,
        {
          shade: 13,
          inside:
            fill('-60,-126 20,-136 100,-136 160,-146 150,-112 -60,-112', lighter(skin, 0.35)) +
            wart([
              [-80, -168, 7],
              [-58, -188, 5],
              [-90, -150, 4],
              [-46, -160, 4],
            ]) +
            fill(oval(-30, -148, 13, 7), '#ff8a6a', 0.45),
        },
      ) +
        stroke('M-62 -130Q20 -118 100 -124Q140 -128 152 -142', INK, 4) +
        fill(oval(130, -172, 4, 3), INK) +
        fill(oval(144, -166, 3, 2.6), INK),
    );
  addEyes(rig, 'head', {
    eyes: eye(6, -222, 21) + eye(88, -216, 19) + stroke('M-20 -244L28 -236M74 -234L110 -240', INK, 5.5),
    eyes_shut: lids(skin, 'M-13 -220Q6 -208 25 -220M71 -214Q88 -203 105 -214'),
    eyes_hurt: lids(skin, 'M-6 -232L16 -222L-6 -212M100 -226L80 -216L100 -206'),
  })
    .part('crown', 'crown', crown(gold, gem))
    .part('loose_crown', 'loose_crown', crown(gold, gem), { picture: 'crown', hidden: true })
    .part(
      'leg_near',
      'leg_near',
      bulk('-136,-30 -126,-76 -90,-94 -52,-80 -42,-44 -58,-18 -110,-10', skin, {
        shade: 10,
        inside: wart([
          [-100, -66, 6],
          [-84, -50, 4],
          [-112, -46, 4],
        ]),
      }) + webbed(-78, skin),
    )
    .part(
      'arm_near',
      'arm_near',
      bulk('-42,-76 -32,-104 -8,-112 14,-100 20,-74 12,-30! -28,-30!', skin, { shade: 8 }) + webbed(-4, skin),
    );
  // Each entry is a pair of length and tracks, spread into the last two arguments. A bone or part
  // without a track in a clip gets nothing from here, so the hidden tongue and loose crown rely on
  // how they were set up above.
  for (const [clip, move] of Object.entries(moves)) rig.clip(clip, ...move);
  return [rig];
}
