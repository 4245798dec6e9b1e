import { stopTweens, tween } from '../../../engine/tween/Tween';
import { BComponent } from '../../component/base/BComponent';

/** Light that shines for a moment: something has just become better. Its node is hidden until then. */
export class Flash extends BComponent {
  /** How large it gets meanwhile. */
  growth = 1;
  seconds = 0.5;

  play(): void {
    const { node } = this;
    stopTweens(node);
    node.active = true;
    node.opacity = 255;
    node.scale = 1;
    tween(node)
      .to(this.seconds, { opacity: 0, scale: this.growth }, 'quadOut')
      .call(() => {
        node.active = false;
      })
      .start();
  }
}
