import { cpSync, mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setImmediate as nextTurn } from 'node:timers/promises';
import { beforeEach, expect, test, vi } from 'vitest';
import { Accounts, type Actor, save } from './Accounts';
import { heirloom } from './heirlooms';
import { Store } from './Store';

/** The disk takes so many more steps. In the next one something happens. */
const disk = vi.hoisted(() => ({ steps: Number.POSITIVE_INFINITY, onStop: async (): Promise<void> => {} }));
vi.mock('node:fs/promises', async (load) => {
  const real = await load<typeof import('node:fs/promises')>();
  const step =
    <Args extends unknown[]>(act: (...args: Args) => Promise<void>) =>
    async (...args: Args): Promise<void> => {
      if (disk.steps-- === 0) {
        if (args[1] instanceof Uint8Array) await real.writeFile(String(args[0]), args[1].subarray(0, 9));
        await disk.onStop();
      }
      await act(...args);
    };
  return { ...real, writeFile: step(real.writeFile), rename: step(real.rename), rm: step(real.rm) };
});
beforeEach(() => {
  disk.steps = Number.POSITIVE_INFINITY;
});

const MONEY = 7;
const LOOK = { name: 'L', sex: 1, job: 1, icon: 1 };
const purses = ({ actors }: Accounts): unknown[] => actors.map(({ properties }) => properties.get(MONEY));
const change = (heroes: readonly Actor[], money: number): void => {
  for (const { properties } of heroes) properties.set(MONEY, money);
  save(...heroes);
};

async function someHeroes(count = 2) {
  const folder = join(mkdtempSync(join(tmpdir(), 'heroes-')), 'heroes');
  const store = await Store.open(folder);
  const accounts = new Accounts(store);
  const names = Array.from({ length: count }, (_, i) => `hero ${String.fromCharCode(65 + i)}`);
  const heroes = names.map((name) => accounts.createActor(accounts.login(name)!, 1, LOOK));
  change(heroes, 0);
  await store.close();
  /** What the next server would find now. */
  const found = async () => {
    const copy = join(mkdtempSync(join(tmpdir(), 'heroes-')), 'heroes');
    cpSync(folder, copy, { recursive: true });
    const next = await Store.open(copy);
    const known = new Accounts(next);
    await next.close();
    return known;
  };
  return { store, heroes, found };
}

test('what changes two heroes holds for both or for none, wherever the server is killed', async () => {
  const after: unknown[] = [];
  for (let steps = 0; steps <= 7; steps++) {
    const { store, heroes, found } = await someHeroes();
    const killed = new Promise<void>((resolve) => {
      disk.onStop = () => new Promise(() => resolve());
    });
    disk.steps = steps;
    change(heroes, 1);
    await Promise.race([killed, store.close()]);
    disk.steps = Number.POSITIVE_INFINITY;
    after.push(purses(await found()));
  }
  // It counts as soon as the journal has its name.
  expect(after).toEqual([...Array(4).fill([0, 0]), ...Array(4).fill([1, 1])]);
});

test('whoever deals with somebody who waits to be written, or is packed already, is written with him', async () => {
  let ms = 0;
  const clock = vi.spyOn(performance, 'now').mockImplementation(() => ms++); // a few heroes fill a turn
  const after: unknown[] = [];
  for (const steps of [0, 15, 27, 28, 40, 54]) {
    const { store, heroes, found } = await someHeroes(26);
    const killed = new Promise<void>((resolve) => {
      disk.onStop = () => new Promise(() => resolve());
    });
    disk.steps = steps;
    for (const hero of heroes.slice(1)) change([hero], 1);
    await nextTurn();
    const dealers = [0, 1, 25];
    change(
      dealers.map((i) => heroes[i]!),
      2,
    );
    await Promise.race([killed, store.close()]);
    disk.steps = Number.POSITIVE_INFINITY;
    const known = purses(await found());
    after.push(dealers.map((i) => known[i]));
  }
  clock.mockRestore();
  expect(after).toEqual([...Array(3).fill([0, 0, 0]), ...Array(3).fill([2, 2, 2])]);
});

test('heroes are written once, however often they are saved in a breath', async () => {
  const { store, heroes, found } = await someHeroes();
  disk.steps = 1000;
  for (let money = 1; money <= 100; money++) change(heroes, money);
  await store.close();
  expect([1000 - disk.steps, purses(await found())]).toEqual([7, [100, 100]]);
});

test('a disk that fails for a moment tears nobody apart', async () => {
  const complaint = vi.spyOn(console, 'error').mockImplementation(() => {});
  disk.onStop = () => Promise.reject(new Error('The disk is full.'));
  for (let steps = 0; steps < 7; steps++) {
    const { store, heroes, found } = await someHeroes();
    disk.steps = steps;
    change(heroes, 1);
    expect(await store.isWritten()).toBe(false);
    expect(complaint).toHaveBeenCalledTimes(steps + 1);
    // The server may end before anybody else is saved.
    const last = steps % 2 ? 1 : 2;
    if (last > 1) change(heroes.slice(0, 1), last);
    await store.close();
    expect(purses(await found())).toEqual([last, 1]);
  }
});

test('what a hero keeps for others is found, and goes on without him', async () => {
  const guilds = heirloom<{ members: number[] }>('test guild', ({ members }, leader) =>
    leader.account.accounts.actorOf(members.find((id) => id !== leader.id) ?? 0),
  );
  const { store, heroes, found } = await someHeroes();
  const [ada, bob] = heroes as [Actor, Actor];
  const { accounts } = ada.account;
  expect(guilds.keepers(accounts).size).toBe(0);
  guilds.give(ada, { members: [ada.id, bob.id] });
  guilds.pass(ada, bob);
  guilds.pass(bob, ada);
  expect([[...guilds.keepers(accounts)], guilds.of(bob)]).toEqual([[ada], undefined]);

  accounts.deleteActor(ada);
  await store.close();
  const next = await found();
  const [heir] = guilds.keepers(next);
  expect([heir!.id, guilds.of(heir!)]).toEqual([bob.id, { members: [ada.id, bob.id] }]);
  guilds.of(heir!)!.members.length = 0;
  next.deleteActor(heir!);
  expect(guilds.keepers(next).size).toBe(0);
});
