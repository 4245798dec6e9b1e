import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import type { Node } from '../../../../engine/node/Node';
import type { Point } from '../../../../engine/node/space';
import { listen, type Touch } from '../../../../engine/touch/listen';
import { placeIn } from '../../../../engine/touch/Touches';
import { Input } from '../../../../manager/Input';
import { InputManager } from '../../../../manager/InputManager';
import { BComponent } from '../../../component/BComponent';
import { GameController } from '../../../control/GameController';
import { HeroManager } from '../../../unit/team/HeroManager';
import type { Joystick } from './Joystick';

/** A finger this close to the middle doesn't steer. */
const DEAD_ZONE = 8;

enum Hand {
  none,
  finger,
  keys,
}

/** Steers the hero by a finger on the left of the screen, or by the keys. */
export class JoystickController extends BComponent {
  joyStick!: Joystick;
  /** Where a drag begins. */
  touchNode!: Node;

  private hand = Hand.none;
  private centre: Point = { x: 0, y: 0 };

  protected override onLoad(): void {
    InputManager.instance; // begins to listen to the keys
    App.EventManager.addEventListener(GameEvent.HIDE_JOYSTICK, this.reset, this);
    listen(this.touchNode, 'start', (touch) => this.onStart(touch));
    listen(this.touchNode, 'move', (touch) => this.onMove(touch));
    listen(this.touchNode, 'end', () => this.onEnd());
    listen(this.touchNode, 'cancel', () => this.onEnd());
  }

  // Finger

  private placeOf(touch: Touch): Point {
    return placeIn(this.joyStick.node.parent!, touch);
  }
  private onStart(touch: Touch): void {
    this.centre = this.placeOf(touch);
    this.begin(Hand.finger);
    this.joyStick.show(this.centre);
  }
  private onMove(touch: Touch): void {
    if (this.hand !== Hand.finger) return;
    this.joyStick.show(this.centre);
    const { x, y } = this.placeOf(touch);
    const pull = { x: x - this.centre.x, y: y - this.centre.y };
    this.joyStick.pull(pull);
    if (Math.hypot(pull.x, pull.y) >= DEAD_ZONE) this.steer(pull);
  }
  private onEnd(): void {
    if (this.hand === Hand.finger) this.end();
  }

  // Keys

  protected override update(): void {
    const { isActive, direction } = Input.virtualJoystick;
    if (this.hand === Hand.finger) return;
    if (!isActive) {
      if (this.hand === Hand.keys) this.end();
      return;
    }
    if (this.hand === Hand.none) this.begin(Hand.keys);
    this.joyStick.show();
    this.joyStick.pull({ x: direction.x * this.joyStick.maxLength, y: direction.y * this.joyStick.maxLength });
    this.steer(direction);
  }

  private begin(hand: Hand): void {
    this.hand = hand;
    HeroManager.instance.startSteering();
    App.EventManager.emitEvent(GameEvent.JOYSTICK_TOUCH);
    App.EventManager.emitEvent(GameEvent.CANCEL_RIDE_PREPARE_ACTION);
  }
  private steer(direction: Point): void {
    if (GameController.instance.isCanControlPlayer()) HeroManager.instance.steer(direction);
  }

  private end(): void {
    this.reset();
    this.hand = Hand.none;
  }

  /** The hero stands still, for example on a new map. A finger that still holds the stick steers on with its next move. */
  reset(): void {
    this.joyStick.rest();
    if (this.hand !== Hand.none) HeroManager.instance.stopSteering();
  }
}
