/*
 * Checks the war's windows, its reel and its reward boxes by opening them in a booted client and
 * tapping their buttons. The data comes from the modules' examples, while the requests a tap would
 * send are replaced by mocks. A test then plays the server itself, through requests.answer and
 * requests.refuse or by handing a message to the receive handlers, and looks at the labels, the
 * active nodes and whether the view is still valid. The campaign model and the player's properties
 * are shared and aren't reset between tests, so each test sets what it depends on.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { App } from '../src/App';
import { CFG_SparkExpeditionBase } from '../src/config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../src/config/newCfg/core/CFG_PropId_Const';
import { ViewId, type ViewPath } from '../src/config/ViewConst';
import { stage } from '../src/engine/node/Stage';
import { toWorld } from '../src/engine/node/space';
import type { TouchKind } from '../src/engine/touch/listen';
import { calm } from '../src/engine/tween/calm';
import { Logger } from '../src/framework/log/Logger';
import { CellRow } from '../src/game/component/lists/CellRow';
import { examples } from '../src/game/modules/campaign/examples';
import { BOXES, CampaignMgr } from '../src/game/modules/campaign/model/CampaignMgr';
import { Reel } from '../src/game/modules/campaign/model/Reel';
import { receiveCampaign } from '../src/game/modules/campaign/model/receiveCampaign';
import { CampaignResultWin } from '../src/game/modules/campaign/view/CampaignResultWin';
import { examples as results } from '../src/game/modules/campaign/view/examples';
import { CampaignOpenBoxView } from '../src/game/modules/campaign/view/openBox/CampaignOpenBoxView';
import { CampaignBuildTipView } from '../src/game/modules/campaign/view/tipView/CampaignBuildTipView';
import { CampaignDragonTipView } from '../src/game/modules/campaign/view/tipView/CampaignDragonTipView';
import { CampaignGridTipView } from '../src/game/modules/campaign/view/tipView/CampaignGridTipView';
import { CampaignMainTipView } from '../src/game/modules/campaign/view/tipView/CampaignMainTipView';
import { Misc15 } from '../src/game/net/protocol/Misc15';
import { requests } from '../src/game/net/protocol/request';
import { Spark104 } from '../src/game/net/protocol/Spark104';
import { boot, open, pass, tap, tapAt, until } from './boot';

const campaign = CampaignMgr.instance;
/**
 * The handlers that take the server's messages into the model; calling one directly stands for
 * that message arriving.
 */
const receive = receiveCampaign() as Required<ReturnType<typeof receiveCampaign>>;
const tips = vi.fn();
const set = (property: Prop, value: number): void => App.acModel!.updateProperties(new Map([[property, value]]));
/** A cell of the example's week. */
const cellOf = (example: keyof typeof examples): readonly [cell: number] => examples[example]!() as never;

beforeAll(async () => {
  Logger.setTags(0);
  vi.spyOn(console, 'log').mockImplementation(() => {});
  await boot();
  vi.spyOn(App, 'showTip').mockImplementation(tips);
  // Each request is left pending under its own name, which is how a test can later refuse it.
  for (const name of ['requestExplore', 'requestGetTaskReward', 'requestGetGridDetail', 'requestPvp'] as const)
    vi.spyOn(Spark104, name).mockImplementation(() => requests.leaves(name));
  vi.spyOn(Misc15, 'sendOpenSparkExpTrea').mockImplementation(() => {});
});
beforeEach(() => {
  // This forgets the recorded calls but keeps the mock implementations, so the replacements made
  // in beforeAll stay in force.
  vi.clearAllMocks();
  App.ViewManager.closeAll();
});

test('a plain cell is explored for energy, unless too many errands wait', async () => {
  const show = () => open(ViewId.CAMPAIGN_GRID_TIP_VIEW, cellOf(ViewId.CAMPAIGN_GRID_TIP_VIEW), CampaignGridTipView);
  const poor = await show();
  // 1 and 0 are too little and 1 and 4 are enough, so the price lies above 1 and is at most 5.
  set(Prop.Spark_Energy, 1);
  set(Prop.sparkExpeditionEnergy, 0);
  tap(poor.goBtn.node);
  // A refused tap leaves the window open, so the same view can be tapped again once there is
  // energy.
  expect([tips.mock.calls, poor.isValid]).toEqual([[['体力不足']], true]);
  set(Prop.sparkExpeditionEnergy, 4); // both kinds count together
  tap(poor.goBtn.node);
  expect([vi.mocked(Spark104.requestExplore).mock.calls.length, poor.isValid]).toEqual([1, false]);

  const busy = await show();
  // The limit is read from the table, so the loop fills up the errands whatever number stands
  // there.
  const { max_task_num } = CFG_SparkExpeditionBase.getOrign()!;
  for (let index = 0; index < max_task_num; index++)
    campaign.addTaskData({ index, taskData: new gameProto.spark_exp_task({ grid: index, id: 1 }) });
  tap(busy.goBtn.node);
  await until(() => App.ViewManager.isOpened(ViewId.MsgBoxEx));
  expect(busy.isValid).toBe(false);
  // Still the one call from the first half: the calls aren't cleared within a test, so a second
  // request would make it 2.
  expect(Spark104.requestExplore).toHaveBeenCalledTimes(1);
});

