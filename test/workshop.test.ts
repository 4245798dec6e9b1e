/*
 * Plays the workshop, wardrobe and item windows of one booted client the way a player would, and
 * checks what they show and what they would send. Tests open a window on example data, press
 * buttons through click or emit game events, and wait with until and pass for the client to catch
 * up. Requests and tips are caught by spies, so an outcome is read from recorded calls or from the
 * page's own state. The App, its views and the tips array are shared by all tests, so boot must
 * come first and open closes an earlier workshop before showing it again.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { App } from '../src/App';
import { GameEvent } from '../src/config/GameEvent';
import { CFG_PropId_Const } from '../src/config/newCfg/core/CFG_PropId_Const';
import { CFGFunction } from '../src/config/newCfg/core/CFGFunction';
import { CFG_Item } from '../src/config/newCfg/items/CFG_Item';
import { StdItemType } from '../src/config/newCfg/items/StdItemType';
import { ViewId } from '../src/config/ViewConst';
import type { Component, ComponentClass } from '../src/engine/node/Component';
import type { UIButton } from '../src/game/component/buttons/UIButton';
import { ViewStack } from '../src/game/component/lists/ViewStack';
import { bagItem } from '../src/game/modules/commonComp/cells/bagItem';
import { examples as wardrobe } from '../src/game/modules/dressUp/examples';
import { DressUpKind, dressEntries } from '../src/game/modules/dressUp/model/looks';
import { DressUpPage } from '../src/game/modules/dressUp/view/DressUpPage';
import { EquipmentManager } from '../src/game/modules/equipment/model/EquipmentManager';
import { EquipStrengthType, StrengthViewType } from '../src/game/modules/equipment/model/upgradeKinds';
import { FuwenMainView } from '../src/game/modules/equipment/rune/FuwenMainView';
import { SoulCardBagPage } from '../src/game/modules/equipment/soulCard/SoulCardBagPage';
import { CombineView } from '../src/game/modules/equipment/upgrade/CombineView';
import { examples } from '../src/game/modules/equipment/upgrade/examples';
import { RelicStraightUpView } from '../src/game/modules/equipment/upgrade/RelicStraightUpView';
import { progressOf } from '../src/game/modules/equipment/upgrade/refining';
import { WeaponRefinePanel } from '../src/game/modules/equipment/upgrade/WeaponRefinePanel';
import { WeaponStrengthPanel } from '../src/game/modules/equipment/upgrade/WeaponStrengthPanel';
import { Equip9 } from '../src/game/net/protocol/Equip9';
import { GlobalFunc } from '../src/manager/GlobalFunc';
import { boot, finishStory, open as openView, pass, until } from './boot';

type Bare = typeof ViewId.SOUL_CARD_MAIN_VIEW | typeof ViewId.FUWEN_MAIN_VIEW;
const WORKSHOP = ViewId.EQUIPMENT_STRENGTH_MAIN;
const manager = EquipmentManager.instance;
const tips: string[] = [];
/**
 * Calls the button's sendClick directly, with an empty object for the touch, so no pointer
 * position matters; the cast gets past the declared type.
 */
const click = (button: UIButton): void => (button as unknown as { sendClick(touch: object): void }).sendClick({});

beforeAll(async () => {
  await boot();
  finishStory();
  // Nothing is displayed: each text lands in tips, where a test can compare it.
  vi.spyOn(App, 'showTip').mockImplementation((text) => void tips.push(text));
}, 60_000);
// Emptied in place, because the spy above keeps pushing into this same array.
beforeEach(() => void (tips.length = 0));

/** On a hero of the middle of the game. */
async function open<Page extends Component>(below: number, page: ComponentClass<Page>, tab = 0): Promise<Page> {
  App.ViewManager.closeByUri(WORKSHOP);
  examples[WORKSHOP]?.();
  // The tab comes first and the page below it second: open(1, WeaponRefinePanel) shows [0, 1].
  App.ViewManager.show(WORKSHOP, [tab, below]);
  // The window may be there before its page is, so both are asked for again until the page is
  // found.
  const found = await until(() => App.ViewManager.hasView(WORKSHOP)?.node.getComponentInChildren(page));
  await pass(0.3);
  return found;
}

