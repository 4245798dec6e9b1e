import { Skeleton } from '#src/engine/components/Skeleton';
import { Component } from '#src/engine/node/Component';

/** Keeps its node on a bone of the skeleton around it, or of a skeleton beside it: a weapon in the hand, a rider in the saddle. */
export class FollowBone extends Component {
  bone = '';
  /** Name of the node beside this one whose skeleton it follows; empty for the one around it. */
  of = '';
  /** Turns what hangs on the node upside down. */
  mirrored = false;

  protected override onLoad(): void {
    const owner = this.of ? this.node.parent?.getChildByName(this.of) : this.node.parent;
    owner?.getComponent(Skeleton)?.follow(this.node, this.bone, this.mirrored);
  }
}
