import { App } from '../../App';
import { Store } from '../../manager/settings/Store';

const SECOND = 1000;
const MINUTE = 60;
const HOUR = 3600;
const DAY = 86_400;
const MONTH = 30 * DAY;
const YEAR = 365 * DAY;

const WEEKDAYS = '日一二三四五六';

const two = (value: number): string => String(value).padStart(2, '0');

/** Whole units of a duration in seconds, each but the first less than the next larger one. */
function split(seconds: number): { days: number; hours: number; minutes: number; rest: number } {
  return {
    days: Math.floor(seconds / DAY),
    hours: Math.floor(seconds / HOUR),
    minutes: Math.floor((seconds % HOUR) / MINUTE),
    rest: Math.floor(seconds % MINUTE),
  };
}

type Field = readonly [letters: RegExp, value: (letters: string) => string];

/** One letter gives the plain number, more of them two digits. */
const number = (letter: RegExp, value: number): Field => [
  letter,
  (letters) => (letters.length === 1 ? String(value) : two(value).slice(-2)),
];

const fill = (pattern: string, fields: readonly Field[]): string =>
  fields.reduce((text, [letters, value]) => text.replace(letters, value), pattern);

/**
 * From times and durations to texts. Dates of the game are those of its server, UTC+8, wherever the player is; only what
 * says "local" follows his own clock.
 */
export class TimerUtil {
  /** Seconds. */
  static readonly ServerTimeZone = 28_800;
  static readonly MinPerMilSec = MINUTE * SECOND;
  static readonly HourPerMilSec = HOUR * SECOND;
  static readonly DayPerMilSec = DAY * SECOND;

  static getTime(): number {
    return Date.now();
  }

  static now(): number {
    return Math.floor(Date.now() / SECOND);
  }

  // Dates

  /** "yyyy-MM-dd hh:mm:ss". q is the quarter, S the milliseconds. Each letter is filled in once, the year twice. */
  static dateFormat(pattern: string, ms: number, applyZone = true): string {
    const date = new Date(ms + (applyZone ? TimerUtil.ServerTimeZone * SECOND : 0));
    const month = date.getUTCMonth() + 1;
    const year = date.getUTCFullYear();
    return fill(pattern, [
      [/y+/, (letters) => String(year).slice(-letters.length)],
      number(/y+/, year),
      number(/M+/, month),
      number(/d+/, date.getUTCDate()),
      number(/h+/, date.getUTCHours()),
      number(/m+/, date.getUTCMinutes()),
      number(/s+/, date.getUTCSeconds()),
      number(/q+/, Math.ceil(month / 3)),
      [/S/, () => String(date.getUTCMilliseconds())],
    ]);
  }

  /** The local date. E is the day of the week: 五, 周五 or 星期五. */
  static millisecondsToDate(ms: number, pattern: string): string {
    const date = new Date(ms);
    const month = date.getMonth() + 1;
    return fill(pattern, [
      [/y+/, (letters) => String(date.getFullYear()).slice(-letters.length)],
      [/E+/, (letters) => ['', '周', '星期'][Math.min(letters.length, 3) - 1]! + WEEKDAYS[date.getDay()]],
      number(/M+/, month),
      number(/d+/, date.getDate()),
      number(/h+/, date.getHours()),
      number(/H+/, date.getHours()),
      number(/m+/, date.getMinutes()),
      number(/s+/, date.getSeconds()),
      number(/q+/, Math.ceil(month / 3)),
      [/S/, () => String(date.getMilliseconds())],
    ]);
  }

  static getTodayStr(): string {
    return new Date().toISOString().slice(0, 10);
  }

  static getNowTimeStr(): string {
    return TimerUtil.dateFormat('yyyy:MM:dd:hh:mm:ss:SS', Date.now());
  }

  /** Local midnight. */
  static GetTodayStart(): number {
    return new Date().setHours(0, 0, 0, 0);
  }

  static isSameday(a: number, b: number): boolean {
    const dayOf = (seconds: number): number => Math.floor((seconds + TimerUtil.ServerTimeZone) / DAY);
    return dayOf(a) === dayOf(b);
  }

