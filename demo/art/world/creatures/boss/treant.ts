// The old oak of the autumn wood. Fists of knotted wood, a moss beard, a storm in its crown.

import { addEyes, gaze } from '../../brush/eyes';
import type { Clips, Creature } from '../../brush/look';
import { cord, darker, fill, INK, lighter, oval, shadow, shape, stroke, turn } from '../../brush/paint';
import { Rig } from '../../brush/rig';
import { bulk } from './bulk';

/**
 * A clip is its length plus tracks by bone name, with keys written as time:value; a name with @
 * addresses a part. Resting angles must agree between clips: the +4 and +10 of the near arm in
 * idle return as the first and last keys of the attacks, and the blow in attack1 ends at -356,
 * which is 4 after a full turn. Every clip but die holds sprout at scale 0, and a new clip needs
 * the same track to keep the leaf hidden. In walk the lift of leg_far is that of leg_near moved by
 * 20, half the cycle.
 */
const moves: Clips = {
  idle: [
    64,
    {
      body: 'r ~0.9 | y ~1.5',
      crown_top: 'r ~1.5@8 | y ~2@6',
      crown_near: 'r ~2@10 | y ~2@12',
      crown_far: 'r ~-2@12 | y ~2@9',
      arm_near: 'r ~2.5@6+4',
      fore_near: 'r ~4@12+10',
      arm_far: 'r ~-2.5@8+4',
      fore_far: 'r ~-4@14+10',
      beard: 'r ~3@10 | sy ~0.02@6',
      sprout: 'sx 0:0 64:0 | sy 0:0 64:0',
      '@eyes': 'a 0:eyes 46:eyes_shut 50:eyes',
    },
  ],
  walk: [
    40,
    {
      fall: 'y ~3@-4*2 | r ~3',
      body: 'r ~2@3+-4',
      leg_near: 'r ~18 | y 0:12 10:5 20:0 30:0 40:12',
      leg_far: 'r ~-18 | y 0:0 10:0 20:12 30:5 40:0',
      arm_near: 'r ~-16@2+6',
      fore_near: 'r ~-8@5+14',
      arm_far: 'r ~16@2+6',
      fore_far: 'r ~8@5+14',
      crown_top: 'r ~3@5*2',
      crown_near: 'r ~3@7*2',
      crown_far: 'r ~-3@7*2',
      beard: 'r ~5@6*2',
      sprout: 'sx 0:0 40:0 | sy 0:0 40:0',
    },
  ],
  attack1: [
    46,
    {
      // lifts one knotted fist over the crown, brings it down
      ground: 'x 0:0 16:-14 23:32 32:32 46:0',
      body: 'r 0:0 16:12 23:-17 30:-13 46:0 | y 0:0 16:5 23:-8 46:0',
      arm_near: 'r 0:4 16:-168 20:-178 24:-284 32:-294 46:-356',
      fore_near: 'r 0:10 16:-24 20:-30 24:14 46:10',
      arm_far: 'r 0:4 16:-26 24:-34 46:4',
      crown_top: 'r 0:0 17:8 25:-12 34:4 46:0',
      crown_near: 'r 0:0 17:10 26:-10 46:0',
      crown_far: 'r 0:0 17:8 26:-14 46:0',
      beard: 'r 0:0 17:14 26:-22 46:0',
      leg_far: 'r 0:0 21:12 32:12 46:0',
      leg_near: 'r 0:0 21:-10 32:-10 46:0',
      sprout: 'sx 0:0 46:0 | sy 0:0 46:0',
    },
  ],
  attack2: [
    56,
    {
      // pulls up one root after the other and stamps: the wood trembles
      fall: 'y 0:0 12:4 18:44 24:50 30:0 56:0 | r 0:0 10:5 18:8 24:0 30:-4 56:0',
      body: 'r 0:0 20:8 30:-10 36:-6 56:0 | sy 0:1 10:0.96 22:1.05 31:0.88 37:1.03 56:1 | sx 0:1 31:1.07 37:0.99 56:1',
      leg_near: 'r 0:0 18:34 26:20 30:0 56:0 | y 0:0 18:10 30:0 56:0',
      leg_far: 'r 0:0 18:-20 26:-14 30:0 56:0',
      arm_near: 'r 0:4 20:-60 25:-64 31:30 56:4',
      fore_near: 'r 0:10 20:-30 31:30 56:10',
      arm_far: 'r 0:4 20:74 25:78 31:10 56:4',
      fore_far: 'r 0:10 20:30 31:-10 56:10',
      crown_top: 'y 0:0 22:-5 30:12 34:-8 40:3 56:0',
      crown_near: 'y 0:0 22:-5 31:12 35:-10 56:0 | r 0:0 34:14 56:0',
      crown_far: 'y 0:0 22:-5 31:12 35:-10 56:0 | r 0:0 34:-14 56:0',
      beard: 'r 0:0 22:-10 34:16 56:0',
      sprout: 'sx 0:0 56:0 | sy 0:0 56:0',
    },
  ],
  attack3: [
    64,
    {
      // bows its crown, shakes it and hurls the leaves forward
      body: 'r 0:0 14:14 22:16 28:16 34:-26 46:-22 64:0',
      crown_top:
        'sx 0:1 14:0.9 28:0.88 34:1.2 44:1.12 64:1 | ' +
        'sy 0:1 14:0.9 28:0.88 34:1.2 44:1.12 64:1 | r 0:0 14:4 17:-6 20:6 23:-6 26:6 29:-4 34:-12 64:0',
      crown_near:
        'sx 0:1 28:0.9 34:1.2 64:1 | sy 0:1 28:0.9 34:1.2 64:1 | r 0:0 16:7 19:-7 22:7 25:-7 28:7 34:-14 64:0',
      crown_far:
        'sx 0:1 28:0.9 34:1.24 64:1 | sy 0:1 28:0.9 34:1.24 64:1 | r 0:0 15:-7 18:7 21:-7 24:7 27:-7 34:-16 64:0',
      arm_near: 'r 0:4 20:60 28:64 34:-44 46:-38 64:4',
      fore_near: 'r 0:10 20:60 34:-10 64:10',
      arm_far: 'r 0:4 20:50 28:54 34:-50 46:-42 64:4',
      fore_far: 'r 0:10 20:50 34:-10 64:10',
      beard: 'r 0:0 28:20 36:-36 46:-20 64:0',
      '@eyes': 'a 0:eyes 14:eyes_shut 32:eyes',
      '@leaves': 'o 0:0 32:0 35:1 46:0.9 54:0 64:0',
      leaves: 'x 0:-90 32:-90 54:60 64:60 | y 0:10 32:10 54:-50 64:-50 | r 0:0 32:0 54:-20 64:-20',
      sprout: 'sx 0:0 64:0 | sy 0:0 64:0',
    },
  ],
  hit: [
    10,
    {
      body: 'r 0:0 3:4 10:0',
      crown_top: 'r 0:0 4:-6 10:0',
      crown_near: 'r 0:0 4:8 10:0',
      arm_near: 'r 0:4 3:16 10:4',
      beard: 'r 0:0 3:12 10:0',
      sprout: 'sx 0:0 10:0 | sy 0:0 10:0',
      '@eyes': 'a 0:eyes_hurt 9:eyes',
    },
  ],
  die: [
    96,
    {
      // the crown comes down piece by piece, the eyes go out; on the bare trunk a first green leaf opens
      body: 'r 0:0 8:6 16:-4 24:3 34:-5 44:-4 96:-4 | y 0:0 40:-10 96:-10 | sx 0:1 96:1',
      crown_far:
        'y 0:0 12:-4 26:-214 30:-200 34:-212 96:-212 | ' +
        'x 0:0 26:38 34:44 96:44 | r 0:0 26:-30 96:-34 | sy 0:1 26:0.6 96:0.5',
      crown_near:
        'y 0:0 22:-4 37:-206 41:-194 45:-204 96:-204 | ' +
        'x 0:0 37:-34 45:-40 96:-40 | r 0:0 37:30 96:34 | sy 0:1 37:0.6 96:0.5',
      crown_top:
        'y 0:0 34:-6 52:-262 56:-250 60:-260 96:-260 | x 0:0 96:0 | r 0:0 40:-10 52:8 96:6 | sy 0:1 52:0.6 96:0.44',
      arm_near: 'r 0:4 10:30 24:-6 40:-4 96:-4 | y 0:0 30:-8 96:-8',
      fore_near: 'r 0:10 12:40 30:6 96:4',
      arm_far: 'r 0:4 10:30 24:6 96:4',
      fore_far: 'r 0:10 12:40 30:6 96:4',
      beard: 'r 0:0 10:10 20:-10 40:0 96:0',
      '@eyes': 'a 0:eyes_hurt 30:eyes_shut 54:',
      sprout: 'sx 0:0 68:0 78:1.25 82:0.95 86:1.05 96:1 | sy 0:0 68:0 78:1.3 82:0.92 86:1.06 96:1',
    },
  ],
};

