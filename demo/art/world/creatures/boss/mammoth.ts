// The oldest mammoth of the north. A sword sticks in the ice on its back: somebody tried before.
import type { Moves } from '../../brush/clip';
import { addEyes, gaze } from '../../brush/eyes';
import type { Choices, Clips, Creature } from '../../brush/look';
import { cord, darker, fill, INK, lighter, oval, shadow, shape, stroke, turn } from '../../brush/paint';
import { Rig } from '../../brush/rig';
import { bulk } from './bulk';

/**
 * One number places both the bone and the drawing of a leg, so pivot and art stay together. The
 * keys also serve as bone, part and track names, so a renamed leg has to change in the clips and
 * in the far and near lists below too.
 */
const LEGS: Choices<number> = { far_back: -62, far_front: 66, near_back: -94, near_front: 34 };
/**
 * Makes one track per leg, ready to be spread into a clip. The walk picks by name: near_front and
 * far_back swing 17 with delay 25, the other two -17 with delay 8. The delays lie 17 frames apart,
 * half of the 34-frame clip, so the diagonal pairs take turns.
 */
const all = (write: (leg: string, i: number) => string): Moves =>
  Object.fromEntries(Object.keys(LEGS).map((name, i) => [`${name}`, write(name, i)]));
/**
 * The arguments run from root to tip. Each joint hangs on the one before, so turns add up
 * downwards; in idle the swings widen (4, 7, 10) and start later (8, 16, 24), which lets the tip
 * trail behind.
 */
const trunk = (a: string, b: string, c: string): Moves => ({ trunk1: a, trunk2: b, trunk3: c });

/**
 * A plain key names a bone, a key with @ names a part. In die the hips, 112 above the ground, sink
 * by 49 to 63 while the legs shrink to 0.56, and 112 * 0.56 is 62.7, so the feet stay on the
 * ground; change one number and the other must follow. In attack2 the hind legs turn -22 against
 * the 24 of fall, which keeps them nearly upright while the rest rears up.
 */
