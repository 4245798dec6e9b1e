const MINUTE = 60;
const HOUR = 60 * MINUTE;

/** What only the server counts, in seconds. Times that the player's screens know as well stand in the tables. */
export const TIMES = {
  guild: {
    /** From one card that looks for members to the next, and the same for calls to the bargain and for speed. */
    callsRest: 10 * MINUTE,
  },
  arena: { challengeReturns: 4 * HOUR, rivalsRest: 30 },
  rift: { fight: 5 * MINUTE, cards: 15, exit: 20 },
  auction: { listing: 24 * HOUR },
} as const;

/** On which day of the server a carnival of its first days is there for the last time. */
export const LAST_DAYS = { launch: 7, physics: 11 } as const;
