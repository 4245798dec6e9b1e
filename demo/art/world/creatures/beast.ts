// Four legs: boars, foxes, mounts. A form gives the joints and the pictures; the gait is shared.
import type { Moves } from '../brush/clip';
import type { EyePictures } from '../brush/eyes';
import type { Choices, Clips, Creature, Place } from '../brush/look';
import { cord, curve, darker, fill, INK, lighter, oval, shadow, shape, stroke, turn } from '../brush/paint';
import { Rig } from '../brush/rig';
import { beasts } from './beasts';
import { feastMounts } from './feastMounts';
import { mounts } from './mounts';

/**
 * Iris and gleam are set by shares of `w` and `h`, so an eye of another size keeps its look. At
 * the boar's `h` of 7.5 the iris sits 2.6 below the centre and the gleam 3 above it. Each oval
 * covers part of the one before.
 */
const eye = (x: number, y: number, w: number, h: number, iris: string) =>
  fill(oval(x, y, w, h), INK) +
  fill(oval(x, y + h * 0.35, w * 0.68, h * 0.5), iris) +
  fill(oval(x - w * 0.2, y - h * 0.4, w * 0.42, h * 0.3), '#ffffff');
const hurt = (x: number, y: number, s: number) =>
  stroke(`M${x - s} ${y - s}L${x + s * 0.7} ${y}L${x - s} ${y + s}`, INK, 2.8);

/** A leg whose top is open, so that it grows out of the body without a line. */
function leg(x: number, top: number, w: number, color: string, hoof: string, far: boolean): string {
  // Cloth and hoof of a far leg are darkened by the same 0.25, which sets it behind the near one.
  const cloth = far ? darker(color, 0.25) : color;
  const end = far ? darker(hoof, 0.25) : hoof;
  const thigh = w * 1.35;
  // The filled outline rises to `top - 1.5w`, up into the body. With the boar's width of 9 and top
  // of -38 that is -51.5.
  const d = curve(
    `${x - thigh},${top - w * 0.6} ${x},${top - w * 1.5} ${x + thigh},${top - w * 0.6} ` +
      `${x + w},${top * 0.55} ${x + w * 0.85},-8! ${x - w * 0.85},-8! ${x - w},${top * 0.55}`,
  );
  // The inked edge takes the same sides but starts at `top + 0.2w`, -36.2 for the boar, and the
  // `false` leaves it open, so no line crosses the body. Change both lists together, or ink and
  // fill part.
  const edge = curve(
    `${x - thigh},${top + w * 0.2} ${x - w},${top * 0.55} ${x - w * 0.85},-8! ` +
      `${x + w * 0.85},-8! ${x + w},${top * 0.55} ${x + thigh},${top + w * 0.2}`,
    false,
  );
  // The shank ends at -8 and the hoof begins at -10, so it covers the seam. It stands on 0, the
  // ground, and juts out to the right, where the beast is looking.
  return (
    shape(d, cloth, { edge, rim: 0, shade: 4, glow: false }) +
    shape(`${x - w * 0.95},-10! ${x + w},-10! ${x + w * 1.5},-4 ${x + w * 1.5},0! ${x - w * 0.95},0!`, end, {
      shade: 3,
      rim: 1.5,
    })
  );
}

/**
 * Joints and pictures share one space: the ground is y 0, up is negative, the beast looks right.
 * Move a joint and its art together, or the part turns about a point beside itself.
 */
export interface BeastForm {
  /**
   * `back` and `front` place the near legs; the far ones stand `spread` further right. `top`, the
   * hip, also sets the pivot of the fall and, above or below -30, the way of dying.
   */
  readonly legs: {
    readonly back: number;
    readonly front: number;
    readonly top: number;
    readonly width: number;
    readonly spread: number;
  };
  readonly neck: Place;
  /**
   * Root first, then the middle joint, which hangs on the root and is carried along by its swing.
   */
  readonly tail: readonly [Place, Place];
  readonly tailTip: Place;
  readonly shadow: number;
  /** What stands on the back keeps a fallen beast off the ground. */
  readonly lift?: number;
  /** The body hides the tops of the near legs. */
  readonly shelled?: boolean;
  /** Where the rider sits and where the reins end. */
  readonly seat?: Place;
  /**
   * Becomes the bone `hand` on the body, not on the neck, so it does not nod with the head.
   */
  readonly rein?: Place;
  /** Open, hurt and shut. */
  readonly eyes: EyePictures | readonly string[];
  tailArt(look: Creature): string;
  body(look: Creature): string;
  head(look: Creature): string;
  /**
   * Added to the picture of each leg, far ones included, so it bends with the leg. It learns the x
   * but not the side.
   */
  foot?(x: number, look: Creature): string;
  /**
   * Each name serves as bone and part alike. The shared clips move `wing_near` and `wing_far`;
   * under another name a thing just follows its parent.
   */
  extras?(look: Creature): readonly Extra[];
}
/** Something that hangs on the body: wings, a saddle bag. */
type Extra = readonly [name: string, parent: string, place: Place, art: string, depth?: 'front' | 'back'];

