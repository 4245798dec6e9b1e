// Head and shoulders of any person for windows and talk, put together from the pictures of the figure on the map,
// so that a face is the same everywhere.
import { frameTile, measure, type Tile } from '../brush/atlas';
import type { Rig } from '../brush/rig';

const UNSEEN = /^(leg|shin|shadow|tool|loose|hand$|tail$|pack$)/;
const CHEST = -50;
const HIGHEST = -192;

/** A square picture. A tall hat moves the frame up and away, but never so far that the face gets lost. */
export function portrait(name: string, rigs: readonly Rig[], size: number): Tile {
  const parts = rigs.flatMap((rig) => (rig.parts.some(({ name }) => name === 'head') ? rig.parts : []));
  const draw = (list: typeof parts): string => list.map((part) => part.pictures[part.picture]).join('');
  const crown = measure(draw(parts.filter(({ name }) => /^(head|hair|hat)$/.test(name))));
  const w = Math.max(CHEST - Math.max(HIGHEST, Math.min(-162, crown.y - 4)), Math.min(crown.w, 136));
  const middle = Math.max(-8, Math.min(crown.x + crown.w / 2, 8));
  const seen = parts.filter(({ name, hidden }) => !hidden && !UNSEEN.test(name));
  return frameTile(name, draw(seen), { x: middle - w / 2, y: CHEST - w, w, h: w }, size);
}
