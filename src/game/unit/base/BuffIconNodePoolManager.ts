import type { Node } from '../../../engine/node/Node';
import { instantiate, type Prefab } from '../../../engine/prefab/prefab';
import { BaseManager } from '../../../framework/assets/BaseManager';
import { UnitBuffIcon } from './UnitBuffIcon';

const ICON = 'ui/common/prefab/UnitBuffIcon';
const AT_FIRST = 10;

/** Buffs come and go all the time: all lists of their icons share the same nodes. */
export class BuffIconNodePoolManager extends BaseManager {
  static get instance(): BuffIconNodePoolManager {
    return BuffIconNodePoolManager.getInstance();
  }

  private prefab: Prefab | null = null;
  private freeNodes: Node[] = [];

  /** Icons can be had afterwards. */
  async initPool(): Promise<void> {
    if (this.prefab) return;
    const prefab = await this.getPrefab(ICON);
    if (this.prefab) return;
    this.prefab = prefab;
    while (this.freeNodes.length < AT_FIRST) this.freeNodes.push(instantiate(prefab));
  }

  get freeCount(): number {
    return this.freeNodes.length;
  }

  getNode(): Node | null {
    const node = this.freeNodes.pop() ?? (this.prefab && instantiate(this.prefab));
    if (node) node.active = true;
    return node;
  }
  putNode(node: Node): void {
    if (!node.isValid) return;
    node.active = false;
    node.detach();
    node.getComponent(UnitBuffIcon)?.free();
    this.freeNodes.push(node);
  }

  override destroy(): void {
    super.destroy();
    for (const node of this.freeNodes.splice(0)) node.destroy();
    this.prefab = null;
  }
}