test('a weapon eats what was chosen when the button was pressed, and never nothing', async () => {
  const refine = vi.spyOn(Equip9, 'sendUpgradeRefine').mockImplementation(() => {});
  const page = await open(1, WeaponRefinePanel);
  const [data] = manager.wornIn(StdItemType.WEAPON_BAG_TYPES);
  App.EventManager.emit(GameEvent.SELECT_EQUIPMENT_FINISH, { data: data!, viewType: StrengthViewType.REFINE });
  click(page.action.btn);
  // With a weapon selected but no food chosen, the press gives one tip and no request.
  expect([tips, refine.mock.calls]).toEqual([['请选择需要吞噬的武器'], []]);

  const food = page.materials.items.slice(0, 2);
  page.materials.choose(food);
  await pass(0.3);
  // Only watched, not replaced: the real burst still runs and leads on to the request.
  const burst = vi.spyOn(page.materials, 'burst');
  // A press is repeated until it sets off the burst; a count of 0 keeps the loop going and 1 ends
  // it.
  await until(() => {
    click(page.action.btn);
    return burst.mock.calls.length;
  });
  page.node.active = false; // the player looks at another page meanwhile
  // The request has to go out even though the page is inactive by now.
  await until(() => refine.mock.calls.length);
  page.node.active = true;
  App.EventManager.emit(GameEvent.SELECT_EQUIPMENT_FINISH, { data: data!, viewType: StrengthViewType.REFINE });
  page.materials.choose(food);
  // Each shot of a gun is news of a weapon: what is chosen stays so while it is there, and for this weapon.
  const { bagInfo } = App.UserController;
  const [eaten, left] = food;
  // One of the two chosen weapons leaves the bag, so the update below must drop that one and keep
  // the other.
  bagInfo.removeThing(eaten!.bagType, eaten!.series);
  App.EventManager.emit(GameEvent.EQUIPMENT_UPDATE, false);
  expect(page.materials.chosen).toEqual([left]);
  // Selecting a weapon to refine starts a new choice, even when it is the same weapon as before.
  App.EventManager.emit(GameEvent.SELECT_EQUIPMENT_FINISH, { data: data!, viewType: StrengthViewType.REFINE });
  expect(page.materials.chosen).toEqual([]);

  // Whoever has closed the workshop keeps his weapons.
  page.materials.choose([left!]);
  await until(() => {
    click(page.action.btn);
    // The first burst is already counted, so only a second one ends this wait.
    return burst.mock.calls.length > 1;
  });
  App.ViewManager.closeByUri(WORKSHOP);
  // Leaves real time for a late request to show itself before the calls are compared.
  await new Promise((resolve) => setTimeout(resolve, 300));
  // Still just the first request, with the series of both weapons chosen at that press; the second
  // burst added none.
  expect(refine.mock.calls).toEqual([['0', food.map(({ series }) => series)]]);
});

test('weapons that have burst for nothing can be taken back', async () => {
  // Forgets calls recorded earlier on this method, so the wait below can only end on a request
  // from this test.
  const refine = vi.spyOn(Equip9, 'sendUpgradeRefine').mockClear();
  const page = await open(1, WeaponRefinePanel);
  const [data] = manager.wornIn(StdItemType.WEAPON_BAG_TYPES);
  App.EventManager.emit(GameEvent.SELECT_EQUIPMENT_FINISH, { data: data!, viewType: StrengthViewType.REFINE });
  page.materials.choose(page.materials.items.slice(0, 1));
  await pass(0.3);
  await until(() => {
    click(page.action.btn);
    return refine.mock.calls.length;
  });
  await pass(0.1);
  // The chosen weapon was the first item, so pressing the first cell must take it out of the
  // choice.
  click(page.materials.list.GetItemNode(0)!.getComponent(bagItem)!.btn!);
  expect(page.materials.chosen).toEqual([]);
});

test('a card that lifts no blessing leaves its window empty', async () => {
  examples[WORKSHOP]?.();
  const seen: unknown[] = [];
  for (const id of [2019, 2001]) {
    const data = GlobalFunc.parseItem(id, CFG_PropId_Const.Item, 1)!;
    const view = await openView(ViewId.RELIC_STRAIGHT_UP_VIEW, { data }, RelicStraightUpView);
    // beforeEach runs once per test, not per round; without this the tip from 2019 would be
    // counted for 2001 too.
    tips.length = 0;
    click(view.btn);
    seen.push([view.list.GetTotalItemCount() > 0, view.price.node.active, tips.length]);
  }
  expect(seen).toEqual([
    [true, true, 1],
    [false, false, 0],
  ]);
});

test('what makes room for a card or a rune can be chosen whatever changes meanwhile', async () => {
  const events = App.EventManager;
  // Counts the cells whose own node is active, which is how a page shows or hides its places.
  const shown = (cells: readonly Component[]): number => cells.filter(({ node }) => node.active).length;
  const pageOf = async <Page extends Component>(id: Bare, type: ComponentClass<Page>): Promise<Page> => {
    examples[id]?.();
    App.ViewManager.show(id, undefined);
    const page = await until(() => App.ViewManager.hasView(id)?.node.getComponentInChildren(type));
    await pass(0.3);
    return page;
  };
  const { places } = await pageOf(ViewId.SOUL_CARD_MAIN_VIEW, SoulCardBagPage);
  events.emit(GameEvent.EQUIPMENT_SOUL_CARD_INLAY_STATUS, '1|1|1');
  // A plain update in the middle of inlaying must not bring the hidden places back: 3 stay until
  // the exit event restores 6.
  events.emit(GameEvent.EQUIPMENT_UPDATE);
  expect(shown(places)).toBe(3);
  events.emit(GameEvent.EQUIPMENT_SOUL_CARD_EXIT_INLAY_STATUS);
  expect(shown(places)).toBe(6);

  const { holes, relics } = await pageOf(ViewId.FUWEN_MAIN_VIEW, FuwenMainView);
  click(relics[0]!.btn);
  events.emit(GameEvent.EQUIPMENT_FUWEN_INLAY_STATUS, 2401, 9);
  events.emit(GameEvent.EQUIPMENT_FUWEN_LIST_UPDATE);
  // Neither the list update nor a press on another relic may end the choice, so one hole stays
  // shown until the exit event brings back 5.
  click(relics[1]!.btn);
  expect(shown(holes)).toBe(1);
  events.emit(GameEvent.EQUIPMENT_FUWEN_EXIT_INLAY_STATUS);
  expect(shown(holes)).toBe(5);
});

