import { expect, test } from 'vitest';
import { Guest, Turns } from './Turns';

test('the server does one thing in a turn, and whoever floods it waits for himself', async () => {
  const turns = new Turns();
  let done = '';
  const ask = (name: string, guest: Guest, count: number): void => {
    const serve = (): boolean => count-- > 0 && !!(done += name);
    turns.ask({ served: 0, guest, serve } as never);
  };
  const run = async (count: number): Promise<string> => {
    done = '';
    for (let turn = 0; turn < count; turn++) await new Promise(setImmediate);
    return done;
  };

  const [crowded, other, calm] = [new Guest(), new Guest(), new Guest()];
  for (const name of ['F', 'F', 'F']) ask(name, crowded, 1000);
  ask('G', other, 1000);
  expect(await run(40)).toMatch(/^(FG){20}$/);

  // Others wait only until all have had their turn, those of the same address as well.
  ask('h', crowded, 3);
  ask('c', calm, 3);
  const heard = await run(36);
  expect([heard.slice(0, 9).replace(/[^c]/g, ''), heard.replace(/[^h]/g, '')]).toEqual(['ccc', 'hhh']);

  // It doesn't help to come anew again and again.
  ask('h', crowded, 10);
  let all = '';
  for (let i = 0; i < 100; i++) {
    ask('n', crowded, 1);
    all += await run(4);
  }
  expect(all.replace(/[^h]/g, '').length).toBe(10);
});