/**
 * Found by `look.form`. The spreads stand first, so a form written out below wins over one of the
 * same name from the lists.
 */
const forms: Choices<BeastForm> = {
  ...beasts,
  ...mounts,
  ...feastMounts,
  boar: {
    legs: { back: -32, front: 30, top: -38, width: 9, spread: 13 },
    neck: [38, -64],
    tail: [
      [-52, -62],
      [-62, -66],
    ],
    tailTip: [-74, -72],
    shadow: 58,
    tailArt: ({ mane }) => cord('M-50 -62Q-66 -60 -64 -72Q-62 -80 -72 -78', mane, 4.5),
    // The bristles are painted before the trunk, which hides their lower ends. The belly patch
    // reaches below the outline, so it goes in as `inside` and not as a shape of its own.
    body: ({ fur, mane }) =>
      shape(
        '-54,-66! -60,-84! -42,-84! -40,-100! -22,-94! -12,-110! 4,-99! 18,-112! 30,-98! 46,-106! 50,-84! 20,-74',
        mane,
        6,
      ) +
      shape('-56,-58 -42,-82 -6,-89 34,-92 56,-72 54,-44 30,-29 -8,-26 -42,-31 -58,-44', fur, {
        shade: 9,
        inside:
          fill(oval(2, -28, 44, 13), lighter(fur, 0.4), 0.8) +
          stroke('M-34 -68L-28 -62M-20 -74L-15 -67M-30 -54L-24 -49', darker(fur, 0.35), 2.6),
      }),
    // From far to near: the darker far ear, the skull over its root, snout, tusk, and last the
    // near ear and the tuft on top.
    head: ({ fur, mane }) =>
      shape('58,-92! 74,-110! 80,-88!', darker(fur, 0.2), 4) +
      shape('30,-86 52,-97 74,-88 84,-66 98,-60 101,-44 92,-34 72,-33 48,-30 32,-42 26,-64', fur, {
        shade: 8,
        inside: fill('62,-40 84,-50 104,-50 100,-28 60,-28', lighter(fur, 0.4), 0.75),
      }) +
      shape(oval(97, -47, 7, 11.5), '#f0a08c', 4) +
      fill(oval(96, -51, 1.8, 2.8), INK) +
      fill(oval(98, -43, 1.8, 2.8), INK) +
      stroke('M66 -37Q76 -33 88 -37', INK, 2.4) +
      shape('72,-40! 82,-36 92,-44 93,-64! 84,-54 76,-52', '#fff4dc', { shade: 4, line: 2.2 }) +
      shape('28,-82! 22,-112 38,-106 52,-90!', fur, {
        shade: 5,
        inside: fill('32,-86 28,-104 44,-92', '#e08a80', 0.8),
      }) +
      shape('34,-94! 40,-110! 50,-98! 62,-106! 64,-90! 48,-86', mane, 4),
    eyes: [
      eye(68, -67, 5.5, 7.5, '#ffb03a') + stroke('M58 -78L76 -71', INK, 4.5),
      hurt(68, -67, 5.5),
      stroke('M62 -67Q68 -62 74 -67', INK, 2.8) + stroke('M58 -78L76 -71', INK, 4.5),
    ],
  },
  fox: {
    legs: { back: -20, front: 12, top: -22, width: 6, spread: 8 },
    neck: [14, -42],
    tail: [
      [-26, -32],
      [-46, -50],
    ],
    tailTip: [-74, -82],
    shadow: 34,
    tailArt: ({ fur, light }) =>
      shape('-20,-38! -32,-50 -46,-82 -70,-94! -88,-72 -78,-46 -54,-28 -24,-24!', fur, {
        shade: 7,
        inside: fill('-44,-104! -58,-78! -66,-74! -70,-62! -82,-58! -100,-70 -80,-104', light),
      }),
    body: ({ fur, light }) =>
      shape('-32,-34 -22,-47 6,-50 24,-44 27,-28 16,-17 -8,-15 -28,-19', fur, {
        shade: 6,
        inside: fill(oval(18, -24, 14, 14), light),
      }),
    // Both ears come before the skull, so that it covers their roots; the boar's near ear lies
    // over the skull instead.
    head: ({ fur, light, sock }) =>
      shape('28,-82! 42,-112 50,-120 56,-110 52,-78!', darker(fur, 0.15), {
        shade: 5,
        inside: fill('38,-84! 48,-110 50,-82!', sock),
      }) +
      shape('2,-66! -14,-100 -8,-118 6,-114 30,-80!', fur, {
        shade: 5,
        inside: fill('4,-74! -4,-104 2,-104 22,-82!', '#ffb0a0') + fill('-16,-102 -4,-106 10,-106 0,-130', sock),
      }) +
      shape('26,-92 46,-86 56,-70 58,-60 68,-52! 56,-42 30,-36 8,-39 -12,-48! -4,-56 -2,-74 8,-87', fur, {
        shade: 7,
        inside: fill('-16,-50 4,-58 20,-50 34,-62 48,-54 62,-60 72,-50 50,-30 10,-30', light),
      }) +
      shape(oval(65, -53, 4.5, 3.8), INK, { line: 1, shade: 0, rim: 1.4 }) +
      stroke('M48 -45Q54 -42 60 -47', INK, 2.2) +
      fill(oval(14, -50, 5.5, 3), '#ff6a5a', 0.4),
    eyes: [
      eye(26, -63, 5.6, 8.2, '#4fb86a') + eye(47, -63, 4.6, 7.6, '#4fb86a'),
      stroke('M20 -62Q26 -57 32 -62M42 -62Q47 -57 52 -62', INK, 2.8),
    ],
  },
  stag: {
    legs: { back: -42, front: 34, top: -58, width: 8.5, spread: 13 },
    neck: [46, -84],
    tail: [
      [-58, -92],
      [-66, -96],
    ],
    tailTip: [-80, -104],
    shadow: 66,
    seat: [-20, -66],
    rein: [-10, -114],
    tailArt: ({ fur, light }) =>
      shape('-54,-98! -66,-110 -84,-112! -82,-94 -66,-82 -54,-84!', fur, {
        shade: 5,
        inside: fill('-60,-80 -72,-96 -90,-100 -80,-76', light),
      }),
    // Cloth and saddle are part of the body's picture and sway with it. The spots are joined with
    // an empty string, since an array added to text would bring commas into the drawing.
    body: ({ fur, light, cloth, trim }) =>
      shape('-62,-84 -48,-104 -6,-103 38,-110 60,-92 56,-64 30,-50 -10,-47 -46,-49 -62,-62', fur, {
        shade: 10,
        inside:
          fill(oval(-4, -46, 46, 14), light) +
          [
            [-46, -88],
            [-36, -96],
            [-50, -74],
            [-36, -80],
          ]
            .map(([x, y]) => fill(oval(x, y, 3.5, 2.8), light))
            .join(''),
      }) +
      shape('-34,-106! 18,-107! 24,-82 22,-60! -6,-54 -36,-60! -38,-82', cloth, {
        shade: 7,
        inside: stroke('M-38 -63Q-6 -57 24 -63', trim, 6) + fill('M-7 -90L1 -80L-7 -70L-15 -80Z', trim),
      }) +
      shape('-36,-112 -26,-120! -18,-106 4,-106 14,-118! 22,-108 16,-98 -30,-98', '#8a5230', 5),
    // Neck and ruff stand where they are drawn, but all inside `turn` is shifted 20 to the right.
    // So the rein that ends at -30,-114 arrives at -10,-114, the place given as `rein`. The eyes
    // are a part of their own and are already written with the shift.
    head: ({ fur, light, cloth, trim }) =>
      shape('22,-76! 34,-108 58,-146! 96,-142! 88,-104 76,-68! 48,-52', fur, { shade: 7, rim: 0 }) +
      shape(
        '20,-92! 34,-102 54,-100 74,-106! 90,-92 86,-76! 78,-62! 68,-64! 56,-44! 44,-60! 32,-58! 28,-74!',
        light,
        7,
      ) +
      turn(
        cord('M62 -190Q60 -210 70 -226M64 -206Q76 -212 82 -222', '#a87c54') +
          shape('40,-176 58,-192 82,-186 96,-166 112,-156 116,-142 104,-134 80,-134 54,-132 38,-148', fur, {
            shade: 8,
            inside: fill('74,-130 92,-148 120,-152 116,-126 80,-126', light),
          }) +
          shape('46,-172! 22,-186 8,-178! 18,-162 40,-156!', fur, {
            shade: 5,
            inside: fill('38,-168 22,-178 14,-176 24,-164', '#f0a8a0'),
          }) +
          cord('M52 -188Q40 -206 46 -232M44 -208Q30 -212 24 -228M45 -220Q54 -226 56 -238', '#dcb070') +
          shape(oval(112, -151, 5, 4.5), INK, { line: 1, shade: 0, rim: 1.5 }) +
          stroke('M94 -140Q102 -137 110 -141', INK, 2.2) +
          cord('M88 -172Q94 -152 88 -134M90 -150L48 -148Q10 -132 -30 -114', cloth, 3.2) +
          shape(oval(90, -150, 4), trim, { line: 1.8, shade: 2 }),
        20,
        0,
        0,
      ),
    eyes: [eye(92, -162, 5.6, 8.4, '#8a5230'), stroke('M86 -161Q92 -156 98 -161', INK, 2.8)],
  },
};

