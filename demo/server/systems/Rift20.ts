import { system } from './system';

/** The rift, where four heroes are matched. */
export const rift20 = system(20, {});
