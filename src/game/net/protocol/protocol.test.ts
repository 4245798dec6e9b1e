/*
 * Checks the protocol classes against a fake socket and fake managers instead of a live
 * connection. Requests land in `sent`, emitted events in `events` and tips in `tips`, and the
 * tests compare these lists with what should have happened. Incoming traffic is played by calling
 * `handleMessage` with a system, a command and a body, where '' is an empty one. The fakes and the
 * receivers are set up once, before the first test runs.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { type CommandType, clientMessages, gameProto } from '#proto';
import { App } from '../../../App';
import { AppConfig } from '../../../AppConfig';
import { Logger } from '../../../framework/log/Logger';
import { Bag10 } from './Bag10';
import { Chat7 } from './Chat7';
import { Default0, receiveDefault } from './Default0';
import { Equip9 } from './Equip9';
import { Login255, receiveLogin } from './Login255';
import { Observer16 } from './Observer16';
import { OpenServe22 } from './OpenServe22';
import { PetAdventrue103 } from './PetAdventrue103';
import { receiving } from './protocols';
import { Skill5 } from './Skill5';

Logger.enable = false;

const sent: object[] = [];
const events: unknown[][] = [];
const tips: string[] = [];
const socket = {
  sendBinaryMessage: (message: object) => sent.push(message),
  onHeartbeatResponse: vi.fn(),
  setAutoReconnection: vi.fn(),
  StopAndDisconnectSocket: vi.fn(),
};
const views = { closeAll: vi.fn(), show: vi.fn() };
const player = {
  accountId: 0,
  userInfoList: [] as { isBan: boolean; createRoleTime?: number }[],
  // Stores a copy, so later changes to the given object don't alter what the tests see.
  addActor: (actor: { isBan: boolean }) => player.userInfoList.push({ ...actor }),
  get userInfo() {
    return player.userInfoList[0];
  },
};
// Each entry is a function that returns its fake when asked. The casts to `never` let objects with
// just a few members pass for whole managers.
App.register({
  Socket: () => socket as never,
  EventManager: () => ({ emit: (...event: unknown[]) => events.push(event), targetOff() {} }) as never,
  MessageTipManager: () => ({ showTip: ({ text }: { text: string }) => tips.push(text) }) as never,
  ViewManager: () => views as never,
  SdkManger: () => ({ getChannelInfo: () => '{"channelId":3}', report: () => {} }) as never,
  UserController: () => player as never,
});

receiving.add({ Login255: receiveLogin, Default0: receiveDefault });

beforeEach(() => {
  // Setting the length empties the very arrays that the fakes write to; new arrays would leave
  // them filling the old ones. The mocks and `player.accountId` aren't reset here.
  for (const list of [sent, events, tips, player.userInfoList]) list.length = 0;
});

/** The name and the fields that go over the wire. */
const last = (): unknown[] => {
  // The JSON round trip leaves plain data that can be compared, with enums as names: channel 4
  // shows up as 'Channel_World'.
  const message = sent.at(-1);
  return message ? [message.constructor.name, JSON.parse(JSON.stringify(message))] : [];
};

