/*
 * Plays the worker's part for a courier: the fake one only collects what it is sent, so the test
 * can answer each order by its id, first with silence and later with a file.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { Courier } from './Courier';
import { SILENT } from './fetchFile';

afterEach(() => vi.useRealTimers());

test('whoever stands in the world is asked for again when no file has come, and nothing else is', async () => {
  vi.useFakeTimers();
  vi.stubGlobal('location', { href: 'http://game/' });
  const orders: { readonly id: number; readonly order: { readonly url: string } }[] = [];
  let worker: Worker;
  vi.stubGlobal(
    'Worker',
    class {
      constructor() {
        worker = this as unknown as Worker;
      }
      postMessage(messages: typeof orders): void {
        orders.push(...messages);
      }
    },
  );
  const answer = (data: object): void => worker.onmessage!({ data } as MessageEvent);
  const courier = new Courier();
  const monster = courier.bytes('/assets/res/mapThing/model/1/ske.json');
  const land = courier.bytes('/assets/res/map/1.json').catch(String);
  // Orders leave together in a microtask, so both have to reach the worker before they can be
  // answered.
  await vi.advanceTimersByTimeAsync(0);
  for (const { id, order } of [...orders]) answer({ id, error: `${order.url} ${SILENT}.` });
  expect(await land).toContain(SILENT);
  expect(courier.isBusy).toBe(false);
  await vi.advanceTimersByTimeAsync(60_000);
  // The first two and one repeat after 20 seconds. The repeat is still unanswered, so the other 40
  // seconds bring no fourth.
  expect(orders).toHaveLength(3);
  const file = new ArrayBuffer(1);
  answer({ id: orders[2]!.id, file });
  expect(await monster).toBe(file);
});
