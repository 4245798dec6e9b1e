// Faces and hair for the big heads: a head is about half of the figure, its middle lies at (4,-106), looking right.
import type { EyePictures } from '../brush/eyes';
import type { Choices, Person } from '../brush/look';
import { curve, darker, disc, fill, INK, lighter, mix, oval, shape, stroke } from '../brush/paint';

/**
 * Layers an eye from the bottom up: an ink oval, the iris set low in it, a lighter glow at the
 * foot of the iris, then two white glints. `w` and `h` are half the width and height, and the
 * inner parts scale with them. With y = -98 and h = 8.4 the iris ends near -90.6 and the ink at
 * -89.6, so a dark rim of about 1 stays below.
 */
const eye = (x: number, y: number, w: number, h: number, iris: string) =>
  fill(oval(x, y, w, h), INK) +
  fill(oval(x, y + h * 0.3, w * 0.72, h * 0.58), iris) +
  fill(oval(x, y + h * 0.5, w * 0.45, h * 0.28), lighter(iris, 0.5)) +
  fill(oval(x - w * 0.25, y - h * 0.42, w * 0.42, h * 0.3), '#ffffff') +
  fill(oval(x + w * 0.4, y + h * 0.45, w * 0.2), '#ffffff', 0.85);

/**
 * One path holds both brows, the near one first, and comes with its stroke width. y grows
 * downwards, so `fierce` has its inner ends low (-111) and its outer ends high (-117 and -116),
 * while `worried` slopes the other way.
 */
const brows: Choices<readonly [line: string, width: number]> = {
  soft: ['M1 -113Q7 -117 13 -114M23 -114Q28 -117 33 -113', 3],
  fierce: ['M0 -117L14 -111M22 -111L34 -116', 4],
  calm: ['M0 -112Q7 -114 14 -111M22 -111Q28 -114 34 -112', 3],
  cheeky: ['M0 -111Q7 -114 14 -111M22 -116Q28 -122 34 -116', 3.4],
  worried: ['M1 -112Q7 -117 14 -117M22 -117Q28 -117 33 -112', 3],
  bushy: ['M-1 -111Q6 -118 14 -113M22 -113Q29 -118 35 -111', 6],
};
/** A heavy eyelid. */
const lid = (x: number, w: number, skin: string) =>
  fill(`M${x - w - 1.4} -108H${x + w + 1.4}V-103H${x - w - 1.4}Z`, skin) +
  stroke(`M${x - w - 1.5} -102.5L${x + w + 1.5} -103.5`, INK, 2.8);

/** Pictures of the slot "eyes": open, shut for blinking, squeezed when hurt. `gaze` is the temper. */
export function eyes({ iris = '#3f7fd6', lashes = false, gaze = 'soft', skin, browColor = INK }: Person): EyePictures {
  // `merry` has no brows of its own and borrows the soft ones; without this the lookup would find
  // nothing to unpack.
  const [line, width] = brows[gaze === 'merry' ? 'soft' : gaze];
  // Bushy brows lie on a wider ink stroke: 6 + 2.4 = 8.4 under the coloured 6, which leaves an
  // edge of 1.2 on either side. With the default `browColor` it is ink on ink, and the brow just
  // looks thicker.
  const brow = (gaze === 'bushy' ? stroke(line, INK, width + 2.4) : '') + stroke(line, browColor, width);
  // Lashes join the open eyes only: a calm gaze gets its lids in their place, and a merry one
  // shows arcs instead of open eyes.
  const lash = lashes ? stroke('M2 -105Q-1 -106 -2 -109', INK, 2.2) + stroke('M31 -105Q34 -106 34 -109', INK, 2) : '';
  // The brow is repeated in each of the three pictures because a swap replaces the whole slot;
  // left out here, it would vanish at every blink.
  const shut = brow + stroke('M2 -97Q8 -92 14 -97M22 -97Q27 -92 32 -97', INK, 2.8);
  // The far eye is a little narrower (4.9 against 5.6) because the head is turned to the right.
  const open = eye(8, -98, 5.6, 8.4, iris) + eye(27, -98, 4.9, 8, iris);
  return {
    eyes:
      gaze === 'merry'
        ? brow + stroke('M1 -95Q8 -104 15 -95M21 -95Q27 -104 33 -95', INK, 3)
        : brow + open + (gaze === 'calm' ? lid(8, 5.6, skin) + lid(27, 4.9, skin) : lash),
    eyes_shut: shut,
    eyes_hurt: brow + stroke('M3 -103L12 -98L3 -93M32 -103L24 -98L32 -93', INK, 2.8),
  };
}

