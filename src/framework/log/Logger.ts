import { guard } from '../../engine/guard';
import { type ErrorRecord, type ReportParams, sendReport } from './errorReport';
import { installRuntimeGuard } from './runtimeGuard';

/** Kinds of lines, as bits. */
export enum LogType {
  Net = 1,
  Model = 2,
  Business = 4,
  View = 8,
  Config = 16,
  Trace = 32,
}

interface Channel {
  readonly name: string;
  readonly style: string;
}

const CHANNELS: Readonly<Record<LogType, Channel>> = {
  [LogType.Net]: { name: '网络日志', style: 'color:#ee7700;' },
  [LogType.Model]: { name: '数据日志', style: 'color:Violet;' },
  [LogType.Business]: { name: '业务日志', style: 'color:#3a5fcd;' },
  [LogType.View]: { name: '视图日志', style: 'color:green;' },
  [LogType.Config]: { name: '配置日志', style: 'color:gray;' },
  [LogType.Trace]: { name: '标准日志', style: 'color:#000000;' },
};
const ERROR_STYLE = 'color:#FF0000;';
const ALL = 63;

/** Names whoever called `logNet` or one of its siblings. One more names the caller of that one, and so on. */
const CALLER = 5;

const pad = (value: number, length = 2): string => String(value).padStart(length, '0');

/** The game's log: lines by kind, with the time and the place that wrote them. Closed kinds cost nothing. */
export class Logger {
  static tags = ALL;
  static report = true;
  /** Set while booting. */
  static reportUrl = '';
  static reportParams: ReportParams = { playerId: '', name: '', channelId: '' };
  private static _enable = true;

  static get enable(): boolean {
    return Logger._enable;
  }
  static set enable(enable: boolean) {
    Logger._enable = enable;
    Logger.tags = enable ? ALL : 0;
  }

  static setTags(mask: number): void {
    Logger.tags = mask;
  }

  static isOpen(tag: number): boolean {
    return (Logger.tags & tag) !== 0;
  }

  // Lines by kind. `depth` chooses whose name the line carries: see CALLER.

  static logNet(message: unknown, description = '', channel = '', depth = CALLER): void {
    Logger.print(LogType.Net, message, description, channel, depth);
  }

  static logModel(message: unknown, description = '', channel = '', depth = CALLER): void {
    Logger.print(LogType.Model, message, description, channel, depth);
  }

  static logBusiness(message: unknown, description = '', channel = '', depth = CALLER): void {
    Logger.print(LogType.Business, message, description, channel, depth);
  }

  static logView(message: unknown, description = '', channel = '', depth = CALLER): void {
    Logger.print(LogType.View, message, description, channel, depth);
  }

  static logConfig(message: unknown, description = '', channel = '', depth = CALLER): void {
    Logger.print(LogType.Config, message, description, channel, depth);
  }

  private static print(tag: LogType, message: unknown, description: string, channel: string, depth: number): void {
    if (!Logger.isOpen(tag)) return;
    const { name, style } = CHANNELS[tag];
    const head = `${Logger.getDateString()}[${channel || name}]${Logger.stack((depth || CALLER) - 1)}:${description}`;
    if (typeof message === 'string') console.log(`%c${head}${message}`, style);
    else console.log(`%c${head}`, style, message);
  }

  static trace(...values: unknown[]): void {
    if (Logger.isOpen(LogType.Trace))
      console.log(`%c${Logger.getDateString()}`, CHANNELS[LogType.Trace].style, ...values);
  }

  static log(...values: unknown[]): void {
    Logger.trace(...values);
  }

  static error(...values: unknown[]): void {
    if (Logger._enable) console.error(`%c${Logger.getDateString()}`, ERROR_STYLE, ...values, Logger.stack(3, 5));
  }

  static table(data: unknown): void {
    if (Logger.isOpen(LogType.Trace)) console.table(data);
  }

  static start(label = 'Time'): void {
    console.time(label);
  }

  static end(label = 'Time'): void {
    console.timeEnd(label);
  }

  /** Marks of the start-up, printed in any case. */
  static tm_log(...values: unknown[]): void {
    console.log(values);
  }

  /** [09:05:03:007] */
  static getDateString(): string {
    const now = new Date();
    const parts = [now.getHours(), now.getMinutes(), now.getSeconds()].map((value) => pad(value));
    return `[${parts.join(':')}:${pad(now.getMilliseconds(), 3)}]`;
  }

  /** Who called, from one frame of the stack to another. */
  static stack(first = 3, last = first): string {
    const lines = new Error().stack?.split('\n') ?? [];
    const names: string[] = [];
    for (let depth = first; depth <= Math.max(first, last || first); depth++) names.push(nameFrame(lines[depth] ?? ''));
    return names.join('\n');
  }

  // The runtime guard

  /** Every error that escapes the game's code anywhere comes here. The same one is printed once in ten seconds. */
  static reportRuntimeGuardError(source: string, error: unknown, extra = ''): void {
    const label = extra ? `${source}:${extra}` : source;
    if (!Logger.shouldReportRuntimeGuardError(Logger.buildRuntimeGuardErrorKey(label, error))) return;
    try {
      console.error(`[RuntimeGuard] ${label}`, source, error);
    } catch {
      // A console that fails must not stop the game.
    }
  }

  static buildRuntimeGuardErrorKey(label: string, error: unknown): string {
    const text = Logger.safeToString;
    if (!(error instanceof Error)) return [label, 'UnknownError', text(error, ''), ''].join('|');
    const stack = text(error.stack, '').split('\n').slice(0, 5).join('\n');
    return [label, text(error.name, 'UnknownError'), text(error.message, ''), stack].join('|');
  }

  static shouldReportRuntimeGuardError(key: string): boolean {
    const now = Date.now();
    const last = printed.get(key);
    if (last !== undefined && now - last < COOLDOWN_MS) return false;
    printed.set(key, now);
    if (printed.size > MOST_KEYS) for (const old of [...printed.keys()].slice(0, MOST_KEYS / 10)) printed.delete(old);
    return true;
  }

  static safeToString(value: unknown, fallback: string): string {
    try {
      return value === undefined || value === null ? fallback : String(value);
    } catch {
      return fallback;
    }
  }

  /** Sends one error to the back end. */
  static requestReport(url: string, record?: ErrorRecord): void {
    if (Logger.report && url) sendReport(url, record, Logger.reportParams);
  }

  /** Once, when the game's code is loaded. */
  static init(): void {
    Logger.tags = ALL;
    guard.report = (error, source) => Logger.reportRuntimeGuardError(source, error);
    installRuntimeGuard((source, error) => Logger.reportRuntimeGuardError(source, error));
  }
}

/** When each error was printed last. */
const printed = new Map<string, number>();
const COOLDOWN_MS = 10_000;
const MOST_KEYS = 1000;

/** "    at Bag.open (…/Bag.ts:3:5)" is [Bag->open]; without a class it is the file, and without any name nothing. */
function nameFrame(line: string): string {
  const [name = '', location = ''] = line.slice(7).split(' ');
  if (!location) return '';
  const parts = name.split('.');
  if (parts.length === 2) return `[${parts[0]}->${parts[1]}]`;
  const file = location.slice(location.lastIndexOf('/') + 1);
  return `[${file.includes('.') ? file.slice(0, file.lastIndexOf('.')) : file}]`;
}

Logger.init();
