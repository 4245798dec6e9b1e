import type { CFG_ArtifactItemsEx } from '../../../../config/newCfg/growth/CFG_ArtifactItemsEx';
import { ViewId } from '../../../../config/ViewConst';
import type { Node } from '../../../../engine/node/Node';
import { showBeside } from '../../../../manager/global/showBeside';

interface Tip {
  readonly cfg: CFG_ArtifactItemsEx;
  /** At its best, instead of as the player has it. */
  readonly isShowMax?: boolean;
  /** With the buttons that take it into battle. */
  readonly isShowBtn?: boolean;
  /** Of the thing beside which it stands. */
  readonly margin?: number;
}

/** Tells about an artifact beside the node that shows it. */
export function showArtifactTip(node: Node, { isShowMax = false, isShowBtn = false, margin, cfg }: Tip): void {
  showBeside(node, ViewId.ARTIFACT_TIP_VIEW, { cfg, isShowMax, isShowBtn, isInBag: false }, margin);
}
