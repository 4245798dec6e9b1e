import { beforeAll, expect, test, vi } from 'vitest';
import { App } from '../src/App';
import { AppConfig } from '../src/AppConfig';
import { ViewId } from '../src/config/ViewConst';
import { assets } from '../src/engine/assets/Assets';
import { frame } from '../src/engine/node/frame';
import type { Node } from '../src/engine/node/Node';
import { stage } from '../src/engine/node/Stage';
import { windowSize } from '../src/engine/node/windowSize';
import { instantiate, type Prefab } from '../src/engine/prefab/prefab';
import { LoadUtils } from '../src/framework/assets/LoadUtils';
import { framework } from '../src/framework/Framework';
import { Logger } from '../src/framework/log/Logger';
import { examples, openExample } from '../src/game/modules/gallery/openExample';
import { viewOf } from '../src/manager/views/View';
import { boot, pass, until } from './boot';

/** The sounds of opening and closing come a moment later. */
const SOUND_MS = 200;

beforeAll(async () => {
  Logger.setTags(0);
  console.log = () => {};
  await boot();
});

/** Beside the prefabs lie pieces that several of them share. */
const isView = (prefab: Prefab | undefined): boolean =>
  !!prefab?.tree.components.some(({ type }) => 'closePanel' in type.prototype);

/** The ids of all screens: prefabs with a view on their root. */
async function findViews(): Promise<string[]> {
  const found: string[] = [];
  for (const bundle of [await assets.loadBundle('mainRes'), await assets.loadBundle('res')])
    for (const path of [...bundle.paths('ui'), ...bundle.paths('prefabs')])
      if (bundle.has(path, ['tsx']) && isView(await bundle.prefab(path))) found.push(path);
  return found;
}

const countNodes = (node: Node): number => node.children.reduce((sum, child) => sum + countNodes(child), 1);

async function count(): Promise<object> {
  await new Promise((resolve) => setTimeout(resolve, SOUND_MS));
  await pass(4); // the frame timer sweeps every 200 frames
  await until(() => {
    App.SoundManager.dropRecent();
    return ![...assets.references.keys()].some((key) => key.startsWith('sound:'));
  });
  return {
    assets: [...assets.references].sort(),
    counts: [...LoadUtils.assetInfoMap.values()].map(({ path, count }) => `${path}: ${count}`).sort(),
    nodes: countNodes(stage.root),
    components: frame.components.length,
    listeners: App.EventManager.count,
    resizeListeners: windowSize.count,
    timers: [frame.timers.length, `${framework.timer}`],
  };
}

test('a link opens any screen that can do without data', { timeout: 120_000 }, async () => {
  const refusing: string[] = [];
  for (const id of Object.values(ViewId)) {
    const bundle = await assets.loadBundle(AppConfig.getBundleName(id));
    if (id in examples || !bundle.has(id, ['tsx'])) continue;
    const view = viewOf(instantiate(await bundle.prefab(id)));
    if (view && !view.fromLink) refusing.push(id);
  }
  // It shows what the world brings on the way.
  expect(refusing).toEqual([ViewId.MAP_LOADING]);
});

test('nothing is left of any screen after it was opened and closed ten times', { timeout: 120_000 }, async () => {
  const views = await findViews();
  expect(views.length).toBeGreaterThan(3);
  const openAndClose = async (id: string): Promise<void> => {
    openExample(id);
    const view = await until(() => App.ViewManager.hasView(id));
    await pass(0.1);
    view.close();
    expect(view.isValid).toBe(false);
  };
  /** The cells that wait for the next bag end with the scene. */
  const openAll = async (times: number): Promise<void> => {
    for (const id of views) for (let i = 0; i < times; i++) await openAndClose(id);
    stage.events.emit('sceneChange');
  };
  await openAll(1); // the mask and the sounds stay loaded
  let before: object = {};
  // What was still loading when its screen closed is let go when it arrives.
  await vi.waitFor(async () => expect((before = await count())).toEqual(await count()), { timeout: 20_000 });
  await openAll(10);
  await vi.waitFor(async () => expect(await count()).toEqual(before), { timeout: 20_000 });
});
