/*
 * Drags gems between bag and board with simulated fingers, against a demo server in the same
 * process, and compares what the server holds with what the client knows and draws. The first test
 * is a long run of drags from a seeded generator, with some requests spoilt or dropped on the way.
 * The later ones go on with the same page and the gems as that run left them: one looks at single
 * drags, the other at combining gems by hand and all at once.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { bagOf } from '../demo/server/hero/bags';
import { coveredBy } from '../demo/server/hero/gems';
import type { Player } from '../demo/server/hero/Player';
import { type RunningServer, startServer } from '../demo/server/startServer';
import { App } from '../src/App';
import { CFG_PropId_Const as Prop } from '../src/config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../src/config/ViewConst';
import type { Node } from '../src/engine/node/Node';
import { stage } from '../src/engine/node/Stage';
import { contains, type Point, toWorld, worldBox } from '../src/engine/node/space';
import { BaoshiMgr, serverCell } from '../src/game/modules/baoshi/model/BaoshiMgr';
import { BaoshiAutoComposeView } from '../src/game/modules/baoshi/view/BaoshiAutoComposeView';
import type { BaoshiBagCom } from '../src/game/modules/baoshi/view/BaoshiBagCom';
import { BaoshiComposeView } from '../src/game/modules/baoshi/view/BaoshiComposeView';
import { BaoshiPage } from '../src/game/modules/baoshi/view/BaoshiPage';
import { BaoshiComposeItem } from '../src/game/modules/baoshi/view/cell/BaoshiComposeItem';
import { BaoshiItemCell } from '../src/game/modules/baoshi/view/cell/BaoshiItemCell';
import { Bag10 } from '../src/game/net/protocol/Bag10';
import { Int64Utils } from '../src/game/utils/Int64Utils';
import { GlobalFunc } from '../src/manager/GlobalFunc';
import { PopupManager } from '../src/manager/views/PopupManager';
import { opened, pass, tap, until } from './boot';
import { play, startClient } from './play';

const { enBag_Diamond: BAG, enBag_DiamondBoard: BOARD } = gameProto.enum_def.BagType;
const GEM = 2701;
const CELL = 84;
let server: RunningServer;
let player: Player;
let page: BaoshiPage;

/** The same luck each time. */
let seed = 7;
const luck = (below: number): number => {
  // The seed stays between 1 and 2147483646, and the product stays below 2^53 and so exact. The
  // first call turns 7 into 337897, so `luck(8)` gives 1. One more call anywhere shifts all the
  // luck after it.
  seed = (seed * 48271) % 2147483647;
  return seed % below;
};
/**
 * An empty list gives undefined: `luck(0)` is NaN, and no element has that index.
 */
const pick = <One>(list: readonly One[]): One | undefined => list[luck(list.length)];

/**
 * What the server holds; `known` below is what the client believes.
 */
const gems = (bag: typeof BAG | typeof BOARD) => bagOf(player.actor, bag);
const known = (bag: number) => App.UserController.bagInfo.getItems(bag, false);

beforeAll(async () => {
  server = await startServer();
  startClient();
  await play(server, 'jeweller');
  player = [...server.home.clients][0]!.player!;
  // Five ids, qualities 1 to 9 and strengths 1 to 3 are mixed: at `i` = 10 the gem has id 2701,
  // quality 2 and strength 2.
  player.gain(
    Array.from({ length: 24 }, (_, i) => ({
      ...{ type: Prop.Item, id: GEM + (i % 5), count: 1 },
      ...{ quality: 1 + (i % 9), strong: 1 + (i % 3) },
    })),
  );
  await until(() => known(BAG).length === 24);
  // Nothing opens over the board.
  PopupManager.instance.destroy(false);
  vi.spyOn(GlobalFunc, 'showItemTips').mockReturnValue();
  App.ViewManager.closeAll();
  App.ViewManager.show(ViewId.BAOSHI_VIEW, [0]);
  const view = await until(() => App.ViewManager.hasView(ViewId.BAOSHI_VIEW));
  page = await until(() => view.node.getComponentInChildren(BaoshiPage));
  await until(() => page.node.getComponentsInChildren(BaoshiComposeItem).length > 10);
}, 60_000);
afterAll(() => server.stop());

const middle = (node: Node): Point => toWorld(node, { x: 0, y: 0 });
const touch = (kind: 'start' | 'move' | 'end', id: number, { x, y }: Point): void => stage.touches.send(kind, id, x, y);

