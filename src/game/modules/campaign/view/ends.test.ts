/*
 * Checks how a result window is closed and what opens after a fight. The real prefab is loaded
 * from disk and put on the stage, while stubs stand in for the managers and the exit requests
 * write into a list. The tests share the shown list and the hero variable, which the stubs read at
 * the time of the call, so a test can change them midway.
 */
import { expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { testTables } from '../../../../config/autoCFG/testTables';
import { ViewId } from '../../../../config/ViewConst';
import { assets } from '../../../../engine/assets/Assets';
import { host } from '../../../../engine/assets/source';
import { DiskSource } from '../../../../engine/host/DiskSource';
import { Node } from '../../../../engine/node/Node';
import { stage } from '../../../../engine/node/Stage';
import { instantiate } from '../../../../engine/prefab/prefab';
import { Logger } from '../../../../framework/log/Logger';
import { EventManager } from '../../../../manager/event/EventManager';
import { entry } from '../../../control/entry';
import { ActorPropertyModel } from '../../../data/ActorPropertyModel';
import { Spark104 } from '../../../net/protocol/Spark104';
import { CampaignMgr } from '../model/CampaignMgr';
import { ResultPage } from '../model/receiveCampaign';
import { CampaignResultWin } from './CampaignResultWin';
import { returnToWar } from './returnToWar';

Logger.setTags(0);
host.source = new DiskSource('assets');
assets.bundleOf = () => 'mainRes';
testTables({
  CFG_SparkExpeditionBase: { event_award: [] },
  CFG_SparkExpEvent: { 1: { 1: { id: 1, idx: 1, awards: [], score: 0 } }, 2: { 1: { id: 2, idx: 1, awards: [] } } },
});

/**
 * Holds the arguments of each ViewManager.show call as one array.
 */
const shown: unknown[] = [];
let hero: ActorPropertyModel | null = new ActorPropertyModel();
App.register({
  EventManager: () => EventManager.getInstance(),
  SoundManager: () => ({ playEffect() {}, playClickEffect() {} }),
  UserController: () => ({ heroInfo: { getMainHero: () => hero && { acModel: hero } } }),
  // Closing destroys the node, so node.isValid tells the tests whether the window was closed.
  ViewManager: () => ({
    show: (...what: unknown[]) => shown.push(what),
    close: ({ node }: CampaignResultWin) => node.destroy(),
  }),
} as never);

/**
 * Only firstBuild differs between the two finds in the table: with 1 nothing is sent on closing,
 * with 0 the duel has to be left.
 */
const found = (firstBuild: number) => ({
  ...{ isWin: true, viewIndex: ResultPage.Find },
  s_spark_exp_show_win_9: new gameProto.s_spark_exp_show_win_9({ type: 2, buildId: 1, firstBuild }),
});
test.each([
  ['an errand', { isWin: true, viewIndex: ResultPage.Errand, taskId: 1 }, []],
  ['a find', found(1), []],
  ['a duel', found(0), ['duel']],
  [
    'a beast',
    { isWin: true, viewIndex: ResultPage.BeastFelled, s_spark_exp_fuben_boss_kill_16: { bossId: 0, bossIdx: 1 } },
    ['beast'],
  ],
  [
    'a lost duel',
    { isWin: false, viewIndex: ResultPage.Lost, s_spark_exp_pvp_fail_notice_14: { userName: '<b>' } },
    ['duel'],
  ],
] as const)(
  'whoever closes the result of %s leaves its ground, and not by the last touch of the fight',
  async (...row) => {
    const [, viewData, left] = row;
    const sent: string[] = [];
    vi.spyOn(console, 'error').mockReturnValue(); // it has no pictures
    vi.spyOn(Spark104, 'requestPvpExitFuben').mockImplementation(() => void sent.push('duel'));
    vi.spyOn(Spark104, 'requestExitFuben').mockImplementation(() => void sent.push('beast'));
    const scene = new Node('scene');
    stage.run(scene);
    const id = viewData.isWin ? ViewId.CAMPAIGN_RESULT_WIN : ViewId.CAMPAIGN_RESULT_FAIL;
    const node = instantiate(await assets.load('prefab', id));
    const view = node.getComponent(CampaignResultWin)!;
    // The data is put in before the node joins the running scene, so the view has it from its
    // first step there.
    Object.assign(view, { viewData });
    scene.addChild(node).setPosition(683, 384);
    const tap = (): void => {
      stage.step(0.05);
      stage.touches.send('start', 1, 683, 700);
      stage.touches.send('end', 1, 683, 700);
    };
    // This tap comes 0.05 seconds after the window appears, like a last touch from the fight, and
    // must neither close it nor send anything.
    tap();
    expect([sent, node.isValid]).toEqual([[], true]);
    // Twenty steps of 0.05 let one more second pass, after which the same tap has to close the
    // window.
    for (let i = 0; i < 20; i++) stage.step(0.05);
    tap();
    expect([sent, node.isValid]).toEqual([left, false]);
  },
);

test('after a fight the map opens at its cell, unless the player leaves the game', () => {
  const leave = (cell: number): void => {
    CampaignMgr.instance.curGrid = cell;
    returnToWar();
  };
  // Windows shown by earlier tests would spoil the comparison below.
  shown.length = 0;
  leave(6);
  // Cell 6 was left before this call and cell 8 is left without a hero, so just cell 7 opens the
  // map.
  entry.finish();
  leave(7);
  hero = null;
  leave(8);
  // The -1 shows that the cell is forgotten even when no map opens, as after cell 8.
  expect([shown, CampaignMgr.instance.curGrid]).toEqual([[[ViewId.CAMPAIGN_VIEW, [7]]], -1]);
});
