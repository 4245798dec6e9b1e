import { App } from '../App';
import { assets } from '../engine/assets/Assets';
import type { Node } from '../engine/node/Node';
import { stage } from '../engine/node/Stage';
import { instantiate } from '../engine/prefab/prefab';

/** To the login. Test accounts name themselves first. */
export function openLogin(): Promise<Node> {
  const isTest = App.SdkManger.getSdkBase()?.SdkName === 'SdkBase';
  return isTest ? openScene('MainScene_web', 'main') : openScene('LoadingScene', 'Game');
}

/** Changes to another scene as soon as it is loaded. Rejects if it can't be had: the old one stays. */
export async function openScene(name: string, bundle: string): Promise<Node> {
  const scene = instantiate(await assets.load('scene', name, bundle));
  stage.run(scene);
  return scene;
}
