/*
 * Draws item cells, amounts, prices and cost buttons in the running scene and checks their texts,
 * colours and selection. A fresh cell is built before each test, and items are made from config
 * rows with a chosen series or parsed from an id and a count. A tap on a cell changes the
 * selection kept in the shared `BagManager`, and the event about it ends in the `select` spy.
 * Pictures are read through a disk source that can hold some of them back, so that a late arrival
 * can be tried out.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { ActionRow, CostButton, Currency, Price } from '#kit';
import { gameProto } from '#proto';
import itemCell from '../assets/mainRes/ui/bag/bagItem';
import { App } from '../src/App';
import { dynEvent, GameEvent } from '../src/config/GameEvent';
import { CFG_PropId_Const as Prop } from '../src/config/newCfg/core/CFG_PropId_Const';
import { CFG_Item } from '../src/config/newCfg/items/CFG_Item';
import { ViewId } from '../src/config/ViewConst';
import { assets } from '../src/engine/assets/Assets';
import { DiskSource } from '../src/engine/host/DiskSource';
import type { Component, ComponentClass } from '../src/engine/node/Component';
import { instantiate, type Prefab, prefab } from '../src/engine/prefab/prefab';
import { Logger } from '../src/framework/log/Logger';
import { BagManager, DepotSide } from '../src/game/modules/bag/model/BagManager';
import { newItems } from '../src/game/modules/bag/model/newItems';
import { VoItemData } from '../src/game/modules/bag/model/VoItemData';
import { BagItemType, bagItem } from '../src/game/modules/commonComp/cells/bagItem';
import { GrowthAction } from '../src/game/modules/commonComp/growth/GrowthAction';
import {
  AssetComp,
  NEED_WHITE,
  PLAIN,
  PRICE_ALONE,
  PRICE_TIMES,
} from '../src/game/modules/commonComp/prices/AssetComp';
import { ConsumeBtn } from '../src/game/modules/commonComp/prices/ConsumeBtn';
import { PriceCell } from '../src/game/modules/commonComp/prices/PriceCell';
import { EquipmentData } from '../src/game/modules/equipment/model/EquipmentData';
import { boot, tap, until } from './boot';

const { BagType, ItemType } = gameProto.enum_def;
const { UserItem, Series } = gameProto.proto_common;

/** Pictures of equipment come when the test lets them. */
class SlowDisk extends DiskSource {
  /**
   * The order of the two fields matters: the executor of `gate` runs at once and puts the real
   * resolver here, and an initializer that came later would overwrite it.
   */
  release = (): void => {};
  private readonly gate = new Promise<void>((resolve) => {
    this.release = resolve;
  });

  override async picture(address: string, file: string) {
    if (file.includes('equipment')) await this.gate;
    return super.picture(address, file);
  }
}
const disk = new SlowDisk('assets');
const manager = BagManager.instance;
const select = vi.fn();

beforeAll(async () => {
  Logger.setTags(0);
  console.log = () => {};
  await boot(disk);
  App.EventManager.on(GameEvent.BAG_ITEM_SELECT, (...values) => select(...values.slice(1)));
});

function show<T extends Component>(piece: Prefab, type: ComponentClass<T>): T {
  return App.gameScene!.UILayer.addChild(instantiate(piece)).getComponentInChildren(type)!;
}
let cell: bagItem;
beforeEach(() => {
  App.gameScene!.UILayer.destroyChildren();
  cell = show(itemCell, bagItem);
  manager.clearSelect();
  // Comes last, so that calls caused by clearing the selection don't count for the test.
  select.mockClear();
});

const own = (kind: number, number: number, more: object = {}): VoItemData => {
  const item = kind === ItemType.itWeapon ? new EquipmentData() : new VoItemData();
  const { id } = CFG_Item.getList().find(({ type }) => type === kind)!;
  item.initData(new UserItem({ id, count: 1, series: new Series({ series: number }), ...more }), BagType.enBag_Weapon);
  return item;
};
const sword = (number: number) => own(ItemType.itWeapon, number, { strong: 3, quality: 12 });
const coins = (count: number) => VoItemData.parse(0, Prop.Coin, count);

