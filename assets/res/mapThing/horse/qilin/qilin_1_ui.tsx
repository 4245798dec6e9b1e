/*
 * Builds the qilin's front half from large pictures; its node is named qilin_1.
 */
import { mountHead } from '../../figures';

export default mountHead('qilin', 'large/');
