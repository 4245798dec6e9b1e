/*
 * Sends five names in turn through the rename request of one test player and compares the name
 * shown after each.
 */
import { expect, test } from 'vitest';
import { THING } from '../../tables/items/things';
import { item } from '../../tables/words';
import { shownName } from '../accounts/Accounts';
import { ask, testPlayer } from '../testPlayer';

test('a card gives a hero another name, but none that is taken or speaks for the town', () => {
  const [player, other] = [testPlayer(), testPlayer()];
  player.gain([item(THING.renameCard)], 2);
  const names = ['GM', '客服小灯', other.actor.name, '小灯', '系统'].map((name) => {
    ask(player, 'c_actor_change_name_3', { name });
    return shownName(player.actor);
  });
  // Read after all five requests: the account keeps its first name while the shown one changes.
  const before = player.actor.account.name;
  expect(names).toEqual([before, before, before, '小灯', '小灯']);
});
