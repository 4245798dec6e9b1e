// Many legs: scorpions, crabs, spiders, beetles. A form brings its body; the scuttling legs and all clips are shared.

import { addEyes, gaze } from '../brush/eyes';
import type { Choices, Clips, Creature } from '../brush/look';
import { cord, darker, fill, INK, lighter, oval, shadow, shape, stroke, turn } from '../brush/paint';
import { Rig } from '../brush/rig';

/** A claw in two pieces, the wrist at (0,0): the palm with its arm, and the finger that snaps. */
const palm = (color: string) =>
  shape('-8,-8 4,-19 22,-19 30,-9! 44,-6 52,2! 34,12 10,13 -6,6', color, {
    shade: 6,
    rim: 3,
    inside: fill(oval(12, -11, 9, 4), '#ffffff', 0.4),
  });
/**
 * Drawn in the same frame as the palm, so one placement fits both. Its base surrounds the point
 * 12,-14, which is where the pinch bone is set.
 */
const finger = (color: string) => shape('6,-14! 14,-30 34,-30 52,-9! 36,-16 24,-10!', color, { shade: 5 });

/**
 * The point x, y is the shoulder on the body, and reach is the distance from there to the wrist.
 * The bones carry the side in their names, which the shared clips rely on, so a rig can hold one
 * claw for each side.
 */
function addClaw(
  rig: Rig,
  side: 'near' | 'far',
  x: number,
  y: number,
  color: string,
  { reach = 24, size = 1, angle = 0 } = {},
): Rig {
  const tint = side === 'far' ? darker(color, 0.2) : color;
  // Moves the wrist from the origin to the end of the arm and applies angle and size there, so
  // palm and finger stay together.
  const place = (art: string) => turn(art, x + reach, y - 4, angle, size);
  // The hinge of the finger is the point 12,-14 of the drawing, scaled by size. For the near claw
  // of the scorpion (30,-13, reach 20) the wrist lies at 50,-17 and the hinge at 62,-31. The pinch
  // bone hangs on the claw, so a swinging arm takes the finger along. The finger is added first
  // and the palm covers its base, just as the palm covers the end of the arm.
  return rig
    .bone(`claw_${side}`, 'body', x, y)
    .bone(`pinch_${side}`, `claw_${side}`, x + reach + 12 * size, y - 4 - 14 * size)
    .part(`pinch_${side}`, `pinch_${side}`, place(finger(tint)))
    .part(
      `claw_${side}`,
      `claw_${side}`,
      cord(`M${x} ${y}L${x + reach} ${y - 2}`, darker(tint, 0.15), 9) + place(palm(tint)),
    );
}

/**
 * The colour is a parameter, and the bright side is mixed from it, so the crystals follow the gem
 * of the creature.
 */
const crystal = (points: string, ridge: string, color: string) =>
  shape(`! ${points}`, color, { shade: 4, rim: 2, line: 2.4, inside: fill(`! ${ridge}`, lighter(color, 0.75), 0.85) });

/**
 * What a form has to supply: numbers for the legs and the death, and functions that crawler()
 * calls at fixed points while it stacks the parts.
 */
interface Form {
  /**
   * Height of the pivot shared by fall, body and all legs. Up is negative, as in the drawings.
   */
  readonly hip: number;
  readonly shadow: number;
  /** Thickness of the legs. */
  readonly width?: number;
  /** x of the hip, knee, x of the foot. */
  readonly legs: readonly (readonly [hip: number, kneeX: number, kneeY: number, foot: number])[];
  /**
   * Swaps the shared attack1 for the pounce, whose tracks name legs 0, 2 and 3 on both sides, so
   * such a form needs four pairs of legs.
   */
  readonly leaps?: boolean;
  /** It dies on its back, so high above the ground. */
  readonly lift?: number;
  /**
   * Colour of the near legs; the far ones are darkened from it.
   */
  limb(look: Creature): string;
  /**
   * Runs after both rows of legs, so whatever it adds lies in front of them.
   */
  build(rig: Rig, look: Creature): void;
  /**
   * Runs between the two rows of legs, for a part that should hide the far legs but not the near
   * ones.
   */
  behind?(rig: Rig, look: Creature): void;
}

/**
 * The clips are shared, so they only move what a form names in their terms: head, top, tail1 to
 * tail4, sting, and the claw and pinch bones. No form has them all, and the tracks are passed to
 * the rig all the same.
 */
