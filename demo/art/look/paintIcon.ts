import { createRequire } from 'node:module';

/** Light, body and shade of each material: the three paints that a brush would use. */
const MATERIALS = {
  gold: ['#fff3b8', '#e9ac45', '#8a4a1d'],
  brass: ['#f3dca6', '#b98a4e', '#5d3a22'],
  copper: ['#ffd9b8', '#d07a45', '#6b2f22'],
  steel: ['#f4fbff', '#a3b8c9', '#47596e'],
  iron: ['#b9c4cf', '#66747f', '#2b343e'],
  bone: ['#fffaea', '#dcc9a3', '#866a4c'],
  wood: ['#e2ab74', '#98603a', '#472a1f'],
  leather: ['#e39a63', '#94502f', '#42201b'],
  paper: ['#fff8df', '#e8cf9c', '#9c7446'],
  ruby: ['#ffb3a1', '#e2413f', '#721528'],
  ember: ['#ffe08a', '#f7802c', '#96291a'],
  jade: ['#d0ffd2', '#3fc389', '#12594f'],
  leaf: ['#eaffa0', '#83bf3c', '#2d5c2b'],
  azure: ['#d3f7ff', '#3f9fe8', '#1b3f86'],
  frost: ['#ffffff', '#8fdcf0', '#356d9c'],
  violet: ['#f3d5ff', '#a565e6', '#452079'],
  rose: ['#ffe3f2', '#f279b6', '#8a2a66'],
  night: ['#6f7ea8', '#333d63', '#12162c'],
} as const;
export type Material = keyof typeof MATERIALS;
export type Paint = Material | `#${string}`;

/** How a silhouette becomes an object: what its body is made of, and what shows through its gaps. */
export interface Painting {
  /** A silhouette of the icon set. */
  readonly icon: string;
  readonly front: Paint;
  /** The liquid of a flask, the lines in a blade. "none" leaves the gaps open, for rings and wreaths. */
  readonly inlay?: Paint | 'none';
  readonly turn?: number;
  readonly flip?: boolean;
}

const INK = '#150e18';
const PLUM = '#1a0f24';

interface IconSet {
  readonly icons: Readonly<Record<string, { readonly body: string }>>;
}
const silhouettes = (createRequire(import.meta.url)('@iconify-json/game-icons/icons.json') as IconSet).icons;

const channels = (hex: string): number[] => [1, 3, 5].map((at) => Number.parseInt(hex.slice(at, at + 2), 16));

