/*
 * Plays the way from the login screen into the world against a demo server started for these
 * tests. Entries in a shared map make single requests to that server go wrong, and spies on the
 * file source refuse or hold back files. Each test begins with a cleared stage and empty storage,
 * opens the login scene under an account name and then mostly waits for texts to appear, since
 * boxes and buttons are found by what they say. Opening the scene again within a test keeps the
 * storage, which some tests build on.
 */
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import type { Fault, Faults } from '../demo/server/door/faults';
import { type RunningServer, startServer } from '../demo/server/startServer';
import { App } from '../src/App';
import { AppConfig } from '../src/AppConfig';
import { GameEvent } from '../src/config/GameEvent';
import { LoginEvent } from '../src/config/LoginEvent';
import { CFG_PropId_Const as Prop } from '../src/config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../src/config/ViewConst';
import { host } from '../src/engine/assets/source';
import { Label } from '../src/engine/components/Label';
import { RichText } from '../src/engine/components/RichText';
import { DiskSource } from '../src/engine/host/DiskSource';
import type { Node } from '../src/engine/node/Node';
import { stage } from '../src/engine/node/Stage';
import { LoadUtils } from '../src/framework/assets/LoadUtils';
import { Logger } from '../src/framework/log/Logger';
import { MapManager } from '../src/game/map/MapManager';
import type { AgeTipsView } from '../src/game/modules/login/view/AgeTipsView';
import type { CreateRoleView } from '../src/game/modules/login/view/CreateRoleView';
import { Loading } from '../src/game/modules/login/view/Loading';
import { Login } from '../src/game/modules/login/view/Login';
import { Default0 } from '../src/game/net/protocol/Default0';
import { Login255 } from '../src/game/net/protocol/Login255';
import { Socket } from '../src/game/net/socket/Socket';
import type { WebSocketType } from '../src/game/net/socket/WebSocketType';
import { SystemManager } from '../src/manager/SystemManager';
import { Store } from '../src/manager/settings/Store';
import { storage } from '../src/manager/settings/storage';
import { openScene } from '../src/manager/views/openScene';
import { registerAll } from '../src/registerAll';
import { finishStory, pass, tap, until } from './boot';

// Sockets are made from this class, so it has to be in place before the first connection.
Socket.WebSocket = WebSocket as unknown as WebSocketType;

let server: RunningServer;
/**
 * The server is given this very map, so an entry that a test sets later still reaches it.
 */
const faults: Faults = new Map();

beforeAll(async () => {
  server = await startServer({ faults });
  host.source = new DiskSource('assets');
  registerAll();
});
afterAll(() => server.stop());
/** As after the restart that the boxes offer. */
beforeEach(() => {
  // Stage and views go first, then the storage, and only then do the systems start, so they find
  // nothing saved by an earlier test. A test that wants the agreement accepted has to store that
  // itself.
  stage.clear();
  App.ViewManager.destroy();
  App.LayerManager.cover = null;
  storage.clear();
  SystemManager.instance.startup();
  finishStory();
});
// A fault left in the map would spoil the login of the next test.
afterEach(() => faults.clear());

/**
 * Walks depth first, a node before its children. An inactive node ends the walk there, so texts
 * below a hidden parent do not count as shown.
 */
function* textsOf(node: Node): Generator<{ readonly node: Node; readonly text: string }> {
  if (!node.active) return;
  for (const one of node.components)
    if (one instanceof Label || one instanceof RichText) yield { node, text: one.string };
  for (const child of node.children) yield* textsOf(child);
}
/**
 * Takes the first text in tree order that contains the words, or null. The tree is read anew at
 * each call, which lets `until` poll it.
 */
const find = (text: string): Node | null =>
  [...textsOf(stage.root)].find((shown) => shown.text.includes(text))?.node ?? null;
const press = async (text: string): Promise<void> => tap(await until(() => find(text)));
const login = (): Loading => stage.scene!.getComponentInChildren(Loading)!;
/** As soon as the account is logged in. */
async function startGame(): Promise<void> {
  // The button stays disabled until the account's answer has come; a tap before that would start
  // nothing.
  const { startBtn } = login();
  await until(() => !startBtn.disabled);
  tap(startBtn.node);
}

