/*
 * Loads two real screen prefabs from disk and checks that BossHealth shows a boss the map already
 * holds at its start, then another one announced by ADD_UNIT. Asset source, bundle lookup, tables
 * and event manager are replaced first, because the prefabs are awaited at the top of the module,
 * before a test runs.
 */
import { expect, test, vi } from 'vitest';
import { App } from '../../../../App';
import { testTables } from '../../../../config/autoCFG/testTables';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { assets } from '../../../../engine/assets/Assets';
import { host } from '../../../../engine/assets/source';
import { DiskSource } from '../../../../engine/host/DiskSource';
import { Node } from '../../../../engine/node/Node';
import { stage } from '../../../../engine/node/Stage';
import { instantiate } from '../../../../engine/prefab/prefab';
import { EventManager } from '../../../../manager/event/EventManager';
import { MapManager } from '../../../map/MapManager';
import type { Unit } from '../../../unit/base/Unit';
import { MonsterType } from '../../../unit/PlayerType';
import { VoMonster } from '../../../unit/VoMonster';
import { BossHealth } from './BossHealth';

host.source = new DiskSource('assets');
assets.bundleOf = () => 'mainRes';
// No rows are needed: MonsterFace leaves its icon alone when a monster has none.
testTables({ CFG_Monster_Int: {} });
App.register({ EventManager: () => EventManager.getInstance() } as never);

/**
 * The data is a real VoMonster since `notice` asks with instanceof; of the unit itself, BossHealth
 * reads only `data` and `isDie`.
 */
function boss(hp: number): Unit {
  const data = new VoMonster();
  data.subType = MonsterType.BOSS;
  data.setAttr(Prop.CREATURE_HP, hp);
  data.setAttr(Prop.CREATURE_MAXHP, 200);
  return { data, isDie: () => false } as unknown as Unit;
}

/** They bring half of all screens along: that takes longer than the test itself. */
const screens = await Promise.all(
  ['ui/boxBag/bossFubenFightCom', 'ui/campaign/CampaignBossCom'].map(
    async (path) => [path, await assets.load('prefab', path)] as const,
  ),
);

test.each(screens)('%s shows a boss who was there before it, and one who comes later', (_, screen) => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(MapManager, 'curMap', 'get').mockReturnValue({ getBoss: () => [boss(150)] } as never);
  const scene = new Node('scene');
  stage.run(scene);
  const health = scene.addChild(instantiate(screen)).getComponentInChildren(BossHealth)!;
  // By this reading `start` must have asked the map for its boss: 150 of 200 is 75%.
  stage.step(0.05);
  const first = health.barLab.string;
  // The later boss takes the place of the first: 50 of 200 is 25%.
  App.EventManager.emitEvent(GameEvent.ADD_UNIT, boss(50));
  expect([first, health.barLab.string]).toEqual(['75%', '25%']);
});
