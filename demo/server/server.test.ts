/*
 * Tests the whole server from outside, over HTTP, WebSocket and bare TCP, and compares what
 * clients hear with the state inside it. One server is started for all the tests and lives in the
 * same process, so its accounts, clients and limits can be read and changed directly. Accounts
 * stay from test to test, which is why nearly each test takes names of its own. Messages appear in
 * `heard` as "group_number". Many tests send a heartbeat (0, 2) last: once its answer 0_10 is
 * there, what was asked before has been dealt with.
 */
import { createConnection, type Socket } from 'node:net';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../src/config/newCfg/core/CFG_PropId_Const';
import { RawClient } from '../../test/net/RawClient';
import { Bot } from '../Bot';
import { FERRY } from '../tables/world/scenes';
import type { Player } from './hero/Player';
import { change } from './hero/presence';
import { type RunningServer, startServer } from './startServer';
import { depart } from './world/journeys';

let server: RunningServer;
beforeAll(async () => {
  server = await startServer();
});
afterAll(() => server.stop());

/**
 * The origin is sent only if one is given, since a request without it is answered differently from
 * one of a foreign page.
 */
const get = (path: string, origin?: string) =>
  fetch(server.apiUrl + path, { headers: { authorization: '', ...(origin && { origin }) } });

/**
 * Gets as far as the account, not yet into the game with a hero. The request to /login has to come
 * first, and the second one yields the password for the socket. Pass `server.cross` to connect to
 * the other server. What was heard up to here is cleared, so tests compare only what follows.
 */
async function login(name: string, select_srv = 1, { port } = server.home): Promise<RawClient> {
  await get(`/login?uid=${name}`);
  const { SPVerify: pwd } = await (await get(`/getserverinfo?user=${name}&index=${select_srv}`)).json();
  const client = await RawClient.connect(port);
  client.say(255, 1, gameProto.c_check_password_1.encode({ name, pwd, select_srv }).finish());
  await expect.poll(() => client.heard, { interval: 5 }).toEqual(['255_1', '255_2']);
  client.heard.length = 0;
  return client;
}

test('a hero belongs to his account and his home server', async () => {
  const create = async (client: RawClient, name: string): Promise<void> => {
    const { token } = server.accounts.find(name)!;
    client.say(255, 4, gameProto.c_create_actor_4.encode({ name: 'L', sex: 1, job: 1, icon: 1, token }).finish());
    await expect.poll(() => client.heard, { interval: 5 }).toContain('255_3');
  };
  const ada = await login('ada');
  const bob = await login('bob');
  await create(ada, 'ada');
  await create(bob, 'bob');
  // He has a hero already. The request is answered with 255_3 like the first but makes no second
  // hero. As the first 255_3 is still in `heard`, this doesn't wait for its own answer; the
  // comparison of everything bob heard does.
  await create(bob, 'bob');
  const [hero] = server.accounts.find('ada')!.actors;
  const { id, actors } = server.accounts.find('bob')!;
  // Ada was first and keeps the plain name. Bob's hero asked for the same one and has his id put
  // behind it: with the id 12 he would be L12.
  expect([hero!.name, actors.map(({ name }) => name)]).toEqual(['L', [`L${actors[0]!.id}`]]);

  const play = (account_id: number, aid: number) => gameProto.c_actor_login_1.encode({ account_id, aid }).finish();
  // Ada's hero is asked for twice, once under bob's account and once under her own. Each try gets
  // one 0_1, and nothing else comes before the heartbeat's answer.
  bob.say(0, 1, play(id, hero!.id));
  bob.say(0, 1, play(hero!.account.id, hero!.id));
  bob.say(0, 2);
  await expect.poll(() => bob.heard, { interval: 5 }).toEqual(['255_3', '255_3', '0_1', '0_1', '0_10']);

  const elsewhere = await login('bob', 2);
  elsewhere.say(0, 1, play(id, actors[0]!.id));
  elsewhere.say(0, 2);
  await expect.poll(() => elsewhere.heard, { interval: 5 }).toEqual(['0_1', '0_10']);
  // The login on server 2 has ended his connection to server 1.
  expect(bob.isClosed).toBe(true);
});

