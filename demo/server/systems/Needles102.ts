import { system } from './system';

/** The feast's game of needles. */
export const needles102 = system(102, {});