test('every request has its send function, which fills all its fields', async () => {
  Object.assign(AppConfig, { srv: 1, login_srv: 2, raw_srv: 3, playerIp: '::1', SPVerify: 'token' });
  // Stands for a number, an item's key, a list and a record alike.
  const flags = { start: true, success: true, lv_protect: true, item_protect: true };
  // An array with extra members, so that one argument can be looped over, split like a key, read
  // as a position or tested as a flag.
  const anything = Object.assign(['1|2|3'], { split: () => ['1', '2', '3'], series: '1|2|3', x: 1, y: 1, ...flags });
  const allFields = new Proxy({}, { get: () => anything });

  // Handlers are found by file name: './Chat7.ts' ends in a digit, and its export is looked up as
  // 'Chat7'. A new handler file is covered without a change here if file and class share their
  // name.
  for (const [path, load] of Object.entries(import.meta.glob<Record<string, unknown>>('./*[0-9].ts'))) {
    const handler = (await load())[path.slice(2, -3)] as Record<string, unknown>;
    // Static methods aren't enumerable, so `Object.keys` would miss them. Own names leave out what
    // is inherited from the base.
    for (const name of Object.getOwnPropertyNames(handler)) {
      const call = handler[name];
      if (typeof call !== 'function' || name === 'prototype') continue;
      // Seven arguments are passed whatever the function takes, as JavaScript ignores the surplus.
      // A function with more parameters would need a higher number.
      call(...Array.from({ length: 7 }, () => (name === 'sendUploadSdkData' ? allFields : anything)));
    }
  }

  // Gathers the fields by message name over all calls, so several send functions can together
  // cover one message.
  const filled = new Map<string, Set<string>>();
  for (const message of sent) {
    const { name } = message.constructor;
    const type = message.constructor as unknown as CommandType;
    const empty = new type() as Record<string, unknown>;
    const fields = filled.get(name) ?? new Set();
    filled.set(name, fields);
    // A field counts as filled if it differs from that of a fresh message or, for a list, if it
    // has an entry. Sending just the default value therefore doesn't count.
    for (const [field, value] of Object.entries(message))
      if (Array.isArray(value) ? value.length : value !== empty[field]) fields.add(field);
  }
  // A message that was never sent is listed by name, like 'c_test_msg_250'; one that was sent
  // without a field is listed with it, like 'c_actor_move_1.tick'.
  const missing = [...clientMessages.values()].flatMap((type) => {
    const fields = filled.get(type.name);
    return fields
      ? Object.keys(new type()).flatMap((field) => (fields.has(field) ? [] : `${type.name}.${field}`))
      : type.name;
  });
  const complete = /^c_skill_frame_proxy_5/; // as the caller gives it
  expect(missing.filter((name) => !complete.test(name))).toEqual([
    'c_test_msg_250',
    'c_actor_move_1.tick',
    'c_check_password_1.md5',
  ]);
});

// A row with nothing after its function expects that nothing is sent. Defaults don't show up in
// the JSON, so the damage report lists neither grid 0 nor the position. Its handle is 2^32 + 5,
// too large for 32 bits, and must come through unchanged.
test.each<[send: () => void, ...message: unknown[]]>([
  [() => Chat7.sendChatMessage(4, 'hi'), 'c_send_chat_msg_1', { channel: 'Channel_World', text: 'hi' }],
  [() => Equip9.sendElementGridStrength(2), 'c_element_grid_strength_18', { type: 2 }],
  [() => Equip9.sendFuWenCombine([])],
  [() => Bag10.sendUseBagItem(3, [])],
  [
    () => Bag10.sendUseBagItem(3, [{ series: '7|8|9', count: 2 }]),
    'c_use_bag_item_2',
    { bag_type: 'enBag_Other', items: [{ series: { time: 7, series: 8, server: 9 }, use_cnt: 2 }] },
  ],
  [() => OpenServe22.sendRollDice(true), 'c_openserver_run_1', { normal: true, point: 1 }],
  [() => PetAdventrue103.sendPetAdvenRobAward(4), 'c_pet_adven_rob_award_10', {}],
  [
    () => Skill5.sendDamageEntity('4294967301', 9, 8),
    'c_damage_entity_3',
    { handle: '4294967301', skill_id: 9, range_idx: 8 },
  ],
])('%s', (send, ...message) => {
  send();
  expect(last()).toEqual(message);
});

test('the way a skill was aimed waits for the answer to its cast', () => {
  // The second cast of skill 5 replaces the first, so charge time 2 goes out. The null for skill 6
  // drops that cast unsent. The second answer for 5 finds nothing waiting, which leaves one
  // message in all.
  for (const charge_time of [1, 2]) Skill5.sendSkillFrameProxy({ skill_id: 5, charge_time });
  Skill5.sendSkillFrameProxy({ skill_id: 6 });
  Skill5.settleSkillFrameProxy(6, null);
  expect(sent).toEqual([]);
  for (let answer = 0; answer < 2; answer++) Skill5.settleSkillFrameProxy(5, 77);
  expect(sent).toHaveLength(1);
  expect(last()[1]).toEqual({ skill_id: 5, charge_time: 2, effect_trigger_rate: 77 });
});

