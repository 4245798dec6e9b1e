/*
 * Runs a demo server, the client and a second player, a bot, in one process. In the pet test the
 * bot robs a trip and the owner meets it on the duel map, once winning and once giving up. In the
 * test of mounts and heroes the client's requests are held back and the server's rows are written
 * directly, so that what was asked for and what was gained can differ. The card for help is
 * checked on its text alone.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { Bot } from '../demo/Bot';
import type { Player } from '../demo/server/hero/Player';
import { setRow } from '../demo/server/hero/records';
import { type RunningServer, startServer } from '../demo/server/startServer';
import { Duel } from '../demo/server/world/Duel';
import { THING } from '../demo/tables/items/things';
import { item, some } from '../demo/tables/words';
import { DUEL_GROUND } from '../demo/tables/world/scenes';
import { App } from '../src/App';
import { CFG_PropId_Const as Prop } from '../src/config/newCfg/core/CFG_PropId_Const';
import { CFG_Hero } from '../src/config/newCfg/units/CFG_Hero';
import { ViewId, type ViewPath } from '../src/config/ViewConst';
import { stage } from '../src/engine/node/Stage';
import { MapManager } from '../src/game/map/MapManager';
import { ownHero } from '../src/game/modules/hero/model/heroes';
import { HeroView } from '../src/game/modules/hero/view/HeroView';
import { ownMount } from '../src/game/modules/mount/model/mounts';
import { MountTipsCom } from '../src/game/modules/mount/view/MountTipsCom';
import { petAdventrueDataManager as trips } from '../src/game/modules/pet/model/PetAdventrueDataManager';
import { helpCard } from '../src/game/modules/pet/model/receiveAdventures';
import { PetBattleSceneCom } from '../src/game/modules/pet/view/PetBattleSceneCom';
import { PetDeportView } from '../src/game/modules/pet/view/PetDeportView';
import { PetResultView } from '../src/game/modules/pet/view/PetResultView';
import { PetView } from '../src/game/modules/pet/view/PetView';
import { Hero17 } from '../src/game/net/protocol/Hero17';
import { Misc15 } from '../src/game/net/protocol/Misc15';
import { PetAdventrue103 } from '../src/game/net/protocol/PetAdventrue103';
import { PopupManager } from '../src/manager/views/PopupManager';
import { open, opened, pass, tap, until } from './boot';
import { play, startClient } from './play';

const { ADT_RideData, ADT_HeroList } = gameProto.enum_def.ActorDataType;
const FOX = 2101;
let server: RunningServer;
let owner: Player;
let thief: Bot;

beforeAll(async () => {
  server = await startServer();
  startClient();
  await play(server, 'traveller');
  // Taken before the bot enters, while the first client is still the one under test.
  owner = [...server.home.clients][0]!.player!;
  thief = await Bot.enter(server.apiUrl, 'thief');
  owner.hero.change({ [Prop.CREATURE_LEVEL]: 50, [Prop.QuestId]: 50 });
  owner.gain([item(FOX, 2), some(Prop.PrimaryTreaMap, 2)]);
  await until(() => App.acModel?.lv === 50);
  PopupManager.instance.destroy(false);
  // The popup for the new pet opens by itself. It is waited for here so that it doesn't come up in
  // the middle of a test.
  await until(() => App.ViewManager.isOpened(ViewId.PET_GET_POPUP));
  App.ViewManager.closeAll();
}, 60_000);
afterAll(() => server.stop());

/** Sends a pet out, lets it be robbed, and follows the robber to the ground of the duel. */
async function meetRobber(grid: number): Promise<{ duel: Duel; panels: PetBattleSceneCom }> {
  // Grid 0 sends out pet 1 and grid 1 pet 2, so calls with different grids use different pets.
  PetAdventrue103.sendPetAdventrue(grid, 1, [{ pid: grid + 1, id: 1 }]);
  await until(() => trips.getMyDataByGrid(grid));
  thief.say(gameProto.c_start_pet_rob_4, { grid, aid: owner.actor.id, type: 1 });
  // A non-zero `aid` on the trip tells that the robber has struck.
  await until(() => trips.getMyDataByGrid(grid)?.aid);
  const dialog = await open(ViewId.PET_DISMISS_VIEW, { grid, isSelf: true }, PetDeportView);
  tap(dialog.fightBtn.node);
  const panels = await until(() => stage.root.getComponentInChildren(PetBattleSceneCom), 20);
  // Being on the duel map isn't enough: the rival must have arrived too, and the loading view must
  // be gone.
  await until(() => MapManager.curMapId === DUEL_GROUND && MapManager.curMap?.getOtherPlayerList().length, 20);
  await until(() => !App.ViewManager.views.has(ViewId.MAP_LOADING));
  return { duel: owner.hero.scene as Duel, panels };
}

