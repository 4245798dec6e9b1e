import { Skeleton } from '#src/engine/components/Skeleton';
import { Component } from '#src/engine/node/Component';

/** Leaves out one part of the skeleton on its node. */
export class WithoutSlot extends Component {
  part = '';

  protected override update(): void {
    const skeleton = this.getComponent(Skeleton);
    if (!skeleton?.slots.length) return; // still loading
    skeleton.setAttachment(this.part, null);
    this.enabled = false;
  }
}
