/*
 * Plays a rift from the search to the way home: the client and a bot are matched with two
 * residents, one refusal sends them back to looking, and then come the fight, a cut connection and
 * the cards. The two later tests take the same client and rift manager and check single windows
 * without a match. The residents' clock is moved by hand, a second per tick, while the rest of the
 * game runs on its own. Each test starts from what the one before has left.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import fightCom from '../assets/mainRes/ui/spacetimeRift/SpacetimeFightCom';
import { Bot } from '../demo/Bot';
import type { Player } from '../demo/server/hero/Player';
import { type RunningServer, startServer } from '../demo/server/startServer';
import { Monster } from '../demo/server/world/Monster';
import { checkOf, searchOf } from '../demo/server/world/rifts';
import { App } from '../src/App';
import { GameEvent } from '../src/config/GameEvent';
import { CFG_PropId_Const as Prop } from '../src/config/newCfg/core/CFG_PropId_Const';
import { MAIN_TYPE } from '../src/config/SceneType';
import { ViewId } from '../src/config/ViewConst';
import { guard } from '../src/engine/guard';
import { stage } from '../src/engine/node/Stage';
import { instantiate } from '../src/engine/prefab/prefab';
import { MapManager } from '../src/game/map/MapManager';
import { RoleSelector } from '../src/game/modules/fight/search/RoleSelector';
import { SpacetimeRiftMgr } from '../src/game/modules/spacetimeRift/model/SpacetimeRiftMgr';
import { SpacetimeCardItem } from '../src/game/modules/spacetimeRift/view/SpacetimeCardItem';
import type { SpacetimeCardView } from '../src/game/modules/spacetimeRift/view/SpacetimeCardView';
import { SpacetimeFightCom } from '../src/game/modules/spacetimeRift/view/SpacetimeFightCom';
import { SpacetimeMatchView } from '../src/game/modules/spacetimeRift/view/SpacetimeMatchView';
import { SpacetimeReplayView } from '../src/game/modules/spacetimeRift/view/SpacetimeReplayView';
import { SpacetimeRiftView } from '../src/game/modules/spacetimeRift/view/SpacetimeRiftView';
import { PopupManager } from '../src/manager/views/PopupManager';
import { open, opened, pass, tap, until } from './boot';
import { ownClock, passTime } from './clock';
import { isPlaying, play, startClient } from './play';

const rift = SpacetimeRiftMgr.instance;
const READY = { [Prop.QuestId]: 50, [Prop.CREATURE_LEVEL]: 60 };
let server: RunningServer;
/**
 * Ada's player on the server. It is replaced after the cut, when a new client gets a new player
 * for the same actor.
 */
let own: Player;
let bob: Bot;
let stopTime: () => void;
/** The residents live by a clock that runs ahead. */
let time: number;

beforeAll(async () => {
  ownClock();
  stopTime = passTime();
  server = await startServer({ residents: true });
  // The town must not tick by itself, since `meet` and the first test call tick with a time of
  // their own, which starts at the present and grows by 1000 ms a step.
  server.town!.stop();
  time = Date.now();
  startClient();
  await play(server, 'ada');
  // Has to be read before the bot enters, while ada is the only client of the server.
  own = [...server.home.clients][0]!.player!;
  bob = await Bot.enter(server.apiUrl, 'bob');
  for (const { player } of server.home.clients) player!.hero.change(READY);
  await until(() => App.acModel!.lv === READY[Prop.CREATURE_LEVEL]);
  // A fixed draw makes whatever the town leaves to luck come out the same in each run.
  vi.spyOn(server.town!, 'luck').mockReturnValue(0.5);
  PopupManager.instance.destroy(false);
  App.ViewManager.closeAll();
}, 60_000);
afterAll(async () => {
  stopTime();
  vi.useRealTimers();
  await server.stop();
});

/** The player and another one look for others, and two residents come. */
async function meet(window: SpacetimeRiftView): Promise<SpacetimeReplayView> {
  if (!rift.isMatching()) tap(window.matchBtn.node); // else its window comes back by itself, and the tap would close it
  await opened(ViewId.SPACETIME_MATCH_VIEW, SpacetimeMatchView);
  bob.say(gameProto.c_team_dungeon_match_16, { lv: 1 });
  const [other] = server.accounts.find('bob')!.actors;
  // Both searches must have reached the server before time moves on, or the seconds below could
  // run out with one of them not yet looking.
  await until(() => searchOf(own.actor) && searchOf(other!));
  // Runs at most 22 seconds and stops at the first one that brings a ready check, so that no more
  // of the check's own time is used up.
  for (let second = 0; second < 22 && !checkOf(own.actor); second++) server.town!.tick((time += 1000));
  const check = await opened(ViewId.SPACETIME_REPLAY_VIEW, SpacetimeReplayView);
  await pass(0.2);
  return check;
}

