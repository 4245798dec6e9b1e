import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { outline } from './letters';
import { type Painting, paintIcon, shapeOf } from './paintIcon';

const HERE = import.meta.dirname;

/** What a picture is made of. Sizes are design pixels. */
export type Drawing =
  | Painted
  | Frame
  | Words
  | { readonly silhouette: string; readonly size: number }
  /** The rim of a shape made of squares: rows of "1" where one lies. */
  | { readonly rim: readonly string[]; readonly square: number }
  | Photo
  /** A whole SVG that was drawn elsewhere. */
  | { readonly art: string; readonly size: Size; readonly insets?: Insets }
  /** One over the other, each centred on a field of this size. */
  | { readonly layers: readonly Layer[]; readonly size: Size };

export type Size = readonly [width: number, height: number];
/** `lean` turns the finished picture, by so many degrees. */
export type Layer = Drawing & { readonly x?: number; readonly y?: number; readonly lean?: number };

interface Painted extends Painting {
  /** Width and height of the field; the object fills most of it. */
  readonly size?: number;
}

/** A frame of the kit. With a tint, as if it were painted on the white or grey of the frame. */
interface Frame {
  readonly kit: string;
  readonly tint?: string;
  readonly grey?: boolean;
  /** Degrees by which all colours turn. */
  readonly hue?: number;
  readonly size?: Size;
  readonly turn?: number;
}

/** Letters as a picture, for titles that are more than a label. */
interface Words {
  readonly words: string;
  readonly height: number;
  /** From top to bottom. More than two run from left to right. */
  readonly colors?: readonly string[];
  readonly edge?: string;
  readonly face?: 'title' | 'text';
}

interface Photo {
  /** A PNG file beside this program. */
  readonly photo: string;
  readonly size: Size;
  /** As if it were seen in this light. */
  readonly tint?: string;
}

export interface Svg {
  readonly text: string;
  readonly size: Size;
  /** Widths of the borders that don't stretch. */
  readonly insets?: Insets;
}
export type Insets = readonly [top: number, right: number, bottom: number, left: number];

const kitFiles = new Map<string, Svg>();

/** A frame of the kit as its file has it. Its insets stand in `data-slice`, written like a CSS margin. */
function kitFile(name: string): Svg {
  let file = kitFiles.get(name);
  if (!file) {
    const text = readFileSync(join(HERE, 'kit', `${name}.svg`), 'utf8');
    const [, width, height] = /width="([\d.]+)" height="([\d.]+)"/.exec(text)!;
    const size: Size = [Number(width), Number(height)];
    const slice = /data-slice="([^"]+)"/.exec(text)?.[1]?.split(' ').map(Number);
    const [top = 0, right = top, bottom = top, left = right] = slice ?? [];
    file = { text, size, ...(slice ? { insets: [top, right, bottom, left] } : {}) };
    kitFiles.set(name, file);
  }
  return file;
}

