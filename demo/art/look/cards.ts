import type { Drawing } from './drawing';
import type { Painting } from './paintIcon';
import type { Pictures } from './pieces';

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
