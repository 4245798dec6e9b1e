/*
 * Builds the window for a failed expulsion from the shared result layout.
 */
import { prefab } from '#src/engine/prefab/prefab';
import { expelResult } from './results';

export default prefab(expelResult('PetFailView', '驱逐失败', 'ribbon'));
