import type { Node } from '../../engine/node/Node';
import { instantiate } from '../../engine/prefab/prefab';
import { GameManager } from '../GameManager';
import type { RedPointParams } from './RedPointConfig';
import { RedPointManager } from './RedPointManager';

export type { RedPointParams } from './RedPointConfig';

export interface RedPointBinding {
  readonly redPointId: string;
  readonly node: Node | null | undefined;
  readonly params?: RedPointParams;
}

const NAME = '_redPoint_';
/** From the upper right corner of the node. */
const INSET = 13;
const IN_FRONT = 9999;

/** Puts red dots on the nodes of screens, and ties them to the tree that shows and hides them. */
export class RedPointNodeManager {
  static readonly instance = new RedPointNodeManager();

  /** Gives the dot, the same one for all that is bound to the node. */
  bindRedPoint(id: string, target: Node | null | undefined, params?: RedPointParams): Node | null {
    const dot = target?.isValid ? (target.getChildByName(NAME) ?? this.addDot(target)) : null;
    RedPointManager.instance.bindRedPointNode(id, dot, params);
    return dot;
  }

  /** Nothing before the first game scene: the screens of the login have no dots. */
  private addDot(target: Node): Node | null {
    const prefab = GameManager.instance?.otherMgr.pbRedPoint;
    if (!prefab) return null;
    const dot = target.addChild(instantiate(prefab));
    dot.name = NAME;
    dot.setPosition(target.width / 2 - INSET, target.height / 2 - INSET);
    dot.zIndex = IN_FRONT;
    return dot;
  }

  bindRedPoints(bindings: readonly RedPointBinding[]): void {
    for (const { redPointId, node, params } of bindings) if (node) this.bindRedPoint(redPointId, node, params);
  }

  /** The node itself is the dot. */
  bindRedPointNode(id: string, node: Node | null | undefined, params?: RedPointParams): void {
    RedPointManager.instance.bindRedPointNode(id, node, params);
  }
  unbindRedPointNode(id: string, node: Node | null | undefined, params?: RedPointParams): void {
    if (node) RedPointManager.instance.unbindRedPointNode(id, node, params);
  }
  /** Also the nodes of other screens. */
  unbindRedPoint(id: string, params?: RedPointParams): void {
    RedPointManager.instance.unbindAllRedPointNodes(id, params);
  }
}

// For the console of testers.
Object.assign(globalThis, { RedPointNodeManager });