test('an empty body reaches a receiver as a record of zeros, and each handler starts with fresh receivers', () => {
  const seen: unknown[] = [];
  // This function runs again for each new handler, so `count` restarts and each entry begins with
  // 1. Command 99 has no receiver and adds no entry.
  Bag10.receive(() => {
    let count = 0;
    return { s_bag_item_num_change_3: ({ series, cnt }) => seen.push([++count, series, cnt]) };
  });
  for (const message of ['', { series: null, cnt: 4 }, ''] as const) new Bag10().handleMessage(10, 3, message);
  new Bag10().handleMessage(10, 99, '');
  expect(seen).toEqual([
    [1, null, 0],
    [1, null, 4],
    [1, null, 0],
  ]);
});

test('a message that is held back comes later', () => {
  const receive = vi.fn();
  Observer16.receive(() => ({ s_entity_death_8: receive }));
  const observer = new Observer16();
  for (const isLoading of [true, false]) {
    // The rule is swapped between the two calls on the same handler, so it has to be looked up
    // when a message arrives, not when the handler is made.
    Observer16.holdBack = () => isLoading;
    observer.handleMessage(16, 8, { handle: 7 });
    expect(receive).toHaveBeenCalledTimes(isLoading ? 0 : 1);
  }
});

test('the login leads to the first actor, to a new one, or to an error', () => {
  const login = new Login255();
  // `fromObject` builds a real message, so fields left out here have their defaults.
  const actors = (list: object): void => login.handleMessage(255, 2, gameProto.s_actor_list_2.fromObject(list));
  actors({ account_id: 5, actor_cnt: 126 });
  expect([player.accountId, tips, events]).toEqual([5, ['服务器人数已满,请刷新进入游戏'], []]);
  // An empty body means no actors and no error count, which leads to creating one.
  login.handleMessage(255, 2, '');
  expect(events).toEqual([['SHOW_CREATE_VIEW']]);

  login.handleMessage(255, 3, { result: 4 });
  expect(tips.at(-1)).toBe('创建角色错误：名称已被使用');
  // Empty again, so the result is 0: the actor was created, and the list is asked for anew.
  login.handleMessage(255, 3, '');
  expect(last()).toEqual(['c_get_actor_list_3', {}]);
  actors({
    actor_cnt: 2,
    actors: [
      { actor_id: 7, level: 0 },
      { actor_id: 8, status: 1 },
    ],
  });
  // Level 0 is raised to 1, and status 1 marks a banned actor.
  expect(player.userInfoList).toMatchObject([{ id: 7, level: 1, isBan: false }, { isBan: true }]);
  expect(player.userInfo?.createRoleTime).toBeGreaterThan(0);
  expect(events.at(-1)).toMatchObject(['LOGIN_SUCCESS', { actors: [{ actor_id: 7 }, {}] }]);

  player.userInfoList.length = events.length = 0;
  // With a banned actor alone there is nobody to log in with, so no event may follow.
  actors({ actor_cnt: 1, actors: [{ actor_id: 8, status: 1 }] });
  expect(events).toEqual([]);
});

test('who is thrown out stays out until the game restarts', () => {
  new Login255().handleMessage(255, 8, '');
  expect(socket.StopAndDisconnectSocket).toHaveBeenCalledOnce();
  expect(socket.setAutoReconnection).toHaveBeenCalledWith(false);
  expect(views.show).toHaveBeenCalledWith(expect.any(String), { content: '您的账号在另一处登录，请重新登录！' });
});

test('a heartbeat reply reaches the socket even if the probe fails', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // Stays in place after this test, so a heartbeat test added below would meet the throwing probe
  // too.
  Default0.onHeartbeatReply = () => {
    throw new Error('probe');
  };
  new Default0().handleMessage(0, 10, { tick: 6 });
  expect(socket.onHeartbeatResponse).toHaveBeenCalled();
  expect(events).toEqual([['SOCKET_HEARTBEAT_TIMEOUT', 6]]);
});
