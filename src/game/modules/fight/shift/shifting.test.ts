/*
 * Checks the numbers of a flash, and that one without duration still arrives.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { fight } from '../../../unit/fight/fight';
import { TestFight } from '../testFight';
import { RoleShifting } from './RoleShifting';

let field: TestFight;
beforeEach(() => {
  field = new TestFight();
});
afterEach(() => field.end());

test('a flash goes no farther than it may, at the speed that takes it there in time', () => {
  const hero = field.hero('1', { x: 100, y: 0 }, true);
  const far = { targetPos: { x: 400, y: 0 }, targetDistance: 300, v: 1500 };
  // The goal is 500 away but only 300 is allowed: 100 + 300 = 400, and 300 pixels in 200 ms make
  // 1500 a second.
  expect(RoleShifting.flash(hero, { x: 600, y: 0 }, 200, 300)).toMatchObject(far);
  const near = { targetPos: { x: 300, y: 0 }, targetDistance: 200, v: 1000 };
  expect(RoleShifting.flash(hero, { x: 300, y: 0 }, 200, 300)).toMatchObject(near);
});

test('a flash that takes no time is there at once', () => {
  const hero = field.hero('1', { x: 100, y: 0 }, true);
  // With time 0 the speed is 0 as well, so stepping would never bring the hero there. His place
  // has to be set directly.
  fight.effects.setRoleFlash(hero, { x: 300, y: 0 }, 0, 200);
  hero.beHitAnimator.checkAndRunBeHitReport();
  expect(hero.position).toEqual({ x: 300, y: 0 });
});
