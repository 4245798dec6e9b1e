// Pictures of four-legged monsters and pets for beast.ts, drawn like its first three: joints, then what hangs on them.

import { gaze } from '../brush/eyes';
import type { Choices } from '../brush/look';
import { darker, fill, INK, oval, shape, stroke, turn } from '../brush/paint';
import type { BeastForm } from './beast';

/**
 * A thin line and no shade, as the usual ones would swallow so small a shape. The default size
 * suits a pet; the wolf asks for 5.5 by 5.
 */
export const nose = (x: number, y: number, w = 5, h = 4) =>
  shape(oval(x, y, w, h), INK, { line: 1, shade: 0, rim: 1.4 });
/**
 * The height follows from the width, 2.75 for the usual 5. It has no outline and is mostly
 * see-through, so it must be painted after the face.
 */
const blush = (x: number, y: number, w = 5) => fill(oval(x, y, w, w * 0.55), '#ff6a5a', 0.4);
/**
 * `s` stretches the leaf sideways only, and a negative one mirrors it. From 26,-100 the tip lies
 * at 0,-108; the wolf's second leaf, with -0.6, runs from 24,-98 right to 39.6,-106 and is just as
 * tall.
 */
const leaf = (x: number, y: number, s = 1) =>
  shape(`${x},${y}! ${x - 12 * s},${y - 10} ${x - 26 * s},${y - 8}! ${x - 16 * s},${y + 4}`, '#8fd04a', {
    shade: 3,
    line: 2.2,
  });
/**
 * `ridge` is the lit face, laid in white over the blue. Both lists get their leading `!` here, so
 * callers hand over bare points.
 */
const ice = (points: string, ridge: string) =>
  shape(`! ${points}`, '#7cc8f8', { shade: 4, rim: 2.4, line: 2.4, inside: fill(`! ${ridge}`, '#ffffff', 0.75) });

/** A spread wing of skin, its root at (0,0), opening to the upper left. */
const skinWing = (x: number, y: number, skin: string, edge: string) =>
  shape(
    `${x},${y}! ${x - 8},${y - 26} ${x - 30},${y - 48} ${x - 52},${y - 50}! ${x - 46},${y - 36} ` +
      `${x - 50},${y - 22}! ${x - 36},${y - 24} ${x - 32},${y - 8}! ${x - 20},${y - 12} ${x - 10},${y + 4}!`,
    skin,
    {
      shade: 5,
      inside: stroke(
        `M${x} ${y}Q${x - 20} ${y - 30} ${x - 52} ${y - 50}M${x - 14} ` +
          `${y - 26}L${x - 32} ${y - 8}M${x - 18} ${y - 30}L${x - 50} ${y - 22}`,
        edge,
        2.8,
      ),
    },
  );

/**
 * The keys are the form names by which a look finds its beast, once `beast.ts` has spread them
 * into its own list. Where eyes come from `gaze`, they take the branch for named pictures there.
 */