const forms: Choices<Form> = {
  scorpion: {
    hip: -28,
    shadow: 60,
    limb: ({ limb }) => limb,
    legs: [
      [-22, -44, -34, -56],
      [-4, -22, -36, -28],
      [14, 10, -36, 4],
      [28, 36, -34, 34],
    ],
    // Stacked from back to front: far claw, tail, body, eyes, near claw.
    build(rig, { shell, limb, gem }) {
      addClaw(rig, 'far', 38, -36, limb, { size: 0.85, reach: 18, angle: -22 });
      // The first pair is the joint a bead turns about, the second the centre of the drawn bead.
      // They differ because the joint sits at the end nearer the body.
      const beads: readonly (readonly [
        bone: string,
        x: number,
        y: number,
        middleX: number,
        middleY: number,
        r: number,
      ])[] = [
        ['tail1', -38, -36, -51, -46, 13],
        ['tail2', -58, -54, -64, -69, 12.5],
        ['tail3', -65, -80, -61, -92, 12],
        ['tail4', -56, -102, -45, -110, 11.5],
      ];
      // The first bead hangs on the body and each later one on the bead before it, so the angles
      // add up along the tail. At 15 in attack2 that is -64 - 14 + 12 + 24, or -42 at the last
      // bead before the sting turns back by another 20.
      beads.forEach(([bone, x, y], i) => rig.bone(bone, i ? beads[i - 1][0] : 'body', x, y));
      // Needs tail4 as its parent, so it follows the loop above. It is drawn before the beads, and
      // the last bead covers its root.
      rig
        .bone('sting', 'tail4', -36, -112)
        .part(
          'sting',
          'sting',
          shape('-40,-122 -24,-128 -8,-122 2,-104! 4,-90! -8,-102! -20,-104 -36,-104', gem, { shade: 5, rim: 3 }),
        );
      // Bones had to go from the body outwards, but the art goes the other way, so each bead
      // overlaps the next one out. toReversed returns a copy and leaves the list in order.
      for (const [bone, , , x, y, r] of beads.toReversed()) {
        rig.part(
          bone,
          bone,
          shape(oval(x, y, r), shell, {
            shade: 5,
            rim: 2.6,
            inside: fill(oval(x, y + r * 0.9, r, r * 0.6), lighter(shell, 0.45), 0.8),
          }),
        );
      }
      // Added after the tail, so the shell hides the inner edge of the first bead, which reaches
      // to x -38 while the shell begins at -48.
      rig.part(
        'body',
        'body',
        shape('-48,-30 -40,-46 -14,-54 18,-53 40,-45 50,-30 38,-14 2,-9 -34,-13', shell, {
          shade: 8,
          rim: 3,
          inside:
            fill('-50,-22 -20,-16 20,-16 52,-26 40,-4 -40,-4', lighter(shell, 0.45), 0.8) +
            stroke('M-30 -50Q-22 -34 -30 -14M-12 -54Q-4 -34 -12 -10M6 -54Q14 -34 6 -10', darker(shell, 0.4), 2.6),
        }) +
          shape('-18,-58! -8,-66 4,-58! -6,-50', gem, { shade: 3, line: 2.2 }) +
          stroke('M24 -20Q30 -17 36 -20', INK, 2.4),
      );
      // This form has no head bone, so the eyes ride on the body.
      addEyes(
        rig,
        'body',
        gaze(
          'fierce',
          [
            [18, -34, 7, 9],
            [36, -34, 6, 8.5],
          ],
          { brow: 1 },
        ),
      );
      addClaw(rig, 'near', 30, -13, limb, { reach: 20, angle: 4 });
    },
  },
  crab: {
    hip: -26,
    shadow: 58,
    // The crab also paints its underside in the limb colour, so the legs are set off from it by a
    // darker tone.
    limb: ({ limb }) => darker(limb, 0.2),
    legs: [
      [-24, -50, -30, -58],
      [-10, -28, -24, -32],
      [12, 24, -24, 26],
      [24, 44, -28, 50],
    ],
    build(rig, { shell, limb, gem }) {
      addClaw(rig, 'far', 32, -46, limb, { reach: 14, size: 0.95, angle: -50 });
      // The crystals come before the body, and the shell, which rises to y -72, hides their feet
      // at about -50. They get the bone top so that they can sway apart from the shell.
      rig
        .bone('top', 'body', -6, -54)
        .part(
          'crystals',
          'top',
          crystal('-30,-52 -48,-82 -42,-100 -26,-90 -12,-54', '-42,-100 -26,-90 -12,-54 -22,-52 -34,-84', gem) +
            crystal('-2,-54 16,-84 30,-90 32,-74 20,-48', '30,-90 32,-74 20,-48 12,-50 24,-76', gem) +
            crystal('-20,-52 -22,-104 -8,-122 8,-106 10,-52', '-8,-122 8,-106 10,-52 -2,-50 -4,-102', gem),
        )
        .part(
          'body',
          'body',
          shape('-48,-34 -40,-56 -16,-68 12,-68 38,-56 48,-34 36,-14 0,-8 -36,-14', limb, {
            shade: 8,
            inside: fill(oval(4, -12, 36, 12), lighter(limb, 0.5), 0.85),
          }) +
            shape(
              '-52,-40! -46,-58 -20,-72 8,-72 36,-62 46,-46! 34,-50 26,-40! 12,-48 0,-38! -14,-48 -28,-36! -38,-46',
              shell,
              {
                shade: 8,
                rim: 3,
                inside: stroke('M-30 -62L-24 -54L-28 -48M14 -68L10 -58', darker(shell, 0.4), 2.4),
              },
            ) +
            stroke('M2 -19Q8 -23 14 -19', INK, 2.6),
        );
      const eyes = gaze(
        'bead',
        [
          [-4, -34, 6.5, 9],
          [18, -34, 6, 8.5],
        ],
        { brow: 1 },
      );
      addEyes(rig, 'body', eyes);
      // The near claw is drawn at 1.15 and the far one at 0.95, which adds depth.
      addClaw(rig, 'near', 30, -16, limb, { reach: 14, size: 1.15, angle: -8 });
    },
  },
  spider: {
    hip: -40,
    shadow: 60,
    limb: ({ limb }) => limb,
    width: 5.5,
    legs: [
      [-2, -50, -82, -72],
      [4, -26, -70, -40],
      [16, 40, -66, 44],
      [20, 60, -78, 76],
    ],
    lift: 44,
    leaps: true,
    // The abdomen uses the bone top, like the crystals of the crab, so the same tracks move it.
    behind(rig, { shell, gem }) {
      rig.bone('top', 'body', -14, -48).part(
        'abdomen',
        'top',
        crystal('-50,-74 -64,-100 -56,-114 -42,-104 -30,-78', '-56,-114 -42,-104 -30,-78 -40,-76 -50,-100', gem) +
          crystal('-30,-78 -30,-112 -18,-124 -8,-108 -8,-74', '-18,-124 -8,-108 -8,-74 -18,-74 -18,-106', gem) +
          shape('-66,-52 -58,-80 -32,-92 -6,-80 4,-54 -8,-30 -34,-22 -58,-32', shell, {
            shade: 10,
            rim: 3,
            inside:
              fill(oval(-32, -26, 26, 10), lighter(shell, 0.3), 0.7) +
              fill('! -46,-78 -34,-66 -22,-78 -28,-62 -22,-48 -34,-58 -46,-48 -40,-62', gem, 0.9),
          }),
      );
    },
    // Fangs come before the head, which covers their roots. The three small eyes are part of the
    // head art and never blink; only the pair from addEyes does.
    build(rig, { limb, gem }) {
      rig
        .bone('head', 'body', 4, -42)
        .part(
          'fangs',
          'head',
          shape('14,-28! 24,-28! 22,-12!', '#f4f0ff', { shade: 2, line: 2.2 }) +
            shape('26,-28! 36,-29! 32,-14!', '#f4f0ff', { shade: 2, line: 2.2 }),
        )
        .part(
          'head',
          'head',
          shape('-8,-44 0,-64 20,-70 38,-60 44,-42 36,-27 14,-24 -2,-30', limb, { shade: 7, rim: 3 }) +
            [
              [2, -56, 2.6],
              [12, -63, 2.8],
              [30, -62, 2.6],
            ]
              .map(([x, y, r]) => fill(oval(x, y, r), gem))
              .join(''),
        );
      addEyes(
        rig,
        'head',
        gaze(
          'fierce',
          [
            [12, -46, 7, 8.5],
            [32, -46, 6.5, 8],
          ],
          { iris: '#ff8ad0' },
        ),
      );
    },
  },
  beetle: {
    hip: -30,
    shadow: 58,
    limb: ({ limb }) => limb,
    legs: [
      [-28, -44, -26, -52],
      [-4, -14, -22, -20],
      [22, 34, -24, 32],
    ],
    lift: 24,
    width: 8,
    // Head and horn come before the shell, so its front edge at x 38 overlaps the neck, which
    // begins at 20. The horn hangs on the head bone, and that is how the toss of the head in
    // attack1 swings it.
    build(rig, { shell, limb, gem }) {
      rig
        .bone('head', 'body', 28, -40)
        .part(
          'horn',
          'head',
          shape('34,-64! 56,-74 66,-92 62,-124! 74,-110 84,-112 98,-128! 98,-100 88,-74 74,-54 58,-46!', limb, {
            shade: 6,
            rim: 3,
            inside: fill('50,-134 110,-134 110,-98 84,-92 50,-100', gem),
          }),
        )
        .part(
          'head',
          'head',
          shape('20,-58 40,-68 62,-60 72,-42 62,-22 38,-16 20,-24', limb, { shade: 6, rim: 2.6 }) +
            stroke('M50 -26Q58 -23 65 -29', '#ffffff', 2.4, 0.8),
        )
        .part(
          'body',
          'body',
          shape('-58,-26 -54,-56 -30,-80 2,-82 28,-68 38,-44 36,-22! 0,-16 -50,-16!', shell, {
            shade: 10,
            rim: 3.4,
            inside:
              fill('-62,-20 -20,-28 40,-26 40,-8 -60,-8', darker(shell, 0.35)) +
              fill(oval(-20, -68, 18, 6), '#ffffff', 0.45) +
              stroke(
                'M14 -84Q-6 -58 -6 -22M-8 -62L-26 -68M-10 -48L-34 -52M-8 -36L-30 -36M0 -66L8 -72',
                darker(shell, 0.4),
                2.6,
              ),
          }) +
            shape('-4,-82! -14,-98 -32,-98! -26,-84', '#8fd04a', 3) +
            shape('-4,-82! 2,-100 20,-104! 14,-88', '#8fd04a', 3),
        );
      // The eye is added after the shell but lies in front of its edge, from x 40 to 56, so the
      // two do not collide.
      addEyes(rig, 'head', gaze('fierce', [[48, -44, 8, 10]], { ink: '#ffe14d' }));
    },
  },
};

