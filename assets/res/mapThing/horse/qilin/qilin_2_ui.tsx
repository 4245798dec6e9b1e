/*
 * Builds the qilin's rear half from large pictures; its node is named qilin_2.
 */
import { mountBody } from '../../figures';

export default mountBody('qilin', 'large/');
