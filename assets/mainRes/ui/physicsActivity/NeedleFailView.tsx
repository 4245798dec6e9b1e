/*
 * Builds the losing end screen from the shared Result sheet, with isWin false choosing its dim,
 * bluish rays.
 */
import { prefab } from '#src/engine/prefab/prefab';
import { Result } from './result';

export default prefab(<Result name="NeedleFailView" title="再接再厉" isWin={false} />);
