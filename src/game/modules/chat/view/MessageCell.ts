import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import type { HeadItem } from '../../commonComp/heroes/HeadItem';
import type { ChatMessage } from '../model/ChatManager';
import type { ChannelTag } from './ChannelTag';

/** The base of all messages in the window that somebody has written: who it was, and in which channel. */
export abstract class MessageCell extends BComponent {
  /** Hangs from the upper edge. */
  body!: Node;
  headItem!: HeadItem;
  palyerName!: Label;
  channelType!: ChannelTag;

  /** On its own channel's page a message doesn't say where it belongs. */
  setData(message: ChatMessage, shownChannel: number): void {
    const { channel, basic } = message;
    this.body.y = this.node.height / 2;
    this.channelType.node.active = channel !== shownChannel;
    this.channelType.show(channel);
    this.palyerName.string = basic?.name ?? '';
    this.headItem.setInfo(basic);
    this.draw(message);
  }

  protected abstract draw(message: ChatMessage): void;
}
