/*
 * Plays the phone, the mini-game's host and the back end around the door and its adapters, and
 * checks what crosses between them. A test launches an adapter by name, lets the game call it,
 * feeds answers in through `javaTojs` or a stub, and looks at events, callbacks and recorded
 * calls. The door and the table of replies outlive a test, so each test sets the replies it needs.
 * The last table of cases replaces the adapter's playing and checks only the door's own rules.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { App } from '../App';
import { AppConfig } from '../AppConfig';
import { testTables } from '../config/autoCFG/testTables';
import { GameEvent } from '../config/GameEvent';
import { LoginEvent } from '../config/LoginEvent';
import { CFG_PropId_Const as Prop } from '../config/newCfg/core/CFG_PropId_Const';
import { framework } from '../framework/Framework';
import { ActorDataStrategyFactory } from '../game/data/ActorDataStrategyFactory';
import { Misc15 } from '../game/net/protocol/Misc15';
import { EventManager } from '../manager/event/EventManager';
import type { NativeBridge } from '../platform/NativeBridge';
import { javaTojs } from './nativeCallbacks';
import { PlayAD } from './PlayAD';
import { ReportType } from './Sdk';
import { SdkManger } from './SdkManger';

// The first advertisement allows 3 uses a day, 10 seconds apart. The second has neither limit nor
// cooldown, so its `limit_times` must not matter.
testTables({
  CFG_ADSConfig: [
    { id: 1, cd: 10, limit_type: 1, limit_times: 3, name: '宝箱' },
    { id: 2, cd: 0, limit_type: 0, limit_times: 3, name: '商店' },
  ],
  CFG_PrivilegeConfig: [
    { id: 1, type: 4, params: 3 },
    { id: 2, type: 7 },
  ],
});

/** What the game asked of the phone's side. */
const calls: [method: string, value: unknown][] = [];
/**
 * Keyed by path, a space and the query's `uid`. A missing key or null makes the request fail, a
 * promise answers later, and a plain record answers before `sendGet` returns. Nothing empties the
 * map between tests.
 */
const replies = new Map<string, object | null>();
const show = vi.fn();

beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue();
  vi.stubGlobal('nativeBridge', {
    system: 'android',
    callStatic(_type: string, method: string, value = '') {
      calls.push([method, value.startsWith('{"') ? JSON.parse(value) : value]);
      return method === 'getChannelInfo' ? '{"channelId":7}' : '';
    },
  } as unknown as NativeBridge);
  App.register({
    SdkManger: () => SdkManger.getInstance(),
    EventManager: () => EventManager.getInstance(),
    ViewManager: () => ({ show }) as never,
    LayerManager: () => ({ getTipsLayer: () => null }) as never,
    NetManager: () =>
      ({
        sendGet(url: string, complete: (reply: unknown) => void, fail: () => void) {
          const { pathname, searchParams } = new URL(url, 'http://back.end');
          const reply = replies.get(`${pathname} ${searchParams.get('uid')}`);
          if (reply instanceof Promise) void reply.then(complete);
          else if (reply) complete(reply);
          else fail();
        },
      }) as never,
  });
});
afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
  calls.length = 0;
  show.mockClear();
});

const launch = (sdkName: string): SdkManger => {
  // The name has to be in place before `init`, which picks the adapter's class by it. The door
  // stays the same one, but each launch drops the old adapter's advertisement and puts a new
  // adapter in its place.
  vi.stubGlobal('gameParams', { sdkName });
  const door = SdkManger.getInstance();
  door.init();
  return door;
};

test.each([
  ['PublicationSDK', 'loginSDK', { userId: 'u1', token: 'secret' }, 0],
  ['GoogleSDK', 's_platformLogin', { status: 'ok', uid: 'u1', token: 'secret' }, 1],
])('%s: who the phone says he is has to be confirmed by the back end', (sdkName, method, reply, boxes) => {
  const loggedIn = vi.fn();
  // The mock is also the listener's target, by which `targetOff` removes it at the end.
  App.EventManager.addEventListener(LoginEvent.REQUEST_SERVER_LIST, loggedIn, loggedIn);
  launch(sdkName).SDKLogin();
  expect(calls.map(([name]) => name)).toContain(method);

  replies.set('/login u1', null);
  javaTojs('platformLoginEnd', reply);
  expect([loggedIn.mock.calls.length, show.mock.calls.length]).toEqual([0, boxes]);

  replies.set('/login u1', { id: 'real', server: '1服', index: 1, state: 1, spid: 'p' });
  javaTojs('platformLoginEnd', reply);
  expect([loggedIn.mock.calls.length, AppConfig.openId]).toEqual([1, 'real']);
  App.EventManager.targetOff(loggedIn);
});

test('of two accounts of one phone the later one counts, also if its answer comes first', async () => {
  launch('PublicationSDK');
  const account = (id: string): object => ({ id, server: '1服', index: 1, state: 1, spid: 'p' });
  // The promise is already resolved, but its `then` still waits until the running code has ended.
  // So 'quick' is answered inside the loop and 'slow' after it, although 'slow' was asked first.
  replies.set('/login slow', Promise.resolve(account('slow'))).set('/login quick', account('quick'));
  for (const userId of ['slow', 'quick']) javaTojs('platformLoginEnd', { userId });
  await replies.get('/login slow');
  expect(AppConfig.openId).toBe('quick');
});

