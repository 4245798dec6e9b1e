import { system } from './system';

/** Feasts that return: their ranks, wishes and gifts. */
export const feasts102 = system(102, {});
