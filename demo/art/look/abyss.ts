import { Resvg } from '@resvg/resvg-js';
import { type Drawing, draw } from './drawing';
import { COLLECTIBLES } from './icons';
import type { Painting } from './paintIcon';
import type { Pictures } from './pieces';
import { lying } from './weapons';

// What lies in the bags of the abyss and the secret realm. Each picture fills the shape that its thing takes up there.

const CELL = 62;
/** Free rim at the edge of the shape. */
const RIM = 4;
/** So much of a picture may reach over the edge, or into a gap of the shape, where another thing may lie. */
const OVER = 0.02;
/** A gap begins behind this, for the outline. */
const VERGE = 5;
/** So much larger a thing must become to leave the middle of its shape, or to be turned. */
const MOVED = 1.12;
const TURNED = 1.2;

/** Rows from the top, 1 where a cell is filled. */
const SHAPES = {
  dot: '1',
  pair: '11',
  post: '1/1',
  row: '111',
  pole: '1/1/1',
  boot: '10/11',
  hook: '11/01',
  flag: '11/10',
  step: '01/11',
  square: '11/11',
  spear: '1/1/1/1',
  tee: '111/010',
  el: '10/10/11',
  jay: '01/01/11',
  snake: '011/110',
  zigzag: '110/011',
  stairs: '100/110/011',
  star: '010/111/010',
  yoke: '101/111',
  plank: '1111',
  trunk: '111/111',
  pipe: '11/11/10',
} as const;
type Shape = keyof typeof SHAPES;

type Spot = readonly [x: number, y: number];

const SAMPLE = 28;
/** Where a picture isn't transparent, from its middle, as shares of its size. */
function spotsOf(picture: Drawing): readonly Spot[] {
  const { pixels, width, height } = new Resvg(draw(picture).text, { fitTo: { mode: 'width', value: SAMPLE } }).render();
  return Array.from({ length: width * height }, (_, i) => i)
    .filter((i) => pixels[4 * i + 3]! > 127)
    .map((i) => [((i % width) + 0.5) / width - 0.5, (Math.floor(i / width) + 0.5) / height - 0.5]);
}

const turned = ([x, y]: Spot, degrees: number): Spot => {
  const [sin, cos] = [Math.sin((degrees * Math.PI) / 180), Math.cos((degrees * Math.PI) / 180)];
  return [x * cos - y * sin, x * sin + y * cos];
};

/** Every quarter of a cell. */
const steps = (cells: number): number[] => Array.from({ length: 4 * cells }, (_, i) => (i * CELL) / 4);

/** As large as the shape allows: it tries the places and angles. */
function fit(shape: Shape, pictureOf: (size: number) => Drawing, angles: readonly number[]): Drawing {
  const rows = SHAPES[shape].split('/');
  const [columns, lines] = [rows[0]!.length, rows.length];
  const [width, height] = [columns * CELL, lines * CELL];
  const filled = rows.flatMap((row, y) => [...row].flatMap((cell, x): Spot[] => (cell === '1' ? [[x, y]] : [])));
  const middle = [0, 1].map(
    (axis) => CELL * (0.5 + filled.reduce((sum, cell) => sum + cell[axis]!, 0) / filled.length),
  );
  const places = [middle as unknown as Spot, ...steps(lines).flatMap((y) => steps(columns).map((x): Spot => [x, y]))];
  const spots = spotsOf(pictureOf(SAMPLE));
  const isFilled = (x: number, y: number): boolean => rows[Math.floor(y / CELL)]?.[Math.floor(x / CELL)] === '1';
  const isFree = (x: number, y: number): boolean =>
    x > RIM &&
    y > RIM &&
    x < width - RIM &&
    y < height - RIM &&
    [-VERGE, VERGE].some((dx) => [-VERGE, VERGE].some((dy) => isFilled(x + dx, y + dy)));

  let best = { size: 0, x: 0, y: 0, lean: 0 };
  for (const lean of angles) {
    const leaning = spots.map((spot) => turned(spot, lean));
    const fits = (size: number, x: number, y: number): boolean => {
      let over = OVER * spots.length;
      return leaning.every(([dx, dy]) => isFree(x + dx * size, y + dy * size) || --over >= 0);
    };
    for (const [x, y] of places) {
      let size = Math.ceil(best.size * (lean && !best.lean ? TURNED : MOVED)) + 1;
      while (fits(size, x, y)) best = { size: size++, x, y, lean };
    }
  }
  const { size, x, y, lean } = best;
  return { size: [width, height], layers: [{ ...pictureOf(size), x: x - width / 2, y: y - height / 2, lean }] };
}

const UPRIGHT = [0];
const ANY = [0, -45, 45, 90];

