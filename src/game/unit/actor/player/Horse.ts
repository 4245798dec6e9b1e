import { Skeleton } from '../../../../engine/components/Skeleton';
import { Component } from '../../../../engine/node/Component';

/** On each half of a mount: it moves as its rider does. */
export class Horse extends Component {
  /** It has only some of the clips. One that repeats goes on when it's asked for again. */
  playAnim(clip: string, loop = true): void {
    const ske = this.getComponent(Skeleton);
    if (ske && !(loop && ske.animation === clip)) ske.play(clip, loop);
  }
}
