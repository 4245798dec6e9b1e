import { system } from './system';

/** What heroes sell each other. */
export const auction4 = system(4, {});
