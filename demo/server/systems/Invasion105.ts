import { system } from './system';

/** The invasion of the elements. */
export const invasion105 = system(105, {});
