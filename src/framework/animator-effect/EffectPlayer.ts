import { Animation } from '../../engine/components/Animation';
import { Skeleton } from '../../engine/components/Skeleton';
import { Component } from '../../engine/node/Component';
import { framework } from '../Framework';

/** Asks the effect manager to end a node. */
export const EffectEvent = { Put: 'EffectEvent_Put' } as const;

/** Seconds after which an effect whose skeleton doesn't arrive is given up. */
const PATIENCE = 10;

/** Plays the effect on its node a number of times, and then hands the node back. */
export class EffectPlayer extends Component {
  /** Plays that are still to begin. */
  loopCount = 0;
  /** Seconds of a skeleton's clip that are left out at its beginning. */
  skipped = 0;
  /** Seconds of the longest clip in the effect. */
  maxDuration = 0;
  private waiting: Skeleton | null = null;
  private waited = 0;

  protected override onEnable(): void {
    this.replay();
  }

  protected override update(dt: number): void {
    if (!this.waiting) return;
    this.waited += dt;
    if (this.waiting.data || this.waited > PATIENCE) this.playSkeleton(this.waiting);
  }

  protected override onDestroy(): void {
    this.loopCount = 0;
  }

  replay(): void {
    this.loopCount--;
    const skeleton = this.getComponent(Skeleton);
    if (skeleton?.path && !skeleton.data) {
      this.waiting = skeleton;
      this.waited = 0;
    } else if (skeleton) this.playSkeleton(skeleton);
    else this.playClips();
  }

  private playSkeleton(skeleton: Skeleton): void {
    this.waiting = null;
    const [first] = skeleton.animations;
    if (!first || !skeleton.play(first, false, () => this.finish())) this.finish();
    else if (this.skipped) skeleton.time = this.skipped;
  }

  /** Without any clip, the node stays until its owner removes it. */
  private playClips(): void {
    const animations = this.node.getComponentsInChildren(Animation);
    for (const animation of animations) this.maxDuration = Math.max(this.maxDuration, animation.play());
    if (animations.length) this.scheduleOnce(() => this.finish(), this.maxDuration);
  }

  private finish(): void {
    if (this.loopCount > 0) this.replay();
    else if (this.node.parent) framework.message.dispatchEvent(EffectEvent.Put, this.node);
  }
}
