// Birds on two legs: they waddle, peck, slide. One of them is tall enough to ride.

import { addEyes, type EyePictures, gaze } from '../brush/eyes';
import type { Choices, Clips, Creature, Place } from '../brush/look';
import { cord, darker, fill, halo, INK, oval, shadow, shape, stroke } from '../brush/paint';
import { Rig } from '../brush/rig';

/**
 * The toes point to positive x, from x - 10 to x + 18. The small rises to y -1 between points on
 * the ground part the toes.
 */
const foot = (x: number, color: string) =>
  shape(`${x - 9},-7 ${x + 2},-11 ${x + 14},-6 ${x + 18},0! ${x + 8},-1 ${x + 4},0! ${x - 4},-1 ${x - 10},0!`, color, {
    shade: 3,
  });

/**
 * As with the bipeds, art and bones share coordinates with the ground at y 0 and up negative. A
 * seat does more than mark a place: it also decides whether the near leg is drawn before or after
 * the body.
 */
interface Form {
  readonly shadow: number;
  /**
   * Height of the leg joints and of the pivot of the body. The lower leg starts at half of it: -18
   * gives -9, and the strider's -58 gives -29.
   */
  readonly hip: number;
  /** Near and far. */
  readonly legs: readonly [number, number];
  /**
   * Near first, then far. A bird gets wings only if both this and `wing` are given; the strider
   * has neither.
   */
  readonly wings?: readonly [Place, Place];
  readonly head: Place;
  readonly tail: Place;
  /** Where the rider sits and where the reins end. */
  readonly seat?: Place;
  /**
   * Must match the loose end of the reins drawn in headArt, which for the strider is -8,-112.
   */
  readonly rein?: Place;
  leg(x: number, look: Creature): string;
  tailArt(look: Creature): string;
  /**
   * The side is the index into `wings`, 0 for near and 1 for far, so the pictures can test it as a
   * truth value.
   */
  wing?(side: number, look: Creature): string;
  body(look: Creature): string;
  headArt(look: Creature): string;
  eyes(look: Creature): EyePictures;
}

