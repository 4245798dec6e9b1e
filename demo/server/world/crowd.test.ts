import { expect, test } from 'vitest';
import { type Attacker, hides, standBeside, standsWell } from './crowd';
import { distance, type Place } from './Line';

const HERO = { x: 1000, y: 1000 };
const BITE = 95;

/** They come one after another from the same side. */
function surround(ranks: readonly number[], isClear: (place: Place) => boolean = () => true): readonly Attacker[] {
  const standing: Attacker[] = [];
  for (const rank of ranks) {
    const place = standBeside(HERO, BITE, { rank, place: { x: 1600, y: 1100 } }, standing, isClear);
    if (place) standing.push({ rank, place });
  }
  return standing;
}

test('thirty attackers hide neither the hero nor each other', () => {
  const all = surround([...Array(28).fill(1), 2, 2]);
  expect(all.filter((one) => hides(one, HERO))).toEqual([]);
  const gaps = all.slice(0, 20).flatMap((a, i) => all.slice(0, i).map((b) => distance(a.place, b.place)));
  expect(Math.min(...gaps)).toBeGreaterThanOrEqual(90);
  expect(all.filter(({ place }) => distance(place, HERO) < BITE + 5).length).toBeGreaterThanOrEqual(4);
});

test('whoever stands beside the hero may stay, above and before him only if there is no other place', () => {
  const at = (x: number, y: number) => standsWell({ rank: 1, place: { x: HERO.x + x, y: HERO.y + y } }, HERO, []);
  expect([at(95, 0), at(0, 95), at(0, -95), at(10, 0)]).toEqual([true, false, false, false]);
  const boss = (y: number) => standsWell({ rank: 3, place: { x: HERO.x + 160, y: HERO.y + y } }, HERO, []);
  expect([boss(40), boss(100)]).toEqual([true, false]);
  const above = surround([1], ({ x, y }) => x === HERO.x && y > HERO.y);
  expect(above[0]!.place).toEqual({ x: 1000, y: 1095 });
  expect(surround([1], () => false)).toEqual([]);
});

test('between walls he is attacked from below rather than watched from afar', () => {
  const [one] = surround([1], ({ x, y }) => Math.abs(x - HERO.x) < 30 && y < HERO.y);
  expect(distance(one!.place, HERO)).toBeLessThan(BITE + 5);
});
