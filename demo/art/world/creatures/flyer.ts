// Winged things that hang in the air over their shadow. A form draws its far wing; the near one is its mirror image.

import { type EyePictures, gaze } from '../brush/eyes';
import { type Choices, type Clips, type Creature, shaded } from '../brush/look';
import { cord, darker, fill, INK, lighter, oval, shadow, shape, stroke, turn } from '../brush/paint';
import { Rig } from '../brush/rig';

/**
 * Mirrors a picture across the line x = 0 with a scale of -1 in x and no shift or rotation, so a
 * wing corner at 98,-122 lands at -98,-122.
 */
const flipped = (art: string) => turn(art, 0, 0, 0, -1, 1);
/**
 * Painted from the outside in: dark rim, iris, pupil, light spot. The heights are fixed and w sets
 * the width, so a smaller w gives a narrower eye of the same height. With w = 8 the iris gets a
 * radius of 5.92 and the pupil 2.88.
 */
const batEye = (x: number, w: number, iris: string) =>
  fill(oval(x, -86, w, 9), INK) +
  fill(oval(x, -85, w * 0.74, 7), iris) +
  fill(oval(x + 1, -84, w * 0.36, 4.5), INK) +
  fill(oval(x - 2, -89, 2.2), '#ffffff');

/**
 * What sets one flyer apart from another. The main bones and the clips are shared, so the pictures
 * have to be drawn around the joints that flyer() lays down.
 */
interface Form {
  /**
   * Drawn to the right of x = 0, with the root near the joint at 14,-84 and the bend near 52,-104.
   * flyer() calls it twice: with shaded colours for the far side, and with the plain look for the
   * side it mirrors.
   */
  wing(look: Creature): string;
  /**
   * Adds the trunk to a rig that already holds the shared bones and both wings, and must return
   * the rig because flyer() chains the eyes onto the result. A form may add bones of its own,
   * before the part that hangs on them.
   */
  build(rig: Rig, look: Creature): Rig;
  /**
   * `eyes` is the resting picture and the others become its swaps. The hit and die clips ask for
   * eyes_hurt, so a new form has to supply it; the bat manages without eyes_shut.
   */
  eyes(look: Creature): EyePictures;
}

/**
 * The keys are the values that look.form may take. 'bat' is also the fallback in flyer(), so that
 * key has to stay.
 */
