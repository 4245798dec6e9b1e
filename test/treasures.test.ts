/*
 * Plays through artifacts, collectibles and the strengthening of a weapon with one client and one
 * server in the same process. A test gives the player things on the server, waits until the client
 * knows of them, taps as a finger would, and then waits for the answer to show in the model or the
 * view. Server and player are shared and nothing is reset between tests, so their order matters:
 * the artifact woken in the second test is the one that goes into battle later.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { propertyOf } from '../demo/server/hero/body';
import type { Player } from '../demo/server/hero/Player';
import { type RunningServer, startServer } from '../demo/server/startServer';
import { THING } from '../demo/tables/items/things';
import { coins, item, some } from '../demo/tables/words';
import { App } from '../src/App';
import { CFG_PropId_Const as Prop } from '../src/config/newCfg/core/CFG_PropId_Const';
import { CFG_EquipStrongConsumeCfg } from '../src/config/newCfg/equipment/CFG_EquipStrongConsumeCfg';
import { CFG_ArtifactItemsEx } from '../src/config/newCfg/growth/CFG_ArtifactItemsEx';
import { CFG_CollectionItemsEx } from '../src/config/newCfg/growth/CFG_CollectionItemsEx';
import { ViewId } from '../src/config/ViewConst';
import { inBattle, ownedOf, starPrice } from '../src/game/modules/artifact/model/artifacts';
import { ArtifactAttrView } from '../src/game/modules/artifact/view/ArtifactAttrView';
import { ArtifactFightView } from '../src/game/modules/artifact/view/ArtifactFightView';
import { ArtifactGetView } from '../src/game/modules/artifact/view/ArtifactGetView';
import { ArtifactPage } from '../src/game/modules/artifact/view/ArtifactPage';
import { ArtifactUpgradeView } from '../src/game/modules/artifact/view/ArtifactUpgradeView';
import { BagManager } from '../src/game/modules/bag/model/BagManager';
import { ownedOf as collectible } from '../src/game/modules/collection/model/collectibles';
import { CollectionUpPreview } from '../src/game/modules/collection/view/CollectionUpPreview';
import { CollectionUpView } from '../src/game/modules/collection/view/CollectionUpView';
import { AttrHaveNextCell } from '../src/game/modules/commonComp/attributes/AttrHaveNextCell';
import { GrowthPage } from '../src/game/modules/commonComp/growth/StarAndLevelView';
import { DrawPage } from '../src/game/modules/draw/view/DrawPage';
import { DrawResultView } from '../src/game/modules/draw/view/DrawResultView';
import { WeaponStrengthPanel } from '../src/game/modules/equipment/upgrade/WeaponStrengthPanel';
import { Equip9 } from '../src/game/net/protocol/Equip9';
import { Misc15 } from '../src/game/net/protocol/Misc15';
import { PopupManager } from '../src/manager/views/PopupManager';
import { open, opened, pass, tap, until } from './boot';
import { play, startClient } from './play';

let server: RunningServer;
let player: Player;
const artifact = (id: number) => CFG_ArtifactItemsEx.getOrThrow(id);
/** The server refuses draws from it. */
const NO_LIBRARY = 99;
/**
 * Whether windows for new equipment may pop up at the moment; a weapon draw forbids it for a
 * while.
 */
const canPopUp = (): boolean => BagManager.instance.getEquipPop();
/** Draws count only with some time between them. */
const rest = (): Promise<unknown> => new Promise((resolve) => setTimeout(resolve, 220));

beforeAll(async () => {
  server = await startServer();
  startClient();
  await play(server, 'artifact');
  player = [...server.home.clients][0]!.player!;
  // Set on the server before any test, since the tests need a player who is far enough along; the
  // wait below makes sure that the client has heard of it.
  player.hero.change({ [Prop.CREATURE_LEVEL]: 50, [Prop.QuestId]: 50 });
  player.gain([coins(100_000), item(THING.artifactTicket, 3)]);
  await until(() => App.acModel?.lv === 50);
  // Otherwise windows that pop up by themselves could come between the taps of the tests.
  PopupManager.instance.destroy(false);
}, 60_000);
afterAll(() => server.stop());