const forms: Choices<Form> = {
  penguin: {
    shadow: 38,
    hip: -18,
    legs: [-12, 14],
    head: [4, -62],
    wings: [
      [-32, -62],
      [34, -62],
    ],
    tail: [-26, -22],
    // The cord starts at the hip joint, and the foot follows it to cover its lower end. Only the
    // beak colour is used.
    leg: (x, { beak }) => cord(`M${x} -18L${x} -8`, beak, 6) + foot(x, beak),
    tailArt: ({ fur }) => shape('-22,-32! -42,-20 -48,-8! -24,-8!', fur, 3),
    // The far wing is the first case, a narrow one that mostly hides behind the body; the near one
    // is broad and has a rim.
    wing: (side, { fur }) =>
      side
        ? shape('28,-72! 42,-62 52,-42 50,-30! 38,-34 28,-50', fur, 4)
        : shape('-28,-72! -14,-70 -16,-48 -28,-28 -40,-20! -44,-38 -38,-58', fur, { shade: 5, rim: 3 }),
    body: ({ fur, light }) =>
      shape('2,-80 28,-74 40,-48 36,-20 18,-8 -14,-8 -32,-20 -38,-48 -26,-74', fur, {
        shade: 9,
        inside: fill('6,-72 28,-66 36,-44 32,-18 12,-6 -8,-10 -16,-34 -12,-62', light),
      }),
    // The loose ends of the scarf go behind the head, while its band is drawn after the head and
    // closes over the lower edge, hiding the seam with the body.
    headArt: ({ fur, light, beak, scarf }) =>
      shape('-30,-70! -48,-62 -58,-44! -46,-46 -40,-38! -26,-54', scarf, {
        shade: 4,
        inside: stroke('M-58 -54L-40 -44', '#ffffff', 4),
      }) +
      shape('4,-136 32,-128 44,-104 38,-80 20,-68 -4,-68 -24,-78 -32,-102 -22,-126', fur, {
        shade: 9,
        rim: 3,
        inside: fill('6,-108! 16,-122 32,-120 40,-102 36,-82 20,-70 -2,-74 -16,-88 -14,-108 -4,-118', light),
      }) +
      shape('-27,-78 4,-67 38,-78 39,-67 6,-55 -27,-66', scarf, { shade: 4, rim: 2.6 }) +
      shape('12,-94! 28,-96 48,-88! 30,-80 14,-82!', beak, {
        shade: 4,
        rim: 2.6,
        inside: stroke('M14 -88L46 -88', darker(beak, 0.4), 2.2),
      }) +
      shape('-6,-132! -14,-150! -2,-144! 4,-160! 12,-144! 24,-150! 18,-130!', '#7cc8f8', { shade: 3, rim: 2.6 }),
    eyes: () =>
      gaze(
        'bead',
        [
          [2, -100, 5.6, 7.6],
          [29, -101, 5, 7.2],
        ],
        { brow: 2 },
      ),
  },
  phoenix: {
    shadow: 30,
    hip: -18,
    legs: [-9, 11],
    head: [4, -50],
    wings: [
      [-24, -50],
      [28, -50],
    ],
    tail: [-26, -36],
    leg: (x, { beak }) => cord(`M${x} -20L${x} -8`, beak, 4.5) + foot(x, beak),
    // The halo comes first so that the feathers stand in front of their own glow; the head does
    // the same.
    tailArt: ({ flame, light }) =>
      halo(-50, -54, 34, 'fire') +
      shape('-16,-24! -36,-22 -52,-26! -50,-36 -70,-42! -58,-52 -72,-72! -50,-66 -46,-84! -34,-66 -16,-48!', flame, {
        shade: 5,
        rim: 3,
        inside: fill('-18,-30 -42,-34 -54,-56 -42,-62 -20,-44', light),
      }),
    wing: (side, { fur, flame }) =>
      side
        ? shape('24,-58! 40,-60 54,-68! 50,-56 54,-48! 42,-42 26,-42!', fur, 4)
        : shape('-16,-60! -32,-60 -52,-68! -46,-58 -54,-50! -42,-46 -44,-36! -30,-36 -16,-42!', flame, {
            shade: 4,
            rim: 2.6,
          }),
    body: ({ fur, light }) =>
      shape('2,-64 24,-58 32,-38 26,-20 10,-12 -10,-12 -26,-22 -30,-40 -20,-58', fur, {
        shade: 7,
        inside: fill('10,-56 32,-44 28,-16 6,-8 -8,-18 -4,-40', light),
      }),
    headArt: ({ fur, flame, light, beak }) =>
      halo(6, -126, 34, 'fire') +
      shape('-18,-96! -26,-114! -14,-112 -16,-134! 0,-122 8,-148! 18,-124 32,-134! 28,-112 38,-114! 32,-92!', flame, {
        shade: 5,
        rim: 3,
        inside: fill('-12,-96 -10,-114 4,-118 8,-130 16,-114 24,-114 24,-94', light),
      }) +
      shape('6,-112 32,-104 44,-84 40,-62 24,-50 2,-48 -18,-56 -28,-76 -22,-98', fur, {
        shade: 8,
        rim: 3,
        inside: fill('8,-62 34,-70 50,-66 36,-44 6,-42', light),
      }) +
      fill(oval(-8, -66, 5.5, 3.2), '#ff4a5a', 0.5) +
      fill(oval(40, -68, 4, 3), '#ff4a5a', 0.5) +
      shape('12,-78! 24,-80 36,-74! 24,-64 14,-68!', beak, { shade: 3, rim: 2.4, line: 2.4 }),
    eyes: () =>
      gaze(
        'soft',
        [
          [3, -80, 6.4, 8.6],
          [31, -82, 5.6, 8.2],
        ],
        { iris: '#e0483a' },
      ),
  },
  strider: {
    shadow: 60,
    hip: -58,
    legs: [-22, 2],
    head: [34, -96],
    tail: [-52, -94],
    seat: [-18, -66],
    rein: [-8, -112],
    // The joint in the middle lies 7 behind the foot, so the leg bends backwards as a bird's does.
    // The feathered thigh gets its own `edge`, which runs down one side, along the jagged hem and
    // up the other. Leaving out the top lets the thigh melt into the body it is drawn over.
    leg: (x, { beak, fur }) =>
      cord(`M${x + 2} -60L${x - 7} -34L${x} -8`, beak, 7) +
      shape(oval(x - 6, -34, 6.5, 6), beak, { shade: 2, rim: 2.4 }) +
      stroke(`M${x - 7} -24L${x + 1} -23M${x - 4} -17L${x + 3} -16`, darker(beak, 0.35), 2.2) +
      shape(`${x - 13},-8 ${x},-13 ${x + 18},-8 ${x + 26},0! ${x + 12},-2 ${x + 6},0! ${x - 4},-2 ${x - 16},0!`, beak, {
        shade: 3,
        rim: 2.4,
      }) +
      shape(
        `${x - 17},-76 ${x},-84 ${x + 18},-74 ${x + 12},-50! ${x + 4},-54! ${x},-44! ${x - 6},-53! ${x - 12},-47!`,
        fur,
        {
          shade: 4,
          rim: 0,
          edge: `M${x - 17} -72L${x - 12} -47L${x - 6} -53L${x} -44L${x + 4} -54L${x + 12} -50L${x + 18} -70`,
        },
      ),
    tailArt: ({ mane, light }) =>
      shape('-48,-106! -74,-130 -104,-136! -98,-122 -120,-116! -106,-104 -118,-88! -94,-88 -76,-80 -50,-82!', mane, {
        shade: 7,
        rim: 3,
        inside: stroke('M-56 -96Q-80 -112 -104 -118M-58 -90Q-82 -94 -104 -98', light, 4),
      }),
    // Saddle cloth and saddle are part of this picture and so move with the body bone, as does the
    // seat.
    body: (look) =>
      shape('-58,-88 -46,-108 -8,-110 34,-112 54,-92 46,-68 16,-50 -24,-50 -52,-64', look.fur, {
        shade: 10,
        rim: 3,
        inside: fill('-30,-44 10,-56 50,-76 60,-60 20,-36 -20,-36', look.light),
      }) +
      shape('-34,-106! 16,-107! 22,-84 18,-64! -6,-58 -34,-64! -38,-84', look.cloth, {
        shade: 7,
        inside: stroke('M-38 -66Q-6 -61 20 -66', look.trim, 6) + fill('M-9 -92L-1 -82L-9 -72L-17 -82Z', look.trim),
      }) +
      shape('-38,-112 -28,-120! -18,-106 4,-106 14,-118! 22,-108 14,-98 -32,-98', '#8a5230', 5),
    // The neck belongs to the head and turns with it around 34,-96. The reins are drawn here too:
    // they start at the ring near 101,-164 and end at the `rein` place, so a change to either end
    // has to be made in both spots.
    headArt: ({ fur, light, mane, beak, cloth, trim }) =>
      shape('14,-78! 26,-104 44,-128 52,-150! 92,-146! 86,-118 74,-86 54,-62 30,-64', fur, {
        shade: 8,
        rim: 0,
        inside: fill('44,-56 66,-92 80,-130 100,-130 90,-60', light),
      }) +
      shape('54,-178! 40,-196 22,-198! 30,-210 26,-226! 46,-216 56,-236! 64,-214 82,-224! 80,-204 84,-186!', mane, {
        shade: 5,
        rim: 3,
      }) +
      shape('72,-196 96,-188 106,-168 100,-146 82,-136 60,-138 44,-150 42,-172 54,-190', fur, {
        shade: 8,
        rim: 3,
        inside: fill(oval(70, -148, 8, 5), '#ff6a7a', 0.5),
      }) +
      shape('94,-176! 114,-182 136,-170 142,-150! 134,-144! 126,-154 108,-152 96,-152!', beak, {
        shade: 6,
        rim: 3,
        inside: stroke('M96 -164Q118 -168 136 -152', darker(beak, 0.35), 2.4) + fill(oval(118, -173, 2.4, 1.8), INK),
      }) +
      cord('M94 -182Q104 -164 96 -144M100 -164L70 -150Q26 -126 -8 -112', cloth, 3.2) +
      shape(oval(101, -164, 4.2), trim, { line: 1.8, shade: 2 }),
    // One eye is enough, as this head is drawn from the side.
    eyes: () => gaze('soft', [[82, -170, 6.6, 8.8]], { iris: '#a04fe0' }),
  },
};

