import { afterEach, expect, test, vi } from 'vitest';
import { stage } from '../node/Stage';
import { PageSource } from './PageSource';

vi.hoisted(() => vi.stubGlobal('navigator', { userAgent: '' })); // Pixi asks for it when it is loaded

afterEach(() => {
  vi.useRealTimers();
  stage.isLoading = false;
});

test('what nobody waits for comes when no file is on its way and no loading screen is open', async () => {
  vi.useFakeTimers();
  let arrive = (_module: unknown): void => {};
  const source = new PageSource({ '/assets/res/box.tsx': () => new Promise((resolve) => (arrive = resolve)) });
  const later = vi.fn();
  const after = async (ms: number): Promise<number> => {
    await vi.advanceTimersByTimeAsync(ms);
    return later.mock.calls.length;
  };
  stage.isLoading = true;
  const box = source.prefab('res', 'box.tsx');
  source.whenIdle(later);
  expect(await after(1000)).toBe(0);
  stage.isLoading = false;
  expect(await after(1000)).toBe(0);
  arrive({ default: 'box' });
  expect(await box).toBe('box');
  expect([await after(100), await after(1000)]).toEqual([0, 1]);
});

test('a prefab that the page does not list is asked for elsewhere; a missing one is named', async () => {
  const source = new PageSource({}, async (path) => (path === '/assets/res/far.tsx' ? { default: 'far' } : undefined));
  expect(await source.prefab('https://host/res', 'far.tsx')).toBe('far');
  await expect(source.prefab('res', 'gone.tsx')).rejects.toThrow('gone.tsx');
});
