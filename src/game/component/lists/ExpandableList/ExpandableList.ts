/*
 * Turns groups into one flat list of rows and shows it in a virtual list. `groups`, `open` and
 * `chosen` are the state; `rebuild` derives `rows` from them, and a tap finds its group and child
 * through the index in `rows`. Whatever changes `open` must therefore rebuild before it looks up
 * or scrolls to a row. Data may be set before the component loads: the rows are kept, and `onLoad`
 * hands them over.
 */
import type { Node } from '../../../../engine/node/Node';
import type { Prefab } from '../../../../engine/prefab/prefab';
import type { ListCell } from '../../../../framework/game/VirtualList/VirtualListTypes';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { Logger } from '../../../../framework/log/Logger';
import { BComponent } from '../../base/BComponent';
import { type ExpandableGroup, type ExpandableItem, type ExpandableRow, ExpandState } from './ExpandableListTypes';

interface ListOptions {
  /** The groups that are open at first. */
  readonly opened?: readonly number[];
  /** A group that opens closes the others. */
  readonly isAccordion?: boolean;
}

/** Without a chosen child its index is −1. */
type ExpandStateChange<Data> = (
  group: ExpandableGroup<Data>,
  groupIndex: number,
  state: ExpandState,
  childIndex: number,
  child: ExpandableItem<Data> | null,
) => void;

/**
 * `click` passes the same child index in both places.
 */
type ChildClick<Data> = (
  child: ExpandableItem<Data>,
  childIndex: number,
  group: ExpandableGroup<Data>,
  groupIndex: number,
  sameChildIndex: number,
) => void;

/**
 * A menu of two levels: headers, and below those that are open their children. Each group remembers its chosen child.
 * As an accordion it has one open group at a time, and a closed group still counts as the player's choice.
 */
export class ExpandableList<Data = unknown> extends BComponent {
  /** A header: an `ExpandableListGroupItem`, or any other cell. */
  groupPrefab: Prefab<ExpandableRow<Data>> | null = null;
  childPrefab: Prefab<ExpandableRow<Data>> | null = null;
  scrollView: VirtualViewList<ExpandableRow<Data>> | null = null;
  onExpandStateChanged: ExpandStateChange<Data> | null = null;
  onChildItemClick: ChildClick<Data> | null = null;

  private groups: readonly ExpandableGroup<Data>[] = [];
  private readonly open = new Set<number>();
  /**
   * From a group's index to its child's index. `setData` doesn't empty it, so a choice carries
   * over to new groups by position; read it through `chosenChild`, which checks that the child
   * exists.
   */
  private readonly chosen = new Map<number, number>();
  private rows: ExpandableRow<Data>[] = [];
  private isAccordion = true;
  private isReady = false;

  protected override onLoad(): void {
    const { scrollView, groupPrefab, childPrefab } = this;
    // If one of the three parts is missing, `isReady` stays false and the view is never given any
    // rows.
    if (!scrollView) return Logger.log('ExpandableList: scrollView 未设置');
    if (!groupPrefab) return Logger.log('ExpandableList: groupPrefab 未设置');
    if (!childPrefab) return Logger.log('ExpandableList: childPrefab 未设置');
    scrollView.RegisterTemplate('group', groupPrefab);
    scrollView.RegisterTemplate('child', childPrefab);
    scrollView.itemClickEvents = [(_, index) => this.click(index)];
    scrollView.SetCallbacks({
      onItemUpdate: (cell, index) => {
        cell.name = `expandable_item_${index}`;
      },
    });
    scrollView.PreloadItems();
    this.isReady = true;
    this.rebuild();
  }

  setData(
    groups: readonly ExpandableGroup<Data>[] | null,
    { opened = [], isAccordion = true }: ListOptions = {},
  ): void {
    this.groups = groups ?? [];
    this.isAccordion = isAccordion;
    this.open.clear();
    for (const index of opened) {
      // An index without a group is skipped. A group that is opened here starts with its first
      // child, whatever was chosen before.
      if (!this.groups[index]) continue;
      this.open.add(index);
      this.choose(index, 0);
    }
    this.rebuild();
  }

  refresh(): void {
    this.rebuild();
  }

  // What the player does

  private click(rowIndex: number): void {
    const row = this.rows[rowIndex];
    if (!row) return;
    const { groupIndex, childIndex } = row;
    const group = this.groups[groupIndex]!;
    // A header with children opens or closes, with its remembered child or else the first. One
    // without children falls through and is reported like a choice, with child index -1 and no
    // child.
    if (row.type === 'group' && group.children?.length)
      return this.toggleGroup(groupIndex, Math.max(0, this.chosenChild(groupIndex)));
    if (row.type === 'child') this.choose(groupIndex, childIndex);
    // The marks are set before the callbacks run, and the tapped child is announced before the
    // state of its group.
    this.showChoice(groupIndex);
    if (row.type === 'child') this.onChildItemClick?.(row.data, childIndex, group, groupIndex, childIndex);
    this.report(groupIndex, this.getGroupState(groupIndex));
  }

  // Opening and closing

  /** A child index outside of the group keeps its choice, or chooses the first. */
  expandGroup(groupIndex: number, childIndex = -1, scrolls = true): void {
    // A group without children, or one that is open already, changes nothing and reports nothing.
    if (!this.childrenOf(groupIndex).length || this.open.has(groupIndex)) return;
    if (this.isAccordion) this.open.clear();
    this.open.add(groupIndex);
    // A valid index wins, then the remembered child, then the first.
    if (!this.choose(groupIndex, childIndex) && this.chosenChild(groupIndex) < 0) this.choose(groupIndex, 0);
    this.rebuild();
    // This comes after `rebuild`, because the header is looked up in the new rows. Without a child
    // index it goes to the last child.
    if (scrolls) this.scrollToGroup(groupIndex, childIndex);
    this.report(groupIndex, ExpandState.Expanded);
  }

