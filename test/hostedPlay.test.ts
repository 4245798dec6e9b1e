/*
 * Lets hosted play take a hero through run after run and checks when it goes on, what it earns and
 * what makes it stop. Client and server share one process and a clock that only frame moves, so
 * minutes of play pass quickly. The cases use one player one after the other: each begins a run
 * through start, lets time go by with during, and compares the client's view with the server's run
 * and purse. A case that leaves hosting on or a run open would disturb the next, so they stop the
 * one and leave the other.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
// Made late, the result of one run would open in the next: no clock can hurry that.
import '../assets/mainRes/ui/boxBag/AbyssWinView';
import { serverSeconds } from '../demo/server/clock';
import { propertyOf } from '../demo/server/hero/body';
import type { Player } from '../demo/server/hero/Player';
import { roomIn } from '../demo/server/hero/piles';
import { setRow } from '../demo/server/hero/records';
import { type RunningServer, startServer } from '../demo/server/startServer';
import { settleIdle } from '../demo/server/systems/Idle15';
import { leaveRun, runOf } from '../demo/server/systems/runs';
import { jump } from '../demo/server/systems/Task8';
import type { RealmRun } from '../demo/server/world/RealmRun';
import { App } from '../src/App';
import { CFG_PropId_Const as Prop } from '../src/config/newCfg/core/CFG_PropId_Const';
import { type ViewData, ViewId } from '../src/config/ViewConst';
import { assets } from '../src/engine/assets/Assets';
import { stage } from '../src/engine/node/Stage';
import { distance, type Point } from '../src/engine/node/space';
import { MapManager } from '../src/game/map/MapManager';
import { BoxBagMgr } from '../src/game/modules/boxBag/model/BoxBagMgr';
import { isChest } from '../src/game/modules/boxBag/model/chests';
import { AbyssSystemType } from '../src/game/modules/boxBag/model/levels';
import { AutoAttackController } from '../src/game/modules/fight/auto/AutoAttackController';
import {
  isInRealm,
  SecretRealmAutoExecuteController,
} from '../src/game/modules/secretRealm/model/SecretRealmAutoExecuteController';
import type { IdleView } from '../src/game/modules/secretRealm/view/IdleView';
import { tap, until } from './boot';
import { ownClock, passTime } from './clock';
import { isPlaying, play, startClient } from './play';

// Client and server in one process, whose clock goes as fast as the machine can follow.

const { ADT_AbyssRecord } = gameProto.enum_def.ActorDataType;
const { enBag_Other } = gameProto.enum_def.BagType;
type Gains = ViewData[typeof ViewId.SECRET_ATTACH_REWARD_VIEW];
const FRAME_MS = 50;
const STONE = 2001;

let server: RunningServer;
let player: Player;
const hosting = SecretRealmAutoExecuteController.instance;

/** No clock can hurry the files that are read: it waits for them, but for no file for ever. */
const LONGEST_READING_MS = 5000;

/**
 * One step of the common clock: timers first, then the stage by the same 50 ms, then real turns of
 * the event loop, in which messages between client and server and file reads can get through.
 * Without those turns, time would run ahead of everything that is asynchronous.
 */
async function frame(): Promise<void> {
  vi.advanceTimersByTime(FRAME_MS);
  stage.step(FRAME_MS / 1000);
  await new Promise(setImmediate);
  const end = performance.now() + LONGEST_READING_MS;
  // At least one more turn is given even when nothing is loading, and further ones as long as
  // assets are read, until five seconds have passed.
  do await new Promise(setImmediate);
  while (assets.isLoading && performance.now() < end);
}
/**
 * Counts played time, not real time: during(1) is about twenty frames. The condition is checked
 * before each frame, so one that already holds costs none. When the time is used up it simply
 * returns and doesn't throw, which is why callers assert the condition again afterwards.
 */
async function during(seconds: number, isOver = (): boolean => false): Promise<number> {
  for (let past = 0; past < seconds; past += FRAME_MS / 1000) {
    if (isOver()) return past;
    await frame();
  }
  return seconds;
}

/** Until he is there, time goes as usual. */
const arrive = <T>(there: Promise<T>): Promise<T> => there.finally(passTime());

beforeAll(async () => {
  // The clock is taken over before client and server start, so that neither begins on another one.
  ownClock();
  startClient();
  server = await arrive(startServer());
  await arrive(play(server, 'host'));
  player = server.accounts.find('host')!.client!.player!;
  jump(player, 50);
  // 2 ** 6 is 64, a flag field in which only bit 6 is set.
  player.hero.change({ [Prop.CREATURE_LEVEL]: 60, [Prop.PrivilegeActiveFlag]: 2 ** 6, [Prop.AbyssLevel]: 2 });
  for (const floor of [1, 2]) setRow(player.actor, ADT_AbyssRecord, floor, 2, { val: 100 });
  // The server's changes need some frames to reach the client before the first case relies on
  // them.
  await during(5);
}, 120_000);
afterAll(async () => {
  // Real time has to come back first: nobody calls frame any more, so a timer that the server
  // awaits while stopping would never fire.
  vi.useRealTimers();
  await server.stop();
});

