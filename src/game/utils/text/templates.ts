import type { Filled } from '../../../engine/parts/markup';
import { formatExcludeZero } from './amounts';

export { replaceLang } from '../../../config/struct/texts';

type Value = string | number;
/** A text that is filled with values is markup, if all of them are. */
type Fill = <const Text extends string, const Values extends readonly Value[]>(
  text: Text,
  ...values: Values
) => Filled<Text | Values[number]>;

/** A place in a text: $time$. */
export const REPLACE_REG = /\$[a-zA-Z0-9]+\$/;
const ALL_PLACES = new RegExp(REPLACE_REG, 'g');
const INDEX = /\{(\d+)\}/g;

/** {0} takes the first value, {1} the second, each once. */
export const format = ((text: string, ...values: readonly Value[]): string => {
  const left = new Set(values.keys());
  return text.replace(INDEX, (place, digits: string) => {
    const index = Number(digits);
    return String(index) === digits && left.delete(index) ? String(values[index]) : place;
  });
}) as Fill;

/** The values fill the $places$ one after the other. */
export const replaceByParam = ((text: string, ...values: readonly Value[]): string => {
  let next = 0;
  return text ? text.replace(ALL_PLACES, (place) => String(values[next++] ?? place)) : '';
}) as Fill;

export const replaceByParam2 = <const Text extends string, const One extends Value>(
  text: Text,
  values: readonly One[] | Readonly<Record<string, One>>,
): Filled<Text | One> => replaceByParam(text, ...Object.values<One>(values));

/** Places of the same name share one value; the names go by the number in them. */
export const replaceByParam3 = ((text: string, ...values: readonly Value[]): string => {
  const places = [...new Set(text.match(ALL_PLACES) ?? [])];
  if (!places.length) return '';
  const numberOf = (place: string): number => Number(/\d+/.exec(place)?.[0] ?? 0);
  places.sort((a, b) => numberOf(a) - numberOf(b));
  return text.replace(ALL_PLACES, (place) => String(values[places.indexOf(place)] || 0));
}) as Fill;

const NUMBER = String.raw`((?:\d*\.)?\d+)`;
/** Level formulas, from the longest to the shortest, so that none takes a piece of another: 10%+2N%, 2N%, 10+2N, 2N. */
const FORMULAS = [
  { shape: new RegExp(`${NUMBER}%([+-])${NUMBER}?N%`, 'g'), unit: '%' },
  { shape: new RegExp(`()()${NUMBER}N%`, 'g'), unit: '%' },
  { shape: new RegExp(`${NUMBER}([+-])${NUMBER}?N(?!%)`, 'g'), unit: '' },
  { shape: new RegExp(`()()${NUMBER}N(?!%)`, 'g'), unit: '' },
] as const;

/** Works out the formulas of a description for a level: with 3, "10%+2N%" is "16%". */
export function formatWithN<const Text extends string>(text: Text, level: number, decimals = 2): Filled<Text> {
  let result = text || '';
  for (const { shape, unit } of FORMULAS)
    result = result.replace(shape, (_whole, base: string, sign: string, factor = '1') => {
      const growth = Number(factor) * level;
      return formatExcludeZero(Number(base) + (sign === '-' ? -growth : growth), decimals) + unit;
    });
  return result as Filled<Text>;
}