test('who deletes his hero on the other server can make one again, not two', async () => {
  (await Bot.enter(server.apiUrl, 'hugo')).leave();
  const account = server.accounts.find('hugo')!;
  const [hero] = account.actors;
  // The hero has to be on his way to the other server before the client logs in there.
  depart(hero!, FERRY);
  const client = await login('hugo', 1, server.cross);
  const { token } = account;
  const create = (): void =>
    client.say(255, 4, gameProto.c_create_actor_4.encode({ name: 'L', sex: 1, job: 1, icon: 1, token }).finish());
  // Four requests go out without waiting. The first creates nothing, as hugo still has his hero;
  // after the deletion the next one succeeds, and the last finds the place taken again. The
  // answers come in the order of asking.
  create();
  client.say(255, 5, gameProto.c_delete_actor_5.encode({ aid: hero!.id }).finish());
  create();
  create();
  await expect.poll(() => client.heard, { interval: 5 }).toEqual(['255_3', '255_4', '255_3', '255_3']);
  expect(account.actors).toEqual([expect.not.objectContaining({ id: hero!.id })]);
});

test('the first password of an account is needed from then on, for its token as well', async () => {
  const ask = async (path: string, password?: string) => {
    // Without a password the header is left out altogether, which is not the same as sending an
    // empty one. The user name before the colon stays empty.
    const headers: HeadersInit = password === undefined ? {} : { authorization: `Basic ${btoa(`:${password}`)}` };
    return ((await (await fetch(server.apiUrl + path, { headers })).json()).errmsg ?? 'in') as string;
  };
  const [login, info] = ['/login?uid=eve', '/getserverinfo?user=eve&index=1'];
  const heard: string[] = [];
  // The two passwords differ only behind their own colon, so a server that cut the credentials at
  // each colon would take one for the other.
  for (const password of [undefined, '', 'a:b', 'a:c', '', undefined, 'a:b'])
    heard.push(`${await ask(login, password)} ${await ask(info, password)}`);
  const [none, right, wrong] = ['需要密码', 'in', '密码不正确'].map((word) => `${word} ${word}`);
  expect(heard).toEqual([none, right, right, wrong, wrong, none, right]);
  expect(JSON.stringify(server.accounts.find('eve')!.seal)).not.toContain('a:b');

  // Of many at once, most are refused before anybody looks at them.
  const many = await Promise.all(Array.from({ length: 40 }, () => ask(login, 'a:c')));
  // Five are told that the password is wrong. The other 35 share one different answer, which makes
  // two kinds in all.
  expect([many.filter((word) => word === '密码不正确').length, new Set(many).size]).toEqual([5, 2]);

  // The login of a phone's channel.
  expect([await ask('/login?uid=phone&str=x'), await ask('/login?uid=eva&str=x')]).toEqual(['in', 'in']);
  // A picture on any page can have this address as well.
  const { token } = server.accounts.find('eva')!;
  // What this answers doesn't matter here. Neither it nor the refused request after it may change
  // the token; the one with an authorization header does renew it.
  await ask('/login?uid=eva&str=x');
  expect(await ask('/getserverinfo?user=eva&index=1&str=x')).toBe('需要密码');
  expect(server.accounts.find('eva')!.token).toBe(token);
  expect(await ask('/getserverinfo?user=eva&index=1', '')).toBe('in');
  expect(server.accounts.find('eva')!.token).not.toBe(token);
});

test('whoever asks on and on without waiting for answers gets only the first; others of his address are answered', async () => {
  const [count, one] = [20_000, 'GET /client_version HTTP/1.1\r\nhost: localhost\r\n\r\n'];
  // All requests are written at once on one connection. The promise below ends only when that
  // connection is closed, so the server has to close it.
  const line = createConnection(server.port, '127.0.0.1', () => line.write(one.repeat(count)));
  let answers = '';
  line.on('data', (data) => (answers += data));
  line.on('error', () => {}); // he was still writing
  await new Promise((resolve) => line.once('close', resolve));
  // Text with a single answer splits into two pieces, so two is the most allowed.
  expect(answers.split('HTTP/1.1').length).toBeLessThanOrEqual(1 + 1);
  expect((await get('/client_version')).status).toBe(200);
  // Also the cross server answers, though nobody has anything to ask there.
  expect((await fetch(`http://127.0.0.1:${server.cross.port}/`)).status).toBe(404);
});

