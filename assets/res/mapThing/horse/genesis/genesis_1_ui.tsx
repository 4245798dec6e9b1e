/*
 * Builds the genesis mount's front half from large pictures, as node genesis_1.
 */
import { mountHead } from '../../figures';

export default mountHead('genesis', 'large/');
