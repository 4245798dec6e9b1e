/*
 * Drives `playHit` with a hand-moved frame count and clock, and counts the sounds that reach a
 * mocked sound manager.
 */
import { expect, test, vi } from 'vitest';
import { App } from '../../../../App';
import { framework } from '../../../../framework/Framework';
import type { Unit } from '../../../unit/base/Unit';
import { SkillSoundManager } from './SkillSoundManager';

test('a hit that blow and spark name, or the server tells again, is heard once, and a blow at several units once for each', () => {
  const playEffect = vi.fn();
  App.register({ SoundManager: () => ({ playEffect }) } as never);
  const [slime, bat] = [
    { x: 0, y: 0 },
    { x: 1, y: 0 },
  ];
  // An invalid unit counts as near enough to be heard, so no map is needed. The mock gives no
  // track back, but four sounds stay below the limit of five, where chance would begin to decide.
  const wolf = { isValidUnit: () => false } as Unit;
  const hit = (after: number, caster: Unit | null, ...struck: { x: number; y: number }[]): number => {
    framework.timer.currFrame++;
    framework.timer.currTimer += after;
    for (const one of struck) SkillSoundManager.instance.playHit(caster, 'hit', one);
    return playEffect.mock.calls.length;
  };
  expect(hit(0, wolf, slime, bat, slime, bat)).toBe(2);
  // Told 100 ms after the seen blow, so within the 300 ms of an echo. The next one is seen again,
  // as the last heard was, and so is a new blow.
  expect(hit(100, null, slime)).toBe(2);
  expect(hit(100, wolf, slime)).toBe(3);
  expect(hit(1000, null, slime)).toBe(4);
});
