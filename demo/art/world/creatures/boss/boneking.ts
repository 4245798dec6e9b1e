// The king who would not leave his throne room. What is left of him floats, with a sword as long as a door is high.

import { addEyes, gaze } from '../../brush/eyes';
import type { Clips, Creature } from '../../brush/look';
import { cord, darker, fill, halo, INK, lighter, oval, shadow, shape, stroke, turn } from '../../brush/paint';
import { Rig } from '../../brush/rig';
import { bulk } from './bulk';

/**
 * Limbs don't rest at 0: arm_near rests at 10, fore_near at 26, sword at -16, arm_far at 20 and
 * fore_far at 62. idle adds these values to its waves, and the attacks start from them. In attack1
 * arm and sword go right round, so they end one full turn lower: 10 - 360 = -350 and -16 - 360 =
 * -376. Ending on 10 and -16 would spin them all the way back. The sword's angles don't include
 * the arm's, which is why attack2 can hold it level at 0 while the arm swings from -62 to 82.
 */
const moves: Clips = {
  idle: [
    64,
    {
      fly: 'y ~4',
      body: 'r ~1.2@5',
      head: 'r ~2@10 | y ~1.5@8',
      jaw: 'y ~1.5@14+-1.5',
      crown: 'r ~1@14 | y ~1@12',
      robe1: 'r ~2@10',
      robe2: 'r ~4@20',
      cape1: 'r ~2.5@8',
      cape2: 'r ~5@18',
      arm_near: 'r ~3@8+10',
      fore_near: 'r ~3@12+26',
      sword: 'r ~2.5@16+-16',
      arm_far: 'r ~-3@8+20',
      fore_far: 'r ~-4@12+62',
      orb: 'sx ~0.08*4 | sy ~0.1@4*4',
      '@eyes': 'a 0:eyes 50:eyes_shut 53:eyes',
    },
  ],
  walk: [
    34,
    {
      fly: 'y ~4*2',
      body: 'r ~2@3+-8',
      head: 'r ~2@6*2+4',
      jaw: 'y ~1@8*2+-1',
      robe1: 'r ~3@4+-12',
      robe2: 'r ~6@8+-16',
      cape1: 'r ~3@4+-12',
      cape2: 'r ~7@9+-14',
      arm_near: 'r ~6@4+-4',
      fore_near: 'r ~4@7+34',
      sword: 'r ~4@9+-26',
      arm_far: 'r ~-6@4+16',
      fore_far: 'r ~-5@8+62',
      orb: 'sx ~0.08*2 | sy ~0.1@4*2',
    },
  ],
  attack1: [
    48,
    {
      // the sword goes up, stands still for a breath, and falls
      ground: 'x 0:0 18:-14 25:34 34:34 48:0',
      fly: 'y 0:0 18:12 25:-8 34:-4 48:0',
      body: 'r 0:0 18:12 21:13 25:-16 34:-12 48:0',
      head: 'r 0:0 18:-9 25:13 34:8 48:0',
      jaw: 'y 0:-1 16:-9 26:-10 32:0 48:-1',
      arm_near: 'r 0:10 18:-186 21:-190 25:-292 34:-304 48:-350',
      fore_near: 'r 0:26 18:30 21:34 25:4 48:26',
      sword: 'r 0:-16 18:-236 21:-232 25:-394 34:-402 48:-376',
      arm_far: 'r 0:20 18:50 25:-36 48:20',
      fore_far: 'r 0:62 25:40 48:62',
      cape1: 'r 0:0 18:8 26:-24 48:0',
      cape2: 'r 0:0 19:12 27:-34 48:0',
      robe1: 'r 0:0 18:6 26:-16 48:0',
      robe2: 'r 0:0 19:8 27:-22 48:0',
      crown: 'y 0:0 25:0 28:9 33:0 48:0',
      '@trail': 'o 0:0 21:0 24:0.9 30:0 48:0',
    },
  ],
  attack2: [
    46,
    {
      // levels the blade and rushes forward behind its point
      ground: 'x 0:0 17:-34 23:74 32:76 46:0',
      body: 'r 0:0 17:9 23:-20 32:-17 46:0',
      fly: 'y 0:0 17:-6 23:4 46:0',
      head: 'r 0:0 17:-6 23:17 46:0',
      arm_near: 'r 0:10 17:-62 23:82 32:78 46:10',
      fore_near: 'r 0:26 17:110 23:8 32:12 46:26',
      sword: 'r 0:-16 12:2 17:0 32:0 46:-16',
      arm_far: 'r 0:20 17:60 23:-50 46:20',
      jaw: 'y 0:-1 20:-9 32:-8 46:-1',
      cape1: 'r 0:0 17:8 24:-34 34:-20 46:0',
      cape2: 'r 0:0 18:12 25:-30 46:0',
      robe1: 'r 0:0 17:8 24:-26 46:0',
      robe2: 'r 0:0 18:10 25:-26 46:0',
      crown: 'r 0:0 24:8 46:0',
    },
  ],
  attack3: [
    68,
    {
      // lifts the cold flame over his head until it is as big as himself, then throws it down
      fly: 'y 0:0 28:34 34:36 39:-6 50:0 68:0',
      body: 'r 0:0 28:8 34:9 39:-14 50:-8 68:0',
      head: 'r 0:0 28:16 34:17 39:-2 68:0',
      jaw: 'y 0:-1 24:-10 46:-10 52:-1 68:-1',
      arm_far: 'r 0:20 24:150 34:154 39:60 50:52 68:20',
      fore_far: 'r 0:62 24:24 34:20 39:8 68:62',
      arm_near: 'r 0:10 24:-40 34:-44 39:-10 68:10',
      sword: 'r 0:-16 24:-50 39:-20 68:-16',
      orb:
        'sx 0:1 8:0.8 28:2.6 31:2.4 34:2.8 39:3.4 44:0.2 56:0.2 68:1 | ' +
        'sy 0:1 8:0.8 28:2.6 31:2.8 34:2.7 39:3.4 44:0.2 56:0.2 68:1',
      cape1: 'r 0:0 28:14 40:-20 68:0',
      cape2: 'r 0:0 30:22 42:-26 68:0',
      robe1: 'r 0:0 28:4 41:-10 68:0',
      robe2: 'r 0:0 30:8 43:-14 68:0',
      '@shadow': 'o 0:1 30:0.6 40:1 68:1',
    },
  ],
  hit: [
    10,
    {
      body: 'r 0:0 3:4 10:0',
      head: 'r 0:0 3:10 10:0',
      jaw: 'y 0:0 3:-8 10:0',
      crown: 'y 0:0 3:8 10:0 | r 0:0 3:6 10:0',
      arm_near: 'r 0:10 3:24 10:10',
      fore_near: 'r 0:26 10:26',
      arm_far: 'r 0:20 3:34 10:20',
      fore_far: 'r 0:62 10:62',
      sword: 'r 0:-16 3:-4 10:-16',
      cape1: 'r 0:0 4:-8 10:0',
      '@eyes': 'a 0:eyes_hurt 9:eyes',
    },
  ],
  die: [
    96,
    {
      // the flame goes out, the robe sinks empty, the bones drop into it; last of all the crown
      fly: 'y 0:0 10:14 16:12 34:-96 38:-90 42:-97 96:-97',
      body: 'r 0:0 10:8 34:-4 96:-4 | sy 0:1 34:0.8 96:0.74',
      robe1: 'sy 0:1 16:1 36:0.3 96:0.26 | r 0:0 96:0',
      robe2: 'sy 0:1 36:0.6 96:0.6',
      cape1: 'r 0:0 12:12 36:-6 96:-4 | sy 0:1 18:1 38:0.6 96:0.56',
      cape2: 'r 0:0 38:-10 96:-8',
      head: 'r 0:0 8:16 14:-10 20:8 38:4 48:-22 58:16 66:-8 72:0 96:0 | y 0:0 30:8 44:-46 48:-38 52:-46 96:-46',
      jaw: 'y 0:-1 8:-12 20:-12 44:-2 96:-2 | r 0:0 44:-6 96:-8',
      crown: 'y 0:0 28:4 38:22 46:26 58:-4 63:15 68:0 96:0 | r 0:0 38:-16 46:-26 58:8 68:-9 96:-9',
      arm_near: 'r 0:10 10:60 30:-8 40:-30 96:-28',
      fore_near: 'r 0:26 10:50 36:20 96:16',
      sword: 'r 0:-16 10:20 24:60 40:-6 44:2 48:-5 96:-5',
      arm_far: 'r 0:20 10:70 34:40 96:36',
      fore_far: 'r 0:62 34:20 96:16',
      orb: 'sx 0:1 6:1.6 16:0.6 22:0 96:0 | sy 0:1 6:1.6 16:0.6 22:0 96:0',
      '@eyes': 'a 0:eyes_hurt 72:eyes_shut 78:eyes_hurt 81:',
      '@shadow': 'o 0:0.9 40:1 96:1',
    },
  ],
};

