import { CFGFunction } from '../../../config/newCfg/core/CFGFunction';
import { ViewId } from '../../../config/ViewConst';
import type { Node } from '../../../engine/node/Node';
import { showBeside } from '../../../manager/global/showBeside';

/** Buttons that lead to functions of the game. */
export class TipManager {
  /** The only one opens at once; of several the player chooses beside the button. */
  static showGotoBtn(node: Node | null, funIds: readonly number[], margin?: number): void {
    const [first] = funIds;
    if (!node || first === undefined) return;
    if (funIds.length === 1) {
      if (CFGFunction.canOpen(first, true)) CFGFunction.openView(first);
      return;
    }
    showBeside(node, ViewId.GOTO_VIEW_TIPS, { data: funIds }, margin);
  }
}
