/*
 * Builds the direwolf's rear half from large pictures; its node is named direwolf_2.
 */
import { mountBody } from '../../figures';

export default mountBody('direwolf', 'large/');
