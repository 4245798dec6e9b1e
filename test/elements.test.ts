/*
 * Plays the element equipment against a demo server in the same process: the tests tap in the real
 * views, wait until the client's model has changed, and in places look at the server's own record
 * of the player too. They run on one hero and build on each other. The three ice pieces put on in
 * the first test are what the suit and the recycling rely on later, so the order of the tests
 * matters. Tips are caught in a list that is emptied before each test.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { bagOf } from '../demo/server/hero/bags';
import { propertyOf } from '../demo/server/hero/body';
import type { Player } from '../demo/server/hero/Player';
import { wornOf } from '../demo/server/hero/worn';
import { type RunningServer, startServer } from '../demo/server/startServer';
import { gearId } from '../demo/tables/items/armour';
import { THING } from '../demo/tables/items/things';
import { item } from '../demo/tables/words';
import { App } from '../src/App';
import { CFG_PropId_Const as Prop } from '../src/config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../src/config/ViewConst';
import { Label } from '../src/engine/components/Label';
import type { Node } from '../src/engine/node/Node';
import { BagManager } from '../src/game/modules/bag/model/BagManager';
import { ElementCombineView } from '../src/game/modules/elementEquip/view/ElementCombineView';
import { ElementEquipRefineView } from '../src/game/modules/elementEquip/view/ElementEquipRefineView';
import { ElementEquipSuitView } from '../src/game/modules/elementEquip/view/ElementEquipSuitView';
import { ElementEquipView } from '../src/game/modules/elementEquip/view/ElementEquipView';
import { ElementRecycleView } from '../src/game/modules/elementEquip/view/ElementRecycleView';
import { EquipmentManager } from '../src/game/modules/equipment/model/EquipmentManager';
import { open, tap, until } from './boot';
import { play, startClient } from './play';

/**
 * Elements count from 1, whereas tabs, cards and `gearId` count from 0, hence the `ICE - 1` below.
 */
const [PHYSICAL, ICE] = [1, 2];
const [SWORD, CUIRASS, EMBLEM, HELMET, SHOES] = [0, 1, 2, 6, 10];
const ICE_BAG = 11;
const LEVEL = 70;
const manager = EquipmentManager.instance;
const tips: string[] = [];
let server: RunningServer;
let player: Player;

const inBag = (bag = ICE_BAG) => App.UserController.bagInfo.getAllEquips(bag);
const wornStages = (element = ICE) => manager.getElementWearedList(element).map(({ stageLv }) => stageLv);
/** Both sides have settled. */
const settle = (done: () => unknown): Promise<unknown> => until(done);
/** The second of two quick taps doesn't count. */
const tapUntil = (node: Node, done: () => unknown): Promise<unknown> =>
  until(() => {
    // Taps before each look, so a tap that came too soon is made up for at the next. The action
    // may be asked for more than once, so `done` should hold as soon as it has worked.
    tap(node);
    return done();
  });

async function give(...pieces: readonly (readonly [kind: number, stage: number])[]): Promise<void> {
  const before = inBag().length;
  // The server keeps the stage of such a piece in `strong`; the client reads it as `stageLv`.
  player.gain(pieces.map(([kind, strong]) => ({ ...item(gearId(ICE - 1, kind)), strong })));
  // Waits for the exact number, so nothing else may enter or leave the bag meanwhile.
  await settle(() => inBag().length === before + pieces.length);
}

beforeAll(async () => {
  server = await startServer();
  startClient();
  await play(server, 'element');
  player = [...server.home.clients][0]!.player!;
  player.hero.change({ [Prop.CREATURE_LEVEL]: LEVEL });
  await settle(() => App.acModel?.lv === LEVEL);
  vi.spyOn(App, 'showTip').mockImplementation((text) => void tips.push(text));
}, 60_000);
beforeEach(() => void tips.splice(0));
afterAll(() => server.stop());

test('one tap wears the best of everything, and combining makes worn pieces better where they are', async () => {
  // Of these seven, three go on (sword 2, cuirass 1, helmet 1) and four stay: the swords of stages
  // 1 and 4 and two cuirasses.
  await give([SWORD, 1], [SWORD, 2], [SWORD, 4], [CUIRASS, 1], [CUIRASS, 1], [CUIRASS, 1], [HELMET, 1]);
  const view = await open(ViewId.ELEMENT_EQUIP_MAIN_VIEW, undefined, ElementEquipView);
  view.tabs.setSelectedIndex(ICE - 1);
  tap(view.wear.btn.node);
  // The fourth stage needs a higher level.
  await settle(() => wornStages().join() === '2,1,1');
  await tapUntil(view.wear.btn.node, () => tips.length);
  expect(tips).toEqual(['暂无满足穿戴条件的装备']);

  const combining = await open(ViewId.ELEMENT_COMBINE_VIEW, { elementType: ICE }, ElementCombineView);
  expect(combining.descLab.string).toContain('(1/50)');
  tap(combining.btnOk.node);
  // The worn cuirass and the two in the bag, all of stage 1, become one of stage 2 in its place.
  // That leaves the two swords in the bag.
  await settle(() => wornStages().join() === '2,2,1');
  expect(inBag().map(({ stageLv }) => stageLv)).toEqual([1, 4]);
  expect(wornOf(player.actor).pieces.get(manager.getElementPosByType(ICE)[CUIRASS]!)!.strong).toBe(2);
  const empty = await open(ViewId.ELEMENT_COMBINE_VIEW, { elementType: ICE }, ElementCombineView);
  expect([empty.empty.active, empty.btnOk.node.active]).toEqual([true, false]);
  tap(empty.btnGo.node);
});

