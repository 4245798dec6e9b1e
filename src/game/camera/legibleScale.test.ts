/*
 * Checks that `legibleScale` keeps letters of size 16 at 12 page pixels or more over several
 * windows and zooms. Window and camera are shared globals, so the hook resets both after each
 * test.
 */
import { afterEach, expect, test } from 'vitest';
import { windowSize } from '../../engine/node/windowSize';
import { CameraController } from './CameraController';
import { legibleScale } from './legibleScale';

afterEach(() => {
  windowSize.fit(1366, 768);
  CameraController.instance = null;
});

test('letters of the world can be read on small screens and from afar, and are never smaller than they were made', () => {
  for (const [width, height, zoomRatio] of [
    [844, 390, 1],
    [844, 390, 0.7],
    [667, 375, 0.8],
    [1366, 768, 0.5],
  ] as const) {
    windowSize.fit(width, height);
    // `legibleScale` reads nothing of the camera but `zoomRatio`, so this bare object is enough.
    CameraController.instance = { zoomRatio } as CameraController;
    expect(16 * legibleScale(16) * windowSize.scale * zoomRatio).toBeGreaterThanOrEqual(12);
  }
  windowSize.fit(1920, 1080);
  CameraController.instance = null;
  expect(legibleScale(16)).toBe(1);
});
