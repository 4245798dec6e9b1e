/*
 * Builds the stage mount's front half from the ordinary pictures, as node stage_1.
 */
import { mountHead } from '../../figures';

export default mountHead('stage');
