/*
 * Lends out icon nodes and takes them back, so that a node is made only when no free one is left.
 * The first getNode or initPool settles which prefab is copied, until destroy forgets it.
 */
import type { Node } from '../../../engine/node/Node';
import { instantiate, type Prefab } from '../../../engine/prefab/prefab';
import { BaseManager } from '../../../framework/assets/BaseManager';
import { UnitBuffIcon } from './UnitBuffIcon';

const AT_FIRST = 10;

/** Buffs come and go all the time: all lists of their icons share the same nodes. */
export class BuffIconNodePoolManager extends BaseManager {
  static get instance(): BuffIconNodePoolManager {
    return BuffIconNodePoolManager.getInstance();
  }

  private prefab: Prefab | null = null;
  private freeNodes: Node[] = [];

  /** The first prefab counts. */
  initPool(prefab: Prefab, count = AT_FIRST): void {
    if (this.prefab) return;
    this.prefab = prefab;
    while (this.freeNodes.length < count) this.freeNodes.push(instantiate(prefab));
  }

  get freeCount(): number {
    return this.freeNodes.length;
  }

  getNode(prefab: Prefab): Node {
    this.initPool(prefab);
    const node = this.freeNodes.pop() ?? instantiate(this.prefab!);
    node.active = true;
    return node;
  }
  putNode(node: Node): void {
    // A node that was destroyed elsewhere can't be lent again, so it's dropped.
    if (!node.isValid) return;
    node.active = false;
    node.detach();
    node.getComponent(UnitBuffIcon)?.free();
    this.freeNodes.push(node);
  }

  override destroy(): void {
    super.destroy();
    // Nodes still on loan aren't in this list and stay with their borrowers.
    for (const node of this.freeNodes.splice(0)) node.destroy();
    this.prefab = null;
  }
}