test('dust strengthens the places and tempers the powers, until none is left', async () => {
  const view = await open(ViewId.ELEMENT_EQUIP_MAIN_VIEW, undefined, ElementEquipView);
  view.tabs.setSelectedIndex(ICE - 1);
  tap(view.btnStrong.node);
  expect(tips).toEqual(['霜之尘不足']);
  // Enough for one round of strengthening and one tempering; the tap after that reports the
  // shortage.
  player.gain([item(THING.elementIce, 14 * 4 + 2)]);
  await settle(() => view.strongRed.active);
  const isStronger = () => manager.getElementPosByType(ICE).every((slot) => manager.getEquipGridStrong(slot) === 1);
  await tapUntil(view.btnStrong.node, isStronger);

  const tempering = await open(ViewId.ELEMENT_EQUIP_REFINE_VIEW, undefined, ElementEquipRefineView);
  // It opens with the power for which there is something to do.
  expect(tempering.nameLab.getComponent(Label)!.string).toBe('冰霜之力');
  tap(tempering.action.btn.node);
  await settle(() => App.acModel!.getElementTemperLv(ICE) === 1);
  expect([tempering.items[1]!.levelLab.string, tempering.level.next.string]).toEqual(['Lv.1', '2级']);
  // Repeated taps on the other button may have left tips, and the wait below ends at the first one
  // it finds.
  tips.splice(0);
  await tapUntil(tempering.action.btn.node, () => tips.length > 0);
  expect(tips).toEqual(['霜之尘不足']);
});

test('a suit works from three pieces on, and only one at a time', async () => {
  const view = await open(ViewId.ELEMENT_EQUIP_SUIT_VIEW, undefined, ElementEquipSuitView);
  const [physical, ice] = view.cards;
  // Ice has the three pieces worn since the first test; nothing physical was given.
  expect([physical!.btnActive.node.active, ice!.btnActive.node.active, ice!.red.active]).toEqual([false, true, true]);
  tap(ice!.btnActive.node);
  await settle(() => ice!.activeNode.active);
  expect([ice!.btnActive.node.active, ice!.red.active, ice!.selected.active]).toEqual([false, false, true]);
  // Asks the server, where the property holds the number of the element whose suit is in use.
  expect(propertyOf(player.actor, Prop.ElementEquipUseSuitId)).toBe(ICE);
  expect(manager.checkElementEquipSuitRed(PHYSICAL)).toBe(false);
});

test('recycling takes what is selected at once, and shows what comes back', async () => {
  await give([HELMET, 1], [SHOES, 1], [EMBLEM, 1]);
  const view = await open(ViewId.ELEMENT_EQUIP_RECYCEL_VIEW, undefined, ElementRecycleView);
  tap(view.btn.node);
  expect(tips).toEqual(['请选择回收道具']);
  tap(view.tabs[ICE - 1]!.node);
  // A second helmet is no better than the worn one. For shoes there is nothing yet, and emblems can be combined.
  const chosen = () =>
    BagManager.instance.getBagSelectList().map((key) => App.UserController.bagInfo.getThingItem(key)!);
  expect(chosen().map(({ itemConfigId }) => itemConfigId)).toEqual([gearId(ICE - 1, HELMET)]);
  await settle(() => view.rewards.GetVisibleItems().size === 1);
  // Five pieces are in the bag here: the two swords left from the first test and the three new
  // ones. The helmet goes first, then the sword of stage 4, and three remain.
  const before = inBag().length;
  tap(view.btn.node);
  await settle(() => inBag().length === before - 1);

  const high = inBag().find(({ stageLv }) => stageLv === 4)!;
  // The tab didn't choose this one; selected by its series, it can be recycled all the same.
  BagManager.instance.setBagSelect(high.series, true);
  tap(view.btn.node);
  await settle(() => !inBag().includes(high));
  expect(bagOf(player.actor, ICE_BAG)).toHaveLength(before - 2);
});