/**
 * The base set for every form. It has no tracks for legs, since their number and place come from
 * the form, and no die, since that depends on how the form falls. crawler() adds both.
 */
const moves: Clips = {
  idle: [
    48,
    {
      body: 'y ~1.3',
      head: 'r ~2.5@5',
      top: 'r ~1.5@7',
      tail1: 'r ~2@2',
      tail2: 'r ~3@6',
      tail3: 'r ~4@10',
      tail4: 'r ~4@14',
      sting: 'r ~7@18',
      claw_near: 'r ~4@4',
      claw_far: 'r ~-4@8',
      pinch_near: 'r 0:0 12:0 15:18 18:0 21:18 24:0 48:0',
      pinch_far: 'r 0:0 28:0 31:18 34:0 48:0',
      '@eyes': 'a 0:eyes 38:eyes_shut 41:eyes',
    },
  ],
  walk: [
    12,
    {
      body: 'y ~1.6*2 | r ~1.2@2',
      head: 'r ~2@3*2',
      top: 'r ~2@3*2',
      tail1: 'r ~3@1*2',
      tail2: 'r ~3@2*2',
      tail3: 'r ~4@3*2',
      tail4: 'r ~4@4*2',
      sting: 'r ~6@5*2',
      claw_near: 'r ~6@2',
      claw_far: 'r ~-6@2',
    },
  ],
  attack1: [
    24,
    {
      // draws back with open claws, snaps; a horn tosses upwards
      ground: 'x 0:0 8:-14 12:34 16:38 24:0',
      body: 'r 0:0 8:7 12:-7 16:3 24:0 | y 0:0 8:-5 12:3 24:0',
      head: 'r 0:0 8:-16 11:-12 14:26 18:14 24:0',
      claw_near: 'r 0:0 8:34 12:-10 24:0 | x 0:0 8:-8 12:14 24:0',
      claw_far: 'r 0:0 8:30 13:-4 24:0 | x 0:0 8:-8 13:12 24:0',
      pinch_near: 'r 0:0 7:42 11:42 13:-3 16:0 24:0',
      pinch_far: 'r 0:0 8:42 12:42 14:-3 24:0',
      tail1: 'r 0:0 8:8 13:-12 24:0',
      tail3: 'r 0:0 9:10 14:-14 24:0',
      top: 'r 0:0 8:6 13:-9 24:0',
    },
  ],
  attack2: [
    30,
    {
      // rears up and comes down with its whole weight; a tail stings over the head
      ground: 'x 0:0 10:-10 15:26 21:28 30:0',
      body: 'r 0:0 10:24 15:-12 20:-8 30:0 | y 0:0 10:12 15:-4 30:0',
      head: 'r 0:0 10:10 15:-10 30:0',
      claw_near: 'r 0:0 10:26 15:-16 30:0',
      claw_far: 'r 0:0 10:30 15:-10 30:0',
      pinch_near: 'r 0:0 8:36 15:36 18:0 30:0',
      tail1: 'r 0:0 10:16 15:-64 20:-58 30:0',
      tail2: 'r 0:0 10:8 15:-14 20:-12 30:0',
      tail3: 'r 0:0 11:-8 15:12 20:8 30:0',
      tail4: 'r 0:0 12:-10 15:24 20:18 30:0',
      sting: 'r 0:0 12:-20 15:20 20:8 30:0',
      top: 'r 0:0 10:8 16:-12 30:0',
    },
  ],
  hit: [
    10,
    {
      body: 'r 0:0 2:9 10:0 | x 0:0 2:-8 10:0',
      head: 'r 0:0 3:14 10:0',
      claw_near: 'r 0:0 3:26 10:0',
      claw_far: 'r 0:0 3:20 10:0',
      tail1: 'r 0:0 3:10 10:0',
      tail3: 'r 0:0 4:14 10:0',
      '@eyes': 'a 0:eyes_hurt 9:eyes',
    },
  ],
};
/**
 * Ground carries the jump forwards from -16 to 40, while fall gives the height, 34 at 12, so the
 * shadow stays on the floor. The foremost legs, number 3, are thrown up at 12 and stab down at 15,
 * just as the body lands.
 */
