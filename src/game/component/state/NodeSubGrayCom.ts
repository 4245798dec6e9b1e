// The game doesn't use this: see `NodeStateCom`.

import { Component } from '../../../engine/node/Component';
import type { Node } from '../../../engine/node/Node';
import { CommonUtils } from '../../utils/CommonUtils';

/** Greys other nodes while its own is shown: put it on a node that a state shows. */
export class NodeSubGrayCom extends Component {
  grayNodes: Node[] = [];
  /** Also what is hidden in them. */
  force = true;
  private grey: boolean | null = null;

  protected override onEnable(): void {
    this.switchTo(this.node.active);
  }
  /** A hidden ancestor changes nothing. */
  protected override onDisable(): void {
    this.switchTo(this.node.active);
  }

  private switchTo(grey: boolean): void {
    if (grey === this.grey) return;
    this.grey = grey;
    for (const node of this.grayNodes) CommonUtils.setNodeSpriteGray(node, grey, { includeInactive: this.force });
  }
}
