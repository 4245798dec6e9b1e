/*
 * Feeds key and focus events into the shared `keyboard`, steps the stage by hand as frames and
 * compares what the static `Input` holds, which is why the keys are cleared before each test.
 */
import { beforeEach, expect, test } from 'vitest';
import { stage } from '../../engine/node/Stage';
import { keyboard } from '../../engine/touch/keyboard';
import { Input, KeyCode, KeyStatus } from './Input';
import { InputManager } from './InputManager';

const { W, A, D } = KeyCode;
const frame = (): void => stage.step(1 / 60);

beforeEach(() => {
  stage.clear();
  InputManager.instance.clearAllKeyStates();
  frame();
});

test('a key is down for one frame, then held, then up for one frame, and can be pressed again at once', () => {
  const seen: (KeyStatus | undefined)[] = [];
  // Reads before stepping, because the step ends the frame and ages the state: `keyDown` would
  // already be `press` afterwards.
  const look = (): void => {
    seen.push(Input.keyDic.get(W));
    frame();
  };
  keyboard.emit('down', W);
  look();
  keyboard.emit('down', W); // the system repeats it
  look();
  keyboard.emit('up', W);
  look();
  keyboard.emit('down', W);
  look();
  look();
  expect(seen).toEqual([KeyStatus.keyDown, KeyStatus.press, KeyStatus.keyUp, KeyStatus.keyDown, KeyStatus.press]);
});

test('the keys move a stick until the page loses the player', () => {
  for (const key of [W, A, D]) keyboard.emit('down', key);
  frame();
  const { strength, centerPosition, cursorPosition } = Input.virtualJoystick;
  expect([Input.axis, strength.toFixed(3)]).toEqual([{ x: 1, y: 1 }, '1.414']);
  // The stick's reach of 68 times the strength 1.414 gives 96.17, times the direction's x of 1.
  expect(cursorPosition.x - centerPosition.x).toBeCloseTo(96.17, 1);
  keyboard.emit('blur');
  expect(Input.isUsingKeyboardInput()).toBe(false);
  keyboard.emit('focus');
  frame();
  expect([Input.axis, Input.keyDic.size]).toEqual([{ x: 0, y: 0 }, 0]);
});