const pounce = {
  // crouches between its knees, leaps, stabs with the front legs
  ground: 'x 0:0 9:-16 15:40 20:42 28:0',
  fall: 'y 0:0 9:0 12:34 15:4 18:0 28:0',
  body: 'y 0:0 8:-13 12:4 16:-6 28:0 | r 0:0 9:9 12:14 15:-16 20:-9 28:0',
  head: 'r 0:0 9:8 15:-16 20:-6 28:0',
  top: 'r 0:0 9:6 16:-8 28:0',
  leg_far3: 'r 0:0 9:8 12:62 15:-12 28:0',
  leg_near3: 'r 0:0 9:8 12:54 15:-16 28:0',
  leg_far2: 'r 0:0 12:24 15:0 28:0',
  leg_near2: 'r 0:0 12:20 15:0 28:0',
  leg_far0: 'r 0:0 12:-20 16:0 28:0',
  leg_near0: 'r 0:0 12:-24 16:0 28:0',
};
/**
 * Fall turns about the hip, so after half a turn the back points down and the hip must be raised
 * to make room. For the spider the hip is 40 up and lift adds 44, making 84, exactly the distance
 * from the hip to its highest crystal at y -124. On the way it peaks at lift + 40 to clear the
 * ground.
 */
const overturned = (lift: number) => ({
  // lands on its back and kicks
  fall:
    `r 0:0 4:-10 13:176 17:166 21:182 28:180 | y 0:0 4:0 8:${lift + 40} ` +
    `13:${lift} 17:${lift + 6} 21:${lift} 28:${lift}`,
  claw_near: 'r 0:0 13:-40 28:-20',
  claw_far: 'r 0:0 13:-30 28:-10',
  head: 'r 0:0 14:-16 28:-8',
  '@eyes': 'a 0:eyes_hurt',
});
/**
 * Used by forms without a lift. The tail beads reach their low point one after another, at 14, 15,
 * 16 and 17, which makes the tail roll down from its root.
 */
