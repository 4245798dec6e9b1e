/*
 * Feeds readServerList small replies written by hand and compares the pages that come back. The
 * first test covers order, repeated servers and the two player names at once; the second covers an
 * empty history.
 */
import { expect, test } from 'vitest';
import { HISTROY_NUM, readServerList } from './serverList';

const server = (index: number, status = 1) => ({ index, name: `${index}服`, status, playerName: '' });

test('pages keep their order, and the own servers come first, each once', () => {
  // The empty page 空 must vanish without leaving a gap in the numbers: 老服 gets idx 1, not 2.
  // Server 2 is in the history twice, once as text and once as a number, and 阿梨 wins as the
  // earlier record.
  const pages = readServerList({
    list: { 新服: [server(8, 2)], 空: [], 老服: [server(1, 0), server(2)] },
    history: [
      { index: '2', name: '阿梨', aname: '阿梨', aicon: 3, alv: 12 },
      { index: 99, name: '青岚', aname: '青岚' },
      { index: 2, name: '旧名', aname: '旧名' },
    ],
  });
  expect(pages.map(({ idx, name, list }) => [idx, name, list.map(({ index }) => index)])).toEqual([
    [HISTROY_NUM, '我的区服', [2, 99]],
    [0, '新服', [8]],
    [1, '老服', [1, 2]],
  ]);
  const [own, , old] = pages;
  expect(own!.list[0]).toMatchObject({
    name: '2服',
    status: 1,
    isHistory: true,
    playerName: '阿梨',
    playerLv: 12,
    head: 3,
  });
  // A server that is in no page has the look of an ordinary one.
  expect(own!.list[1]).toMatchObject({ name: '1服', status: 1, playerLv: 1, head: 1 });
  expect(old!.list.map(({ playerName }) => playerName)).toEqual(['', '阿梨']);
});

test('without a history there is no page for it', () => {
  expect(readServerList({ list: { 老服: [server(1)] }, history: [] }).map(({ name }) => name)).toEqual(['老服']);
});