test('the first draw brings a whole artifact, and a refused one holds nobody', async () => {
  const page = await open(ViewId.ARTIFACT_PAGE, [3], DrawPage);
  tap(page.controls.btnOne.node);
  const result = await opened(ViewId.ARTIFACT_LOTTERY_RESULT_VIEW, DrawResultView);
  await pass(1);
  expect(result.one.node.active).toBe(false); // something bursts first
  await until(() => result.one.node.active);
  expect(result.one.noteLab.string).toBe('神器大奖');
  // A tap closes it only when its cards have turned.
  tap(result.touchBtn.node);
  expect(result.isValid).toBe(true);
  await pass(3.5);
  const won = await opened(ViewId.ARTIFACT_GET_VIEW, ArtifactGetView);
  await pass(0.3);
  tap(won.list1.node);
  expect(won.isValid).toBe(false);
  // Coins alone are no artifact to present, so the window must close again by itself.
  App.ViewManager.show(ViewId.ARTIFACT_GET_VIEW, { data: [{ type: Prop.Coin, id: 0, count: 5 }] });
  await pass(0.3);
  expect(App.ViewManager.isOpened(ViewId.ARTIFACT_GET_VIEW)).toBe(false);

  // The real function is kept before the spy replaces it; called through `Misc15` inside the mock,
  // it would end in the mock again without end.
  const { sendWeaponDraw } = Misc15;
  const refused = vi
    .spyOn(Misc15, 'sendWeaponDraw')
    .mockImplementation((_lib, ...rest) => sendWeaponDraw(NO_LIBRARY, ...rest));
  // The window that had nothing to show may still be on its way out.
  let tappedAt = 0;
  // Taps again and again until one of them gets through and a draw is sent. `tappedAt` is written
  // before each tap, so at the end it holds the time of the one that counted.
  await until(() => {
    tappedAt = Date.now();
    tap(result.controls.btnOne.node);
    return refused.mock.calls.length;
  });
  // While the answer is on its way the toggle is locked, and a tap beside the cards does not close
  // the window.
  expect([refused.mock.calls.length, result.controls.toggle.disabled]).toEqual([1, true]);
  tap(result.touchBtn.node);
  expect(result.isValid).toBe(true);
  // The refusal has to unlock the controls as well, or the player could never leave the window.
  await until(() => !result.controls.toggle.disabled);
  // Two taps in a moment are one draw, however fast the answer is.
  const clock = vi.spyOn(Date, 'now').mockReturnValue(tappedAt + 150);
  tap(result.controls.btnOne.node);
  clock.mockRestore();
  expect(refused.mock.calls.length).toBe(1);
  // With no draw under way, the same tap that did nothing before now closes the window.
  tap(result.touchBtn.node);
  expect(result.isValid).toBe(false);

  App.ViewManager.closeByUri(ViewId.ARTIFACT_PAGE);

  // Only weapons are kept secret until their cards have turned.
  player.gain([item(THING.weaponTicket)]);
  // The ticket must have reached the client's bag before the page can draw with it.
  await until(() => App.UserController.bagInfo.getItemNumById(THING.weaponTicket));
  const weapons = await open(ViewId.SKILL_DRAW, [1], DrawPage);
  expect(canPopUp()).toBe(true);
  tap(weapons.controls.btnOne.node);
  // Checked without any wait: the lock has to be set by the tap itself, before the server can send
  // the weapon.
  expect(canPopUp()).toBe(false);
  await until(canPopUp);
  App.ViewManager.closeByUri(ViewId.SKILL_DRAW);
  // Restored only here, so a draw sent through the same function from the weapon page is refused
  // too, and the lock must be lifted even then.
  refused.mockRestore();
}, 30_000);