async function openLogin(openId: string): Promise<void> {
  // The parameters are set before the scene opens, because the login begins with it.
  Object.assign(globalThis, { gameParams: { apiUrl: server.apiUrl, openId, spId: 'local', appVersion: '1.0.0' } });
  await openScene('LoadingScene', 'Game');
}
/** The box left of the sentence with the links. */
async function agree(): Promise<void> {
  const box = await until(() => stage.scene!.find('check'));
  tap(box);
}

test('from the login into the world, though its first map cannot be had at once', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  let isOnline = false;
  // Only map files fail, so that the rest of the start can go through. Other files go to the
  // method on the prototype: calling `host.source.bytes` here would run into this spy again.
  const files = vi.spyOn(host.source, 'bytes').mockImplementation((address, file) => {
    if (!isOnline && file.startsWith('map/')) return Promise.reject(new Error('No network.'));
    return DiskSource.prototype.bytes.call(host.source, address, file);
  });
  await openLogin('ada');
  await startGame();
  await press('确定'); // the agreement comes first
  expect(AppConfig.serverName).toBe('灯塔湾');
  await agree();
  const arrived = vi.fn();
  App.EventManager.addEventListener(GameEvent.FINISH_LOADING, arrived, arrived);
  // The reminder about the agreement has to leave the screen before the second try.
  await until(() => !find('请阅读/勾选用户协议和隐私保护协议'));
  await startGame();
  await until(() => find('地图加载失败，请检查网络后重试'), 20);
  // The network is back before the button is pressed, so the new attempt finds the map.
  isOnline = true;
  await press('确定'); // over the loading screen
  await until(() => arrived.mock.calls.length, 20);
  files.mockRestore();
  expect(server.accounts.find('ada')!.actors.length).toBe(1);
  await until(() => App.LayerManager.getNetLayer()); // the loading screen has gone
  server.accounts.find('ada')!.client!.player!.hero.change({ [Prop.QuestId]: 59 }); // the gate is open to her
  App.teleProtNpc(2);
  // The id alone does not tell that the map is ready, so the end of loading is waited for as well.
  await until(() => MapManager.curMapId === 2 && !MapManager.isMapLoading());
  await until(() => !App.ViewManager.isOpened(ViewId.MAP_LOADING));
  expect(MapManager.curMap!.mainPlayer?.isValidUnit()).toBe(true);
}, 40_000);

test.each<[fault: Fault, box: string]>([
  ['refused', '连接失败，请重启游戏'],
  ['down', '连接失败，请重启游戏'],
  ['rubbish', '连接失败，请重启游戏'],
  ['empty', '连接失败，请重启游戏'],
])('login: %s leads to a box that begins anew', async (fault, box) => {
  vi.spyOn(console, 'error').mockReturnValue();
  // Set before the scene opens, since the request for the account goes out with it.
  faults.set('login', fault);
  await openLogin('bob');
  await until(() => find(box));
  // A little more time, in which a late answer could still enable the button. It must stay
  // disabled behind the box.
  await pass(0.2);
  expect(login().startBtn.disabled).toBe(true);
});

test('the first password of an account lets in from then on, and no other', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  Store.setItem('Agree', 1);
  AppConfig.password = '灯火 1';
  await openLogin('kim');
  // The first login with a password makes the server keep a seal for the account; the later logins
  // are measured against it.
  await until(() => server.accounts.find('kim')?.seal);
  AppConfig.password = '灯火 2';
  await openLogin('kim');
  await until(() => find('密码不正确'));
  AppConfig.password = '灯火 1';
  await openLogin('kim');
  await startGame();
  // The client must end up with the token that the server holds for this account.
  await until(() => AppConfig.SPVerify === server.accounts.find('kim')!.token);
  // The password lives in the configuration, which is not reset between tests, so it is emptied
  // here.
  AppConfig.password = '';
});

test.each<[fault: Fault, box: string]>([
  ['down', '获取服务器，请重启游戏'],
  ['empty', '获取服务器，请重启游戏'],
])('getserverinfo: %s is told on the loading screen', async (fault, box) => {
  vi.spyOn(console, 'error').mockReturnValue();
  // This request comes only after the start button, so the login before it succeeds and the fault
  // shows on the loading screen.
  faults.set('getserverinfo', fault);
  Store.setItem('Agree', 1);
  await openLogin('bob');
  await startGame();
  await until(() => find(box));
});

