import type { Markup } from '../../../../engine/parts/markup';
import { BComponent } from '../../../component/base/BComponent';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import type { ChatMessage } from '../model/ChatManager';

/** What the game itself says. */
export class SystemChatItem extends BComponent {
  chatText!: RichTextEx;

  setData({ text }: ChatMessage): void {
    this.chatText.string = text as Markup; // no player wrote it
  }
}
