// What cuts, crushes and stabs. Each lies along +x with its grip at (0,0); the edge looks down, because blows fall.
// `grade` is the quality from which a weapon of this make is found: the higher, the more of it shines and moves.
import type { Moves } from '../brush/clip';
import type { Choices, Place } from '../brush/look';
import { cord, darker, fill, halo, INK, oval, shape, stroke, turn } from '../brush/paint';
import type { PartOptions } from '../brush/rig';

/**
 * Paints shared by many drawings, GOLD and STEEL also by the launchers, so a new value recolours
 * weapons in both tables. Some drawings repeat a value as plain text and would not follow: the
 * shield's inner half has '#dfe8f6' of its own, and so have the cannon's handle '#8a5230' and the
 * machine's crank '#9aa4bd'. They are written with a leading # for `shape`, `fill`, `stroke` and
 * `darker`; the `color` of a part's options has no # and two digits more for opacity, so these
 * constants do not fit there.
 */
export const STEEL = '#dfe8f6',
  IRON = '#9aa4bd',
  GOLD = '#ffc93f',
  WOOD = '#8a5230',
  NIGHT = '#4a3a7c';

/** The bright sickle that a blow leaves behind, for a blade of this length. */
export const trail = (length: number) =>
  '86,6! 80,-32 56,-62 22,-76! 50,-52 62,-26 60,2!'.replace(/-?\d+/g, (n) =>
    String(Math.round((Number(n) * length) / 86)),
  );
/**
 * The cord around a grip, as slanted strokes set side by side along x and centred on y = 0, so it
 * suits a handle that lies on the axis. `r` is half the height of a stroke and should match half
 * the thickness of the handle below it: the daggers pass 3.4 for a slimmer grip. Add it after the
 * handle in the art, or the handle covers it.
 */
const wraps = (from: number, to: number, color: string, r = 4.5, step = 7) => {
  let d = '';
  // `to` limits where a stroke begins, and each one leans 3 further, so the cord may end up to 3
  // beyond it. The axe's wraps(-14, 10) begins strokes at -14, -7, 0 and 7, the last ending at 10;
  // the club's wraps(-20, 8) still begins one at 8 and reaches 11. `step` has to be above zero or
  // the loop does not end. With `from` beyond `to` the path stays empty.
  for (let x = from; x <= to; x += step) d += `M${x} ${-r}L${x + 3} ${r}`;
  // All strokes share one path, so a whole cord costs a single element with one colour and one
  // width, however many turns it has.
  return stroke(d, color, 2.4);
};
/**
 * A round stone with a thinner line, shade and rim than the big pieces get, so that its colour
 * still shows at a radius of 2.8, as on the club. It has to follow the metal that holds it in the
 * art, because later pieces paint over earlier ones. Where a weapon has studs in pairs they are
 * mirrored by hand: the hammer's sit at y -33.5 and 33.5, the middle of bands that run from 25 to
 * 42 on either side.
 */
const gem = (x: number, y: number, r: number, color: string) =>
  shape(oval(x, y, r), color, { line: 2, shade: 2.5, rim: 2 });

/**
 * Drawn around (0,0), not around a grip, so that `turn` can set it down anywhere and spin it about
 * its own middle. The four points reach 32 out and the notches between them lie at 7,7. The dark
 * dot comes last to look like a hole, covering the place where the two engraved lines cross. The
 * star in the hand is moved to 14,4 and so reaches x = 46, a little short of the tip at 52; the
 * spare is set higher, turned by 24 and made smaller.
 */
const shuriken = (color: string) =>
  shape('0,-32! 7,-7! 32,0! 7,7! 0,32! -7,7! -32,0! -7,-7!', color, {
    shade: 4,
    rim: 2.4,
    inside: stroke('M0 -28L0 28M-28 0L28 0', '#8f9cc0', 2),
  }) + fill(oval(0, 0, 5), INK);

