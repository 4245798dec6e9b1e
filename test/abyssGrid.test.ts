/*
 * Opens the real bag window with example data, moves things in it by sending touches to the stage,
 * and checks the client's bags, the drawn cells and the moves that would go out.
 * `Abyss100.itemMove` is replaced by a spy that does nothing, so no server confirms or corrects a
 * move. Most tests begin with `fill`, which opens the window anew in `view` and forgets earlier
 * moves; the helpers below read that `view`, so it has to be open before they are used. The last
 * test needs no bag window and feeds status messages to the panel of a run.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import abyssCom from '../assets/mainRes/ui/boxBag/AbyssCom';
import { App } from '../src/App';
import { ViewId } from '../src/config/ViewConst';
import { stage } from '../src/engine/node/Stage';
import { type Point, toWorld } from '../src/engine/node/space';
import { instantiate } from '../src/engine/prefab/prefab';
import { examples } from '../src/game/modules/boxBag/examples';
import { BoxBagItemVo } from '../src/game/modules/boxBag/model/BoxBagItemVo';
import { BoxBagMgr } from '../src/game/modules/boxBag/model/BoxBagMgr';
import { BagType } from '../src/game/modules/boxBag/model/grid';
import { receiveAbyss } from '../src/game/modules/boxBag/model/receiveAbyss';
import { AbyssCom } from '../src/game/modules/boxBag/view/AbyssCom';
import { BoxBagGridView } from '../src/game/modules/boxBag/view/BoxBagGridView';
import { BoxBagGridCell } from '../src/game/modules/boxBag/view/cell/BoxBagGridCell';
import { AbyssItemTipView } from '../src/game/modules/boxBag/view/tips/AbyssItemTipView';
import { Abyss100 } from '../src/game/net/protocol/Abyss100';
import { boot, open, opened, pass } from './boot';

const { TEMP, FIGHT, SAFE } = BagType;
const bags = BoxBagMgr.instance;
const [MASK, COIN] = [2107, 2101];
let view: BoxBagGridView;
const sent = vi.spyOn(Abyss100, 'itemMove');

beforeAll(async () => {
  await boot();
  sent.mockImplementation(() => {});
}, 30_000);

async function fill(): Promise<void> {
  const data = (examples[ViewId.BOX_BAG_REWARD_VIEW] as () => never)();
  view = await open(ViewId.BOX_BAG_REWARD_VIEW, data, BoxBagGridView);
  // Forgets the calls but keeps the empty implementation, so `sent.mock.calls` holds just the
  // moves of the current test.
  sent.mockClear();
  await pass(1.5);
}
const thing = (id: number): BoxBagItemVo =>
  [TEMP, FIGHT, SAFE].flatMap((bag) => bags.getBagItems(bag)).find(({ abyssItemId }) => abyssItemId === id)!;
/** The middle of a cell of a bag, counted from its lower left corner. */
const spot = (bag: BagType, row: number, col: number): Point => {
  // The bag is used as an index, so this order has to match the numbers of `BagType`.
  const com = [view.tempCom, view.fightCom, view.safeCom][bag]!;
  // A cell is 62 wide and high, and half a cell more leads to its middle: row 1, column 0 is at x
  // 31, y 93 within the bag.
  return toWorld(com.node, { x: (col + 0.5) * 62, y: (row + 0.5) * 62 });
};
/**
 * Needs a thing that lies on a grid, with `at` set.
 */
const cornerOf = ({ bagType, at }: BoxBagItemVo): Point => spot(bagType, at!.row, at!.col);
/**
 * Goes in where real touches arrive, so the window's own handling decides what is a tap and what
 * is a drag.
 */
const touch = (kind: 'start' | 'move' | 'end' | 'cancel', { x, y }: Point, finger = 1): void =>
  stage.touches.send(kind, finger, x, y);

