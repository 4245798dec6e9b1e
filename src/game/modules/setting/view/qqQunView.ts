/*
 * Opens with its content growing from nothing and closes with it shrinking back. The close button
 * starts the shrinking, and the view closes only when that tween ends.
 */
import type { Node } from '../../../../engine/node/Node';
import { tween } from '../../../../engine/tween/Tween';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.WX_QUN_VIEW]: undefined;
  }
}

const SECONDS = 0.5;

/** Invites the player to the chat group of those who play. */
export class qqQunView extends PlainView {
  override showMask = true;
  override showMaskTips = false;

  content!: Node;
  /** Behind the picture, over the whole screen. */
  btn_close!: UIButton;

  protected override start(): void {
    this.btn_close.setOnClick(this.shrink, this);
    // Set before the tween starts, because it grows from the present scale.
    this.content.scale = 0;
    this.trackTween(tween(this.content).to(SECONDS, { scale: 1 }, 'backOut').start());
  }

  private shrink(): void {
    // A tap during the opening would leave two tweens writing the same scale. Shrinking starts
    // from whatever scale was reached.
    this.stopAllTrackedTweens();
    this.trackTween(
      tween(this.content)
        .to(SECONDS, { scale: 0 }, 'backIn')
        .call(() => this.close())
        .start(),
    );
  }
}
