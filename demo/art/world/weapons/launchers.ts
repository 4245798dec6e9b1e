// What shoots and what casts. `tip` is the muzzle, the nock of the arrow or the place from which the magic leaves.

import type { Moves } from '../brush/clip';
import type { Choices } from '../brush/look';
import { cord, darker, disc, fill, halo, INK, oval, shape, stroke, turn } from '../brush/paint';
import type { PartOptions } from '../brush/rig';
import type { BonePlace, Weapon, WeaponPart } from './blades';
import { GOLD, STEEL } from './blades';

/**
 * A five-pointed star around x,y as a list of points, not as finished art, so the caller chooses
 * between `shape` with an outline and a bare `fill`. It serves as the wand's head, the cannon's
 * spark and the orb's stars.
 */
const star = (x: number, y: number, r: number) => {
  // Five tips and five notches take turns, so ten points stand a tenth of a circle apart.
  const points = Array.from({ length: 10 }, (_, i) => {
    // Even points are tips at the full radius, odd ones are notches at 0.48 of it; a smaller
    // factor gives thinner rays. The quarter turn taken off the angle puts the first tip straight
    // up, since y grows downwards.
    const reach = i % 2 ? r * 0.48 : r,
      angle = (i * Math.PI) / 5 - Math.PI / 2;
    // One decimal is enough at this size and keeps the text short. For the wand's star(52, -4, 17)
    // the first tip becomes '52.0,-21.0', and the first notch, at a reach of 8.16, becomes
    // '56.8,-10.6'.
    return `${(x + reach * Math.cos(angle)).toFixed(1)},${(y + reach * Math.sin(angle)).toFixed(1)}`;
  });
  // The mark in front stands once for the whole list, as in the prism's facets, where other
  // outlines put it behind single points.
  return `! ${points.join(' ')}`;
};
/**
 * Moves a piece of the tome by 16,24 without turning it. The book is drawn around a spine at x =
 * 24, and this brings the spine to 40, where the bones `float` and `page` stand. The page turns by
 * scaling from 1 to -1 about its bone, so a piece left unmoved would leap sideways instead of
 * folding over at the spine.
 */
const lower = (art: string) => turn(art, 16, 24, 0);
/**
 * The flash of a magic shot: a glow, a tinted four-pointed star over it and a white core on top.
 * It is drawn around (0,0) and not at a muzzle, so the same drawing fits a weapon with any `tip`.
 */
const spark = (tint: string) =>
  halo(4, 0, 30) + fill('4,-26! 8,-6 30,0! 8,6 4,26! 0,6 -22,0! 0,-6', tint) + fill(oval(4, 0, 7), '#ffffff');
/**
 * The flash of gunpowder, ragged and pointing forward from (0,0) to x = 40. It takes no tint, so
 * one finished string serves the crossbow, the cannon and the pistol.
 */
const bang = halo(14, 0, 30, 'fire') + fill('0,0! 14,-13! 17,-5! 40,-2! 19,3! 25,14! 12,7!', '#fff0a0');

/** Points of the firebird's upper wing (side -1) or lower wing (1), narrowed and set in front of the grip. */
const feather = (side: number, text: string) =>
  text
    .replace(
      /(-?[\d.]+),(-?[\d.]+)/g,
      (_, x: string, y: string) => `${(Number(x) * 0.68 + 38).toFixed(1)},${(Number(y) * -side * 0.9).toFixed(1)}`,
    )
    .replace(/^M.*/, (d: string) => d.replaceAll(',', ' '));
/**
 * Both wings come from one drawing of the upper one: a dark orange layer with long feathers, then
 * a shorter gold one over it. `feather` flips y for side 1, so '4,-4' becomes '40.7,-3.6' above
 * and '40.7,3.6' below. The veins are written with commas between their numbers only so that
 * `feather` can find the pairs and move them along with the outline; it then puts spaces back for
 * the path.
 */
