/*
 * Runs one UnitBuffIconList through a series of updates and checks after each which buffs its row
 * shows and, at some steps, how many icons the pool has free. The prefab comes from the assets on
 * disk, while the buff table and the server clock are replaced, so a buff ends when the test moves
 * the clock. The steps build on one another, since the row and the pool carry over from one update
 * to the next.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { App } from '../../../App';
import { testTables } from '../../../config/autoCFG/testTables';
import { assets } from '../../../engine/assets/Assets';
import { host } from '../../../engine/assets/source';
import { DiskSource } from '../../../engine/host/DiskSource';
import { Node } from '../../../engine/node/Node';
import { stage } from '../../../engine/node/Stage';
import type { Prefab } from '../../../engine/prefab/prefab';
import { TimeManager } from '../../../manager/TimeManager';
import { Buff } from '../Buff';
import { BuffIconNodePoolManager } from './BuffIconNodePoolManager';
import { UnitBuffIcon } from './UnitBuffIcon';
import { UnitBuffIconList } from './UnitBuffIconList';

const [SEEN, UNSEEN] = [1, 2];
host.source = new DiskSource('assets');
assets.bundleOf = (path) => (path.startsWith('ui/') ? 'mainRes' : 'res');
testTables({ CFG_StdBuff: { [SEEN]: { id: SEEN, icon: 'burn' }, [UNSEEN]: { id: UNSEEN, icon: '' } } });
App.register({ TimeManager: () => TimeManager.getInstance() });
const now = vi.spyOn(App.TimeManager, 'serverTimeMs', 'get');

const scene = new Node('scene');
stage.run(scene);
const pool = BuffIconNodePoolManager.instance;
const buff = (idx: number, buff_id = SEEN, over_time = 0): Buff =>
  new Buff(gameProto.s_send_buff_list_1.buff.create({ idx, buff_id, over_time, overlay: 1 }));

let buffPrefab: Prefab;
beforeAll(async () => {
  buffPrefab = await pool.getPrefab('ui/common/prefab/UnitBuffIcon');
}, 60_000);
beforeEach(() => now.mockReturnValue(1000));

test('icons keep their places; those of ended buffs serve again', () => {
  const list = new UnitBuffIconList();
  const row = scene.addChild(new Node('row'));
  // The fields must be set before the list joins the row, because from then on an update adds
  // icons to buffLayout at once.
  Object.assign(list, { buffLayout: row, buffPrefab });
  row.join(list);
  const shown = (): number[] => row.children.map((icon) => icon.getComponent(UnitBuffIcon)!.buffInfo!.gid);
  const [short, long] = [buff(1, SEEN, 5), buff(2)];
  list.updateBuffList([short, buff(9, UNSEEN), long]);
  expect([shown(), pool.freeCount]).toEqual([[1, 2], 8]);
  now.mockReturnValue(6000);
  // The limit of 2 cuts off the long buff, and the short one has ended by 6000, so only buff 3 is
  // left.
  list.updateBuffList([buff(3), short, long], false, '', 2);
  expect(shown()).toEqual([3]);
  // Buff 3 stays first although it now comes second in the data; 4 and 2 are added behind it.
  list.updateBuffList([buff(4), buff(3), long]);
  expect(shown()).toEqual([3, 4, 2]);
  list.updateBuffList([]);
  expect([shown(), pool.freeCount]).toEqual([[], 10]);
  pool.destroy(); // as when the player leaves
  list.updateBuffList([long]);
  expect([shown(), pool.freeCount]).toEqual([[2], 9]);
});
