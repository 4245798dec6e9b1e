import { App } from '../src/App';
import { ViewId } from '../src/config/ViewConst';
import { assets } from '../src/engine/assets/Assets';
import { host } from '../src/engine/assets/source';
import type { Node } from '../src/engine/node/Node';
import { stage } from '../src/engine/node/Stage';
import { PageSource } from '../src/engine/pixi/PageSource';
import { Screen } from '../src/engine/pixi/Screen';
import { instantiate } from '../src/engine/prefab/prefab';
import { examples } from '../src/game/modules/gallery/openExample';
import { showExample } from '../src/game/modules/gallery/showExample';
import { SystemManager } from '../src/manager/SystemManager';
import { viewOf } from '../src/manager/views/View';
import { FONTS } from '../src/platform/page';
import { registerAll } from '../src/registerAll';
import { silenceDrawing } from './measure';
import { openingOf } from './opening';

const SMALL = 0.1;
/** Steps until a tip has its size and appears. */
const SETTLING = [0, 1 / 60, 0.1, 0.1, 0.1];

host.source = new PageSource(import.meta.glob('/assets/*/**/*.tsx'));
const screen = await Screen.open(FONTS, SMALL);
registerAll();
SystemManager.instance.startup();
silenceDrawing();

const TIP = ViewId.EQUIPMENT_TIP_VIEW;
const state = globalThis as { ready?: boolean };
void showExample(TIP);
while (!state.ready) {
  stage.step(1 / 60);
  screen.draw();
  await new Promise((resolve) => setTimeout(resolve, 5));
}
state.ready = false;

/** As the example shows it, without the loading. */
async function opener(path: string): Promise<() => Node> {
  const prefab = await assets.load('prefab', path);
  return () => {
    const node = instantiate(prefab);
    viewOf(node)!.viewData = examples[path]!();
    App.gameScene!.topUILayer.addChild(node);
    for (const seconds of SETTLING) stage.step(seconds);
    return node;
  };
}

const figures = { 'open-tip': openingOf(screen, await opener(TIP)) };
Object.assign(globalThis, { ready: true, figures });