/**
 * `x` and `y` are places in the weapon's own drawing, measured from the grip and not from the
 * parent: the whip's joints stand at 16, 42, 68, 92 and 114 although each hangs on the one before.
 * A bone is the pivot for its art, so it belongs where the thing is tied on; the spear's tassel
 * turns about 66,3, just under its knot. `parent` is `swing`, which carries the whole weapon, or a
 * bone placed earlier in the same list.
 */
export type BonePlace = readonly [name: string, parent: string, x: number, y: number];
/**
 * A picture and what carries it. The art keeps the weapon's coordinates even when a bone of its
 * own moves it, so it is drawn where it rests. With one bone it moves stiffly; with a list it
 * bends along the chain, and then `tip` in the options says where the last bone ends, 140,0 for
 * the whip whose last joint is at 114. Several parts may ride one bone under different names, as
 * both halves of the prism's ring do. All names are plain strings, so the compiler does not notice
 * a misspelt bone.
 */
export type WeaponPart = readonly [name: string, bone: string | readonly string[], art: string, options?: PartOptions];
/**
 * One weapon as pure data, with every coordinate in the same space: grip at (0,0), +x towards the
 * tip, +y down. `behind`, `art` and `front` are three layers from back to front, `bones` are the
 * joints for the parts in the outer two, and `moves` drives both by name. Renaming a bone
 * therefore means changing it in three places: its own entry, the parts that ride it, and each
 * clip that moves it.
 */
export interface Weapon {
  /** The muzzle or the tip, where bullets begin. */
  readonly tip: Place;
  /**
   * The stiff body of the weapon, a string of pieces added together in painting order: what comes
   * later lies on top. It names no bone, so whatever has to move apart from the rest belongs in
   * `behind` or `front`. The tome and the orb go furthest and leave this empty, because all of
   * their drawing rides on a bone called `float`.
   */
  readonly art?: string;
  /** So many degrees lower it hangs at rest: what is broad would cover its bearer's mouth. */
  readonly hangs?: number;
  /** The arc that a blade leaves behind. */
  readonly trail?: string;
  /** The light at the tip when it shoots or casts. */
  readonly flash?: string;
  /** What moves on it: bones, and the parts behind and in front of the rest. */
  readonly bones?: readonly BonePlace[];
  /**
   * Parts painted before the body, themselves in order from back to front, which is why a glow
   * stands first in its list: further down it would shine over its neighbours. This is also the
   * place for the far half of anything that goes around the weapon. The prism's `ring_far` is a
   * darker gold than `ring_near`, and with the blade between them the two arcs read as one hoop.
   */
  readonly behind?: readonly WeaponPart[];
  /**
   * Parts painted after the body, again from back to front. Tassels and charms hang here so that
   * they swing across the shaft. The order matters within the list too: the orb puts its globe
   * before `ring_near`, since the other way round the globe would hide the near side of the ring.
   */
  readonly front?: readonly WeaponPart[];
  readonly moves?: Choices<Moves>;
}

/**
 * Every entry is built once, when the module loads. `tip` and the length given to `trail` are
 * separate numbers, so a longer blade needs both changed: the club has 98 for each, but the axe
 * has its tip at 66 and a trail of 82, because its edge reaches further out and down than the tip
 * says. `trail` scales an arc drawn for 86, so 82 turns '86,6! 80,-32' into '82,6! 76,-31'. Attack
 * keys end at 18, 16 and 28 for the first, second and third attack; new tracks should keep to
 * that.
 */
