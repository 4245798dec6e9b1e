/*
 * Checks how the testers' console turns its boxes into messages, how client switches treat their
 * number, and which chat texts show or hide the testers' buttons. The switches live in a single
 * GMMgr, so values set by one call are still there for the next.
 */
import { expect, test, vi } from 'vitest';
import { AppConfig } from '../../../AppConfig';
import { registerAll } from '../../../registerAll';
import { readConsoleCode } from '../chat/model/consoleCodes';
import { run } from './model/commands';
import { GMMgr } from './model/GMMgr';

registerAll();
const command = (order: string, param?: readonly number[]) => ({ name: '', order, desc: '', ...(param && { param }) });

// A rising range gives one text for each number. A falling range or a single number leaves the
// text as it is, and the command's own values win over the range. The name constructor must find
// no function, as it would in a plain object.
test.each([
  [null, '@additem $1$ 1', '3-5', ['@additem 3 1', '@additem 4 1', '@additem 5 1']],
  [null, '@additem $1$ 1', '5-3', ['@additem $1$ 1']],
  [null, '@additem 1 1', '7', ['@additem 1 1']],
  [command('@buff $1$', [1, 2]), '@buff $1$', '7-9', ['@buff 1', '@buff 2']],
  [command('@buff $1$', [1, 2]), '', '', []],
  [command('clientFunc constructor 0'), 'clientFunc constructor 0', '', []],
])('%# sends what the boxes say', (selected, text, range, texts) => {
  expect(run(selected, text, range)).toEqual(texts);
});

test('switches take a number, or stay', () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const set = (text: string): number => {
    run(command('clientFunc set_visible_notice 0'), text, '');
    return GMMgr.instance.getChatBroadcastSt();
  };
  // The order matters: the first two leave the switch at its initial 1, as "1 2" is no number. The
  // last names no number, which counts as 0 and switches it off.
  expect(['', 'clientFunc set_visible_notice 1 2', 'clientFunc set_visible_notice'].map(set)).toEqual([1, 1, 0]);
});

test('only in a build for testers two texts show and hide their buttons', () => {
  const texts = ['', '@@显示GM@@', '@@隐藏GM@@', ' @@显示GM@@'];
  expect(texts.map((text) => readConsoleCode(text))).toEqual([null, null, null, null]);
  // The same texts again, now in a build for testers. A blank in front still makes a text an
  // ordinary one.
  vi.spyOn(AppConfig, 'isTest', 'get').mockReturnValue(true);
  expect(texts.map((text) => readConsoleCode(text))).toEqual([null, true, false, null]);
});