test('the mini-game logs in with a code of its host, and asks for the consent of the player', () => {
  const [loggedIn, agreed] = [vi.fn(), vi.fn()];
  App.EventManager.addEventListener(LoginEvent.REQUEST_SERVER_LIST, loggedIn, loggedIn);
  App.EventManager.addEventListener(LoginEvent.CHECK_WX_PRIVACY, agreed, loggedIn);
  let refuse = (): void => {};
  vi.stubGlobal('wx', {
    login: ({ success }: { success: (reply: object) => void }) => success({ code: 'c' }),
    // Holds the refusal back until the test calls it, which shows that the login does not wait for
    // the consent.
    requirePrivacyAuthorize: ({ fail }: { fail: () => void }) => (refuse = fail),
  });
  vi.stubGlobal('nativeBridge', undefined);
  // The key ends in a space because the mini-game logs in with an empty `uid`: it has only the
  // code.
  replies.set('/login ', { id: 'mini', server: '1服', index: 1, state: 1, spid: 'p' });
  const door = launch('WX58SdkBase');
  door.SDKLogin();
  expect([loggedIn.mock.calls.length, AppConfig.openId, agreed.mock.calls]).toEqual([1, 'mini', []]);
  refuse();
  expect([agreed.mock.calls, door.hasAd(true)]).toEqual([[[false]], false]);
  App.EventManager.targetOff(loggedIn);
});

test('the host hears a no if another box keeps its question from the player', async () => {
  const answer = vi.fn();
  vi.stubGlobal('nativeBridge', undefined);
  vi.stubGlobal('wx', { onNeedPrivacyAuthorization: (ask: (reply: typeof answer) => void) => ask(answer) });
  // The box is gone at once without any button pressed, which has to count as a no.
  show.mockImplementationOnce((_id, _data, { onGone }) => onGone());
  launch('WX58SdkBase').getSdkBase()!.onNeedPrivacyAuthorization();
  // The first answer is 'exposureAuthorization' and the verdict follows only after an await, hence
  // the waiting and the look at the last call.
  await vi.waitFor(() => expect(answer).toHaveBeenLastCalledWith({ event: 'disagree' }));
});

test('payment: the order reaches the phone, its end the game', () => {
  const paid = vi.fn();
  App.EventManager.addEventListener(GameEvent.SDK_RECHARGE_END, paid, paid);
  const goods = { id: 3, name: '钻石', rmb: 6, productId: 'gem6' };
  launch('PublicationSDK').getSdkBase()!.sdkPay(goods);
  // `extension` is JSON inside JSON. The bridge's stub parses only the outer record, so this is
  // compared as text.
  expect(calls.at(-1)).toMatchObject(['paySDK', { price: 6, productId: 'gem6', extension: '{"productId":3}' }]);
  const google = launch('GoogleSDK').getSdkBase()!;
  // The order takes its role and server from this report, as the goods carry neither. It has to
  // come before the payment.
  google.report(ReportType.EnterGame, { roleId: '9', roleName: '青岚', serverId: 2, serverName: '2服' } as never);
  google.sdkPay(goods);
  expect(calls.at(-1)).toMatchObject(['s_chargeBegin', { amount: 6, goods_id: 3, role_id: '9', server_id: 2 }]);
  for (const status of ['ok', 'cancelled']) javaTojs('chargeEnd', { status });
  expect(paid.mock.calls).toEqual([[true], [false]]);
  App.EventManager.targetOff(paid);
});

test('an advertisement ends once, with its reward only if it was seen', () => {
  const sent = [vi.spyOn(Misc15, 'sendStartShowAd'), vi.spyOn(Misc15, 'sendShowAdEnd')];
  for (const spy of sent) spy.mockReturnValue();
  const [onSuccess, onFail] = [vi.fn(), vi.fn()];
  const adapter = launch('PublicationSDK').getSdkBase()!;
  const watch = (...codes: readonly number[]): void => {
    adapter.showAd(5, '宝箱', { onSuccess, onFail });
    for (const code of codes) javaTojs('platformPlayAdCallBack', code);
  };
  // A 0 before the first 3 earns the reward. Whatever follows that 3 must change nothing.
  watch(1, 2, 0, 3, 3, 0, 3);
  expect([onSuccess.mock.calls.length, onFail.mock.calls.length]).toEqual([1, 0]);
  // This 3 comes without a 0, so it counts as a failure. The next call fails too, and 5, 6, 7
  // together fail only once: 1 + 1 + 1 = 3.
  watch(1, 2, 3);
  watch(4);
  watch(5, 6, 7);
  expect([onSuccess.mock.calls.length, onFail.mock.calls.length]).toEqual([1, 3]);
  expect(sent.map(({ mock }) => mock.calls.length)).toEqual([4, 4]);
});