test('a thing follows the finger, shows where it fits, and lies there afterwards', async () => {
  await fill();
  const coin = thing(COIN);
  const goal = spot(SAFE, 1, 0);
  touch('start', cornerOf(coin));
  // It is the move, not the first touch, that makes a drag of it.
  touch('move', goal);
  expect(BoxBagGridCell.lifted?.getItemData()).toBe(coin);
  expect(view.safeCom['drop']).toEqual({ kind: 'place' });
  touch('end', goal);
  await pass(0.1);
  expect([coin.bagType, coin.at]).toEqual([SAFE, { row: 1, col: 0 }]);
  // The column goes out as x and the row as y.
  expect(sent.mock.calls[0]![0]).toMatchObject([{ from_bag: TEMP, to_bag: SAFE, x: 0, y: 1 }]);
  expect(view.safeCom.findCellByItem(coin)).toBeTruthy();
});

test('a thing that is tapped, held by two fingers, dropped beside the bags, taken from the finger or left when the window closes stays where it was', async () => {
  await fill();
  const mask = thing(MASK);
  const before = { bag: mask.bagType, at: mask.at };
  // Checks the place, that nothing is lifted or dragged, and that nothing was sent. The calls
  // aren't cleared between the steps below, so each check also covers the steps before it.
  const expectUnmoved = (): void => {
    expect({ bag: mask.bagType, at: mask.at }).toEqual(before);
    expect([BoxBagGridCell.lifted, bags.getDragState().isDragging, sent.mock.calls]).toEqual([null, false, []]);
  };
  const beside = { x: 5, y: 5 };
  // With no move between start and end this is a tap, which opens the tips instead of lifting the
  // mask.
  touch('start', cornerOf(mask));
  touch('end', cornerOf(mask));
  (await opened(ViewId.ABYSS_ITEM_TIPS_VIEW, AbyssItemTipView)).close();
  expectUnmoved();

  const coin = thing(COIN);
  touch('start', cornerOf(mask));
  touch('move', spot(SAFE, 0, 0));
  touch('start', cornerOf(coin), 2); // the other one isn't lifted
  touch('move', spot(FIGHT, 0, 0), 2);
  touch('end', spot(FIGHT, 0, 0), 2);
  // The first finger still holds the mask and lets it go where no bag is.
  touch('end', beside);
  await pass(0.1);
  expectUnmoved();
  // The drawn cell must be back as well, not only the data; 31 is the middle of its corner cell,
  // half of 62.
  expect(toWorld(view.tempCom.findCellByItem(mask)!.node, { x: 31, y: 31 })).toEqual(cornerOf(mask));

  touch('start', cornerOf(mask));
  touch('move', spot(SAFE, 1, 0));
  expect(view.safeCom['drop']).toEqual({ kind: 'place' });
  touch('cancel', spot(SAFE, 1, 0)); // the system wants it for itself
  expectUnmoved();

  touch('start', cornerOf(mask));
  touch('move', spot(SAFE, 0, 0));
  // The window goes while the mask is in the air, and the finger is raised only afterwards; that
  // late end must not drop anything.
  view.close();
  await pass(0.1);
  touch('end', spot(SAFE, 0, 0));
  expectUnmoved();
});

test('what comes out of a chest is seen before all of it can be taken, also if it comes late', async () => {
  await fill();
  view.close();
  const coin = thing(COIN);
  bags.clearBagItems(TEMP);
  // Opens chest 1 while it is still empty; the coin follows half a second later, as if the server
  // were slow.
  view = await open(ViewId.BOX_BAG_REWARD_VIEW, { type: 2, idx: 1 }, BoxBagGridView);
  await pass(0.5);
  bags.addItemToBag(TEMP, coin);
  await pass(0.1);
  const takeAll = async (): Promise<void> => {
    for (let taps = 0; taps < 3; taps++) view['takeAll']();
    await new Promise((resolve) => setTimeout(resolve, 310)); // all taps within this time are one
  };
  // Too early: the coin has only just appeared, so it stays in the chest. The same taps after
  // another wait do take it.
  await takeAll();
  expect(coin.bagType).toBe(TEMP);
  await pass(0.6);
  await takeAll();
  expect(coin.bagType).not.toBe(TEMP);
});

