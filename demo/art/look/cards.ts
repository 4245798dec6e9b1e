/*
 * Builds SVG text for small upright cards, for the taller grounds that tell about them, and for a
 * wide band behind offers. One table of colours and signs feeds both the privilege cards and their
 * grounds, so the place of a row decides which of them belong together. Grounds and band carry
 * insets, the borders that don't stretch, and their finer details are laid out to fit these.
 */
import type { Drawing, Size } from './drawing';
import { across, art, cut, down, evenly, INK, type Stop } from './grades';
import { mix, type Painting } from './paintIcon';
import { family, type Pictures } from './pieces';

/** A card on its end, its field in one colour within a golden rim. */
const card = (light: string, dark: string): Drawing => ({
  size: [64, 64],
  art: `<svg xmlns="http://www.w3.org/2000/svg" width="64" height="64" viewBox="0 0 64 64">
<defs><linearGradient id="rim" x1="0" y1="0" x2="0.6" y2="1"><stop offset="0" stop-color="#fff3b8"/><stop offset="0.5" stop-color="#e9ac45"/><stop offset="1" stop-color="#8a4a1d"/></linearGradient>
<linearGradient id="field" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${light}"/><stop offset="1" stop-color="${dark}"/></linearGradient></defs>
<rect x="9" y="3" width="46" height="58" rx="7" fill="#150e18"/><rect x="11" y="5" width="42" height="54" rx="5.5" fill="url(#rim)"/>
<rect x="15" y="9" width="34" height="46" rx="3" fill="#3a1c1a"/><rect x="16" y="10" width="32" height="44" rx="2.4" fill="url(#field)"/></svg>`,
});

/** Moon, star, dawn, sun, rainbow, meteor, galaxy and lighthouse. */
const PRIVILEGES: readonly (readonly [light: string, dark: string, sign: Painting])[] = [
  ['#3f5f9c', '#16204a', { icon: 'moon', front: 'night', inlay: 'frost' }],
  ['#5a4aa0', '#20164a', { icon: 'star-formation', front: 'gold' }],
  ['#f0a070', '#7a3050', { icon: 'sunrise', front: 'gold', inlay: 'ember' }],
  ['#6ac0e8', '#2a68a8', { icon: 'sun', front: 'gold', inlay: 'ember' }],
  ['#8ad8b0', '#2a7a80', { icon: 'rainbow-star', front: 'rose', inlay: 'gold' }],
  ['#4a3a70', '#1a1030', { icon: 'comet-spark', front: 'ember', inlay: 'gold' }],
  ['#3a2a6a', '#0c0a24', { icon: 'galaxy', front: 'violet', inlay: 'frost' }],
  ['#3a80a0', '#102a4a', { icon: 'lighthouse', front: 'paper', inlay: 'ember' }],
];

/** In the order of the cards, from 1. Below `image/item/cards`. */
export const privilegeCards = (): Pictures =>
  Object.fromEntries(
    PRIVILEGES.map(([light, dark, sign], i) => [
      `${i + 1}`,
      { layers: [card(light, dark), { ...sign, size: 36 }], size: [64, 64] },
    ]),
  );

/**
 * Shared by the privilege skies and the month ground. Their insets of 28 leave 40 by 72 in the
 * middle to stretch, as 96 - 56 = 40 and 128 - 56 = 72.
 */
const SIZE: Size = [96, 128];

/** Under what a privilege card tells about itself: its own sky. Letters stand on it. */
const sky = (light: string, dark: string): Drawing =>
  art(
    SIZE,
    `<defs>${down('sky', [
      [0, mix(mix(light, dark, 0.5), INK, 0.38)],
      [0.5, mix(dark, INK, 0.32)],
      [1, mix(dark, INK, 0.5)],
    ])}</defs><path d="${cut(SIZE, 0, 12)}" fill="${INK}" fill-opacity=".85"/><path d="${cut(SIZE, 1.5, 11.4)}" fill="${INK}"/><path d="${cut(SIZE, 5, 9.8)}" fill="url(#sky)"/>`,
    [28, 28, 28, 28],
  );
/**
 * Walks the same table as `privilegeCards` and also starts at 1, so a row put in between renumbers
 * cards and grounds alike.
 */
export const privilegeGrounds = (name: string): Pictures =>
  family(name, 1, PRIVILEGES, ([light, dark]) => sky(light, dark));

/** Under a card that lasts for a month, or for ever: its colour shines down from the upper edge. */
export const monthGround = (color: string): Drawing =>
  art(
    SIZE,
    `<defs>${down('rim', evenly([mix(color, '#ffffff', 0.6), color, mix(color, INK, 0.5)]))}${down('face', [
      [0, mix(color, '#1a2131', 0.62)],
      [0.4, mix(color, '#1a2131', 0.84)],
      [1, '#121724'],
    ])}</defs>
<path d="${cut(SIZE, 0, 12)}" fill="${INK}" fill-opacity=".85"/><path d="${cut(SIZE, 1.8, 11.2)}" fill="url(#rim)"/><path d="${cut(SIZE, 4.8, 10)}" fill="${INK}"/><path d="${cut(SIZE, 5.8, 9.6)}" fill="url(#face)"/><path d="${cut(SIZE, 8.4, 9)}" fill="none" stroke="url(#rim)" stroke-opacity=".4"/>`,
    [28, 28, 28, 28],
  );

const BAND: Size = [480, 48];
/** Across the screen, behind the first offers of a player: its ends fade out. */
export const offerBand = (color: string): Drawing => {
  // A stop is a place, a colour and, where given, an opacity. The ends keep the colour and lose
  // only their opacity, so the line doesn't turn dark as it fades.
  const line: readonly Stop[] = [
    [0, color, 0],
    [0.35, color, 0.9],
    [0.5, mix(color, '#ffffff', 0.65)],
    [0.65, color, 0.9],
    [1, color, 0],
  ];
  const [edge, middle] = [mix(color, INK, 0.9), mix(color, '#120d18', 0.84)];
  // The one colour from 0.48 to 0.52 covers x 230.4 to 249.6. What stretches, 232 to 248, lies
  // inside it, so a wider band only gets more of the same colour.
  const fade: readonly Stop[] = [
    [0, INK, 0],
    [0.3, edge, 0.96],
    [0.48, middle],
    [0.52, middle],
    [0.7, edge, 0.96],
    [1, INK, 0],
  ];
  // The insets of 10 at top and bottom hold all four lines, which lie above y 6 and below y 42, so
  // they keep their thickness in a higher band.
  return art(
    BAND,
    `<defs>${across('fade', fade)}${across('line', line)}</defs><path d="M0 0H480V48H0z" fill="url(#fade)"/>
<path d="M0 0H480V2.500H0zM0 45.500H480V48H0z" fill="url(#line)"/><path d="M0 5H480V6H0zM0 42H480V43H0z" fill="url(#line)" fill-opacity=".4"/>`,
    [10, 232, 10, 232],
  );
};
