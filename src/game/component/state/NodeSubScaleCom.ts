// The game doesn't use this: see `NodeStateCom`.

import type { Node } from '../../../engine/node/Node';
import { BaseSubStateCom } from './BaseSubStateCom';

interface NodeScaleData {
  readonly scale?: readonly [x: number, y: number];
  /** Degrees, clockwise. */
  readonly rotation?: number;
}

export class NodeSubScaleCom extends BaseSubStateCom<NodeScaleData> {
  /**
   * Both defaults are neutral values, so a state without one of the fields undoes the stretching
   * or turning that an earlier state left on the target.
   */
  protected override apply({ scale = [1, 1], rotation = 0 }: NodeScaleData, target: Node): void {
    [target.scaleX, target.scaleY] = scale;
    target.rotation = rotation;
  }
}
