import type { Node } from '../../../../engine/node/Node';

/** What the head and the buttons of a dialog take of its height, with some air. */
const TAKEN = 180;

/** Makes a dialog higher if its text needs more room. */
export function growWith(panel: Node, text: Node, taken = TAKEN): void {
  panel.height = Math.max(panel.height, taken + text.height);
}