/**
 * Legs with the same sign swing together, here the diagonal pairs as in a trot. The keys are also
 * the bone names that `assemble` gives the legs.
 */
const GAIT = { near_front: 1, far_back: 1, near_back: -1, far_front: -1 };
/**
 * With 32, 20 and -4 `near_front` gets `r ~32` and its shin `r ~-20@-4+-20`; `far_front` gets `r
 * ~-32` and `r ~20@-4+-20`. The last term has no `side`, so the knees of both pairs bend the same
 * way.
 */
const legMoves = (swing: number, bend: number, late: number) =>
  Object.fromEntries(
    Object.entries(GAIT).flatMap(([name, side]) => [
      [name, `r ~${swing * side}`],
      [`${name}_shin`, `r ~${-bend * side}@${late}+${-bend}`],
    ]),
  );
/**
 * Spreads two tracks over four legs: `near_front` splits into `near` and `front` and takes
 * `keys.front`, as `far_front` does. `keys` must therefore hold both `front` and `back`.
 */
const pose = (keys: Moves): Moves =>
  Object.fromEntries(Object.keys(GAIT).map((name) => [name, keys[name.split('_')[1]]]));

/**
 * Each clip is its length and its tracks, keyed as time:value. Blows and hits come back to 0 by
 * their last key, so the rest pose follows without a jump; `die` stays where it ends. In tracks a
 * positive y lifts, the reverse of the pictures.
 */
