/*
 * Plays through the guides step by step in the booted app, opening windows and tapping targets,
 * and gathers the targets that can't be found, so that one run names them all.
 */
import { expect, test } from 'vitest';
import { App } from '../src/App';
import { CFG_GuideEx } from '../src/config/newCfg/core/CFG_GuideEx';
import { findViewId } from '../src/config/ViewConst';
import { assets } from '../src/engine/assets/Assets';
import { openExample } from '../src/game/modules/gallery/openExample';
import { findTarget, MAIN_SCREEN } from '../src/game/modules/guide/model/findTarget';
import { boot, finishStory, pass, tap, until } from './boot';

test('what a guide points at in a window is there', { timeout: 120_000 }, async () => {
  console.log = () => {};
  await boot();
  finishStory();
  const bundle = await assets.loadBundle('mainRes');
  const missing: string[] = [];
  for (const [, steps] of CFG_GuideEx.getStepList()) {
    // Cleared between guides only: within a guide the windows stay, as a later step may need them.
    App.ViewManager.closeAll();
    for (const { view, target } of steps) {
      const id = findViewId(view);
      // Passes over steps on the main screen, views without an id and those without a tsx file in
      // the bundle.
      if (view === MAIN_SCREEN || !id || !bundle.has(id, ['tsx'])) continue;
      if (!App.ViewManager.isOpened(id)) openExample(id);
      // The next step may point at what this one opens.
      const node = await until(() => findTarget(view, target)).catch(() => null);
      if (!node) missing.push(`${view}/${target}`);
      await pass(0.5); // it is laid out
      // The node may have been destroyed during the wait.
      if (node?.isValid) tap(node);
    }
  }
  expect(missing).toEqual([]);
});