/**
 * No mouth depends on the person's colours, so these are finished drawings and not functions. They
 * sit round x = 19, well right of the head's middle at 4, to match the look to the right.
 */
const mouths: Choices<string> = {
  smile: stroke('M14 -85Q19 -81 24 -85.5', INK, 2.2),
  grin: shape('12,-87! 26,-87! 23,-80 18,-78 14,-81', '#8c2f3c', {
    line: 1.6,
    shade: 0,
    rim: 0,
    inside: fill(oval(19, -79, 5, 3), '#f08a8a'),
  }),
  stern: stroke('M14 -84L24 -84.5', INK, 2.4),
  smirk: stroke('M13 -83Q20 -81 26 -88', INK, 2.4),
  fang: shape('11,-87! 27,-87! 24,-79 18,-77 13,-80', '#8c2f3c', {
    line: 1.6,
    shade: 0,
    rim: 0,
    inside: fill(oval(19, -78, 5, 3), '#f08a8a') + fill('M20 -88L26 -88L23 -82Z', '#ffffff'),
  }),
  shout: shape('11,-90! 27,-90! 28,-80 19,-74 11,-80', '#8c2f3c', {
    line: 1.8,
    shade: 0,
    rim: 0,
    inside: fill('M9 -92H29V-87H9Z', '#ffffff') + fill(oval(19, -76, 6, 4), '#f08a8a'),
  }),
};

/** Things worn on the eyes; they stay when the eyes blink. */
export const specs: Choices<(color: string, trim: string) => string> = {
  // The rims are stroked twice, ink 4.6 wide and then colour 1.8, which leaves 1.4 of ink on
  // either side. The bridge is in the ink pass only: the near lens ends at 8 + 11 = 19 and the far
  // one starts at 29 - 9 = 20, too narrow a gap for colour.
  glasses: (c) =>
    fill(oval(8, -97, 11), '#e8f8ff', 0.28) +
    fill(oval(29, -97, 9, 10.5), '#e8f8ff', 0.28) +
    stroke(`${oval(8, -97, 11) + oval(29, -97, 9, 10.5)}M-3 -99L-20 -102M19 -98L20 -98`, INK, 4.6) +
    stroke(`${oval(8, -97, 11) + oval(29, -97, 9, 10.5)}M-3 -99L-20 -102`, c, 1.8),
  // Rim and cord are one path, so both get the same ink edge of (5 - 2.2) / 2 = 1.4. The cord
  // starts at (-2,-91), right on the rim.
  monocle: (c) =>
    fill(oval(8, -97, 11.5), '#e8f8ff', 0.35) +
    stroke(`${oval(8, -97, 11.5)}M-2 -91Q-14 -78 -8 -62`, INK, 5) +
    stroke(`${oval(8, -97, 11.5)}M-2 -91Q-14 -78 -8 -62`, c, 2.2),
  // Hides the near eye only: the patch spans x from -3 to 19, and the far eye starts at about 22.
  // The band goes first so that the patch covers it, and the star comes last in the trim colour.
  patch: (c, trim) =>
    stroke('M-24 -112L10 -108L36 -122', INK, 5) +
    stroke('M-24 -112L10 -108L36 -122', c, 2) +
    shape('-3,-107! 19,-109! 19,-94 9,-86 -1,-93', c, { shade: 3, rim: 2.4 }) +
    fill('M8 -104L10 -99L15 -98.5L11 -95L12.5 -90L8 -93L3.5 -90L5 -95L1 -98.5L6 -99Z', trim),
  // The lens contains a big painted eye of its own that covers the near one, so this eye stays
  // open while the other blinks. The strap keeps its brown whatever colour is chosen; `c` tints
  // the metal.
  loupe: (c) =>
    stroke('M-26 -118L8 -112L37 -120', INK, 6.4) +
    stroke('M-26 -118L8 -112L37 -120', '#6a3c22', 3) +
    shape(disc(8, -98, 14.5), c, { shade: 3, rim: 3 }) +
    shape(oval(9, -98, 9.6), '#8fe8ff', {
      line: 2.2,
      shade: 2,
      inside:
        fill(oval(9, -98, 5.6, 7.2), INK) + fill(oval(9, -95, 4, 3.6), '#3f8fe0') + fill(oval(6, -102, 2.6), '#ffffff'),
    }) +
    shape(oval(-6, -110, 4), lighter(c, 0.3), { line: 2, shade: 1 }),
  // Pushed up on the forehead: the near rim ends at -132 + 12.6 = -119.4, clear of the eyes, whose
  // top is at about -106. That is why addBody() draws goggles over the hair and other specs under
  // it. Here `trim` is the colour of the glass.
  goggles: (c, trim) =>
    stroke('M-33 -124Q4 -142 40 -124', INK, 11) +
    stroke('M-33 -124Q4 -142 40 -124', '#6a3c22', 5.8) +
    shape(disc(5, -132, 12.6), c, { shade: 3, rim: 3 }) +
    shape(disc(30, -130, 11), c, { shade: 3, rim: 3 }) +
    shape(oval(5, -132, 8, 7.4), trim, { line: 2, shade: 2, inside: stroke('M0 -134L5 -138', '#ffffff', 2.6) }) +
    shape(oval(30, -130, 6.6, 6.8), trim, { line: 2, shade: 2, inside: stroke('M26 -132L30 -135', '#ffffff', 2.4) }),
};
/**
 * These drawings go into head() as its `paint` argument and become part of the skull, so ear,
 * mouth, eyes and hair all lie over them.
 */
