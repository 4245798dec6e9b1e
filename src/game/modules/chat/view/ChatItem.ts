/*
 * Draws the body of a message in one of two ways: as a large emoji without a bubble, or as rich
 * text with a bubble fitted round it.
 */
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import type { ChatMessage } from '../model/ChatManager';
import { bigEmojiIn, spoken } from '../model/words';
import { MessageCell } from './MessageCell';

/** Around the words. */
const [MARGIN_X, MARGIN_Y] = [30, 20];

/** What somebody says, in a bubble, or one large emoji. */
export class ChatItem extends MessageCell {
  chatBg!: Node;
  chatText!: RichTextEx;
  bigEmoj!: Sprite;

  protected override draw({ text, tick }: ChatMessage): void {
    const big = bigEmojiIn(text);
    this.chatBg.active = !big;
    this.bigEmoj.node.active = !!big;
    if (big) {
      this.bigEmoj.picture = `ui/chatEmoj/chatEmoj/${big.icon}`;
      return;
    }
    this.chatText.string = spoken(text, tick);
    // Read after the text is set, since the bubble follows its size: words of 200 by 24 get a
    // bubble of 230 by 44.
    const { width, height } = this.chatText.node;
    this.chatBg.setSize(width + MARGIN_X, height + MARGIN_Y);
  }
}
