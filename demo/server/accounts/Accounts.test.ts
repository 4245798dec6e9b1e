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
    ...['Bob\n', 'Bob\u2028by', 'Bob\u200b', 'Bob\u202e', '灯\ufe0f', '❤️\u200dBob'], // nobody is called Bob
    ...['系统', '系 统', '公告', '在线客服', 'GM', 'gm', 'ＧＭ', 'G.M.', 'GM01', '值班GM'],
  ];
  expect(refused.filter((name) => accounts.login(name) || !accounts.objectionTo(name))).toEqual([]);
  for (const name of ['Ada 1', 'ada 1', '❤️‍🔥👩🏽‍🚀', '灯'.repeat(12), 'a'.repeat(24), 'Sigma'])
    expect(accounts.login(name)?.name).toBe(name);
});

test('whoever types one name after the other pushes out nobody who comes from elsewhere', () => {
  const accounts = new Accounts();
  accounts.createActor(accounts.login('ada', 'home')!, 1, { name: '小灯', sex: 1, job: 1, icon: 1 });
  accounts.login('bob', 'elsewhere');
  for (let i = 0; i < 10_000; i++) accounts.login(`name${i}`, 'home');
  expect(['ada', 'bob', 'name0', 'name1'].map((name) => !!accounts.find(name))).toEqual([true, true, false, true]);
});
