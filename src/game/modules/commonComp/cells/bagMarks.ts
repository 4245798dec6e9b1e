import type { Node } from '../../../../engine/node/Node';
import { neighbours } from '../../../../neighbours';

interface Marked {
  readonly node: Node;
  readonly newRedPoint: Node | null;
  readonly fullRedPoint: Node | null;
}

/** On a button of the bag: one mark at most. That it's full comes first, then what wants to be opened, then what is new. */
export function showBagMarks({ node, newRedPoint, fullRedPoint }: Marked): void {
  const { BagManager } = neighbours;
  const isFull = !!BagManager.getBagAllFullRed();
  const waits = !isFull && !!(BagManager.checkAllItemBagRed() || BagManager.checkBagArrangeRed());
  const marks: readonly (readonly [Node | null, boolean])[] = [
    [fullRedPoint, isFull],
    [node.getChildByName('_redPoint_'), waits],
    [newRedPoint, !isFull && !waits && !!BagManager.getBagAllNewRedPoint()],
  ];
  for (const [mark, isShown] of marks) if (mark) mark.active = isShown;
}
