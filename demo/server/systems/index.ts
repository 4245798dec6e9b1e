import type { GameSystem } from '../system';
import { default0 } from './Default0';
import { login255 } from './Login255';
import { misc15 } from './Misc15';
import { property2 } from './Property2';

/** All parts of the game, in the order in which they tell a hero who enters what he has. */
export const systems: readonly GameSystem[] = [login255, property2, misc15, default0];