test('pieces wake an artifact and raise its stars, others of its quality help out, and coins raise its level', async () => {
  const own = () => ownedOf(artifact(2));
  // Fills up to exactly 14 pieces, whatever the player already had: with 4 of them, 10 more are
  // given.
  player.gain([some(Prop.ArtifactPiece1 + 1, 14 - own().pieces)]);
  await until(() => own().pieces === 14);
  const view = await open(ViewId.ARTIFACT_UPGRADE_VIEW, { pageType: 0, data: artifact(2) }, ArtifactUpgradeView);
  expect([view.starAction.btnLabel.string, view.lblProgress.string]).toEqual(['激活', '可激活']);
  tap(view.starAction.btn.node);
  await until(() => own().row);
  expect([view.starAction.btnLabel.string, view.dots[0]!.active]).toEqual(['升星', false]);
  // Item 2274 is not the artifact's own piece. Once 17 of them are in the bag, `starPrice` names
  // them as what the next star costs.
  player.gain([item(2274, 17)]);
  await until(() => starPrice(artifact(2)).id === 2274);
  // Waking it was a tap on the same button, and one that follows too soon would be ignored.
  await rest();
  tap(view.starAction.btn.node);
  await until(() => own().star === 2);
  tap(view.tabs[1]!.node);
  await pass(0.1);
  tap(view.levelAction.btn.node);
  await until(() => own().level === 1);
  expect(view.level.now.string).toBe('1');
  App.ViewManager.closeByUri(ViewId.ARTIFACT_UPGRADE_VIEW);
}, 30_000);

test('a collectible is made of its pieces; its levels wait for the first star, and then for the next', async () => {
  // The mock keeps the tips from being shown and records them, so that the reasons for a refusal
  // can be compared.
  const tip = vi.spyOn(App, 'showTip').mockReturnValue();
  const data = CFG_CollectionItemsEx.getOrThrow(1);
  const own = () => collectible(data);
  const view = await open(ViewId.COLLECTIONUP_VIEW, { page: GrowthPage.Level, data }, CollectionUpView);
  // One tap on the button for levels, with enough time after it for the next one to count.
  const step = async (): Promise<void> => {
    tap(view.levelAction.btn.node);
    await rest();
  };
  // Without a star there is no level to gain; the tap brings a tip that asks to activate the
  // collectible first.
  await step();
  expect(tip.mock.calls).toEqual([['激活藏品才可升级']]);
  player.gain([some(Prop.CollectionPiece1, 10), some(Prop.AbyssMoney, 100_000), item(THING.relicDust, 999)]);
  await until(() => view.dots[0]!.active);
  tap(view.tabs[0]!.node);
  await pass(0.1);
  tap(view.starAction.btn.node);
  const news = await opened(ViewId.COLLECTIONUPPREVIEW_VIEW, CollectionUpPreview);
  await pass(0.3);
  const [gain] = news.list.node.getComponentsInChildren(AttrHaveNextCell);
  // Before the first star the attribute was 0, and the preview has to promise more than that.
  expect([gain!.nowAttrValue.string, Number(gain!.nextAttrValue.string) > 0]).toEqual(['0', true]);
  App.ViewManager.closeByUri(ViewId.COLLECTIONUPPREVIEW_VIEW);
  // The red point moves from the tab of the stars to that of the levels, where there is now
  // something to do.
  expect(view.dots.map(({ active }) => active)).toEqual([false, true]);
  tap(view.tabs[1]!.node);
  await pass(0.1);
  // Each level is awaited before the next tap. The limit is read anew in every round and belongs
  // to the star reached so far.
  for (let level = 1; level <= own().levelLimit; level++) {
    await step();
    await until(() => own().level === level);
  }
  // One tap beyond the limit: no level comes, but a tip that asks for another star, and the red
  // point of the levels has gone out.
  await step();
  expect([tip.mock.lastCall, view.dots[1]!.active]).toEqual([['需提升藏品星级'], false]);
  App.ViewManager.closeByUri(ViewId.COLLECTIONUP_VIEW);
  tip.mockRestore();
}, 30_000);

