// The game doesn't use this: nothing marks where the hero is going.

import { BComponent } from '../../component/base/BComponent';
import type { MovieClip } from '../../component/pictures/MovieClip';

/** Marks a place for a moment: its clip plays once, and it's gone. */
export class RoadSign extends BComponent {
  signMc!: MovieClip;

  protected override start(): void {
    this.signMc.node.on('complete', () => {
      this.node.active = false;
    });
  }

  play(): void {
    this.node.active = true;
    this.signMc.reset();
    this.signMc.play();
  }
}
