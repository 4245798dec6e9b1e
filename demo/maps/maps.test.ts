/*
 * Checks the maps against the server's own idea of them: where one can walk, and who lives there.
 * Both tests flood the ground from the arrival and turn the reached cells into their middles, in
 * pixels. The first compares these with the signs of the plan, the second with the homes that
 * `populate` hands out. Distances from `distance` are pixels, those between signs are cells.
 */
import { expect, test } from 'vitest';
import { CFG_Client_Const as Id } from '../../src/config/newCfg/core/CFG_Client_Const';
import { arrivalOf, groundOf } from '../server/world/Ground';
import { distance } from '../server/world/Line';
import { populate } from '../server/world/population';
import { constants } from '../tables/core/constants';
import { rowsOf } from '../tables/table';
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
      // Nobody can step onto a door or a building, so being two cells away is near enough.
      // Everybody else must stand exactly on a reached middle.
      const most = CLOSED.includes(sign.kind) ? 200 : 0;
      if (!reached.some((cell) => distance(cell, place) <= most)) faults.push(['out of reach', sign]);
      if (sign.kind !== 'person' || sign.name === FISHER) continue;
      const around = [-1, 0, 1].flatMap((dx) => [-1, 0, 1].map((dy) => ground.middle(sign.x + dx, sign.y + dy)));
      if (!around.every((cell) => ground.isFree(cell))) faults.push(['no room', sign]);
    }
    // Measured in cells between middles, each pair once. With `least` 3, an offset of (2, 2) is
    // 2.83 and too near, while (3, 0) passes.
    const apart = (kinds: readonly string[], least: number): void => {
      const those = living.filter(({ kind }) => kinds.includes(kind));
      for (const [i, one] of those.entries())
        for (const other of those.slice(i + 1))
          if (Math.hypot(one.x - other.x, one.y - other.y) < least) faults.push(['too near', one, other]);
    };
    apart(['arrival', 'person', 'door', 'building'], 3);
    apart(['pack', 'boss'], 4);
    // Collected rather than thrown one by one, so that a failing map names all its faults at once.
    expect(faults).toEqual([]);
  },
);

const CELL = 100;
/** So far a hero who fights by himself looks for somebody. */
const SIGHT = Number(rowsOf(constants, 'CFG_Client').find(({ id }) => id === Id.auto_attack_search_range)!.value);
/** The village is a town as far as he sees. */
const HUNTS = [...PLANS].filter(([, plan]) => plan.all('pack').length && plan.town * CELL < SIGHT);

test.each(HUNTS.map(([map, plan]) => [plan.name, map] as const))(
  '%s: who arrives and fights by himself finds somebody, and a way to him',
  (_, map) => {
    const ground = groundOf(map);
    const arrival = arrivalOf(map);
    const reached = [...ground.reach(arrival).keys()].map(ground.middleOf);
    const found = populate(ground, map).filter(({ home }) => distance(home, arrival) <= SIGHT);
    // A home need not be the middle of a cell, so less than one cell from a reached middle counts
    // as a way to it.
    expect(found.some(({ home }) => reached.some((cell) => distance(cell, home) < CELL))).toBe(true);
  },
);
