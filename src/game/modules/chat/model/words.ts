import { CFG_ChatEmojCfg } from '../../../../config/newCfg/core/CFG_ChatEmojCfg';
import { escape, joinMarkup, type Markup, markup } from '../../../../engine/parts/markup';
import { plainText, readMarkup } from '../../../../engine/parts/readMarkup';
import { ViewUtil } from '../../../../framework/utils/ViewUtil';

// What players write is shown letter by letter. Only what is named here becomes more than that: emojis, the name of a thing
// that shows it, and the call to cut a price.

export enum ChatEmojype {
  /** Stands in a text. */
  Emoj = 1,
  /** Is a message of its own. */
  BigEmoj,
  Special,
}

const EMOJI = /\(#(\d+)\)/g;
const EMOJI_SIZE = 32;
export const emojiCode = (id: number): string => `(#${id})`;
export const emojiOf = (id: number): CFG_ChatEmojCfg | null => CFG_ChatEmojCfg.getOrNull(id) as CFG_ChatEmojCfg | null;

const ITEM = '##showItemPanel';
/** As `itemLink` writes it: the command with its numbers, the name, the grade. */
const ITEM_LINK =
  /<on click="onClickFunc" param="(##showItemPanel,[-\d,#\]]*)"> ?<gr>@@item,\[([^[\]<>,"]*)\],(\d+)<\/gr><\/on>/g;
const BARGAIN = 'onClickGuildBargain';
const BARGAIN_LINK = `<on click="${BARGAIN}">`;

/** The last emoji decides whether a message is one large picture. */
export function bigEmojiIn(text: string): CFG_ChatEmojCfg | null {
  if (text.includes(ITEM) || text.includes(BARGAIN_LINK)) return null;
  const last = [...text.matchAll(EMOJI)].flatMap(([, id]) => emojiOf(Number(id)) ?? []).at(-1);
  return last?.type === ChatEmojype.BigEmoj ? last : null;
}

/** Letters as they were written, also where they look like tags. */
const letters = (text: string): Markup => escape(plainText(text));

/** `replace` that keeps everything between the finds harmless. */
function rewrite(text: string, pattern: RegExp, show: (found: RegExpExecArray) => Markup): Markup {
  const parts: Markup[] = [];
  let at = 0;
  for (const found of text.matchAll(pattern)) {
    parts.push(letters(text.slice(at, found.index)), show(found));
    at = found.index + found[0].length;
  }
  return joinMarkup([...parts, letters(text.slice(at))], '');
}

const hex = (color: number): Markup => color.toString(16).padStart(6, '0') as Markup;

/** Of all tags only colours stay, and the call to cut a price, with the time at which it was made. Nobody begins new lines. */
export const colored = (text: string, tick = 0): Markup =>
  joinMarkup(
    readMarkup(text, 1).map(({ text: words, color, image, link }) => {
      const shown = image ? '' : letters(words.replaceAll('\n', ' '));
      const tinted = color === null || !shown ? shown : markup`<color=#${hex(color)}>${shown}</color>`;
      return link?.handler === BARGAIN && shown
        ? markup`<on click="onClickGuildBargain" param='${tick}'><u>${tinted}</u></on>`
        : tinted;
    }),
    '',
  );

const showEmoji = ([code, id]: RegExpExecArray): Markup => {
  const row = emojiOf(Number(id));
  if (!row) return escape(code);
  // Large ones are wider than high.
  const width = row.type === ChatEmojype.BigEmoj ? '' : markup` width=${EMOJI_SIZE}`;
  return markup`<img src="${row.icon as Markup}"${width} height=${EMOJI_SIZE} />`;
};

/** The words of a player as a rich text. `isPreview`: things are named there, but a tap doesn't show them. */
export function spoken(text: string, tick = 0, isPreview = false): Markup {
  if (text.includes(ITEM))
    return rewrite(text, ITEM_LINK, ([, command = '', name = '', grade]) => {
      const thing = markup`<gr>@@item,[${letters(name)}],${Number(grade)}</gr>`;
      return isPreview ? thing : markup`<on click="onClickFunc" param="${escape(command)}">${thing}</on>`;
    });
  return text.includes(BARGAIN_LINK) ? colored(text, tick) : rewrite(text, EMOJI, showEmoji);
}

const FONT_SIZE = 22;
/** Lines that a text will need, without laying it out: the list has to know before anybody sees it. */
export function linesOf(text: string, width: number, isMarkup: boolean): number {
  const hasLink = text.includes(ITEM) || text.includes(BARGAIN_LINK);
  const words = isMarkup || hasLink ? ViewUtil._stripHtmlTagsCustom(text) : plainText(text).trim();
  // Of a player's words, also those in brackets are shown.
  const shown = !isMarkup && hasLink ? readMarkup(spoken(text), 1).map((piece) => plainText(piece.text)) : [];
  return Math.max(...[words, shown.join('')].map((one) => ViewUtil._getTextLines(one, FONT_SIZE, width).length));
}