const forms: Choices<Form> = {
  bat: {
    // Reaches x = 98, the same as the tip that flyer() gives the limb. The arm in fur colour comes
    // after the skin, so it lies over the upper edge.
    wing: ({ fur, skin }) =>
      shape('12,-94! 34,-120 62,-132 98,-122! 92,-104 98,-86! 82,-94 70,-76! 58,-88 44,-70! 34,-80 14,-66!', skin, {
        shade: 7,
        inside: stroke('M16 -88Q44 -122 96 -122M50 -112Q62 -100 70 -78M46 -112Q48 -94 44 -72', darker(skin, 0.4), 3),
      }) + cord('M14 -90Q38 -122 96 -123', fur, 4),
    build: (rig, { fur }) =>
      rig
        .part(
          'feet',
          'feet',
          [-9, 9]
            .map((x) => shape(`${x - 5},-62! ${x + 5},-62! ${x + 6},-48 ${x},-44 ${x - 6},-48`, darker(fur, 0.3), 3))
            .join(''),
        )
        .part(
          'ears',
          'ears',
          shape('-26,-92! -34,-128 -26,-136 -14,-128 0,-104!', fur, {
            shade: 5,
            inside: fill('-20,-98 -28,-126 -8,-106', '#ff9ab0', 0.8),
          }) +
            shape('8,-104! 20,-130 32,-136 38,-126 30,-92!', fur, {
              shade: 5,
              inside: fill('16,-106 30,-126 28,-98', '#ff9ab0', 0.8),
            }),
        )
        .part(
          'fur',
          'body',
          shape('0,-114 24,-108 36,-84 30,-62 16,-50! 8,-55! 1,-46! -7,-54! -16,-49! -30,-62 -34,-84 -22,-108', fur, {
            shade: 9,
            rim: 3,
            inside: fill(oval(5, -58, 17, 13), lighter(fur, 0.45), 0.8),
          }),
        )
        .part(
          'mouth',
          'body',
          stroke('M2 -72Q11 -66 22 -73', INK, 2.4) + fill('M5 -71L10 -69L7 -62ZM16 -70L21 -72L19 -64Z', '#ffffff'),
          {
            swap: {
              mouth_open:
                shape('0,-75! 12,-73 25,-76! 22,-62 12,-57 3,-62', '#8c2f4c', {
                  line: 2,
                  shade: 0,
                  rim: 0,
                  inside: fill(oval(13, -59, 8, 4), '#ff8a9a'),
                }) + fill('M3 -74L10 -73L6 -65ZM16 -73L23 -75L20 -66Z', '#ffffff'),
            },
          },
        ),
    // The brows are drawn into the resting picture, so they vanish together with the open eyes
    // when eyes_hurt is swapped in. The right eye is narrower, 7 against 8, which turns the face a
    // little to the side.
    eyes: ({ iris }) => ({
      eyes: batEye(2, 8, iris) + batEye(23, 7, iris) + stroke('M-8 -100L8 -95M18 -95L31 -100', INK, 3.6),
      eyes_hurt: stroke('M-4 -92L7 -86L-4 -80M29 -92L19 -86L29 -80', INK, 3.2),
    }),
  },
  wasp: {
    // Takes no look: the colours are fixed, so the shading of the far wing has no effect here and
    // both wings come out alike.
    wing: () =>
      shape('8,-90! 20,-118 46,-138 72,-136 80,-120 66,-100 36,-88 10,-82!', '#d8f4ff', {
        shade: 6,
        rim: 3,
        inside: stroke('M10 -86Q40 -118 74 -128M26 -100L50 -94M40 -114L66 -104', '#8fbfe0', 2.6),
      }),
    // The sting bone must exist before the part that uses it, and the 'sting' tracks in the clips
    // address it by that name. The point is drawn before the striped abdomen, which covers its
    // root. The feelers hang on the 'ears' bone and so borrow the movement meant for ears.
    build: (rig, { fur, dark, cap }) =>
      rig
        .bone('sting', 'body', -8, -74)
        .part(
          'sting',
          'sting',
          shape('-16,-40! -8,-30 6,-20! -2,-36 -4,-44!', '#f0f4ff', { shade: 2, line: 2.4 }) +
            shape('-22,-80! 8,-74! 10,-60 4,-46 -8,-34 -20,-40 -30,-56 -30,-70', fur, {
              shade: 7,
              rim: 3,
              inside: stroke('M-36 -64Q-14 -52 14 -60M-30 -46Q-12 -38 10 -48', dark, 7),
            }),
        )
        .part(
          'ruff',
          'body',
          shape(
            '-22,-92! -28,-82! -20,-80! -24,-68! -12,-70! -8,-60! 2,-68! 12,-64! 14,-76! 20,-84! 8,-98',
            '#fff0c8',
            5,
          ),
        )
        .part('feelers', 'ears', cord('M12 -122Q16 -140 30 -142M26 -120Q36 -132 48 -130', dark, 3))
        .part(
          'head',
          'body',
          shape('14,-122 36,-116 46,-98 40,-80 22,-72 2,-76 -10,-92 -4,-112', fur, {
            shade: 8,
            rim: 3,
            inside: fill('0,-80 20,-84 46,-86 40,-66 4,-66', lighter(fur, 0.5)),
          }) + stroke('M18 -79Q25 -83 32 -80', INK, 2.6),
        )
        .part(
          'cap',
          'body',
          shape('-14,-102! -10,-122 12,-134 36,-126 46,-106! 16,-112', cap, {
            shade: 6,
            rim: 3,
            inside: stroke(
              'M-12 -112L8 -132M-2 -108L22 -132M14 -108L34 -126M28 -106L42 -116M-4 -124L14 -108M10 -132L32 -108',
              darker(cap, 0.35),
              2.2,
            ),
          }) +
            cord('M14 -132Q14 -140 20 -144', darker(cap, 0.2), 4.5) +
            shape('18,-142! 30,-152 44,-148! 36,-138', '#8fd04a', { shade: 3, line: 2.2 }),
        ),
    eyes: () =>
      gaze(
        'fierce',
        [
          [8, -94, 7.5, 9],
          [32, -94, 6.6, 8.6],
        ],
        { iris: '#ff8a5a', brow: 1 },
      ),
  },
  book: {
    // One half of an open book: cover, gold corners, then the page with its lines. The mirrored
    // copy makes the other half, and the spine from build covers the seam at x = 0.
    wing: ({ cover, gold }) =>
      shape('! 2,-112 30,-122 76,-118 80,-58 34,-60 4,-50', cover, { shade: 5, rim: 2.6 }) +
      shape('! 62,-120 77,-119 78,-104', gold, { shade: 0, line: 2 }) +
      shape('! 79,-74 81,-57 64,-58', gold, { shade: 0, line: 2 }) +
      shape('2,-110! 18,-120 44,-120 68,-114! 72,-66! 46,-70 22,-68 4,-56!', '#fff4d8', {
        shade: 5,
        inside: stroke('M22 -106L58 -104M22 -96L60 -94M22 -86L44 -85M22 -77L56 -78', '#c8a888', 2.6),
      }),
    build: (rig, { cover, gold, ribbon }) =>
      rig
        .part('ribbon', 'feet', shape('0,-62! 12,-62! 14,-40 20,-22! 11,-26! 4,-18! 2,-40', ribbon, 4))
        .part(
          'spine',
          'body',
          shape('-9,-114 0,-118 9,-114 9,-52 0,-46 -9,-52', darker(cover, 0.1), { shade: 4 }) +
            shape(oval(0, -86, 25, 24), gold, {
              shade: 7,
              rim: 3.4,
              inside: stroke(oval(0, -86, 20, 19), darker(gold, 0.25), 2.4),
            }) +
            shape('0,-124! 9,-114 0,-104! -9,-114', '#5fe0ff', { shade: 3, line: 2.2 }),
        )
        .part(
          'mouth',
          'body',
          shape('! -14,-64 -7,-60 0,-65 7,-60 14,-64 10,-50 0,-46 -10,-50', INK, { shade: 0, rim: 0, line: 1.6 }) +
            fill('! -10,-62 -7,-54 -3,-62', '#ffffff') +
            fill('! 3,-62 7,-54 10,-62', '#ffffff'),
        ),
    // A single eye, set inside the gold medallion of the spine: its radii of 16 and 15 leave a
    // gold border within the medallion's 25 and 24.
    eyes: () => {
      const white = fill(oval(1, -86, 16, 15), '#ffffff') + stroke(oval(1, -86, 16, 15), INK, 2.4);
      // Covers the same oval as the white, so the outline stays put when the pictures are swapped;
      // d is the line drawn on the closed lid, a curve for shut or a zigzag for hurt.
      const lid = (d: string) =>
        fill(oval(1, -86, 16, 15), '#ffb84a') + stroke(oval(1, -86, 16, 15), INK, 2.4) + stroke(d, INK, 3);
      return {
        eyes:
          white +
          fill(oval(5, -85, 9, 10), '#a04fe0') +
          fill(oval(6, -84, 4, 6), INK) +
          fill(oval(2, -90, 3), '#ffffff') +
          stroke('M-18 -104L18 -98', INK, 4),
        eyes_shut: lid('M-13 -84Q1 -76 15 -84'),
        eyes_hurt: lid('M-7 -93L7 -86L-7 -79'),
      };
    },
  },
  owl: {
    wing: ({ fur, light }) =>
      shape(
        '14,-98! 34,-118 60,-124 88,-114! 80,-106 86,-96! 72,-94 74,-82! 60,-84 58,-72! 44,-78 34,-66! 16,-66!',
        fur,
        {
          shade: 6,
          rim: 3,
          inside: stroke('M34 -104L66 -108M32 -94L58 -96M30 -84L48 -84', light, 4.5),
        },
      ),
    // The trunk comes first, then the pale face over it, then the beak over the face. Each foot is
    // built around its x: for 11 the top runs from 5 to 17 and the outer toes reach 3 and 19.
    build: (rig, { fur, light, gold }) =>
      rig
        .part(
          'feet',
          'feet',
          [-9, 11]
            .map((x) =>
              shape(
                `${x - 6},-56! ${x + 6},-56! ${x + 8},-44! ${x + 3},-47! ${x},-41! ${x - 3},-47! ${x - 8},-44!`,
                gold,
                3,
              ),
            )
            .join(''),
        )
        .part(
          'ears',
          'ears',
          shape('-26,-104! -36,-134! -12,-124 4,-112!', fur, {
            shade: 4,
            inside: fill('-22,-108 -30,-126 -8,-112', light),
          }) +
            shape('12,-112! 26,-126 44,-134! 36,-104!', fur, {
              shade: 4,
              inside: fill('18,-112 38,-126 32,-106', light),
            }),
        )
        .part(
          'fur',
          'body',
          shape('4,-122 30,-114 40,-90 34,-64 18,-50 2,-47 -16,-51 -30,-64 -34,-90 -22,-114', fur, {
            shade: 9,
            rim: 3,
            inside:
              fill('-10,-46 -18,-66 6,-76 28,-68 22,-44', light) +
              stroke('M-6 -64Q-2 -60 2 -64M8 -64Q12 -60 16 -64M0 -55Q4 -51 8 -55', darker(light, 0.2), 2.4),
          }) +
            shape(
              '4,-104! 16,-112 30,-108 36,-94 28,-80 12,-80 5,-88! -4,-80 -18,-82 -24,-94 -16,-108 -4,-110',
              light,
              {
                shade: 4,
                line: 2,
              },
            ) +
            shape('0,-84! 12,-84! 6,-73!', gold, { shade: 3, line: 2.2 }),
        ),
    // The glasses are not a part of their own but are painted into each picture, after the eyes.
    // Otherwise a swap to shut or hurt eyes would take them off the face.
    eyes: () => {
      const { eyes, ...others } = gaze(
        'soft',
        [
          [-8, -94, 8, 9.5],
          [20, -94, 7.4, 9.2],
        ],
        { iris: '#ffb52e' },
      );
      // The rims share their centres with the eyes given to gaze above, so both have to move
      // together. The bridge fills the gap exactly: the left rim ends at -8 + 13 = 5 and the right
      // one starts at 20 - 12 = 8.
      const glasses =
        stroke(oval(-8, -94, 13, 13), '#ffc93f', 3) +
        stroke(oval(20, -94, 12, 13), '#ffc93f', 3) +
        stroke('M5 -96L8 -96', '#ffc93f', 3);
      return { eyes: eyes + glasses, eyes_shut: others.eyes_shut + glasses, eyes_hurt: others.eyes_hurt + glasses };
    },
  },
};