/** A clump of leaves: an even ring of bumps round an oval, with a few drawn leaves inside. */
function clump(x: number, y: number, w: number, h: number, color: string, bumps = 9, spin = 0) {
  // Two points for each bump keep the count even, so notch and bump still alternate where the ring
  // closes.
  const points = Array.from({ length: bumps * 2 }, (_, i) => {
    // Spin is measured in steps between points and turns the ring without changing its bumps. With
    // 8 bumps a step is 22.5 degrees, so a spin of 0.5 turns the clump by 11.25.
    const angle = ((i + spin) / (bumps * 2)) * 2 * Math.PI;
    // Odd points reach 6% beyond the oval and even ones stay 14% inside it, so the clump is a
    // little larger than the w and h passed in.
    const reach = i % 2 ? 1.06 : 0.86;
    // Only the inner points get the corner mark, which leaves the outer ones round. For the top
    // crown, i = 0 gives "83,-274!" (4 + 92 * 0.86) and i = 1 gives "97,-256".
    return `${Math.round(x + Math.cos(angle) * w * reach)},${Math.round(y + Math.sin(angle) * h * reach)}${i % 2 ? '' : '!'}`;
  });
  // The places are fractions of w and h, so they spread with the clump, but each arc stays 18 wide
  // whatever its size. In the top crown [0, -0.6] lands at x 4, y -307.6.
  const marks = [
    [-0.5, -0.4],
    [0, -0.6],
    [0.45, -0.35],
    [-0.2, -0.1],
    [0.3, 0.1],
    [-0.6, 0.1],
    [0.65, 0],
  ]
    .map(([u, v]) => [x + u * w, y + v * h])
    .map(([left, top]) => `M${left - 9} ${top}Q${left} ${top - 10} ${left + 9} ${top}`);
  // The pale oval sits half the height above the centre, as light from above, and comes first in
  // the string so that the drawn leaves lie over it.
  return bulk(points.join(' '), color, {
    shade: 13,
    inside:
      fill(oval(x, y - h * 0.5, w * 0.8, h * 0.45), lighter(color, 0.35), 0.55) +
      stroke(marks.join(''), darker(color, 0.25), 3.4),
  });
}

