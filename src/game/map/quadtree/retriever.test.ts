/*
 * Checks with five fog people in a row that a look only queues them, and that each update then
 * handles two, in showing as in hiding.
 */
import { expect, test, vi } from 'vitest';
import { testTables } from '../../../config/autoCFG/testTables';
import { Node } from '../../../engine/node/Node';
import { NpcType } from '../../unit/npc/NpcDefine';
import { NpcManager } from '../../unit/npc/NpcManager';
import { FogNpcRetriever } from './FogNpcRetriever';

// The rows differ only in activeOperate: 1 and 2 are both activated below, yet only 1 stays away.
testTables({ CFG_SceneFog_Int: { 1: { id: 1, activeOperate: 1 }, 2: { id: 2, activeOperate: 0 } } });

test('what comes into view is shown two at a time; what was opened and vanishes stays away', () => {
  const people = new FogNpcRetriever();
  const comp = { showSelfNode: vi.fn(), hideSelfNode: vi.fn() };
  const nodes = [1, 2, 3, 4, 5].map((id) => {
    const node = new Node();
    node.active = false;
    people.insert({ x: id * 10, y: 0, width: 5, height: 5, id, node, comp, type: NpcType.Fog });
    return node;
  });
  NpcManager.instance.activeFogNpc(1);
  NpcManager.instance.activeFogNpc(2);
  const shown = (): string => nodes.map(({ active }) => Number(active)).join('');
  people.look({ x: 0, y: 0, width: 100, height: 100 });
  expect(shown()).toBe('00000');
  const after = [1, 2, 3].map(() => {
    people.update();
    return shown();
  });
  // 1 uses up one of the first two places without becoming active, so 2 appears alone; then 3 and
  // 4, then 5.
  expect(after).toEqual(['01000', '01110', '01111']);
  people.look({ x: 5000, y: 0, width: 100, height: 100 });
  people.update();
  // All five are queued for hiding, but one update takes only 1 and 2.
  expect(shown()).toBe('00111');
});