test('one address brings only so many heroes in a minute', async () => {
  const { newcomers } = server.accounts;
  const address = '127.0.0.1';
  // Gina logs in before the places are used up, because afterwards even /login is refused with
  // 403.
  const gina = await login('gina');
  // Takes places until none is left for this address.
  while (newcomers.add(address));
  const { token, actors } = server.accounts.find('gina')!;
  gina.say(255, 4, gameProto.c_create_actor_4.encode({ name: 'L', sex: 1, job: 1, icon: 1, token }).finish());
  await expect.poll(() => gina.isClosed).toBe(true);
  expect([gina.heard, actors]).toEqual([['255_3', '255_10'], []]);
  expect((await get('/login?uid=gina')).status).toBe(403);
  // The later tests bring heroes from the same address and would be refused without this.
  newcomers.forget(address); // as after the minute
  (await Bot.enter(server.apiUrl, 'gina')).leave();
});

// The third origin merely begins like a local address. Browsers send the origin "null" for pages
// without one of their own, such as sandboxed frames. "constructor" is a name that plain objects
// inherit, so a careless lookup of paths would find something there.
test.each([
  ['/serverStatus', undefined, 200],
  ['/serverStatus', 'http://localhost:5173', 200],
  ['/serverStatus', 'http://127.0.0.1.example.com', 403],
  ['/getserverinfo?user=ada', 'null', 403],
  ['/constructor', undefined, 404],
  ['/privacy/privacyprotocl.txt', undefined, 200],
])('%s for a page of %s: %i', async (path, origin, status) => {
  const answer = await get(path, origin);
  expect(answer.status).toBe(status);
  // An admitted origin is sent back as it came. Without an origin, or when refused, the header is
  // missing, which `get` reports as null.
  expect(answer.headers.get('access-control-allow-origin')).toBe(status === 200 ? (origin ?? null) : null);
});

test('the page of a stranger gets no connection', async () => {
  const socket = new WebSocket(`ws://127.0.0.1:${server.port}`, { origin: 'https://example.com' });
  // ws reports a refused handshake as an error that contains the status.
  const { message } = await new Promise<Error>((resolve) => socket.once('error', resolve));
  expect(message).toContain('403');
});

test.each([
  [1, '0_10'],
  [900, '0_10'],
  [1100, undefined],
])('a long message in %i parts is answered with %s', async (parts, answer) => {
  const client = await RawClient.connect(server.port);
  const unknown = Buffer.concat([Buffer.of(122, 0xe0, 0xd4, 0x03), Buffer.alloc(60_000)]);
  const frame = client.frame(0, 2, Buffer.concat([Buffer.of(8, 7), unknown]));
  const size = Math.ceil(frame.length / parts);
  // Only the last piece has `fin`, so together they are one message. The limit on pieces lies
  // between the second and third case; the length is the same in each.
  for (let at = 0; at < frame.length; at += size)
    client.socket.send(frame.subarray(at, at + size), { fin: at + size >= frame.length });
  // A closed connection gives true, otherwise the first message heard counts. That is why a
  // missing answer is expected as true.
  await expect.poll(() => client.isClosed || client.heard[0]).toBe(answer ?? true);
  client.socket.terminate();
});

