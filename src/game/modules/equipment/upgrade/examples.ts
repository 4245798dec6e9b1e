import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { type Examples, type ViewData, ViewId } from '../../../../config/ViewConst';
import { EquipmentManager } from '../model/EquipmentManager';
import { EquipStrengthType } from '../model/upgradeKinds';

const { BagType, ItemType } = gameProto.enum_def;
const { UserItem, Series, attr_info } = gameProto.proto_common;
const SWORD = 1017;
const manager = EquipmentManager.instance;

let last = 0;
const item = (id: number, more: object = {}) =>
  new UserItem({ series: new Series({ time: 1, series: ++last, server: 1 }), id, count: 1, ...more });
const idOf = (kind: number, place = 0): number => CFG_Item.getList().filter(({ type }) => type === kind)[place]!.id;
const rolled = (...types: readonly number[]) =>
  types.map((type, i) => new attr_info({ type, value: 60 + 40 * i, show_type: 1 }));

/** A hero of the middle of the game: all but one slot is filled, and his bags hold more of everything. */
function equip(): void {
  const armour = StdItemType.DEFEND_BAG_TYPES.slice(0, -1).map((kind) => item(idOf(kind), { quality: 3 + kind }));
  const relics = StdItemType.GOD_BAG_TYPES.slice(0, -1).map((kind, i) =>
    item(idOf(kind), { quality: 6 + i, strong: 11 + i, refined_exp: 2 * i }),
  );
  const sword = item(SWORD, { strong: 3, quality: 5, refined_exp: 2000, attr: rolled(10, 46) });
  const cards = [1, 2, 3].map((i) => item(1400 + 10 * i + i, { bullets: 15 + i, strong: i }));
  manager.init({ items: [sword, ...armour, ...relics, ...cards] });
  const slots = [0, ...StdItemType.DEFEND_BAG_TYPES, ...StdItemType.SOUL_CARD_BAG_TYPES];
  manager.updateEquipGridStrongData(slots.map((pos) => ({ pos, strong: 40 + (pos % 3) })));
  const { bagInfo } = App.UserController;
  const fill = (type: number, list: readonly gameProto.proto_common.UserItem[]) =>
    bagInfo.init({ type, list: [...list] });
  fill(
    BagType.enBag_Weapon,
    [SWORD, SWORD, SWORD, 1010, 1031, 1052, 1073, 1010].map((id) => item(id)),
  );
  fill(BagType.enBag_Relic, [
    ...[1, 2, 3, 4].map((i) => item(idOf(ItemType.itRelic1 + i), { quality: 3 + i, refined_exp: i })),
  ]);
  fill(BagType.enBag_SoulCard, [
    item(694),
    ...[0, 1, 2, 3, 4, 5, 12, 13, 24, 35].map((i) => item(1400 + i, { strong: i % 3 })),
  ]);
  fill(BagType.enBag_Other, [
    item(2001, { count: 36 }),
    item(2002, { count: 12 }),
    item(2003, { count: 60 }),
    item(2014, { count: 6 }),
    item(2016, { count: 4 }),
    item(2017, { count: 40 }),
    item(2071, { count: 23 }),
  ]);
}

const equipped =
  (...data: ViewData[typeof ViewId.EQUIPMENT_STRENGTH_MAIN] & object) =>
  () => {
    equip();
    return data;
  };

const { DEFEND, RILIC, COMBINE } = EquipStrengthType;

export const examples: Examples = {
  [ViewId.EQUIPMENT_STRENGTH_MAIN]: equipped(),
  [`${ViewId.EQUIPMENT_STRENGTH_MAIN}#armour` as const]: equipped(DEFEND),
  [`${ViewId.EQUIPMENT_STRENGTH_MAIN}#refine` as const]: equipped(0, 1),
  [`${ViewId.EQUIPMENT_STRENGTH_MAIN}#stars` as const]: equipped(0, 2),
  [`${ViewId.EQUIPMENT_STRENGTH_MAIN}#relics` as const]: equipped(RILIC),
  [`${ViewId.EQUIPMENT_STRENGTH_MAIN}#exchange` as const]: equipped(RILIC, 1),
  [`${ViewId.EQUIPMENT_STRENGTH_MAIN}#merging` as const]: equipped(COMBINE),
};
