import { assets } from './engine/assets/Assets';
import { Canvas } from './engine/components/Canvas';
import { Node } from './engine/node/Node';
import { stage } from './engine/node/Stage';
import { instantiate } from './engine/prefab/prefab';
import { openPage } from './platform/page';

await openPage(import.meta.glob('/assets/*/**/*.tsx'));
assets.bundleOf = (path) => (path.startsWith('ui/') ? 'mainRes' : 'res');
const scene = new Node('scene');
scene.addComponent(Canvas);
stage.run(scene);
scene.addChild(instantiate(await assets.load('prefab', 'ui/gallery/gallery')));
setTimeout(() => Object.assign(globalThis, { ready: true }), 1500);
