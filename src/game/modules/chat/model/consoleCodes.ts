/**
 * Two texts that show and hide the buttons of testers when somebody writes them into the chat. A build that needs them gets
 * them as a setting; they aren't part of the source.
 */
const CODES = (import.meta.env?.VITE_CONSOLE_CODES ?? '').split(',');

/** Null for everything else. */
export function readConsoleCode(text: string, [show, hide]: readonly (string | undefined)[] = CODES): boolean | null {
  if (!text) return null;
  return text === show ? true : text === hide ? false : null;
}