test('a cell that shows another item before its picture came keeps the other one', async () => {
  const icon = cell.imag!;
  cell.initForBag(sword(1), true, BagItemType.normal);
  expect([cell.starLv!.string, cell.lvLab!.string, !!cell.num?.node.active]).toEqual(['3', '12', false]);
  cell.initForShow(coins(12_345), true);
  const shown = await until(() => icon.spriteFrame);
  disk.release();
  // Waits for the sword's own picture, so that the check below runs after the late one has arrived
  // and not before.
  await assets.load('frame', 'image/equipment/weapon_3100000');
  expect([icon.spriteFrame, icon.getUrl()]).toEqual([shown, 'image/item/coin']);
  expect([cell.starNode!.active, cell.refineNode!.active, cell.newRedPoint!.active]).toEqual([false, false, false]);
});

test('armour tells from which level on it can be worn, also if that is 0', () => {
  const helmet = own(ItemType.itHelmet, 1);
  const row = CFG_Item.getOrNull(helmet.itemConfigId) as { conds?: object };
  const { conds } = row;
  const shown = [[{ type: 1, value: 20 }], []].map((conditions) => {
    // Changes the config row in place. A hidden label would give false below, so '0' proves that
    // an empty list of conditions still shows a level.
    row.conds = conditions;
    cell.initForBag(helmet, true, BagItemType.normal);
    return cell.needLvNode!.active && cell.needLv!.string;
  });
  // Put back before the check, so that a failing one doesn't leave other tests with changed
  // config.
  row.conds = conds!;
  expect(shown).toEqual(['20', '0']);
});

test.each([
  [1, false, false, null],
  [9999, false, false, '9999'],
  [123_456_789, false, false, '123.45M'],
  [0, true, true, '0'],
])('a count of %i is written as %4$s', (count, showNum, force, text) => {
  cell.initForShow(coins(count), true, { showNum: showNum || !force, forceNum: force });
  expect(cell.num?.node.active ? cell.num.string : null).toBe(text);
});

test('a click looks at a new piece, and tells about it', () => {
  const item = sword(5);
  newItems.mark(item.series, BagType.enBag_Weapon);
  cell.initForBag(item, true, BagItemType.normal);
  const tips = vi.spyOn(App.ViewManager, 'show').mockImplementation(() => {});
  expect(cell.newRedPoint!.active).toBe(true);
  tap(cell.node);
  expect([cell.newRedPoint!.active, newItems.hasAny(BagType.enBag_Weapon)]).toEqual([false, false]);
  expect(tips).toHaveBeenCalledWith(ViewId.EQUIPMENT_TIP_VIEW, expect.anything(), expect.anything());

  const chosen = vi.fn();
  // With a callback set, the second tap hands the cell to it instead of opening a tip, so the
  // count of tips stays at 1.
  cell.setSelectCallBack(chosen);
  tap(cell.node);
  expect([chosen.mock.calls, tips.mock.calls.length]).toEqual([[[cell]], 1]);
  tips.mockRestore();
});

test('in the depot only one side has a selection', () => {
  const [mine, stored] = [sword(1), sword(2)];
  cell.initForBag(mine, true, BagItemType.depot);
  tap(cell.node);
  manager.depotType = DepotSide.Bag; // as the screen does
  expect([manager.getBagSelectList(), cell.maskSelected!.active]).toEqual([[mine.series], true]);

  const other = show(itemCell, bagItem);
  // Moved aside, so that the second cell doesn't lie exactly on the first when it is tapped.
  other.node.x = 200;
  other.initForDepot(stored, true, BagItemType.depot);
  expect(other.IsSelected()).toBe(false);
  tap(other.node);
  expect([manager.getBagSelectList(), manager.getDepotSelectList()]).toEqual([[], [stored.series]]);
  expect(select.mock.calls).toEqual([
    [true, true, false],
    [true, false, true],
  ]);
  // The manager outlives the test, so the side is reset.
  manager.depotType = DepotSide.None;
});

