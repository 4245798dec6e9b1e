// The game doesn't use this: it has `sort` with a function.

type Compare = (a: unknown, b: unknown, ascending: boolean) => number;

const inOrder = (a: number | string, b: number | string, ascending: boolean): number =>
  (a > b ? 1 : a < b ? -1 : 0) * (ascending ? 1 : -1) || 0;

/** Sorts lists in place by flag words. Equal elements keep their order. */
export class ArraySort {
  /** Compares the first letters, in either case. */
  static readonly CASEINSENSITIVE = 1;
  static readonly DESCENDING = 2;
  static readonly NUMERIC = 16;

  static sort<Item>(list: Item[], flags = 0): Item[] {
    return list.sort((a, b) => ArraySort.compare(a, b, flags));
  }

  /** By several fields, each with its own flags: the first one that differs decides. */
  static sortOn<Item extends object>(
    list: Item[],
    fields: keyof Item | readonly (keyof Item)[],
    flags: number | readonly number[] = 0,
  ): Item[] {
    const names = [fields].flat() as (keyof Item)[];
    const words = [flags].flat();
    return list.sort((a, b) => {
      for (const [i, name] of names.entries()) {
        const order = ArraySort.compare(a[name], b[name], words[i] ?? 0);
        if (order) return order;
      }
      return 0;
    });
  }

  /** Flags without a meaning leave two values where they are. */
  private static compare(a: unknown, b: unknown, flags: number): number {
    const how = WAYS[flags];
    return how ? how[0](a, b, how[1]) : 0;
  }

  static sortChar(a: unknown, b: unknown, ascending: boolean): number {
    const [first = '', second = ''] = [String(a).toLowerCase()[0], String(b).toLowerCase()[0]];
    return first && second ? inOrder(first, second, ascending) : 0;
  }

  /** What can't be read as a number equals everything. */
  static sortNumber(a: unknown, b: unknown, ascending: boolean): number {
    return inOrder(Number(a), Number(b), ascending);
  }
}

const WAYS: Readonly<Record<number, readonly [Compare, ascending: boolean]>> = {
  1: [ArraySort.sortChar, true],
  3: [ArraySort.sortChar, false],
  16: [ArraySort.sortNumber, true],
  18: [ArraySort.sortNumber, false],
  2: [ArraySort.sortNumber, false],
};
