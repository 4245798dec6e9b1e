/*
 * Throws the dice up, lets their faces flicker on a timer and lands them on the two given points.
 * The spin timer, the tweens and the closing timer start together in start, and their lengths have
 * to fit: landing comes after 0.54 seconds, closing after 1.14. However it ends, the window closes
 * first and then reports that the dice are done.
 */
import { App } from '../../../../../App';
import { GameEvent } from '../../../../../config/GameEvent';
import { calm } from '../../../../../engine/tween/calm';
import { tween } from '../../../../../engine/tween/Tween';
import { SoundId, SoundType } from '../../../../../manager/sound/SoundId';
import { BaseView } from '../../../../component/base/BaseView';
import { blow, SMALL } from '../../../../component/pictures/blow';
import type { Die } from './Die';

declare module '../../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.ABYSS_FUBEN_TOUZI_VIEW]: Points;
  }
}
interface Points {
  readonly point1: number;
  readonly point2: number;
}

const HEIGHT = 150;
const [UP_SECONDS, FALL_SECONDS] = [0.28, 0.26] as const;
const TURNS = 360;
/** They lie there until they have been counted. */
const REST_SECONDS = 0.6;
/** Seconds between two faces while they spin. */
const SPIN = 0.06;
const FACES = 6;
const isFace = (number: number): boolean => number >= 1 && number <= FACES;

/** Two dice are thrown where they lie, and no tap disturbs them. */
export class FubenTouziView extends BaseView<Points> {
  dice: Die[] = [];

  protected override start(): void {
    const { point1, point2 } = this.viewData;
    const points = [point1, point2];
    // A point outside 1 to 6 skips the throw but still ends properly, so whoever waits for the
    // event isn't left hanging.
    if (!points.every(isFace)) return this.end();
    App.SoundManager.playEffect(`${SoundId.SKILL}swing`, SoundType.SKILL);
    let spins = 0;
    // The counter goes up once per die, not per tick. With two dice the first shows 2, 4, 6 and
    // the second 5, 1, 3, so they don't look alike.
    const spin = (): void => this.dice.forEach((die, i) => die.show(1 + ((++spins + 2 * i) % FACES)));
    this.schedule(spin, SPIN);
    spin();
    this.dice.forEach((die, i) => this.throwDie(die, points[i]!, i ? -TURNS : TURNS, () => this.unschedule(spin)));
    this.scheduleOnce(this.end, UP_SECONDS + FALL_SECONDS + REST_SECONDS);
  }

  private throwDie(die: Die, point: number, turns: number, onLand: () => void): void {
    const { node } = die;
    const { y, angle } = node;
    // In calm mode the die stays where it is, but the tweens keep their length, so landing and
    // closing come at the same times.
    const [height, turn] = calm.isOn ? [0, 0] : [HEIGHT, turns];
    this.trackTween(
      tween(node)
        .to(UP_SECONDS, { y: y + height, angle: angle + turn / 2 }, 'quadOut')
        .to(FALL_SECONDS, { y, angle: angle + turn }, 'quadIn')
        .call(() => {
          // The spin must stop before the point is shown, or its next tick would cover the result
          // with another face.
          onLand();
          die.show(point);
          blow(node, SMALL);
          App.SoundManager.playEffect(`${SoundId.SKILL}hit_heavy`, SoundType.SKILL);
        })
        .start(),
    );
  }

  /**
   * An arrow field keeps its this when the scheduler calls it.
   */
  private readonly end = (): void => {
    this.close();
    App.EventManager.emitEvent(GameEvent.DICE_MOVE_COMPLETE);
  };
}
