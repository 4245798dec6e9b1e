import { system } from './system';

/** Bosses of the lands: which are awake, and who felled them first. */
export const bosses15 = system(15, {});
