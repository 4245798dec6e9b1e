/*
 * Lists the functions that a button leads to, one entry for each id. TipManager opens it when
 * there are several. onLoad sizes the box, stacks the entries from the top and lets BaseTip place
 * the result.
 */
import type { Node } from '../../../../engine/node/Node';
import type { Point } from '../../../../engine/node/space';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { BaseTip } from '../../../component/base/BaseTip';
import { BaseView } from '../../../component/base/BaseView';
import { GotoViewTipItem } from './GotoViewTipItem';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.GOTO_VIEW_TIPS]: GotoViewData;
  }
}
interface GotoViewData {
  /** Functions of the game. */
  readonly data: readonly number[];
  /** Of the button, in the world. */
  readonly position: Point;
  readonly margin: number;
}

const ENTRY_HEIGHT = 90;
const BORDERS = 25;

/** Where a button may lead, beside it. */
export class GotoViewTips extends BaseView<GotoViewData> {
  itemnode!: Node;
  itemprefab!: Prefab;

  protected override onLoad(): void {
    const { data, position, margin } = this.viewData;
    const { itemnode } = this;
    itemnode.destroyChildren();
    // Set before the loop, which derives each entry's place from it, and before the box is placed.
    // Three entries give 25 + 3 × 90 = 295.
    itemnode.height = BORDERS + ENTRY_HEIGHT * data.length;
    data.forEach((funId, index) => {
      const entry = itemnode.addChild(instantiate(this.itemprefab));
      // Counted from the middle of the box to the middle of the entry. For three entries: 147.5 −
      // 12.5 − 45 = 90, then 0 and −90.
      entry.y = itemnode.height / 2 - BORDERS / 2 - ENTRY_HEIGHT * (index + 0.5);
      entry.getComponent(GotoViewTipItem)!.setData(funId, index);
    });
    this.getComponent(BaseTip)?.initPosUD(itemnode, margin, position);
  }
}