export const paints: Choices<(color: string) => string> = {
  // on the skin
  stripes: (c) =>
    fill('M-2 -90L16 -87L14 -82L-2 -85ZM-4 -82L12 -80L10 -76L-4 -78Z', c, 0.9) +
    fill('M26 -90L36 -92L35 -87L27 -85Z', c, 0.9),
  // Three dots on the near cheek and two on the far one, which shows less skin.
  freckles: (c) =>
    [
      [-2, -90],
      [3, -87],
      [7, -90],
      [28, -89],
      [32, -87],
    ]
      .map(([x, y]) => fill(oval(x, y, 1.3), c))
      .join(''),
  // One smudge on the near cheek and one on the forehead, both faint enough for the skin to show
  // through. `fill` gets a list of points here instead of path commands.
  soot: (c) => fill('-8,-92 2,-90 8,-84 -2,-82 -10,-86', c, 0.35) + fill('16,-126 28,-124 30,-119 18,-119', c, 0.3),
};

/**
 * Stacks skull, ear, mouth and nose in that order. `paint` is a finished drawing, not a colour.
 * `mouth` must be a key of `mouths`, since an unknown one would put the word "undefined" into the
 * picture; passing undefined itself gives the smile.
 */
export function head(skin: string, mouth = 'smile', paint = '') {
  // The far cheek gets the smaller spot, 4 by 3 against 5.5 by 3.2, for the same turn of the head
  // as in the eyes.
  const blush = fill(oval(-3, -88, 5.5, 3.2), '#ff6a5a', 0.35) + fill(oval(32, -89, 4, 3), '#ff6a5a', 0.35);
  // The ear straddles the back edge of the skull at x = -27, so it has to be drawn after the skull
  // or its front half would be lost.
  const ear =
    shape('-27,-104 -20,-108 -16,-98 -20,-88 -27,-92', skin, { shade: 4, skin: true }) +
    stroke('M-23 -101Q-19 -98 -22 -94', darker(skin, 0.35), 2);
  const skull = curve('4,-139 27,-130 37,-108 34,-89 20,-76 2,-75 -17,-83 -27,-104 -20,-128');
  return (
    shape(skull, skin, { shade: 7, inside: blush + paint, skin: true }) +
    ear +
    mouths[mouth] +
    stroke('M20 -91.5L22 -91', darker(skin, 0.4), 2)
  );
}

/** Hair in front of the face, behind the head, and the part that hangs and swings. */
/** `front` lies over the face, `tail` hangs behind the back. */
interface Hair {
  /**
   * Fixed to the head bone. An empty string counts as no hair, and addBody() then adds no part for
   * it.
   */
  readonly front?: string;
  /**
   * Bends along the bones `hair1` and `hair2`. It is added before torso and head, so both cover
   * its root.
   */
  readonly tail?: string;
}
/**
 * Each style is a function of the hair colour, and its highlights and shadows are mixed from that
 * colour, so one drawing serves any person. The front pieces must leave the eyes free, about y
 * -106 to -90.
 */
