/*
 * Draws the grounds, rims, badges and shrines that show whether something is chosen, due, locked
 * or of some quality. The functions share a pattern: gradients are defined under ids such as `rim`
 * and `face`, then shapes are stacked from a dark base up to the coloured face, so the ids in the
 * definitions and in the shapes must agree. Shared shapes and paints come from the grades module,
 * and states are told apart by colours, widths and small extras. Functions that return a list keep
 * a fixed order.
 */
import type { Drawing, Size } from './drawing';
import {
  art,
  BRASS,
  cut,
  down,
  evenly,
  gem,
  INK,
  oddsBadge,
  oddsRow,
  paints,
  RAINBOW,
  type Stop,
  stops,
} from './grades';
import { mix } from './paintIcon';

/** Grounds and badges that tell a state or a kind. */

const EMBER: readonly Stop[] = [
  [0, '#fff0a8'],
  [0.5, '#ffb340'],
  [1, '#e8621f'],
];

/**
 * `rim` takes ready stops, while `face` takes plain colours that are spread here. A larger `width`
 * raises the second number given to `cut` for the face and lowers the third: 1.6 gives 2.6 and
 * about 8.47, 2.4 gives 3.4 and 8.2. `more` is put in last and so lies on top.
 */
const card = (rim: readonly Stop[], face: readonly string[], width = 1.6, more = ''): Drawing => {
  const size: Size = [64, 64];
  return art(
    size,
    `<defs>${down('rim', rim)}${down('face', evenly(face))}</defs>
<path d="${cut(size, 0, 9)}" fill="${INK}" fill-opacity=".65"/><path d="${cut(size, 1, 9)}" fill="url(#rim)"/>
<path d="${cut(size, 1 + width, 9 - width / 3)}" fill="url(#face)"/>${more}`,
    [20, 20, 20, 20],
  );
};

/** A trip of pets: on the way, back, robbed, none. */
export const tripGrounds = (): readonly Drawing[] => [
  card(evenly(['#a8dcff', '#4f95d8', '#28508c']), ['#35598a', '#263f68', '#1e3052']),
  card(EMBER, ['#6b5238', '#4d3a34', '#5c3f2c'], 2.4),
  card(evenly(['#ff9a86', '#e8433f', '#8a1c2a']), ['#702f3a', '#4c2430', '#3a1a26'], 2.4),
  card(evenly(['#4a566e', '#2c364a']), ['#171d2b', '#1c2434'], 1.2),
];

/** Round what is chosen, open in the middle. */
export const chosenRim = (): Drawing => {
  const size: Size = [64, 64];
  // One outline is stroked three times, from wide to narrow: a faint glow of 6, ink of 4.4 and the
  // ember line of 2.6. That leaves 0.9 of ink on either side of the line and 0.8 of glow beyond
  // it. The fill is switched off on the group, which keeps the middle open.
  return art(
    size,
    `<defs>${down('rim', EMBER)}</defs><g fill="none"><path d="${cut(size, 3, 8)}" stroke="#ffb340" stroke-opacity=".3" stroke-width="6"/><path d="${cut(size, 3, 8)}" stroke="${INK}" stroke-width="4.400"/><path d="${cut(size, 3, 8)}" stroke="url(#rim)" stroke-width="2.600"/></g>`,
    [20, 20, 20, 20],
  );
};

/** Under a prize that waits, and under one that doesn't yet. */
export const prizeSeat = (isDue: boolean): Drawing => {
  const size: Size = [108, 108];
  // Clockwise from the upper left, 11 from each side: 108 - 11 = 97. They have to follow if the
  // size changes.
  const corners = [
    [11, 11],
    [97, 11],
    [97, 97],
    [11, 97],
  ] as const;
  // A prize that is due differs in more than colour: its face starts at 7 and not at 5, and a gem
  // lies on each corner. The gems come after the face, which would otherwise cover them.
  return art(
    size,
    `<defs>${down('rim', isDue ? EMBER : evenly(['#7c8db0', '#42506c', '#2a3449']))}${down('face', evenly(isDue ? ['#8a5a2c', '#5e4338'] : ['#1c2436', '#242e44']))}</defs>
<path d="${cut(size, 1, 18)}" fill="${INK}"/><path d="${cut(size, 3, 17.5)}" fill="url(#rim)"/><path d="${cut(size, isDue ? 7 : 5, 16.5)}" fill="url(#face)"/>
${isDue ? corners.map(([x, y]) => gem(x, y, 5, '#fff')).join('') : ''}`,
  );
};

/** What a pet can do is written on it. */
export const talentChip = (quality: number): Drawing => {
  const size: Size = [64, 44];
  // `defs` has to bring both `rim` and `face`, since this chip defines no gradient itself. A rank
  // of 0 leaves out the two slanted stripes at the upper corners, and any other rank shows the
  // same pair. They mirror each other about x 32, half the width.
  const { defs, rank } = paints(quality);
  return art(
    size,
    `<defs>${defs}</defs><path d="${cut(size, 0, 9)}" fill="${INK}" fill-opacity=".85"/><path d="${cut(size, 1.4, 8.6)}" fill="url(#rim)"/><path d="${cut(size, 3.4, 8)}" fill="${INK}"/><path d="${cut(size, 4.2, 7.8)}" fill="url(#face)"/>
${rank ? `<path d="M3 13L13 3H19L3 19zM61 13L51 3H45L61 19z" fill="url(#rim)"/>` : ''}`,
    [20, 20, 12, 20],
  );
};

