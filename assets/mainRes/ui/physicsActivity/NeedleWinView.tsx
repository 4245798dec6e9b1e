/*
 * Builds the winning end screen from the shared Result sheet, with isWin choosing bright golden
 * rays.
 */
import { prefab } from '#src/engine/prefab/prefab';
import { Result } from './result';

export default prefab(<Result name="NeedleWinView" title="完美通关" isWin />);
