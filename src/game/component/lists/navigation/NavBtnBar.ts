import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import type { Node } from '../../../../engine/node/Node';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { BComponent } from '../../base/BComponent';
import { isRefused } from './isRefused';
import { isWaiting } from './isWaiting';
import { NavBtn } from './NavBtn';
import type { NavBtnData } from './NavBtnData';

/**
 * A row or column of tabs that all fit on the screen. Tabs whose conditions for being seen don't hold are left out; a tab of a
 * function that is still locked is there, and says why. Indices are places in the list of data.
 */
export class NavBtnBar<Data extends NavBtnData = NavBtnData> extends BComponent {
  /** Lines up the buttons. */
  content: Node | null = null;
  /** Its root has a `NavBtn`. */
  navBtnPrefab: Prefab<Data> | null = null;
  onSelectionChanged: ((item: Data, index: number) => void) | null = null;

  private items: readonly Data[] = [];
  private buttons: { readonly button: NavBtn; readonly index: number }[] = [];
  private currentIndex = -1;

  /** Chooses a tab at once: the first one that is shown, unless another is given. Links may name one that isn't there. */
  setData(items: readonly Data[], defaultIndex = -1): void {
    const { content, navBtnPrefab } = this;
    this.items = items;
    if (!content || !navBtnPrefab) return console.warn('NavBtnBar: content 或 navBtnPrefab 未设置');
    for (const { button } of this.buttons.splice(0)) button.node.destroy();
    this.currentIndex = items[defaultIndex] ? defaultIndex : -1;
    items.forEach((item, index) => {
      if (isShown(item)) this.addButton(content, navBtnPrefab, item, index);
    });
    if (this.currentIndex < 0) this.currentIndex = this.buttons[0]?.index ?? -1;
    this.showChoice();
    this.report();
  }

  private addButton(content: Node, prefab: Prefab<Data>, item: Data, index: number): void {
    const node = instantiate(prefab);
    const button = node.getComponent(NavBtn);
    if (!button) {
      node.destroy();
      return console.warn('NavBtnBar: 预制体上未找到 NavBtn 组件');
    }
    node.name = `navItem_${index}`;
    content.addChild(node);
    button.initView(item);
    button.setOnClick(() => this.click(index), this, item.funId);
    this.buttons.push({ button, index });
  }

  private click(index: number): void {
    if (isRefused(this.items[index]?.clickConds))
      this.showChoice(); // the tap has lit the button already
    else this.setSelectedIndex(index);
  }

  /** Reports the tab even if it was chosen before. */
  setSelectedIndex(index: number): void {
    if (!this.items[index]) return;
    this.currentIndex = index;
    this.showChoice();
    this.report();
  }

  getSelectedData(): Data | null {
    return this.items[this.currentIndex] ?? null;
  }

  /** The first tab where something waits for the player, or else the first of all. */
  goRedNavIndex(): number {
    return this.buttons.find(({ index }) => isWaiting(this.items[index]!))?.index ?? 0;
  }

  private showChoice(): void {
    for (const { button, index } of this.buttons) button.checked = index === this.currentIndex;
  }

  private report(): void {
    const item = this.getSelectedData();
    if (item) this.onSelectionChanged?.(item, this.currentIndex);
  }
}

const isShown = ({ funId, showConds }: NavBtnData): boolean =>
  ConditionStd.checkAllMet(funId ? CFGFunction.getOrNull(funId)?.showConditions : showConds);
