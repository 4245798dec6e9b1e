import { readFileSync } from 'node:fs';
import { GROUND_SIGNS, type GroundSign, STYLES, type Style, type StyleName } from './styles';

export type Cell = readonly [x: number, y: number];

/** What a plan draws under everything else: the land's field, one of its grounds, or a bridge over its water. */
export type Ground = '.' | GroundSign | '-';
/** What grows by itself. */
export type Growth = 'thicket' | 'tree' | 'bush' | 'herb';

const KINDS = [
  'thing',
  'person',
  'door',
  'lamp',
  'building',
  'pack',
  'boss',
  'spot',
  'arrival',
  'threshold',
  'secret',
] as const;
type Kind = (typeof KINDS)[number];

/** What was put into a cell. `name` is a thing of the land's atlas, a figure of the table of monsters, or a row's number. */
export interface Sign {
  readonly kind: Kind;
  readonly name: string;
  readonly x: number;
  readonly y: number;
}

const GROWTHS: Readonly<Record<string, Growth>> = { '#': 'thicket', T: 'tree', b: 'bush', "'": 'herb' };
const MOUTH = '!';
/** Nobody can enter them. */
const CLOSED: readonly Ground[] = ['~', '^'];

export const BESIDE: readonly Cell[] = [
  [0, -1],
  [0, 1],
  [-1, 0],
  [1, 0],
];
export const AROUND: readonly Cell[] = [...BESIDE, [-1, -1], [1, -1], [-1, 1], [1, 1]];

const groundOf = (sign: string | undefined): Ground | null =>
  sign === '.' || sign === '-' || GROUND_SIGNS.includes(sign as GroundSign) ? (sign as Ground) : null;

/** A map as it was drawn: `plans/README.md` explains the signs. Cells count from the upper left corner. */
export class Plan {
  readonly style: Style;
  readonly columns: number;
  readonly rows: number;
  readonly signs: readonly Sign[];
  /** Cells around the arrival in which nobody fights. */
  readonly town: number;
  /** Half the width of a boss's ground. */
  readonly lair: number;
  private readonly lines: readonly string[];
  private readonly grounds: readonly (readonly Ground[])[];

  constructor(
    readonly name: string,
    text: string,
  ) {
    const [head = '', drawing = ''] = text.split(/^---\n/m);
    const words = head.split('\n').map((line) => line.split(/\s+/));
    const legend = new Map(words.map(([key = '', ...rest]) => [key, rest]));
    const valueOf = (key: string): string => legend.get(key)?.[0] ?? '';
    this.style = STYLES[valueOf('style') as StyleName] ?? this.fail(`there is no style "${valueOf('style')}"`);
    this.town = Number(valueOf('town'));
    this.lair = Number(valueOf('lair'));

    const lines = drawing.trimEnd().split('\n');
    this.rows = lines.length;
    this.columns = Math.max(...lines.map(({ length }) => length));
    this.lines = lines.map((line) => line.padEnd(this.columns, '#'));
    this.signs = this.lines.flatMap((line, y) =>
      [...line].flatMap((sign, x): Sign[] => {
        if (groundOf(sign) || sign === MOUTH || sign in GROWTHS) return [];
        const [kind, name = ''] = legend.get(sign) ?? [];
        if (!KINDS.includes(kind as Kind)) this.fail(`line ${y + 1}, column ${x + 1}: "${sign}" isn't explained`);
        return [{ kind: kind as Kind, name, x, y }];
      }),
    );
    this.grounds = this.lines.map((line, y) =>
      [...line].map((sign, x) => groundOf(sign) ?? (sign === '#' ? '.' : this.groundAround(x, y))),
    );
  }

  static read(name: string): Plan {
    return new Plan(name, readFileSync(new URL(`./plans/${name}.txt`, import.meta.url), 'utf8'));
  }

  private fail(reason: string): never {
    throw new Error(`Plan "${this.name}": ${reason}.`);
  }

  /** A sign stands on a bridge if there is only water around, on what goes on to both sides of it, or on what prevails. */
  private groundAround(x: number, y: number): Ground {
    const drawn = AROUND.map(([dx, dy]) => groundOf(this.lines[y + dy]?.[x + dx]));
    const beside = drawn.slice(0, BESIDE.length);
    if (beside.includes('~') && beside.every((ground) => !ground || ground === '~' || ground === '-')) return '-';

    const open = drawn.map((ground) => (ground === '-' ? ':' : !ground || CLOSED.includes(ground) ? '.' : ground));
    const [above, below, left, right] = open as [Ground, Ground, Ground, Ground];
    if (left === right && left !== '.') return left;
    if (above === below && above !== '.') return above;
    const amount = (ground: Ground): number => open.filter((other) => other === ground).length;
    return open.reduce((best, next) => (amount(next) > amount(best) ? next : best), '.');
  }

  /** Beyond the map everything goes on as at its edge. */
  private at<T>(rows: readonly ArrayLike<T>[], x: number, y: number): T {
    const within = (value: number, size: number): number => Math.min(size - 1, Math.max(0, value));
    return rows[within(y, this.rows)]![within(x, this.columns)]!;
  }
  groundAt(x: number, y: number): Ground {
    return this.at(this.grounds, x, y);
  }
  growthAt(x: number, y: number): Growth | null {
    return GROWTHS[this.at(this.lines, x, y)] ?? null;
  }
  isMouth(x: number, y: number): boolean {
    return this.lines[y]?.[x] === MOUTH;
  }
  /** Of the fog: it hides all that is reached through here from the secret. */
  get mouth(): readonly Cell[] {
    return this.lines.flatMap((line, y) => [...line].flatMap((sign, x): Cell[] => (sign === MOUTH ? [[x, y]] : [])));
  }
  /** By the ground or a thicket; things may stand in the way, too. */
  isBlocked(x: number, y: number): boolean {
    const isOutside = x < 0 || y < 0 || x >= this.columns || y >= this.rows;
    return isOutside || this.growthAt(x, y) === 'thicket' || CLOSED.includes(this.groundAt(x, y));
  }

  all(...kinds: readonly Kind[]): readonly Sign[] {
    return this.signs.filter(({ kind }) => kinds.includes(kind));
  }
  private find(kind: Kind): Cell | null {
    const [sign] = this.all(kind);
    return sign ? [sign.x, sign.y] : null;
  }
  get arrival(): Cell {
    return this.find('arrival') ?? this.fail('nobody can arrive');
  }
  /** Where travellers to the boss arrive: he has just come into view. */
  get threshold(): Cell {
    return this.find('threshold') ?? this.arrival;
  }
  get bosses(): readonly Cell[] {
    return this.all('boss').map(({ x, y }) => [x, y]);
  }
  get secret(): Cell | null {
    return this.find('secret');
  }
}
