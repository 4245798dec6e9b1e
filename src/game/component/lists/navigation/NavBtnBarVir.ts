import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import type { ConditionList } from '../../../../config/struct/cells';
import type { Node } from '../../../../engine/node/Node';
import type { Prefab } from '../../../../engine/prefab/prefab';
import { SelectionMode } from '../../../../framework/game/VirtualList/VirtualListTypes';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BComponent } from '../../base/BComponent';
import { UIButton } from '../../buttons/UIButton';
import { isRefused } from './isRefused';
import { isWaiting } from './isWaiting';
import { NavBtn } from './NavBtn';
import type { NavBtnData } from './NavBtnData';

/**
 * A bar of tabs that scrolls. Tabs of functions that are still locked are left out, and indices count the others. Marks at
 * its ends tell of red dots out of sight, and lead to them.
 */
export class NavBtnBarVir<Data extends NavBtnData = NavBtnData> extends BComponent {
  /** Its root has a `NavBtnVir`. */
  navBtnPrefab: Prefab<Data> | null = null;
  scrollView: VirtualViewList<Data> | null = null;
  /** The marks before the first and after the last visible tab. */
  barRed1: Node | null = null;
  barRed2: Node | null = null;
  onSelectionChanged: ((item: Data, index: number) => void) | null = null;

  private shown: readonly Data[] = [];
  private currentIndex = -1;
  private hiddenBefore = -1;
  private hiddenAfter = -1;
  private isReady = false;

  protected override onLoad(): void {
    this.prepare();
  }

  /** A window may fill the bar before it is shown. */
  private prepare(): boolean {
    const { scrollView: list, navBtnPrefab, barRed1, barRed2 } = this;
    if (this.isReady) return true;
    if (!list || !navBtnPrefab) {
      console.warn('NavBtnBarVir: scrollView 或 navBtnPrefab 未设置');
      return false;
    }
    this.isReady = true;
    list.selectionMode = SelectionMode.SINGLE;
    list.allowSingleToggle = false;
    list.RegisterTemplate('navBtn', navBtnPrefab, true);
    list.selectionChangeEvents = [(index, selected) => this.onSelectItem(index, selected)];
    list.SetCallbacks({
      onItemInit: (cell) => {
        if (!cell.getComponent(NavBtn)) console.warn('NavBtnBarVir: 预制体上未找到 NavBtn 组件');
      },
      onItemUpdate: (cell, index) => {
        cell.name = `${this.shown[index]?.name ?? 'navItem_'}${index}`;
      },
      onScrolling: () => this.updateBarRedHints(),
      onLoadFinished: () => this.onLoadFinished(),
    });
    barRed1?.getComponent(UIButton)?.setOnClick(() => this.scrollToIndex(this.hiddenBefore), this);
    barRed2?.getComponent(UIButton)?.setOnClick(() => this.scrollToIndex(this.hiddenAfter), this);
    this.updateBarRedHints();
    return true;
  }

  /** Chooses a tab at once. With −1 the first one is chosen when the bar stands; an index beyond the tabs chooses none. */
  setData(items: readonly Data[], selectedIndex = 0): void {
    if (!this.prepare()) return;
    this.shown = items.filter(isShown);
    this.currentIndex = selectedIndex >= 0 ? selectedIndex : -1;
    this.scrollView!.ShowData(this.shown, { fromStart: false });
    this.scrollToIndex(0);
    this.setSelectedIndex(selectedIndex);
    this.updateBarRedHints();
  }

  private onLoadFinished(): void {
    if (this.currentIndex < 0) this.setSelectedIndex(0);
    this.updateBarRedHints();
  }

  /** Reports the tab even if it was chosen before, and doesn't ask whether it is open. */
  setSelectedIndex(index: number): void {
    const item = this.shown[index];
    if (!item) return;
    this.currentIndex = index;
    this.scrollView!.SetItemSelected(index, true);
    this.scrollToIndex(index);
    this.onSelectionChanged?.(item, index);
  }

  /** The player's tap has moved the list's selection already. */
  private onSelectItem(index: number, selected: boolean): void {
    const item = this.shown[index];
    if (!selected || !item || index === this.currentIndex) return;
    if (isRefused(clickConditions(item))) {
      this.scheduleOnce(() => this.restoreChoice(index));
      return;
    }
    this.currentIndex = index;
    this.onSelectionChanged?.(item, index);
  }

  private restoreChoice(refused: number): void {
    if (this.currentIndex >= 0) this.scrollView!.SetItemSelected(this.currentIndex, true);
    else this.scrollView!.SetItemSelected(refused, false);
  }

  scrollToIndex(index: number): void {
    this.scrollView?.ScrollToIndex(index);
  }

  getSelectedData(): Data | null {
    return this.shown[this.currentIndex] ?? null;
  }

  getFilteredDataLength(): number {
    return this.shown.length;
  }

  /** Draws the tabs in view anew. */
  refresh(): void {
    this.scrollView?.Refresh();
  }

  /** Lights the marks of red dots beyond the two ends. */
  updateBarRedHints(): void {
    const { scrollView: list, shown } = this;
    this.hiddenBefore = this.hiddenAfter = -1;
    if (list && shown.length) {
      const { distance, viewLength } = list.scroll;
      const { start, end } = list.dataManager.FindRange(distance, distance + viewLength - 1, 0);
      this.hiddenBefore = shown.findLastIndex((item, index) => index < start && isWaiting(item));
      this.hiddenAfter = shown.findIndex((item, index) => index >= end && isWaiting(item));
    }
    if (this.barRed1) this.barRed1.active = this.hiddenBefore >= 0;
    if (this.barRed2) this.barRed2.active = this.hiddenAfter >= 0;
  }
}

const clickConditions = ({ funId, clickConds }: NavBtnData): ConditionList | null | undefined =>
  funId ? CFGFunction.getOrNull(funId)?.conditons : clickConds;

function isShown({ funId, showConds, useHide }: NavBtnData): boolean {
  if (!funId) return ConditionStd.checkAllMet(showConds);
  const isHidden = Number(useHide) === 1 && ConditionStd.isHide(funId);
  return !isHidden && CFGFunction.isOpen(funId);
}
