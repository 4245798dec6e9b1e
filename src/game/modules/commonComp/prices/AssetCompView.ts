/*
 * Shows two asset types side by side in a tip placed by BaseTip from the given margin and
 * position. When it is destroyed, it emits CLOSE_BIND_TIPS with proId1, by which an AssetComp of
 * that type knows to update its add button.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import type { Node } from '../../../../engine/node/Node';
import type { Point } from '../../../../engine/node/space';
import { BaseTip } from '../../../component/base/BaseTip';
import { BaseView } from '../../../component/base/BaseView';
import { type AssetComp, OWNED } from './AssetComp';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.ASSET_COMP_VIEW]: Split;
  }
}
interface Split {
  readonly proId1: number;
  readonly proId2: number;
  readonly margin: number;
  readonly position: Point;
}

/**
 * Each part counts its own type alone, and a tap on it doesn't open this view again.
 */
const PART = { ...OWNED, canClick: false, showAll: false };

/** How much of a currency is free, and how much is bound. */
export class AssetCompView extends BaseView<Split> {
  itemnode!: Node;
  comp1!: AssetComp;
  comp2!: AssetComp;

  protected override onLoad(): void {
    const { proId1, proId2, margin, position } = this.viewData;
    // The count of 1 is never written, as the format in OWNED shows just the owned amount.
    this.comp1.setData({ id: 0, type: proId1, count: 1 }, PART);
    this.comp2.setData({ id: 0, type: proId2, count: 1 }, PART);
    this.node.getComponent(BaseTip)?.initPosUD(this.itemnode, margin, position);
  }

  protected override onDestroy(): void {
    App.EventManager.emit(GameEvent.CLOSE_BIND_TIPS, this.viewData.proId1);
  }
}
