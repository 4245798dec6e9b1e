import type { Point } from '../../../engine/node/space';

const CHINESE = /[\u4e00-\u9fa5]/;
const ALL_CHINESE = new RegExp(CHINESE, 'g');
const NAME = /^[a-zA-Z0-9\u4e00-\u9fa5]+$/;
const GUILD_NAME = /^[\u4e00-\u9fa5a-zA-Z0-9_./]+$/;
const LINE_BREAK = /[\n\r\u2028\u2029]/;
/** Signs of two units that are as wide as one Chinese character. */
const EMOJI = /^(?:\ud83c[\udf00-\udfff]|\ud83d[\udc00-\ude4f])/;

/** As much of a text as fits, with "..." if something is missing. Latin letters are 1 wide, all others 2. */
export function cutOutStr(text: string, maxWidth: number): string {
  let width = 0;
  let end = 0;
  while (end < text.length && width < maxWidth) {
    const units = EMOJI.test(text.slice(end, end + 2)) ? 2 : 1;
    width += text.charCodeAt(end) > 0xff ? 2 : 1;
    if (width > maxWidth) break;
    end += units;
  }
  return end < text.length ? `${text.slice(0, end)}...` : text;
}

/** Chinese characters count twice. */
export const getLength = (text: string): number => text.length + (text.match(ALL_CHINESE)?.length ?? 0);

export const isChinese = (text: string): boolean => CHINESE.test(text);

/** What a player may call himself. */
export const isChineseEnglishNumber = (text: string): boolean => NAME.test(text);

export const checkSocietyName = (text: string): boolean => GUILD_NAME.test(text);

/** Notices of several lines keep the blanks around them. */
export function trimSpace(text: string): string {
  const trimmed = text.trim();
  return LINE_BREAK.test(trimmed) ? text : trimmed;
}

export const checkStrEffect = (value: unknown): boolean => !!value;

export const stringToCode16 = (text: string): string =>
  Array.from({ length: text.length }, (_, i) => `;${text.charCodeAt(i).toString(16)}`).join('');

/** Gives escapes, such as \u0061, and not the letters. */
export const code16ToString = (text: string): string =>
  text
    .split(';')
    .map((code) => `\\u${code.padStart(4, '0')}`)
    .join('');

const numbers = (text: string): number[][] => text.split('|').map((point) => point.split('#').map(Number));

/** "1#2|3#4" */
export const parsePoints = (text: string): Point[] =>
  numbers(text).map(([x = Number.NaN, y = Number.NaN]) => ({ x, y }));

export const parsePoints3 = (text: string): (Point & { z: number })[] =>
  numbers(text).map(([x = Number.NaN, y = Number.NaN, z = Number.NaN]) => ({ x, y, z }));

/** A parameter of the page's address, whatever the case of its name. */
export function getQueryString(name: string): string | null {
  for (const [key, value] of new URLSearchParams(globalThis.location?.search))
    if (key.toLowerCase() === name.toLowerCase()) return value;
  return null;
}