/** The listed gems that a finger reaches: some cells wait below the list's edge. */
function listedIn({ node, backpackList }: BaoshiBagCom): readonly BaoshiComposeItem[] {
  const list = worldBox(backpackList.node);
  return node.getComponentsInChildren(BaoshiComposeItem).filter((cell) => contains(list, middle(cell.node)));
}
/** Where a finger takes a gem: from the list, or from the board. */
function grip(): Point | undefined {
  const listed = listedIn(page.bagCom).map(({ node }) => middle(node));
  const worn = page.chessCom.node.getComponentsInChildren(BaoshiItemCell).map(({ node, gridLayout }) => {
    // A gem may not fill its whole box, so the finger goes to the first filled square of the last
    // row, which lies at the bottom. With `[0, 1, 1]` that is column 1, at x = 126 and y = 42.
    const column = gridLayout.getGridList().at(-1)!.indexOf(1);
    return toWorld(node, { x: (column + 0.5) * CELL, y: CELL / 2 });
  });
  // Half the time it tries the board, and falls back to the list while the board is empty.
  return pick(luck(2) ? worn : listed) ?? pick(listed);
}
/** Mostly the board, also where gems are taken off, and anywhere else. */
function goal(): Point {
  // Out of ten, six end on the board of 6 by 6 squares, two on the drag node and two at a random
  // point of the screen.
  const where = luck(10);
  if (where < 6) return toWorld(page.chessCom.node, { x: luck(6 * CELL), y: luck(6 * CELL) });
  return where < 8 ? middle(page.dragNode) : { x: luck(1366), y: luck(768) };
}

test('however gems are dragged, with two fingers and while the server refuses, both sides agree on them', async () => {
  // Taken before the spies go in, so that the mocks can reach the real functions without calling
  // themselves.
  const { sendWearBaoshi, sendTakeOffBaoshi } = Bag10;
  // Some requests are refused, others are never answered.
  const wear = vi.spyOn(Bag10, 'sendWearBaoshi').mockImplementation((cell, series) => {
    // 0 drops the request, 1 sends it with cell 99, and the other six of eight values send it
    // unchanged.
    const fate = luck(8);
    if (fate) sendWearBaoshi(fate === 1 ? 99 : cell, series);
  });
  const takeOff = vi.spyOn(Bag10, 'sendTakeOffBaoshi').mockImplementation((cell) => {
    if (luck(4)) sendTakeOffBaoshi(cell);
  });
  for (let i = 0; i < 200; i++) {
    page.bagCom.backpackList.ScrollToTop(0); // a finger that lifts nothing scrolls
    const fingers = luck(4) ? [1] : [1, 2];
    for (const id of fingers) {
      const from = grip();
      if (from) touch('start', id, from);
    }
    await pass(0.15);
    for (const id of fingers) touch('move', id, goal());
    // Drawn once for each finger, so that its last move and its end are at the same point.
    const ends = fingers.map(() => goal());
    fingers.forEach((id, n) => {
      touch('move', id, ends[n]!);
      touch('end', id, ends[n]!);
    });
    // About half of the rounds begin without this pause, while answers to the last one may still
    // be on their way.
    if (luck(2)) await pass(0.05);
  }
  await pass(4);

  // With too few requests both sides would agree simply because nothing had changed.
  expect(wear.mock.calls.length).toBeGreaterThan(30);
  expect(takeOff.mock.calls.length).toBeGreaterThan(5);
  // On the server `refined_exp` holds a gem's place, taken as 0 where it is missing. The client's
  // grid index has to match it, gem by gem; both lists are sorted because their order doesn't
  // matter.
  const places = (bag: typeof BAG | typeof BOARD) =>
    gems(bag).map(({ series, refined_exp = 0 }) => `${Int64Utils.getInt64Struct(series as never)} ${refined_exp}`);
  for (const bag of [BAG, BOARD] as const)
    expect(
      known(bag)
        .map((gem) => `${gem.series} ${gem.getBaoshiGridIndex()}`)
        .sort(),
    ).toEqual(places(bag).sort());
  expect(gems(BAG).length + gems(BOARD).length).toBe(24);
  // Two gems on one square would list it twice and make the set smaller.
  const covered = gems(BOARD).flatMap((gem) => coveredBy(gem, gem.refined_exp!)!);
  expect(new Set(covered).size).toBe(covered.length);

  // What the player sees is what he has.
  const cells = stage.root.getComponentsInChildren(BaoshiItemCell);
  expect(cells.length).toBe(gems(BOARD).length);
  for (const cell of cells) {
    const item = cell.getItemData()!;
    expect(cell.node.parent).toBe(page.chessCom.node);
    const place = { row: cell.node.y / CELL, col: cell.node.x / CELL };
    expect([cell.node.opacity, serverCell(item.baoshiData!, place)]).toEqual([255, item.getBaoshiGridIndex()]);
  }
}, 120_000);

