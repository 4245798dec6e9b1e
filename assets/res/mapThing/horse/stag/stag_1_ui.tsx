/*
 * Builds the stag's front half from large pictures; its node is named stag_1.
 */
import { mountHead } from '../../figures';

export default mountHead('stag', 'large/');