/**
 * In the clips y counts upwards, so the 22 in attack1 is a hop, and a negative r tips the bird
 * forwards. The wings mostly get the same numbers with opposite signs, so they open and close
 * together. The shins in walk swing 16 around -16, from -32 to 0, and so bend one way only.
 * Attacks and hits come back to rest on their last key, so a new length needs its last keys moved
 * as well.
 */
const moves: Clips = {
  idle: [
    42,
    {
      body: 'y ~1 | r ~0.8',
      head: 'r ~2.5@4 | y ~1@4',
      tail: 'r ~6@6*2',
      wing_near: 'r ~5@5',
      wing_far: 'r ~-5@7',
      '@eyes': 'a 0:eyes 30:eyes_shut 33:eyes',
    },
  ],
  walk: [
    16,
    {
      body: 'y ~2.4@-2*2 | r ~5+-4',
      head: 'r ~-4@2+2 | y ~1@3*2',
      tail: 'r ~8@2*2',
      wing_near: 'r ~14@1*2+-16',
      wing_far: 'r ~-14@1*2+16',
      leg_near: 'r ~30',
      shin_near: 'r ~-16@-4+-16',
      leg_far: 'r ~-30',
      shin_far: 'r ~16@-4+-16',
    },
  ],
  attack1: [
    24,
    {
      // hops, beating its wings, and pecks
      ground: 'x 0:0 8:-10 12:30 16:34 24:0',
      fall: 'y 0:0 7:-2 10:22 13:2 24:0',
      body: 'r 0:0 8:14 12:-26 16:-18 24:0 | sy 0:1 7:0.92 10:1.06 24:1',
      head: 'r 0:0 8:14 12:-20 15:-6 24:0',
      wing_near: 'r 0:0 7:20 9:-50 11:20 13:-60 24:0',
      wing_far: 'r 0:0 7:-20 9:50 11:-20 13:60 24:0',
      tail: 'r 0:0 8:-16 13:20 24:0',
      leg_near: 'r 0:0 10:34 14:0 24:0',
      leg_far: 'r 0:0 10:20 14:0 24:0',
    },
  ],
  attack2: [
    30,
    {
      // puffs itself up, spreads its wings and screams
      body: 'r 0:0 10:12 15:-12 22:-9 30:0 | sx 0:1 10:1.08 15:0.97 30:1 | sy 0:1 10:1.06 15:0.98 30:1',
      head: 'r 0:0 10:12 15:-4 17:2 19:-4 21:2 30:0 | y 0:0 10:4 15:0 30:0',
      wing_near: 'r 0:0 10:14 15:-74 18:-62 21:-74 30:0',
      wing_far: 'r 0:0 10:-14 15:74 18:62 21:74 30:0',
      tail: 'r 0:0 10:14 16:-24 30:0',
      '@eyes': 'a 0:eyes 8:eyes_shut 14:eyes',
    },
  ],
  hit: [
    10,
    {
      body: 'r 0:0 2:14 10:0 | x 0:0 2:-7 10:0',
      head: 'r 0:0 3:16 10:0',
      wing_near: 'r 0:0 3:-50 10:0',
      wing_far: 'r 0:0 3:50 10:0',
      '@eyes': 'a 0:eyes_hurt 9:eyes',
    },
  ],
  die: [
    28,
    {
      // spins on one foot, then sits down hard and tips over
      fall: 'r 0:0 5:-12 9:10 18:92 21:84 28:90 | y 0:0 9:12 18:40 28:38',
      ground: 'x 0:0 18:-10 28:-10',
      head: 'r 0:0 6:-16 18:14 28:4',
      wing_near: 'r 0:0 6:-70 12:10 18:-60 28:-34',
      wing_far: 'r 0:0 6:70 12:-10 18:60 28:40',
      leg_near: 'r 0:0 18:30 22:-10 28:6',
      leg_far: 'r 0:0 18:-10 22:24 28:14',
      tail: 'r 0:0 18:30 28:10',
      '@eyes': 'a 0:eyes_hurt',
    },
  ],
};
/**
 * Takes the place of `die` for birds with a flame. Legs and body have to sink together: fall goes
 * down by 14, which leaves the hip 4 of its 18 above the ground, and legs scaled to 0.24 are 18 *
 * 0.24 = 4.3 long. Changing one number without the other would sink the feet or lift them.
 */
