import { App } from '../../../App';
import { CFGFunction } from '../../../config/newCfg/core/CFGFunction';
import { ViewId } from '../../../config/ViewConst';
import type { Node } from '../../../engine/node/Node';
import { toWorld } from '../../../engine/node/space';

/** Buttons that lead to functions of the game. */
export class TipManager {
  /** The only one opens at once; of several the player chooses beside the button. */
  static showGotoBtn(node: Node | null, funIds: readonly number[], margin = 74): void {
    const [first] = funIds;
    if (!node || first === undefined) return;
    if (funIds.length === 1) {
      if (CFGFunction.canOpen(first, true)) CFGFunction.openView(first);
      return;
    }
    const data = { data: funIds, position: toWorld(node, { x: 0, y: 0 }), margin };
    App.ViewManager.show(ViewId.GOTO_VIEW_TIPS, data, { layer: App.gameScene?.tipsContiner });
  }
}