export const beasts: Choices<BeastForm> = {
  wolf: {
    legs: { back: -32, front: 24, top: -36, width: 8.5, spread: 12 },
    neck: [30, -66],
    tail: [
      [-48, -58],
      [-68, -64],
    ],
    tailTip: [-98, -62],
    shadow: 56,
    lift: 22,
    // The light patch makes the pale tip: its jagged right edge shows within the fur, while the
    // rest runs out past the tail to -110 and needs the outline to bound it.
    tailArt: ({ fur, light, mane }) =>
      shape('-42,-66! -58,-78 -78,-80! -80,-72 -100,-68! -92,-58 -98,-44! -78,-44 -60,-44 -44,-50!', fur, {
        shade: 7,
        inside: fill('-88,-84 -80,-62 -88,-40 -110,-40 -110,-80', light) + stroke('M-60 -72L-70 -66', mane, 2.6),
      }),
    // Unlike the boar's bristles, the mane is painted after the trunk and lies over the back, its
    // lower teeth ending between -60 and -72 on the fur.
    body: ({ fur, light, mane }) =>
      shape('-50,-54 -44,-74 -14,-76 20,-82 44,-66 44,-40 22,-28 -10,-34 -34,-30 -50,-38', fur, {
        shade: 9,
        inside:
          fill('-20,-30 20,-42 50,-60 50,-20 -20,-20', light) +
          stroke('M-34 -50L-26 -44M-22 -54L-16 -47', darker(fur, 0.35), 2.6),
      }) +
      shape(
        '-42,-72! -34,-88! -22,-78! -10,-94! 0,-82! 12,-98! 24,-84! 38,-92! 40,-66! 20,-60! 8,-70! -6,-62! -18,-70!',
        mane,
        6,
      ),
    // The far ear goes under the skull, the near one over it. Teeth follow the line of the mouth
    // so that they hang from it, and the two leaves come last, on top of ear and fur.
    head: ({ fur, light, mane }) =>
      shape('54,-104! 68,-128! 76,-94!', darker(fur, 0.2), 4) +
      shape(
        '26,-62! 12,-70! 20,-78! 10,-92! 24,-96! 22,-108! 40,-112 60,-110 76,-98 86,-84 ' +
          '106,-76! 110,-66 100,-56 80,-52 64,-44! 56,-50! 44,-38! 38,-50!',
        fur,
        { shade: 8, rim: 3, inside: fill('30,-46 58,-62 74,-74 92,-80 114,-80 112,-50 60,-36', light) },
      ) +
      shape('20,-98! 18,-132! 28,-134 48,-108!', fur, {
        shade: 5,
        inside: fill('24,-104 24,-124 38,-108', '#e08a90'),
      }) +
      shape('34,-112! 44,-126! 50,-114! 62,-120! 60,-106! 46,-102', mane, 4) +
      nose(107, -73, 5.5, 5) +
      stroke('M76 -57Q90 -56 102 -62', INK, 2.4) +
      fill('M84 -57L90 -58L88 -50ZM95 -59L100 -61L99 -53Z', '#ffffff') +
      leaf(26, -100) +
      leaf(24, -98, -0.6),
    eyes: gaze('fierce', [[66, -84, 6, 7.5]], { iris: '#ffc93f', brow: 3 }),
  },
  bear: {
    legs: { back: -38, front: 30, top: -40, width: 12, spread: 15 },
    neck: [40, -76],
    tail: [
      [-58, -74],
      [-66, -78],
    ],
    tailTip: [-78, -82],
    shadow: 68,
    lift: 32,
    // A mere stub around both tail joints, so the wagging of `tail1` and `tail2` hardly shows.
    tailArt: ({ fur }) => shape(oval(-64, -74, 11, 10), fur, 4),
    // The ice is painted first and the fur hides its foot; the middle peak comes last of the three
    // and stands before the others. It reaches -148, while the fall turns about -54, so upside
    // down it would lie some 40 below the ground. Hence the `lift` of 32; a taller peak asks for
    // more.
    body: ({ fur, light }) =>
      ice('-46,-88 -62,-116 -54,-126 -40,-114 -26,-92', '-54,-126 -40,-114 -26,-92 -36,-90 -48,-112') +
      ice('8,-98 20,-128 34,-134 38,-112 34,-92', '34,-134 38,-112 34,-92 24,-94 28,-114') +
      ice('-28,-94 -24,-134 -8,-148 4,-128 8,-96', '-8,-148 4,-128 8,-96 -4,-96 -6,-126') +
      shape('-62,-52 -58,-86 -26,-102 18,-102 52,-90 62,-64 52,-36 20,-26 -30,-26 -58,-34', fur, {
        shade: 11,
        rim: 3.4,
        inside: fill(oval(0, -26, 50, 13), light),
      }) +
      shape(
        '-54,-82! -42,-98 -10,-106 22,-104 46,-92! 38,-82 28,-92 18,-78 4,-92 -10,-80 -22,-92 -34,-78 -42,-90',
        '#bfe4ff',
        5,
      ),
    // The muzzle takes `sock`, which `leg` uses for the hooves as well, so another `sock`
    // recolours nose and paws together. Both ears lie beneath the skull.
    head: ({ fur, light, sock }) =>
      shape(oval(76, -120, 10, 11), darker(fur, 0.15), 4) +
      shape(oval(36, -122, 12, 13), fur, { shade: 4, inside: fill(oval(36, -120, 6, 7), light) }) +
      shape(
        '30,-74! 20,-94 30,-118 54,-126 78,-118 92,-98 104,-88 106,-72 92,-60 70,-56! 58,-62! 50,-50! 42,-60! 32,-56!',
        fur,
        {
          shade: 8,
          rim: 3,
          inside: fill('70,-64 78,-84 110,-92 112,-56 70,-52', light),
        },
      ) +
      shape('88,-92 100,-96 110,-88 104,-80 94,-82', sock, { shade: 3, rim: 2.4 }) +
      stroke('M78 -66Q90 -62 102 -70', INK, 2.6) +
      fill('M84 -65L90 -64L87 -56ZM95 -66L100 -69L98 -59Z', '#ffffff') +
      stroke('M52 -112L66 -106', '#9ab8e0', 3),
    eyes: gaze('fierce', [[70, -94, 6, 7.5]], { iris: '#7ce8ff', brow: 3 }),
  },
  cat: {
    legs: { back: -20, front: 12, top: -22, width: 6, spread: 8 },
    neck: [14, -42],
    tail: [
      [-26, -32],
      [-46, -56],
    ],
    tailTip: [-46, -104],
    shadow: 34,
    // The tail stands upright, from the second joint at -56 straight up to the tip at -104, so its
    // swing shows as a sideways sway. The patch in `gem` colours all above about -86.
    tailArt: ({ fur, gem }) =>
      shape('-20,-26! -40,-30 -54,-48 -56,-76 -58,-100 -46,-108 -36,-98 -40,-74 -36,-52 -18,-42!', fur, {
        shade: 5,
        inside: fill('-70,-84 -30,-88 -30,-120 -70,-120', gem),
      }),
    // The same outline as the fox's, over the same legs and neck joint; only the light breast
    // differs. A change to one does not reach the other.
    body: ({ fur, light }) =>
      shape('-32,-34 -22,-47 6,-50 24,-44 27,-28 16,-17 -8,-15 -28,-19', fur, {
        shade: 6,
        inside: fill(oval(20, -26, 12, 15), light),
      }),
    // Collar and bell belong to the head's picture, so they follow the neck and not the trunk. The
    // bell comes after the collar and its slit after the bell, each lying on the one before.
    head: ({ fur, light, gem }) =>
      shape('36,-92! 52,-118 58,-118! 60,-76!', darker(fur, 0.12), {
        shade: 4,
        inside: fill('44,-90 54,-108 56,-84', '#ff9ab8'),
      }) +
      shape('-8,-74! -16,-112 -8,-118! 20,-94!', fur, { shade: 4, inside: fill('-4,-82 -9,-106 10,-92', '#ff9ab8') }) +
      shape('26,-97 48,-91 61,-73 64,-58! 54,-46 40,-39 22,-37 2,-41 -18,-50! -12,-60 -10,-78 4,-92', fur, {
        shade: 7,
        rim: 3,
        inside: fill(oval(30, -44, 17, 11), light) + fill('16,-94 24,-90 26,-80 34,-78! 24,-74 14,-80 12,-88', gem),
      }) +
      fill('M26 -56L35 -56L30.5 -51Z', '#ff7a9a') +
      stroke('M30.5 -51Q26 -45 21 -49M30.5 -51Q35 -45 40 -49', INK, 2.2) +
      stroke('M-4 -54L-20 -56M-3 -49L-18 -46M56 -55L70 -58M56 -50L70 -48', '#ffffff', 1.8, 0.85) +
      shape('2,-42 22,-35 42,-41 42,-35 22,-28 2,-36', '#e8433f', { shade: 2, line: 2 }) +
      shape(oval(24, -28, 6), '#ffc93f', { shade: 3, rim: 2.4, line: 2.2 }) +
      stroke('M24 -28L24 -23', INK, 2),
    eyes: gaze(
      'soft',
      [
        [13, -66, 7, 9],
        [45, -66, 6.2, 8.6],
      ],
      { iris: '#ffd23f' },
    ),
  },
  dragonet: {
    legs: { back: -20, front: 12, top: -22, width: 7, spread: 8 },
    neck: [14, -44],
    tail: [
      [-26, -30],
      [-48, -34],
    ],
    tailTip: [-80, -56],
    shadow: 38,
    // The tip is painted first, so the tail covers its root; the two spikes come last and sit on
    // the ridge. They are bound to the same two bones as the tail and bend with it.
    tailArt: ({ fur, light, mane }) =>
      shape('-78,-50! -96,-54! -92,-74! -74,-70!', mane, 4) +
      shape('-18,-42! -40,-42 -60,-48 -76,-64 -82,-56 -72,-36 -50,-22 -20,-20!', fur, {
        shade: 5,
        inside: fill('-20,-26 -50,-32 -78,-54 -60,-14 -20,-14', light),
      }) +
      shape('-36,-42! -42,-56! -50,-46!', mane, 2) +
      shape('-54,-47! -64,-60! -67,-54!', mane, 2),
    // One spike stands behind the back, its foot hidden by the trunk. The belly lines are darkened
    // from `light`, so they suit whatever colour the belly has.
    body: ({ fur, light, mane }) =>
      shape('-24,-44! -22,-60! -10,-49!', mane, 3) +
      shape('-32,-32 -24,-47 4,-52 24,-46 28,-28 16,-15 -8,-13 -28,-17', fur, {
        shade: 6,
        inside:
          fill('-20,-14 6,-22 20,-48 40,-40 30,-8 -10,-6', light) +
          stroke('M14 -30L30 -30M8 -22L28 -21', darker(light, 0.25), 2),
      }),
    // Each wing is drawn with its root at 0,0 and only then set in place, turned and enlarged, so
    // it grows from the shoulder. The far one is darker and smaller and marked `back`, behind tail
    // and trunk; the near one has no depth and so lies in front. A wing's bone must stay close to
    // its root, or it flaps off the shoulder.
    extras: ({ fur, mane }) => [
      [
        'wing_far',
        'body',
        [2, -48],
        turn(skinWing(0, 0, darker(mane, 0.25), darker(fur, 0.3)), 6, -48, 14, 1.2),
        'back',
      ],
      ['wing_near', 'body', [-8, -44], turn(skinWing(0, 0, mane, darker(fur, 0.2)), -8, -42, -4, 1.35)],
    ],
    // Horns and frill come before the skull, which hides their roots, while the small crest on the
    // crown comes last and stands on top of it. The cheek's blush lies over the finished face.
    head: ({ fur, light, mane }) =>
      shape('4,-86! -10,-104 -24,-108! -12,-94 -8,-80!', '#fff0c8', 3) +
      shape('38,-94! 36,-112 26,-122! 48,-116 52,-92!', '#fff0c8', 3) +
      shape('-8,-70! -26,-78! -20,-66! -30,-58! -16,-54! -18,-44! 0,-48!', mane, 4) +
      shape('22,-98 42,-94 54,-80 58,-68 72,-62 74,-50 62,-40 38,-36 12,-39 -6,-48 -8,-70 4,-90', fur, {
        shade: 7,
        rim: 3,
        inside: fill('20,-34 40,-50 58,-56 80,-58 72,-30', light),
      }) +
      fill(oval(66, -56, 1.8, 1.5), INK) +
      fill(oval(71, -55, 1.4, 1.3), INK) +
      stroke('M44 -45Q54 -41 64 -46', INK, 2.2) +
      fill('M54 -44L59 -45L57 -39Z', '#ffffff') +
      blush(12, -52) +
      shape('16,-98! 20,-112! 30,-98!', mane, 2),
    eyes: gaze(
      'soft',
      [
        [24, -66, 7, 9.5],
        [47, -68, 5.6, 8.6],
      ],
      { iris: '#ff9a3c' },
    ),
  },
  lamb: {
    legs: { back: -20, front: 14, top: -24, width: 5.5, spread: 8 },
    neck: [20, -52],
    tail: [
      [-48, -48],
      [-56, -52],
    ],
    tailTip: [-70, -56],
    shadow: 42,
    // Wool, not `fur`, as on the trunk, so that the two match; `fur` is left for legs, ears and
    // face.
    tailArt: ({ wool }) => shape('-46,-52! -50,-64 -62,-62! -72,-58 -66,-48! -66,-40 -50,-40!', wool, 4),
    // The fleece is one outline whose bumps meet in notches, with a few curls stroked in a darker
    // wool. The star in `gem` is listed last within `inside`, so it lies over shade and curls.
    body: ({ wool, light, gem }) =>
      shape(
        '-56,-44 -45,-56! -50,-74 -31,-74! -27,-90 -8,-83! 6,-94 16,-80! 34,-78 32,-60! 44,-50 ' +
          '34,-38! 32,-22 15,-26! 4,-13 -10,-24! -26,-13 -31,-27! -52,-27 -45,-39!',
        wool,
        {
          shade: 8,
          rim: 3.4,
          inside:
            fill('-60,-30 -26,-38 -4,-30 20,-36 50,-34 40,-8 -60,-8', light, 0.9) +
            stroke('M-34 -62Q-26 -68 -20 -60M-12 -68Q-4 -74 2 -66M-20 -42Q-12 -48 -6 -40', darker(wool, 0.2), 2.4) +
            fill('! -37,-50 -33,-58 -29,-50 -21,-49 -27,-43 -26,-35 -33,-39 -40,-35 -39,-43 -45,-49', gem),
        },
      ),
    // Ears, then the face over their roots, then the cap of wool over the brow. The cap reaches
    // down to about -64 and the eyes are centred at -56, so a lower fringe would run behind them.
    head: ({ wool, fur, gem }) =>
      shape('4,-66! -12,-62 -20,-50! -6,-46 6,-54!', fur, {
        shade: 4,
        inside: fill('2,-62 -12,-54 4,-56', '#ff9ab0'),
      }) +
      shape('50,-68! 62,-66 70,-56! 58,-52 48,-58!', darker(fur, 0.1), 3) +
      shape('26,-84 44,-80 54,-64 52,-46 40,-36 26,-34 10,-38 2,-54 6,-74', fur, {
        shade: 6,
        inside: fill(oval(30, -40, 11, 7), '#ffffff', 0.7),
      }) +
      shape(
        '0,-68! -6,-80 6,-86! 8,-100 22,-96! 34,-104 42,-92! 56,-92 54,-78! 56,-68 46,-72! 36,-66 28,-74! 18,-64 10,-72!',
        wool,
        {
          shade: 6,
          rim: 3,
        },
      ) +
      shape('-4,-78! -16,-84 -22,-74 -14,-66 -8,-72! -14,-74 -10,-78 -2,-70!', gem, { shade: 3, line: 2.2 }) +
      stroke('M28 -46L28 -43M28 -43Q24 -39 21 -42M28 -43Q32 -39 35 -42', INK, 2.2) +
      blush(11, -48) +
      blush(46, -48, 4),
    eyes: gaze(
      'soft',
      [
        [18, -56, 5.4, 7.6],
        [39, -56, 4.8, 7.2],
      ],
      { iris: '#6a8ae8' },
    ),
  },
};
