const UNITS = ['', 'K', 'M', 'B'];
const UNIT_DIGITS = 3;

export const inRange = (min: number, max: number, value: number, inclusive = true): boolean =>
  inclusive ? min <= value && value <= max : min < value && value < max;

/** The bounds may come in either order. */
export const clamp = (a: number, b: number, value: number): number =>
  Math.min(Math.max(a, b), Math.max(Math.min(a, b), value));

/** A share of the way from one number to another: at least `minStep`, and never beyond the end. */
export function lerp(from: number, to: number, ratio: number, minStep = 0): number {
  const step = (to - from) * ratio;
  const length = Math.max(Math.abs(step), Math.abs(minStep));
  if (length >= Math.abs(to - from)) return to;
  return step < 0 ? from - length : from + length;
}

/** Whole numbers with commas: 1,234,567. */
export function formatNumber(value: number): string {
  const whole = Math.floor(value);
  return (whole < 0 ? '-' : '') + String(Math.abs(whole)).replace(/\B(?=(\d{3})+$)/g, ',');
}

/** How often a number can be divided by 10 before it is less than 10. */
export function getExponent(value: number): number {
  let exponent = 0;
  for (let rest = value; rest >= 10; rest /= 10) exponent++;
  return exponent;
}

export const getUnit = (exponent: number): string => {
  const group = Math.floor(exponent / UNIT_DIGITS);
  return UNITS[group] ?? `e${UNIT_DIGITS * group}`;
};

/** Short, from 10,000 on: 12.3K, 1.2M, 1.235e13. */
export function formatNumberToEng(value: number): string {
  if (value > 0 && value < 1) return '1';
  const whole = Math.floor(value);
  const exponent = getExponent(whole);
  if (exponent < 4) return String(whole);
  if (exponent >= UNIT_DIGITS * UNITS.length) return `${(whole / 10 ** exponent).toFixed(3)}e${exponent}`;
  const shown = whole / 10 ** (UNIT_DIGITS * Math.floor(exponent / UNIT_DIGITS));
  return String(shown).slice(0, 3 + (exponent % UNIT_DIGITS)) + getUnit(exponent);
}

/** Short, from 1000 on: 1.23K, 2.5M. */
export function formatEngNumber(value: number, digits = 2): string {
  if (value < 1000) return String(value);
  const [unit, letter] = value < 1e6 ? [1000, 'K'] : [1e6, 'M'];
  return toFixedStr(Math.floor(value / (unit / 1000)) / 1000, digits) + letter;
}

/** Without the zeros at the end of the fraction: 1.500 is 1.5, 2.00 is 2, 100 stays. */
export const formatEndingZero = (text: string): string => text.replace(/(\.\d*?)0+$/, '$1').replace(/\.$/, '');

export const toFixedStr = (value: number, digits: number): string => formatEndingZero(value.toFixed(digits));

export const toPercentStr = (ratio: number, digits: number): string => `${toFixedStr(ratio * 100, digits)}%`;

/** What share of the whole a part is. Tiny shares show as `minimum` instead of 0. */
export const calculatePercentage = (total: number, part: number, digits = 2, minimum = 0.01): string =>
  total <= 0 ? '0%' : `${Math.max(minimum, Number(toFixedStr((part / total) * 100, digits)))}%`;

/** Above 100,000 in ten-thousands: 12万. */
export const toFixedWan = (value: number): string =>
  value > 100000 ? `${Math.floor(value / 10000)}万` : String(value);

/** Cut to some decimals, or rounded with `mode` 1. */
export function fomatFloat(value: number, digits = 1, mode = 0): number {
  const scaled = (Number(value) || 0) * 10 ** digits;
  return (mode === 1 ? Math.round(scaled) : Math.floor(scaled)) / 10 ** digits;
}

const decimals = (value: number): number => {
  const [digits = '', exponent = '0'] = String(value).split('e');
  return Math.max(0, (digits.split('.')[1]?.length ?? 0) - Number(exponent));
};
const withoutPoint = (value: number, digits: number): number => Number(value.toFixed(digits).replace('.', ''));

/** As on paper: 0.1 + 0.2 is 0.3. */
export function floatCompute(a: number, b: number, operator: string): number | undefined {
  const [digitsA, digitsB] = [decimals(a), decimals(b)];
  if (operator === '*') return (withoutPoint(a, digitsA) * withoutPoint(b, digitsB)) / 10 ** (digitsA + digitsB);
  const digits = Math.max(digitsA, digitsB);
  const [wholeA, wholeB] = [withoutPoint(a, digits), withoutPoint(b, digits)];
  if (operator === '+') return (wholeA + wholeB) / 10 ** digits;
  if (operator === '-') return (wholeA - wholeB) / 10 ** digits;
  return operator === '/' ? wholeA / wholeB : undefined;
}