test('an errand is told as won when the server says so, and not before', async () => {
  const data = cellOf(`${ViewId.CAMPAIGN_GRID_TIP_VIEW}#done`);
  const view = await open(ViewId.CAMPAIGN_GRID_TIP_VIEW, data, CampaignGridTipView);
  expect([view.finishBtn.node.active, view.taskBtn.node.active, view.offer.active]).toEqual([true, false, false]);
  const isTold = (): boolean => App.ViewManager.isOpened(ViewId.CAMPAIGN_RESULT_WIN);
  tap(view.finishBtn.node);
  requests.refuse('requestGetTaskReward');
  // Time for a result window to appear wrongly; without this wait the check could pass too early.
  await pass(1);
  expect([isTold(), view.isValid]).toEqual([false, true]);
  // The refusal must leave the button usable, since the same view is tapped again and this time
  // gets its answer.
  tap(view.finishBtn.node);
  requests.answer('s_spark_exp_delete_task_8', { grid: data[0] });
  await until(isTold);
  expect(view.isValid).toBe(false);
});

// Each row holds the ending of the example's key, the button's label, and whether the offer or the
// own part shows. The label of #own is empty because it isn't compared when nothing is offered.
test.each([
  ['', '入 侵', true, false],
  ['#own', '', false, true],
  ['#beast', '前 往', true, false],
] as const)('a find%s can be entered, or is one’s own', async (state, label, isOffered, isOwn) => {
  const data = cellOf(`${ViewId.CAMPAIGN_BUILD_TIP_VIEW}${state}`);
  const view = await open(ViewId.CAMPAIGN_BUILD_TIP_VIEW, data, CampaignBuildTipView);
  expect([view.offer.active, view.own.active, view.farAway.active]).toEqual([isOffered, isOwn, false]);
  if (isOffered) expect(view.goLab.string).toBe(label);
  expect([view.health.active, view.hpLab.string]).toEqual(state === '#beast' ? [true, '62%'] : [false, '']);
});

test('a dragon’s city can be entered from any cell of one’s own beside it', async () => {
  const data = cellOf(ViewId.CAMPAIGN_DRAGON_TIP_VIEW);
  const view = await open(ViewId.CAMPAIGN_DRAGON_TIP_VIEW, data, CampaignDragonTipView);
  expect([view.offer.active, view.farAway.active, view.slayerLab.string]).toEqual([false, true, '暂无']);
  // Owner 1 now holds the very cell the window was opened from, and the open window has to follow
  // without being shown anew.
  receive.s_spark_expedition_grid_4(new gameProto.s_spark_expedition_grid_4({ grid: { grid: data[0], owner: 1 } }));
  await pass(0.1);
  expect([view.offer.active, view.goLab.string]).toEqual([true, '防 守']);
});

test('a town without any land has 0 percent of it', async () => {
  const data = cellOf(ViewId.CAMPAIGN_MAIN_TIP_VIEW);
  const read = async () => (await open(ViewId.CAMPAIGN_MAIN_TIP_VIEW, data, CampaignMainTipView)).shareLab.string;
  expect(await read()).toBe('52.05%');
  // The message names the two servers but gives no land. In JavaScript 0 / 0 is NaN, which must
  // not reach the label.
  receive.s_spark_expedition_1(new gameProto.s_spark_expedition_1({ serverName: 'a', eneryServerName: 'b' }));
  expect(await read()).toBe('0.00%');
});

test('the reel runs two rounds at least, the last one slowly, and stops with the find in the middle', () => {
  const reel = new Reel(11, 110, 3);
  // Two rounds of 11 * 110 = 1210 make 2420, and the 70 more bring card 3 to the middle.
  expect(reel.way).toBe(2490);
  // The last round begins at 2490 - 1210 = 1280, which takes 1280 / 1600 = 0.8 at the fast pace.
  // The next run of 1 adds only 600, so 1880 are covered.
  reel.run(1280 / 1600);
  reel.run(1);
  // This comes to 610, just the way that is left: 2490 - 1880.
  expect(reel.heightOf(3)).toBe(70 - 1880 + 2 * 1210);
  // Far more time than needed: the reel must halt at the end of its way and not run past it.
  reel.run(100);
  expect([reel.hasStopped, reel.heightOf(3)]).toEqual([true, 0]);
  const heights = Array.from({ length: 11 }, (_, card) => reel.heightOf(card));
  // The bounds are 810 + 400 = 1210 apart, one full round, so every card has exactly one place
  // between them. At rest the heights go from -330 to 770 in steps of 110.
  expect([Math.min(...heights) >= -400, Math.max(...heights) < 810]).toEqual([true, true]);
});

