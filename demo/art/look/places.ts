import { frameTile, measure } from '../world/brush/atlas';
import type { Creature } from '../world/brush/look';
import { isSeen, type Rig } from '../world/brush/rig';
import { monster, pet } from '../world/cast/creatures';
import { beast } from '../world/creatures/beast';
import { boneking, dragon, mammoth, sandworm } from '../world/creatures/boss/index';
import { lands } from '../world/lands';
import { marks } from '../world/lands/marks';
import type { Drawing } from './drawing';

// What stands on the map of the war: the lands' own houses, trees and creatures, seen from afar.

const { village, desert, snowfield, temple, cave } = lands;
const { village: town } = marks;

const PIXELS = 2;

/** As large as its field allows, with its foot on the lower edge. */
function place(art: string, size: number): Drawing {
  const { x, y, w, h } = measure(art);
  const side = Math.max(w, h);
  const area = { x: x + (w - side) / 2, y: y + h - side, w: side, h: side };
  const pixels = PIXELS * size;
  const { art: image } = frameTile('', art, area, pixels);
  const text = `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}" viewBox="0 0 ${pixels} ${pixels}">${image}</svg>`;
  return { art: text, size: [size, size] };
}

const at = (x: number, y: number, size: number, art: string): string =>
  `<g transform="translate(${x} ${y}) scale(${size})">${art}</g>`;

const creature = ([rig]: readonly Rig[]): string =>
  rig!.parts
    .filter(isSeen)
    .map((part) => part.pictures[part.picture])
    .join('');

const tame = (fur: string): string => creature(beast({ ...(pet.dragonet as Creature), fur }));
const great = (scale: string): string => creature(dragon({ ...(monster.dragon as Creature), scale }));

const CITY = 135;
export const base = (isRed: boolean): Drawing => place((isRed ? village.house : town.inn).art, CITY);
/** One of the dragons sits on the roof, in the colour of whose it is. */
export const school = (owner: string): Drawing => place(temple.sealed.art + at(-6, -166, 1.5, tame(owner)), CITY);
export const castle = (owner: string): Drawing =>
  place(
    at(-120, -20, 0.9, town.belltower.art) + at(110, -20, 0.9, town.tallhouse.art) + at(10, 10, 0.9, great(owner)),
    CITY,
  );

const SITE = 90;
/** Where errands wait, from the street to the mountains. */
const ERRANDS = [
  ...[village.well, village.sign, village.flowers, village.cart, village.pine, village.birch],
  ...[village.gate, village.bridge, cave.shardgate, snowfield.snowrock],
];
/** Gold mine, camp, stone of wishes, hollow tree, learned tree, lamp of the stars, workshop. */
const FINDS = [
  ...[cave.minedoor, village.tent, desert.obelisk, village.hollow, town.lamptree, marks.temple.skylamp, town.workshop],
];
const BEASTS = [
  mammoth(monster.mammoth as Creature),
  sandworm(monster.sandworm as Creature),
  dragon({ ...(monster.dragon as Creature), scale: '#8a5fd0', skin: '#f0a0d8' }),
  boneking(monster.boneking as Creature),
];

/** In the order of the events: errands, finds, sleeping beasts. */
export const sites = (): readonly Drawing[] =>
  [...[...ERRANDS, ...FINDS].map(({ art }) => art), ...BEASTS.map(creature)].map((art) => place(art, SITE));