export const hair: Choices<(color: string) => Hair> = {
  spiky: (color) => ({
    front: shape(
      '-20,-86! -31,-92 -40,-108! -34,-112 -41,-128! -31,-128 -31,-146! -18,-141 -8,-158! 2,-147 18,-156! 21,-145 38,-145! ' +
        '35,-133 47,-122! 38,-118 39,-104! 32,-108 29,-119! 25,-107 19,-103! 16,-110 15,-121! 9,-108 1,-102! -1,-110 0,-119! -9,-108 ' +
        '-14,-104! -17,-98',
      color,
      { shade: 8, rim: 2.6, inside: stroke('M-22 -132Q-4 -146 16 -142', lighter(color, 0.55), 5, 0.5) },
    ),
  }),
  // The tail starts as high as -136, far under the front piece, so its upper edge stays hidden
  // while it swings. It is darker than the front to look further away.
  long: (color) => ({
    front: shape(
      '-18,-78! -33,-84 -37,-110 -28,-136 -4,-150 22,-146 40,-126 42,-104 38,-88! 34,-100 32,-114! 24,-108 20,-122! 14,-108 ' +
        '2,-106! 4,-114 4,-121! -6,-106 -16,-102! -15,-90',
      color,
      { shade: 8, inside: stroke('M-24 -128Q-4 -142 24 -136', lighter(color, 0.6), 5, 0.5) },
    ),
    tail: shape(
      '-26,-132 10,-136 26,-110! 18,-84 10,-60 4,-44! -4,-50 -10,-38! -18,-46 -28,-36! -34,-52 -42,-50! -38,-74 -40,-104',
      darker(color, 0.18),
      8,
    ),
  }),
  short: (color) => ({
    front: shape(
      '-17,-88! -29,-92 -36,-112 -28,-136 -6,-150 18,-150 36,-138 42,-120 38,-108! 30,-116 24,-122! 8,-116 -4,-122! -8,-112 ' +
        '-16,-106! -18,-98',
      color,
      { shade: 8, inside: stroke('M-22 -130Q-6 -143 16 -141', lighter(color, 0.55), 5, 0.5) },
    ),
  }),
  // The bun comes first so that the cap of hair overlaps its lower edge; the red tie is laid over
  // the seam last.
  bun: (color) => ({
    front:
      shape(oval(-16, -150, 15, 13), color) +
      shape(
        '-16,-84! -30,-92 -36,-112 -26,-136 -2,-148 22,-144 38,-126 40,-106! 30,-112 ' +
          '22,-126! 6,-110 -12,-108! -14,-96',
        color,
        { shade: 8, inside: stroke('M-22 -128Q-4 -141 20 -136', lighter(color, 0.55), 5, 0.5) },
      ) +
      fill(oval(-12, -140, 5, 3), '#ff6b6b'),
  }),
  // Only a strip at the back of the head, x -37 to -14 and nothing above -120, so the crown stays
  // bald.
  ring: (color) => ({ front: shape('-14,-86! -28,-88 -37,-104 -32,-120! -24,-118 -18,-106 -16,-96', color, 5) }),
  none: () => ({ front: '' }),
  curls: (color) => ({
    // a cloud
    front: shape(
      '-12,-78! -26,-74 -38,-84 -50,-92 -48,-108 -54,-122 -42,-134 -38,-148 -22,-150 -10,-160 6,-154 22,-158 32,-146 44,-140 ' +
        '' +
        '44,-126 50,-116! 40,-118 34,-126 24,-122 14,-128 4,-121 -6,-122 -10,-112 -18,-108! -17,-92',
      color,
      {
        shade: 9,
        rim: 3,
        inside: stroke(
          'M-38 -118Q-30 -126 -22 -118M-26 -138Q-18 -146 -8 -138M6 -142Q14 -150 24 -142M-40 -96Q-32 -102 ' +
            '' +
            '-26 -94',
          lighter(color, 0.45),
          3.6,
          0.7,
        ),
      },
    ),
    tail: shape(
      '-28,-130 6,-134 20,-100! 16,-74 4,-62 -4,-52 -18,-54 -30,-46 -42,-56 -54,-60 -56,-76 -62,-90 -52,-110',
      darker(color, 0.2),
      8,
    ),
  }),
  // Unlike other tails this one keeps the full hair colour. It begins at (-16,-152), beside the
  // red tie at (-24,-146), and both have to move together if the knot is placed elsewhere.
  ponytail: (color) => ({
    // tied high, reaches the hips
    front:
      shape(oval(-24, -146, 9, 8), '#c8324a', { shade: 3, line: 2.4 }) +
      shape(
        '-17,-92! -24,-92 -34,-108 -30,-134 -8,-150 18,-148 36,-134 42,-112! 44,-98 38,-84! 33,-102 31,-117! 27,-108 21,-102! 20,-112 ' +
          '' +
          '16,-122! 8,-110 -3,-104! 1,-114 0,-122! -10,-112 -16,-106! -15,-98',
        color,
        {
          shade: 8,
          rim: 2.6,
          inside:
            stroke('M-22 -130Q-4 -145 18 -139', lighter(color, 0.6), 5, 0.6) +
            stroke('M-26 -142Q-16 -134 -12 -122M-20 -146Q-4 -142 4 -130', darker(color, 0.25), 2.2),
        },
      ),
    tail: shape(
      '-16,-152! -38,-166 -60,-154 -70,-126 -66,-96 -74,-70 -92,-56! -66,-58! -66,-46 -74,-36! -50,-48 -40,-76 -42,-104 ' +
        '-38,-128 -18,-138!',
      color,
      {
        shade: 8,
        rim: 3,
        inside:
          stroke('M-34 -152Q-56 -136 -52 -104Q-52 -78 -64 -60', darker(color, 0.25), 2.6) +
          stroke('M-30 -158Q-52 -152 -60 -130', lighter(color, 0.5), 4, 0.6),
      },
    ),
  }),
  tufts: (color) => ({
    // short, thick, blown outwards
    front: shape(
      '-16,-80! -30,-76 -46,-78! -40,-88 -54,-98! -42,-104 -46,-124 -30,-144 -4,-154 4,-153! 6,-168 24,-178! 17,-164 20,-153! ' +
        '' +
        '40,-138 47,-116 56,-106! 46,-102 46,-90 52,-80! 40,-84 36,-96 36,-112! 30,-106 24,-103! 24,-114 20,-122! 12,-110 2,-104! 4,-114 ' +
        '2,-122! -8,-112 -16,-106! -18,-92',
      color,
      { shade: 8, rim: 3, inside: stroke('M-26 -130Q-6 -147 20 -141', lighter(color, 0.6), 5, 0.6) },
    ),
  }),
  // The highest tip is at -192, the same value at which portrait() stops enlarging its frame, so a
  // taller flame would be cut off there.
  flame: (color) => ({
    // stands on end since the last experiment
    front: shape(
      '-18,-86! -32,-94 -38,-112! -48,-122 -46,-140! -34,-136 -40,-156 -26,-176! -18,-158 -14,-172 2,-192! 4,-168 18,-176 ' +
        '32,-174! 24,-160 38,-156 50,-142! 40,-138 42,-126 40,-108! 32,-114 26,-124! 14,-116 2,-122! -6,-112 -14,-108! -17,-98',
      color,
      {
        shade: 9,
        rim: 3,
        inside: stroke(
          'M-26 -124Q-24 -146 -14 -156M-2 -130Q-4 -152 4 -168M18 -132Q18 -148 26 -158',
          lighter(color, 0.5),
          4,
          0.6,
        ),
      },
    ),
  }),
  // The near plait belongs to `front` and the far one to `tail`, so one hangs before the body and
  // the other behind it. The beads are 14 apart but 18 high, hence they overlap; their half widths
  // shrink 10, 9, 8. The ribbon is drawn last to cover the joint with the loose end.
  braids: (color) => ({
    // two thick plaits
    front:
      shape(
        '-18,-88! -30,-92 -37,-112 -28,-136 -4,-150 22,-147 38,-130 43,-108 39,-92! 34,-106 30,-118! 18,-114 6,-126! -4,-112 ' +
          '-16,-106! -16,-96',
        color,
        {
          shade: 8,
          inside:
            stroke('M-24 -128Q-6 -142 20 -138', lighter(color, 0.55), 5, 0.5) +
            stroke('M4 -148L6 -126', darker(color, 0.3), 2.2),
        },
      ) +
      [0, 1, 2].map((i) => shape(oval(-29 - i * 3, -84 + i * 14, 10 - i, 9), color, { shade: 4, line: 2.4 })).join('') +
      shape('-40,-48! -30,-48! -27,-32 -36,-26! -46,-33', color, 3) +
      shape('-42,-52 -29,-52 -29,-45 -42,-45', '#ff6b8a', { shade: 2, line: 2 }),
    tail: [0, 1, 2]
      .map((i) => shape(oval(36 + i, -80 + i * 13, 8 - i, 8), darker(color, 0.2), { shade: 3, line: 2.4 }))
      .join(''),
  }),
  // The rolls step down by 17 and are 19 high, so each overlaps the one above by 2. The arc in a
  // roll runs from -36 to -24 for the first one, exactly twice its radius of 6, which makes it a
  // half ellipse.
  wig: (color) => ({
    // powdered, three rolls a side
    front:
      shape(
        '-14,-84! -28,-88 -38,-108 -32,-136 -14,-158 8,-164 30,-154 42,-132 42,-112! 34,-120 22,-130 6,-130 -6,-122 -14,-108! ' +
          '-13,-96',
        color,
        {
          shade: 8,
          rim: 3,
          inside: stroke('M-20 -134Q-4 -154 22 -146M-16 -122Q0 -144 30 -134', darker(color, 0.2), 2.4),
        },
      ) +
      [0, 1, 2]
        .map((i) =>
          shape(oval(-29 + i * 2, -108 + i * 17, 14, 9.5), color, {
            shade: 4,
            line: 2.4,
            inside: stroke(
              `M${-36 + i * 2} ${-107 + i * 17}A6 4 0 0 1 ${-24 + i * 2} ${-107 + i * 17}`,
              darker(color, 0.3),
              2.2,
            ),
          }),
        )
        .join(''),
    tail:
      shape('-34,-76! -20,-78! -14,-56 -20,-38! -36,-36! -42,-54', darker(color, 0.12), 5) +
      shape('-44,-74! -30,-68! -12,-76! -14,-60! -30,-66! -44,-58!', '#6a3fb5', 3),
  }),
  // The pens are drawn first and the knot over their middle, which makes them seem to pass through
  // it. Their position depends on that of the knot.
  knot: (color) => ({
    // a bun as big as a teapot, pens stuck through it
    front:
      stroke('M-46 -172L8 -146', INK, 7) +
      stroke('M-46 -172L8 -146', '#ffc93f', 3) +
      shape('4,-150! -6,-178 4,-192 14,-196! 16,-180 12,-164', '#ffffff', 3) +
      shape('-12,-174 4,-169 9,-156 4,-143 -12,-139 -28,-143 -33,-156 -28,-169', color, {
        shade: 5,
        rim: 3,
        inside: stroke('M-26 -156Q-14 -168 0 -158Q-10 -148 -18 -154', darker(color, 0.25), 2.4),
      }) +
      shape(
        '-16,-84! -30,-92 -36,-112 -26,-136 -2,-147 22,-143 38,-126 41,-104! 34,-112 28,-124! 14,-126 0,-118 -12,-106! -14,-96',
        color,
        { shade: 8, inside: stroke('M-22 -126Q-4 -140 20 -135', lighter(color, 0.55), 5, 0.5) },
      ),
  }),
};

