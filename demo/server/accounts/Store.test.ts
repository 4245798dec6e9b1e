/*
 * Checks that saved accounts survive a stop, a crash and a change of format. The first test runs
 * three servers one after another on the same folder, so each start depends on what the one before
 * left there. The second works on the lock alone, with a child process that dies while it listens.
 * The third opens a store over the older single file, without a server.
 */
import { spawnSync } from 'node:child_process';
import { mkdtempSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { serialize } from 'node:v8';
import { expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { Bot } from '../../Bot';
import { type RunningServer, startServer } from '../startServer';
import { Accounts } from './Accounts';
import { lock } from './lock';
import { Store } from './Store';

/**
 * Only the parent exists, which `lock` needs to resolve the path: a test can let the store create
 * the folder or put a file in its place.
 */
const newFolder = (): string => join(mkdtempSync(join(tmpdir(), 'heroes-')), 'heroes');
const heroesOf = ({ accounts }: Pick<RunningServer, 'accounts'>, names: string): unknown =>
  names.split(' ').map((name) => accounts.find(name)?.actors.map(({ memory }) => memory));

test('heroes outlast the server, each by himself', async () => {
  const folder = newFolder();
  const first = await startServer({ folder });
  const ada = await Bot.enter(first.apiUrl, 'ada');
  const bob = await Bot.enter(first.apiUrl, 'bob');
  ada.say(gameProto.c_game_setting_1, { setting: new Uint8Array(1024).fill(7) });
  first.accounts.find('ada')!.client!.player!.hero.change({ [Prop.QuestId]: 59 }); // every gate is open to her
  await ada.answer(gameProto.s_actor_enter_scene_13, () => ada.say(gameProto.c_teleport_4, { tpid: 3 }));
  ada.leave();
  // Saving goes on in the background, so the file is polled until it holds the 1024 bytes she
  // sent.
  await expect.poll(() => readFileSync(join(folder, '1001')).includes(Buffer.alloc(1024, 7))).toBe(true);

  await expect(startServer({ folder })).rejects.toThrow('Another server');
  const { token } = first.accounts.find('bob')!;
  await first.stop();
  const known = heroesOf(first, 'ada bob');

  // A crash in the middle of writing leaves half a file beside the whole one.
  writeFileSync(join(folder, '1001.new'), 'half a');
  const second = await startServer({ folder });
  expect(heroesOf(second, 'ada bob')).toEqual(known);
  // Who was playing comes back by himself.
  expect(['', 'wrong', token].map((one) => !!second.accounts.check('bob', one))).toEqual([false, false, true]);
  const again = await Bot.enter(second.apiUrl, 'ada');
  expect([again.scene, again.place]).toEqual([3, ada.place]);
  await second.stop();

  // These bytes can't be deserialized: `read` logs one error, sets the file aside and goes on with
  // bob's.
  writeFileSync(join(folder, '1001'), 'nonsense');
  const complaint = vi.spyOn(console, 'error').mockImplementation(() => {});
  const third = await startServer({ folder });
  expect(complaint).toHaveBeenCalledOnce();
  expect(readFileSync(join(folder, '1001.broken'), 'utf8')).toBe('nonsense');
  expect(third.accounts.find('ada')).toBeNull();
  expect(third.accounts.find('bob')!.actors.length).toBe(1);
  await third.stop();
  expect(bob.scene).toBe(1);
});

test('a crashed server gives its heroes free', async () => {
  const folder = newFolder();
  const hold = await lock(folder);
  const path = hold!.address() as string;
  expect(await lock(folder)).toBeNull();
  hold!.close();
  // The child kills itself as soon as it listens, so nothing removes the socket file: the path
  // stays taken though nobody answers.
  const crash = `require('net').createServer().listen(${JSON.stringify(path)}, () => process.kill(process.pid, 'SIGKILL'))`;
  spawnSync(process.execPath, ['-e', crash]);
  expect(readdirSync(tmpdir()).map((name) => join(tmpdir(), name))).toContain(path);
  // All three race for the leftover socket. Whoever comes too late to rename it, or finds the path
  // taken anew, gets null.
  const holds = await Promise.all([lock(folder), lock(folder), lock(folder)]);
  expect(holds.filter((one) => one).length).toBe(1);
  for (const one of holds) one?.close();
});

test('players who were all in one file move into a folder', async () => {
  const folder = newFolder();
  const actor = { id: 1002, name: 'L', server: 1, properties: new Map([[7, 30]]), memory: new Map() };
  const ada = { id: 1001, name: 'ada', servers: [1], actors: [actor] };
  // `lastId` is far above the only account's id: bob must get 1051, not 1002, which ada's actor
  // already has.
  writeFileSync(folder, serialize({ lastId: 1050, accounts: [ada] }));
  const store = await Store.open(folder);
  const accounts = new Accounts(store);
  expect(accounts.find('ada')!.actors).toMatchObject([actor]);
  expect(accounts.login('bob')!.id).toBe(1051);
  await store.close();
});
