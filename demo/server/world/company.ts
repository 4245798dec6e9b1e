import type { Body } from './Body';
import type { Fighter } from './Fighter';
import type { Hero } from './Hero';
import { distance, type Place } from './Line';
import { Monster } from './Monster';
import { Rival } from './Rival';

// How those who go along with a hero stay beside him, and find what he fights.

/** Pixels. Places are to the left or right of the hero, so that nobody hides another, nor his name. */
const ASIDE = 140;
/** Several walk one behind the other. */
const ROWS = [0, 105, -105];
/** Somebody stays where he is while he is beside the hero, so much nearer or farther, and comes at a jump if he was left behind. */
const NEAR = 40;
const LOST = 1200;
/** From whom the hero fights, by rank: nearer, a companion would stand before him or behind him. */
const CLEAR_OF = [0, 110, 140, 230];
const HASTE = 1.15;
/** Somebody nearer would be drawn over the other one. */
export const APART = 110;

/** Goes where its hero goes. */
export interface Follower extends Body {
  /** From 0. After each three comes another row. */
  readonly position: number;
}
const asideOf = ({ position }: Follower): number => ASIDE * (1 + Math.floor(position / ROWS.length));

/** Whether somebody there would hide an enemy of the hero, or be hidden. */
function meetsFoe({ sees }: Hero, place: Place, now: number): boolean {
  for (const body of sees)
    if (body instanceof Monster && body.isFighting && distance(body.place(now), place) < CLEAR_OF[body.rank]!)
      return true;
  return false;
}

/** The nearest place around another where somebody hides neither the hero nor anybody whom he sees. */
export function placeAround(middle: Place, one: Follower, owner: Hero, hero: Place): Place {
  const others = [...owner.sees].filter((body) => body !== one).map(({ line }) => line.to);
  const isFree = (place: Place): boolean => [hero, ...others].every((other) => distance(other, place) >= APART);
  return one.scene!.ground.beside(middle, isFree, one.position);
}

/** On the side from which the hero came, if there's room: what he walks up to lies on the other one. */
export function placeBeside(one: Follower, owner: Hero, hero: Place, now: number): Place {
  const { ground } = one.scene!;
  const { from, to } = owner.line;
  const side = from.x > to.x ? asideOf(one) : -asideOf(one);
  const y = hero.y + ROWS[one.position % ROWS.length]!;
  const sides = [side, -side, 2 * side, -2 * side].map((x) => ({ x: hero.x + x, y }));
  const open = sides.filter((place) => ground.isClear(hero, place));
  return open.find((place) => !meetsFoe(owner, place, now)) ?? open[0] ?? placeAround(hero, one, owner, hero);
}

/** The next straight way to his side, null for none. Who was left behind is brought there. */
export function wayBeside(
  one: Follower,
  owner: Hero,
  now: number,
): { readonly to: Place; readonly time: number } | null {
  const scene = one.scene!;
  const [place, hero] = [one.place(now), owner.place(now)];
  const gap = distance(place, hero);
  const aside = asideOf(one);
  const isNear = gap <= aside + NEAR;
  const isBeside = Math.abs(place.x - hero.x) >= aside - NEAR;
  if (isNear && isBeside && !meetsFoe(owner, place, now)) return null;
  const goal = placeBeside(one, owner, hero, now);
  if (distance(goal, place) < NEAR) return null;
  const to = gap < LOST ? scene.ground.next(place, goal) : null;
  if (!to) scene.bring(one, owner, hero);
  const time = to ? Math.round((distance(place, to) / (owner.speed * HASTE)) * 1000) : 0;
  return to && time ? { to, time } : null;
}

export type Foe = Monster | Rival;
/** The nearest enemy who is hurt already, or has begun the fight. */
export function foeNear({ scene }: Fighter, from: Place, reach: number, now: number): Foe | undefined {
  const far = (foe: Fighter): number => distance(from, foe.place(now));
  return [...scene!.bodies.values()]
    .filter((body) => body instanceof Monster || body instanceof Rival)
    .filter((foe) => foe.health < foe.strength.health || (foe instanceof Monster && foe.isFighting))
    .filter((foe) => !foe.isDead && far(foe) < reach)
    .sort((a, b) => far(a) - far(b))[0];
}