/**
 * Drawn over head and eyes but under the hair, so the upper ends may run up to the hairline.
 */
export const beards: Choices<(color: string) => string> = {
  // It covers the mouth that head() has drawn, so it brings an opening of its own and the person's
  // choice of mouth does not show.
  full: (color) =>
    shape('-14,-92! -2,-86 8,-90 19,-93 30,-90 38,-94! 38,-78 28,-62 18,-54! 6,-60 -8,-70', color, {
      shade: 7,
      inside: fill(oval(19, -82, 6, 3.5), '#7c2c3a'),
    }),
  // Has its own mouth too, with a row of teeth. The gold band goes on last, over the narrow place
  // at -62 where the plait begins.
  plaited: (color) =>
    shape(
      '-16,-96! -4,-87 8,-91 19,-94 30,-91 40,-97! 42,-80 35,-66 28,-62! 29,-54 21,-43! 14,-54 12,-62! 4,-64 ' +
        '-3,-56! -12,-60 -15,-72',
      color,
      {
        shade: 7,
        inside:
          fill(oval(20, -82, 7, 4.4), '#7c2c3a') +
          fill('M14 -85H26L25 -82H15Z', '#ffffff') +
          stroke('M-8 -82Q-6 -72 0 -66M34 -82Q34 -74 28 -66', darker(color, 0.3), 2.2),
      },
    ) + shape('11,-65 29,-65 29,-58 12,-58', '#ffd45e', { shade: 2, line: 2 }),
  // Cloth over the mouth, with a single fold and no opening.
  mask: (color) =>
    shape('-24,-90! -8,-91 6,-90 20,-93 37,-92! 34,-84 22,-74 2,-73 -16,-80', color, {
      shade: 5,
      inside: stroke('M-10 -84Q8 -78 30 -84', darker(color, 0.35), 2.2),
    }),
  // Begins at -79, just below the smile, which therefore stays visible.
  goatee: (color) => shape('14,-79! 26,-79! 24,-66 18,-58! 14,-68', color, 3),
  curled: (color) =>
    shape(
      '20,-89 30,-93 42,-90 46,-100! 52,-90 44,-82 30,-82 19,-86 8,-82 -6,-82 -14,-90 -9,-100! -3,-91 8,-93',
      color,
      { shade: 3, line: 2.4 },
    ),
  moustache: (color) => shape('19,-88 28,-91 42,-84! 32,-79 19,-83 4,-79 -5,-84! 8,-91', color, 4),
};

