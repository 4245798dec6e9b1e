/*
 * Shrinks a chat message to a sentence, with the sender's name in front if there is one, and turns
 * on `more` if the text is too high for the cell.
 */
import type { Node } from '../../../../engine/node/Node';
import type { Markup } from '../../../../engine/parts/markup';
import { escape, markup } from '../../../../engine/parts/markup';
import { BComponent } from '../../../component/base/BComponent';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import type { ChatMessage } from '../model/ChatManager';
import { type CardKind, cardIn, readGuildCard, readTeamCard, readTechCard } from '../model/cards';
import { bigEmojiIn, colored, spoken } from '../model/words';
import type { ChannelTag } from './ChannelTag';

/** A card, cut down to a sentence. */
const SENTENCES: Readonly<Record<CardKind, (text: string) => Markup>> = {
  guild: (text) => colored(readGuildCard(text).words),
  tech: (text) => colored(readTechCard(text).words),
  pet: () => markup`发起了宠物探险协助请求。`,
  team: (text) => colored(readTeamCard(text).words),
};

function summaryOf({ text, basic, isSystem, tick }: ChatMessage): Markup {
  if (isSystem) return text as Markup; // no player wrote it
  const card = cardIn(text);
  // A card is looked for first, as it has a sentence of its own. A message with a large emoji is
  // left as letters, such as `(#12)`, and in the rest the names of things can't be tapped.
  const words = card ? SENTENCES[card](text) : bigEmojiIn(text) ? escape(text) : spoken(text, tick, true);
  return basic?.name ? markup`<color=#C6BA5C>${escape(basic.name)}：</color>${words}` : words;
}

/** One of the last words, on the main screen. */
export class MainChatItem extends BComponent {
  channelBg!: ChannelTag;
  chatText!: RichTextEx;
  /** There is more than fits. */
  more!: Node;

  setData(message: ChatMessage): void {
    this.channelBg.show(message.channel);
    this.chatText.string = summaryOf(message);
    // Measured after the text is set, since that decides the height.
    this.more.active = this.chatText.node.height > this.node.height;
  }
}