test('whoever beats a robber is back among his pets, and whoever gives up has lost', async () => {
  const { duel, panels } = await meetRobber(0);
  expect([duel instanceof Duel, panels.duel.names.map(({ string }) => string)]).toEqual([true, ['traveller', 'thief']]);
  // The blow falls on the server, so the client learns of the victory from there.
  duel.rival.suffer(1e9);
  const won = await opened(ViewId.PET_WIN_VIEW, PetResultView);
  tap(won.mask.node);
  expect(won.isValid).toBe(true); // nobody closes it by the last touch of the fight
  await pass(1);
  expect(won.textLab.string).toContain('成功驱逐');
  tap(won.mask.node);
  await opened(ViewId.PET_VIEW, PetView);
  // Once the robber is driven off, the trip shows neither a loss nor a time of robbery.
  expect(trips.getMyDataByGrid(0)).toMatchObject({ state: 1, lost: 0, rob_time: 0 });
  App.ViewManager.closeAll();

  const second = await meetRobber(1);
  tap(second.panels.quitBtn.node);
  const lost = await opened(ViewId.PET_FAIL_VIEW, PetResultView);
  await pass(1);
  expect(lost.textLab.string).toContain('驱逐失败');
  tap(lost.mask.node);
  await until(() => MapManager.curMapId !== DUEL_GROUND && !MapManager.isMapLoading(), 20);
  // Gives the pet view time to open, since the next line claims that it doesn't. The robber's id
  // stays on the trip.
  await pass(0.5);
  expect([App.ViewManager.isOpened(ViewId.PET_VIEW), trips.getMyDataByGrid(1)!.aid > 0]).toEqual([false, true]);
}, 90_000);

test('what players write can neither end a field of the card for help nor begin a tag', () => {
  const info = { aid: 7, name: 'a,b</gr>', lv: 1, icon: null };
  // The comma and the angle brackets in the name come out as their full-width twins, so they can't
  // be taken for the card's own commas and tags. A null icon leaves an empty field, and a null
  // appearance becomes zeros.
  const card = helpCard({ grid: 2, info, attack: 5, type: 1, appear: null } as never);
  const { roleId, name } = App.acModel!;
  expect(card).toBe(`<gr>@@petAdvenHelpBack,2,a，b＜/gr＞,,5,${roleId},${name},1,0/0/0/0/0/0,</gr>`);
});

test('only what the player has gained is celebrated, whatever he has asked for', async () => {
  // This spy still lets the views open; the two on the requests below let nothing through.
  const show = vi.spyOn(App.ViewManager, 'show');
  const shown = (path: ViewPath): number => show.mock.calls.filter(([id]) => id === path).length;
  const grow = vi.spyOn(Misc15, 'sendRide').mockReturnValue();
  const invite = vi.spyOn(Hero17, 'sendUnlockHero').mockReturnValue();
  const mount = async (id: number, lv: number): Promise<void> => {
    // Writes the row on the server, waits until the client has it, and then a little longer, so
    // that a popup would have been counted.
    setRow(owner.actor, ADT_RideData, id, 0, { lv });
    await until(() => ownMount(id)?.lv === lv);
    await pass(0.3);
  };
  owner.gain([item(THING.whistle, 30), item(THING.heroBadge, 200)]);
  await mount(1, 1);
  App.ViewManager.closeAll();
  const stable = await open(ViewId.MOUNT_VIEW, [1], MountTipsCom);
  await until(() => {
    tap(stable.action.btn.node); // refused, or his whistles are still on their way
    return grow.mock.calls.length;
  });
  // The client has asked for mount 1, but it is mount 2 that arrives, so there is no preview. It
  // comes once mount 1 reaches level 2.
  await mount(2, 1);
  expect(shown(ViewId.MOUNTUPPREVIEW_VIEW)).toBe(0);
  await mount(1, 2);
  expect(shown(ViewId.MOUNTUPPREVIEW_VIEW)).toBe(1);
  App.ViewManager.closeAll();

  const heroes = await open(ViewId.HEROMANAGE_VIEW, undefined, HeroView);
  // The first argument of the first request is the id of the hero asked for.
  const [wanted = 0] = await until(() => {
    tap(heroes.action.btn.node); // refused, or his badges are still on their way
    return invite.mock.calls[0];
  });
  const other = CFG_Hero.getList().find(({ id }) => id !== wanted && !ownHero(id))!.id;
  const join = async (id: number): Promise<number> => {
    setRow(owner.actor, ADT_HeroList, id, 0, { lv: 1 });
    await until(() => ownHero(id));
    await pass(0.3);
    return shown(ViewId.HERO_POPUP);
  };
  // The joins run one after the other and the count runs on over both: a new row opens no hero
  // popup, neither for another hero nor for the one asked for.
  expect([await join(other), await join(wanted)]).toEqual([0, 0]);
});