const roost = {
  // a phoenix doesn't fall over: it sits down, spreads its wings and burns low
  fall: 'y 0:0 6:14 13:-14 17:-11 28:-14',
  body: 'sy 0:1 6:1.06 13:0.84 17:0.92 28:0.86 | sx 0:1 13:1.1 28:1.08',
  head: 'r 0:0 6:12 14:-12 28:-9 | y 0:0 14:-10 28:-10',
  wing_near: 'r 0:0 6:-60 13:26 28:30',
  wing_far: 'r 0:0 6:60 13:-26 28:-30',
  tail: 'r 0:0 13:24 28:30',
  leg_near: 'sy 0:1 9:1 13:0.24 28:0.24',
  leg_far: 'sy 0:1 9:1 13:0.24 28:0.24',
  '@eyes': 'a 0:eyes_hurt 18:eyes_shut',
};
/**
 * Replaces `attack1` for birds that slide. The head turns back against the fall so that the bird
 * looks ahead: -76 + 58 leaves -18. The shift of -26 on fall works against the run of ground while
 * the bird lies flat, and both return to 0 at 30.
 */
const slide = {
  // a run-up, then on its belly into the enemy
  ground: 'x 0:0 7:-18 16:46 22:50 30:0',
  fall: 'r 0:0 7:14 12:-76 21:-78 27:6 30:0 | y 0:0 7:0 10:30 13:25 21:25 26:10 30:0 | x 0:0 12:-26 21:-26 30:0',
  head: 'r 0:0 7:-8 13:58 21:56 30:0',
  wing_near: 'r 0:0 7:20 12:-50 21:-44 30:0',
  wing_far: 'r 0:0 7:-20 12:16 21:10 30:0',
  leg_near: 'r 0:0 12:-50 21:-44 30:0',
  leg_far: 'r 0:0 12:-40 21:-50 30:0',
  tail: 'r 0:0 12:-20 30:0',
};

