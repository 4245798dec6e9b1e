import type { Node } from '../../../../engine/node/Node';
import type { ButtonLook, CornerMark } from '../../../control/mainScreen';

interface Marked {
  readonly node: Node;
  readonly newRedPoint: Node | null;
  readonly fullRedPoint: Node | null;
}

/** Shows the mark that a button has now, if its corner is for marks at all. */
export function showCorner({ node, newRedPoint, fullRedPoint }: Marked, { corner }: ButtonLook): void {
  if (!corner) return;
  const shown = corner();
  const marks: Readonly<Record<CornerMark, Node | null>> = {
    full: fullRedPoint,
    dot: node.getChildByName('_redPoint_'),
    new: newRedPoint,
  };
  for (const [mark, icon] of Object.entries(marks)) if (icon) icon.active = mark === shown;
}
