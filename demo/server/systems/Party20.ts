import { system } from './system';

/** Heroes who go together. */
export const party20 = system(20, {});
