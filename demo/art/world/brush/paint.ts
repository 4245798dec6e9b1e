// The brush: every picture of the game is drawn with these few strokes, so that all share one light and one line.
// Coordinates are design pixels, x to the right, y down, the ground at y = 0.

export const INK = '#37213f';
const SHADE = '#3a1a72';
const BLUSH = '#a8284a'; // the shade of skin
const LIGHT = '#fff4c8';

const hex = (c: string): number[] => [1, 3, 5].map((i) => parseInt(c.slice(i, i + 2), 16));
export const mix = (a: string, b: string, t: number): string =>
  `#${hex(a)
    .map((v, i) =>
      Math.round(v + (hex(b)[i] - v) * t)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`;
export const darker = (c: string, t = 0.3): string => mix(c, SHADE, t);
export const lighter = (c: string, t = 0.4): string => mix(c, LIGHT, t);

const round = (n: number): number => Math.round(n * 100) / 100;

/** A soft line through "x,y x,y …"; "!" behind a point makes it a sharp corner, "!" in front of all makes all sharp. */
export function curve(text: string, closed = true): string {
  const angular = text[0] === '!';
  const points = text
    .replace(/^! /, '')
    .trim()
    .split(/\s+/)
    .map((word) => {
      const [x, y] = word.replace('!', '').split(',').map(Number) as [number, number];
      return { x, y, sharp: angular || word.endsWith('!') };
    });
  const n = points.length;
  const at = (i: number) => points[closed ? (i + n) % n : Math.min(Math.max(i, 0), n - 1)];
  const handle = (i: number, towards: number): string => {
    const p = at(i),
      q = at(towards),
      before = at(i - 1),
      after = at(i + 1);
    const reach = Math.hypot(q.x - p.x, q.y - p.y) * 0.38;
    const length = Math.hypot(after.x - before.x, after.y - before.y) || 1;
    const sign = towards > i ? 1 : -1;
    if (p.sharp) return `${round(p.x + (q.x - p.x) * 0.3)} ${round(p.y + (q.y - p.y) * 0.3)}`;
    return `${round(p.x + (sign * reach * (after.x - before.x)) / length)} ${round(p.y + (sign * reach * (after.y - before.y)) / length)}`;
  };
  let d = `M${at(0).x} ${at(0).y}`;
  for (let i = 0; i < (closed ? n : n - 1); i++)
    d += `C${handle(i, i + 1)} ${handle(i + 1, i)} ${at(i + 1).x} ${at(i + 1).y}`;
  return closed ? `${d}Z` : d;
}

export const oval = (x: number, y: number, rx: number, ry = rx): string =>
  `M${round(x - rx)} ${y}A${rx} ${ry} 0 0 1 ${round(x + rx)} ${y}A${rx} ${ry} 0 0 1 ${round(x - rx)} ${y}Z`;

/** A circle for `shape`: large ones need its eight points to be shaded rightly. */
export const disc = (x: number, y: number, r: number): string =>
  [0, 1, 2, 3, 4, 5, 6, 7]
    .map((i) => (i * Math.PI) / 4)
    .map((angle) => `${round(x + r * Math.sin(angle))},${round(y - r * Math.cos(angle))}`)
    .join(' ');

export const box = (x: number, y: number, w: number, h: number, r = 0): string =>
  `M${x + r} ${y}L${x + w - r} ${y}Q${x + w} ${y} ${x + w} ${y + r}L${x + w} ${y + h - r}Q${x + w} ${y + h} ${x + w - r} ${y + h}` +
  `L${x + r} ${y + h}Q${x} ${y + h} ${x} ${y + h - r}L${x} ${y + r}Q${x} ${y} ${x + r} ${y}Z`;

/** Every stroke of the brush takes points as above or a ready SVG path. */
const path = (d: string): string => (d[0] === 'M' ? d : curve(d));

export const fill = (d: string, color: string, opacity = 1): string =>
  `<path d="${path(d)}" fill="${color}" fill-opacity="${opacity}"/>`;
export const stroke = (d: string, color = INK, width = 2, opacity = 1): string =>
  `<path d="${path(d)}" fill="none" stroke="${color}" stroke-width="${width}" stroke-opacity="${opacity}" ` +
  'stroke-linecap="round" stroke-linejoin="round"/>';
/** An outlined line: ropes, stems, antlers. */
export const cord = (d: string, color: string, width = 6): string =>
  stroke(d, INK, width + 5.2) + stroke(d, color, width);
export const turn = (art: string, x: number, y: number, degrees: number, sx = 1, sy = sx): string =>
  `<g transform="translate(${x} ${y}) rotate(${degrees}) scale(${sx} ${sy})">${art}</g>`;

function extent(d: string): { x: number; top: number; w: number; h: number } {
  const numbers = (d.replace(/A[\d.-]+ [\d.-]+ 0 0 1/g, ' ').match(/-?[\d.]+/g) ?? []).map(Number);
  const xs = numbers.filter((_, i) => i % 2 === 0),
    ys = numbers.filter((_, i) => i % 2 === 1);
  const left = Math.min(...xs),
    right = Math.max(...xs),
    top = Math.min(...ys),
    bottom = Math.max(...ys);
  return { x: (left + right) / 2, top, w: right - left || 1, h: bottom - top || 1 };
}

/** A number from 0 to 1 that looks random and is the same at every run. */
export function chance(seed: number): number {
  const value = Math.sin(seed * 91.7 + 3) * 43758.5453;
  return value - Math.floor(value);
}

