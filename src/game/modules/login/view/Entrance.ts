import { Skeleton } from '../../../../engine/components/Skeleton';
import { Component } from '../../../../engine/node/Component';
import { tween } from '../../../../engine/tween/Tween';

/** Longer, and one would see through the parts of a figure. */
const FADE_SECONDS = 0.1;
const STEP_SECONDS = 0.45;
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
    tween(this.node).delay(this.delay).to(FADE_SECONDS, { opacity: 255 }).start();
    tween(this.node).delay(this.delay).to(STEP_SECONDS, { x }, 'quadOut').start();
  }
}