/**
 * Bones come first, then the art from back to front, then the clips, because parts and tracks
 * refer to bones by name. The result is a list holding this one rig.
 */
export function treant({ bark, leaves, fruit, moss }: Creature): Rig[] {
  // Shared by the far arm and the far root, so both sink behind the trunk by the same amount.
  const far = darker(bark, 0.24);
  // The lines are derived from the colour of the wood they lie on. The far limb and both roots
  // pass their own colour, otherwise the lines on the darker wood would be mixed from the plain
  // bark.
  const grain = (d: string, color = bark) => stroke(d, darker(color, 0.35), 3.4);
  // One outline covers upper arm, forearm and fist, because the part is bound to two bones and
  // bends at the elbow. Side 1 is the far arm at positive x and side 0 the near one; each has its
  // own outline, so a change to one is not mirrored in the other. The tip given with the part lies
  // in the fist and has to move along if the outline does.
  const limb = (side: number, color: string) =>
    side
      ? bulk(
          '56,-204! 84,-206 104,-180 112,-132 118,-92 134,-66 130,-40! 118,-50! ' +
            '114,-24! 104,-46! 92,-30! 92,-56 84,-90 76,-130 60,-160',
          color,
          { shade: 9, rim: 0, inside: grain('M86 -180L96 -130M98 -110L104 -80', color) },
        )
      : bulk(
          '-46,-206! -80,-212 -106,-186 -114,-140 -128,-104 -146,-74 -140,-42! -124,-56! ' +
            '-116,-22! -104,-50! -86,-28! -84,-66 -74,-100 -66,-140 -44,-164',
          color,
          { shade: 10, inside: grain('M-84 -190L-96 -140M-104 -116L-114 -84M-82 -130L-90 -100') },
        );
  // All points are offsets from x, so one drawing serves both legs. The top is 64 wide at y -84,
  // just above the leg bones at -80, so the root swings from its upper end. For x = 38 it runs
  // from 6 to 70 at the top and from -12 to 100 on the ground.
  const root = (x: number, color: string) =>
    bulk(
      `${x - 32},-84! ${x + 32},-84! ${x + 30},-44 ${x + 46},-16 ${x + 62},0! ${x + 38},-6! ${x + 22},2! ` +
        `${x + 6},-8! ${x - 10},2! ${x - 26},-6! ${x - 50},0! ${x - 38},-22 ${x - 32},-50`,
      color,
      { shade: 9, rim: 0, inside: grain(`M${x - 12} -60L${x - 16} -24M${x + 12} -56L${x + 18} -20`, color) },
    );
  // Bones are placed in the coordinates of the drawing, not relative to their parent, and a parent
  // must be declared before its child. The shadow hangs on ground, so it follows a lunge but stays
  // down when fall lifts the tree by 50 in attack2. The legs hang on fall beside body, so a
  // leaning trunk does not swing them. The flying leaves hang on ground as well, which keeps the
  // bowing crown from dragging them along.
  const rig = new Rig()
    .bone('ground', 'root', 0, 0)
    .part('shadow', 'ground', shadow(128, 34))
    .bone('fall', 'ground', 0, 0)
    .bone('body', 'fall', 0, -64)
    .bone('leg_far', 'fall', 36, -80)
    .bone('leg_near', 'fall', -34, -80)
    .bone('arm_far', 'body', 68, -190)
    .bone('fore_far', 'arm_far', 100, -122)
    .bone('arm_near', 'body', -66, -192)
    .bone('fore_near', 'arm_near', -104, -124)
    .bone('crown_top', 'body', 4, -232)
    .bone('crown_near', 'body', -56, -226)
    .bone('crown_far', 'body', 66, -226)
    .bone('beard', 'body', 30, -136)
    .bone('sprout', 'body', 2, -238)
    .bone('leaves', 'ground', 160, -170);
  // The order of the parts is the order of depth. The top crown goes in before the trunk, which
  // covers its lower edge, and the far leg and arm lie behind the trunk too. The beard is a part
  // of its own after the face, so it can swing on its own bone while the mouth stays with the
  // body.
  rig
    .part('crown_top', 'crown_top', clump(4, -274, 92, 56, leaves, 10))
    .part('leg_far', 'leg_far', root(38, far))
    .part('arm_far', ['arm_far', 'fore_far'], limb(1, far), { tip: [118, -40] })
    .part('leg_near', 'leg_near', root(-34, bark))
    .part(
      'trunk',
      'body',
      bulk(
        '-66,-60! -72,-110 -62,-160 -74,-214 -66,-244! -44,-226! -26,-250! -6,-228! 18,-252! ' +
          '34,-228! 58,-246! 76,-214 66,-160 78,-110 70,-60! 36,-50 0,-56 -36,-50',
        bark,
        {
          shade: 14,
          inside:
            fill('-30,-260 90,-260 80,-170 86,-40 0,-40 -14,-150', lighter(bark, 0.16), 0.6) +
            grain('M-50 -200L-44 -160L-52 -120M-36 -90L-40 -62M-22 -216L-18 -186M56 -90L60 -66M-58 -100L-50 -80'),
        },
      ) +
        bulk('-50,-112 -34,-122 -22,-110 -26,-92 -42,-88 -52,-98', darker(bark, 0.4), { shade: 0, rim: 0, line: 2.8 }) +
        fill(oval(-40, -105, 4), '#ffe14d') +
        fill(oval(-30, -105, 4), '#ffe14d') +
        fill(oval(-39, -105, 2), INK) +
        fill(oval(-29, -105, 2), INK),
    )
    .part(
      'face',
      'body',
      bulk('-14,-184 4,-194 20,-182 18,-160 0,-154 -14,-166', INK, { shade: 0, rim: 0, line: 0 }) +
        bulk('40,-182 56,-192 70,-182 68,-160 52,-154 40,-164', INK, { shade: 0, rim: 0, line: 0 }) +
        bulk('22,-174! 34,-178 40,-160 54,-140 46,-132 26,-132 20,-146', lighter(bark, 0.1), { shade: 7, line: 3 }) +
        stroke('M-22 -202L22 -190M40 -190L78 -204', darker(bark, 0.5), 8) +
        bulk('! -4,-126 10,-118 22,-126 36,-118 50,-126 66,-122 58,-98 36,-90 10,-94', '#4a1f34', {
          shade: 0,
          rim: 0,
          line: 2.8,
        }),
    )
    .part(
      'beard',
      'beard',
      bulk(
        '-12,-112! -2,-104 14,-108 30,-102 48,-108 62,-104 74,-114! 72,-84 ' +
          '60,-70! 56,-52! 44,-62! 34,-36! 24,-58! 10,-46! 6,-68! -8,-72!',
        moss,
        { shade: 8, inside: stroke('M14 -92L18 -68M34 -90L34 -60M52 -92L50 -72', darker(moss, 0.3), 3) },
      ),
    );
  // The eye centres must stay inside the two dark sockets of the face, the first of which spans x
  // -14 to 20. The sprout follows and lies in front of the top crown, so only its zero scale hides
  // it until the crown has fallen. The near arm comes after both side crowns and passes in front
  // of them. The leaves alternate between fruit and leaf colour and start with alpha 00; attack3
  // raises their opacity at 32 and has it back at 0 by 54, where their flight ends.
  addEyes(
    rig,
    'body',
    gaze(
      'glow',
      [
        [4, -172, 8, 9],
        [55, -172, 7, 8.5],
      ],
      { iris: '#ffb52e', line: 4.5 },
    ),
  )
    .part(
      'sprout',
      'sprout',
      cord('M2 -236Q4 -252 0 -262', '#6aa83a', 5) +
        shape('0,-258! -14,-276 -40,-276! -32,-258 -14,-250', '#8fd04a', { shade: 5, rim: 3 }) +
        shape('0,-258! 12,-282 40,-286! 34,-264 16,-254', '#8fd04a', { shade: 5, rim: 3 }),
    )
    .part(
      'crown_far',
      'crown_far',
      clump(84, -246, 62, 42, darker(leaves, 0.08), 8, 0.5) +
        [
          [70, -236],
          [104, -254],
        ]
          .map(([x, y]) => shape(oval(x, y, 9), fruit, { line: 2.8, shade: 4 }))
          .join(''),
    )
    .part(
      'crown_near',
      'crown_near',
      clump(-68, -252, 74, 46, leaves, 9, 0.3) +
        [
          [-96, -244],
          [-52, -262],
          [-66, -230],
        ]
          .map(([x, y]) => shape(oval(x, y, 9.5), fruit, { line: 2.8, shade: 4 }))
          .join(''),
    )
    .part('arm_near', ['arm_near', 'fore_near'], limb(0, bark), { tip: [-118, -40] })
    .part(
      'leaves',
      'leaves',
      [
        [0, 0],
        [40, -34],
        [60, 20],
        [96, -10],
        [20, 46],
        [110, -50],
        [130, 30],
        [78, -70],
      ]
        .map(([x, y], i) => turn(fill('0,0! 12,-14 32,-8! 20,6', i % 2 ? leaves : fruit, 0.49), 150 + x, y - 170, 0))
        .join(''),
      { color: 'ffffff00' },
    );
  // The spread hands length and tracks over as separate arguments. This runs last, when the bones
  // and parts named in the tracks are in place.
  for (const [clip, move] of Object.entries(moves)) rig.clip(clip, ...move);
  return [rig];
}
