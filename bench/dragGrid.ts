/*
 * Opens the reward view, fills the fight bag until something finds no place in it, and picks up
 * one piece of food from the temporary bag with a simulated touch. From then on two kinds of frame
 * are compared: one in which the finger stays where it is and one in which it moves on across the
 * bag. Both run the framework, the stage and the screen in the same order, and the food stays
 * lifted throughout.
 */
import { App } from '../src/App';
import { ViewId } from '../src/config/ViewConst';
import { stage } from '../src/engine/node/Stage';
import { toWorld } from '../src/engine/node/space';
import type { Screen } from '../src/engine/pixi/Screen';
import { framework } from '../src/framework/Framework';
import { BoxBagItemVo } from '../src/game/modules/boxBag/model/BoxBagItemVo';
import { BoxBagMgr } from '../src/game/modules/boxBag/model/BoxBagMgr';
import { BagType } from '../src/game/modules/boxBag/model/grid';
import { BoxBagGridView } from '../src/game/modules/boxBag/view/BoxBagGridView';
import { BoxBagGridCell } from '../src/game/modules/boxBag/view/cell/BoxBagGridCell';
import { openExample } from '../src/game/modules/gallery/openExample';
import { compare } from './measure';

/** Takes a single cell. */
const PEBBLE = 2101;
/** Strengthens its neighbours, and merges with another like it. */
const FOOD = 203;
/** What a quick finger moves in a frame. */
const STEP = 8;
/**
 * Rounds that one side runs in a row. Of these compare leaves the first 80 untimed and measures
 * the other 120 as one.
 */
const AT_ONCE = 200;
const { TEMP, FIGHT } = BagType;

/** How much longer a frame takes while a thing is dragged over a full bag than while it rests. */
export async function dragGrid(screen: Screen): Promise<number> {
  const frame = (): void => {
    framework.execute();
    stage.step(1 / 60);
    screen.draw();
  };
  openExample(ViewId.BOX_BAG_REWARD_VIEW);
  while (!App.ViewManager.isOpened(ViewId.BOX_BAG_REWARD_VIEW)) {
    // The pause after each frame lets pending loads and timers run; without it the loop would
    // never give way to them.
    frame();
    await new Promise((resolve) => setTimeout(resolve, 5));
  }
  const bags = BoxBagMgr.instance;
  const put = (bag: BagType, id: number, i: number): BoxBagItemVo => {
    const item = new BoxBagItemVo(`1|${bag}|${i}`, { id, quality: 5, bag_idx: bags.curBoxIdx }, bag);
    bags.addItemToBag(bag, item);
    return item;
  };
  // The size of the bag need not be known: pebbles go in until one comes back without a place in
  // at, and that one is taken out again.
  for (let i = 0; ; i++) {
    const item = put(FIGHT, PEBBLE, i);
    if (item.at) continue;
    bags.removeItemFromBag(FIGHT, item.id);
    break;
  }
  const food = put(TEMP, FOOD, 0);
  // Everything has stepped out of the chest, and the hero stands there.
  for (let i = 0; i < 200; i++) {
    frame();
    await new Promise((resolve) => setTimeout(resolve, 5));
  }

  const view = App.ViewManager.hasView(ViewId.BOX_BAG_REWARD_VIEW)!.node.getComponent(BoxBagGridView)!;
  const bag = view.fightCom.node;
  // One cell less than the width, so that a cell whose left edge follows the finger's path stays
  // within the bag. The rows leave out one as well.
  const path = bag.width - BoxBagMgr.gridSize;
  const rows = bag.height / BoxBagMgr.gridSize - 1;
  const { touches } = stage;
  const cell = view.tempCom.findCellByItem(food)!;
  // The touch starts at the origin of the food's own cell, in world coordinates.
  const { x, y } = toWorld(cell.node, { x: 0, y: 0 });
  touches.send('start', 1, x, y);
  // Without this check a touch that missed would go unnoticed, and two frames at rest would be
  // compared.
  if (!BoxBagGridCell.lifted) throw new Error('Nothing is dragged.');
  let moves = 0;
  return compare(
    screen.renderer,
    6000,
    frame,
    () => {
      const way = moves++ * STEP;
      // The finger runs along a row and goes on at the start of the next, then begins again at the
      // first. With a path of 400, move 50 has come 400 pixels and so stands at x 0 of row 1.
      const row = Math.floor(way / path) % rows;
      const { x, y } = toWorld(bag, { x: way % path, y: row * BoxBagMgr.gridSize });
      touches.send('move', 1, x, y);
      frame();
    },
    undefined,
    AT_ONCE,
  );
}
