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
};

const TAG = /<(\/)?([a-zA-Z]+)((?:"[^"]*"|'[^']*'|[^<>"'])*)>/g;
const ATTRIBUTE = /([a-zA-Z]*)\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"']+?)(?=\s|\/?$))/g;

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
  for (const [, name, double, single, bare] of text.matchAll(ATTRIBUTE))
    found.set(name!.toLowerCase(), double ?? single ?? bare ?? '');
  return found;
}

const plainText = (text: string): string =>
  text.includes('&') ? text.replace(/&\w+;/g, (name) => ENTITIES[name] ?? name) : text;

/**
 * Reads colour, size, b, u, outline, br, img and on. Any other tag opens a scope without a look, and any closing tag ends
 * the innermost scope, whatever its name: that is how the texts are written. What is left open ends with the text.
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
    if (end > at) pieces.push({ ...scopes.at(-1)!, text: plainText(text.slice(at, end)) });
  };

  for (const match of text.matchAll(TAG)) {
    add(match.index);
    at = match.index + match[0].length;
    const [, closing, name, rest] = match;
    const scope = scopes.at(-1)!;
    if (closing) {
      if (scopes.length > 1) scopes.pop();
      continue;
    }
    const attributes = readAttributes(rest!);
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
          outline: [(Number(attributes.get('width')) || 1) * 2, parseColor(attributes.get('color')) ?? 0],
        });
        break;
      case 'on': {
        const handler = attributes.get('click');
        scopes.push({ ...scope, link: handler ? { handler, parameter: attributes.get('param') ?? '' } : scope.link });
        break;
      }
      default:
        if (!rest!.trimEnd().endsWith('/')) scopes.push(scope);
    }
  }
  add(text.length);
  return pieces;
}
