import { system } from './system';

/** The secret realm, also by itself while its hero does something else. */
export const realm100 = system(100, {});
