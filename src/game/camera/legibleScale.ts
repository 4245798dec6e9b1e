import { windowSize } from '../../engine/node/windowSize';
import { CameraController } from './CameraController';

/** Of letters on the screen, in pixels of the page. */
const LEAST_SIZE = 12;
/** A camera on its way shall not change every name in every frame. */
const STEPS = 10;

/** How much larger letters of this size have to be in the world, so that they can be read on any screen. */
export function legibleScale(size: number): number {
  const shown = size * windowSize.scale * (CameraController.instance?.zoomRatio ?? 1);
  return Math.max(1, Math.ceil((STEPS * LEAST_SIZE) / shown) / STEPS);
}
