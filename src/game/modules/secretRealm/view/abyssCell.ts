/*
 * Draws one step of the fund: the floor's name and lamp, the line to the next step, and one reward
 * cell for each lane. Whether the floor is reached decides the colours and the lock, while
 * shareState decides what a single cell shows and whether a tap fetches.
 */
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { ItemBase } from '../../../component/base/ItemBase';
import { ColorUtils } from '../../../utils/ColorUtils';
import type { ShareCell } from '../../commonComp/rewards/ShareCell';
import { type FundStep, fetchShares, floorNameOf, fundSteps, isReached, shareState } from '../model/fund';

const REACHED = 0xfff15a;
const FAINT = 130;

/** What a floor of the realm gives in the fund: one thing a lane. A tap takes what waits, and tells about the rest. */
export class abyssCell extends ItemBase<FundStep> {
  lab!: Label;
  /** To the next floor. */
  lineNode!: Node;
  litLine!: Node;
  lamp!: Node;
  lockNode!: Node;
  cells: ShareCell[] = [];

  override UpdateItem(step: FundStep, place = 0): void {
    super.UpdateItem(step, place);
    const isLit = isReached(step);
    // The place must be the step's index in fundSteps; the last step finds no next one and hides
    // its line.
    const next = fundSteps()[place + 1];
    this.lab.string = floorNameOf(step);
    this.lab.node.color = isLit ? REACHED : ColorUtils.WHITE;
    this.lamp.active = isLit;
    this.lockNode.active = !isLit;
    this.lineNode.active = !!next;
    // The line belongs to the step it leads to: with steps 0 to 2 reached, those of 0 and 1 are
    // lit and that of 2 is not.
    this.litLine.active = !!next && isReached(next);
    this.cells.forEach((cell, lane) => {
      const row = step[lane];
      // A cell shows just the first award of its row; without a row or award it is hidden and left
      // as it was.
      const [award] = row?.awards ?? [];
      const item = award && GlobalFunc.parseItem(award.id, award.type, award.count);
      cell.node.active = !!item;
      if (!row || !item) return;
      const state = shareState(row, place);
      cell.show(item, state);
      // Null takes away a callback that an earlier step may have set.
      cell.item.setSelectCallBack(state === 'due' ? fetchShares : null);
      cell.node.opacity = state === 'later' || !isLit ? FAINT : 255;
    });
  }
}
