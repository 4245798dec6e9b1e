import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { App } from '../../App';
import { Logger } from '../../framework/log/Logger';
import { ResponseType } from './HttpNetRequest';
import { NetMgr } from './NetMgr';

const net = new NetMgr();
const showTip = vi.fn();
let server: Server;
let address: string;

beforeAll(async () => {
  server = createServer((request, answer) => {
    // The leading slash yields an empty first part: `/200/[1,2]` gives '', '200' and '[1,2]'. A
    // body can't contain a slash itself.
    const [, status, body] = decodeURIComponent(request.url!).split('/');
    answer.writeHead(Number(status));
    if (request.method === 'GET') answer.end(body);
    else request.on('data', (data) => answer.end(JSON.stringify({ got: String(data) })));
  });
  // Port 0 lets the system pick a free one, so the address is known only after listening has
  // begun.
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  App.register({
    MessageTipManager: () => ({ showTip: ({ text }) => showTip(text) }),
    I18nManager: () => ({ getLanCustom: (key: string) => key }) as never,
  });
  Logger.enable = false;
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});
afterAll(() => void server.close());
beforeEach(() => void showTip.mockClear());

const get = (path: string, type?: ResponseType): Promise<unknown> =>
  new Promise((resolve) => net.sendGet(`${address}/${path}`, resolve, () => resolve('failed'), type));

test.each([
  ['200/{"a":1}', ResponseType.JSON, { a: 1 }],
  ['200/[1,2]', ResponseType.JSON, [[1, 2]]], // callers read the first value
  ['200/{', ResponseType.JSON, 'failed'],
  ['204/', ResponseType.JSON, 'failed'],
  ['204/', ResponseType.TEXT, ''],
  ['500/{}', ResponseType.JSON, 'failed'],
])('%s as %s', async (path, type, result) => {
  expect(await get(path, type)).toEqual(result);
  // `get` passes a failure callback, and with one `sendGet` only logs.
  expect(showTip).not.toHaveBeenCalled();
});

test('the player is told when nobody else takes care of a failure', async () => {
  net.sendGet(`${address}/500/`, () => {});
  await expect.poll(() => showTip.mock.calls).toEqual([['language86']]);
  // A post shows its tip even with a failure callback, and before calling it, so the second tip is
  // there once this resolves.
  await new Promise<void>((resolve) => net.sendPost(`${address}/500/`, {}, () => {}, resolve));
  expect(showTip).toHaveBeenCalledTimes(2);
});

test('a post carries its parameters as JSON', async () => {
  const post = (params: object | null): Promise<unknown> =>
    new Promise((resolve) => net.sendPost(`${address}/200/`, params, resolve));
  expect([await post({ a: 1 }), await post(null)]).toEqual([{ got: '{"a":1}' }, { got: '{}' }]);
});