const moves: Clips = {
  idle: [
    42,
    {
      body: 'y ~1',
      neck: 'r ~2@4 | y ~0.8@5',
      tail1: 'r ~7@4*2',
      tail2: 'r ~12@8*2',
      wing_near: 'r ~9@3*2',
      wing_far: 'r ~9@5*2',
      '@eyes': 'a 0:eyes 30:eyes_shut 33:eyes',
    },
  ],
  walk: [
    16,
    {
      body: 'y ~3@-2*2 | r ~2@1*2',
      neck: 'r ~4@2*2 | y ~1@3*2',
      tail1: 'r ~8@2*2',
      tail2: 'r ~12@4*2',
      wing_near: 'r ~16*2+-6',
      wing_far: 'r ~16@1*2+-6',
      ...legMoves(32, 20, -4),
    },
  ],
  attack1: [
    24,
    {
      // crouch, charge, toss the head
      ground: 'x 0:0 8:-14 12:36 15:40 24:0',
      fall: 'y 0:0 8:0 10:10 12:4 14:0 24:0',
      body: 'r 0:0 8:7 12:-8 16:5 24:0 | y 0:0 8:-7 12:2 24:0',
      neck: 'r 0:0 8:-16 11:-20 14:30 18:14 24:0 | x 0:0 8:-4 12:6 24:0',
      tail1: 'r 0:0 8:-20 14:24 24:0',
      tail2: 'r 0:0 9:-20 15:30 24:0',
      wing_near: 'r 0:0 8:-34 12:40 17:-10 24:0',
      wing_far: 'r 0:0 8:-30 13:36 18:-10 24:0',
      ...pose({ front: 'r 0:0 8:22 11:52 14:-12 24:0', back: 'r 0:0 8:26 11:-46 15:-20 24:0' }),
    },
  ],
  attack2: [
    34,
    {
      // lowers its head, then howls at the sky
      body: 'r 0:0 9:-5 15:9 26:8 34:0 | y 0:0 9:-5 15:2 34:0',
      neck: 'r 0:0 9:-22 15:44 18:40 21:45 24:40 27:44 34:0 | x 0:0 9:5 15:-6 26:-6 34:0 | y 0:0 15:4 26:4 34:0',
      tail1: 'r 0:0 9:16 16:-24 26:-20 34:0',
      tail2: 'r 0:0 10:20 17:-26 34:0',
      near_front: 'r 0:0 9:10 15:-10 26:-9 34:0',
      far_front: 'r 0:0 9:12 15:-8 26:-7 34:0',
      near_back: 'r 0:0 15:-8 26:-8 34:0',
      far_back: 'r 0:0 15:-8 26:-8 34:0',
      '@eyes': 'a 0:eyes 12:eyes_shut 28:eyes',
    },
  ],
  hit: [
    10,
    {
      body: 'r 0:0 2:9 10:0 | x 0:0 2:-7 10:0',
      neck: 'r 0:0 3:18 10:0',
      tail1: 'r 0:0 3:-20 10:0',
      '@eyes': 'a 0:eyes_hurt 9:eyes',
    },
  ],
  die: [
    26,
    {
      // somersault onto the back, legs up
      fall: 'r 0:0 4:-8 14:176 18:168 22:180 26:180 | y 0:0 4:0 9:44 15:2 18:8 21:2 26:2',
      ground: 'x 0:0 14:-20 26:-20',
      neck: 'r 0:0 8:20 16:-14 26:-8',
      tail1: 'r 0:0 12:40 20:-10 26:0',
      near_front: 'r 0:0 12:30 18:-10 26:14',
      near_back: 'r 0:0 12:-30 18:10 26:-14',
      far_front: 'r 0:0 12:40 18:0 26:24',
      far_back: 'r 0:0 12:-40 18:0 26:-24',
      '@eyes': 'a 0:eyes_hurt',
      '@shadow': 'o 0:1 26:0.8',
    },
  ],
};

