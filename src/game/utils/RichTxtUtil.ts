// The game doesn't use this: its texts are written with `HtmlUtils`.

interface Shadow {
  readonly color?: string;
  readonly offsetX?: number;
  readonly offsetY?: number;
  readonly blur?: number;
}

interface Style {
  readonly shadow?: Shadow;
  readonly outline?: { readonly color?: string; readonly width?: number };
  readonly color?: string;
  readonly size?: number;
  readonly bold?: boolean;
  readonly italic?: boolean;
  readonly underline?: boolean;
  readonly strikethrough?: boolean;
}

/** "#ff8800" as 0xff8800 */
const hex = (color: string): string => (color.startsWith('0x') ? color : `0x${color.replace(/^#/, '')}`);

const within =
  (tag: string) =>
  (text: string): string =>
    `<${tag}>${text}</${tag}>`;

/**
 * The text between the marks can't hold an @ itself, and the g flag lets one call replace all
 * links of a text.
 */
const LINK = /@@([^@]+)@@/g;
const LINK_COLOR = '0x17BBFF';

/** Markup of the web pages around the game. The labels of the game read another one: see `HtmlUtils`. */
export class RichTxtUtil {
  static readonly bold = within('b');
  static readonly italic = within('i');
  static readonly underline = within('u');
  static readonly strikethrough = within('s');
  static readonly superscript = within('sup');
  static readonly subscript = within('sub');

  static outLine(text: string, color = '#000000', width = 2): string {
    return `<outline color = ${color} width = ${width}>${text}</outline>`;
  }

  static addImg(source: string): string {
    return `<img src = '${source}' click = 'handler'/>`;
  }

  static color(text: string, color: string): string {
    return `<color=${hex(color)}>${text}</color>`;
  }

  static size(text: string, size: number): string {
    return `<size=${size}>${text}</size>`;
  }

  static shadow(text: string, color = '#000000', offsetX = 2, offsetY = 2, blur = 0): string {
    return `<shadow color=${hex(color)} offsetX=${offsetX} offsetY=${offsetY} blur=${blur}>${text}</shadow>`;
  }

  /**
   * Each step wraps what the steps before it have made, so the shadow ends up innermost and the
   * strikethrough outermost. With no field set, the text comes back unchanged.
   */
  static style(text: string, style: Style): string {
    const { shadow, outline, color, size } = style;
    let result = text;
    // Fields left out arrive as undefined and so take the defaults of `shadow`: an empty shadow
    // object gives black, offset by 2 and 2, without blur.
    if (shadow) result = RichTxtUtil.shadow(result, shadow.color, shadow.offsetX, shadow.offsetY, shadow.blur);
    if (outline) result = RichTxtUtil.outLine(result, outline.color, outline.width);
    // Colour and size share one font tag. A size of 0 or an empty colour counts as not set.
    if (color || size)
      result = `<font${color ? ` color=${hex(color)}` : ''}${size ? ` size=${size}` : ''}>${result}</font>`;
    // These names serve both as fields of the style and as functions of this class, so the two
    // must stay spelled alike.
    for (const look of ['bold', 'italic', 'underline', 'strikethrough'] as const)
      if (style[look]) result = RichTxtUtil[look](result);
    return result;
  }

  /** Makes anchors of links that are written as "@@label,kind,arguments@@". */
  static tranceLinkText(text: string, underline = true): string {
    return text.replace(LINK, (link, inside: string) => {
      const [label = '', kind = '', ...rest] = inside.split(',');
      if (!rest.length) return link;
      const { command, shown } = readLink(label.trim(), kind.trim(), rest);
      const font = `<font color=${LINK_COLOR}>${shown}</font>`;
      return `<a href='event:@@${command}@@'>${underline ? RichTxtUtil.underline(font) : font}</a>`;
    });
  }
}

function readLink(label: string, kind: string, rest: readonly string[]): { command: string; shown: string } {
  const [first = '', ...others] = rest;
  if (kind === 'item') {
    const [count, extra] = [others[0], others[1]].map((field) => Number.parseInt(field || '1', 10));
    return {
      command: [label, kind, first.trim(), count, extra].join(','),
      shown: `[${label}]${count! > 1 ? `x${count}` : ''}`,
    };
  }
  // For `showWin` the first argument is trimmed apart from the others, so "a , b" becomes "a,b";
  // other kinds keep the spaces inside. An empty field is dropped together with its comma.
  const fields = kind === 'showWin' ? [first.trim(), others.join(',').trim()] : [rest.join(',').trim()];
  return { command: [label, kind, ...fields.filter(Boolean)].join(','), shown: label };
}