export const blades: Choices<Weapon> = {
  axe: {
    // a woodcutter's, with a nick in the edge
    tip: [66, 12],
    trail: trail(82),
    art:
      shape('-30,-3 -26,-6 0,-4.5 34,-7 68,-6! 68,3! 34,2.5 0,5 -26,7', WOOD, 3) +
      wraps(-14, 10, '#d9b27c') +
      shape('40,-15! 62,-16! 63,4 78,16 83,33! 70,40 63,40! 60,35! 57,40! 42,38 33,31! 43,18 42,4', IRON, {
        shade: 5,
        rim: 3,
        inside: fill('28,30 56,28 88,22 92,48 26,48', STEEL),
      }) +
      stroke('M50 -8L50 2', darker(IRON, 0.4), 2.2),
  },
  daggers: {
    // two fangs: the far hand's crosses behind
    tip: [60, 6],
    trail: trail(64),
    bones: [['far', 'swing', 10, 2]],
    behind: [
      [
        'far',
        'far',
        turn(
          shape('6,-6! 26,-10 46,-7 62,6! 40,6 6,6!', '#a9c4d8', 4) +
            shape('2,-12! 9,-10 9,10 2,12!', '#3d9a86', 3) +
            shape('-14,-4 3,-4 3,4 -14,4', '#5a3a58', 2),
          10,
          2,
          44,
        ),
      ],
    ],
    art:
      shape('8,-7! 30,-11 52,-7 70,8! 46,8 8,7!', STEEL, {
        shade: 0,
        rim: 0,
        inside: fill('6,2 30,0 74,9 46,14 6,14', '#9fc4d4') + stroke('M14 -4Q34 -7 52 -3', '#ffffff', 2.4),
      }) +
      shape('3,-14! 11,-11 11,11 3,14! 6,0', '#4fb89c', 4) +
      shape('-15,-4.5 5,-4.5 5,4.5 -15,4.5', '#6a4468', 2) +
      wraps(-12, 0, '#c9a0c4', 3.4, 5) +
      cord('M-17 0Q-25 2 -22 9', '#4fb89c', 3),
    moves: {
      attack1: { far: 'r 0:0 5:60 8:74 12:10 18:0' },
      attack2: { far: 'r 0:0 4:-20 7:40 11:40 16:0 | x 0:0 7:8 16:0' },
      idle: { far: 'r ~3@4' },
    },
  },
  club: {
    // an oak root with one argument, bound in brass so that it can be repeated
    tip: [98, 0],
    trail: trail(98),
    art:
      shape('-28,-4.5! 10,-5 40,-8 70,-15 92,-17 104,-8 104,8 92,17 70,15 40,8 10,5 -28,4.5!', '#a8683c', {
        shade: 6,
        rim: 3,
        inside:
          stroke('M18 0Q44 -4 66 -3M30 4Q50 5 62 7M78 -9Q90 -10 97 -4', darker('#a8683c', 0.35), 2.2) +
          fill(oval(88, 6, 4.5, 3.4), darker('#a8683c', 0.4)),
      }) +
      shape('64,-17! 73,-18 73,18 64,17!', GOLD, 4) +
      gem(68.5, -9, 2.8, '#e8433f') +
      gem(68.5, 9, 2.8, '#e8433f') +
      wraps(-20, 8, '#f0d8a8') +
      shape('-34,-6 -26,-7 -26,7 -34,6', GOLD, 2),
  },
  shield: {
    // oak behind steel; its boss has dented a nose or two
    tip: [50, -4],
    trail: trail(60),
    art:
      shape('-10,-36! 20,-43 50,-36! 52,-4 42,26 20,48! -2,26 -12,-4', GOLD, 5) +
      shape('-3,-29! 20,-35 43,-29! 45,-4 36,22 20,39! 4,22 -5,-4', '#4f7fd8', {
        shade: 6,
        rim: 3,
        inside: fill('20,-40! 60,-40! 60,50! 20,50!', '#dfe8f6') + stroke('M20 -40L20 44', GOLD, 4),
      }) +
      shape(oval(20, -6, 11), GOLD, 4) +
      gem(20, -6, 5.5, '#e8433f'),
  },
  stars: {
    // thrown by the handful; these two are left
    tip: [52, 0],
    hangs: 26,
    trail: trail(60),
    behind: [['spare', 'swing', turn(shuriken('#a9b8d8'), 40, -20, 24, 0.75)]],
    art: turn(shuriken(STEEL), 14, 4, 0),
  },
  spear: {
    // a boar hunter's, with a bar against the beast and a tassel against the blood
    tip: [118, 0],
    trail: trail(112),
    bones: [['tassel', 'swing', 66, 3]],
    art:
      shape('-58,-3 -54,-3.8 78,-3.8! 78,3.8! -54,3.8', '#a8683c', 2) +
      wraps(-12, 12, '#6a3c22') +
      shape('-64,-4 -52,-5 -52,5 -64,4', IRON, 2) +
      shape('70,-19! 78,-16 80,0 78,16 70,19! 73,0', GOLD, 3) +
      shape('78,-5! 90,-14 104,-9 122,0! 104,9 90,14 78,5!', STEEL, {
        shade: 0,
        rim: 0,
        inside: fill('M70 0H130V20H70Z', '#9fb0d4') + stroke('M86 -7L104 -4', '#ffffff', 2.4),
      }),
    front: [
      [
        'tassel',
        'tassel',
        shape('61,0! 71,0! 76,16 72,30! 68,24! 64,32! 61,24! 56,28! 57,14', '#e8433f', 4) +
          shape('60,-4 72,-4 72,4 60,4', GOLD, 2),
      ],
    ],
    moves: {
      idle: { tassel: 'r ~7@6' },
      walk: { tassel: 'r ~12@3*2' },
      attack1: { tassel: 'r 0:0 6:40 11:-50 18:0' },
      attack2: { tassel: 'r 0:0 5:30 9:-55 16:0' },
    },
  },
  hammer: {
    // a temple bell of stone, bound in gold
    tip: [66, 30],
    hangs: 30,
    trail: trail(96),
    art:
      shape('-34,-4 48,-5! 48,5! -34,4', '#6a4a38', 3) +
      wraps(-24, 14, '#d9a860') +
      shape('-42,-6 -32,-7 -32,7 -42,6', GOLD, 3) +
      shape('82,-9! 98,0! 82,9!', GOLD, 3) +
      shape('44,-28! 84,-28! 88,0 84,28! 44,28! 40,0', '#7f8fc0', {
        shade: 7,
        rim: 3,
        inside:
          stroke('M64 -13L75 0L64 13L53 0Z', '#5fe0ff', 6, 0.35) + stroke('M64 -13L75 0L64 13L53 0Z', '#c8f6ff', 2.8),
      }) +
      shape('37,-42! 91,-42! 90,-25! 38,-25!', GOLD, { shade: 4, rim: 3 }) +
      shape('38,25! 90,25! 91,42! 37,42!', GOLD, { shade: 4, rim: 3 }) +
      gem(47, -33.5, 3, '#e8433f') +
      gem(81, -33.5, 3, '#e8433f') +
      gem(47, 33.5, 3, '#e8433f') +
      gem(81, 33.5, 3, '#e8433f'),
  },
  greatsword: {
    // a slab as long as its bearer, a window of night in it
    tip: [134, 2],
    trail: trail(134),
    art:
      shape('12,-14! 104,-18! 140,4! 120,17! 12,15!', STEEL, {
        shade: 0,
        rim: 0,
        inside:
          fill('8,3! 150,0! 150,26! 8,26!', '#a4b2d8') +
          stroke('M46 -6L104 -8', '#ffffff', 3) +
          stroke('M48 3L110 2', '#7f8cb8', 2.4),
      }) +
      shape('12,-15! 44,-16! 52,0 44,16! 12,16!', GOLD, { shade: 4, rim: 3 }) +
      gem(30, 0, 9.5, '#3f5fd8') +
      fill(oval(27, -3.5, 2.6, 1.8), '#ffffff') +
      shape('2,-27! 13,-22 15,0 13,22 2,27! 5,0', '#3f5fd8', { shade: 4, rim: 3 }) +
      shape('-30,-4.5 4,-5 4,5 -30,4.5', '#6a3c22', 2) +
      wraps(-26, -2, '#e0b070') +
      shape('-40,0! -33,-8 -26,0! -33,8', GOLD, 3),
  },
  whip: {
    // a living vine: it curls up when nothing happens
    tip: [132, 0],
    trail: trail(124),
    bones: [
      ['lash1', 'swing', 16, 0],
      ['lash2', 'lash1', 42, 0],
      ['lash3', 'lash2', 68, 0],
      ['lash4', 'lash3', 92, 0],
      ['lash5', 'lash4', 114, 0],
    ],
    behind: [
      [
        'lash',
        ['lash1', 'lash2', 'lash3', 'lash4', 'lash5'],
        fill('M28 -3L33 -13L37 -3ZM50 3L55 13L59 3ZM72 -3L77 -12L80 -3ZM94 3L98 11L101 3Z', '#ffe9c0') +
          stroke('M28 -3L33 -13L37 -3M50 3L55 13L59 3M72 -3L77 -12L80 -3M94 3L98 11L101 3', INK, 2.2) +
          shape('10,-5.5! 60,-5 110,-3.4 128,0! 110,3.4 60,5 10,5.5!', '#3fa858', { shade: 2.5, rim: 2 }) +
          shape('56,-4! 60,-16 74,-20! 72,-8 62,-3', '#7ed04a', 3) +
          shape('82,4! 88,15 100,16! 96,6 88,3', '#7ed04a', 3) +
          shape('120,0! 122,-12 134,-14 142,-6 146,0! 142,6 134,14 122,12', '#ff5f8a', {
            shade: 4,
            rim: 2.6,
            inside: stroke('M126 0Q132 -8 138 -2Q138 6 131 4', '#b82a5a', 2.2),
          }),
        { tip: [140, 0] },
      ],
    ],
    art:
      shape('-28,-4 12,-5 12,5 -28,4', '#7a4a2c', 2) +
      wraps(-22, 8, '#ffc93f', 4.5, 8) +
      shape('10,-9! 20,-6 20,6 10,9! 13,0', GOLD, 3) +
      shape(oval(-30, 0, 7), '#ff5f8a', { shade: 3, inside: stroke('M-33 0Q-30 -4 -27 -1Q-27 3 -31 2', '#b82a5a', 2) }),
    moves: {
      idle: { lash1: 'r ~2@2+-46', lash2: 'r ~3@5+-38', lash3: 'r ~4@8+30', lash4: 'r ~6@11+66', lash5: 'r ~8@14+70' },
      walk: {
        lash1: 'r ~5*2+-50',
        lash2: 'r ~6@2*2+-30',
        lash3: 'r ~7@3*2+34',
        lash4: 'r ~8@4*2+60',
        lash5: 'r ~9@5*2+66',
      },
      attack1: {
        lash1: 'r 0:-46 5:50 8:20 12:-14 18:-46',
        lash2: 'r 0:-38 6:50 9:16 12:-6 18:-38',
        lash3: 'r 0:30 6:40 10:8 13:0 18:30',
        lash4: 'r 0:66 7:36 10:-4 13:10 18:66',
        lash5: 'r 0:70 7:30 11:-14 14:20 18:70',
      },
      attack2: {
        lash1: 'r 0:-46 4:60 7:4 10:-4 16:-46',
        lash2: 'r 0:-38 4:60 7:8 10:0 16:-38',
        lash3: 'r 0:30 4:70 8:-6 10:4 16:30',
        lash4: 'r 0:66 5:70 8:-10 11:12 16:66',
        lash5: 'r 0:70 5:60 8:-10 11:24 16:70',
      },
      attack3: {
        lash1: 'r 0:-46 9:70 13:24 17:-10 28:-46',
        lash2: 'r 0:-38 10:60 14:20 18:-6 28:-38',
        lash3: 'r 0:30 11:60 15:14 19:4 28:30',
        lash4: 'r 0:66 11:50 15:4 19:14 28:66',
        lash5: 'r 0:70 12:40 16:-10 20:24 28:70',
      },
      die: {
        lash1: 'r 0:-46 20:-10',
        lash2: 'r 0:-38 20:-10',
        lash3: 'r 0:30 20:14',
        lash4: 'r 0:66 20:30',
        lash5: 'r 0:70 20:40',
      },
    },
  },
  scythe: {
    // the moon on a stick
    tip: [92, 44],
    trail: trail(118),
    bones: [['charm', 'swing', 58, 5]],
    behind: [['shine', 'swing', halo(92, 10, 52), { blend: 'additive', color: 'b48cff80' }]],
    art:
      shape('-62,4 -56,-2 -20,-4 20,-3 62,-8! 64,0! 20,5 -20,4 -54,8', NIGHT, 3) +
      wraps(-12, 12, '#ffc93f') +
      shape('-66,2 -58,-4 -54,9 -62,11', GOLD, 3) +
      shape('54,-12! 78,-30 106,-22 122,4 118,36 92,64! 100,34 94,12 78,4 58,5!', '#e6dcff', {
        shade: 7,
        rim: 3,
        inside:
          fill('92,70 104,34 98,10 80,2 52,6 60,-2 84,-8 106,4 110,36', '#a98ae8') +
          stroke('M82 -22Q104 -18 114 4', '#ffffff', 3),
      }) +
      shape('52,-15! 66,-13! 68,6! 54,8!', GOLD, 4) +
      gem(60, -3.5, 4.6, '#8a4fe0') +
      fill('M84 -18L86 -13L91 -12L87 -9L88 -4L84 -7L80 -4L81 -9L77 -12L82 -13Z', '#ffe27a'),
    front: [
      [
        'charm',
        'charm',
        stroke('M58 5L58 17', INK, 3.4) +
          stroke('M58 5L58 17', GOLD, 1.6) +
          shape('58,14! 61,21! 69,22! 63,27! 65,35! 58,31! 51,35! 53,27! 47,22! 55,21!', '#ffe27a', 3),
      ],
    ],
    moves: {
      idle: { charm: 'r ~8@6+-12', '@shine': 'o ~0.2+0.5' },
      walk: { charm: 'r ~14@3*2' },
      attack1: { charm: 'r 0:-12 6:50 11:-60 18:-12' },
    },
  },
  swallow: {
    // it comes back when it is called, and sometimes before
    tip: [132, 0],
    trail: trail(128),
    bones: [['tassel', 'swing', -28, 0]],
    behind: [
      ['shine', 'swing', halo(72, 0, 60, 'glow', 26), { blend: 'additive', color: 'a8f4ff90' }],
      [
        'tassel',
        'tassel',
        cord('M-28 0Q-38 2 -40 10', '#e8433f', 3) + shape('-46,9! -35,9! -34,26 -40,32! -47,26', '#e8433f', 4),
      ],
    ],
    art:
      shape('12,-7! 106,-7! 134,0! 106,7! 12,7!', '#d8fbf4', {
        shade: 0,
        rim: 0,
        inside: fill('6,0! 140,0! 140,14! 6,14!', '#8ed0dc') + stroke('M18 -3.6L106 -3.6', '#ffffff', 2.2),
      }) +
      fill('M40 -2L44 0L40 2L36 0ZM56 -2L60 0L56 2L52 0ZM72 -2L76 0L72 2L68 0Z', '#3f9ab8') +
      shape('20,0! 6,-8 -8,-24! -1,-6 0,0 -1,6 -8,24! 6,8', '#3fb89a', { shade: 4, rim: 3 }) +
      gem(6, 0, 4.6, '#ffe27a') +
      shape('-24,-4 0,-4.4 0,4.4 -24,4', '#2f5a6a', 2) +
      wraps(-20, -4, '#8ee8d0', 3.6, 6) +
      shape(oval(-27, 0, 5.4), GOLD, 3),
    moves: {
      idle: { tassel: 'r ~9@5', '@shine': 'o ~0.2*2+0.5' },
      walk: { tassel: 'r ~14@3*2' },
      attack1: { tassel: 'r 0:0 6:50 11:-60 18:0' },
    },
  },
  drake: {
    // the hilt is a dragon, the blade is its breath
    tip: [156, -6],
    trail: trail(154),
    bones: [
      ['blaze', 'swing', 44, 0],
      ['lick', 'swing', 104, -10],
    ],
    behind: [
      ['shine', 'swing', halo(102, 0, 62, 'fire', 34), { blend: 'additive', color: 'ffffff80' }],
      [
        'lick',
        'lick',
        shape('78,-8! 74,-26 86,-34! 88,-24 100,-22 106,-38! 114,-26 112,-12 122,-20! 124,-8 112,-2', '#ff5a2a', {
          line: 2.6,
          shade: 0,
          rim: 0,
        }),
      ],
    ],
    art:
      turn(
        shape('34,-11! 54,-19 74,-11 96,-18 120,-10 148,-6! 126,6 104,6 90,17 68,9 50,17 34,11!', '#ff7a2a', {
          shade: 0,
          rim: 0,
          inside:
            fill('30,-6! 54,-11 74,-4 96,-10 136,-6! 104,0 88,9 68,3 50,9 30,7!', '#ffc23a') +
            fill('30,-3! 54,-4 76,1 100,-4! 86,4 66,0 48,4 30,4!', '#fff6c0'),
        }) +
          shape('10,-16! -6,-30 -22,-32! -14,-22 -6,-10!', '#ffe0a0', 4) +
          shape('14,-15! 6,-34 -6,-44! 2,-24 6,-10!', '#ffe0a0', 4) +
          shape('-2,12! 10,10 30,12 46,8 56,16! 40,24 18,24 2,20', '#b8263a', { shade: 4, rim: 2 }) +
          fill('M34 12L38 5L42 10ZM44 10L49 4L52 12Z', '#fff7e0') +
          shape('-4,-12 8,-20 24,-20 40,-16 58,-20! 60,-10 50,-5 34,-7 16,4 14,14 0,14', '#d8344a', {
            shade: 5,
            rim: 3,
            inside: stroke('M6 -6Q4 4 8 12M-1 -4Q-3 4 1 12', '#8a1a3a', 2.2),
          }) +
          fill('M40 -7L43 1L47 -6ZM50 -7L53 0L56 -9Z', '#fff7e0') +
          fill(oval(54, -15, 1.6), INK) +
          shape('20,-14! 28,-16 34,-10! 26,-8', '#ffe14d', { line: 2, shade: 0, rim: 0 }) +
          fill(oval(28, -11.5, 1.4, 2.6), INK) +
          stroke('M17 -17L33 -13', INK, 3),
        12,
        0,
        0,
      ) +
      shape('-30,-4.5 9,-5 9,5 -30,4.5', '#5a2440', 2) +
      wraps(-26, 4, GOLD) +
      shape('-42,-2! -34,-9 -28,-4 -28,4 -34,9 -42,2!', GOLD, 3),
    moves: {
      idle: { lick: 'sy ~0.14*3+1 | x ~2*2 | r ~3*3', '@shine': 'o ~0.25*2+0.55' },
      walk: { lick: 'sy ~0.16*2+1 | r ~5*2+4' },
      attack1: { lick: 'r 0:0 5:-14 8:30 12:18 18:0 | sy 0:1 8:1.5 18:1' },
      attack3: { lick: 'r 0:0 9:-14 13:30 28:0 | sy 0:1 9:1.4 13:1.6 28:1' },
    },
  },
  prism: {
    // no smith can say what holds it together
    tip: [162, 0],
    trail: trail(158),
    bones: [
      ['ring', 'swing', 68, 0],
      ['shard1', 'swing', 88, -34],
      ['shard2', 'swing', 92, 34],
      ['shard3', 'swing', 44, -19],
      ['shard4', 'swing', 46, 20],
    ],
    behind: [
      ['shine', 'swing', halo(104, 0, 66, 'glow', 40), { blend: 'additive', color: 'a8f4ff90' }],
      [
        'ring_far',
        'ring',
        stroke('M68 -25A9 25 0 0 0 68 25', INK, 9.4) + stroke('M68 -25A9 25 0 0 0 68 25', darker(GOLD, 0.2), 4.4),
      ],
      [
        'shard1',
        'shard1',
        shape('68,-32! 86,-46! 116,-40! 92,-27!', '#7df08a', {
          line: 2.2,
          shade: 3,
          inside: fill('68,-32! 86,-46! 94,-36!', '#d8ffd0'),
        }),
      ],
      [
        'shard2',
        'shard2',
        shape('70,32! 94,27! 118,38! 90,47!', '#d2a3f9', {
          line: 2.2,
          shade: 3,
          inside: fill('70,32! 94,27! 98,36!', '#f4e4ff'),
        }),
      ],
      ['shard3', 'shard3', shape('28,-20! 42,-31! 60,-23! 44,-14!', '#fff07a', { line: 2.2, shade: 2 })],
      ['shard4', 'shard4', shape('30,21! 45,15! 62,24! 46,32!', '#6fe8ff', { line: 2.2, shade: 2 })],
    ],
    art:
      shape('-62,0! -50,-6 -40,-4 60,-4! 60,4! -40,4 -50,6', '#fff4e0', { shade: 3, rim: 0 }) +
      wraps(-12, 14, '#ffb53f') +
      shape('-68,0! -56,-10! -46,0! -56,10!', '#6fe8ff', 3) +
      shape('50,-8! 64,-12! 74,0! 64,12! 50,8!', GOLD, 4) +
      shape('70,0! 96,-23! 166,0! 96,23!', '#6fe8ff', {
        shade: 0,
        rim: 0,
        inside:
          fill('! 70,0 96,-23 102,-3', '#b8ff9a') +
          fill('! 96,-23 166,0 102,-3', '#fdf58a') +
          fill('! 70,0 102,-3 96,23', '#8adcff') +
          fill('! 102,-3 166,0 96,23', '#c99cf8') +
          stroke('M70 0L102 -3L96 -23M102 -3L166 0M102 -3L96 23', '#ffffff', 2.4),
      }) +
      fill('M84 -10L98 -18L100 -12L88 -6Z', '#ffffff', 0.85) +
      fill('M116 -30L118.5 -24.5L124 -22L118.5 -19.5L116 -14L113.5 -19.5L108 -22L113.5 -24.5Z', '#ffffff'),
    front: [
      [
        'ring_near',
        'ring',
        stroke('M68 -25A9 25 0 0 1 68 25', INK, 9.4) +
          stroke('M68 -25A9 25 0 0 1 68 25', GOLD, 4.4) +
          stroke('M72 -20A9 25 0 0 1 76 -8', '#fff4c8', 2),
      ],
    ],
    moves: {
      idle: {
        ring: 'r ~6 | sx ~0.12*2+1',
        shard1: 'y ~3 | r ~5@4',
        shard2: 'y ~3@20 | r ~5@10',
        shard3: 'y ~2.4@12 | r ~6',
        shard4: 'y ~2.4@30 | r ~6@9',
        '@shine': 'o ~0.25*2+0.55',
      },
      walk: {
        ring: 'r ~8*2',
        shard1: 'x ~3*2+-3',
        shard2: 'x ~3@4*2+-3',
        shard3: 'x ~3@2*2+-3',
        shard4: 'x ~3@6*2+-3',
      },
      attack1: {
        ring: 'r 0:0 8:12 18:0',
        shard1: 'x 0:0 8:-16 13:6 18:0 | y 0:0 8:10 18:0',
        shard2: 'x 0:0 9:-18 14:6 18:0 | y 0:0 9:8 18:0',
        shard3: 'x 0:0 9:-12 18:0 | y 0:0 9:10 18:0',
        shard4: 'x 0:0 10:-12 18:0 | y 0:0 10:8 18:0',
      },
      attack2: {
        ring: 'x 0:0 5:-10 8:26 16:0 | sy 0:1 8:1.3 16:1',
        shard1: 'x 0:0 5:-12 8:34 12:20 16:0 | y 0:0 8:-12 16:0',
        shard2: 'x 0:0 5:-12 8:34 12:20 16:0 | y 0:0 8:12 16:0',
        shard3: 'x 0:0 5:-8 9:30 16:0 | y 0:0 9:-8 16:0',
        shard4: 'x 0:0 5:-8 9:30 16:0 | y 0:0 9:8 16:0',
      },
    },
  },
};