/**
 * Leaves the finger down, so the caller has to end the touch.
 */
const dragTo = async (from: Point, to: Point): Promise<void> => {
  touch('start', 1, from);
  await pass(0.15);
  touch('move', 1, to);
};
const firstListed = (node = page.node): BaoshiComposeItem => node.getComponentInChildren(BaoshiComposeItem)!;
const onBoard = (): Point => middle(page.chessCom.node);

test('a gem that hardly moves tells about itself, and nothing hangs on a finger without a board', async () => {
  const tell = vi.spyOn(GlobalFunc, 'showItemTips').mockClear();
  const place = middle(firstListed().node);
  // Nine units don't make a drag: the gem is lifted, but letting go shows its tips instead of
  // placing it.
  await dragTo(place, { x: place.x + 9, y: place.y });
  expect(BaoshiItemCell.lifted).not.toBeNull();
  touch('end', 1, { x: place.x + 9, y: place.y });
  expect([tell.mock.calls.length, BaoshiItemCell.lifted]).toEqual([1, null]);

  const wear = vi.spyOn(Bag10, 'sendWearBaoshi').mockClear();
  await dragTo(place, onBoard());
  // Hiding the page in mid-drag lets go of the gem, so the end of the touch below neither shows
  // tips nor sends a request.
  page.node.active = false; // another page
  expect(BaoshiItemCell.lifted).toBeNull();
  page.node.active = true;
  touch('end', 1, onBoard());
  expect([tell.mock.calls.length, wear.mock.calls]).toEqual([1, []]);
});

test('gems of one quality are picked and become a better one', async () => {
  const tip = vi.spyOn(App, 'showTip').mockReturnValue();
  player.gain([9, 9, 9, 8, 8, 8].map((quality) => ({ type: Prop.Item, id: GEM, count: 1, quality, strong: 1 })));
  const count = gems(BAG).length;
  await until(() => known(BAG).length === count);
  App.ViewManager.show(ViewId.BAOSHI_COMPOSE_VIEW);
  const view = await until(() =>
    App.ViewManager.hasView(ViewId.BAOSHI_COMPOSE_VIEW)?.node.getComponent(BaoshiComposeView),
  );
  await until(() => firstListed(view.node));
  await pass(0.3);
  const cells = listedIn(view.bagCom);
  const best = cells.filter(({ item }) => item.mData!.getQuality() === 9);
  const other = cells.find(({ item }) => item.mData!.getQuality() < 9)!;
  tap(best[0]!.item.node);
  tap(view.btnCompose.node);
  tap(other.item.node);
  // One gem is too few to combine, and a gem of another quality is turned away once one is chosen.
  expect([tip.mock.calls, other.maskNode.active]).toEqual([[['合成数量不足'], ['放入同品质宝石才可以合成']], true]);
  for (const { item } of best.slice(1, 3)) tap(item.node);
  await new Promise((resolve) => setTimeout(resolve, 110)); // else it would be a double click
  tap(view.btnCompose.node);
  // The gems given had qualities 1 to 9, so one of quality 10 must come from combining.
  await until(() => known(BAG).some((gem) => gem.getQuality() === 10));
  expect([gems(BAG).length, view.headNode.active]).toEqual([count - 2, false]);

  // All at once, after a look at what will go.
  tap(view.btnOneKey.node);
  const all = await opened(ViewId.BAOSHI_AUTO_COMPOSE_VIEW, BaoshiAutoComposeView);
  await pass(0.3);
  const pieces = BaoshiMgr.instance.findCanCompose(BAG)!;
  expect([all.list.GetTotalItemCount(), all.empty.active]).toEqual([pieces.length, false]);
  // Three gems become one, so two thirds of the listed ones vanish: of 6, 4 go and 2 better ones
  // remain.
  const rest = gems(BAG).length - (2 / 3) * pieces.length;
  tap(all.btnOk.node);
  await until(() => known(BAG).length === rest);
  expect([all.isValid, gems(BAG).length]).toEqual([false, rest]);
});
