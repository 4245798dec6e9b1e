/*
 * Boots the game in a page, then measures how long a tip and a full bag take to open, with
 * hexMap's figures beside them. opener loads a prefab once and returns a function that builds and
 * settles the view synchronously, and openingOf takes that function. The results go onto
 * globalThis for whoever drives the page.
 */
import { App } from '../src/App';
import { ViewId } from '../src/config/ViewConst';
import { assets } from '../src/engine/assets/Assets';
import { host } from '../src/engine/assets/source';
import type { Node } from '../src/engine/node/Node';
import { stage } from '../src/engine/node/Stage';
import { PageSource } from '../src/engine/pixi/PageSource';
import { Screen } from '../src/engine/pixi/Screen';
import { instantiate } from '../src/engine/prefab/prefab';
import { framework } from '../src/framework/Framework';
import { examples } from '../src/game/modules/gallery/openExample';
import { showExample } from '../src/game/modules/gallery/showExample';
import { SystemManager } from '../src/manager/SystemManager';
import { viewOf } from '../src/manager/views/View';
import { FONTS } from '../src/platform/page';
import { registerAll } from '../src/registerAll';
import { hexMap } from './hexMap';
import { silenceDrawing } from './measure';
import { openingOf } from './opening';

const SMALL = 0.1;
/** Steps until a tip has its size and appears. */
const SETTLING = [0, 1 / 60, 0.1, 0.1, 0.1];

// Vite turns the glob into a map from path to a function that imports the module when called.
host.source = new PageSource(import.meta.glob('/assets/*/**/*.tsx'));
const screen = await Screen.open(FONTS, SMALL);
registerAll();
SystemManager.instance.startup();
silenceDrawing();

const TIP = ViewId.EQUIPMENT_TIP_VIEW;
let isShown = false;
// Not awaited: the loop below has to keep stepping the stage and drawing while the example opens.
void showExample(TIP).then(() => {
  isShown = true;
});
while (!isShown) {
  stage.step(1 / 60);
  screen.draw();
  // A real pause, so that timers and loading get their turn between two frames.
  await new Promise((resolve) => setTimeout(resolve, 5));
}

/** As the example shows it, without the loading. */
async function opener(path: string, dataOf = examples[path]!): Promise<() => Node> {
  const prefab = await assets.load('prefab', path);
  return () => {
    const node = instantiate(prefab);
    viewOf(node)!.viewData = dataOf();
    App.gameScene!.topUILayer.addChild(node);
    // The steps add up to about 0.32 seconds. The framework's own tasks run before each one.
    for (const seconds of SETTLING) {
      framework.execute();
      stage.step(seconds);
    }
    return node;
  };
}

const openTip = openingOf(screen, await opener(TIP));
App.gameScene!.topUILayer.destroyChildren(); // under a window that fills the screen nothing is drawn
// A bag of 1,000 weapons.
framework.timer.resume();
examples[`${ViewId.BAG_VIEW}#full`]!();
/**
 * The line above has filled the bag, so the view itself gets only an empty list as its data.
 */
const makeBag = await opener(ViewId.BAG_VIEW, () => []);
const openBag = openingOf(screen, makeBag);
const figures = { 'open-tip': openTip, 'bag-open': openBag, ...(await hexMap(screen, makeBag)) };
// Both are set in one go: a page that is ready has its figures.
Object.assign(globalThis, { figures, ready: true });
