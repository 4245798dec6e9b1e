import { join } from 'node:path';

/** Where the game looks for sounds. */
export const FOLDER = join(import.meta.dirname, '../../../assets/res/sound');
