import type { Node } from '../../../../engine/node/Node';
import type { Prefab } from '../../../../engine/prefab/prefab';
import { framework } from '../../../../framework/Framework';
import { SelectionMode } from '../../../../framework/game/VirtualList/VirtualListTypes';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BComponent } from '../../base/BComponent';
import type { UIButton } from '../../buttons/UIButton';

/** The screen that fills it may still be setting itself up. */
const RELOAD_FRAMES = 2;

/** A button that shows the chosen entry. A tap opens the list of all, and a tap on one of them closes it again. */
export abstract class DropDown<Entry> extends BComponent {
  cellPrefab!: Prefab<Entry>;
  /** Points down. */
  arrImg: Node | null = null;
  btn!: UIButton;
  scrollView: VirtualViewList<Entry> | null = null;
  /** The panel with the list. */
  svNode!: Node;
  /** Lies behind the open panel: a tap beside it closes it. */
  clickNode: UIButton | null = null;
  /** Tells the owner of each choice. */
  picked: ((entry: Entry, index: number) => void) | null = null;

  protected mListData: readonly Entry[] = [];
  protected mSelIndex = 0;
  private isReady = false;

  protected override onLoad(): void {
    this.btn.setOnClick(this.toggle, this);
    this.clickNode?.setOnClick(() => this.setSvNodeActive(false), this);
    this.prepare();
  }

  private prepare(): void {
    const { scrollView: list, cellPrefab } = this;
    if (!list || this.isReady) return;
    this.isReady = true;
    list.selectionMode = SelectionMode.SINGLE;
    list.allowSingleToggle = false;
    list.RegisterTemplate('cell', cellPrefab, true);
    list.itemClickEvents = [(cell, index) => this.OnItemClick(cell, index)];
  }

  // What the screen does

  setTabList(entries: readonly Entry[], index = 0): void {
    this.mListData = entries;
    this.mSelIndex = index;
    framework.timer.frameOnce(RELOAD_FRAMES, this, this.reload);
  }

  private reload(): void {
    this.prepare();
    const list = this.scrollView;
    // At once, since nothing is spread over frames in a closed panel.
    list?.ShowData(this.mListData, { frameLoading: false });
    this.setSvNodeActive(false);
    list?.ScrollToIndex(this.mSelIndex, 0);
    this.OnLoadFinished();
  }

  /** Shows an entry as chosen, and tells nobody. */
  setTabSelect(index = 0): void {
    this.mSelIndex = index;
    this.updateContent();
  }

  setSvNodeActive(isOpen: boolean): void {
    this.svNode.active = isOpen;
    if (this.clickNode) this.clickNode.node.active = isOpen;
  }

  /** The list has its entries: the chosen one is marked and shown on the button. */
  OnLoadFinished(): void {
    const list = this.scrollView;
    if (!list || !this.mListData.length) return;
    if (list.GetSingleSelectedIndex() < 0) list.SetItemSelected(this.mSelIndex, true);
    if (list.GetSingleSelectedIndex() < 0) return;
    this.updateContent();
    this.loaded();
  }

  /** What the marked cell of the list shows. */
  getSelectedSkillData(): Entry | null {
    return this.mListData[this.scrollView?.GetSingleSelectedIndex() ?? -1] ?? null;
  }

  // What the player does

  private toggle(): void {
    this.setSvNodeActive(!this.svNode.active);
    if (this.svNode.active) this.opened();
  }

  OnItemClick(_cell: Node, index: number): void {
    const entry = this.mListData[index];
    if (entry === undefined || !this.allows(entry, index)) return;
    this.setTabSelect(index);
    this.setSvNodeActive(false);
    this.chosen(entry, index);
  }

  private updateContent(): void {
    const entry = this.mListData[this.mSelIndex];
    if (entry !== undefined) this.showEntry(entry);
  }

  // What kinds of drop-downs differ in

  protected abstract showEntry(entry: Entry): void;
  protected chosen(entry: Entry, index: number): void {
    this.picked?.(entry, index);
  }
  protected allows(_entry: Entry, _index: number): boolean {
    return true;
  }
  protected opened(): void {}
  protected loaded(): void {}
}
