import { system } from './system';

/** Gifts for whoever comes: each day of the first week, and for the time away. */
export const benefits15 = system(15, {});