/** Pictures in one picture must not share the names of their gradients. */
const scoped = (svg: string, scope: string): string =>
  svg
    .replace(/\bid="/g, `id="${scope}`)
    .replace(/url\(#/g, `url(#${scope}`)
    .replace(/href="#/g, `href="#${scope}`);

const channel = (hex: string, at: number): number => Number.parseInt(hex.slice(at, at + 2), 16) / 255;

function toned(svg: string, size: Size, filter: string): string {
  return wrap(
    size,
    `<defs><filter id="tone" x="0" y="0" width="1" height="1" color-interpolation-filters="sRGB">${filter}</filter></defs>
<g filter="url(#tone)">${scoped(svg, 't')}</g>`,
  );
}

function tinted(svg: string, size: Size, tint: string): string {
  const [red, green, blue] = [1, 3, 5].map((at) => channel(tint, at));
  return toned(svg, size, `<feColorMatrix values="${red} 0 0 0 0 0 ${green} 0 0 0 0 0 ${blue} 0 0 0 0 0 1 0"/>`);
}

const wrap = ([width, height]: Size, content: string): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${content}</svg>`;

/** An SVG drawn into a box of another picture. */
function placed(svg: string, [width, height]: Size, x: number, y: number): string {
  const head = /^[^<]*<svg[^>]*>/.exec(svg)![0];
  const box = /viewBox="([^"]+)"/.exec(head)![1];
  const overflow = / overflow="\w+"/.exec(head)?.[0] ?? '';
  return `<svg x="${x}" y="${y}" width="${width}" height="${height}" viewBox="${box}" preserveAspectRatio="none"${overflow}>${svg.slice(head.length)}`;
}

function frame({ kit, tint, grey, hue, size, turn }: Frame): Svg {
  const { size: own, insets } = kitFile(kit);
  let { text } = kitFile(kit);
  if (grey) text = toned(text, own, '<feColorMatrix values=".36 .6 .18 0 0 .36 .6 .18 0 0 .36 .6 .2 0 0 0 0 0 1 0"/>');
  if (hue) text = toned(text, own, `<feColorMatrix type="hueRotate" values="${hue}"/>`);
  if (tint) text = tinted(text, own, tint);
  if (turn) {
    const [width, height] = own;
    const content = placed(scoped(text, 'r'), own, 0, 0);
    text = wrap(own, `<g transform="rotate(${turn} ${width / 2} ${height / 2})">${content}</g>`);
  }
  if (!size) return { text, size: own, ...(insets ? { insets } : {}) };
  return { text: wrap(size, insets ? stretched(text, own, insets, size) : placed(text, size, 0, 0)), size };
}

/** The borders keep their widths, the middle takes the rest. Too small for its borders, the frame shrinks as a whole. */
function stretched(svg: string, own: Size, [top, right, bottom, left]: Insets, size: Size): string {
  if (left + right > size[0] || top + bottom > size[1]) return placed(svg, size, 0, 0);
  const inner = svg.slice(/^[^<]*<svg[^>]*>/.exec(svg)![0].length, svg.lastIndexOf('</svg>'));
  const strips = (axis: 0 | 1, before: number, after: number) => [
    [0, before, 0, before],
    [before, own[axis] - before - after, before, size[axis] - before - after],
    [own[axis] - after, after, size[axis] - after, after],
  ];
  return strips(1, top, bottom)
    .flatMap(([y, height, toY, toHeight]) =>
      strips(0, left, right).map(([x, width, toX, toWidth]) =>
        width && height && toWidth && toHeight
          ? `<svg x="${toX}" y="${toY}" width="${toWidth}" height="${toHeight}" viewBox="${x} ${y} ${width} ${height}" preserveAspectRatio="none">${inner}</svg>`
          : '',
      ),
    )
    .join('');
}

function words({ words: text, height, colors = ['#fff3cf', '#e9a24c'], edge = '#23110c', face = 'title' }: Words): Svg {
  const fontSize = height * 0.74;
  const { path, width } = outline(face, text, fontSize);
  const border = height * 0.13;
  const size: Size = [Math.ceil(width + 2 * border), height];
  const direction = colors.length > 2 ? 'x2="1" y2="0"' : 'x2="0" y2="1"';
  const stops = colors.map(
    (color, i) => `<stop offset="${0.1 + (0.8 * i) / (colors.length - 1)}" stop-color="${color}"/>`,
  );
  return {
    size,
    text: wrap(
      size,
      `<defs><linearGradient id="fill" x1="0" y1="0" ${direction}>${stops.join('')}</linearGradient></defs>
<g transform="translate(${border} ${height * 0.78})"><path d="${path}" fill="${edge}" stroke="${edge}" stroke-width="${border * 1.3}" stroke-linejoin="round"/><path d="${path}" fill="url(#fill)"/></g>`,
    ),
  };
}

const flat = (icon: string): string => `<path fill="#fff" d="${shapeOf(icon)}"/>`;

function photo({ photo: file, size, tint }: Photo): Svg {
  const data = readFileSync(join(HERE, file)).toString('base64');
  const image = `<image width="${size[0]}" height="${size[1]}" xlink:href="data:image/png;base64,${data}"/>`;
  const text = wrap(size, image);
  return { text: tint ? tinted(text, size, tint) : text, size };
}

function rimOf(rows: readonly string[], square: number): Svg {
  const border = 8;
  const size: Size = [square * rows[0]!.length + 2 * border, square * rows.length + 2 * border];
  const squares = rows.flatMap((row, y) =>
    [...row].map((cell, x) =>
      cell === '1' ? `M${border + x * square} ${border + y * square}h${square}v${square}h${-square}z` : '',
    ),
  );
  const band = (id: string, radius: number) =>
    `<filter id="${id}" filterUnits="userSpaceOnUse" x="0" y="0" width="${size[0]}" height="${size[1]}"><feMorphology operator="erode" radius="${radius}" result="inner"/><feComposite in="SourceGraphic" in2="inner" operator="out"/></filter>`;
  const shape = squares.join('');
  return {
    size,
    text: wrap(
      size,
      `<defs>${band('rim', 4)}${band('edge', 6)}</defs><path filter="url(#edge)" fill="#0a0d15" d="${shape}"/><path filter="url(#rim)" fill="#fff" d="${shape}"/>`,
    ),
  };
}

function layered(layers: readonly Layer[], size: Size): Svg {
  const content = layers.map((layer, i) => {
    const { text, size: own } = draw(layer);
    const x = (size[0] - own[0]) / 2 + (layer.x ?? 0);
    const y = (size[1] - own[1]) / 2 + (layer.y ?? 0);
    const picture = placed(scoped(text, `l${i}`), own, x, y);
    if (!layer.lean) return picture;
    return `<g transform="rotate(${layer.lean} ${x + own[0] / 2} ${y + own[1] / 2})">${picture}</g>`;
  });
  return { text: wrap(size, content.join('')), size };
}

/** The picture as SVG. */
export function draw(drawing: Drawing): Svg {
  if ('layers' in drawing) return layered(drawing.layers, drawing.size);
  if ('kit' in drawing) return frame(drawing);
  if ('words' in drawing) return words(drawing);
  if ('photo' in drawing) return photo(drawing);
  if ('art' in drawing) {
    const { art, size, insets } = drawing;
    return { text: art, size, ...(insets ? { insets } : {}) };
  }
  if ('rim' in drawing) return rimOf(drawing.rim, drawing.square);
  if ('silhouette' in drawing) {
    const { silhouette, size } = drawing;
    return {
      size: [size, size],
      text: wrap([size, size], placed(`<svg viewBox="0 0 512 512">${flat(silhouette)}</svg>`, [size, size], 0, 0)),
    };
  }
  const { size = 64 } = drawing;
  return {
    text: paintIcon(drawing).replace('width="128" height="128"', `width="${size}" height="${size}"`),
    size: [size, size],
  };
}
