import { expect, test } from 'vitest';
import { gameProto } from '#proto';
import { writeFrame } from '../accounts/writeFrame';
import { piecesOf } from './presence';

test('a list that is too long for a message comes in several', () => {
  const type = gameProto.s_login_chat_list_7;
  const said = Array.from({ length: 300 }, (_, tick) => ({ tick, text: '长'.repeat(200) }));
  const pieces = piecesOf(type, 'list', said);
  expect(pieces.flatMap(({ list }) => list)).toEqual(said);
  expect(pieces.map((piece) => writeFrame(new type(piece)).length > 0)).toEqual([true, true, true, true]);
  expect(piecesOf(type, 'list', [])).toEqual([{ list: [] }]);
});