test('without a chest beside the bags things can be looked at, and stay where they are', async () => {
  const data = (examples[`${ViewId.BOX_BAG_REWARD_VIEW}#abyss`] as () => never)();
  view = await open(ViewId.BOX_BAG_REWARD_VIEW, data, BoxBagGridView);
  // Takes the second thing in SAFE, so at least two have to be there.
  const [, thing] = bags.getBagItems(SAFE);
  const { at } = thing!;
  sent.mockClear();
  touch('start', cornerOf(thing!));
  touch('move', spot(FIGHT, 0, 0));
  expect(BoxBagGridCell.lifted).toBe(null);
  // Since nothing was lifted, letting go over another bag still counts as a look at the thing and
  // opens its tips.
  touch('end', spot(FIGHT, 0, 0));
  (await opened(ViewId.ABYSS_ITEM_TIPS_VIEW, AbyssItemTipView)).close();
  expect([thing!.at, sent.mock.calls]).toEqual([at, []]);
});

test('one button takes a chest in its order; where one thing has no place, the rest of its kind doesn’t try', async () => {
  await fill();
  bags.clearBagItems(FIGHT);
  bags.clearBagItems(TEMP);
  sent.mockClear();
  const things = [...Array(7).fill(709), ...Array(6).fill(2108), COIN];
  things.forEach((id, i) => {
    // The series is 900 plus the position in the list, so subtracting 900 below gives the position
    // back.
    bags.addItemToBag(TEMP, new BoxBagItemVo(`0|${900 + i}|1`, { id, quality: 1, bag_idx: 1 }, TEMP));
  });
  bags.autoTempBagToFightAndSafeBag();
  // All moves go out in one call, in the order in which the things were placed.
  const moves = sent.mock.calls[0]![0].map(({ series, to_bag, take_idx }) => [
    Number(series!.series) - 900,
    to_bag,
    take_idx,
  ]);
  // The first six of 709 take slots 1 to 6. Of 2108, the things 7, 8 and 9 are laid in FIGHT with
  // -1 for no slot; 10 finds no place, so 11, 12 and the coin, 13, aren't tried. Thing 6, for
  // which no slot was left, goes to SAFE last.
  const armed = [0, 1, 2, 3, 4, 5].map((i) => [i, FIGHT, i + 1]);
  const laid = [7, 8, 9].map((i) => [i, FIGHT, -1]);
  expect(moves).toEqual([...armed, ...laid, [6, SAFE, -1]]); // the button would have fitted
});

test('whose time is over is told once, won or not, also if the server speaks of it again', () => {
  const node = stage.root.addChild(instantiate(abyssCom));
  // Counts the windows asked for without opening them.
  const show = vi.spyOn(App.ViewManager, 'show').mockImplementation(() => {});
  // Sends a status, lets the panel look at it, and returns how often the window was asked for
  // since the test began. The count adds up, so 1, 1, 1 means once in all.
  const timesTold = (how: object): number => {
    const run = { type: 1, enter_level: 1, fb_create_tick: App.TimeManager.serverTime - 1300, is_over: true };
    receiveAbyss().s_abyss_fuben_status_7!(new gameProto.s_abyss_fuben_status_7({ ...run, ...how }));
    node.getComponent(AbyssCom)!.showSceneInfo();
    return show.mock.calls.filter(([id]) => id === ViewId.ABYSS_FAIL_VIEW).length;
  };
  expect([timesTold({ is_win: true }), timesTold({}), timesTold({ is_settled: true })]).toEqual([1, 1, 1]);
  // Even after the bags are cleared, the same run must not be announced again.
  bags.clear(); // he goes
  expect(timesTold({ is_settled: true })).toBe(1);
  node.destroy();
  show.mockRestore();
});