const moves: Clips = {
  idle: [
    60,
    {
      body: 'y ~1.6 | sy ~0.008',
      head: 'r ~1.6@6 | y ~1.5@5',
      ear: 'r ~6@10*2',
      ...trunk('r ~4@8', 'r ~7@16', 'r ~10@24'),
      tail: 'r ~8@4*2',
      '@eyes': 'a 0:eyes 44:eyes_shut 48:eyes',
    },
  ],
  walk: [
    34,
    {
      body: 'y ~3@-4*2 | r ~1.4*2',
      head: 'r ~3@3*2 | y ~2@4*2',
      ear: 'r ~9@6*2',
      ...trunk('r ~7@6', 'r ~10@10', 'r ~12@14'),
      tail: 'r ~12@4*2',
      ...all(
        (name) =>
          `r ~${/near_front|far_back/.test(name) ? 17 : -17} | y ~5@${/near_front|far_back/.test(name) ? 25 : 8}+3`,
      ),
    },
  ],
  attack1: [
    44,
    {
      // the head goes down, the tusks come up
      ground: 'x 0:0 15:-18 21:40 30:42 44:0',
      body: 'r 0:0 15:-4 22:5 44:0 | y 0:0 15:-8 22:2 44:0',
      head: 'r 0:0 14:-26 18:-28 23:27 30:22 44:0 | x 0:0 15:-8 22:8 44:0',
      ...trunk('r 0:0 15:-16 23:54 30:46 44:0', 'r 0:0 16:-16 24:40 44:0', 'r 0:0 16:-10 25:40 44:0'),
      ear: 'r 0:0 15:-12 24:26 44:0',
      tail: 'r 0:0 16:-20 24:20 44:0',
      near_front: 'r 0:0 15:12 22:-12 32:-10 44:0',
      far_front: 'r 0:0 15:10 22:22 32:20 44:0',
      near_back: 'r 0:0 15:12 22:-14 32:-12 44:0',
      far_back: 'r 0:0 15:14 22:-8 32:-6 44:0',
    },
  ],
  attack2: [
    58,
    {
      // rears up on its hind legs, hangs there for a moment, and the ground splits
      fall: 'r 0:0 8:-3 22:24 28:25 33:-4 38:1 58:0',
      head: 'r 0:0 22:10 28:12 34:-18 42:-6 58:0',
      ...trunk('r 0:0 20:50 28:60 34:-10 58:0', 'r 0:0 20:40 28:46 35:-16 58:0', 'r 0:0 20:40 28:46 36:-10 58:0'),
      near_front: 'r 0:0 20:34 25:10 29:36 33:4 58:0',
      far_front: 'r 0:0 20:16 25:38 29:20 33:4 58:0',
      near_back: 'r 0:0 22:-22 28:-23 33:4 58:0',
      far_back: 'r 0:0 22:-22 28:-23 33:4 58:0',
      ear: 'r 0:0 24:-20 35:34 58:0',
      body: 'sy 0:1 33:0.92 38:1.02 58:1 | y 0:0 33:-8 39:0 58:0',
      tail: 'r 0:0 24:-30 35:30 58:0',
      ground: 'x 0:0 22:-8 33:22 44:22 58:0',
    },
  ],
  attack3: [
    62,
    {
      // draws the winter in through its trunk, and blows it out
      body: 'sx 0:1 24:1.05 28:1.06 33:0.97 62:1 | sy 0:1 24:1.04 28:1.05 33:0.97 62:1 | r 0:0 24:4 33:-3 50:-2 62:0',
      head: 'r 0:0 12:-8 24:14 28:15 33:-6 50:-4 62:0',
      ...trunk(
        'r 0:0 14:-20 24:34 28:36 33:66 36:60 40:66 44:60 50:64 62:0',
        'r 0:0 14:-34 24:-60 28:-62 33:14 50:12 62:0',
        'r 0:0 14:-40 24:-70 28:-70 33:6 50:8 62:0',
      ),
      ear: 'r 0:0 26:-20 34:40 40:30 46:38 62:0',
      '@frost': 'o 0:0 32:0 34:1 50:0.9 55:0 62:0',
      frost: 'sx 0:0.3 32:0.3 39:1.4 54:1.7 62:1.7 | sy 0:0.3 32:0.3 39:1.5 54:1.9 62:1.9',
      '@eyes': 'a 0:eyes 16:eyes_shut 31:eyes',
      near_front: 'r 0:0 33:-6 62:0',
    },
  ],
  hit: [
    10,
    {
      body: 'r 0:0 3:1.6 10:0',
      head: 'r 0:0 3:8 10:0',
      ear: 'r 0:0 4:20 10:0',
      trunk1: 'r 0:0 4:14 10:0',
      '@eyes': 'a 0:eyes_hurt 9:eyes',
    },
  ],
  die: [
    100,
    {
      // the knees give way one after the other; it lies down, and snow falls over it until only the tusks look out
      fall: 'r 0:0 8:3 22:-9 30:-8 44:0 100:0',
      body: 'y 0:0 22:-18 44:-49 48:-44 53:-50 100:-51 | sy 0:1 48:0.97 56:1 100:0.96',
      head: 'r 0:0 8:12 22:-6 34:-10 52:-13 58:-9 100:-12 | y 0:0 34:-4 54:-24 58:-18 62:-24 100:-24',
      ...trunk(
        'r 0:0 8:60 22:-10 40:20 56:50 100:54',
        'r 0:0 8:40 22:-10 44:20 58:26 100:22',
        'r 0:0 8:40 40:20 58:10 100:4',
      ),
      near_front: 'sy 0:1 10:1 24:0.7 44:0.56 100:0.56 | y 0:0 24:-30 44:-49 100:-49',
      far_front: 'sy 0:1 12:1 26:0.7 44:0.56 100:0.56 | y 0:0 26:-30 44:-49 100:-49',
      near_back: 'sy 0:1 26:1 44:0.56 100:0.56 | y 0:0 26:0 44:-49 100:-49',
      far_back: 'sy 0:1 28:1 46:0.56 100:0.56 | y 0:0 28:0 46:-49 100:-49',
      ear: 'r 0:0 10:30 54:-10 60:6 100:0',
      tail: 'r 0:0 10:-30 50:20 100:0',
      drift: 'sx 0:0.5 56:0.5 72:1.04 84:1.16 100:1.16 | sy 0:0 56:0 66:0.4 80:1.2 92:1.5 100:1.5',
      '@eyes': 'a 0:eyes_hurt 52:eyes_shut',
    },
  ],
};

