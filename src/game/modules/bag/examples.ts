/*
 * Sample data for opening the views of the bag, keyed by view id, with a suffix after # for
 * variants. Each entry is a function that returns the view's data. Those made by packed first fill
 * the bags with generated items, while the last two need no bags and build their data directly.
 */
import { gameProto } from '#proto';
import { App } from '../../../App';
import { CFG_BuffType } from '../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_Item } from '../../../config/newCfg/items/CFG_Item';
import { StdItemType } from '../../../config/newCfg/items/StdItemType';
import { type Examples, ViewId } from '../../../config/ViewConst';
import { GlobalFunc } from '../../../manager/GlobalFunc';
import { MIDDLE } from '../../component/examples';

const { BagType } = gameProto.enum_def;
const { UserItem, Series } = gameProto.proto_common;
const RED_PACKET = 2602;
const BAGS = [
  BagType.enBag_Weapon,
  BagType.enBag_Defence,
  BagType.enBag_Relic,
  BagType.enBag_Other,
  BagType.enBag_SoulCard,
  BagType.enBag_Depot,
];
const SOME = 24;

/** Some of everything in each bag, in grades from plain to splendid. There may be more weapons than that. */
function pack(weapons = SOME): void {
  for (const type of BAGS) {
    // The depot borrows the rows of the common bag.
    const bag = type === BagType.enBag_Depot ? BagType.enBag_Other : type;
    const rows = CFG_Item.getList().filter((row) => StdItemType.getBagType(row.type) === bag);
    const count = type === BagType.enBag_Weapon ? weapons : SOME;
    const list = Array.from({ length: count }, (_, i) => {
      // Starts over when the rows run out: with 10 rows, item 23 takes row 3. Each bag needs at
      // least one row.
      const { id, dup = 1 } = rows[i % rows.length]!;
      // The bag's type stands in the time field, so that equal numbers in two bags still make
      // different series.
      const series = new Series({ time: type, series: i + 1, server: 1 });
      // Runs from 1 to 8 and starts again: item 7 gets 8, item 8 gets 1. Weapons get 0.
      const quality = type === BagType.enBag_Weapon ? 0 : 1 + (i % 8);
      // Only items that stack get a larger count, such as 22 for item 3.
      return new UserItem({ series, id, count: dup > 1 ? 1 + i * 7 : 1, quality });
    });
    App.UserController.bagInfo.init({ type, list });
  }
}

const packed =
  <Data>(data: Data, weapons?: number) =>
  () => {
    // Runs when the example is opened, not when the table is built, so each one refills the bags.
    pack(weapons);
    return data;
  };

export const examples: Examples = {
  [ViewId.BAG_VIEW]: packed([] as const),
  [`${ViewId.BAG_VIEW}#full` as const]: packed([] as const, 1000),
  [`${ViewId.BAG_VIEW}#other` as const]: packed([3] as const),
  [ViewId.BAG_DEPOT]: packed(undefined),
  [ViewId.BAG_RECYLE]: packed([] as const),
  [ViewId.SOUL_CARD_RECYLE]: packed(undefined),
  [ViewId.RED_PACKET_USE_VIEW]: () => ({
    voItems: [GlobalFunc.parseItem(RED_PACKET, Prop.Item, 3)!],
    countList: [3],
  }),
  [ViewId.PRO_DETAIL_VIEW]: () => ({
    data: CFG_BuffType.getList().find(({ comment }) => comment)!,
    margin: 38,
    position: MIDDLE,
  }),
};
