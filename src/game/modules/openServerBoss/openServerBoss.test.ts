/*
 * Sends messages straight into the protocol handler under a mocked server clock and checks what
 * the boss's feature does with them: which rewards it announces, how the chest looks and what a
 * new state resets. The boss manager is shared, so the last test ends by clearing the game data
 * and checking that nothing is left of it.
 */
import { expect, test, vi } from 'vitest';
import { App } from '../../../App';
import { UnitAnim } from '../../../config/GameDefine';
import { GameEvent } from '../../../config/GameEvent';
import { neighbours } from '../../../neighbours';
import { registerAll } from '../../../registerAll';
import { OpenServe22 } from '../../net/protocol/OpenServe22';

registerAll();

test('a reward of this very second is still told', () => {
  vi.spyOn(App.TimeManager, 'serverTimeMs', 'get').mockReturnValue(100_900);
  const told: unknown[] = [];
  App.EventManager.on(GameEvent.BOSS_BROADCAST_MSG, (_, news) => told.push(news), told);
  // The clock stands at second 100: the reward of 99 is dropped, that of 100 still goes out.
  for (const time of [99, 100]) new OpenServe22().handleMessage(22, 3, { time });
  expect(told).toEqual([{ time: 100 }]);
});

test('the chest opens once for each reward, a little before it comes', () => {
  const now = vi.spyOn(App.TimeManager, 'serverTimeMs', 'get').mockReturnValue(100_000);
  const tell = (sub: number, message: object): void => new OpenServe22().handleMessage(22, sub, message);
  const boss = neighbours.OpenServerBossMgr;
  const look = () => boss.getCurGatherLimitMonsterAnimation();
  tell(4, { time: 110 });
  expect(look()).toBe(UnitAnim.idle);
  now.mockReturnValue(108_600);
  // Two looks at the same moment differ: the first uses up the opening, 1.4 seconds before the
  // reward at 110.
  expect([look(), look()]).toEqual([UnitAnim.idle2, UnitAnim.idle]);

  // The player has closed the notice. With the next word of the boss it may come again.
  boss.isShowedGotoComp = true;
  tell(2, { open: true });
  expect([boss.isOpen, boss.isShowedGotoComp, look()]).toEqual([true, false, UnitAnim.idle2]);
  App.clearGameData();
  expect([boss.isOpen, boss.nextRewardShowTimeMs]).toEqual([false, 0]);
});
