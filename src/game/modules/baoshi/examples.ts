/*
 * Gives the gem screens sample data to open with. Each example is a function that first fills the
 * bags through fill and then returns the data for its view. The items come from made, where the
 * bag and a running number form the series that tells them apart.
 */
import { gameProto } from '#proto';
import { App } from '../../../App';
import { type Examples, ViewId } from '../../../config/ViewConst';
import { BaoshiMgr } from './model/BaoshiMgr';

const { enBag_ChessBoard, enBag_Diamond, enBag_DiamondBoard, enBag_Other } = gameProto.enum_def.BagType;
const { Series, UserItem } = gameProto.proto_common;
const [GEM, BOARD] = [2701, 2711];

/** Of an element from 0 on. */
const made = (bag: number, series: number, id: number, quality: number, strong = 0, refined_exp = 0) =>
  new UserItem({ id, count: 1, quality, strong, refined_exp, series: new Series({ time: bag, series, server: 1 }) });

/** Element, quality, shape and cell. */
const WORN = [
  [1, 6, 4, 0],
  [0, 5, 3, 2],
  [4, 3, 1, 5],
  [2, 8, 6, 9],
  [4, 7, 5, 12],
  [3, 5, 2, 30],
  [1, 9, 7, 20],
  [2, 10, 8, 26],
] as const;

/** A board that is half full, and gems and boards of all kinds beside it. */
function fill(): void {
  const { bagInfo } = App.UserController;
  const list = (type: number, items: readonly gameProto.proto_common.UserItem[]): void =>
    bagInfo.init({ type, list: items });
  // The element is added to GEM, so element 4 becomes id 2705. The shape travels in strong and the
  // cell in refined_exp.
  list(enBag_DiamondBoard, [
    ...WORN.map(([element, quality, shape, cell], i) =>
      made(enBag_DiamondBoard, i + 1, GEM + element, quality, shape, cell),
    ),
    made(enBag_DiamondBoard, 99, BOARD + 1, 8),
  ]);
  // Varied by arithmetic, so the samples are the same each time. For i = 3 the id is first + 3,
  // the quality 1 + 21 % 10 = 2 and the shape 1 + 3 % 3 = 1.
  const many = (bag: number, first: number, count: number) =>
    Array.from({ length: count }, (_, i) => made(bag, i + 1, first + (i % 5), 1 + ((i * 7) % 10), 1 + (i % 3)));
  list(enBag_Diamond, many(enBag_Diamond, GEM, 24));
  list(enBag_ChessBoard, many(enBag_ChessBoard, BOARD, 12));
  // made sets every count to 1, so it is overwritten here: ids 2428, 2429 and 2430 get 36, 12 and
  // 8.
  const tickets = [36, 12, 8].map((count, i) => Object.assign(made(enBag_Other, 500 + i, 2428 + i, 0), { count }));
  list(enBag_Other, tickets);
}
const filled =
  <Data>(data: Data) =>
  () => {
    // Runs when the example is called, not when the module loads.
    fill();
    return data;
  };

export const examples: Examples = {
  [ViewId.BAOSHI_VIEW]: filled([0]),
  [`${ViewId.BAOSHI_VIEW}#draw` as const]: filled([1]),
  [ViewId.BAOSHI_COMPOSE_VIEW]() {
    fill();
    // Among the 24 gems, i = 4 has quality 1 + 28 % 10 = 9, so there is one to select.
    const first = App.UserController.bagInfo.getItems(enBag_Diamond).find((item) => item.getQuality() === 9);
    BaoshiMgr.instance.selBaoshiList = first ? [first] : [];
    return undefined;
  },
  [ViewId.BAOSHI_AUTO_COMPOSE_VIEW]: filled({ bagType: enBag_Diamond }),
};