  /** Not in an accordion. */
  collapseGroup(groupIndex: number): void {
    // `delete` returns false for a group that wasn't open, so there is no report then.
    if (this.isAccordion || !this.open.delete(groupIndex)) return;
    this.rebuild();
    this.report(groupIndex, ExpandState.Collapsed);
  }

  toggleGroup(groupIndex: number, childIndex = -1): void {
    if (!this.groups[groupIndex]) return;
    // The choice is stored first, so that it holds also when the group closes.
    this.choose(groupIndex, childIndex);
    if (!this.open.has(groupIndex)) return this.expandGroup(groupIndex, childIndex);
    if (!this.isAccordion) return this.collapseGroup(groupIndex);
    this.open.delete(groupIndex);
    this.rebuild();
    // In an accordion, the closing of the open group is reported as `Expanded`, though
    // `getGroupState` now says `Collapsed`. A listener can't conclude from the report that the
    // children are visible.
    this.report(groupIndex, ExpandState.Expanded);
  }

  /**
   * Opens each group that has children and gives it a choice if it has none.
   * `onExpandStateChanged` isn't called.
   */
  expandAll(): void {
    this.groups.forEach((_, index) => {
      if (!this.childrenOf(index).length) return;
      this.open.add(index);
      if (this.chosenChild(index) < 0) this.choose(index, 0);
    });
    this.rebuild();
  }

  /** Not in an accordion. */
  collapseAll(): void {
    if (this.isAccordion) return;
    this.open.clear();
    this.rebuild();
  }

  /** To one of its children, or to the last one. */
  scrollToGroup(groupIndex: number, childIndex = -1): void {
    const header = this.getGroupRenderIndex(groupIndex);
    if (header < 0) return;
    // The children follow their header. If group 0 is open with three children, the header of
    // group 1 is row 4 and its child 1 is row 6. For a closed group the count is 0, which leaves
    // the header itself.
    const below = childIndex >= 0 ? childIndex + 1 : this.getExpandedChildCount(groupIndex);
    this.scrollView?.ScrollToIndex(header + below);
  }

  /**
   * Touches just the cell that is there now; `isOn` of the row stays as it was.
   */
  setGroupChecked(groupIndex: number, checked: boolean): void {
    const header = this.scrollView?.GetItemNode(this.getGroupRenderIndex(groupIndex));
    if (header) select(header, checked);
  }

  // State

  getGroupState(groupIndex: number): ExpandState {
    return this.open.has(groupIndex) ? ExpandState.Expanded : ExpandState.Collapsed;
  }

  /** The row of its header, −1 if there is none. */
  getGroupRenderIndex(groupIndex: number): number {
    return this.rows.findIndex((row) => row.type === 'group' && row.groupIndex === groupIndex);
  }

  getExpandedChildCount(groupIndex: number): number {
    return this.open.has(groupIndex) ? this.childrenOf(groupIndex).length : 0;
  }

  private childrenOf(groupIndex: number): readonly ExpandableItem<Data>[] {
    return this.groups[groupIndex]?.children ?? [];
  }

  /**
   * Returns whether the child exists. If not, the earlier choice stays.
   */
  private choose(groupIndex: number, childIndex: number): boolean {
    const isThere = !!this.childrenOf(groupIndex)[childIndex];
    if (isThere) this.chosen.set(groupIndex, childIndex);
    return isThere;
  }

  /** A choice among earlier children may be gone. */
  private chosenChild(groupIndex: number): number {
    const index = this.chosen.get(groupIndex) ?? -1;
    return this.childrenOf(groupIndex)[index] ? index : -1;
  }

  private report(groupIndex: number, state: ExpandState): void {
    const childIndex = this.chosenChild(groupIndex);
    const child = this.childrenOf(groupIndex)[childIndex] ?? null;
    this.onExpandStateChanged?.(this.groups[groupIndex]!, groupIndex, state, childIndex, child);
  }

  // Rows

  private rebuild(): void {
    // A closed group gives one row, an open one a row more for each child. With groups of two and
    // three children and only the second open, there are five rows: two headers, then three
    // children.
    this.rows = this.groups.flatMap((group, groupIndex) => {
      const isOpen = this.open.has(groupIndex);
      const chosen = this.chosenChild(groupIndex);
      const header: ExpandableRow<Data> = { type: 'group', data: group, groupIndex, childIndex: -1, isOn: isOpen };
      if (!isOpen) return header;
      const children = this.childrenOf(groupIndex).map(
        (data, childIndex): ExpandableRow<Data> => ({
          type: 'child',
          data,
          groupIndex,
          childIndex,
          isOn: childIndex === chosen,
        }),
      );
      return [header, ...children];
    });
    // One type for each row, in the same order. The words are the names under which `onLoad`
    // registered the templates.
    const types = this.rows.map(({ type }) => type);
    if (this.isReady) this.scrollView!.UpdateData(this.rows, types);
  }

  /** Marks the rows of a group without binding them again. */
  private showChoice(groupIndex: number): void {
    const chosen = this.chosenChild(groupIndex);
    this.rows.forEach((row, index) => {
      if (row.groupIndex !== groupIndex) return;
      // The row is changed even if it has no cell at the moment. It is the same object that the
      // view was given.
      row.isOn = row.type === 'group' ? this.open.has(groupIndex) : row.childIndex === chosen;
      const cell = this.scrollView!.GetItemNode(index);
      if (cell) select(cell, row.isOn);
    });
  }
}

function select(cell: Node, selected: boolean): void {
  // Components without `SetSelected` are passed over.
  for (const component of cell.components) (component as ListCell).SetSelected?.(selected);
}
