/*
 * Draws one suit: title, member cells and stage list. UpdateItem takes a new suit and scrolls to
 * the top; updataView redraws the suit held in mData and also answers ARTIFACT_LIST_CHANGE, so
 * that redraw asks for no scrolling.
 */
import { GameEvent } from '../../../../config/GameEvent';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { ItemBase } from '../../../component/base/ItemBase';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { membersOf, type SuitStage, suitStages, suitTitle } from '../model/suits';
import type { ArtifactItem2 } from './ArtifactItem2';

/** A suit: its artifacts, and what it gives by their stars. */
export class ArtifactSuitItem1 extends ItemBase<number> {
  titleLab!: RichTextEx;
  cells: ArtifactItem2[] = [];
  list!: VirtualViewList<SuitStage>;

  protected override onLoad(): void {
    this.listen(GameEvent.ARTIFACT_LIST_CHANGE, this.updataView);
  }

  override UpdateItem(suit: number, index = 0): void {
    super.UpdateItem(suit, index);
    this.list.ScrollToTop(0);
    this.updataView();
  }

  updataView(): void {
    const suit = this.mData;
    // The event may come before a suit has been given.
    if (!suit) return;
    this.titleLab.string = suitTitle(suit);
    const members = membersOf(suit);
    // Cells without a member are hidden: with two members, the cell at index 2 is switched off.
    this.cells.forEach((cell, i) => {
      cell.node.active = !!members[i];
      if (members[i]) cell.UpdateItem(members[i]);
    });
    this.list.UpdateData(suitStages(suit));
  }
}