/** Over the corner of somebody in battle: the first place, and those beside it. */
export const placeTag = (isMain: boolean): Drawing =>
  art(
    [56, 24],
    `<defs>${down('face', evenly(isMain ? ['#ffc45a', '#ee6a24', '#a8281c'] : ['#7ecbff', '#3478cc', '#1f4688']))}</defs>
<path d="M0 0H56L48 12L56 24H0z" fill="${INK}" fill-opacity=".85"/><path d="M0 1.500H52.500L45.600 12L52.500 22.500H0z" fill="url(#face)"/><path d="M0 1.500H52.500L51.800 2.600H0z" fill="#fff" fill-opacity=".7"/>`,
    [0, 20, 0, 12],
  );

/**
 * Centred on 34 34, the middle of the 68 square. `crest` draws it in ink, then as the rim, then
 * shrunk to 0.86 about that same point as the face, so an outline off the centre would give a rim
 * of uneven width.
 */
const SHIELD = 'M34 2L62 10V34C62 50 50 60 34 66C18 60 6 50 6 34V10z';
/** Under the sign of a profession. */
export const crest = (color: string): Drawing =>
  art(
    [68, 68],
    `<defs>${down('rim', BRASS)}${down('face', evenly([mix(color, INK, 0.25), mix(color, INK, 0.6), mix(color, INK, 0.78)]))}</defs>
<path d="${SHIELD}" fill="${INK}" stroke="${INK}" stroke-width="3" stroke-linejoin="round"/><path d="${SHIELD}" fill="url(#rim)"/>
<g transform="translate(34 34) scale(.86) translate(-34 -34)"><path d="${SHIELD}" fill="url(#face)" stroke="${INK}" stroke-width="1.500"/><path d="M34 2L62 10V20L34 12L6 20V10z" fill="#fff" fill-opacity=".16"/></g>`,
  );

/** A coin with a sign on it. */
export const coin = (sign: Drawing, color: string): Drawing => ({
  size: [44, 44],
  layers: [
    art(
      [44, 44],
      `<defs>${down('rim', BRASS)}${down('face', evenly([mix(color, INK, 0.35), mix(color, INK, 0.72)]))}</defs><circle cx="22" cy="22" r="21.500" fill="${INK}"/><circle cx="22" cy="22" r="20" fill="url(#rim)"/><circle cx="22" cy="22" r="16.800" fill="${INK}"/><circle cx="22" cy="22" r="16" fill="url(#face)"/>`,
    ),
    sign,
  ],
});

/** Skills of a suit burn hotter from one to the next. */
const SOULS = ['#6fa8ff', '#a57bff', '#ff6fc4', '#ff7a3a', '#ffd24a', '#8affd8'];
/**
 * Handed over bare, `oddsRow` is also called with the index as its second argument. `soulBadges`
 * wraps its call because there the second argument has to be `true`.
 */
export const soulRows = (): readonly Drawing[] => SOULS.map(oddsRow);
export const soulBadges = (): readonly Drawing[] => SOULS.map((color) => oddsBadge(color, true));

/** One square of a gem. Beside another one no line shows between them. */
export const gemSquare = (color: string): Drawing => {
  // Light falls from the upper left: the top facet takes `light`, the left one the plain colour,
  // the right and bottom ones `dark`. Top and right are partly transparent, so the ground of
  // `deep` shows through and softens them.
  const [light, deep, dark] = [mix(color, '#ffffff', 0.42), mix(color, INK, 0.3), mix(color, INK, 0.55)];
  return art(
    [84, 84],
    `<path d="M0 0H84V84H0z" fill="${deep}"/><path d="M0 0H84L62 22H22z" fill="${light}" fill-opacity=".75"/><path d="M0 0L22 22V62L0 84z" fill="${color}"/><path d="M84 0V84L62 62V22z" fill="${dark}" fill-opacity=".55"/><path d="M0 84L22 62H62L84 84z" fill="${dark}"/><path d="M22 22H62V62H22z" fill="${mix(color, INK, 0.42)}"/><path d="M22 22H62L22 62z" fill="#fff" fill-opacity=".1"/>`,
  );
};

