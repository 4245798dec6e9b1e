import { gameProto } from '#proto';
import { App } from '../src/App';
import { ConditionStd } from '../src/config/struct/ConditionStd';
import type { DataOf, ViewPath } from '../src/config/ViewConst';
import { type AssetSource, host } from '../src/engine/assets/source';
import { DiskSource } from '../src/engine/host/DiskSource';
import type { Component, ComponentClass } from '../src/engine/node/Component';
import { Node } from '../src/engine/node/Node';
import { stage } from '../src/engine/node/Stage';
import { toWorld } from '../src/engine/node/space';
import { ExampleScene, exampleUser } from '../src/game/modules/gallery/ExampleScene';
import { loadTables } from '../src/game/modules/gallery/loadTables';
import { ShopMgr } from '../src/game/modules/shop/model/ShopMgr';
import { SystemManager } from '../src/manager/SystemManager';
import { registerAll } from '../src/registerAll';

const FRAME = 1 / 60;

/** Starts the client without a page, with a scene that has all layers. */
export async function boot(source: AssetSource = new DiskSource('assets')): Promise<ExampleScene> {
  host.source = source;
  registerAll();
  App.register({ UserController: () => exampleUser });
  SystemManager.instance.startup();
  await loadTables();
  const scene = new Node('scene');
  const component = scene.addComponent(ExampleScene);
  stage.run(scene);
  await until(() => stage.root.getChildByName('GameManager'));
  return component;
}

/** The hero has the whole main story behind him, so that everything is open. Nothing is recommended to him for that. */
export function finishStory(): void {
  ConditionStd.answer({ met: { [gameProto.enum_def.ActorCondition.emAC_FinishedQuest]: () => true } });
  Object.assign(ShopMgr.instance, { hasFaceOffer: () => false });
}

/** A frame on a busy machine counts for so long at most: whoever is kept from working isn't late. */
const LONGEST_FRAME_MS = 20;
/** Runs frames until something is there. */
export async function until<T>(find: () => T | null | undefined | false, seconds = 10): Promise<T> {
  let waited = 0;
  for (let last = Date.now(); ; ) {
    const found = find();
    if (found) return found;
    if (waited > 1000 * seconds) throw new Error(`It didn't happen within ${seconds} seconds: ${find}`);
    stage.step(FRAME);
    await new Promise((resolve) => setTimeout(resolve));
    waited += Math.min(Date.now() - last, LONGEST_FRAME_MS);
    last = Date.now();
  }
}

/** The component of a screen, as soon as that is open. */
export const opened = <View extends Component>(path: ViewPath, view: ComponentClass<View>): Promise<View> =>
  until(() => App.ViewManager.hasView(path)?.node.getComponentInChildren(view));

/** Opens a screen anew, and lets it settle. */
export async function open<View extends Component, Path extends ViewPath>(
  path: Path,
  data: DataOf<Path>,
  view: ComponentClass<View>,
): Promise<View> {
  App.ViewManager.closeByUri(path);
  (App.ViewManager.show as (path: string, data: unknown) => void)(path, data);
  const found = await opened(path, view);
  await pass(0.3);
  return found;
}

/** Runs the frames of some seconds of the game, as fast as they go. */
export async function pass(seconds: number): Promise<void> {
  for (let left = seconds; left > 0; left -= FRAME) {
    stage.step(FRAME);
    await new Promise((resolve) => setImmediate(resolve));
  }
}

/** A short touch of the player, in window pixels from the lower left corner. */
export function tapAt(x: number, y: number): void {
  stage.touches.send('start', 1, x, y);
  stage.touches.send('end', 1, x, y);
}

export function tap(node: Node): void {
  const { x, y } = toWorld(node, { x: 0, y: 0 });
  tapAt(x, y);
}
