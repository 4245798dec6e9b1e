/** What the collection shows: all, or only what can rise. */
export enum Filter {
  All = 0,
  Star = 1,
  Level = 2,
}

/** Cards open an artifact on the page that fits what the player is looking for. */
export const listFilter = { shown: Filter.All };
