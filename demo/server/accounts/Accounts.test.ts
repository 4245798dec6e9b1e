/*
 * Checks which account names are refused, who keeps a name from before, and whom a crowd of new
 * names pushes out. The accounts run without a store, or with a stub that only reads, so nothing
 * touches the disk. Each test makes its own `Accounts`, so no name carries over.
 */
import { expect, test } from 'vitest';
import { Accounts } from './Accounts';

test('a new account needs a name that looks like nobody else’s', () => {
  const accounts = new Accounts();
  const ada = accounts.login('Ada 1')!;
  accounts.createActor(ada, 1, { name: '小灯', sex: 1, job: 1, icon: 1 });
  accounts.login('é');
  const refused = [
    ...['', ' \u200b', 'Ada 1 ', 'A\u200bda 1', 'Ａda １', '小\u3164灯', '灯'.repeat(13), 'a'.repeat(25)],
    ...['A\\da 1', 'Ada 1\u2800', 'e\u200b\u0301'],
    ...['\u0410da 1', 'Ad\u0430 1', 'Ada l'], // two of them with a letter from Russia
    ...['Bob\n', 'Bob\u2028by', 'Bob\u200b', 'Bob\u202e', '灯\ufe0f', '❤️\u200dBob'], // nobody is called Bob
    ...['系统', '系 统', '公告', '在线客服', 'GM', 'gm', 'ＧＭ', 'G.M.', 'GM01', '值班GM'],
    ...['官方', '官 方号', '管理员1', 'G\u041C', 'g\u043C', '\u13C0M', '\u0261m'],
  ];
  // A name stays in the list if `login` lets it in or `objectionTo` gives no reason, so both have
  // to refuse.
  expect(refused.filter((name) => accounts.login(name) || !accounts.objectionTo(name))).toEqual([]);
  for (const name of ['Ada 1', 'ada 1', '❤️‍🔥👩🏽‍🚀', '灯'.repeat(12), 'a'.repeat(24), 'Sigma'])
    expect(accounts.login(name)?.name).toBe(name);
});

test('who has a name that others may not take any more keeps it, also two whose names look alike', () => {
  const names = ['ada', '\u0430da', 'GM', '管理员'];
  const known = names.map((name, id) => ({ id, name, servers: [1], actors: [], lastId: 9 }));
  const accounts = new Accounts({ read: () => known } as never);
  expect(names.map((name) => accounts.login(name)?.id)).toEqual([0, 1, 2, 3]);
  // Not one of the known names, though it looks like two of them, so it counts as new.
  expect(accounts.login('ad\u0430')).toBeNull();
});

test('whoever types one name after the other pushes out nobody who comes from elsewhere', () => {
  const accounts = new Accounts();
  accounts.createActor(accounts.login('ada', 'home')!, 1, { name: '小灯', sex: 1, job: 1, icon: 1 });
  accounts.login('bob', 'elsewhere');
  for (let i = 0; i < 10_000; i++) accounts.login(`name${i}`, 'home');
  // Ada has a hero and isn't counted. Bob and 10,000 names make one visitor too many, so the
  // larger crowd loses its first, `name0`.
  expect(['ada', 'bob', 'name0', 'name1'].map((name) => !!accounts.find(name))).toEqual([true, true, false, true]);
});
