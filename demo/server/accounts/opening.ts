import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { dayOf, serverSeconds } from '../clock';

const DAY = 86_400_000;
/** So long before now that it is such a day today. */
const openedFor = (day: number): number => Date.now() - (day - 1) * DAY;

/** When the home servers opened, in milliseconds. Without anything saved, that is now. */
let openedAt = Date.now();
/** The same in server seconds, as the players are told. */
export const openingTime = (): number => serverSeconds(openedAt);
/** The day of the server, by the clock of this machine. That on which it opened is 1. */
export const openDay = (now = Date.now()): number => dayOf(serverSeconds(now)) - dayOf(openingTime()) + 1;

/** Heroes of older versions have no such file: for them it was always the fourth day. */
const FILE = 'opened';
const DAY_OF_OLD = 4;

/** A server remembers beside its heroes when it first opened. Testers may choose another day, which nobody remembers. */
export function openOn(folder: string | undefined, day?: number): void {
  const file = folder && join(folder, FILE);
  if (file && !existsSync(file)) {
    const isOld = readdirSync(folder).some((name) => /^\d+$/.test(name));
    writeFileSync(file, new Date(openedFor(isOld ? DAY_OF_OLD : 1)).toISOString());
  }
  const saved = file ? Date.parse(readFileSync(file, 'utf8')) : Date.now();
  openedAt = day ? openedFor(day) : saved || Date.now();
}

/** Reads the option `--day 7`. */
export function readDay(option: string | undefined): number | undefined {
  if (option === undefined) return undefined;
  const day = Number(option);
  if (!Number.isInteger(day) || day < 1) throw new Error(`--day ${option}: write a day of the server, from 1 on.`);
  return day;
}