test('an artifact goes into battle from its tip, and leaves it there', async () => {
  const page = await open(ViewId.ARTIFACT_PAGE, [2], ArtifactFightView);
  // Opens the tip of the first artifact in the list, taps the button for the given slot and waits
  // until the tip has closed itself.
  const choose = async (slot: number): Promise<void> => {
    tap(page.List.GetItemNode(0)!);
    const tip = await opened(ViewId.ARTIFACT_TIP_VIEW, ArtifactAttrView);
    await pass(0.4);
    tap(tip.btns[slot]!.node);
    await until(() => !tip.isValid);
  };
  // The first place is open and invites with a red point; the other two are locked and stay quiet.
  expect(page.places.map(({ redPoint, lock }) => [redPoint.active, lock.active])).toEqual([
    [true, false],
    [false, true],
    [false, true],
  ]);
  await choose(0);
  await until(() => inBattle()[0] === 2);
  expect(page.places.map(({ redPoint }) => redPoint.active)).toEqual([false, false, false]);
  // Five artifacts open the next slot.
  const tip = vi.spyOn(App, 'showTip').mockReturnValue();
  // The second slot is still locked. The tip closes here as well, but the line-up remains `[2, 0,
  // 0]` and the player reads what is missing.
  await choose(1);
  await pass(0.3);
  expect([inBattle(), tip.mock.calls]).toEqual([[2, 0, 0], [['激活5件神器解锁']]]);
  // Choosing the slot in which the artifact already stands takes it out again.
  await choose(0);
  await until(() => !inBattle()[0]);
  // The client has emptied the slot; this makes sure that the server has done so too.
  expect(propertyOf(player.actor, Prop.ArtifactGrid1)).toBe(0);
}, 30_000);

test('a link leads to the first tab where something waits', async () => {
  App.ViewManager.showByLink(ViewId.ARTIFACT_PAGE, []);
  const page = await opened(ViewId.ARTIFACT_PAGE, ArtifactPage);
  await pass(0.3);
  expect(page.pages.currentIndex).toBe(0);
});

test('whoever lacks an artifact reads how often its deeds count from the first level on', async () => {
  const place = { margin: 74, position: { x: 0, y: 0 }, isInBag: false };
  const tip = await open(ViewId.ARTIFACT_TIP_VIEW, { ...place, cfg: artifact(7), isShowMax: false }, ArtifactAttrView);
  // The first value is left out. The others show the progress as `0/21` and a plain `0`, although
  // the player has no row for this artifact.
  expect(tip.effectValues.map(({ string }) => string).slice(1)).toEqual(['0/21', '0']);
});

test('however fast the finger, a weapon takes its next step only after the answer', async () => {
  // Far more coins and material than three steps cost, so that only the pending answer can hold a
  // tap back.
  player.gain([coins(100_000), item(CFG_EquipStrongConsumeCfg.getStrongConsumeId(0, 0), 99)]);
  const panel = await open(ViewId.EQUIPMENT_STRENGTH_MAIN, [0, 0], WeaponStrengthPanel);
  await until(() => panel.details.active);
  await pass(0.3);
  const ask = vi.spyOn(Equip9, 'sendStrengthen');
  const { btn, thing } = panel.action;
  for (let level = 1; level < 4; level++) {
    // Three taps without a pause, of which one may become a request. After the second round the
    // count must be 2, not 6.
    for (let i = 0; i < 3; i++) tap(btn.node);
    await until(() => panel.level.level === level);
    expect(ask).toHaveBeenCalledTimes(level);
    await new Promise((resolve) => setTimeout(resolve, 200)); // sooner, a tap is part of the last one
  }
  await pass(2);
  // After two seconds the effects of the upgrade must have run out and left size and colour as
  // they were.
  expect([thing!.scale, panel.level.now.node.scale, panel.level.now.node.color]).toEqual([1, 1, 0xffffff]);
}, 20_000);