/**
 * Makes the king from four colours of the look. The small helpers return pictures, the bones are
 * laid out next, then the parts are hung on them from back to front, and the clips come last. The
 * bone names have to match the keys in moves, and so do the part names there that are written with
 * an @.
 */
export function boneking({ bone, cloth, gold, gem }: Creature): Rig[] {
  // For the arm on the far side only. The darker tone sets it back from the near arm, which uses
  // the plain bone colour with the same helpers.
  const far = darker(bone, 0.24);
  // The cape's tone, so that it stands apart from the robe and mantle of the same cloth in front
  // of it.
  const dark = darker(cloth, 0.24);
  // Knob for the ends of a limb; limb() sets two side by side for the forked look of a bone.
  const joint = (x: number, y: number, r: number, color: string) => bulk(oval(x, y, r), color, { shade: 4, rim: 3 });
  // Draws an upright bone from top to foot, where top is the smaller number because up is
  // negative. The shaft narrows from 9 to 7 on either side at half height: limb(66, -204, -152,
  // far) is thinnest at -178. The lower knobs are slightly smaller than the upper ones, 10 against
  // 11, and both pairs reach past the given ends, which covers the elbow.
  const limb = (x: number, top: number, foot: number, color: string) =>
    joint(x - 7, top, 11, color) +
    joint(x + 7, top, 11, color) +
    bulk(
      `${x - 9},${top}! ${x + 9},${top}! ${x + 7},${(top + foot) / 2} ` +
        `${x + 9},${foot}! ${x - 9},${foot}! ${x - 7},${(top + foot) / 2}`,
      color,
      { shade: 5 },
    ) +
    joint(x - 7, foot, 10, color) +
    joint(x + 7, foot, 10, color);
  // Four fingers, each bent once, with the palm drawn last to hide their roots. i % 3 is 0 for the
  // first and last finger, so these two end 6 higher: for y -88 the outer tips lie at -56 and the
  // inner ones at -50.
  const hand = (x: number, y: number, color: string) =>
    [-18, -6, 6, 18]
      .map((dx, i) =>
        cord(`M${x + dx * 0.7} ${y + 6}L${x + dx} ${y + 24}L${x + dx * 0.8 + 4} ${y + 38 - (i % 3 ? 0 : 6)}`, color, 8),
      )
      .join('') + bulk(oval(x, y + 4, 20, 15), color, { shade: 6 });
  // Each pair is a height and a half width. The right end gets 10 more than the left, so a rib of
  // 46 runs from -46 to 56, which turns the chest a little to the right like the face. The second
  // rib is the widest, and the last tapers towards the belt.
  const rib = [
    [-214, 46],
    [-192, 52],
    [-170, 48],
    [-149, 38],
  ]
    .map(([y, w]) =>
      bulk(`${-w},${y - 8} 4,${y - 13} ${w + 10},${y - 8} ${w + 8},${y + 3} 4,${y - 1} ${-w + 2},${y + 3}`, bone, {
        shade: 3,
        rim: 3,
      }),
    )
    .join('');
  // Positions are points in the picture, not distances from the parent: fore_near stands at -148,
  // the top of the forearm, though its parent is at -206. A change to a limb's ends therefore
  // needs the same change here. Cape and robe have two links each, so the hem can swing further
  // than the cloth above it. fly sits above ground, which keeps the shadow on the floor while the
  // king rises. The sword takes only its place from the hand and none of its turning, so its
  // angles in moves stand on their own.
  const rig = new Rig()
    .bone('ground', 'root', 0, 0)
    .part('shadow', 'ground', shadow(112, 32))
    .bone('fly', 'ground', 0, -110)
    .bone('body', 'fly', 0, -130)
    .bone('cape1', 'body', -20, -210)
    .bone('cape2', 'cape1', -64, -110)
    .bone('robe1', 'body', 0, -128)
    .bone('robe2', 'robe1', -6, -70)
    .bone('arm_far', 'body', 66, -206)
    .bone('fore_far', 'arm_far', 66, -148)
    .bone('orb', 'fore_far', 68, -62)
    .bone('head', 'body', 12, -232)
    .bone('jaw', 'head', 30, -252)
    .bone('crown', 'head', 18, -332)
    .bone('arm_near', 'body', -62, -206)
    .bone('fore_near', 'arm_near', -62, -148)
    .bone('hand_near', 'fore_near', -62, -84)
    .bone('sword', 'hand_near', -62, -76, { inherit: 'onlyTranslation' });
  // The flame goes between the far arm's two halves, so the fingers lie in front of it. Robe, ribs
  // and mantle then cover the far shoulder. The jaw comes before the skull and reaches up to -262
  // behind the skull's lower edge at -244: even the widest opening, a drop of 12, leaves 6 of
  // overlap and no gap. Cape and robe are bound to several bones and bend between them, with tip
  // marking where the last link ends.
  rig
    .part(
      'cape',
      ['cape1', 'cape2'],
      bulk(
        '-52,-224! 50,-224! 40,-140 10,-80 -20,-24! -42,-46! -58,-10! ' +
          '-80,-44! -104,-14! -116,-52! -142,-30! -120,-100 -86,-170',
        dark,
        { shade: 13, inside: stroke('M-40 -200Q-70 -120 -84 -50M-10 -200Q-30 -110 -46 -50', darker(dark, 0.3), 4) },
      ),
      { tip: [-96, -20] },
    )
    .part('arm_far', 'arm_far', limb(66, -204, -152, far))
    .part(
      'orb',
      'orb',
      halo(68, -44, 54) +
        shape('44,-50 44,-32! 38,-18 42,-6! 54,-14 60,6! 72,-10 82,4! 88,-18 98,-24! 94,-40 92,-56 68,-68', gem, {
          shade: 5,
          rim: 3,
          inside: fill('54,-50 54,-30 64,-16 74,-22 84,-32 82,-52 68,-60', '#ffffff', 0.85),
        }),
    )
    .part('fore_far', 'fore_far', limb(66, -148, -98, far) + hand(68, -88, far))
    .part(
      'robe',
      ['body', 'robe1', 'robe2'],
      bulk(
        '-46,-146! 50,-146! 62,-96 76,-40 70,-6! 52,-26! 38,0! 18,-24! ' +
          '0,2! -20,-24! -40,0! -54,-26! -76,-4! -76,-40 -58,-96',
        cloth,
        {
          shade: 13,
          rim: 0,
          inside:
            fill('-14,-150 24,-150 34,-70 40,0 -28,0 -22,-70', lighter(cloth, 0.16)) +
            stroke('M-16 -140Q-20 -70 -30 -10M26 -140Q34 -70 42 -10', gold, 6) +
            stroke('M-42 -110Q-54 -60 -58 -30M50 -110Q58 -60 60 -30', darker(cloth, 0.3), 4),
        },
      ),
      { tip: [-4, -6] },
    )
    .part(
      'ribs',
      'body',
      halo(4, -178, 46) +
        bulk('-8,-228! 16,-228! 14,-180 18,-130! -10,-130! -6,-180', bone, { shade: 5 }) +
        rib +
        bulk('-48,-142 4,-132 54,-142 56,-124 4,-114 -50,-124', gold, { shade: 6, line: 3 }) +
        shape('4,-142! 18,-127 4,-110! -10,-127', gem, { shade: 4, line: 3 }),
    )
    .part(
      'mantle',
      'body',
      bulk(
        '-92,-196! -88,-226 -56,-244 4,-236 64,-244 94,-226 98,-198! 80,-190! 66,-204! ' +
          '46,-196! 26,-214! 4,-204! -20,-214! -40,-196! -60,-204! -76,-188!',
        cloth,
        { shade: 8 },
      ) +
        [
          [-70, -222, 1],
          [74, -222, 1],
        ]
          .map(([x, y]) =>
            bulk(
              `${x - 28},${y + 18}! ${x - 28},${y - 8} ${x - 12},${y - 20}! ${x},${y - 46}! ` +
                `${x + 12},${y - 20}! ${x + 28},${y - 8} ${x + 28},${y + 18}! ${x},${y + 10}`,
              gold,
              { shade: 7 },
            ),
          )
          .join(''),
    )
    .part(
      'jaw',
      'jaw',
      bulk('-14,-262! 66,-260! 68,-232 48,-218 8,-218 -12,-232', bone, {
        shade: 6,
        inside: stroke('M2 -262L4 -240M18 -262L18 -240M34 -262L34 -240M50 -262L49 -240', darker(bone, 0.5), 4),
      }),
    )
    .part(
      'head',
      'head',
      bulk('18,-356 66,-342 92,-306 88,-272 66,-256! 64,-244! -4,-244! -12,-260! -46,-270 -58,-306 -40,-342', bone, {
        shade: 14,
        inside:
          fill(oval(4, -290, 20, 21), INK) +
          fill(oval(58, -290, 17, 20), INK) +
          fill('30,-274! 42,-274! 36,-260!', INK) +
          stroke('M-40 -330L-26 -312L-36 -300L-28 -290M78 -320L70 -310', darker(bone, 0.45), 4) +
          stroke('M8 -256L8 -244M24 -256L24 -244M40 -256L40 -244M54 -256L54 -244', darker(bone, 0.5), 4),
      }),
    );
  // The eyes go on after the skull, whose sockets they fill, and before the crown. The near arm
  // follows, then trail, sword and hand, so the fingers close over the grip. The trail starts with
  // an alpha of 00 and stays unseen until attack1 fades it in around frame 24. Its outer curve
  // keeps about the blade's length of 212 from the sword's pivot, so a longer blade needs a wider
  // trail. The sword is drawn lying flat with its grip at 0,0 and then moved to -62,-76, the very
  // point of its bone; the two must stay equal or it would turn around empty air.
  addEyes(
    rig,
    'head',
    gaze(
      'glow',
      [
        [6, -288, 9, 11],
        [58, -288, 8, 10.5],
      ],
      { iris: gem, line: 5, brow: 0 },
    ),
  )
    .part(
      'crown',
      'crown',
      bulk(
        '-56,-322! -72,-380! -42,-356! -28,-404! 0,-362! 20,-420! 42,-362! 70,-402! 78,-354! 108,-376! 92,-320! 20,-340',
        gold,
        {
          shade: 10,
          inside: stroke('M-60 -332Q20 -354 96 -330', darker(gold, 0.25), 5),
        },
      ) +
        shape('20,-382! 33,-364 20,-346! 7,-364', gem, { shade: 4, line: 3 }) +
        [
          [-36, -344],
          [72, -344],
        ]
          .map(([x, y]) => shape(oval(x, y, 7), '#e8433f', { shade: 3, line: 2.8 }))
          .join(''),
    )
    .part('arm_near', 'arm_near', limb(-62, -204, -152, bone))
    .part('fore_near', 'fore_near', limb(-62, -148, -98, bone))
    .part('trail', 'sword', fill('150,-100! 140,-170 96,-226 30,-256! 80,-200 108,-140 112,-86!', gem, 0.48), {
      color: 'ffffff00',
    })
    .part(
      'sword',
      'sword',
      turn(
        bulk('20,-17! 170,-19! 212,0! 170,19! 20,17!', '#c4d0e8', {
          shade: 0,
          rim: 0,
          inside:
            fill('! 16,0 220,0 170,26 16,26', '#94a4cc') +
            stroke('M40 -7L166 -8', '#ffffff', 5) +
            stroke('M52 3L64 -5L76 3L88 -5L100 3L112 -5L124 3', gem, 4.5),
        }) +
          bulk('12,-40! 26,-34 26,34 12,40! 18,0', gold, { shade: 6 }) +
          cord('M-26 0L12 0', '#6a3c4a', 11) +
          bulk(oval(-34, 0, 11), gold, { shade: 4 }) +
          shape(oval(18, 0, 7), gem, { shade: 2, line: 2.8 }),
        -62,
        -76,
        0,
      ),
    )
    .part(
      'hand_near',
      'hand_near',
      [-14, -3, 8].map((dy) => cord(`M-76 ${-76 + dy}L-50 ${-76 + dy}`, bone, 8)).join('') +
        bulk(oval(-76, -78, 12, 17), bone, { shade: 5 }),
    );
  // Each entry spreads into a length and its tracks, so a new move needs nothing but an entry in
  // the table above.
  for (const [clip, move] of Object.entries(moves)) rig.clip(clip, ...move);
  return [rig];
}
