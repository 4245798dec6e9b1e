import { expect, test } from 'vitest';
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { testTables } from '../../../../config/autoCFG/testTables';
import { ViewId } from '../../../../config/ViewConst';
import { assets } from '../../../../engine/assets/Assets';
import { host } from '../../../../engine/assets/source';
import { DiskSource } from '../../../../engine/host/DiskSource';
import { Node } from '../../../../engine/node/Node';
import { stage } from '../../../../engine/node/Stage';
import { toWorld } from '../../../../engine/node/space';
import { instantiate } from '../../../../engine/prefab/prefab';
import { Logger } from '../../../../framework/log/Logger';
import { EventManager } from '../../../../manager/event/EventManager';
import { ActorPropertyModel } from '../../../data/ActorPropertyModel';
import { CampaignMapHelper as Grid } from '../model/CampaignMapHelper';
import { receiveCampaign } from '../model/receiveCampaign';
import { CampaignMapView } from './CampaignMapView';

Logger.setTags(0);
host.source = new DiskSource('assets');
// Every asset is looked up in the one bundle, whatever its path.
assets.bundleOf = () => 'mainRes';
/**
 * Cell numbers: a city, a dragon's city, a find, and a cell that someone is taking.
 */
const [HOME, DRAGON, FIND, BUSY] = [826, 840, 828, 830];
// City 1 covers two cells, so that a tap on its second one can be tested as well.
testTables({
  CFG_Function: { 39: { id: 39 } },
  CFG_SparkExpeditionBase: { max_energy: 100 },
  CFG_SparkExpBuild: {
    1: { id: 1, grid: HOME, grids: [HOME, HOME + 1], model: 'CampaignBuildMain', name: '灯塔湾' },
    3: { id: 3, grid: DRAGON, grids: [DRAGON], model: 'CampaignBuildDragon', name: '龙巢' },
  },
  CFG_SparkExpEvent: { 2: { 1: { id: 2, idx: 1, desc: '金矿', icon: 'icon_event_11' } } },
});

/** It brings half of all screens along: that takes longer than the test itself. */
const campaignPage = await assets.load('prefab', 'ui/campaign/campaignPage');

test('the map shows what is near, moves with the finger, and each cell opens what lies there', () => {
  // Views and tips go into the same list, which lets the test check their order too.
  const opened: unknown[] = [];
  const hero = new ActorPropertyModel();
  App.register({
    EventManager: () => EventManager.getInstance(),
    UserController: () => ({ heroInfo: { getMainHero: () => ({ acModel: hero }) } }),
    ViewManager: () => ({ show: (id: string, [cell]: number[]) => opened.push([id, cell]) }),
    MessageTipManager: () => ({ showTip: ({ text }: { text: string }) => opened.push(text) }),
    TimeManager: () => ({ getCurServerMS: () => 0, tomorrowZeroSecondMS: 1000, getThisSundayZeroSecondMS: () => 1000 }),
  } as never);
  // The handlers are called directly, in place of a connection. The player's data comes first,
  // then the cells.
  const receive = receiveCampaign() as Required<ReturnType<typeof receiveCampaign>>;
  receive.s_spark_exp_actor_data_12(new gameProto.s_spark_exp_actor_data_12({ gameId: 1, camp: 1 }));
  // The dragon's city is left out of the message, as the tables alone say where it is.
  const cells = [
    { grid: HOME, owner: 1 },
    { grid: FIND, owner: 1, type: 2, id: 1 },
    { grid: BUSY, flag: 2 },
  ];
  receive.s_spark_expedition_init_2(
    new gameProto.s_spark_expedition_init_2({ grids: cells.map((cell) => new gameProto.spark_exp_grid(cell)) }),
  );

  const scene = new Node('scene');
  stage.run(scene);
  const page = scene.addChild(instantiate(campaignPage));
  // HOME is expected at 683, 434 below: level with the page's own x, and 50 above its y of 384.
  page.setPosition(683, 384);
  // A few frames, so that the page can start and draw its map before it is looked at.
  for (let i = 0; i < 3; i++) stage.step(0.02);
  const view = page.getComponentInChildren(CampaignMapView)!;
  // Worked out anew at each call, so it follows the map when that has moved.
  const placeOf = (cell: number) => toWorld(view.map, Grid.getPos(cell));
  // Below the middle lie the buildings.
  expect([Math.round(placeOf(HOME).x), Math.round(placeOf(HOME).y)]).toEqual([683, 434]);
  // Just three things are drawn, in the order of the cells sent. The dragon's city is not yet
  // among them.
  expect(view.things.children.map(({ x }) => x)).toEqual([HOME, FIND, BUSY].map((cell) => Grid.getPos(cell).x));

  // A way of 0 makes a tap. A way of -300 makes a drag in four moves, to -75, -150, -225 and -300.
  const touch = (cell: number, way = 0): void => {
    const { x, y } = placeOf(cell);
    stage.touches.send('start', 1, x, y);
    for (let i = 1; i <= 4; i++) stage.touches.send('move', 1, x + (way * i) / 4, y);
    stage.touches.send('end', 1, x + way, y);
  };
  // The city's second cell, a find, a cell being taken, and one with nothing on it: each must give
  // a different answer.
  for (const cell of [HOME + 1, FIND, BUSY, HOME + 41]) touch(cell);
  // The drag begins on a city, yet must open nothing, so the list below has four entries and not
  // five.
  touch(HOME, -300);
  expect(opened).toEqual([
    [ViewId.CAMPAIGN_MAIN_TIP_VIEW, HOME + 1],
    [ViewId.CAMPAIGN_BUILD_TIP_VIEW, FIND],
    '其他人正在占领',
    [ViewId.CAMPAIGN_GRID_TIP_VIEW, HOME + 41],
  ]);
  // HOME began at 683 and was dragged by 300, which puts it near 383 and so below 400.
  const { x } = placeOf(HOME);
  for (let i = 0; i < 3; i++) stage.step(0.1);
  expect([x < 400, placeOf(HOME).x]).toEqual([true, x]); // it stays where the finger has left it

  // The dragon's city has to be brought into view before it can be touched. The touch then reads
  // its new place.
  view.moveToIndex(DRAGON, false);
  touch(DRAGON);
  expect(opened.at(-1)).toEqual([ViewId.CAMPAIGN_DRAGON_TIP_VIEW, DRAGON]);
  // What is out of sight is used again.
  expect(view.things.children.length).toBeLessThan(5);
});
