/*
 * Plays the level-up sound, shows the new level and runs one tween on the banner, whose last step
 * closes the view, so the player needs to do nothing.
 */
import { App } from '../../../../App';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { tween } from '../../../../engine/tween/Tween';
import { SoundId, SoundType } from '../../../../manager/sound/SoundId';
import { BaseView } from '../../../component/base/BaseView';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.UpgradeView]: Rise;
  }
}
interface Rise {
  readonly lv: number;
}

/** The player has reached a new level. It goes away by itself. */
export class UpgradeView extends BaseView<Rise> {
  levelLb!: Label;
  banner!: Node;

  protected override onLoad(): void {
    App.SoundManager.playEffect(SoundId.LEVEL_UP, SoundType.COMMON);
    this.levelLb.string = `${this.viewData.lv}`;
    // Read before the tween moves the banner, so the exit is relative to its resting place: from y
    // 100 it fades out towards 140.
    const { y } = this.banner;
    tween(this.banner)
      .set({ scale: 0.5, opacity: 0 })
      .to(0.25, { scale: 1, opacity: 255 }, 'backOut')
      .delay(1.5)
      .to(0.25, { y: y + 40, opacity: 0 }, 'quadIn')
      .call(() => this.close())
      .start();
  }
}