/**
 * Each clip holds its length in frames and a track for each bone, or for each part after an '@'.
 * Far wing values are the near ones with the sign turned, which keeps the beat symmetric. A
 * positive y lifts, unlike in the pictures, where up is negative. The attacks and hit end on their
 * resting values at the last frame; die stays turned over at 172.
 */
const moves: Clips = {
  idle: [
    16,
    {
      fly: 'y ~6@9',
      body: 'r ~2@4',
      wing_near1: 'r ~-34',
      wing_near2: 'r ~-26@3',
      wing_far1: 'r ~34',
      wing_far2: 'r ~26@3',
      ears: 'r ~3@6',
      feet: 'r ~10@7',
      sting: 'r ~6@7',
      '@shadow': 'o ~0.08@9+0.72',
    },
  ],
  walk: [
    12,
    {
      fly: 'y ~6@7',
      body: 'r ~2@3+-10',
      wing_near1: 'r ~-38',
      wing_near2: 'r ~-30@2',
      wing_far1: 'r ~38',
      wing_far2: 'r ~30@2',
      ears: 'r ~4@5+8',
      feet: 'r ~8@5+-20',
      sting: 'r ~6@5+-14',
      '@shadow': 'o ~0.08@7+0.72',
    },
  ],
  attack1: [
    22,
    {
      // climbs with spread wings, dives, bites
      ground: 'x 0:0 7:-16 12:38 15:42 22:0',
      fly: 'y 0:0 7:22 12:-26 15:-22 22:0',
      body: 'r 0:0 7:16 12:-26 15:-10 22:0',
      wing_near1: 'r 0:0 7:-48 11:36 15:10 22:0',
      wing_near2: 'r 0:0 7:-24 12:34 22:0',
      wing_far1: 'r 0:0 7:48 11:-36 15:-10 22:0',
      wing_far2: 'r 0:0 7:24 12:-34 22:0',
      feet: 'r 0:0 8:30 13:-40 22:0',
      ears: 'r 0:0 8:-10 13:14 22:0',
      sting: 'r 0:0 7:-34 12:84 15:76 22:0',
      '@mouth': 'a 0:mouth 5:mouth_open 15:mouth',
    },
  ],
  attack2: [
    28,
    {
      // stands in the air and beats up a gust
      fly: 'y 0:0 9:14 14:2 18:8 28:0',
      body: 'r 0:0 9:15 14:-13 20:-9 28:0',
      wing_near1: 'r 0:0 9:-56 13:46 17:-34 21:40 28:0',
      wing_far1: 'r 0:0 9:56 13:-46 17:34 21:-40 28:0',
      wing_near2: 'r 0:0 10:-26 14:34 18:-16 22:24 28:0',
      wing_far2: 'r 0:0 10:26 14:-34 18:16 22:-24 28:0',
      ears: 'r 0:0 9:-12 15:14 28:0',
      feet: 'r 0:0 9:-20 15:40 28:0',
      sting: 'r 0:0 9:-16 15:34 28:0',
      '@mouth': 'a 0:mouth 11:mouth_open 22:mouth',
    },
  ],
  hit: [
    10,
    {
      ground: 'x 0:0 2:-9 10:0',
      body: 'r 0:0 3:22 10:0',
      wing_near1: 'r 0:0 3:30 10:0',
      wing_far1: 'r 0:0 3:-30 10:0',
      sting: 'r 0:0 3:24 10:0',
      '@eyes': 'a 0:eyes_hurt 9:eyes',
    },
  ],
  die: [
    24,
    {
      fly: 'y 0:0 4:8 13:-26 16:-18 19:-27 24:-27',
      ground: 'x 0:0 13:-14 24:-14',
      body: 'r 0:0 13:150 17:168 24:172',
      wing_near1: 'r 0:0 6:-50 14:-30 24:-8',
      wing_far1: 'r 0:0 6:50 14:30 24:8',
      wing_near2: 'r 0:0 14:-30 24:-20',
      wing_far2: 'r 0:0 14:30 24:20',
      '@eyes': 'a 0:eyes_hurt',
      '@mouth': 'a 0:mouth_open',
    },
  ],
};

