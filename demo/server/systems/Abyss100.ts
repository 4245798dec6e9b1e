import { system } from './system';

/** The abyss, wave by wave, with weapons that are found there. */
export const abyss100 = system(100, {});
