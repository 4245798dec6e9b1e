import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import type { Prefab } from '../../../../engine/prefab/prefab';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ChatMessage } from '../model/ChatManager';
import { rowOf } from '../model/rows';

/** Seconds between two looks at what is new: a crowd may write a hundred lines in one. */
const PAUSE = 0.25;
/** Pixels from the last message. Who has scrolled farther reads, and nothing moves under his eyes. */
const AT_END = 40;
const MOST_COUNTED = 99;

interface MessageCell {
  setData(message: ChatMessage, channel: number): void;
}

/** The messages of a page. It begins at its end, where the newest stand. */
export class MessageList extends BComponent {
  list!: VirtualViewList;
  cells: Readonly<Record<string, Prefab>> = {};
  /** Tells how many more there are, and shows them. */
  newBtn!: UIButton;
  newLab!: Label;
  /** Somebody wants to see the page as it is now. */
  onAsked: () => void = () => {};

  private shown: readonly ChatMessage[] = [];
  private channel = -1;
  /** Since the page was shown. */
  private newCount = 0;
  /** Of them, those that the last look has found. */
  private seenCount = 0;
  /** The player has written himself. */
  private isWanted = false;
  private isLooking = false;

  protected override onLoad(): void {
    for (const [type, cell] of Object.entries(this.cells)) this.list.RegisterTemplate(type, cell as Prefab<never>);
    this.list.SetCallbacks({
      onItemUpdate: (cell, index) => this.bind(cell, index),
      onScrolling: () => this.newBtn.node.active && this.isAtEnd && this.onAsked(),
    });
    this.newBtn.setOnClick(() => this.onAsked());
    this.newBtn.node.active = false;
  }

  show(messages: readonly ChatMessage[], channel: number): void {
    const isSame = channel === this.channel;
    this.channel = channel;
    this.shown = messages.toReversed();
    this.newCount = this.seenCount = 0;
    this.isWanted = false;
    this.newBtn.node.active = false;
    const rows = this.shown.map(rowOf);
    const types = rows.map(({ template }) => template);
    const heights = rows.map(({ height }) => height);
    if (isSame) this.list.UpdateDataSource(types, heights, true);
    else this.list.ReloadData(types, heights, { frameLoading: false });
    if (rows.length) this.list.ScrollToIndex(0, 0);
  }

  /** There is something new on this page. It is shown at once, unless that has just been done. */
  hear(isOwn: boolean): void {
    this.newCount++;
    this.isWanted ||= isOwn;
    if (this.isLooking) return;
    this.isLooking = true;
    this.scheduleOnce(this.look);
  }
  private look(): void {
    this.isLooking = this.newCount > this.seenCount;
    if (!this.isLooking) return;
    this.seenCount = this.newCount;
    if (this.isWanted || this.isAtEnd) this.onAsked();
    else this.showCount();
    this.scheduleOnce(this.look, PAUSE);
  }

  /** For pages that stand still. */
  count(): void {
    this.newCount++;
    this.showCount();
  }
  private showCount(): void {
    this.newBtn.node.active = true;
    this.newLab.string = `${Math.min(this.newCount, MOST_COUNTED)} 条新消息`;
  }

  private get isAtEnd(): boolean {
    return this.list.scroll.distance < AT_END;
  }

  private bind(cell: Node, index: number): void {
    const message = this.shown[index];
    const part = cell.components.find((one) => 'setData' in one) as MessageCell | undefined;
    if (message) part?.setData(message, this.channel);
  }
}