  /** Whether the player's hero greets him: only once a day. */
  static checkFirstLoginToday(): boolean {
    const roleId = App.acModel?.roleId;
    if (!roleId) return false;
    const last = Store.getItem(`LastLoginTime${roleId}`);
    return !last || !TimerUtil.isSameday(Number.parseInt(String(last), 10), TimerUtil.now());
  }

  // Durations in seconds

  /** With one decimal: 1.5分. */
  static getTimeFormatCN(seconds: number): string {
    if (seconds < MINUTE) return `${seconds}秒`;
    if (seconds < HOUR) return `${(seconds / MINUTE).toFixed(1)}分`;
    return seconds < DAY ? `${(seconds / HOUR).toFixed(1)}小时` : `${(seconds / DAY).toFixed(1)}天`;
  }

  /** The two largest units, in the words of the language: 1天1时, 1时1分, 1分钟1秒. */
  static getTimeToDayHourMinSec(seconds: number): string {
    const { days, hours, minutes, rest } = split(seconds);
    const text = (key: string, ...values: number[]): string => App.I18nManager.getText(key, values);
    if (days) return text('c_time_1', days, hours % 24);
    if (hours) return text('c_time_2', hours, minutes);
    return (minutes ? text('c_time_3', minutes) : '') + text('c_time_0', rest);
  }

  /** 1天1小时, 1小时1分1秒 */
  static getTimeHMS(seconds: number): string {
    const { days, hours, minutes, rest } = split(seconds);
    if (days) return `${days}天${hours % 24}小时`;
    return `${hours ? `${hours}小时` : ''}${hours || minutes ? `${minutes}分` : ''}${rest}秒`;
  }

  static getDay(seconds: number): string {
    return `${Math.floor(seconds / DAY)}天`;
  }

  /** The hours count on beyond a day. */
  static getTimeDHMS(seconds: number): { day: number; hour: number; min: number; sec: number } {
    const { days, hours, minutes, rest } = split(seconds);
    return { day: days, hour: hours, min: minutes, sec: rest };
  }

  /** 01:02:05, or 02:05 without the hours. */
  static getTimeFormat(seconds: number, minutesOnly = false): string {
    const { hours, minutes, rest } = split(seconds);
    return (minutesOnly ? [minutes, rest] : [hours, minutes, rest]).map(two).join(':');
  }

  /** The largest unit of milliseconds; nothing up to a second. */
  static tickCountToStr6(ms: number): string {
    const seconds = ms / SECOND;
    if (seconds >= DAY) return `${Math.floor(seconds / DAY)}天`;
    if (seconds >= HOUR) return `${Math.floor(seconds / HOUR)}小时`;
    if (seconds >= MINUTE) return `${Math.floor(seconds / MINUTE)}分`;
    return seconds > 1 ? `${Math.floor(seconds)}秒` : '';
  }

  // How long ago

  static getRelativeTime(secondsAgo: number): string {
    if (secondsAgo < MINUTE) return '刚刚';
    if (secondsAgo < HOUR) return `${Math.floor(secondsAgo / MINUTE)}分钟前`;
    if (secondsAgo < DAY) return `${Math.floor(secondsAgo / HOUR)}小时前`;
    if (secondsAgo < MONTH) return `${Math.floor(secondsAgo / DAY)}天前`;
    return secondsAgo < YEAR ? `${Math.floor(secondsAgo / MONTH)}个月前` : `${Math.floor(secondsAgo / YEAR)}年前`;
  }

  /** Beside a chat message: the time, and with it the local day unless that is today. */
  static calculateTimestamp(ms: number): string {
    const date = new Date(ms);
    const time = `${two(date.getHours())}:${two(date.getMinutes())}`;
    const before = TimerUtil.GetTodayStart() - ms;
    if (before <= 0) return time;
    if (before <= TimerUtil.DayPerMilSec) return `昨天 ${time}`;
    if (before <= 6 * TimerUtil.DayPerMilSec) return `星期${WEEKDAYS[date.getDay()]} ${time}`;
    const day = `${date.getMonth() + 1}/${date.getDate()} ${time}`;
    return date.getFullYear() === new Date().getFullYear() ? day : `${date.getFullYear()}/${day}`;
  }
}
