/*
 * Checks how attackers are placed around a hero: close enough to bite, without hiding him or each
 * other. `surround` builds the crowd one by one, so each place depends on those already taken. As
 * y grows upwards here, a larger y is above the hero.
 */
import { expect, test } from 'vitest';
import { MONSTERS } from '../../art/world/cast/numbers';
import { type Attacker, hides, standBeside, standsWell } from './crowd';
import { distance, type Place } from './Line';
import { outlineOf } from './outlines';

const HERO = { x: 1000, y: 1000 };
const BITE = 121;
type Figure = keyof typeof MONSTERS;

/** They come one after another from the same side. */
function surround(figures: readonly Figure[], isClear: (place: Place) => boolean = () => true): readonly Attacker[] {
  const standing: Attacker[] = [];
  for (const figure of figures) {
    const outline = outlineOf(MONSTERS[figure]);
    const place = standBeside(HERO, BITE, { outline, place: { x: 1600, y: 1100 } }, standing, isClear);
    // Whoever finds no place is left out, so the result may be shorter than the list of figures.
    if (place) standing.push({ outline, place });
  }
  return standing;
}
const reaching = (all: readonly Attacker[]): number =>
  all.filter(({ place }) => distance(place, HERO) < BITE + 5).length;

test('thirty attackers hide neither the hero nor each other', () => {
  const all = surround([...Array(28).fill('slime'), 'wolf', 'wolf']);
  expect(all.filter((one) => hides(one, HERO))).toEqual([]);
  // Each pair is measured once: twenty attackers give 190 distances.
  const gaps = all.slice(0, 20).flatMap((a, i) => all.slice(0, i).map((b) => distance(a.place, b.place)));
  expect(Math.min(...gaps)).toBeGreaterThanOrEqual(90);
  expect(reaching(all)).toBeGreaterThanOrEqual(4);
});

test('the broader somebody is, and the higher it flies, the more room it leaves', () => {
  const { half, height } = outlineOf(MONSTERS.bat);
  expect([half > 100, height > 170]).toEqual([true, true]); // its wings, and the air below them
  const bats = surround(Array(6).fill('bat'));
  // The count matters too: bats that found no place would otherwise pass as hiding nobody.
  expect([bats.filter((one) => hides(one, HERO)), bats.length]).toEqual([[], 6]);
  expect(reaching(bats)).toBeLessThan(reaching(surround(Array(6).fill('slime'))));
});

test('whoever stands beside the hero may stay, above and before him only if there is no other place', () => {
  const at = (x: number, y: number) =>
    standsWell({ outline: outlineOf(MONSTERS.slime), place: { x: HERO.x + x, y: HERO.y + y } }, HERO, []);
  // Beside him, above, below, and almost on top of him.
  expect([at(95, 0), at(0, 95), at(0, -95), at(10, 0)]).toEqual([true, false, false, false]);
  const boss = (y: number) =>
    standsWell({ outline: outlineOf(MONSTERS.toad), place: { x: HERO.x + 160, y: HERO.y + y } }, HERO, []);
  expect([boss(40), boss(100)]).toEqual([true, false]);
  // Only the column straight above him is clear, so the place that `standsWell` turns down is
  // taken after all, at exactly the bite's distance.
  const above = surround(['slime'], ({ x, y }) => x === HERO.x && y > HERO.y);
  expect(above[0]!.place).toEqual({ x: 1000, y: 1000 + BITE });
  expect(surround(['slime'], () => false)).toEqual([]);
});

test('between walls he is attacked from below rather than watched from afar', () => {
  // Leaves a strip below him less than 60 pixels wide, with no room at his sides.
  const [one] = surround(['slime'], ({ x, y }) => Math.abs(x - HERO.x) < 30 && y < HERO.y);
  expect(distance(one!.place, HERO)).toBeLessThan(BITE + 5);
});