/** A goblin's head: long ears, long nose, one bad tooth. */
export function goblinHead(skin: string) {
  // The near ear shows its pink inside; the far one below is plain and darker.
  const near = shape('-14,-112! -44,-126 -70,-122! -56,-102 -36,-92 -16,-92!', skin, {
    shade: 6,
    inside: fill('-20,-108 -42,-116 -60,-118! -48,-104 -24,-98', '#e0708a', 0.75),
  });
  const far = shape('26,-114! 48,-130 66,-130! 60,-112 44,-98 30,-98!', darker(skin, 0.2), 5);
  // Takes the place of the skull in head(), with nearly the same size and position, so that hair,
  // hats and specs fit a goblin as well.
  const skull = curve('6,-138 30,-130 40,-108 36,-88 20,-77 2,-76 -16,-84 -26,-104 -18,-128');
  // An open mouth with two teeth hanging from its upper edge. It is fixed: neither `mouth` nor
  // `paint` of the person reaches this head.
  const jaw =
    shape('4,-86! 18,-83 34,-89! 32,-80 18,-76 8,-79', '#7c2338', { line: 1.8, shade: 0, rim: 0 }) +
    fill('M9 -85L14 -84L11 -78ZM27 -86L32 -88L30 -80Z', '#fff7e0');
  // Skin mixed with a quarter of pink, so the nose stands out on any skin colour.
  const nose = shape('18,-102 28,-104 44,-98 46,-91 34,-89 20,-92', mix(skin, '#e0708a', 0.25), {
    shade: 5,
    line: 2.2,
  });
  // The ears go first because their roots, at -14 and 26, lie inside the skull, which hides them.
  return far + near + shape(skull, skin, 8) + jaw + nose;
}
/**
 * Nothing here depends on the person, so the pictures are made once and shared by all goblins. The
 * keys must be the same as those of eyes(), because addBody() and the clips treat both alike.
 */
export const goblinEyes = (() => {
  // The yellow is 1.8 narrower than the ink on each side, for example 5.7 in 7.5. The pupil sits
  // 1.5 to the right of the middle, which gives the gaze its direction.
  const look = (x: number, w: number) =>
    fill(oval(x, -107, w, 8), INK) +
    fill(oval(x, -106, w - 1.8, 6.2), '#ffe14d') +
    fill(oval(x + 1.5, -105, 2.2, 4), INK) +
    fill(oval(x - 1, -109, 1.6), '#ffffff');
  const brow = stroke('M-2 -121L15 -113M24 -113L38 -120', INK, 4);
  return {
    eyes: look(8, 7.5) + look(29, 6.5) + brow,
    eyes_shut: stroke('M1 -106Q8 -102 15 -106M23 -106Q29 -102 35 -106', INK, 3) + brow,
    eyes_hurt: stroke('M3 -111L13 -106L3 -101M34 -111L25 -106L34 -101', INK, 3),
  };
})();
