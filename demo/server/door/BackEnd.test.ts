/*
 * Tests whom the back end answers, judged by the host and origin of a request, and how it logs
 * what a page sends. Requests and responses are bare objects with few fields.
 */
import { hostname } from 'node:os';
import { expect, test, vi } from 'vitest';
import { Accounts } from '../accounts/Accounts';
import { BackEnd, isFriend } from './BackEnd';

// BackEnd reads this variable once, while it is loaded, so it has to be set before the imports
// run. The port is dropped from the name.
vi.hoisted(() => {
  process.env.VITE_TRUSTED_HOSTS = 'game.example:7350,play.example';
});

test.each([
  ['127.0.0.1:7350', undefined, true],
  ['[::1]:7350', 'http://localhost:7351', true],
  [`${hostname()}:7350`, `http://${hostname()}:7351`, true],
  ['game.example:7350', 'https://play.example', true],
  ['192.0.2.7', 'http://192.0.2.8', false],
  ['127.0.0.1:7350', 'http://elsewhere.example', false],
  // Names of strangers that point to this machine: the page's own server gets no origin.
  ['elsewhere.example:7350', undefined, false],
  ['127.0.0.1.example:7350', undefined, false],
  ['elsewhere.example:7350', 'http://localhost', false],
  [undefined, undefined, false],
])('asked as %s by a page of %s, the back end answers: %s', (host, origin, isWelcome) => {
  expect(isFriend({ headers: { host, origin }, socket: { localAddress: '192.0.2.7' } } as never)).toBe(isWelcome);
});

test('what pages report can’t steer the terminal', async () => {
  const log = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const backEnd = new BackEnd(new Accounts(), null as never, new Map());
  const report = encodeURIComponent('灯\u001b[2J\u009b2J\u009d0;x\u202e\u2028\n"');
  const request = { method: 'GET', url: `/api/clientLog?title=${report}`, headers: { host: 'localhost' }, socket: {} };
  backEnd.onRequest(request as never, { setHeader() {}, writeHead() {}, end() {} } as never);
  await vi.waitFor(() => expect(log).toHaveBeenCalled());
  expect(log.mock.calls).toEqual([[String.raw`Client: "灯\u001b[2J\u{9b}2J\u{9d}0;x\u{202e}\u{2028}\n\"" "" ""`]]);
});
