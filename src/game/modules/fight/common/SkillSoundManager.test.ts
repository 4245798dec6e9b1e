import { expect, test, vi } from 'vitest';
import { App } from '../../../../App';
import { framework } from '../../../../framework/Framework';
import { SkillSoundManager } from './SkillSoundManager';

test('what one moment names twice is heard once', () => {
  const playEffect = vi.fn();
  App.register({ SoundManager: () => ({ playEffect }) } as never);
  const play = (...names: string[]): number => {
    for (const name of names) SkillSoundManager.instance.play(null, name);
    return playEffect.mock.calls.length;
  };
  framework.timer.currFrame = 1;
  expect(play('hit', 'hit', 'swing')).toBe(2);
  framework.timer.currFrame = 2;
  expect(play('hit')).toBe(3);
});
