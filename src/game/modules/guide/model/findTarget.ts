import { App } from '../../../../App';
import { findViewId } from '../../../../config/ViewConst';
import type { Node } from '../../../../engine/node/Node';

/** The step points at the main screen, with nothing over it. */
export const MAIN_SCREEN = 'MAINUI';

/** In the view that the step names if that is open, else anywhere. Lists keep hidden cells: one that is seen comes first. */
export function findTarget(view: string, name: string): Node | null {
  const id = findViewId(view);
  const root = (id && App.ViewManager.hasView(id)?.node) || App.gameScene?.node;
  return root ? (findSeen(root, name) ?? root.find(name)) : null;
}

function findSeen(node: Node, name: string): Node | null {
  for (const child of node.children) {
    if (!child.activeInHierarchy) continue;
    const found = child.name === name ? child : findSeen(child, name);
    if (found) return found;
  }
  return null;
}
