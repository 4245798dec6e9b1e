import { system } from './system';

/** Letters, and what lies in them. */
export const mail13 = system(13, {});
