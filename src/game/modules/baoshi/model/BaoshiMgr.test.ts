/*
 * Checks the gem manager and the conversion of board places with a real BagInfo and small tables
 * of its own. Each test starts with an empty bag, which put fills and App hands to the manager.
 * Covered are the two ways of numbering cells, the search for a free place, the choice of gems to
 * compose and the red dots.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_DiamondBase } from '../../../../config/autoCFG/ConfigInterface';
import { testTables } from '../../../../config/autoCFG/testTables';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import type { GridShape } from '../../../../config/struct/cells';
import { BagInfo } from '../../bag/model/BagInfo';
import type { VoItemData } from '../../bag/model/VoItemData';
import { BaoshiItemVo } from './BaoshiItemVo';
import { BaoshiMgr } from './BaoshiMgr';

const { enBag_ChessBoard, enBag_Diamond, enBag_DiamondBoard } = gameProto.enum_def.BagType;
const { itChessBoard, itDiamond } = gameProto.enum_def.ItemType;
const { Series, UserItem } = gameProto.proto_common;
const [GEM, CHESSBOARD, TICKET] = [2701, 2711, 2430];
const SHAPES: readonly GridShape[] = [
  [[1]],
  [
    [1, 1],
    [1, 1],
  ],
  [
    [0, 1],
    [1, 1],
  ],
  [[1, 1, 1, 1, 1, 1, 1]],
];
/**
 * Style numbers start at 1, so the shape of SQUARE is SHAPES[SQUARE - 1].
 */
const [SINGLE, SQUARE, HOOK, TOO_WIDE] = [1, 2, 3, 4];
const manager = BaoshiMgr.instance;
let bags: BagInfo;
/**
 * Never set back, so each item gets a series of its own, even across tests.
 */
let last = 0;

/**
 * The shape goes into strong and the cell into refined_exp, as the server sends them.
 */
function put(bag: number, quality: number, strong = SINGLE, cell = 0, count = 1, id = GEM): VoItemData {
  const series = new Series({ time: 1, series: ++last, server: 1 });
  const item = new UserItem({ id, series, count, quality, strong, refined_exp: cell });
  return bags.addItem({ type: bag, item })!;
}

const byKey = <Row>(entries: readonly (readonly [key: number, row: Row])[]) => Object.fromEntries(entries);
// Styles exist only for qualities 1, 2, 9 and 10. For a gem of another quality getShape falls back
// to a single cell.
testTables({
  CFG_Item_Int: byKey(
    [
      [GEM, itDiamond],
      [CHESSBOARD, itChessBoard],
      [TICKET, 1000],
    ].map(([id, type]) => [id!, { id, type }]),
  ),
  CFG_DiamondStyle: byKey(
    [1, 2, 9, 10].map((id) => [id, byKey(SHAPES.map((style, i) => [i + 1, { id, style_id: i + 1, style }]))]),
  ),
});
// bags has no value yet at this point. The factory reads it only when it is called.
App.register({ UserController: () => ({ bagInfo: bags }) as never });

beforeEach(() => {
  bags = new BagInfo();
  // The manager is one shared instance, so what a test leaves in it would reach the next.
  manager.clear();
  vi.spyOn(CFGFunction, 'canOpen').mockReturnValue(true);
});

test('the server counts cells from above by the top row, the screen from below by the lower left corner', () => {
  const local = ({ baoshiData }: VoItemData) => baoshiData!.getGridPos();
  // Cell 0 is the top left corner. The square is two rows high, so its lower row is 6 − 0 − 2 = 4.
  expect(local(put(enBag_DiamondBoard, 1, SQUARE, 0))).toEqual({ row: 4, col: 0 });
  // Cell 25 is row 4, column 1. The hook's top row is filled from column 1 on, which gives row 6 −
  // 4 − 2 = 0 and column 1 − 1 = 0. The next line goes the other way.
  expect(local(put(enBag_DiamondBoard, 1, HOOK, 25))).toEqual({ row: 0, col: 0 });
  expect(BaoshiItemVo.convertToServerGridPos(1, HOOK, 0, 0)).toEqual({ row: 4, col: 1 });
});

