import { stopTweens, tween } from '../../../../engine/tween/Tween';
import { BComponent } from '../../../component/base/BComponent';

const SECONDS = 0.5;

/** Light on a row whose number has just changed. It lies under the letters, hidden until then. */
export class RowLight extends BComponent {
  play(): void {
    const { node } = this;
    stopTweens(node);
    node.active = true;
    node.opacity = 255;
    tween(node)
      .to(SECONDS, { opacity: 0 }, 'quadIn')
      .call(() => {
        node.active = false;
      })
      .start();
  }
}
