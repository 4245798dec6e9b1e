import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import type { Fault, Faults } from '../demo/server/faults';
import { type RunningServer, startServer } from '../demo/server/startServer';
import { App } from '../src/App';
import { AppConfig } from '../src/AppConfig';
import { GameEvent } from '../src/config/GameEvent';
import { host } from '../src/engine/assets/source';
import { Label } from '../src/engine/components/Label';
import { RichText } from '../src/engine/components/RichText';
import { DiskSource } from '../src/engine/host/DiskSource';
import type { Node } from '../src/engine/node/Node';
import { stage } from '../src/engine/node/Stage';
import { Socket } from '../src/game/net/socket/Socket';
import type { WebSocketType } from '../src/game/net/socket/WebSocketType';
import { openScene } from '../src/manager/openScene';
import { SystemManager } from '../src/manager/SystemManager';
import { storage } from '../src/manager/storage';
import { registerManagers } from '../src/registerManagers';
import { pass, tap, until } from './boot';

Socket.WebSocket = WebSocket as unknown as WebSocketType;

let server: RunningServer;
const faults: Faults = new Map();

beforeAll(async () => {
  server = await startServer({ faults });
  host.source = new DiskSource('assets');
  registerManagers();
  SystemManager.instance.startup();
});
afterAll(() => server.stop());
beforeEach(() => storage.clear());
afterEach(() => faults.clear());

function* textsOf(node: Node): Generator<{ readonly node: Node; readonly text: string }> {
  if (!node.active) return;
  for (const one of node.components)
    if (one instanceof Label || one instanceof RichText) yield { node, text: one.string };
  for (const child of node.children) yield* textsOf(child);
}
const find = (text: string): Node | null =>
  [...textsOf(stage.root)].find((shown) => shown.text.includes(text))?.node ?? null;
const press = async (text: string): Promise<void> => tap(await until(() => find(text)));

async function openLogin(openId: string): Promise<void> {
  Object.assign(globalThis, { gameParams: { apiUrl: server.apiUrl, openId, spId: 'local', appVersion: '1.0.0' } });
  await openScene('LoadingScene', 'Game');
}
/** The box left of the sentence with the links. */
async function agree(): Promise<void> {
  const box = await until(() => stage.scene!.find('check'));
  tap(box);
}

test('from the login into the world', async () => {
  await openLogin('ada');
  await press('开始游戏');
  await press('确定'); // the agreement comes first
  expect(AppConfig.serverName).toBe('1服 灯塔湾');
  await agree();
  const arrived = vi.fn();
  App.EventManager.addEventListener(GameEvent.FINISH_LOADING, arrived, arrived);
  await until(() => !find('请阅读/勾选用户协议和隐私保护协议'));
  await press('开始游戏');
  await until(() => arrived.mock.calls.length, 20);
  expect(server.accounts.find('ada')!.actors.length).toBe(1);
}, 40_000);

test.each<[address: string, fault: Fault]>([
  ['login', 'refused'],
  ['login', 'down'],
  ['login', 'rubbish'],
  ['login', 'empty'],
])('%s: %s leads to a box that begins anew', async (address, fault) => {
  vi.spyOn(console, 'error').mockReturnValue();
  faults.set(address, fault);
  await openLogin('bob');
  await until(() => find('连接失败，请重启游戏'));
  await pass(0.2);
  expect(find('点击换区')).toBeNull();
});