export function flyer(look: Creature): Rig[] {
  // Only a missing form falls back to the bat; any other value, even an empty string, is looked up
  // as it is and has to be a key of forms.
  const form = forms[look.form ?? 'bat'];
  const faded = shaded(look, 0.15);
  // Sideways moves go to 'ground' and height to 'fly', so the shadow follows a lunge but stays
  // down when the body climbs. The shadow's alpha b8 is 184 of 255, about 0.72, the same value
  // that its tracks in idle and walk are built around.
  const rig = new Rig()
    .bone('ground', 'root', 0, 0)
    .part('shadow', 'ground', shadow(34), { color: 'ffffffb8' })
    .bone('fly', 'ground', 0, -80)
    .bone('body', 'fly', 0, -80)
    .bone('wing_near1', 'body', -12, -84)
    .bone('wing_near2', 'wing_near1', -50, -104)
    .bone('wing_far1', 'body', 14, -84)
    .bone('wing_far2', 'wing_far1', 52, -104)
    .bone('ears', 'body', 2, -98)
    .bone('feet', 'body', 0, -58);
  // Each wing spans two bones, so it can bend between shoulder and tip. Both go in before build
  // adds the trunk.
  rig
    .part('wing_far', ['wing_far1', 'wing_far2'], form.wing(faded), { tip: [98, -108] })
    .part('wing_near', ['wing_near1', 'wing_near2'], flipped(form.wing(look)), { tip: [-98, -108] });
  const { eyes, ...others } = form.eyes(look);
  form.build(rig, look).part('eyes', 'body', eyes, { swap: others });
  // Has to wait until build has added its parts. Of the forms here the bat alone brings a
  // mouth_open picture.
  const opens = rig.parts.some(({ pictures }) => pictures.mouth_open);
  for (const [clip, [frames, move]] of Object.entries(moves)) {
    // Makes a copy without the mouth track, so the shared moves table stays whole for the next
    // creature. A rig without mouth_open is thus not told to show a picture it lacks.
    const { '@mouth': _, ...rest } = move;
    rig.clip(clip, frames, opens ? move : rest);
  }
  return [rig];
}