test('a weapon whose stars allow no refinement yet has a bar all the same', () => {
  const [weapon] = manager.wornIn(StdItemType.WEAPON_BAG_TYPES);
  // Inherits everything from the worn weapon and overrides three values, so the case needs no item
  // of its own.
  const plain = Object.assign(Object.create(weapon!), { star: -1, refineLv: 0, refinedExp: 0 });
  // Even with 50 passed in, nothing is gained, and each figure is a plain 0 that a bar can be
  // drawn from.
  expect(progressOf(plain, 50)).toEqual({ level: 0, most: 0, gain: 0, have: 0, need: 0, missing: 0 });
});

test('how much is merged only sinks while the player decides', async () => {
  const page = await open(0, CombineView, EquipStrengthType.COMBINE);
  const { stepper } = page;
  const most = stepper.maxValue;
  const owned = vi.spyOn(App.UserController.bagInfo, 'getThingNumByItemId');
  stepper.setValue(3);
  const seen: unknown[] = [];
  // Plenty leaves the chosen 3 alone, none pulls it down to 0, and plenty again lifts it from 0 to
  // the maximum.
  for (const count of [100_000, 0, 100_000]) {
    owned.mockReturnValue(count);
    App.EventManager.emit(GameEvent.ITEM_CHANGE);
    await pass(0.1);
    seen.push(stepper.currentValue);
  }
  // Gives the bag its real counts back for the tests that follow.
  owned.mockRestore();
  // A maximum above 3 proves that 3 was a real choice and not simply the limit.
  expect([most > 3, ...seen]).toEqual([true, 3, 0, stepper.maxValue]);
});

test('the weapon whose looks are tried on stays chosen where it moves to', async () => {
  const data = wardrobe[`${ViewId.DRESSUP_PAGE}#weapons`]!();
  const { dressUpCom } = await openView(ViewId.DRESSUP_PAGE, data!, DressUpPage);
  const { List: list } = dressUpCom;
  const chosen = (): number | undefined => list.GetSingleSelectedData?.id;
  const before = [list.GetSingleSelectedIndex(), chosen()];
  const other = dressEntries(DressUpKind.Weapon)[1]!;
  App.acModel!.setPropValue(CFG_PropId_Const.CREATURE_WeaponId, other.id);
  App.EventManager.emit(GameEvent.DRESSUP_DATA_CHANGE);
  await pass(0.5);
  // The chosen weapon moves from index 0 to 1 when another is worn, and the selection follows its
  // id, 1013, instead of staying at the index.
  expect([before, list.GetSingleSelectedIndex(), chosen()]).toEqual([[0, 1013], 1, 1013]);
});

test('whoever lacks something hears what, and nothing else happens', async () => {
  const strengthen = vi.spyOn(Equip9, 'sendStrengthen').mockImplementation(() => {});
  const page = await open(0, WeaponStrengthPanel);
  // Set after the page has opened, so the lack is met when the button is pressed.
  vi.spyOn(App.UserController.bagInfo, 'getThingNumByItemId').mockReturnValue(0);
  click(page.action.btn);
  await pass(0.3);
  expect([tips, strengthen.mock.calls, App.ViewManager.isOpening]).toEqual([['精炼强化石不足'], [], false]);
  expect(App.ViewManager.isOpened(ViewId.MATERIALGET_WIN)).toBe(false);
});

test('whatever an item is used for opens on a page of its window', async () => {
  // Keyed by where an item leads, so items sharing a destination leave one entry, with the id of
  // the last; rows without one are dropped.
  const leads = new Map(CFG_Item.getList().flatMap((row) => (row.getWay() ? [[row.getWay()!, row.id] as const] : [])));
  const blank: string[] = [];
  for (const [to, id] of leads) {
    if (!CFGFunction.canOpen(to, false)) continue;
    // With everything else closed, the first view found below is the one this item opened.
    App.ViewManager.closeAll();
    CFGFunction.openView(to, [id]);
    const view = await until(() => [...App.ViewManager.views.values()].find(({ url }) => App.ViewManager.hasView(url)));
    await pass(0.1);
    const pages = view.node.getComponentInChildren(ViewStack);
    // A window without a ViewStack has no pages to miss; a negative index means that no page is
    // selected.
    if (pages && pages.currentIndex < 0) blank.push(view.url);
  }
  // Between two feasts that window is empty.
  expect([leads.size > 9, blank]).toEqual([true, [ViewId.CYCLE_ACT_VIEW]]);
}, 60_000);