/** By kind: the figure in the hero's hand. */
const WEAPONS = {
  sword: ['sword', 'pole'],
  gun: ['blunderbuss', 'flag'],
  staff: ['wand', 'jay'],
  axe: ['axe', 'pipe'],
  hammer: ['hammer', 'el'],
  stick: ['staff', 'row'],
  dagger: ['daggers', 'post'],
  shield: ['shield', 'square'],
  stone: ['orb', 'pair'],
  machine: ['machine', 'snake'],
  crossbow: ['crossbow', 'tee'],
  bow: ['bow', 'zigzag'],
  cannon: ['cannon', 'trunk'],
  flyingSword: ['drake', 'step'],
  talisman: ['tome', 'dot'],
  darts: ['stars', 'boot'],
  spear: ['spear', 'spear'],
} as const satisfies Readonly<Record<string, readonly [figure: string, shape: Shape]>>;

/** In the order of the table: what helps in a fight, then what is worth money. Long things may lie as they fit. */
const LOOT: readonly (readonly [shape: Shape, look: Painting, angles?: readonly number[]])[] = [
  ['pair', { icon: 'teapot', front: 'copper', inlay: 'ember' }],
  ['pair', { icon: 'fire-bowl', front: 'copper', inlay: 'ember' }],
  ['post', { icon: 'ice-pop', front: 'frost', inlay: 'wood' }, ANY],
  ['dot', { icon: 'candle-flame', front: 'bone', inlay: 'gold' }],
  ['step', { icon: 'ink-swirl', front: 'violet' }],
  ['boot', { icon: 'megaphone', front: 'ruby', inlay: 'gold' }],
  ['dot', { icon: 'stone-block', front: 'steel' }],
  ['post', { icon: 'spring', front: 'steel' }, ANY],
  ['row', { icon: 'spyglass', front: 'brass', inlay: 'frost' }, ANY],
  ['jay', { icon: 'vampire-cape', front: 'night', inlay: 'ruby' }],
  ['tee', { icon: 'gloves', front: 'leather', inlay: 'gold' }],
  ['square', { icon: 'round-shield', front: 'iron', inlay: 'wood' }],
  ['pair', { icon: 'sliced-bread', front: 'gold', inlay: 'wood' }],
  ['flag', { icon: 'socks', front: 'azure', inlay: 'ruby' }],
  ['dot', { icon: 'clover', front: 'leaf' }],
  ['square', { icon: 'alarm-clock', front: 'ruby', inlay: 'bone' }],

  ['dot', { icon: 'shirt-button', front: 'gold' }],
  ['pair', { icon: 'treasure-map', front: 'paper', inlay: 'ruby' }],
  ['boot', { icon: 'leather-boot', front: 'leather' }],
  ['pole', { icon: 'spoon', front: 'steel', inlay: 'steel' }, ANY],
  ['post', { icon: 'bottled-shadow', front: 'frost', inlay: 'violet' }],
  ['post', { icon: 'jeweled-chalice', front: 'gold', inlay: 'rose' }],
  ['square', { icon: 'sleepy', front: 'jade', inlay: 'gold' }],
  ['tee', { icon: 'crown', front: 'gold', inlay: 'ruby', turn: 14 }],
  ['square', { icon: 'crystal-ball', front: 'violet', inlay: 'frost' }],
  ['snake', { icon: 'candle-holder', front: 'brass', inlay: 'bone' }],
  ['stairs', { icon: 'stairs', front: 'wood' }],
  ['star', { icon: 'direction-signs', front: 'wood', inlay: 'paper' }],
  ['yoke', { icon: 'comb', front: 'bone' }, ANY],
  ['plank', { icon: 'fishing-pole', front: 'wood', inlay: 'frost' }, ANY],
  ['trunk', { icon: 'piggy-bank', front: 'rose', inlay: 'gold' }],
  ['pipe', { icon: 'secret-book', front: 'leather', inlay: 'paper' }],
];

/** Those of the collectibles, in their order. */
const KEPT: readonly (readonly [shape: Shape, angles?: readonly number[]])[] = [
  ['square'],
  ['pair'],
  ['tee'],
  ['square'],
  ['square'],
  ['jay'],
  ['hook'],
  ['post', ANY],
  ['tee'],
  ['square'],
  ['pole', ANY],
  ['jay'],
  ['spear'],
  ['row'],
  ['flag'],
];

/** `abyss_sword` and so on, then by number: what helps from 1, what is worth money from 17, collectibles from 33 on. */
export const abyssThings = (): Pictures => {
  const things = [...LOOT, ...KEPT.map(([shape, angles], i) => [shape, COLLECTIBLES[i]!, angles] as const)];
  return {
    ...Object.fromEntries(
      Object.entries(WEAPONS).map(([kind, [figure, shape]]) => [
        `abyss_${kind}`,
        fit(shape, (size) => lying(figure, size), [0, -45, 45]),
      ]),
    ),
    ...Object.fromEntries(
      things.map(([shape, look, angles = UPRIGHT], i) => [
        `abyss_${i + 1}`,
        fit(shape, (size) => ({ ...look, size }), angles),
      ]),
    ),
  };
};
