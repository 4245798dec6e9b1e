/*
 * Builds the genesis mount's rear half from the ordinary pictures, as node genesis_2.
 */
import { mountBody } from '../../figures';

export default mountBody('genesis');
