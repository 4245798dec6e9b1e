import type { Node } from '../../engine/node/Node';
import { stage } from '../../engine/node/Stage';

export class UIUtils {
  /** The first node of that name below a root, or in the running scene. */
  static find(name: string, root: Node | null = stage.scene): Node | null {
    return root?.find(name) ?? null;
  }

  /** Nothing below a node that was found is looked at. */
  static findAll(name: string, root: Node | null = stage.scene): Node[] {
    return (root?.children ?? []).flatMap((child) => (child.name === name ? [child] : UIUtils.findAll(name, child)));
  }

  /** Everything below a root by its path from there: "bg/title". */
  static getUINodeDic(root: Node): Record<string, Node> {
    const found: Record<string, Node> = Object.create(null);
    UIUtils.loadNodeInfo(root, '', found);
    return found;
  }

  static loadNodeInfo(node: Node, prefix: string, found: Record<string, Node>): void {
    for (const child of node.children) {
      const path = prefix + child.name;
      found[path] = child;
      UIUtils.loadNodeInfo(child, `${path}/`, found);
    }
  }
}