const wing = (side: number) =>
  shape(
    feather(
      side,
      '4,-4! 20,-26 40,-40! 26,-46 38,-60! 20,-60 22,-80! 4,-68 -8,-82! -14,-64 -30,-72! -22,-54 -10,-40 -6,-4!',
    ),
    '#ff7a2a',
    {
      shade: 5,
      rim: 3,
      inside: stroke(feather(side, 'M10,-24L28,-40M4,-34L24,-56M-4,-42L10,-70M-10,-50L-10,-72'), '#c8324a', 2.4),
    },
  ) +
  shape(feather(side, '4,0! 14,-24 20,-40! 6,-44 4,-58! -12,-52 -28,-64! -20,-46 -8,-30 -6,0!'), GOLD, {
    shade: 4,
    rim: 3,
    inside: stroke(feather(side, 'M6,-20L10,-34M0,-26L-2,-46M-6,-30L-14,-48'), '#e08a2a', 2.2),
  });

/** A string that can be drawn: its middle follows the bone "nock". Bones lie so that only the middle gives way. */
const drawn = (x: number, half: number): BonePlace[] => [
  ['string1', 'swing', x, -half * 1.5],
  ['nock', 'swing', x, -half / 2],
  ['string2', 'swing', x, half / 2],
];
/**
 * Goes with `drawn` and needs the same `x` and `half`: the bow calls drawn(8, 50) and string(8,
 * 50). The three bones must be in the weapon's list under exactly these names. The dark line of
 * 4.4 below the coloured one of 1.8 leaves an outline of 1.3 on either side. `extra` is spread
 * last, so it may add a colour, as the firebird does, and would also win over `tip`.
 */
const string = (x: number, half: number, color: string, extra: PartOptions = {}): WeaponPart => [
  'string',
  ['string1', 'nock', 'string2'],
  stroke(`M${x} ${-half}L${x} ${half}`, INK, 4.4) + stroke(`M${x} ${-half}L${x} ${half}`, color, 1.8),
  { tip: [x, half], ...extra },
];
/**
 * Turns each row of timings into the tracks of a shot. With 24 and the row [5, 7, 8, 18] the nock
 * gets 'x 0:0 5:-24 7:-24 8:6 10:0 18:0': drawn back, held, snapped 6 past its rest and still
 * again at 10. The arrow fades in by 2, stays until 7 and is gone at 8, when the string is loose.
 * The bow stays up until 3 after the release. The weapon needs a bone `nock` and a part `arrow`,
 * and `hold` has to be later than 2.
 */
const pull = (far: number, shots: typeof SHOTS): Choices<Moves> =>
  Object.fromEntries(
    Object.entries(shots).map(([clip, [draw, hold, free, end]]) => [
      clip,
      {
        swing: rise(draw, free + 3, end),
        nock: `x 0:0 ${draw}:${-far} ${hold}:${-far} ${free}:6 ${free + 2}:0 ${end}:0`,
        '@arrow': `o 0:0 2:1 ${hold}:1 ${free}:0 ${end}:0`,
      },
    ]),
  );
// At rest a bow hangs low; it comes up for the shot.
const rise = (draw: number, free: number, end: number): string => `r 0:52 ${draw}:0 ${free}:0 ${end}:52`;
/**
 * What the bow does when it does not shoot. The 52 is the angle at which it hangs and is the same
 * number that `rise` starts from and returns to; change it in both, or the bow jumps between
 * resting and shooting.
 */
const REST = {
  idle: { swing: 'r ~1.6+52' },
  // Raised for a cheer it stands beside the head, and hides no face.
  idle2: { swing: 'r 0:52 9:-52 49:-52 60:52' },
  walk: { swing: 'r ~3*2+56' },
  die: { swing: 'r 0:52 20:40' },
};
/**
 * Times within each clip, strictly rising, shared by the bow and the firebird. The firebird asks
 * most of them: it sets keys at `draw - 1` and `free + 5`, so `draw` must be above 1 and `end`
 * later than `free + 5`. Its keys also decide which of the firebird's clips count as shots. The
 * crossbow looses at the same 8, 7 and 13 but writes them itself, so it does not follow a change
 * here.
 */
