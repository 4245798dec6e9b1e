/*
 * Plays two carnivals with a real server and a real client in one process, so a test can press a
 * button on one side and look at or disturb the other. The tests share one player and build on
 * each other: the dice and knives handed out at the start are spent along the way, and the last
 * test moves the clock. Counts on the client arrive by message, so they are waited for before they
 * are compared.
 */
import { setTimeout as rest } from 'node:timers/promises';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import type { Player } from '../demo/server/hero/Player';
import { type RunningServer, startServer } from '../demo/server/startServer';
import { THING } from '../demo/tables/items/things';
import { item } from '../demo/tables/words';
import { App } from '../src/App';
import { CFG_PropId_Const as Prop } from '../src/config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../src/config/newCfg/core/FuncId';
import { ConditionStd } from '../src/config/struct/ConditionStd';
import { ViewId } from '../src/config/ViewConst';
import { stage } from '../src/engine/node/Stage';
import { MapManager } from '../src/game/map/MapManager';
import { BagManager } from '../src/game/modules/bag/model/BagManager';
import { bagView } from '../src/game/modules/bag/view/bagView';
import { SQUARES } from '../src/game/modules/openServerLaunch/model/board';
import { OpenServerLaunchMgr } from '../src/game/modules/openServerLaunch/model/OpenServerLaunchMgr';
import { DiamondGiftItem } from '../src/game/modules/openServerLaunch/view/DiamondGiftItem';
import { DicePage } from '../src/game/modules/openServerLaunch/view/DicePage';
import { OpenServerLaunchView } from '../src/game/modules/openServerLaunch/view/OpenServerLaunchView';
import { PhysicsActivityMgr } from '../src/game/modules/physicsActivity/model/PhysicsActivityMgr';
import { FIELD_DEGREES } from '../src/game/modules/physicsActivity/model/wheel';
import { NeedlePage } from '../src/game/modules/physicsActivity/view/NeedlePage';
import { NeedleResultPage } from '../src/game/modules/physicsActivity/view/NeedleResultPage';
import { PhysicsActivityView } from '../src/game/modules/physicsActivity/view/PhysicsActivityView';
import { AwardPopView } from '../src/game/modules/tips/view/AwardPopView';
import { open, opened, pass, tap, until } from './boot';
import { isPlaying, play, startClient } from './play';

const DAY = 86_400_000;
let server: RunningServer;
const tips: string[] = [];
/**
 * Looked up anew at each call, so that it follows the account if a new connection puts another
 * client behind it.
 */
const player = (): Player => server.accounts.find('guest')!.client!.player!;

beforeAll(async () => {
  server = await startServer({ isTest: true, day: 6 });
  startClient();
  await play(server, 'guest');
  vi.spyOn(App, 'showTip').mockImplementation((text) => void tips.push(text));
  player().hero.change({ [Prop.QuestId]: 59, [Prop.LoginDays]: 9 });
  player().gain([item(THING.dice!, 40), item(THING.throwingKnife!, 40)]);
  // The gain happens on the server at once, but the client learns of it by message. No test may
  // begin before that.
  await until(() => diceLeft() === 40);
  BagManager.instance.setEquipPop(false); // offers to wear what he wins lie over the buttons
}, 60_000);
// Emptied in place, because the spy on showTip keeps pushing into this same array.
beforeEach(() => void (tips.length = 0));
afterAll(() => server.stop());

const diceLeft = (): number => App.UserController.bagInfo.getItemNumById(THING.dice!);
const knivesLeft = (): number => App.UserController.bagInfo.getItemNumById(THING.throwingKnife!);
const squareNow = () => OpenServerLaunchMgr.instance.openServerData!.cur_grid_idx;

/**
 * Either loading screen lies over the buttons, and a tap would land on it instead. Both openers
 * wait for it to go.
 */
const isCovered = (): unknown =>
  stage.scene?.find('LOADING')?.activeInHierarchy || App.ViewManager.isOpened(ViewId.MAP_LOADING);
async function openRing(): Promise<DicePage> {
  const view = await open(ViewId.OPEN_SERVER_LAUNCH_VIEW, undefined, OpenServerLaunchView);
  const page = await until(() => view.node.getComponentInChildren(DicePage));
  await until(() => !isCovered());
  await pass(0.5);
  return page;
}
async function openWheel(): Promise<NeedlePage> {
  const view = await open(ViewId.PHYSIC_GAME_VIEW, [0, 2], PhysicsActivityView);
  const page = await until(() => view.node.getComponentInChildren(NeedlePage));
  await until(() => !isCovered());
  await pass(0.5);
  return page;
}
/** He stands where the server has him, his prize was shown, and the next die may be thrown. */
async function arrived(page: DicePage): Promise<number> {
  const awards = await opened(ViewId.AWARD_POP_VIEW, AwardPopView);
  await pass(0.3);
  awards.close();
  await rest(500); // the button hears no second tap so soon
  expect(page.token.y).toBeCloseTo(SQUARES[squareNow()]!.y);
  return squareNow();
}

/** The server does its part and says nothing, until it is told to. */
function silence(): () => void {
  // The connection is taken once, so the silence holds for this one only. The original send is
  // bound because it is later called without its object.
  const { client } = player();
  const late: (() => void)[] = [];
  const send = client.send.bind(client);
  client.send = ((...message: Parameters<typeof send>) => void late.push(() => send(...message))) as typeof send;
  // The real send is put back first, then the held messages go out in the order in which they were
  // meant to.
  return () => {
    client.send = send;
    for (const tell of late) tell();
  };
}

