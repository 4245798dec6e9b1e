export const findArrayIndex = <Value>(list: readonly Value[], wanted: Value | ((value: Value) => boolean)): number =>
  typeof wanted === 'function' ? list.findIndex(wanted as (value: Value) => boolean) : list.indexOf(wanted);

/** Whether it was added: without `duplicates`, nothing is in the list twice. */
export function arrayAdd<Value>(list: Value[], value: Value, duplicates = false): boolean {
  if (!duplicates && list.includes(value)) return false;
  list.push(value);
  return true;
}

export function arrayDelete<Value>(list: Value[], value: Value): boolean {
  const index = list.indexOf(value);
  if (index >= 0) list.splice(index, 1);
  return index >= 0;
}

/**
 * Where a value lies in an ascending list. If it isn't there: the element before it, -1 if there is none; with `upper`
 * the one after it, the list's length if there is none.
 */
export function binarySearch(list: readonly number[], value: number, upper = false): number {
  let low = 0;
  let high = list.length - 1;
  while (high - low > 1) {
    const middle = (low + high) >> 1;
    if (value === list[middle]) return middle;
    if (value < list[middle]!) high = middle;
    else low = middle;
  }
  if (upper) return [low, high].find((place) => list[place]! >= value) ?? high + 1;
  return [high, low].find((place) => list[place]! <= value) ?? -1;
}
