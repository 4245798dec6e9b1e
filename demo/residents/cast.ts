import type { Actor } from '../server/accounts/Accounts';
import { readJourney } from '../tables/journey';

// Who lives in the two towns, what they say, and how much they do: the tables of `demo/residents`, with types.

const read = (name: string) => readJourney(`../residents/${name}`);
const numbers = <Column extends string>(line: Readonly<Record<string, string>>, ...columns: readonly Column[]) =>
  Object.fromEntries(columns.map((column) => [column, Number(line[column])])) as Readonly<Record<Column, number>>;

/** "7-10,21-2": hours of the machine's clock, also over midnight. */
const spans = (text: string) =>
  text.split(',').map((span) => {
    const [from = 0, to = 0] = span.split('-').map(Number);
    return [from, to] as const;
  });

export const CAST = read('residents').map((line) => ({
  ...numbers(line, 'id', 'town', 'hero', 'dress', 'level', 'form', 'guild', 'pos'),
  name: line.name!,
  temper: line.temper!,
  hours: spans(line.hours!),
}));
/** One of the residents, as the table describes him. */
export type Role = (typeof CAST)[number];

/** Their accounts. The back end lets nobody else have them. */
export const accountOf = ({ id }: Pick<Role, 'id'>): string => `resident ${id}`;
const ROLES = new Map(CAST.map((role) => [accountOf(role), role]));
export const roleOf = (account: string): Role | null => ROLES.get(account) ?? null;
export const isResident = ({ account }: Actor): boolean => ROLES.has(account.name);

const SHARES = ['talks', 'answers', 'asks', 'party', 'guild', 'pays', 'war', 'robs', 'refuses'] as const;
export const TEMPERS = new Map(read('tempers').map((line) => [line.temper!, numbers(line, ...SHARES)]));

export const LINES = read('lines').map((line) => ({
  when: line.when!,
  who: line.who!,
  text: line.text!,
  answer: line.answer ?? '',
}));

/** What players write, and what it is about. `deed`: what follows if somebody is free. */
export const WORDS = read('words').map((line) => ({
  topic: line.topic!,
  pattern: new RegExp(line.pattern!),
  deed: line.deed ?? '',
}));

type Span = readonly [least: number, most: number];
const RULES = new Map(
  read('rules').map((line): [string, Span] => [line.rule!, [Number(line.least), Number(line.most)]]),
);
export function rule(name: string): Span {
  const span = RULES.get(name);
  if (!span) throw new Error(`The residents have no rule "${name}".`);
  return span;
}
