/*
 * Builds one equipment cell from its prefab, gives it hand-made pieces, and reads off which marks,
 * texts and frames it shows and what a tap on it does. Each test starts with a fresh cell, but
 * within a test the same cell is filled again and again, so marks left over from the piece before
 * would show up.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { EquipmentCell } from '#kit';
import { gameProto } from '#proto';
import { App } from '../src/App';
import { CFG_Item } from '../src/config/newCfg/items/CFG_Item';
import { ViewId } from '../src/config/ViewConst';
import { instantiate, prefab } from '../src/engine/prefab/prefab';
import { EquipmentData } from '../src/game/modules/equipment/model/EquipmentData';
import { EquipmentManager } from '../src/game/modules/equipment/model/EquipmentManager';
import { EquipmentItem } from '../src/game/modules/equipment/view/EquipmentItem';
import { boot, tap } from './boot';

const { BagType, ItemType } = gameProto.enum_def;
const { UserItem, Series } = gameProto.proto_common;

const piece = (kind: number, more: object = {}): EquipmentData => {
  const record = new EquipmentData();
  // Takes the first configured item of the kind; a kind without one would throw here.
  const { id } = CFG_Item.getList().find(({ type }) => type === kind)!;
  record.initData(new UserItem({ id, count: 1, series: new Series({ series: kind }), ...more }), BagType.enBag_Defence);
  return record;
};

let cell: EquipmentItem;
beforeAll(() => boot());
beforeEach(() => {
  App.gameScene!.UILayer.destroyChildren();
  cell = App.gameScene!.UILayer.addChild(instantiate(prefab(<EquipmentCell />))).getComponent(EquipmentItem)!;
});

test('a cell shows all about a piece, and nothing of it once the slot is empty', () => {
  const marks = () =>
    [
      cell.starNode,
      cell.refineNode,
      cell.blessNode,
      cell.stageNode,
      cell.needLvNode,
      cell.iconSuit?.node,
      cell.blessType?.node,
    ].map((node) => node!.active);
  // This 7 belongs to the weapon's slot, not to the piece. The label shows it as `+7`, while the
  // piece's own `strong` of 3 becomes the stars.
  EquipmentManager.instance.updateEquipGridStrongData([{ pos: ItemType.itWeapon, strong: 7 }]);
  cell.UpdateItem(piece(ItemType.itWeapon, { strong: 3, quality: 5 }));
  expect([marks(), cell.labStrong!.string, cell.labStar!.string, cell.labLevel!.string]).toEqual([
    [true, true, false, false, false, false, false],
    '+7',
    '3',
    '5',
  ]);
  // The weapon's star and refine marks have to go out again, and its `+7` must not stay on a
  // relic.
  cell.UpdateItem(piece(ItemType.itRelic1, { strong: 11, quality: 5, refined_exp: 4 }));
  expect([marks(), cell.labStrong!.string]).toEqual([[false, false, true, false, true, false, true], '']);
  // For this kind the same `strong` field is shown as the stage.
  cell.UpdateItem(piece(ItemType.itElePhyGodSword, { strong: 2 }));
  expect([marks(), cell.stageLv!.string, cell.sprFrame!.getKey()]).toEqual([
    [false, false, false, true, false, false, false],
    '2阶',
    'box_yszl_pinzhikuang_004',
  ]);
  cell.UpdateItem(null);
  // The outline of the empty slot is set apart from the piece, so it comes after the clearing.
  cell.setShadowType(ItemType.itFoot, true);
  expect([marks().includes(true), cell.icon!.node.active, cell.sprFrame!.getKey(), cell.shadowType!.getKey()]).toEqual([
    false,
    false,
    'box_wpg_000',
    'icon_bb_006',
  ]);
});

test('a tap tells about the piece, unless the owner wants it', () => {
  const show = vi.spyOn(App.ViewManager, 'show').mockImplementation(() => {});
  for (const kind of [ItemType.itWeapon, ItemType.itFoot]) {
    cell.setData(piece(kind));
    tap(cell.node);
  }
  cell.setData(piece(ItemType.itFoot), false);
  tap(cell.node);
  // Three taps but two calls: `false` in `setData` kept the third from opening the tip. The margin
  // differs with the kind of piece.
  expect(show.mock.calls.map(([view, data]) => [view, (data as unknown as { margin: number }).margin])).toEqual([
    [ViewId.EQUIPMENT_TIP_VIEW, 144],
    [ViewId.EQUIPMENT_TIP_VIEW, 74],
  ]);
  const chosen: unknown[] = [];
  cell.setData(piece(ItemType.itFoot));
  // The second argument serves as the callback's `this`, so `push` puts the cell into `chosen`,
  // and the tip stays closed.
  cell.setSelectCallBack(chosen.push, chosen);
  tap(cell.node);
  expect([chosen, show.mock.calls.length]).toEqual([[cell], 2]);
});