test('the reel hands over to what was found, and nothing unknown makes it turn', async () => {
  calm.isOn = true;
  const show = (type: number) =>
    App.ViewManager.show(ViewId.CAMPAIGN_RANDOM_EVENT_VIEW, [new gameProto.s_spark_exp_show_win_9({ type, grid: 5 })]);
  // Called for what it does to the model; the cell it returns isn't needed here.
  cellOf(ViewId.CAMPAIGN_GRID_TIP_VIEW);
  show(1);
  const isOpen = (id: ViewPath) => () => App.ViewManager.isOpened(id);
  await until(isOpen(ViewId.CAMPAIGN_RANDOM_EVENT_VIEW));
  await until(isOpen(ViewId.CAMPAIGN_GRID_TIP_VIEW));
  expect(isOpen(ViewId.CAMPAIGN_RANDOM_EVENT_VIEW)()).toBe(false);
  App.ViewManager.closeAll();
  const warned = vi.spyOn(console, 'warn').mockImplementation(() => {});
  show(4);
  // Nothing opens for an unknown type, so the warning is the sign that the message has been dealt
  // with.
  await until(() => warned.mock.calls.length);
  expect(isOpen(ViewId.CAMPAIGN_RANDOM_EVENT_VIEW)()).toBe(false);
  // The switch is shared with the tests that follow, so it's turned back.
  calm.isOn = false;
});

test('a long row of rewards scrolls beneath the button that closes the result, and a tap on it closes', async () => {
  const id = `${ViewId.CAMPAIGN_RESULT_WIN}#find` as const;
  const view = await open(ViewId.CAMPAIGN_RESULT_WIN, results[id]!() as never, CampaignResultWin);
  await pass(1);
  const row = view.node.getComponentInChildren(CellRow)!;
  // The place is taken before fill puts other content into the row; the drag and the tap both use
  // it.
  const { x, y } = toWorld(row.cells[0]!.node, { x: 0, y: 0 });
  row.fill(Array(30).fill(0), () => {});
  await pass(0.1);
  const begin = row.content.x;
  const touch = (kind: TouchKind, way = 0): void => stage.touches.send(kind, 1, x - way, y);
  touch('start');
  // The finger goes left in steps up to 60, which must count as scrolling and not as a tap, so the
  // view stays valid.
  for (const way of [20, 40, 60]) touch('move', way);
  touch('end', 60);
  expect([row.content.x < begin, view.isValid]).toEqual([true, true]);
  tapAt(x, y);
  expect(view.isValid).toBe(false);
  await pass(0.3);
  expect(App.ViewManager.hasViewOpened()).toBe(false);
});

test('the boxes open on the first kind that the player has, and follow what he wins', async () => {
  // Run for its effect on the player's boxes and score; the view itself gets no data.
  examples[ViewId.CAMPAIGN_OPEN_BOX_VIEW]!();
  const view = await open(ViewId.CAMPAIGN_OPEN_BOX_VIEW, undefined, CampaignOpenBoxView);
  expect(view.kinds.map(({ countLab, redPoint }) => [countLab.string, redPoint.active])).toEqual([
    ['x0', false],
    ['x0', false],
    ['x2', true],
    ['x7', true],
    ['x3', true],
  ]);
  // The first two kinds are empty, so the third is chosen at the start.
  expect([view.nameLab.string, view.claimBtn.node.active, view.bar.value]).toEqual(['金宝箱', false, 0.4]);
  set(Prop.TreaMapScore, 120);
  expect([view.claimBtn.node.active, view.bar.value]).toEqual([true, 1]);
  tap(view.kinds[0]!.btn.node);
  tap(view.openBtn.node);
  // Opening a kind with x0 gives the hint and sends nothing.
  expect([tips.mock.calls, vi.mocked(Misc15.sendOpenSparkExpTrea).mock.calls]).toEqual([[['宝箱不足']], []]);
  // BOXES[0] is the property behind kinds[0], the kind still chosen, so the next tap has a box to
  // open.
  set(BOXES[0]!, 1);
  await pass(0.5);
  tap(view.openBtn.node);
  expect(Misc15.sendOpenSparkExpTrea).toHaveBeenCalledWith(1);
});