/** A name for what is cut out along a path: the same path has the same name, so a picture is the same text at every run. */
export function idOf(path: string): string {
  let sum = 0x811c9dc5;
  for (let i = 0; i < path.length; i++) sum = Math.imul(sum ^ path.charCodeAt(i), 0x01000193);
  return `c${(sum >>> 0).toString(36)}${path.length}`;
}

const OUTSIDE = 'M-3000-3000H3000V3000H-3000Z';

export interface Strokes {
  /** Width of the outline outside of the shape. */
  readonly line?: number;
  /** Depth of the shade that creeps in from the sides and below. */
  readonly shade?: number;
  /** Height of the light along the top. */
  readonly rim?: number;
  /** Drawn on the colour and under the shade. */
  readonly inside?: string;
  /** Another path for the outline, such as an open joint. */
  readonly edge?: string;
  /** A path outside of which nothing of it is drawn. */
  readonly within?: string;
  readonly glow?: boolean;
  /** Shades with warm red instead of violet. */
  readonly skin?: boolean;
}

/** One cel-shaded body: outline, flat colour, shade and a rim of light. A number instead of `strokes` is the shade. */
export function shape(points: string, color: string, strokes: Strokes | number = {}): string {
  const {
    line = 2.6,
    shade = 6,
    rim = 2.2,
    inside = '',
    edge,
    within,
    glow = true,
    skin = false,
  } = typeof strokes === 'number' ? ({ shade: strokes } as Strokes) : strokes;
  const d = path(points);
  const id = idOf(d + (within ?? ''));
  const frame = within && idOf(within);
  const framed = frame ? ` clip-path="url(#${frame})"` : '';
  const outline = line ? stroke(edge ?? d, INK, line * 2) : '';
  const { x, top, w, h } = extent(d);
  const sx = Math.max(0.4, 1 - (shade * 1.1) / w),
    sy = Math.max(0.4, 1 - (shade * 1.25) / h);
  const lit = `translate(${round(x * (1 - sx))} ${round(top * (1 - sy))}) scale(${sx.toFixed(3)} ${sy.toFixed(3)})`;
  const crescent = (transform: string, tint: string, opacity: number): string =>
    `<path fill-rule="evenodd" transform="${transform}" d="${OUTSIDE}${d}" fill="${tint}" fill-opacity="${opacity}"/>`;
  return (
    // The rasteriser loses clipped groups in clipped groups, but not a clipped clip path.
    (frame ? `<clipPath id="${frame}"><path d="${within}"/></clipPath>` : '') +
    `<clipPath id="${id}"${framed}><path d="${d}"/></clipPath>` +
    (frame ? `<g${framed}>${outline}</g>` : outline) +
    `<g clip-path="url(#${id})">${fill(d, color)}${inside}` +
    (glow ? `<path d="${d}" fill="url(#${skin ? 'blush' : 'noon'})"/>` : '') +
    (shade ? crescent(lit, skin ? BLUSH : SHADE, skin ? 0.26 : 0.3) : '') +
    (rim ? crescent(`translate(0 ${rim})`, LIGHT, 0.55) : '') +
    '</g>'
  );
}

/** A soft glow for effects and lights; the soft shadow on the ground. */
export const halo = (x: number, y: number, r: number, tint = 'glow', ry = r): string =>
  `<ellipse cx="${x}" cy="${y}" rx="${r}" ry="${ry}" fill="url(#${tint})"/>`;
export const shadow = (w: number, h = w * 0.3): string => halo(0, 0, w, 'dusk', h);

/** Colours that change from top to bottom, or from the middle outwards: stops are [place, colour, opacity]. */
export type Stop = readonly [at: number, color: string, opacity: number];
const stop = ([at, color, opacity]: Stop): string =>
  `<stop offset="${at}" stop-color="${color}" stop-opacity="${opacity}"/>`;
export const fade = (id: string, stops: readonly Stop[]): string =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">${stops.map(stop).join('')}</linearGradient>`;
const radial = (id: string, stops: readonly Stop[]): string =>
  `<radialGradient id="${id}">${stops.map(stop).join('')}</radialGradient>`;
const noon = (id: string, shade: string): string =>
  fade(id, [
    [0, '#fff6d8', 0.2],
    [0.45, '#fff6d8', 0],
    [1, shade, 0.2],
  ]);

export const DEFS =
  `<defs>${noon('noon', SHADE)}${noon('blush', '#ff7a5a')}` +
  // Scenery stands back: everything on the map that is no unit is drawn through a thin bright haze.
  '<filter id="haze" color-interpolation-filters="sRGB">' +
  '<feColorMatrix values=".9 .02 .01 0 .07 .01 .9 .01 0 .07 .01 .02 .89 0 .08 0 0 0 1 0"/></filter>' +
  radial('glow', [
    [0, '#ffffff', 1],
    [0.25, '#ffffff', 0.75],
    [0.6, '#ffffff', 0.2],
    [1, '#ffffff', 0],
  ]) +
  radial('fire', [
    [0, '#fffbe0', 1],
    [0.3, '#ffd75a', 0.9],
    [0.65, '#ff7a2a', 0.45],
    [1, '#ff3c1a', 0],
  ]) +
  radial('dusk', [
    [0, '#1d1038', 0.55],
    [0.6, '#1d1038', 0.4],
    [1, '#1d1038', 0],
  ]) +
  '</defs>';
