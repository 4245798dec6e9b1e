/** 2020-01-01 00:00 at UTC+8: where the game's calendar begins. */
export const EPOCH_MS = Date.UTC(2019, 11, 31, 16);

/** A time as messages carry it. */
export const serverSeconds = (ms = Date.now()): number => Math.floor((ms - EPOCH_MS) / 1000);

const HOUR = 3600;
/** When something is back after some hours: on the full hour, since that is when all who play are told. */
export const backAfter = (pause: number, now = serverSeconds()): number => now - (now % HOUR) + pause;

const DAY_MS = 86_400_000;
const FIRST_DAY = new Date(2020, 0, 1).getTime();
/** The day of the game's calendar at that time. It begins at midnight by the clock on the wall, as the players' countdowns say. */
export const dayOf = (seconds: number): number =>
  Math.round((new Date(EPOCH_MS + seconds * 1000).setHours(0, 0, 0, 0) - FIRST_DAY) / DAY_MS);
/** Since midnight. */
export const secondsOfDay = (now = Date.now()): number => Math.floor((now - new Date(now).setHours(0, 0, 0, 0)) / 1000);
export const today = (): number => dayOf(serverSeconds());
/** Weeks begin on Monday: the calendar's first day was a Wednesday. */
export const SINCE_MONDAY = 2;
