/*
 * These tests start real servers with residents and check what must hold about them over restarts,
 * name clashes and a visitor's first hour. The first one runs three servers one after another on
 * the same folder, so each finds what the one before it saved. The third enters through a bot and
 * compares the messages it receives with the town's own state.
 */
import { mkdtempSync, readdirSync, readFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { Bot } from '../../Bot';
import { CAST, rule } from '../../residents/cast';
import { isOnline, summaryOf } from '../hero/heroes';
import { isThere } from '../hero/residents';
import { startServer } from '../startServer';
import { testPlayer } from '../testPlayer';
import { distance } from '../world/Line';
import { isTaken } from '../world/population';
import { VILLAGE } from '../world/Scene';
import { Town } from './Town';

test('residents are the same after a restart, only older, and nobody gets in as one of them', async () => {
  const folder = join(mkdtempSync(join(tmpdir(), 'town-')), 'heroes');
  // Latin1 turns each byte into one character, so files with any bytes compare exactly as strings.
  const files = () => readdirSync(folder).map((name) => readFileSync(join(folder, name), 'latin1'));
  const peopleOf = (town: Town | null) => town!.residents.map(({ actor }) => summaryOf(actor));

  const first = await startServer({ folder, residents: true, day: 1 });
  const before = peopleOf(first.town);
  const headers = { authorization: '' };
  const ask = async (path: string) => (await fetch(first.apiUrl + path, { headers })).json();
  expect(await ask('/login?uid=resident%207')).toEqual({ errmsg: '账号无效' });
  expect(await ask('/getserverinfo?user=resident%207&index=1')).toEqual({ errmsg: '请先登录' });
  await first.stop();
  const saved = files();

  const second = await startServer({ folder, residents: true, day: 30 });
  const after = peopleOf(second.town);
  expect(after.map(({ aid, name }) => [aid, name])).toEqual(before.map(({ aid, name }) => [aid, name]));
  // The check above has shown that both lists keep the same order, so index i is the same resident
  // on day 1 and on day 30.
  const grown = after.filter(({ lv }, i) => lv! > before[i]!.lv!);
  expect(grown.length).toBe(CAST.filter(({ level }) => level >= rule('grows')[0]).length);
  await second.stop();
  // The higher levels of day 30 must not reach the files: they still hold what the first server
  // left.
  expect(files()).toEqual(saved);

  // Without residents no actor is loaded, yet their names stay taken, and a new account gets an id
  // above the last of theirs.
  const alone = await startServer({ folder });
  expect([alone.accounts.actors, alone.accounts.isTaken('小满')]).toEqual([[], true]);
  expect(alone.accounts.login('ada')!.id).toBeGreaterThan(before.at(-1)!.aid!);
  await alone.stop();
});

test('they also come where somebody has taken a name that looks like one of theirs', () => {
  const { server } = testPlayer();
  // The name ends in the letter l, not in the digit 1.
  expect(server.accounts.login('resident l')).not.toBeNull();
  expect(new Town(server).residents.length).toBe(CAST.length);
});

test('a newcomer sees a few of them in the village, each with room around him', async () => {
  // Only Date is faked, because the connection and the polling below need real timers.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 4, 6, 20) });
  const { apiUrl, town, home, stop } = await startServer({ residents: true });
  const seen = new Map<string, gameProto.s_actor_appear_2>();
  const neighbours = town!.there.filter(({ role }) => role.town === 1);
  const bot = await Bot.enter(apiUrl, 'ada');
  bot.on(gameProto.s_actor_appear_2, (message) => seen.set(message.name, message));
  await expect.poll(() => seen.size).toBe(Math.min(rule('stroll')[0], neighbours.length));

  expect(town!.residents.filter(({ actor }) => isOnline(actor))).toEqual(town!.there);

  const scene = home.world.scene(VILLAGE)!;
  const now = Date.now();
  const done: string[] = [];
  // A tick runs what is due by the time it is given, so the task of five seconds later has to
  // wait.
  town!.soon(now + 5000, () => done.push('later'));
  town!.soon(now, () => done.push('at once'));
  await town!.tick(now);
  expect(done).toEqual(['at once']);
  // An hour passes in steps of one second, by the argument alone. Each tick is awaited, so that
  // none overlaps the next.
  for (let second = 0; second < 3600; second++) await town!.tick(now + second * 1000);
  // The end of each line is where somebody will stand, even if he is still walking there.
  const places = [...town!.comrades.values()].map(({ line }) => line.to);
  for (const [i, place] of places.entries()) {
    expect(scene.ground.hasRoom(place) && !isTaken(scene.ground, VILLAGE, place)).toBe(true);
    expect(places.every((other, n) => n === i || distance(place, other) > 200)).toBe(true);
  }
  for (const { name, vals } of seen.values()) {
    const role = CAST.find((one) => one.name === name.split('\\')[0])!;
    const [hero, dress, weapon] = [Prop.HeroId, Prop.DressUpHero, Prop.CREATURE_WeaponId].map((id) => Number(vals[id]));
    expect([hero, dress, weapon! > 1000]).toEqual([role.hero, role.dress, true]);
  }

  [...home.clients][0]!.player!.hero.change({ [Prop.CREATURE_LEVEL]: 35, [Prop.QuestId]: 40 });
  const board = await bot.answer(gameProto.s_other_pet_adven_5, () => bot.say(gameProto.c_other_pet_adventrue_2));
  const areHigh = board.list.map(({ info }) => info!.lv > 45);
  // Without a comparer toSorted compares as strings, and "false" comes before "true". The list
  // equals its sorted self only if nobody above level 45 comes before somebody lower.
  expect([areHigh.length, areHigh[0], areHigh]).toEqual([20, false, areHigh.toSorted()]);
  await stop();
  vi.useRealTimers();
});

test('somebody is there at any hour', () => {
  // Day 5 is sampled at half past each hour, so hour 13 asks for minute 810.
  for (let hour = 0; hour < 24; hour++)
    expect(CAST.filter((role) => role.town === 1 && isThere(role, 5, hour * 60 + 30)).length).toBeGreaterThan(2);
});
