/*
 * Builds the direwolf's front half from large pictures; its node is named direwolf_1.
 */
import { mountHead } from '../../figures';

export default mountHead('direwolf', 'large/');
