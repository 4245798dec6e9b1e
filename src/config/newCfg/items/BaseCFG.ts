// The game doesn't use this: cells of the tables hold records, and no such texts.

/** Reads the short texts in which some cells hold items and their numbers. */
export class BaseCFG {
  /** "2001#5|2002#1". Null for an empty text. */
  static parseResourcesType(text: string | null | undefined): { id: number; count: number }[] | null {
    if (!text) return null;
    return text.split('|').map((entry) => {
      const [id, count] = entry.split('#');
      return { id: Number(id), count: Number(count) };
    });
  }
}
