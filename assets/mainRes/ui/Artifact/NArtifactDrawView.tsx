/*
 * Builds its page wholly through the shared `drawPage`, for the 'artifact' kind.
 */
import { drawPage } from '../skill/drawParts';

export default drawPage('artifact');
