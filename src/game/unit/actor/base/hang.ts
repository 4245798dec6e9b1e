import type { Node } from '../../../../engine/node/Node';
import type { VoUnit } from '../../VoUnit';
import type { Actor } from './Actor';

type Owner = Pick<Actor, 'getPrefabNode' | 'clearSingleNodeAssetCount' | 'isValidUnit'> & { readonly data: VoUnit };

const requests = new WeakMap<Node, number>();
const begin = (holder: Node): number => {
  const request = (requests.get(holder) ?? 0) + 1;
  requests.set(holder, request);
  return request;
};

/** Takes down what hangs in a holder of a unit, and what is on its way there. */
export function clearHolder(unit: Owner, holder: Node | null): void {
  if (!holder) return;
  begin(holder);
  for (const node of [...holder.children]) {
    unit.clearSingleNodeAssetCount(node);
    node.destroy();
  }
}

/**
 * Hangs something into a holder of a unit, in place of what hangs there. Of several requests for one holder the latest
 * wins. Nothing if it can't be had, or comes too late.
 */
export async function hang(unit: Owner, holder: Node | null, path: string): Promise<Node | null> {
  if (!holder) return null;
  const request = begin(holder);
  const node = await unit.getPrefabNode(path).catch(() => null);
  if (unit.isValidUnit() && holder.isValid && requests.get(holder) === request) {
    clearHolder(unit, holder);
    return node && holder.addChild(node);
  }
  unit.clearSingleNodeAssetCount(node);
  node?.destroy();
  return null;
}
