/*
 * Turns amounts, picture numbers and small codes into the texts that the player reads. The
 * functions keep no state and depend only on their arguments and the constant tables. Large
 * amounts all go through `changeCurrencyTxt`, to which `changeCurrencyTxt2` hands its whole
 * numbers. `StringUtils` spreads these exports into one object before those of its other helpers,
 * so an equal name there would silently replace one from here.
 */
import { formatEndingZero, toFixedStr } from '../../../framework/utils/tool/number';

export { formatCurrencyKM } from '../../../config/struct/texts';

export const NUM_10000 = 10_000;
export const NUM_100000000 = 100_000_000;

/**
 * Matches the gaps that have a multiple of three digits behind them up to the end. It fits plain
 * whole digits only: a fraction such as 8912 would become 8,912.
 */
const COMMAS = /\B(?=(?:\d{3})+$)/g;
const NUMERALS = '零一二三四五六七八九';
const PLACES = ['', '十', '百', '千'];
const WEEK = ['一', '二', '三', '四', '五', '六', '日'];
const SKILL_KINDS: Readonly<Record<number, string>> = { 8: '普攻', 9: '技能', 10: '光环', 11: '被动' };

/** Further decimals are dropped, not rounded; so are zeros at the end. */
export function cutDecimals(value: number, decimals: number): string {
  const text = String(value);
  const point = text.indexOf('.');
  return point < 0 ? text : formatEndingZero(text.slice(0, point + 1 + decimals));
}

export const formatExcludeZero = (value: number, decimals: number): string => toFixedStr(value, decimals);

/** From 10,000 on in 万 and 亿, or in w and y: 12.34万. */
export function changeCurrencyTxt(value: number, decimals = 2, chineseUnits = true): string {
  if (Number.isNaN(value)) return '';
  const amount = Math.abs(value);
  if (amount < NUM_10000) return String(value);
  const [unit, name] =
    amount >= NUM_100000000 ? [NUM_100000000, chineseUnits ? '亿' : 'y'] : [NUM_10000, chineseUnits ? '万' : 'w'];
  const scale = 10 ** decimals;
  // Cut, not rounded, so that no more is shown than there is: 123456 gives 12.3456, then 1234
  // hundredths, then 12.34. For the same reason 99,999,999 stays at 9999.99万.
  const shown = Math.floor((amount / unit) * scale) / scale;
  const text = Number.isInteger(shown) ? String(shown) : toFixedStr(shown, decimals);
  return `${value < 0 ? '-' : ''}${text}${name}`;
}

/** The same for whole amounts, and only from a million on. */
export function changeCurrencyTxt2(value: number, decimals = 2, chineseUnits = true): string {
  const whole = Math.trunc(value);
  // 999999.9 is cut to 999999 and written out; 1234567 becomes 123.45万.
  return Math.abs(whole) < 1e6 ? String(whole) : changeCurrencyTxt(whole, decimals, chineseUnits);
}

/** 1,234,567.89 */
export function formatNumberWithCommas(value: number | string | null | undefined, decimals = 0): string {
  const amount = Number(value ?? 0);
  if (Number.isNaN(amount)) return '0';
  const size = Math.abs(amount);
  // With decimals the amount is rounded, without them it is cut. The sign is left out until the
  // end, so that negative amounts are cut towards zero.
  const [whole = '', fraction = ''] = (decimals > 0 ? size.toFixed(decimals) : String(Math.floor(size))).split('.');
  return `${amount < 0 ? '-' : ''}${whole.replace(COMMAS, ',')}${fraction && `.${fraction}`}`;
}

export const doubleDigit = (value: number): number | string => (value >= 10 ? value : `0${value}`);

/** Number of a picture, as its name has it: 007. */
export const getIdStr = (id: number | string | null | undefined, width = 3): string =>
  String(id ?? 0).padStart(width, '0');

/** 1 to 9999 in Chinese: 一百零五. */
export function tranceChinies(value: number, separator = ''): string {
  let text = '';
  // Starts as true so that zeros at the end stay silent: 100 is 一百. Later it merges neighbouring
  // zeros into one: 1005 is 一千零五.
  let afterZero = true;
  for (let place = 0, rest = value; rest > 0; place++, rest = Math.floor(rest / 10)) {
    const digit = rest % 10;
    if (digit) {
      // A one in the tens is left out: 12 is 十二.
      const numeral = digit === 1 && place === 1 ? '' : NUMERALS[digit];
      text = `${numeral}${separator}${PLACES[place]}${separator}${text}`;
    } else if (!afterZero) text = `${NUMERALS[0]}${separator}${text}`;
    afterZero = !digit;
  }
  return text;
}

/** 1 to 7 are Monday to Sunday. */
export const replaceNumToWeek = (day: number): string | undefined => WEEK[day - 1];

export const getSkillTypeLab = (kind: number): string => SKILL_KINDS[kind] ?? '';
