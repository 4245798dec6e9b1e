import type { Component } from '../../../engine/node/Component';
import { stage } from '../../../engine/node/Stage';
import { contains, worldBox } from '../../../engine/node/space';
import type { Touch } from '../../../engine/touch/listen';

const DOUBLE_TAP_MS = 300;
/** A slow device needs longer until it hears the second half. */
const FRAMES = 7;
/** Window pixels. */
const NEAR = 40;
let last: {
  readonly button: Component;
  readonly time: number;
  readonly frame: number;
  readonly x: number;
  readonly y: number;
} | null = null;

/** The second half of a double tap isn't meant for another button that the first half has brought under the finger. */
export const echo = {
  tapped(button: Component, { x, y }: Touch): void {
    last = { button, time: Date.now(), frame: stage.frames, x, y };
  },
  isEcho: (button: Component, { x, y }: Touch): boolean =>
    !!last &&
    last.button !== button &&
    (Date.now() - last.time < DOUBLE_TAP_MS || stage.frames < last.frame + FRAMES) &&
    Math.hypot(x - last.x, y - last.y) < NEAR &&
    contains(worldBox(button.node), last),
  /** The next tap is a new one, however soon it comes. */
  forget(): void {
    last = null;
  },
};
