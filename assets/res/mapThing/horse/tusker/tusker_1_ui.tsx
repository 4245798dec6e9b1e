/*
 * Builds the tusker's front half from large pictures; its node is named tusker_1.
 */
import { mountHead } from '../../figures';

export default mountHead('tusker', 'large/');
