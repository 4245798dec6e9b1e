import { type Drawing, draw } from './drawing';
import { SIGNS, type SignName } from './signs';

/** The pictures of one atlas by their names. */
export type Pictures = Readonly<Record<string, Drawing>>;

/** Colours of the grades 1 to 10. */
export const GRADE_COLORS = [
  '#74cea6',
  '#72b6e3',
  '#ca80ee',
  '#e4ad57',
  '#fe7d23',
  '#ff5a59',
  '#ff94ff',
  '#f6f86d',
  '#58e2f4',
  '#b8ffd8',
] as const;

export const sign = (name: SignName, size: number): Drawing => ({ ...SIGNS[name], size });

/** The sign of what is chosen: brighter, with the lamp behind it. */
export const litSign = (name: SignName, size: number): Drawing => {
  const { text } = draw(sign(name, size));
  const content = text.slice(text.indexOf('>') + 1, text.lastIndexOf('</svg>'));
  return {
    size: [size, size],
    art: `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}" viewBox="0 0 512 512">
<defs><filter id="chosen" filterUnits="userSpaceOnUse" x="0" y="0" width="512" height="512" color-interpolation-filters="sRGB">
<feMorphology in="SourceAlpha" operator="dilate" radius="12"/><feGaussianBlur stdDeviation="14" result="wide"/>
<feFlood flood-color="#ffb340"/><feComposite in2="wide" operator="in" result="lamp"/>
<feComponentTransfer in="SourceGraphic" result="bright"><feFuncR type="linear" slope="1.3" intercept=".05"/><feFuncG type="linear" slope="1.26" intercept=".04"/><feFuncB type="linear" slope="1.12"/></feComponentTransfer>
<feMerge><feMergeNode in="lamp"/><feMergeNode in="lamp"/><feMergeNode in="bright"/></feMerge></filter></defs>
<g filter="url(#chosen)">${content}</g></svg>`,
  };
};

/** White, for the game to tint. */
export const silhouette = (icon: string): Drawing => ({ silhouette: icon, size: 32 });

export const numbered = (number: number, digits = 3): string => String(number).padStart(digits, '0');

/** Pictures whose names end in a number of three digits, the first one being `from`. */
export const family = <Item>(
  name: string,
  from: number,
  items: readonly Item[],
  drawing: (item: Item, index: number) => Drawing,
): Pictures => Object.fromEntries(items.map((item, i) => [name + numbered(from + i), drawing(item, i)]));

export const QUALITIES = ['#9aa4b8', ...GRADE_COLORS];

export const plate = (tint: string): Drawing => ({ kit: 'name-plate', tint });

export const head = (tint: string): Drawing => ({ kit: 'grade-head', tint });

export const rim = (tint: string): Drawing => ({ kit: 'card-rim', tint });

export const title = (words: string, height = 48): Drawing => ({ words, height });

export const cells: readonly Drawing[] = [
  'cell-empty',
  ...GRADE_COLORS.map((_, i) => `cell-${numbered(i + 1, 2)}`),
].map((kit) => ({ kit }));

/** Two states of a button: what can be done, and what can't. */
export const onAndOff = (name: string, from: number, kit: string): Pictures => ({
  [name + numbered(from)]: { kit },
  [name + numbered(from + 1)]: { kit, grey: true },
});

export const medals = (name: string): Pictures => family(name, 1, ['rank-1', 'rank-2', 'rank-3'], (kit) => ({ kit }));