test('the box that tells of missing files stays, whatever the connection does', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  // All reads of single files fail from here on, until the spy is taken away below.
  const files = vi.spyOn(host.source, 'bytes').mockRejectedValue(new Error('No network.'));
  Store.setItem('Agree', 1);
  await openLogin('moe');
  await startGame();
  await until(() => find('游戏资源加载失败，请检查网络后重试'));
  // Files can be had again, yet the box must not go away by itself, and the game must not have
  // connected behind it.
  files.mockRestore();
  await pass(0.5);
  expect([!!find('游戏资源加载失败，请检查网络后重试'), App.Socket.checkConnected()]).toEqual([true, false]);
});

test('a server that is closed says so on the loading screen', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  Store.setItem('Agree', 1);
  await openLogin('lea');
  await until(() => !login().startBtn.disabled);
  // Set once the account is logged in, so that the start asks for this server and not for the one
  // chosen at login.
  AppConfig.serverID = 99;
  await startGame();
  await until(() => find('服务器维护中'));
});

test('the box that tells of a lost connection is there before it is lost', async () => {
  await openLogin('ivy');
  // Nobody has started the game yet: the prefab of the box must be loaded already while the login
  // screen is up.
  await until(() => LoadUtils.get(ViewId.OffLineUI, 'prefab', AppConfig.mainResBundle), 2);
});

test('an answer for the account that was there before counts no more, and the game starts once', async () => {
  Store.setItem('Agree', 1);
  // The spy lets the requests through and only records them, so that their callbacks can be
  // reached.
  const sent = vi.spyOn(App.NetManager, 'sendGet');
  const requests = (part: string) => sent.mock.calls.filter(([url]) => url.includes(part));
  await openLogin('gus');
  await openLogin('hal');
  // The second argument of the recorded request is its callback. Calling it by hand plays a late
  // answer for gus after hal has logged in; the account must stay hal.
  requests('uid=gus')[0]![1]({ id: 'gus', server: '', index: 2, state: 1, spid: 'demo' });
  expect(AppConfig.openId).toBe('hal');
  await pass(0.05);
  await startGame();
  App.EventManager.emitEvent(LoginEvent.ENTER_GAME); // as a server of the list does
  // The button and the event both ask for the start, but only one request may follow.
  expect(requests('getserverinfo').length).toBe(1);
  sent.mockRestore();
});

test('the server makes the hero ready while the tables are read, and he comes when both are done', async () => {
  Store.setItem('Agree', 1);
  let arrive = (): void => {};
  // The promise stays open until `arrive` is called. Its `resolve` is assigned at once, because a
  // promise runs its function while it is being made.
  const tables = new Promise<void>((resolve) => (arrive = resolve));
  // Archives wait for the promise and are then read by the prototype's method, which the spy does
  // not cover.
  const archives = vi.spyOn(host.source, 'archive').mockImplementation(async (address, file) => {
    await tables;
    return DiskSource.prototype.archive.call(host.source, address, file);
  });
  const announced = vi.spyOn(Default0, 'sendPreLogin');
  const entered = vi.spyOn(Default0, 'sendActorLogin');
  await openLogin('joy');
  await startGame();
  // The announcement goes out although the tables are still held back.
  await until(() => announced.mock.calls.length, 20);
  const isReady = Date.now() + 700; // longer than the server takes
  await until(() => Date.now() > isReady);
  // The server has had its time, so only the tables can be what the hero still waits for.
  expect(entered).not.toHaveBeenCalled();
  arrive();
  await until(() => MapManager.curMap?.mainPlayer, 20);
  // Both conditions are met now, and the login of the hero must have been sent a single time.
  expect(entered).toHaveBeenCalledOnce();
  archives.mockRestore();
}, 40_000);

