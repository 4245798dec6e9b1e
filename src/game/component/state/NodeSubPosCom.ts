// The game doesn't use this: see `NodeStateCom`.

import type { Node } from '../../../engine/node/Node';
import { BaseSubStateCom } from './BaseSubStateCom';

interface NodePosData {
  readonly pos: readonly [x: number, y: number];
  /** Without one, the target keeps its own. */
  readonly size?: readonly [width: number, height: number];
}

export class NodeSubPosCom extends BaseSubStateCom<NodePosData> {
  protected override apply({ pos, size }: NodePosData, target: Node): void {
    target.setPosition(...pos);
    if (size) target.setSize(...size);
  }
}
