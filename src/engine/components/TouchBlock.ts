import { Component } from '../node/Component';
import { listen, type Touch, type TouchKind, unlisten } from '../touch/listen';

const KINDS: readonly TouchKind[] = ['start', 'move', 'end', 'cancel'];
const swallow = (touch: Touch): void => {
  touch.stopped = true;
};

/** Nothing beneath the node can be touched, and nothing above hears of it. */
export class TouchBlock extends Component {
  protected override onEnable(): void {
    for (const kind of KINDS) listen(this.node, kind, swallow);
  }
  protected override onDisable(): void {
    for (const kind of KINDS) unlisten(this.node, kind, swallow);
  }
}