test('an advertisement without an answer makes way for the next', () => {
  vi.spyOn(Misc15, 'sendStartShowAd').mockReturnValue();
  vi.spyOn(Misc15, 'sendShowAdEnd').mockReturnValue();
  const once = vi.spyOn(framework.timer, 'once');
  const onFail = vi.fn();
  const ad = new PlayAD();
  ad.show(1, { onSuccess: vi.fn(), onFail });
  expect(ad.isWaitingShow).toBe(true);
  const [, target, giveUp] = once.mock.calls[0]!;
  // Runs the timer's callback by hand instead of waiting for it. If the flag stayed set, `startAd`
  // would refuse each later advertisement.
  (giveUp as () => void).call(target);
  expect([ad.isWaitingShow, onFail.mock.calls.length]).toEqual([false, 1]);
});

test('what the phone can do besides; the end of a share comes to whoever asked for it', () => {
  const adapter = launch('PublicationSDK').getSdkBase()!;
  adapter.setUserId('9');
  adapter.savePicToAlbum({ path: 'a.png' });
  adapter.screenShots();
  expect(calls.slice(-3)).toEqual([
    ['setUserId', '9'],
    ['savePicToAlbum', { path: 'a.png' }],
    ['screenShots', ''],
  ]);
  const target = { successCb: vi.fn(), failCb: vi.fn() };
  const share = (result: unknown): void => {
    adapter.share({ ...target, target, title: '灯火' });
    javaTojs('platformShareCallBack', result);
    // The share has had its answer, so this second one must reach nobody. Otherwise a count below
    // would be too high.
    javaTojs('platformShareCallBack', { code: 0 });
  };
  // Of these only the first succeeds: `code` outweighs `status`, an empty record fails, and
  // unreadable text fails with null as its result.
  for (const result of [{ status: 0 }, { code: 2, status: 0 }, {}, '{']) share(result);
  expect(calls.at(-1)).toEqual(['share', { title: '灯火' }]);
  expect([target.successCb.mock.calls, target.failCb.mock.calls]).toEqual([
    [[{ status: 0 }]],
    [[{ code: 2, status: 0 }], [{}], [null]],
  ]);
  expect(target.successCb.mock.contexts).toEqual([target]);

  launch('GoogleSDK').getSdkBase()!.screenShots();
  expect(calls.at(-1)![0]).toBe('s_platformLaunchBegin'); // its phone has nothing of the kind
});

const [DAILY, FREE] = [1, 2];
const { ADT_ADSData } = gameProto.enum_def.ActorDataType;
// The clock stands at 100 s and the cooldown is 10 s. With `lv` 95 only 5 s have passed, which is
// too soon; with 90 exactly 10 s have, and since the comparison is strict, it plays. Of 3 free
// skips, 2 used leave 3 - 2 = 1 and the reward comes at once; 3 used leave 0 and it plays.
test.each<[what: string, ad: number, used: object | null, hero: Record<number, number>, result: string]>([
  ['the first one', DAILY, null, {}, 'played'],
  ['none is left today', DAILY, { val: 3 }, {}, '广告次数不足'],
  ['too soon after the last', DAILY, { val: 1, lv: 95 }, {}, '广告冷却中'],
  ['later', DAILY, { val: 1, lv: 90 }, {}, 'played'],
  ['without limits', FREE, { val: 99 }, {}, 'played'],
  [
    'a free one is left',
    DAILY,
    { val: 1 },
    { [Prop.PrivilegeActiveFlag]: 1, [Prop.DayPrivilegeADSTimes]: 2 },
    'earned',
  ],
  ['no free one', DAILY, { val: 1 }, { [Prop.PrivilegeActiveFlag]: 1, [Prop.DayPrivilegeADSTimes]: 3 }, 'played'],
  ['never any', DAILY, { val: 1 }, { [Prop.PrivilegeActiveFlag]: 2 }, 'earned'],
  ['limits come first', DAILY, { val: 3 }, { [Prop.PrivilegeActiveFlag]: 2 }, '广告次数不足'],
])('an advertisement: %s', (_, ad, used, properties, result) => {
  const results: string[] = [];
  // Without a hero the door grants the reward at once, so each case has one, even with no
  // properties.
  App.register({
    TimeManager: () => ({ serverTimeMs: 100_000 }) as never,
    MessageTipManager: () => ({ showTip: ({ text }) => results.push(text) }),
    UserController: () =>
      ({
        heroInfo: { getMainHero: () => ({ acModel: { getPropValueAsNumber: (id: number) => properties[id] ?? 0 } }) },
      }) as never,
  });
  // Uses counted in an earlier case would otherwise still limit this one.
  ActorDataStrategyFactory.clear();
  const data = used && new gameProto.actor_list_data_info({ id: ad, ...used });
  if (data) ActorDataStrategyFactory.getStrategy(ADT_ADSData)!.handleChange({ type: ADT_ADSData, data });
  const door = launch('PublicationSDK');
  // Has to follow `launch`, which makes a new adapter. 'played' means only that the door has
  // passed the advertisement on.
  vi.spyOn(door.getSdkBase()!, 'showAd').mockImplementation(() => results.push('played'));
  door.showAd(ad, () => results.push('earned'), door, null, true);
  expect(results).toEqual([result]);
});