/** Behind an artifact: a shrine in the colour of its quality. */
export const shrine = (quality: number): Drawing => {
  const { defs, color: own, light, dark, rank } = paints(quality);
  // Quality 10 takes the third colour of the rainbow for the well in place of its own. The rim
  // still comes from `defs`, and the gems keep `light`.
  const color = quality === 10 ? RAINBOW[2]! : own;
  const rays = Array.from(
    { length: 12 },
    (_, i) => `<path d="M-5 -58L0 -66L5 -58L13 0H-13z" transform="rotate(${i * 30})"/>`,
  );
  // Rank 0 gives slice(0, 0) and so no gems; from rank 1 on, all four appear. Higher ranks add no
  // more, but rank 2 gets an extra ring inside the well.
  const gems = [0, 90, 180, 270].slice(0, 4 * Math.min(1, rank));
  return art(
    [160, 160],
    `<defs>${defs}<radialGradient id="well" cx=".5" cy=".42" r=".62"><stop offset="0" stop-color="${color}"/><stop offset=".55" stop-color="${mix(color, dark, 0.7)}"/><stop offset="1" stop-color="${mix(dark, INK, 0.4)}"/></radialGradient></defs>
<g transform="translate(80 80)"><circle r="78" fill="${INK}"/><circle r="76" fill="url(#rim)"/><circle r="68" fill="${INK}"/><circle r="66.500" fill="url(#well)"/><g fill="#fff" fill-opacity=".09">${rays.join('')}</g>
${rank === 2 ? '<circle r="60" fill="none" stroke="url(#rim)" stroke-opacity=".7" stroke-width="1.600"/>' : ''}${gems.map((turn) => `<g transform="rotate(${turn})">${gem(0, -71, 6.5, light)}</g>`).join('')}</g>`,
  );
};

/** Where an artifact could stand: nobody has it yet, or the place is still locked. */
export const emptyShrine = (isLocked: boolean): Drawing => {
  const rim = evenly(isLocked ? ['#3c465c', '#252d3f', '#171d2b'] : ['#8b9ab8', '#55647f', '#2f3a52']);
  const well = evenly(isLocked ? ['#141a28', '#0e131f'] : ['#33405a', '#1c2437']);
  // Five bars, each 4 wide and as tall as the well in its middle. The outer ones are too long for
  // the round opening, which at x 40 is only about 53 high on either side, so the clip `hole`
  // trims them.
  const bars = [-40, -20, 0, 20, 40].map((x) => `<path d="M${x - 2} -66H${x + 2}V66H${x - 2}z"/>`);
  // The circles have the radii of `shrine`, so an empty place and a filled one line up. The dashes
  // of the open place come out even: a circle of radius 56 measures about 351.9, which is 20 times
  // 10 + 7.59.
  return art(
    [160, 160],
    `<defs>${down('rim', rim)}<radialGradient id="well" cx=".5" cy=".42" r=".62">${stops(well)}</radialGradient><clipPath id="hole"><circle r="66.500"/></clipPath></defs>
<g transform="translate(80 80)"><circle r="78" fill="${INK}"/><circle r="76" fill="url(#rim)"/><circle r="68" fill="${INK}"/><circle r="66.500" fill="url(#well)"/>
${isLocked ? `<g fill="#3a445a" stroke="${INK}" stroke-width="1.400" clip-path="url(#hole)">${bars.join('')}<path d="M-70 -3H70V3H-70z"/></g>` : '<circle r="56" fill="none" stroke="#8b9ab8" stroke-opacity=".28" stroke-width="1.600" stroke-dasharray="10 7.590"/>'}</g>`,
  );
};

const STEEL = evenly(['#a9b8d4', '#62728f', '#34415c']);
/** Where a soul card can be laid. */
export const cardPlace = (): Drawing => {
  const size: Size = [150, 210];
  return art(
    size,
    `<defs>${down('rim', STEEL)}${down('face', evenly(['#3c4a68', '#232c44', '#2c3852']))}</defs>
<path d="${cut(size, 0, 13)}" fill="${INK}"/><path d="${cut(size, 1.2, 12.6)}" fill="url(#rim)"/><path d="${cut(size, 3.4, 11.8)}" fill="url(#face)"/>
<path d="${cut(size, 13, 12)}" fill="none" stroke="#a9b8d4" stroke-opacity=".42" stroke-width="1.800" stroke-dasharray="9 6"/>`,
  );
};

/** On the map of the world, around the hero's head: the gate in which he stands. */
export const ownGate = (): Drawing => {
  // Eight points, 45 degrees apart. Their feet, at 36 from the middle, vanish under the ink ring,
  // which spans 29.5 to 40.5 and is drawn after them.
  const rays = Array.from({ length: 8 }, (_, i) => `<path d="M-7 -36L0 -47L7 -36z" transform="rotate(${i * 45})"/>`);
  // The dashed line closes without a broken dash: a circle of radius 35 measures about 219.9,
  // which is 24 times 4 + 5.163. Change the radius and the gap has to be worked out anew.
  return art(
    [96, 96],
    `<defs>${down('rim', EMBER)}</defs><g transform="translate(48 48)"><g fill="url(#rim)" stroke="${INK}" stroke-width="2.400" stroke-linejoin="round">${rays.join('')}</g>
<circle r="35" fill="none" stroke="${INK}" stroke-width="11"/><circle r="35" fill="none" stroke="url(#rim)" stroke-width="7"/><circle r="35" fill="none" stroke="#7a3a1c" stroke-width="1.600" stroke-dasharray="4 5.163"/></g>`,
  );
};