/**
 * Takes the place of `die` for short-legged forms such as fox and lamb, so it too ends in a lying
 * pose and keeps the hurt eyes.
 */
const faint: Clips[string] = [
  30,
  {
    // a big head and short legs: one last hop, then flat on the belly
    fall: 'y 0:0 4:-3 10:26 16:-12 19:-8 22:-13 30:-13 | r 0:0 10:8 16:0 30:0',
    body: 'sy 0:1 10:1.06 16:0.82 20:0.94 30:0.9',
    neck: 'r 0:0 10:14 17:-12 21:-4 30:-8 | y 0:0 10:4 17:-9 30:-8 | x 0:0 17:5 30:4',
    tail1: 'r 0:0 10:-30 18:34 30:28',
    tail2: 'r 0:0 11:-20 19:26 30:20',
    near_front: 'r 0:0 10:20 16:66 30:62',
    far_front: 'r 0:0 10:26 16:74 30:70',
    near_back: 'r 0:0 10:-20 16:-66 30:-62',
    far_back: 'r 0:0 10:-26 16:-58 30:-54',
    wing_near: 'r 0:0 10:-40 18:40 30:34',
    wing_far: 'r 0:0 10:-40 18:36 30:30',
    '@eyes': 'a 0:eyes_hurt',
  },
];

/**
 * Builds the half or halves asked for; with neither flag only the three carrying bones arise. A
 * `look.form` missing from `forms` throws as soon as `legs` is read.
 */