export function mix(from: string, to: string, share: number): string {
  const target = channels(to);
  const mixed = channels(from).map((value, i) => Math.round(value + (target[i]! - value) * share));
  return `#${mixed.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
}

const paints = (paint: Paint): readonly [light: string, body: string, shade: string] =>
  paint in MATERIALS ? MATERIALS[paint as Material] : [mix(paint, '#ffffff', 0.6), paint, mix(paint, PLUM, 0.6)];

/** The path of a silhouette on a field of 512. */
export function shapeOf(icon: string): string {
  const body = silhouettes[icon]?.body;
  if (!body) throw new Error(`The icon set has no silhouette "${icon}".`);
  return [...body.matchAll(/ d="([^"]+)"/g)].map((match) => match[1]).join('');
}

/** How many numbers each path command takes. */
const ARITY: Readonly<Record<string, number>> = { m: 2, l: 2, t: 2, h: 1, v: 1, c: 6, s: 4, q: 4, a: 7, z: 0 };

/** Cuts a path into its closed shapes, each of which starts at an absolute point. Filled one by one they close the gaps. */
function shapes(path: string): string[] {
  const found: string[] = [];
  let [x, y, startX, startY] = [0, 0, 0, 0];
  for (const [, command = '', rest = ''] of path.matchAll(/([a-z])([^a-z]*)/gi)) {
    const kind = command.toLowerCase();
    const relative = command === kind;
    const count = ARITY[kind]!;
    const numbers = readNumbers(rest, kind === 'a');
    for (let at = 0; at === 0 || at < numbers.length; at += count || 1) {
      const step = numbers.slice(at, at + count);
      if (kind === 'z') [x, y] = [startX, startY];
      else if (kind === 'h') x = step[0]! + (relative ? x : 0);
      else if (kind === 'v') y = step[0]! + (relative ? y : 0);
      else [x, y] = [step.at(-2)! + (relative ? x : 0), step.at(-1)! + (relative ? y : 0)];
      if (kind === 'm' && at === 0) {
        [startX, startY] = [x, y];
        const more = numbers.length > 2 ? `${relative ? 'l' : 'L'}${numbers.slice(2).join(' ')}` : '';
        found.push(`M${+x.toFixed(2)} ${+y.toFixed(2)}${more}`);
      }
    }
    if (kind !== 'm') found[found.length - 1] += command + numbers.join(' ');
  }
  return found;
}

/** Numbers of one command. The two flags of an arc may be written without a space after them. */
function readNumbers(text: string, arc: boolean): number[] {
  const numbers: number[] = [];
  const number = /[\s,]*([-+]?(?:\d+\.?\d*|\.\d+)(?:e[-+]?\d+)?)/iy;
  const flag = /[\s,]*([01])/y;
  for (let at = 0; ; ) {
    const reader = arc && [3, 4].includes(numbers.length % 7) ? flag : number;
    reader.lastIndex = at;
    const match = reader.exec(text);
    if (!match) return numbers;
    numbers.push(Number(match[1]));
    at = reader.lastIndex;
  }
}

/** A silhouette as a small object of this game, as SVG on a field of 128: ink outline, coloured inlay, lit metal, rim light. */
export function paintIcon({ icon, front, inlay, turn = 0, flip = false }: Painting): string {
  const drawn = shapeOf(icon);
  const open = inlay === 'none';
  const closed = (open ? [drawn] : shapes(drawn)).map((d) => `<path d="${d}"/>`).join('');
  const [light, base, shade] = paints(front);
  const [inLight, inBase, inShade] =
    inlay && !open ? paints(inlay) : [mix(shade, base, 0.25), mix(shade, PLUM, 0.25), mix(shade, PLUM, 0.55)];
  const place = `translate(256 256) rotate(${turn}) scale(${flip ? -0.9 : 0.9} 0.9) translate(-256 -256)`;
  const ramp = (id: string, stops: readonly (readonly [number, string])[]) =>
    `<linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="150" y1="40" x2="350" y2="480">${stops
      .map(([at, colour]) => `<stop offset="${at}" stop-color="${colour}"/>`)
      .join('')}</linearGradient>`;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="128" height="128" viewBox="0 0 512 512">
<defs>${ramp('front', [
    [0, light],
    [0.3, mix(light, base, 0.6)],
    [0.55, base],
    [0.85, mix(base, shade, 0.75)],
    [1, mix(shade, base, 0.35)],
  ])}
${ramp('inlay', [
  [0, inLight],
  [0.45, inBase],
  [1, inShade],
])}
<filter id="lit" x="-10%" y="-10%" width="120%" height="120%" color-interpolation-filters="sRGB">
<feOffset in="SourceAlpha" dx="7" dy="10" result="down"/><feComposite in="SourceAlpha" in2="down" operator="out"/><feGaussianBlur stdDeviation="3" result="edge"/>
<feFlood flood-color="${mix(light, '#ffffff', 0.5)}" flood-opacity=".9"/><feComposite in2="edge" operator="in"/><feComposite in2="SourceAlpha" operator="in" result="shine"/>
<feOffset in="SourceAlpha" dx="-9" dy="-14" result="up"/><feComposite in="SourceAlpha" in2="up" operator="out"/><feGaussianBlur stdDeviation="7" result="under"/>
<feFlood flood-color="${mix(shade, PLUM, 0.45)}" flood-opacity=".85"/><feComposite in2="under" operator="in"/><feComposite in2="SourceAlpha" operator="in" result="dusk"/>
<feMerge><feMergeNode in="SourceGraphic"/><feMergeNode in="dusk"/><feMergeNode in="shine"/></feMerge></filter></defs>
<g transform="${place}"><g fill="${INK}" stroke="${INK}" stroke-width="26" stroke-linejoin="round">${closed}</g>
<g fill="url(#inlay)" stroke="url(#inlay)" stroke-width="3">${closed}</g>
<path d="${drawn}" fill="url(#front)" filter="url(#lit)"/></g></svg>`;
}
