import { Skeleton } from '../../../../engine/components/Skeleton';
import { Component } from '../../../../engine/node/Component';
import { LoadingView } from './LoadingView';

/** Pixels a second. */
const PACE = 150;
const CLIPS = ['walk', 'idle'];

/** The travellers of the loading picture. They come nearer to the gate as the bar fills. */
export class Party extends Component {
  /** How far they have to go. */
  way = 0;
  private home = 0;
  private isWalking = true;

  protected override onLoad(): void {
    this.home = this.node.x;
  }
  protected override update(dt: number): void {
    const { node } = this;
    const share = node.getComponentInParents(LoadingView)?.bar.value ?? 0;
    const left = this.home + this.way * share - node.x;
    node.x += Math.min(left, PACE * dt);
    this.walk(left > 1);
  }

  private walk(isWalking: boolean): void {
    if (isWalking === this.isWalking) return;
    this.isWalking = isWalking;
    for (const part of this.node.getComponentsInChildren(Skeleton))
      if (CLIPS.includes(part.animation)) part.animation = isWalking ? 'walk' : 'idle';
  }
}
