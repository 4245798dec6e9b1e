import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BComponent } from '../../../component/base/BComponent';
import { BEAT, blow } from '../../../component/pictures/blow';
import type { VoItemData } from '../../bag/model/VoItemData';
import { bagItem } from '../../commonComp/cells/bagItem';

/** Things from which the player chooses what is used up for another. A cell counts once, however much lies in it. */
export class MaterialGrid extends BComponent {
  list!: VirtualViewList<VoItemData>;
  /** What it says while nothing is there. */
  empty: Node | null = null;
  /** Refuses one more, and says why. */
  canAdd: (item: VoItemData) => boolean = () => true;
  changed: () => void = () => {};
  items: readonly VoItemData[] = [];
  /** By key: the server may have sent a thing anew. */
  private readonly marked = new Map<string, VoItemData>();
  /** They have burst, and don't react until other things are shown. */
  private readonly burstKeys = new Set<string>();

  protected override onLoad(): void {
    this.list.SetCallbacks({
      onItemUpdate: (node, index) => {
        const cell = node.getComponent(bagItem)!;
        const item = this.items[index]!;
        cell.initForShow(item, true);
        cell.setSelectCallBack(() => this.tap(item));
        cell.setSelectMask(this.marked.has(item.series));
      },
    });
  }

  /** In the order in which they were chosen. */
  get chosen(): readonly VoItemData[] {
    return [...this.marked.values()];
  }

  /** What is chosen stays so as long as it is there. `target` is the thing that eats them. */
  setItems(items: readonly VoItemData[], target: VoItemData): void {
    this.items = items;
    this.burstKeys.clear();
    const present = new Map(items.map((item) => [item.series, item]));
    for (const key of this.marked.keys()) {
      const item = present.get(key);
      if (item) this.marked.set(key, item);
      else this.marked.delete(key);
    }
    this.list.ShowData(items, { of: target.series });
    if (this.empty) this.empty.active = !items.length;
    this.changed();
  }

  /** The next things are for something else. */
  unmarkAll(): void {
    this.marked.clear();
  }

  choose(items: readonly VoItemData[]): void {
    this.marked.clear();
    this.burstKeys.clear();
    for (const item of items) this.marked.set(item.series, item);
    this.refresh();
  }

  /** What is chosen bursts, before it is used up. False if none of it is on the screen. */
  burst(): boolean {
    const cells = [...this.list.GetVisibleItems()].filter(([i]) => this.marked.has(this.items[i]?.series ?? ''));
    for (const [i, cell] of cells) {
      this.burstKeys.add(this.items[i]!.series);
      blow(cell, BEAT);
    }
    return cells.length > 0;
  }

  private tap(item: VoItemData): void {
    if (this.burstKeys.has(item.series)) return;
    if (!this.marked.delete(item.series)) {
      if (!this.canAdd(item)) return;
      this.marked.set(item.series, item);
    }
    this.refresh();
  }

  private refresh(): void {
    this.list.Refresh();
    this.changed();
  }
}
