import { frameTile, measure } from '../world/brush/atlas';
import type { Creature } from '../world/brush/look';
import { isSeen, type Rig } from '../world/brush/rig';
import { monster, pet } from '../world/cast/creatures';
import { beast } from '../world/creatures/beast';
import { dragon } from '../world/creatures/boss/index';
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

/** What stands on a cell stands on a disc in the colour of its owner. Cities have a step and a rim of gold. */
export const stand = (owner: string, isCity: boolean): Drawing => {
  const disc = (rx: number, y: number, height: number, fill: string): string => {
    const ry = rx * 0.31;
    return `<path d="M${100 - rx} ${y}v${height}a${rx} ${ry} 0 0 0 ${2 * rx} 0v${-height}z" fill="${fill}" stroke="#2b1c33" stroke-width="4" stroke-linejoin="round"/>
<path d="M${100 - rx} ${y}v${height}a${rx} ${ry} 0 0 0 ${2 * rx} 0v${-height}z" fill="url(#side)"/>
<ellipse cx="100" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}" stroke="#2b1c33" stroke-width="4"/>
<ellipse cx="100" cy="${y}" rx="${rx - 3}" ry="${ry - 2.5}" fill="url(#top)"/>`;
  };
  const art = isCity ? disc(96, 46, 10, '#d8a24e') + disc(90, 34, 12, owner) : disc(92, 38, 16, owner);
  return {
    size: [200, 90],
    art: `<svg xmlns="http://www.w3.org/2000/svg" width="200" height="90" viewBox="0 0 200 90">
<defs><linearGradient id="side" x1="0" y1="0" x2="1" y2="0"><stop offset="0" stop-color="#fff" stop-opacity=".12"/><stop offset=".35" stop-color="#000" stop-opacity=".2"/><stop offset="1" stop-color="#000" stop-opacity=".5"/></linearGradient>
<radialGradient id="top" cx=".5" cy=".5" r=".5"><stop offset="0" stop-color="#1a1026" stop-opacity=".3"/><stop offset=".7" stop-color="#1a1026" stop-opacity="0"/><stop offset="1" stop-color="#fff" stop-opacity=".5"/></radialGradient></defs>
${art}</svg>`,
  };
};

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

/** In the order of the events. */
export const sites = (): readonly Drawing[] => [...ERRANDS, ...FINDS].map(({ art }) => place(art, SITE));
