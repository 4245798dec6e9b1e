import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { calm } from '../../../../engine/tween/calm';
import { tween } from '../../../../engine/tween/Tween';
import { SoundId, SoundType } from '../../../../manager/sound/SoundId';
import { BaseView } from '../../../component/base/BaseView';
import { blow, MIDDLE } from '../../../component/pictures/blow';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { diePicture } from '../model/board';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.DICE_ANIMATION_VIEW]: Throw;
  }
}
interface Throw {
  /** The number that comes up. */
  readonly steps: number;
  /** The one that lay there before. */
  readonly from: number;
}

const UP = { y: 150, seconds: 0.26 } as const;
const FALL_SECONDS = 0.24;
/** It lies there until everybody has read it. */
const REST_SECONDS = 0.5;

/** A die is thrown where it lies on the board, and no tap disturbs it. */
export class TouziView extends BaseView<Throw> {
  die!: ResSprite;

  protected override start(): void {
    const { steps, from } = this.viewData;
    const { node } = this.die;
    const { y, angle } = node;
    const height = calm.isOn ? 0 : UP.y;
    const turn = calm.isOn ? 0 : 180;
    // That of the board goes when this one is seen.
    this.die.setSpriteFrame(diePicture(from), '', () => App.EventManager.emitEvent(GameEvent.DICE_MOVE_START));
    App.SoundManager.playEffect(`${SoundId.SKILL}swing`, SoundType.SKILL);
    this.trackTween(
      tween(node)
        .to(UP.seconds, { y: y + height, angle: angle + turn }, 'quadOut')
        .call(() => this.die.setSpriteFrame(diePicture(steps)))
        .to(FALL_SECONDS, { y, angle: angle + 2 * turn }, 'quadIn')
        .call(() => this.land())
        .delay(REST_SECONDS)
        .call(() => this.end())
        .start(),
    );
  }

  private land(): void {
    blow(this.die.node, MIDDLE);
    App.SoundManager.playEffect(`${SoundId.SKILL}hit_heavy`, SoundType.SKILL);
  }

  private end(): void {
    this.close();
    App.EventManager.emitEvent(GameEvent.DICE_MOVE_COMPLETE);
  }
}