test('a roll moves him once, whether its answer comes, comes late or never', async () => {
  const page = await openRing();
  const before = squareNow();
  // The second tap falls into the running roll and must not cost anything: 40 dice become 39, not
  // 38.
  tap(page.moveBtn.node);
  tap(page.moveBtn.node);
  const first = await arrived(page);
  expect([first === before, diceLeft()]).toEqual([false, 39]);

  // The server has heard it, but is silent for too long.
  const speak = silence();
  tap(page.moveBtn.node);
  // Measured on the clock, since pass would run through these seconds of the game much faster than
  // real time.
  const silentUntil = Date.now() + 3500;
  await until(() => Date.now() > silentUntil);
  expect(squareNow()).toBe(first);
  speak();
  // The late answer has to move the token as well as the data. Only one die is gone for this roll,
  // 39 to 38.
  await until(() => squareNow() !== first && page.token.y === SQUARES[squareNow()]!.y);
  expect(diceLeft()).toBe(38);

  // The line breaks while the die is in the air.
  const map = MapManager.curMap;
  tap(page.moveBtn.node);
  player().client.socket.terminate();
  await until(() => MapManager.curMap !== map && isPlaying(), 20);
  const again = await openRing();
  // The roll may or may not have reached the server before the line broke, so the count can be 38
  // or 37. It is read afresh, and only the next roll is held to its price of one.
  const left = diceLeft();
  tap(again.moveBtn.node);
  await arrived(again);
  expect(diceLeft()).toBe(left - 1);
}, 90_000);

test('each knife needs a field of its own, and the next game begins with an empty wheel', async () => {
  const page = await openWheel();
  const { wheel } = page;
  // Taken once and read throughout, which works only as long as the manager changes this object in
  // place and doesn't replace it.
  const { physicsData } = PhysicsActivityMgr.instance;
  /** The field passes the bottom when the knife arrives. */
  const throwAt = async (field: number): Promise<void> => {
    tap(page.throwBtn.node);
    for (let frame = 0; frame < 20; frame++) {
      // The half aims at the middle of the field: field 3 gives -3.5 times FIELD_DEGREES. The
      // angle is set again before each of the 20 frames, because the wheel may turn by itself in
      // between; pass(0.01) is less than one frame and so runs exactly one.
      wheel.disc.angle = -(field + 0.5) * FIELD_DEGREES;
      await pass(0.01);
    }
    await pass(0.2);
  };
  await throwAt(1); // nobody has begun
  tap(page.startBtn.node);
  tap(page.startBtn.node); // by habit
  await throwAt(3);
  await throwAt(7);
  // pinPos has one bit for each taken field: fields 3 and 7 give 8 + 128 = 136. The throw before
  // the start left neither a bit nor a missing knife, so 38 of 40 remain.
  await until(() => physicsData.pinPos === 2 ** 3 + 2 ** 7);
  expect([wheel.count, knivesLeft()]).toEqual([2, 38]);

  // Field 7 is taken, so this knife ends the game. It is spent all the same, 38 to 37, but the
  // result counts only the two that stuck.
  await throwAt(7);
  const result = await opened(ViewId.PHYSICS_RESULT_LOSE_PAGE, NeedleResultPage);
  await until(() => page.startBtn.node.active && knivesLeft() === 37);
  expect([result.viewData.count, physicsData.pinPos, physicsData.score, wheel.count]).toEqual([2, 0, 4, 0]);
  result.close();

  // A full screen ends a game: behind it, nobody throws.
  tap(page.startBtn.node);
  const cover = await open(ViewId.BAG_VIEW, [], bagView);
  await until(() => !page.node.activeInHierarchy);
  cover.close();
  await until(() => page.node.activeInHierarchy);
  expect([page.startBtn.node.active, wheel.disc.angle]).toEqual([true, 0]);
}, 60_000);

test('after its last day a carnival has no button, and the server tells whoever still buys', async () => {
  const buttons = () => [FuncId.OpenServerCarnival, FuncId.PhysicsActivity].map((id) => !ConditionStd.isHide(id));
  await until(() => buttons().every(Boolean));
  // Hour 24 of today is the coming midnight, in local time. The days below are counted from there.
  const midnight = new Date().setHours(24, 0, 0, 0);
  for (const [days, expected] of [
    [0, [true, true]],
    [1, [false, true]],
    [5, [false, false]],
  ] as const) {
    // Only Date is faked: the timers that drive the frames and the sockets stay real. The clock
    // goes on from the new moment, which until needs to notice that it has waited too long. The
    // server shares the process and so sees the same day.
    vi.useFakeTimers({ now: midnight + days * DAY, toFake: ['Date'], shouldAdvanceTime: true });
    // The server's player is told by hand that an hour has struck, as no real hour passes here.
    player().reach('hour');
    await pass(0.3);
    expect(buttons()).toEqual(expected);
  }
  // The clock still stands five days on, when both buttons are hidden. The window is opened
  // directly, as if it had been left open, and the purchase must be answered with the tip that the
  // activity has ended.
  const view = await open(ViewId.OPEN_SERVER_LAUNCH_VIEW, [2, 1], OpenServerLaunchView);
  const gift = await until(() => view.node.getComponentsInChildren(DiamondGiftItem).find(({ mData }) => mData));
  await pass(0.5);
  tap(gift.gift.btn.node);
  await until(() => tips.includes('活动已结束'));
  vi.useRealTimers();
}, 30_000);
