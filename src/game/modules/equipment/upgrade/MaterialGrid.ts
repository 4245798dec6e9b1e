import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BComponent } from '../../../component/base/BComponent';
import type { VoItemData } from '../../bag/model/VoItemData';
import { bagItem } from '../../commonComp/bagItem';

/** Things from which the player chooses what is used up for another. A cell counts once, however much lies in it. */
export class MaterialGrid extends BComponent {
  list!: VirtualViewList<VoItemData>;
  /** What it says while nothing is there. */
  empty: Node | null = null;
  /** Refuses one more, and says why. */
  canAdd: (item: VoItemData) => boolean = () => true;
  changed: () => void = () => {};
  items: readonly VoItemData[] = [];
  private readonly marked = new Set<VoItemData>();

  protected override onLoad(): void {
    this.list.SetCallbacks({
      onItemUpdate: (node, index) => {
        const cell = node.getComponent(bagItem)!;
        const item = this.items[index]!;
        cell.initForShow(item, true);
        cell.setSelectCallBack(() => this.tap(item));
        cell.setSelectMask(this.marked.has(item));
      },
    });
  }

  /** In the order in which they were chosen. */
  get chosen(): readonly VoItemData[] {
    return [...this.marked];
  }

  /** Nothing of it is chosen yet. */
  setItems(items: readonly VoItemData[]): void {
    this.items = items;
    this.marked.clear();
    this.list.ShowData(items);
    if (this.empty) this.empty.active = !items.length;
    this.changed();
  }

  choose(items: readonly VoItemData[]): void {
    this.marked.clear();
    for (const item of items) this.marked.add(item);
    this.refresh();
  }

  private tap(item: VoItemData): void {
    if (this.marked.has(item)) this.marked.delete(item);
    else if (this.canAdd(item)) this.marked.add(item);
    else return;
    this.refresh();
  }

  private refresh(): void {
    this.list.Refresh();
    this.changed();
  }
}
