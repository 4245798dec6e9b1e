import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import type { Node } from '../../../../engine/node/Node';
import type { Point } from '../../../../engine/node/space';
import { listen, type Touch } from '../../../../engine/touch/listen';
import { placeIn } from '../../../../engine/touch/Touches';
import { Input } from '../../../../manager/input/Input';
import { InputManager } from '../../../../manager/input/InputManager';
import { BComponent } from '../../../component/base/BComponent';
import { GameController } from '../../../control/GameController';
import { MapManager } from '../../../map/MapManager';
import { FightEvent } from '../../../unit/fight/FightEvent';
import { HeroManager } from '../../../unit/team/HeroManager';
import type { Joystick } from '../../commonComp/fights/Joystick';

/** A finger this close to the middle doesn't steer. */
const DEAD_ZONE = 8;

enum Hand {
  none,
  finger,
  keys,
}

/** Steers the hero by a finger on the left of the screen, or by the keys. The stick appears where it's needed. */
export class JoystickController extends BComponent {
  joyStick!: Joystick;
  /** Where a drag begins. */
  touchNode!: Node;

  private hand = Hand.none;
  /** Others may touch the screen meanwhile. */
  private finger = 0;

  protected override start(): void {
    InputManager.instance; // begins to listen to the keys
    this.listen(GameEvent.HIDE_JOYSTICK, this.onHideJoystick);
    this.onHideJoystick();
    listen(this.touchNode, 'start', (touch) => this.onJoystickTouchStart(touch));
    listen(this.touchNode, 'move', (touch) => this.onJoystickTouchMove(touch));
    for (const kind of ['end', 'cancel'] as const)
      listen(this.touchNode, kind, (touch) => this.onJoystickTouchEnd(touch));
  }

  // Finger

  private onJoystickTouchStart(touch: Touch): void {
    if (this.hand === Hand.finger || GameController.instance.checkSecretRealmAutoExcute(true)) return;
    Input.virtualJoystick.isActive = false; // the finger takes over from the keys
    this.finger = touch.id;
    this.begin(Hand.finger, this.placeOf(touch));
  }
  private onJoystickTouchMove(touch: Touch): void {
    if (this.hand !== Hand.finger || touch.id !== this.finger) return;
    const place = this.placeOf(touch);
    this.joyStick.show(); // a change of the map has hidden it
    const { x, y } = this.joyStick.starPoint!;
    const pull = { x: place.x - x, y: place.y - y };
    if (Math.hypot(pull.x, pull.y) < DEAD_ZONE) return;
    this.steer(pull, place);
  }
  private onJoystickTouchEnd(touch: Touch): void {
    if (this.hand === Hand.finger && touch.id === this.finger) this.end();
  }
  private placeOf(touch: Touch): Point {
    return placeIn(this.joyStick.node.parent!, touch);
  }

  // Keys

  protected override update(): void {
    const keys = Input.virtualJoystick;
    if (this.hand === Hand.finger || (!keys.isActive && this.hand === Hand.none)) return;
    const game = GameController.instance;
    if (!game.isCanControlPlayer() || game.checkSecretRealmAutoExcute()) return;
    if (MapManager.curMap?.mainPlayer?.isDie()) keys.isActive = false;
    if (!keys.isActive) return this.end();
    if (this.hand === Hand.none) {
      this.begin(Hand.keys, keys.centerPosition);
      App.EventManager.emitEvent(FightEvent.STOP_NAVI_WALK);
    }
    this.steer(keys.direction, keys.cursorPosition);
  }

  // Both

  private begin(hand: Hand, place: Point): void {
    this.hand = hand;
    this.joyStick.setStartPoint(place);
    this.joyStick.show();
    if (!MapManager.curMap) return;
    HeroManager.instance.startSteering();
    App.EventManager.emitEvent(GameEvent.JOYSTICK_TOUCH);
    App.EventManager.emitEvent(GameEvent.CANCEL_RIDE_PREPARE_ACTION);
  }
  /** The tutorial keeps the hero in place while it waits for a certain touch. */
  private steer(direction: Point, cursor: Point): void {
    const heroes = HeroManager.instance;
    const isFree = InputManager.instance.isUsingKeyboardInput && GameController.instance.isCanControlPlayer();
    if (!isFree || heroes.mainPlayer?.isDie()) return;
    heroes.steer(direction);
    this.joyStick.cursorTo(cursor, heroes.joyMoveDir);
  }
  private end(): void {
    this.hand = Hand.none;
    HeroManager.instance.stopSteering();
    this.joyStick.resetPos();
    this.reset();
  }

  /** On a new map. A finger that still holds the stick steers on with its next move, and keys that are held begin anew. */
  reset(): void {
    if (this.hand !== Hand.none) HeroManager.instance.stopSteering();
    if (this.hand === Hand.keys) this.hand = Hand.none;
    this.joyStick.resetCursor();
    this.onHideJoystick();
  }
  onHideJoystick(): void {
    this.joyStick.hide();
  }
}
