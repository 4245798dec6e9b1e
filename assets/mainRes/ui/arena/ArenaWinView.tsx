/*
 * Builds the arena's victory screen from the shared result layout.
 */
import { prefab } from '#src/engine/prefab/prefab';
import { arenaResult } from './results';

export default prefab(arenaResult('ArenaWinView', true));
