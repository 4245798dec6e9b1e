import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { AttrEntry, AttrFormulaList, CostEntry, CostFormulaList } from '../../src/config/struct/cells';
import { evaluateText } from '../../src/framework/utils/formula';
import { Attr, item, some } from './words';

// The numbers of the journey: tables take them from its files, so that they change in one place.

export const JOURNEY = join(import.meta.dirname, '../journey');

type Line = Readonly<Record<string, string>>;

/** The first line of a file explains it, the second names its columns. */
export function readJourney(name: string): readonly Line[] {
  const [, head = '', ...lines] = readFileSync(join(JOURNEY, `${name}.tsv`), 'utf8')
    .trimEnd()
    .split('\n');
  const columns = head.split('\t');
  return lines.map((line) => Object.fromEntries(line.split('\t').map((text, i) => [columns[i]!, text])));
}

const COMPARISONS: Readonly<Record<string, (left: number, right: number) => boolean>> = {
  '<=': (left, right) => left <= right,
  '>=': (left, right) => left >= right,
  '==': (left, right) => left === right,
  '>': (left, right) => left > right,
};
/** The value of a formula: # is the step, lv the level. Both are the same for most things. */
export function valueOf(formula: string, step: number, level = step): number {
  const text = formula
    .replaceAll('#', String(step))
    .replaceAll('lv', String(level))
    .replace(/\((\d+)(<=|>=|==|>)(\d+)\)/g, (_, left, sign, right) =>
      COMPARISONS[sign]!(Number(left), Number(right)) ? '1' : '0',
    )
    .replace(/ceil\(((?:[^()]|\([^()]*\))*)\)/g, (_, inside) => String(Math.ceil(evaluateText(inside))));
  return evaluateText(text);
}

/** "coin:60*lv fineStone:2" */
const pairs = (text: string): [thing: string, count: string][] =>
  text
    .split(' ')
    .filter(Boolean)
    .map((pair) => pair.split(':') as [string, string]);

const find = (lines: readonly Line[], column: string, name: string): Line => {
  const line = lines.find((one) => one[column] === name);
  if (!line) throw new Error(`The journey knows no ${name}.`);
  return line;
};

/** Some words are only spoken in town, others on runs. Those without a meaning there have theirs on the way. */
const THINGS = [
  ...readJourney('currencies'),
  ...readJourney('../town/things').filter((line) => line.is),
  ...readJourney('../runs/things'),
];
/** So many of a thing, by its word in the journey. Of several kinds it is the first. */
export function thing(name: string, count = 1): CostEntry {
  const [, kind, number] = /^(\w+) (\d+)/.exec(find(THINGS, 'thing', name).is!) ?? [];
  if (!number) throw new Error(`${name} is no single thing.`);
  return kind!.startsWith('item') ? item(Number(number), count) : some(Number(number), count);
}
/** What a list of things amounts to at a step, without those that are none. */
const things = (list: string, round: (count: number) => number, step: number, level = step): CostEntry[] =>
  pairs(list)
    .map(([name, count]) => ({ name, count: round(valueOf(count, step, level)) }))
    // Weapons that are only food for others lie there as weapons.
    .filter(({ name, count }) => count > 0 && name !== 'weaponFood')
    .map(({ name, count }) => thing(name, count));

/** What a thing is made of. */
export const partsOf = (name: string): CostEntry[] => things(find(THINGS, 'thing', name).made_of!, Math.ceil, 1);

// What makes the hero stronger.

const GAINS = [
  ['attack', Attr.aAttackAdd],
  ['defence', Attr.aDefenceAdd],
  ['health', Attr.aMaxHpAdd],
] as const;
type Gain = (typeof GAINS)[number][0];
const ALL_GAINS = GAINS.map(([gain]) => gain);
const given = (line: Line, wanted: readonly Gain[]) =>
  GAINS.filter(([gain]) => wanted.includes(gain) && line[gain] !== '0').map(([gain, type]) => ({
    type,
    formula: line[gain]!,
  }));

export const SYSTEMS = readJourney('systems');
const systemOf = (name: string): Line => find(SYSTEMS, 'system', name);

export const stepsOf = (system: string): number => Number(systemOf(system).steps);
/** The level that a step needs. */
export const levelOf = (system: string, step: number): number => valueOf(systemOf(system).needs_level!, step);
/** All that one copy of a system gives at a step, or only some of it. */
export const gains = (system: string, step: number, wanted: readonly Gain[] = ALL_GAINS): AttrEntry[] =>
  given(systemOf(system), wanted).map(({ type, formula }) => ({ type, value: Math.round(valueOf(formula, step)) }));
/** The same as formulas. `step` says how the step follows from the number in the cell. */
export const gainFormulas = (
  system: string,
  { times = 1, step = '#', wanted = ALL_GAINS }: { times?: number; step?: string; wanted?: readonly Gain[] } = {},
): AttrFormulaList =>
  given(systemOf(system), wanted).map(({ type, formula }) => {
    const value = formula.replaceAll('#', step);
    return { type, value: times === 1 ? value : `${times}*(${value})` };
  });

/** What a step costs. */
export const price = (system: string, step: number): CostEntry[] => things(systemOf(system).cost!, Math.ceil, step);
/** How many of the first thing a step costs, with its fraction. */
export const amount = (system: string, step: number): number => valueOf(pairs(systemOf(system).cost!)[0]![1], step);
/** Where every step must cost the same: the mean of the first five. */
export const evenPrice = (system: string, times = 1): CostEntry[] =>
  price(system, 3).map((entry) => ({ ...entry, count: Math.round(entry.count * times) }));
/** The price as formulas. `step` says how the step to reach follows from the number in the cell. */
export const priceFormulas = (system: string, step = 'lv', round?: number): CostFormulaList =>
  pairs(systemOf(system).cost!).map(([name, count]) => ({
    type: thing(name).type,
    id: thing(name).id,
    count: count.replaceAll('lv', step),
    ...(round && { round }),
  }));

/** What is worn, from the plainest on. */
export const worn = (kind: 'weapon' | 'armour' | 'roll') =>
  readJourney('equipment')
    .filter((line) => line.kind === kind)
    .map(({ level, attack, defence, health }) => ({
      level: Number(level),
      attack: Number(attack),
      defence: Number(defence),
      health: Number(health),
    }));

const ACTIVITIES = readJourney('activities');
/** What a round of an activity brings at a step. */
export const spoils = (activity: string, step: number, level = step): CostEntry[] =>
  things(find(ACTIVITIES, 'activity', activity).rewards!, Math.round, step, level);
/** So many of one thing a round brings, with its fraction. */
export function share(activity: string, name: string, step: number, level = step): number {
  const found = pairs(find(ACTIVITIES, 'activity', activity).rewards!).find(([one]) => one === name);
  if (!found) throw new Error(`${activity} brings no ${name}.`);
  return valueOf(found[1], step, level);
}
