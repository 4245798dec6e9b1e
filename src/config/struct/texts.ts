import type { Filled, Markup } from '../../engine/parts/markup';

/** Puts the values where the text has {0}, {1}, …, in the order in which the places occur, whatever their digits. */
export function replaceLang<const Text extends string, const Value extends string | number = never>(
  text: Text,
  values: readonly Value[] | null | undefined,
): Filled<Text | Value> {
  let next = 0;
  return text.replace(/\{\d\}/g, (place) => String(values?.[next++] ?? place)) as Filled<Text | Value>;
}

const UNITS = [
  { least: 1e9, size: 1e9, letter: 'B' },
  { least: 1e6, size: 1e6, letter: 'M' },
  { least: 1e4, size: 1e3, letter: 'K' },
  { least: 0, size: 1, letter: '' },
] as const;

/** An amount in short, from 10,000 on: 12.3K, 1.2M, 1.5B. Further decimals are cut, not rounded. */
export function formatCurrencyKM(value: number | string | null | undefined, decimals = 1): Markup {
  const amount = Number(value ?? 0);
  const unit = UNITS.find(({ least }) => Math.abs(amount) >= least);
  if (!unit) return '0' as Markup;
  const [whole = '', fraction = ''] = String(Math.abs(amount) / unit.size).split('.');
  const shown = fraction.slice(0, decimals).replace(/0+$/, '');
  return `${amount < 0 ? '-' : ''}${whole}${shown && `.${shown}`}${unit.letter}` as Markup;
}
