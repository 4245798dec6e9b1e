import { expect, test, vi } from 'vitest';
import { App } from '../../../../App';
import { framework } from '../../../../framework/Framework';
import { SkillSoundManager } from './SkillSoundManager';

test('a hit that blow and spark name is heard once, and a blow at several units once for each', () => {
  const playEffect = vi.fn();
  App.register({ SoundManager: () => ({ playEffect }) } as never);
  const [slime, bat] = [
    { x: 0, y: 0 },
    { x: 1, y: 0 },
  ];
  const hit = (...struck: { x: number; y: number }[]): number => {
    for (const one of struck) SkillSoundManager.instance.playHit(null, 'hit', one);
    return playEffect.mock.calls.length;
  };
  framework.timer.currFrame = 1;
  expect(hit(slime, bat, slime, bat)).toBe(2);
  framework.timer.currFrame = 2;
  expect(hit(slime)).toBe(3);
});