function assemble(rig: Rig, look: Creature, { body = false, head = false }): Rig {
  const form = forms[look.form];
  const { legs } = form;
  const middle = (legs.back + legs.front) / 2;
  // Eyes come as named pictures or as a list. A list of two, like the fox's, has no shut eyes and
  // uses the hurt ones for them.
  const [open, hurtEyes, shut = hurtEyes] =
    'eyes' in form.eyes ? [form.eyes.eyes, form.eyes.eyes_hurt, form.eyes.eyes_shut] : form.eyes;
  // `fall` and `body` share one point, yet both are needed: the legs hang on `fall`, so the body
  // can rock while the feet stand, and a tumble still takes everything along. Both halves of a
  // mount get these bones, so the same clip moves them alike.
  rig
    .bone('ground', 'root', 0, 0)
    .bone('fall', 'ground', middle, legs.top * 1.35)
    .bone('body', 'fall', middle, legs.top * 1.35);
  const place: Choices<number> = {
    near_back: legs.back,
    near_front: legs.front,
    far_back: legs.back + legs.spread,
    far_front: legs.front + legs.spread,
  };
  // Two bones bend one picture, the shin starting at half the height of the hip. The names must
  // match `GAIT`, or the clips miss the leg.
  const addLeg = (name: string) => {
    const x = place[name];
    const far = name.startsWith('far');
    rig
      .bone(name, 'fall', x, legs.top)
      .bone(`${name}_shin`, name, x, legs.top * 0.5)
      .part(
        name,
        [name, `${name}_shin`],
        leg(x, legs.top, legs.width, look.fur, look.sock, far) + (form.foot?.(x, look) ?? ''),
        {
          tip: [x, -2],
        },
      );
  };
  // The order of parts is the order of painting, from the far side to the near. The shadow hangs
  // on `ground`, so it stays down when `fall` leaps or turns over.
  if (body) {
    rig.part('shadow', 'ground', shadow(form.shadow));
    rig.bone('tail1', 'body', ...form.tail[0]).bone('tail2', 'tail1', ...form.tail[1]);
    const extras = form.extras?.(look) ?? [];
    // A thing without a depth counts as `front`. The back ones come after the far legs and before
    // the tail, the front ones over the near legs.
    const addExtras = (wanted: string): void =>
      extras
        .filter(([, , , , depth = 'front']) => depth === wanted)
        .forEach(([name, parent, place, art]) => rig.bone(name, parent, ...place).part(name, name, art));
    ['far_back', 'far_front'].forEach(addLeg);
    addExtras('back');
    rig.part('tail', ['tail1', 'tail2'], form.tailArt(look), { tip: form.tailTip });
    // One of this pair of conditions draws the body, either before the near legs or, for a shelled
    // beast, after them.
    if (!form.shelled) rig.part('body', 'body', form.body(look));
    ['near_back', 'near_front'].forEach(addLeg);
    if (form.shelled) rig.part('body', 'body', form.body(look));
    addExtras('front');
    if (form.seat) rig.bone('role', 'body', ...form.seat);
  }
  // Comes after the body, so in a beast of one skeleton head and eyes lie over all else. The eyes
  // are a separate part because the clips swap their pictures.
  if (head) {
    rig
      .bone('neck', 'body', ...form.neck)
      .part('head', 'neck', form.head(look))
      .part('eyes', 'neck', open, { swap: { eyes_shut: shut, eyes_hurt: hurtEyes } });
    if (form.rein) rig.bone('hand', 'body', ...form.rein);
  }
  return rig;
}

export function beast(look: Creature): Rig[] {
  const rig = assemble(new Rig(), look, { body: true, head: true });
  for (const [clip, move] of Object.entries(moves)) rig.clip(clip, ...move);
  const { lift = 0, legs } = forms[look.form]; // what stands on the back keeps a fallen beast off the ground
  // The shared clips are already set, so this and the next step put their own `die` in place of
  // the common one; with both short legs and `lift`, the latter has the last word.
  if (legs.top > -30) rig.clip('die', ...faint);
  // Only the heights of `fall` change, but the track is one string, so its turning is repeated and
  // must match `moves.die`. The wolf's 22 gives 66 at the leap and 22 at rest, in place of 44 and
  // 2.
  if (lift)
    rig.clip('die', moves.die[0], {
      ...moves.die[1],
      fall:
        `r 0:0 4:-8 14:176 18:168 22:180 26:180 | y 0:0 4:0 9:${lift + 44} ` +
        `15:${lift} 18:${lift + 6} 21:${lift} 26:${lift}`,
    });
  return [rig];
}

/** A mount in two skeletons: neck and head in front of the rider, the body behind him. */
export function mount(look: Creature): Rig[] {
  const halves = [
    assemble(new Rig('ske_head'), look, { head: true }),
    assemble(new Rig('ske_body'), look, { body: true }),
  ];
  // A mount only stands and walks. Each half gets the full clips, though they also name bones of
  // the other, and the equal timing keeps neck and trunk together.
  for (const half of halves) half.clip('idle', ...moves.idle).clip('walk', ...moves.walk);
  return halves;
}
