/*
 * Supplies the element gear views with made-up data so that they can be opened with something to
 * show. Each entry of examples is a function that returns the opening data of a view; those built
 * with equipped first run equip, which fills the worn gear, the slot levels, the bags and the
 * player's properties. All of this goes into the shared manager and App, so it stays there after
 * the call.
 */
import { gameProto } from '#proto';
import { App } from '../../../App';
import { CFG_ElementEquipBase } from '../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_Item } from '../../../config/newCfg/items/CFG_Item';
import { ConditionStd } from '../../../config/struct/ConditionStd';
import { type Examples, ViewId } from '../../../config/ViewConst';
import { EquipmentManager } from '../equipment/model/EquipmentManager';

const { BagType, ActorCondition } = gameProto.enum_def;
const { UserItem, Series } = gameProto.proto_common;
const ICE = 2;
const manager = EquipmentManager.instance;

/**
 * Counts on through all calls, so that no two items made here share a series.
 */
let last = 0;
/**
 * Takes the first item in the config whose type is the slot, and fails if there is none. Fields in
 * more win over those above them.
 */
const piece = (slot: number, strong: number, more: object = {}) =>
  new UserItem({
    series: new Series({ time: 2, series: ++last, server: 1 }),
    id: CFG_Item.getList().find(({ type }) => type === slot)!.id,
    count: 1,
    strong,
    ...more,
  });

/** A hero who has worn gear of ice for some weeks, and has a little of the rest. */
function equip(suit = 0): void {
  ConditionStd.answer({ met: { [ActorCondition.emAC_FinishedQuest]: () => true } });
  const slots = manager.getElementPosByType(ICE);
  // One number for each slot of ice, in slot order. A 0 leaves the slot empty, as with the
  // eleventh and the fourteenth.
  const worn = [3, 3, 2, 2, 3, 2, 2, 1, 2, 1, 0, 2, 1, 0];
  manager.init({
    items: [
      ...slots.flatMap((slot, i) => (worn[i] ? [piece(slot, worn[i]!)] : [])),
      ...manager
        .getElementPosByType(1)
        .slice(0, 9)
        .map((slot) => piece(slot, 1)),
    ],
  });
  // Every third slot, beginning with the first, gets 6 and the others 5.
  manager.updateEquipGridStrongData(slots.map((pos, i) => ({ pos, strong: i % 3 ? 5 : 6 })));
  const { bagInfo } = App.UserController;
  const stages = [1, 1, 1, 2, 2, 2, 2, 3, 1, 1, 4, 1, 2, 2, 1, 1, 3, 1, 1, 2];
  for (const [element, type] of [
    [1, BagType.enBag_PhysicalElementEquip],
    [ICE, BagType.enBag_IceElementEquip],
  ] as const) {
    const places = manager.getElementPosByType(element);
    // The first ten pieces crowd into three slots, so that there are several for one slot: i = 4
    // gives 20 % 3 = 2. The later ones spread over fourteen: i = 11 gives 55 % 14 = 13. The
    // element must therefore have at least 14 slots.
    bagInfo.init({ type, list: stages.map((stage, i) => piece(places[(i * 5) % (i < 10 ? 3 : 14)]!, stage)) });
  }
  const dust = CFG_ElementEquipBase.getOrign()!.break_items;
  // The counts alternate between 286 and 1286.
  bagInfo.init({
    type: BagType.enBag_Other,
    list: dust.map(
      (id, i) =>
        new UserItem({ series: new Series({ time: 2, series: ++last, server: 1 }), id, count: 286 + 1000 * (i % 2) }),
    ),
  });
  for (const [property, value] of [
    [Prop.CREATURE_LEVEL, 72],
    [Prop.ElementEquipUseSuitId, suit],
    [Prop.ElementTemperLv1, 4],
    [Prop.ElementTemperLv2, 12],
    [Prop.ElementTemperLv4, 100],
  ] as const)
    App.acModel?.setPropValue(property, value);
}

/**
 * The inner function puts the filling off until the example is opened; importing this module
 * changes nothing. Without a suit, equip falls back to 0 and so clears the one set by an earlier
 * example.
 */
const equipped =
  <Data>(data: Data, suit?: number) =>
  () => {
    equip(suit);
    return data;
  };

export const examples: Examples = {
  [ViewId.ELEMENT_EQUIP_MAIN_VIEW]: equipped(undefined),
  [ViewId.ELEMENT_EQUIP_SUIT_VIEW]: equipped(undefined, ICE),
  // Runs no equip and so adds no data of its own.
  [`${ViewId.ELEMENT_EQUIP_SUIT_VIEW}#locked` as const]: () => undefined,
  [ViewId.ELEMENT_EQUIP_REFINE_VIEW]: equipped(undefined),
  [ViewId.ELEMENT_EQUIP_RECYCEL_VIEW]: equipped(undefined),
  [ViewId.ELEMENT_EQUIP_RECYCEL_SET_VIEW]: equipped(undefined),
  [ViewId.ELEMENT_COMBINE_VIEW]: equipped({ elementType: ICE }),
  [`${ViewId.ELEMENT_COMBINE_VIEW}#empty` as const]: equipped({ elementType: 3 }),
};
