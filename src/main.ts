import { SystemManager } from './manager/SystemManager';
import { openScene } from './manager/views/openScene';
import { checkVersion } from './platform/checkVersion';
import { cover } from './platform/cover';
import { openPage } from './platform/page';
import { loadPrefab, loginPrefabs } from './platform/prefabs';
import { registerManagers } from './registerManagers';

/** Not at the top of the file: whatever shares code with it would wait for its end. */
async function main(): Promise<void> {
  await openPage(loginPrefabs, loadPrefab);
  registerManagers();
  SystemManager.instance.startup();
  const view = new URLSearchParams(location.search).get('view');
  if (import.meta.env.DEV && view) return showAlone(view);
  await checkVersion();
  await openScene('MainScene_web', 'main', cover.tell);
  cover.lift();
  Object.assign(globalThis, { ready: true });
}

/**
 * Screens without the game around them have pictures taken of them, once they are `ready`. Only the development server shows
 * them.
 */
async function showAlone(view: string): Promise<void> {
  cover.remove();
  (await import('./registerAll')).registerAll();
  const { waitUntilDrawn } = await import('./game/modules/gallery/waitUntilDrawn');
  if (view === 'skeletons') {
    await openScene('SpineTest', 'main');
    await waitUntilDrawn();
  } else if (view.startsWith('world')) {
    const { showWorld } = await import('./game/modules/gallery/showWorld');
    await showWorld(Number(view.slice('world'.length)) || 1);
    await waitUntilDrawn();
  } else {
    const { showExample } = await import('./game/modules/gallery/showExample');
    await showExample(view === 'gallery' ? 'ui/gallery/gallery' : view);
  }
  Object.assign(globalThis, { ready: true });
}

void main();