test('a gem lies where nothing else does, and is not in its own way', () => {
  // Cell 24 puts the square in the lower left corner, on rows 0 and 1 and columns 0 and 1.
  const square = put(enBag_DiamondBoard, 1, SQUARE, 24);
  const fits = (row: number, col: number): boolean =>
    manager.canPlaceItemAtPosition(enBag_DiamondBoard, SHAPES[SQUARE - 1]!, row, col);
  // From column 5 the square would need a column 6, which the board lacks, and row −1 lies below
  // it.
  expect([fits(0, 0), fits(0, 2), fits(0, 4), fits(0, 5), fits(-1, 2)]).toEqual([false, true, true, false, false]);
  manager.startDrag(square, enBag_DiamondBoard);
  // While the square is dragged its own cells count as free, so it may move by a single column.
  expect([fits(0, 0), fits(0, 1)]).toEqual([true, true]);
  manager.endDrag();
  // The first three all land at row 0, column 2 from below, right beside the square. Their server
  // cells differ because height and first filled column differ. The last shape is seven wide on a
  // board of six.
  const places = [SINGLE, SQUARE, HOOK, TOO_WIDE].map((shape) => manager.findCanPlace(put(enBag_Diamond, 1, shape)));
  expect(places).toEqual([32, 26, 27, -1]);
  expect(manager.findCanPlace(put(enBag_ChessBoard, 1, 0, 0, 1, CHESSBOARD))).toBe(-1);
});

test('whole sets of one quality are composed, the lowest first and only so many', () => {
  const qualities = (): number[] => manager.findCanCompose(enBag_Diamond)!.map((item) => item.getQuality());
  const limit = vi.spyOn(CFG_DiamondBase, 'getOrign').mockReturnValue({ max_combine_count: 10 } as never);
  // Five of quality 2 give one set of three and leave two over. The three of quality 10 are not
  // offered, and three separate gems of quality 1 make a set just as a stack does.
  put(enBag_Diamond, 2, SINGLE, 0, 5);
  put(enBag_Diamond, 10, SINGLE, 0, 3);
  for (let i = 0; i < 3; i++) put(enBag_Diamond, 1);
  expect([qualities(), manager.findCanCompose(enBag_DiamondBoard)]).toEqual([[1, 1, 1, 2, 2, 2], null]);
  limit.mockReturnValue({ max_combine_count: 1 } as never);
  // With room for one set, the lowest quality wins.
  expect(qualities()).toEqual([1, 1, 1]);
});

test('a dot tells of what can be composed or drawn, once gems are known', () => {
  const dots = (): boolean[] => [manager.checkBaoshiRedPoint(), manager.checkDrawRedPoint()];
  put(enBag_Diamond, 10, SINGLE, 0, 3);
  put(enBag_Diamond, 9, SINGLE, 0, 2);
  put(enBag_ChessBoard, 1, 0, 0, 3, CHESSBOARD);
  // Two gems of quality 9 are one short of a set, quality 10 goes no higher, and three boards are
  // not enough either.
  expect(dots()).toEqual([false, false]);
  put(enBag_ChessBoard, 1, 0, 0, 1, CHESSBOARD);
  put(gameProto.enum_def.BagType.enBag_Other, 0, 0, 0, 1, TICKET);
  // The ticket allows a draw of the third kind only, and that is enough for the dot.
  expect([dots(), [1, 2, 3, 4].map((kind) => manager.isCanDraw(kind))]).toEqual([
    [true, true],
    [false, false, true, false],
  ]);
  // A closed function hides both dots though the items are still there, while isCanDraw looks at
  // the tickets regardless.
  vi.spyOn(CFGFunction, 'canOpen').mockReturnValue(false);
  expect([dots(), manager.isCanDraw(3)]).toEqual([[false, false], true]);
});
