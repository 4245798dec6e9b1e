/*
 * Keeps a list of places and the index of the chosen one, and tells its owner when the choice
 * changes. The index is the only record of the choice: cells are marked by comparing their place
 * with it, and the getters read from it. Data may come before or after loading. Clicks and outside
 * calls meet in setSelectedIndex, while new data picks the first open place and is reported once
 * the list has loaded.
 */
import type { Prefab } from '../../../../engine/prefab/prefab';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BComponent } from '../../../component/base/BComponent';
import { ItemBase } from '../../../component/base/ItemBase';
import { NavItemState, type SkillNavData } from '../model/NavTypes';

/** The places for skills, one below the other. Only open ones can be chosen; a locked one says what it takes. */
export class NavBar extends BComponent {
  navList!: VirtualViewList<SkillNavData>;
  /** A `SkillNavItem`. */
  navItemPrefab!: Prefab<SkillNavData>;
  /** Also called when new places stand on the screen. */
  onSelectionChanged: ((item: SkillNavData, index: number) => void) | null = null;

  private _data: readonly SkillNavData[] = [];
  private _currentIndex = -1;
  private isReady = false;

  protected override onLoad(): void {
    this.prepare();
    this.navList.PreloadItems();
  }

  /**
   * Both onLoad and setData call this, as either may come first; the flag keeps the template and
   * callbacks from being registered twice.
   */
  private prepare(): void {
    if (this.isReady) return;
    this.isReady = true;
    const { navList: list, navItemPrefab } = this;
    list.RegisterTemplate('navItem', navItemPrefab, true);
    list.itemClickEvents = [(_, index) => this.click(index)];
    list.SetCallbacks({
      onItemUpdate: (cell, index) => {
        cell.name = `navItem_${index}`;
        // A cell that is filled anew must be marked again, since the choice isn't part of its
        // data.
        this.mark(index);
      },
      onLoadFinished: () => this.report(),
    });
  }

  setData(items: readonly SkillNavData[]): void {
    this.prepare();
    this._data = items;
    // The index is set before the list draws, because the callbacks read it. It's -1 if all places
    // are locked; then nothing is chosen or reported.
    this._currentIndex = firstOpen(items);
    this.navList.ShowData(items);
  }

  /** Draws the places anew, or other ones. */
  refresh(items = this._data, keepsSelection = true): void {
    this._data = items;
    // A choice is kept by its place, not by its item: index 4 stays with five items, but with
    // three it goes back to the first open one.
    if (!keepsSelection || !items[this._currentIndex]) this._currentIndex = firstOpen(items);
    if (items.length === this.navList.GetTotalItemCount()) this.navList.UpdateData(items);
    else this.navList.ShowData(items);
  }

  private click(index: number): void {
    if (index !== this._currentIndex) this.setSelectedIndex(index);
  }

  /** False for a place that is missing, or locked and not forced. */
  setSelectedIndex(index: number, force = false): boolean {
    const item = this._data[index];
    if (!item || (item.state === NavItemState.Locked && !force)) return false;
    const before = this._currentIndex;
    // Choosing the chosen place again counts as success, but isn't reported.
    if (index === before) return true;
    // It must change before the two marks: each compares with it, so the old cell loses its mark
    // and the new one gets it.
    this._currentIndex = index;
    this.mark(before);
    this.mark(index);
    this.report();
    return true;
  }

  /**
   * A place without a cell at the moment is passed over; it gets its mark when the list fills a
   * cell for it.
   */
  private mark(index: number): void {
    this.navList
      .GetItemNode(index)
      ?.getComponent(ItemBase)
      ?.SetSelected(index === this._currentIndex);
  }

  private report(): void {
    const item = this.getSelectedData();
    if (item) this.onSelectionChanged?.(item, this._currentIndex);
  }

  getSelectedIndex(): number {
    return this._currentIndex;
  }

  getSelectedData(): SkillNavData | null {
    return this._data[this._currentIndex] ?? null;
  }

  getSelectedType(): number | undefined {
    return this.getSelectedData()?.type;
  }
}

const firstOpen = (items: readonly SkillNavData[]): number =>
  items.findIndex(({ state }) => state !== NavItemState.Locked);
