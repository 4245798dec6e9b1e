import { App } from '../../App';
import { assets } from '../../engine/assets/Assets';
import type { Node } from '../../engine/node/Node';
import { stage } from '../../engine/node/Stage';
import { instantiate } from '../../engine/prefab/prefab';

/** To the login. Test accounts name themselves first. */
export function openLogin(): Promise<Node> {
  const isTest = App.SdkManger.getSdkBase()?.SdkName === 'SdkBase';
  return isTest ? openScene('MainScene_web', 'main') : openScene('LoadingScene', 'Game');
}

/** Changes to another scene as soon as it is loaded. Rejects if it can't be had: the old one stays. */
export async function openScene(name: string, bundle: string, onProgress?: (share: number) => void): Promise<Node> {
  const pictures = onProgress ? await loadPictures(name, bundle, onProgress) : [];
  const scene = instantiate(await assets.load('scene', name, bundle));
  for (const picture of pictures) assets.release('frame', picture); // the scene holds them now
  stage.run(scene);
  return scene;
}

/** What a scene shows is most of what it loads. One that is missing doesn't keep the scene closed. */
async function loadPictures(
  name: string,
  bundle: string,
  onProgress: (share: number) => void,
): Promise<readonly string[]> {
  await assets.preload('scene', [name], bundle);
  const { pictures } = await assets.bundles.get(bundle)!.prefab(name);
  let done = 0;
  const loads = pictures.map(async (picture) => {
    const isThere = await assets.load('frame', picture).then(
      () => true,
      () => false,
    );
    onProgress(++done / pictures.length);
    return isThere;
  });
  const there = await Promise.all(loads);
  return pictures.filter((_, i) => there[i]);
}
