import { system } from './system';

/** The ring of the opening days: dice, laps and tasks. */
export const launchRing22 = system(22, {});
