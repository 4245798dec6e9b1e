/*
 * Fades its node in, holds it and fades it out again, then closes itself; the three steps add up
 * to 2.1.
 */
import { tween } from '../../../../engine/tween/Tween';
import { PlainView } from '../../../component/base/BaseView';

/** Whitens the whole screen for a moment. */
export class WhiteFlashView extends PlainView {
  protected override start(): void {
    const { node } = this;
    // The fade starts from the current opacity, so it has to be 0 before the tween begins.
    node.opacity = 0;
    this.trackTween(
      tween(node)
        .to(0.7, { opacity: 255 })
        .delay(0.6)
        .to(0.8, { opacity: 0 })
        .call(() => this.close())
        .start(),
    );
  }
}
