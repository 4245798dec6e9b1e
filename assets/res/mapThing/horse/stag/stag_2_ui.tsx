/*
 * Builds the stag's rear half from large pictures; its node is named stag_2.
 */
import { mountBody } from '../../figures';

export default mountBody('stag', 'large/');
