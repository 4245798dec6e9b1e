import { assets } from '../engine/assets/Assets';
import type { Node } from '../engine/node/Node';
import { stage } from '../engine/node/Stage';
import { instantiate } from '../engine/prefab/prefab';

/** Changes to another scene as soon as it is loaded. Rejects if it can't be had: the old one stays. */
export async function openScene(name: string, bundle: string): Promise<Node> {
  const scene = instantiate(await assets.load('scene', name, bundle));
  stage.run(scene);
  return scene;
}