/**
 * Sets up the bones, hangs the drawings on them from back to front, and adds the clips last. Bone
 * positions use the same coordinates as the art, with negative y upwards.
 */
export function mammoth({ fur, mane, ice, snow, gold }: Creature): Rig[] {
  // Paints in layers: column, nails, fringe, ink. The fringe has no line or rim of its own, so its
  // top edge melts into the column, and the stroke inks just the zigzag below. leg(34) puts the
  // nails at 20, 39 and 58. The column reaches up to -128, 16 above the joint, which leaves some
  // leg under the body when it swings.
  const leg = (x: number, color: string) =>
    bulk(
      `${x - 30},-128! ${x + 32},-128! ${x + 32},-66 ${x + 36},-14 ` +
        `${x + 36},0! ${x - 32},0! ${x - 30},-14 ${x - 28},-66`,
      color,
      {
        shade: 10,
        rim: 0,
      },
    ) +
    [-14, 5, 24]
      .map((dx) =>
        shape(`${x + dx - 9},0! ${x + dx - 8},-11 ${x + dx},-15 ${x + dx + 8},-11 ${x + dx + 9},0!`, '#fff0d8', {
          shade: 3,
          line: 2.6,
        }),
      )
      .join('') +
    bulk(
      `! ${x - 36},-40 ${x - 24},-24 ${x - 16},-36 ${x - 4},-20 ${x + 8},-36 ` +
        `${x + 20},-22 ${x + 38},-40 ${x + 34},-70 ${x - 32},-70`,
      color,
      { shade: 0, rim: 0, line: 0 },
    ) +
    stroke(`M${x - 34} -42L${x - 24} -24L${x - 16} -36L${x - 4} -20L${x + 8} -36L${x + 20} -22L${x + 36} -42`, INK, 3);
  // Drawn around its own origin, then moved to x, y without a turn. Both tusks share the outline;
  // the far one is darker and scaled to 0.86 to push it back.
  const tooth = (x: number, y: number, color: string, s = 1) =>
    turn(
      bulk('-13,-10! 14,-12! 22,26 50,44 86,38 112,10 122,-34! 138,6 122,52 82,76 36,72 2,44', color, {
        shade: 8,
        inside: fill('-8,-12 4,-12 14,32 46,54 88,50 112,22 104,24 84,44 46,48 18,26', '#ffffff', 0.7),
      }),
      x,
      y,
      0,
      s,
    );
  // Callers pass bare coordinates, since the ! is put in front here. Each ridge repeats three
  // points of its outline and adds two inside, so the white covers one face of the crystal.
  const spike = (points: string, ridge: string) =>
    shape(`! ${points}`, ice, { shade: 6, rim: 3, line: 3.2, inside: fill(`! ${ridge}`, '#ffffff', 0.75) });
  // fall sits at -84, between the hind feet at -94 and -62, so turning it tips the animal over its
  // hind legs. The shadow hangs on ground and keeps out of that tilt.
  const rig = new Rig()
    .bone('ground', 'root', 0, 0)
    .part('shadow', 'ground', shadow(168, 40))
    .bone('fall', 'ground', -84, -6)
    .bone('body', 'fall', -10, -130)
    .bone('tail', 'body', -136, -176);
  // The legs hang on fall beside the body, so the body can bob and sink without dragging the feet
  // along.
  for (const [leg, x] of Object.entries(LEGS)) rig.bone(leg, 'fall', x, -112);
  // frost starts at the tip of the trunk and hangs on its last joint, so the blast goes where the
  // trunk points. drift has its pivot on the ground line: it grows upwards from there and stays
  // level while the animal tips over.
  rig
    .bone('head', 'body', 92, -196)
    .bone('trunk1', 'head', 168, -182)
    .bone('trunk2', 'trunk1', 190, -124)
    .bone('trunk3', 'trunk2', 192, -74)
    .bone('ear', 'head', 92, -222)
    .bone('frost', 'trunk3', 214, -20)
    .bone('drift', 'ground', 0, 0);
  // These go in first, so that what follows can cover them.
  for (const far of ['far_back', 'far_front']) rig.part(far, far, leg(LEGS[far], darker(fur, 0.28)));
  rig
    .part(
      'tail',
      'tail',
      cord('M-128 -184Q-156 -176 -156 -142', fur, 8) +
        bulk('-164,-148! -148,-148! -142,-118! -154,-124! -162,-108! -168,-124!', mane, { shade: 4, rim: 0 }),
    )
    .part('tusk_far', 'head', tooth(158, -146, darker(ice, 0.2), 0.86));
  // The near legs still come before the body, whose shaggy lower edge hides their tops.
  for (const near of ['near_back', 'near_front']) rig.part(near, near, leg(LEGS[near], fur));
  // The sword is painted before the third spike. It stands at -10, -256 inside that spike, which
  // rises to -304, so the ice buries most of the blade and the guard, about 62 above the foot,
  // looks out. The body and its snow then cover the roots of the spikes. The trunk is one drawing
  // stretched over three joints, with tip as the end of the last, so it bends in a curve.
  rig
    .part(
      'ice',
      'body',
      spike('-96,-226 -124,-272 -112,-292 -88,-274 -62,-236', '-112,-292 -88,-274 -62,-236 -76,-232 -98,-266') +
        spike('22,-248 38,-296 58,-308 66,-278 62,-240', '58,-308 66,-278 62,-240 48,-244 50,-284') +
        turn(
          shape('-6,0! -6,-58! 6,-58! 6,0!', '#c4d0e8', { shade: 3, line: 3 }) +
            shape('-22,-64 0,-68 22,-64 22,-56 0,-58 -22,-56', gold, { shade: 3, line: 3 }) +
            cord('M0 -68L0 -86', '#8a5230', 7) +
            shape(oval(0, -92, 7), gold, { shade: 3, line: 3 }),
          -10,
          -256,
          -16,
        ) +
        spike('-46,-240 -42,-286 -18,-304 10,-284 16,-244', '-18,-304 10,-284 16,-244 -2,-242 -10,-280'),
    )
    .part(
      'body',
      'body',
      bulk(
        '-142,-130 -140,-192 -108,-236 -48,-250 30,-254 92,-242 118,-196 112,-120! 100,-64! 82,-92! 64,-52! ' +
          '44,-84! 24,-48! 4,-82! -16,-46! -38,-82! -58,-50! -78,-84! -98,-56! -116,-92! -134,-70!',
        fur,
        {
          shade: 16,
          inside:
            stroke(
              'M-112 -170L-104 -148L-112 -130M-70 -150L-62 -126L-70 -106M-20 -160L-12 -134L-20 ' +
                '-114M34 -150L42 -126L34 -104M-96 -208L-90 -190M-36 -206L-28 -186',
              darker(fur, 0.3),
              4,
            ) +
            fill(
              '! -150,-60 -98,-100 -60,-70 -38,-104 -16,-70 4,-104 24,-70 44,-104 64,-74 90,-110 120,-60 0,-20',
              mane,
              0.8,
            ),
        },
      ) +
        bulk(
          '-144,-180! -140,-214 -106,-246 -48,-262 30,-266 88,-254 108,-226! 94,-212 82,-228 66,-206 48,-230 ' +
            '26,-208 6,-232 -16,-206 -38,-230 -60,-204 -82,-226 -100,-196 -118,-212 -130,-184',
          snow,
          { shade: 8 },
        ),
    )
    .part(
      'trunk',
      ['trunk1', 'trunk2', 'trunk3'],
      bulk(
        '146,-202! 184,-206! 204,-168 212,-120 210,-76 216,-44 230,-30! 226,-10 204,-8 186,-26 178,-70 172,-120 152,-156',
        fur,
        {
          shade: 9,
          rim: 0,
          inside: stroke(
            'M160 -150Q184 -142 208 -154M170 -124Q190 -116 214 -126M176 -98Q194 -90 ' +
              '214 -98M176 -72Q194 -64 214 -70M182 -48Q198 -42 216 -48',
            darker(fur, 0.32),
            3.4,
          ),
        },
      ),
      { tip: [214, -18] },
    )
    .part(
      'head',
      'head',
      bulk(
        '72,-150 62,-206 80,-262 122,-288 164,-272 190,-230 194,-186 178,-152! ' +
          '160,-158! 152,-128! 136,-150! 122,-116! 106,-144! 90,-118!',
        fur,
        { shade: 13, inside: fill(oval(168, -196, 26, 34), lighter(fur, 0.25), 0.7) },
      ) +
        bulk(
          '70,-236! 84,-276 122,-302 164,-286 186,-250! 172,-252 160,-266 148,-240 132,-264 116,-236 100,-258 86,-228',
          snow,
          {
            shade: 6,
          },
        ) +
        bulk(
          '86,-276! 84,-304 106,-324 132,-324 154,-308 158,-278! 146,-294! 138,-270! 124,-294! 112,-268! 100,-292!',
          mane,
          { shade: 7 },
        ),
    );
  // The ear and the near tusk come after the eyes and may overlap them. frost has the setup colour
  // ffffff00, and only attack3 has a track that raises its opacity. drift is last, because the
  // snow has to lie in front of the whole animal.
  addEyes(rig, 'head', gaze('fierce', [[152, -212, 10, 12]], { iris: '#7ce8ff', brow: 2, line: 4.6 }))
    .part(
      'tusk_near',
      'head',
      tooth(142, -150, ice) +
        bulk('116,-166! 132,-176 152,-176 170,-164! 164,-140! 154,-150! 146,-130! 134,-148! 122,-136!', mane, {
          shade: 5,
          rim: 3,
        }),
    )
    .part(
      'ear',
      'ear',
      bulk('76,-238! 108,-240 118,-214 108,-176! 96,-184! 84,-158! 70,-176! 56,-168! 54,-206', darker(fur, 0.1), {
        shade: 8,
        inside: fill('76,-226 98,-226 102,-204 88,-186 70,-196', '#e8a0c0', 0.7),
      }),
    )
    .part(
      'frost',
      'frost',
      fill(
        [
          [216, 0, 20],
          [206, 32, 28],
          [238, 36, 26],
          [222, 78, 38],
          [192, 108, 26],
          [248, 112, 28],
        ]
          .map(([x, y, r]) => oval(x, y, r))
          .join(''),
        '#e8f8ff',
        0.48,
      ),
      { color: 'ffffff00' },
    )
    .part(
      'drift',
      'drift',
      bulk(
        '-192,-4 -172,-28 -140,-50 -120,-92 -80,-120 -40,-112 0,-134 46,-112 ' +
          '82,-84 116,-74 140,-38 176,-26 200,-6 150,8 0,12 -150,9',
        snow,
        {
          shade: 12,
          inside: stroke(
            'M-110 -60Q-90 -72 -70 -60M-20 -84Q4 -98 28 -84M70 -40Q92 -52 112 -40M-50 -30Q-30 -40 -10 -30',
            '#bcd4f4',
            4.5,
          ),
        },
      ),
    );
  // Height 0 keeps the snow pile flat for the whole clip; attack1, for instance, gets sx 0:0.5
  // 44:0.5 | sy 0:0 44:0. die is left out because it moves drift itself, and the track added after
  // the spread would replace its own. A drift track written into another clip is overwritten in
  // the same way.
  for (const [clip, [frames, move]] of Object.entries(moves))
    rig.clip(clip, frames, clip === 'die' ? move : { ...move, drift: `sx 0:0.5 ${frames}:0.5 | sy 0:0 ${frames}:0` });
  return [rig];
}
