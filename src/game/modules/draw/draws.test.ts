import { expect, test, vi } from 'vitest';
import { App } from '../../../App';
import { AppConfig } from '../../../AppConfig';
import { testTables } from '../../../config/autoCFG/testTables';
import { oddsOf, tellDrawLevel } from './model/drawLevel';

const level = (id: number, ...odds: readonly (readonly [number, number])[]) => ({
  [id]: { id, desc2: odds.map(([quality, desc]) => ({ quality, desc })) },
});
testTables({ CFG_SkillDrawLibLv: { ...level(1, [2, 60], [3, 40]), ...level(2, [3, 70], [4, 30]) } } as never);

test('the odds of the next level stand beside those of this one, and a new level is told once', () => {
  expect(oddsOf(0).map(({ quality, now, next }) => [quality, now, next])).toEqual([
    [2, 60, 0],
    [3, 40, 70],
    [4, 0, 30],
  ]);
  expect(oddsOf(1).map(({ next }) => next)).toEqual([null, null]);

  const show = vi.fn();
  App.register({ ViewManager: () => ({ show }) as never });
  vi.spyOn(App, 'acModel', 'get').mockReturnValue({ getPropValueAsNumber: () => 9 } as never); // beyond the table
  AppConfig.lastSkillDrawLv = 0;
  tellDrawLevel();
  tellDrawLevel();
  expect([show.mock.calls.length, AppConfig.lastSkillDrawLv]).toEqual([1, 1]);
});
