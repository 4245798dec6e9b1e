import { App } from '../../../App';
import { AppConfig } from '../../../AppConfig';
import { assets } from '../../../engine/assets/Assets';
import { Sprite } from '../../../engine/components/Sprite';
import { Node } from '../../../engine/node/Node';
import { stage } from '../../../engine/node/Stage';
import { Logger } from '../../../framework/log/Logger';
import { FillWindow } from '../../../manager/FillWindow';
import { ExampleScene, exampleUser } from './ExampleScene';
import { examples, exampleTables } from './examples';

const BACKDROP = 'ui/common/common/backdrop-title';
const TABLES = 'config/config';
/** After it was opened: pictures may still be on their way. */
const SETTLE_MS = 1500;

/**
 * Opens one screen over a picture of the world. The name is a view id; behind a "#" follows which of its examples. `ready`
 * tells scripts that the screen stands.
 */
export async function showExample(name: string): Promise<void> {
  App.register({ UserController: () => exampleUser });
  Logger.setTags(0);
  await loadTables();
  const scene = new Node('scene');
  scene.addComponent(ExampleScene);
  stage.run(scene);
  const world = scene.getChildByName('MapLayer')!.addChild(new Node('world'));
  world.addComponent(FillWindow).scales = true;
  world.addComponent(Sprite).picture = BACKDROP;

  const [id = ''] = name.split('#');
  while (!stage.root.getChildByName('GameManager')) await frame();
  const data = examples[name]?.();
  if (data !== null) App.ViewManager.show(id, data);
  while (data !== null && !App.ViewManager.isOpened(id)) await frame();
  setTimeout(() => Object.assign(globalThis, { ready: true }), SETTLE_MS);
}

const frame = (): Promise<void> => new Promise((resolve) => setTimeout(resolve, 16));

/** The game's own tables, and example rows for those that it doesn't have. */
async function loadTables(): Promise<void> {
  const bundle = await assets.loadBundle(AppConfig.mainResBundle);
  if (bundle.has(TABLES)) App.ResManager.addArchive('config', await assets.load('bytes', TABLES, bundle.name));
  App.ResManager.setChromeCfg(exampleTables);
}
