/*
 * Plays two fights of the war from start to end, with a running server, the client as ada and a
 * bot as bob. The setup moves the clock, raises the players and puts bob on server 2, so that the
 * two belong to different towns. The tests send requests through Spark104, strike directly at the
 * server's own objects and wait until the client's campaign model shows the outcome. Server and
 * client are shared, so each fight ends by going back to the default scene, where the next one
 * starts.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { Bot } from '../demo/Bot';
import type { Player } from '../demo/server/hero/Player';
import { type RunningServer, startServer } from '../demo/server/startServer';
import { arrange } from '../demo/server/systems/warFights';
import { bring } from '../demo/server/town/lamps';
import type { Den } from '../demo/server/world/Den';
import type { Duel } from '../demo/server/world/Duel';
import { quests } from '../demo/tables/adventure/story';
import { App } from '../src/App';
import { CFG_PropId_Const as Prop } from '../src/config/newCfg/core/CFG_PropId_Const';
import { MAIN_TYPE } from '../src/config/SceneType';
import { MapManager } from '../src/game/map/MapManager';
import { CampGridType } from '../src/game/modules/campaign/model/CampaignGridVo';
import { CampaignMgr } from '../src/game/modules/campaign/model/CampaignMgr';
import { Spark104 } from '../src/game/net/protocol/Spark104';
import { PopupManager } from '../src/manager/views/PopupManager';
import { until } from './boot';
import { play, startClient } from './play';

const campaign = CampaignMgr.instance;
let server: RunningServer;
let own: Player;
let bob: Bot;

beforeAll(async () => {
  // On Sundays the war rests: for all here it's Wednesday noon.
  const { now } = Date;
  const today = new Date();
  // Hours beyond a day roll over: on a Sunday 24 * 3 + 12 = 84 hours after midnight is Wednesday
  // noon, and on a Saturday 24 * -3 + 12 = -60 leads back to it. The kept now is the real clock,
  // so time still runs on and the mock doesn't call itself.
  const shift = new Date(today).setHours(24 * (3 - today.getDay()) + 12, 0, 0, 0) - now();
  vi.spyOn(Date, 'now').mockImplementation(() => now() + shift);
  server = await startServer({ residents: true });
  startClient();
  await play(server, 'ada');
  bob = await Bot.enter(server.apiUrl, 'bob');
  for (const { player } of server.home.clients) {
    player!.hero.change({ [Prop.QuestId]: quests.length, [Prop.CREATURE_LEVEL]: 60 });
    if (player!.actor.account.name === 'ada') own = player!;
    else Object.assign(player!.actor, { server: 2 });
  }
  PopupManager.instance.destroy(false);
  App.ViewManager.closeAll();
  Spark104.requestData();
  await until(() => campaign.gameId);
}, 60_000);
afterAll(() => server.stop());

/** The cell of somebody to fight beside his land. */
function arranged(kind: CampGridType, idx: number): number {
  const { war } = bring(server.accounts)!;
  // A copy, because arrange changes the live map: the cell sought has no by and holds another
  // object than it did before.
  const before = new Map(war.cells);
  arrange(own, kind, idx);
  return [...war.cells].find(([cell, lamp]) => !lamp.by && before.get(cell) !== lamp)![0];
}
const arrive = (type: MAIN_TYPE): Promise<unknown> =>
  until(() => !MapManager.isMapLoading() && MapManager.curMap?.sceneType === type, 20);

test('a duel is won and the next one lost, and both lead home', { timeout: 60_000 }, async () => {
  for (const isWon of [true, false]) {
    const cell = arranged(CampGridType.BUILD_EVENT, isWon ? 1 : 2);
    campaign.curGrid = cell;
    Spark104.requestPvp(cell);
    await arrive(MAIN_TYPE.campaignPVP);
    expect(campaign.enterFubenVo.lastTime).toBe(90);
    if (isWon) (own.hero.scene as Duel).rival.suffer(1e9);
    else Spark104.requestPvpGiveUp();
    // 3 - camp swaps 1 and 2, so after a defeat the cell must belong to the other side.
    const owner = isWon ? campaign.camp : 3 - campaign.camp;
    await until(() => !campaign.getGridData(cell)?.gridData?.flag);
    expect(campaign.getGridData(cell)!.gridData!.owner).toBe(owner);
    Spark104.requestPvpExitFuben();
    await arrive(MAIN_TYPE.default);
  }
});

test('a dragon is felled with somebody of the other town, whose last blow takes the city', {
  timeout: 60_000,
}, async () => {
  arrange(own, 4, 3);
  Spark104.requestEnterBossScene(3);
  await arrive(MAIN_TYPE.campaignDragon);
  const other = server.accounts.find('bob')!.client!.player!;
  arrange(other, 4, 3);
  // The blows fall inside the outer answer, and only after the inner one has brought bob the
  // message of his entry.
  const killed = await bob.answer(gameProto.s_spark_exp_scene_boss_kill_18, async () => {
    await bob.answer(gameProto.s_spark_exp_scene_enter_scene_17, () =>
      bob.say(gameProto.c_spark_expedition_scene_6, { id: 3 }),
    );
    const { sleeper } = own.hero.scene as Den;
    // One point short of its health, so that the blow of 1 by the other hero is the last.
    sleeper.suffer(sleeper.health - 1, own.hero);
    sleeper.suffer(1, other.hero);
  });
  await until(() => campaign.getBuildBossData(3)?.killerName === killed.killName);
  Spark104.requestExitFuben();
  await arrive(MAIN_TYPE.default);
});
