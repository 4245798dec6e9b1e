import { distance, type Place } from './Line';
import type { Outline } from './outlines';

/** Bodies may touch: so much of both widths lies between them. */
const ELBOW = 0.75;
/** Of that, so far from the middle a face is seen beside another. */
const BESIDE = 0.75;
const LOW = 30;
/** So much farther somebody goes for a better place. */
const DETOUR = 250;
/** Nobody stands on somebody's feet. */
const CLOSEST = 60;
const DIRECTIONS = 24;
/** Who finds no room in the first row waits behind it. */
const ROWS = 3;
const ROW = 130;

export interface Attacker {
  readonly outline: Outline;
  readonly place: Place;
}

/** Whoever stands before somebody is drawn over him. */
export function hides({ outline, place }: Attacker, enemy: Place): boolean {
  const below = enemy.y - place.y;
  const isBefore = below >= 0 && below < outline.height && Math.abs(place.x - enemy.x) < outline.half;
  return isBefore || distance(place, enemy) < CLOSEST;
}

/** Some are as high as half the screen: any farther above the middle, and their faces leave it. */
const TALL = 300;
const HIGHEST = 60;
export const towers = ({ outline, place }: Attacker, enemy: Place): boolean =>
  outline.height > TALL && place.y > enemy.y + HIGHEST;

/** Whether an attacker and those around him are all seen. */
const hasRoom = (one: Attacker, others: readonly Attacker[]): boolean =>
  others.every(({ outline, place }) => distance(place, one.place) >= (outline.half + one.outline.half) * ELBOW);

/** Right above somebody, an attacker's face is behind his head and his name. From below, each bite leaps over him. */
const isBeside = (one: Attacker, enemy: Place): boolean =>
  Math.abs(one.place.x - enemy.x) >= one.outline.half * BESIDE && one.place.y >= enemy.y - LOW && !towers(one, enemy);

/** Whether somebody can attack from where he stands, and the player sees who it is. */
export const standsWell = (one: Attacker, enemy: Place, others: readonly Attacker[]): boolean =>
  !hides(one, enemy) && isBeside(one, enemy) && hasRoom(one, others);

/**
 * The nearest place around an enemy from where an attacker hides nobody, so far from him or farther. Where even the last
 * row is full, attackers crowd, but not on him. Null if there are only walls.
 */
export function standBeside(
  enemy: Place,
  gap: number,
  { outline, place }: Attacker,
  others: readonly Attacker[],
  isClear: (place: Place) => boolean,
): Place | null {
  let crowded: Place | null = null;
  for (let row = 0; row < ROWS; row++) {
    const far = gap + row * ROW;
    const cost = (spot: Place): number =>
      distance(spot, place) + (isBeside({ outline, place: spot }, enemy) ? 0 : DETOUR);
    const spots = Array.from({ length: DIRECTIONS }, (_, i): Place => {
      const angle = (i / DIRECTIONS) * 2 * Math.PI;
      return { x: Math.round(enemy.x + Math.cos(angle) * far), y: Math.round(enemy.y + Math.sin(angle) * far) };
    });
    const open = spots.filter(isClear).sort((a, b) => cost(a) - cost(b));
    const good = open.filter((spot) => !hides({ outline, place: spot }, enemy));
    // Between walls there may be no other way to reach him.
    for (const spot of good.length || row ? good : open) {
      if (hasRoom({ outline, place: spot }, others)) return spot;
      crowded ??= spot;
    }
  }
  return crowded;
}
