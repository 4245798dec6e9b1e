// Village and forest: red roofs, round trees, moss.
import type { Choices } from '../brush/look';
import { box, cord, darker, fill, halo, INK, lighter, oval, shadow, shape, stroke, turn } from '../brush/paint';
import type { Scenery } from './brush';
import { blade, foliage, GOLD, ore, pane, pineTier, planks, rock, STONE, tiles, trunk, twinkle, WOOD } from './brush';

/**
 * Shared by both chests, which place it at different depths, since joining strings means painting
 * in order. The closed chest puts it before the lid, so the lid and its gold edge overlap the top
 * of the box; chest_open puts it last, so the front hides the lower part of the lid and treasure.
 * The two gold bands run from x -36 to -26 and from 26 to 36, flush with the ends of the 72 wide
 * planks, while the strip on top sticks out 3 at either side. It must stand above village, which
 * reads it while the module loads.
 */
const chestBody =
  planks(-36, -34, 72, 32, 4, '#b0703a') +
  shape(box(-39, -37, 78, 9, 2), GOLD, 3) +
  [-36, 26].map((x) => shape(box(x, -34, 10, 33, 1), GOLD, 4)).join('');

/** In the air around it, in its glass, and where its flame is. */
export const streetLamp = (air: string, glass: string, flame: string): string =>
  shadow(26, 8) +
  shape(box(-12, -9, 24, 10, 3), STONE, 3) +
  shape(box(-5, -128, 10, 122, 2), '#6a5478', 3) +
  cord('M0 -124Q4 -140 24 -136', '#6a5478', 4) +
  halo(24, -106, 46, air) +
  shape('! 12,-122 36,-122 33,-92 15,-92', glass, {
    shade: 4,
    inside: fill('24,-118! 30,-104 24,-96 18,-104', flame),
  }) +
  shape('! 8,-120 24,-134 40,-120', '#6a5478', 3) +
  shape(box(12, -94, 24, 7, 2), '#6a5478', 2);

/**
 * Pictures are joined once, at load, and painted in string order: shadows come before what stands
 * on them, pine tiers go from bottom to top, and the bridge's near beam follows its deck. Up is
 * negative y, with the foot near y 0. The house shadow stays outside the turn that enlarges the
 * house 1.3 times, so its 212 is already final size. In flowers, a head at (18,-24) gets a stem
 * from (12.6,0) and five petals 72 degrees apart, 5 from its centre; yellow petals get an orange
 * heart, because the usual yellow one would hardly show.
 */
