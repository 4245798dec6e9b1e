import type { Node } from '../../engine/node/Node';

/** What tells two red dots of one id apart: the id of an entry, the index of a page. */
export type RedPointParams = unknown;

/** Puts red dots on nodes, and shows them while something waits there. */
export class RedPointNodeManager {
  static readonly instance = new RedPointNodeManager();

  bindRedPoint(_redPointId: string, _node: Node, _params?: RedPointParams): Node | null {
    return null;
  }

  bindRedPointNode(_redPointId: string, _node: Node, _params?: RedPointParams): void {}

  unbindRedPointNode(_redPointId: string, _node: Node | null, _params?: RedPointParams): void {}
}
