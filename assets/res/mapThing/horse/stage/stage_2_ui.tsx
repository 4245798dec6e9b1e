/*
 * Builds the stage mount's rear half from large pictures, as node stage_2.
 */
import { mountBody } from '../../figures';

export default mountBody('stage', 'large/');
