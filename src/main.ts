import { assets } from './engine/assets/Assets';
import { Canvas } from './engine/components/Canvas';
import { Node } from './engine/node/Node';
import { stage } from './engine/node/Stage';
import { instantiate } from './engine/prefab/prefab';
import { SystemManager } from './manager/SystemManager';
import { openPage } from './platform/page';
import { registerManagers } from './registerManagers';

await openPage(import.meta.glob('/assets/*/**/*.tsx'));
registerManagers();
SystemManager.instance.startup();

const view = new URLSearchParams(location.search).get('view');
if (view && view !== 'gallery') {
  const { showExample } = await import('./game/modules/gallery/showExample');
  await showExample(view);
} else {
  const scene = new Node('scene');
  scene.addComponent(Canvas);
  stage.run(scene);
  scene.addChild(instantiate(await assets.load('prefab', 'ui/gallery/gallery')));
  setTimeout(() => Object.assign(globalThis, { ready: true }), 1500);
}