const sunk = {
  // the legs give way, the tail comes down last
  body: 'y 0:0 4:8 10:-14 13:-11 28:-15 | r 0:0 4:6 10:-3 28:-3',
  tail1: 'r 0:0 5:-10 14:34 18:28 28:30',
  tail2: 'r 0:0 6:-8 15:26 28:22',
  tail3: 'r 0:0 7:-8 16:22 28:16',
  tail4: 'r 0:0 8:-6 17:20 28:8',
  sting: 'r 0:0 17:-14 28:-20',
  claw_near: 'r 0:0 5:40 11:-4 14:4 28:0 | y 0:0 11:8 28:10',
  claw_far: 'r 0:0 5:40 12:0 28:-6 | y 0:0 11:8 28:10',
  pinch_near: 'r 0:0 8:30 20:10 28:6',
  '@eyes': 'a 0:eyes_hurt',
};

/**
 * The steps depend on each other: base bones, far legs, behind(), near legs, build(), then the
 * clips.
 */
export function crawler(look: Creature): Rig[] {
  // The look must name one of the forms above; with an unknown name the next line fails.
  const form = forms[look.form];
  const { hip, legs } = form;
  const color = form.limb(look);
  // Fall and body share the hip as pivot. Legs hang on fall, so the body can rock over standing
  // feet, while a turn of fall throws over the whole animal but not its shadow.
  const rig = new Rig()
    .bone('ground', 'root', 0, 0)
    .part('shadow', 'ground', shadow(form.shadow))
    .bone('fall', 'ground', 0, hip)
    .bone('body', 'fall', 0, hip);
  // Leg tracks collected by bone name for walking, for kicking on the back and for giving way.
  // Each leg fills all three, though only one of the last two is used for a form.
  const steps: Record<string, string> = {};
  const kicks: Record<string, string> = {};
  const splay: Record<string, string> = {};
  // Far must come first, because later parts lie in front.
  for (const side of ['far', 'near']) {
    if (side === 'near') form.behind?.(rig, look);
    legs.forEach(([x, kneeX, kneeY, footX], i) => {
      const bone = `leg_${side}${i}`;
      // The far row stands 9 to the right so that it shows between the near legs. The value also
      // serves as the flag for the far side below, so it must not become 0.
      const shift = side === 'far' ? 9 : 0;
      // Raises knee and foot, the far row more, so its feet stand higher in the picture, as if
      // further back.
      const lift = side === 'far' ? -7 : -3;
      // Neighbours in a row get opposite signs, and so do the two legs of a pair: near legs run 1,
      // -1, 1, -1 and far legs -1, 1, -1, 1.
      const phase = (i + (shift ? 1 : 0)) % 2 ? -1 : 1;
      // A leg is one bent line on one bone, so it turns at the hip and the knee stays stiff. The
      // first near leg of the scorpion becomes M-22 -28L-44 -37L-56 -3.
      rig
        .bone(bone, 'fall', x + shift, hip)
        .part(
          bone,
          bone,
          cord(
            `M${x + shift} ${hip}L${kneeX + shift} ${kneeY + lift}L${footX + shift} ${lift}`,
            shift ? darker(color, 0.25) : color,
            form.width ?? 7,
          ),
        );
      // The shifts 3 and 9 are half of the 12 long walk apart, so one group lifts its feet while
      // the other stands. A new walk length needs new shifts.
      steps[bone] = `r ~${12 * phase} | y ~3@${phase > 0 ? 3 : 9}+1`;
      // Starts at 13, when the animal hits the ground on its back, and swings less each time: 14,
      // 12, 9, 5, then rest.
      kicks[bone] = `r 0:0 13:${-14 * phase} 17:${12 * phase} 21:${-9 * phase} 24:${5 * phase} 28:0`;
      // Legs with a hip left of the middle turn by -12, the others by 12, so the feet slide apart.
      // They are down at 10, together with the body in the sinking clip.
      splay[bone] = `r 0:0 10:${x < 0 ? -12 : 12} 28:${x < 0 ? -12 : 12} | y 0:0 10:-3 28:-3`;
    });
  }
  form.build(rig, look);
  for (const [clip, move] of Object.entries(moves)) rig.clip(clip, ...move);
  // Sets walk again under the same name, now with the legs, and relies on the later clip taking
  // the place of the first. The shared tracks name no legs, so the spread overwrites nothing.
  rig.clip('walk', 12, { ...moves.walk[1], ...steps });
  if (form.leaps) rig.clip('attack1', 28, pounce);
  // The clip call returns the rig, so it can go straight into the list. A lift of 0 counts as none
  // and lets the creature sink.
  return [rig.clip('die', 28, form.lift ? { ...overturned(form.lift), ...kicks } : { ...sunk, ...splay })];
}
