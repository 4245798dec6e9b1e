/*
 * Checks how `request` pairs a sent message with the answer that comes in later, and when it gives
 * up with null. Answers are played through real handlers, while the socket swallows what is sent.
 * Both the receiver for equipment and the settled requests write to `known`, so its order shows
 * who heard first. Time is faked, so the waits take no real time.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { App } from '../../../App';
import { EventManager } from '../../../manager/event/EventManager';
import { receiveTips } from '../../control/receivers/tips';
import { Chat7 } from './Chat7';
import { Equip9 } from './Equip9';
import { receiving } from './protocols';
import { request, requests } from './request';

const known: string[] = [];
App.register({
  EventManager: () => EventManager.getInstance(),
  Socket: () => ({ sendBinaryMessage: () => {} }) as never,
});
receiving.add({
  Chat7: receiveTips,
  Equip9: () => ({ s_take_off_equip_3: ({ pos }) => known.push(`model ${pos}`) }),
});
const equipment = new Equip9();
const chat = new Chat7();
/**
 * Position 0 is sent as an empty body, which the receiver must read as 0.
 */
const tookOff = (pos: number): void => equipment.handleMessage(9, 3, pos ? { pos } : '');

beforeEach(() => {
  vi.useFakeTimers();
  known.length = 0;
});
afterEach(() => vi.useRealTimers());

/** Notes the answer of a request, or that there is none. */
function ask(name: string, fits?: (answer: { readonly pos: number }) => boolean): void {
  const answer = request(() => Equip9.sendTakeOff(1), 's_take_off_equip_3', fits);
  void answer.then((given) => known.push(`${name} ${given ? given.pos : null}`));
}
/** What has become known by now. */
async function heard(): Promise<string[]> {
  // Advancing by 0 lets pending promise callbacks run without moving the clock.
  await vi.advanceTimersByTimeAsync(0);
  // Returns the notes and empties the list, so each check sees only what is new.
  return known.splice(0);
}

test('each answer goes to the first whom it fits, after the models', async () => {
  ask('first');
  ask('second');
  ask('picky', ({ pos }) => pos === 7);
  tookOff(0); // without a body
  expect(await heard()).toEqual(['model 0', 'first 0']);
  // 'second' has no condition and asked before 'picky', so it gets the 7. The 6 below then fits
  // nobody and reaches just the model.
  tookOff(7);
  equipment.handleMessage(9, 2, { pos: 7 }); // something else
  expect(await heard()).toEqual(['model 7', 'second 7']);
  tookOff(6);
  tookOff(7);
  expect(await heard()).toEqual(['model 6', 'model 7', 'picky 7']);
});

test.each<[end: string, happens: () => unknown]>([
  ['three seconds of silence', () => vi.advanceTimersByTime(3000)],
  ['the end of the connection', () => requests.lose()],
  ['a refusal', () => chat.handleMessage(7, 2, { type: 0, str: 'c_take_off_equip_2' })],
])('%s ends a request', async (_, happens) => {
  ask('request');
  // One millisecond short of the limit, so the request must still be open.
  vi.advanceTimersByTime(2999);
  chat.handleMessage(7, 2, { type: 0, str: 'c_wear_equip_1' }); // about something else
  expect(await heard()).toEqual([]);
  happens();
  expect(await heard()).toEqual(['request null']);
  // The request is over, so a late answer reaches the model alone.
  tookOff(1);
  expect(await heard()).toEqual(['model 1']);
});

test('what may end in two ways waits for either', async () => {
  const answer = request(() => Equip9.sendPutOn(1, '0|1|1'), ['s_take_on_equip_2', 's_take_off_equip_3']);
  tookOff(4);
  expect(await answer).toEqual({ pos: 4 });
});

test('whoever sends nothing waits for nothing', async () => {
  expect(await request(() => {}, 's_take_off_equip_3')).toBeNull();
});

test('on a stalled line it waits on: whoever asked again might pay twice', async () => {
  const ping = vi.spyOn(requests, 'ping');
  ask('request');
  vi.advanceTimersByTime(50);
  // Heard 50 ms after asking, this doesn't count as a sign that the line works, so 5000 ms of
  // silence don't end the request.
  requests.hear(); // it was on its way already
  vi.advanceTimersByTime(5000);
  expect(await heard()).toEqual([]);
  requests.hear();
  vi.advanceTimersByTime(2000);
  tookOff(3);
  expect(await heard()).toEqual(['model 3', 'request 3']);

  // In a quiet place the line only speaks when it is asked.
  ping.mockImplementation(() => requests.hear());
  ask('lost');
  vi.advanceTimersByTime(4000);
  expect(await heard()).toEqual(['lost null']);
});
