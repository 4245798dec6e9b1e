/*
 * Checks how long lists are cut into messages and how work for many players is spread over turns.
 */
import { expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { writeFrame } from '../accounts/writeFrame';
import { testPlayer } from '../testPlayer';
import { piecesOf, serve } from './presence';

test('a list that is too long for a message comes in several', () => {
  const type = gameProto.s_login_chat_list_7;
  // Each text is 600 bytes in UTF-8, so 300 entries pass 180,000 bytes: more than three parts of
  // LIST_BYTES hold, hence four.
  const said = Array.from({ length: 300 }, (_, tick) => ({ tick, text: '长'.repeat(200) }));
  const pieces = [...piecesOf(type, 'list', said)];
  expect(pieces.flatMap(({ list }) => list)).toEqual(said);
  expect(pieces.map((piece) => writeFrame(new type(piece)).length > 0)).toEqual([true, true, true, true]);
  expect([...piecesOf(type, 'list', [])]).toEqual([{ list: [] }]);
});

test('what concerns everybody takes several turns, and passes over who has gone meanwhile', async () => {
  const players = Array.from({ length: 12 }, () => testPlayer());
  const served: number[] = [];
  let ms = 0;
  // Each reading moves the clock by one, so the turns don't depend on real time.
  const clock = vi.spyOn(performance, 'now').mockImplementation(() => ms++);
  const end = serve(players, (player) => served.push(players.indexOf(player)));
  expect(served).toEqual([0, 1, 2, 3]);
  // He leaves between turns; serve asks playerOf only on reaching him, so 10 is missing below.
  players[10]!.client.player = null;
  await end;
  clock.mockRestore();
  expect(served).toEqual([0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 11]);
});
