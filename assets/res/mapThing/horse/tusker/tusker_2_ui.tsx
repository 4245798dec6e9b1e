/*
 * Builds the tusker's rear half from large pictures; its node is named tusker_2.
 */
import { mountBody } from '../../figures';

export default mountBody('tusker', 'large/');
