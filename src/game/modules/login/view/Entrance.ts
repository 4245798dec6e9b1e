import { Skeleton } from '../../../../engine/components/Skeleton';
import { Component } from '../../../../engine/node/Component';
import { tween } from '../../../../engine/tween/Tween';

const SECONDS = 0.45;
const HAND = 'hand';

/** Lets a figure of the title picture step in when all of its parts are there, instead of piece by piece. */
export class Entrance extends Component {
  /** Seconds that others go first. */
  delay = 0;
  /** From how far it comes. */
  step = 0;
  /** The picture of the fist that holds a weapon or the reins. */
  fist = '';

  protected override onLoad(): void {
    this.node.opacity = 0;
  }

  protected override update(): void {
    const parts = this.node.getComponentsInChildren(Skeleton);
    if (!parts.every(({ data }) => data)) return;
    this.enabled = false;
    if (this.fist) for (const part of parts) part.setAttachment(HAND, this.fist);
    const { x } = this.node;
    this.node.x = x + this.step;
    tween(this.node).delay(this.delay).to(SECONDS, { opacity: 255, x }, 'quadOut').start();
  }
}
