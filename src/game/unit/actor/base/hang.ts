import type { Node } from '../../../../engine/node/Node';
import type { Actor } from './Actor';

type Owner = Pick<Actor, 'getPrefabNode' | 'isValidUnit'>;

const requests = new WeakMap<Node, number>();
const begin = (holder: Node): number => {
  const request = (requests.get(holder) ?? 0) + 1;
  requests.set(holder, request);
  return request;
};

/** Takes down what hangs in a holder of a unit, and what is on its way there. */
export function clearHolder(holder: Node | null): void {
  if (!holder) return;
  begin(holder);
  holder.destroyChildren();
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
    clearHolder(holder);
    return node && holder.addChild(node);
  }
  node?.destroy();
  return null;
}