/**
 * Builds the whole bird or one half of it, by the two flags. The bones ground, fall and body are
 * made in either case, so two halves given the same clips move as one.
 */
function assemble(rig: Rig, look: Creature, { body = false, head = false }): Rig {
  const { size = 1 } = look;
  const form = forms[look.form];
  const { hip } = form;
  rig
    .bone('ground', 'root', 0, 0, { scaleX: size, scaleY: size })
    .bone('fall', 'ground', 0, 0)
    .bone('body', 'fall', 0, hip);
  // The leg hangs on fall and not on body, so it stays put when the body leans or bobs. The rig is
  // returned so that a caller can go on chaining.
  const addLeg = (side: string, x: number, colors: Creature): Rig =>
    rig
      .bone(`leg_${side}`, 'fall', x, hip)
      .bone(`shin_${side}`, `leg_${side}`, x, hip * 0.5)
      .part(`leg_${side}`, [`leg_${side}`, `shin_${side}`], form.leg(x, colors), { tip: [x, -2] });
  // Does nothing for a form without wings. The index i picks the place and also tells the picture
  // which side to draw.
  const addWing = (side: string, i: number): void => {
    const { wings, wing } = form;
    if (wings && wing)
      rig.bone(`wing_${side}`, 'body', ...wings[i]).part(`wing_${side}`, `wing_${side}`, wing(i, look));
  };
  if (body) {
    rig.part('shadow', 'ground', shadow(form.shadow));
    // The far leg goes in before tail, wing and body, and so lies behind them. Darkening beak and
    // fur is enough, since the leg pictures read no other colours.
    addLeg('far', form.legs[1], { ...look, beak: darker(look.beak, 0.2), fur: darker(look.fur, 0.2) });
    rig.bone('tail', 'body', ...form.tail).part('tail', 'tail', form.tailArt(look));
    addWing('far', 1);
    // Without a seat the body is drawn over the top of the near leg and hides the joint.
    if (!form.seat) addLeg('near', form.legs[0], look);
    rig.part('body', 'body', form.body(look));
    // With a seat the near leg comes after the body, so its feathered thigh lies over flank and
    // saddle cloth. The bone `role` marks the seat and follows the body.
    if (form.seat) addLeg('near', form.legs[0], look).bone('role', 'body', ...form.seat);
  }
  if (head) {
    // In a whole bird this runs after the body block, which puts the head in front of the trunk.
    rig.bone('head', 'body', ...form.head).part('head', 'head', form.headArt(look));
    addEyes(rig, 'head', form.eyes(look));
    // Hangs on the body rather than the head, so the end of the reins keeps its place by the
    // saddle when the head nods.
    if (form.rein) rig.bone('hand', 'body', ...form.rein);
    // Last of all, so that the near wing covers body and head when it beats. It belongs to the
    // head half although its bone hangs on the body.
    addWing('near', 0);
  }
  return rig;
}

/**
 * One skeleton with both halves in it, returned as a list like that of birdMount.
 */
export function bird(look: Creature): Rig[] {
  const rig = assemble(new Rig(), look, { body: true, head: true });
  for (const [clip, move] of Object.entries(moves)) rig.clip(clip, ...move);
  // These two come after the loop because they reuse names it has just set. The slide lasts 30
  // instead of 24; the roost keeps the 28 of the common `die`.
  if (look.slides) rig.clip('attack1', 30, slide);
  if (look.flame) rig.clip('die', 28, roost);
  return [rig];
}

/** A bird to ride, in two skeletons as in beast.ts. */
export function birdMount(look: Creature): Rig[] {
  // The halves need separate rigs, as both have bones named ground, fall and body. The list holds
  // the head first and the body second.
  const halves = [
    assemble(new Rig('ske_head'), look, { head: true }),
    assemble(new Rig('ske_body'), look, { body: true }),
  ];
  // A mount gets idle and walk but no attacks, hits or death. Both halves must have the same
  // lengths and tracks, or head and body would drift apart.
  for (const half of halves) half.clip('idle', ...moves.idle).clip('walk', ...moves.walk);
  return halves;
}
