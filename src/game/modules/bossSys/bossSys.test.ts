/*
 * Feeds raw Misc15 messages to the registered receivers and reads back what BossSysMgr holds. The
 * first test covers the bosses of the lands, the second those of the invasion, whose managers are
 * registered separately. All tests share the one BossSysMgr instance, so it is emptied before
 * each.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { App } from '../../../App';
import { testTables } from '../../../config/autoCFG/testTables';
import { registerAll } from '../../../registerAll';
import { MapManager } from '../../map/MapManager';
import { Misc15 } from '../../net/protocol/Misc15';
import { elementalBoss } from '../elementalBoss/elementalBoss';
import { BossPos } from './model/BossPos';
import { BossSysMgr } from './model/BossSysMgr';

const HERE = 24;
testTables({
  CFG_ElementBossTheme: [{ id: 1, big_scene: HERE }],
  CFG_ElementBossBigMap: [
    { id: 1, boss_list: [{ id: 5, pos: [7, 8] }] },
    { id: 1, boss_list: [{ id: 6, pos: [1, 2] }] },
  ],
});
registerAll();
App.register(elementalBoss.managers);
// Messages with sid 0 mean the current map, so this fixes them to scene 24.
vi.spyOn(MapManager, 'curMapId', 'get').mockReturnValue(HERE);
const bosses = BossSysMgr.instance;
const misc = new Misc15();
const tell = (sub: number, message: object): void => misc.handleMessage(15, sub, message);
const here = () =>
  bosses.filterBossPosInfos().map(({ bossId, bossRelive, isBigMap }) => [bossId, bossRelive, isBigMap]);

beforeEach(() => bosses.clear());

test('the maps and the lists of lines learn how a boss fares', () => {
  const boss = { id: 9, x: 3, y: 4, relive: 0 };
  tell(8, { sid: 0, bosses: [boss] });
  tell(8, { sid: 2, bosses: [boss] });
  tell(10, { sid: 0, mid: 9, x: 3, y: 4, relive: 60 });
  const lines = [
    { sid: 0, relive: 7 },
    { sid: 32, relive: 5 },
  ];
  // Message 9 changes only the lines: scene 24 goes from 60 to 7 there, while the map keeps the 60
  // of message 10. The boss told for scene 2 is filtered out.
  tell(9, { labels: [{ mid: 9, bosses: lines }] });
  expect(here()).toEqual([[9, 60, false]]);
  expect([HERE, 32].map((scene) => bosses.getBossPos2(BossPos.getKey2(scene, 9))?.bossRelive)).toEqual([7, 5]);
});

test('of the invaders, those that are not told of are down, until they are', () => {
  tell(13, { sid: 0, bosses: [{ id: 5, hp_pct: 50, rfs_left_time: 0 }] });
  expect(here()).toEqual([
    [5, 0, true],
    [6, 100, true],
  ]);
  tell(14, { sid: 0, bosses: [{ id: 6, hp_pct: 50, rfs_left_time: 0 }] });
  // No health left means down, even with 0 seconds to wait.
  tell(14, { sid: 0, bosses: [{ id: 5, hp_pct: 0, rfs_left_time: 0 }] });
  expect(here()).toEqual([
    [5, 100, true],
    [6, 0, true],
  ]);
});
