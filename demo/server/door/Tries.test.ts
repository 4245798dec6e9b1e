/*
 * Runs wrong and abandoned password checks through `Tries`, to see in which order they begin and
 * that wrong ones are counted by account and address together.
 */
import { expect, test } from 'vitest';
import { guestOf } from './hostOf';
import { Tries } from './Tries';

const from = (remoteAddress?: string): string => guestOf({ socket: { remoteAddress } } as never);

test('many passwords from one address hold up nobody elsewhere, and who has hung up is taken for nobody else', async () => {
  const tries = new Tries();
  const begun: number[] = [];
  const check = (account: number, address: string) =>
    tries.check(account, address, async () => {
      begun.push(account);
      await new Promise((resolve) => setTimeout(resolve, 5));
      return false;
    });
  const home = from('::ffff:127.0.0.1');
  const all = [...[1, 2, 3].map((account) => check(account, from('10.0.0.7'))), check(4, home)];
  expect(await Promise.all(all)).toEqual([false, false, false, false]);
  // 1 and 4 come from two addresses and begin at once; 2 waits for 1, and 3 for 2.
  expect(begun).toEqual([1, 4, 2, 3]);

  for (let i = 0; i < 6; i++) await check(4, from());
  expect([await check(4, from()), await check(4, home)]).toEqual([null, false]);
});

test('whoever hangs up after each wrong password has no more tries than others', async () => {
  const tries = new Tries();
  const guesses: (boolean | null)[] = [];
  for (let i = 0; i < 6; i++) {
    guesses.push(await tries.check(1, 'home', async () => false));
    // Null takes back its own count, while the wrong guess before it still stands.
    await tries.check(1, 'home', async () => null);
  }
  expect(guesses).toEqual([...Array(5).fill(false), null]);
});
