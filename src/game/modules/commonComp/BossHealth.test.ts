/*
 * Tests the health bar of a boss and the quit button on the two fight screens that carry them. The
 * screens are real prefabs loaded from disk, while map, requests and message box are replaced by
 * spies. Each test runs once per screen: it puts the prefab into a fresh scene, steps the stage so
 * that its components start, and then looks at the bar or taps the button.
 */
import { expect, test, vi } from 'vitest';
import { App } from '../../../App';
import { testTables } from '../../../config/autoCFG/testTables';
import { GameEvent } from '../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { assets } from '../../../engine/assets/Assets';
import { host } from '../../../engine/assets/source';
import { DiskSource } from '../../../engine/host/DiskSource';
import { Node } from '../../../engine/node/Node';
import { stage } from '../../../engine/node/Stage';
import { instantiate } from '../../../engine/prefab/prefab';
import { EventManager } from '../../../manager/event/EventManager';
import { GlobalFunc } from '../../../manager/GlobalFunc';
import { BaseCom } from '../../component/base/BaseCom';
import type { UIButton } from '../../component/buttons/UIButton';
import { MapManager } from '../../map/MapManager';
import { Abyss100 } from '../../net/protocol/Abyss100';
import { Spark104 } from '../../net/protocol/Spark104';
import type { Unit } from '../../unit/base/Unit';
import { MonsterType } from '../../unit/PlayerType';
import { VoMonster } from '../../unit/VoMonster';
import { BoxBagMgr } from '../boxBag/model/BoxBagMgr';
import { TriggerStep } from '../boxBag/model/sideDungeons';
import { BossHealth } from './BossHealth';

// These lines have to run before the prefabs are loaded below: they say where assets are read from
// and put them all into one bundle.
host.source = new DiskSource('assets');
assets.bundleOf = () => 'mainRes';
testTables({ CFG_Monster_Int: {} });
App.register({ EventManager: () => EventManager.getInstance() } as never);

/**
 * Just enough of a unit for the bar: real data of the boss kind with a maximum of 200 hit points,
 * and isDie always false. So 150 reads as 75% and 50 as 25%.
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
  // The map already holds a boss when the screen starts, so the bar has to find him without any
  // event.
  vi.spyOn(MapManager, 'curMap', 'get').mockReturnValue({ getBoss: () => [boss(150)] } as never);
  const scene = new Node('scene');
  stage.run(scene);
  const health = scene.addChild(instantiate(screen)).getComponentInChildren(BossHealth)!;
  stage.step(0.05);
  // Kept before the event, because the second boss overwrites the label.
  const first = health.barLab.string;
  App.EventManager.emitEvent(GameEvent.ADD_UNIT, boss(50));
  expect([first, health.barLab.string]).toEqual(['75%', '25%']);
});

// Runs through one visit: a tap during the fight only asks, the OK leaves, and a tap after the
// fight leaves at once.
test.each(screens)('%s asks before one leaves the fight, and not after it', (_, screen) => {
  vi.spyOn(console, 'log').mockReturnValue();
  const beast = boss(150);
  vi.spyOn(MapManager, 'curMap', 'get').mockReturnValue({ getBoss: () => [beast] } as never);
  // Cleared because the spy may still hold the calls of the former screen, which would spoil the
  // count. As it returns nothing, no real box opens.
  const ask = vi.spyOn(GlobalFunc, 'showMsgBox').mockClear().mockReturnValue();
  // Counts both requests for leaving, so the same expectations serve both screens, whichever of
  // the two they send.
  let left = 0;
  vi.spyOn(Spark104, 'requestExitFuben').mockImplementation(() => void left++);
  vi.spyOn(Abyss100, 'sendTriggerLeave').mockImplementation(() => void left++);
  const step = vi.spyOn(BoxBagMgr.instance, 'getTriggerStep').mockReturnValue(TriggerStep.Fighting);
  const scene = new Node('scene');
  stage.run(scene);
  const com = scene.addChild(instantiate(screen)).getComponentInChildren(BaseCom) as BaseCom & { quitBtn: UIButton };
  stage.step(0.05);
  // The spy comes after the first start, so initUI is called again to make the screen hand over
  // its click handler once more. The handler is then called directly with its own target, without
  // a touch on the button.
  const click = vi.spyOn(com.quitBtn, 'setOnClick');
  com.initUI();
  const [quit, target] = click.mock.calls[0]!;
  const tap = (): unknown => quit!.call(target, com.quitBtn as never);
  tap();
  // One question, and nobody has left yet.
  expect([ask.mock.calls.length, left]).toEqual([1, 0]);
  BoxBagMgr.instance.isOver = true; // the last run of the realm
  // Plays the player's OK by calling what the screen stored in the box.
  ask.mock.calls[0]![0].callOkCallback();
  expect(left).toBe(1);
  // Ends the fight in both ways that a screen could look at: the boss has no hit points left, and
  // the step is over.
  beast.data.acModel.setPropValue(Prop.CREATURE_HP, 0);
  step.mockReturnValue(TriggerStep.Over);
  tap();
  // Still one question, but a second exit: this tap left without asking.
  expect([ask.mock.calls.length, left]).toEqual([1, 2]);
});
