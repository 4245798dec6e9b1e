/*
 * Builds the strider's front half from large pictures; its node is named strider_1.
 */
import { mountHead } from '../../figures';

export default mountHead('strider', 'large/');
