import type { Point } from '../../engine/node/space';

export enum KeyStatus {
  none,
  keyDown,
  press,
  keyUp,
}

/** Codes of the keys that the game knows. Digits above the letters count as those of the number pad. */
export enum KeyCode {
  None = 0,
  Enter = 13,
  Ctrl = 17,
  Alt = 18,
  Escape = 27,
  Space = 32,
  LeftArrow = 37,
  UpArrow = 38,
  RightArrow = 39,
  DownArrow = 40,
  A = 65,
  D = 68,
  S = 83,
  W = 87,
  Num0 = 96,
  Num9 = 105,
}

export enum TouchPhase {
  Began,
  Moved,
  Stationary,
  Ended,
  Canceled,
}

export interface TouchData extends Point {
  readonly fingerId: number;
  phase: TouchPhase;
}

/** A stick that the keys move. Places count from the centre of the window. */
export interface VirtualJoystickData {
  direction: Point;
  /** 1 straight ahead, more on the diagonal. */
  strength: number;
  isActive: boolean;
  centerPosition: Point;
  cursorPosition: Point;
}

const zero = (): Point => ({ x: 0, y: 0 });

/** What the player's hands do in this frame. `InputManager` keeps it up to date. */
export class Input {
  static axis = zero();
  static readonly keyDic = new Map<number, KeyStatus>();
  static touches: TouchData[] = [];
  static readonly virtualJoystick: VirtualJoystickData = {
    direction: zero(),
    strength: 0,
    isActive: false,
    centerPosition: zero(),
    cursorPosition: zero(),
  };

  /** In the frame in which it went down. */
  static getKeyDown(code: KeyCode): boolean {
    return Input.keyDic.get(code) === KeyStatus.keyDown;
  }

  static getKey(code: KeyCode): boolean {
    const status = Input.keyDic.get(code);
    return status === KeyStatus.keyDown || status === KeyStatus.press;
  }

  static getKeyUp(code: KeyCode): boolean {
    return Input.keyDic.get(code) === KeyStatus.keyUp;
  }

  static getTouch(fingerId: number): TouchData | null {
    return Input.touches.find((touch) => touch.fingerId === fingerId) ?? null;
  }

  static getVirtualJoystick(): VirtualJoystickData {
    return Input.virtualJoystick;
  }

  /** Whether the keys are moving the stick. */
  static isUsingKeyboardInput(): boolean {
    return Input.virtualJoystick.isActive;
  }
}
