/*
 * Chooses the template and the height of a chat message's row. `rowOf` answers from a cache and
 * calls `measure` for a message it hasn't met, which tells cards, system lines and plain words
 * apart.
 */
import { App } from '../../../../App';
import type { ChatMessage } from './ChatManager';
import { cardIn } from './cards';
import { bigEmojiIn, linesOf } from './words';

/** How a message stands in the list: the name of its template, and its height. */
export interface Row {
  readonly template: string;
  readonly height: number;
}

const CARDS = {
  guild: ['chatLeftGuildItem', 'chatRightGuildItem', 230],
  tech: ['chatLeftGuildTechItem', 'chatRightGuildTechItem', 199],
  pet: ['chatLeftPetChatItem', 'chatRightPetChatItem', 209],
  team: ['chatLeftTeamChatItem', 'chatRightTeamChatItem', 180],
} as const;
const LINE = 26;
const [SYSTEM_HEIGHT, SYSTEM_WIDTH] = [32.76, 375];
const [WORDS_HEIGHT, WORDS_WIDTH] = [89.76, 330];
const EMOJI_HEIGHT = 188;

export const isOwn = ({ basic }: ChatMessage): boolean => !!basic && basic.aid === App.acModel?.roleId;

/**
 * Weak keys let a row go once its message is dropped elsewhere.
 */
const known = new WeakMap<ChatMessage, Row>();
/** Works for messages that nobody has seen yet: nothing is laid out for it. */
export function rowOf(message: ChatMessage): Row {
  const row = known.get(message) ?? measure(message);
  known.set(message, row);
  return row;
}

function measure(message: ChatMessage): Row {
  const { text, isSystem } = message;
  // A system text that contains a card's mark still counts as a plain line.
  const card = isSystem ? null : cardIn(text);
  if (card) {
    const [other, own, height] = CARDS[card];
    return { template: isOwn(message) ? own : other, height };
  }
  // The base height covers one line: three lines give 32.76 + 26 * 2 = 84.76.
  if (isSystem)
    return { template: 'chatSystemItem', height: SYSTEM_HEIGHT + LINE * (linesOf(text, SYSTEM_WIDTH, true) - 1) };
  // A big emoji has a fixed height, so its lines aren't counted.
  return {
    template: isOwn(message) ? 'chatRightItem' : 'chatLeftItem',
    height: bigEmojiIn(text) ? EMOJI_HEIGHT : WORDS_HEIGHT + LINE * (linesOf(text, WORDS_WIDTH, false) - 1),
  };
}