test('an amount follows what the player has', () => {
  const money = show(prefab(<Currency />), AssetComp);
  const text = () => money.labNum!.string;
  const hero = App.acModel!;
  // The hero has 20,000 of the currency and 5 of whatever else is asked for, such as the bound
  // kind that is added further down.
  const owned = vi.spyOn(hero, 'getPropValueAsNumber').mockImplementation((id) => (id === Prop.Doamin ? 20_000 : 5));
  const price = { id: 0, type: Prop.Doamin, count: 250 };
  money.setData(price, { showAll: false });
  expect([text(), money.isEnouth()]).toEqual(['20K/250', true]);
  owned.mockImplementation((id) => (id === Prop.Doamin ? 100 : 5));
  // An event for another handler is ignored: the text still says 20K although the mock already
  // answers 100.
  App.EventManager.emit(dynEvent(GameEvent.ACMODEL_PROP, Prop.Doamin), 'somebody else', '100', -1);
  expect(text()).toBe('20K/250');
  App.EventManager.emit(dynEvent(GameEvent.ACMODEL_PROP, Prop.Doamin), hero.handler, '100', -1);
  expect([text(), money.isEnouth()]).toEqual(['100/250', false]);

  // Without `showAll: false` the 5 bound ones count too, so 100 becomes 105. The format picks what
  // is written: 1 sets that amount against the limit, 5 the price against the limit, 6 the amount
  // against the price, and 9 puts an x before the price.
  for (const [format, limit, written] of [
    [1, 50, '105/50'],
    [2, 0, '250'],
    [3, 0, '105'],
    [5, 50, '250/50'],
    [6, 0, '105/250'],
    [7, 0, '105'],
    [9, 0, 'x250'],
  ] as const) {
    money.setData(price, { format, limit }); // with the bound ones
    expect([text(), money.isEnouth()]).toEqual([written, format === 6]);
  }
  money.setData({ ...price, count: 12_345 }, { format: 2, allDigits: true });
  expect(text()).toBe('12345');
  // Counted before the price is taken away, which must hide the amount and remove two listeners.
  const listeners = App.EventManager.count;
  money.setData(null);
  expect([money.node.active, App.EventManager.count]).toEqual([false, listeners - 2]);
  owned.mockRestore();
});

test('a price tells by its colour whether the player can pay it', () => {
  const price = show(prefab(<Price />), PriceCell);
  const owned = vi.spyOn(App.acModel!, 'getPropValueAsNumber').mockReturnValue(5);
  // The player has 5, so a price of 3 is green and one of 8 red. `NEED_WHITE` colours just the 5,
  // and `PRICE_ALONE` stays white although 8 is too much.
  for (const [count, options, written] of [
    [3, {}, '<color=#30e57c>5/3</color>'],
    [8, {}, '<color=#fb5762>5/8</color>'],
    [8, NEED_WHITE, '<color=#fb5762>5</color>/8'],
    [8, PRICE_TIMES, '<color=#fb5762>x8</color>'],
    [8, PRICE_ALONE, '<color=#ffffff>8</color>'],
    [3, PLAIN, '3'],
  ] as const) {
    price.setData({ id: 0, type: Prop.GuildPoints, count }, options);
    expect(price.countLab!.string).toBe(written);
  }
  owned.mockRestore();
});

test('a button with a price stays as it is for who can’t pay, and has no face without one', () => {
  const poor = { id: 0, type: Prop.Coin, count: 1e15 };
  // Both costs are set far too high, yet the face follows `isPriced`: gold with it, plain without.
  const faceOf = (row: Prefab): string => {
    const action = show(row, GrowthAction);
    action.setCosts([poor, poor]);
    return action.btnFace.picture;
  };
  expect([faceOf(prefab(<ActionRow label="升级" isPriced />)), faceOf(prefab(<ActionRow label="升级" />))]).toEqual([
    expect.stringMatching(/gold$/),
    expect.stringMatching(/plain$/),
  ]);
  const button = show(prefab(<CostButton />), ConsumeBtn);
  // The same button gets a price and then none, so its background has to be switched off again
  // after it was on.
  const seen = [coins(1), null].map((price) => {
    button.initByVo(price);
    return button.ground!.enabled;
  });
  expect(seen).toEqual([true, false]);
});
