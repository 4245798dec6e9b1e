/*
 * Fights duels from the challenge to the result with a real client against the demo server in the
 * same process. The client is driven by taps and watched with `until`, while the outcome is forced
 * on the server's own objects, `owner` and its `Duel`. Server, player and score are shared by both
 * tests, and the numbers expected in the first count on no duel having been fought before.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { Bot } from '../demo/Bot';
import { join, scoreOf } from '../demo/server/hero/arena';
import type { Player } from '../demo/server/hero/Player';
import { type RunningServer, startServer } from '../demo/server/startServer';
import { Duel } from '../demo/server/world/Duel';
import { quests } from '../demo/tables/adventure/story';
import { App } from '../src/App';
import { CFG_PropId_Const as Prop } from '../src/config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../src/config/ViewConst';
import { stage } from '../src/engine/node/Stage';
import { MapManager } from '../src/game/map/MapManager';
import { ArenaMgr } from '../src/game/modules/arena/model/ArenaMgr';
import { ArenaCom } from '../src/game/modules/arena/view/ArenaCom';
import { ArenaLogItem } from '../src/game/modules/arena/view/ArenaLogItem';
import { ArenaLogView } from '../src/game/modules/arena/view/ArenaLogView';
import { ArenaRankView } from '../src/game/modules/arena/view/ArenaRankView';
import { ArenaResultView } from '../src/game/modules/arena/view/ArenaResultView';
import { ArenaSelItem } from '../src/game/modules/arena/view/ArenaSelItem';
import { ArenaView } from '../src/game/modules/arena/view/ArenaView';
import { RankHeroItem } from '../src/game/modules/commonComp/heroes/RankHeroItem';
import { PopupManager } from '../src/manager/views/PopupManager';
import { open, opened, pass, tap, until } from './boot';
import { play, startClient } from './play';

let server: RunningServer;
let owner: Player;
const arena = ArenaMgr.instance;

beforeAll(async () => {
  server = await startServer();
  startClient();
  await play(server, 'traveller');
  // Read before the bots enter, so the first client is the traveller's.
  owner = [...server.home.clients][0]!.player!;
  owner.hero.change({ [Prop.QuestId]: quests.length });
  for (const name of ['first', 'second']) {
    await Bot.enter(server.apiUrl, name);
    // The account can be found only after the bot has entered. The rival's properties are set
    // directly on the stored actor, and `join` puts him on the ladder.
    const rival = server.accounts.find(name)!.actors[0]!;
    rival.properties.set(Prop.QuestId, quests.length);
    join(rival);
  }
  // Clears away what opened on entering the game, so the tests start without windows.
  PopupManager.instance.destroy(false);
  App.ViewManager.closeAll();
}, 60_000);
afterAll(() => server.stop());

/** From the window to the ground of the duel. */
async function challenge(window: ArenaView): Promise<{ duel: Duel; panels: ArenaCom; name: string }> {
  // After a duel the hero may still be on his way back, so the map has to be ready before the next
  // challenge.
  await until(() => !App.ViewManager.views.has(ViewId.MAP_LOADING) && !MapManager.isMapLoading(), 20);
  await pass(0.5);
  const card = await until(() => window.node.getComponentInChildren(ArenaSelItem));
  // Read before the tap, while the card is certain to be there.
  const name = card.nameLab.string;
  tap(card.fightBtn.node);
  const panels = await until(() => stage.root.getComponentInChildren(ArenaCom), 20);
  // An empty list has length 0 and keeps it waiting until the rival can be seen.
  await until(() => MapManager.curMap?.getOtherPlayerList().length, 20);
  await until(() => !App.ViewManager.views.has(ViewId.ARENA_FIGHT_READY_VIEW), 20);
  // The scene is read last, when the hero stands in the duel and the countdown window is gone.
  return { duel: owner.hero.scene as Duel, panels, name };
}

test('a challenge leads from the window to the result and back, won and lost', async () => {
  const window = await open(ViewId.ARENA_VIEW, undefined, ArenaView);
  const { duel, panels, name } = await challenge(window);
  expect([duel instanceof Duel, panels.duel.names.map(({ string }) => string)]).toEqual([true, ['traveller', name]]);
  // Far more than the rival can bear, so the duel ends at once and is won.
  duel.rival.suffer(1e9);
  const won = await opened(ViewId.ARENA_WIN_VIEW, ArenaResultView);
  tap(won.closeMaskBtn.node);
  expect(won.isValid).toBe(true); // nobody closes it by the last touch of the fight
  await pass(1);
  // The win brought 20 points, so the score was 1000 before.
  expect([won.scoreAsset.labNum!.string, won.scoreArrNode.numberLab.string]).toEqual(['1020', '20']);
  tap(won.closeMaskBtn.node);

  const again = await opened(ViewId.ARENA_VIEW, ArenaView);
  // One challenge is used up, and the beaten rival is no longer the current enemy.
  expect([arena.getCurrentEnemy(), arena.getLeftChallengeTimes()]).toEqual([null, 4]);
  const second = await challenge(again);
  // Quitting counts as a defeat.
  tap(second.panels.quitBtn.node);
  const lost = await opened(ViewId.ARENA_FAIL_VIEW, ArenaResultView);
  await pass(1);
  tap(lost.closeMaskBtn.node);
  await opened(ViewId.ARENA_VIEW, ArenaView);
  // The client learns its new score by message, so it may take a moment to agree with the server.
  await until(() => App.acModel!.getPropValueAsNumber(Prop.Arena_Score) === scoreOf(owner.actor));

  const log = await open(ViewId.ARENA_LOG_VIEW, undefined, ArenaLogView);
  // Gives the rows once both fights are in the log, and false until then, which keeps `until`
  // waiting.
  const rows = await until(() => arena.getLogList().length === 2 && log.node.getComponentsInChildren(ArenaLogItem));
  expect(rows.map((row) => row.mData!.flag)).toEqual([2, 1]);
  const ladder = await open(ViewId.ARENA_RANK_VIEW, undefined, ArenaRankView);
  const podium = await until(() => {
    const heroes = ladder.node.getComponentsInChildren(RankHeroItem);
    return heroes.length === 3 && heroes;
  });
  // Sorted by name, so the check says who is on the podium but not in which order.
  expect(podium.map(({ nameLab }) => nameLab.string).sort()).toEqual(['first', 'second', 'traveller']);
}, 90_000);

test('a fight that was over before the page was ready still shows its result, and leaving the game opens no window', async () => {
  App.ViewManager.closeAll();
  const window = await open(ViewId.ARENA_VIEW, undefined, ArenaView);
  const card = await until(() => window.node.getComponentInChildren(ArenaSelItem));
  tap(card.fightBtn.node);
  // Waits for the server alone. The duel is ended right away, before the client's panels are
  // awaited, so the result has to survive the loading.
  await until(() => owner.hero.scene instanceof Duel);
  (owner.hero.scene as Duel).end(false);
  await opened(ViewId.ARENA_FAIL_VIEW, ArenaResultView);
  const panels = await until(() => stage.root.getComponentInChildren(ArenaCom));
  App.ViewManager.closeAll();
  // Kept to show that there was a hero before `destroy`; otherwise the null after it would prove
  // nothing.
  const hero = App.acModel;
  App.UserController.heroInfo.destroy();
  expect([!!hero, App.acModel]).toEqual([true, null]);
  // Called by hand once the hero is gone, as when the player leaves the game. The wait gives a
  // window that opens late the time to show up.
  panels.onLeaveScene();
  await pass(0.5);
  expect(App.ViewManager.hasView(ViewId.ARENA_VIEW)).toBeNull();
}, 60_000);
