import type { Node } from '../../../../engine/node/Node';
import type { Prefab } from '../../../../engine/prefab/prefab';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BComponent } from '../../../component/base/BComponent';
import type { ChatMessage } from '../model/ChatManager';
import { rowOf } from '../model/rows';

/** Seconds between two looks at what is new: a crowd may write a hundred lines in one. */
const PAUSE = 0.25;

interface MessageCell {
  setData(message: ChatMessage, channel: number): void;
}

/** The messages of a page, at its end, where the newest stand. */
export class MessageList extends BComponent {
  list!: VirtualViewList;
  cells: Readonly<Record<string, Prefab>> = {};
  /** The page has to be shown as it is now. */
  onStale: () => void = () => {};

  private shown: readonly ChatMessage[] = [];
  private channel = -1;
  private isStale = false;
  private isLooking = false;

  protected override onLoad(): void {
    for (const [type, cell] of Object.entries(this.cells)) this.list.RegisterTemplate(type, cell as Prefab<never>);
    this.list.SetCallbacks({ onItemUpdate: (cell, index) => this.bind(cell, index) });
  }

  show(messages: readonly ChatMessage[], channel: number): void {
    const isSame = channel === this.channel;
    this.channel = channel;
    this.shown = messages.toReversed();
    this.isStale = false;
    const rows = this.shown.map(rowOf);
    const types = rows.map(({ template }) => template);
    const heights = rows.map(({ height }) => height);
    if (isSame) this.list.UpdateDataSource(types, heights, true);
    else this.list.ReloadData(types, heights, { frameLoading: false });
    if (rows.length) this.list.ScrollToIndex(0, 0);
  }

  /** There is something new on this page. It is shown at once, unless that has just been done. */
  hear(): void {
    this.isStale = true;
    if (this.isLooking) return;
    this.isLooking = true;
    this.scheduleOnce(this.look);
  }
  private look(): void {
    this.isLooking = this.isStale;
    if (!this.isStale) return;
    this.onStale();
    this.scheduleOnce(this.look, PAUSE);
  }

  private bind(cell: Node, index: number): void {
    const message = this.shown[index];
    const part = cell.components.find((one) => 'setData' in one) as MessageCell | undefined;
    if (message) part?.setData(message, this.channel);
  }
}