const SHOTS: Choices<readonly [draw: number, hold: number, free: number, end: number]> = {
  attack1: [5, 7, 8, 18],
  attack2: [4, 6, 7, 16],
  attack3: [9, 12, 13, 28],
};

/**
 * Built as the module loads, and it calls `pull`, which calls `rise` and reads SHOTS, so it has to
 * stay below all of them. Motion is made in three ways. Bow and firebird take theirs from `pull`,
 * the bow adding REST for the other clips. The crossbow does not bend its string but swaps the
 * picture for `string_loose` at the shot and back when it is cocked again. The others write their
 * tracks out by hand. An arrow begins with the colour 'ffffff00', unseen until its track raises
 * the opacity.
 */
export const launchers: Choices<Weapon> = {
  bow: {
    // a hunter's: one good branch, its knot carved into a grip that keeps the limbs out of one's face
    tip: [46, 0],
    bones: drawn(8, 50),
    flash: spark('#fff0c0'),
    behind: [
      string(8, 50, '#fff4dc'),
      [
        'arrow',
        'nock',
        stroke('M2 0L50 0', INK, 6) +
          stroke('M2 0L50 0', '#e0b070', 2.4) +
          shape('48,-6! 64,0! 48,6!', STEEL, 2) +
          fill('M4 0L14 -6L22 -6L16 0L22 6L14 6Z', '#e8433f'),
        { color: 'ffffff00' },
      ],
    ],
    art:
      shape('-12,-5 4,-6 22,-13! 28,0 22,13! 4,6 -12,5', '#5fa04a', {
        shade: 3,
        rim: 2.4,
        inside: stroke('M-4 -8L0 8M4 -8L8 8M12 -10L16 10', darker('#5fa04a', 0.4), 2),
      }) +
      shape('6,-57! 22,-44 36,-22 32,0 36,22 22,44 6,57! 10,38 22,19 20,0 22,-19 10,-38', '#a8683c', {
        shade: 3,
        rim: 2.4,
        inside: stroke('M27 -14Q25 0 27 14', '#6a3c22', 2.2),
      }) +
      shape('33,-27! 46,-34 59,-28! 48,-21', '#f6f0e0', { shade: 2, line: 2.2 }) +
      stroke('M36 -27L51 -28', '#c9a27c', 1.8),
    moves: { ...REST, ...pull(24, SHOTS) },
  },
  crossbow: {
    // the town watch's, cocked and polished
    tip: [64, -6],
    hangs: 24,
    flash: bang,
    behind: [
      [
        'string',
        'swing',
        stroke('M36 -42L8 -8L36 36', INK, 4.4) + stroke('M36 -42L8 -8L36 36', '#fff4dc', 1.8),
        {
          swap: {
            string_loose: stroke('M36 -42L34 -3L36 36', INK, 4.4) + stroke('M36 -42L34 -3L36 36', '#fff4dc', 1.8),
          },
        },
      ],
    ],
    art:
      shape('30,-46! 48,-30 56,-3 48,24 30,40! 40,20 45,-3 40,-26', '#5f8fd8', { shade: 4, rim: 3 }) +
      shape(oval(32, -44, 4.5), GOLD, 2) +
      shape(oval(32, 38, 4.5), GOLD, 2) +
      shape('-34,14! -30,-2 -12,-7 20,-8 60,-8! 60,3! 14,4 -6,5 -18,16!', '#a8683c', {
        shade: 4,
        rim: 2.4,
        inside: stroke('M-24 4Q-10 -1 14 -2', '#6a3c22', 2.2),
      }) +
      shape('34,-11! 58,-11! 58,6! 34,6!', GOLD, 4) +
      shape(oval(46, -2.5, 4.5), '#e8433f', { line: 2, shade: 2 }) +
      stroke('M-2 6Q0 13 8 7', INK, 2.8),
    front: [
      [
        'bolt',
        'swing',
        stroke('M12 -10L62 -10', INK, 6.4) +
          stroke('M12 -10L62 -10', '#ffe9c0', 2.6) +
          shape('58,-17! 76,-10! 58,-3!', STEEL, 3) +
          shape('8,-10! 14,-17 24,-17! 20,-10', '#e8433f', { line: 2, shade: 2 }),
      ],
    ],
    moves: Object.fromEntries(
      [
        ['attack1', 8, 15],
        ['attack2', 7, 13],
        ['attack3', 13, 23],
      ].map(([clip, free, again]) => [
        clip,
        { '@string': `a 0:string ${free}:string_loose ${again}:string`, '@bolt': `a 0:bolt ${free}: ${again}:bolt` },
      ]),
    ),
  },
  cannon: {
    // a ship's gun that somebody put a handle on
    tip: [66, -6],
    flash: bang,
    art:
      shape('-10,4! 6,2! 8,22 -2,24', '#8a5230', 3) +
      shape('-26,-6 -20,-20 -4,-24 46,-20! 46,8! -4,12 -20,8', '#5f6a88', {
        shade: 7,
        rim: 3,
        inside: stroke('M-2 -28L-2 16M24 -28L24 16', GOLD, 5),
      }) +
      shape('44,-26! 62,-28! 66,-6 62,16! 44,14!', GOLD, { shade: 5, rim: 3 }) +
      shape(oval(63, -6, 5.5, 15), INK, { line: 2.2, shade: 0, rim: 0 }) +
      shape(oval(-29, -6, 6), GOLD, 3) +
      stroke('M-12 -22Q-14 -34 -22 -34', INK, 5) +
      stroke('M-12 -22Q-14 -34 -22 -34', '#ffe9c0', 2) +
      shape(star(-24, -34, 7), '#ff9a3a', { line: 2, shade: 0, rim: 0 }),
  },
  machine: {
    // wound up by the crank; nobody knows all that comes out
    tip: [56, -4],
    flash: spark('#ffe9a0'),
    bones: [['wheel', 'swing', 14, -6]],
    art:
      shape('34,-14! 54,-17! 56,-4 54,9! 34,6!', GOLD, 4) +
      shape(oval(54, -4, 4, 10), INK, { line: 2, shade: 0, rim: 0 }) +
      shape('-14,-30! 36,-30! 40,-6 36,20! -14,20! -18,-6', '#a8683c', {
        shade: 6,
        rim: 3,
        inside: stroke('M-20 -24L44 -24M-20 13L44 13', GOLD, 4),
      }) +
      cord('M-16 -4L-28 -4L-28 -16', '#9aa4bd', 3) +
      shape(oval(-28, -19, 5), '#e8433f', 2),
    front: [
      [
        'wheel',
        'wheel',
        [0, 45, 90, 135].map((angle) => turn(shape('-5,-20! 5,-20! 5,20! -5,20!', GOLD, 3), 14, -6, angle)).join('') +
          shape(oval(14, -6, 14), GOLD, 4) +
          shape(oval(14, -6, 5), '#5fe0ff', { line: 2, shade: 2 }),
      ],
    ],
    moves: {
      attack1: { wheel: 'r 0:0 18:-90' },
      attack2: { wheel: 'r 0:0 16:-90' },
      attack3: { wheel: 'r 0:0 28:-180' },
    },
  },
  pistol: {
    // fires whatever glows in its glass
    tip: [54, -11],
    flash: bang,
    behind: [['shine', 'swing', halo(14, -11, 24), { blend: 'additive', color: '5fe0ff80' }]],
    art:
      shape('-20,18! -17,0 -8,-9 6,-9! 8,1! -2,6 -7,20!', '#8a4a34', {
        shade: 4,
        rim: 2,
        inside: stroke('M-15 12L-8 14M-13 6L-5 8', '#4a2430', 2.2),
      }) +
      shape('26,-19! 48,-18 56,-21! 58,-11 56,-1! 48,-4 26,-3!', GOLD, {
        shade: 4,
        rim: 3,
        inside: stroke('M38 -24L38 2', '#fff0b0', 3.6),
      }) +
      shape(oval(56, -11, 3.6, 8), INK, { line: 2, shade: 0, rim: 0 }) +
      shape('2,-21 26,-21 28,-11 26,-1 2,-1 0,-11', '#4fd0ff', {
        shade: 4,
        rim: 3,
        inside:
          fill(oval(10, -7, 2.6), '#d8f8ff') + fill(oval(18, -12, 2), '#d8f8ff') + fill(oval(14, -4, 1.6), '#d8f8ff'),
      }) +
      stroke('M7 -16Q12 -18 19 -17', '#ffffff', 2.6) +
      shape('-2,-22! 5,-22! 5,0! -2,0!', GOLD, 2) +
      shape('23,-22! 30,-22! 30,0! 23,0!', GOLD, 2) +
      shape('-8,-20! -2,-27 4,-24! 0,-15 -4,-10!', STEEL, 2) +
      stroke('M3 3Q6 11 13 2', INK, 2.8),
    moves: { idle: { '@shine': 'o ~0.25+0.5' }, attack2: { '@shine': 'o 0:0.5 5:1 8:0.1 16:0.5' } },
  },
  wand: {
    // a twig that has picked a star
    tip: [52, -4],
    flash: spark('#fff2a0'),
    bones: [['ribbon', 'swing', 36, 3]],
    behind: [['ribbon', 'ribbon', shape('33,2! 40,2! 42,14 36,24 40,36! 30,32 28,20 34,12', '#ff7fb0', 3)]],
    art:
      shape('-24,4 -16,-3 0,-4 18,-2 42,-8! 44,-1! 18,5 0,4 -14,6', '#a8683c', 2.5) +
      shape('14,-3! 16,-14 28,-16! 26,-6 18,-2', '#7ed04a', 3) +
      shape(star(52, -4, 17), '#ffe14d', { shade: 4, rim: 3 }) +
      fill(oval(47, -5, 1.8, 3), INK) +
      fill(oval(56, -5, 1.8, 3), INK) +
      stroke('M49 1Q52 4 55 1', INK, 2),
    moves: {
      idle: { ribbon: 'r ~9@6+-14' },
      walk: { ribbon: 'r ~14@3*2+-20' },
      attack1: { ribbon: 'r 0:-14 6:50 11:-60 18:-14' },
      attack2: { ribbon: 'r 0:-14 5:30 9:-60 16:-14' },
    },
  },
  tome: {
    // hovers over the palm and turns its own pages
    tip: [40, -12],
    hangs: 18,
    flash: spark('#c8f6ff'),
    bones: [
      ['float', 'swing', 40, 0],
      ['page', 'float', 40, 6],
    ],
    behind: [['shine', 'float', halo(40, -8, 40), { blend: 'additive', color: '5fe0ff70' }]],
    art: '',
    front: [
      [
        'cover',
        'float',
        lower(
          shape('24,-10! -10,-20 -14,-22! -8,-46! 24,-34! 58,-46! 64,-22! 58,-20', '#3f57c8', { shade: 4, rim: 2.6 }) +
            fill('M-14 -22L-2 -18L-6 -25ZM64 -22L52 -18L56 -25ZM-8 -46L4 -42L-6 -37ZM58 -46L46 -42L56 -37Z', GOLD) +
            shape('24,-14! 8,-22 -8,-25! -3,-47! 12,-44 24,-36! 36,-44 52,-47! 58,-25! 42,-22', '#fff4dc', {
              shade: 3,
              line: 2.2,
              inside:
                stroke('M24 -38L24 -12', darker('#fff4dc', 0.4), 3) +
                stroke('M4 -40L16 -36M3 -34L16 -30M1 -28L12 -25', '#a09ac0', 2),
            }) +
            stroke('M42 -41L49 -33L40 -27L34 -34Z', '#3fb8ff', 2.6),
        ),
      ],
      [
        'page',
        'page',
        lower(
          shape('24,-16! 25,-36! 36,-50 48,-52! 48,-32 38,-26', '#ffffff', {
            shade: 2,
            line: 2.2,
            inside: stroke('M31 -38L43 -45M31 -32L43 -39', '#b8b0d0', 1.8),
          }),
        ),
      ],
      [
        'rune',
        'float',
        lower(
          stroke('M24 -76L33 -66L24 -56L15 -66ZM24 -66L24 -50', '#5fe0ff', 6, 0.35) +
            stroke('M24 -76L33 -66L24 -56L15 -66ZM24 -66L24 -50', '#e8fcff', 2.6),
        ),
      ],
    ],
    moves: {
      idle: {
        float: 'y ~3 | r ~2@6',
        page: 'sx 0:1 14:1 22:-1 44:-1 48:1',
        '@rune': 'o ~0.3*2+0.7',
        '@shine': 'o ~0.2*2+0.5',
      },
      walk: { float: 'y ~3*2 | r ~3@2*2' },
      attack1: { page: 'sx 0:1 4:-1 8:1 12:-1 18:1', float: 'y 0:0 8:12 18:0' },
      attack2: { page: 'sx 0:1 4:-1 8:1 12:-1 16:1', float: 'x 0:0 4:-6 7:12 16:0' },
      attack3: { page: 'sx 0:1 4:-1 8:1 12:-1 16:1 20:-1 28:1', float: 'y 0:0 9:16 13:-6 28:0' },
    },
  },
  orb: {
    // a small sky of one's own, with weather and two moons
    tip: [42, -8],
    hangs: 24,
    flash: spark('#ffe0a0'),
    bones: [
      ['float', 'swing', 40, -6],
      ['ring', 'float', 40, -6],
      ['star1', 'float', 12, 26],
      ['star2', 'float', 64, 24],
      ['star3', 'float', 70, -34],
    ],
    behind: [
      ['shine', 'float', halo(40, -6, 56), { blend: 'additive', color: '8a9cffa0' }],
      [
        'ring_far',
        'ring',
        stroke('M0 -6A40 12 0 0 1 80 -6', INK, 9) + stroke('M0 -6A40 12 0 0 1 80 -6', darker(GOLD, 0.25), 4.2),
      ],
    ],
    art: '',
    front: [
      [
        'globe',
        'float',
        shape(disc(40, -6, 26), '#3d3fb0', {
          shade: 7,
          rim: 4,
          inside:
            fill('8,8 30,-6 46,6 70,-10 70,28 8,28', '#7a4fe0', 0.85) +
            fill('8,12 34,8 50,14 70,4 70,28 8,28', '#ff8ad0', 0.85) +
            fill(star(31, -15, 7), '#fff4b0') +
            fill(oval(50, -20, 2), '#ffffff') +
            fill(oval(53, -4, 1.6), '#ffffff') +
            fill(oval(25, -1, 1.6), '#ffffff'),
        }) + stroke('M23 -20Q29 -29 40 -29', '#ffffff', 3.6, 0.9),
      ],
      [
        'ring_near',
        'ring',
        stroke('M0 -6A40 12 0 0 0 80 -6', INK, 9) +
          stroke('M0 -6A40 12 0 0 0 80 -6', GOLD, 4.2) +
          shape(oval(13, 3, 6.4), '#ff9a5a', { line: 2.2, shade: 2 }) +
          shape(oval(68, 2, 4.6), '#8af0e0', { line: 2.2, shade: 1 }),
      ],
      ...[
        [12, 26, 6],
        [64, 24, 8],
        [70, -34, 6],
      ].map(
        ([x, y, r], i): WeaponPart => [
          `star${i + 1}`,
          `star${i + 1}`,
          shape(star(x, y, r), '#ffe27a', { line: 2, shade: 0, rim: 1.6 }),
        ],
      ),
    ],
    moves: {
      idle: {
        float: 'y ~3.5',
        ring: 'r ~9@8+14 | sy ~0.25@4+1',
        star1: 'r ~20 | y ~3@10',
        star2: 'r ~20@20 | y ~3@26',
        star3: 'r ~20@34 | y ~3@40',
        '@shine': 'o ~0.25*2+0.6',
      },
      walk: {
        float: 'y ~3*2 | x ~2@3*2+-2',
        ring: 'r ~12@2*2+14',
        star1: 'x ~2*2+-4',
        star2: 'x ~2@4*2+-4',
        star3: 'x ~2@8*2+-4',
      },
      attack1: { float: 'y 0:0 5:8 8:-2 18:0 | x 0:0 8:16 18:0', ring: 'r 0:14 8:200 18:374' },
      attack2: {
        float: 'x 0:0 4:-8 7:20 16:0',
        ring: 'r 0:14 7:-40 16:14 | sx 0:1 4:0.7 7:1.4 16:1',
        star1: 'x 0:0 7:18 16:0',
        star2: 'x 0:0 8:18 16:0',
        star3: 'x 0:0 7:22 16:0',
      },
      attack3: { float: 'y 0:0 9:16 13:-4 28:0', ring: 'r 0:14 9:200 28:374 | sx 0:1 9:1.3 28:1' },
      die: { ring: 'r 0:14 20:14' },
    },
  },
  firebird: {
    // sits on the fist like a falcon; its wings are the bow and the arrow is its cry
    tip: [60, 0],
    bones: [...drawn(16, 62), ['wing_up', 'swing', 36, -8], ['wing_down', 'swing', 36, 8]],
    flash: spark('#ffe08a'),
    behind: [
      ['shine', 'swing', halo(30, 0, 56, 'fire', 40), { blend: 'additive', color: 'ffffff70' }],
      string(16, 62, '#ffe27a', { color: 'ffffff00' }),
      [
        'arrow',
        'nock',
        halo(50, 0, 40, 'fire', 14) +
          shape('12,0! 22,-5 54,-4 84,0! 54,4 22,5', '#ffe27a', { shade: 0, line: 2.2 }) +
          fill('M6 -8L26 -3L26 3L6 8L14 0Z', '#ff7a2a'),
        { color: 'ffffff00' },
      ],
      ['wing_down', 'wing_down', wing(1)],
      ['wing_up', 'wing_up', wing(-1)],
    ],
    art:
      shape('24,-6! 2,-6 -14,-8 -34,-16! -28,-7 -42,-3! -30,2 -38,12! -20,7 2,6 24,6!', '#ff5a3a', {
        shade: 3,
        inside: stroke('M-32 -12L-10 -2M-30 9L-10 2', '#b8263a', 2.2),
      }) +
      shape('20,-12! 36,-16 48,-13 55,-4 70,2! 55,7 42,14 20,12!', '#ffe27a', { shade: 4, rim: 3 }) +
      shape('53,-5! 60,-4 73,2! 57,6!', '#ff7a2a', 2) +
      fill(oval(45, -4, 3, 4), INK) +
      fill(oval(44, -5.4, 1.2), '#ffffff') +
      shape('32,-13! 28,-27 18,-32! 20,-20 22,-12!', '#ff4a5a', 3),
    moves: Object.fromEntries(
      Object.entries<Moves>({ ...pull(22, SHOTS), idle: { '@shine': 'o ~0.2*2+0.5' }, walk: {}, die: {} }).map(
        ([clip, moves]): [string, Moves] => {
          // Clips that are no shots keep the wings folded, swaying around 86 and -84. This is why
          // `walk` and `die` stand in the list above with nothing in them: without an entry they
          // would get no track here, and the wings would stand spread as they are drawn.
          if (!SHOTS[clip]) return [clip, { ...moves, swing: 'r ~1.6', wing_up: 'r ~4*2+86', wing_down: 'r ~4*2+-84' }];
          // `hold` is skipped, because the wings only need to know when to be open and when to
          // close.
          const [draw, , free, end] = SHOTS[clip];
          // A wing opens while the string is drawn, stays open until 4 after the release and folds
          // by the end. In the first attack the upper one gets 'r 0:86 5:0 12:0 18:86'. The folded
          // angles are those of the resting clips, so nothing jumps in between.
          const spread = (folded: number): string => `r 0:${folded} ${draw}:0 ${free + 4}:0 ${end}:${folded}`;
          return [
            clip,
            {
              ...moves,
              swing: 'r 0:0',
              wing_up: spread(86),
              wing_down: spread(-84),
              '@string': `o 0:0 ${draw - 1}:0 ${draw}:1 ${free + 3}:1 ${free + 5}:0 ${end}:0`,
            },
          ];
        },
      ),
    ),
  },
};
