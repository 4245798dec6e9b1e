/** 2020-01-01 00:00 at UTC+8: where the game's calendar begins. */
export const EPOCH_MS = Date.UTC(2019, 11, 31, 16);

/** The time as messages carry it. */
export const serverSeconds = (): number => Math.floor((Date.now() - EPOCH_MS) / 1000);

/** The day of the game's calendar. */
export const today = (): number => Math.floor(serverSeconds() / 86_400);
