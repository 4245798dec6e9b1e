import { App } from '../../../App';
import { assets } from '../../../engine/assets/Assets';
import { Sprite } from '../../../engine/components/Sprite';
import { Node } from '../../../engine/node/Node';
import { stage } from '../../../engine/node/Stage';
import { instantiate } from '../../../engine/prefab/prefab';
import { framework } from '../../../framework/Framework';
import { Logger } from '../../../framework/log/Logger';
import { FillWindow } from '../../../manager/views/FillWindow';
import { viewOf } from '../../../manager/views/View';
import { ExampleScene, exampleUser } from './ExampleScene';
import { loadTables } from './loadTables';
import { examples, openExample } from './openExample';
import { waitUntilDrawn } from './waitUntilDrawn';

const BACKDROP = 'ui/common/common/backdrop-title';

/**
 * Opens one screen over a picture of the world. The name is a view id, or the path of any prefab; behind a "#" follows which
 * of its examples.
 */
export async function showExample(name: string): Promise<void> {
  App.register({ UserController: () => exampleUser });
  Logger.setTags(0);
  await loadTables();
  const scene = new Node('scene');
  const example = scene.addComponent(ExampleScene);
  const { MapLayer, UILayer } = example;
  stage.run(scene);
  const world = MapLayer.addChild(new Node('world'));
  world.addComponent(FillWindow).scales = true;
  world.addComponent(Sprite).picture = BACKDROP;
  await example.ready;

  const path = name.split('#')[0]!;
  const piece = instantiate(await assets.load('prefab', path));
  const isScreen = !!viewOf(piece);
  if (isScreen || name in examples) openExample(name);
  else UILayer.addChild(piece);
  while (isScreen && !App.ViewManager.isOpened(path)) await frame();
  await waitUntilDrawn();
  framework.timer.pause(); // a screen that closes by itself waits for its picture
}

const frame = (): Promise<void> => new Promise((resolve) => setTimeout(resolve, 16));
