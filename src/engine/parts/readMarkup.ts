import type { Face } from './font';
import type { Gradient } from './gradient';
import type { Piece } from './text';

/** What a click on a piece calls: a method that a component declares in `links`, with this parameter. */
export interface Link {
  readonly handler: string;
  readonly parameter: string;
}

/** A piece of a rich text between two tags. */
export interface RichPiece extends Piece {
  /** Null takes the node's colour. */
  readonly color: number | null;
  readonly bold: boolean;
  readonly underline: boolean;
  readonly outline: readonly [width: number, color: number] | null;
  readonly gradient: Gradient | null;
  readonly link: Link | null;
  /** Name of an inline picture; its size, if the text gives one. */
  readonly image: { readonly name: string; readonly width: number; readonly height: number } | null;
}

const COLORS: Readonly<Record<string, number>> = {
  black: 0x000000,
  white: 0xffffff,
  red: 0xff0000,
  green: 0x00ff00,
  blue: 0x0000ff,
  yellow: 0xffff00,
  gray: 0x808080,
  grey: 0x808080,
  orange: 0xffa500,
};
const ENTITIES: Readonly<Record<string, string>> = {
  '&lt;': '<',
  '&gt;': '>',
  '&amp;': '&',
  '&quot;': '"',
  '&apos;': "'",
  '&commat;': '@',
};

// Players write texts of any kind. No expression here may look at a letter again and again: the page would stand still.
const TAG = /<(\/)?([a-zA-Z]+)/g;
const ATTRIBUTE = /(?:^|\b([a-zA-Z]+))\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"']+))/g;

/** "#ff8800", "#f80" or a name. Null if it is neither. */
export function parseColor(text: string | undefined): number | null {
  const value = text?.trim().toLowerCase() ?? '';
  if (/^#[0-9a-f]{6}([0-9a-f]{2})?$/.test(value)) return Number.parseInt(value.slice(1, 7), 16);
  if (/^#[0-9a-f]{3}$/.test(value)) return Number.parseInt(value.slice(1).replace(/./g, '$&$&'), 16);
  return Object.hasOwn(COLORS, value) ? COLORS[value]! : null;
}

/** The tag's own value, as in <size=20>, has the name "". */
function readAttributes(text: string): Map<string, string> {
  const found = new Map<string, string>();
  const values = text.endsWith('/') ? text.slice(0, -1) : text;
  for (const [, name = '', double, single, bare] of values.matchAll(ATTRIBUTE))
    found.set(name.toLowerCase(), plainText(double ?? single ?? bare ?? ''));
  return found;
}

/** Where the ">" of a tag stands, given a place in it; -1 if another "<" comes first. Signs in quotes don't count. */
function findEnd(text: string, from: number): number {
  for (let at = from; at < text.length; at++) {
    const sign = text[at]!;
    if (sign === '>') return at;
    if (sign === '<') break;
    if (sign === '"' || sign === "'") {
      at = text.indexOf(sign, at + 1);
      if (at < 0) break;
    }
  }
  return -1;
}

/** The letters of a text without tags. */
export const plainText = (text: string): string =>
  text.includes('&') ? text.replace(/&\w+;/g, (name) => ENTITIES[name] ?? name) : text;

/**
 * Reads colour, size, b, u, outline, br, img and on. Any other tag opens a scope without a look, and any closing tag ends
 * the innermost scope, whatever its name: that is how the texts are written. What is left open ends with the text. The
 * texts of the pieces are still markup: `plainText` gives their letters.
 */
export function readMarkup(text: string, size: number, face: Face = 'text'): RichPiece[] {
  const plain: RichPiece = {
    text: '',
    face,
    size,
    color: null,
    bold: false,
    underline: false,
    outline: null,
    gradient: null,
    link: null,
    image: null,
  };
  const scopes: RichPiece[] = [plain];
  const pieces: RichPiece[] = [];
  let at = 0;
  const add = (end: number): void => {
    if (end > at) pieces.push({ ...scopes.at(-1)!, text: text.slice(at, end) });
  };

  for (const match of text.matchAll(TAG)) {
    const [head, closing, name] = match;
    const end = match.index < at ? -1 : findEnd(text, match.index + head.length);
    if (end < 0) continue;
    add(match.index);
    at = end + 1;
    const scope = scopes.at(-1)!;
    if (closing) {
      if (scopes.length > 1) scopes.pop();
      continue;
    }
    const rest = text.slice(match.index + head.length, end);
    const attributes = readAttributes(rest);
    const own = attributes.get('');
    switch (name!.toLowerCase()) {
      case 'br':
        pieces.push({ ...scope, text: '\n' });
        break;
      case 'img': {
        const [width, height] = [Number(attributes.get('width')) || 0, Number(attributes.get('height')) || 0];
        const handler = attributes.get('click');
        const link = handler ? { handler, parameter: attributes.get('param') ?? '' } : scope.link;
        pieces.push({ ...scope, link, image: { name: attributes.get('src') ?? '', width, height } });
        break;
      }
      case 'color':
        scopes.push({ ...scope, color: parseColor(own) ?? scope.color });
        break;
      case 'size':
        scopes.push({ ...scope, size: Number(own) || scope.size });
        break;
      case 'b':
        scopes.push({ ...scope, bold: true });
        break;
      case 'u':
        scopes.push({ ...scope, underline: true });
        break;
      case 'outline':
        scopes.push({
          ...scope,
          outline: [Number(attributes.get('width')) || 1, parseColor(attributes.get('color')) ?? 0],
        });
        break;
      case 'on': {
        const handler = attributes.get('click');
        scopes.push({ ...scope, link: handler ? { handler, parameter: attributes.get('param') ?? '' } : scope.link });
        break;
      }
      default:
        if (!rest.trimEnd().endsWith('/')) scopes.push(scope);
    }
  }
  add(text.length);
  return pieces;
}
