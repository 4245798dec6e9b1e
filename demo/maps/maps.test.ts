import { expect, test } from 'vitest';
import { arrivalOf, groundOf } from '../server/world/Ground';
import { distance } from '../server/world/Line';
import { PLANS } from './lands';

/** He fishes at the end of a pier, where only the way to him is free. */
const FISHER = '6';
/** Doors and buildings close the ground on which they stand. */
const CLOSED: readonly string[] = ['door', 'building'];

test.each([...PLANS].map(([map, plan]) => [plan.name, map, plan] as const))(
  '%s: who arrives can get to everybody, and nobody stands in the way of others',
  (_, map, plan) => {
    const ground = groundOf(map);
    const reached = [...ground.reach(arrivalOf(map)).keys()].map(ground.middleOf);
    const faults: unknown[] = [];
    const living = plan.signs.filter(({ kind }) => kind !== 'thing');
    for (const sign of living) {
      const place = ground.middle(sign.x, sign.y);
      const most = CLOSED.includes(sign.kind) ? 200 : 0;
      if (!reached.some((cell) => distance(cell, place) <= most)) faults.push(['out of reach', sign]);
      if (sign.kind !== 'person' || sign.name === FISHER) continue;
      const around = [-1, 0, 1].flatMap((dx) => [-1, 0, 1].map((dy) => ground.middle(sign.x + dx, sign.y + dy)));
      if (!around.every((cell) => ground.isFree(cell))) faults.push(['no room', sign]);
    }
    const apart = (kinds: readonly string[], least: number): void => {
      const those = living.filter(({ kind }) => kinds.includes(kind));
      for (const [i, one] of those.entries())
        for (const other of those.slice(i + 1))
          if (Math.hypot(one.x - other.x, one.y - other.y) < least) faults.push(['too near', one, other]);
    };
    apart(['arrival', 'person', 'door', 'building'], 3);
    apart(['pack', 'boss'], 4);
    expect(faults).toEqual([]);
  },
);
