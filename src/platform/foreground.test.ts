/*
 * Plays one scenario against both sources of visibility news: a document that fires
 * `visibilitychange`, and a global `wx` with listeners of its own. Each maker installs its fake
 * global and returns a switch that hides or shows it.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { watchForeground } from './foreground';

afterEach(() => vi.unstubAllGlobals());

function makePage(): (isHidden: boolean) => void {
  const page = Object.assign(new EventTarget(), { hidden: false });
  vi.stubGlobal('document', page);
  return (isHidden) => {
    // Set before the event, which carries no state: the listener reads `hidden` while it is
    // dispatched.
    page.hidden = isHidden;
    page.dispatchEvent(new Event('visibilitychange'));
  };
}
function makeMiniGame(): (isHidden: boolean) => void {
  const [shows, hides] = [new Set<() => void>(), new Set<() => void>()];
  vi.stubGlobal('wx', {
    onShow: (listener: () => void) => shows.add(listener),
    onHide: (listener: () => void) => hides.add(listener),
    offShow: (listener: () => void) => shows.delete(listener),
    offHide: (listener: () => void) => hides.delete(listener),
  });
  return (isHidden) => {
    for (const listener of isHidden ? hides : shows) listener();
  };
}

test.each([
  ['a page', makePage],
  ['a mini-game', makeMiniGame],
])('%s tells when the player goes and comes back, until nobody wants to know', (_, make) => {
  const told: string[] = [];
  const turn = make();
  const end = watchForeground(
    () => told.push('back'),
    () => told.push('gone'),
  );
  turn(true);
  turn(false);
  end();
  // Once ended, a further hiding must leave `told` at its two entries.
  turn(true);
  expect(told).toEqual(['gone', 'back']);
});
