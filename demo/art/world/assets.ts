import { join } from 'node:path';

/** Where the game looks for what is drawn. */
export const ASSETS = join(import.meta.dirname, '../../../assets/res');
