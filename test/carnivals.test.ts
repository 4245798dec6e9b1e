import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import type { Player } from '../demo/server/hero/Player';
import { type RunningServer, startServer } from '../demo/server/startServer';
import { THING } from '../demo/tables/items/things';
import { item } from '../demo/tables/words';
import { App } from '../src/App';
import { CFG_PropId_Const as Prop } from '../src/config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../src/config/ViewConst';
import { stage } from '../src/engine/node/Stage';
import { MapManager } from '../src/game/map/MapManager';
import { OpenServerLaunchMgr } from '../src/game/modules/openServerLaunch/model/OpenServerLaunchMgr';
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

let server: RunningServer;
const tips: string[] = [];
const player = (): Player => server.accounts.find('guest')!.client!.player!;

beforeAll(async () => {
  server = await startServer({ isTest: true, day: 6 });
  startClient();
  await play(server, 'guest');
  vi.spyOn(App, 'showTip').mockImplementation((text) => void tips.push(text));
  player().hero.change({ [Prop.QuestId]: 59, [Prop.LoginDays]: 9 });
  player().gain([item(THING.dice!, 40), item(THING.throwingKnife!, 40)]);
  await until(() => diceLeft() === 40);
}, 60_000);
beforeEach(() => void (tips.length = 0));
afterAll(() => server.stop());

const diceLeft = (): number => App.UserController.bagInfo.getItemNumById(THING.dice!);
const knivesLeft = (): number => App.UserController.bagInfo.getItemNumById(THING.throwingKnife!);
const squareNow = () => OpenServerLaunchMgr.instance.openServerData!.cur_grid_idx;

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
  await pass(0.3);
  expect(page.token.y).toBeCloseTo([-263.277, -226.356][squareNow()] ?? page.token.y);
  return squareNow();
}

test('a roll moves him once, whether its answer comes, comes late or never', async () => {
  const page = await openRing();
  const before = squareNow();
  tap(page.moveBtn.node);
  tap(page.moveBtn.node);
  const first = await arrived(page);
  expect([first === before, diceLeft()]).toEqual([false, 39]);

  // The server has heard it, but is silent for too long.
  const { client } = player();
  const late: (() => void)[] = [];
  const send = client.send.bind(client);
  client.send = ((...message: Parameters<typeof send>) => void late.push(() => send(...message))) as typeof send;
  tap(page.moveBtn.node);
  await until(() => tips.includes('骰子没有掷出去，请再试一次'), 10);
  expect(squareNow()).toBe(first);
  client.send = send;
  for (const tell of late) tell();
  const second = await arrived(page);
  expect([second === first, diceLeft()]).toEqual([false, 38]);

  // The line breaks while the die is in the air.
  const map = MapManager.curMap;
  tap(page.moveBtn.node);
  player().client.socket.terminate();
  await until(() => MapManager.curMap !== map && isPlaying(), 20);
  const again = await openRing();
  const left = diceLeft();
  tap(again.moveBtn.node);
  await arrived(again);
  expect(diceLeft()).toBe(left - 1);
}, 90_000);

test('what sticks is what the server counts, and a taken field ends the game', async () => {
  const page = await openWheel();
  const { wheel } = page;
  const { physicsData } = PhysicsActivityMgr.instance;
  /** The field passes the bottom when the knife arrives. */
  const throwAt = async (field: number): Promise<void> => {
    tap(page.throwBtn.node);
    for (let frame = 0; frame < 20; frame++) {
      wheel.disc.angle = -(field + 0.5) * FIELD_DEGREES;
      await pass(0.01);
    }
    await pass(0.2);
  };
  tap(page.throwBtn.node); // begins
  await pass(0.2);
  await throwAt(3);
  await throwAt(7);
  await until(() => physicsData.pinPos === 2 ** 3 + 2 ** 7);
  expect([wheel.count, knivesLeft()]).toEqual([2, 38]);

  // A throw that doesn't count leaves no knife in the wheel.
  const { answers } = await import('../demo/server/systems/Needles102').then(({ needles102 }) => needles102);
  const real = answers.c_physic_game_use_9;
  Object.assign(answers, { c_physic_game_use_9: () => {} });
  await throwAt(9);
  await until(() => wheel.count === 2);
  Object.assign(answers, { c_physic_game_use_9: real });
  expect(tips).toEqual(['这一刀还没有算数']);

  await throwAt(7);
  const result = await opened(ViewId.PHYSICS_RESULT_LOSE_PAGE, NeedleResultPage);
  expect([result.viewData.count, physicsData.pinPos, physicsData.score, wheel.count]).toEqual([2, 0, 4, 0]);
}, 60_000);
