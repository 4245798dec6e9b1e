/*
 * Leaves the whole layout to expelResult and passes only strings.
 */
import { prefab } from '#src/engine/prefab/prefab';
import { expelResult } from './results';

export default prefab(expelResult('PetWinView', '驱逐成功', 'title-crest', 'fubenshengli'));
