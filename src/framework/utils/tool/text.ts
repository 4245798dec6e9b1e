/** Puts the values, one by one, where the template has %s, %d or %f. */
export function replaceStr(template: string, ...values: readonly unknown[]): string {
  let next = 0;
  return template.replace(/%[sdf]/g, (place) => (next < values.length ? String(values[next++]) : place));
}

export const endWith = (text: string, ending: string): boolean => text.endsWith(ending);

/** Templates by the largest unit that a duration fills. */
interface TimeTemplates {
  readonly D: string;
  readonly H: string;
  readonly M: string;
  readonly S: string;
}

const twoDigits = (value: number): string => String(value).padStart(2, '0');

/** Units of time with their seconds, and how many of them the next larger one has. */
const TIME_UNITS = [
  ['D', 86400, Infinity],
  ['H', 3600, 24],
  ['M', 60, 60],
  ['S', 1, 60],
] as const;

/**
 * Fills %{d}, %{hh}, %{h}, %{mm}, %{m}, %{ss} and %{s}. The largest unit that the template names counts on without end:
 * 90,000 seconds are 25:00:00, or 1 day and 01:00:00 if it names days.
 */
export function formatTimeString(time: number, template: string | TimeTemplates = '%{hh}:%{mm}:%{ss}'): string {
  const seconds = Math.floor(time);
  const isLargest = ([name, length]: (typeof TIME_UNITS)[number]): boolean =>
    typeof template === 'string' ? template.toUpperCase().includes(name) : seconds >= length;
  const largest = TIME_UNITS.find(isLargest) ?? TIME_UNITS[3];
  const text = typeof template === 'string' ? template : template[largest[0]];
  return text.replace(/%\{(d|hh?|mm?|ss?)\}/g, (_place, key: string) => {
    const [, length, wrap] = TIME_UNITS.find(([name]) => name === key[0]!.toUpperCase())!;
    const count = Math.floor(seconds / length);
    const shown = length < largest[1] ? count % wrap : count;
    return key.length === 2 ? twoDigits(shown) : String(shown);
  });
}

/** 05, 01:05 or 01:02:05: hours and minutes appear when they are needed or asked for. */
export function formatTimeInterval(time: number, { showMinutes = false, showHours = false } = {}): string {
  const hours = Math.floor(time / 3600);
  const minutes = Math.floor((time % 3600) / 60);
  const parts = [Math.floor(time % 60)];
  if (showMinutes || showHours || minutes > 0 || hours > 0) parts.unshift(minutes);
  if (showHours || hours > 0) parts.unshift(hours);
  return parts.map(twoDigits).join(':');
}

/** Days, hours, minutes and seconds from one moment to another, both in milliseconds. Empty once it has passed. */
export function getCountdown(now: number, end: number): number[] {
  const seconds = (end - now) / 1000;
  if (seconds <= 0) return [];
  return [seconds / 86400, (seconds / 3600) % 24, (seconds / 60) % 60, seconds % 60].map(Math.floor);
}