const used = (): number => propertyOf(player.actor, Prop.WonderlandUseTime);
const money = (): number[] => [Prop.Coin, Prop.AbyssMoney].map((kind) => propertyOf(player.actor, kind));
/**
 * The limit is a total, not a span: with 240 seconds used already, start(200) plays until 440.
 * That keeps the cases independent of what earlier ones have used.
 */
const start = (seconds: number, stopsWhenFull = false): void =>
  hosting.startAutoExecute(1, stopsWhenFull, used() + seconds, 1);
/**
 * Both sides have to agree: the server has a run that isn't over, and the client is in the realm.
 */
const isFighting = (): boolean => !!runOf(player) && !runOf(player)!.isOver && isInRealm();

test('the hero plays run after run until the chosen time is used, and sees what he has got', async () => {
  const before = money();
  start(200);
  await during(1500, () => !hosting.isRunning); // on a busy machine the server seems slow
  expect(hosting.isRunning).toBe(false);
  // After the first run at least 120 of the 200 seconds are used, which may not be enough; the
  // second brings it to 240 or more.
  expect(used()).toBeGreaterThanOrEqual(240); // two runs, each of which counts as two minutes at least
  const seen = () => App.ViewManager.hasView(ViewId.SECRET_ATTACH_REWARD_VIEW);
  await during(200, () => !!seen()); // its prefab has to be made first
  const { items } = seen()!.viewData as Gains;
  // A kind that isn't listed counts as 0, so a missing entry fails the comparison with the purse
  // instead of throwing.
  const told = [Prop.Coin, Prop.AbyssMoney].map((kind) => items.find(({ type }) => type === kind)?.count ?? 0);
  expect(told).toEqual(money().map((value, i) => value - before[i]!));
  // Without this, a hero who earned nothing and was told of nothing would pass as well.
  expect(told.every((value) => value > 0)).toBe(true);
}, 120_000);

test('what the lamp has gathered is his at one tap, and he sees what lay there', async () => {
  // Moves the start of the reckoning back by two hours, so that something has gathered without any
  // waiting.
  player.hero.change({ [Prop.hangUpNextCalcInitTime]: serverSeconds() - 7200 });
  settleIdle(player.actor);
  App.ViewManager.closeAll();
  App.ViewManager.show(ViewId.IDLE_VIEW);
  const view = () => App.ViewManager.hasView(ViewId.IDLE_VIEW) as IdleView | null;
  const told = () => App.ViewManager.hasView(ViewId.AWARD_POP_VIEW);
  await during(60, () => !!view());
  await during(1);
  const [before] = money();
  tap(view()!.awardBtn.node);
  // The view closes within the tap itself; no frame has passed in between.
  expect(view()).toBe(null);
  await during(60, () => !!told());
  await during(1); // by then it lies in his bags
  const shown = told()!.viewData as ViewData[typeof ViewId.AWARD_POP_VIEW];
  const coins = shown.find((one) => one?.type === Prop.Coin)!.count;
  // Written as "not more than 0" so that a count that is missing or no number is caught too.
  expect(shown.filter((one) => !(one!.count > 0))).toEqual([]);
  // At least, not exactly: the purse may have grown by something else in those seconds.
  expect(money()[0]! - before!).toBeGreaterThanOrEqual(coins);
}, 60_000);

test('who falls begins the next run', async () => {
  start(2000);
  await during(30, isFighting);
  // A new run is a new object, so keeping this one is enough to tell them apart.
  const first = runOf(player);
  player.hero.hurt(1e9, '', Date.now());
  await during(200, () => isFighting() && runOf(player) !== first);
  expect([hosting.isRunning, isFighting(), runOf(player) !== first]).toEqual([true, true, true]);
  hosting.stopAutoExecute();
}, 60_000);

/** A run in which he fights nobody, and nobody can stop him. */
async function startInPeace() {
  // The last case may have left a run open. The server ends it at once, the client leaves a little
  // later.
  leaveRun(player);
  await during(10, () => !isInRealm());
  // The hero finds no target and so just walks on. The caller gets the spy back and has to restore
  // it, since the controller is shared by all cases.
  const peace = vi.spyOn(AutoAttackController.instance, 'canFindTarget').mockReturnValue(false);
  start(2000);
  await during(30, isFighting);
  player.hero.change({ [Prop.CREATURE_MAXHP]: 1e8, [Prop.CREATURE_HP]: 1e8 });
  return { run: runOf(player) as RealmRun, peace };
}

test('on his way to the next pack he opens the chests beside it', async () => {
  const { run, peace } = await startInPeace();
  const isAllOpen = (): boolean => [1, 2, 3, 4, 5].every((chest) => run.isOpened(chest));
  await during(60, isAllOpen);
  // Hosting and spies are put back before the assertion, so that a failure here doesn't spoil the
  // cases that follow.
  hosting.stopAutoExecute();
  peace.mockRestore();
  expect(isAllOpen()).toBe(true);
}, 60_000);