export const village: Choices<Scenery> = {
  oak: {
    base: 22,
    art:
      shadow(78) +
      trunk(15, 92) +
      foliage(-46, -118, 50, 42, '#57ab45') +
      foliage(48, -114, 50, 42, '#57ab45') +
      foliage(0, -166, 64, 56, '#6cc04c', 11),
  },
  blossom: {
    base: 18,
    art:
      shadow(66) +
      trunk(12, 92, '#8a5a4a') +
      foliage(-36, -112, 42, 36, '#f08ab4') +
      foliage(38, -110, 40, 34, '#f08ab4') +
      foliage(2, -150, 54, 45, '#ffaacb', 10),
  },
  pine: {
    base: 16,
    art:
      shadow(58) +
      trunk(11, 50, '#8a5a3c') +
      pineTier(-44, 66, 84, '#2f8a62') +
      pineTier(-94, 54, 78, '#38996a') +
      pineTier(-142, 40, 74, '#45ab74'),
  },
  bush: {
    base: 30,
    art:
      shadow(50, 13) +
      foliage(-22, -22, 28, 22, '#57ab45', 7) +
      foliage(22, -22, 28, 22, '#57ab45', 7) +
      foliage(0, -34, 31, 26, '#6cc04c', 8) +
      [
        [-14, -40],
        [12, -30],
        [-26, -20],
        [26, -18],
        [6, -50],
      ]
        .map(([x, y]) => shape(oval(x, y, 4.5), '#ff5a5a', { line: 1.8, shade: 2, rim: 1.6 }))
        .join(''),
  },
  flowers: {
    base: 0,
    art:
      shadow(34, 8) +
      (
        [
          [-20, -20, '#ff7a9a'],
          [18, -24, '#ffd45e'],
          [-2, -34, '#ffffff'],
          [30, -12, '#b98aff'],
          [-32, -8, '#ffffff'],
        ] as const
      )
        .map(
          ([x, y, c]) =>
            cord(`M${x * 0.7} 0Q${x} ${y / 2} ${x} ${y}`, '#4f9f3f', 2.8) +
            shape(
              [0, 72, 144, 216, 288]
                .map((a) =>
                  oval(
                    x + Math.cos((a * Math.PI) / 180) * 5,
                    Number((y + Math.sin((a * Math.PI) / 180) * 5).toFixed(1)),
                    4.6,
                  ),
                )
                .join(''),
              c,
              { line: 2, shade: 0, rim: 0, glow: false },
            ) +
            fill(oval(x, y, 3.6), c === '#ffd45e' ? '#ff9a3c' : '#ffc93f'),
        )
        .join(''),
  },
  rock: {
    base: 34,
    art:
      shadow(48, 13) +
      rock('-42,-4 -38,-30 -14,-50 14,-46 38,-24 42,-2 20,4 -24,4', '-34,-30 -14,-50 14,-46 24,-34 -8,-26') +
      rock('20,2 24,-16 40,-20 52,-8 52,4', '25,-15 40,-20 48,-11 34,-10'),
  },
  boulder: {
    base: 62,
    art:
      shadow(84, 21) +
      rock('-74,-6 -70,-56 -36,-98 18,-104 60,-70 76,-24 70,2 20,8 -50,6', '-64,-56 -36,-98 18,-104 44,-76 -4,-58') +
      stroke('M30 -50L18 -36L24 -22M-44 -34L-34 -22', darker(STONE, 0.4), 3.2) +
      shape(
        '-60,-62! -48,-94 -20,-110 18,-112 48,-90! 40,-78 28,-88 18,-72 4,-86 -10,-70 -24,-84 -38,-62 -48,-72',
        '#7cc84a',
        { shade: 6, rim: 3.5 },
      ),
  },
  fence: {
    base: 50,
    art:
      shadow(58, 9) +
      shape(box(-56, -42, 112, 10, 3), WOOD, 3) +
      shape(box(-56, -22, 112, 10, 3), WOOD, 3) +
      [-40, 0, 40]
        .map((x) =>
          shape(`! ${x - 9},0 ${x - 9},-50 ${x},-60 ${x + 9},-50 ${x + 9},0`, lighter(WOOD, 0.15), {
            shade: 5,
            inside: fill(oval(x, -37, 2), INK) + fill(oval(x, -17, 2), INK),
          }),
        )
        .join(''),
  },
  house: {
    base: 154,
    art:
      shadow(212, 42) +
      turn(
        shape(box(62, -290, 30, 66, 2), '#b4786a', {
          shade: 7,
          inside: stroke('M62 -272H92M62 -254H92M78 -290V-272M72 -272V-254M84 -254V-236', darker('#b4786a', 0.4), 2.4),
        }) +
          shape(box(57, -296, 40, 11, 3), '#d09a86', 3) +
          shape(box(-112, -130, 224, 130, 3), '#ffeccb', {
            shade: 12,
            inside: fill(box(-112, -130, 224, 26), '#5a3a6e', 0.35),
          }) +
          shape(box(-116, -20, 232, 22, 4), STONE, {
            shade: 5,
            inside: stroke('M-84 -20V2M-44 -20V2M44 -20V2M84 -20V2', darker(STONE, 0.35), 2.6),
          }) +
          [-112, 100].map((x) => shape(box(x, -128, 13, 110, 2), WOOD, 4)).join('') +
          shape(`M-27 0L-27 -62Q-27 -90 0 -90Q27 -90 27 -62L27 0Z`, '#8a5230', {
            shade: 8,
            inside: stroke('M-9 -92V0M9 -92V0', '#5a3424', 2.6),
          }) +
          fill(oval(17, -42, 4), GOLD) +
          shape(box(-36, -4, 72, 10, 3), lighter(STONE, 0.3), 3) +
          pane(-66, -86) +
          pane(66, -86) +
          [-66, 66]
            .map(
              (x) =>
                shape(box(x - 25, -44, 50, 12, 3), WOOD, 3) +
                [-15, -5, 5, 15]
                  .map((d, i) => fill(oval(x + d, -48, 6.5, 5.5), i % 2 ? '#ff7a9a' : '#ffd45e'))
                  .join(''),
            )
            .join('') +
          shape('! -84,-256 84,-256 146,-116 132,-106 -132,-106 -146,-116', '#e0604a', {
            shade: 14,
            rim: 5,
            inside: tiles(-84, 84, -256, -112, 62, '#e0604a'),
          }) +
          shape(box(-92, -266, 184, 15, 7), lighter('#e0604a', 0.25), 4) +
          shape('! -34,-116 0,-176 34,-116', '#ffeccb', 6) +
          shape(oval(0, -136, 11), '#7fd4f4', 4) +
          cord('M-42 -108L0 -182L42 -108', '#c84a3c', 9),
        0,
        0,
        0,
        1.3,
      ),
  },
  tent: {
    base: 74,
    art:
      shadow(108, 24) +
      cord('M0 -150V-170', WOOD, 4) +
      shape('! 0,-170 34,-160 0,-150', '#ffc93f', 3) +
      shape('0,-152! 34,-92 94,-4! 50,4 0,7 -50,4 -94,-4! -34,-92', '#f4ead2', {
        shade: 14,
        rim: 4,
        inside:
          fill('0,-152! -26,-88 -56,8! -98,8! -40,-88', '#e8604e') +
          fill('0,-152! 26,-88 56,8! 98,8! 40,-88', '#e8604e'),
      }) +
      shape('0,-98! 14,-46 30,5! 0,7 -30,5! -14,-46', '#4a2c52', { shade: 0, rim: 0 }) +
      shape('0,-100! -14,-50 -30,5! -46,4! -26,-40', '#fff6e0', 5) +
      shape('0,-100! 14,-50 30,5! 46,4! 26,-40', '#fff6e0', 5),
  },
  gate: {
    gate: true,
    base: 84,
    art:
      shadow(112, 27) +
      shape('-92,-8 -70,-24 70,-24 92,-8 76,8 -76,8', STONE, 7) +
      shape('-70,-18 -54,-30 54,-30 70,-18 56,-6 -56,-6', lighter(STONE, 0.3), 6) +
      fill('M-66 -24V-112A66 78 0 0 1 66 -112V-24Z', '#2f5fd0') +
      fill(oval(0, -112, 56, 67), '#3f9af0') +
      fill(oval(0, -112, 42, 52), '#6fd8ff') +
      stroke(
        'M-44 -112Q-40 -168 6 -166Q44 -160 40 -112Q34 -74 0 -74Q-28 -76 -26 -110Q-22 -140 4 -138Q22 -132 18 -110',
        '#e4fbff',
        6,
        0.85,
      ) +
      halo(0, -112, 44) +
      shape(`M-80 -18L-80 -112A80 92 0 0 1 80 -112L80 -18L54 -18L54 -112A54 66 0 0 0 -54 -112L-54 -18Z`, STONE, {
        shade: 0,
        rim: 4,
        inside:
          [-80, -56, -30, 0, 30, 56, 80]
            .map(
              (a) =>
                `<g transform="translate(0 -112) rotate(${a})">${stroke('M0 -60V-100', darker(STONE, 0.4), 3)}</g>`,
            )
            .join('') +
          stroke('M-84 -76H-50M-84 -46H-50M84 -76H50M84 -46H50', darker(STONE, 0.4), 3) +
          stroke('M-54 -18V-112A54 66 0 0 1 54 -112V-18', '#5a4a8a', 8, 0.4),
      }) +
      shape('! 0,-222 17,-202 0,-180 -17,-202', '#5fe0ff', { shade: 5, rim: 3 }) +
      [-1, 1].map((s) => stroke(`M${s * 67} -66l5 7l-5 7l-5 -7Z`, '#7ff0ff', 3.4)).join(''),
  },
  chest: {
    base: 36,
    art:
      shadow(50, 12) +
      chestBody +
      shape('-38,-34! -38,-54 -28,-66 0,-69 28,-66 38,-54 38,-34!', '#c98246', {
        shade: 6,
        inside: stroke('M-18 -70V-34M0 -70V-34M18 -70V-34', darker('#c98246', 0.4), 2.6),
      }) +
      shape(box(-40, -39, 80, 8, 2), GOLD, 3) +
      [-37, 27].map((x) => shape(`${x},-35! ${x},-58! ${x + 10},-62! ${x + 10},-35!`, GOLD, 4)).join('') +
      shape(box(-9, -44, 18, 20, 4), '#ffe27a', 4) +
      fill(oval(0, -36, 3), INK) +
      stroke('M0 -35V-30', INK, 3),
  },
  chest_open: {
    base: 36,
    art:
      shadow(50, 12) +
      shape('-38,-40! -42,-74 -30,-90 0,-94 30,-90 42,-74 38,-40!', '#8a5230', {
        shade: 6,
        inside: stroke('M-18 -94V-38M0 -94V-38M18 -94V-38', '#5a3424', 2.6),
      }) +
      stroke('M-38 -42Q-42 -74 -30 -88Q0 -96 30 -88Q42 -74 38 -42', GOLD, 5) +
      halo(0, -52, 56, 'fire', 40) +
      shape('-32,-34! -26,-48 -10,-56 8,-54 26,-48 32,-34!', GOLD, {
        shade: 6,
        inside: [
          [-18, -44],
          [-4, -50],
          [10, -47],
          [20, -42],
          [2, -40],
        ]
          .map(([x, y]) => stroke(oval(x, y, 6, 4), '#c9842a', 2))
          .join(''),
      }) +
      shape('! -12,-54 -5,-64 3,-54 -5,-46', '#ff5a7a', 3) +
      shape('! 10,-52 17,-60 24,-52 17,-45', '#5fe0ff', 3) +
      chestBody,
  },
  pillar: {
    base: 26,
    art:
      shadow(42, 12) +
      shape(box(-30, -16, 60, 18, 4), STONE, 6) +
      shape('! -20,-16 -18,-128 -6,-140 2,-130 12,-138 19,-124 20,-16', lighter(STONE, 0.2), {
        shade: 8,
        rim: 3.5,
        inside: stroke('M-8 -132V-16M6 -134V-16', darker(STONE, 0.25), 3.4),
      }) +
      shape(box(-24, -30, 48, 15, 4), STONE, 4) +
      cord('M-22 -34Q-4 -48 -10 -66Q-14 -82 8 -92', '#57ab45', 3.4) +
      [
        [-8, -52, 20],
        [-16, -66, -30],
        [-4, -82, 30],
        [10, -94, 0],
      ]
        .map(([x, y, a]) => turn(shape('0,-7! 8,0 0,7! -8,0', '#6cc04c', { line: 2, shade: 2 }), x, y, a))
        .join(''),
  },
  lantern: { base: 10, art: streetLamp('fire', '#ffe58a', '#ff9a3c') },
  sign: {
    base: 10,
    art:
      shadow(30, 9) +
      shape(box(-5, -78, 11, 80, 2), WOOD, 4) +
      shape('! -34,-74 26,-76 44,-60 26,-44 -34,-46', lighter(WOOD, 0.25), {
        shade: 5,
        inside: stroke('M-24 -66H16M-24 -55H8', darker(WOOD, 0.3), 3.6),
      }),
  },
  stump: {
    base: 26,
    art:
      shadow(40, 11) +
      shape('-26,-34! 26,-34! 28,-14 40,0! 16,-4 0,4 -16,-4 -40,0! -28,-14', WOOD, 7) +
      shape(oval(0, -35, 27, 11), '#f0cf9a', {
        shade: 0,
        inside: stroke(oval(0, -35, 17, 6.5), '#c9985a', 2.6) + stroke(oval(0, -35, 7, 2.5), '#c9985a', 2.6),
      }),
  },
  well: {
    base: 44,
    art:
      shadow(66, 18) +
      shape('-44,-38! 44,-38! 43,-6 0,7 -43,-6', STONE, {
        shade: 8,
        inside: stroke(
          'M-44 -20Q0 -8 44 -20M-24 -32V-14M2 -30V-12M28 -32V-14M-12 -13V4M16 -13V4',
          darker(STONE, 0.35),
          2.8,
        ),
      }) +
      shape(oval(0, -39, 47, 15), lighter(STONE, 0.35), { shade: 0 }) +
      shape(oval(0, -38, 34, 9), '#2f6fb8', { line: 2, shade: 4, rim: 0 }) +
      [-40, 31].map((x) => shape(box(x, -122, 9, 84, 2), WOOD, 4)).join('') +
      cord('M-34 -96H34', WOOD, 5) +
      stroke('M2 -94V-72', '#e8d0a0', 3.4) +
      shape('! -10,-74 14,-74 11,-54 -7,-54', '#b8804a', { shade: 4, inside: stroke('M-10 -66H14', '#6a5478', 3) }) +
      shape('! -34,-154 34,-154 62,-110 -62,-110', '#e0604a', {
        shade: 9,
        rim: 4,
        inside: tiles(-34, 34, -154, -110, 28, '#e0604a'),
      }) +
      shape(box(-40, -161, 80, 11, 5), lighter('#e0604a', 0.25), 3),
  },
  cart: {
    base: 64,
    art:
      shadow(84, 17) +
      cord('M56 -40L98 -22', WOOD, 6) +
      shape('-56,-62! -50,-90 -20,-104 18,-102 48,-88 54,-62!', '#f2c84e', {
        shade: 9,
        rim: 3.5,
        inside: stroke(
          'M-40 -68l8 -14M-18 -72l5 -20M6 -70l-3 -22M26 -70l8 -14M-30 -90l10 4M14 -94l10 6',
          '#c9922e',
          3.2,
        ),
      }) +
      planks(-62, -66, 124, 34, 5) +
      shape(box(-67, -70, 134, 9, 3), lighter(WOOD, 0.2), 3) +
      [-30, 34]
        .map(
          (x) =>
            shape(oval(x, -22, 24), '#7a4a34', { shade: 5, rim: 3 }) +
            fill(oval(x, -22, 15), '#4f3338') +
            stroke(
              `M${x - 15} -22H${x + 15}M${x} -37V-7M${x - 10} -32L${x + 10} -12M${x + 10} -32L${x - 10} -12`,
              '#b8804a',
              3.6,
            ) +
            fill(oval(x, -22, 5), GOLD),
        )
        .join(''),
  },
  barrel: {
    base: 24,
    art:
      shadow(36, 10) +
      shape('-20,-54! -26,-28 -20,0! 0,4 20,0! 26,-28 20,-54!', '#b8784a', {
        shade: 7,
        inside:
          stroke('M-9 -54Q-13 -28 -9 3M9 -54Q13 -28 9 3', darker('#b8784a', 0.4), 2.4) +
          stroke('M-28 -42Q0 -36 28 -42M-28 -12Q0 -6 28 -12', '#6a5478', 6),
      }) +
      shape(oval(0, -54, 21, 7), '#e0a870', { shade: 0, inside: stroke('M-8 -62V-46M8 -62V-46', '#a8683c', 2.2) }),
  },
  birch: {
    gather: 'wood',
    base: 16,
    art:
      shadow(60) +
      shape('-10,-130! 10,-130! 11,-40 20,-1! 8,-4 0,3 -8,-4 -20,-1! -11,-40', '#f4ecdf', {
        shade: 5,
        inside: stroke('M-10 -96h9M4 -80h8M-10 -30h8M3 -16h8M2 -112h9', '#5a4a5e', 4),
      }) +
      shape('! 16,-62 -2,-52 16,-40', '#e8a860', 2) +
      turn(cord('M0 0L38 -16', WOOD, 5) + shape('-8,-10! 6,-14! 8,8 2,16! -10,12 -14,2', '#c4cce0', 4), 8, -52, -8) +
      foliage(-34, -128, 38, 34, '#a8c83e', 8) +
      foliage(36, -132, 38, 34, '#a8c83e', 8) +
      foliage(0, -174, 48, 44, '#c4dc52', 10) +
      twinkle(34, -92, 10),
  },
  copper: { gather: 'ore', base: 36, art: ore('#a4a6bc', '#ff9a52', 'lumps') },
  bellflower: {
    gather: 'herb',
    base: 0,
    art:
      shadow(34, 8) +
      blade(-6, 0, -34, -24, '#57ab45') +
      blade(6, 0, 34, -22, '#57ab45') +
      blade(0, 2, 12, -26, '#6cc04c') +
      [
        [-16, -58, -22],
        [18, -52, 20],
        [2, -74, 0],
      ]
        .map(
          ([x, y, a]) =>
            cord(`M0 -2Q${x * 0.2} ${y * 0.7} ${x} ${y}`, '#4f9f3f', 2.8) +
            turn(
              shape('0,-10 9,-4 10,8 15,15! 7,13 0,17! -7,13 -15,15! -10,8 -9,-4', '#8f7cf4', {
                line: 2.2,
                shade: 4,
                rim: 2.4,
              }) + fill(oval(0, 15, 3), GOLD),
              x,
              y + 2,
              a,
            ),
        )
        .join('') +
      twinkle(24, -78, 10),
  },
  hollow: {
    door: true,
    base: 96,
    art:
      shadow(140, 30) +
      shape(
        '-78,-150! -60,-182! -44,-160 -24,-204! -4,-170 22,-192! 40,-160 62,-176! 80,-146 82,-60 104,-22 138,2! 84,-4 48,10 0,4 ' +
          '-48,10 -84,-4 -138,2! -104,-22 -82,-60',
        '#9a6a48',
        {
          shade: 20,
          rim: 5,
          inside: stroke(
            'M-64 -140Q-74 -70 -62 -20M64 -140Q74 -70 62 -20M-36 -166Q-40 -150 -38 -140M24 ' +
              '-170Q28 -152 26 -142M-88 -26L-112 -8M90 -26L112 -8',
            '#6a4238',
            4,
          ),
        },
      ) +
      shape('-44,4! -52,-58 -36,-108 0,-124 36,-108 52,-58 44,4! 0,10', '#6a4238', { shade: 0, rim: 3 }) +
      shape('-33,5! -40,-56 -27,-96 0,-110 27,-96 40,-56 33,5! 0,9', '#2a1740', {
        line: 2,
        shade: 0,
        rim: 0,
        inside: fill('-36,10 -20,-16 0,-22 20,-16 36,10', '#4f3a78', 0.8),
      }) +
      [
        [-10, -62],
        [10, -62],
      ]
        .map(([x, y]) => fill(oval(x, y, 5.5, 7), '#ffe14d') + fill(oval(x + 1, y, 2, 5), INK))
        .join('') +
      shape(
        '-84,-148! -62,-186 -42,-166 -24,-208 0,-176 22,-196 42,-166 64,-180 86,-146! 70,-130 58,-146 44,-128 28,-146 8,-132 ' +
          '-10,-148 -30,-128 -48,-146 -66,-130',
        '#7cc84a',
        { shade: 7, rim: 4 },
      ) +
      [
        [-74, -40, 1],
        [-64, -22, 0.7],
        [78, -30, 0.9],
      ]
        .map(([x, y, s]) =>
          turn(
            shape('-5,-2! -4,-14 4,-14 5,-2!', '#ffeccc', 2) +
              shape('-15,-12! -10,-24 0,-28 10,-24 15,-12! 0,-9', '#e8504a', {
                shade: 3,
                inside: fill(oval(-4, -20, 3), '#ffffff') + fill(oval(6, -17, 2.4), '#ffffff'),
              }),
            x,
            y,
            0,
            s,
          ),
        )
        .join(''),
  },
  bridge: {
    flat: true,
    base: 0,
    art:
      [-100, -34, 34, 100].map((x) => shape(box(x - 6, -66, 12, 40, 3), WOOD, 3)).join('') +
      shape(box(-112, -60, 224, 9, 4), lighter(WOOD, 0.2), 3) +
      shape('-118,-30! 0,-40 118,-30! 122,34! 0,24 -122,34!', '#b8804a', {
        shade: 8,
        rim: 4,
        inside:
          Array.from({ length: 11 }, (_, i) => stroke(`M${-100 + i * 20} -44V40`, darker('#b8804a', 0.42), 2.8)).join(
            '',
          ) +
          [-90, -50, 10, 50, 90]
            .map((x, i) => stroke(`M${x} ${-16 + i * 7}v14`, lighter('#b8804a', 0.35), 2.6))
            .join(''),
      }) +
      shape('-126,30! 0,19 126,30! 126,42! 0,31 -126,42!', WOOD, { shade: 4, rim: 3 }),
  },
};
