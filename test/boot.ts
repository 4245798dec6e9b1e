import { App } from '../src/App';
import { host } from '../src/engine/assets/source';
import { DiskSource } from '../src/engine/host/DiskSource';
import { Node } from '../src/engine/node/Node';
import { stage } from '../src/engine/node/Stage';
import { ExampleScene, exampleUser } from '../src/game/modules/gallery/ExampleScene';
import { SystemManager } from '../src/manager/SystemManager';
import { registerManagers } from '../src/registerManagers';

const FRAME = 1 / 60;

/** Starts the client without a page, with a scene that has all layers. */
export async function boot(): Promise<ExampleScene> {
  host.source = new DiskSource('assets');
  registerManagers();
  App.register({ UserController: () => exampleUser });
  SystemManager.instance.startup();
  const scene = new Node('scene');
  const component = scene.addComponent(ExampleScene);
  stage.run(scene);
  await until(() => stage.root.getChildByName('GameManager'));
  return component;
}

/** Runs frames until something is there. */
export async function until<T>(find: () => T | null | undefined | false, seconds = 10): Promise<T> {
  const end = Date.now() + 1000 * seconds;
  for (;;) {
    const found = find();
    if (found) return found;
    if (Date.now() > end) throw new Error(`It didn't happen within ${seconds} seconds: ${find}`);
    stage.step(FRAME);
    await new Promise((resolve) => setTimeout(resolve));
  }
}

/** Runs the frames of some seconds of the game, as fast as they go. */
export async function pass(seconds: number): Promise<void> {
  for (let left = seconds; left > 0; left -= FRAME) {
    stage.step(FRAME);
    await new Promise((resolve) => setImmediate(resolve));
  }
}
