/*
 * Lists the tiers of the talent tree and keeps track of which box is open. The tree reads the
 * hero's numbers on demand, so growth needs no copying, only a redraw. All changes of the open
 * place go through open, which redraws the list with the right row heights. A tap either opens the
 * attributes in place or leads to TalentStudyView, whose event comes back here with the place to
 * open.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { ViewId } from '../../../../config/ViewConst';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import { BRANCHES, BranchState, TalentTree, type TreeNumbers } from './branches';
import { TalentCell } from './TalentCell';

/**
 * Of a closed row.
 */
const HEIGHT = 134;
/** With the attributes of the chosen branch below it. */
const OPEN = 294;

/** Tiers of three branches. What grows in a branch shows below its box. */
export class TalentView extends BComponent {
  /**
   * Has to be filled in before onLoad, where the tree takes hold of it.
   */
  numbers: TreeNumbers = { tier: 0, activity: 0, node: 0, attr: 0 };
  list!: VirtualViewList;
  Btn!: UIButton;
  tree!: TalentTree;
  /**
   * The row counts from 0, so its tier is row + 1.
   */
  private chosen: readonly [row: number, branch: number] | null = null;
  /**
   * The count last seen, by which onGrowth notices that a tier was finished.
   */
  private completed = 0;

  protected override onLoad(): void {
    this.tree = new TalentTree(this.numbers);
    this.Btn.setOnClick(() => App.ViewManager.show(ViewId.TALENT_PROPERTY_VIEW), this);
    this.list.SetCallbacks({
      onItemUpdate: (cell, row) =>
        cell
          .getComponent(TalentCell)!
          .show(this.tree, row + 1, this.chosen?.[0] === row ? this.chosen[1] : -1, (branch) =>
            this.choose(row, branch),
          ),
    });
    this.listen(GameEvent.TALENTPROP_CHANGE, this.onGrowth);
    // The level of each branch has a number of its own, one after the other from node.
    this.listenOwn(
      BRANCHES.map((_, branch) => this.numbers.node + branch),
      this.refresh,
    );
    this.listen(GameEvent.TALENT_STUDY, (place) => this.open(place));
  }

  protected override start(): void {
    // With two tiers complete, tier 3 is the present one and stands in row 2, so the count serves
    // as the row.
    const row = this.tree.completed;
    this.completed = row;
    const branch = BRANCHES.findIndex((_, i) => this.tree.getState(i, row + 1) === BranchState.Studying);
    this.open(branch < 0 ? null : [row, branch]);
    // Once the whole tree is complete the count is one past the last row, so it is held back.
    this.list.ScrollToIndex(Math.min(row, this.tree.tiers.length - 1), 0);
  }

  /** With a tier more, the next one comes into view, and what was open closes. */
  private onGrowth(): void {
    const { completed, tiers } = this.tree;
    // Growth inside a tier keeps the open branch and the scroll position.
    if (completed === this.completed) return this.refresh();
    this.completed = completed;
    this.open(null);
    this.list.ScrollToIndex(Math.min(completed, tiers.length - 1));
    App.ViewManager.closeByUri(ViewId.TALENT_UP_VIEW);
  }

  private open(place: readonly [row: number, branch: number] | null): void {
    // Set before the redraw, which reads it for the heights and the cells.
    this.chosen = place;
    this.refresh();
  }

  private refresh(): void {
    const { tiers } = this.tree;
    this.list.UpdateDataSource(
      tiers.map(() => ''),
      tiers.map((_, row) => (row === this.chosen?.[0] ? OPEN : HEIGHT)),
      true,
    );
  }

  /** A branch that is studied opens below its box. All others say what they would teach. */
  private choose(row: number, branch: number): void {
    const state = this.tree.getState(branch, row + 1);
    const { Studying, StudyOver } = BranchState;
    // Rows above the present tier open whatever their state.
    if (row < this.tree.completed || state === Studying || state === StudyOver) {
      // A second tap on the open box closes it.
      const isOpen = this.chosen?.[0] === row && this.chosen[1] === branch;
      return this.open(isOpen ? null : [row, branch]);
    }
    this.open(null);
    // Gives −1 when no branch of the tier is being studied.
    const studyIndex = BRANCHES.findIndex((_, i) => this.tree.getState(i, row + 1) === Studying);
    App.ViewManager.show(ViewId.TALENT_STUDY_VIEW, { state, studyIndex, selectIndex: branch, cellIndex: row });
  }
}