test('two players and two residents go into the rift and turn their cards', { timeout: 90_000 }, async () => {
  // Watches the whole run; the last line of the test expects that nothing was reported.
  const report = vi.spyOn(guard, 'report');
  const window = await open(ViewId.SPACETIME_RIFT_VIEW, undefined, SpacetimeRiftView);
  const refused = await meet(window);
  expect(App.ViewManager.isOpened(ViewId.SPACETIME_MATCH_VIEW)).toBe(false);
  // 2 refuses and 1, further down, accepts. One refusal ends the check for everybody: the buttons
  // go first, then the window.
  bob.say(gameProto.c_team_dungeon_replay_19, { id: rift.getSpaceTimeId(), replay: 2 });
  await until(() => !refused.buttons.active);
  await until(() => !refused.isValid, 10);
  expect([rift.isMatching(), rift.getMatchLevelId()]).toEqual([true, 1]); // whoever was ready goes on looking

  // Ada is still looking, so `meet` leaves her button alone, while bob, who refused, asks again.
  const check = await meet(window);
  // The two players come first among the cards, in no fixed order between them, hence the sort;
  // the slice leaves the residents out.
  expect(
    check.items
      .map(({ card }) => card.nameLab.string)
      .slice(0, 2)
      .sort(),
  ).toEqual(['ada', 'bob']);
  tap(check.acceptBtn.node);
  bob.say(gameProto.c_team_dungeon_replay_19, { id: rift.getSpaceTimeId(), replay: 1 });
  await pass(0.3);
  // The residents live by the town's clock, so it takes these ticks for them to answer the check
  // as well.
  for (let second = 0; second < 8; second++) server.town!.tick((time += 1000));
  await until(() => isPlaying() && MapManager.curMap!.sceneType === MAIN_TYPE.spaceTimeRift, 30);
  const panels = await until(() => stage.root.getComponentInChildren(SpacetimeFightCom));
  await until(() => panels.waveLab.string === '1/3波' && panels.clock.active);
  // No skill aims at the residents, whom nobody can hurt.
  await until(() => [...MapManager.curMap!.entityMap.values()].filter(RoleSelector.getIsUnattackable).length === 2);

  // Whoever was cut off finds the fight again, and nobody asks him whether he is ready.
  const { actor, client } = own;
  const map = MapManager.curMap;
  // Drops the line without a closing handshake, as a lost connection would. The map is remembered
  // before, because coming back is seen by a new map object, even for the same rift.
  client.socket.terminate();
  own = await until(
    () => [...server.home.clients].find((one) => one !== client && one.player?.actor === actor)?.player,
    20,
  );
  await until(() => isPlaying() && MapManager.curMap !== map, 30);
  await pass(0.5);
  expect([App.ViewManager.isOpened(ViewId.SPACETIME_REPLAY_VIEW), rift.getPlayingLevelId()]).toEqual([false, 1]);

  const strike = (): void => {
    // Goes over a copy, as a blow that kills may take the body out of the scene's map during the
    // loop.
    for (const body of [...own.hero.scene!.bodies.values()])
      if (body instanceof Monster) own.hero.scene!.hurt(body, 1e9, own.hero);
  };
  // The fight has three waves, so one blow isn't enough: each poll strikes whatever monsters are
  // there until the window with the cards comes up.
  const cards = await until(() => {
    strike();
    return App.ViewManager.hasView(ViewId.SPACETIME_CARD_VIEW) as SpacetimeCardView | null;
  }, 40);
  await until(() => cards.left === 2);
  const items = cards.node.getComponentsInChildren(SpacetimeCardItem);
  tap(items[0]!.btn.node);
  await until(() => cards.left === 1);
  tap(items[0]!.btn.node); // it is open
  tap(items[1]!.btn.node);
  await until(() => cards.left === 0);
  // The run counts once, although two cards were turned.
  expect(own.actor.properties.get(Prop.TeamDungeonCount)).toBe(1);
  tap(cards.quitBtn.node);
  await until(() => isPlaying() && MapManager.curMap!.sceneType === MAIN_TYPE.default, 30);
  expect(report).not.toHaveBeenCalled();
});

test('whoever looks at a question hears the call into the rift', async () => {
  // Not awaited: the message box it opens is never answered here, and the test has to go on while
  // it stands.
  void rift.enterNow(1);
  await until(() => App.ViewManager.isOpened(ViewId.MsgBox));
  // Handed straight to the manager, as if the server had called. The time lies ahead of the
  // server's, so the check is still running when its window opens.
  rift.matchSucc({ lv: 1, id: 1, list: [], time: App.TimeManager.serverTime + 15 });
  const check = await opened(ViewId.SPACETIME_REPLAY_VIEW, SpacetimeReplayView);
  expect(App.ViewManager.isOpened(ViewId.MsgBox)).toBe(false);
  check.close();
});

test('the panels of the fight bear to wait for the first word about it', () => {
  // Forgets what the earlier tests told the manager; otherwise the panels would not start without
  // data.
  rift.clear();
  const node = instantiate(fightCom);
  stage.root.addChild(node);
  const panels = node.getComponent(SpacetimeFightCom)!;
  panels.showSceneInfo();
  panels.onUpdate(1);
  expect([panels.clock.active, panels.waveLab.string]).toEqual([false, '0/3波']);
  // The event carries nothing, so the data has to be in the manager before it is sent. Wave 2 then
  // turns the text from 0/3 to 2/3 and shows the clock.
  rift.setFubenData({ idx: 2, step: 1, win: 0, time: App.TimeManager.serverTime + 100 });
  App.EventManager.emitEvent(GameEvent.SPACETIME_FUBEN);
  expect([panels.clock.active, panels.waveLab.string]).toEqual([true, '2/3波']);
  node.destroy();
});
