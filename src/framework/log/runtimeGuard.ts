import type { ErrorRecord } from './errorReport';

type Report = (source: string, error: unknown) => void;
type Timers = 'setTimeout' | 'setInterval';

let installed = false;

/**
 * Catches what the engine's own guard can't see: callbacks of the platform's timers, promises that nobody handles, and
 * errors that reach the page.
 */
export function installRuntimeGuard(report: Report): void {
  if (installed || typeof window === 'undefined') return;
  installed = true;
  guardTimer('setTimeout', report);
  guardTimer('setInterval', report);
  addEventListener('unhandledrejection', (event) => {
    report('unhandledrejection', event.reason ?? event);
    event.preventDefault();
  });
  const previous = window.onerror;
  window.onerror = (message, url, line, column, errorObj) => {
    printRecord({
      message: String(message),
      url: url ?? '',
      line: line ?? 0,
      column: column ?? 0,
      errorObj: errorObj ?? null,
    });
    try {
      previous?.call(window, message, url, line, column, errorObj);
    } catch (error) {
      report('window.onerror', error);
    }
    return true;
  };
}

function guardTimer(name: Timers, report: Report): void {
  const timer = window[name] as (callback: unknown, ...rest: unknown[]) => number;
  const guarded = (callback: unknown, ...rest: unknown[]): number => {
    if (typeof callback !== 'function') return timer(callback, ...rest);
    const run = (...values: unknown[]): void => {
      try {
        callback(...values);
      } catch (error) {
        report(name, error);
      }
    };
    return timer(run, ...rest);
  };
  (window as Record<Timers, typeof guarded>)[name] = guarded;
}

/** The same error again and again is printed once. */
function printRecord(record: ErrorRecord): void {
  const text = JSON.stringify(record);
  const page = globalThis as { exception?: string }; // for the console of testers
  if (text === page.exception) return;
  page.exception = text;
  console.error('ErrorReport', record);
}
