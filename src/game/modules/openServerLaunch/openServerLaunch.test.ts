/*
 * Checks three things about the ring of dice: which events a state message sets off, how a path
 * wraps round the ring, and how far the bar of lap rewards is filled.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { App } from '../../../App';
import { GameEvent } from '../../../config/GameEvent';
import { registerAll } from '../../../registerAll';
import { OpenServe22 } from '../../net/protocol/OpenServe22';
import { columnFill } from '../commonComp/rewards/RewardColumn';
import { pathBetween } from './model/board';

registerAll();
// The manager is shared, and laps left over from one test would count as already known in the
// next.
afterEach(() => App.clearGameData());

test('a new lap is told after the state, but not by the first word of the server', () => {
  const told: string[] = [];
  // Only the names are kept; no listener runs.
  const emit = vi.spyOn(App.EventManager, 'emitEvent').mockImplementation((...[name]) => void told.push(name));
  const tell = (laps: number): string[] => {
    told.length = 0;
    new OpenServe22().handleMessage(22, 1, { circle_times: laps, cur_grid_idx: 0, task_times: [] });
    return [...told];
  };
  const { OPEN_SERVER_INFO_UPDATE: state, DICE_CIRCLE_CHANGE: lap } = GameEvent;
  expect([tell(2), tell(2), tell(3)]).toEqual([[state], [state], [state, lap]]);
  emit.mockRestore();
});

test('after the last square comes the first', () => expect(pathBetween(22, 1)).toEqual([22, 23, 0, 1]));

test.each([
  [0, 0],
  [3, 173],
  [6, 213],
  [9, 253],
])('with %i laps the bar is full up to %i pixels', (laps, pixels) => {
  // Six laps lie halfway between the steps 3 and 9, hence 213, halfway between 173 and 253.
  expect(253 * columnFill([1, 3, 9], laps)).toBeCloseTo(pixels);
});
