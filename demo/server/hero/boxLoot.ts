import { abyss } from '../../tables/adventure/abyss';
import { readRuns, rulesOf } from '../../tables/adventure/runs';
import { weaponId } from '../../tables/items/weapons';
import { rowsOf } from '../../tables/table';
import { pick, pickByShare } from '../luck';

// What lies in the chests of a run: few kinds, so that twins meet.

/** A thing in a chest. */
export interface Loot {
  readonly id: number;
  readonly quality: number;
}

const RULES = rulesOf('rules');
const rule = (name: string): number => Number(RULES[name]);
const LINES = readRuns('loot').map(({ id, kind, floor, weight }) => ({
  ...{ id: Number(id), kind: Number(kind), floor: Number(floor), weight: Number(weight) },
}));
const KINDS = readRuns('weapons').map(({ kind }) => Number(kind));
const WEAPONS = new Map(
  rowsOf(abyss, 'CFG_AbyssItems').flatMap(({ id, item_id }) => (item_id ? [[item_id, id] as const] : [])),
);
const FLOORS = readRuns('floors').map(({ low, high }) => ({ low: Number(low), high: Number(high) }));

const [WEAPON, BOOST, VALUABLE, COLLECTIBLE] = [1, 2, 3, 4] as const;
const SHARES = [
  [WEAPON, rule('share_weapons')],
  [BOOST, rule('share_boosts')],
  [VALUABLE, rule('share_valuables')],
  [COLLECTIBLE, rule('share_collectibles')],
] as const;
/** What is whole already becomes one with nothing. */
const WHOLE = 10;

function draw<One extends { readonly weight: number }>(list: readonly One[], count: number): One[] {
  const left = [...list];
  const drawn: One[] = [];
  while (drawn.length < count && left.length)
    drawn.push(...left.splice(left.indexOf(pickByShare(left, ({ weight }) => weight)), 1));
  return drawn;
}

/** Fills the chests of one run on a floor of the realm, or in the chapter of the abyss with the same number. */
export function packer(floor: number): (count: number) => readonly Loot[] {
  const found = (kind: number) => LINES.filter((line) => line.kind === kind && line.floor <= floor);
  const kinds = draw(
    KINDS.map((id) => ({ id, weight: 1 })),
    rule('run_weapons'),
  );
  const packed: Readonly<Record<number, readonly { readonly id: number }[]>> = {
    [WEAPON]: kinds,
    [BOOST]: draw(found(BOOST), rule('run_boosts')),
    [VALUABLE]: draw(found(VALUABLE), rule('run_valuables')),
    [COLLECTIBLE]: found(COLLECTIBLE),
  };
  const shares = SHARES.filter(([kind]) => packed[kind]!.length);
  const { low, high } = FLOORS[Math.min(floor, FLOORS.length) - 1]!;
  const one = (): Loot => {
    const [kind] = pickByShare(shares, ([, share]) => share);
    const { id } = pick(packed[kind]!);
    const quality = kind === COLLECTIBLE ? WHOLE : low + Math.floor(Math.random() * (high - low + 1));
    return { id: kind === WEAPON ? WEAPONS.get(weaponId(id, quality))! : id, quality };
  };
  return (count) => Array.from({ length: count }, one);
}

/** Newcomers learn with it how loot is laid out. */
export const DAGGER: Loot = { id: WEAPONS.get(weaponId(7, 1))!, quality: 1 };

export const THINGS_OF_CHEST = rule('box_things');
export const THINGS_OF_WAVE = rule('wave_things');

const BLESSINGS = 5;
/** Weapons of different kinds, as good as the best in the chests of a floor. */
export const blessingsOn = (floor: number): number[] =>
  draw(
    KINDS.map((id) => ({ id, weight: 1 })),
    BLESSINGS,
  ).map(({ id }) => WEAPONS.get(weaponId(id, FLOORS[floor - 1]!.high))!);