test('a hero who can’t walk to a chest opens it from where he stands', async () => {
  const { run, peace } = await startInPeace();
  const isAnyOpen = (): boolean => [1, 2, 3, 4, 5].some((chest) => run.isOpened(chest));
  await during(10, () => !!MapManager.curMap?.mainPlayer);
  const hero = MapManager.curMap!.mainPlayer!;
  // Bound before the spy takes its place; otherwise the replacement would call itself for ever.
  const go = hero.navTo.bind(hero);
  const isChestAt = (place: Point): boolean =>
    MapManager.curMap!.monsterList.some((one) => isChest(one) && distance(one.position, place) < 1);
  // Only a walk that ends at a chest is refused, by returning false; any other goes on as usual,
  // so the hero still gets ahead.
  const walk = vi.spyOn(hero, 'navTo').mockImplementation((place, ...more) => !isChestAt(place) && go(place, ...more));
  await during(60, isAnyOpen);
  hosting.stopAutoExecute();
  peace.mockRestore();
  walk.mockRestore();
  expect(isAnyOpen()).toBe(true);
}, 60_000);

test('a chest that stays closed holds nobody up', async () => {
  leaveRun(player);
  await during(10, () => !isInRealm());
  start(2000);
  await during(30, isFighting);
  const first = runOf(player) as RealmRun;
  // The server's run opens nothing from now on, so every chest he tries stays closed.
  first.open = () => null;
  player.hero.change({ [Prop.CREATURE_MAXHP]: 1e8, [Prop.CREATURE_HP]: 1e8 }); // this isn't about his strength
  // Another run can only follow when this one is over, so the chest can't have held him up.
  await during(600, () => runOf(player) !== first);
  expect([first.isWon, hosting.isRunning]).toEqual([true, true]);
  hosting.stopAutoExecute();
}, 60_000);

test('whoever has won by himself is taken out at the door, and not before', async () => {
  leaveRun(player);
  await arrive(until(() => isPlaying() && !isInRealm()));
  const run = BoxBagMgr.instance;
  // Entered by hand, without hosting, so nothing leads the hero out but the door.
  run.enterFuben(AbyssSystemType.SECRET_REALM, 1);
  const auto = AutoAttackController.instance;
  // The door appears away from a hero who is there. He begins to fight when all is loaded.
  await arrive(until(() => isPlaying() && isFighting() && auto.isAutoAttacking, 30));
  auto.stopAutoAttack(true); // he could walk into the door behind a monster
  runOf(player)!.end(true);
  const isOut = (): boolean => App.ViewManager.isOpened(ViewId.ABYSS_WIN_VIEW);
  // Ten seconds beside an open door must not be enough: he is out only when he walks into it.
  await during(10, isOut);
  expect([run.isWin, isOut()]).toEqual([true, false]);
  // Beside a closed chest it moves away once.
  for (let i = 0; i < 3 && !isOut(); i++) {
    // The door is asked for again in each round, because it may stand elsewhere than the last
    // time.
    MapManager.curMap!.mainPlayer!.navTo(run.door!.node);
    await during(12, isOut);
  }
  expect(isOut()).toBe(true);
  run.leaveFuben();
}, 60_000);

/** What happens during a run, and whether the hero is still there when hosted play has stopped. */
const ENDS: readonly (readonly [what: string, seconds: number, happens: () => void, staysThere: boolean])[] = [
  ['the player takes over', 1, () => hosting.stopAutoExecute(), true],
  ['somebody takes the hero elsewhere', 10, () => server.home.world.comeBack(player), false],
  ['his bags are full when the run is over', 150, fillBag, false],
  ['the line is cut', 20, () => player.client.socket.terminate(), false],
];

// The cut line comes last in the table, as the rows before it still need the connection. Each row
// tells how long hosting may take to notice, and whether the run still exists on the server
// afterwards.
test.each(ENDS)(
  'it stops when %s',
  async (_, seconds, happens, staysThere) => {
    leaveRun(player);
    await during(10, () => !isInRealm());
    // Full bags end hosting only when this was asked for, so the flag is set for that row alone,
    // which is recognised by its function.
    start(2000, happens === fillBag);
    await during(30, isFighting);
    expect([hosting.isRunning, isFighting()]).toEqual([true, true]);
    happens();
    await during(seconds, () => !hosting.isRunning);
    expect([hosting.isRunning, !!runOf(player)]).toEqual([false, staysThere]);
  },
  60_000,
);

/**
 * Being a declaration, it can already be named in the table above. Each round gains 999 stones,
 * until the bag has no room left.
 */
function fillBag(): void {
  while (roomIn(player.actor, enBag_Other) > 0) player.gain([{ type: Prop.Item, id: STONE, count: 999 }]);
}
