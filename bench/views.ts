/*
 * Times one message box opened in two ways: through the view manager, and by instantiating its
 * prefab straight into a layer. Both get the same data and one stage step.
 */
import { App } from '../src/App';
import { assets } from '../src/engine/assets/Assets';
import { stage } from '../src/engine/node/Stage';
import { markup } from '../src/engine/parts/markup';
import { instantiate } from '../src/engine/prefab/prefab';
import { Logger } from '../src/framework/log/Logger';
import { viewOf } from '../src/manager/views/View';
import { boot } from '../test/boot';
import { median } from './measure';

const ROUNDS = 200;
const VIEW = 'ui/offline/MsgBoxEx';
const DATA = { title: '提示', content: markup`是否返回灯塔湾？` };

/** Opening a screen through the manager until it is drawn, against making its nodes and drawing them alone. */
export async function views(): Promise<Record<string, number>> {
  const { log } = console;
  console.log = () => {};
  Logger.setTags(0);
  await boot();
  // Loaded up front, so that the plain side never times the loading.
  const prefab = await assets.load('prefab', VIEW, 'mainRes');
  const layer = App.LayerManager.getLayer()!;

  const managed = async (): Promise<void> => {
    App.ViewManager.show(VIEW, DATA);
    // Waits through microtasks alone, which keeps timer delays out of the measurement. An opening
    // that needed a timer or the network would never get its turn.
    while (!App.ViewManager.isOpened(VIEW)) await Promise.resolve();
    stage.step(1 / 60);
    App.ViewManager.closeByUri(VIEW);
  };
  const plain = async (): Promise<void> => {
    const node = instantiate(prefab);
    viewOf(node)!.viewData = DATA;
    layer.addChild(node);
    stage.step(1 / 60);
    node.destroy();
  };
  const ratios: number[] = [];
  // 50 rounds warm up uncounted, then 200 count.
  for (let round = -ROUNDS / 4; round < ROUNDS; round++) {
    const times: number[] = [];
    for (const action of [plain, managed]) {
      const start = performance.now();
      await action();
      times.push(performance.now() - start);
      // Untimed: what one side leaves to the next step is done before the other side starts.
      stage.step(1 / 60);
    }
    if (round >= 0) ratios.push(times[1]! / times[0]!);
  }
  console.log = log;
  return { 'open-view': median(ratios) };
}
