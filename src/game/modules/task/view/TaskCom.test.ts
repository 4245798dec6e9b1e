/*
 * Runs the tracker's real prefab on a stage with small made-up tables and a bare hero, and drives
 * it by property changes and events. Each round follows the same path: change something, let the
 * stage step a frame, then compare titles, cells and the mask. The rounds build on one another,
 * since the hero, the tables and the tracker are shared, so their order matters.
 */
import { expect, test, vi } from 'vitest';
import { App } from '../../../../App';
import { testTables } from '../../../../config/autoCFG/testTables';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { assets } from '../../../../engine/assets/Assets';
import { host } from '../../../../engine/assets/source';
import { DiskSource } from '../../../../engine/host/DiskSource';
import { Node } from '../../../../engine/node/Node';
import { stage } from '../../../../engine/node/Stage';
import { instantiate } from '../../../../engine/prefab/prefab';
import { Logger } from '../../../../framework/log/Logger';
import { EventManager } from '../../../../manager/event/EventManager';
import type { UserController } from '../../../../manager/Player';
import { ActorPropertyModel } from '../../../data/ActorPropertyModel';
import { TaskMgr } from '../../../data/TaskMgr';
import { campaign } from '../../campaign/campaign';
import { emblem } from '../../emblem/emblem';
import { team } from '../../team/team';
import { TaskCom } from './TaskCom';

Logger.setTags(0);
host.source = new DiskSource('assets');
assets.bundleOf = () => 'mainRes';
const quest = (id: number) => ({ id, name: `任务${id}`, achieve: id, next: 0, condition: [], canAcceptDesc: '来吧' });
/**
 * The first asks for 10 and the second for 20, so raising the hero's level brings them into the
 * list one at a time.
 */
const limited = (id: number) => ({ id, name: `限时${id}`, desc: '快来', condition: [{ type: 0, value: 10 * id }] });
testTables({
  CFG_Quest: { 1: quest(1), 2: quest(2) },
  CFG_Achieve: {},
  CFG_EmblemAchieve: {},
  CFG_EmblemGroup: {},
  CFG_Function: { 35: { id: 35 }, 39: { id: 39 } },
  CFG_LimitActTask: { 1: limited(1), 2: limited(2) },
});

const hero = new ActorPropertyModel();
hero.setHandler('7');
App.register({
  ...emblem.managers,
  ...campaign.managers,
  ...team.managers,
  EventManager: () => EventManager.getInstance(),
  // Stands in for the user controller with no more than the way to the main hero, hence the cast.
  UserController: () => ({ heroInfo: { getMainHero: () => ({ acModel: hero }) } }) as unknown as UserController,
});

test('the tracker follows the story also while it is hidden, but draws only what is seen, into the cells it has', async () => {
  const scene = new Node('scene');
  stage.run(scene);
  const node = scene.addChild(instantiate(await assets.load('prefab', 'ui/task/taskCom')));
  const tracker = node.getComponent(TaskCom)!;
  const { mainTaskCom, zeroNode, viewMask } = tracker;
  // The value is set before the event goes out, so that whoever hears it finds the new one. The
  // change of 1 has no effect here, as the tracker looks at it just for health and the emblem
  // level.
  const change = (id: Prop, value: number): void => {
    hero.setPropValue(id, value);
    App.EventManager.emitEvent('MY_ACMODEL_PROP', id, `${value}`, 1);
  };
  stage.step(0.02);
  expect([mainTaskCom.titleLab.string, zeroNode.children.length]).toEqual(['任务1', 0]);

  // The spy still calls the real show, so the title is drawn as usual while the calls are counted.
  const draw = vi.spyOn(mainTaskCom, 'show');
  node.active = false;
  change(Prop.QuestId, 2);
  change(Prop.CREATURE_LEVEL, 10);
  stage.step(0.02);
  // The hidden panel has already moved on to quest 2, yet show has not run.
  expect([TaskMgr.instance.curTask, draw.mock.calls.length]).toEqual([2, 0]);

  node.active = true;
  stage.step(0.02);
  stage.step(0.02);
  // Two frames but one draw: the first empties the marks, and the second finds none.
  expect([mainTaskCom.titleLab.string, draw.mock.calls.length]).toEqual(['任务2', 1]);
  const [first] = zeroNode.children;
  // One timed task and the story make two cells, which still fit without a mask.
  expect([zeroNode.children.length, viewMask.enabled]).toEqual([1, false]);

  // The level alone redraws the story but not the timed tasks, so their own event has to follow.
  change(Prop.CREATURE_LEVEL, 20);
  App.EventManager.emitEvent('LIMIT_ACT_TASK_UPDATE');
  stage.step(0.02);
  // Now there are three cells, one more than fits unmasked. The first is still the same node, so
  // the list was extended and not rebuilt.
  expect([zeroNode.children[0] === first, zeroNode.children.length, viewMask.enabled]).toEqual([true, 2, true]);
}, 60_000);
