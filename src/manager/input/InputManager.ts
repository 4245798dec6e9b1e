/*
 * Key and touch events write into the static `Input` as they arrive, and the two frame hooks do
 * the rest. `update` derives the axis and the stick from the held keys, then `lateUpdate` ages the
 * states, so that a press, a release or a touch's end shows for one frame. Losing focus drops the
 * stick, and regaining it wipes the keys.
 */
import { host } from '../../engine/assets/source';
import { Component } from '../../engine/node/Component';
import { Node } from '../../engine/node/Node';
import { stage } from '../../engine/node/Stage';
import { windowSize } from '../../engine/node/windowSize';
import { keyboard } from '../../engine/touch/keyboard';
import { listen, type Touch, type TouchKind } from '../../engine/touch/listen';
import { Input, KeyCode, KeyStatus, TouchPhase } from './Input';

/** Where the keys' stick stands, in parts of the window from its centre, and how far it goes. */
const STICK_PLACE = -0.3;
const STICK_REACH = 68;

const PHASES: Readonly<Record<TouchKind, TouchPhase>> = {
  start: TouchPhase.Began,
  move: TouchPhase.Moved,
  end: TouchPhase.Ended,
  cancel: TouchPhase.Canceled,
};

let instance: InputManager | null = null;

/** Turns keys and touches into states that the game asks for in each frame, and W, A, S and D into a joystick. */
export class InputManager extends Component {
  /** Whoever reads the keys sees those of this frame. */
  static override order = -1;

  /** The tutorial switches it off while it waits for a certain touch. */
  isUsingKeyboardInput = true;
  /**
   * The keys stay in the table after `blur`, so only this flag keeps `update` from raising the
   * stick again.
   */
  private hasFocus = true;
  /**
   * Keys released one `lateUpdate` ago: they stay in the table as `none` until the next one
   * deletes them.
   */
  private discardKeyList: number[] = [];

  static get instance(): InputManager {
    if (instance?.isValid) return instance;
    const node = new Node('InputManager');
    node.zIndex = 10_000;
    instance = node.addComponent(InputManager);
    stage.persist(node);
    return instance;
  }

  protected override onLoad(): void {
    this.fit();
    windowSize.on('resize', this.fit, this);
    keyboard.on('down', this.keyDown, this);
    keyboard.on('up', this.keyUp, this);
    keyboard.on('focus', this.focus, this);
    keyboard.on('blur', this.blur, this);
    for (const kind of ['start', 'move', 'end', 'cancel'] as const)
      listen(this.node, kind, this.touch, { target: this });
  }

  protected override onDestroy(): void {
    windowSize.offTarget(this);
    keyboard.offTarget(this);
  }

  protected override update(): void {
    if (!this.isUsingKeyboardInput) return;
    const { LeftArrow, RightArrow, UpArrow, DownArrow, A, D, W, S } = KeyCode;
    const held = (...codes: readonly KeyCode[]): boolean => codes.some((code) => Input.getKey(code));
    // With both sides held, right beats left and down beats up: A and D together give 1.
    const x = held(RightArrow, D) ? 1 : held(LeftArrow, A) ? -1 : 0;
    const y = held(DownArrow, S) ? -1 : held(UpArrow, W) ? 1 : 0;
    Input.axis = { x, y };
    if (!host.native) this.moveStick(this.hasFocus && held(W, A, S, D));
  }

  protected override lateUpdate(): void {
    const { keyDic } = Input;
    // Unless it was pressed again meanwhile.
    for (const code of this.discardKeyList) if (keyDic.get(code) === KeyStatus.none) keyDic.delete(code);
    this.discardKeyList = [];
    for (const [code, status] of keyDic) {
      if (status === KeyStatus.keyDown) keyDic.set(code, KeyStatus.press);
      if (status !== KeyStatus.keyUp) continue;
      keyDic.set(code, KeyStatus.none);
      this.discardKeyList.push(code);
    }
    // Relies on the order of the enum: `Ended` and `Canceled` come last, so finished touches go
    // once their frame is over.
    Input.touches = Input.touches.filter(({ phase }) => phase < TouchPhase.Ended);
    for (const touch of Input.touches) touch.phase = TouchPhase.Stationary;
  }

  clearAllKeyStates(): void {
    Input.keyDic.clear();
    Input.axis = { x: 0, y: 0 };
    this.moveStick(false);
  }

  private moveStick(active: boolean): void {
    const stick = Input.virtualJoystick;
    if (!active && !stick.isActive) return;
    // The centre is taken only when the stick rises, so a resize while keys are held doesn't shift
    // it.
    if (active && !stick.isActive)
      stick.centerPosition = { x: STICK_PLACE * windowSize.width, y: STICK_PLACE * windowSize.height };
    stick.isActive = active;
    stick.direction = active ? { ...Input.axis } : { x: 0, y: 0 };
    stick.strength = Math.hypot(stick.direction.x, stick.direction.y);
    // The direction isn't normalised, so strength counts twice on the diagonal: 68 times 1.414 is
    // 96.17 on each axis, which is 136 from the centre instead of 68.
    const reach = STICK_REACH * stick.strength;
    stick.cursorPosition = {
      x: stick.centerPosition.x + stick.direction.x * reach,
      y: stick.centerPosition.y + stick.direction.y * reach,
    };
  }

  private keyDown(code: number): void {
    const key = toKey(code);
    // `none` is 0, so a key that is `none` or missing starts anew, while repeats of a held one
    // change nothing. Code 48 is kept as 96.
    if (!Input.keyDic.get(key)) Input.keyDic.set(key, KeyStatus.keyDown);
  }

  private keyUp(code: number): void {
    Input.keyDic.set(toKey(code), KeyStatus.keyUp);
  }

  private focus(): void {
    this.hasFocus = true;
    // A key let go while the page was away may never have sent its `up`, so none counts as held
    // any longer.
    this.clearAllKeyStates();
  }

  private blur(): void {
    this.hasFocus = false;
    this.moveStick(false);
  }

  /** Sees every touch and leaves it to what lies beneath. */
  private touch(touch: Touch): void {
    touch.through = true;
    const { id, x, y, kind } = touch;
    // One entry for each finger: the new one replaces the old and goes to the end.
    const others = Input.touches.filter(({ fingerId }) => fingerId !== id);
    Input.touches = [...others, { fingerId: id, x, y, phase: PHASES[kind] }];
  }

  private fit(): void {
    const { width, height } = windowSize;
    this.node.setPosition(width / 2, height / 2);
    this.node.setSize(width, height);
  }
}

/** The digits above the letters are those of the number pad. */
const toKey = (code: number): number => (code >= 48 && code <= 57 ? code + 48 : code);