test('a long request is heard, also if each byte of it comes alone', async () => {
  (await Bot.enter(server.apiUrl, 'ida')).leave();
  const { id, actors } = server.accounts.find('ida')!;
  const client = await login('ida');
  client.say(0, 1, gameProto.c_actor_login_1.encode({ account_id: id, aid: actors[0]!.id }).finish());
  await expect.poll(() => client.heard).toContain('0_1');
  const frame = client.frame(0, 2, Buffer.from('0807'.repeat(2000), 'hex'));
  // The socket beneath the WebSocket: `send` would put a header of its own around each byte.
  const { _socket: line } = client.socket as unknown as { readonly _socket: Socket };
  // The length takes two bytes, the high one first. `Buffer.of` keeps the low eight bits of a
  // number, so the second needs no mask; this works up to 65,535.
  const header = Buffer.of(0x82, 0xfe, frame.length >> 8, frame.length, 0, 0, 0, 0); // of a masked message
  for (const byte of Buffer.concat([header, frame])) {
    line.write(Buffer.of(byte));
    // Gives the server, which shares this process, a turn after each byte. Otherwise several could
    // arrive together.
    await new Promise(setImmediate);
  }
  await expect.poll(() => client.heard).toContain('0_10');
  client.socket.terminate();
});

test('who never reads is cut off before much waits for him', async () => {
  const warning = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const { socket } = await login('cleo');
  const client = server.accounts.find('cleo')!.client!;
  // `socket` is the reader's end and `client` the server's. Once the reader pauses, what is sent
  // piles up on the server's side.
  socket.pause();
  let most = 0;
  // The system takes some millions of bytes before any have to wait here.
  for (let sent = 0; sent < 1000 && client.socket.readyState === WebSocket.OPEN; sent++) {
    client.send(gameProto.s_game_setting_3, { setting: new Uint8Array(60_000) });
    most = Math.max(most, client.socket.bufferedAmount);
    await new Promise(setImmediate);
  }
  expect(warning).toHaveBeenCalledOnce();
  expect(most).toBeLessThan(2e6);
  await expect.poll(() => server.home.clients.has(client)).toBe(false);
});

test('who sees a hero learns what changes about him, whoever has changed it', async () => {
  const bots = [await Bot.enter(server.apiUrl, 'dora'), await Bot.enter(server.apiUrl, 'emil')] as const;
  const [dora, emil] = ['dora', 'emil'].map((name) => server.accounts.find(name)!.client!.player!) as [Player, Player];
  // Only those who see dora are told, so the change must wait until emil does.
  await expect.poll(() => emil.hero.sees.has(dora.hero)).toBe(true);
  // The change is made on the server and not by a request of dora's, yet emil must hear of it. The
  // handle in the news is her actor's id.
  const news = bots[1].answer(gameProto.s_entity_prop_change_5, () => change(dora.actor, { [Prop.IconFrame]: 3 }));
  const { handle, vals } = await news;
  expect([Number(handle), Number(vals[Prop.IconFrame])]).toEqual([dora.actor.id, 3]);
  for (const bot of bots) bot.leave();
});

test('a request of which nothing comes is refused by its name', async () => {
  const bot = await Bot.enter(server.apiUrl, 'fred');
  const { hero } = server.accounts.find('fred')!.client!.player!;
  hero.change({ [Prop.QuestId]: 40 });
  const refused: string[] = [];
  bot.on(gameProto.s_tipmsg_with_str_2, ({ type, str }) => refused.push(`${type} ${str}`));
  bot.say(gameProto.c_pet_level_up_1, { serise_id: 1 }); // he has no pets
  bot.say(gameProto.c_guild_list_1); // there are none, and he learns it
  bot.say(gameProto.c_actor_set_dir_2, { dir: 90 }); // only a note
  // Of the three requests only the first is refused. This has to be settled while he lives, as the
  // blow that follows changes what he may do.
  await expect.poll(() => refused.length).toBe(1);
  hero.hurt(1e6, '', 0);
  bot.say(gameProto.c_buy_store_item_1, { store: 1, idx: 1, count: 1 }); // the dead buy nothing
  // After this answer the refusals are complete, so the exact list also shows that the guild list
  // and the turn were not refused.
  await bot.answer(gameProto.s_heartbeat_10, () => bot.say(gameProto.c_heartbeat_2));
  expect(refused).toEqual(['0 c_pet_level_up_1', '0 c_buy_store_item_1']);
  bot.leave();
});