test('the list of servers is asked for whenever it opens; a closed server lets nobody in', async () => {
  const error = vi.spyOn(console, 'error').mockReturnValue();
  Store.setItem('Agree', 1);
  await openLogin('cleo');
  // Set after the login scene has opened, and only for the list.
  faults.set('serverlist', 'rubbish');
  await press('点击换区');
  // The logged error shows that the first request has really failed before the list is closed and
  // opened again.
  await until(() => error.mock.calls.some(([text]) => text === '服务器列表加载失败:'));
  App.ViewManager.closeByUri(ViewId.SELECT_SERVER);
  faults.clear();
  // The second opening must ask the server anew; a list kept from the failed try would not have
  // the entry pressed next.
  await press('点击换区');
  await press('旧钟楼');
  await until(() => !App.ViewManager.hasViewOpened());
  expect(AppConfig.serverID).toBe(3);
  await startGame();
  await until(() => find('服务器维护中。。。'));
  // The refusal comes at the login screen, without the loading screen having been opened.
  expect(App.ViewManager.isOpened(ViewId.LOADING_VIEW)).toBe(false);
});

test('a notice is marked until its text was fetched once', async () => {
  const marks = async (): Promise<boolean[]> => {
    await openLogin('dora');
    const { loginInfo } = App.UserController;
    // The list outlives the scene. Emptying it makes the wait below end with the new answer and
    // not with the notices of the login before.
    loginInfo.setGonggaoList([]);
    await until(() => loginInfo.getGonggaoList().length);
    return loginInfo.getGonggaoList().map(({ isRed }) => isRed === true);
  };
  expect(await marks()).toEqual([true, true]);
  // The storage is not cleared between the two logins, so both notices are now known as fetched.
  expect(await marks()).toEqual([false, false]);
  expect(App.UserController.loginInfo.getGonggaoList()[1]!.notice.split('\n').length).toBe(4);

  login().showNoticeView();
  await until(() => find('欢迎') && find('演示说明') && find('任意账号名都可以登录'));
});

test('the first hero gets a name', async () => {
  await openLogin('finn');
  // Both sends are swallowed, so the server neither suggests a name nor makes a hero; the test
  // hands the name in itself.
  const ask = vi.spyOn(Login255, 'sendRandomName').mockReturnValue();
  const create = vi.spyOn(Login255, 'sendCreateRole').mockReturnValue();
  App.ViewManager.show('ui/login/createRole');
  const view = await until(() => App.ViewManager.hasView('ui/login/createRole') as CreateRoleView | null);
  await pass(0.05);
  // No name has been entered yet, so this tap may only bring up the warning.
  tap(view.startBtn.node);
  await until(() => find('名字不能为空'));
  App.EventManager.emitEvent(GameEvent.CREATE_RAND_NAME, ' 青岚 ');
  tap(view.startBtn.node);
  await until(() => create.mock.calls.length);
  // There is just one request to create, which shows that the tap without a name sent nothing. The
  // spaces around the suggested name are gone.
  expect([ask.mock.calls, create.mock.calls]).toEqual([[[1]], [['青岚', 1, 1, 1]]]);
});

test('a build for one platform has a door of its own', async () => {
  const trace = vi.spyOn(Logger, 'trace');
  await openScene('launch', 'Game');
  await until(() => stage.scene!.getComponentInChildren(Login));
  // The chosen platform is read from the trace, word for word, so the wording of that line is part
  // of the test.
  expect(trace).toHaveBeenCalledWith('当前选择的游戏平台为 pc');
});

test('a long agreement comes in pieces', async () => {
  await openLogin('eve');
  // 7000 characters are cut into pieces of at most 3000: two full ones and a rest of 1000.
  App.ViewManager.show(ViewId.AGE_TIPS, { type: 'age', title: '说明', content: '灯'.repeat(7000) });
  const view = await until(() => App.ViewManager.hasView(ViewId.AGE_TIPS) as AgeTipsView | null);
  const lengths = (): number[] =>
    view.content.node.parent!.children.map((piece) => piece.getComponent(Label)!.string.length);
  await until(() => find('说明'));
  expect(lengths()).toEqual([3000, 3000, 1000]);
  // A shorter text must also remove the pieces that the long one had needed.
  view.setContentText('完');
  await pass(0.05);
  expect(lengths()).toEqual([1]);
});
