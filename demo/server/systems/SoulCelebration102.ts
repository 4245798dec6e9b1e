import { system } from './system';

/** The feast of the souls: its draws and tasks. */
export const soulCelebration102 = system(102, {});
