/*
 * Builds the strider's rear half from large pictures; its node is named strider_2.
 */
import { mountBody } from '../../figures';

export default mountBody('strider', 'large/');
